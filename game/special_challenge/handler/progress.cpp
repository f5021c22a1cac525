// The player's progress in the challenges.
#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "engine/settings/settings.h"
#include "game/foundation/constants/tunables.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/special_challenge/main_challenge_handler.h"

using namespace TimedModes;
using engine::Settings;

namespace Qorv::SpecialChallenge {

namespace {

SpecialChallengeSetProgression& SavedChallenges() { return Saved::SpecialChallengeSetProgression; }

// Answers whether it is the first win of this level.
bool MarkWon(SpecialChallengeProgression& record, std::size_t position) {
  // A record may hold fewer flags than the chapter has levels: position 4 in a list of 3 makes it
  // 5 long, with the new flags false. A later win of the same level finds its flag set and answers
  // false.
  if (position >= record.levelWons.size()) record.levelWons.resize(position + 1);
  return !std::exchange(record.levelWons[position], true);
}

}  // namespace

// --- The records ---

ModeHandler::SavedSet MainChallengeHandler::Saved() const {
  SpecialChallengeSetProgression& saved = SavedChallenges();
  return {saved.eventSetID, saved.bundleName, saved.unlockPopUpShown, saved.endPopupShown};
}

void MainChallengeHandler::ResetProgression() {
  MatchRecords(SavedChallenges().challengeProgressions, &SpecialChallengeProgression::challengeType);
}

SpecialChallengeProgression* MainChallengeHandler::GetChallengeProgression(int index) const {
  return RecordOf(SavedChallenges().challengeProgressions, index);
}

std::optional<ChapterProgress> MainChallengeHandler::ProgressAt(int index) const {
  SpecialChallengeProgression* record = GetChallengeProgression(index);
  // A chapter without a record gives an empty result, so callers test it before they read stars or
  // counts.
  if (!record) return std::nullopt;
  return ChapterProgress(*record, record->challengeInfos, Chapter(index).config);
}

void MainChallengeHandler::SyncProgressionToLoadedLevelsData(int index) {
  // The flags are cut or padded to the chapter's present length. With 10 flags and 8 levels the
  // last two are dropped; levels that were added start as not won.
  if (SpecialChallengeProgression* record = GetChallengeProgression(index))
    record->levelWons.resize(static_cast<std::size_t>(Chapter(index).LevelCount()));
  ModeHandler::SyncProgressionToLoadedLevelsData(index);
}

int MainChallengeHandler::TotalLevelWon() const {
  const SpecialChallengeProgression* record = GetChallengeProgression(selected);
  // Counts flags, so a level won many times counts once, and a level that was only lost does not
  // count at all.
  return record ? static_cast<int>(std::ranges::count(record->levelWons, true)) : 0;
}

int MainChallengeHandler::TotalLevelsPlayed() const {
  return Total(SavedChallenges().challengeProgressions, &SpecialChallengeProgression::totalLevelPlayed);
}
int MainChallengeHandler::TotalUniqueLevelsPlayed() const {
  return Total(SavedChallenges().challengeProgressions, &SpecialChallengeProgression::levelsPlayed);
}

// --- What a level adds ---

void MainChallengeHandler::CountFirstPlay() {
  const auto progress = Progress();
  // Without a record nothing is counted, and the shared counting at the end is skipped too.
  if (!progress) return;
  if (progress->levelsPlayed < MaxLevels()) ++SavedRecords::PlayerState().OverallTotalPlayedSClevels;
  // The page is one-based: with a pool of 10 and 23 levels played it is 23 / 10 + 1 = 3. A pool of
  // 0 or less is treated as 1, which avoids a division by zero.
  if (IsLevelSinglePlayer(GameDatas::SpecialChallengeID))
    Saved::CurrentPageNum = progress->levelsPlayed / std::max(Tunables::SinglePlayerLevelPool, 1) + 1;
  ModeHandler::CountFirstPlay();
}

// A first win is celebrated even when it brings fewer stars than an earlier defeat.
void MainChallengeHandler::StoreStars(int stars, bool hasBeatenOpponent) {
  SpecialChallengeProgression* record = GetChallengeProgression(selected);
  const int position = StarPosition();
  if (!record || position < 0) return;
  // A defeat never reaches MarkWon, so it neither sets a flag nor takes back an earlier win.
  const bool isFirstWin = hasBeatenOpponent && MarkWon(*record, static_cast<std::size_t>(position));
  const bool isBest = Progress()->addStars(static_cast<float>(stars), position);
  // A first win changes the record even when the stars are no improvement, so it needs a save of
  // its own.
  if (isFirstWin && !isBest) ChapterProgress::Save();

  // Once the mega reward is claimed, no new stars are passed on, and a duel no longer counts as
  // gone well even when it is won. A single-player level has no opponent to beat, so there any
  // score above 0 is enough, claimed or not.
  const bool isCollecting = !IsMegaClaimed(selected);
  const bool wentWell = IsMultiplayerGame(GameDatas::SpecialChallengeID) ? hasBeatenOpponent && isCollecting
                                                                         : GameDatas::myCurrentScore > 0;
  Settings::SetInt(SliderAnimationFlagKey(), wentWell);
  SetNewStars((isBest || isFirstWin) && isCollecting ? stars : 0);
}

// The event id is part of the key, as in CanShowSliderAnimation_8, so each chapter keeps its own
// flag. StoreStars writes it as 1 or 0 and the list reads it back, so both must go through this
// method.
std::string MainChallengeHandler::SliderAnimationFlagKey() const {
  return fmt::format("CanShowSliderAnimation_{}", Config().eventId);
}

bool MainChallengeHandler::CanShowSliderProgressionAnimation() const {
  return Settings::GetInt(SliderAnimationFlagKey()) == 1;
}

}  // namespace Qorv::SpecialChallenge
