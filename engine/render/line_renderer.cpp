/*
 * Turns the points of a line into a flat strip of triangles. RenewShape first drops points that
 * coincide, then lets a Pen add the vertices of a joint for each point left, with End at the open
 * ends and Bend elsewhere, and last fills the segments between the joints with two triangles each.
 * The segments come last because they need the vertex numbers of both their joints. All is built
 * anew when a setting has changed or, for points relative to the object, when it has moved.
 */
#include "engine/render/line_renderer.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {
namespace {

// Smooth edges at any width: the shader softens the last pixel.
Material& SoftEdges() {
  // Never deleted, and shared by the line renderers that keep it: a value set on it shows in all
  // of them.
  static Material& material = *new Material("line", "line");
  return material;
}

glm::vec2 Turned(glm::vec2 way, float angle) {
  float c = std::cos(angle), s = std::sin(angle);
  return {way.x * c - way.y * s, way.x * s + way.y * c};
}
glm::vec2 LeftOf(glm::vec2 way) { return {-way.y, way.x}; }

// A point of the line, with half its width there.
struct Knot {
  glm::vec3 place;
  float half;
  std::uint32_t color;
};

// The vertices at which a segment begins or ends.
struct Corners {
  std::uint32_t left, right;
};
struct Joint {
  Corners arriving, leaving;
};

// Writes triangles; uv.y runs from 0 at the left edge to 1 at the right one.
struct Pen {
  std::vector<Vertex>& vertices;
  std::vector<std::uint32_t>& indices;

  // The offset is in half widths.
  std::uint32_t Add(const Knot& knot, glm::vec2 offset, float edge) {
    vertices.push_back({knot.place + glm::vec3(offset * knot.half, 0), {0, edge}, knot.color});
    return static_cast<std::uint32_t>(vertices.size()) - 1;
  }
  void Triangle(std::uint32_t a, std::uint32_t b, std::uint32_t c) {
    indices.insert(indices.end(), {a, b, c});
  }

  // Triangles around a hub, from a vertex at an offset on through an angle. Answers the last vertex.
  std::uint32_t Fan(const Knot& knot, std::uint32_t hub, std::uint32_t last, glm::vec2 from, float angle,
                    int steps, float edge) {
    for (int step = 1; step <= steps; ++step) {
      const std::uint32_t next = Add(knot, Turned(from, angle * float(step) / float(steps)), edge);
      Triangle(hub, last, next);
      last = next;
    }
    return last;
  }

  Joint End(const Knot& knot, glm::vec2 way, bool isStart, int capVertices) {
    const glm::vec2 left = LeftOf(way);
    const Corners corners{Add(knot, left, 0), Add(knot, -left, 1)};
    // A half circle turned counter-clockwise, from the left side at the start and from the right
    // side at the end, so that both bulge away from the line. Three cap vertices make four steps
    // of 45 degrees.
    if (capVertices > 0)
      Fan(knot, Add(knot, {0, 0}, 0.5f), isStart ? corners.left : corners.right, isStart ? left : -left,
          std::numbers::pi_v<float>, capVertices + 1, 0);
    return {corners, corners};
  }

  // The inner edges meet in one point; around it the outer side turns.
  Joint Bend(const Knot& knot, glm::vec2 before, glm::vec2 after, int cornerVertices) {
    const float turn = std::atan2(before.x * after.y - before.y * after.x, glm::dot(before, after));
    const bool turnsLeft = turn > 0;
    const float side = turnsLeft ? 1 : -1, outerEdge = turnsLeft ? 1 : 0;
    // Where both inner edges cross. Going right and then up, the left sides (0, 1) and (-1, 0) add
    // up to (-1, 1), divided by 1 + 0. Near a full turn back the divisor would approach 0; the
    // 0.25 keeps the point within about 2.8 half widths.
    const glm::vec2 miter = (LeftOf(before) + LeftOf(after)) / std::max(0.25f, 1 + glm::dot(before, after));
    const glm::vec2 outward = -LeftOf(before) * side;
    const std::uint32_t inner = Add(knot, miter * side, 1 - outerEdge);
    const std::uint32_t first = Add(knot, outward, outerEdge);
    const std::uint32_t last = Fan(knot, inner, first, outward, turn, cornerVertices + 1, outerEdge);
    return turnsLeft ? Joint{{inner, first}, {inner, last}} : Joint{{first, inner}, {last, inner}};
  }
};

}  // namespace

COMPONENT_DERIVED(LineRenderer, Renderer,
                  (points, worldSpace, loop, startWidth, endWidth, startColor, endColor, capVertices,
                   cornerVertices),
                  ())

LineRenderer::LineRenderer() { material = &SoftEdges(); }

bool LineRenderer::RenewShape(bool moved) {
  auto now = std::tie(points, worldSpace, loop, startWidth, endWidth, startColor, endColor, capVertices,
                      cornerVertices);
  if ((!moved || worldSpace) && now == seen_) return false;
  seen_ = now;
  vertices_.clear();
  indices_.clear();

  // Points that lie on each other have no direction.
  std::vector<glm::vec3> line;
  for (glm::vec3 point : points) {
    if (!worldSpace) point = GetObject()->WorldMatrix() * glm::vec4(point, 1);
    // Only x and y count, so of neighbours that differ in depth alone the first one stays.
    if (line.empty() || glm::length(glm::vec2(point - line.back())) > 1e-5f) line.push_back(point);
  }
  bool closed = loop && line.size() > 2;
  // The way from the last point back to the first needs a length too, or normalize would divide by
  // zero.
  if (closed && glm::length(glm::vec2(line.front() - line.back())) < 1e-5f) line.pop_back();
  int count = static_cast<int>(line.size());
  // True all the same, because the old triangles are gone.
  if (count < 2) return true;

  int segments = closed ? count : count - 1;
  auto direction = [&](int segment) {
    // At the first point of a closed line, Bend needs segment -1, which is the last one.
    segment = (segment + segments) % segments;
    return glm::normalize(glm::vec2(line[(segment + 1) % count] - line[segment]));
  };
  auto knot = [&](int point) {
    // Counted in points, not in length: the third of five points in an open line gets 0.5, however
    // far apart they lie.
    const float t = float(point) / float(segments);
    const Color color{glm::mix(startColor.r, endColor.r, t), glm::mix(startColor.g, endColor.g, t),
                      glm::mix(startColor.b, endColor.b, t), glm::mix(startColor.a, endColor.a, t)};
    return Knot{line[point], glm::mix(startWidth, endWidth, t) / 2, color.Premultiplied()};
  };

  Pen pen{vertices_, indices_};
  std::vector<Joint> joints;
  for (int i = 0; i < count; ++i) {
    const bool isEnd = !closed && (i == 0 || i == count - 1);
    joints.push_back(isEnd ? pen.End(knot(i), direction(i == 0 ? 0 : i - 1), i == 0, capVertices)
                           : pen.Bend(knot(i), direction(i - 1), direction(i), cornerVertices));
  }
  for (int i = 0; i < segments; ++i) {
    const Corners from = joints[i].leaving, to = joints[(i + 1) % count].arriving;
    pen.Triangle(from.left, from.right, to.right);
    pen.Triangle(from.left, to.right, to.left);
  }
  return true;
}

}  // namespace engine
