/*
 * Runs the screen that lists the levels of the current mode. OnCreate brings the tutorial state up
 * to date and prepares the content, OnEnable and OnDisable tie the list to the update and scene
 * events, and OnStart reports the screen and checks the storage. A cover lies over the list until
 * its data is there or loading has ended. Progress gives the counts from which the level to play
 * is found.
 */
#include "game/levels/list/events_lists_manager.h"

#include <utility>

#include "engine/core/log.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/ga_helper.h"
#include "game/content/asset_bundle_api.h"
#include "game/content/headers/event_headers.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/timing/update_manager.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/level_choice.h"
#include "game/levels/list/list_names.h"
#include "game/levels/theme_card.h"
#include "game/persistence/saved.h"

using namespace engine;
using MyGame::FTUEStates;

COMPONENT(OEventsListsManager,
          (scroll, contentHolderForEvents, eventPrefab, loadingPatchGameObject, m_oopsPanel,
           googlePlayerImage, catalogButton, catalogBlip, catalogStoreHolder, FTUE_ScrollView, blackPatch,
           contentHolderForEventsFTUE),
          (Back, HideOopsPanel, OpenLastPlayedLevel, OpenProfile, OpenStore, ShowCatalog, CloseCatalog,
           LoadNext, LoadPrev, showEvents))

void OEventsListsManager::OnCreate() {
  RunState::AppRatorShown = RunState::PNSPopupShown = RunState::isMiniGame = false;
  RunState::tutorialVisible = true;
  // Only one of these moves happens per visit, and both come before the save below, which stores
  // the new state.
  if (Saved::FTUE == FTUEStates::FTUESessionSecondDone) Saved::FTUE = FTUEStates::FTUEFinished;
  else if (Saved::FTUE == FTUEStates::WelcomeScreen) Saved::FTUE = FTUEStates::LevelInfoScreen;
  GameDataManager::SavePlayerData(true);

  scrollContent = contentHolderForEvents->GetRect();
  if (UsesPrefabPool()) FillPool();
  ThemeCard::Prepare();
  ShowPlayerImage();
  EventHeaders::EventHeadersDownloader::Instance().StartDownloadBundles(CurrentLevel::mode);
}

void OEventsListsManager::OnEnable() {
  // OnDisable removes exactly what is added here, so a list that is switched off gets no updates
  // or scene events.
  UpdateManager::OnUpdateAction.Add(this, &OEventsListsManager::DoUpdate);
  LevelLoader::OnSceneLoadedAction.Add(this, &OEventsListsManager::OnSceneLoaded);
}

void OEventsListsManager::OnDisable() {
  UpdateManager::OnUpdateAction.Remove(this, &OEventsListsManager::DoUpdate);
  LevelLoader::OnSceneLoadedAction.Remove(this, &OEventsListsManager::OnSceneLoaded);
}

void OEventsListsManager::OnStart() {
  StartRoutine(AssetBundleAPIBehaviour::Instance().DelayedUnloadBundles());
  GAHelper::LogFireBaseEvent("screen", "level_select_screen", ListNames::Of(CurrentLevel::mode).screen, true);
  // A full storage is reported and shown, but does not hold up the screen: loading still counts as
  // done below.
  if (!GameDatas::DiskSpaceAvailable()) {
    QorvFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "levelselect");
    GameDatas::ShowStorageFull();
  }
  GameDatas::isLoadingDone = true;
}

void OEventsListsManager::OnSceneLoaded(const std::string& scene) {
  LogInfo("<LevelLoader> Loaded Scene {}", scene);
  // A scene may arrive before the levels' data. The cover then stays, and
  // FinishLevelsDataLoadAttempt can take it away later.
  if (IsLevelsDataReady()) loadingPatchGameObject->SetActive(false);
}

void OEventsListsManager::FinishLevelsDataLoadAttempt(const std::function<bool()>& isDataReady,
                                                      const std::function<bool()>& isStillLoading) {
  // The cover stays only while the data is missing and still on its way. An attempt that ended
  // without data removes it too, so the player is not left waiting behind it.
  if (isDataReady() || !isStillLoading()) loadingPatchGameObject->SetActive(false);
}

ListProgress OEventsListsManager::Progress() const {
  const int levels = LevelRules::GetMaxLevelForHiding(CurrentLevel::mode);
  if (CurrentLevel::mode == GameMode::Multiplayer) {
    const int played = Saved::MultiPlayerLevelsPlayed;
    // The next event is worked out again only when the number of duels played has changed, say
    // from 3 to 4; otherwise the kept one is used. The exchange stores the new number in the same
    // step.
    if (std::exchange(eventsPlayed_, played) != played) nextEvent_ = StyleEventAccess::Now().next;
    return {levels, nextEvent_, Saved::LastPlayedLevelMultiPlayer};
  }
  // The two special modes come here as well: their number of levels is their own, but the progress
  // is that of the single-player levels.
  return {levels, Saved::LevelsPlayed, Saved::LastPlayedLevelSinglePlayer};
}

bool OEventsListsManager::IsOnePage() const {
  return CurrentLevel::mode == GameMode::SpecialEvents || CurrentLevel::mode == GameMode::SpecialChallenge;
}

// --- Locked levels ---

void OEventsListsManager::DisplayOopsPanel() {
  QorvFireBaseEvents::DisplayCommonPopup("complete_previous_level", "shown");
  m_oopsPanel->SetActive(true);
}

void OEventsListsManager::HideOopsPanel() {
  QorvFireBaseEvents::DisplayCommonPopup("complete_previous_level", "close");
  m_oopsPanel->SetActive(false);
  // Needed after the panel is gone, because closing it should leave the player at a level that can
  // be played.
  AddButtonToContest();  // with which every list returns to the level to play
}

void OEventsListsManager::OpenLastPlayedLevel() {
  // The value serves as a 0-based position, so 3 means the fourth level. Choose has to run first,
  // since it sets the CurrentLevel::id by which the name is looked up below.
  LevelChoice::Choose(Progress().played);
  eventName = GameDataManager::EventsContest(CurrentLevel::mode).EventName(CurrentLevel::id);
}
