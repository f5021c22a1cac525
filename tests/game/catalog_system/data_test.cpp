/*
 * Checks the catalogue's data without walking through its screens: how rows are read and changed
 * by remote tables, when a catalogue may be shown, where its pictures come from and which pages
 * the carousel picks. The table tests build a small config of their own, while those on ownership
 * and pictures play the first run and then use the game's shared config. Remote values take two
 * ways: a direct override changes rows at once, and values stored in the preferences are read by
 * InitConfig.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "engine/resources/resources.h"
#include "engine/testing/playtest.h"
#include "engine/ui/image.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/catalog_system/data/progression.h"
#include "game/catalog_system/store/carousel.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/services/player_prefs.h"
#include "game/gamedata/manager/game_manager.h"
#include "tests/support/journey.h"

using namespace engine;
using MyGame::CurrencyType;

namespace {

// Two items of catalogue 1 and one of catalogue 2, each at 100, so catalogue 1 costs 200 before
// any override. InitCatalogDataInfo comes last because it needs the rows in place.
CatalogConfig Small() {
  CatalogConfig config;
  for (auto [item, id] : {std::pair("dress_2", 1), {"hair_2", 1}, {"top_3", 2}})
    config.catalogData.AddOrUpdate({.item = item, .catalogid = id, .localizationkey = item, .amount = 100});
  config.catalogData.InitCatalogDataInfo();
  return config;
}

TEST(CatalogData, RemoteTablesChangeRowsAtOnceAndCostsWithTheNextRun) {
  Playtest game;
  const std::string prices =
      R"({"currencyDatas": [{"item": "nothing_1", "amount": 5}, {"item": "hair_2", "type": 1, "amount": 3}]})";
  CatalogConfig config = Small();
  const CatalogData& data = config.catalogData;
  // The unknown item nothing_1 is passed over and does not spoil the rest of the table. With
  // hair_2 at 3 the rows of catalogue 1 add up to 100 + 3 = 103, while the actual cost stays at
  // 200 until a config is initialised again.
  EXPECT_TRUE(config.OverrideCurrencyRemoteData(prices));
  EXPECT_EQ(data.GetCatalogDataInfo("hair_2")->amountType, CurrencyType::Diamond);
  EXPECT_EQ(data.GetCatalogTotalAmount(1), 103);
  EXPECT_EQ(data.GetActualCatalogCost(1), 200);

  // An empty list, broken JSON and a bare number are all refused, and the two store entries from
  // before stay.
  for (const char* useless : {R"({"catalogDataStoreList": []})", "{", "7"})
    EXPECT_FALSE(config.OverrideStoreRemoteData(useless)) << useless;
  EXPECT_EQ(data.catalogDataStoreList.size(), 2u);
  EXPECT_TRUE(game.HasLogged("[CatalogConfig]: Data = { Error: "));

  PlayerPrefsWrapper::SetString("catalog_currency_data", prices);
  PlayerPrefsWrapper::SetString("catalog_discount", "12.5");
  PlayerPrefsWrapper::SetString("catalog_store_data",
                                R"({"catalogDataStoreList": [{"name": "b", "id": 2}]})");
  // A fresh config stands for the next run: InitConfig reads the stored texts, and now the actual
  // cost is 103 as well.
  CatalogConfig next = Small();
  next.InitConfig();
  EXPECT_EQ(next.catalogData.GetActualCatalogCost(1), 103);
  EXPECT_EQ(next.catalogData.discount, 12.5f);
  EXPECT_EQ(next.catalogData.GetCatalogBundleList(), std::vector<std::string>{"b"});
}

TEST(CatalogData, ARowWithFaultsIsKeptAndEachIsNamed) {
  Playtest game;
  // The faulty ID is logged, yet the good cells after it are still read. A missing default ID is
  // logged too.
  const auto row = CatalogDataInfo::FromCells({{"Item", "top_3"},
                                               {"Model", "bms_a"},
                                               {"CatalogID", "x"},
                                               {"AmountType", "Diamonds"},
                                               {"Amount", "4"}});
  EXPECT_EQ(row.model, MyGame::CharacterPose::bms_a);
  EXPECT_EQ(row.amountType, CurrencyType::Diamond);
  EXPECT_EQ(row.amount, 4);
  EXPECT_TRUE(game.HasLogged("Default ID is empty for item top_3"));
  EXPECT_TRUE(game.HasLogged("CatalogID Format is not correct x for item top_3"));
}

TEST(CatalogData, AnOwnedCatalogueShowsInTheFirstLevelAndGetsItsItemsAfterAnUpdate) {
  Playtest game;
  journey::PlayFirstRun(game);
  CatalogConfig& config = *Qorv::GameManager::catalogConfig;
  EXPECT_TRUE(config.IsAllBundleAvailable());
  CatalogProgress::Data().catalogDatas = {{.catalogId = 2, .isOwned = true}, {.catalogId = 3}};

  CurrentLevel::mode = GameMode::SinglePlayer;
  // In single player the first level, number 0, shows just what is owned; from level 1 on
  // catalogue 3 may appear without being owned. Multiplayer has no such limit at level 0.
  EXPECT_TRUE(config.CanShowCatalog(2, 0));
  EXPECT_FALSE(config.CanShowCatalog(3, 0));
  EXPECT_TRUE(config.CanShowCatalog(3, 1));
  CurrentLevel::mode = GameMode::Multiplayer;
  EXPECT_TRUE(config.CanShowCatalog(3, 0));

  // The switch must be set before InitConfig, which then hands the rows of an owned catalogue to
  // the player and leaves the others alone.
  CatalogConfig::UseUpdateScenario = true;
  config.InitConfig();
  for (const CatalogDataInfo& row : config.catalogData.catalogDataInfoList)
    EXPECT_EQ(row.IsOwned(), row.catalogid == 2) << row.item;
}

TEST(CatalogData, PicturesComeFromOneLoadOfTheirBundleOrFromTheDefault) {
  Playtest game;
  journey::PlayFirstRun(game);
  CatalogConfig& config = *Qorv::GameManager::catalogConfig;
  Image& image = *Object::Make("Place")->Add<Image>();
  // Nothing has loaded the bundle yet, so this call leaves the image empty. After the routines
  // below have run, the same call finds the picture at once.
  config.LoadCatalogBG(2, image);
  EXPECT_FALSE(image.GetSprite());

  std::set<std::string> come;
  auto take = [&](Sprite* sprite) { come.insert(sprite ? sprite->name : "none"); };
  // Requests start together and may finish in any order, so a set collects them. Catalogue 99 does
  // not exist and answers with a null sprite, noted as "none".
  for (int id : {2, 99}) image.StartRoutine(config.GetCatalogBG(id, take));
  image.StartRoutine(config.GetCarouselSingleImage(1, take));
  game.Wait(0.2);
  EXPECT_EQ(come, (std::set<std::string>{"bg_2", "carousel_img_orangery", "none"}));
  config.LoadCatalogBG(2, image);
  EXPECT_EQ(image.GetSprite()->name, "bg_2");

  config.UnloadBundle();
  // With the loaded bundle gone and a name that matches nothing, the default background steps in.
  config.bgBundleName = "not_here";
  config.LoadCatalogBG(2, image);
  EXPECT_EQ(image.GetSprite(), Resources::Get<Sprite>(config.defaultBg));
}

TEST(CatalogCarousel, PrefersWhatIsNotOwned) {
  using Pages = std::array<int, 3>;
  CatalogData data;
  // The index runs against the id: 15 has index 0 and comes first, 1 has index 14 and comes last.
  for (int id = 1; id <= 15; ++id) data.catalogDataStoreList.push_back({.id = id, .index = 15 - id});
  // Turns the ids still open into the list of owned ones: allBut({7}) owns 14 catalogues and
  // allBut({}) all 15.
  auto allBut = [](std::vector<int> open) {
    std::vector<int> owned;
    for (int id = 1; id <= 15; ++id)
      if (!std::ranges::count(open, id)) owned.push_back(id);
    return owned;
  };
  // With two open, 2 and 9, these come first and 1 fills the gap; with only 7 open, 1 and 2 follow
  // it. Where all are owned, the first three by index remain: 15, 14, 13.
  for (const auto& [owned, pages] : {std::pair(std::vector<int>(), Pages{11, 15, 1}),
                                     {allBut({11, 1, 6}), {11, 6, 1}},
                                     {allBut({2, 9}), {2, 9, 1}},
                                     {allBut({7}), {7, 1, 2}},
                                     {allBut({}), {15, 14, 13}}})
    EXPECT_EQ(CatalogCarouselManager::ChoosePages(owned, data), pages);

  Pages drawn = CatalogCarouselManager::ChoosePages(allBut({3, 4, 5}), data);
  // Sorting leaves the order of the three pages out of the check; it is enough that all the open
  // ones are drawn.
  std::ranges::sort(drawn);
  EXPECT_EQ(drawn, (Pages{3, 4, 5}));
}

}  // namespace
