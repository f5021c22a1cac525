/*
 * Builds the tabs for the level's categories, opens one, and keeps the rails, the toggle and the
 * marks in step with what is open. InitSidePanel has to run first, since later calls look up the
 * tabs it makes. RailOf picks a rail by category and RailInUse by Level().isMakeupOpen; with a
 * single rail both give the dress-up one. OnCanvasOpened stores the opened tab on its rail, and
 * InitPanelObject scrolls back to it when that rail is shown again.
 */
#include "game/styling/side_panel/side_panel_ui_handler.h"

#include <algorithm>

#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/devices.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/look/event_info.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/rail.h"
#include "game/styling/side_panel/scroll_buttons.h"
#include "game/styling/tray/canvas_options.h"

using namespace engine;
using MyGame::Category;

COMPONENT(SidePanelUIHandler,
          (m_sideButtonPrefab, m_sidePanelUIHandlerDressup, m_sidePanelUIHandlerMakeup, m_maxViewportHeight,
           m_MainMakeupBtton, m_dressupTag, m_makeupTag, m_manItemSelected, m_manItemNotSelected,
           m_glowImage),
          ())

namespace {

bool HasTwoRails() { return !TrayRules::IsSingleRailSideCanvas(); }
bool IsInLevel(Category category) { return std::ranges::count(InGameScript::ItemCategory(), category) > 0; }

}  // namespace

void SidePanelUIHandler::OnCreate() {
  InGameScript::OnUpdateMandatoryItem.Add(this, &SidePanelUIHandler::InitMandatoryItemIcon);
  LockMYDCanvasesLocked.Add(this, &SidePanelUIHandler::LockMYDCanvases);
}

// ---------------------------------------------------------------------------------------------- the tabs

SidePanelLayoutHandler& SidePanelUIHandler::RailOf(Category category) const {
  return HasTwoRails() && UsesMakeupSidePanel(category) ? *m_sidePanelUIHandlerMakeup
                                                        : *m_sidePanelUIHandlerDressup;
}

SidePanelLayoutHandler& SidePanelUIHandler::RailInUse() const {
  return HasTwoRails() && Level().isMakeupOpen ? *m_sidePanelUIHandlerMakeup : *m_sidePanelUIHandlerDressup;
}

CanvasOptions* SidePanelUIHandler::TabOf(Category category) const {
  // Categories that come after the look have no tab on a rail; theirs is the CanvasOptions on one
  // of the level's done buttons, and only if the level has that category.
  if (!IsAfterTheLook(category)) return RailOf(category).FindTabByCategory(category);
  if (!IsInLevel(category)) return nullptr;
  return (category == Category::Filters ? Level().filterDoneButton : Level().companionDoneButton)
      ->Get<CanvasOptions>();
}

void SidePanelUIHandler::AddSideItem(Category category, int index) {
  if (category == Category::Filters) RunState::IsFilterModeGameplay = true;
  if (category == Category::Companion) RunState::IsCompanionGameplay = Level().IsCompanionMode = true;
  // The category comes from the level's own list, so TabOf finds its button here. In a make-up
  // level the dress-up categories get no tab at all.
  if (IsAfterTheLook(category)) TabOf(category)->InitObject(category, index);
  else if (!IsMakeupLevel() || UsesMakeupSidePanel(category))
    RailOf(category).AddTab(*m_sideButtonPrefab, category, index);
}

Category SidePanelUIHandler::EntryCanvas() const {
  const Category anchor = Level().CycleAnchorCanvas();
  // Design mode goes before the make-up level, and both before the general anchor. If the anchor
  // is None, the level's first category takes its place; with an empty list None is returned.
  if (IsDesignMode()) return Category::MYDDress;
  if (IsMakeupLevel()) return IsInLevel(Category::Skintone) ? Category::Skintone : anchor;
  const auto& canvases = InGameScript::ItemCategory();
  return anchor == Category::None && !canvases.empty() ? canvases.front() : anchor;
}

void SidePanelUIHandler::InitSidePanel() {
  const auto& canvases = InGameScript::ItemCategory();
  // Two passes put dress-up before make-up on a shared rail. The index remains the place in the
  // level's list: for make-up, dress, make-up, the dress is added first but keeps index 1.
  for (bool makeup : {false, true})
    for (int index = 0; index < std::ssize(canvases); ++index)
      if (UsesMakeupSidePanel(canvases[index]) == makeup) AddSideItem(canvases[index], index);

  // This has to be set before InitPanelObject, which reads it through RailInUse to decide which
  // rail is shown and fitted.
  if (IsMakeupLevel()) Level().isMakeupOpen = true;
  OpenSelectedCanvas(EntryCanvas());
  InitPanelObject(true);
}

void SidePanelUIHandler::InitSidePanelToggle() {
  InitPanelObject(false);
  // The rail has been swapped by now; the flag only prevents a canvas from being opened with it.
  if (Level().SuppressSidePanelAutoSelect) return;
  if (!Level().isMakeupOpen) OpenSelectedCanvas(IsDesignMode() ? Category::MYDDress : Level().dressCategory);
  else if (Level().makeupCategory != Category::None) OpenSelectedCanvas(Level().makeupCategory);
  else
    for (Category category : InGameScript::ItemCategory())
      if (category == Category::Eyes || category == Category::Face) OpenSelectedCanvas(category);
}

void SidePanelUIHandler::OpenSelectedCanvas(Category category) {
  // A category without a tab is passed over, so callers need not check first.
  if (CanvasOptions* tab = TabOf(category)) tab->clickedButton();
}

void SidePanelUIHandler::InitPanelObject(bool isAtLevelStart) {
  const bool hasToggle = HasTwoRails() && !IsMakeupLevel() && !IsTimedLevel() && !IsDesignMode();
  Object* toggle = m_MainMakeupBtton->GetObject();
  toggle->SetActive(hasToggle);
  m_makeupTag->GetObject()->SetActive(!Level().isMakeupOpen);
  m_dressupTag->GetObject()->SetActive(Level().isMakeupOpen);

  // The other rail's whole scroll view is switched off. With one rail that is the make-up view,
  // whatever isMakeupOpen says.
  SidePanelLayoutHandler& rail = RailInUse();
  for (const auto& each : {m_sidePanelUIHandlerDressup, m_sidePanelUIHandlerMakeup})
    each->ScrollButtons().GetObject()->SetActive(each == &rail);
  (IsMakeupLevel() ? rail : *m_sidePanelUIHandlerDressup).AddAIButton(isAtLevelStart);
  // Fitting comes after the stylist's entry was added, so that its height is counted. The toggle
  // takes its share of the space: of 550, a toggle 90 high leaves 460.
  rail.ScrollButtons().FitScrollRootToContent(m_maxViewportHeight -
                                              (hasToggle ? toggle->GetRect()->Size().y : 0));
  ScrollSelectedIntoView(rail.m_currentSelectedItem.Get());
  InitMandatoryItemIcon(false, 0);
}

void SidePanelUIHandler::OnCanvasOpened(CanvasOptions& tab) {
  if (IsAfterTheLook(tab.myCat)) return;
  // Each rail keeps its own selection, so opening a canvas on one does not lose the place on the
  // other.
  RailOf(tab.myCat).m_currentSelectedItem = &tab;
  ScrollSelectedIntoView(&tab);
  ScrollButtonsController::ThrobAction.Raise();
}

void SidePanelUIHandler::ScrollSelectedIntoView(CanvasOptions* tab) {
  // A tab after the look lies on no rail, so there is nothing to scroll.
  if (!tab || IsAfterTheLook(tab->myCat)) return;
  // The rail may still be fitted in this frame.
  CancelCalls("scroll");
  // A newer request replaces a waiting one, so that only the last tab asked for is scrolled to.
  CallLater("scroll", 0,
            [this, tab] { RailOf(tab->myCat).ScrollButtons().ScrollIntoView(*tab->GetObject()->GetRect()); });
}

// ---------------------------------------------------------------------------------------------- the marks

void SidePanelUIHandler::InitMandatoryItemIcon(bool, int state) {
  // The stored state can raise the one passed in, but not lower it: a call with 0 still shows the
  // marks of a stored 1.
  state = std::max(state, InGameScript::mandatoryState);
  for (Category category : InGameScript::ItemCategory()) {
    CanvasOptions* tab = RailOf(category).FindTabByCategory(category);
    if (!tab) continue;
    const int tickIndex = InGameScript::myEvent().GetSideTabTickIndex(category);
    if (TrayRules::IsMandatoryItem(category)) tab->InitMandatoryItemIcon(true, tickIndex, state);
    else tab->InitNonMandatoryItemICon(tickIndex);
    if (IsDesignMode()) tab->HandleDisabledState(!Level().AllMandatoryItemApplied());
  }
  MarkToggle(state);
}

void SidePanelUIHandler::MarkToggle(int state) {
  bool hasMandatory = false, isFilled = true, hasNone = false;
  for (Category category : InGameScript::ItemCategory()) {
    // Only mandatory categories on the hidden rail count. With one rail nothing is hidden, so the
    // glow and both marks go off.
    if (!TrayRules::IsMandatoryItem(category) || &RailOf(category) == &RailInUse()) continue;
    hasMandatory = true;
    hasNone |= Level().IsNoneChoice(category);
    isFilled &= InGameScript::myEvent().GetSideTabTickIndex(category) > 0;
  }
  m_glowImage->SetActive(hasMandatory);
  m_manItemSelected->SetActive(hasMandatory && isFilled && !hasNone);
  // Two hidden categories with tick indexes 2 and 0 are not filled: at state 0 only the glow
  // shows, at state 1 this mark as well. A none choice brings up this mark in any state and holds
  // back the other.
  m_manItemNotSelected->SetActive(hasNone || (!isFilled && state == 1));
}

void SidePanelUIHandler::LockMYDCanvases() {
  if (Level().OpenCategory() != Category::MYDDress) return;
  for (Category category : InGameScript::ItemCategory())
    if (CanvasOptions* tab = m_sidePanelUIHandlerDressup->FindTabByCategory(category))
      tab->HandleDisabledState(true);
}

// ---------------------------------------------------------------------------------------------- the side

glm::vec2 SidePanelUIHandler::ShownPosition(bool isRight) {
  constexpr float MakeYourDressSidePanelY = -277;
  const float x = Devices::IsTablet() ? 40 : 55;
  // The offset counts from the anchored corner, so it is negative on the right: 55 on the left
  // becomes -45 on a phone, and 40 becomes -30 on a tablet.
  return {isRight ? 10 - x : x, MakeYourDressSidePanelY};
}

void SidePanelUIHandler::MoveCanvas() {
  const bool isRight = Saved::ToggleCanvasPanelShift;
  Rect& panel = *GetObject()->GetRect();
  // The point that is placed lies near the screen's edge, on either side.
  const float nearEdge = std::min(panel.Pivot().x, 1 - panel.Pivot().x);
  panel.SetPreset(isRight ? AnchorPreset::TopRight : AnchorPreset::TopLeft);
  // Only the distance to the nearer edge is kept, so repeated calls agree: a pivot of 0.2 or 0.8
  // gives 0.2 on the left and 0.8 on the right.
  panel.SetPivot({isRight ? 1 - nearEdge : nearEdge, panel.Pivot().y});
  panel.SetAnchoredPosition(ShownPosition(isRight));
  // The toggle's tags point to the middle of the screen.
  for (const auto& tag : {m_dressupTag, m_makeupTag}) {
    // Anchor and pivot lie on opposite sides, which places the tag wholly outside that edge of its
    // parent.
    tag->SetPreset(isRight ? AnchorPreset::MiddleLeft : AnchorPreset::MiddleRight);
    tag->SetPivot({isRight ? 1 : 0, 0.5f});
    tag->SetAnchoredPosition({0, 0});
  }
}
