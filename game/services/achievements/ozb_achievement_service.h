#pragma once
// The successor of Achievements, with steps and a queue for the time without a sign-in. It is switched off:
// nothing calls its reports yet, and its record is only kept.
#include <string>
#include <vector>

#include "engine/core/describe.h"

enum class OzbAchievementKind {
  FirstWalk,
  WeddingCrasher,
  BridesmaidsBouquet,
  MagicalMoment,
  EyesOnTheBride,
  ItsInTheDetails,
  TellTheWorld,
  TrousseauQueen,
  TakeTheVeil,
  IcingOnTheCake
};
DESCRIBE_ENUM(OzbAchievementKind, FirstWalk, WeddingCrasher, BridesmaidsBouquet, MagicalMoment,
              EyesOnTheBride, ItsInTheDetails, TellTheWorld, TrousseauQueen, TakeTheVeil, IcingOnTheCake)

struct OzbAchievementIds {
  static constexpr int IncrementalMaxSteps = 10;
  static std::string For(OzbAchievementKind kind);
  static bool IsIncremental(OzbAchievementKind kind);
};

struct OzbAchievementService {
  using Kind = OzbAchievementKind;
  static constexpr bool CanRun = false;
  static constexpr const char* PendingPrefsKey = "ozb_pending_unlock_kinds";
  static constexpr int BouquetThreshold = 10, IcingThreshold = 100, TrousseauThreshold = 25;

  // A look, a score or an unlocked item.
  static void OnGameplayEvent() { s_iosBannerAllowed = false; }

  // Reports it once, or queues it for a player who is signed out.
  static void TryUnlock(Kind kind);
  // Reports all that the player's counters have earned.
  static void TryCatchUpMilestones();
  static void FlushPending();
  static std::vector<Kind> LoadPending();

 private:
  static void SyncIncremental(Kind kind);
  static int GetIncrementalProgress(Kind kind);
  static int CountWeddingTreatsCompleted();
  static void Enqueue(Kind kind);
  static void SavePending(const std::vector<Kind>& kinds);
  static void PersistSave();

  static inline bool s_iosBannerAllowed = false;
};
