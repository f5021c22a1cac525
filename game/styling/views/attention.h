#pragma once
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "engine/tween/sequence.h"
#include "engine/ui/image.h"

// A button that the player has not tried yet swells, and a light passes over it, again and again.
class Attention {
 public:
  void Draw(engine::Image& to) {
    using namespace engine;
    Stop();
    effect_ = &to;
    Object* object = to.GetObject();
    throbTween = Sequence(object)
                     .Append(tween::Scale(object, 1.1f, 0.3f).Ease(Ease::InOutSine))
                     .Append(tween::Scale(object, 1, 0.3f).Ease(Ease::InOutSine))
                     .Interval(1.5f)
                     .Insert(0.6f, tween::Shine(&to, 0.6f))
                     .Endless();
  }

  void Stop() {
    throbTween.Kill();
    if (!effect_) return;
    effect_->GetObject()->SetLocalScale(glm::vec3(1));
    effect_->SetShine(-1);
  }

 private:
  engine::Ref<engine::Image> effect_;
  engine::Tween throbTween;
};
