#include "game/timed_modes/screens/titles.h"

#include "engine/core/text.h"
#include "game/persistence/saved.h"

using namespace engine;

namespace TimedModes {

std::string TitleCase(std::string_view text) {
  auto words = Split(Lower(ReplaceAll(ReplaceAll(text, "’", "'"), "‘", "'")), ' ');
  for (std::string& word : words)
    word = word == "usa!" ? Upper(word) : word.replace(0, 1, Upper(word.substr(0, 1)));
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
