// The player's records on the disk: whole after every accident.
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <random>

#include "engine/data/one_string.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/record_file.h"
#include "game/persistence/scriptable_object_holder.h"

using namespace engine;
using Holder = ScriptableObjectHolder;

namespace {

std::string PlayerFile() { return Places::Persistent() + "/PlayerState.bin"; }

// Reads from the disk into a fresh record, so values that are only in memory cannot make a test
// pass.
PlayerStateScriptObj Loaded() {
  PlayerStateScriptObj state;
  EXPECT_TRUE(RecordFile::Load(PlayerFile(), state));
  return state;
}

// Plays and saves without end, as another process. As many diamonds as coins: half a record would show.
[[noreturn]] void PlayUntilKilled(std::atomic<int>& returned) {
  // Each new process loads what the last one left, so the coins go on rising from round to round.
  Holder::Init();
  // Filled only once, as later rounds load the items. They make the record large, so that a kill
  // has a real chance to fall into its writing.
  if (Saved::itemsUnlocked.empty())
    for (int item = 0; item < 5000; ++item) Saved::itemsUnlocked.push_back("dress_" + std::to_string(item));
  for (;;) {
    Saved::CoinBalance += 1;
    Saved::DiamondBalance = int(Saved::CoinBalance);
    Holder::SavePlayerState(false);
    // Raised only after the save has returned; from then on the parent may demand these coins.
    returned = Saved::CoinBalance;
    Holder::SaveGameData();
  }
}

TEST(Saving, AKillAtAnyMomentLosesNoSaveThatHasReturned) {
  std::mt19937 random(7);
  // The memory is shared with the child. An ordinary variable would be copied by fork, and the
  // parent would never see it change.
  void* shared = mmap(nullptr, sizeof(int), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
  auto& returned = *new (shared) std::atomic<int>(0);
  for (int round = 0; round < 30; ++round) {
    const int before = returned;
    pid_t player = fork();
    // Waits for at least one finished save in this round, then up to 20 milliseconds more, so that
    // the kill falls at varying points.
    if (player == 0) PlayUntilKilled(returned);
    while (returned == before) usleep(100);
    usleep(random() % 20'000);
    kill(player, SIGKILL);
    // The child must be gone before its files are read.
    waitpid(player, nullptr, 0);

    const PlayerStateScriptObj state = Loaded();
    // More coins than promised are fine: the kill may come after the save but before the counter
    // is raised.
    ASSERT_GE(state.CoinBalance, returned) << "progress was lost in round " << round;
    ASSERT_EQ(state.DiamondBalance, state.CoinBalance);
  }
  EXPECT_TRUE(Files::List(Places::Persistent(), "*.damaged").empty());
}

TEST(Saving, ADamagedFileGivesWayToTheSaveBeforeIt) {
  Holder::Init();
  Saved::CoinBalance = 111;
  Holder::SavePlayerState(false);
  // Each save is finished before the next, so that 111 is the save before and 222 the current one.
  FileWriter::Finish();
  Saved::CoinBalance = 222;
  Holder::SavePlayerState(false);
  FileWriter::Finish();
  // The text is valid JSON, but its coins are not a number, so the damage shows only when the
  // record is read.
  SaveOneString(PlayerFile(), R"({"CoinBalance":"many"})");
  EXPECT_EQ(Loaded().CoinBalance, 111);
  EXPECT_TRUE(Files::Exists(PlayerFile() + ".damaged"));
  EXPECT_EQ(Loaded().CoinBalance, 111) << "until the next save";
}

TEST(Saving, WhateverIsWrittenReadsBack) {
  Holder::Init();
  // The first name is not valid UTF-8. It must not stop the save or harm the other values.
  Saved::itemsUnlocked = {"dress_\xff\xfe", "größe"};
  Saved::CoinBalance = 77;
  Holder::SavePlayerState(false);
  EXPECT_EQ(Loaded().CoinBalance, 77);
  EXPECT_EQ(Loaded().itemsUnlocked.at(1), "größe");
}

TEST(Saving, WhatNobodyHasSavedIsSavedWhenTheGameRestsOrEnds) {
  Holder::Init();
  Saved::LevelsPlayed = 3;
  World::SetPaused(true);
  EXPECT_EQ(Loaded().LevelsPlayed, 3);
  Saved::LevelsPlayed = 4;
  World::Quit();
  EXPECT_EQ(Loaded().LevelsPlayed, 4);
}

TEST(Saving, NothingIsSavedThatWasNotLoaded) {
  PlayerStateScriptObj rich;
  rich.CoinBalance = 99'000;
  RecordFile::Save(PlayerFile(), rich);
  // Nothing was loaded yet, so this call must not put the starting values over the rich record.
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
  // The second move must not bring the old 5 back over the newer 9.
  Saved::GamePlayCount = 9;
  Saved::UpdateGameDataFromPlayerState();
  EXPECT_EQ(Saved::GamePlayCount, 9);
}

TEST(Saving, MoneyStaysWithinItsLimits) {
  // Starts at -1, so that the 0 below proves that the listener was called.
  int shown = -1;
  Saved::CoinBalance.changed.Add([&](int coins) { shown = coins; });
  Saved::CoinBalance = -50;
  EXPECT_EQ(shown, 0);
  Saved::CoinBalance = INT_MAX - 10;
  // The sum would pass INT_MAX by 240, so it stops at the limit.
  Saved::CoinBalance += 250;
  EXPECT_EQ(shown, INT_MAX);
}

}  // namespace
