#pragma once
// The festive trim that a few levels wear on their picture: a garland below or a rosette in the corner.
#include <vector>

#include "engine/ui/image.h"

class ThemeCard : public engine::Component {
 public:
  COMPONENT_TYPE(ThemeCard)
  engine::Ref<engine::Image> levelCard;
  engine::Ref<engine::Image> topRightLevelCard;  // may be left out
  // The ground of the whole card, and its pictures without and with a garland.
  engine::Ref<engine::Image> bgPatch;
  std::vector<engine::Ref<engine::Sprite>> bgImages;

  // By the id of a regular level.
  void Show(int level);
  // Fetches the trims of the current mode over the next frames, so that no scrolling list stops for one.
  static void Prepare();
};
