/*
 * These tests check how pictures of finished looks are named, stored and cleaned up. A test sets
 * the current level, mode and score, which are shared globals, puts bytes into the submitted
 * picture and asks for it to be kept; the file writer then does the storing. What counts in the
 * end is which files lie in the mode's profile folder.
 */
#include "game/results/pictures/picture_files.h"

#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/files/file_writer.h"
#include "engine/files/files.h"
#include "engine/testing/playtest.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/profile_folders.h"
#include "game/gamedata/state/game_datas.h"
#include "tests/support/kills.h"

using namespace engine;

// The middle number is the stars, a tenth of the score with halves going to the even number: 85
// gives 8, 95 gives 10. A mode of NONE shares the folder of SinglePlayer.
TEST(LookPictures, AreNamedByModeLevelAndStars) {
  Playtest game;
  const struct {
    GameMode mode;
    float score;
    const char* path;
  } cases[] = {{GameMode::SinglePlayer, 85, "/Profile/SinglePlayer/MVLB_12_8_12.png.bytes"},
               {GameMode::Multiplayer, 95, "/Profile/MultiPlayer/MVLB_12_10_12.png.bytes"},
               {GameMode::NONE, 0, "/Profile/SinglePlayer/MVLB_12_0_12.png.bytes"}};
  CurrentLevel::id = 12;
  for (const auto& [mode, score, path] : cases) {
    CurrentLevel::mode = mode;
    GameDatas::myCurrentScore = score;
    EXPECT_EQ(LookPictures::creationName(), Places::Persistent() + path);
    EXPECT_TRUE(Files::Exists(ProfilePath(mode)));
  }
}

TEST(LookPictures, WaitForRoomOnAFullStorage) {
  Playtest game;
  const std::string folder = ProfilePath(GameMode::SinglePlayer);
  Files::DeleteFolder(folder);
  LookPictures::submitted = std::make_shared<const Bytes>(3, 7);
  const auto submit = [](int level, int freeStorage) {
    CurrentLevel::id = level;
    Device::Facts().freeStorage = freeStorage;
    LookPictures::KeepSubmitted();
  };
  const auto save = [] { FileWriter::Step(); };
  submit(1, 20);
  save();
  EXPECT_TRUE(Files::List(folder, "*.bytes").empty());
  // The waiting picture must hold its own share of the bytes, or clearing this pointer would lose
  // it before there is room.
  LookPictures::submitted = nullptr;  // the next level has begun
  Device::Facts().freeStorage = 500;
  save();
  EXPECT_EQ(Files::List(folder, "*.bytes").size(), 1u);

  LookPictures::submitted = std::make_shared<const Bytes>(3, 7);
  submit(2, 20);
  submit(3, 20);
  // Looks 2 and 3 are still waiting when 4 finds room, and all three must join look 1.
  submit(4, 500);
  EXPECT_EQ(Files::List(folder, "*.bytes").size(), 4u) << "no look takes another one's place";
}

TEST(LookPictures, AKillWhileOneIsReplacedLeavesTheOldOneOrTheNewOne) {
  Playtest game;
  CurrentLevel::mode = GameMode::SinglePlayer;
  LookPictures::submitted = std::make_shared<const Bytes>(3, 7);
  LookPictures::KeepSubmitted();
  FileWriter::Finish();
  Kills kills;
  LookPictures::KeepSubmitted();
  // Each folder is the storage as a kill at some moment would leave it. The pattern takes in every
  // file, so a half-written leftover under another name fails too.
  for (const std::string& folder : kills.Folders()) {
    Places::Use(folder);
    EXPECT_EQ(Files::List(ProfilePath(GameMode::SinglePlayer), "*"),
              std::vector{LookPictures::creationName()});
  }
}

TEST(LookPictures, ADesignKeepsOnlyItsNewestPicture) {
  Playtest game;
  const std::string folder = ProfilePath(GameMode::MakeYourDress);
  const std::pair<const char*, bool> files[] = {
      {"MVLB_5_9_3.png.bytes", true}, {"MVLB_5_7_2.png.bytes", false}, {"MVLB_15_7_5.png.bytes", true},
      {"MVLB_5.png.bytes", true},     {"MVLB_x_8_5.png.bytes", true},  {"MVLB_5_7_2.png", true}};
  for (const auto& [name, stays] : files) Files::Write(folder + name, "picture");
  // The picture to keep is given with backslashes, a detour and other letter case, and must still
  // be recognised. Of the rest only 5_7_2 goes: the others belong to level 15, lack a number where
  // one is needed, or do not end in .png.bytes.
  LookPictures::DeleteExistingMYDScreenshotsForLevel(folder, 5, folder + "other\\..\\mvlb_5_9_3.PNG.bytes");
  for (const auto& [name, stays] : files) EXPECT_EQ(Files::Exists(folder + name), stays) << name;
}
