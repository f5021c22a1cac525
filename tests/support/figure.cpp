/*
 * Makes a character model and dresses it by running its own routine while frames pass. An unknown
 * model name ends in a PlayerError.
 */
#include "tests/support/figure.h"

#include "engine/testing/player.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;

CharacterModel& DressedFigure(const std::string& model, const std::vector<std::string>& items) {
  GameDataManager::Init();
  CharacterModel* figure = CharacterModel::Make(model, nullptr);
  if (!figure) throw PlayerError("there is no model " + model);
  PutOn(*figure, items);
  return *figure;
}

void PutOn(CharacterModel& figure, const std::vector<std::string>& items) {
  const RoutineHandle dressing = figure.StartRoutine(figure.Wear(items));
  // Wear only advances as frames run, so the wait both drives the routine and ends with it.
  Player::WaitFor([&] { return !dressing.IsRunning(); });
}
