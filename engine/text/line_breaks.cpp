/*
 * Finds the byte ranges of a text that a line break should not split. KeptWhole picks a rule by
 * language, and JapanesePhrases cuts the whole text into phrases by looking at three neighbouring
 * letters at a time. Both walk UTF-8 by whole letters and expect valid text.
 */
#include "engine/text/line_breaks.h"

#include <glib.h>

#include <algorithm>
#include <utility>

namespace engine {

namespace {

gunichar LetterAt(std::string_view text, std::size_t at) { return g_utf8_get_char(&text[at]); }
std::size_t After(std::string_view text, std::size_t at) {
  // The first byte alone tells the length of a letter, so the result is held within the text.
  return std::min<std::size_t>(g_utf8_next_char(&text[at]) - text.data(), text.size());
}

template <class Add>
void ForEachWord(std::string_view text, Add add) {
  constexpr std::string_view blanks = " \n";
  for (std::size_t end = 0, start; (start = text.find_first_not_of(blanks, end)) != text.npos;) {
    end = std::min(text.find_first_of(blanks, start), text.size());
    add(start, end);
  }
}

std::vector<Whole> Words(std::string_view text) {
  std::vector<Whole> found;
  ForEachWord(text, [&](std::size_t start, std::size_t end) { found.push_back({start, end}); });
  return found;
}

std::vector<Whole> ShortWordsWithTheNext(std::string_view text) {
  std::vector<Whole> found;
  ForEachWord(text, [&](std::size_t start, std::size_t end) {
    const bool isShort = After(text, start) == end && g_unichar_isalpha(LetterAt(text, start));
    // The range takes in the first letter of the next word, because the break to prevent lies just
    // before it. In "w domu" it is bytes 0 to 3. A newline after the letter still ends the line.
    if (isShort && end + 1 < text.size() && text[end] == ' ') found.push_back({start, After(text, end + 1)});
  });
  return found;
}

std::vector<Whole> JoinedLetters(std::string_view text) {
  constexpr std::string_view joiner = "\u2060";
  std::vector<Whole> found;
  // The search starts at 1, so that there is a letter before the joiner. With letters of three
  // bytes, a joiner at 3 gives the range 0 to 9; one at the very end holds nothing together.
  for (std::size_t at = text.find(joiner, 1); at != text.npos; at = text.find(joiner, at + 1)) {
    const std::size_t before = g_utf8_prev_char(&text[at]) - text.data(), next = at + joiner.size();
    if (next < text.size()) found.push_back({before, After(text, next)});
  }
  return found;
}

bool IsHiragana(gunichar letter) { return letter >= U'ぁ' && letter <= U'ゖ'; }
bool IsKanji(gunichar letter) { return (letter >= 0x4E00 && letter <= 0x9FFF) || letter == U'々'; }
bool IsSign(gunichar letter) { return g_unichar_ispunct(letter) || g_unichar_isspace(letter); }
bool IsOneOf(std::u32string_view letters, gunichar letter) { return letters.find(letter) != letters.npos; }

bool EndsPhrase(gunichar before, gunichar last, gunichar next) {
  constexpr std::u32string_view opening = U"「『（(", closing = U"」』）)", politePrefixes = U"おご",
                                stemEndings = U"いきぎしじちびみりえけげせぜねべめれ";
  // The order of these tests matters: brackets are also signs, so an opening one must be dealt
  // with before the rule that a sign stays with what precedes it.
  if (IsOneOf(opening, last)) return false;
  if (IsOneOf(opening, next)) return true;
  if (IsSign(next)) return false;
  // A particle belongs to the quotation before it.
  if (IsSign(last)) return !IsOneOf(closing, last) || !IsHiragana(next);
  if (!IsHiragana(last)) return false;
  // Between two hiragana, a phrase ends after the object particle alone.
  if (IsHiragana(next)) return last == U'を';
  if (IsOneOf(politePrefixes, last)) return false;
  // "受け取る" and "付き添い" are one word each.
  return !(IsKanji(before) && IsOneOf(stemEndings, last) && IsKanji(next));
}

}  // namespace

std::vector<Whole> KeptWhole(std::string_view language, std::string_view text) {
  if (language == "ko") return Words(text);
  if (language == "th") return JoinedLetters(text);
  if (language == "pl" || language == "ru" || language == "uk") return ShortWordsWithTheNext(text);
  // Empty means that the layout library's own rules are enough.
  return {};
}

std::vector<Whole> JapanesePhrases(std::string_view text) {
  std::vector<Whole> found;
  std::size_t start = 0;
  gunichar before = 0, last = 0;
  for (std::size_t at = 0; at < text.size(); at = After(text, at)) {
    const gunichar next = LetterAt(text, at);
    // At the first letter last is still 0, so no empty phrase arises. The phrases follow each
    // other without gaps: "本を読む" gives bytes 0 to 6 and 6 to 12.
    if (last && EndsPhrase(before, last, next)) found.push_back({std::exchange(start, at), at});
    before = std::exchange(last, next);
  }
  // The rest is a phrase as well; an empty text gives one empty range.
  found.push_back({start, text.size()});
  return found;
}

}  // namespace engine
