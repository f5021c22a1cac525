/*
 * Sets the scaling of canvases to suit the screen. The first manager searches the open scenes and
 * the persistent objects, again after each scene load, and refits the canvases it has collected
 * when the screen size changes. The other three scale the canvas on their own object by rules of
 * their own, and the first one passes over those canvases.
 */
#include "game/ui/fitting/canvas_managers.h"

#include <algorithm>
#include <utility>

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/ui/canvas.h"
#include "game/foundation/timing/singleton.h"
#include "game/ui/fitting/canvas_scaling.h"

using namespace engine;

COMPONENT(QorvCanvasManager, (), ())
COMPONENT(QorvCanvasManager2, (referenceResolution1, matchValue1, referenceResolution2, matchValue2), ())
COMPONENT(QorvCanvasManager3, (), ())
COMPONENT(QorvCanvasManager4, (), ())

namespace {

glm::vec2 ScreenSize() { return Screen::Size(); }

void FitToScreen(Canvas& canvas) {
  // Without a suitable reference the canvas keeps its scaling, which callers can tell by its match
  // value.
  if (auto reference = CanvasScaling::Reference(ScreenSize(), Device::Dpi(), canvas.Reference().x))
    canvas.SetScaling(ScaleMode::Match, *reference, 1);
}

bool HasItsOwnRule(const Object& canvas) {
  return canvas.Get<QorvCanvasManager2>() || canvas.Get<QorvCanvasManager3>() ||
         canvas.Get<QorvCanvasManager4>();
}

}  // namespace

void QorvCanvasManager::OnCreate() {
  // A second instance stops here: it fits nothing and does not listen for scenes.
  if (!BecomeTheOne(instance, this)) return;
  screen_ = ScreenSize();
  LogInfo("QorvCanvasManager IsTablet : {}", CanvasScaling::Aspect(screen_));
  ApplyToAll();
  Scenes::loaded.Add(this, [this](const std::string&, LoadMode) { ApplyToAll(); });
}

void QorvCanvasManager::OnUpdate() {
  // The exchange returns the old size while the right side is read by reference after the new one
  // is stored, so this compares old with new.
  if (std::exchange(screen_, ScreenSize()) == screen_) return;
  for (const auto& canvas : fitted_)
    if (canvas) FitToScreen(*canvas);
}

void QorvCanvasManager::ApplyToAll() {
  // Canvases of closed scenes leave empty references behind, which are dropped before new ones are
  // added.
  std::erase_if(fitted_, [](const Ref<Canvas>& canvas) { return !canvas; });
  const auto apply = [this](const Scene& scene) {
    for (Object* top : scene.Roots()) ApplyBelow(*top);
  };
  for (const Scene* scene : Scenes::Open()) apply(*scene);
  apply(World::Persistent());
}

// A canvas inside another one is as large as that makes it.
void QorvCanvasManager::ApplyBelow(const Object& object) {
  auto* const canvas = object.Get<Canvas>();
  if (!canvas) {
    // The search goes down until it meets a canvas and does not look below it.
    for (const Object* child : object.Children()) ApplyBelow(*child);
  } else if (canvas->Match() != 1 && !HasItsOwnRule(object)) {
    FitToScreen(*canvas);
    // A fitted canvas has match 1 and is skipped by the next search, so it is not listed twice.
    // One that could not be fitted is not listed and gets another try at the next scene load.
    if (canvas->Match() == 1) fitted_.push_back(canvas);
  }
}

bool QorvCanvasManager::IsTablet() { return CanvasScaling::IsLargeTablet(ScreenSize(), Device::Dpi()); }

void QorvCanvasManager2::EditorResize() {
  const bool isTall = CanvasScaling::IsTall(ScreenSize());
  Get<Canvas>()->SetScaling(ScaleMode::Match, isTall ? referenceResolution1 : referenceResolution2,
                            isTall ? matchValue1 : matchValue2);
}

void QorvCanvasManager3::OnStart() {
  Canvas& canvas = *Get<Canvas>();
  const float width = canvas.Reference().x;
  // The reference height follows the screen but is at least 1665. A width of 1000 and an aspect of
  // 1.5 give 1500, raised to 1665; an aspect of 2 gives 2000.
  canvas.SetScaling(ScaleMode::Match, {width, std::max(width * CanvasScaling::Aspect(ScreenSize()), 1665.f)},
                    1);
}

void QorvCanvasManager4::OnCreate() {
  LogInfo("QorvCanvasManager4 IsTablet : {}", CanvasScaling::Aspect(ScreenSize()));
  // Fitted once, at creation; this class does not follow later changes of the screen size.
  if (Canvas& canvas = *Get<Canvas>(); canvas.Match() != 1) FitToScreen(canvas);
}
