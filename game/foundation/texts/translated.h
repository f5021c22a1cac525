#pragma once
// The text of a key in the player's language, with texts or whole numbers in its places:
//
//   Translated("level_x_of_y", 3, 78)   // "Level 3 of 78"
#include <string>
#include <type_traits>

#include "game/foundation/texts/text_localization.h"

template <class... Values>
std::string Translated(const std::string& key, const Values&... values) {
  [[maybe_unused]] const auto shown = []<class Value>(const Value& value) {
    if constexpr (std::is_constructible_v<std::string, Value>) return std::string(value);
    else return std::to_string(value);
  };
  return TextLocalization::Format(TextLocalization::GetText(key), {shown(values)...});
}
