#pragma once
// A tab above the cards: the items of the level, or what the player owns.
#include <optional>

#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/gamedata/state/game_datas.h"

class CanvasCategory : public CanvasButton {
 public:
  COMPONENT_TYPE(CanvasCategory)
  enum class ButtonType { NONE, MAKEUP, BG, HAIRSTYLE, CLOSET, ITEMS };
  // NONE for the themes that have no closet.
  static ButtonType TypeOf(MyGame::Category category, MyGame::SubCategory subCategory);

  void initObject(MyGame::Category category, MyGame::SubCategory subCategory);
  // The player's tap, which is reported, and what it does.
  void OnButtonClick();
  void clickedButton();
  void setSelected(bool selected);
  MyGame::SubCategory getMe() const { return mySubCat; }

  MyGame::SubCategory mySubCat = MyGame::SubCategory::Shop;  // Shop, or the theme of the closet
  ButtonType buttonType = ButtonType::NONE;

  engine::Ref<engine::Image> canvasIcon, ownedIcon;  // one of them shows
  engine::Ref<engine::Label> label;
  engine::Ref<engine::Object> underline;
  engine::Color selectedInk, unSelectedInk;
};
