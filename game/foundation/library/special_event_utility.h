#pragma once
#include <string_view>

#include "engine/core/values.h"

namespace Qorv::SpecialEvent::SpecialEventUtility {

// A colour as remote tables write it: "#RRGGBB", "#RRGGBBAA" or a name. Grey for anything else.
inline engine::Color GetColorFromHexString(std::string_view hexString) {
  return engine::Color::Parse(hexString).value_or(engine::Color{0.5f, 0.5f, 0.5f, 1});
}

}  // namespace Qorv::SpecialEvent::SpecialEventUtility
