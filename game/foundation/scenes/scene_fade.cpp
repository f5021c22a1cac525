#include "game/foundation/scenes/scene_fade.h"

#include <algorithm>

#include "engine/object/object.h"
#include "engine/render/screen.h"
#include "engine/time/clock.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"

using namespace engine;

COMPONENT(SceneFade, (), ())

void SceneFade::Begin() {
  if (!Screen::HasPicture()) return;
  // Two changes in one frame leave the same screen.
  if (auto* running = Object::FindAny<SceneFade>()) running->GetObject()->Destroy();
  constexpr int kAboveAll = 30'000;
  Object* top = Object::Make("SceneFade");
  top->SurviveSceneLoads();
  auto* canvas = top->Add<Canvas>();
  canvas->SetOrder(kAboveAll);
  canvas->SetTakesPointer(false);

  Surface& screen = Screen::Target();
  auto* fade = top->Add<SceneFade>();
  fade->old_ = std::make_unique<Surface>(screen.Size().x, screen.Size().y, "old screen");
  fade->old_->CopyFrom(screen, {0, 0}, {0, 0});
  Object* picture = Object::Make("Picture", top);
  auto* place = picture->Add<Rect>();
  place->SetPreset(AnchorPreset::StretchStretch);
  place->SetSizeDelta({0, 0});  // as large as it was
  picture->Add<Picture>()->SetTexture(&fade->old_->Picture());
}

void SceneFade::OnUpdate() {
  // The frame that builds the new scene may take longer than the whole fade.
  constexpr float kLongestFrame = 1 / 30.f;
  elapsed_ += std::min(Time::RealDelta(), kLongestFrame);
  if (elapsed_ >= kSeconds) return GetObject()->Destroy();
  GetObject()->GetInChildren<Picture>()->SetAlpha(1 - elapsed_ / kSeconds);
}
