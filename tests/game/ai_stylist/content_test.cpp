// The stylist's tables, bundles and videos.
#include <gtest/gtest.h>

#include <atomic>
#include <filesystem>

#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/testing/playtest.h"
#include "game/ai_stylist/config/ai_stylist_config.h"
#include "game/ai_stylist/content/ai_asset_loader.h"
#include "game/ai_stylist/content/video_cache.h"
#include "game/ai_stylist/level/look_handler.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/content/content_server.h"
#include "game/content/owners.h"
#include "game/foundation/levels/level_source.h"
#include "tests/support/web_server.h"

using namespace engine;
using namespace Qorv::AIStylist;

namespace {

// The live table and not a copy: what a test changes here stays changed for the code that reads it
// afterwards.
auto& Entries() { return AIStylistConfigManager::Instance().multiPlayerConfig.aiVideoInfos; }

RoutineHandle Start(Routine routine) {
  return Object::Make("Caller")->Add<AIStylist2DLookHandler>()->StartRoutine(std::move(routine));
}

// A real server needs real time, which frames that are stepped by hand hardly take.
void Finish(Routine routine) {
  // At most 10000 frames, each followed by a sleep of at least a millisecond, so a stuck routine
  // gets ten seconds or more. The ASSERT below leaves this function alone, not the test that
  // called it.
  const RoutineHandle running = Start(std::move(routine));
  for (int frames = 0; running.IsRunning() && frames < 10000; ++frames) {
    Playtest::Frame(0.001);
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  ASSERT_FALSE(running.IsRunning());
}

std::string AddressOfVideo(const AIVideoInfos& level, const std::string& videoName) {
  // The callback writes into this local, so the routine has to finish before the return. If
  // nothing is found, the text stays empty.
  std::string address;
  Finish(AIAssetLoader::Instance().LoadVideo(
      level.theme, level.model, videoName, [&](const std::string& found) { address = found; }, nullptr));
  return address;
}

TEST(StylistContent, EveryLookShipsWithItsThumbnailAndVideo) {
  Playtest game;
  // Keeps the loop from passing merely because the table came out empty.
  EXPECT_GE(Entries().size(), 24u);
  for (const AIVideoInfos& level : Entries()) {
    Finish(AIAssetLoader::Instance().PreloadThumbnails(level));
    for (const AILevelInfos& look : level.aiLevelInfos) {
      for (const std::string& item : look.items)
        EXPECT_NE(AIStylist2DLookHandler::GetCategoryFromFileName(item), MyGame::Category::None) << item;
      EXPECT_TRUE(level.is2DAILook || AddressOfVideo(level, look.videoName()).starts_with("file://"));
    }
  }
  AIAssetLoader::Instance().UnloadAll();
  EXPECT_EQ(game.Errors(), "");
}

TEST(StylistContent, WhatDoesNotShipComesFromTheServerOnce) {
  Playtest game;
  AIVideoInfos& level = Entries().front();
  const std::string bundle = *Files::ReadText(Places::Shipped("aistylist/" + level.bundle()));
  // Atomic because the handler may run on a thread of the server while the test reads the count.
  std::atomic<int> requests = 0;
  WebServer server([&](const std::string& request) -> WebServer::Answer {
    ++requests;
    if (request.starts_with("GET /aistylist/spring_set ")) return {bundle};
    if (request.starts_with("GET /films/ailook_video_1_phone.mp4 ")) return {std::string(10241, 'v')};
    return {"", "404 Not Found"};
  });
  Http::useNetwork = true;
  ContentServer::AssetBundleBaseUrl() = server.address + "/";
  // The server above answers to spring_set, so the name has to be put into small letters on the
  // way.
  level._bundle = "Spring_Set";
  level.videoUrl = server.address + "/films";
  CurrentLevel::mode = GameMode::Multiplayer;
  CurrentLevel::id = level.level;
  EXPECT_EQ(content::Ask().missingLooks(), 1);

  AIAssetLoader& loader = AIAssetLoader::Instance();
  // The thumbnails are started without waiting; the frames that Finish steps for the preload carry
  // them along. Four loads then want the same bundle, and the single request shows that they share
  // it.
  int pictures = 0;
  for (const AILevelInfos& look : level.aiLevelInfos)
    Start(loader.LoadThumbnail(level.theme, level.model, look.thumbnailName(),
                               [&](Sprite* it) { pictures += !!it; }));
  Finish(loader.PreloadThumbnails(level));
  EXPECT_EQ(pictures, 3);
  EXPECT_EQ(requests, 1);
  loader.UnloadAll();
  EXPECT_GT(content::Ask().missingLooks(), 0);
  Finish(content::Ask().fetchLooks());
  EXPECT_EQ(content::Ask().missingLooks(), 0);

  const std::string cached = VideoCache::PathOf(level.theme, level.model, "ailook_video_1");
  Files::Write(cached, std::string(10240, 'v'));
  for (int again = 0; again < 2; ++again)
    EXPECT_EQ(AddressOfVideo(level, "ailook_video_1"), "file://" + cached);
  // One request had been made before the unloading, so fetching the looks and asking twice for the
  // film cost two between them.
  EXPECT_EQ(requests, 3);
  EXPECT_EQ(game.Errors(), "");
  // The server has no second film, and the answer is then its web address and not a file. The
  // names after it climb out of their folder and get no path.
  EXPECT_EQ(AddressOfVideo(level, "ailook_video_2"), level.videoUrl + "/ailook_video_2_phone.mp4");
  EXPECT_EQ(AddressOfVideo(level, "/../../elsewhere"), "");
  EXPECT_EQ(AIAssetBundleLoader::GetCachedBundlePath("../settings.json"), "");
}

TEST(StylistContent, AFullCacheGivesUpWhatWasNotPlayedForLongest) {
  Playtest game;
  auto path = [](int number) { return VideoCache::GetVideoCacheDirectory() + "/" + std::to_string(number); };
  // Six files of 0.25 MiB, 1.5 together. Number 0 is 9 hours old and number 5 is 4; the touch
  // below then makes 0 the newest.
  for (int number = 0; number < 6; ++number) {
    Files::Write(path(number), std::string(1 << 18, 'v'));
    std::filesystem::last_write_time(
        path(number), std::filesystem::file_time_type::clock::now() - std::chrono::hours(9 - number));
  }
  VideoCache::Touch(path(0));
  // Exactly at the limit nothing goes. At 1.25 the two oldest go, 1 and 2, although five files
  // would fill just that: clearing goes on below the limit.
  VideoCache::MaintainCacheSize(1.5);
  EXPECT_EQ(Files::List(VideoCache::GetVideoCacheDirectory()).size(), 6u);
  VideoCache::MaintainCacheSize(1.25);
  EXPECT_EQ(Files::List(VideoCache::GetVideoCacheDirectory()),
            (std::vector{path(0), path(3), path(4), path(5)}));
}

TEST(StylistContent, OtherLevelsOfTheThemeFollowUpwardsAndRound) {
  AIStylistConfig config;
  for (int level : {20, 3, 12, 7})
    config.aiVideoInfos.push_back({.level = level, .theme = "Beach", .aiLevelInfos = {{"ailook1"}}});
  // Has no looks, so it stands in none of the lists. Asked from here, the order starts at the
  // lowest, 3, whereas from 12 it is 20 and then round to 3 and 7.
  config.aiVideoInfos.push_back({.level = 9, .theme = "Beach"});
  config.aiVideoInfos.push_back({.level = 15, .theme = "Snow", .aiLevelInfos = {{"ailook1"}}});
  for (const auto& [current, expected] : std::map<int, std::vector<int>>{
           {12, {20, 3, 7}}, {3, {7, 12, 20}}, {9, {3, 7, 12, 20}}, {15, {}}, {99, {}}}) {
    std::vector<int> levels;
    for (const AIVideoInfos* entry : config.GetSameThemeLevels(current)) levels.push_back(entry->level);
    EXPECT_EQ(levels, expected) << current;
  }
}

TEST(StylistContent, OnlyARowThatIsWiderThanItsViewScrolls) {
  EXPECT_FALSE(StripShape::Of(3, 500).scrolls);
  EXPECT_TRUE(StripShape::Of(4, 600).scrolls);
  EXPECT_EQ(StripShape::Of(0, 600).width, 0);
}

}  // namespace
