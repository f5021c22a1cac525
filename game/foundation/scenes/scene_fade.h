#pragma once
// The picture of the old screen fades over the new one, which runs and can be touched from its first frame on: a
// fade makes nobody wait.
#include <memory>

#include "engine/object/component.h"
#include "engine/render/surface.h"

class SceneFade final : public engine::Component {
 public:
  COMPONENT_TYPE(SceneFade)
  static constexpr float kSeconds = 0.2f;

  // For whoever is about to change the screen. Without a picture there is nothing to fade.
  static void Begin();

  void OnUpdate() override;

 private:
  std::unique_ptr<engine::Surface> old_;
  float elapsed_ = 0;
};
