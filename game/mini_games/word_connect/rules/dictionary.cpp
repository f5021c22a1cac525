/*
 * Reads the word list on another thread and answers lookups from it; both sides are put in lower
 * case, so they match.
 */
#include "game/mini_games/word_connect/rules/dictionary.h"

#include <sstream>

#include "engine/core/text.h"

namespace QorvPlugin::WordConnect {

void Dictionary::Load(std::string wordFileContents) {
  allWords_ = std::async(std::launch::async, [text = std::move(wordFileContents)] {
    std::unordered_set<std::string> words;
    std::istringstream lines(engine::Lower(text));
    for (std::string word; lines >> word;) words.insert(word);
    return words;
  });
}

bool Dictionary::IsValidWord(const std::string& word) const {
  // Before Load there is no future to wait for, and every word is refused.
  return allWords_.valid() && allWords_.get().contains(engine::Lower(word));
}

}  // namespace QorvPlugin::WordConnect
