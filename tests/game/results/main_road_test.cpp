// The game as it is played: from the icon through the diary to duels, all by touch.
#include <gtest/gtest.h>

#include "engine/files/file_writer.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/testing/script.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/results/screen/score_handler.h"
#include "game/results/stars.h"
#include "tests/support/journey.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

using namespace engine;

namespace {

// What a second start has to find again.
std::string Possessions() {
  // Only cracked looks add their score, in list order with the diary before the duels, so a look
  // that is lost, reordered or rescored changes the text.
  std::string text = fmt::format(
      "{} coins, {} diamonds, {} duels open, {} won, {} pictures; stars:", +Saved::CoinBalance,
      +Saved::DiamondBalance, MultiplayerUnlockConfiguration::UnlockedMPLevels(), Saved::TotalMultiplayerWin,
      Files::List(Places::Persistent() + "/Profile", "*.png.bytes", Files::Depth::All).size());
  for (const auto* looks :
       {&QorvPlayerState::SinglePlayerEventInfoList, &QorvPlayerState::MultiPlayerEventInfoList})
    for (const auto& look : *looks)
      if (look->isCracked) text += fmt::format(" {}", look->score);
  return text;
}

// The balance is read before the claim, because the check is on the difference: what the button
// promised and no more must arrive.
void PlayAndClaim(Playtest& game) {
  styling::PlayToTheEnd(game);
  const int before = Saved::CoinBalance;
  const int promised = results::Claim(game);
  EXPECT_GT(promised, 0);
  EXPECT_EQ(Saved::CoinBalance, before + promised);
  EXPECT_EQ(game.TextOf("Seal"), std::to_string(LevelStars(GameDatas::myCurrentScore)));
}

// Returns with the fifth result still open, so the caller's next tap on Next starts from that
// milestone and leads into a duel.
void PlayFiveLevels(Playtest& game) {
  journey::EnterLevel(game, 0);
  for (int level = 1; level <= 5; ++level) {
    SCOPED_TRACE(level);
    PlayAndClaim(game);
    // A failed ASSERT leaves only this helper; the test that called it runs on.
    ASSERT_EQ(Saved::LevelsPlayed, level);
    ASSERT_EQ(game.IsShown("Milestone"), level == 3 || level == 5);
    if (level == 5) return;
    if (level == 3) {
      // Next would lead into the first duel; this player stays with her diary.
      game.Tap("Navigation/Levels");
      game.WaitFor([] { return journey::IsAt("OfflineEventsLists"); });
      game.Wait(1);
      game.Tap("3");
    } else {
      results::TapNext(game);
    }
    journey::PassTheCard(game);
    results::WaitForTheLevel(game);
  }
}

}  // namespace

// The first run leaves its summary in a file inside the player's folder, and the second run
// compares its own with it. The summary counts pictures under Profile only, so the extra file does
// not alter it.
TEST(MainRoad, FiveLevelsADuelWonAndOneLostAreAllThereAtTheNextStart) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [&](Playtest& game) {
    journey::PlayFirstRun(game);
    PlayFiveLevels(game);

    results::TapNext(game);
    results::PassTheSearch(game);
    styling::PlayToTheEnd(game);
    game.WaitFor([&] { return game.IsShown("Buttons/Next"); }, 30);
    EXPECT_EQ(game.TextOf("Safe/Title"), "You win!");
    game.Wait(0.5);
    game.Tap("Buttons/Next");
    results::Claim(game);

    results::TapNext(game);
    results::PassTheSearch(game);
    const int coins = Saved::CoinBalance;
    // Nobody touches this duel, so it has to be lost by waiting: at most 200 rounds of ten 0.1
    // second frames, 200 seconds of game time.
    for (int second = 0; second < 200 && !game.IsShown("Lost"); ++second)
      for (int frame = 0; frame < 10; ++frame) game.Frame(0.1);
    game.Wait(1);
    ASSERT_TRUE(game.IsShown("Lost"));
    // A lost duel may neither pay at once nor leave something pending, so the sum of both must
    // equal the coins held before it.
    EXPECT_EQ(Saved::CoinBalance + Saved::PendingReward, coins);
    EXPECT_EQ(Saved::MultiPlayerLevelsPlayed, 2);
    game.Tap("Lost/Panel/Home");
    game.WaitFor([] { return journey::IsAt("MainMenu"); });
    EXPECT_EQ(game.Errors(), "");

    // Pictures are written in the background, so they are finished before they are counted: five
    // diary looks and the duel that was won make six.
    FileWriter::Finish();
    EXPECT_NE(Possessions().find("4 duels open, 1 won, 6 pictures"), std::string::npos) << Possessions();
    Files::Write(folder + "/expected", Possessions());
  });

  Playtest game;
  Places::Use(folder);
  journey::StartAgain(game);
  EXPECT_EQ(Possessions(), Files::ReadText(folder + "/expected"));
  EXPECT_EQ(game.Errors(), "");
}

TEST(MainRoad, TheTourFindsItsWay) {
  Playtest game;
  Screen::SetSize(270, 480);  // its pictures are the slow part
  EXPECT_TRUE(PlayScript(Places::Assets() + "/../app/tour.txt", Places::Temporary()));
  EXPECT_EQ(game.Errors(), "");
}
