/*
 * Walks over the canvases of a look, puts each piece into a class and has Scoring turn the counts
 * into a score out of 100. CalculateScoreV2 guards the whole run, while Calculate resets the
 * records, fills a Tally and applies the last adjustments for player or opponent. The records live
 * in GameManager and are shared: both kinds of run start the canvas points over, but the applied
 * items change with the player's look alone. The scoring configuration and the look must be there
 * first.
 */
#include "game/gamedata/score/score_calculator.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "game/analytics/state.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"

using MyGame::Category;
using Qorv::GameManager;
using QorvPlugin::Scoring;

namespace {

constexpr float kBest = 100, kUnscored = 5;

// Empty for no item.
std::string ItemId(Category category, int number) {
  // Numbers of 0 and below mean that nothing is worn; the name "hair" with 12 gives "hair_12".
  return number > 0 ? fmt::format("{}_{}", MyGame::GameVariables::GetCategoryName(category), number) : "";
}

// These categories can hold several pieces at once. Null tells AddCanvas to count a single piece.
const EventInfo::Slots* SlotsOf(const EventInfo& look, Category category) {
  switch (category) {
    case Category::Accessory: return &look.GetAccList();
    case Category::Jewellery: return &look.GetJwlList();
    case Category::Rudedizaface: return &look.GetRudeDizafaceList();
    default: return nullptr;
  }
}

// The items of one look, counted canvas by canvas.
struct Tally {
  const EventInfo& look;
  Scoring& scoring;
  bool isOpponent;
  Scoring::Counts counts{};
  int totalItemApplied = 0, totalUniqueItemApplied = 0;  // items, and canvases that have one

  void AddCanvas(Category category) {
    const int number = look.getDressIndex(category);
    const std::string item = ItemId(category, number);
    // Hair, skin and filters are recorded for the player but bring no points and do not count as
    // items. A missing filter is named here, missing hair and skin in InitModelAppliedItem.
    if (category == Category::Hair || category == Category::Skintone || category == Category::Filters) {
      const bool isUnfiltered = category == Category::Filters && item.empty();
      if (!isOpponent) GameManager::InitModelAppliedItem(isUnfiltered ? "filters_0" : item, category);
      return;
    }
    // The groom who is already the current one is no choice of the look, so he does not count.
    if (item.empty() || (category == Category::Groom && number == RunState::CurrentGroom)) return;
    if (QorvPlayerState::IsItemUnlockedByCoin(item)) GameManager::CLOSET_ITEM = 1;
    if (GameDataManager::GetOutfitPlacement(category, look.GetOutfitID(category)) == "blank") return;

    // The opponent wears one of each.
    const EventInfo::Slots* slots = isOpponent ? nullptr : SlotsOf(look, category);
    if (!slots) ManageAppliedCount(item, category);
    else
      for (const auto& [slot, piece] : *slots)
        if (piece > 0) ManageAppliedCount(ItemId(category, piece), category);
    // Counts canvases, not pieces: three accessories add 3 to totalItemApplied and 1 here. A
    // canvas whose slot list is empty adds nothing.
    if (!slots || !slots->empty()) ++totalUniqueItemApplied;
  }

  // The class count feeds the score, while the canvas gets points drawn for the item itself. These
  // are separate draws, so the canvas points need not add up to the total in GetScore.
  void ManageAppliedCount(const std::string& item, Category category) {
    if (!isOpponent) GameManager::InitModelAppliedItem(item, category);
    const Scoring::ItemType type = ScoreCalculator::ClassOf(item, isOpponent);
    ++counts[type];
    ++totalItemApplied;
    GameManager::UpdateCanvasScore(category, scoring.GetScorePerItem(item, type));
  }
};

// Opponents are held back, except against the clock.
float OpponentShare(int levelIndex) {
  if (CurrentLevel::Type() == MyGame::LevelType::RudeDiza) return 1;
  // Only a share between 0 and 1 lowers the score: 0.8 turns 90 into 72, while 0 or 1.5 leaves it
  // at 90.
  const float share = GameDataManager::GetMultiplayerBotScoreControllerDataForLevel(levelIndex);
  return share > 0 && share < 1 ? share : 1;
}

float Calculate(bool isOpponent, bool forMentor) {
  const GameMode mode = CurrentLevel::mode;
  // The opponent's run skips this, so the records of the player's look outlive it.
  if (!isOpponent) GameManager::ResetModelAppliedItem();
  GameManager::InitUpdateCanvasScore();
  Scoring* scoring = GameManager::GetScoring(mode);
  const auto& look = isOpponent ? GameManager::currentOpponentEvent : GameManager::currentPlayerEvent;
  if (!scoring) throw std::runtime_error("the scoring configuration is not loaded");
  if (!look) throw std::runtime_error("there is no look");

  Tally tally{*look, *scoring, isOpponent};
  for (Category category : GameManager::ItemCategory) tally.AddCanvas(category);

  const int levelIndex = CurrentLevel::position;
  // A single item is measured as if there were two, so it cannot fill the score by itself. With a
  // target of 10 and a cap of at least 2, one item of 10 points reaches 10 of 20, a raw 5, where
  // it would otherwise reach 10. Scoring counts levels from 1, hence the 1 added.
  const float raw =
      scoring->GetScore(levelIndex + 1, std::max(tally.totalItemApplied, 2), tally.counts, isOpponent);
  float score = Scoring::OutOfHundred(raw, GameDataManager::GetScoreMultiplier(levelIndex, mode));
  // The opponent's score leaves here unrounded and untouched by the ready-made look.
  if (isOpponent) return score * OpponentShare(levelIndex);

  // A look taken ready-made scores 100 whatever is in it. Halves round to the even number by
  // default, so 72.5 becomes 72.
  score = RunState::hasUsedAILook ? kBest : std::nearbyint(score);
  if (forMentor) {
    // Fewer than two filled canvases give 0 stars. Otherwise 74 gives 7 and 75 gives 8, but 65
    // gives 6, again because halves go to the even number.
    const int stars = tally.totalUniqueItemApplied < 2 ? 0 : static_cast<int>(std::lrint(score / 10));
    ScoreCalculator::mentorScored.Raise(stars, tally.totalItemApplied);
  }
  return score;
}

// Initialising this constant is what connects the analytics. Each time they ask, the player's look
// is scored again and its records are rebuilt, but mentorScored is not raised.
[[maybe_unused]] const bool isConnected = [] {
  analytics::Ask().lookScore = [] { return ScoreCalculator::CalculateScoreV2(false, false); };
  return true;
}();

}  // namespace

float ScoreCalculator::CalculateScoreV2(bool isOpponentScore, bool calculateForMentor) {
  float score = kUnscored;
  engine::Guard("Score Calculator Exception",
                [&] { score = Calculate(isOpponentScore, calculateForMentor); });
  return score;
}

// The first match wins, so the order is the ranking: an item that is perfect, hot and relevant
// counts once, as perfect. LOCKED is asked last and takes priced items that have no tag and are
// not relevant.
Scoring::ItemType ScoreCalculator::ClassOf(const std::string& itemId, bool isOpponent) {
  using enum Scoring::ItemType;
  if (GameManager::IsItemPerfect(itemId)) return PERFECT;
  if (GameManager::IsItemHot(itemId)) return HOT;
  if (GameManager::IsItemRelevantLocked(itemId, isOpponent)) return RELEVANTLOCKED;
  if (GameManager::IsItemRelevantUnLocked(itemId, isOpponent)) return RELEVANTUNLOCKED;
  return GameManager::IsItemLocked(itemId, isOpponent) ? LOCKED : FREE;
}
