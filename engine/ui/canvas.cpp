/*
 * Keeps the enabled canvases in one shared list and fits topmost canvases to the screen or to a
 * camera's view. Enabling a canvas or changing its order just marks the list unsorted; InOrder
 * sorts it at the next reading. The hook at the end offers these canvases to the cameras that draw
 * them.
 */
#include "engine/ui/canvas.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>

#include "engine/render/screen.h"

namespace engine {

COMPONENT(Canvas,
          (order_, overrideOrder_, pointer_, camera_, distance_, sortingLayer_, scaleMode_, referenceWidth_,
           referenceHeight_, match_),
          ())

namespace {

// Enabled canvases from back to front.
struct CanvasOrder {
  std::vector<Canvas*> canvases;
  bool sorted = true;
};
CanvasOrder& TheOrder() {
  // Never freed, so a canvas destroyed while the program exits can still take itself out of the
  // list.
  static auto* order = new CanvasOrder;
  return *order;
}

}  // namespace

Canvas::~Canvas() { std::erase(TheOrder().canvases, this); }

void Canvas::OnAttach() { GetObject()->GetOrAdd<Rect>()->canvas_ = this; }

void Canvas::OnEnable() {
  TheOrder().canvases.push_back(this);
  TheOrder().sorted = false;
  redraw_ = arrange_ = true;
  FitScreen();
  // A nested canvas may be part of the list of the one around it, which has to be written again
  // too.
  if (Rect* parent = GetObject()->GetRect()->Parent()) parent->Redraw();
}

void Canvas::OnDisable() {
  std::erase(TheOrder().canvases, this);
  if (Rect* parent = GetObject()->GetRect()->Parent()) parent->Redraw();
}

void Canvas::SetOrder(int order) {
  order_ = order;
  TheOrder().sorted = false;
}

void Canvas::SetOverrideOrder(bool overrides) {
  if (overrideOrder_ == overrides) return;
  overrideOrder_ = overrides;
  TheOrder().sorted = false;
  redraw_ = true;
  if (Rect* parent = GetObject()->GetRect()->Parent()) parent->Redraw();
}

void Canvas::SetScaling(ScaleMode mode, glm::vec2 reference, float match) {
  scaleMode_ = mode;
  referenceWidth_ = reference.x;
  referenceHeight_ = reference.y;
  match_ = match;
  FitScreen();
}

Canvas& Canvas::Root() const {
  Canvas* root = const_cast<Canvas*>(this);
  // The walk does not stop at the first canvas: the last one found on the way up is the topmost.
  for (const Object* object = GetObject(); object; object = object->Parent())
    if (object->GetRect() && object->GetRect()->canvas_) root = object->GetRect()->canvas_;
  return *root;
}

bool Canvas::IsSeparate() const {
  if (overrideOrder_) return true;
  for (const Object* above = GetObject()->Parent(); above; above = above->Parent())
    if (above->GetRect() && above->GetRect()->canvas_) return false;
  return true;
}

const std::vector<Canvas*>& Canvas::InOrder() {
  CanvasOrder& order = TheOrder();
  if (!order.sorted) {
    order.sorted = true;
    // Stable, so canvases of equal order keep their places, and a newly enabled one lies in front
    // of its equals.
    std::ranges::stable_sort(order.canvases, {}, &Canvas::order_);
  }
  return order.canvases;
}

void Canvas::SetCamera(Camera* camera, float distance) {
  camera_ = camera;
  distance_ = distance;
  FitScreen();
}

void Canvas::FitScreen() {
  // Nested canvases are left alone; their scale comes from the root.
  if (&Root() != this) return;
  const Camera* camera = camera_.Get();
  glm::vec2 pixels = camera ? camera->SizeInPixels() : glm::vec2(Screen::Size());
  glm::vec2 scale = pixels / glm::max(Reference(), glm::vec2(1));
  switch (scaleMode_) {
    case ScaleMode::Match:
      // Mixes the logarithms, so doubling and halving weigh the same. Scales 2 and 8 with match
      // 0.5 give exponents 1 and 3, hence 2, hence 4 pixels per unit.
      pixelsPerUnit_ = std::exp2(std::lerp(std::log2(scale.x), std::log2(scale.y), match_));
      break;
    // With a reference of 768 x 1365, a screen of 1536 x 4096 has scales 2 and about 3; 2 is
    // taken, and the canvas becomes 768 x 2048 units.
    case ScaleMode::Expand: pixelsPerUnit_ = std::min(scale.x, scale.y); break;
    case ScaleMode::Fixed: pixelsPerUnit_ = 1; break;
  }
  Object& object = *GetObject();
  Rect& rect = *object.GetRect();
  rect.SetPivot({0.5f, 0.5f});
  rect.SetSizeDelta(pixels / pixelsPerUnit_);
  if (camera) {
    const glm::mat4& view = camera->GetObject()->WorldMatrix();
    // The height of the view at this distance, shared among its pixels. A half height of 5 over
    // 1000 pixels is 0.01 per pixel, so 2 pixels per unit give a scale of 0.02.
    float worldPerPixel = 2 * camera->HalfHeightAt(distance_) / pixels.y;
    object.SetLocalRotation(camera->GetObject()->LocalRotation());
    object.SetWorldPosition(view * glm::vec4(0, 0, distance_, 1));
    object.SetLocalScale(glm::vec3(pixelsPerUnit_ * worldPerPixel));
  } else {
    // Without a camera, world units are pixels from the screen's corner, so the centred pivot goes
    // to half the size.
    rect.SetAnchoredPosition(pixels * 0.5f);
    object.SetLocalScale(glm::vec3(pixelsPerUnit_));
  }
}

glm::vec3 Canvas::FromScreen(glm::vec2 pixels) const {
  const Canvas& root = Root();
  if (const Camera* camera = root.camera_.Get()) return camera->ScreenToWorld({pixels, root.distance_});
  return {pixels, GetObject()->WorldPosition().z};
}

glm::vec2 Canvas::ToScreen(glm::vec3 world) const {
  const Camera* camera = Root().camera_.Get();
  return camera ? camera->WorldToScreen(world) : world;
}

namespace {
// The initializer runs for its effect, setting the hook. A nested canvas with its own order is
// offered to the camera of its root, but by its own layer.
[[maybe_unused]] const bool guests = [] {
  Camera::addGuests = [](const Camera& camera, std::vector<Camera::Guest>& guests) {
    for (const Canvas* canvas : Canvas::InOrder())
      if (canvas->IsSeparate() && canvas->Root().GetCamera() == &camera &&
          camera.layers.Has(canvas->GetObject()->layer))
        guests.push_back({&canvas->List(), canvas->GetObject()->WorldMatrix(), canvas->SortingLayer(),
                          canvas->Order(), canvas->Root().Distance()});
  };
  return true;
}();
}  // namespace

}  // namespace engine
