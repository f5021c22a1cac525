/*
 * Turns the counts of each item class into a raw score against a target that depends on the level.
 * Points are drawn at random from configured ranges and then kept, in one store by class and side
 * for the score and in another by item for the canvases. The three configurations register
 * themselves at static initialisation, and once loaded each accepts remote data that replaces its
 * ranges.
 */
#include "game/gamedata/score/scoring.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/core/random.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/start_assets.h"

using namespace engine;
using Qorv::GameManager;

namespace QorvPlugin {
namespace {

using enum Scoring::ItemType;

// In the order in which their points are drawn.
constexpr std::pair<Scoring::ItemType, RangeClass ScoreData::*> kRanges[] = {
    {FREE, &ScoreData::freeItemScoreRange},
    {LOCKED, &ScoreData::lockedItemScoreRange},
    {RELEVANTUNLOCKED, &ScoreData::relevantUnlockedItemScoreRange},
    {RELEVANTLOCKED, &ScoreData::relevantLockedItemScoreRange},
    {HOT, &ScoreData::hotItemScoreRange},
    {PERFECT, &ScoreData::perfectItemScoreRange}};

// A range that a text left out reads as 0 to 0.
bool CanScore(const ScoreData& data) {
  // A cap of 0 would give every look the highest raw score, and a highest score of 0 would hold
  // them all at 0. Of the six item ranges, one with points is enough.
  return data.topScoreTarget.max > 0 && data.levelNumberRange.max > 0 && data.CapForMaxItem > 0 &&
         std::ranges::any_of(kRanges, [&](const auto& range) { return (data.*range.second).max > 0; });
}

// The remote key is claimed after the asset has loaded, so a remote text has an object to go to.
// The place is held by reference and must outlive the start; the callers pass static members.
bool Own(const char* path, const char* remoteKey, Scoring*& place) {
  return Qorv::StartAssets::Own<Scoring>(path, [remoteKey, &place](Scoring* scoring) {
    place = scoring;
    RemoteIntake::OwnRemoteKey(remoteKey,
                               [scoring](const std::string& text) { scoring->OnRemoteConfigFetched(text); });
  });
}

[[maybe_unused]] const bool areOwned[] = {
    Own(Scoring::AssetPath_SE, Scoring::REMOTE_SCORE_DATA_SE, GameManager::scoringSE),
    Own(Scoring::AssetPath_SP, Scoring::REMOTE_SCORE_DATA_SP, GameManager::scoringSP),
    Own(Scoring::AssetPath_MP, Scoring::REMOTE_SCORE_DATA_MP, GameManager::scoringMP)};

}  // namespace

// Rises in a straight line from the least target at the first level to the most at the last. With
// levels 1 to 11 and targets 10 to 30, level 6 gives (110 + 120 - 30) / 10 = 20. Later levels stay
// at the most, and no result is below 1, since it becomes a divisor.
int ScoreData::Target(int levelNumber) const {
  const auto [first, last] = levelNumberRange;
  const auto [least, most] = topScoreTarget;
  // A range without length would divide by 0 below.
  if (first >= last) return std::max(most, 1);
  return std::max(
      (last * least + (most - least) * std::min(levelNumber, last) - first * most) / (last - first), 1);
}

float Scoring::GetScore(int levelNumber, int levelItems, const Counts& items, bool isOpponent) {
  int total = 0;
  std::string points;
  for (const auto& [type, range] : kRanges) {
    // Points are drawn once for each class and side and then reused. Classes with no item draw
    // too, so what a look contains does not shift the draws of the others.
    const auto [drawn, isNew] = pointsOfTypes_.try_emplace({type, isOpponent});
    if (isNew) drawn->second = GetRandomRange(type);
    const int each = drawn->second;
    total += items[type] * each;
    points += fmt::format(" {} {}x{}", NameOf(type), items[type], each);
  }
  const int target = scoreData.Target(levelNumber);
  // Items beyond the cap add points without raising the bar. With a target of 20, three items and
  // a cap of 5, the top is 60, and a total of 45 gives 45 / 60 * 10 = 7.5.
  const auto top = static_cast<float>(target * std::min(levelItems, scoreData.CapForMaxItem));
  const auto ceiling = static_cast<float>(scoreData.topScoreTarget.max);
  const float raw = top > 0 ? std::min(static_cast<float>(total) / top * 10, ceiling) : ceiling;
  LogInfo("{} level {}, {} items:{}, total {}; target {}, top score {}, score {}", DEBUG_TAG, levelNumber,
          levelItems, points, total, target, top, raw);
  return raw;
}

// A raw 0 still gives 10, and a multiplier of 0 counts as 1. A raw 7.5 with 1.2 gives 90; a raw 9
// would give 108 and is held at 100.
float Scoring::OutOfHundred(float score, float multiplier) {
  return std::min((score == 0 ? 10 : score * 10) * (multiplier == 0 ? 1 : multiplier), 100.f);
}

int Scoring::GetRandomRange(ItemType itemType) const {
  // The 1 added is there so that the greatest value can be drawn too. A type without a range is
  // worth 1.
  for (const auto& [type, range] : kRanges)
    if (type == itemType) return Random::Range((scoreData.*range).min, (scoreData.*range).max + 1);
  return 1;
}

// The name alone is the key: the class at the first call sets the points, and a later call with
// another class gets the same number.
int Scoring::GetScorePerItem(const std::string& itemName, ItemType itemType) {
  auto [entry, isNew] = cachedScreList.try_emplace(itemName);
  if (isNew) entry->second = GetRandomRange(itemType);
  return entry->second;
}

// After this all points are drawn anew, so the same look may score differently from before.
void Scoring::InitScoring() {
  cachedScreList.clear();
  pointsOfTypes_.clear();
}

void Scoring::OnRemoteConfigFetched(const std::string& text) {
  LogInfo("[Scoring]: OnRemoteConfigFetched => {}", text);
  if (text.empty()) return;
  Guard("[Scoring]: the remote score data is not used", [&] {
    // Parsed into a local first, so a text that is damaged or lacks its ranges leaves the present
    // data in force.
    const auto data = FromJson<ScoreData>(text);
    if (!CanScore(data)) throw JsonError("its ranges are missing");
    scoreData = data;
    // Points drawn from the old ranges would otherwise be measured against the new targets.
    pointsOfTypes_.clear();
  });
}

}  // namespace QorvPlugin
