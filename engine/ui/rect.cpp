/*
 * Places interface elements relative to their parents and tells the canvases what has changed. A
 * setter stores its value, makes the object's place stale and marks the canvases above; size and
 * place are worked out by Resolve when the object next needs them. Reading a size therefore asks
 * for the world matrix first. The rectangle also keeps pointers to other components of its object,
 * which Forget must clear when one is removed.
 */
#include "engine/ui/rect.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/core/log.h"
#include "engine/ui/canvas.h"
#include "engine/ui/clip.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/graphic.h"
#include "engine/ui/layout.h"

namespace engine {

COMPONENT(Rect, (anchorMin_, anchorMax_, pivot_, anchoredPosition_, sizeDelta_), ())

namespace {

struct Anchors {
  glm::vec2 min, max;
};
// By AnchorPreset, from TopLeft.
constexpr Anchors presets[] = {
    {{0, 1}, {0, 1}},       {{0.5f, 1}, {0.5f, 1}},       {{1, 1}, {1, 1}},        // top
    {{0, 0.5f}, {0, 0.5f}}, {{0.5f, 0.5f}, {0.5f, 0.5f}}, {{1, 0.5f}, {1, 0.5f}},  // middle
    {{0, 0}, {0, 0}},       {{0.5f, 0}, {0.5f, 0}},       {{1, 0}, {1, 0}},        // bottom
    {{0, 0}, {0, 1}},       {{0.5f, 0}, {0.5f, 1}},       {{1, 0}, {1, 1}},        // full height
    {{0, 1}, {1, 1}},       {{0, 0.5f}, {1, 0.5f}},       {{0, 0}, {1, 0}},        // full width
    {{0, 0}, {1, 1}},
};

// Compares the squared distance, so anchors may differ by about 0.00001.
bool Same(glm::vec2 a, glm::vec2 b) { return glm::dot(a - b, a - b) < 1e-10f; }

}  // namespace

Box Box::Common(const Box& other) const {
  glm::vec2 low = glm::max(min, other.min);
  // Boxes that do not meet give an empty box and no negative size: 0..2 and 5..6 give 5..5.
  return {low, glm::max(low, glm::min(max, other.max))};
}

Box Box::In(const glm::mat4& space) const {
  glm::vec2 center = space * glm::vec4(Center(), 0, 1), half = Size() * 0.5f;
  // The absolute values of the axes give the reach of a turned box without moving its four
  // corners: 10 by 4, turned by 90 degrees, has halves 5 and 2 and reaches 2 and 5.
  glm::vec2 reach = glm::abs(glm::vec2(space[0])) * half.x + glm::abs(glm::vec2(space[1])) * half.y;
  return {center - reach, center + reach};
}

void Rect::OnAttach() {
  Object& object = *GetObject();
  if (object.rect_) return LogError("{} has two rectangles", object.Path());
  object.rect_ = this;
  // First among the components, so that a copy of the object has it before those that need it.
  std::ranges::rotate(object.components_, object.components_.end() - 1);
  object.Invalidate();
}

void Rect::OnEnable() { TreeChanged(); }
void Rect::OnDisable() { TreeChanged(); }

void Rect::TreeChanged() {
  Redraw(true);
  Layout::Changed(*this);
}

// The pointers are cleared before TreeChanged, whose walk would otherwise still mark a removed
// canvas.
void Rect::Forget(const Component* component) {
  auto forget = [&](auto*& known) {
    if (static_cast<const Component*>(known) == component) known = nullptr;
  };
  forget(canvas_);
  forget(graphic_);
  forget(element_);
  forget(group_);
  forget(fitter_);
  forget(fade_);
  forget(clip_);
  TreeChanged();
}

void Rect::Set(glm::vec2& value, glm::vec2 to, bool sizeToo) {
  // Setting the same value again costs neither a redraw nor a layout.
  if (value == to) return;
  value = to;
  GetObject()->Invalidate();
  Redraw(sizeToo);
  // A group stands by the sizes of its children.
  if (Rect* parent = sizeToo ? Parent() : nullptr; parent && parent->group_) Layout::Changed(*this);
}

// Only the nearest separate canvas is marked to draw again. With layoutToo the walk goes on to the
// root and marks every canvas on the way for arranging; without it, it ends at that separate one.
void Rect::Redraw(bool layoutToo) {
  bool found = false;
  for (const Object* object = GetObject(); object; object = object->Parent()) {
    Canvas* canvas = object->rect_ ? object->rect_->canvas_ : nullptr;
    if (!canvas) continue;
    if (!found && canvas->IsSeparate()) canvas->redraw_ = found = true;
    if (layoutToo) canvas->arrange_ = true;
    else if (found) return;
  }
}

void Rect::SetAnchors(glm::vec2 min, glm::vec2 max) {
  SetAnchorMin(min);
  SetAnchorMax(max);
}

AnchorPreset Rect::Preset() const {
  auto found = std::ranges::find_if(presets, [&](const Anchors& preset) {
    return Same(preset.min, anchorMin_) && Same(preset.max, anchorMax_);
  });
  // None has no entry in the table, so index 0 is preset 1, TopLeft. Table and enum must keep the
  // same order.
  return found == std::end(presets) ? AnchorPreset::None : AnchorPreset(found - presets + 1);
}

void Rect::SetPreset(AnchorPreset preset) {
  if (preset == AnchorPreset::None) return;
  const Anchors& anchors = presets[static_cast<int>(preset) - 1];
  SetAnchors(anchors.min, anchors.max);
}

void Rect::SetSize(glm::vec2 size) {
  Rect* parent = Parent();
  // Resolve's formula solved for the delta: with anchors 0 and 1 in a parent 300 wide, a width of
  // 200 needs -100.
  SetSizeDelta(size - (parent ? (anchorMax_ - anchorMin_) * parent->Size() : glm::vec2(0)));
}

void Rect::SetOffsetMin(glm::vec2 offset) {
  // The upper right corner must stay, so the pivot moves by its share. With pivot 0.5, delta 100
  // and position 0, an offset of -70 instead of -50 gives delta 120 and position -10; the upper
  // offset is still 50.
  glm::vec2 grown = OffsetMin() - offset;
  SetSizeDelta(sizeDelta_ + grown);
  SetAnchoredPosition(anchoredPosition_ - grown * (1.0f - pivot_));
}

void Rect::SetOffsetMax(glm::vec2 offset) {
  glm::vec2 grown = offset - OffsetMax();
  SetSizeDelta(sizeDelta_ + grown);
  SetAnchoredPosition(anchoredPosition_ + grown * pivot_);
}

glm::vec2 Rect::Size() const {
  // Called for its effect: a stale place is resolved, which renews size_.
  GetObject()->WorldMatrix();
  return size_;
}

Box Rect::Area() const {
  glm::vec2 size = Size(), min = -pivot_ * size;
  return {min, min + size};
}

glm::vec2 Rect::Resolve() {
  const Rect* parent = Parent();
  if (!parent) {
    size_ = sizeDelta_;
    return anchoredPosition_;
  }
  // Area brings the parent up to date first, so sizes are settled from the top down.
  Box area = parent->Area();
  glm::vec2 room = area.Size();
  size_ = (anchorMax_ - anchorMin_) * room + sizeDelta_;
  // In a parent 200 wide with pivot 0.5 the area begins at -100; anchors at 0.5 and position 30
  // give -100 + 100 + 30 = 30.
  return area.min + room * (anchorMin_ + (anchorMax_ - anchorMin_) * pivot_) + anchoredPosition_;
}

// The position enters Resolve as a plain sum, so adding the difference hits the place exactly.
// This bypasses Set: nothing is invalidated or redrawn from here.
void Rect::PlaceAt(glm::vec2 local) { anchoredPosition_ += local - Resolve(); }

std::array<glm::vec3, 4> Rect::WorldCorners() const {
  const glm::mat4& world = GetObject()->WorldMatrix();
  Box area = Area();
  auto corner = [&](float x, float y) { return glm::vec3(world * glm::vec4(x, y, 0, 1)); };
  return {corner(area.min.x, area.min.y), corner(area.min.x, area.max.y), corner(area.max.x, area.max.y),
          corner(area.max.x, area.min.y)};
}

Box Rect::BoundsIn(const Rect& space) const {
  return Area().In(glm::inverse(space.GetObject()->WorldMatrix()) * GetObject()->WorldMatrix());
}

Box Rect::ContentBoundsIn(const Rect& space) const {
  Box all = BoundsIn(space);
  for (const Object* child : GetObject()->Children()) {
    // Skips the whole branch below such a child.
    if (!child->IsActive() || !child->rect_) continue;
    Box box = child->rect_->ContentBoundsIn(space);
    all = {glm::min(all.min, box.min), glm::max(all.max, box.max)};
  }
  return all;
}

glm::vec2 Rect::ToLocal(glm::vec3 world) const {
  return glm::inverse(GetObject()->WorldMatrix()) * glm::vec4(world, 1);
}

Rect* Rect::Parent() const {
  const Object* parent = GetObject()->Parent();
  return parent ? parent->rect_ : nullptr;
}

Canvas* Rect::GetCanvas() const {
  for (const Object* object = GetObject(); object; object = object->Parent())
    if (object->rect_ && object->rect_->canvas_) return object->rect_->canvas_;
  return nullptr;
}

}  // namespace engine
