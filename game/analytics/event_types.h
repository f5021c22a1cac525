#pragma once
// The catalogue of analytics events: one function for each thing that a player does or sees. A screen calls it
// at that moment; it adds what else is to be reported from the state of the game.
//
// Each family of events has a header and a source in events/. This header holds what they are called with.
//
// Names of events and parameters, misspelt ones too, are read by running reports: they never change. All
// events with their parameters stand in docs/analytics-events.md, which is made from the catalogue.
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

#include "game/foundation/analytics_names.h"
#include "game/foundation/vocabulary.h"

namespace analytics {

// Parameters that a caller adds by name, in their order. Only texts, whole numbers and reals are reported;
// empty ones are left out.
using CustomValue = std::variant<std::monostate, std::string, int, float, bool>;
using CustomParameters = std::vector<std::pair<std::string, CustomValue>>;
using NamedTexts = std::vector<std::pair<std::string, std::string>>;
using NamedNumbers = std::vector<std::pair<std::string, int>>;

struct Money;
struct CatalogueItem;

// A slab of the recommendation popup.
struct Recommendation {
  int modeOption = 0;  // 0 special events, 1 special challenge, 2 and 3 voting, 4 mini-games, 5 other apps
  int sequence = 0;    // place in the set of events or challenges
  EventTriggerSource button = EventTriggerSource::back;
  std::string popupType;    // "FTUE" or "RECOMMENDATION"
  std::string redirection;  // "ModeSelect", "LevelSelect" or "GamePlay"
};

}  // namespace analytics

namespace QorvFireBaseEvents {

using Text = std::string_view;

}  // namespace QorvFireBaseEvents
