/*
 * Answers what a saved record means at this moment and writes changes straight through the
 * references that the constructor bound. Time answers compare the record's end and the configured
 * start of the next event with the server's clock. Star totals lead to the milestones that are
 * due. The setters save by themselves, while claimReward leaves that to its caller.
 */
#include "game/timed_modes/chapter_progress.h"

#include <algorithm>
#include <numeric>

#include "game/foundation/clock/server_time_manager.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/tables/game_data_manager.h"

using Clock = Formats::TimeHelper;

namespace TimedModes {

namespace {
std::int64_t Now() { return ServerTimeManager::NOW(); }
}  // namespace

// --- Time ---

bool ChapterProgress::isCurrentEventRunning() const {
  // An end of -1 runs for good, while an end of 0, which is what an unreadable time becomes, never
  // runs. Once the end popup was shown the event stays closed, whatever the clock says.
  return !HasEnd() || (eventEndTime >= 1 && !endPopupShown && Now() <= eventEndTime);
}

bool ChapterProgress::isEventCompletedAndNewEventNotStartedYet() const {
  return HasEnd() && Now() >= eventEndTime && Now() < chapter_.NextEventStartTime();
}

bool ChapterProgress::isEventCompletedAndNewEventStarted() const {
  return Now() >= eventEndTime && Now() >= chapter_.NextEventStartTime();
}

std::string ChapterProgress::getRemainingTime() const {
  return TextLocalization::GetText("endsin") + " " + getRemainingTime1();
}

std::string ChapterProgress::getRemainingTime1() const {
  // A passed end is replaced by the present: with an end of 5000 and a clock at 7000 this is 7000
  // - 7000, not -2000.
  return Clock::formatEpochTime(std::max(eventEndTime, Now()) - Now());
}

std::string ChapterProgress::getRemainingTimeForNextEventStart() const {
  const std::int64_t start = chapter_.NextEventStartTime();
  // An unreadable start arrives as 0, lies in the past and gives the empty text too.
  return start < Now() ? "" : Clock::formatEpochTime(start - Now());
}

// --- Levels and stars ---

float ChapterProgress::TotatlStarsActual() const {
  return std::accumulate(currentStars.begin(), currentStars.end(), 0.f);
}

float ChapterProgress::TotatlStars() const {
  const auto most = static_cast<float>(chapter_.Mega().starsRequired);
  // With a mega reward at 30 stars, 34.5 collected count as 30. Without one the limit is 0 and the
  // sum stays uncapped.
  return most > 0 ? std::min(TotatlStarsActual(), most) : TotatlStarsActual();
}

bool ChapterProgress::isRewardClaimedForIndex(int index) const {
  return std::ranges::count(rewardsClaimed, index) > 0;
}

std::vector<int> ChapterProgress::DueMilestones() const {
  std::vector<int> due;
  for (int index = 0; const EventMilestoneRewards& milestone : chapter_.milestoneRewards) {
    // The capped total is compared, so a milestone that asks for more than the mega reward never
    // comes due.
    if (TotatlStars() >= static_cast<float>(milestone.starsRequired) && !isRewardClaimedForIndex(index))
      due.push_back(index);
    ++index;
  }
  return due;
}

std::shared_ptr<EventInfo> ChapterProgress::LookOf(int level, MyGame::EventCategory type, bool returnNull) {
  // Only eventID is compared; the type matters just for a look that is created here. Such a look
  // joins the list but is not saved yet.
  auto found = std::ranges::find_if(looks, [&](auto& look) { return look && look->eventID == level; });
  if (found != looks.end()) return *found;
  if (returnNull) return nullptr;
  auto& look = looks.emplace_back(std::make_shared<EventInfo>());
  look->type = type;
  look->eventID = level;
  return look;
}

// --- Changes ---

void ChapterProgress::Save() { GameDataManager::SavePlayerData(true); }

bool ChapterProgress::addStars(float count, int position) {
  if (position < 0) return false;
  const auto place = static_cast<std::size_t>(position);
  // Gaps are filled with zeros: position 2 in a list of one makes it three long.
  if (place >= currentStars.size()) currentStars.resize(place + 1);
  // An equal count passes, and is saved and answered with true.
  if (count < currentStars[place]) return false;
  currentStars[place] = count;
  Save();
  return true;
}

void ChapterProgress::SetLevelsPlayed(int count) {
  levelsPlayed = count;
  // The test against 0 keeps the first completion time. Empty stars are ruled out because any
  // count of levels would then pass for all of them.
  if (completedAtTime == 0 && !currentStars.empty() && IsPlayedThrough())
    completedAtTime = Clock::GetCurrentEpochTime() / 1000;
  Save();
}

void ChapterProgress::SetLastLevelsPlayed(int number) {
  lastLevelPlayed = number;
  Save();
}

void ChapterProgress::EnsureStarsInitialized(int levelCount) {
  const bool fits =
      std::ssize(currentStars) == levelCount && std::max(levelsPlayed, lastLevelPlayed) <= levelCount;
  // A count below 1 changes nothing, so an unknown number of levels cannot wipe the stars.
  // Otherwise a record of 7 stars for 5 levels loses the last two, and both level numbers are cut
  // to 5.
  if (levelCount < 1 || fits) return;
  currentStars.resize(static_cast<std::size_t>(levelCount));
  levelsPlayed = std::min(levelsPlayed, levelCount);
  lastLevelPlayed = std::min(lastLevelPlayed, levelCount);
  Save();
}

void ChapterProgress::PruneLooks(const std::vector<int>& levelIds) {
  if (std::erase_if(looks, [&](auto& look) { return !look || !std::ranges::count(levelIds, look->eventID); }))
    Save();
}

void ChapterProgress::claimReward(int index) {
  if (!isRewardClaimedForIndex(index)) rewardsClaimed.push_back(index);
}

}  // namespace TimedModes
