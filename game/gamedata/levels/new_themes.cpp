/*
 * Answers which levels count as new, and finds the pictures and texts of themes and level cards.
 * Initalize gathers the level ids of all themes into two static lists that isNewThemeLevel reads,
 * so it has to run before that check and again when themesDataList changes. The lookups by name or
 * number scan their object's list and give an empty text when nothing fits. Report names and cards
 * also depend on the level or mode held in CurrentLevel.
 */
#include "game/gamedata/levels/new_themes.h"

#include <algorithm>

#include "game/foundation/levels/level_source.h"
#include "game/gamedata/tables/game_data_manager.h"

namespace {

void Append(std::vector<int>& all, const std::vector<int>& more) {
  all.insert(all.end(), more.begin(), more.end());
}

// In the list of the mode; only the regular modes have new levels.
bool Holds(const std::vector<int>& singlePlayer, const std::vector<int>& versus, GameMode gameMode,
           int index) {
  if (gameMode != GameMode::SinglePlayer && gameMode != GameMode::Multiplayer) return false;
  const std::vector<int>& levels = gameMode == GameMode::Multiplayer ? versus : singlePlayer;
  return std::ranges::find(levels, index) != levels.end();
}

// The spelling follows no rule that code could derive: FlowerPower gets an underscore,
// WeddingBells does not, and Fall becomes fall_22.
constexpr std::pair<std::string_view, const char*> kReportNames[] = {
    {"SnowyBeginnings", "snowybeginnings"},
    {"Halloween", "halloween"},
    {"Nautical", "nautical"},
    {"HappyNewYear2023", "happynewyear2023"},
    {"Fall", "fall_22"},
    {"FlowerPower", "flower_power"},
    {"MerryChristmas", "merrychristmas"},
    {"WinterWonderland", "winterwonderland"},
    {"WinOverCancer", "winovercancer"},
    {"BlackHistoryMonth", "blackhistorymonth"},
    {"WeddingBells", "weddingbells"},
    {"RioCarnival", "riocarnival"}};

}  // namespace

void NewThemeLevelsSO::Initalize() {
  // The lists are static and Append only adds, so without clearing, a second call would double
  // every id.
  newThemeLevels_SP.clear();
  newThemeLevels_MP.clear();
  for (const NewThemeData& theme : themesDataList) {
    Append(newThemeLevels_SP, theme.single_player_levels);
    Append(newThemeLevels_MP, theme.multi_player_levels);
  }
}

bool NewThemeLevelsSO::isNewThemeLevel(GameMode gameMode, int index) {
  return Holds(newThemeLevels_SP, newThemeLevels_MP, gameMode, index);
}
bool NewThemeLevelsSO::IsNewLevelOfThisVersion(GameMode gameMode, int index) const {
  // Reads this object's own lists, so it does not depend on Initalize.
  return Holds(NewLevels_CurrentVersion_SP, NewLevels_CurrentVersion_MP, gameMode, index);
}

const NewThemeLevelsSO::NewThemeData* NewThemeLevelsSO::Find(const std::string& name) const {
  auto theme = std::ranges::find_if(
      themesDataList, [&](const NewThemeData& theme) { return engine::NameOf(theme.themeName) == name; });
  return theme == themesDataList.end() ? nullptr : &*theme;
}
std::string NewThemeLevelsSO::GetThemeBG(const std::string& selectedThemeName) const {
  const NewThemeData* theme = Find(selectedThemeName);
  return theme ? theme->themeBG : "";
}
std::string NewThemeLevelsSO::GetLocalizeKey(const std::string& selectedThemeName) const {
  const NewThemeData* theme = Find(selectedThemeName);
  return theme ? theme->LocalizedKey : "";
}

std::string NewThemeLevelsSO::GetThemeNameForFirebaseEvent() {
  const std::string& theme = GameDataManager::EventsContest(CurrentLevel::mode).EventType(CurrentLevel::id);
  for (auto [name, reported] : kReportNames)
    if (name == theme) return reported;
  return "";
}

const LevelCardsSO::LevelCardsData* LevelCardsSO::Find(int levelnumber) const {
  auto card = std::ranges::find_if(levelCardsDataList, [&](const LevelCardsData& card) {
    // Level 5 of two modes may have a card each, so the mode decides. Under SpecialEvents the
    // card's mode is ignored, and the first card with the number wins.
    return card.levelNumber == levelnumber &&
           (card.gameMode == CurrentLevel::mode || CurrentLevel::mode == GameMode::SpecialEvents);
  });
  return card == levelCardsDataList.end() ? nullptr : &*card;
}
std::string LevelCardsSO::GetThemeBG(int levelnumber) const {
  const LevelCardsData* card = Find(levelnumber);
  return card ? card->levelCardImage : "";
}
std::string LevelCardsSO::GetPlacement(int levelnumber) const {
  const LevelCardsData* card = Find(levelnumber);
  return card ? card->placement : "";
}
