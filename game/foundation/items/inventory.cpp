/*
 * Keeps the player's progress on the items of one inventory, hands it to the item rows and saves
 * it as a single JSON string. InitConfig comes first: it loads the saved entries, gives each row
 * its entry along with the savePending flag, and saves if that flag is set. UpdateScenario brings
 * in progress from a separate JSON file, at once for initialized inventories and within InitConfig
 * for the others.
 */
#include "game/foundation/items/inventory.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/data/one_string.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "game/persistence/saved_properties.h"

using namespace engine;

namespace {

// The progress as it is saved; the short names keep the files small.
struct LocalProgression {
  int ID = 0;
  int V = 0, RV = 0, IRV = 0;  // videos: all, rewarded, interstitials
  int unlck = 0, dis = 0;      // 1: unlocked, discounted
  int FCount = 0;              // free items of the design mode
};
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
  if (localProgressionData.itemDatas.empty()) localProgressionData.itemType = category;
  // With no usable save, the flag makes SaveLocal write a first file.
  if (!LoadData()) savePending = true;
  InitTable();
  SaveLocal();
  // The exchange clears the request, so it is served once. It must follow InitTable, which gives
  // the rows their entries.
  if (std::exchange(checkForUpdate, false)) UpdateConfigTableData();
  initialized = true;
}

bool InventoryConfig::LoadData() {
  auto saved = LoadOneString(FilePath());
  if (!saved) return false;
  LocalData data;
  if (!Guard(FilePath(), [&] { data = FromJson<LocalData>(*saved); })) {
    Files::SetAside(FilePath(), "holds no progress");
    return false;
  }
  // Filled aside and moved in at the end, so a failed load leaves localProgressionData as it was.
  TableData progress{data.type, {}};
  for (const LocalProgression& item : data.datas) {
    ProgressionData& entry = *progress.GetProgressionData(item.ID, false);
    entry.isUnlocked = item.unlck == 1;
    entry.isDiscountApplied = item.dis == 1;
    entry.UpdateVideoCount(item.V, false);
    entry.UpdateVideoCountRV(item.RV, false);
    entry.UpdateVideoCountIRV(item.IRV, false);
    entry.UpdateMYDFreeItemCount(item.FCount, false);
  }
  localProgressionData = std::move(progress);
  return true;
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
  if (!savePending) return;
  LocalData data{localProgressionData.itemType, {}};
  // The values go by position, so their order must match the fields of LocalProgression; the two
  // flags become 1 or 0.
  for (const ProgressionData& entry : localProgressionData.itemDatas)
    data.datas.push_back({entry.itemId, entry.totalVideo, entry.totalVideo_RV, entry.totalVideo_IRV,
                          entry.isUnlocked, entry.isDiscountApplied, entry.mydFreeItemCount});
  // A failed write keeps the flag set, and the next SaveLocal tries again.
  savePending = !SaveOneString(FilePath(), ToJson(data));
}

void InventoryConfig::ResetLocal() {
  // The rows get null before the list that holds their entries is replaced.
  for (Table& row : tables) row.InitLocalData(nullptr, nullptr);
  localProgressionData = {category, {}};
}

void InventoryConfig::UpdateScenario() {
  for (const std::string& path : Resources::List("Inventory")) {
    auto* inventory = Resources::Get<InventoryConfig>(path);
    if (!inventory) continue;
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
      // Each entry becomes a temporary Table that only carries its state to the row with the same
      // label; labels without a row are skipped.
      Table old(entry);
      Table* row = GetTable(old.label());
      if (!row) continue;
      row->UpdateStatus(old.OLD_lockState());
      row->UpdateVideoCount(old.OLD_videoCount, true);
    }
  });
  SaveLocal();
}

// Below version 10.4, a locked item with its discount applied loses the discount and counts its
// videos from 0 again.
void InventoryConfig::HandleUpdateForRVDRelay() {
  if (SavedProperties::INSTALLED_VERSION >= 10.4f) return;
  for (Table& row : tables) {
    if (row.IsUnlocked() || !row.IsDiscountApplied()) continue;
    row.UpdateVideoCount(0, true);
    row.UpdateVideoCountInterstitial(0, true);
    row.UpdateVideoCountReward(0, true);
    row.UpdateDiscountApplied(false);
  }
  SaveLocal();
}
