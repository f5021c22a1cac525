#pragma once
// The items of one category, and how far the player has come with each. The progress has a file of its own,
// which is written only when something has changed.
#include <string>
#include <vector>

#include "game/gamedata/items/table.h"

struct InventoryConfig {
  // --- What ships, as the resource "Inventory/<category>" ---
  std::vector<Table> tables;
  std::string inventoryFileName;
  MyGame::Category category{};
  TableData localProgressionData;  // mostly empty

  // Loads the player's progress, once in a run. An unreadable file is set aside, and what ships counts.
  void InitConfig();
  bool IsInitialized() const { return initialized; }
  // The row of an item, "dress_12"; null when there is none.
  Table* GetTable(const std::string& label);

  // Something has changed that the next save is to write.
  void CanSaveLocal() { savePending = true; }
  // Writes the progress if something has changed.
  void SaveLocal();
  // Forgets the progress, in memory only.
  void ResetLocal();

  // After an update of the game, for all categories: takes over the progress that old versions kept in
  // another form.
  static void UpdateScenario();
  // Its two steps: unlocks and videos from the file of old versions, which stays where it is; and discounts
  // begun before version 10.4, which start anew.
  void UpdateConfigTableData();
  void HandleUpdateForRVDRelay();

 private:
  void LoadData();
  void InitTable();
  std::string FilePath() const;

  bool initialized = false, checkForUpdate = false, savePending = false;
  bool isLocked = false;  // the file can be neither read nor replaced
};
DESCRIBE(InventoryConfig, tables, inventoryFileName, category, localProgressionData)
