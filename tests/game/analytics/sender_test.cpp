/*
 * Follows a report on its way to the analytics service: parameters collect in an open event, calls
 * wait until the service is ready, and a refused event is kept for later. Sent runs the calls in a
 * given state and returns what arrived. Owners' answers and saved balances are set before it,
 * while the steps whose order matters happen inside it. The last test skips this path and writes
 * to a file directly.
 */
#include <gtest/gtest.h>

#include "engine/core/json.h"
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/persistence/payout.h"
#include "game/persistence/saved.h"
#include "game/persistence/spending.h"
#include "platform/analytics/local_analytics.h"
#include "tests/game/analytics/recorded.h"

using namespace analytics;
using Lines = std::vector<std::string>;

namespace {

// Shared with the sender, so the test can make it recover while it is in use. It keeps the size of
// the latest event only, not a sum.
struct Failing : platform::AnalyticsService {
  std::size_t received = 0;
  bool fails = true;
  void SendEvent(const std::string&, const std::vector<platform::AnalyticsParameter>& parameters) override {
    // Thrown before the count is stored, so a refused event leaves the count as it was.
    if (fails) throw std::runtime_error("no service");
    received = parameters.size();
  }
  void SetUserProperty(const std::string&, const std::string&) override {}
  void SetUserId(const std::string&) override {}
};

TEST(AnalyticsSender, AnUnfinishedEventGoesOutBeforeTheNextOne) {
  EXPECT_EQ(Sent(SomeLevel(),
                 [] {
                   // False as the last argument keeps the event open. The next call with the same
                   // name adds to it, even under the same key, and a call with another name sends
                   // it first.
                   GAHelper::LogFireBaseEvent("first", "a", "1", false);
                   GAHelper::LogFireBaseEvent("first", "a", -3, false);
                   GAHelper::LogFireBaseEvent("second", "b", 0.5f, true);
                 }),
            (Lines{"first: a=1, a#-3", "second: b~0.5"}));
}

TEST(AnalyticsSender, CallsWaitInTheirOrderUntilTheServiceIsReady) {
  auto early = Sent(SomeLevel(), [] {
    RemoteConfigManager::IsFirebaseInitialized = false;
    GAHelper::LogFireBaseEvent("early", "a", 1, true);
    GAHelper::UserProperty("p", "v");
    RemoteConfigManager::IsFirebaseInitialized = true;
    GAHelper::LogFireBaseEvent("late", "a", 2, true);
    // The flag alone lets new calls through but does not release the waiting ones. Hence "late"
    // arrives first, and the early event and property follow in their own order.
    RemoteConfigManager::OnFirebaseInitedAction.Raise();
  });
  EXPECT_EQ(early, (Lines{"late: a#2", "early: a#1", "property p=v"}));
}

TEST(AnalyticsSender, KnowsTheBalancesAfterEveryChange) {
  Saved::CoinBalance = 100;
  Saved::DiamondBalance = 5;
  EXPECT_EQ(Sent(SomeLevel(),
                 [] {
                   // 100 + 50 gives 150 coins, 5 + 1 gives 6 diamonds, and spending 30 leaves 120.
                   // Only the purchase also reports an amount spent.
                   Payout({.coins = 50}).Claim();
                   Payout({.diamonds = 1}).Claim();
                   const SavedStep purchase = Spend(MyGame::CurrencyType::Coin, 30);
                 }),
            (Lines{"property total_coins_balance=150", "property total_diamonds_balance=6",
                   "property total_coins_balance=120", "property total_coins_spent=30"}));
}

TEST(AnalyticsSender, SomeEventsSayWhetherTheLevelIsSolo) {
  // Blanks around the answer are removed and its letters lowered before it is appended as the last
  // parameter.
  Ask().levelType = [] { return std::string(" Solo "); };
  EXPECT_EQ(Sent(SomeLevel(), [] { GAHelper::LogFireBaseEvent("start_level", "a", 1, true); }),
            Lines{"start_level: a#1, level_type=solo"});
}

TEST(AnalyticsSender, WhatAFailingServiceRefusedGoesOutWithTheNextReport) {
  auto service = std::make_shared<Failing>();
  Sent(SomeLevel(), [&] {
    platform::SetAnalytics(service);
    GAHelper::LogFireBaseEvent("event", "a", 1, true);
    service->fails = false;
    GAHelper::LogFireBaseEvent("event", "b", 2, true);
  });
  // Two parameters in one event: the refused a=1 was joined by b=2.
  EXPECT_EQ(service->received, 2u);
}

TEST(AnalyticsSender, NumbersAreNoUserPropertiesWhileStorageIsShort) {
  auto sent = Sent(SomeLevel(), [] {
    // One below the limit, so this value is dropped and not kept for later; at 20 the next one
    // passes.
    engine::Device::Facts().freeStorage = 19;
    GAHelper::UserProperty("session_count", 4);
    engine::Device::Facts().freeStorage = 20;
    GAHelper::UserProperty("session_count", 5);
  });
  EXPECT_EQ(sent, Lines{"property session_count=5"});
}

TEST(AnalyticsSender, SpendingLowersTheEarnedCurrency) {
  Money spent;
  Ask().spendEarned = [&](Money money) { spent = money; };
  EXPECT_EQ(
      Sent(SomeLevel(), [] { GAHelper::spendVirtualCurrency(150, MyGame::CurrencyType::Coin, "Pant"); }),
      Lines{
          "spend_virtual_currency: item_name=bottom, coin_source=earned, chapter_name=style_diary, level#4, "
          "virtual_currency_name=coin, value#150, item_name=bottom"});
  EXPECT_EQ(spent.amount, 150);
}

TEST(LocalAnalytics, WritesALineForEachReport) {
  const std::string path = engine::Places::Temporary() + "/analytics_test.jsonl";
  engine::Files::Delete(path);
  platform::LocalAnalytics service(path);
  // The repeated "a" is why parameters are written as pairs. 1 and 1.0 stay distinct, the invalid
  // byte becomes U+FFFD, and the escaped line break keeps the report on one line.
  service.SendEvent("e", {{"a", std::int64_t{1}}, {"a", 1.0}, {"b", "\"x\xff\n"}});
  service.SetUserProperty("p", "v");
  EXPECT_EQ(engine::Files::ReadText(path),
            "{\"event\":\"e\",\"parameters\":[[\"a\",1],[\"a\",1.0],[\"b\",\"\\\"x\xEF\xBF\xBD\\n\"]]}\n"
            "{\"user_property\":\"p\",\"value\":\"v\"}\n");
  EXPECT_EQ(service.Lines().size(), 2u);
}

}  // namespace
