#pragma once
// The canvases of the level, as tabs down one side of the screen. They stand on one rail, dress-up before
// make-up; or, by a remote switch, on two rails of which a toggle shows one at a time.
#include <glm/vec2.hpp>

#include "engine/ui/button.h"
#include "game/foundation/vocabulary.h"

class CanvasOptions;
class SidePanelLayoutHandler;

class SidePanelUIHandler : public engine::Component {
 public:
  COMPONENT_TYPE(SidePanelUIHandler)
  // In design mode: all canvases but the base dress have to wait again.
  static inline engine::Event<> LockMYDCanvasesLocked;

  // Makes the level's tabs and opens the first one.
  void InitSidePanel();
  // Shows the other rail, at the canvas that was open there.
  void InitSidePanelToggle();
  // As a tap on its tab would.
  void OpenSelectedCanvas(MyGame::Category category);
  // Companion and filter have the buttons that lead to their steps. Null for a canvas without a tab.
  CanvasOptions* TabOf(MyGame::Category category) const;
  // Its rail remembers the tab, and brings it into view.
  void OnCanvasOpened(CanvasOptions& tab);
  void ScrollSelectedIntoView(CanvasOptions* tab);

  // Goes to the side that the player has chosen.
  void MoveCanvas();
  // From the upper corner of that side.
  static glm::vec2 ShownPosition(bool isRight);
  void CanEnableMakeupButton(bool enable) { m_MainMakeupBtton->SetInteractable(enable); }

  engine::Ref<engine::Object> m_sideButtonPrefab;
  engine::Ref<SidePanelLayoutHandler> m_sidePanelUIHandlerDressup, m_sidePanelUIHandlerMakeup;
  engine::Length m_maxViewportHeight = 550;
  // The toggle. Its tags name the hidden rail, and its marks speak for the mandatory canvases there.
  engine::Ref<engine::Button> m_MainMakeupBtton;
  engine::Ref<engine::Rect> m_dressupTag, m_makeupTag;
  engine::Ref<engine::Object> m_manItemSelected, m_manItemNotSelected, m_glowImage;

 private:
  void OnCreate() override;
  SidePanelLayoutHandler& RailOf(MyGame::Category category) const;
  SidePanelLayoutHandler& RailInUse() const;
  void AddSideItem(MyGame::Category category, int index);
  MyGame::Category EntryCanvas() const;
  void InitPanelObject(bool isAtLevelStart);
  void InitMandatoryItemIcon(bool canRefresh, int state);
  void MarkToggle(int state);
  void LockMYDCanvases();
};
