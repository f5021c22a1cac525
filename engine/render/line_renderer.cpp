#include "engine/render/line_renderer.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

// Smooth edges at any width: the shader softens the last pixel.
Material& SoftEdges() {
  static Material& material = *new Material("line", "line");
  return material;
}

// Writes triangles; uv.y runs from 0 at one edge to 1 at the other.
struct Pen {
  std::vector<Vertex>& vertices;
  std::vector<std::uint32_t>& indices;

  std::uint32_t Add(glm::vec3 center, glm::vec2 offset, float edge, std::uint32_t color) {
    vertices.push_back({center + glm::vec3(offset, 0), {0, edge}, color});
    return static_cast<std::uint32_t>(vertices.size()) - 1;
  }
  void Triangle(std::uint32_t a, std::uint32_t b, std::uint32_t c) {
    indices.insert(indices.end(), {a, b, c});
  }
};

glm::vec2 Turned(glm::vec2 way, float angle) {
  float c = std::cos(angle), s = std::sin(angle);
  return {way.x * c - way.y * s, way.x * s + way.y * c};
}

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
    if (line.empty() || glm::length(glm::vec2(point - line.back())) > 1e-5f) line.push_back(point);
  }
  bool closed = loop && line.size() > 2;
  if (closed && glm::length(glm::vec2(line.front() - line.back())) < 1e-5f) line.pop_back();
  int count = static_cast<int>(line.size());
  if (count < 2) return true;

  int segments = closed ? count : count - 1;
  auto direction = [&](int segment) {
    segment = (segment + segments) % segments;
    return glm::normalize(glm::vec2(line[(segment + 1) % count] - line[segment]));
  };
  auto part = [&](int point) { return count > 1 ? float(point) / float(closed ? count : count - 1) : 0; };
  auto half = [&](int point) { return glm::mix(startWidth, endWidth, part(point)) / 2; };
  auto color = [&](int point) {
    float t = part(point);
    return Color{glm::mix(startColor.r, endColor.r, t), glm::mix(startColor.g, endColor.g, t),
                 glm::mix(startColor.b, endColor.b, t), glm::mix(startColor.a, endColor.a, t)}
        .Premultiplied();
  };
  Pen pen{vertices_, indices_};

  // The left and right corner where a segment leaves a point, and where it arrives there.
  struct Corners {
    std::uint32_t left, right;
  };
  std::vector<Corners> leaving(count), arriving(count);
  for (int i = 0; i < count; ++i) {
    bool end = !closed && (i == 0 || i == count - 1);
    glm::vec2 way = direction(i == count - 1 && !closed ? i - 1 : i);
    glm::vec2 left(-way.y, way.x);
    std::uint32_t tint = color(i);
    if (end) {
      leaving[i] = arriving[i] = {pen.Add(line[i], left * half(i), 0, tint),
                                  pen.Add(line[i], -left * half(i), 1, tint)};
      if (capVertices == 0) continue;
      std::uint32_t middle = pen.Add(line[i], {0, 0}, 0.5f, tint);
      glm::vec2 first = i == 0 ? left : -left;
      std::uint32_t last = i == 0 ? leaving[i].left : leaving[i].right;
      for (int step = 1; step <= capVertices + 1; ++step) {
        std::uint32_t next = pen.Add(
            line[i], Turned(first, 3.14159265f * float(step) / float(capVertices + 1)) * half(i), 0, tint);
        pen.Triangle(middle, last, next);
        last = next;
      }
      continue;
    }
    // The inner edges meet in one point; around it the outer side turns.
    glm::vec2 before = direction(i - 1), leftBefore(-before.y, before.x);
    float turn = std::atan2(before.x * way.y - before.y * way.x, glm::dot(before, way));
    float side = turn > 0 ? 1 : -1;  // on which side the inner edge is: 1 left
    glm::vec2 miter = (leftBefore + left) / std::max(0.25f, 1 + glm::dot(leftBefore, left));
    float innerEdge = side > 0 ? 0 : 1;
    std::uint32_t inner = pen.Add(line[i], miter * side * half(i), innerEdge, tint);
    std::uint32_t first = pen.Add(line[i], -leftBefore * side * half(i), 1 - innerEdge, tint), last = first;
    for (int step = 1; step <= cornerVertices + 1; ++step) {
      glm::vec2 offset = Turned(-leftBefore * side, turn * float(step) / float(cornerVertices + 1));
      std::uint32_t next = pen.Add(line[i], offset * half(i), 1 - innerEdge, tint);
      pen.Triangle(inner, last, next);
      last = next;
    }
    arriving[i] = side > 0 ? Corners{inner, first} : Corners{first, inner};
    leaving[i] = side > 0 ? Corners{inner, last} : Corners{last, inner};
  }
  for (int i = 0; i < segments; ++i) {
    Corners from = leaving[i], to = arriving[(i + 1) % count];
    pen.Triangle(from.left, from.right, to.right);
    pen.Triangle(from.left, to.right, to.left);
  }
  return true;
}

}  // namespace engine
