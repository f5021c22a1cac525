#pragma once
// Which style events the player may open. Lists, tiles, Next, offers and the catalogue all ask here:
//
//   if (!StyleEventAccess::IsOpenNow(position)) return DisplayOopsPanel();
//
// Milestones of the style diary open them, to be played one after the other; a price opens all at once.
#include "game/foundation/vocabulary.h"

struct StyleEventAccess {
  int levels = 0;  // all there are
  int next = 0;    // the first that was never played
  int openFromStart = 0;
  int unlocked = 0;       // earned or bought
  bool isFree = false;    // no milestone is asked for
  bool isInOrder = true;  // of those that were earned, only the next is open

  bool AreAllOpen() const { return unlocked >= levels; }
  // The player may pass over some that come before.
  bool HasChoice() const { return AreAllOpen() || (!isFree && !isInOrder); }
  bool IsOpen(int position, bool wasPlayed = false) const;
  // One waits that was never played.
  bool HasNext() const { return IsOpen(next); }

  // As the saved records say it, after so many levels of the diary.
  static StyleEventAccess After(int diaryLevels);
  static StyleEventAccess Now();
  static bool IsOpenNow(int position);
  // So many levels of the diary earn a style event; 0 when no number does.
  static int DiaryLevelsFor(int position);
  // Whether the home screen leads to them.
  static bool IsModeOpen();
};

// Opens them all at a price that the balance covers. They are the player's then, also on her next device.
void BuyStyleEvents(MyGame::CurrencyType currency, int price);
