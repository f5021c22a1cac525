// Where spot the difference takes part in what other parts of the game do.
#include "game/analytics/state.h"
#include "game/spot_the_difference/play/gameplay_handler.h"

namespace QorvPlugin::STD {
namespace {

[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource([](analytics::State& now) {
    if (const GameplayHandler* game = GameplayHandler::Instance.Get())
      now.differences = {.total = game->GetMaxDifference(),
                         .found = game->GetFoundCount(),
                         .lives = game->GetCurrentLives(),
                         .maxLives = LevelsConfig::Get().levelInfo.maxLives,
                         .hints = game->TotalHintUsed()};
  });
  return true;
}();

}  // namespace
}  // namespace QorvPlugin::STD
