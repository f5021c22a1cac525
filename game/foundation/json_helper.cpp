/*
 * Lays out JSON text and checks its outer brackets, in one pass over the characters and without a
 * parser.
 */
#include "game/foundation/json_helper.h"

#include "engine/core/json.h"
#include "engine/core/text.h"

std::string JsonHelper::FormatJson(std::string_view json) {
  std::string lines;
  int depth = 0;
  bool inText = false;
  auto breakLine = [&] { lines += '\n' + std::string(2 * static_cast<std::size_t>(depth), ' '); };
  for (char c : json) {
    bool isEnd = c == '}' || c == ']';
    if (isEnd) {
      // Checked before breakLine, where a negative depth would become a huge std::size_t.
      if (--depth < 0) throw engine::JsonError("closes more brackets than it opens");
      breakLine();
    }
    lines += c;
    if (c == '{' || c == '[') {
      ++depth;
      breakLine();
    }
    // A comma inside quotes is part of a text and breaks no line.
    if (c == ',' && !inText) breakLine();
    if (c == '"') inText = !inText;
  }
  return lines;
}

bool JsonHelper::IsValidJson(std::string_view text) {
  text = engine::Trim(text);
  return text.size() > 1 &&
         ((text.front() == '{' && text.back() == '}') || (text.front() == '[' && text.back() == ']'));
}
