#pragma once
// A canvas in the side panel (template "styling/canvas-cell"). The buttons that lead on to the companion and to
// the filters carry one too, without any of its pictures.
#include "engine/ui/image.h"
#include "game/gamedata/state/game_datas.h"

class CanvasOptions : public CanvasButton {
 public:
  COMPONENT_TYPE(CanvasOptions)
  // The index is that of the canvas in the level.
  void InitObject(MyGame::Category category, int index);
  void SetMyCat(MyGame::Category category) { myCat = category; }
  MyGame::Category getMe() const { return myCat; }

  // The player's tap does nothing on the canvas that is open; the call opens it anew.
  void OnTap();
  void clickedButton();
  void setSelected(bool selected);

  // The marks, by the number of the item that is worn. State 1: the player has been told what is missing.
  void InitMandatoryItemIcon(bool show, int itemNumber, int state);
  void InitNonMandatoryItemICon(int itemNumber) { InitMandatoryItemIcon(true, itemNumber, 0); }
  void SetMandatoryItemOff() { InitMandatoryItemIcon(false, 0, 0); }
  // Canvases of a design wait for its base dress.
  void HandleDisabledState(bool disabled);
  bool IsDisabled() const { return DisabledImage && DisabledImage->IsActive(); }

  int id = 0;
  engine::Ref<engine::Object> selectedSprite, unSelectedSprite;
  engine::Ref<engine::Image> selIcon, unSIcon;
  engine::Ref<engine::Object> manItemSelected, manItemNotSelected, noneChosen;
  engine::Ref<engine::Object> m_glowImage;  // of a mandatory canvas
  engine::Ref<engine::Object> newTag, DisabledImage;

 private:
  void Select();
  void Open();
  void HandleNewTag();
  void TryLogCategoryChecked(int itemNumber) const;
};
