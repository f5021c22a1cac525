#pragma once
// The card before a duel of a challenge, the scene "OpponentSearchChallenge". The two take their places before
// the search begins, and no rival comes twice until all have had their turn.
#include <vector>

#include "game/results/opponent/search_opponent.h"

namespace Qorv::SpecialChallenge {

class OpponentSearchChallenge final : public SearchOpponent {
 public:
  COMPONENT_TYPE(OpponentSearchChallenge)
  std::vector<engine::Ref<engine::Object>> intro;  // they appear one after the other
  engine::Ref<engine::Object> closeBtn;            // after them

 private:
  void OnCreate() override;
  engine::Routine Search() override;
  const char* CloseButtonName() const override { return "close"; }
  std::string CloseSource() const override { return "start_level"; }
};

}  // namespace Qorv::SpecialChallenge
