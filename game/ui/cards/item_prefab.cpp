/*
 * Fills one entry of a list with an icon and switches between three marks. Both setters and the
 * later status update end in ShowMark, which leaves the chosen mark on and turns the others off.
 */
#include "game/ui/cards/item_prefab.h"

#include "game/foundation/scenes/screens.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;

COMPONENT(ItemPrefab, (m_itemIcon, m_blipIcon, m_tickIcon, m_grayTickIcon), ())

void ItemPrefab::SetItemPrefab(Sprite* itemIconSprite, bool isTick) {
  m_itemIcon->SetSprite(itemIconSprite);
  ShowMark(isTick ? m_tickIcon : m_blipIcon);
}

void ItemPrefab::SetItemPrefab(Sprite* itemIconSprite, MyGame::Category category) {
  m_category = category;
  m_itemIcon->SetSprite(itemIconSprite);
  ShowMark(m_grayTickIcon);
}

void ItemPrefab::UpdateIconStatus() {
  const auto& look = Qorv::GameManager::currentPlayerEvent;
  // Only an index above 0 counts as something worn; with no current look the category is treated
  // as missing.
  if (look && look->getDressIndex(m_category) > 0) ShowMark(m_tickIcon);
  else ShowMark(StylingScreen::mandatoryState > 0 ? m_blipIcon : m_grayTickIcon);
}

void ItemPrefab::ShowMark(const Ref<Object>& mark) {
  for (const auto& each : {m_blipIcon, m_tickIcon, m_grayTickIcon}) each->SetActive(each == mark);
  // Setting a mark also brings back an entry that was hidden.
  GetObject()->SetActive(true);
}
