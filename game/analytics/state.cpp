#include "game/analytics/state.h"

namespace analytics {
namespace {

std::vector<std::function<void(State&)>>& Sources() {
  static std::vector<std::function<void(State&)>> sources;
  return sources;
}

}  // namespace

State Now() {
  State state;
  for (const auto& fill : Sources()) fill(state);
  return state;
}

void AddSource(std::function<void(State&)> fill) { Sources().push_back(std::move(fill)); }

Owners& Ask() {
  static Owners owners;
  return owners;
}

}  // namespace analytics
