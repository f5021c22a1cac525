#pragma once
// The moment before the bridal party appears: two or three lines that slide apart and fade, before a picture
// of the theme.
#include <string>
#include <vector>

#include "engine/core/values.h"
#include "engine/object/object.h"

class TransitionScreenController : public engine::Component {
 public:
  COMPONENT_TYPE(TransitionScreenController)
  static inline engine::Ref<TransitionScreenController> Instance;

  float transitionDuration = 3;                                    // seconds; the fade takes the second half
  engine::Length slideSpeedTwoLine{60}, slideSpeedThreeLine{120};  // how far the outer lines move
  // Hold the lines as labels.
  engine::Ref<engine::Object> twoLines, threeLines;
  // Holds the pictures for Fantasy, Modern, Prewedding, Bohemian, and all other themes.
  engine::Ref<engine::Object> backdrops;

  // Shows two or three texts by their keys, after so many seconds.
  void ShowTransitionTexts(const std::vector<std::string>& transitionTextKeys, float delay);

  void OnCreate() override;
};
