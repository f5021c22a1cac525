/*
 * Reads catalogue rows from JSON, works out an item's number, category and picture paths from its
 * label, and passes the player's progress through to an entry that the row points to.
 * InitLocalData has to bind that entry before changes to progress have any effect. SetPaths has to
 * run after each change of the label or theme, because the derived fields are set nowhere else.
 */
#include "game/gamedata/items/table.h"

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/foundation/game_variables.h"

using engine::Json;
using engine::JsonError;
using MyGame::GameVariables;

namespace {

// A value that is no text reads as an empty one.
std::string Text(const Json& value) { return value.is_string() ? value.get<std::string>() : ""; }

// Only a missing key throws; a value that is there but is no text comes back empty.
std::string Need(const Json& entry, const char* key) {
  auto value = entry.find(key);
  if (value == entry.end()) throw JsonError(fmt::format("The catalogue entry has no \"{}\"", key));
  return Text(*value);
}

void TakeIfThere(const Json& entry, const char* key, std::string& value) {
  if (auto found = entry.find(key); found != entry.end()) value = Text(*found);
}

}  // namespace

Table::Table(std::string label) : m_label(std::move(label)) { SetPaths(); }

Table::Table(const Json& entry) {
  m_label = Need(entry, "Label");
  m_status = Need(entry, "Status");
  m_category = Need(entry, "Category");
  m_scoreMap = Need(entry, "ScoreMap");
  m_character = Need(entry, "Character");
  TakeIfThere(entry, "AssetBundleTag", m_assetBundleTag);
  TakeIfThere(entry, "Placement", m_placement);
  TakeIfThere(entry, "RecycledFrom", m_recycledFrom);
  std::string videos;
  TakeIfThere(entry, "VideoCount", videos);
  // The count is expected as text, such as "3". Missing or empty leaves OLD_videoCount at 0; text
  // that does not parse rejects the whole row.
  if (!videos.empty()) {
    auto count = engine::ParseNumber<int>(videos);
    if (!count) throw JsonError(fmt::format("The video count of {} is \"{}\"", m_label, videos));
    OLD_videoCount = *count;
  }
  SetPaths();
}

void Table::UpdateTableData(const Json& entry) {
  // Works on a copy, so a missing key throws before this row has changed at all. The copy also
  // carries over the progress binding and OLD_videoCount, which the entry does not supply. Without
  // "RecycledFrom" the old value stays.
  Table read = *this;
  read.m_label = Need(entry, "Label");
  read.m_status = Need(entry, "Status");
  read.m_category = Need(entry, "Category");
  read.m_scoreMap = Need(entry, "ScoreMap");
  read.m_character = Need(entry, "Character");
  read.m_assetBundleTag = Need(entry, "AssetBundleTag");
  read.m_placement = Need(entry, "Placement");
  TakeIfThere(entry, "RecycledFrom", read.m_recycledFrom);
  read.SetPaths();
  *this = std::move(read);
}

// "dress_12" gives the item "dress", the index 12 and the image path "dress/dress_12". The
// category comes from the label, but the subcategory comes from m_category, which holds the theme.
void Table::SetPaths() {
  std::string item = GetItemName(m_label);
  index = GetIntId(m_label);
  Category = GameVariables::GetCategoryByName(item);
  GetSubCategory = GameVariables::GetSubCategoryByName(m_category);
  thumbNailPath = InitThumbnailPath(item, index);
  imagePath = InitImagePath(item, index);
}

// --- Progress ---

void Table::InitLocalData(ProgressionData* data, bool* pending) {
  // The row owns neither pointer, so the entry and the flag must outlive it. Copies of the row
  // share both.
  tableData = data;
  savePending = pending;
}

const ProgressionData& Table::Progress() const {
  // Static, so the returned reference stays valid. An unbound row reads as locked with counts of 0
  // from here; MYDFreeItemCount does not come this way and gives 2.
  static const ProgressionData none;
  return tableData ? *tableData : none;
}

void Table::Changed() {
  if (savePending) *savePending = true;
}

void Table::UpdateStatus(const std::string& unlock) {
  // The text is kept even when no entry is bound. The bool overload leaves m_status alone.
  m_status = unlock;
  UpdateStatus(unlock == "unlocked");
}
void Table::UpdateStatus(bool unlock) {
  if (!tableData) return;
  tableData->isUnlocked = unlock;
  Changed();
}

void Table::UpdateVideoCount(int count, bool overrideValue) {
  if (!tableData) return;
  tableData->UpdateVideoCount(count, overrideValue);
  Changed();
}
void Table::UpdateVideoCountReward(int count, bool overrideValue) {
  if (!tableData) return;
  tableData->UpdateVideoCountRV(count, overrideValue);
  Changed();
}
void Table::UpdateVideoCountInterstitial(int count, bool overrideValue) {
  if (!tableData) return;
  tableData->UpdateVideoCountIRV(count, overrideValue);
  Changed();
}

void Table::UpdateDiscountApplied(bool value) {
  if (tableData) tableData->isDiscountApplied = value;
}
void Table::UpdateMYDFreeItemCount(int more) {
  if (tableData) tableData->UpdateMYDFreeItemCount(more, false);
}

void Table::UpdateFromProgressionData(const TableProgression& player) {
  // With returnNull true the search adds nothing, so the player's record stays as it was despite
  // the const_cast.
  const ProgressionData* known = const_cast<TableProgression&>(player).GetData(Category, index, true);
  if (!known) return;
  UpdateStatus(known->isUnlocked);
  // Counts are replaced, not added, so running this twice gives the same result. The discount and
  // the free uses are not taken over.
  UpdateVideoCount(known->totalVideo, true);
  UpdateVideoCountReward(known->totalVideo_RV, true);
  UpdateVideoCountInterstitial(known->totalVideo_IRV, true);
}

int Table::CompareTo(const Table* compare) const {
  return !compare || index == compare->index ? 0 : index < compare->index ? -1 : 1;
}

// --- Ids ---

std::string Table::GetItemName(std::string_view itemId) {
  return std::string(itemId.substr(0, itemId.find('_')));
}

// Reads between the first and the second underscore, so "dress_12" and "dress_12_b" both give 12.
int Table::GetIntId(std::string_view itemId) {
  auto start = itemId.find('_');
  if (start != itemId.npos) {
    std::string_view number = itemId.substr(start + 1);
    if (auto id = engine::ParseNumber<int>(number.substr(0, number.find('_')))) return *id;
  }
  engine::LogError("The item id \"{}\" has no number", itemId);
  return 0;
}

std::string Table::InitThumbnailPath(const std::string& item, int itemId) {
  return fmt::format("{0}_thumb/{0}_thumb_{1}", item, itemId);
}
std::string Table::InitImagePath(const std::string& item, int itemId) {
  return fmt::format("{0}/{0}_{1}", item, itemId);
}

// Only the texts are described. The index, category and paths are not, so a row filled through
// this description needs SetPaths afterwards.
DESCRIBE_HERE(Table, m_label, m_status, m_category, m_scoreMap, m_character, m_assetBundleTag, m_layerName,
              m_placement, m_recycledFrom)
