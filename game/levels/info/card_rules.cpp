/*
 * Turns the facts of a level into choices for its card: the key of the mode's text, whether the
 * theme has a poster, the categories to dress and the grid of their icons. The functions keep no
 * state, and the caller applies the results; the length of Mandatory's list is what GridFor takes.
 */
#include "game/levels/info/card_rules.h"

#include <algorithm>

#include "engine/core/text.h"

using MyGame::Category;

const char* CardRules::ModeKey(GameMode mode, MyGame::LevelType type, bool isTreatEvent) {
  // The type outranks the mode, except in MakeYourDress, which keeps the lookbook's text.
  if (type == MyGame::LevelType::RudeDiza && mode != GameMode::MakeYourDress) return "zozivud_uruzid_aka";
  switch (mode) {
    case GameMode::SinglePlayer:
    case GameMode::MakeYourDress: return "bridal_lookbook_aka";
    case GameMode::Multiplayer: return "bridal_challenges_aka";
    case GameMode::SpecialEvents: return isTreatEvent ? "wedding_treats_aka" : "special_events_aka";
    case GameMode::SpecialChallenge: return "bridal_faceoff_aka";
    default: return "special_events_aka";
  }
}

bool CardRules::HasOwnPoster(MyGame::SubCategory theme) {
  using enum MyGame::SubCategory;
  return theme == Vowsbythenile || theme == Shesaidyes || theme == Thefirstdance;
}

std::vector<Category> CardRules::Mandatory(const std::vector<std::string>& names,
                                           const std::vector<Category>& canvases) {
  std::vector<Category> mandatory;
  for (const std::string& name : names) {
    auto canvas = std::ranges::find(canvases, engine::Lower(name), [](Category category) {
      return engine::Lower(engine::NameOf(category));
    });
    // A name that has no canvas in this level is dropped, and a name listed twice is kept twice.
    if (canvas != canvases.end()) mandatory.push_back(*canvas);
  }
  return mandatory;
}

std::optional<CardRules::Grid> CardRules::GridFor(int icons) {
  if (icons <= 5) return Grid{50, 90, 20, 20};
  if (icons <= 10) return Grid{25, 90, 20, 20};
  if (icons == 12) return Grid{10, 89, 20, 20};
  if (icons >= 14 && icons <= 16) return Grid{10, 82, 10, 10};
  if (icons >= 18) return Grid{10, 78, 10, 5};
  // Reached with 11, 13 and 17 icons.
  return std::nullopt;
}
