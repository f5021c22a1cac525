/*
 * Reads a chapter's levels bundle completely in the constructor, then answers from memory. The
 * record comes first because it names the other assets; the chapter's own tables, the order of
 * play and the levels file follow, and GatherRows joins it all into one table. Later lookups go by
 * hasOwnLevels_ either to the chapter's tables or to those of the regular levels.
 */
#include "game/timed_modes/content/levels_data.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/core/random.h"
#include "engine/core/text.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;
using MyGame::Category;
using Texts = std::vector<std::string>;

namespace TimedModes {

std::string NeededText(Bundle& bundle, const std::string& asset) {
  // Assets are looked up in lower case, while the error keeps the spelling of the record.
  auto text = bundle.GetText(Lower(asset));
  if (!text) throw std::runtime_error(fmt::format("\"{}\" is missing", asset));
  return std::move(*text);
}

// --- Reading ---

LevelsData::LevelsData(std::unique_ptr<Bundle> bundle, const std::string& recordName, bool hasOwnLevels,
                       Dialect dialect)
    : LevelsRecord(FromJson<LevelsRecord>(NeededText(*bundle, recordName))),
      bundle_(std::move(bundle)),
      hasOwnLevels_(hasOwnLevels) {
  // The parameter has been moved from by now and is null; everything below must go through
  // bundle_.
  if (hasOwnLevels) {
    for (const std::string& file : outfitDataLayerFiles) loadOutfitData(file);
    loadHotAndPerfect();
    bundlesOfLevels_ = AssetBundleLevelInfo::InitLevelInfoData(
        NeededText(*bundle_, specialEventAssetBundleLevelInfoDataFile));
    if (!hairPurchaseData.empty()) Guard(" Special event handler ", [this] { loadHairPurchaseData(); });
  }
  loadSpecialEventLevelOrder();
  if (!levlsInfo.empty()) parseLevelsInfoFile(dialect);
  if (!coinMultiplier.empty()) parseMultiplerFile();
  // Has to be last: Mode() and getActualLevel() depend on what the levels file has just set.
  GatherRows();
}

Json LevelsData::File(const std::string& name) const { return ParseJson(NeededText(*bundle_, name)); }

void LevelsData::loadOutfitData(const std::string& file) {
  const std::string name = Lower(file);
  // Two file names lead to Beach, and the later one replaces the earlier. A file whose name is no
  // category is passed over without an error.
  if (auto category = name == "swim" || name == "beachwear" ? Category::Beach : ValueOf<Category>(name))
    outfits_[*category] = FromJson<OutfitDatas>(NeededText(*bundle_, file));
}

void LevelsData::loadHotAndPerfect() {
  const Json file = File(hotAndPerfect);
  for (const char* tag : {"Hot", "Perfect"}) tagged_[tag] = file.at(tag).get<Texts>();
  // Hot and Perfect must be in the file, Relevant may be absent. An entry that is not a string is
  // kept as an empty one, so that those after it keep their positions.
  Texts& relevant = tagged_["Relevant"];
  if (auto list = file.find("Relevant"); list != file.end() && list->is_array())
    for (const Json& ids : *list) relevant.push_back(ids.is_string() ? ids.get<std::string>() : "");
}

void LevelsData::loadHairPurchaseData() {
  const Json file = File(hairPurchaseData);
  for (const char* list : {"hairIds", "type", "videoCount", "currencyType", "currencyAmount"})
    hair_[list] = file.at(list).get<Texts>();
}

void LevelsData::loadSpecialEventLevelOrder() {
  specialeventLevelOrder.clear();
  ReadJson(specialeventLevelOrder, File(specialEventLevelOrderFile).at("event_no"));
  // An empty order means the order of the list. The key itself must exist, since at() throws
  // without it.
  if (specialeventLevelOrder.empty())
    for (const ChapterLevel& level : levels) specialeventLevelOrder.push_back(level.id);
  if (specialeventLevelOrder.empty()) throw std::runtime_error("it has no levels");
  // Checked here so that each id in the order can be found by Level later on.
  for (int id : specialeventLevelOrder)
    if (!Level(id)) throw std::runtime_error(fmt::format("its order names level {}, which it lacks", id));
}

void LevelsData::parseLevelsInfoFile(Dialect dialect) {
  const Json file = File(levlsInfo);
  for (int number = 1; ChapterLevel & level : levels) {
    // Entries go by position from "1", not by id: the first level reads "1". A missing entry
    // becomes an empty object, whose empty mode makes the level versus under isVersusUnlessSP and
    // single player otherwise.
    const Json entry = file.value(std::to_string(number++), Json::object());
    const std::string mode = entry.value("Mode", "");
    level.isVersus = dialect.isVersusUnlessSP ? mode != "SP" : mode == "MP";
    if (entry.contains("ActualLevel")) ReadJson(level.actualLevel, entry["ActualLevel"]);
    for (const auto& [key, items] : entry.items())
      if (auto category = ValueOf<Category>(key); category && *category <= dialect.lastFiltered)
        level.outfitsRequired[*category] = items.get<Texts>();
  }
}

void LevelsData::parseMultiplerFile() {
  const auto factors = File(coinMultiplier).value("coin_multiplier_per_level", std::vector<float>());
  // Once this file is read, the default of 15 no longer holds: with three factors for five levels,
  // the last two get 0.
  for (std::size_t i = 0; i < levels.size(); ++i)
    levels[i].CoinsMultipler = i < factors.size() ? factors[i] : 0;
}

void LevelsData::GatherRows() {
  EventsContestScriptableObject own;
  own.InitOutfitInfo(m_specialEventsContest.eventDataList);
  std::vector<EventData> rows;
  for (const ChapterLevel& level : levels) {
    // Own rows are found by the level's id, regular ones by actualLevel less one, so regular level
    // 12 is looked up as 11.
    const EventData* row = hasOwnLevels_
                               ? own.Find(level.id)
                               : GameDataManager::EventsContest(level.Mode()).Find(level.getActualLevel());
    if (!row || !getAssetBundleInfo(level))
      throw std::runtime_error(fmt::format("no table knows its level {}", level.id));
    // The row is copied before its id is changed; the regular table keeps its own number.
    rows.emplace_back(*row).id = level.id;
  }
  table.InitOutfitInfo(std::move(rows));
}

// --- Answers ---

const ChapterLevel* LevelsData::Level(int id) const {
  // The pointer leads into levels and holds only as long as that list is left unchanged.
  auto found = std::ranges::find(levels, id, &ChapterLevel::id);
  return found == levels.end() ? nullptr : &*found;
}

Sprite* LevelsData::Picture(const std::string& name) const {
  return name.empty() ? nullptr : bundle_->GetSprite(Lower(name)).Get();
}

std::shared_ptr<Completion> LevelsData::UnpackHeader(int id) const {
  const ChapterLevel* level = Level(id);
  return level ? bundle_->Unpack(Lower(level->eventHeaderBg)) : nullptr;
}

Texts LevelsData::TaggedItems(const ChapterLevel& level, const std::string& tag) const {
  if (!hasOwnLevels_)
    return GameDataManager::GetTaggedItemsForLevel(level.getActualLevel(), level.Mode(), tag);
  // An unknown tag falls back to Relevant, which loadHotAndPerfect creates even when the file has
  // none, so at() finds it.
  return GameDataManager::SplitTaggedItems(tagged_.at(tagged_.contains(tag) ? tag : "Relevant"), level.id);
}

Texts LevelsData::Requests(const ChapterLevel& level) const {
  if (!hasOwnLevels_) {
    const CustomerRequestConfig* regular = Qorv::GameManager::customerRequestConfig;
    return regular ? regular->GetCustomerRequest(level.getActualLevel(), level.Mode()) : Texts();
  }
  const auto* entry = customerRequests.customerRequestData_SE.GetCustomerRequest(level.id);
  return entry ? entry->requests : Texts();
}

const AssetBundleLevelInfoData* LevelsData::getAssetBundleInfo(const ChapterLevel& level) const {
  // Own bundle entries count from 1, so id 0 asks for 1. The regular lookup takes actualLevel as
  // it is, without the subtraction used for the event rows.
  return hasOwnLevels_ ? AssetBundleLevelInfo::Find(bundlesOfLevels_, level.id + 1)
                       : AssetBundleLevelInfo::GetLevelInfoData(level.actualLevel, level.Mode());
}

OutfitDatas* LevelsData::getOutfitData(Category category) {
  auto found = outfits_.find(category);
  return found == outfits_.end() ? nullptr : &found->second;
}

std::vector<Table>* LevelsData::GetSourceTable(Category category) {
  auto found = std::ranges::find(m_inventoryConfigAll, category, &InventoryConfig::category);
  return found == m_inventoryConfigAll.end() ? nullptr : &found->tables;
}

Texts LevelsData::GetHairPurchaseData(int itemId, const std::string& tag) const {
  const auto ids = hair_.find("hairIds"), values = hair_.find(tag);
  if (ids == hair_.end() || values == hair_.end() || values == ids) return {};
  // The lists run in parallel: if the hair is third in hairIds, the third text of the tag is
  // taken, and "1,2" gives two values. A hair that is not listed yields the list's size, which the
  // next check turns into an empty answer.
  const std::size_t place = std::ranges::find(ids->second, std::to_string(itemId)) - ids->second.begin();
  if (place >= std::min(ids->second.size(), values->second.size())) return {};
  return Split(values->second[place], ',');
}

// Both ends belong to the draw, hence the one added: a range of 2 to 5 calls Range(2, 6).
int LevelsData::GetRandomSkintone() const { return Random::Range(skintoneRange.x, skintoneRange.y + 1); }
int LevelsData::GetRandomInnerWear() const { return Random::Range(innerwearRange.x, innerwearRange.y + 1); }

}  // namespace TimedModes
