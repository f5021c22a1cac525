#pragma once
// The two who meet in a duel, as the screens show them.
#include <string>

#include "engine/ui/image.h"
#include "engine/ui/label.h"

struct Contestant {
  std::string name;
  engine::Ref<engine::Sprite> picture;

  static Contestant Player();
  // Whom the search has found. What it has not told is drawn now, and kept.
  static Contestant Opponent();
  // Who has a name has the same face each time.
  static Contestant Anybody();
  // No name and no face comes again before all others have.
  static Contestant NextInTurn();
};

// A face with a name.
class ContestantView : public engine::Component {
 public:
  COMPONENT_TYPE(ContestantView)
  engine::Ref<engine::Image> face;
  engine::Ref<engine::Label> nameText;
  bool isPlayer = false;

  void Show(const Contestant& contestant);
  // Fills all views below an object.
  static void ShowBoth(const engine::Object& screen);
};
