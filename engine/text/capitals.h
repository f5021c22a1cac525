#pragma once
#include <string>
#include <string_view>

namespace engine {

// A text for the player in capitals, by the rules of the present language. Upper is for names, and knows a to z only.
std::string Capitals(std::string_view text);

}  // namespace engine
