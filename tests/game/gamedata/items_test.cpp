/*
 * Covers the data behind the items: prices, outfit layers, catalogue rows and the player's
 * progress. Prices come as one packed line or as remote JSON and are merged into one table. A
 * catalogue row gets its category, number and image from the item's id and writes its progress
 * into an entry owned by the inventory, so that entry has to stay where it is. Much of the rest is
 * about input that is broken, repeated or incomplete.
 */
#include <gtest/gtest.h>

#include <nlohmann/json.hpp>
#include <stdexcept>

#include "engine/data/one_string.h"
#include "engine/files/places.h"
#include "game/gamedata/items/item_price_config.h"
#include "game/gamedata/items/outfit_datas.h"
#include "game/gamedata/items/table.h"

using MyGame::Category;
using MyGame::CurrencyType;

namespace {

TEST(Prices, TravelAsOneLine) {
  // The line reads version@category|item,type,value with ; between items and % between categories.
  // Dress comes twice here: its parts are merged, the later dress_3 replaces the price of 500 with
  // 2 of the other currency, and a fourth field is dropped. The items come out ordered, dress_3
  // before dress_5.
  auto table = LockedItemCurrecyData::FromJSON(
      "2.5@dress|dress_5,1,20;dress_3,0,500%top|top_1,0,300%"
      "dress|dress_3,1,2,ignored");
  ASSERT_EQ(table.lockedItemCurrencyList.size(), 2u);
  const LockedItemCategory& third = table.Find(Category::Dress)->lockedItemCategoryList.at(0);
  EXPECT_EQ(third.itemName, "dress_3");
  EXPECT_EQ(third.currencyTypeString, "Diamond");
  EXPECT_EQ(table.ToJSON(), "2.5@dress|dress_3,1,2;dress_5,1,20%top|top_1,0,300");

  // Each lacks a part or ends with a separator that nothing follows. Such a line is refused as a
  // whole.
  for (const char* malformed :
       {"", "2", "2@", "2@dress", "2@dress|dress_1,0", "2@dress|dress_1,0,5;", "2@dress|a,0,1%"})
    EXPECT_THROW(LockedItemCurrecyData::FromJSON(malformed), std::invalid_argument) << malformed;
}

TEST(Prices, RemoteChangesNeverPileUp) {
  ItemPriceConfig config;
  std::string changes = R"({"version":3,"datas":[{"item":"dress_9","type":0,"value":100},
                                                 {"item":"top_2","type":1,"value":3}]})";
  config.OverrideRemoteData(changes);
  // The same changes again must replace the first ones, so that the table below holds each item
  // once.
  config.OverrideRemoteData(changes);
  ASSERT_TRUE(config.GetItemCost(Category::Dress, "dress_9"));
  EXPECT_EQ(config.GetItemCost(Category::Dress, "dress_9")->currencyValue, 100);
  EXPECT_EQ(config.ItemCurrecyData().ToJSON(), "0@dress|dress_9,0,100%top|top_2,1,3");
  // Item names are matched with their case, and an unknown one gives null.
  EXPECT_EQ(config.GetItemCost(Category::Dress, "Dress_9"), nullptr);
  // Text that cannot be parsed leaves the earlier changes in force.
  config.OverrideRemoteData("no JSON");
  EXPECT_TRUE(config.GetItemCost(Category::Top, "top_2"));

  // The last changes count from the start of the next run on.
  engine::SaveOneString(engine::Places::Persistent() + "/itemPriceRemoteData.bin", changes);
  ItemPriceConfig next;
  next.LoadData();
  EXPECT_TRUE(next.GetItemCost(Category::Top, "top_2"));
}

TEST(Outfits, FollowTheChangesOfTools) {
  // The model brd_a is listed twice. Reading and updating both take the first entry, so the second
  // keeps its 9, and the new brd_b brings the list to three.
  auto outfits = engine::FromJson<OutfitDatas>(R"({"outfitLayerDatas":[
      {"id":"ring_4_fullmodel","layer":7,"coordinatesList":[{"modelId":"brd_a","cordinate":{"x":1,"y":2,"z":0.5}},
                                                            {"modelId":"brd_a","cordinate":{"x":9,"y":9,"z":9}}]}]})");
  OutfitInfo* ring = outfits.GetOutfitInfo("ring_4_fullmodel");
  ASSERT_TRUE(ring);
  EXPECT_EQ(ring->GetID(), 4);
  EXPECT_TRUE(ring->ApplyWithMasking);
  EXPECT_EQ(ring->GetCoordinates("brd_a")->cordinate, (ItemCoordinate{1, 2, 0.5}));
  ring->AddorUpdateCordinates("brd_a", {3, 3, 1});
  ring->AddorUpdateCordinates("brd_b", {4, 4, 1});
  EXPECT_EQ(ring->coordinatesList.size(), 3u);
  EXPECT_EQ(ring->coordinatesList[1].cordinate.x, 9);

  EXPECT_EQ(outfits.GetOutfitInfo("ring_5"), nullptr);
  // The new outfit goes to the front and shifts the others, so both are looked up afresh: a place
  // remembered from before, or the miss for ring_5, would now be wrong. The old pointer ring is
  // not used after this.
  outfits.outfitLayerDatas.insert(outfits.outfitLayerDatas.begin(),
                                  {.id = "ring_5", .assetBundleName = "rings"});
  EXPECT_EQ(outfits.GetAssetBundleName("ring_5"), "rings");
  EXPECT_EQ(outfits.GetOutfitInfo("ring_4_fullmodel")->layer, 7);
  outfits.Update("ring_5", "hand");
  // An empty layer name does not overwrite the one already set.
  outfits.Update("ring_5", "");
  EXPECT_EQ(outfits.GetOutfitInfo("ring_5")->layerName, "hand");
}

TEST(CatalogueRows, FollowFromTheItemsId) {
  struct Case {
    const char* id;
    Category category;
    int index;
    const char* image;
  };
  // Beach items are called swim, in the id and in the image path. What follows the number is left
  // out of the path, and an id without a number counts as 0.
  for (auto [id, category, index, image] : {Case{"dress_12", Category::Dress, 12, "dress/dress_12"},
                                            {"swim_3", Category::Beach, 3, "swim/swim_3"},
                                            {"ring_4_fullmodel", Category::Ring, 4, "ring/ring_4"},
                                            {"crown", Category::Crown, 0, "crown/crown_0"}}) {
    Table row(id);
    EXPECT_EQ(row.Category, category) << id;
    EXPECT_EQ(row.Index(), index) << id;
    EXPECT_EQ(row.GetImagePath(), image);
  }
}

TEST(CatalogueRows, WriteIntoTheProgressOfTheirInventory) {
  TableData inventory;
  bool hasChanged = false;
  Table row("dress_12");
  EXPECT_EQ(row.MYDFreeItemCount(), 2);
  row.UpdateStatus(true);  // bound to nothing yet
  EXPECT_FALSE(row.IsUnlocked());

  row.InitLocalData(inventory.GetProgressionData(12, false), &hasChanged);
  // Adds 300 more entries after the row was bound to its own. If the inventory moved its entries
  // while growing, the row would write into memory that is gone.
  for (int other = 100; other < 400; ++other) inventory.GetProgressionData(other, false);
  row.UpdateDiscountApplied(true);
  // The discount is no part of the saved progress, so it does not mark the inventory as changed.
  EXPECT_FALSE(hasChanged);
  row.UpdateVideoCount(2, false);
  // Counts are added up: twice 2 makes the 4 expected below.
  row.UpdateVideoCount(2, false);
  row.UpdateStatus("unlocked");
  EXPECT_TRUE(hasChanged);
  EXPECT_EQ(inventory.itemDatas.front().totalVideo, 4);
  EXPECT_TRUE(inventory.itemDatas.front().isUnlocked);
  // Any text but the exact "unlocked" locks the row again. Were the text taken as a bool, it would
  // be a non-null pointer and so unlock it.
  row.UpdateStatus("Unlocked");
  EXPECT_FALSE(row.IsUnlocked());
}

TEST(CatalogueRows, AnEntryWithoutARequiredKeyChangesNothing) {
  Table row("dress_1");
  // The row must not take over the new label before the missing key is noticed.
  EXPECT_THROW(row.UpdateTableData(engine::ParseJson(R"({"Label":"dress_2","Status":"locked"})")),
               engine::JsonError);
  EXPECT_EQ(row.label(), "dress_1");
}

TEST(Progress, CountsOnlyGrowByWhatIsGiven) {
  TableProgression progress;
  // With true as its last argument GetData just looks, and adds no entry for an item it does not
  // find.
  EXPECT_EQ(progress.GetData(Category::Top, 5, true), nullptr);
  EXPECT_TRUE(progress.tableDatas.empty());
  progress.AddOrUpdateVideoCount(Category::Top, "top_5", 4, 4, 4);
  // The number 5 and the name top_5 mean the same entry. Adding 0 leaves the total at 4, the 3
  // replaces the second count, and -1 leaves the third untouched.
  progress.AddOrUpdateVideoCount(Category::Top, 5, 0, 3, -1);
  const ProgressionData& top = *progress.GetData(Category::Top, 5, true);
  EXPECT_EQ(std::tuple(top.totalVideo, top.totalVideo_RV, top.totalVideo_IRV), std::tuple(4, 3, 4));
}

}  // namespace
