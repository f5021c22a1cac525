// Reads the built-in tables, once, at a fixed point of the start.
#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "game/foundation/constants/built_in_tables.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/tables/reward_tables.h"
#include "game/gamedata/tables/static_tables.h"

using MyGame::Category;

namespace {

std::string Text(const std::string& path) { return BuiltInTables::LoadTextAssets(path); }

// A record from a resource; what cannot be read is an error in the log and leaves the record as it is.
template <class Record>
void Read(const std::string& path, Record& record) {
  // An empty text is passed over before the parser sees it, so the record keeps what it held and
  // no parse error is raised for it.
  if (std::string text = Text(path); !text.empty())
    engine::Guard(path,
                  [&] { engine::json::Read(engine::TypeOf<Record>(), &record, std::string_view(text)); });
}

// Reads the plain list first and then moves it into the object that answers questions about
// levels. If the list cannot be read, the object is set up with an empty one.
EventsContestScriptableObject Levels(const std::string& path) {
  EventDataCollection list;
  Read(path, list);
  EventsContestScriptableObject levels;
  levels.InitOutfitInfo(std::move(list.eventDataList));
  return levels;
}

// The regular modes answer for their levels out of the tables.
class TableLevels : public LevelSource {
 public:
  // The mode is fixed for the life of the object. It decides which table answers and whether the
  // levels are single player or versus; the level number plays no part in that.
  explicit TableLevels(GameMode mode) : mode_(mode) {}
  MyGame::SubCategory GetSubCategory(int level) const override { return Table().SubCategory(level); }
  std::string EventType(int level) const override { return Table().EventType(level); }
  MyGame::LevelType GetLevelType(int level) const override { return Table().GetLevelType(level); }
  bool IsMultiplayerGame(int) const override { return mode_ == GameMode::Multiplayer; }
  bool IsLevelSinglePlayer(int) const override { return mode_ == GameMode::SinglePlayer; }
  EventsContestScriptableObject* Levels() const override { return &Table(); }
  std::string ModelId(int level) const override { return Table().ModelId(level); }
  int GetRudeDizaTimer(int level) const override { return Table().GetRudeDizaTimer(level); }
  std::vector<std::vector<std::string>> GetBotScoresList(int level) const override {
    return Table().BestScoreList(level, 1);
  }
  std::vector<std::string> GetMakeOverLook(int level) const override {
    return Table().GetMakeOverLook(level);
  }

 private:
  // Looked up anew on each call and not kept: the object then follows whatever ReadStaticTables
  // last put into the tables, and needs no table to be loaded when it is made.
  EventsContestScriptableObject& Table() const { return StaticTables::Get().Of(mode_).levels; }
  GameMode mode_;
};

// The Take functions write to StaticTables::Get() by themselves, so the parameter must be that
// same object. Each one catches its own errors: a broken table does not keep the following ones
// from being read. Those with a version also raise the number in Saved.
void ReadLevelTables(StaticTables& tables) {
  TakeCoinMultipliers(Text("CoinMultiplier/coinMultiplierDataUrl"), GameMode::SinglePlayer);
  TakeCoinMultipliers(Text("CoinMultiplier/multiplayer_coin_multiplier_url"), GameMode::Multiplayer);
  TakeScoreMultipliers(Text("ScoreMultiplier/scoreMultiplierDataUrl"), GameMode::SinglePlayer);
  TakeScoreMultipliers(Text("ScoreMultiplier/multiplayer_score_multiplier"), GameMode::Multiplayer);
  TakeTaggedItems(Text("OutFitCategory/outfit_category_data_url"), GameMode::SinglePlayer);
  TakeTaggedItems(Text("OutFitCategory/multiplayer_outfit_category"), GameMode::Multiplayer);
  TakeLevelOrder(Text("LevelOrder/single_player_level_order"), GameMode::SinglePlayer);
  TakeLevelOrder(Text("LevelOrder/multi_player_level_order"), GameMode::Multiplayer);
  TakeHeaders(Text("EventHeader/multiplayer_eventheader"), GameMode::Multiplayer);
  TakeHeaders(Text("EventHeader/singleplayer_eventheader"), GameMode::SinglePlayer);
  GameDataManager::OverwriteMultiplayerBotScoreControllerData(Text("multiplayer_bot_score_controller"));
  tables.versus.levels = Levels("EventsContest/OnlineContest");
  tables.singlePlayer.levels = Levels("EventsContest/OfflineContest");
}

// Goes through the names of the Category enum, so a new category is read without a change here,
// provided that GetCategoryName has a word for it; the word is also the name of the resource.
// Categories without a word are skipped. For the others an entry is made in the map even when the
// resource has no text.
void ReadItemTables(StaticTables& tables) {
  for (const engine::EnumName& name : engine::TypeOf<Category>().names) {
    auto category = static_cast<Category>(name.value);
    std::string word = MyGame::GameVariables::GetCategoryName(category);
    if (!word.empty()) Read("Outfit/" + word, tables.outfits[category]);
  }
  Read("Accessories_MaskingLookup", tables.accessoryMasks);
  Read("Bottoms_MaskingLookup", tables.bottomMasks);
  Read("Dresses_MaskingLookup", tables.dressMasks);
  Read("Tops_MaskingLookup", tables.topMasks);
}

// Registers a taker for each remote key, which later replaces the table that was read at the
// start. Level orders and header pictures have no key here. The opponents' factors go by another
// name than their resource, and locked_item_data is the one table that ReadStaticTables does not
// fill.
void OwnRemoteTables() {
  using Manager = GameDataManager;
  auto own = [](const char* key, std::function<void(const std::string&)> take) {
    RemoteIntake::OwnRemoteKey(key, std::move(take));
  };
  own("coinMultiplierDataUrl", [](auto& text) { TakeCoinMultipliers(text, GameMode::SinglePlayer); });
  own("multiplayer_coin_multiplier_url",
      [](auto& text) { TakeCoinMultipliers(text, GameMode::Multiplayer); });
  own("scoreMultiplierDataUrl", [](auto& text) { TakeScoreMultipliers(text, GameMode::SinglePlayer); });
  own("multiplayer_score_multiplier", [](auto& text) { TakeScoreMultipliers(text, GameMode::Multiplayer); });
  own("outfit_category_data_url", [](auto& text) { TakeTaggedItems(text, GameMode::SinglePlayer); });
  own("multiplayer_outfit_category", [](auto& text) { TakeTaggedItems(text, GameMode::Multiplayer); });
  own("bot_score_controller", Manager::OverwriteMultiplayerBotScoreControllerData);
  own("locked_item_data", Manager::OverwriteItemCostDataV2);
}

}  // namespace

// Made on the first call, which lets other static objects ask during their own construction. Until
// Init has run the tables are empty, and the lookups give their fallbacks.
StaticTables& StaticTables::Get() {
  static StaticTables tables;
  return tables;
}

// Only fills tables. Level sources and remote keys are set up in Init, so repeated reading does
// not register them again.
void ReadStaticTables() {
  StaticTables& tables = StaticTables::Get();
  ReadLevelTables(tables);
  ReadItemTables(tables);
  Read("CompanionLooks", tables.companionLooks);
}

void GameDataManager::Init() {
  static bool isLoaded = false;
  // The flag is set before anything is read, so a call that comes back here during loading returns
  // at once, with the tables only partly filled.
  if (std::exchange(isLoaded, true)) return;
  // The built-in tables have to be read before the remote keys are owned: a remote table that was
  // taken earlier would be overwritten by the one that ships.
  ReadStaticTables();

  // Static, because LevelSource is given their addresses and uses them long after Init has
  // returned.
  static TableLevels singlePlayer(GameMode::SinglePlayer), versus(GameMode::Multiplayer);
  LevelSource::Set(GameMode::SinglePlayer, &singlePlayer);
  LevelSource::Set(GameMode::Multiplayer, &versus);
  OwnRemoteTables();
  // The reward tables are not part of StaticTables. They fetch their own resources on first use,
  // so here they only need to be tied to the remote configuration.
  Qorv::EndScreenSurpriseRewardManager::InitilizeRemote();
  Qorv::IngameInterstitialRewardManager::InitilizeRemote();
  Qorv::RewardStreakManager::InitilizeRemote();
}
