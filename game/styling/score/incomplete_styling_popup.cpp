/*
 * Shows which mandatory canvases of a list are filled and which are empty, and sends the player
 * back to the styling. InitItems builds one tile for each and HidePanel destroys them, so each
 * opening starts with an empty list. The okay button raises the mandatory state before the
 * previous canvas is opened again.
 */
#include "game/styling/score/incomplete_styling_popup.h"

#include "engine/core/text.h"
#include "engine/resources/resources.h"
#include "game/analytics/events/styling_level.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/styling/canvases.h"
#include "game/gamedata/look/event_info.h"
#include "game/styling/in_game_script.h"
#include "game/ui/cards/item_prefab.h"

using namespace engine;

COMPONENT(InCompleteStylingPopup, (m_itemPrefab, m_gridLayoutGroup), (OnClickOkayButton))

void InCompleteStylingPopup::InitItems(const std::vector<MyGame::Category>& itemCategory,
                                       const EventInfo& eventInfo) {
  // A second call while the panel is open would add every tile again.
  if (GetObject()->IsActive()) return;
  std::vector<std::string> filled, empty;
  for (MyGame::Category category : itemCategory) {
    if (!TrayRules::IsMandatoryItem(category)) continue;
    // An index of 0 or less counts as empty.
    const bool isFilled = eventInfo.getDressIndex(category) > 0;
    Object* tile = Object::Copy(m_itemPrefab.Get(), m_gridLayoutGroup.Get());
    tile->name = NameOf(category);
    tile->Get<ItemPrefab>()->SetItemPrefab(Resources::Get<Sprite>(CanvasIcons::GetIcon(category)), isFilled);
    m_allStylingItemList.push_back(tile);
    (isFilled ? filled : empty).push_back(tile->name);
  }
  QorvFireBaseEvents::InCompleteMandatoryItem(Join(filled, ", "), Join(empty, ", "));
  GetObject()->SetActive(true);
}

void InCompleteStylingPopup::HidePanel() {
  GetObject()->SetActive(false);
  // The exchange empties the member before the loop, so it keeps no reference to a destroyed tile.
  for (const Ref<Object>& tile : std::exchange(m_allStylingItemList, {})) tile->Destroy();
}

void InCompleteStylingPopup::OnClickOkayButton() {
  InGameScript::mandatoryState = 1;
  InGameScript::OnUpdateMandatoryItem.Raise(true, 1);
  HidePanel();
  InGameScript::instance->RestyleCanvas(InGameScript::instance->m_prevCat);
}
