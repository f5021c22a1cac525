// Tables that the remote configuration may replace.
#include <nlohmann/json.hpp>
#include <stdexcept>

#include "engine/core/log.h"
#include "game/foundation/constants/built_in_tables.h"
#include "game/gamedata/tables/static_tables.h"
#include "game/persistence/saved.h"

using engine::Json;

namespace {

bool IsVersus(GameMode mode) { return mode == GameMode::Multiplayer; }

// The version of a table that was taken; only a higher one is noted.
void Note(float& version, float taken) {
  // The number never goes down, but it does not decide whether a table is taken: with 3 noted, a
  // table of version 2 still replaces the old one, and the number stays 3.
  if (taken > version) version = taken;
}

// Runs a parser over a text. It changes nothing until all of the table was read.
template <class Parse>
void Take(const char* name, const std::string& text, Parse parse) {
  // The one place where errors of these tables end: text that is no JSON, a value that is no
  // object, and whatever the parser throws. The parser may therefore simply throw, and callers get
  // no sign of failure but the log.
  try {
    Json table = engine::ParseJson(text);
    if (!table.is_object()) throw engine::JsonError("it is no JSON object");
    parse(table);
  } catch (const std::exception& error) {
    engine::LogError("QORV_ERROR: {}: {}", name, text);
    engine::LogError("QORV_ERROR: {}: {}", name, error.what());
  }
}

// A table of factors without any would leave levels without coins or scores.
std::vector<float> Factors(const Json& table, const char* key) {
  // Must be called inside Take, which catches the exception. As it throws before the caller
  // assigns, the factors in force stay.
  std::vector<float> factors = BuiltInTables::GetFloatList(table, key);
  if (factors.empty()) throw engine::JsonError(fmt::format("it has no \"{}\"", key));
  return factors;
}

}  // namespace

void TakeCoinMultipliers(const std::string& text, GameMode mode) {
  Take("ParseCoinMultiplierData", text, [mode](const Json& table) {
    // Of gives versus its own tables and all other modes those of single player. IsVersus below
    // splits the saved versions in the same way, so table and version belong together.
    StaticTables::Get().Of(mode).coinMultipliers = Factors(table, "coin_multiplier_per_level");
    Note(IsVersus(mode) ? Saved::MultiplayerCoinMultiplierDataVersion : Saved::CoinMultiplierDataVersion,
         BuiltInTables::GetJsonVersion(table));
  });
}

void TakeScoreMultipliers(const std::string& text, GameMode mode) {
  Take("ParseScoreMultiplierData", text, [mode](const Json& table) {
    StaticTables::Get().Of(mode).scoreMultipliers = Factors(table, "score_multiplier_per_level");
    Note(IsVersus(mode) ? Saved::MultiplayerScoreMultiplierDataVersion : Saved::ScoreMultiplierDataVersion,
         BuiltInTables::GetJsonVersion(table));
  });
}

void TakeTaggedItems(const std::string& text, GameMode mode) {
  Take("ParseOutfitCategory", text, [mode](const Json& table) {
    // All three lists are read into locals before the first one is moved. If reading "Relevant"
    // throws, the new "Hot" list has not yet replaced the old one, and the three stay from the
    // same table.
    auto hot = BuiltInTables::GetStringList(table, "Hot");
    auto perfect = BuiltInTables::GetStringList(table, "Perfect");
    auto relevant = BuiltInTables::GetStringList(table, "Relevant");
    LevelTables& tables = StaticTables::Get().Of(mode);
    tables.hot = std::move(hot);
    tables.perfect = std::move(perfect);
    tables.relevant = std::move(relevant);
    Note(IsVersus(mode) ? Saved::MultiplayerOutfitCategoryDataVersion : Saved::OutfitCategoryDataVersion,
         BuiltInTables::GetJsonVersion(table));
  });
}

// Replaces the whole order, and positions that were worked out before may then mean other levels.
// Only the single-player order has a version that is noted.
void TakeLevelOrder(const std::string& text, GameMode mode) {
  Take("ParseLevelOrder", text, [mode](const Json& table) {
    StaticTables::Get().Of(mode).order = BuiltInTables::GetIntList(table, "event_no");
    if (!IsVersus(mode)) Note(Saved::SinglePlayerLevelOrderDataVersion, BuiltInTables::GetJsonVersion(table));
  });
}

// Headers are replaced without noting a version, for either mode.
void TakeHeaders(const std::string& text, GameMode mode) {
  Take("ParseEventHeader", text, [mode](const Json& table) {
    StaticTables::Get().Of(mode).headers = BuiltInTables::GetIntList(table, "header_no");
  });
}

void GameDataManager::OverwriteCoinMultiplierData(const std::string& text, GameMode mode) {
  // Other modes are turned away here, since Of would let them overwrite the single-player factors.
  if (mode == GameMode::SinglePlayer || mode == GameMode::Multiplayer) TakeCoinMultipliers(text, mode);
}
void GameDataManager::OverwriteScoreMultiplierData(const std::string& text, bool isSinglePlayer) {
  TakeScoreMultipliers(text, isSinglePlayer ? GameMode::SinglePlayer : GameMode::Multiplayer);
}
void GameDataManager::OverwriteOutfitCategory(const std::string& text, bool isSinglePlayer) {
  TakeTaggedItems(text, isSinglePlayer ? GameMode::SinglePlayer : GameMode::Multiplayer);
}

// Keeps the text next to the factors read from it, for BotScoreData. The text is stored last, so
// it changes only when the factors were good. Capturing it by reference is enough, as Take runs
// the parser before it returns.
void GameDataManager::OverwriteMultiplayerBotScoreControllerData(const std::string& text) {
  Take("ParseBotScoreData", text, [&text](const Json& table) {
    StaticTables::Get().botScores = Factors(table, "bot_score_controller");
    StaticTables::Get().botScoreData = text;
  });
}

// FromJSON takes the raw text, so this goes through Guard and not through Take. The version is
// read back from the costs just stored, which is why the assignment has to come first.
void GameDataManager::OverwriteItemCostDataV2(const std::string& text) {
  engine::Guard("QORV_ERROR: locked_item_data", [&] {
    StaticTables::Get().itemCosts = LockedItemCurrecyData::FromJSON(text);
    Note(Saved::LockItemCoinDataVersion, ItemCostData().version);
  });
}

const std::string& GameDataManager::BotScoreData() { return StaticTables::Get().botScoreData; }
const LockedItemCurrecyData& GameDataManager::ItemCostData() { return StaticTables::Get().itemCosts; }
