// Where the mini-games take part in what other parts of the game do.
#include "game/foundation/constants/remote_intake.h"
#include "game/mini_games/scratch_card/prize_table.h"

namespace {

[[maybe_unused]] const bool isConnected = [] {
  RemoteIntake::OwnRemoteKey("scratch_card_reward_data", [](const std::string& text) {
    ScratchCardVariables::ScratchCardRewardData = text;
  });
  return true;
}();

}  // namespace
