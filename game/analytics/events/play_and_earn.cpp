/*
 * Reports earned currency, ad breaks, surprise rewards and the play-and-earn popup. Surprise
 * amounts are fetched from the game through AddSurprise, not passed in by callers. CurrencyEarned
 * also updates user properties, and the number of popup openings is kept in the settings.
 */
#include "game/analytics/events/play_and_earn.h"

#include "engine/settings/settings.h"
#include "game/analytics/events/mini_games.h"
#include "game/analytics/ga_helper.h"
#include "game/analytics/report.h"

using analytics::Report;
using MyGame::CurrencyType;

namespace {

constexpr const char* popupCount = "PlayAndEarnPopupCount";

// Adds one amount per reward, with bonus choosing the list: 100 coins and 5 diamonds become
// reward_coins 100 and reward_diamonds 5. An empty list adds nothing.
void AddSurprise(Report& report, bool bonus) {
  for (const auto& reward : analytics::Ask().surpriseRewards(bonus))
    report.Add(reward.currency == CurrencyType::Coin ? "reward_coins" : "reward_diamonds", reward.amount);
}

}  // namespace

void QorvFireBaseEvents::TriggerAdStartingSoon(CurrencyType rewardType, int amount, GameAction action) {
  Report report("display_ads_starting_soon");
  report.ContentName().Level().ModeName();
  // The amount is added only for a known currency; with None the event goes out without a count.
  if (rewardType == CurrencyType::Diamond) report.Add("count_diamonds", amount);
  if (rewardType == CurrencyType::Coin) report.Add("count_coins", amount);
  report.Add("action", action).Add("ads_seen", "interstitials").Send();
}

void QorvFireBaseEvents::CurrencyEarned(Text param, CurrencyType type, int reward) {
  // None has neither a total nor a balance to update, so nothing is set or sent.
  if (type == CurrencyType::None) return;
  const bool coins = type == CurrencyType::Coin;
  const Text earned = coins ? "total_coins_earned" : "total_diamonds_earned";
  Report report(earned);
  const auto& player = report.now.player;
  // The user properties, this reward and the player's balance, are set before the event is sent.
  GAHelper::UserProperty(earned, reward);
  GAHelper::UserProperty(coins ? "total_coins_balance" : "total_diamonds_balance",
                         coins ? player.coins : player.diamonds);
  report.ContentName().ModeName().Level().Add(param, reward).Send();
}

void QorvFireBaseEvents::SurpriseRewardPopup(Text action, Text buttonname, Text) {
  Report report("suprise_reward_popup");
  report.ContentName().Level().Add("action", action).AddGiven("button_name", buttonname).ModeNameByManager();
  const bool bonus = buttonname == "bonus_reward";
  // The bonus button adds the bonus rewards whatever the action; another button adds the normal
  // ones only on "tap". Merely showing the popup lists no amounts.
  if (bonus || action == "tap") AddSurprise(report, bonus);
  report.Add("source", "suprise_reward_popup").Send();
}

void QorvFireBaseEvents::SurpriseRewardBonusRewardVideo(Text placement, Text, bool isAttempt) {
  Report report(isAttempt ? "unlock_item_attempt" : "unlock_item");
  report.ContentName().Level().LevelId().LevelNameGiven().ModeName().Add("type", placement);
  AddSurprise(report, true);
  report.VideoAction().Add("source", "suprise_reward_popup").Send();
}

void QorvFireBaseEvents::PlayAndEarnBadge(Text action, Text state) {
  Report("play_and_earn_badge")
      .ContentName()
      .Level()
      .ModeName()
      .Add("flip", GetPlayAndEarnBadgeFlip())
      .AddGiven("ads_state", state)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::PlayAndEarnPopup(Text source, Text action, Text buttonname) {
  Report report("play_and_earn_popup");
  report.ContentName()
      .Level()
      .ModeName()
      .AddGiven("button_name", buttonname)
      .Add("action", action)
      .Add("state", GetPlayAndEarnToggleState());
  // The count belongs to openings by the popup itself, so it is left out when another source
  // opened it.
  if (source == "auto") report.Add("popup_count", PlayAndEarnPopupCount());
  report.Add("source", source).Send();
}

int QorvFireBaseEvents::PlayAndEarnPopupCount() { return engine::Settings::GetInt(popupCount); }

// Replaces the stored count and saves at once. To count one more opening, pass
// PlayAndEarnPopupCount() + 1.
void QorvFireBaseEvents::SetPlayAndEarnPopupCount(int count) {
  engine::Settings::SetInt(popupCount, count);
  engine::Settings::Save();
}
