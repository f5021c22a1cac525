#pragma once
// The ten achievements, by the moments that may earn them. Each is reported once. What is earned while the
// player is signed out is reported when such a moment comes again. The callers save.

struct Achievements {
  // After the look was counted.
  static void OnLookSubmitted(bool isPlayedAlone);
  // Stars from 0 to 10; a versus win was counted before.
  static void OnLevelScored(int stars, bool isVersus);
  // Counts the item.
  static void OnItemUnlocked(bool isPaidWithCurrency);
};
