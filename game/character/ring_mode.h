#pragma once
// Rings are too small to judge on the whole figure: while their canvas is open, the model shows a large hand.
#include <glm/vec2.hpp>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/values.h"

namespace MyGame {

struct RingMode {
  // The close-up is on. It ends with its model at the latest.
  static inline bool canShowRingMode = false;
};

}  // namespace MyGame

struct RingFingerCoordinate {
  std::string modelId;  // a skin tone, or "default"
  glm::vec2 position{0};
  float scale = 1;
};
DESCRIBE(RingFingerCoordinate, modelId, position, scale)

struct RingFingerCoordinateData {
  std::vector<RingFingerCoordinate> coordinates;
};
DESCRIBE(RingFingerCoordinateData, coordinates)

// Where the ring finger of the large hand is. Rings themselves are placed by their layouts.
class RingFingerCoordinates {
 public:
  static constexpr const char* ResourcePath = "RingMode/ring_finger_coords";
  // The entry of a skin tone, or else the default one, or null.
  static const RingFingerCoordinate* Get(const std::string& skintoneId);
  static void EnsureLoaded();
  static void Reload();

 private:
  static inline std::optional<std::map<std::string, RingFingerCoordinate>> map;
};
