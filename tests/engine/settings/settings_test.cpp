/*
 * Tests the settings store through its file: values are set, saved and read again with Reload,
 * which forgets whatever was not saved. Some tests reach behind the store and spoil the file named
 * by File(), then look at what a reload recovers and what lies beside it as ".damaged". The last
 * one saves in a forked child and kills it at varying moments.
 */
#include "engine/settings/settings.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <bit>
#include <cmath>
#include <limits>

#include "engine/files/file_writer.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"

using namespace engine;

namespace {

std::string File() { return Places::Persistent() + "/settings.json"; }

TEST(Settings, KeepsTheThreeKindsApartThroughARestart) {
  Settings::SetText("name", "Zoë \"Z\"\n");
  Settings::SetInt("coins", -7);
  Settings::SetFloat("whole", 3);
  ASSERT_TRUE(Settings::Save());
  // Set after the save, so it exists only in memory and the reload must drop it.
  Settings::SetInt("lost", 1);
  Settings::Reload();
  EXPECT_EQ(Settings::GetText("name"), "Zoë \"Z\"\n");
  EXPECT_EQ(Settings::GetInt("coins", 5), -7);
  EXPECT_EQ(Settings::GetFloat("whole"), 3);
  EXPECT_EQ(Settings::GetInt("whole", 5), 5) << "another kind";
  EXPECT_EQ(Settings::GetText("none", "default"), "default");
  EXPECT_FALSE(Settings::Has("lost"));
  Settings::Delete("name");
  EXPECT_FALSE(Settings::Has("name"));
  Settings::DeleteAll();
  Settings::Save();
  Settings::Reload();
  EXPECT_FALSE(Settings::Has("coins"));
}

TEST(Settings, RealNumbersComeBackBitForBit) {
  std::uint32_t bits = 1;
  std::vector<float> values{0.1f, -0.0f, std::numeric_limits<float>::max(),
                            std::numeric_limits<float>::denorm_min()};
  while (values.size() < 20000) {
    // The unsigned product wraps at 32 bits, so every run tests the same numbers. Bit patterns
    // that are infinite or no number are skipped.
    bits = bits * 1664525 + 1013904223;
    if (float value = std::bit_cast<float>(bits); std::isfinite(value)) values.push_back(value);
  }
  for (std::size_t i = 0; i < values.size(); ++i) Settings::SetFloat(std::to_string(i), values[i]);
  // Infinity must be refused and leave the 0.1 already stored under "0", because the loop below
  // expects values[0] there.
  Settings::SetFloat("0", INFINITY);
  Settings::Save();
  Settings::Reload();
  // Bits are compared because == would take -0.0 for 0.0.
  for (std::size_t i = 0; i < values.size(); ++i)
    ASSERT_EQ(std::bit_cast<std::uint32_t>(Settings::GetFloat(std::to_string(i))),
              std::bit_cast<std::uint32_t>(values[i]));
}

TEST(Settings, AreSavedWhenTheApplicationRests) {
  Settings::SetInt("level", 3);
  // Nothing calls Save here, so the level survives the reload only if pausing wrote it.
  World::SetPaused(true);
  Settings::Reload();
  EXPECT_EQ(Settings::GetInt("level"), 3);
}

TEST(Settings, ADamagedFileIsSetAsideAndNeverOverwritten) {
  Files::Write(File(), "{\"coins\": 12");
  Settings::Reload();
  EXPECT_EQ(Settings::GetInt("coins"), 0);
  Settings::SetInt("coins", 1);
  EXPECT_TRUE(Settings::Save());
  EXPECT_EQ(Files::ReadText(File() + ".damaged"), "{\"coins\": 12");
  Settings::Reload();
  EXPECT_EQ(Settings::GetInt("coins"), 1);
}

TEST(Settings, TheSaveBeforeCountsWhenThePowerWasLostDuringTheLast) {
  for (int coins : {1, 2}) {
    Settings::SetInt("coins", coins);
    ASSERT_TRUE(Settings::Save() && FileWriter::Finish());
  }
  // Saves of 1 and then 2 are finished by now. Emptying the file loses the 2, and the 1 must come
  // back.
  Files::Write(File(), "");
  Settings::Reload();
  EXPECT_EQ(Settings::GetInt("coins"), 1);
}

TEST(Settings, ATextThatIsNoUtf8DoesNotSpoilTheOthers) {
  // The bytes 0xff and 0xfe occur nowhere in UTF-8.
  Settings::SetText("bad", "\xff\xfe");
  Settings::SetInt("good", 1);
  EXPECT_TRUE(Settings::Save());
  Settings::Reload();
  EXPECT_EQ(Settings::GetInt("good"), 1);
}

// Two values are always written together; a process that is killed while it saves must
// never leave them apart.
TEST(Settings, SurviveAKillAtAnyMoment) {
  Files::Delete(File() + ".damaged");
  int last = 0;
  for (int round = 0; round < 40; ++round) {
    int saved[2];
    ASSERT_EQ(pipe(saved), 0);
    pid_t child = fork();
    if (child == 0) {
      // The child counts on from the last number seen and never leaves this loop by itself, except
      // through _exit when the pipe fails.
      for (int i = last + 1;; ++i) {
        Settings::SetInt("a", i);
        Settings::SetText("b", std::string(5000, 'x') + std::to_string(i));
        Settings::Save();
        // The byte is sent only after the first save has returned, which is why the parent may
        // demand a number greater than last.
        if (i == last + 1 && write(saved[1], "!", 1) != 1) _exit(1);
      }
    }
    char first;
    ASSERT_EQ(read(saved[0], &first, 1), 1);
    // The wait grows from 0 to 39 * 137 = 5343 microseconds, so the kills fall at different points
    // of the saving.
    usleep(static_cast<useconds_t>(round * 137));
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    close(saved[0]);
    close(saved[1]);
    Settings::Reload();
    int a = Settings::GetInt("a");
    ASSERT_GT(a, last);
    ASSERT_EQ(Settings::GetText("b"), std::string(5000, 'x') + std::to_string(a));
    last = a;
  }
  EXPECT_FALSE(Files::Exists(File() + ".damaged"));
}

}  // namespace
