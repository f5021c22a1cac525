/*
 * Finds the enabled colliders under a pixel by sending a ray from the camera through the plane of
 * each one's object. Under turns the meeting point into the object's own coordinates, lets the
 * virtual Covers decide, and sorts what was hit.
 */
#include "engine/render/colliders.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "engine/render/camera.h"
#include "engine/render/sprite_renderer.h"

namespace engine {
namespace {

std::vector<Collider*> colliders;

}  // namespace

void Collider::OnEnable() {
  static unsigned last = 0;
  // Given once and kept when the collider is enabled again, so switching it off and on does not
  // change its place among equals.
  if (!serial_) serial_ = ++last;
  colliders.push_back(this);
}
void Collider::OnDisable() { std::erase(colliders, this); }

std::vector<Hit> Collider::Under(const Camera& camera, glm::vec2 pixel, const LayerMask& layers) {
  // The two points lie one unit apart along the view, so the distance below is in units of depth,
  // in perspective too.
  glm::vec3 from = camera.ScreenToWorld({pixel, 0}), way = camera.ScreenToWorld({pixel, 1}) - from;
  std::vector<Hit> hits;
  for (Collider* collider : colliders) {
    Object* object = collider->GetObject();
    if (!layers.Has(object->layer)) continue;
    // Where the ray meets the object's plane, in steps along its axes. Its depth may be squeezed to nothing.
    const glm::mat4& world = object->WorldMatrix();
    glm::vec3 origin(world[3]), right(world[0]), up(world[1]), normal = glm::cross(right, up);
    float slope = glm::dot(normal, way), area = glm::dot(normal, normal);
    // Either the ray runs along the plane, or the object is scaled to a line or point; both would
    // divide by zero.
    if (std::abs(slope) < 1e-12f || area < 1e-12f) continue;
    float distance = glm::dot(normal, origin - from) / slope;
    if (distance < 0) continue;
    glm::vec3 point = from + way * distance, offset = point - origin;
    // Solves offset = x * right + y * up without inverting the matrix. With right (2, 0, 0), up
    // (0, 1, 0) and offset (3, 0.5, 0) it gives (1.5, 0.5).
    glm::vec2 own(glm::dot(glm::cross(offset, up), normal) / area,
                  glm::dot(glm::cross(right, offset), normal) / area);
    if (collider->Covers(own)) hits.push_back({collider, object, point, distance});
  }
  std::ranges::sort(hits, {}, [](const Hit& hit) {
    auto* renderer = hit.object->Get<Renderer>();
    // Negated values put the higher ones first. The serial is made signed before that, as an
    // unsigned one would wrap around.
    return std::tuple(std::lround(hit.distance * 1000),
                      renderer ? -SortingLayers::Rank(renderer->sortingLayer) : 0,
                      renderer ? -renderer->sortingOrder : 0, -std::int64_t(hit.collider->serial_));
  });
  return hits;
}

COMPONENT(BoxCollider, (offset, size), ())

bool BoxCollider::Covers(glm::vec2 point) const {
  glm::vec2 low = offset - size / 2.0f, high = offset + size / 2.0f;
  if (size == glm::vec2(0)) {
    auto* renderer = Get<SpriteRenderer>();
    if (!renderer || !renderer->sprite) return false;
    SpriteCorners corners(*renderer->sprite, renderer->flipX, renderer->flipY);
    low = offset + glm::min(corners.place[0], corners.place[2]);
    high = offset + glm::max(corners.place[0], corners.place[2]);
  }
  return point.x >= low.x && point.y >= low.y && point.x <= high.x && point.y <= high.y;
}

COMPONENT(CircleCollider, (offset, radius), ())

bool CircleCollider::Covers(glm::vec2 point) const { return glm::distance(point, offset) <= radius; }

}  // namespace engine
