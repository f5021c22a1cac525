/*
 * Replaces typed quotes and apostrophes by typographic ones, choosing the opening or closing form
 * from the character before.
 */
#include "engine/text/quotes.h"

namespace engine {

std::string SetQuotes(std::string_view text, std::string_view language) {
  std::string set;
  set.reserve(text.size() + 8);
  // The start of the text counts as after a blank. Tags leave this unchanged, so a quote right
  // after a leading tag still opens.
  char before = ' ';
  for (std::size_t i = 0; i < text.size(); ++i) {
    const char letter = text[i];
    if (const std::size_t end = letter == '<' ? text.find('>', i) : text.npos; end != text.npos) {
      set += text.substr(i, end + 1 - i);  // markup stays as it is
      i = end;
      continue;
    }
    const bool opens = before == ' ' || before == '\n' || before == '(';
    if (letter == '\'') {
      set += opens ? "‘" : "’";
    } else if (letter == '"' && language == "en") {
      set += opens ? "“" : "”";
    } else {
      set += letter;
    }
    before = letter;
  }
  return set;
}

}  // namespace engine
