#pragma once
// How many levels of a chapter are played: a ring that fills, with "3/5" inside, and a tick at the end.
#include "engine/ui/image.h"
#include "engine/ui/label.h"

namespace TimedModes {

class LevelRing final : public engine::Component {
 public:
  COMPONENT_TYPE(LevelRing)
  engine::Ref<engine::Image> FillImage;
  engine::Ref<engine::Label> levelNumberText;
  engine::Ref<engine::Object> tickImage;
  engine::Color incompleteColor, completeColor;

  void Show(int played, int levels, bool isCompleted);
};

}  // namespace TimedModes
