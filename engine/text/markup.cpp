/*
 * Splits marked-up text into plain text and the spans that the tags cover. ReadMarkup copies text
 * up to each tag, asks ReadTag what an opening tag means, and keeps a list of open tags to find
 * the partner of each closing one. What is not understood stays in the text.
 */
#include "engine/text/markup.h"

#include <algorithm>
#include <charconv>

namespace engine {

namespace {

// Reads an opening tag such as "color=#E73A71". None when it is no tag that we know.
std::optional<MarkupSpan> ReadTag(std::string_view tag) {
  MarkupSpan span{};
  auto equals = tag.find('=');
  std::string_view name = tag.substr(0, equals), value = equals == tag.npos ? "" : tag.substr(equals + 1);
  if (value.size() >= 2 && value.front() == '"' && value.back() == '"')
    value = value.substr(1, value.size() - 2);
  if (name == "b" && value.empty()) {
    span.bold = true;
  } else if (name == "i" && value.empty()) {
    span.italic = true;
  } else if (name == "s" && value.empty()) {
    span.strike = true;
  } else if (name == "color") {
    span.color = Color::Parse(value);
    if (!span.color) return std::nullopt;
  } else if (name == "size") {
    float number = 0;
    auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), number);
    // What follows the number decides its meaning: "40" sets size to 40, "80%" sets scale to 0.8,
    // and anything else makes it no tag.
    std::string_view rest(end, value.data() + value.size() - end);
    if (error != std::errc() || number <= 0 || (!rest.empty() && rest != "%")) return std::nullopt;
    (rest.empty() ? span.size : span.scale) = rest.empty() ? number : number / 100;
  } else {
    return std::nullopt;
  }
  return span;
}

}  // namespace

MarkedText ReadMarkup(std::string_view text) {
  MarkedText result;
  struct Open {
    std::string_view name;
    // An index, since the vector of spans may move its elements as it grows.
    std::size_t span;
  };
  std::vector<Open> open;
  while (!text.empty()) {
    std::size_t start = text.find('<');
    result.plain += text.substr(0, start);
    if (start == text.npos) break;
    text.remove_prefix(start);
    std::size_t end = text.find('>');
    std::string_view tag = end == text.npos ? "" : text.substr(1, end - 1);
    if (tag.starts_with('/')) {
      // Searches from the innermost tag outwards. In "<b><i></b>" the end tag closes b, and i
      // stays open.
      auto opened = std::ranges::find(open.rbegin(), open.rend(), tag.substr(1), &Open::name);
      if (opened != open.rend()) {
        result.spans[opened->span].end = result.plain.size();
        // The base of a reverse iterator lies one element further on, hence the step before
        // converting it.
        open.erase(std::next(opened).base());
        text.remove_prefix(end + 1);
        continue;
      }
    } else if (auto span = ReadTag(tag)) {
      span->start = result.plain.size();
      span->end = result.plain.npos;  // an unclosed one reaches to the end
      // Kept without its value, because "color=red" is closed by "/color".
      open.push_back({tag.substr(0, tag.find('=')), result.spans.size()});
      result.spans.push_back(*span);
      text.remove_prefix(end + 1);
      continue;
    }
    // Drops the bracket alone and looks again at what follows, so "<<b>" gives a "<" and then a
    // bold tag.
    result.plain += '<';
    text.remove_prefix(1);
  }
  for (MarkupSpan& span : result.spans) span.end = std::min(span.end, result.plain.size());
  return result;
}

}  // namespace engine
