#include "game/foundation/devices.h"

#include <algorithm>
#include <cmath>

#include "engine/device/device.h"
#include "engine/render/screen.h"

Devices::DeviceType Devices::deviceType() {
  static const DeviceType type = [] {
    glm::vec2 size = engine::Screen::Size();
    return Classify(size.x, size.y, engine::Device::Facts().diagonal);
  }();
  return type;
}

bool Devices::IsSimilarToZFlip5() {
  glm::vec2 size = engine::Screen::Size();
  return IsTallCoverScreen(size.x, size.y);
}

Devices::DeviceType Devices::Classify(float width, float height, float diagonal) {
  if (height / width >= 1.9f) return DeviceType::IPHONEX;
  return diagonal > 6.5f ? DeviceType::IPAD : DeviceType::IPHONE;
}

bool Devices::IsTallCoverScreen(float width, float height) {
  auto [shorter, longer] = std::minmax(width, height);
  bool hasItsShape = std::abs(longer / shorter - 22 / 9.f) < 0.1f;
  return hasItsShape && std::abs(shorter - 1080) < 100 && std::abs(longer - 2640) < 100;
}
