// What the tables say about levels.
#include <algorithm>

#include "engine/core/text.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/services/player_prefs.h"
#include "game/gamedata/tables/static_tables.h"

namespace {

// Modes that answer for their own levels.
bool IsSpecial(GameMode mode) {
  // These modes must not reach StaticTables::Of by accident: it would answer for them with the
  // single-player tables.
  return mode == GameMode::SpecialEvents || mode == GameMode::SpecialChallenge ||
         mode == GameMode::MakeYourDress;
}

// The value at a position; past the end the last one.
float Clamped(const std::vector<float>& factors, int position) {
  // An empty list gives the neutral factor 1, and has to be caught before size() - 1 below, which
  // would wrap around. With factors {1, 1.5, 2}, position 7 gives 2 and position -3 gives 1.
  if (factors.empty()) return 1;
  return factors[std::clamp<std::size_t>(std::max(position, 0), 0, factors.size() - 1)];
}

// Unlike Clamped, a place outside the list on either side gives the fallback, not the nearest
// value: with three values, position 3 already gives otherwise.
template <class T>
T At(const std::vector<T>& values, int position, T otherwise) {
  return position >= 0 && position < static_cast<int>(values.size()) ? values[position] : otherwise;
}

// Versus orders hold the numbers of their levels, which are one above the ids.
int IdOf(GameMode mode, int stored) { return mode == GameMode::Multiplayer ? stored - 1 : stored; }

}  // namespace

// The design mode is not asked for a source here. It gets the single-player levels, as does a
// special mode whose source is missing or has no levels.
EventsContestScriptableObject& GameDataManager::EventsContest(GameMode mode) {
  if (mode == GameMode::SpecialEvents || mode == GameMode::SpecialChallenge)
    if (const LevelSource* source = LevelSource::Of(mode))
      if (EventsContestScriptableObject* levels = source->Levels()) return *levels;
  return StaticTables::Get().Of(mode).levels;
}

// --- Order ---

std::vector<int> GameDataManager::GetLevelOrderList(GameMode mode) {
  // Hands out a copy, so callers may change it without touching the table. A special mode without
  // a source has an empty order.
  if (!IsSpecial(mode)) return StaticTables::Get().Of(mode).order;
  const LevelSource* source = LevelSource::Of(mode);
  return source ? source->GetLevelOrder() : std::vector<int>();
}

// Positions below 0 count as the first. With the versus order {5, 3, 9}, position 1 holds 3 and
// gives level 2, and position 10 is cut to the last place and gives level 8. An empty order gives
// 0, so a caller that must tell "none" from level 0 needs GetLevelOrderIndex.
int GameDataManager::GetLevelOrder(GameMode mode, int position) {
  std::vector<int> order = GetLevelOrderList(mode);
  if (order.empty()) return 0;
  return IdOf(mode, order[std::min<std::size_t>(std::max(position, 0), order.size() - 1)]);
}

int GameDataManager::GetLevelOrderIndex(GameMode mode, int position) {
  std::vector<int> order = GetLevelOrderList(mode);
  if (position < 0 || position >= static_cast<int>(order.size())) return -1;
  return IdOf(mode, order[position]);
}

// Compares with the stored values, without IdOf: to find versus level 2, ask for 3. In the order
// {5, 3, 9} that gives position 1. Of equal values the first one counts.
int GameDataManager::GetIndexLevelOrder(GameMode mode, int value) {
  std::vector<int> order = GetLevelOrderList(mode);
  auto found = std::ranges::find(order, value);
  return found == order.end() ? -1 : static_cast<int>(found - order.begin());
}

// --- What levels pay, and how strong their opponents are ---

float GameDataManager::GetCoinMultiplierForLevel(int position, GameMode mode) {
  // Only regular modes are clamped here; a special source gets the position as it is, and a
  // missing source pays the plain factor 1.
  if (!IsSpecial(mode)) return Clamped(StaticTables::Get().Of(mode).coinMultipliers, position);
  const LevelSource* source = LevelSource::Of(mode);
  return source ? source->GetCoinMultiplier(position) : 1;
}

float GameDataManager::GetScoreMultiplier(int position, GameMode mode) {
  return IsSpecial(mode) ? 1 : Clamped(StaticTables::Get().Of(mode).scoreMultipliers, position);
}

// The level is used directly as the index into the factors. Levels beyond the table, and negative
// ones, get 0.9.
float GameDataManager::GetMultiplayerBotScoreControllerDataForLevel(int level) {
  return At(StaticTables::Get().botScores, level, 0.9f);
}

int GameDataManager::GetMultiplayerEventHeaderDataForLevel(int level) {
  return At(StaticTables::Get().versus.headers, level, 1);
}
// A negative level gives 0 here, where the versus method gives 1; a level past the end gives 1 in
// both.
int GameDataManager::GetSingleplayerEventHeaderDataForLevel(int level) {
  return level < 0 ? 0 : At(StaticTables::Get().singlePlayer.headers, level, 1);
}

// --- Items that levels favour ---

std::vector<std::string> GameDataManager::GetHotItemsForLevel(int level, GameMode mode) {
  return GetTaggedItemsForLevel(level, mode, "Hot");
}
std::vector<std::string> GameDataManager::GetPefectItemsForLevel(int level, GameMode mode) {
  return GetTaggedItemsForLevel(level, mode, "Perfect");
}
std::vector<std::string> GameDataManager::getRelevantItemsForLevel(int level, GameMode mode) {
  return GetTaggedItemsForLevel(level, mode, "Relevant");
}

std::vector<std::string> GameDataManager::GetTaggedItemsForLevel(int level, GameMode mode,
                                                                 const std::string& tag) {
  // Has to come before the lookup below, as Of would take NONE for single player and return its
  // items.
  if (mode == GameMode::NONE) return {};
  if (IsSpecial(mode)) {
    const LevelSource* source = LevelSource::Of(mode);
    return source ? source->GetTaggedItemsForLevel(level, tag) : std::vector<std::string>();
  }
  // In the regular modes each tag other than "Hot" and "Perfect", even a misspelt one, gets the
  // relevant items.
  const LevelTables& tables = StaticTables::Get().Of(mode);
  return SplitTaggedItems(tag == "Hot"       ? tables.hot
                          : tag == "Perfect" ? tables.perfect
                                             : tables.relevant,
                          level);
}

// The level id is the index of its entry. Empty pieces are dropped, so "a1, b2,," gives "a1" and
// "b2". Each item is a view into its piece and is copied into the result before the piece goes
// away.
std::vector<std::string> GameDataManager::SplitTaggedItems(const std::vector<std::string>& list, int level) {
  std::vector<std::string> items;
  if (level < 0 || level >= static_cast<int>(list.size())) return items;
  for (const std::string& piece : engine::Split(list[level], ','))
    if (std::string_view item = engine::Trim(piece); !item.empty()) items.emplace_back(item);
  return items;
}

bool GameDataManager::HasUnplayedMultiplayerMilestones() {
  return PlayerPrefsWrapper::GetInt("HasUnplayedMultiplayerMilestones", 0) == 1;
}
void GameDataManager::SetHasUnplayedMultiplayerMilestones(bool has) {
  PlayerPrefsWrapper::SetInt("HasUnplayedMultiplayerMilestones", has);
}
