/*
 * Shows a box about the closet until the player taps it away or time runs out, and reports both.
 * Activating the object in InitClosetPopup leads to OnEnable, which darkens the background, starts
 * the clock and reports the showing. While the saved catalogue tip stands at 1, a second report
 * tells about the selected catalogue item.
 */
#include "game/ui/tips/closet_tip.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/scene/scenes.h"
#include "game/analytics/events/catalogues.h"
#include "game/analytics/events/styling_screen.h"
#include "game/analytics/state.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT(ToggleClosetPopup, (blackPatch, PopUp, PopUpSmall), (OnClosePopupButton))

namespace {
constexpr double kSeconds = 5;
int& CatalogueTip() { return Saved::catalogProgressionData.ftueCatalogTrousseauPopup; }
}  // namespace

void ToggleClosetPopup::InitClosetPopup(MyGame::Category) {
  LogInfo("Triggering");
  PopUp->SetActive(true);
  PopUpSmall->SetActive(false);
  GetObject()->SetActive(true);
  if (CatalogueTip() == 1) TriggerFtueCatalogTrousseauPopup(true, "");
}

void ToggleClosetPopup::TogglePopup(bool toggle) {
  if (!toggle) GetObject()->SetActive(false);
}

void ToggleClosetPopup::OnEnable() {
  blackPatch->SetActive(true);
  StartRoutine(CloseByItself());
  QorvFireBaseEvents::DisplayFTUEAssetsCongratsPopup("shown");
}

void ToggleClosetPopup::OnDisable() { blackPatch->SetActive(false); }

Routine ToggleClosetPopup::CloseByItself() {
  co_await Seconds(kSeconds);
  // The player has not seen it below a notice.
  if (Scenes::IsOpen(Strings::SCENE_NO_INTERNET)) {
    // The notice is looked for only once the first five seconds are over. After it has gone the
    // player gets five full ones.
    co_await Until([] { return !Scenes::IsOpen(Strings::SCENE_NO_INTERNET); });
    co_await Seconds(kSeconds);
  }
  QorvFireBaseEvents::DisplayFTUEAssetsCongratsPopup("autoclose");
  GetObject()->SetActive(false);
}

void ToggleClosetPopup::OnClosePopupButton() {
  if (CatalogueTip() == 1) {
    TriggerFtueCatalogTrousseauPopup(false, "tap_to_continue");
    // Closing by itself leaves this at 1, so the catalogue report can come again at the next
    // showing; a tap ends that.
    CatalogueTip() = 2;
  }
  QorvFireBaseEvents::DisplayFTUEAssetsCongratsPopup("tap");
  GetObject()->SetActive(false);
}

void ToggleClosetPopup::TriggerFtueCatalogTrousseauPopup(bool shown, std::string_view buttonName) {
  const auto selected = analytics::Now().catalogue.selected;
  if (!selected) return;
  auto* styling = OpenScreen<StylingScreen>();
  auto has = [&](const std::vector<std::string>& items) {
    return std::ranges::find(items, selected->item) != items.end();
  };
  // The first match wins, so an item in both lists is perfect. Without an open styling screen
  // there are no lists to look in, and the item counts as locked.
  const char* type = !styling                         ? "locked"
                     : has(styling->GetMustHave())    ? "perfect"
                     : has(styling->GetRecommended()) ? "hot"
                                                      : "locked";
  QorvFireBaseEvents::DisplayFtueCatalogTrousseauPopup(
      *selected, shown ? GameAction::shown : GameAction::close, type, buttonName);
}
