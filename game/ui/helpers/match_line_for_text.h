#pragma once
#include "engine/ui/label.h"

// Makes an underline as long as its text. Call CorrectLength when the text has changed.
class MatchLineForText : public engine::Component {
 public:
  COMPONENT_TYPE(MatchLineForText)
  engine::Ref<engine::Label> text;
  engine::Ref<engine::Rect> imageLine;
  engine::Length offsets = 0;  // by so much longer, besides the usual 10

  void OnStart() override { CorrectLength(); }
  void CorrectLength();
};
