/*
 * Turns saved counters and moments of play into reports to the games account. The entry points
 * hand their conditions to Award, which sends an id and remembers that in a saved flag, and they
 * end by passing the moment on to OzbAchievementService.
 */
#include "game/services/achievements/achievements.h"

#include <algorithm>

#include "game/persistence/saved.h"
#include "game/services/achievements/ozb_achievement_service.h"
#include "game/services/sign_in/games_account.h"

// The ids are those of the service's list, the template "platform/achievements".
static void Award(const char* id, bool isEarned, bool& isReported) {
  if (!isEarned || isReported || !GooglePlus::IsSignedIn()) return;
  GooglePlus::Achievement(id);
  isReported = true;
}

void Achievements::OnLookSubmitted(bool isPlayedAlone) {
  // Id and flag are tied together only by these lines, and their names differ; a changed pairing
  // would send an id again or hold it back.
  Award("first_look", isPlayedAlone, Saved::AchievementVoteFirstTime);
  Award("first_duel", !isPlayedAlone, Saved::AchievementSubmitEntryFirstTime);
  Award("ten_looks", Saved::SubmitImageCounter >= 10, Saved::AchievementSubmitTenDesigns);
  Award("hundred_looks", Saved::SubmitImageCounter >= 100, Saved::AchievementSubmitHundredDesigns);
  Award("ten_preweddings", Saved::PreweddingAchievemntList.size() >= 10, Saved::AchievementLeaderBoardTopper);
  OzbAchievementService::OnGameplayEvent();
}

void Achievements::OnLevelScored(int stars, bool isVersus) {
  Award("high_score", stars > 7, Saved::AchievementScoredAboveEight);
  Award("ten_wins", isVersus && Saved::MultiplayerWinCounter >= 10, Saved::AchievementMultiplayerWinTenTimes);
  OzbAchievementService::OnGameplayEvent();
}

void Achievements::OnItemUnlocked(bool isPaidWithCurrency) {
  ++Saved::ItemUnlockCounter;
  // Lowered before the tests below, so that the last locked item, from 1 to 0, earns all_unlocked
  // at once. It stops at zero.
  Saved::LockedItemCount = std::max(Saved::LockedItemCount - 1, 0);
  if (isPaidWithCurrency) GooglePlus::Achievement("first_unlock");
  Award("hundred_unlocks", Saved::ItemUnlockCounter >= 100, Saved::AchievementBuyHundredItems);
  Award("all_unlocked", Saved::LockedItemCount < 1, Saved::AchievementUnlockedAll);
  OzbAchievementService::OnGameplayEvent();
}
