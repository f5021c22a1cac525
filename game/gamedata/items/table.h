#pragma once
// A row of the catalogue: one item of a category, and the player's progress with it.
#include <string>
#include <string_view>

#include "engine/core/json.h"
#include "game/gamedata/items/progression.h"

class Table {
 public:
  Table() = default;
  // A row that knows its item only: opponents' looks are lists of these.
  explicit Table(std::string label);
  explicit Table(const char* label) : Table(std::string(label)) {}
  // A row of the old catalogue files. A missing key throws JsonError.
  explicit Table(const engine::Json& entry);
  void UpdateTableData(const engine::Json& entry);
  // Works out everything that follows from the item's id. Run it after a row was read.
  void SetPaths();

  // --- The item ---
  const std::string& label() const { return m_label; }          // "dress_12"
  const std::string& scoreMap() const { return m_scoreMap; }    // the id under which unlocks look for it
  const std::string& eventName() const { return m_category; }   // theme
  const std::string& character() const { return m_character; }  // the models that it fits
  const std::string& assetBundleTag() const { return m_assetBundleTag; }
  const std::string& placement() const { return m_placement; }
  const std::string& recycleFrom() const { return m_recycledFrom; }
  bool IsRecycledItem() const { return !m_recycledFrom.empty(); }
  const std::string& OLD_lockState() const { return m_status; }
  int OLD_videoCount = 0;
  int Index() const { return index; }  // item number
  MyGame::Category Category = MyGame::Category::Dress;
  MyGame::SubCategory GetSubCategory = MyGame::SubCategory::Modern;
  const std::string& GetThumbnailPath() const { return thumbNailPath; }  // "dress_thumb/dress_thumb_12"
  const std::string& GetImagePath() const { return imagePath; }          // "dress/dress_12"

  // --- The player's progress. A row that is bound to no entry reads as a new item; changes to it are lost
  // --- Binds the row to an entry of its inventory, and to the mark that the inventory has something to save.
  void InitLocalData(ProgressionData* data, bool* savePending);
  bool IsUnlocked() const { return Progress().isUnlocked; }
  bool IsDiscountApplied() const { return Progress().isDiscountApplied; }
  int VideoCount() const { return Progress().totalVideo; }
  int VideoCount_Rewarded() const { return Progress().totalVideo_RV; }
  int VideoCount_Interstitial() const { return Progress().totalVideo_IRV; }
  int MYDFreeItemCount() const { return tableData ? tableData->mydFreeItemCount : 2; }
  // "unlocked", in lower case, unlocks; any other text locks.
  void UpdateStatus(const std::string& unlock);
  void UpdateStatus(const char* unlock) { UpdateStatus(std::string(unlock)); }
  void UpdateStatus(bool unlock);
  // Each adds to its count, or replaces it.
  void UpdateVideoCount(int count, bool overrideValue);
  void UpdateVideoCountReward(int count, bool overrideValue);
  void UpdateVideoCountInterstitial(int count, bool overrideValue);
  // These two wait for the next save that has another reason.
  void UpdateDiscountApplied(bool value);
  void UpdateMYDFreeItemCount(int more);
  // Takes over what the player's record knows about the item.
  void UpdateFromProgressionData(const TableProgression& player);

  // By item number alone.
  int CompareTo(const Table* compare) const;
  bool Equals(const Table* other) const { return other && index == other->index; }

  // "dress" and 12 of "dress_12". No number is 0, with an error in the log.
  static std::string GetItemName(std::string_view itemId);
  static int GetIntId(std::string_view itemId);
  static std::string InitThumbnailPath(const std::string& item, int itemId);
  static std::string InitImagePath(const std::string& item, int itemId);

 private:
  friend const engine::TypeInfo& DescribeType(const Table*);
  const ProgressionData& Progress() const;
  void Changed();

  std::string m_label, m_status, m_category, m_scoreMap, m_character, m_assetBundleTag, m_layerName,
      m_placement, m_recycledFrom;
  ProgressionData* tableData = nullptr;
  bool* savePending = nullptr;
  int index = 0;
  std::string thumbNailPath, imagePath;
};
DESCRIBE_DECLARED(Table)
