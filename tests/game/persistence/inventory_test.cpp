/*
 * Checks how the progress of a category's items is kept in its own file between runs. A test
 * builds the same three crowns anew for each start, lets InitConfig read the file, changes items
 * through GetTable and writes them with SaveLocal. What one inventory writes, the next must find,
 * and the file is the only link between them. Writes may still be waiting in the FileWriter, so
 * they are finished before a file is read, deleted or replaced by hand. The last test takes over
 * the older JSON file and applies a step that depends on the installed version.
 */
#include "game/persistence/player/inventory.h"

#include <gtest/gtest.h>

#include "engine/data/one_string.h"
#include "engine/files/file_writer.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "game/persistence/saved.h"

using namespace engine;

namespace {

std::string File() { return Places::Persistent() + "/Inventory/hats.bin"; }
// Shares its name with the saved values. Before :: a function is not considered, so
// Saved::INSTALLED_VERSION still reaches those.
std::string Saved() {
  FileWriter::Finish();
  return LoadOneString(File()).value_or("none");
}

// A category with three items, as a new start of the game finds it.
InventoryConfig Started() {
  InventoryConfig inventory;
  // The numbers leave a gap, so that an ID taken from the place in the list would differ from the
  // 5 in crown_5.
  for (const char* label : {"crown_1", "crown_2", "crown_5"}) inventory.tables.emplace_back(label);
  inventory.inventoryFileName = "hats";
  inventory.category = MyGame::Category::Crown;
  return inventory;
}

TEST(Inventory, ProgressSurvivesARestart) {
  InventoryConfig first = Started();
  first.InitConfig();
  EXPECT_EQ(Saved(), R"({"type":16,"datas":[]})");
  first.GetTable("crown_5")->UpdateStatus(true);
  first.GetTable("crown_2")->UpdateVideoCount(2, false);
  first.SaveLocal();
  EXPECT_NE(Saved().find(R"({"ID":5,"V":0,"RV":0,"IRV":0,"unlck":1,"dis":0,"FCount":0})"), std::string::npos);

  InventoryConfig next = Started();
  next.InitConfig();
  EXPECT_TRUE(next.GetTable("crown_5")->IsUnlocked());
  EXPECT_EQ(next.GetTable("crown_2")->VideoCount(), 2);
  EXPECT_EQ(next.GetTable("crown_9"), nullptr);
}

TEST(Inventory, NothingIsWrittenWithoutAChange) {
  InventoryConfig inventory = Started();
  inventory.InitConfig();
  // Without this the write that InitConfig started could bring the file back after it is deleted.
  FileWriter::Finish();
  Files::Delete(File());
  inventory.SaveLocal();
  EXPECT_EQ(Saved(), "none");
  // Despite its name this changes something: the next SaveLocal writes even though no item was
  // touched.
  inventory.CanSaveLocal();
  inventory.SaveLocal();
  EXPECT_NE(Saved(), "none");
}

TEST(Inventory, CountsOfDoubledEntriesAddUpAndDamageIsSetAside) {
  // The counts add up, 2 and 1 to 3, but the state does not: the second entry's 0 leaves the crown
  // locked.
  SaveOneString(File(), R"({"type":16,"datas":[{"ID":5,"V":2,"unlck":1},{"ID":5,"V":1,"unlck":0}]})");
  InventoryConfig inventory = Started();
  inventory.InitConfig();
  EXPECT_EQ(inventory.GetTable("crown_5")->VideoCount(), 3);
  EXPECT_FALSE(inventory.GetTable("crown_5")->IsUnlocked());

  FileWriter::Finish();
  SaveOneString(File(), "no progress");
  InventoryConfig next = Started();
  next.InitConfig();
  EXPECT_TRUE(next.IsInitialized());
  EXPECT_TRUE(Files::Exists(File() + ".damaged"));
}

TEST(Inventory, AnUpdateTakesOverWhatOldVersionsKept) {
  // The old file holds the count as text and has an item, crown_77, that the category lacks and
  // that must be passed over.
  Files::Write(Places::Persistent() + "/hats.json", std::string_view(R"({
      "a": {"Label":"crown_1","Status":"unlocked","Category":"","ScoreMap":"","Character":"","VideoCount":"3"},
      "b": {"Label":"crown_77","Status":"unlocked","Category":"","ScoreMap":"","Character":""}})"));
  InventoryConfig inventory = Started();
  inventory.InitConfig();
  for (const char* label : {"crown_1", "crown_2"}) {
    inventory.GetTable(label)->UpdateVideoCount(1, true);
    inventory.GetTable(label)->UpdateDiscountApplied(true);
  }
  inventory.UpdateConfigTableData();
  EXPECT_TRUE(inventory.GetTable("crown_1")->IsUnlocked());
  // The old count replaces the 1 set above; added up it would be 4.
  EXPECT_EQ(inventory.GetTable("crown_1")->VideoCount(), 3);

  // Version 10.4 must change nothing, and 10.3 clears the count and the discount of a locked item.
  // The newer version is tried first, because nothing would be left to clear after the older one.
  Saved::INSTALLED_VERSION = 10.4f;
  inventory.HandleUpdateForRVDRelay();
  EXPECT_EQ(inventory.GetTable("crown_2")->VideoCount(), 1);
  Saved::INSTALLED_VERSION = 10.3f;
  inventory.HandleUpdateForRVDRelay();
  EXPECT_EQ(inventory.GetTable("crown_2")->VideoCount(), 0);
  EXPECT_FALSE(inventory.GetTable("crown_2")->IsDiscountApplied());
  EXPECT_EQ(inventory.GetTable("crown_1")->VideoCount(), 3) << "it is unlocked already";
}

}  // namespace
