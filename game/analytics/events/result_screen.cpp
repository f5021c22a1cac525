/*
 * Builds events about finished levels, bounty and streak popups, item unlocks and currency swaps.
 * Nothing is kept between calls: values come from the arguments or from the game state in
 * report.now. A Report gets a variable where that state is needed or a field is conditional;
 * elsewhere one chain builds and sends it. Send comes last, once the fields are in.
 * GetSpecialGiftSource stands apart: it sends nothing and only names a screen for its caller.
 */
#include "game/analytics/events/result_screen.h"

#include "engine/core/text.h"
#include "game/analytics/context.h"
#include "game/analytics/report.h"

using analytics::Report;
using MyGame::CurrencyType;

void QorvFireBaseEvents::LogChapterEndscreenEvents(Text eventname, Text action, Text buttonname, int score,
                                                   int botscore, int countcoins, int countdiamonds,
                                                   int bonuscoins, int bonusdiamonds) {
  Report report(eventname);
  // Doubling applies to the earned amounts only: with coinsDoubled set, 50 coins are reported as
  // 100, while a bounty of 20 stays 20.
  const int times = report.now.result.coinsDoubled ? 2 : 1;
  report.ContentName().Level().LevelName().ModeName().Add("button_name", buttonname);
  // Integer division drops the remainder, so 87 is sent as 8 and 5 as 0. A score of 0 or less adds
  // no field.
  if (score > 0) report.Add("score", score / 10);
  if (botscore > 0) report.Add("bot_score", botscore / 10);
  // The winner is decided on the undivided scores: 87 against 82 is a win although both are sent
  // as 8. A tie counts as lose.
  report.Add("count_coins", countcoins * times)
      .Add("count_diamonds", countdiamonds * times)
      .Add("result", botscore < score ? "win" : "lose")
      .Add("bounty_diamonds", bonusdiamonds)
      .Add("bounty_coins", bonuscoins)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::WinnerBountyInfoPopup(Text action, Text buttonName) {
  Report("winner_bounty_info")
      .ContentName()
      .Level()
      .ModeName()
      .Add("action", action)
      .Add("button_name", buttonName)
      .Send();
}

void QorvFireBaseEvents::LogRewardStreakPopup(GameAction action, Text itemName, int coins, int diamonds,
                                              Text buttonname) {
  // GameAction::none is turned into an empty text, so its name does not go out as an action.
  Report("currency_reward_popup")
      .ContentName()
      .LevelNameGiven()
      .ModeNameByManager()
      .AddGiven("action", action == GameAction::none ? "" : engine::NameOf(action))
      .PopupSource()
      .AddGiven("item_name", itemName)
      .AddGiven("button_name", buttonname)
      .Currencies(coins, diamonds)
      .PopupSource()
      .Send();
}

void QorvFireBaseEvents::LogUnlockItemStore(Text, GameItemCategory category, Text itemName, int count,
                                            bool isAttempt, int coins, int diamonds,
                                            const analytics::NamedTexts& additionalData) {
  Report report(isAttempt ? "unlock_item_attempt" : "unlock_item");
  const auto& now = report.now;
  // The place is looked up only in the ingame scene. Elsewhere it is empty, and an answer of
  // "none" is emptied below, so both cases reach AddGiven alike.
  const std::string place = Scene(now) == "ingame" ? analytics::Ask().place(std::string(itemName)) : "";
  report.ContentName()
      .Level()
      .LevelId()
      .LevelNameGiven()
      .ModelType()
      .ModeNameByManager()
      .NewTheme()
      .Add("action", now.ads.lastVideo)
      .PopupSource()
      .Add("item_category", category)
      .Add("item_name", itemName)
      .AddGiven("item_category_placement_name", place == "none" ? "" : place)
      .RetryMarker();
  for (const auto& [name, value] : additionalData) report.Add(name, value);
  report.Currencies(coins, diamonds).Add("count", count).Send();
}

void QorvFireBaseEvents::DisplayToastMessageSwapCurrency(GameAction action, int coins) {
  Report report("display_toast_popup");
  report.ContentName()
      .Level()
      .Add("action", action)
      .Add("count_coins", coins)
      .Add("count_total_coins", coins)
      .Add("count_total_diamonds", report.now.player.diamonds)
      .Add("popup_type", "swap_diamonds_no_coins_notification")
      .ModeName()
      .Add("button_name", "swap_currency")
      .Send();
}

void QorvFireBaseEvents::SwapCoinsUnlockItem(GameAction action, int rewardAmount, int coins, Text source,
                                             Text coinsSpent, CurrencyType type) {
  // The lower-case name serves as a value and as part of a key: "diamond" gives
  // swap_currency_diamonds and count_diamonds.
  const std::string currency = engine::Lower(engine::NameOf(type));
  Report report("unlock_item");
  report.ContentName()
      .Level()
      .Add("action", engine::Lower(engine::NameOf(action)))
      .ModeName()
      .Add("item_name", "swap_currency_" + currency + "s")
      .Add("item_type", "swap_currency")
      .Add("action", "coins")
      .Add("count_" + currency + "s", rewardAmount);
  if (type == CurrencyType::Diamond) report.Add("count_total_diamonds", report.now.player.diamonds);
  report.Add("count_coins", coins)
      .Add("currency_type", currency)
      .Add("spent_type", coinsSpent)
      .Add("coins_spent", coinsSpent)
      .Add("source", source)
      .Send();
}

std::string QorvFireBaseEvents::GetSpecialGiftSource() {
  const auto now = analytics::Now();
  // The first match wins. With styling closed the answer falls back to home, so the pause and
  // DiscountRVSource count only while styling is open and home and result are not.
  if (now.open.home) return "home";
  if (now.open.result) return "levelend";
  if (!now.open.styling) return "home";
  return now.level.paused ? "pausescreen" : std::string(engine::NameOf(DiscountRVSource));
}
