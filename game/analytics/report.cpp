/*
 * Collects the parameters of one event and hands them to GAHelper in the order they were added.
 * The methods that add return the report itself, so calls can be chained, and most of their values
 * come from the snapshot taken when the report was built. Nothing leaves the report until Send or
 * Hold passes the list on. The free functions at the end derive values from a snapshot that
 * several events need.
 */
#include "game/analytics/report.h"

#include "engine/core/text.h"
#include "game/analytics/context.h"
#include "game/analytics/ga_helper.h"
#include "game/analytics/shared_values.h"

namespace analytics {

// The trigger travels with the last parameter, so a report without parameters passes nothing on,
// even from Send.
void Report::Pass(bool send) {
  for (std::size_t i = 0; i < parameters_.size(); ++i)
    GAHelper::LogFireBaseEventV2(event_, std::move(parameters_[i]), send && i + 1 == parameters_.size());
  // The values were moved out above. Clearing the list lets the same report gather further
  // parameters after Hold without passing the old ones twice.
  parameters_.clear();
}

Report& Report::Add(std::string_view name, std::string_view value) {
  parameters_.push_back({std::string(name), std::string(value)});
  return *this;
}

Report& Report::Add(std::string_view name, int value) {
  parameters_.push_back({std::string(name), std::int64_t{value}});
  return *this;
}

Report& Report::Add(std::string_view name, float value) {
  parameters_.push_back({std::string(name), double{value}});
  return *this;
}

// Use this where an empty text means unknown; Add would report the empty text itself.
Report& Report::AddGiven(std::string_view name, std::string_view value) {
  return value.empty() ? *this : Add(name, value);
}

Report& Report::Add(const CustomParameters& parameters) {
  for (const auto& [name, value] : parameters) {
    // A value holds one type at a time, so at most one of these tests succeeds. Empty texts are
    // dropped, but a zero is still reported.
    if (auto* text = std::get_if<std::string>(&value)) AddGiven(name, *text);
    if (auto* whole = std::get_if<int>(&value)) Add(name, *whole);
    if (auto* real = std::get_if<float>(&value)) Add(name, *real);
  }
  return *this;
}

// Splits between entries, never inside one. With entries of 50 and 45 characters the joined text
// would need 50 + 45 + 1 = 96, so the second entry starts name_1.
Report& Report::AddInParts(std::string_view name, std::string_view list) {
  constexpr std::size_t longest = 89;
  if (list.empty()) return *this;
  std::string part;
  int index = 0;
  auto add = [&] {
    if (!part.empty())
      Add(index == 0 ? std::string(name) : std::string(name) + "_" + std::to_string(index), part);
  };
  for (const std::string& entry : engine::Split(list, ',')) {
    // The extra 1 is the comma. The check for an empty part keeps the first entry from closing a
    // part that has nothing in it.
    if (!part.empty() && part.size() + entry.size() + 1 > longest) {
      add();
      part.clear();
      ++index;
    }
    if (!part.empty()) part += ',';
    part += entry;
  }
  // The loop adds a part just when the next entry does not fit, so the last one is still waiting
  // here.
  add();
  return *this;
}

Report& Report::LevelCategory() { return Add("level_category", engine::Lower(now.level.tag)); }

Report& Report::LastPlayed() {
  return Add("content_name", now.player.lastMode).Add("level", std::to_string(now.player.lastLevel));
}

Report& Report::SpecialEventName(bool treat) {
  // The kind picks the key, but the name behind it depends on the game manager's flag, whatever
  // the argument says.
  std::string_view key = !treat                    ? "spl_event_name"
                         : now.specialEvent.frenzy ? "ff_event_name"
                                                   : "wt_event_name";
  return Add(key, analytics::SpecialEventName(now));
}

Report& Report::ModeName(bool treat) {
  if (now.level.mode == GameMode::SpecialChallenge) return Add("bfo_event_name", SpecialChallengeName(now));
  if (now.level.mode == GameMode::SpecialEvents) return SpecialEventName(treat);
  return *this;
}

Report& Report::SpecialEventNameInMode() {
  return now.level.mode == GameMode::SpecialEvents ? SpecialEventName() : *this;
}

Report& Report::SeasonalTag() {
  return Add("seasonal_tag_text", QorvFireBaseEvents::GetSeasonalTag(analytics::CurrentLevel(now)));
}

Report& Report::GetTime() {
  // Read from the shared flag at the time of the call, not from the snapshot.
  return Add("get_time", QorvFireBaseEvents::IsTimeOverForMultiplayer ? "ontime" : "beforetime");
}

Report& Report::VideoAction() {
  if (now.ads.lastVideo == "video") return Add("action", "video");
  if (now.ads.lastVideo == "rv_to_Interstitial_video") return Add("action", "rv_to_interstitials");
  return *this;
}

Report& Report::RetryMarker() {
  return QorvFireBaseEvents::IsRetriedVideo() ? Add("source_type", "retry_ads") : *this;
}

// Amounts below 1 count as not given: 50 coins and 0 diamonds add "coins" and count_coins 50, and
// two zeros add nothing.
Report& Report::Currencies(int coins, int diamonds) {
  if (coins >= 1 && diamonds >= 1) Add("currency_type", "coins_diamonds");
  else if (coins >= 1) Add("currency_type", "coins");
  else if (diamonds >= 1) Add("currency_type", "diamonds");
  if (coins >= 1) Add("count_coins", coins);
  if (diamonds >= 1) Add("count_diamonds", diamonds);
  return *this;
}

Report& Report::Catalogue(const CatalogueItem& item) {
  return Add("catalog_name", item.key).Add("catalog_theme", engine::Lower(engine::NameOf(item.theme)));
}

Report& Report::OpenCatalogue() {
  return now.open.catalogue ? Catalogue(now.catalogue.selected.value_or(CatalogueItem())) : *this;
}

Report& Report::MiniGameOfAd(std::string_view placement) {
  const std::string& game = now.ads.miniGame;
  if (game.empty() || !QorvFireBaseEvents::IsMiniGameAdContext(placement)) return *this;
  Add("minigame", game);
  const std::string& cached = QorvFireBaseEvents::CachedMiniGameType;
  int level = 0;
  // The cached level is used when it belongs to this game or was stored without a game. If 7 was
  // cached for "spot_the_difference" and the ad belongs to "word_connect", the player's saved word
  // puzzle level is reported instead. Other games without a fitting cached level go out with their
  // name alone.
  if (QorvFireBaseEvents::CachedMiniGameLevel >= 1 && (cached.empty() || cached == game))
    level = QorvFireBaseEvents::CachedMiniGameLevel;
  else if (game == "spot_the_difference") level = now.player.spotTheDifferenceLevel;
  else if (game == "word_connect") level = now.player.wordPuzzleLevel;
  return level >= 1 ? Add("minigame_level", level) : *this;
}

// The report comes back unsent, so the caller can add its own parameters and must call Send.
Report Unlock(std::string_view event) {
  Report report(event);
  report.ContentName().Level().LevelId().CanvasPanel().ModeName();
  return report;
}

std::string_view BoughtOrEarned(const State& now, Money money) {
  const int bought =
      money.currency == MyGame::CurrencyType::Coin ? now.player.boughtCoins : now.player.boughtDiamonds;
  // The bought balance must reach four fifths of the amount: for a price of 100, 85 bought coins
  // give "bought" and 79 give "earned".
  return 0.8f * static_cast<float>(money.amount) <= static_cast<float>(bought) ? "bought" : "earned";
}

std::string_view ScreenBehindCatalogue(const State& now) {
  const auto& open = now.open;
  // Several scenes can be open at once, so the order of these tests decides which one is named.
  if (open.store) return "store";
  if (open.result) return "levelend";
  if (open.levelList || open.specialEventList) return "levelselect";
  return open.styling ? "ingame" : "";
}

std::string WithMoreCatalogues(const State& now, std::string_view source) {
  return std::string(source) + (now.open.catalogue && now.tuning.moreCatalogues ? "_morecatalog" : "");
}

}  // namespace analytics
