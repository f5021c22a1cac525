// The page of the home screen: sections from the configuration, or plain banners when they cannot be built.
#include "engine/core/log.h"
#include "engine/layout/layouts.h"
#include "engine/resources/resources.h"
#include "engine/ui/layout.h"
#include "engine/ui/rect.h"
#include "engine/ui/scroll_view.h"
#include "game/foundation/constants/tunables.h"
#include "game/home/screen/main_menu.h"
#include "game/home/sections/home_screen_manager.h"

using namespace engine;
using Qorv::HomeScreenManager;

// True only when at least one section was built. The count stays 0 at each early exit from the
// guarded block, so a missing configuration, incomplete prefabs and an empty build all end as
// false, with the holder of the plain banners left untouched.
bool MainMenuScript::InitHomeScreenMashup() {
  int sections = 0;
  Guard("[MAINMENU:] InitHomeScreenMashup failed", [&] {
    auto* manager = Get<HomeScreenManager>();
    auto text = Resources::Text("homescreen_config");
    if (!text) return LogError("[MAINMENU:] homescreen_config missing — keeping legacy home");
    manager->InitializeHomeScreen(homeScroll->content->GetObject(), *text);
    if (!manager->CanBuildMashup())
      return LogError("[MAINMENU:] Home mashup assets incomplete (prefabs={}) — keeping legacy home",
                      manager->PrefabCount());
    sections = manager->AdvanceAndRebuildOnHomeVisit();
    if (sections < 1) LogError("[MAINMENU:] Mashup built 0 sections — restoring legacy home");
  });
  if (sections < 1) return false;
  legacyHomeBannersHolder->SetActive(false);
  homeScroll->SetVertical(1);
  LogInfo("[MAINMENU:] Home screen mashup active ({} sections)", sections);
  return true;
}

// The banners have the names by which the remote configuration orders them.
void MainMenuScript::RestoreLegacyHomeBanners() {
  Object* content = homeScroll->content->GetObject();
  // A copy of the list, because SetParent takes each banner out of the holder while the loop is
  // running.
  std::vector<Object*> banners(legacyHomeBannersHolder->Children().begin(),
                               legacyHomeBannersHolder->Children().end());
  for (Object* banner : banners) {
    banner->SetParent(content, false);
    banner->SetActive(true);
  }
  legacyHomeBannersHolder->SetActive(false);
  const auto& order = Tunables::MainmenuPosition;
  // Places are given from the front, which pushes unnamed banners back: A, B, C with the order C,
  // A becomes C, A, B. An unknown name moves nothing but still uses up its number.
  for (std::size_t i = 0; i < order.size(); ++i) {
    if (Object* banner = content->Find(order[i])) banner->SetSiblingIndex(static_cast<int>(i));
    else LogWarning("ApplyMainMenuOrder: unknown key '{}'", order[i]);
  }
  // Rebuilt before scrolling, so that the scroll position refers to the height with the banners in
  // it.
  Layout::RebuildNow(*content->GetRect());
  homeScroll->SetVertical(1);
}

void MainMenuScript::OnReturnedToHome() { Get<HomeScreenManager>()->OnReturnedToHome(); }
void MainMenuScript::ShowLevelLoading(bool isShown) {
  // IsEnteringLevel looks at this same object: while it is shown the page counts as covered and
  // the queue of popups stands still.
  Get<HomeScreenManager>()->loadingPatchGameObject->SetActive(isShown);
}

void MainMenuScript::ShowDecor(bool isShown) {
  for (const Ref<Object>& decoration : halloweenDecorGOs) decoration->SetActive(isShown);
}
