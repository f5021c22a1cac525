/*
 * Turns small values into text and back, and wraps both directions in TypeInfo records, so that
 * generic code can handle a value through an untyped pointer. Plain groups of floats share one
 * template, while colours have their own syntax and look names up in a palette that the program
 * can extend. Each record is a function-local static, built on first use and shared from then on.
 */
#include "engine/core/values.h"

#include <fmt/core.h>

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <map>

namespace engine {

namespace {

// Blank-separated numbers; false unless there are exactly as many as wanted.
bool ParseNumbers(std::string_view text, float* values, int count) {
  // Each from_chars call starts where the last number ended. A failure midway leaves the earlier
  // values already written.
  const char *at = text.data(), *end = at + text.size();
  for (int i = 0; i < count; ++i) {
    while (at != end && *at == ' ') ++at;
    auto [next, error] = std::from_chars(at, end, values[i]);
    if (error != std::errc()) return false;
    at = next;
  }
  while (at != end && *at == ' ') ++at;
  return at == end;
}

// T is treated as count floats in a row, in the order of its members, so a type used here must
// have exactly that layout. For Edges, "1 2 3 4" means left 1, right 2, top 3, bottom 4.
template <class T, int count>
TypeInfo Numbers(std::string_view name) {
  TypeInfo info{name, TypeInfo::Kind::Value};
  info.parse = [](void* place, std::string_view text) {
    // Parsed into a local array first, so that bad text leaves the target as it was.
    std::array<float, count> values;
    if (!ParseNumbers(text, values.data(), count)) return false;
    std::copy(values.begin(), values.end(), static_cast<float*>(place));
    return true;
  };
  info.print = [](const void* place) {
    std::string text;
    for (int i = 0; i < count; ++i)
      text += fmt::format("{}{}", i ? " " : "", static_cast<const float*>(place)[i]);
    return text;
  };
  return info;
}

// The transparent std::less<> lets find take a string_view without building a string. Keys compare
// exactly, so "Red" does not find "red".
std::map<std::string, Color, std::less<>>& Palette() {
  static std::map<std::string, Color, std::less<>> palette{{"white", {1, 1, 1}},
                                                           {"black", {0, 0, 0}},
                                                           {"red", {1, 0, 0}},
                                                           {"green", {0, 0.5f, 0}},
                                                           {"blue", {0, 0, 1}},
                                                           {"yellow", {1, 1, 0}},
                                                           {"cyan", {0, 1, 1}},
                                                           {"magenta", {1, 0, 1}},
                                                           {"grey", {0.5, 0.5, 0.5}},
                                                           {"gray", {0.5, 0.5, 0.5}},
                                                           {"orange", {1, 0.647f, 0}},
                                                           {"purple", {0.5, 0, 0.5}},
                                                           {"lime", {0, 1, 0}},
                                                           {"navy", {0, 0, 0.5}},
                                                           {"clear", {0, 0, 0, 0}},
                                                           {"silver", {0.75, 0.75, 0.75}},
                                                           {"brown", {0.647f, 0.165f, 0.165f}},
                                                           {"pink", {1, 0.753f, 0.796f}}};
  return palette;
}

}  // namespace

std::optional<Color> Color::Parse(std::string_view text) {
  float opacity = 1;
  // The opacity is cut off first, so it works the same for names and for hex digits.
  if (auto slash = text.find('/'); slash != text.npos) {
    float percent;
    if (!ParseNumbers(text.substr(slash + 1), &percent, 1)) return std::nullopt;
    opacity = percent / 100;
    text = text.substr(0, slash);
  }
  if (!text.starts_with('#')) {
    auto named = Palette().find(text);
    if (named == Palette().end()) return std::nullopt;
    // The opacity scales the alpha that the colour already has, rather than replacing it.
    return named->second.WithAlpha(named->second.a * opacity);
  }
  text.remove_prefix(1);
  bool brief = text.size() == 3 || text.size() == 4;
  if (!brief && text.size() != 6 && text.size() != 8) return std::nullopt;
  // Alpha starts at 1 and keeps that value when the text has only three parts.
  std::array<float, 4> parts{0, 0, 0, 1};
  std::size_t digits = brief ? 1 : 2;
  for (std::size_t i = 0; i * digits < text.size(); ++i) {
    unsigned value = 0;
    const char* first = text.data() + i * digits;
    if (std::from_chars(first, first + digits, value, 16).ptr != first + digits) return std::nullopt;
    // A single digit stands for itself doubled, and 17 is 0x11: "F" gives 15 * 17 = 255, "8" gives
    // 136, which is 0x88.
    parts[i] = static_cast<float>(brief ? value * 17 : value) / 255;
  }
  return Color{parts[0], parts[1], parts[2], parts[3] * opacity};
}

// Parts are clamped, then rounded to a byte. Red 1, green 0.5, blue 0 with alpha 0.5 gives
// "#FF800080", as 127.5 rounds up to 128.
std::string Color::ToText() const {
  auto byte = [](float part) { return static_cast<int>(std::lround(std::clamp(part, 0.0f, 1.0f) * 255)); };
  std::string text = fmt::format("#{:02X}{:02X}{:02X}", byte(r), byte(g), byte(b));
  return a < 1 ? text + fmt::format("{:02X}", byte(a)) : text;
}

// An existing name gets the new colour, built-in ones included.
void Color::Name(std::string_view name, Color color) { Palette().insert_or_assign(std::string(name), color); }

std::uint32_t Color::Premultiplied() const {
  auto byte = [](float part) {
    // Adding 0.5 before the cast, which cuts off fractions, rounds to the nearest byte. The
    // unsigned type matters too: alpha is shifted into the top bit. Opaque red gives 0xFF0000FF.
    return static_cast<std::uint32_t>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f);
  };
  return byte(r * a) | byte(g * a) << 8 | byte(b * a) << 16 | byte(a) << 24;
}

// The pointer only selects the overload and is never read, so null will do.
const TypeInfo& DescribeType(const Color*) {
  static const TypeInfo info = [] {
    TypeInfo made{"colour", TypeInfo::Kind::Value};
    made.parse = [](void* place, std::string_view text) {
      auto color = Color::Parse(text);
      if (color) *static_cast<Color*>(place) = *color;
      return color.has_value();
    };
    made.print = [](const void* place) { return static_cast<const Color*>(place)->ToText(); };
    return made;
  }();
  return info;
}

const TypeInfo& DescribeType(const Length*) {
  static const TypeInfo info = Numbers<Length, 1>("length");
  return info;
}

const TypeInfo& DescribeType(const Edges*) {
  static const TypeInfo info = Numbers<Edges, 4>("four lengths (left right top bottom)");
  return info;
}

}  // namespace engine

namespace glm {
// Stands in glm because an unqualified call with a vec2 pointer searches the namespace of that
// type.
const engine::TypeInfo& DescribeType(const vec2*) {
  static const engine::TypeInfo info = engine::Numbers<vec2, 2>("pair of numbers");
  return info;
}
const engine::TypeInfo& DescribeType(const vec3*) {
  static const engine::TypeInfo info = engine::Numbers<vec3, 3>("three numbers");
  return info;
}
}  // namespace glm
