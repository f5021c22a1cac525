/*
 * Runs the ad helper in a simulated game and checks when a reward is paid, when a request ends
 * without an ad, and how ads affect the music. Most cases build GameWithAds, ask for a video, let
 * game time pass and then read the counters paid and missing. The setting "ads.fault" selects how
 * an ad misbehaves and is set before the request it should affect. The last case needs no running
 * game and checks only which name is reported for an ad break.
 */
#include <gtest/gtest.h>

#include "engine/audio/sound_source.h"
#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/testing/playtest.h"
#include "game/ads/ad_helper.h"
#include "game/ads/placement_name.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/foundation/constants/run_state.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"
#include "tests/support/journey.h"

using engine::Playtest;
using engine::Settings;

namespace {

// The game with its ads, as it is some seconds after the player has agreed.
struct GameWithAds : Playtest {
  // Consent comes before InitializeIronSource, because without it the SDK does not start. The
  // later waits are measured against the 3 in "ads.seconds": one second after a request there is
  // no close button yet, and after four there is.
  GameWithAds() {
    Saved::QorvConsentShown = 1;
    Settings::SetInt("ads.seconds", 3);
    helper = engine::Object::Make("Ads")->Add<QorvAdHelper>();
    helper->InitializeIronSource();
    Wait(2);
  }
  // The reward that the player gets from now on.
  void Ask(const char* placement) {
    // Both callbacks capture this, so the fixture has to outlive every request made through it. A
    // request should raise one of the two counters, not both.
    WatchVideo(helper,
               {.placement = placement, .pay = [this] { ++paid; }, .withoutAd = [this] { ++missing; }});
  }
  QorvAdHelper* helper;
  int paid = 0, missing = 0;
};

TEST(Ads, StartWhenThePlayerHasAgreedAndIsOnline) {
  Playtest game;
  auto* helper = engine::Object::Make("Ads")->Add<QorvAdHelper>();
  helper->InitializeIronSource();
  game.Wait(2);
  EXPECT_FALSE(QorvAdHelper::isAdSDKInitilized);

  // Now the consent is there but the network is not, so this part shows that consent alone does
  // not start the SDK.
  engine::Device::Facts().network = engine::Reachability::None;
  Saved::QorvConsentShown = 1;
  helper->InitializeIronSource();
  game.Wait(5);
  EXPECT_FALSE(QorvAdHelper::isAdSDKInitilized);
  // A break never holds the player up.
  bool wentOn = false;
  QorvAdHelper::CheckForInterstitial([&] { wentOn = true; });
  EXPECT_TRUE(wentOn);

  // InitializeIronSource is not called again here. The call made while offline has to complete by
  // itself once the network is back, and it moves the consent from 1 to 2.
  engine::Device::Facts().network = engine::Reachability::Mobile;
  game.Wait(2);
  EXPECT_TRUE(QorvAdHelper::isAdSDKInitilized);
  EXPECT_EQ(Saved::QorvConsentShown, 2);
  game.Wait(1);
  EXPECT_TRUE(RunState::isInterstitialLoaded);
}

// Ordinary rewards are paid when the video was watched, items when the player sees them again.
TEST(Ads, AVideoPaysOnce) {
  // The rows differ in when the reward arrives. The first is paid while the finished video is
  // still open, the second only after closing. The third is an ordinary reward again, but the
  // fault "reward" delays its payment until after the close.
  struct {
    const char *placement, *fault;
    bool isPaidBeforeClose;
  } const cases[] = {{"daily_reward_video", "", true},
                     {"rv_assets_ingame_sp_coins", "", false},
                     {"daily_reward_video", "reward", false}};
  GameWithAds game;
  for (const auto& one : cases) {
    SCOPED_TRACE(std::string(one.placement) + one.fault);
    Settings::SetText("ads.fault", one.fault);
    // The counter starts at zero for each row, so the final 1 also rules out a second payment for
    // the same video.
    game.paid = 0;
    ASSERT_TRUE(QorvAdHelper::IsRewardedVideoAvailable());
    game.Ask(one.placement);
    game.Wait(1);
    EXPECT_FALSE(game.IsShown("Ad/Close"));
    EXPECT_EQ(game.paid, 0);
    game.Wait(3);
    // The bool compares as 0 or 1. By now 1 + 3 = 4 seconds have passed, so the video of 3 seconds
    // is over but not yet closed.
    EXPECT_EQ(game.paid, one.isPaidBeforeClose);
    game.Tap("Ad/Close");
    game.Wait(2);
    EXPECT_EQ(game.paid, 1);
    EXPECT_FALSE(QorvAdHelper::isWatchingVideo);
  }
  EXPECT_EQ(game.Errors(), "");
}

TEST(Ads, OneThatDoesNotAppearPaysNothingAndHoldsNobodyUp) {
  GameWithAds game;
  Settings::SetText("ads.fault", "show");
  game.Ask("rv_assets_ingame_sp_coins");
  game.Wait(1);
  EXPECT_EQ(game.missing, 1);
  EXPECT_EQ(game.paid, 0);
  EXPECT_FALSE(QorvAdHelper::isWatchingVideo);
  // The next one pays for itself only.
  Settings::SetText("ads.fault", "");
  // This placement pays before the close, so no tap is needed. If the failed request were still
  // waiting, its reward would come too and the count would be 2.
  game.Ask("daily_reward_video");
  game.Wait(4);
  EXPECT_EQ(game.paid, 1);
}

TEST(Ads, OneThatNeverSaysThatItHasClosedEndsWhenThePlayerIsBack) {
  GameWithAds game;
  auto comeBack = [&] {
    // Losing and regaining the focus is how a return to the game looks to the helper. The wait
    // gives it time to decide whether the ad is over.
    for (bool isInFront : {false, true}) engine::World::SetFocus(isInFront);
    game.Wait(4);
  };
  Settings::SetText("ads.fault", "close");
  game.Ask("rv_assets_ingame_sp_coins");
  // The first return comes while the ad is still on the screen, so it must not count as the end.
  // After the tap the ad is gone but sends no notice, and only the second return brings the
  // payment.
  comeBack();
  EXPECT_EQ(game.paid, 0) << "this ad is still seen";
  game.Tap("Ad/Close");
  game.Wait(4);
  EXPECT_EQ(game.paid, 0);
  comeBack();
  EXPECT_EQ(game.paid, 1);
  EXPECT_FALSE(QorvAdHelper::isWatchingVideo);

  Settings::SetText("ads.fault", "");
  game.Ask("daily_reward_video");
  journey::WatchTheVideo(game);
  EXPECT_EQ(game.paid, 2);
}

TEST(Ads, ARequestDuringAVideoChangesNothing) {
  GameWithAds game;
  // The second request is dropped: it neither pays nor counts as missing. The third shows that
  // WatchVideo reports this by returning false.
  game.Ask("daily_reward_video");
  game.Ask("daily_reward_video");
  game.Wait(1);
  EXPECT_FALSE(WatchVideo(game.helper, {.placement = "rewards_video", .pay = [] { FAIL(); }}));
  journey::WatchTheVideo(game);
  EXPECT_EQ(game.paid, 1);
  EXPECT_EQ(game.missing, 0);
}

TEST(Ads, ARetryPaysTheOfferThatFailedOnce) {
  GameWithAds game;
  engine::Device::Facts().network = engine::Reachability::None;
  // No time passes before the next check, so withoutAd has to run within the call when there is no
  // network. The placement is noted even though no ad came.
  game.Ask("rv_hint_word_connect");
  EXPECT_EQ(game.missing, 1);
  EXPECT_EQ(QorvFireBaseEvents::AD_PLACEMENT, "rv_hint_word_connect");
  engine::Device::Facts().network = engine::Reachability::Mobile;
  // The retry uses the callbacks of the failed request, which is why paid rises. Once it has been
  // paid there is nothing left to retry, and the second call returns false.
  EXPECT_TRUE(RetryVideo());
  journey::WatchTheVideo(game);
  game.Wait(2);
  EXPECT_FALSE(RetryVideo());
  EXPECT_EQ(game.paid, 1);
}

TEST(Ads, AScreenThatIsGoneIsNotCalled) {
  GameWithAds game;
  engine::Object* screen = engine::Object::Make("Screen");
  // The first argument ties the request to an object. Once that object is destroyed, pay must not
  // run, even if the video is watched to its end.
  WatchVideo(screen, {.placement = "daily_reward_video", .pay = [] { FAIL(); }});
  screen->Destroy();
  journey::WatchTheVideo(game);
}

TEST(Ads, AnInterstitialStandsInForAVideo) {
  GameWithAds game;
  // This goes through the helper directly, not through WatchVideo, so the payment is counted by
  // listening to the event.
  QorvAdHelper::OnRewardedVideoWatched.Add([&] { ++game.paid; });
  QorvAdHelper::ShowAdAsPerPriority("rv_assets_ingame_sp_coins", 0);
  EXPECT_EQ(QorvAdHelper::lastVideoType, "rv_to_Interstitial_video");
  game.Wait(4);
  game.Tap("Ad/Close");
  game.Wait(1);
  EXPECT_EQ(game.paid, 1);
  EXPECT_TRUE(RunState::isInterstitialLoaded);  // the next one
}

TEST(Ads, MusicIsSilentWhileOnePlaysAndComesBack) {
  GameWithAds game;
  SoundManager& sound = SoundManager::Instance();
  sound.PlayInGameMusic(GameSoundType::MainMusic);
  game.Wait(0.5);
  game.Ask("daily_reward_video");
  game.Wait(4);
  EXPECT_TRUE(sound.isAudioPause());
  // Regaining the focus would normally be a reason to resume, but the open ad has to keep the
  // music paused.
  for (bool isInFront : {false, true}) engine::World::SetFocus(isInFront);
  game.Wait(0.5);
  EXPECT_TRUE(sound.isAudioPause()) << "this ad is still seen";
  game.Tap("Ad/Close");
  game.Wait(0.3);
  EXPECT_FALSE(sound.isAudioPause());
  // The system may stop it again.
  sound.Get<engine::SoundSource>()->Pause();
  // Nothing here asks the manager to play again, so it has to recover by itself. The pause also
  // must not change the player's own sound setting.
  game.Wait(0.3);
  EXPECT_FALSE(sound.isAudioPause());
  EXPECT_TRUE(Saved::IsSoundOn);
}

TEST(Ads, InterstitialsAreReportedByWhereThePlayerIs) {
  // Fields that are not named keep their defaults, so the last row is an empty break and gets an
  // empty name. Multiplayer alone gives the end screen's name, and isStyling turns it into the one
  // for in-game.
  const std::pair<AdBreak, const char*> cases[] = {
      {{.mode = GameMode::Multiplayer}, "int_mp_endscrn_mp"},
      {{.mode = GameMode::Multiplayer, .isStyling = true}, "int_sp_in-game_mp"},
      {{.buttonName = "auto_ingame_int_ads_badge", .mode = GameMode::SinglePlayer, .isStyling = true},
       "int_ingame_ad_badge_sp"},
      {{.buttonName = "mpc_mega_mile_next", .mode = GameMode::SpecialChallenge}, "int_bfo_bonus_rwd"},
      {{.buttonName = "wc_hint", .isMiniGame = true, .miniGame = "word_connect"}, "int_word_connect_hint"},
      {{.buttonName = "rec_buttons_2"}, "int_recommendation_popup"},
      {{}, ""}};
  for (const auto& [now, name] : cases) EXPECT_EQ(InterstitialPlacement(now), name);
}

}  // namespace
