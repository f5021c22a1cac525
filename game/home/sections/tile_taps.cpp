// Where the tiles of the home page lead.
#include <algorithm>
#include <optional>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/device/device.h"
#include "game/analytics/context.h"
#include "game/analytics/events/design_mode.h"
#include "game/analytics/events/mini_games.h"
#include "game/analytics/events/start_up.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/scenes/go.h"
#include "game/home/promotions/other_games.h"
#include "game/home/screen/main_menu.h"
#include "game/home/sections/section_row.h"

using namespace engine;

namespace Qorv {

namespace {

// A mode without a case gives an empty result, and the tap handler then returns before it checks
// the network or reports anything.
std::optional<Place> PlaceOf(const HomeScreenList& tile) {
  switch (tile.ModeOption) {
    case MODEOPTION::SpecialEvents: return Place::special_events;
    case MODEOPTION::SpecialChallenge: return Place::special_challenge;
    case MODEOPTION::StyleChallenge: return Place::style_events;
    case MODEOPTION::StyleDiary: return Place::style_diary;
    case MODEOPTION::VuvudorEdade:
      // One mode serves two places here, told apart by the event type; each type other than
      // ZozivudUruzid leads to wedding_treats.
      return tile.sE_EVENT_TYPE == SE_EVENT_TYPE::ZozivudUruzid ? Place::zozivud_uruzid
                                                                : Place::wedding_treats;
    case MODEOPTION::MakeYourDress: return Place::make_your_dress;
    default: return {};
  }
}

// The tiles of the house's two games find their campaigns wherever those stand; the others go by their number.
std::optional<AlsoPlayEntry> PromotedBy(ButtonName button, int number) {
  // Tokens are tried in their own order, each against all entries, so an earlier token wins over
  // an earlier entry. Both sides are lowered, and a token may stand anywhere in the campaign's
  // name.
  const std::vector<AlsoPlayEntry> entries = AlsoPlayEntry::All();
  const bool isSecond = button == ButtonName::quillmark;
  if (isSecond || button == ButtonName::pvw)
    for (const std::string& token : (isSecond ? OtherGames::Get().quillmark : OtherGames::Get().pvw).tokens)
      for (const AlsoPlayEntry& entry : entries)
        if (Lower(entry.campaign).find(Lower(token)) != std::string::npos) return entry;
  // Without a matching token quillmark ends empty, while pvw still falls back to its number.
  // Numbers count from 1: with 3 entries, 3 reads index 2, and 0 or 4 gives nothing.
  if (isSecond || number < 1 || number > std::ssize(entries)) return {};
  return entries[static_cast<std::size_t>(number - 1)];
}

}  // namespace

void SectionItemUI::OnClickSpecialRecommendation() {
  const auto place = PlaceOf(currentData_);
  if (!place || !NetworkChecks::NetworkAvailable(true)) return;
  QorvFireBaseEvents::SECarouselSource = GameScreen::none;
  // The entry source is set before GoTo, so it is already in place when the target opens.
  if (place == Place::make_your_dress) {
    QorvFireBaseEvents::MYDCreateEntrySource = "Myd_Create_home";
    QorvFireBaseEvents::LogMydCreateSelectContent("Myd_Create_home", "unlocked");
  }
  GoTo(*place, {.from = "home"});
}

// The buttons of mini-games are named like their places.
void SectionItemUI::OnClickMiniGame() {
  // The link between button and place is the spelling of the two enumerators. Renaming one of them
  // still compiles, but the tap then finds no place and does nothing.
  const auto place = ValueOf<Place>(NameOf(buttonName_));
  if (!place || !NetworkChecks::NetworkAvailable(true)) return;
  LogInfo("buttonName:::::{}", NameOf(buttonName_));
  if (place == Place::free_rewards)
    QorvFireBaseEvents::LogDisplayMiniGame(GameAction::shown, NameOf(buttonName_));
  GoTo(*place, {.from = "home_banner"});
}

void SectionItemUI::OnClickMoreGame() {
  const auto game = PromotedBy(buttonName_, currentData_.Sequence);
  if (!game || game->clickUrl.empty()) return;
  // The tap is reported before the network check, so taps made offline are counted too. An entry
  // without an address was dropped above and is not reported.
  QorvFireBaseEvents::TapPromotions(GameAction::tap, game->campaign,
                                    MainMenuScript::instance ? "home" : "levelend");
  if (NetworkChecks::NetworkAvailable(true)) Device::OpenAddress(game->clickUrl);
}

}  // namespace Qorv
