/*
 * Reports store visits, daily rewards, gift boxes and rewarded videos. Private helpers settle what
 * several events share: StoreSource names where the store was opened from, VideoButton picks an
 * event name by currency, and TapVideo builds and sends a plain video tap. The TapVideoButton
 * overloads build on these, though the one taking a CurrencyType assembles a longer report itself.
 * Most functions send one event; WatchRewaredVideoEndScreenGift sends two.
 */
#include "game/analytics/events/store.h"

#include "game/analytics/report.h"

using analytics::Report;
using MyGame::CurrencyType;

namespace {

std::string_view StoreSource(const analytics::State& now) {
  // An open gift box outranks the stored source. The result may point into now, so it must not be
  // kept longer than that state.
  return now.open.gifts ? std::string_view("gift_box") : now.tuning.storeSource;
}

void TapVideo(std::string_view event, std::string_view action, std::string_view button) {
  Report(event).ContentName().Level().ModeName().AddGiven("button_name", button).Add("action", action).Send();
}

std::string_view VideoButton(bool isCoin) {
  return isCoin ? "tap_video_button_coins" : "tap_video_button_diamonds";
}

}  // namespace

void QorvFireBaseEvents::TriggerOpenEvent(Text eventName, Text action) {
  Report report(eventName);
  report.Level().ContentName().ModeName().Add("action", action).Add("source", StoreSource(report.now)).Send();
}

void QorvFireBaseEvents::FtueTapStore(CurrencyType type) {
  // Whatever is not Diamond counts as the coin store, None included.
  Report report(type == CurrencyType::Diamond ? "ftue_diamond_store" : "ftue_coin_store");
  report.Level().ContentName().ModelType().Add("source", StoreSource(report.now)).Send();
}

void QorvFireBaseEvents::TapStore(CurrencyType type) {
  Report report(type == CurrencyType::Diamond ? "tap_diamond_store" : "tap_coin_store");
  // Daily rewards are asked first, then the gift box, then the stored source, so with both screens
  // open the source is daily_rewards.
  report.Level()
      .ModeName()
      .ContentName()
      .OpenCatalogue()
      .ModelType()
      .ModelType()
      .Add("source", report.now.open.dailyRewards ? "daily_rewards" : StoreSource(report.now))
      .Send();
}

void QorvFireBaseEvents::DisplayDailyReward(Text action, const std::vector<analytics::Money>& rewardType,
                                            Text source) {
  Report report("display_daily_reward");
  report.Add("action", action);
  bool coins = false, diamonds = false;
  for (const auto& reward : rewardType) {
    // An entry without a currency sets neither flag, so the choice below sees only coins and
    // diamonds.
    if (reward.currency == CurrencyType::None) continue;
    // The conditional yields the variable itself, so the assignment after it sets one of the two
    // flags.
    const bool isCoin = reward.currency == CurrencyType::Coin;
    (isCoin ? coins : diamonds) = true;
    // Amounts are not summed here: two coin entries make two count_coins additions.
    report.Add(isCoin ? "count_coins" : "count_diamonds", reward.amount);
  }
  // Coins alone give "coins", diamonds alone "diamonds", and both "coins_diamonds". With neither,
  // the field is left out.
  if (coins || diamonds)
    report.Add("currency_type", !diamonds ? "coins" : !coins ? "diamonds" : "coins_diamonds");
  report.Add("source", source).Send();
}

void QorvFireBaseEvents::DisplayDiamondUpdate(Text action) {
  Report report("display_update");
  // The count is startDiamonds from the tuning, not the player's balance.
  report.Add("shown", "shown")
      .Add("action", action)
      .Add("count", report.now.tuning.startDiamonds)
      .Add("currency_type", "diamond")
      .Send();
}

void QorvFireBaseEvents::OpenGiftBox(Text action, Text contentName, int, Text state) {
  Report("open_gift_box")
      .Add("action", action)
      .Add("content_name", contentName)
      .Add("state", state)
      .Level()
      .Send();
}

void QorvFireBaseEvents::SelectGiftBox(Text contentName, Text giftType) {
  Report("select_giftbox")
      .Add("action", "tap")
      .Add("content_name", contentName)
      .Level()
      .Add("item_type", giftType)
      .PopupSource()
      .Send();
}

void QorvFireBaseEvents::ClaimFreeGiftBox(Text contentName, int coins, Text action) {
  Report("collect_freegift")
      .Add("action", action)
      .Add("content_name", contentName)
      .Level()
      .ModeName()
      .LevelCategory()
      .PopupSource()
      .SeasonalTag()
      .Add("item_type", "free_gift")
      .Add("count_coins", coins)
      .Send();
}

void QorvFireBaseEvents::WatchRewaredVideoEndScreenGift(Text contentName, int itemcounts, Text type,
                                                        bool freeGift) {
  // One call sends both events, unlock_item first and then unlock_item_attempt, each from a Report
  // of its own.
  for (bool attempt : {false, true}) {
    Report report(attempt ? "unlock_item_attempt" : "unlock_item");
    // A free gift carries no video action. The same flag decides below whether itemcounts is sent
    // as coins (free) or as diamonds (vip).
    if (!freeGift) report.VideoAction();
    report.Add("content_name", contentName)
        .Level()
        .LevelId()
        .CanvasPanel()
        .ModeName()
        .Add("item_type", freeGift ? "free_gift" : "vip_gift")
        .Add(freeGift ? "count_coins" : "count_diamonds", itemcounts)
        .LevelCategory()
        .PopupSource();
    // The conditional stands in for an if: the attempt gets the seasonal tag, the unlock gets the
    // model type.
    attempt ? report.SeasonalTag() : report.ModelType();
    report.Add("type", type).Send();
  }
}

void QorvFireBaseEvents::DisplayClaimReward(Text action, Text contentName, int diamonds) {
  Report("display_claim_reward_screen")
      .Add("action", action)
      .Add("content_name", contentName)
      .Level()
      .Add("item_type", "vip_gift")
      .Add("count_diamonds", diamonds)
      .Send();
}

void QorvFireBaseEvents::RewardMultiplier(Text, int, int, int, int, Text action, int multiplier) {
  Report report("display_rewards_multiplier");
  report.ContentName()
      .Level()
      .ModeName()
      .LevelCategory()
      .Add("action", action)
      .Add("type", "rewards_video_multipler");
  // A multiplier of 0 or less leaves the field out. The arguments before action are not used at
  // all.
  if (multiplier > 0) report.Add("multiplier", multiplier);
  report.ModelType().Add("source", "levelend").Send();
}

void QorvFireBaseEvents::TapVideoButton(Text action, Text buttonName) {
  TapVideo("tap_video_button", action, buttonName);
}
void QorvFireBaseEvents::TapVideoButton(Text action, bool isCoin, Text buttonName) {
  TapVideo(VideoButton(isCoin), action, buttonName);
}
void QorvFireBaseEvents::TapVideoButtonOfTray(Text action, bool isCoin, bool isSufficentTray) {
  // The state of the tray is sent in place of a button name.
  TapVideo(VideoButton(isCoin), action, isSufficentTray ? "sufficient_tray" : "insufficient_tray");
}

void QorvFireBaseEvents::TapVideoButton(Text action, CurrencyType type, Text buttonName) {
  // None means a combo here and must be tested first, because VideoButton would report it as
  // diamonds.
  Report(type == CurrencyType::None ? "tap_video_button_combo" : VideoButton(type == CurrencyType::Coin))
      .ContentName()
      .Level()
      .LevelNameGiven()
      .SpecialEventNameInMode()
      .NewTheme()
      .AddGiven("button_name", buttonName)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::LogRewardedVideo(Text buttonName) {
  Report report("tap_video_button");
  report.ContentName().Level();
  // The source names the screen behind the catalogue, so it is sent only while the catalogue is
  // open.
  if (report.now.open.catalogue) report.Add("source", ScreenBehindCatalogue(report.now)).OpenCatalogue();
  report.Add("button_name", buttonName).Send();
}
