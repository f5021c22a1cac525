#pragma once
// A smooth course through points.
#include <glm/vec3.hpp>
#include <vector>

namespace engine {

// A Catmull-Rom curve that is passed at an even speed.
class SmoothPath {
 public:
  SmoothPath() = default;
  // The detail is the number of straight pieces a section is measured with.
  explicit SmoothPath(std::vector<glm::vec3> points, int detail = 10);
  // The place after a fraction of the whole length.
  glm::vec3 At(float fraction) const;
  float Length() const { return lengths_.empty() ? 0 : lengths_.back(); }

 private:
  glm::vec3 Point(float section) const;
  std::vector<glm::vec3> points_;
  std::vector<float> lengths_;  // from the start to the end of each measured piece
  int detail_ = 10;
};

}  // namespace engine
