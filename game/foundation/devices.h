#pragma once
// The class of the screen, by which screens choose their layouts.
// It is decided once and stays for the whole run.
#include "engine/core/describe.h"

struct Devices {
  enum class DeviceType { NONE, IPHONEX /* tall phone */, IPHONE /* phone */, IPAD /* tablet */ };

  enum class ScreenAspect {
    ASPECT_3_2,
    ASPECT_4_3,
    ASPECT_5_3,
    ASPECT_16_9,
    ASPECT_16_10,
    ASPECT_19_9,
    ASPECT_80_47,
    ASPECT_128_69,
    ASPECT_128_75,
    ASPECT_427_240,
    ASPECT_2048_1536,
    ASPECT_2160_1080,
    ASPECT_2436_1125
  };

  static DeviceType deviceType();
  static bool IsIPhoneX() { return deviceType() == DeviceType::IPHONEX; }
  static bool IsPhone() { return deviceType() == DeviceType::IPHONE; }
  static bool IsTablet() { return deviceType() == DeviceType::IPAD; }
  // In inches.
  static float ScreenWidth();
  static float ScreenHeight();
  // Height by width, and width by height.
  static float ScreenRatioPortrait();
  static float ScreenRatioLandscape() { return 1 / ScreenRatioPortrait(); }
  // The known shape that the screen has, within 2 %; 3:2 for all that are higher than wide.
  static ScreenAspect AspectRatio() { return DetectAspectRatio(ScreenRatioLandscape()); }
  // Whether the window has the measures of the cover screen of tall foldable phones.
  static bool IsSimilarToZFlip5();

  // The rules behind it: sizes in pixels, the diagonal in inches.
  static DeviceType Classify(float width, float height, float diagonal);
  static ScreenAspect DetectAspectRatio(float widthByHeight);
  static bool IsTallCoverScreen(float width, float height);
};
DESCRIBE_ENUM(Devices::DeviceType, NONE, IPHONEX, IPHONE, IPAD)
