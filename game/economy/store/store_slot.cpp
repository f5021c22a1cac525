/*
 * Registers the abstract tile and the section header as components, with their bound fields.
 */
#include "game/economy/store/store_slot.h"

COMPONENT_BASE(StoreSlot, engine::Component, (slotType))
COMPONENT(ScrollHeader, (HeaderType, m_headerText), ())
