#pragma once
// The rules of a player's progress in a chapter, over the saved record of either mode. It is a view: ask the
// handler for one when you need it, and keep none, since a restore or a new set replaces the records.
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/timed_modes/content/chapter_meta.h"

class EventInfo;

namespace TimedModes {

class ChapterProgress {
 public:
  using Looks = std::vector<std::shared_ptr<EventInfo>>;
  template <class Record>
  ChapterProgress(Record& record, Looks& looks, const ChapterConfig& chapter)
      : eventID(record.eventID),
        eventEndTime(record.eventEndTime),
        completedAtTime(record.completedAtTime),
        levelsPlayed(record.levelsPlayed),
        lastLevelPlayed(record.lastLevelPlayed),
        totalLevelPlayed(record.totalLevelPlayed),
        hasUserEntered(record.hasUserEntered),
        endPopupShown(record.endPopupShown),
        infoPopupSeen(record.infoPopupSeen),
        currentStars(record.currentStars),
        rewardsClaimed(record.rewardsClaimed),
        looks(looks),
        chapter_(chapter) {}

  const int& eventID;
  const std::int64_t& eventEndTime;
  std::int64_t& completedAtTime;
  int &levelsPlayed, &lastLevelPlayed, &totalLevelPlayed;
  bool &hasUserEntered, &endPopupShown, &infoPopupSeen;
  std::vector<float>& currentStars;
  std::vector<int>& rewardsClaimed;
  Looks& looks;

  // --- Time, by the server's clock ---
  bool isCurrentEventRunning() const;
  bool isEventCompletedAndNewEventNotStartedYet() const;
  bool isEventCompletedAndNewEventStarted() const;
  bool HasEnd() const { return eventEndTime != -1; }
  // "Ends in  01d:02h:03m:04s", and the same without the words.
  std::string getRemainingTime() const;
  std::string getRemainingTime1() const;
  // Empty once it has started.
  std::string getRemainingTimeForNextEventStart() const;

  // --- Levels and stars ---
  // Also true before the chapter is entered.
  bool isAllLevelsPlayed() const { return levelsPlayed >= static_cast<int>(currentStars.size()); }
  bool IsPlayedThrough() const { return levelsPlayed > 0 && isAllLevelsPlayed(); }
  float TotatlStarsActual() const;
  // At most what the mega reward asks for.
  float TotatlStars() const;
  bool isRewardClaimedForIndex(int index) const;
  // Positions of the milestones whose stars are there, and that are not claimed.
  std::vector<int> DueMilestones() const;
  // The saved look of a level. When there is none, null or a new one.
  std::shared_ptr<EventInfo> LookOf(int level, MyGame::EventCategory type, bool returnNull);

  // --- Changes; each saves ---
  // Keeps the stars of a position, unless it has more. Answers whether it did.
  bool addStars(float count, int position);
  void SetLevelsPlayed(int count);
  void SetLastLevelsPlayed(int number);
  void EnsureStarsInitialized(int levelCount);
  // Drops the looks of levels that the chapter no longer has.
  void PruneLooks(const std::vector<int>& levelIds);
  static void Save();

  // Does not save: it is the mark of a Payout.
  void claimReward(int index);

 private:
  const ChapterConfig& chapter_;
};

}  // namespace TimedModes
