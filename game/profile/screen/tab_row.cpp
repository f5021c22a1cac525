/*
 * Turns the toggles below an object into one event per tab opened. OnToggleChanged() reports the
 * tab and raises m_onValueChanged; listeners pass the toggle on to ShowPageOf(), which picks the
 * page by the toggle's name. Renaming a toggle in a scene therefore breaks both its report and its
 * page.
 */
#include "game/profile/screen/tab_row.h"

#include <map>
#include <string>

#include "engine/object/object.h"
#include "game/analytics/events/feedback.h"

using namespace engine;

COMPONENT(ToggleButtonHandlerUI, (), ())

namespace {

// A toggle that is not listed, such as "SpecialEvent_Toggle", is reported with an empty name.
const char* ReportedName(const std::string& toggle) {
  static const std::map<std::string, const char*> names = {{"MyLook_Toggle", "my_looks"},
                                                           {"MyCatalog_Toggle", "my_catalogs"},
                                                           {"MyCloset_Toggle", "my_closet"},
                                                           {"StyleDiary_Toggle", "my_looks_sp"},
                                                           {"StyleEvent_Toggle", "my_looks_mp"}};
  const auto found = names.find(toggle);
  return found == names.end() ? "" : found->second;
}

}  // namespace

void ToggleButtonHandlerUI::OnStart() {
  for (Toggle* toggle : GetObject()->GetAllInChildren<Toggle>()) {
    toggle->changed.Add(this, [this, toggle](bool) { OnToggleChanged(*toggle); });
    OnToggleChanged(*toggle);
  }
}

void ToggleButtonHandlerUI::OnToggleChanged(const Toggle& toggle) {
  // A switch changes two toggles, one off and one on; letting only the latter through gives one
  // event.
  if (!toggle.IsOn()) return;
  QorvFireBaseEvents::TapProfile(ReportedName(toggle.GetObject()->name));
  m_onValueChanged.Raise(toggle);
}

void ShowPageOf(const Toggle& toggle, std::initializer_list<TabPage> pages) {
  // Two passes, so that the old page is gone before the new one comes, wherever they stand in the
  // list.
  for (const bool isShown : {false, true})
    for (const auto& [tab, page] : pages)
      if (toggle.GetObject()->name.starts_with(tab) == isShown) page->SetActive(isShown);
}
