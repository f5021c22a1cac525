#pragma once
// Where lines should not end, beyond what the layout library knows of each script.
#include <cstddef>
#include <string_view>
#include <vector>

namespace engine {

// A part of a text that stays on one line, in bytes.
struct Whole {
  std::size_t start, end;
};

// What may never be parted in a valid text. `language` is a code such as "ko".
//   Korean: words, where the library would part any two syllables.
//   Thai: what a word joiner holds together. The library's dictionary parts words that it does not know.
//   Polish, Russian, Ukrainian: a word of one letter and the next word.
std::vector<Whole> KeptWhole(std::string_view language, std::string_view text);

// The phrases of a valid Japanese text. It has no blanks and may be parted almost anywhere, but reads well only where
// lines end after a phrase: after signs, and where hiragana, in which particles and endings are written, give way to a
// word in other letters. A word that is taken for two, as in "気に|入る", needs a word joiner.
std::vector<Whole> JapanesePhrases(std::string_view text);

}  // namespace engine
