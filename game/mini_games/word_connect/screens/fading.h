#pragma once
#include "engine/tween/interface.h"
#include "engine/tween/tween.h"
#include "engine/ui/fade_group.h"

namespace QorvPlugin::WordConnect {

// Fades an object with a fade group in or out. One that goes takes no more taps.
inline void FadeShown(engine::Object& object, bool isShown, float seconds) {
  auto* group = object.Get<engine::FadeGroup>();
  engine::Tweens::Kill(group);
  if (isShown && !object.IsActive()) group->SetAlpha(0);
  if (isShown) object.SetActive(true);
  group->SetBlocksPointer(isShown);
  engine::tween::Fade(group, isShown, seconds).OnComplete([&object, isShown] { object.SetActive(isShown); });
}

}  // namespace QorvPlugin::WordConnect
