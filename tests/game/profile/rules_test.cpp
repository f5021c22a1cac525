/*
 * Checks the album's rules without opening its screens: how scores become a count and an average,
 * which files pass as pictures, and where item art is looked for. The statistics are plain
 * arithmetic. The picture tests start a game for its storage and log.
 */
#include <gtest/gtest.h>

#include "game/foundation/constants/run_state.h"
#include "game/profile/statistics.h"
#include "game/results/pictures/resource_loader.h"
#include "tests/game/profile/album.h"

using namespace engine;

TEST(ProfileStatistics, OnlyScoredLevelsCountAndHalvesGoToTheEvenNeighbour) {
  // Zero and negative scores don't count. The average goes to the nearest whole number, with
  // halves to the even one: 9 and 8 give 8.5 and so 8, 7 and 8 give 7.5 and so 8. It stops at 10,
  // and no scores give 0.
  const struct {
    std::vector<float> scores;
    int count, average;
  } cases[] = {{{}, 0, 0},     {{0, -1}, 0, 0},       {{9, 8, 0}, 2, 8},
               {{7, 8}, 2, 8}, {{9.6f, 9.8f}, 2, 10}, {{40}, 1, 10}};
  for (const auto& [scores, count, average] : cases) {
    EXPECT_EQ(PlayedLevels::Of(scores).count, count);
    EXPECT_EQ(PlayedLevels::Of(scores).Average(), average);
  }
}

TEST(ProfilePictures, WhatIsMissingTornOrTinyIsNoPicture) {
  Playtest game;
  const std::string path = Places::Persistent() + "/look.png.bytes";
  EXPECT_TRUE(ResourceLoader::ReadProfile(path).Empty());
  EXPECT_FALSE(ResourceLoader::LoadJPG(""));
  EXPECT_EQ(game.Errors(), "");
  // Both sides must be longer than 8 pixels: 9 by 9 passes, while 8 by 200 fails on its width.
  for (const auto& [file, isPicture] :
       {std::pair{album::Png(9, 9), true}, {album::Png(8, 200), false}, {Bytes{1, 2, 3}, false}}) {
    Files::Write(path, file);
    EXPECT_EQ(!ResourceLoader::ReadProfile(path).Empty(), isPicture);
  }
  EXPECT_EQ(ResourceLoader::Load("kit/coin")->name, "coin");
  EXPECT_FALSE(ResourceLoader::Load("Hair/Nothing"));
  EXPECT_TRUE(game.HasLogged("QORV_ERROR: Hair/Nothing Load Texture failed."));
}

TEST(ProfilePictures, ItemArtIsLookedForByBodyPoseAndReadFromItsCopy) {
  Playtest game;
  RunState::CurrentModelName = "brdind_b";
  // Hair ignores the theme it is given and uses a shared body, skin keeps the model's own body,
  // and a background follows the theme.
  EXPECT_EQ(ResourceLoader::SourceOf("Hair/Hair_150", "Vintage"), "Modern/brd_a/hair/hair_150.png.bytes");
  EXPECT_EQ(ResourceLoader::SourceOf("Skintone/Skintone_2", ""),
            "Modern/brdind_b/skintone/skintone_2.png.bytes");
  EXPECT_EQ(ResourceLoader::SourceOf("BG/BG_120", "Vintage"), "Vintage/brd_a/bg/bg_120.jpg.bytes");
  EXPECT_EQ(ResourceLoader::SourceOf("Dress/Dress_612", ""), "Dress/Dress_612.png.bytes");

  // The copy's name is in lower case and without its folder, but the sprite keeps the spelling
  // that was asked for.
  const std::string copy = Places::Persistent() + "/dress_612.png.bytes";
  Files::Write(copy, "");
  EXPECT_FALSE(ResourceLoader::loadPersistantFile("Dress/Dress_612"));
  Files::Write(copy, album::Png(4, 4));
  const auto sprite = ResourceLoader::loadPersistantFile("Dress/Dress_612");
  ASSERT_TRUE(sprite);
  EXPECT_EQ(sprite->name, "Dress_612");
}
