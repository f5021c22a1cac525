#include "game/ui/popups/dim.h"

#include "engine/object/object.h"
#include "engine/time/clock.h"
#include "engine/tween/interface.h"
#include "engine/ui/fade_group.h"

using namespace engine;

COMPONENT(Dim, (), ())

namespace {

constexpr float kSeconds = 0.15f;

// How dark the screen was when the last dialog went: one that follows in the same moment starts there, so that nothing
// flickers.
struct {
  std::int64_t frame = -10;
  float alpha = 0;
} last;

}  // namespace

void Dim::OnEnable() {
  GetObject()->GetOrAdd<FadeGroup>()->SetAlpha(Time::Frame() - last.frame <= 2 ? last.alpha : 0);
  Fade(1);
}

void Dim::OnDisable() { last = {Time::Frame(), Get<FadeGroup>()->Alpha()}; }

void Dim::Fade(float to) {
  auto* group = Get<FadeGroup>();
  Tweens::Kill(group);
  tween::Fade(group, to, kSeconds).RealTime();
}

void Dim::FadeOutIn(const Object& dialog) {
  for (const Object* child : dialog.Children())
    if (auto* dim = child->Get<Dim>(); dim && dim->IsActiveAndEnabled()) dim->Fade(0);
}
