#pragma once
// Tables of analytics calls: a state of the game, a call, and the events that it must send, parameters in
// their order.
#include <functional>
#include <string>
#include <vector>

#include "game/analytics/state.h"

namespace analytics {

struct Row {
  std::string name;
  std::function<void(State&)> change;  // to the state below, or nothing
  std::function<void()> call;
  // "event: text=value, whole#4, real~0.5"
  std::vector<std::string> events;
};

// The fourth single-player level "Garden", tagged "Boho", with id 7; the sender is ready.
State SomeLevel();

// Runs every row with owners that answer as by default, and a context as at the start of the game.
void Check(const std::vector<Row>& rows);

// The events that a call sends in a state.
std::vector<std::string> Sent(const State& state, const std::function<void()>& call);

}  // namespace analytics
