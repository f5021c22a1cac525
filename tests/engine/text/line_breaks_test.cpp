/*
 * Compares the ranges of text that must stay whole with expectations written as brackets. One
 * string holds both the question and the answer: Plain strips the brackets to get the input, and
 * Marked puts brackets around the ranges that were found.
 */
#include "engine/text/line_breaks.h"

#include <gtest/gtest.h>

#include <string>

using namespace engine;

namespace {

// The text with brackets around what stays whole.
std::string Marked(std::string text, const std::vector<Whole>& parts) {
  // Goes from the last range to the first, and inserts the end before the start, so that no
  // insertion shifts an offset still to be used. This needs ranges that are in order and do not
  // overlap.
  for (std::size_t i = parts.size(); i-- > 0;) {
    text.insert(parts[i].end, "]");
    text.insert(parts[i].start, "[");
  }
  return text;
}
std::string Plain(std::string marked) {
  std::erase_if(marked, [](char letter) { return letter == '[' || letter == ']'; });
  return marked;
}

}  // namespace

TEST(LineBreaks, LeaveWholeWhatALanguageKeepsTogether) {
  struct Case {
    const char *what, *language, *text;
  };
  // In Polish the range reaches from the single letter to the first letter of the next word, as in
  // [w k]olorze. The digit 2 starts none, nor does the z with nothing after it.
  const Case cases[] = {
      {"words", "ko", "[드레스] [만들기,]\n[3개] [부족]"},
      {"joined letters", "th", "เล่น[ไ\u2060ด]อารี่"},
      {"a joiner at either end joins nothing", "th", "\u2060เล่น\u2060"},
      {"a word of one letter and the next", "pl", "Suknia [w k]olorze [i b]uty 2 z"},
      {"the same in Cyrillic", "ru", "Юбка [с б]антом — [и в]сё"},
      {"nothing", "de", "Ein Kleid"},
      {"nothing in no text", "ko", ""},
  };
  for (const auto& [what, language, text] : cases)
    EXPECT_EQ(Marked(Plain(text), KeptWhole(language, Plain(text))), text) << what;
}

TEST(LineBreaks, JapanesePhrasesEndAfterSignsAndParticlesAndNotWithinWords) {
  const char* cases[] = {
      "[空いている][試着室は][一つだけ。][どちらも][出ていく][気はありません。]",
      "[パールを][ください]",
      "[お花を、][ご予約の][日に]",                        // a polite prefix belongs to its word
      "[報酬を][受け取りました]",                          // and so does the second part of a verb
      "[母は][「はい」と][言って][『ワルツ』][三曲だけ]",  // and a particle to its quotation
      "[3着の][ドレスで][5コイン]",
  };
  for (const char* text : cases) EXPECT_EQ(Marked(Plain(text), JapanesePhrases(Plain(text))), text);
}
