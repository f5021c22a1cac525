#pragma once
// How a movement speeds up and slows down.
#include <string>
#include <vector>

#include "engine/core/describe.h"

namespace engine {

// The numbers are stored in data: keep them.
enum class Ease {
  Unset,  // the default, OutQuad
  Linear,
  InSine,
  OutSine,
  InOutSine,
  InQuad,
  OutQuad,
  InOutQuad,
  InCubic,
  OutCubic,
  InOutCubic,
  InQuart,
  OutQuart,
  InOutQuart,
  InQuint,
  OutQuint,
  InOutQuint,
  InExpo,
  OutExpo,
  InOutExpo,
  InCirc,
  OutCirc,
  InOutCirc,
  InElastic,
  OutElastic,
  InOutElastic,
  InBack,
  OutBack,
  InOutBack,
  InBounce,
  OutBounce,
  InOutBounce
};
DESCRIBE_ENUM(Ease, Unset, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic,
              InOutCubic, InQuart, OutQuart, InOutQuart, InQuint, OutQuint, InOutQuint, InExpo, OutExpo,
              InOutExpo, InCirc, OutCirc, InOutCirc, InElastic, OutElastic, InOutElastic, InBack, OutBack,
              InOutBack, InBounce, OutBounce, InOutBounce)

// The progress shown at a moment, both from 0 to 1; elastic and back eases leave that range on their way.
float EaseAt(Ease ease, float time);

// A course drawn through points, for what no ease describes. In text: "0 0, 0.4 1.2, 1 1".
class Curve {
 public:
  struct Point {
    float time, value;
  };
  Curve() = default;
  // Points in the order of their times.
  Curve(std::vector<Point> points) : points_(std::move(points)) {}
  // Smooth through the points and never beyond them; level before the first and after the last.
  float At(float time) const;
  bool Empty() const { return points_.empty(); }
  const std::vector<Point>& Points() const { return points_; }

 private:
  std::vector<Point> points_;
};
const TypeInfo& DescribeType(const Curve*);

}  // namespace engine
