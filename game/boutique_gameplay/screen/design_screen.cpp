/*
 * Switches the design screen between its tabs, answers the ways back home and reports what was
 * done. ChangeTabForcefull does the switching; ChangeTab adds the check for a repeated tab and the
 * report. Report reads the tab from currentTab, so that has to be set first.
 */
#include "game/boutique_gameplay/screen/design_screen.h"

#include "engine/object/object.h"
#include "game/analytics/events/design_mode.h"
#include "game/boutique_gameplay/gallery/looks_panel.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"

COMPONENT(MYDScreenManager, (data, TabsUI, m_myLooksPreviewPanel), (ChangeTab, OnClickBackButton))

namespace {

void GoHome() { GoStraightTo(Place::home); }

}  // namespace

void MYDScreenManager::OnStart() {
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    if (!m_myLooksPreviewPanel->HandleBackButton()) GoHome();
    return true;
  });
  TabsUI->SetActive(MYDManager::SubmittedCount() > 0);
  // The exchange uses up a forced tab, so it holds for one opening.
  if (forceFullTabChange == MYDTab::NONE) ChangeTab(MYDTab::STUDIO);
  else ChangeTabForcefull(std::exchange(forceFullTabChange, MYDTab::NONE));
  Report("shown");
}

void MYDScreenManager::ChangeTab(MYDTab tab) {
  if (tab == currentTab) return;
  ChangeTabForcefull(tab);
  Report("tap");
}

void MYDScreenManager::ChangeTabForcefull(MYDTab tab) {
  currentTab = tab;
  // An object listed under two tabs would follow the later entry, so it belongs in one list.
  for (const TabData& each : data)
    for (const auto& part : each.objectsToEnable) part->SetActive(each.tab == tab);
}

// Unlike the answer given in OnStart, this goes home without asking the looks panel first.
void MYDScreenManager::OnClickBackButton() {
  Report("tap", "back");
  GoHome();
}

void MYDScreenManager::Report(const char* action, const char* button) const {
  QorvFireBaseEvents::myd_screen(currentTab == MYDTab::STUDIO ? "create" : "my_creations",
                                 MYDManager::Instance().CurrentSkintone(), action, button);
}
