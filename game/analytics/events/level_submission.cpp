/*
 * Reports a finished level twice over: its result through Submit, and the items worn through the
 * AssetSubmit functions. The items are read from the game by look and kind, and AddItems turns
 * each kind into a pair of ids and count. Some functions also clear what they reported, so all
 * reading must be done before the forget calls at their end. Items for cards left at none take a
 * separate path: they are stored while the styling screen is open and sent later.
 */
#include "game/analytics/events/level_submission.h"

#include <array>
#include <cmath>

#include "engine/core/text.h"
#include "game/analytics/context.h"
#include "game/analytics/report.h"
#include "game/foundation/game_variables.h"

using analytics::Ask;
using analytics::Kind;
using analytics::Look;
using analytics::Report;
using analytics::Section;

namespace {

// A score of 0 to 100 in stars; a started star counts.
int Stars(float score) { return static_cast<int>(std::ceil(score / 10)); }

// The result compares the raw scores, while botScore is only the figure to report. Scores of 71
// and 79 are both 8 stars, yet the player loses; a tie counts as a loss too.
void AddDuel(Report& report, int botScore) {
  const auto& level = report.now.level;
  // Running out of time decides the duel before the scores do, except in a special challenge,
  // where the scores alone count.
  const bool onTime = level.mode == GameMode::SpecialChallenge || !level.lostOnTime;
  report.Add("result", !onTime                              ? "lose_time_up"
                       : level.playerScore > level.botScore ? "win"
                                                            : "lose")
      .TimeSpent()
      .Add("bot_score", botScore);
}

// Shared by SubmitLook and SubmitLevel. With withItems the level id and the outfit's ids are
// added. The mode decides whether there is a duel, and at most one of the three AddDuel calls
// runs.
void Submit(std::string_view event, bool withItems, int coins, int diamonds, float seconds, int bonusCoins,
            int bonusDiamonds) {
  Report report(event);
  const auto& level = report.now.level;
  if (level.mode == GameMode::Multiplayer) AddDuel(report, Stars(level.botScore));
  report.ContentName().Level();
  if (withItems) report.LevelId();
  report.ModeName();
  // Unlike elsewhere, a challenge's bot score is rounded, halves to even.
  if (level.mode == GameMode::SpecialChallenge)
    AddDuel(report, static_cast<int>(std::lrint(level.botScore / 10)));
  // Special events always add their star counts, but a duel only on a versus level.
  if (level.mode == GameMode::SpecialEvents) {
    report.Add("milestone_star_collected", report.now.specialEvent.stars)
        .Add("total_milestone_star", report.now.specialEvent.megaStars);
    if (report.now.specialEvent.versusLevel) AddDuel(report, Stars(level.botScore));
  }
  report.LevelCategory()
      .LevelName()
      .AddGiven("music_id", level.withoutMusic ? "no_music" : "")
      .AddGiven("companion_id", level.withoutCompanion ? "go_alone" : "")
      .Add("count_coins", coins)
      .Add("count_diamonds", diamonds)
      .Add("bounty_coins", bonusCoins)
      .Add("bounty_diamonds", bonusDiamonds)
      .Add("closing_coin_balance", report.now.player.coins)
      .Add("closing_diamond_balance", report.now.player.diamonds)
      .Add("score", Stars(level.playerScore))
      .Add("level_time", seconds);
  // Reading the end reason also sets it back to "tap_to_continue", so a reason is reported once
  // and must be set again for the next submission. Multiplayer reports the timer instead and
  // leaves the reason untouched.
  if (level.mode == GameMode::Multiplayer) report.Add("timer", level.timer ? "on" : "off");
  else report.Add("end_reason", std::exchange(QorvFireBaseEvents::transitionToEndScreen, "tap_to_continue"));
  // A level of MakeYourDress is sent without outfit ids, even when items are asked for.
  if (withItems && level.mode != GameMode::MakeYourDress)
    report.AddInParts("asset_id", QorvFireBaseEvents::GetItemsApplied());
  report.Add("closet", Ask().closetItems()).Send();
}

// Whether ids go out as one value or through AddInParts.
enum class Ids { Whole, InParts };

// The ids of the applied items of a kind, and their count.
void AddItems(Report& report, Look look, Kind kind, std::string_view ids, std::string_view count,
              Ids form = Ids::Whole) {
  const auto items = Ask().applied(look, Section::General, kind);
  form == Ids::InParts ? report.AddInParts(ids, items.ids) : report.Add(ids, items.ids);
  report.Add(count, items.count);
}

void AddPriced(Report& report, Look look) {
  AddItems(report, look, Kind::Locked, "locked_asset_id", "locked_asset_count");
  AddItems(report, look, Kind::Hot, "hot_asset_id", "hot_asset_count");
  AddItems(report, look, Kind::Perfect, "perfect_asset_id", "perfect_asset_count");
}

void AddRelevance(Report& report, Look look) {
  AddItems(report, look, Kind::Relevant, "relevant_asset_id", "count_relevant");
  AddItems(report, look, Kind::RelevantFree, "relevant_free_asset_id", "count_relevant_free");
  AddItems(report, look, Kind::Irrelevant, "irrelevant_asset_id", "count_irrelevant");
  AddItems(report, look, Kind::IrrelevantFree, "irrelevant_free_asset_id", "count_irrelevant_free");
}

int Count(Look look, Kind kind) { return Ask().applied(look, Section::General, kind).count; }

// The common form of the two AI look reports. They differ in the look that is read and in how the
// closet ids are sent; the free ids go out whole in both.
void ReadyMadeLook(std::string_view event, Look look, Ids closet) {
  Report report(event);
  report.ContentName().Level().ModeName();
  AddItems(report, look, Kind::Free, "free_asset_id", "free_asset_count");
  AddPriced(report, look);
  AddItems(report, look, Kind::Closet, "closet_asset_id", "closet_asset_count", closet);
  AddRelevance(report, look);
  report.Add("free_item", Count(look, Kind::Free) > 0 ? "yes" : "no")
      .Add("total_asset_count", Ask().appliedTotal(look, Section::General))
      .Send();
  // Purchases are forgotten last, after every kind and the total have been read for the report.
  Ask().forgetPurchases();
}

}  // namespace

void QorvFireBaseEvents::SubmitLook(int coinsRewarded, int diamondRewarded, float levelTotalSeconds,
                                    int coinsBonus, int diamondBonus) {
  Submit("submit_level", true, coinsRewarded, diamondRewarded, levelTotalSeconds, coinsBonus, diamondBonus);
}

void QorvFireBaseEvents::SubmitLevel(int coinsRewarded, int diamondRewarded, float levelTotalSeconds,
                                     int coinsBonus, int diamondBonus) {
  Submit("submit_level_endscreen", false, coinsRewarded, diamondRewarded, levelTotalSeconds, coinsBonus,
         diamondBonus);
}

// The ids are joined by commas, and an outfit without items gives an empty string.
std::string QorvFireBaseEvents::GetItemsApplied() { return engine::Join(Ask().outfitIds(), ","); }

// Must be called while the styling screen is open; otherwise it does nothing and what was stored
// before stays. AssetSubmitLevelNone later sends what is stored here.
void QorvFireBaseEvents::PersistNoneSelectionsForAnalytics() {
  const auto now = analytics::Now();
  if (now.open.styling)
    Ask().setNoneItems({BuildNoneAssetIdsForAnalytics(), static_cast<int>(now.styling.noneCards.size())});
}

// A card without an id is named after its category, so a category called "Shoes" gives
// "Shoes_none". Outside the styling screen the result is empty.
std::string QorvFireBaseEvents::BuildNoneAssetIdsForAnalytics() {
  const auto now = analytics::Now();
  std::vector<std::string> ids;
  if (now.open.styling)
    for (const auto& [category, card] : now.styling.noneCards)
      ids.push_back(card.empty() ? MyGame::GameVariables::GetCategoryName(category) + "_none" : card);
  return engine::Join(ids, ",");
}

void QorvFireBaseEvents::AssetSubmitLevelNone() {
  const auto items = Ask().noneItems();
  // Both parts are needed: a count without ids, or ids without a count, sends nothing and is left
  // stored.
  if (items.count <= 0 || items.ids.empty()) return;
  Report("apply_assets_none")
      .ContentName()
      .LevelNameGiven()
      .Level()
      .ModeName()
      .AddInParts("none_asset_id", items.ids)
      .Add("none_count", items.count)
      .Send();
  // Cleared after sending, so that the same selections are not reported again with the next level.
  Ask().setNoneItems({});
}

void QorvFireBaseEvents::AssetSubmitLevel_AI() {
  ReadyMadeLook("apply_assets_ai_looks", Look::Ai, Ids::InParts);
}

void QorvFireBaseEvents::AssetSubmitLevel_AI_Modify() {
  ReadyMadeLook("apply_assets_ai_modify", Look::Player, Ids::Whole);
}

// Reports the player's own look. Here the free ids are sent in parts and the closet ids whole, the
// reverse of the AI look. Purchases are forgotten at the end, once everything has been read.
void QorvFireBaseEvents::AssetSubmitLevel() {
  Report report("apply_assets");
  // Levels of this type are reported without a level number and without a catalogue name.
  const bool timed = report.now.level.type == MyGame::LevelType::RudeDiza;
  report.ContentName().LevelNameGiven();
  if (!timed) report.Level();
  report.ModeName();
  AddItems(report, Look::Player, Kind::Free, "free_asset_id", "free_asset_count", Ids::InParts);
  AddPriced(report, Look::Player);
  AddItems(report, Look::Player, Kind::Closet, "closet_asset_id", "closet_asset_count");
  AddRelevance(report, Look::Player);
  if (!timed) report.AddGiven("catalog_name", Ask().appliedCatalogue());
  report.Add("total_asset_count", Ask().appliedTotal(Look::Player, Section::General)).Send();
  Ask().forgetPurchases();
}

// Reports only a look with no locked, hot or perfect item; a single one of them ends the call
// before a report is begun. Unlike AssetSubmitLevel it does not forget the purchases.
void QorvFireBaseEvents::FreeAssetSubmit() {
  for (Kind kind : {Kind::Locked, Kind::Hot, Kind::Perfect})
    if (Count(Look::Player, kind) >= 1) return;
  Report report("apply_free_assets");
  report.ChapterName().ContentName().LevelNameGiven().Level().ModeName().LevelCategory();
  // The free kinds are sent under the plain relevant and irrelevant keys, which AddRelevance uses
  // for the kinds that are not limited to free items.
  AddItems(report, Look::Player, Kind::RelevantFree, "relevant_asset_id", "count_relevant");
  AddItems(report, Look::Player, Kind::IrrelevantFree, "irrelevant_asset_id", "count_irrelevant");
  report.Add("locked_item", "no");
  AddItems(report, Look::Player, Kind::Free, "free_asset_id", "free_asset_count", Ids::InParts);
  report.Send();
}

// Takes the ids as a comma-separated list, applies them to the player's look and then reports that
// look, so the list must go in before the counts are read.
void QorvFireBaseEvents::AssetAbandonLevel(Text assets) {
  const auto categories = Ask().categories();
  const auto items = engine::Split(assets, ',');
  // Ids and categories are matched by position, so the list must follow the order of the
  // categories. The shorter of the two sets the limit: three ids against five categories fill the
  // first three.
  for (std::size_t i = 0; i < std::min(categories.size(), items.size()); ++i)
    Ask().apply(items[i], categories[i]);

  Report report("abandon_apply_assets");
  AddItems(report, Look::Player, Kind::Free, "free_asset_id", "free_asset_count");
  AddPriced(report, Look::Player);
  report.Add("total_asset_count", Ask().appliedTotal(Look::Player, Section::General)).Send();
  // Removes the items applied above once they are reported, so that they do not stay on as the
  // player's choice.
  Ask().forgetApplied();
}

// The screen's name is the key and the chapter name its value, so each screen has a key of its
// own.
void QorvFireBaseEvents::Screen(Text screen) {
  Report report("screen");
  report.Add(screen, ChapterName(report.now)).Send();
}
