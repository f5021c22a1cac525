/*
 * Names where the store was opened from and where a gift was claimed, for the reports. Here picks
 * a name from the screens that are open, Refresh keeps it in RunState::storeAccessed, and ForClaim
 * turns an access name and a game mode into the source of a claim.
 */
#include <algorithm>

#include "game/analytics/state.h"
#include "game/economy/header/header_coin_handler.h"
#include "game/foundation/constants/run_state.h"

namespace {

// By the screen from which the store was opened, then by the mode of the game.
struct ClaimRow {
  std::string_view screen;
  // The index is the numeric value of GameMode, so the order of each row must follow that enum.
  std::string_view source[5];
};
constexpr ClaimRow kClaims[] = {
    {"Ingame Screen",
     {"sd_ingame_store_buttton", "se_ingame_store_buttton", "spl_events_ingame_store_buttton",
      "sc_ingame_store_buttton", "myd_ingame_store_buttton"}},
    {"End Screen",
     {"sd_end_screen", "se_end_screen", "spl_events_end_screen", "sc_events_end_screen",
      "myd_events_end_screen"}},
    {"Level Select",
     {"sd_level_select", "se_level_select", "spl_events_level_select", "sc_events_level_select",
      "myd_events_level_select"}}};

}  // namespace

std::string_view StoreSource::Here() {
  const analytics::State now = analytics::Now();
  // Several flags can hold at once and the first match wins, so the special styling cases must
  // stand before the plain "ingame".
  const std::pair<bool, const char*> screens[] = {
      {now.open.profile, "profile"},
      {now.open.home, "home"},
      {now.design.ready && !now.open.styling, "myd_screen"},
      {now.open.styling && now.level.mode == GameMode::MakeYourDress, "myd_ingame"},
      {now.open.styling && now.styling.companion, "ingame_companion"},
      {now.open.styling, "ingame"},
      {now.open.buyItems, "buy_these_item"},
      {now.open.levelList || now.open.specialEventList, "level_select"},
      {now.open.result, "level_end"}};
  const auto open = std::ranges::find_if(screens, [](auto& screen) { return screen.first; });
  return open != std::end(screens) ? open->second : "";
}

void StoreSource::Refresh() {
  if (const auto here = Here(); !here.empty()) RunState::storeAccessed = here;
}

std::string StoreSource::ForClaim(const std::string& storeAccessed, GameMode mode) {
  auto row = std::ranges::find(kClaims, storeAccessed, &ClaimRow::screen);
  const int column = static_cast<int>(mode);
  std::string source = storeAccessed == "MainMenu" ? "home_screen" : storeAccessed;
  // "End Screen" with a mode of value 1 gives "se_end_screen". A mode outside 0 to 4 leaves the
  // source empty, which ends as "store", and so does an empty access name.
  if (row != std::end(kClaims)) source = column >= 0 && column < 5 ? row->source[column] : "";
  return source.empty() ? "store" : source;
}
