/*
 * Picks the name under which an interstitial is reported from a snapshot of where the player is. A
 * mini game decides first, then two popups known by their buttons, and last a table by game mode.
 * Names from the table pass through a formatter that fills in the event's short name. No state is
 * kept between calls.
 */
#include "game/ads/placement_name.h"

#include "game/foundation/constants/formats.h"

namespace {

// Mode and isTreatEvent together are the key: SpecialEvents has a row for each value of the flag.
struct ModeNames {
  GameMode mode;
  bool isTreatEvent;
  const char *badge, *level, *end, *bonus;
};
constexpr ModeNames kByMode[] = {
    {GameMode::SinglePlayer, false, "int_ingame_ad_badge_sp", "int_sp_in-game_sp", "int_sp_endscrn_sp",
     "int_sp_endscrn_sp"},
    {GameMode::Multiplayer, false, "int_ingame_ad_badge_mp", "int_sp_in-game_mp", "int_mp_endscrn_mp",
     "int_mp_endscrn_mp"},
    {GameMode::SpecialEvents, false, "int_ingame_ad_badge_se", "int_sp_in-game_se", "int_se_endscrn_se",
     "int_se_endscrn_se"},
    {GameMode::SpecialEvents, true, "int_ingame_ad_badge_{0}", "int_sp_in-game_{0}", "int_endscrn_{0}",
     "int_endscrn_{0}"},
    {GameMode::SpecialChallenge, false, "int_ingame_ad_badge_bfo", "int_sp_in-game_bfo", "int_se_endscrn_bfo",
     "int_bfo_bonus_rwd"},
    {GameMode::MakeYourDress, false, "int_ingame_ad_badge_myd", "int_sp_in-game_myd", "int_myd_endscrn_bfo",
     "int_myd_bonus_rwd"},
};

// The button matters for word_connect alone. A game not listed here gets the scratchcard name.
std::string OfMiniGame(const AdBreak& now) {
  auto pressed = [&](const char* part) { return now.buttonName.find(part) != std::string::npos; };
  if (now.miniGame == "spot_the_difference") return now.spotTheDifference;
  if (now.miniGame == "spin_wheel") return "int_spinwheel_interim";
  if (now.miniGame == "redeem_insta") return "int_redeeminsta_interim";
  if (now.miniGame != "word_connect") return "int_scratchcard_interim";
  return pressed("skip_level") ? "int_word_connect_skiplevel"
         : pressed("wc_hint")  ? "int_word_connect_hint"
                               : now.wordConnect;
}

}  // namespace

std::string InterstitialPlacement(const AdBreak& now) {
  auto pressed = [&](const char* part) { return now.buttonName.find(part) != std::string::npos; };
  if (now.isMiniGame) return OfMiniGame(now);
  if (pressed("rec_buttons")) return "int_recommendation_popup";
  if (pressed("rudediza_restyle") || pressed("rudediza_close")) return "int_time_up_ff";
  // The flag counts only in SpecialEvents. Left set in Multiplayer, it would match no row and give
  // an empty name.
  const bool isTreatEvent = now.isTreatEvent && now.mode == GameMode::SpecialEvents;
  for (const ModeNames& names : kByMode) {
    if (names.mode != now.mode || names.isTreatEvent != isTreatEvent) continue;
    // In SinglePlayer with the styling screen open, auto_ingame_int_ads_badge gives
    // int_ingame_ad_badge_sp and another button int_sp_in-game_sp; with it closed, a button
    // without "pause" gives int_sp_endscrn_sp.
    const char* name = now.isStyling || pressed("pause")
                           ? now.buttonName == "auto_ingame_int_ads_badge" ? names.badge : names.level
                       : now.buttonName == "mpc_mega_mile_next" ? names.bonus
                                                                : names.end;
    return Formats::FormatTextWithSEEventShortName(name);
  }
  // A mode without a row, such as NONE.
  return {};
}
