#pragma once
// A mandatory canvas in a list: its icon, and a mark that tells whether the look has something there. The
// template is "styling/mandatory-item".
#include "engine/ui/image.h"
#include "game/foundation/vocabulary.h"

class ItemPrefab : public engine::Component {
 public:
  COMPONENT_TYPE(ItemPrefab)
  // Ticked off, or missing.
  void SetItemPrefab(engine::Sprite* itemIconSprite, bool isTick);
  // Still open, until UpdateIconStatus looks at the running level.
  void SetItemPrefab(engine::Sprite* itemIconSprite, MyGame::Category category);
  // What is missing calls for attention once the player has been told so.
  void UpdateIconStatus();

  engine::Ref<engine::Image> m_itemIcon;
  engine::Ref<engine::Object> m_blipIcon, m_tickIcon, m_grayTickIcon;

 private:
  void ShowMark(const engine::Ref<engine::Object>& mark);
  MyGame::Category m_category = MyGame::Category::None;
};
