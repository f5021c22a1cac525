/*
 * Compares the levels open before a milestone with those open after it, and turns the difference
 * into a report and a text. The rule supplies milestones and totals; nothing is stored here.
 */
#include "game/results/unlocks/versus_unlock.h"

#include <fmt/format.h>

#include "engine/core/text.h"
#include "game/foundation/texts/translated.h"

std::optional<VersusUnlock> VersusUnlock::At(const MultiplayerUnlockConfiguration& rule, int played, int open,
                                             int allLevels) {
  if (open >= allLevels || !rule.IsMilestone(played) || played > rule.Threshold()) return {};
  const int total = rule.GetUnlockedMilestoneLevels(played);
  if (total <= open) return {};
  // The threshold opens all that is left, not just total: with 12 of 40 open, after becomes 40.
  if (played == rule.Threshold()) return VersusUnlock{Kind::All, open, allLevels};
  return VersusUnlock{rule.IsFirstMilestone(played) ? Kind::First : Kind::More, open, total};
}

std::string VersusUnlock::SplitUp() const { return fmt::format("{}_{}", before + 1, after - before); }

std::string VersusUnlock::Text() const {
  const char* key = kind == Kind::All    ? "unlockedall_text"
                    : kind == Kind::More ? "moreMPchallenge"
                                         : "Mp_unlocked";
  // Only More puts a number into its text; the other kinds pass an empty one.
  const std::string count = kind == Kind::More ? std::to_string(after - before) : "";
  return std::string(engine::Trim(Translated(key, count)));
}
