// The account's picture, achievements, reminders, and the rules of the rating prompt.
#include "engine/device/device.h"

#include <gtest/gtest.h>

#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved.h"
#include "game/services/achievements/achievements.h"
#include "game/services/achievements/ozb_achievement_service.h"
#include "game/services/notifications/local_notification_manager.h"
#include "game/services/rating/rating_rules.h"
#include "game/services/sign_in/games_account.h"
#include "game/styling/submission/hand_over.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

using namespace engine;
using namespace std::chrono_literals;

namespace {

// The network has to be there before the sign-in. Pressing back closes the message it opens, so
// that later taps reach the screen beneath.
void SignIn(Playtest& game) {
  Device::Facts().network = Reachability::LocalNetwork;
  GooglePlus::SignIn();
  game.Wait(2);
  game.PressBack();  // "Signed in"
  game.Wait(0.6);
}

TEST(GamesAccount, APictureIsFetchedOnceAndItsNameHarmsNoFile) {
  Playtest game;
  journey::PlayFirstRun(game);
  int requests = 0;
  Http::Fake("https://faces.example.org/*", [&](const HttpRequest& request) {
    ++requests;
    // Two sizes make the pictures distinguishable: 8 pixels for the address ending in "none", 16
    // for any other.
    const int size = request.address.ends_with("none") ? 8 : 16;
    return HttpAnswer{.body = std::string(AsText(Pixels::Blank(size, size).EncodePng()))};
  });
  // The address ends in the name of the save file. A picture stored under the last part of its
  // address would overwrite the player's progress.
  Settings::SetText("games.picture", "https://faces.example.org/PlayerState.bin");
  SignIn(game);
  EXPECT_EQ(Saved::GooglePlayerName, "Juno");
  // An encoded picture has "PNG" in its first bytes, so finding that text would mean the save file
  // was replaced.
  EXPECT_EQ(Files::ReadText(Places::Persistent() + "/PlayerState.bin").value_or("").find("PNG"),
            std::string::npos);

  // Signing in has already fetched the first picture, so only the second address may cause a
  // request. The width of 16 below shows that the small picture did not take the place of the
  // first.
  requests = 0;
  GameSave::instance->LoadPlayerImage(Saved::GooglePlayerAvatarUrl);
  GameSave::instance->LoadPlayerImage("https://faces.example.org/none");
  game.Wait(1);
  EXPECT_EQ(requests, 1);
  ASSERT_TRUE(Qorv::GameManager::m_profilePic);
  EXPECT_EQ(Qorv::GameManager::m_profilePic->width, 16);
}

TEST(GamesAccount, AnImpatientPlayerIsSignedInOnce) {
  Playtest game;
  journey::PlayFirstRun(game);
  Device::Facts().network = Reachability::LocalNetwork;
  game.Tap("Settings");
  game.Wait(0.6);
  HeardReports heard;
  // There is no wait between the taps, so the second arrives while the first sign-in is still
  // under way.
  game.Tap("Achievements");
  game.Tap("Achievements");
  game.Wait(2);
  EXPECT_EQ(heard.Count("sign_in"), 1);
}

TEST(Achievements, TheFirstLookIsAnnouncedAndEachOfTheOthersComesAtItsCount) {
  Playtest game;
  styling::Arrive(game);
  SignIn(game);
  styling::OpenLevel(game, 0);
  styling::PlayToTheEnd(game);
  game.WaitFor([&] { return game.IsShown("BannerText"); });
  EXPECT_EQ(game.TextOf("BannerText"), "First fitting");

  int level = 0;
  // Each call names a new level, so no look repeats an earlier one.
  const auto look = [&] { HandOver::CheckForAchievement("Prewedding", std::to_string(++level)); };
  const auto item = [] { Achievements::OnItemUnlocked(true); };
  const auto win = [] { ++Saved::MultiplayerWinCounter, Achievements::OnLevelScored(8, true); };
  // The number is how many more calls a row needs, and the rows build on each other. One look was
  // made above, so 9 more give ten and another 90 give a hundred. Unlocks go from 1 to 100 to 242.
  // Changing the order would make the counts wrong.
  const std::tuple<const char*, int, std::function<void()>> steps[] = {
      {"ten_looks", 9, look},
      {"hundred_looks", 90, look},
      {"first_unlock", 1, item},
      {"hundred_unlocks", 99, item},
      {"all_unlocked", 142, item},
      {"ten_wins", 10, win},
      {"first_duel", 1, [] { Achievements::OnLookSubmitted(false); }}};
  const auto isListed = [&](const std::string& id) {
    // The list is opened anew for each check, so that it shows what has been earned up to now.
    GooglePlus::AchievementDashboard();
    game.Frame();
    return game.IsShown(id + "/Earned");
  };
  for (const auto& [id, times, play] : steps) {
    // The loop stops one call short to prove that the achievement does not come early. With a
    // count of 1 it does not run at all.
    for (int time = 1; time < times; ++time) play();
    EXPECT_FALSE(isListed(id)) << id;
    play();
    EXPECT_TRUE(isListed(id)) << id;
  }
  // The table covers seven of the ten. The other three have to be earned along the way.
  EXPECT_EQ(game.TextOf("EarnedCount"), "10 / 10");
  EXPECT_EQ(game.Errors(), "");
}

TEST(Achievements, AWonPreweddingDuelEarnsAllThatLackedOneMore) {
  Playtest game;
  styling::Arrive(game);
  SignIn(game);
  // Each counter stands one below its goal: 99 looks, 9 wins and 9 different levels of this event.
  // A single won duel then completes them all.
  Saved::SubmitImageCounter = 99;
  Saved::MultiplayerWinCounter = 9;
  for (int level = 1; level <= 9; ++level)
    Saved::PreweddingAchievemntList.push_back({"Prewedding", std::to_string(level)});

  constexpr int kPrewedding = 30;  // its position among the duels
  styling::OpenLevel(game, kPrewedding, GameMode::Multiplayer);
  game.Wait(2);
  game.Tap("TimerTutorial/Panel/Ok");
  styling::PlayToTheEnd(game);
  game.WaitFor([&] { return game.IsShown("Buttons/Next"); }, 30);
  game.Wait(0.5);
  game.Tap("Buttons/Next");
  results::Claim(game);

  GooglePlus::AchievementDashboard();
  game.Wait(0.5);
  for (const std::string id :
       {"first_duel", "ten_looks", "hundred_looks", "ten_preweddings", "ten_wins", "high_score"})
    EXPECT_TRUE(game.IsShown(id + "/Earned")) << id;
  EXPECT_EQ(game.TextOf("EarnedCount"), "6 / 7");
  EXPECT_EQ(game.Errors(), "");
}

TEST(Achievements, TheSuccessorQueuesWhatIsEarnedWithoutASignIn) {
  using Service = OzbAchievementService;
  Playtest game;
  journey::PlayFirstRun(game);
  Saved::SubmitImageCounter = 10;
  Saved::MultiplayerWinCounter = 4;
  // The second call must not queue anything twice. The queue is kept as text in the settings, with
  // names separated by commas.
  Service::TryCatchUpMilestones();
  Service::TryCatchUpMilestones();
  EXPECT_EQ(Settings::GetText(Service::PendingPrefsKey), "FirstWalk,BridesmaidsBouquet");

  SignIn(game);
  Service::FlushPending();
  // Asking for this one is not enough to unlock it. It has steps, and the four reported match the
  // four wins set above, while the two queued ones are marked as done.
  Service::TryUnlock(OzbAchievementKind::EyesOnTheBride);
  const OzbAchievementSaveData& kept = SavedRecords::PlayerState().OzbAchievements;
  EXPECT_TRUE(kept.FirstWalk && kept.BridesmaidsBouquet && !kept.EyesOnTheBride);
  EXPECT_EQ(kept.EyesStepsReported, 4);
  EXPECT_TRUE(Service::LoadPending().empty());
}

TEST(Reminders, OutlastARestartAndComeOneAfterTheOtherWhenDue) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    journey::PlayFirstRun(game);
    for (const char* title : {"Coins", "Diamonds"})
      LocalNotificationManager::Instance->ScheduleNotification(title, "", DateTime::Now() + 1h, "ChannelID");
    // Both reminders still appear below, so this call must leave those that are scheduled for
    // later.
    LocalNotificationManager::Instance->CancelAllNotifications();
  });
  Playtest game;
  // The second run takes over the folder of the first before the preloader starts, so it finds the
  // saved reminders there.
  Places::Use(folder);
  game.Load("Preloader");
  game.Wait(2);
  EXPECT_FALSE(game.IsShown("SystemBanner"));

  // Two hours ahead, both reminders are overdue at once. They still have to appear one by one,
  // each long enough to be seen.
  WallClock::Set(WallClock::UtcMicroseconds() + std::chrono::microseconds(2h).count());
  game.Wait(2);
  EXPECT_EQ(game.TextOf("BannerTitle"), "Coins");
  game.Wait(4);
  EXPECT_EQ(game.TextOf("BannerTitle"), "Diamonds");
  game.Wait(5);
  EXPECT_FALSE(game.IsShown("SystemBanner"));
}

TEST(RatingRules, TheDailyRuleAsksTwiceOnTheFirstDayAndOnceOnTheNextSix) {
  // Each text stands for six calls on one day, with x where the prompt is due. Day 1 asks at the
  // second and fifth call, days 2 and 7 at the second only, day 8 not at all. The rule counts its
  // calls, so it must be called just once per position.
  for (const auto& [day, expected] : {std::pair{1, "-x--x-"}, {2, "-x----"}, {7, "-x----"}, {8, "------"}}) {
    std::string asked;
    for (int level = 0; level < 6; ++level) asked += RatingRules::IsDueOnDay(day) ? 'x' : '-';
    EXPECT_EQ(asked, expected) << day;
  }
}

}  // namespace
