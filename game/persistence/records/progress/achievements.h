#pragma once
#include "engine/core/describe.h"

// Which achievements were reported to the games service. Both saved records hold one; that of the game data is live.
struct OzbAchievementSaveData {
  bool FirstWalk = false, WeddingCrasher = false, BridesmaidsBouquet = false, MagicalMoment = false;
  bool EyesOnTheBride = false, ItsInTheDetails = false, TellTheWorld = false, TrousseauQueen = false;
  bool TakeTheVeil = false, IcingOnTheCake = false;
  bool CatchUpDone = false;
  int EyesStepsReported = 0, TellTheWorldStepsReported = 0;
};
DESCRIBE(OzbAchievementSaveData, FirstWalk, WeddingCrasher, BridesmaidsBouquet, MagicalMoment, EyesOnTheBride,
         ItsInTheDetails, TellTheWorld, TrousseauQueen, TakeTheVeil, IcingOnTheCake, CatchUpDone,
         EyesStepsReported, TellTheWorldStepsReported)
