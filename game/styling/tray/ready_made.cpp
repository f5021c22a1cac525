// The styling screen: the stylist's canvas, and putting one of her looks on and taking it off.
#include <algorithm>
#include <ranges>

#include "game/ai_stylist/level/look_handler.h"
#include "game/ai_stylist/panel/canvas_button.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/character/character_model.h"
#include "game/character/ring_mode.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/items/table.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/styling/camera/canvas_camera.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/rail.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/tray/canvas_category.h"
#include "game/styling/tray/tray_card.h"
#include "game/styling/tray/tray_items.h"
#include "game/styling/views/zoom_controller.h"

using namespace engine;
using namespace Qorv::AIStylist;
using MyGame::Category;
using Qorv::GameManager;

namespace {

// On the running level's canvases, in the order of putting on.
std::vector<AIStylist2DLookItem> WornNow() {
  // A canvas with slots gives one entry for each piece, another canvas at most one. An index of 0
  // or -1 counts as empty.
  std::vector<AIStylist2DLookItem> items;
  const EventInfo& look = InGameScript::myEvent();
  for (Category canvas : InGameScript::ItemCategory())
    if (const auto several = TrayItems::WornTogether(look, canvas); !several.empty())
      for (int number : several) items.push_back({EventInfo::GetMultipleItemData(canvas, number), canvas});
    else if (look.getDressIndex(canvas) > 0) items.push_back({look.GetOutfitID(canvas), canvas});
  return items;
}

}  // namespace

void InGameScript::OpenAiCanvas(bool isCloseUp) {
  // Comes first, while the open canvas is still the one where the item was tried on, since
  // RemoveLockedItem works on the open canvas.
  RemoveLockedItem();
  if (MyGame::RingMode::canShowRingMode) m_playerCharacter->ExitRingMode();
  bottomHolder->SetActive(false);
  m_sidePanelUIHandler->m_sidePanelUIHandlerDressup->DisableSelections();
  m_sidePanelUIHandler->m_sidePanelUIHandlerMakeup->DisableSelections();
  isAiModeSelected = true;
  GameDatas::sideCanvasSelected = nullptr;
  ResetCategoryStateForAI();
  getMySubCategories(true);
  UpdateLowerButtonForAIStylist();
  NotifyAiCanvasOpened();
  // The grey button stands in only when neither the preview button nor the companion's done button
  // is showing.
  if (!PreviewButton->IsActive() && !companionDoneButton->IsActive()) PreviewButtonGrey->SetActive(true);
  ButtonClear->SetActive(HasAnyAiLookApplied());

  zoomController->HandleZoomButton(Category::None);
  CloseUp().OnCanvasChanged(MyGame::GameVariables::GetCharacterPoseByModelName(RunState::CurrentModelName),
                            isCloseUp ? Category::AI2DStylist : Category::Dress);
  m_playerCharacter->ManageOutfitVisibilityForShoes(Category::Dress, false);
  m_playerCharacter->ManageGroomVisibilityForHairAndMakeup(Category::Dress, false);
}

void InGameScript::LeaveAiCanvas() {
  isAiModeSelected = false;
  bottomHolder->SetActive(true);
  // The mode itself ends even without a stylist's button; only the panel and the button's mark
  // need one.
  if (!aIStylistCanvasButton) return;
  AIStylistUIManager::Instance->Close();
  aIStylistCanvasButton->SetSelected(false);
}

void InGameScript::UpdateLowerButtonForAIStylist() {
  for (const auto& tab : lowerCanvasButton)
    if (tab->buttonType == CanvasCategory::ButtonType::ITEMS)
      tab->canvasIcon->SetSprite(aIStylistCanvasButton->Icon());
}

// What is worn and not part of the ready-made look is her own. If the look brought A and B and she
// has since added C, only C is appended; with no look on, everything is. New pieces go to the end,
// which SnapshotMusicIndex relies on.
void InGameScript::NoteOwnPieces() {
  for (const AIStylist2DLookItem& item : WornNow())
    if (!std::ranges::count(readyMade_, item.fileName, &AIStylist2DLookItem::fileName))
      ownLook_.push_back(item);
}

void InGameScript::Load2DCharacter(std::span<const AIStylist2DLookItem> look) {
  // Saved only when no look is on yet. Trying a second look over the first must not replace her
  // own progress with what the first one left.
  if (readyMade_.empty()) ownProgress_ = *this;
  // Before the reset, which empties the look that is read here.
  NoteOwnPieces();
  const int skin = myEvent().getDressIndex(Category::Skintone);
  ResetPlayerCharacter();
  myEvent().setValues(Category::Skintone, skin);  // she cannot take that off
  NoneSelectedAssetIds.clear();
  PutOn(look);
  RunState::aiLookSelected = true;
  // Read back from the look rather than copied from the argument, so that NoteOwnPieces later
  // compares two lists made in the same way.
  readyMade_ = WornNow();
}

// Adds to whatever the look holds, so both callers reset the character first. An empty list adds
// nothing.
void InGameScript::PutOn(std::span<const AIStylist2DLookItem> look) {
  TrayCard::ToggleThumnailHighlight.Raise(false);
  for (const AIStylist2DLookItem& item : look) myEvent().setValues(Table(item.fileName));
  GameManager::aiPlayerEvent = GameManager::currentPlayerEvent;
  m_playerCharacter->ActualAI2DLook(look);
}

void InGameScript::OnAiLookUsed() {
  // Closes the cycle; ClearButtonAction opens it again when a canvas that counts is emptied
  // afterwards.
  LatchCycleClosedForUnlockedAiLook();
  OnUpdateMandatoryItem.Raise(false, 0);
  aIStylistCanvasButton->RefreshCheckMarkVisibility();
  RefreshDoneButtons();
  ButtonClear->SetActive(true);
}

void InGameScript::ClearAiLook() {
  RunState::hasUsedAILook = RunState::aiLookSelected = false;
  AIStylistUIManager::Instance->ClearLastSelection();
  aIStylistCanvasButton->RefreshCheckMarkVisibility();
  if (readyMade_.empty()) return;  // it never went on
  // Before the model is emptied, or the look's groom and its music would stay as her own.
  AIStylist2DLookHandler::Instance->RestoreGroomAfterAI();
  // Catches what she put on over the look. It has to run before readyMade_ is cleared, or the
  // look's pieces would all pass for hers, and before the reset, which leaves nothing to read.
  NoteOwnPieces();
  const auto own = std::exchange(ownLook_, {});
  // An empty list means that no look is on, so the next one saves her progress again.
  readyMade_.clear();
  ResetPlayerCharacter();
  m_playerCharacter->ClearAccessory(Category::Skintone);  // the look had brought its own
  const int groom = RunState::CurrentGroom;
  PutOn(own);
  RunState::CurrentGroom = groom;  // he comes back when she takes off one of her choice
  // Brings back the progress from before the first look. It must precede the loop, or it would
  // wipe the marks set there for pieces added since.
  static_cast<CanvasProgress&>(*this) = ownProgress_;
  for (const AIStylist2DLookItem& item : own) {  // some went on since
    ClearNoneSelection(item.category);
    MarkCanvasUsedByPlayer(item.category);
  }
}

// Searches from the end, so of two songs in her own look the later one counts. Gives -1 when there
// is none, and also whenever the stylist's panel is closed.
int InGameScript::SnapshotMusicIndex() const {
  const auto newest = ownLook_ | std::views::reverse;
  const auto music = std::ranges::find(newest, Category::Music, &AIStylist2DLookItem::category);
  return music == newest.end() || !AIStylistUIManager::IsOpen() ? -1 : Table::GetIntId(music->fileName);
}
