#pragma once
// Web addresses.
#include <string_view>

namespace engine {

// An http or https address with a host and without blanks or control characters.
bool IsWebAddress(std::string_view text);

}  // namespace engine
