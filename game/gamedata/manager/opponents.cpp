// Whom the player meets in a versus level.
#include <algorithm>
#include <map>

#include "engine/core/log.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/draw_bag.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"

namespace {

// A row for each item, once.
std::vector<Table> Rows(const std::vector<std::string>& items) {
  // The first occurrence keeps its place: a, b, a becomes rows for a and b.
  std::vector<Table> rows;
  for (const std::string& item : items)
    if (std::ranges::find(rows, item, &Table::label) == rows.end()) rows.emplace_back(item);
  return rows;
}

// The level whose opponents count, in its mode.
std::pair<GameMode, int> OpponentsLevel() {
  // Modes without a case of their own fall back on the multiplayer event.
  switch (CurrentLevel::mode) {
    case GameMode::SpecialEvents: return {GameMode::SpecialEvents, GameDatas::SpecialEventID};
    case GameMode::SpecialChallenge: return {GameMode::SpecialChallenge, GameDatas::SpecialChallengeID};
    default: return {GameMode::Multiplayer, GameDatas::MultiPlayerEventID};
  }
}

}  // namespace

namespace Qorv {

void GameManager::InitBotBestScores(int) {
  constexpr int kLooks = 3;
  // Static, so a level that is played again goes on with the same bag instead of starting a new
  // one.
  static std::map<int, DrawBag> bags;  // by the number of the level

  std::vector<std::vector<std::string>> looks;
  std::vector<std::string> makeOver;
  auto [mode, level] = OpponentsLevel();
  if (const LevelSource* source = LevelSource::Of(mode)) {
    looks = source->GetBotScoresList(level);
    makeOver = source->GetMakeOverLook(level);
  }
  // The bag is asked for one of three looks however many the level has, and the remainder fits the
  // number to the list: with two looks, index 2 gives look 0.
  int index = bags[QorvFireBaseEvents::CurrentLevel()].Next(kLooks);
  engine::LogInfo("BotLook Count{}", index);
  // The test for an empty list also keeps the remainder from dividing by 0. Both looks are
  // assigned in any case, so nothing of the last opponent stays.
  GameDatas::BotLook[0] = looks.empty() ? std::vector<Table>() : Rows(looks[index % looks.size()]);
  GameDatas::MakeoverLook = Rows(makeOver);
}

}  // namespace Qorv
