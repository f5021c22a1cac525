/*
 * Keeps which cells are shown and which words are found. Spell and Reveal both add cells and then
 * let CollectCompleted look for words that have become whole, so a word can be found without being
 * spelled. The level is complete when no cell is hidden.
 */
#include "game/mini_games/word_connect/rules/puzzle.h"

#include <algorithm>

namespace QorvPlugin::WordConnect {

Puzzle::Outcome Puzzle::Spell(const std::string& word, bool isInDictionary) {
  if (IsFound(word)) return {Verdict::AlreadyFound};
  // The board is asked before the dictionary, so a word of the level counts even if the list lacks
  // it.
  if (const WordData* onBoard = level_.GetLevelWordData(word)) {
    Outcome outcome{Verdict::Correct, {onBoard}};
    // Recorded before CollectCompleted runs, which would otherwise add the same word to the
    // outcome again.
    progress_.foundWords.push_back(onBoard->Word);
    for (int i = 0; i < onBoard->Length(); ++i) shown_.insert(onBoard->CellOf(i));
    CollectCompleted(outcome.words);
    return outcome;
  }
  if (!isInDictionary) {
    ++progress_.wrongWords;
    return {Verdict::Wrong};
  }
  ++progress_.extraWords;
  // Kept so that spelling it again gives AlreadyFound and is not counted twice.
  progress_.foundWords.push_back(word);
  return {Verdict::Extra};
}

std::vector<const WordData*> Puzzle::Reveal(Cell cell) {
  std::vector<const WordData*> words;
  shown_.insert(cell);
  // Counted by letter, not by purchase: a multi hint that shows three letters adds 3.
  ++progress_.hintsUsed;
  CollectCompleted(words);
  return words;
}

void Puzzle::CollectCompleted(std::vector<const WordData*>& words) {
  for (const WordData& word : level_.Words) {
    int shown = 0;
    while (shown < word.Length() && shown_.contains(word.CellOf(shown))) ++shown;
    if (shown < word.Length() || IsFound(word.Word)) continue;
    progress_.foundWords.push_back(word.Word);
    words.push_back(&word);
  }
}

std::optional<Cell> Puzzle::NextHint() const {
  // All first letters come before any second one. With CAT and HOUSE, the hints go C, H, A, O. The
  // last word is the longest, so its length covers them all.
  for (int letter = 0; letter < level_.Words.back().Length(); ++letter)
    for (const WordData& word : level_.Words)
      if (letter < word.Length() && !shown_.contains(word.CellOf(letter))) return word.CellOf(letter);
  return std::nullopt;
}

std::vector<Cell> Puzzle::HiddenCells() const {
  // The set holds a crossing once and sorts by row, then column.
  std::set<Cell> hidden;
  for (const WordData& word : level_.Words)
    for (int i = 0; i < word.Length(); ++i)
      if (!shown_.contains(word.CellOf(i))) hidden.insert(word.CellOf(i));
  return {hidden.begin(), hidden.end()};
}

bool Puzzle::IsComplete() const { return !NextHint(); }

bool Puzzle::IsFound(const std::string& word) const {
  return std::ranges::find(progress_.foundWords, word) != progress_.foundWords.end();
}

}  // namespace QorvPlugin::WordConnect
