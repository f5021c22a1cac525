/*
 * Keeps a single drop-down popup, made at the first request and given new keys and a new listener
 * at each later one.
 */
#include "game/developer/console/drop_down_cheat.h"

#include <utility>

#include "engine/layout/layouts.h"

COMPONENT(DropDownCheat, (m_Dropdown), ())

void DropDownCheat::CreateDropDown(std::vector<std::string> keys, std::function<void(int)> callback) {
  if (!Instance) Instance = engine::Layouts::Make("developer/console/drop-down")->Get<DropDownCheat>();
  engine::DropDown& list = *Instance->m_Dropdown;
  // The old listener goes before the options change, so it cannot be called for keys it does not
  // know.
  list.changed.Clear();
  list.SetOptions(std::move(keys));
  list.changed.Add(std::move(callback));
}

void DropDownCheat::DestroyCheat() {
  if (Instance) Instance->GetObject()->Destroy();
}
