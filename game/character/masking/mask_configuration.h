#pragma once
// The shapes that hide what would stand out around a belt, a jacket or a headscarf, and when each is used.
#include <glm/vec3.hpp>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/values.h"

namespace engine {
class Sprite;
}

DEFINE_ENUM(MaskConfigKey, Bandana, BeltOnFullSleeveFrock, BeltOnHalfSleeveFrock, CoverUp, Jacket, Sash)

struct MaskSettings {
  MaskConfigKey MaskKey{};
  std::string MaskSprite;  // the path of the shape
  glm::vec3 Position{0}, Rotation{0}, Scale{1};
  engine::Sprite* GetSprite() const;
};
DESCRIBE(MaskSettings, MaskKey, MaskSprite, Position, Rotation, Scale)

struct MaskConfiguration {
  std::vector<::MaskSettings> MaskSettings;
  // The first of a key, or null.
  const ::MaskSettings* GetMaskSettings(MaskConfigKey key) const;
};
DESCRIBE(MaskConfiguration, MaskSettings)

// The kinds of what is worn, in the words of the masking look-ups; "none" for nothing.
struct WornTypes {
  std::string accessory = "none", dress = "none", top = "none", bottom = "none";
};
std::optional<MaskConfigKey> ChooseMask(const WornTypes& worn);
