#pragma once
// Complete places of elements, written down to be taken later: one for screens with a notch and one for
// others, or a list for a whole panel.
#include <vector>

#include "engine/ui/rect.h"

struct RectData {
  engine::Ref<engine::Rect> rect;  // the element that the place is meant for, if it is one only
  glm::vec2 anchorMin{0.5f}, anchorMax{0.5f};
  glm::vec2 anchoredPosition{0}, sizeDelta{100};  // in interface units
  glm::vec2 pivot{0.5f};

  void ApplyGlobalRectData(engine::Rect& target) const;
  void ApplyLocalRectData() const { ApplyGlobalRectData(*rect); }
};
DESCRIBE(RectData, rect, anchorMin, anchorMax, anchoredPosition, sizeDelta, pivot)

class NotchDeviceUIFix : public engine::Component {
 public:
  COMPONENT_TYPE(NotchDeviceUIFix)
  RectData NotchMode, NormalMode;
  void OnStart() override;
};

class RectAnchorPosition : public engine::Component {
 public:
  COMPONENT_TYPE(RectAnchorPosition)
  std::vector<RectData> LocalRectTransform;
  void OnStart() override;
};
