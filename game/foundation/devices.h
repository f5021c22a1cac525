#pragma once
// The class of the screen, by which screens choose their layouts. It is decided once and stays for the whole
// run.
#include "engine/core/describe.h"

struct Devices {
  enum class DeviceType { NONE, IPHONEX /* tall phone */, IPHONE /* phone */, IPAD /* tablet */ };

  static DeviceType deviceType();
  static bool IsIPhoneX() { return deviceType() == DeviceType::IPHONEX; }
  static bool IsPhone() { return deviceType() == DeviceType::IPHONE; }
  static bool IsTablet() { return deviceType() == DeviceType::IPAD; }
  // Whether the window has the measures of the cover screen of tall foldable phones.
  static bool IsSimilarToZFlip5();

  // The rules behind it: sizes in pixels, the diagonal in inches.
  static DeviceType Classify(float width, float height, float diagonal);
  static bool IsTallCoverScreen(float width, float height);
};
DESCRIBE_ENUM(Devices::DeviceType, NONE, IPHONEX, IPHONE, IPAD)
