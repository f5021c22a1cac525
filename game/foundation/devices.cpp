/*
 * Sorts the screen into a device class, a known aspect ratio or a special foldable shape. The
 * parameterless queries read size, density and diagonal from the engine and hand them to rules
 * that work on plain numbers alone, so the rules can be tried with any measures. Only the device
 * class is remembered; the other answers follow the present size of the screen.
 */
#include "game/foundation/devices.h"

#include <algorithm>
#include <cmath>

#include "engine/device/device.h"
#include "engine/render/screen.h"

Devices::DeviceType Devices::deviceType() {
  // Worked out at the first call and kept, so a later change of the window size does not switch
  // layouts. The screen must have its real size by then.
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
  // Shape is tested before size, so the diagonal has no say for tall screens: 1125 x 2436 gives
  // 2.17 and IPHONEX at any diagonal. 1536 x 2048 gives 1.33, and the diagonal then decides
  // between IPAD and IPHONE. The sizes are meant upright, as a landscape screen stays below 1 and
  // never counts as tall.
  if (height / width >= 1.9f) return DeviceType::IPHONEX;
  return diagonal > 6.5f ? DeviceType::IPAD : DeviceType::IPHONE;
}

float Devices::ScreenWidth() { return engine::Screen::Size().x / engine::Device::Dpi(); }
float Devices::ScreenHeight() { return engine::Screen::Size().y / engine::Device::Dpi(); }
float Devices::ScreenRatioPortrait() { return engine::Screen::Size().y / engine::Screen::Size().x; }

Devices::ScreenAspect Devices::DetectAspectRatio(float widthByHeight) {
  using enum ScreenAspect;
  // The order matters where ranges overlap. A ratio of 1.778 fits 16:9 and also 427:240 (1.779),
  // and the later entry wins; 4:3 and 2048:1536 are equal, so the latter is always the answer for
  // both.
  static constexpr std::pair<float, ScreenAspect> ratios[] = {{3 / 2.f, ASPECT_3_2},
                                                              {4 / 3.f, ASPECT_4_3},
                                                              {5 / 3.f, ASPECT_5_3},
                                                              {16 / 9.f, ASPECT_16_9},
                                                              {16 / 10.f, ASPECT_16_10},
                                                              {80 / 47.f, ASPECT_80_47},
                                                              {128 / 69.f, ASPECT_128_69},
                                                              {128 / 75.f, ASPECT_128_75},
                                                              {427 / 240.f, ASPECT_427_240},
                                                              {2048 / 1536.f, ASPECT_2048_1536},
                                                              {2160 / 1080.f, ASPECT_2160_1080},
                                                              {2436 / 1125.f, ASPECT_2436_1125},
                                                              {19 / 9.f, ASPECT_19_9}};
  ScreenAspect aspect = ASPECT_3_2;
  for (auto [ratio, name] : ratios)
    if (std::abs(ratio - widthByHeight) <= 0.02f) aspect = name;  // the last one that fits counts
  return aspect;
}

bool Devices::IsTallCoverScreen(float width, float height) {
  // Ordering the sides first makes the answer the same in portrait and landscape.
  auto [shorter, longer] = std::minmax(width, height);
  bool hasItsShape = std::abs(longer / shorter - 22 / 9.f) < 0.1f;
  // Shape and pixels must both fit. 1170 x 2560 lies within 100 pixels on each side, but its ratio
  // of 2.19 is too far from 2.44, so it is refused.
  return hasItsShape && std::abs(shorter - 1080) < 100 && std::abs(longer - 2640) < 100;
}
