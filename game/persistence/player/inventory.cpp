/*
 * Joins the items that ship in a category with the player's saved progress, which is held in
 * localProgressionData. InitConfig loads the file, adds the shipped entries it lacks, then hands
 * each table row its entry and the address of savePending. SaveLocal writes only while that flag
 * is set. UpdateScenario takes over progress from older versions, at once for loaded inventories
 * and by way of checkForUpdate for the others.
 */
#include "game/persistence/player/inventory.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "game/persistence/record_file.h"
#include "game/persistence/saved.h"

using namespace engine;

namespace {

// The progress as it is saved; the short names keep the files small.
struct LocalProgression {
  int ID = 0;
  int V = 0, RV = 0, IRV = 0;  // videos: all, rewarded, interstitials
  int unlck = 0, dis = 0;      // 1: unlocked, discounted
  int FCount = 0;              // free items of the design mode
};
// The member names are the keys in the file, so renaming one would lose its value from files
// already saved.
DESCRIBE(LocalProgression, ID, V, RV, IRV, unlck, dis, FCount)

struct LocalData {
  MyGame::Category type{};
  std::vector<LocalProgression> datas;
};
DESCRIBE(LocalData, type, datas)

}  // namespace

std::string InventoryConfig::FilePath() const {
  return Places::Persistent() + "/Inventory/" + inventoryFileName + ".bin";
}

void InventoryConfig::InitConfig() {
  // Without a file, the SaveLocal below writes one, also when LoadData had to take its values from
  // the save before.
  savePending = !Files::Exists(FilePath());
  LoadData();
  SaveLocal();
  // Must follow LoadData, which replaces the entries that the rows are given here.
  InitTable();
  if (std::exchange(checkForUpdate, false)) UpdateConfigTableData();
  initialized = true;
}

void InventoryConfig::LoadData() {
  LocalData data;
  // Load returns false only for a file that must not be replaced; isLocked then keeps SaveLocal
  // from writing over it.
  isLocked = !RecordFile::Load(FilePath(), data);
  TableData progress{category, {}};
  for (const LocalProgression& item : data.datas) {
    ProgressionData& entry = *progress.GetProgressionData(item.ID, false);
    entry.isUnlocked = item.unlck == 1;
    entry.isDiscountApplied = item.dis == 1;
    entry.UpdateVideoCount(CountInRange(item.V), false);
    entry.UpdateVideoCountRV(CountInRange(item.RV), false);
    entry.UpdateVideoCountIRV(CountInRange(item.IRV), false);
    entry.UpdateMYDFreeItemCount(CountInRange(item.FCount), false);
  }
  // Items that the file does not know yet are as they ship: a new free one belongs to the player at once.
  for (const ProgressionData& item : localProgressionData.itemDatas)
    if (!progress.GetProgressionData(item.itemId, true)) progress.itemDatas.push_back(item);
  localProgressionData = std::move(progress);
}

void InventoryConfig::InitTable() {
  for (Table& row : tables) {
    row.SetPaths();
    row.InitLocalData(localProgressionData.GetProgressionData(row.Index(), false), &savePending);
  }
}

Table* InventoryConfig::GetTable(const std::string& label) {
  auto found = std::ranges::find(tables, label, &Table::label);
  return found == tables.end() ? nullptr : &*found;
}

void InventoryConfig::SaveLocal() {
  if (isLocked || !std::exchange(savePending, false)) return;
  LocalData data{localProgressionData.itemType, {}};
  for (const ProgressionData& entry : localProgressionData.itemDatas)
    data.datas.push_back({entry.itemId, entry.totalVideo, entry.totalVideo_RV, entry.totalVideo_IRV,
                          entry.isUnlocked, entry.isDiscountApplied, entry.mydFreeItemCount});
  RecordFile::Save(FilePath(), data);
}

void InventoryConfig::ResetLocal() {
  // The rows let go of their entries before the assignment below replaces them.
  for (Table& row : tables) row.InitLocalData(nullptr, nullptr);
  localProgressionData = {category, {}};
}

void InventoryConfig::UpdateScenario() {
  for (const std::string& path : Resources::List("Inventory")) {
    auto* inventory = Resources::Get<InventoryConfig>(path);
    if (!inventory) continue;
    // An inventory that is not loaded has no progress to add to yet; InitConfig sees the flag and
    // takes the old file over then.
    inventory->checkForUpdate = !inventory->initialized;
    if (!inventory->initialized) continue;
    inventory->UpdateConfigTableData();
    inventory->HandleUpdateForRVDRelay();
  }
}

void InventoryConfig::UpdateConfigTableData() {
  auto text = Files::ReadText(Places::Persistent() + "/" + inventoryFileName + ".json");
  if (!text) return;
  Guard(inventoryFileName, [&] {
    const Json items = ParseJson(*text);
    for (const auto& [key, entry] : items.items()) {
      Table old(entry);
      Table* row = GetTable(old.label());
      if (!row) continue;
      // The update may run more than once: it only ever adds.
      if (old.OLD_lockState() == "unlocked") row->UpdateStatus(true);
      // With true the count is set, not added to. Old 3 and row 1 give 3; in a later run with the
      // row at 5, the 5 stays.
      row->UpdateVideoCount(std::max(old.OLD_videoCount, row->VideoCount()), true);
    }
  });
  SaveLocal();
}

void InventoryConfig::HandleUpdateForRVDRelay() {
  if (Saved::INSTALLED_VERSION >= 10.4f) return;
  for (Table& row : tables) {
    // Unlocked items keep their counts. Clearing the discount below also makes a second run skip
    // the row.
    if (row.IsUnlocked() || !row.IsDiscountApplied()) continue;
    row.UpdateVideoCount(0, true);
    row.UpdateVideoCountInterstitial(0, true);
    row.UpdateVideoCountReward(0, true);
    row.UpdateDiscountApplied(false);
  }
  SaveLocal();
}
