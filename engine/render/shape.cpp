/*
 * Keeps the list of active shapes and one number that grows when something visible changes.
 * Refresh calls Update on each shape, which compares the object's place and layer and lets Renew
 * compare the fields and rewrite the triangles. Changes to the list or to the sorting layers raise
 * the number directly.
 */
#include "engine/render/shape.h"

#include <algorithm>

namespace engine {
namespace {

std::vector<Shape*> shapes;
unsigned changes = 1;
std::vector<std::string> sortingLayers{"Default"};

}  // namespace

bool Bounds::Overlaps(const Bounds& other) const {
  for (int axis = 0; axis < 3; ++axis)
    if (low[axis] > other.high[axis] || other.low[axis] > high[axis]) return false;
  return true;
}

void SortingLayers::Set(std::vector<std::string> names) {
  sortingLayers = std::move(names);
  ++changes;
}

int SortingLayers::Rank(std::string_view name) {
  auto found = std::ranges::find(sortingLayers, name);
  if (found == sortingLayers.end()) found = std::ranges::find(sortingLayers, "Default");
  return found == sortingLayers.end() ? 0 : static_cast<int>(found - sortingLayers.begin());
}

const std::vector<Shape*>& Shape::All() { return shapes; }

void Shape::OnEnable() {
  static unsigned last = 0;
  if (!serial_) serial_ = ++last;
  // The serial is given once, so a shape that is enabled again returns to its old place: 2 goes
  // back between 1 and 3.
  shapes.insert(std::ranges::upper_bound(shapes, serial_, {}, &Shape::serial_), this);
  ++changes;
}

void Shape::OnDisable() {
  std::erase(shapes, this);
  ++changes;
}

bool Shape::Update() {
  unsigned place = GetObject()->PlaceVersion();
  bool moved = place != place_, changed = layer_ != GetObject()->layer;
  place_ = place;
  layer_ = GetObject()->layer;
  return Renew(moved) || changed;
}

unsigned Shape::Refresh() {
  bool changed = false;
  // No early exit, as every shape must be brought up to date.
  for (Shape* shape : shapes) changed |= shape->Update();
  return changes += changed;
}

Bounds Shape::WorldBounds() {
  // Update uses up the change, so the next Refresh would not notice it unless it is counted here.
  if (Update()) ++changes;
  if (vertices_.empty()) return {GetObject()->WorldPosition(), GetObject()->WorldPosition()};
  Bounds bounds{vertices_[0].position, vertices_[0].position};
  for (const Vertex& vertex : vertices_) {
    bounds.low = glm::min(bounds.low, vertex.position);
    bounds.high = glm::max(bounds.high, vertex.position);
  }
  return bounds;
}

const TypeInfo& Renderer::FieldsOf()
    DESCRIBE_BODY(Renderer, "Renderer", nullptr, sortingLayer, sortingOrder, maskInteraction, material)

        bool Renderer::Renew(bool moved) {
  bool same = sortingOrder == seen_.order && maskInteraction == seen_.mask && material == seen_.material &&
              sortingLayer == seen_.layer;
  if (!same) seen_ = {sortingLayer, sortingOrder, maskInteraction, material};
  // RenewShape stands first so that it runs even when the look has changed; the other way round
  // its triangles could stay old.
  return RenewShape(moved) || !same;
}

}  // namespace engine
