#pragma once
// What this folder needs of the parts above it. Each owner sets its answer when it starts; until then the answers
// here hold.
#include <functional>
#include <optional>
#include <source_location>
#include <string>

#include "game/foundation/vocabulary.h"

enum class Place;
struct Visit;

namespace foundation {

struct Owners {
  // --- The discount that grows with each video watched for an item. None in modes without it ---
  // Videos until the whole discount of a price is reached.
  std::function<std::optional<int>(int price, MyGame::CurrencyType)> relayVideoCount = [](auto...) {
    return std::nullopt;
  };
  // What an item costs after the videos watched for it so far.
  std::function<std::optional<int>(const std::string& item, int price, MyGame::CurrencyType)> relayPrice =
      [](auto&&...) { return std::nullopt; };

  // The variant of special events that was chosen last.
  std::function<SE_EVENT_TYPE()> lastVariant = [] { return SE_EVENT_TYPE::None; };

  // --- The door: see scenes/go.h ---
  enum class Way { AsItsButton, Straight, Slow };
  std::function<void(Place, const Visit&, Way, std::source_location by)> open = [](auto&&...) {};
};
Owners& Ask();

}  // namespace foundation
