#pragma once
// The levels of one chapter, out of its levels bundle. A level's id is its place in `levels`.
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/bundles/bundle.h"
#include "game/gamedata/items/outfit_datas.h"
#include "game/gamedata/levels/customer_requests.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/levels/level_table.h"
#include "game/gamedata/look/default_looks.h"
#include "game/persistence/player/inventory.h"

namespace TimedModes {

struct ChapterLevel {
  int id = 0;
  std::string eventHeaderBg, eventHeaderInfoBg;  // its header, and its poster
  int actualLevel = 0;                           // the number of the regular level that it is made of, from 1
  float CoinsMultipler = 15;
  // From the levels file.
  bool isVersus = false;
  std::map<MyGame::Category, std::vector<std::string>> outfitsRequired;  // a tray shows only these

  GameMode Mode() const { return isVersus ? GameMode::Multiplayer : GameMode::SinglePlayer; }
  int getActualLevel() const { return actualLevel - 1; }
};
DESCRIBE(ChapterLevel, id, eventHeaderBg, eventHeaderInfoBg, actualLevel, CoinsMultipler)

struct CustomerRequestConfigSpecialEvents {
  CustomerRequestConfig::CustomerRequestData customerRequestData_SE;
};
DESCRIBE(CustomerRequestConfigSpecialEvents, customerRequestData_SE)

// The bundle's table of contents. Its texts name other assets of the bundle.
struct LevelsRecord {
  std::vector<ChapterLevel> levels;
  std::string levlsInfo, coinMultiplier;  // may be left out
  std::string specialEventLevelOrderFile;
  std::string eventDesInfoBg;  // the picture of the chapter's info panel
  // Of a chapter with levels of its own.
  EventDataCollection m_specialEventsContest;
  std::vector<std::string> outfitDataLayerFiles;  // each named after its category
  std::string hotAndPerfect, specialEventAssetBundleLevelInfoDataFile, hairPurchaseData;
  CustomerRequestConfigSpecialEvents customerRequests;
  std::vector<InventoryConfig> m_inventoryConfigAll;
  NumberRange skintoneRange, innerwearRange;
};
DESCRIBE(LevelsRecord, levels, levlsInfo, coinMultiplier, specialEventLevelOrderFile, eventDesInfoBg,
         m_specialEventsContest, outfitDataLayerFiles, hotAndPerfect,
         specialEventAssetBundleLevelInfoDataFile, hairPurchaseData, customerRequests, m_inventoryConfigAll,
         skintoneRange, innerwearRange)

// The text of an asset that has to be there; throws otherwise.
std::string NeededText(engine::Bundle& bundle, const std::string& asset);

class LevelsData : public LevelsRecord {
 public:
  // How a mode writes its levels file.
  struct Dialect {
    bool isVersusUnlessSP = false;                                 // else: only "MP" is versus
    MyGame::Category lastFiltered = MyGame::Category::Wheelchair;  // later categories have no outfit filter
  };
  // Reads everything, and keeps the bundle for its pictures. Throws when anything is missing or does not fit.
  LevelsData(std::unique_ptr<engine::Bundle> bundle, const std::string& recordName, bool hasOwnLevels,
             Dialect dialect);

  std::vector<int> specialeventLevelOrder;  // ids, in the order of play
  // Every level under its id: its own row, or a copy of that of the regular level that it is made of.
  EventsContestScriptableObject table;

  int Count() const { return static_cast<int>(specialeventLevelOrder.size()); }
  // Null for an id that no level has.
  const ChapterLevel* Level(int id) const;
  engine::Sprite* Picture(const std::string& name) const;
  // Unpacks a level's header beside the frames. Null when there is nothing to wait for.
  std::shared_ptr<engine::Completion> UnpackHeader(int id) const;

  // What a customer wants and needs: from the chapter's own tables, or from those of the regular level.
  std::vector<std::string> TaggedItems(const ChapterLevel& level, const std::string& tag) const;
  std::vector<std::string> Requests(const ChapterLevel& level) const;
  const AssetBundleLevelInfoData* getAssetBundleInfo(const ChapterLevel& level) const;

  // Null where the regular ones count.
  OutfitDatas* getOutfitData(MyGame::Category category);
  std::vector<Table>* GetSourceTable(MyGame::Category category);
  // By "type", "videoCount", "currencyType" or "currencyAmount"; empty for a hair that is not listed.
  std::vector<std::string> GetHairPurchaseData(int itemId, const std::string& tag) const;
  int GetRandomSkintone() const;
  int GetRandomInnerWear() const;

 private:
  using TextLists = std::map<std::string, std::vector<std::string>>;
  engine::Json File(const std::string& name) const;
  void loadOutfitData(const std::string& file);
  void loadHotAndPerfect();
  void loadHairPurchaseData();
  void loadSpecialEventLevelOrder();
  void parseLevelsInfoFile(Dialect dialect);
  void parseMultiplerFile();
  void GatherRows();

  std::unique_ptr<engine::Bundle> bundle_;
  bool hasOwnLevels_;
  std::map<MyGame::Category, OutfitDatas> outfits_;
  TextLists tagged_, hair_;
  std::vector<AssetBundleLevelInfoData> bundlesOfLevels_;
};

}  // namespace TimedModes
