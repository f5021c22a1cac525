#pragma once
// Rows of tabs. A tab is known by the name of its toggle, such as "MyLook_Toggle".
#include <initializer_list>
#include <string_view>

#include "engine/ui/toggle.h"

// Stands above the toggles of a row, and tells which one is on: at its start, and after each change.
class ToggleButtonHandlerUI : public engine::Component {
 public:
  COMPONENT_TYPE(ToggleButtonHandlerUI)
  engine::Event<const engine::Toggle&> m_onValueChanged;

 private:
  void OnStart() override;
  void OnToggleChanged(const engine::Toggle& toggle);
};

struct TabPage {
  std::string_view tab;  // the beginning of its toggle's name
  engine::Ref<engine::Object> page;
};
// Hides the other pages, and then shows that of a tab.
void ShowPageOf(const engine::Toggle& toggle, std::initializer_list<TabPage> pages);
