// The rules of the word puzzle, without a scene.
#include <gtest/gtest.h>

#include "game/mini_games/word_connect/rules/board_layout.h"
#include "game/mini_games/word_connect/rules/catalogue.h"
#include "game/mini_games/word_connect/rules/configs.h"
#include "game/mini_games/word_connect/rules/puzzle.h"

using namespace QorvPlugin::WordConnect;
using Verdict = Puzzle::Verdict;

namespace {

// SEA
// ..T
// ..E
LevelData Corner() {
  // The words share the A at row 0, column 2. SEA gives no place and starts at the upper left. The
  // small letters of "ate" are read as capitals, as a later test finds ATE.
  return LevelData::Parse(R"({"letters": "seat", "rowCount": 3, "colCount": 3, "words": [
      {"word": "SEA"}, {"word": "ate", "colIndex": 2, "vertical": true}]})");
}

TEST(WordRules, EachWordCountsOnce) {
  Puzzle puzzle(Corner());
  // TEA can be made from the letters and is in the dictionary but not on the board, so it is extra
  // the first time. TSE is wrong both times, which gives 2 wrong words against 1 extra. ATE is
  // still open, so the puzzle is not complete.
  const struct {
    const char* word;
    bool isInDictionary;
    Verdict verdict;
  } moves[] = {{"SEA", true, Verdict::Correct}, {"SEA", true, Verdict::AlreadyFound},
               {"TEA", true, Verdict::Extra},   {"TEA", true, Verdict::AlreadyFound},
               {"TSE", false, Verdict::Wrong},  {"TSE", false, Verdict::Wrong}};
  for (const auto& move : moves)
    EXPECT_EQ(puzzle.Spell(move.word, move.isInDictionary).verdict, move.verdict) << move.word;
  EXPECT_EQ(puzzle.Progress().extraWords, 1);
  EXPECT_EQ(puzzle.Progress().wrongWords, 2);
  EXPECT_FALSE(puzzle.IsComplete());
}

TEST(WordRules, HintsPassOverShownLettersAndACrossingWordCompletesAnother) {
  Puzzle puzzle(Corner());
  EXPECT_EQ(puzzle.NextHint(), (Cell{0, 2})) << "ATE comes before SEA";
  EXPECT_TRUE(puzzle.Reveal({1, 2}).empty());
  EXPECT_TRUE(puzzle.Reveal({2, 2}).empty());
  // T and E are already shown, so the A of SEA is the last letter ATE needs. The spelled word is
  // returned first and the one it completes second.
  const auto words = puzzle.Spell("SEA", true).words;
  ASSERT_EQ(words.size(), 2u);
  EXPECT_EQ(words[1]->Word, "ATE");
  EXPECT_TRUE(puzzle.IsComplete());
}

TEST(WordRules, ALevelThatCannotBePlayedIsRefused) {
  // In order: text that is no JSON, no words, one word twice in different case, two Ts where the
  // letters have one, three letters in two columns, and two words that want different letters in
  // the same cells.
  for (const char* text : {
           "{",
           R"({"letters": "CAT", "type": 1})",
           R"({"letters": "CAT", "type": 1, "words": [{"word": "CAT"}, {"word": "cat"}]})",
           R"({"letters": "CAT", "type": 1, "words": [{"word": "TAT"}]})",
           R"({"letters": "CAT", "rowCount": 1, "colCount": 2, "words": [{"word": "CAT"}]})",
           R"({"letters": "CAT", "rowCount": 1, "colCount": 3, "words": [{"word": "CAT"}, {"word": "ACT"}]})",
       })
    EXPECT_ANY_THROW(LevelData::Parse(text)) << text;
}

TEST(WordRules, BoardsFitTheirRoom) {
  LevelData wide = Corner();
  wide.BoardRows = 5;
  wide.BoardCols = 10;
  // Ten columns with eleven gaps of 10 leave 890 of the 1000, which is 89 for a cell. Five rows in
  // 600 would allow 108, so the width decides.
  EXPECT_FLOAT_EQ(LayOut(wide, {1000, 600}, 200, 10).cellSize, 89);

  LevelData list{.LevelType = LevelData::Type::List};
  // Seven words make columns of four and three. Word 4 starts the second column, level with word 0
  // and to the right of its last letter.
  for (int row = 0; row < 7; ++row) list.Words.push_back({"CAT", {row, 0}});
  const auto places = LayOut(list, {1000, 600}, 200, 10).places;
  EXPECT_EQ(places.at({3, 0}).x, places.at({0, 0}).x) << "four words in the first column";
  EXPECT_GT(places.at({4, 0}).x, places.at({0, 2}).x);
  EXPECT_EQ(places.at({4, 0}).y, places.at({0, 0}).y);
}

TEST(WordRules, LevelsAreNumberedThroughPacksAndEmptyCategories) {
  Catalogue all{{{.categoryInfos = {{"a", {"1", "2", "3"}}, {"none"}, {"b", {"4", "5"}}}},
                 {.categoryInfos = {{"c", {"6", "7"}}}}}};
  all.CreateCategoryLevelDatas();
  // The numbers run on through the packs and pass over the empty category: a has 1 to 3, b has 4
  // and 5, c has 6 and 7. Within its pack, level 7 is the second.
  EXPECT_EQ(all.Find(4)->categoryInfo->displayName, "b");
  EXPECT_EQ(all.Find(5)->PackLevelNumber(), 5);
  EXPECT_EQ(all.Find(7)->PackLevelNumber(), 2);
  EXPECT_FALSE(all.Find(8));
  EXPECT_EQ(CalculateGamePointsAwardedForLevel({.Letters = "GARDEN"}, 10), 18);
}

TEST(WordRules, ABadTableOfRewardsChangesNothing) {
  RewardConfig rewards;
  rewards.JsonToSO(R"({"list": [{"levelRange": {"x": 1, "y": 12}, "rewardAmount": 10}]})");
  // Broken text and an object without a list must both leave the earlier table in place. Its range
  // includes both ends, so level 12 still pays 10 and level 13 pays 0.
  for (const char* bad : {"{", "{}"}) rewards.JsonToSO(bad);
  EXPECT_EQ(rewards.GetReward(12), 10);
  EXPECT_EQ(rewards.GetReward(13), 0);
}

}  // namespace
