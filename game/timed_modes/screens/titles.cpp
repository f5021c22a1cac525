/*
 * Gives English headlines their capitals: ShowTitle lets the label resolve the key, reads the text
 * back and, for English alone, replaces key and text by a restyled version.
 */
#include "game/timed_modes/screens/titles.h"

#include <set>

#include "engine/core/text.h"
#include "game/persistence/saved.h"

using namespace engine;

namespace TimedModes {

std::string TitleCase(std::string_view text) {
  static const std::set<std::string> small{"a",  "an", "and", "at", "by",  "for", "from",
                                           "in", "of", "on",  "or", "the", "to",  "with"};
  // Lowering comes first, so capitals of the source do not survive: "NASA day" ends as "Nasa Day".
  auto words = Split(Lower(ReplaceAll(ReplaceAll(text, "’", "'"), "‘", "'")), ' ');
  // Words are placed by address, not spelling: "the end of the" becomes "The End of The".
  for (std::string& word : words)
    if (word == "usa!") word = Upper(word);
    else if (&word == &words.front() || &word == &words.back() || !small.contains(word))
      word.replace(0, 1, Upper(word.substr(0, 1)));
  return Join(words, " ");
}

void ShowTitle(Label& label, const std::string& key, Letters inEnglish) {
  label.SetKey(key);
  if (Saved::CurrentLanguage != MyGame::Languages::English) return;
  const std::string text = inEnglish == Letters::Capitals ? Upper(label.Text()) : TitleCase(label.Text());
  label.SetKey("");
  label.SetText(text);
}

}  // namespace TimedModes
