/*
 * Scales a panel between zero and its full size, at once or with a tween. Show and Hide both go
 * through Change, which lets one change run at a time and reports its end through the callback.
 */
#include "game/ui/carousels/ui_transition.h"

#include "engine/tween/objects.h"
#include "game/foundation/devices.h"

using namespace engine;

namespace QorvControls {

COMPONENT(UITransition, (showOnEnable, effectDuration, targetScale, targetScaleOnTablet), ())

void UITransition::Show(bool animate, Callback onTransitionComplete) {
  Change(true, animate, std::move(onTransitionComplete));
}

void UITransition::Hide(bool animate, Callback onTransitionComplete) {
  Change(false, animate, std::move(onTransitionComplete));
}

void UITransition::Change(bool show, bool animate, Callback onTransitionComplete) {
  auto tell = [callback = std::move(onTransitionComplete)] {
    if (callback) callback();
  };
  // A Hide during a running Show is dropped, not queued: its callback runs now, although the panel
  // goes on growing.
  if (isTransitioning_ || IsShown == show) return tell();
  const bool isPhone = Devices::IsPhone() || Devices::IsIPhoneX();
  const float scale = !show ? 0 : isPhone ? targetScale : targetScaleOnTablet;
  auto finish = [this, show, tell] {
    // Both flags are settled before the callback runs, so the callback may itself start the
    // opposite change.
    IsShown = show;
    isTransitioning_ = false;
    tell();
  };
  if (!animate) {
    GetObject()->SetLocalScale(glm::vec3(scale));
    return finish();
  }
  isTransitioning_ = true;
  Tweens::Kill(GetObject());
  tween::Scale(GetObject(), scale, effectDuration)
      .Ease(show ? Ease::OutBack : Ease::Unset)
      .OnComplete(finish);
}

}  // namespace QorvControls
