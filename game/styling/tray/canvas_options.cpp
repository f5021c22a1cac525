/*
 * Runs a canvas button of the side panel, from its icon and marks to the opening of its category.
 * OnTap filters the player's taps, clickedButton turns away locked canvases, then Select moves the
 * highlight and Open passes the category to the screen. The selected button is shared through
 * GameDatas::sideCanvasSelected, and whether a canvas has been seen is kept in the player prefs by
 * category name. Picture parts may be null, as some buttons have none.
 */
#include "game/styling/tray/canvas_options.h"

#include <algorithm>

#include "engine/resources/resources.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/styling_level.h"
#include "game/boutique_gameplay/level/toast_manager.h"
#include "game/character/character_model.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/services/player_prefs.h"
#include "game/foundation/styling/canvases.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/look/event_info.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/views/zoom_controller.h"

using namespace engine;
using MyGame::Category;
using Qorv::InGame::InGameZoomController;

COMPONENT(CanvasOptions,
          (myCat, selectedSprite, unSelectedSprite, selIcon, unSIcon, manItemSelected, manItemNotSelected,
           noneChosen, m_glowImage, newTag, DisabledImage),
          (OnTap))

namespace {

void Show(const Ref<Object>& part, bool isShown) {
  if (part) part->SetActive(isShown);
}

// The setting that tells that the player has opened a canvas.
std::string SeenKey(Category category) {
  return "newcnvas_" + MyGame::GameVariables::GetCategoryName(category);
}

}  // namespace

void CanvasOptions::InitObject(Category category, int index) {
  myCat = category;
  id = index;
  if (!IsAfterTheLook(category)) {
    for (Image* icon : {selIcon.Get(), unSIcon.Get()})
      if (icon) icon->SetSprite(Resources::Get<Sprite>(CanvasIcons::GetIcon(category)));
    Show(m_glowImage, TrayRules::IsMandatoryItem(category));
  }
  HandleNewTag();
}

// --- Opening ---

void CanvasOptions::OnTap() {
  // A disabled canvas lets the tap through even when it is open, so that clickedButton can tell
  // the player why it is locked.
  if (InGameScript::instance->OpenCategory() != myCat || IsDisabled()) clickedButton();
}

void CanvasOptions::clickedButton() {
  if (IsDesignMode() && IsMYDCustomisableCategory(myCat) && IsDisabled()) {
    MYDToastManager::Instance->ShowToast(MYDStringConstants::MYD_Toast_Customisation_Locked,
                                         "myd_customisation_locked");
    // Leaves before Select, so a locked canvas is neither highlighted nor marked as seen.
    return;
  }
  Guard("clickedButton Exception", [this] {
    Select();
    Open();
  });
}

void CanvasOptions::Select() {
  InGameScript::instance->LeaveAiCanvas();
  if (auto* before = dynamic_cast<CanvasOptions*>(GameDatas::sideCanvasSelected.Get()))
    before->setSelected(false);
  GameDatas::sideCanvasSelected = this;
  if (PlayerPrefsWrapper::GetInt(SeenKey(myCat), 0) == 0) {
    // Written before setSelected, whose HandleNewTag reads this key; the other way round the new
    // tag would still show on the canvas just opened.
    PlayerPrefsWrapper::SetInt(SeenKey(myCat), 1);
    PlayerPrefsWrapper::Save();
  }
  setSelected(true);
  if (selectedSprite) {
    // Ends an earlier punch first, so quick clicks do not pile up on the scale.
    Tweens::Kill(selectedSprite.Get(), true);
    tween::PunchScale(selectedSprite.Get(), glm::vec3(0.1f), 0.25f, 4, 0);
  }
}

void CanvasOptions::Open() {
  InGameScript& screen = *InGameScript::instance;
  if (myCat == Category::Companion) screen.OnCompanionDoneSelected();
  else if (myCat == Category::Filters) screen.OnFilterDoneSelected();
  else {
    // With a single rail the category itself decides between makeup and dress. It is set before
    // the click, and also picks which of the two remembered categories is updated below.
    if (TrayRules::IsSingleRailSideCanvas() && !IsMakeupLevel())
      screen.isMakeupOpen = UsesMakeupSidePanel(myCat);
    screen.m_prevCat = myCat;
    screen.performSideCanvasClick(myCat);
    (screen.isMakeupOpen ? screen.makeupCategory : screen.dressCategory) = myCat;
  }

  // What the last canvas has hidden comes back. The shoes stay in view until the companion has come.
  const bool leavesShoes = myCat == Category::Companion && screen.OpenCategory() == Category::Shoes;
  CharacterModel* model = screen.m_playerCharacter.Get();
  if (model && !InGameZoomController::HidesOutfit(myCat) && !leavesShoes) {
    model->ManageOutfitVisibilityForShoes(myCat, false);
    // The groom comes back only where the outfit may too, and not on a canvas that hides him
    // itself.
    if (!InGameZoomController::HidesGroom(myCat)) model->ManageGroomVisibilityForHairAndMakeup(myCat, false);
  }
  if (screen.m_sidePanelUIHandler) screen.m_sidePanelUIHandler->OnCanvasOpened(*this);
}

// --- Its look ---

void CanvasOptions::setSelected(bool selected) {
  Show(selectedSprite, selected);
  Show(unSelectedSprite, !selected);
  HandleNewTag();
}

void CanvasOptions::HandleNewTag() {
  if (!newTag) return;
  // The tag needs both: the category is listed as new, and its seen key is still 0.
  const bool isNew =
      std::ranges::count(TrayRules::GetNewCanvasItemList(), MyGame::GameVariables::GetCategoryName(myCat));
  newTag->SetActive(isNew && PlayerPrefsWrapper::GetInt(SeenKey(myCat), 0) == 0);
}

void CanvasOptions::InitMandatoryItemIcon(bool show, int itemNumber, int state) {
  // At most one mark shows, and a "none" choice wins over an item number. Otherwise item 3 gives
  // the filled mark, and item 0 gives the missing mark in state 1 but nothing in state 0.
  const bool isNone = show && InGameScript::instance && InGameScript::instance->IsNoneChoice(myCat);
  const bool isFilled = show && itemNumber > 0 && !isNone;
  Show(manItemSelected, isFilled);
  Show(noneChosen, isNone);
  Show(manItemNotSelected, show && !isNone && itemNumber < 1 && state == 1);
  if (isFilled) TryLogCategoryChecked(itemNumber);
}

void CanvasOptions::TryLogCategoryChecked(int itemNumber) const {
  const EventInfo& look = InGameScript::myEvent();
  // Marks can be refreshed on canvases the player is not using, so only the selected canvas with
  // the item just selected is reported.
  if (GameDatas::sideCanvasSelected == this && look.SelectedCategory() == myCat &&
      look.SelectedItemIndex() == itemNumber)
    QorvFireBaseEvents::SelectCategory(NameOf(myCat), "category_checked");
}

void CanvasOptions::HandleDisabledState(bool disabled) {
  // This picture is also the state: IsDisabled reads whether it is active, so a button without one
  // never counts as disabled.
  Show(DisabledImage, disabled && IsMYDCustomisableCategory(myCat));
}
