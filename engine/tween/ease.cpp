/*
 * Computes the course of a movement, either from a named ease or from a curve through points.
 * EaseAt splits the number of the ease into a family and one of three forms, so the table of
 * families has to keep the order of the enumeration. Curve joins neighbouring points with cubic
 * pieces, and DescribeType reads and prints its points as text.
 */
#include "engine/tween/ease.h"

#include <fmt/core.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <glm/vec2.hpp>
#include <numbers>

#include "engine/core/values.h"

namespace engine {

namespace {

constexpr float pi = std::numbers::pi_v<float>;

// The "in" form of each family, in the order of the enumeration. "Out" is the same turned around, "in-out"
// half of each.
constexpr std::array<float (*)(float), 10> families{
    [](float t) { return 1 - std::cos(t * pi / 2); },
    [](float t) { return t * t; },
    [](float t) { return t * t * t; },
    [](float t) { return t * t * t * t; },
    [](float t) { return t * t * t * t * t; },
    [](float t) { return t <= 0 ? 0 : std::exp2(10 * (t - 1)); },
    [](float t) { return 1 - std::sqrt(1 - t * t); },
    [](float t) {
      // The formula does not quite reach 0 at the start, so both ends are given exactly.
      if (t <= 0 || t >= 1) return t;
      constexpr float period = 0.3f;
      return -std::exp2(10 * (t - 1)) * std::sin((t - 1 - period / 4) * 2 * pi / period);
    },
    [](float t) {
      constexpr float overshoot = 1.70158f;
      // Below 0 until t is about 0.63, which is the swing backwards: at 0.5 it gives about -0.088.
      return t * t * ((overshoot + 1) * t - overshoot);
    },
    [](float t) {
      constexpr float height = 7.5625f, width = 2.75f;
      // The bounce is written for its "out" form, four parabolas that touch 1 where they meet, and
      // is turned around here.
      t = 1 - t;
      if (t < 1 / width) return 1 - height * t * t;
      if (t < 2 / width) return 1 - (height * (t - 1.5f / width) * (t - 1.5f / width) + 0.75f);
      if (t < 2.5f / width) return 1 - (height * (t - 2.25f / width) * (t - 2.25f / width) + 0.9375f);
      return 1 - (height * (t - 2.625f / width) * (t - 2.625f / width) + 0.984375f);
    },
};

}  // namespace

float EaseAt(Ease ease, float time) {
  if (ease == Ease::Linear) return time;
  if (ease == Ease::Unset) ease = Ease::OutQuad;
  // OutQuad is 6 and InSine 2, which gives 4: family 1, form 1. The clamp keeps numbers from
  // outside the enumeration within the table.
  int number = std::clamp(static_cast<int>(ease) - static_cast<int>(Ease::InSine), 0, 29);
  auto in = families[number / 3];
  switch (number % 3) {
    case 0: return in(time);
    case 1: return 1 - in(1 - time);
    // With InOutQuad, 0.25 gives 0.125 and 0.75 gives 0.875: the second half mirrors the first.
    default: return time < 0.5f ? in(time * 2) / 2 : 1 - in(2 - time * 2) / 2;
  }
}

float Curve::At(float time) const {
  if (points_.empty()) return time;
  // Finds the first point later than the time, so that a.time <= time < b.time below and the
  // length is above 0.
  auto next = std::ranges::upper_bound(points_, time, {}, &Point::time);
  if (next == points_.begin()) return next->value;
  if (next == points_.end()) return points_.back().value;
  const Point &a = next[-1], &b = *next;
  // The slope at a point is that between its neighbours, and level where the course turns.
  auto slope = [&](const Point* point) {
    // The first and last points lack a neighbour, so they take the slope of the straight line
    // between a and b.
    if (point == points_.data() || point == &points_.back()) return (b.value - a.value) / (b.time - a.time);
    const Point &before = point[-1], &after = point[1];
    if ((point->value - before.value) * (after.value - point->value) <= 0) return 0.0f;
    return (after.value - before.value) / (after.time - before.time);
  };
  float length = b.time - a.time, t = (time - a.time) / length;
  float square = t * t, cube = square * t;
  // A cubic Hermite piece. The slopes are per unit of time while t runs from 0 to 1, hence the
  // factor length.
  float value = (2 * cube - 3 * square + 1) * a.value + (cube - 2 * square + t) * length * slope(&a) +
                (3 * square - 2 * cube) * b.value + (cube - square) * length * slope(&b);
  // Steep slopes can carry the cubic past its two points; this holds it between them.
  return std::clamp(value, std::min(a.value, b.value), std::max(a.value, b.value));
}

const TypeInfo& DescribeType(const Curve*) {
  static const TypeInfo info = [] {
    TypeInfo made{"curve (time value, time value, ...)", TypeInfo::Kind::Value};
    made.parse = [](void* place, std::string_view text) {
      std::vector<Curve::Point> points;
      while (!text.empty()) {
        auto end = std::min(text.find(','), text.size());
        glm::vec2 pair;
        if (!TypeOf<glm::vec2>().parse(&pair, text.substr(0, end))) return false;
        // Times must strictly increase, since At divides by their differences. On any failure the
        // curve in place stays as it was.
        if (!points.empty() && pair.x <= points.back().time) return false;
        points.push_back({pair.x, pair.y});
        // Skips the comma too, so one at the very end does no harm. Empty text gives an empty
        // curve, which At treats as linear.
        text.remove_prefix(std::min(end + 1, text.size()));
      }
      *static_cast<Curve*>(place) = Curve(std::move(points));
      return true;
    };
    made.print = [](const void* place) {
      std::string text;
      for (const auto& [time, value] : static_cast<const Curve*>(place)->Points())
        text += fmt::format("{}{} {}", text.empty() ? "" : ", ", time, value);
      return text;
    };
    return made;
  }();
  return info;
}

}  // namespace engine
