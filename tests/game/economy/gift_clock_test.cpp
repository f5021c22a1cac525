/*
 * Tests the time that gifts go by: the stored cooldowns with their countdown text, and the clock
 * that asks a server for the date. StartClock sets the address, adds the component and waits until
 * it has a time, whether from the server or from the device. The tests then let game time pass,
 * take the focus away or ask again, and read the result from the clock's fields and the log.
 */
#include <gtest/gtest.h>

#include "engine/net/http.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/testing/playtest.h"
#include "game/economy/gifts/reward_system.h"
#include "game/foundation/constants/app_configuration.h"
#include "tests/support/web_server.h"

using namespace engine;
using namespace std::chrono_literals;

namespace {

RewardSystem& StartClock(Playtest& game, const std::string& address) {
  // The address has to be set before the component is added, since the clock asks for it when it
  // starts. The long limit leaves room for the retries, and a clock that has given up counts as
  // initialized too.
  AppConfiguration::APP_CONFIG.WorldClockUrl = address;
  RewardSystem& clock = *Object::Make("Clock")->Add<RewardSystem>();
  game.WaitFor([&] { return clock.isInitialized; }, 3000);
  return clock;
}

}  // namespace

TEST(Cooldown, IsOverAnIntervalFromTheClaimInEitherDirection) {
  Playtest game;
  const DateTime claim = DateTime::Now();
  Cooldown::Store("claim", claim);
  // 0.117 hours are 421.2 seconds. A claim up to that far in the future still blocks, but one 422
  // seconds ahead counts as over, so a clock set back cannot lock a gift for long.
  const Cooldown wait = Cooldown::Stored("claim", 0.117f * 3600.0);
  for (auto [after, isOver] : {std::pair{421'199ms, false}, {421'200ms, true}, {-1s, false}, {-422s, true}})
    EXPECT_EQ(wait.IsOver(claim + after), isOver) << after.count();
  // 420.2 seconds are left, and the fraction is dropped. A wait that is over stays at zero, 25
  // hours are still written as hours, and 75 hours begin with 3 days.
  EXPECT_EQ(CountdownText(wait.Remaining(claim + 1s)), "00:07:00");
  EXPECT_EQ(CountdownText(wait.Remaining(claim + 1h)), "00:00:00");
  EXPECT_EQ(CountdownText(25h + 5min + 9s), "25:05:09");
  EXPECT_TRUE(CountdownText(75h).starts_with("3 "));

  // A text that is no time counts as no claim, so the gift is free, and the log tells of it.
  Settings::SetText("claim", "yesterday");
  EXPECT_TRUE(Cooldown::Stored("claim", 60).IsOver(claim));
  EXPECT_TRUE(game.HasLogged("claim holds no time"));
}

TEST(GiftClock, GoesByTheWorldClockAndRunsOnWithTheDevice) {
  Playtest game;
  WebServer server([](const std::string&) {
    return WebServer::Answer{R"({"currentDateTime": "2030-05-01T10:00Z", "serviceResponse": null})"};
  });
  Http::useNetwork = true;
  RewardSystem& clock = StartClock(game, server.address);
  // 61.5 seconds after the answer of 10:00 the clock has to read 10:01 by itself.
  game.Wait(61.5);
  EXPECT_EQ(clock.now.Text("%Y-%m-%d %H:%M"), "2030-05-01 10:01");
  EXPECT_TRUE(clock.isRewardAvailable());
  EXPECT_EQ(game.Errors(), "");
}

TEST(GiftClock, FindsTheShippedAddressesReadWhenItStarts) {
  Playtest game;
  std::string privacyPage;
  // The address is noted during loading, because a look after Load would also pass if it came too
  // late for the starts.
  Scenes::loaded.Add([&](const std::string& scene, LoadMode) {  // comes before the scene's starts
    if (scene == "Preloader") privacyPage = AppConfiguration::PRIVACY_CONFIG.PrivacyPolicyURL;
  });
  game.Load("Preloader");
  EXPECT_NE(privacyPage, "");
}

TEST(GiftClock, FallsBackToTheDeviceAndSpendsItsRetriesOnce) {
  Playtest game;
  RewardSystem& clock = StartClock(game, "https://clock.example/now");
  EXPECT_TRUE(clock.isErrorConnect);
  EXPECT_EQ(clock.now.Date(), DateTime::Now().Date());
  // Coming back to the game must not begin the retries again: the third is the last.
  clock.OnFocus(false);
  clock.OnFocus(true);
  game.Wait(1);
  EXPECT_TRUE(game.HasLogged("Retrying connection 3"));
  EXPECT_FALSE(game.HasLogged("Retrying connection 4"));

  // An answer that is no JSON is logged as it came.
  Http::Fake("https://clock.example/*", {.body = "<html>"});
  clock.StartRoutine(clock.InitializeDate());
  game.Wait(1);
  EXPECT_TRUE(game.HasLogged("clockJson: <html>"));
}
