// The styling screen: opening a canvas, its tabs, and the tray of a tab.
#include "game/analytics/events/styling_level.h"
#include "game/boutique_gameplay/level/hud.h"
#include "game/character/character_model.h"
#include "game/character/ring_mode.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/styling/camera/canvas_camera.h"
#include "game/styling/in_game_script.h"
#include "game/styling/prompts/canvas_prompts.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/timed/rudediza_manager.h"
#include "game/styling/tray/canvas_category.h"
#include "game/styling/tray/canvas_options.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "game/styling/views/zoom_controller.h"

using namespace engine;
using MyGame::Category;
using MyGame::GameVariables;
using MyGame::SubCategory;
using Qorv::InGame::InGameZoomController;

// --- Canvases ---

void InGameScript::performSideCanvasClick(Category category) {
  RemoveLockedItem();
  // The tab methods below are given no canvas and ask OpenCategory(), so the open canvas is set
  // before any tab is built.
  m_openCanvas = category;
  UpdateCycleCompletion();
  ShowSideCanvas();
  // Opening any canvas but Ring leaves ring mode only while canShowRingMode is set. Without a
  // character neither call is made.
  if (m_playerCharacter && category == Category::Ring) m_playerCharacter->EnterRingMode();
  else if (m_playerCharacter && MyGame::RingMode::canShowRingMode) m_playerCharacter->ExitRingMode();
  categoryForMultipleAsset = category;

  // Skin tones get a single tab without the shop: the theme's tab in design mode, Modern
  // elsewhere. The other canvases take the normal path.
  if (category == Category::Skintone && IsDesignMode()) getMYDSkintoneSubCategories();
  else getMySubCategories(category != Category::Skintone);
  QorvFireBaseEvents::SelectCategory(NameOf(category), "category_tap");
  OnUpdateMandatoryItem.Raise(false, 0);
  // A dress index of 0 or less counts as nothing to clear, so the button stays hidden even where
  // the category allows it.
  ButtonClear->SetActive(Qorv::GameManager::CanShowClearButton(category) &&
                         myEvent().getDressIndex(category) > 0);
  prompts->OnCanvasOpened(category);
}

void InGameScript::OpenSelectedCanvas(Category category) {
  if (!TrayRules::IsSingleRailSideCanvas()) {
    const bool isMakeup = UsesMakeupSidePanel(category);
    // Toggled only when the panel and the canvas disagree, so going from one makeup canvas to
    // another leaves the panel as it is. With a single rail there is no toggle: the flag is set
    // directly, and makeup levels leave it alone.
    if (isMakeup != isMakeupOpen) ToggleMakeup();
  } else if (!IsMakeupLevel()) isMakeupOpen = UsesMakeupSidePanel(category);

  onBackPressed();
  if (IsTimedLevel()) RudedizaManager::Instance->EnableTimer(true);
  for (Object* part : {lowerTabPanel.Get(), lowerPanel.Get(), zoomButtonContainer.Get()})
    part->SetActive(true);

  // Filters is the one canvas that can be opened from companion mode without a call to StandAlone.
  // Opening Companion again makes that call too, before the model is hidden below.
  if (IsCompanionMode && category != Category::Filters) StandAlone();
  if (category == Category::Companion)
    m_playerCharacter->GetObject()->SetActive(false);  // she comes in from the side
  else m_isFilterLoaded = false;
  if (!IsAfterTheLook(category)) SetCompanionLoaded(false);
  for (Object* control : {sidePanel.Get(), MessageButton.Get()})
    control->SetActive(!IsAfterTheLook(category));
  m_sidePanelUIHandler->OpenSelectedCanvas(category);
}

void InGameScript::openBG() {
  EnableDressUpCamera();
  ThumbnailContentHolderHandler::Instance->ToggleSparkles(true);
  isZoomedCamera = false;
  // The cast gives null when nothing is selected or the selection is of another type, and then
  // there is nothing to deselect.
  if (auto* selected = dynamic_cast<CanvasOptions*>(GameDatas::sideCanvasSelected.Get()))
    selected->setSelected(false);
  getMySubCategories(true);
}

void InGameScript::ResetCategoryStateForAI() {
  m_openCanvas = Category::AI2DStylist;
  categoryForMultipleAsset = Category::None;
}

// --- Tabs ---

void InGameScript::getMySubCategories(bool normal) {
  // The order of the list matters, as BuildTabs opens the first tab that it could make. A timed
  // level has the shop alone; otherwise the theme's tab follows it.
  if (!normal) BuildTabs({SubCategory::Modern});
  else if (IsTimedLevel()) BuildTabs({SubCategory::Shop});
  else BuildTabs({SubCategory::Shop, Theme()});
}

void InGameScript::getMYDSkintoneSubCategories() { BuildTabs({Theme()}); }

SubCategory InGameScript::Theme() const { return GameVariables::GetSubCategoryByName(eventCategory); }

void InGameScript::BuildTabs(std::initializer_list<SubCategory> mySubcat) {
  // The member list is emptied before the old tabs are destroyed, so it holds none of them while
  // they go and the new ones start from an empty list.
  for (const Ref<CanvasCategory>& tab : std::exchange(lowerCanvasButton, {})) tab->GetObject()->Destroy();
  for (SubCategory subCategory : mySubcat) addLowerButton(subCategory);
  // The front tab is the first that addLowerButton accepted, not the first asked for: if Shop has
  // no button here, the theme's tab is opened instead. With no tab at all nothing is clicked.
  if (!lowerCanvasButton.empty()) lowerCanvasButton.front()->clickedButton();
  ToggleLowerTab(true);
}

void InGameScript::addLowerButton(SubCategory subCategory) {
  if (CanvasCategory::TypeOf(OpenCategory(), subCategory) == CanvasCategory::ButtonType::NONE) return;
  auto* tab = Object::Copy(lowerTabPrefab.Get(), lowerTabPanel.Get())->Get<CanvasCategory>();
  tab->initObject(OpenCategory(), subCategory);
  lowerCanvasButton.push_back(tab);
}

void InGameScript::ToggleLowerTab(bool show) {
  // A request to show is overruled on the companion and filter sub-screens, so BuildTabs can pass
  // true without checking for them.
  lowerTabPanel->SetActive(show && !InCompanionOrFilterSubScreen());
}

// --- The tray of a tab ---

// The cards are there at once, and each shows its picture when its bundle has come.
void InGameScript::performLowerCanvasClick() {
  const Category canvas = OpenCategory();
  LogInfo("loadThumbnailBundles: {}", NameOf(canvas));
  StartRoutine(AssetBundleAPIBehaviour::Instance().LoadBundleForCanvas(
      GameVariables::GetCanvasByCategory(canvas), false));
  // In design mode the skin tones take the zoom button of MYDDress.
  zoomController->HandleZoomButton(IsDesignMode() && canvas == Category::Skintone ? Category::MYDDress
                                                                                  : canvas);
  LoadMyThumbNails();
}

void InGameScript::RefreshThumbnails() {
  if (isGamePlayActive && !canRefreshThumbnails && !isAiModeSelected && !previewPanel->IsActive())
    LoadMyThumbNails();
}

void InGameScript::LoadMyThumbNails() {
  Guard("InGameScripts LoadMyThumbNails", [this] {
    const Category canvas = OpenCategory();
    const auto* tab = dynamic_cast<CanvasCategory*>(GameDatas::lowerCanvasSelected.Get());
    // Without a selected tab the tray falls back to the shop.
    const bool isShop = !tab || tab->mySubCat == SubCategory::Shop;
    isZoomedCamera = false;
    myEvent().currentCat = canvas;
    auto& tray = *ThumbnailContentHolderHandler::Instance;
    // Read before CreateThumbnailHolder, which replaces the shown key. Cards built there compare
    // it in IsChosen: going from Hair to Lips it is Hair, while a reload of Lips makes it Lips.
    PrevCategory = tray.Shown().category;
    EnableCanvasCamera();
    // The shop tray is keyed by the theme, not by Shop, so both tabs of a canvas can share a
    // subcategory. Only isShop then keeps them apart, as in {Hair, theme, true} and {Hair, theme,
    // false}.
    tray.CreateThumbnailHolder({canvas, isShop ? Theme() : tab->mySubCat, isShop});
  });
  if (IsDesignMode()) MYDIngameHUDHandler::Instance->HandleBottomUI(OpenCategory());
  CloseUp().OnCanvasChanged(GameVariables::GetCharacterPoseByModelName(RunState::CurrentModelName),
                            OpenCategory());
  if (!m_playerCharacter) return;
  m_playerCharacter->ManageOutfitVisibilityForShoes(OpenCategory(), IsOutfitHiddenForCanvas());
  m_playerCharacter->ManageGroomVisibilityForHairAndMakeup(OpenCategory(),
                                                           InGameZoomController::HidesGroom(OpenCategory()));
}
