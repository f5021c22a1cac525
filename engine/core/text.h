#pragma once
// Small operations on texts. Letters are changed in the ASCII range only,
// whatever the language of the device.
#include <charconv>
#include <cmath>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

std::string Lower(std::string_view text);
std::string Upper(std::string_view text);
// Without blanks and line ends at both ends.
std::string_view Trim(std::string_view text);
// The pieces between the separators, empty ones too; an empty text gives one empty piece.
std::vector<std::string> Split(std::string_view text, char separator);
std::string Join(const std::vector<std::string>& pieces, std::string_view separator);
std::string ReplaceAll(std::string_view text, std::string_view what, std::string_view with);

// The number that the whole text stands for, with "." as the decimal point.
// Blanks around it and a "+" are fine.
template <class T>
std::optional<T> ParseNumber(std::string_view text) {
  text = Trim(text);
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  T value{};
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  if constexpr (std::is_floating_point_v<T>)
    if (!std::isfinite(value)) return std::nullopt;
  return value;
}

}  // namespace engine
