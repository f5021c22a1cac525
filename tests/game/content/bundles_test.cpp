/*
 * Checks how bundles are chosen, compared, named, copied, loaded and dropped. The first three
 * tests need no running game, while the others use the ShippedBundles fixture and are skipped when
 * the content is not built. Those drive coroutines on the one AssetBundleAPIBehaviour instance and
 * let frames pass until they end. Success is read in two places: IsAssetBundleCached tells what is
 * held in memory, and the file at PathInStorage tells what lies on disk. Several tests start a
 * routine without waiting for it, because what happens to work that is under way is the thing they
 * check.
 */
#include <gtest/gtest.h>

#include "engine/data/one_string.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/settings/settings.h"
#include "engine/testing/playtest.h"
#include "game/content/asset_bundle_api.h"
#include "game/content/content_server.h"
#include "game/content/local_bundles.h"
#include "game/content/move_content.h"
#include "game/content/owners.h"
#include "game/content/streaming_assets.h"
#include "game/foundation/levels/level_source.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/timed_modes/content/stored_bundle.h"

using namespace engine;

namespace {

// The level names the dress bundle twice and the expected text has it once, so duplicates must
// fall away. The last argument adds catalogue bundles: Dress and BG get catalog_bundle, while
// Skintone gets nothing at all. BG also leaves out modern_default_bg although the level lists it.
TEST(Bundles, EachCanvasChoosesItsOwn) {
  const std::vector<std::string> level{"modern_brd_a_dress_a", "modern_brd_a_top_a", "modern_default_bg",
                                       "catalog_bundle", "modern_brd_a_dress_a"};
  auto chosen = [&](ItemCanvas canvas) {
    std::string names;
    // A space follows each name, so the comparison covers the order of the names as well as their
    // number.
    for (const auto& name : AssetBundleAPIBehaviour::ChooseBundles(canvas, level, {"catalog_bundle"}))
      names += name + " ";
    return names;
  };
  EXPECT_EQ(chosen(ItemCanvas::Dress), "modern_brd_a_dress_a catalog_bundle ");
  EXPECT_EQ(chosen(ItemCanvas::BG), "catalog_bundle ");
  EXPECT_EQ(chosen(ItemCanvas::Skintone), "");
}

// What counts is the second field: "other" goes from 2 to 9 and is reported, while "same" keeps
// its 1 and is not, although its third field changed from "1" to "2". "gone" is missing from the
// new list and is not reported either.
TEST(Bundles, AnUpdateNamesWhatIsNewOrDifferent) {
  AssetBundleInfoJSON before{{{"same", 1, "1"}, {"other", 2, "1"}, {"gone", 3, "1"}}};
  AssetBundleInfoJSON now{{{"same", 1, "2"}, {"other", 9, "2"}, {"new", 4, "2"}}};
  EXPECT_EQ(ChangedBundles(before, now), (std::vector<std::string>{"other", "new"}));
}

TEST(Bundles, NoneTakesThePlaceOfAnythingElse) {
  // An empty path is the refusal. Refused are names with a dot, an unknown folder, a known folder
  // with nothing behind it, a way up out of a folder, and bare words such as "cloud". IsPlainName
  // has to refuse the same names, so that both ways into storage agree.
  for (const char* name : {"", ".", "PlayerState.bin", "a/b", "eventheaders/", "aistylist/../a", "aistylist",
                           "cached_videos", "cloud", "eventheaders", "push"}) {
    EXPECT_EQ(LocalBundles::PathInStorage(name), "") << name;
    EXPECT_FALSE(TimedModes::StoredBundle::IsPlainName(name)) << name;
  }
  // "cloud" and "push" are refused on their own but allowed beneath eventheaders/ and aistylist/,
  // where they cannot meet an entry of the same name at the top of the storage.
  for (const char* name : {"modern_brd_a-2", "eventheaders/cloud", "aistylist/push"})
    EXPECT_EQ(LocalBundles::PathInStorage(name), Places::Persistent() + "/" + name);
}

// With the content that the build made.
class ShippedBundles : public testing::Test {
 protected:
  // GTEST_SKIP in SetUp keeps the test body from running as well, so the tests may use the shipped
  // lists without checking for them.
  void SetUp() override {
    if (Places::Shipped("resources/AssetPackList.json").empty()) GTEST_SKIP() << "the content is not built";
  }
  // Returns once the routine no longer runs, which says nothing about whether it succeeded.
  // Callers therefore check the cache, the files or the callbacks themselves.
  void Run(Routine routine) {
    auto handle = Content().StartRoutine(std::move(routine));
    game.WaitFor([&] { return !handle.IsRunning(); });
  }
  static AssetBundleAPIBehaviour& Content() { return AssetBundleAPIBehaviour::Instance(); }

  Playtest game;
};

TEST_F(ShippedBundles, TheStartCopiesThemAndDropsThoseOfAnotherVersion) {
  const std::string name = AssetPackListClass::Shipped().list_to_stream.front();
  const std::string outdated = AssetPackListClass::Shipped().list_to_download.front();
  // The storage is made to look as an earlier version left it: a bundle that this version only
  // offers for download, and a saved list that names it. Both have to be there before the
  // Preloader is loaded, because its start does the moving.
  Files::Write(LocalBundles::PathInStorage(outdated), "of the version before");
  SaveOneString(Places::Persistent() + "/BundleInfoJSON_Android.bin",
                ToJson(AssetBundleInfoJSON{{{outdated, 1, "1"}}}));
  game.Load("Preloader");
  game.WaitFor([] { return Settings::GetInt("CONTENT_MOVED") == MoveContent::IS_MOVED; }, 30);
  EXPECT_TRUE(Files::Exists(LocalBundles::PathInStorage(name)));
  EXPECT_FALSE(LocalBundles::IsBundleIsAvailable(outdated));
  // The setting CONTENT_MOVED is left alone here, so the status must also take the files into
  // account: one missing copy is enough for it not to be IS_MOVED.
  Files::Delete(LocalBundles::PathInStorage(name));
  EXPECT_NE(MoveContent::GetAssetBundleMoveStatus(), MoveContent::IS_MOVED);
}

TEST_F(ShippedBundles, ADamagedCopyDoesNotHideTheOneThatShips) {
  const std::string name = AssetPackListClass::Shipped().list_to_stream.front();
  Bytes copy = *Files::Read(LocalBundles::Find(name));
  // Flipping one bit in the middle keeps the size as it was, so only a check of the contents can
  // tell this copy from a good one.
  copy[copy.size() / 2] ^= 1;
  Files::Write(LocalBundles::PathInStorage(name), copy);
  // The load has to succeed from the shipped file and remove the damaged copy, which would
  // otherwise be met again at the next load.
  Run(Content().LoadCatalogBundle(ItemCanvas::Dress, name));
  EXPECT_TRUE(Content().IsAssetBundleCached(ItemCanvas::Dress, name));
  EXPECT_FALSE(Files::Exists(LocalBundles::PathInStorage(name)));
}

TEST_F(ShippedBundles, CanBeCopiedWithAVersion) {
  const std::string name = AssetPackListClass::Shipped().list_to_stream.front();
  StreamingAssetsBundleLoader::Result result;
  Run(StreamingAssetsBundleLoader::Load(name, result));
  ASSERT_TRUE(result.HasBundle());
  StreamingAssetsBundleLoader::CacheToPersistentData(name, 7, result.bytes);
  // The version is kept in a setting under the bundle's own name. Once it reads 7 the file must be
  // complete, as the next check compares it byte for byte.
  game.WaitFor([&] { return Settings::GetInt(name) == 7; });
  EXPECT_EQ(Files::Read(LocalBundles::PathInStorage(name)), result.bytes);
  // The path leads to a file that exists, as SetUp has found, so the refusal comes from the name.
  // The result still holds the bundle of the first load, so this also shows that a failed load
  // empties it.
  Run(StreamingAssetsBundleLoader::Load("../resources/AssetPackList.json", result));
  EXPECT_FALSE(result.HasBundle());
}

TEST_F(ShippedBundles, ALevelFindsItsItemsAndGivesThemBack) {
  AssetBundleLevelInfo::Load();
  // The id counts from 0, so it means the level that GetLevelInfoData is asked for as 1 below. The
  // item picked from that level's bundle is thus one that has been cached beforehand.
  CurrentLevel::id = 0;
  Run(Content().PreCacheBundlesForLevel(ItemCanvas::Dress | ItemCanvas::Shoes, GameMode::SinglePlayer));
  EXPECT_TRUE(Content().IsPreCachingDone);

  const auto& bundles = AssetBundleLevelInfo::GetLevelInfoData(1, GameMode::SinglePlayer)->assetBundleList;
  auto dresses = Bundle::Open(
      LocalBundles::Find(AssetBundleAPIBehaviour::ChooseBundles(ItemCanvas::Dress, bundles, {}).at(0)));
  std::string item;
  // Picks the last plain dress, leaving out back pieces and names with '@'. The folder "dress/"
  // has 6 characters, so "dress/dress_12.png" becomes "dress_12".
  for (const std::string& path : dresses->Assets())
    if (path.starts_with("dress/") && path.find("_back") == path.npos && path.find('@') == path.npos)
      item = path.substr(6, path.rfind('.') - 6);

  Ref<Sprite> piece, thumb;
  Run(Content().GetContentPiece(ItemCanvas::Dress, item, [&](auto sprite) { piece = sprite; }));
  // Cutting the 5 letters of "dress" from "dress_12" leaves "_12", which makes "dress_thumb_12".
  Run(Content().GetThumb(ItemCanvas::Dress, "dress_thumb" + item.substr(5),
                         [&](auto sprite) { thumb = sprite; }));
  // For an item that does not exist the callback must stay silent, yet the routine must still end,
  // or Run would not see it finish.
  for (const char* absent : {"dress_99999", "dress_0"})
    Run(Content().GetContentPiece(ItemCanvas::Dress, absent, [&](auto) { ADD_FAILURE() << absent; }));
  EXPECT_TRUE(piece);
  EXPECT_TRUE(thumb);
  Content().UnloadBundles();
  // The reference is still held here but turns empty, so a Ref does not keep a sprite alive once
  // its bundle is unloaded.
  EXPECT_FALSE(piece);
}

TEST_F(ShippedBundles, ThoseOfACanvasAreOpenedSideBySide) {
  const std::vector<std::string> names = {"catalog_orangery", "catalog_shoreline", "catalog_storybook"};
  // The same names are given as the catalogue's bundles and as the level's list, so that the
  // choice for the canvas contains all three.
  content::Ask().catalogueBundles = [&] { return names; };
  Content().currentAssetBundleLevelInfoData.assetBundleList = names;
  Content().StartRoutine(Content().LoadBundleForCanvas(ItemCanvas::Dress, false));
  // The short wait is the point of the test: all three bundles must be in the cache after about
  // two frames, which is too little if each has to wait for the one before it.
  game.Wait(2 / 60.0);
  for (const std::string& name : names) EXPECT_TRUE(Content().IsAssetBundleCached(ItemCanvas::Dress, name));
}

TEST_F(ShippedBundles, ALookUpEndsWithItsCallerAndHoldsNobodyUp) {
  const std::string name = AssetPackListClass::Shipped().list_to_stream.front();
  Component* screen = Object::Make("screen")->Add<Component>();
  // The look-up runs on the screen's component and not on Content(), so destroying the screen ends
  // it and the callback must not come.
  screen->StartRoutine(Content().GetThumb("dress_thumb_1", name, [](auto) { ADD_FAILURE(); }));
  screen->GetObject()->DestroyNow();
  // Loads the very bundle that the ended look-up had asked for. If that had left the bundle marked
  // as being loaded, this would wait for a load that nobody finishes.
  Run(Content().LoadCatalogBundle(ItemCanvas::Dress, name));
  EXPECT_TRUE(Content().IsAssetBundleCached(ItemCanvas::Dress, name));
}

TEST_F(ShippedBundles, WhatIsUnderWayDoesNotRefillAnEmptiedCache) {
  AssetBundleLevelInfo::Load();
  CurrentLevel::id = 0;
  auto precache = Content().StartRoutine(
      Content().PreCacheBundlesForLevel(ItemCanvas::Dress | ItemCanvas::BG, GameMode::SinglePlayer));
  // Had the caching already finished, emptying the cache afterwards would prove nothing.
  ASSERT_TRUE(precache.IsRunning());
  Run(Content().DelayedUnloadBundles());
  // Gives a load that escaped the stop a second to arrive and put its bundle back into the cache.
  game.Wait(1);
  EXPECT_FALSE(precache.IsRunning());
  EXPECT_FALSE(Content().IsPreCachingDone);
  for (const std::string& name : Content().currentAssetBundleLevelInfoData.assetBundleList)
    EXPECT_FALSE(Content().IsAssetBundleCached(ItemCanvas::Dress, name) ||
                 Content().IsAssetBundleCached(ItemCanvas::BG, name))
        << name;
}

TEST_F(ShippedBundles, AThumbnailThatIsStillUnpackedWhenTheLevelIsLeftDoesNotCome) {
  const std::string name = "catalog_orangery";
  // With the bundle already in the cache, the only thing left for the search below to wait for is
  // the thumbnail itself.
  Run(Content().LoadCatalogBundle(ItemCanvas::Dress, name));
  const std::vector<std::string> assets = Bundle::Open(LocalBundles::Find(name))->Assets();
  std::string thumb = *std::ranges::find_if(
      assets, [](const std::string& path) { return path.find("_thumb_") != path.npos; });
  // Reduces the path to the bare name, so "dress/dress_thumb_3.png" becomes "dress_thumb_3" in two
  // steps. Without a slash rfind gives npos, and npos + 1 is 0, which keeps the whole text.
  thumb = thumb.substr(thumb.rfind('/') + 1);
  auto search = Content().StartRoutine(
      Content().GetThumb(ItemCanvas::Dress, thumb.substr(0, thumb.find('.')), [](auto) { ADD_FAILURE(); }));
  ASSERT_TRUE(search.IsRunning());
  Content().UnloadBundles();
  game.Wait(0.1);
  EXPECT_FALSE(search.IsRunning());
}

TEST_F(ShippedBundles, TwoWhoAskAtOnceShareOneBackground) {
  const auto& shipped = AssetPackListClass::Shipped().list_to_stream;
  const std::string name =
      *std::ranges::find_if(shipped, [](auto& name) { return name.ends_with("_default_bg"); });
  const std::string file = Bundle::Open(LocalBundles::Find(name))->Assets().front();
  Ref<Sprite> first, second;
  // The first request is started and left alone, and only the second is waited for. Both must have
  // their sprite by then, and it must be the same one.
  Content().StartRoutine(Content().LoadDefaultBG(name, file, [&](auto sprite) { first = sprite; }));
  Run(Content().LoadDefaultBG(name, file, [&](auto sprite) { second = sprite; }));
  EXPECT_TRUE(first);
  EXPECT_EQ(first, second);
}

TEST_F(ShippedBundles, MissingOnesAreFetchedAFewTimesAtMost) {
  const std::string name = AssetPackListClass::Shipped().list_to_download.front();
  int requests = 0;
  std::string answer = "this is no bundle";
  // The answer is captured by reference, so changing the text further down changes what later
  // requests receive.
  Http::Fake("*" + name, [&](const HttpRequest&) {
    ++requests;
    return HttpAnswer{answer};
  });
  Run(Content().LoadCatalogBundle(ItemCanvas::Dress, name));
  EXPECT_FALSE(Content().IsAssetBundleCached(ItemCanvas::Dress, name));
  EXPECT_FALSE(Files::Exists(LocalBundles::PathInStorage(name)));
  EXPECT_LE(requests, 2);

  // Now the server sends the real bundle. The failures before must not keep the name from being
  // asked for again.
  answer = *Files::ReadText(Places::Shipped("downloads/" + name));
  Run(Content().LoadCatalogBundle(ItemCanvas::Dress, name));
  EXPECT_TRUE(Content().IsAssetBundleCached(ItemCanvas::Dress, name));
  EXPECT_TRUE(LocalBundles::IsBundleIsAvailable(name));
}

}  // namespace
