/*
 * Reads attributes with the values of their file: Read finds one, and Fill replaces a {name} in
 * it. Wants and Inside go through Read, so conditions and units may use such values too. Inside
 * changes only the copy that it returns, so the outer frame stays valid for the elements beside
 * it.
 */
#include "engine/layout/frame.h"

#include <fmt/core.h>

#include <cctype>

#include "engine/core/nearest.h"
#include "engine/core/text.h"

namespace engine {

std::optional<std::string> Frame::Read(pugi::xml_node element, const char* name) const {
  pugi::xml_attribute attribute = element.attribute(name);
  return attribute ? std::optional(Fill(element, attribute)) : std::nullopt;
}

std::string Frame::Fill(pugi::xml_node element, pugi::xml_attribute attribute) const {
  std::string_view text = attribute.value();
  std::string filled;
  while (!text.empty()) {
    auto open = text.find('{'), close = text.find('}', open);
    // "{0}" belongs to the text itself.
    if (close == text.npos || !std::isalpha(static_cast<unsigned char>(text[open + 1]))) {
      // "{0} of {max}" with max 5: the first turn copies "{", the next one "0} of " and the 5,
      // which gives "{0} of 5".
      auto end = std::min(open == text.npos ? open : open + 1, text.size());
      filled += text.substr(0, end);
      text.remove_prefix(end);
      continue;
    }
    std::string_view name = text.substr(open + 1, close - open - 1);
    auto value = values->find(name);
    filled += text.substr(0, open);
    if (value != values->end()) {
      // Not searched again, so braces inside a value stay as they are.
      filled += value->second;
    } else {
      std::vector<std::string> known;
      for (const auto& entry : *values) known.push_back(entry.first);
      Report(element, attribute.name(),
             fmt::format("this file has no value {}{}", name, DidYouMean(name, known)));
    }
    text.remove_prefix(close + 1);
  }
  return filled;
}

bool Frame::Wants(pugi::xml_node element) const {
  auto needed = Read(element, "if"), unwanted = Read(element, "unless");
  return (!needed || IsYes(*needed)) && (!unwanted || !IsYes(*unwanted));
}

Frame Frame::Inside(pugi::xml_node element) const {
  Frame inside = *this;
  if (auto width = Read(element, "units")) {
    auto number = ParseNumber<float>(*width);
    // Replaces the outer unit instead of multiplying it; zero, a negative number or no number at
    // all keeps the outer one.
    if (number && *number > 0) inside.unit = 768 / *number;
    else Report(element, "units", fmt::format("\"{}\" is no width of a drawing", *width));
  }
  return inside;
}

}  // namespace engine
