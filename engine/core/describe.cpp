/*
 * Scans the tables of a type description and answers with the first entry that matches, or with
 * nothing.
 */
#include "engine/core/describe.h"

#include <algorithm>
#include <cctype>

namespace engine {

const FieldInfo* TypeInfo::FindField(std::string_view field) const {
  // A record's own fields are seen before those of its base, so one here hides a field of the same
  // name further up.
  for (const TypeInfo* type = this; type; type = type->base ? &type->base() : nullptr) {
    for (const FieldInfo& known : type->fields)
      if (known.name == field) return &known;
  }
  return nullptr;
}

std::string_view TypeInfo::NameOf(std::int64_t value) const {
  for (const EnumName& known : names)
    if (known.value == value) return known.name;
  return {};
}

std::optional<std::int64_t> TypeInfo::ValueOf(std::string_view text) const {
  auto sameLetter = [](unsigned char a, unsigned char b) { return std::tolower(a) == std::tolower(b); };
  for (const EnumName& known : names)
    if (std::ranges::equal(known.name, text, sameLetter)) return known.value;
  return std::nullopt;
}

}  // namespace engine
