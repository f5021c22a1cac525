// From the chosen level to a screen that can be played.
#include "engine/render/camera.h"
#include "engine/render/sprite_renderer.h"
#include "engine/ui/button.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/label.h"
#include "game/ads/ad_helper.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/character/filters/post_effects.h"
#include "game/content/asset_bundle_api.h"
#include "game/content/downloads/asset_bundle_downloader.h"
#include "game/economy/play_and_earn/play_and_earn_thumbnail.h"
#include "game/economy/surprise/surprise_reward_config.h"
#include "game/economy/surprise/surprise_reward_popup.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/styling/sections.h"
#include "game/fresh_arrival_system/fresh_arrival_config.h"
#include "game/fresh_arrival_system/fresh_arrival_popup.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/score/scoring.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/info/level_info_panel.h"
#include "game/levels/start/level_facts.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/results/pictures/picture_files.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/finale/bridal_party.h"
#include "game/styling/in_game_script.h"
#include "game/styling/pause/pause_screen.h"
#include "game/styling/preview/look_camera.h"
#include "game/styling/prompts/canvas_prompts.h"
#include "game/styling/score/fashion_score.h"
#include "game/styling/score/incomplete_styling_popup.h"
#include "game/styling/score/score_report.h"
#include "game/styling/side_panel/notch.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/tray/locked_item_panel.h"
#include "game/styling/views/full_screen.h"
#include "game/styling/views/zoom_controller.h"
#include "game/ui/tips/closet_tip.h"
#include "game/ui/toasts/toast_popup.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(InGameScript,
          (m_gamelayArea, canvasBgForScreenshot, duplicateBG, dressUpCamera, canvasCamera, screenShotCamera,
           m_sidePanelUIHandler, sideCanvasNotch, uiPanel, sidePanel, MessageButton, canvasShiftButton,
           zoomButtonContainer, zoomController, fullScreenHandler, headerCornerControls, PreviewButton,
           PreviewButtonGrey, camXNextButton, nextLook, doneLook, companionBackButton, companionDoneButton,
           companionGreyButton, filterBackButton, filterDoneButton, filterGreyButton, toastPopup,
           toastPopupBg, m_JewelleryFTUEAlert, toggleClosetPopup, panelForPopup, previewPanel,
           beforeAndAferPrefab, beforeAndAfterCompanionPrefab, beforeAndAfterContainer,
           beforeAndAfterDescObject, btnSendToClient, btnRestyle, btnShare, lookCamera, perfectSnapPanel,
           sharePanel, timeRestylePanel, bridalParty, lowerPanel, bottomHolder, lowerTabPanel, lowerTabPrefab,
           prompts, ButtonClear, lockedPopUpPanel, makeUpFooter, pauseScreen, inGameScoreReport,
           inCompleteStylingPopup, m_levelInfoPanel, ftueMPTutorialPopup, playAndEarnThumbnail),
          (ShowCanvasShiftPopup, ToggleMakeup, onClickPreviewButton, onClickNextButton, LetsStyle,
           showTogglePreviewLockPopup, TapBesideToast, DismissBeforeAfterDescPopUp, Share, gotoNextSharePanel,
           hideSharePanel, onClickPerfectSnapBtn, HidePerfectSnapPopup, OnClickSubmit, onClickSendToClient,
           openBG, OnClearButtonClick, OnCompanionBackSelected, OnFilterBackSelected, onClickRestyle,
           OnPauseButtonTap, CloseLevelInfo, openStore, OnClickShowTip, ShareScreenShotClicked,
           showCaseYourBrand))

EventInfo& InGameScript::myEvent() { return *GameManager::currentPlayerEvent; }
const std::vector<MyGame::Category>& InGameScript::ItemCategory() { return GameManager::ItemCategory; }

// A timed level has a clock of its own, and one is enough.
bool InGameScript::CanUseTimerForMP() const {
  return CurrentLevel::mode == GameMode::Multiplayer && Saved::UseTimer_MP == 1 &&
         CurrentLevel::Type() != MyGame::LevelType::RudeDiza;
}

void InGameScript::OnCreate() {
  // Set before anything else, as helpers reach the screen through this pointer, SetDefaultBg among
  // them.
  instance = this;
  isGamePlayActive = true;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    // The press counts as used here even when the handler does nothing with it, because the answer
    // is true in each case.
    OnBackButtonHandler(true);
    return true;
  });
  // Her words make way, and the press goes on.
  BackButtonScript::Answer(BackOrder::Mentor, this, [this] {
    DismissNPCPopUp();
    return false;
  });

  GameManager::ForgetLastLevel();
  LookPictures::submitted = nullptr;
  // Emptied now and filled again by getMyCategories in OnStart; in between, the list of canvases
  // holds nothing.
  GameManager::ItemCategory.clear();
  QorvPlayerState::ClearIrrelevantItemCache();
  // A mode may have no scoring object, hence the test for each one.
  for (QorvPlugin::Scoring* scoring :
       {GameManager::scoringSP, GameManager::scoringMP, GameManager::scoringSE})
    if (scoring) scoring->InitScoring();
  PhotoFilters::PostEffectController::CaptureAtSourceResolution = false;
  mandatoryState = RunState::nextLevelToStart = 0;
  RunState::tutorialVisible = RunState::AppRatorShown = RunState::PNSPopupShown = RunState::isMiniGame =
      false;

  // myEvent() dereferences this pointer without a test, so the saved look must be in place before
  // ResetItemId, and before BeginDesign, which hands the look to MYDManager.
  GameManager::currentPlayerEvent = LevelFacts::SavedLook();
  myEvent().ResetItemId();
  const GameMode mode = CurrentLevel::mode;
  const bool isDuelMode = mode == GameMode::Multiplayer || mode == GameMode::SpecialChallenge;
  // A special challenge follows the duel's setting for unlocking by video; all other modes follow
  // the SD one.
  Saved::HandleOutfitUnlockByViedo = isDuelMode ? Saved::ShowWatchVideoMP : Saved::ShowWatchVideoSD;
  // Marks the visit only while the catalogue introduction has not been shown, and only for a level
  // of these two modes that some catalogue contains. The pointer is tested first, as the
  // configuration may be absent.
  if (CatalogConfig* catalogues = GameManager::catalogConfig;
      catalogues && (mode == GameMode::SinglePlayer || mode == GameMode::Multiplayer) &&
      Saved::FTUE_CATALOG_INTRO_SHOWN < 1 && catalogues->ContainCatalog(CurrentLevel::id, mode))
    Saved::FTUE_CATALOG_LEVEL_VISITED = 1;
  if (IsDesignMode()) BeginDesign();
  // The popup is remembered because IsGamePlayActive counts the level as covered for as long as
  // surpriseRewardPopup is set.
  if (const auto* surprise = GameManager::surpriseRewardConfig;
      surprise && surprise->CanShowPopup(CurrentLevel::mode))
    surpriseRewardPopup = Qorv::SupriseReward::SurpriseRewardPopup::ShowPopup(panelForPopup.Get());
}

// Shows nothing without a configuration, after newPopupShown has been set, or on a level without
// seasonal items. The pointer is tested before it is asked about the level.
void InGameScript::ShowFreshArrivalPopup() {
  const FreshArrivalConfig* arrivals = GameManager::freshArrivalConfig;
  if (arrivals && !FreshArrivalProgress::Data().newPopupShown &&
      arrivals->LevelContainSeasonalItems(CurrentLevel::position, CurrentLevel::mode))
    FreshArrivalPopup::Show(panelForPopup.Get(), false);
}

// Paired with OnDisable: listeners are added and removed with the screen's active state, so a
// hidden screen is not called and one shown again does not answer twice. Remote settings can move
// the panel to the other side, hence the new layout when they arrive.
void InGameScript::OnEnable() {
  OnUpdateMandatoryItem.Add(this, &InGameScript::UpdateMandatoryItem);
  RemoteIntake::remoteConfigTaken.Add(this, &InGameScript::SetCanvasPanelPos);
}

void InGameScript::OnDisable() {
  OnUpdateMandatoryItem.RemoveAll(this);
  RemoteIntake::remoteConfigTaken.RemoveAll(this);
}

void InGameScript::OnStart() {
  // First of all: whatever goes wrong below, the loading screen must end.
  StartRoutine(LoadModel());
  RunState::levelStartTime = DateTime::Now();
  QorvAdHelper::isIngameTimeStarted = true;

  // Comes before SetCanvasPanelPos below, because it replaces headerCornerControls, and the new
  // controls need their corner too.
  if (IsDesignMode()) AddDesignControls();
  canvasShiftButton->SetActive(Tunables::CanvasShiftButton);
  // The remote choice of side must be applied before the layout reads the saved one; in the other
  // order the screen would open with the old side.
  TrayRules::ApplyCanvasPanelShiftFromRemote();
  SetCanvasPanelPos();

  // Fills CurrentModelName, which SetCharacterDressCoords is given three lines further down. Moved
  // below that call, it would leave the figure with the name from the level before.
  setEventDetails();
  InitHotPerfectItems();
  SetDefaultBg();
  SetCharacterDressCoords(RunState::CurrentModelName);
  // The canvases are set up once the figure exists, and before the duel's extras. The panel, the
  // notch and the done buttons all get their start from here.
  getMyCategories();
  if (IsCompanionMode) CreateCompanion();
  // Needs the figure, and for a design the manager that SetCharacterDressCoords adds to it; both
  // are passed over silently when absent.
  loadActualImages();
  if (LevelRules::isMultiPlayerGameplay()) BeginDuel();

  // Neither this download nor the next is waited for: set-up goes on at once, and the background
  // canvas and the coming level load behind the play.
  StartRoutine(AssetBundleAPIBehaviour::Instance().LoadBundleForBGCanvas(ItemCanvas::BG, false));
  AssetBundleDownloader::Instance().DownloadNextLevel();
  playAndEarnThumbnail->ActivateButton(QorvPlayerState::CanShowPlayAndEarnFlow(), false);
  FashionScoreUIController::instance->EnableScoreUI(true);
  FashionScoreUIController::UpdateScoreUIAction.Raise(0, 1);
}

void InGameScript::setEventDetails() {
  // The names are taken afresh from the level's facts for each screen. The card is filled in the
  // same step, so that the request and the figure belong to the same level.
  RunState::CurrentModelName = LevelFacts::Model();
  eventCategory = LevelFacts::Theme();
  m_levelInfoPanel->InitCustomerRequest();
}

void InGameScript::InitHotPerfectItems() {
  const GameMode mode = CurrentLevel::mode;
  // A duel is looked up by MultiPlayerEventID instead of the level's own id. With id 7 and event
  // 31, all three lists below ask for 31, and asking for 7 would fetch items of something else.
  const int level = mode == GameMode::Multiplayer ? GameDatas::MultiPlayerEventID : CurrentLevel::id;
  m_recommended = GameDataManager::GetHotItemsForLevel(level, mode);
  m_mustHave = GameDataManager::GetPefectItemsForLevel(level, mode);
  m_relevant = GameDataManager::getRelevantItemsForLevel(level, mode);
}

void InGameScript::getMyCategories() {
  // Comes first, since the steps below set up canvases, panel and buttons for this level, and the
  // list was emptied in OnCreate. The done buttons come last, when the panel stands.
  GameManager::ItemCategory = LevelFacts::Canvases();
  CaptureFirstEligibleCanvas();
  SeedSideCanvasNotch();
  m_sidePanelUIHandler->InitSidePanel();
  RefreshDoneButtons();
}

// Runs at the end of OnStart for duels only. The button that sends a look to the client gets the
// duel's wording, and the clock is put up where one is allowed; its start is a separate step, made
// in StartOnlineTimer.
void InGameScript::BeginDuel() {
  btnSendToClient->GetInChildren<Label>()->SetKey("submit_duel_button");
  m_levelInfoPanel->InitTipBatchColor();
  if (CanUseTimerForMP()) TimeKeeper::instance->DisplayTimer();
}
