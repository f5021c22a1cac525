/*
 * ASCII case changes, trimming, splitting, joining and replacing, each a single pass that leaves
 * its input untouched.
 */
#include "engine/core/text.h"

#include <algorithm>

namespace engine {

std::string Lower(std::string_view text) {
  std::string lower(text);
  for (char& c : lower)
    if (c >= 'A' && c <= 'Z') c = static_cast<char>(c - 'A' + 'a');
  return lower;
}

std::string Upper(std::string_view text) {
  std::string upper(text);
  for (char& c : upper)
    if (c >= 'a' && c <= 'z') c = static_cast<char>(c - 'a' + 'A');
  return upper;
}

// The result is a view into the caller's characters and is valid only as long as they are.
std::string_view Trim(std::string_view text) {
  constexpr std::string_view blanks = " \t\r\n\v\f";
  auto first = text.find_first_not_of(blanks);
  if (first == text.npos) return {};
  return text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

std::vector<std::string> Split(std::string_view text, char separator) {
  std::vector<std::string> pieces;
  for (std::size_t at = 0;;) {
    auto end = text.find(separator, at);
    // After the last separator end is npos, and substr cuts the huge count down to the rest:
    // "a,,b" gives "a", "" and "b".
    pieces.emplace_back(text.substr(at, end - at));
    if (end == text.npos) return pieces;
    at = end + 1;
  }
}

std::string Join(const std::vector<std::string>& pieces, std::string_view separator) {
  std::string joined;
  for (std::size_t i = 0; i < pieces.size(); ++i) {
    if (i) joined += separator;
    joined += pieces[i];
  }
  return joined;
}

std::string ReplaceAll(std::string_view text, std::string_view what, std::string_view with) {
  std::string replaced;
  for (std::size_t at = 0;;) {
    // An empty what counts as not found; find would match it at once and the loop would never
    // advance.
    auto found = what.empty() ? text.npos : text.find(what, at);
    replaced += text.substr(at, found - at);
    if (found == text.npos) return replaced;
    replaced += with;
    at = found + what.size();
  }
}

}  // namespace engine
