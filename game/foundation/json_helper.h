#pragma once
// JSON texts for the eyes of people.
#include <string>
#include <string_view>

struct JsonHelper {
  // Breaks compact JSON into lines: one member each, two blanks for each level. It goes by the characters
  // alone, and this exact form is that of the authored layout tables. Unbalanced brackets throw JsonError.
  static std::string FormatJson(std::string_view json);
  // Whether a text looks like a JSON object or list; what is inside is not read.
  static bool IsValidJson(std::string_view text);
};
