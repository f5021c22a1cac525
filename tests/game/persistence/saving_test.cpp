// The player's records on the disk: whole after every accident.
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>

#include "engine/data/one_string.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/settings/settings.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/record_file.h"
#include "game/persistence/scriptable_object_holder.h"

using namespace engine;
using Holder = ScriptableObjectHolder;
using Saved = QorvPlayerState;

namespace {

std::string PlayerFile() { return Places::Persistent() + "/PlayerState.bin"; }

PlayerStateScriptObj Loaded() {
  PlayerStateScriptObj state;
  EXPECT_TRUE(RecordFile::Load(PlayerFile(), state));
  return state;
}

// Plays and saves without end, as another process. As many diamonds as coins: half a record would show.
[[noreturn]] void PlayUntilKilled() {
  Holder::Init();
  if (Saved::itemsUnlocked.empty())
    for (int item = 0; item < 5000; ++item) Saved::itemsUnlocked.push_back("dress_" + std::to_string(item));
  for (;;) {
    Saved::CoinBalance += 1;
    Saved::DiamondBalance = int(Saved::CoinBalance);
    Holder::SavePlayerState(false);
    Holder::SaveGameData();
  }
}

TEST(Saving, AKillAtAnyMomentLeavesAWholeRecord) {
  std::mt19937 random(7);
  int killedWhileWriting = 0, coins = 0;
  for (int round = 0; round < 30; ++round) {
    auto before = Files::WrittenAt(PlayerFile());
    pid_t player = fork();
    if (player == 0) PlayUntilKilled();
    while (Files::WrittenAt(PlayerFile()) == before) usleep(100);
    usleep(random() % 20'000);
    kill(player, SIGKILL);
    waitpid(player, nullptr, 0);

    killedWhileWriting += Files::Exists(PlayerFile() + ".new");
    auto json = LoadOneString(PlayerFile());
    ASSERT_TRUE(json) << "round " << round;
    auto state = FromJson<PlayerStateScriptObj>(*json);
    ASSERT_GE(state.CoinBalance, coins) << "progress was lost in round " << round;
    coins = state.CoinBalance;
    if (coins != 6000) ASSERT_EQ(state.DiamondBalance, coins);
  }
  EXPECT_GT(coins, 6000);
  EXPECT_GT(killedWhileWriting, 0);
  EXPECT_TRUE(Files::List(Places::Persistent(), "*.damaged").empty());
}

TEST(Saving, ADamagedFileGivesWayToTheSaveBeforeIt) {
  Holder::Init();
  Saved::CoinBalance = 111;
  Holder::SavePlayerState(false);
  FileWriter::Finish();
  Saved::CoinBalance = 222;
  Holder::SavePlayerState(false);
  FileWriter::Finish();
  SaveOneString(PlayerFile(), R"({"CoinBalance":"many"})");
  EXPECT_EQ(Loaded().CoinBalance, 111);
  EXPECT_TRUE(Files::Exists(PlayerFile() + ".damaged"));
  EXPECT_EQ(Loaded().CoinBalance, 111) << "until the next save";
}

TEST(Saving, NothingIsSavedThatWasNotLoaded) {
  PlayerStateScriptObj rich;
  rich.CoinBalance = 99'000;
  RecordFile::Save(PlayerFile(), rich);
  Holder::SavePlayerState(false);
  EXPECT_EQ(Loaded().CoinBalance, 99'000);
  Holder::Init();
  EXPECT_EQ(Saved::CoinBalance, 99'000);
}

TEST(Saving, OldValuesAreMovedOnce) {
  Holder::Init();
  SavedRecords::PlayerState().GamePlayCount = 5;
  Saved::UpdateGameDataFromPlayerState();
  EXPECT_EQ(Saved::GamePlayCount, 5);
  Saved::GamePlayCount = 9;
  Saved::UpdateGameDataFromPlayerState();
  EXPECT_EQ(Saved::GamePlayCount, 9);
}

TEST(Saving, MoneyStaysWithinItsLimits) {
  int shown = -1;
  Saved::CoinBalance.changed.Add([&](int coins) { shown = coins; });
  Saved::CoinBalance = -50;
  EXPECT_EQ(shown, 0);
  Saved::CoinBalance = INT_MAX - 10;
  Saved::CoinBalance += 250;
  EXPECT_EQ(shown, INT_MAX);
}

}  // namespace
