#pragma once
// Small values with a text form, for layouts and settings.
#include <cstdint>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/describe.h"

namespace engine {

// A colour with parts from 0 to 1, not premultiplied.
struct Color {
  float r = 1, g = 1, b = 1, a = 1;

  // "#RGB", "#RRGGBB", "#RRGGBBAA", a name of the palette or of HTML, each with an optional "/50" for 50 % opacity.
  static std::optional<Color> Parse(std::string_view text);
  // "#RRGGBB", with alpha "#RRGGBBAA".
  std::string ToText() const;
  // Gives a colour of the game's look its name.
  static void Name(std::string_view name, Color color);

  Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
  // Red in the lowest byte; colour parts multiplied with alpha, as the renderer wants them.
  std::uint32_t Premultiplied() const;
  bool operator==(const Color&) const = default;
};
const TypeInfo& DescribeType(const Color*);

// A length on the screen, in units of the interface (768 across the canvas). Layout files write lengths as measured
// on a canvas 1080 wide; the loader converts them. Plain numbers are left as they are.
struct Length {
  // Of a canvas 1080 wide, and of pictures and letters at their own size.
  static constexpr float perPixel = 768.0f / 1080;

  float value = 0;
  constexpr Length(float value = 0) : value(value) {}
  constexpr operator float() const { return value; }
};
const TypeInfo& DescribeType(const Length*);

// Four lengths: margins, paddings and slices, in this order.
struct Edges {
  float left = 0, right = 0, top = 0, bottom = 0;
  bool operator==(const Edges&) const = default;
};
const TypeInfo& DescribeType(const Edges*);

}  // namespace engine

namespace glm {
// "x y" and "x y z".
const engine::TypeInfo& DescribeType(const vec2*);
const engine::TypeInfo& DescribeType(const vec3*);
}  // namespace glm
