/*
 * Plays a small clip through a VideoPlayer and compares what is seen, heard and told by its events
 * with the expected course. Time moves by stepped frames, so an expected position is the sum of
 * the steps played. The fixture joins the player's events into one string, which lets a single
 * comparison check their order and number.
 */
#include "engine/video/video_player.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "engine/audio/audio.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"
#include "engine/ui/image.h"
#include "tests/support/data.h"

using namespace engine;

namespace {

// Two seconds of 20 pictures each, 64 x 48: first red, then blue; a steady tone.
const std::string clip = TestData("red-then-blue.mp4");

void Frame(double seconds) {
  World::Step(seconds);
  World::EndFrame();
}

// The colour of the picture's middle.
std::string Colour(const VideoPlayer& player) {
  // Row 24, column 32 of a picture 64 wide, four bytes to a pixel, red first and blue third.
  // Limits instead of exact values leave room for what video coding does to a colour.
  Pixels pixels = player.Picture()->Read();
  const std::uint8_t* middle = &pixels.rgba[(24 * 64 + 32) * 4];
  return middle[0] > 200 && middle[2] < 60 ? "red" : middle[2] > 200 && middle[0] < 60 ? "blue" : "other";
}

bool IsHeard() {
  return std::ranges::any_of(Audio::Heard(), [](int sample) { return std::abs(sample) > 1000; });
}

class VideoPlayerTest : public testing::Test {
 protected:
  VideoPlayer* player = Object::Make("video")->Add<VideoPlayer>();
  std::string story;
  void SetUp() override {
    player->prepared.Add([this] { story += "prepared "; });
    player->ended.Add([this] { story += "ended "; });
    player->failed.Add([this](const std::string& reason) { story += reason; });
  }
};

TEST_F(VideoPlayerTest, PlaysPicturesAndSoundToTheEnd) {
  player->source = clip;
  auto preparing = player->Prepare();
  EXPECT_FALSE(player->IsPrepared());
  Frame(0.1);
  ASSERT_TRUE(player->IsPrepared());
  EXPECT_TRUE(preparing->Done());
  EXPECT_EQ(player->Length(), 2);
  EXPECT_EQ(Colour(*player), "red") << "the first picture is there before it plays";
  player->Play();
  // Played time runs 0.5, 0.9, then 1.1, just past the change of colour at 1. The paused frames
  // add nothing. 0.5 more gives 1.6, and the last 0.45 would reach 2.05, beyond the length of 2,
  // which ends it.
  Frame(0.5);
  Frame(0.4);
  EXPECT_EQ(Colour(*player), "red");
  EXPECT_TRUE(IsHeard());
  Frame(0.2);
  EXPECT_EQ(Colour(*player), "blue");
  player->Pause();
  Frame(0.1);
  Frame(0.1);
  EXPECT_FALSE(IsHeard());
  EXPECT_NEAR(player->Position(), 1.1, 0.01);
  player->Play();
  Frame(0.5);
  EXPECT_EQ(story, "prepared ");
  Frame(0.45);
  EXPECT_EQ(story, "prepared ended ");
  EXPECT_FALSE(player->IsPlaying());
  EXPECT_EQ(player->Position(), 0);
  player->Play();
  Frame(0.1);
  EXPECT_EQ(Colour(*player), "red");
}

TEST_F(VideoPlayerTest, LoopsAndPlaysByItself) {
  auto* screen = player->GetObject()->Add<Picture>();
  player->GetObject()->SetActive(false);
  player->source = "file://" + clip;
  player->loop = player->playOnStart = true;
  player->GetObject()->SetActive(true);
  // 4.6 seconds pass; two rounds of the clip take 4 of them, and a position near 0.5 leaves one
  // frame of 0.1 for preparing.
  for (int i = 0; i < 46; ++i) Frame(0.1);
  EXPECT_EQ(story, "prepared ended ended ");
  EXPECT_EQ(screen->GetTexture(), player->Picture());
  EXPECT_NEAR(player->Position(), 0.5, 0.02);
  EXPECT_EQ(Colour(*player), "red");
  EXPECT_TRUE(IsHeard());
}

TEST_F(VideoPlayerTest, TakesWebAddresses) {
  // The answer takes 0.2 seconds, so the player still waits after one frame of 0.1 and plays after
  // the second.
  Http::Fake("https://videos.example/*", {.body = *Files::ReadText(clip), .delay = 0.2});
  player->source = "https://videos.example/look.mp4";
  player->Play();
  Frame(0.1);
  EXPECT_FALSE(player->IsPlaying());
  Frame(0.1);
  EXPECT_TRUE(player->IsPlaying());
  player->source = "https://elsewhere.example/look.mp4";
  player->Prepare();
  Frame(0.1);
  EXPECT_EQ(story, "prepared the network is not used");
}

TEST_F(VideoPlayerTest, ReportsWhatCannotBeShownAtOnce) {
  player->source = "videos/none.mp4";
  player->Prepare();
  Frame(0.01);
  EXPECT_EQ(std::exchange(story, ""), "there is no such file");
  // A list that would lead to another file.
  const std::string list = Places::Temporary() + "/list.mp4";
  Files::Write(list, "ffconcat version 1.0\nfile '" + clip + "'\n");
  player->source = list;
  player->Prepare();
  Frame(0.01);
  EXPECT_TRUE(story.starts_with("it is no video")) << story;
  EXPECT_FALSE(player->IsPrepared());
}

// Damaged files are refused or played as far as they go; the sanitizers watch.
TEST_F(VideoPlayerTest, DamagedFilesDoNoHarm) {
  const Bytes whole = *Files::Read(clip);
  player->source = Places::Temporary() + "/damaged.mp4";
  // The fixed seed spoils the files alike in each run. Unsigned numbers wrap round, and the lowest
  // 8 bits are dropped because they repeat soonest in such a sequence.
  unsigned chance = 7;
  auto next = [&] { return (chance = chance * 1664525 + 1013904223) >> 8; };
  for (int i = 0; i < 60; ++i) {
    Bytes damaged = whole;
    // One file in four is also cut short, perhaps to nothing, hence the check for empty below.
    if (i % 4 == 0) damaged.resize(next() % whole.size());
    for (int flips = 0; flips < 20; ++flips)
      if (!damaged.empty()) damaged[next() % damaged.size()] = static_cast<std::uint8_t>(next());
    Files::Write(player->source, damaged);
    player->Play();
    for (int frame = 0; frame < 6; ++frame) Frame(0.5);
  }
}

}  // namespace
