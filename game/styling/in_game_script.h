#pragma once
// The styling screen, the scene "Ingame". It conducts: the side panel, the tray, the stage, the finale and the
// clocks are components of their own. Its methods lie in files by topic, as the headings say.
#include <functional>
#include <glm/vec3.hpp>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/core/values.h"
#include "game/character/model_stage.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/look/ai_looks.h"
#include "game/styling/cycle/canvas_cycle.h"

namespace engine {
class Button;
class Camera;
class FadeGroup;
class Image;
class Label;
class Rect;
class Sprite;
class SpriteRenderer;
}  // namespace engine
namespace Qorv::AIStylist {
class AIStylistCanvasButton;
}
namespace Qorv::InGame {
class InGameZoomController;
}
namespace Qorv::SupriseReward {
class SurpriseRewardPopup;
}
class BridalParty;
class CanvasCamera;
class CanvasCategory;
class CanvasPrompts;
class CharacterModel;
class EventInfo;
class FullScreenHandler;
class InCompleteStylingPopup;
class InGameScoreReport;
class LevelInfoPanel;
class LockedItemPanel;
class LookCamera;
class PauseScreen;
class PlayAndEarnThumbnail;
class SideCanvasNotchController;
class SidePanelUIHandler;
class Table;
class ToastPopup;
class ToggleClosetPopup;
struct LockedItemCategory;
enum class NPCExpression;

class InGameScript : public StylingScreen, public StylingStage, public CanvasCycle {
  template <class T>
  using Ref = engine::Ref<T>;
  using Object = engine::Object;
  using Category = MyGame::Category;

 public:
  COMPONENT_TYPE(InGameScript)
  static inline Ref<InGameScript> instance;

  // --- The level (level/set_up.cpp) ---
  static EventInfo& myEvent();  // the look that is being styled
  static const std::vector<Category>& ItemCategory();
  const std::string& EventType() const { return eventCategory; }
  // The items that the level calls hot, perfect and relevant.
  std::vector<std::string> GetRecommended() const override { return m_recommended; }
  std::vector<std::string> GetMustHave() const override { return m_mustHave; }
  std::vector<std::string> GetRelevant() const override { return m_relevant; }
  bool CanUseTimerForMP() const override;
  // True once for each canvas.
  bool CanCategoryShuffled(Category category) { return shuffledCategory.insert(category).second; }
  void ClearShuffledCategoryData() { shuffledCategory.clear(); }
  // Once, in a level that offers something of the season.
  void ShowFreshArrivalPopup();

  std::string eventCategory;      // the theme, as the level's table writes it
  bool isGamePlayActive = false;  // until the look is submitted

  // --- The figures and their background (level/figures.cpp) ---
  // Puts the whole look on the model.
  void loadActualImages();
  void SetDefaultBg() override;
  // Back to the middle, from beside the companion.
  void ResetModelPosition();
  void DisableGameplayArea() override;
  bool IsDressing() const override;

  Ref<Object> m_gamelayArea;
  Ref<engine::SpriteRenderer> canvasBgForScreenshot;
  Ref<CharacterModel> m_playerCharacter;
  // As she came in, for the preview. It is made a little after the level has begun.
  Ref<Object> duplicateModel;
  glm::vec3 originalModelPosition{0};
  // Only in levels with a companion; the second is the companion as she came in.
  Ref<engine::SpriteRenderer> companionRenderer, companionUGRenderer;
  // Points of view: the whole figure above the tray, the part that the open canvas dresses, and the whole
  // figure filling the screen. The StageCamera glides to the one whose object is active.
  Ref<engine::Camera> dressUpCamera, canvasCamera, screenShotCamera;

  // --- The open canvas and the item that was tapped last ---
  // The part of the look that the open canvas styles; none in the stylist's.
  Category OpenCategory() const override {
    return m_openCanvas == Category::AI2DStylist ? Category::None : m_openCanvas;
  }
  Category& currentCategory = m_openCanvas;
  Category m_prevCat = Category::Dress;  // to which the companion's and the filter's step return
  // The one of which several items may go on: the open one, or that of a ready-made look's item.
  Category categoryForMultipleAsset = Category::Dress;
  Category dressCategory = Category::Dress, makeupCategory = Category::None;  // opened last on each rail
  bool isMakeupOpen = false, isAiModeSelected = false, isZoomedCamera = false;
  bool canRefreshThumbnails = false;
  std::string currentItem, ItemType;
  std::vector<std::string> m_relevantFreeForVideo;
  const LockedItemCategory* lockedItemCategory = nullptr;  // the price of the last locked item
  int VideoCount = 0;                                      // watched for it
  void ShowVideoCount(int videos) override;
  void RefreshLockedItem() override;
  void CloseLockedItem() override;
  bool lockedItemApplied = false, &isItemLocked = lockedItemApplied;  // it is being tried on

  bool IsHijabApplied = false, IsHijabDressApplied = false;

  // --- The steps after the look: companion and filter (level/placement.cpp) ---
  bool IsCompanionMode = false;  // the level has a companion
  bool m_isCompanionLoaded = false, m_isFilterLoaded = false;
  void SetCompanionLoaded(bool isOpen);
  bool InCompanionOrFilterSubScreen() const;
  bool AwaitingCompanionEntry() const { return IsCompanionMode && !m_isCompanionLoaded && !m_isFilterLoaded; }
  bool FilterTrayHasProceedSelection() const;

  // --- The side panel, and what changes sides with it (level/placement.cpp) ---
  void SetCanvasPanelPos() override;
  // The button that moves the panel to the other side; the first time it asks.
  void ShowCanvasShiftPopup();
  // These do nothing where the panel may not slide away.
  void ShowSideCanvas();
  void HideSideCanvas() override;
  void SuppressSideCanvasNotch(bool suppressed);
  bool SideCanvasNotchEnabled() const { return m_canHideMenuCanvasEvent && sideCanvasNotch; }
  // With two rails: shows the other one.
  void ToggleMakeup();

  Ref<SidePanelUIHandler> m_sidePanelUIHandler;
  Ref<SideCanvasNotchController> sideCanvasNotch;
  Ref<Object> uiPanel;  // all controls of the styling; the preview and the full screen hide it
  Ref<Object> sidePanel, MessageButton, canvasShiftButton, zoomButtonContainer;
  Ref<Qorv::InGame::InGameZoomController> zoomController;
  Ref<FullScreenHandler> fullScreenHandler;
  Ref<PlayAndEarnThumbnail> playAndEarnThumbnail;
  bool SuppressSidePanelAutoSelect = false;

  // --- From canvas to canvas (cycle/advance.cpp). "Try" answers whether a canvas was opened ---
  // Raise it after anything that may have changed the look: may the marks be drawn, and 1 when the player
  // has been told that something is missing.
  static inline engine::Event<bool, int> OnUpdateMandatoryItem;
  bool DoNotSetMentorScore = false;  // for the next of these
  // The green button; the one that stands in for it while the panel is away; the mentor's.
  void onClickPreviewButton();
  void onClickNextButton();
  void LetsStyle();
  void TryAdvanceAfterNone(Category from);
  bool TryOpenAdvanceTarget(Category target);
  // The stylist's canvas needs no choice.
  void NotifyAiCanvasOpened();
  bool TryRefreshAiCanvasCycleNext();
  void DismissCuratedLookCanvasCheckmark();

  // --- Next and Done (cycle/done_buttons.cpp) ---
  // Shows the button that fits the moment.
  void InitPreviewButton();
  // The same after a change of the look; without the grey button in use, simply the green one.
  void RefreshDoneButtons();
  void RefreshNextDoneButton();
  void TogglePreviewButton(bool canActivate);
  void SetDoneButtonsActive(bool green, bool grey);
  bool DoneButtonShouldBeGreen();
  bool CanProceedToPreview();

  Ref<Object> PreviewButton, PreviewButtonGrey, camXNextButton;
  Ref<Object> companionBackButton, companionDoneButton, companionGreyButton;
  Ref<Object> filterBackButton, filterDoneButton, filterGreyButton;

  // --- Why the look is not done yet (cycle/excuses.cpp) ---
  void showTogglePreviewLockPopup();
  // A tap beside the mentor's word closes it. Where she asks for a card, the card under the finger is taken.
  void TapBesideToast();
  // The mentor's word beside the main button, as a bubble or as the large popup.
  void Say(NPCExpression face, const std::string& text, bool isLarge, float seconds,
           std::function<void()> whenClosed = {});

  Ref<ToastPopup> toastPopup;
  Ref<Object> toastPopupBg, m_JewelleryFTUEAlert;
  Ref<ToggleClosetPopup> toggleClosetPopup;
  Ref<Object> panelForPopup;  // holds popups that are made on the way
  Ref<Qorv::SupriseReward::SurpriseRewardPopup> surpriseRewardPopup;

  // --- The preview (preview/preview.cpp) ---
  void CallPreviewScreen();
  void hidePreviewPanel();
  void OnCompanionDoneSelected();
  void OnFilterDoneSelected();
  void Trigger_Mentor_Style_Score_Done(const std::string& source);
  void DismissNPCPopUp() override;
  void DismissBeforeAfterDescPopUp();

  Ref<Object> previewPanel, beforeAndAfterObject, beforeAndAfterDescObject;
  bool IsPreviewShown() const override { return previewPanel->IsActive(); }
  Ref<engine::Button> btnSendToClient, btnRestyle, btnShare;
  Ref<LookCamera> lookCamera;
  bool companionCalled = false;  // the companion's step is on its way

  // --- Pictures for the player (preview/share.cpp) ---
  void Share();
  void gotoNextSharePanel();
  void hideSharePanel();
  void ShareScreenShotClicked();
  void showCaseYourBrand();
  void onClickPerfectSnapBtn();
  void HidePerfectSnapPopup();

  Ref<Object> perfectSnapPanel, sharePanel;

  // --- Handing the look in (submission/submit.cpp) ---
  void OnClickSubmit();
  // After the finale, or in its place.
  void SendToClient() override;
  // Without asking again: the time is up, or the player does not want the rest of it.
  void onClickSendToClient();
  void CheckForMissingOutfit();
  // The look for the reports: "DRES_012,HAIR_003", and "dress_12,shoes_0,hair_3".
  static std::string GetOutFitIds();
  static std::string GetOutFit();
  static void ReportSubmission();
  // Writes the look's picture into the profile. It ends, with or without one.
  engine::Routine CaptureScreen();

  Ref<Object> timeRestylePanel;
  Ref<BridalParty> bridalParty;
  bool submitCreation = false, IsSubmitting = false;
  bool hasCalculatedFinalScore = false;
  bool onCompanionScreen = false;  // the finale has begun

  // --- Opening a canvas, and its tabs (tray/tabs.cpp) ---
  void performSideCanvasClick(Category category);
  // From outside the side panel: whatever lies over the tray closes first.
  void OpenSelectedCanvas(Category category);
  void openBG();
  // Makes the tabs anew and opens the first: the level's items and the closet, or else only the closet.
  void getMySubCategories(bool normal);
  // Shows the tray of the selected tab.
  void performLowerCanvasClick();
  void RefreshThumbnails() override;
  // The companion's and the filter's step have no tabs.
  void ToggleLowerTab(bool show);
  void ResetCategoryStateForAI();
  MyGame::SubCategory Theme() const;

  Ref<Object> lowerPanel, bottomHolder, lowerTabPanel, lowerTabPrefab;  // the tray, its cards and its tabs
  std::vector<Ref<CanvasCategory>> lowerCanvasButton;
  Category PrevCategory = Category::None;  // of the tray before
  Ref<CanvasPrompts> prompts;

  // --- Putting on and taking off (tray/dressing.cpp) ---
  // A locked item is only tried on, until the player gets it.
  void takeActionFromThumbnail(const Table& row, engine::Color tint = {}, bool isLocked = false);
  void ApplyMYDSkintoneSelection(const std::string& label);
  void OnClearButtonClick();
  void ClearButtonAction(std::string reportedItem = {}) override;
  void HandleClearButtonAfterDelete() override;
  void OnNoneSelected(Category category);
  // Takes off what is only tried on.
  void RemoveLockedItem();
  void ResetPlayerCharacter();
  void ResetPlayerCharacterRudeDiza();
  bool IsRecommended(const std::string& itemId) const;
  bool IsMustHave(const std::string& itemId) const;
  // For the reports: "hot", "perfect", "relevant", "locked" or "free".
  const char* GetItemTag(const std::string& itemId) const;

  Ref<Object> ButtonClear;
  Ref<LockedItemPanel> lockedPopUpPanel;

  // --- The stylist's canvas, whose panel takes the place of the cards (tray/ready_made.cpp) ---
  void OpenAiCanvas(bool isCloseUp) override;
  void LeaveAiCanvas();
  void Load2DCharacter(std::span<const Qorv::AIStylist::AIStylist2DLookItem> look) override;
  void OnAiLookUsed() override;

  Ref<Qorv::AIStylist::AIStylistCanvasButton> aIStylistCanvasButton;  // only in levels with her looks

  // --- The two cameras (camera/canvas_camera.cpp) ---
  CanvasCamera& CloseUp() const;
  void EnableDressUpCamera();
  void EnableCanvasCamera();
  bool IsDressUpCameraActive() const;
  void EnableGradient(bool visible);

  Ref<engine::FadeGroup> makeUpFooter;  // a close-up fades into the tray

  // --- The companion's step, and the way back from it and from the filter's (companions/companion_step.cpp) ---
  engine::Routine AnimateForCompanion();
  // Something was chosen, or nobody: the button that leads on.
  void ShowWayOnFromCompanion();
  // Takes her size, and notes her place.
  void SetupCompanionCoordinates(const std::string& companionName);
  // She slides to that place; in the finale later and more slowly.
  void SetCompanionPosition(bool isFinale);
  void OnCompanionBackSelected();
  void OnFilterBackSelected();

  glm::vec3 companionPosition{0};

  // --- Back to the styling, the pause, and leaving (pause/back_key.cpp) ---
  void OnBackButtonHandler(bool isFromDeviceBackButton) override;
  // Closes all that lies over the tray.
  void onBackPressed();
  // From the preview: to the canvas that was open, or to another one.
  void onClickRestyle();
  void RestyleCanvas(Category category);
  void PauseGame(const std::string& source);
  void OnPauseButtonTap() { PauseGame("pause_button"); }
  // The player is styling right now, with nothing in her way.
  bool IsGamePlayActive() const;
  // The mentor, or a tip, covers the wardrobe: reading costs no time, on either clock.
  bool IsReading() const;
  void CloseLevelInfo();
  void OnClickYesButtonEventFromSinglePlayer();
  void openStore();

  Ref<PauseScreen> pauseScreen;
  void AskToLeaveLevel(std::function<void()> goOn) override;
  void UpdatePauseUI() override;
  Ref<InGameScoreReport> inGameScoreReport;
  Ref<InCompleteStylingPopup> inCompleteStylingPopup;

  // --- The level's card and the clock of a duel (level/level_card.cpp) ---
  void OnClickShowTip();
  void StartOnlineTimer() override;
  void ShowTimeDescription(int secondsLeft);
  void HidePurchaseCoinPopup() override;

  Ref<LevelInfoPanel> m_levelInfoPanel;
  Ref<Object> ftueMPTutorialPopup;

 private:
  // The level
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;
  void setEventDetails();
  void getMyCategories();
  void InitHotPerfectItems();
  void BeginDesign();  // these two in level/design.cpp
  void AddDesignControls();
  void BeginDuel();
  std::vector<std::string> m_recommended, m_mustHave, m_relevant;
  std::set<Category> shuffledCategory;

  // The figures
  void SetCharacterDressCoords(const std::string& modelName);
  engine::Routine LoadModel();
  void LoadDuplicateModel();
  void CreateCompanion();
  Ref<engine::SpriteRenderer> duplicateBG;
  bool isBodyOnItsWay_ = false;

  // What the model asks of its stage
  engine::SpriteRenderer* BackgroundOf(bool) const override;
  engine::SpriteRenderer* CompanionOf(bool) const override;
  void PlaceCompanion(engine::SpriteRenderer& companion) override;
  void ShowBackground(engine::Sprite* sprite) override;
  Category CategoryForMultipleAsset() const override { return categoryForMultipleAsset; }
  void SetCategoryForMultipleAsset(Category category) override { categoryForMultipleAsset = category; }
  bool IsOutfitHiddenForCanvas() const override;
  bool HasCompanionCanvas() const override { return IsCompanionMode; }
  bool IsCompanionOpen() const override { return m_isCompanionLoaded; }
  void SetHijabApplied(bool applied) override { IsHijabApplied = applied; }
  void SetHijabDressApplied(bool applied) override { IsHijabDressApplied = applied; }
  void UpdateBGSize() override {}  // the backdrop fits itself
  void OnOutfitTinted() override;
  int SnapshotMusicIndex() const override;
  void OnAiLookApplied() override { OnUpdateMandatoryItem.Raise(false, 0); }

  // The side panel
  void SeedSideCanvasNotch();
  bool m_canHideMenuCanvasEvent = false;
  std::vector<Ref<engine::Rect>> headerCornerControls;  // stand opposite the panel

  // From canvas to canvas
  void UpdateMandatoryItem(bool canRefresh, int state);
  bool TryOpenNextUnvisitedCanvas();
  bool TryAdvanceToNextCandidate(Category from);
  // One tap on "Next": true when the cycle has closed with it.
  bool StepOn();
  void EnsureMakeupDressPanelFor(Category target);
  bool IsLockedPanelShown() const;
  bool IsAiCanvasCycleSkipOpen() const;

  // Next and Done
  bool CurrentCanvasHasSelection() const;
  bool HasPendingLockedPurchaseOnOpenCanvas() const;
  bool IsSidePanelAway() const;
  void SetDoneButtonLabel(bool cycling);
  void ShowCyclingDoneSlot();
  void ShowPostCycleDoneSlot();
  void RefreshLoadedCompanionOrFilterDoneSlot();
  void HideCompanionFilterDoneSlotButtons();
  Ref<engine::Sprite> nextLook, doneLook;  // of the green button

  // Excuses
  void Prompt(const std::string& key, float seconds, std::function<void()> whenClosed = {});
  void Alert(const std::string& key);
  void ExplainLockedItem();
  static void TriggerFirebaseEventToastPopup(bool letStyle);

  // The tray
  void getMYDSkintoneSubCategories();
  void BuildTabs(std::initializer_list<MyGame::SubCategory> mySubcat);
  void addLowerButton(MyGame::SubCategory subCategory);
  void LoadMyThumbNails();
  void ShowItemOnModel(const Table& row);
  void UpdateLowerButtonForAIStylist();
  void PutOn(std::span<const Qorv::AIStylist::AIStylist2DLookItem> look);
  void ClearAiLook();
  // All that is worn and did not come with the stylist's last look.
  void NoteOwnPieces();
  // What the player has put on herself, before the stylist's looks or over them; the last of those as it went on.
  std::vector<Qorv::AIStylist::AIStylist2DLookItem> ownLook_, readyMade_;
  CanvasProgress ownProgress_;  // before the first of her looks

  // The cameras
  void SwitchCamera(bool toCloseUp);
  void RestoreViewOf(Category canvas);

  // Companion and filter
  void ShowWayOnFromFilter();
  void ReturnToTheLook(std::initializer_list<Category> takenOff);
  void LeaveCompanionAndFilter(std::initializer_list<Category> takenOff);
  void StandAlone();
  void HideStepControls();

  // The back key
  void ResumeStyling();
  void LeavePreviewByKey();

  // The preview
  void CreateBeforeAndAfterObjects();
  void ShowCompanionAsSheCame();
  void ShowFirstTimeHints(float score);
  Ref<Object> beforeAndAferPrefab, beforeAndAfterCompanionPrefab, beforeAndAfterContainer;
  bool m_IsNotFirstPreview = false;

  // Handing in
  enum class Purpose { SendToClient, Share, PerfectSnap };
  engine::Routine WaitAndNext(Purpose purpose);
  void CalculateScore();
  // False, and the player is told, while a mandatory canvas is empty.
  bool CheckLookIsComplete();
  void SetSubmitting(bool submits);
  engine::Routine DoneClickedMYDMode();
  void uploadPicOnOfflineServer();
  engine::Routine uploadPicOnServer();
  bool isHandedOver_ = false;
};

// The one that is open.
inline InGameScript& Level() { return *InGameScript::instance; }
