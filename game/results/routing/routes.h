#pragma once
// Where the buttons of the result screen lead.
#include <optional>

#include "game/results/chapters.h"

enum class Place;

struct RouteFacts {
  GameMode mode = GameMode::NONE;
  int position = 0;  // of the level that was played, from 0
  int levels = 0;    // of its mode or its chapter
  bool isOnline = true;
  int graceLevels = 0;  // so many single-player levels need no network
  Chapter chapter;
  bool isTreatEvent = false, isFromCarousel = false;
  // After a duel: whether the one that follows is open, and how many levels of the diary were played.
  bool isNextOpen = true;
  int diaryPlayed = 0, diaryLevels = 0;
};

enum class NextStep { Nothing, NextLevel, Diary, LevelList, GracePanel };
NextStep RouteOfNext(const RouteFacts& facts);

// The mode's levels; none for a mode without. Unless the player asked for the levels, a chapter
// that still lacks stars, and has no gift for her, leads to the choice of chapters.
std::optional<Place> ListOf(const RouteFacts& facts, bool askedForLevels);

// What waits for the Next button; one of it shows in a visit.
enum class EventNews { None, Unlocked, UnlockedComingSoon, Ended };
struct PopupQueue {
  bool asksForNotifications = false;
  bool hasVersusUnlock = false;
  EventNews eventNews = EventNews::None;

  struct Switches {
    bool isFastTrack = false;  // it leads to what is new instead of telling about it
    bool unlockHasPopup = false;
  };
  // The panel of the scene "PopUp" that comes first; null for none.
  const char* First(Switches switches) const;
};
