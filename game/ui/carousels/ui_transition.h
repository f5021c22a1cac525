#pragma once
#include <functional>

#include "engine/object/object.h"

namespace QorvControls {

// Shows and hides its panel by growing and shrinking it. The panel is hidden at first.
class UITransition : public engine::Component {
 public:
  COMPONENT_TYPE(UITransition)
  using Callback = std::function<void()>;
  bool showOnEnable = false;
  float effectDuration = 0.3f;
  float targetScale = 1, targetScaleOnTablet = 1;

  // When there is nothing to do, or a change is under way, only the callback is called.
  void Show(bool animate, Callback onTransitionComplete = {});
  void Hide(bool animate, Callback onTransitionComplete = {});

  bool IsShown = false;

  void OnCreate() override { GetObject()->SetLocalScale(glm::vec3(0)); }
  void OnEnable() override {
    if (showOnEnable) Show(true);
  }

 private:
  void Change(bool show, bool animate, Callback onTransitionComplete);
  bool isTransitioning_ = false;
};

}  // namespace QorvControls
