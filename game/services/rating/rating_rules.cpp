/*
 * Answers whether a rating prompt is due, from counters and flags kept in Saved and RunState. The
 * three rules don't call each other, and each gives false once Saved::RateUsDone is set.
 * IsDueInSession only reads, while the other two can record that they said yes, so asking them
 * twice for one level can give two different answers.
 */
#include "game/services/rating/rating_rules.h"

#include <array>
#include <tuple>
#include <utility>

#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/persistence/saved.h"

bool RatingRules::IsDueInSession() {
  const int played = RunState::LevelsPlayedPerSession;
  return !Saved::RateUsDone &&
         (played == Saved::APP_RATER_LEVEL || played == 5 || played == 8 || played == 11);
}

bool RatingRules::IsDueByGamePlays() {
  if (Saved::RateUsDone) return false;
  const int played = LevelRules::GetUniqueLevelsPlayedInMode(GameMode::SpecialEvents) +
                     LevelRules::GetUniqueLevelsPlayedInMode(GameMode::SpecialChallenge) +
                     Saved::LevelsPlayed + Saved::MultiPlayerLevelsPlayed;
  // Up to 12 the multiples of 3 qualify: 9 asks, while 10 goes on to the check below.
  if (played == Saved::APP_RATER_LEVEL || (played <= 12 && played % 3 == 0)) return true;
  // The last operand raises the flag, so this happens only when the rest holds; a yes from the
  // line above leaves it alone.
  return Saved::RateUsSequenceDone && Saved::RateUsSessionCount < Saved::SessionCount &&
         !std::exchange(RunState::RateUsShownInSession, true);
}

bool RatingRules::IsDueOnDay(int day) {
  constexpr int kMostPrompts = 7;
  // The pairs hold references, so raising levels below writes straight to Saved.
  const std::array days{std::tie(Saved::RateUs_CountDay_1, Saved::RateUs_PopupShownDay_1),
                        std::tie(Saved::RateUs_CountDay_2, Saved::RateUs_PopupShownDay_2),
                        std::tie(Saved::RateUs_CountDay_3, Saved::RateUs_PopupShownDay_3),
                        std::tie(Saved::RateUs_CountDay_4, Saved::RateUs_PopupShownDay_4),
                        std::tie(Saved::RateUs_CountDay_5, Saved::RateUs_PopupShownDay_5),
                        std::tie(Saved::RateUs_CountDay_6, Saved::RateUs_PopupShownDay_6),
                        std::tie(Saved::RateUs_CountDay_7, Saved::RateUs_PopupShownDay_7)};
  if (day < 1 || day > std::ssize(days)) return false;
  auto& [levels, wasAsked] = days[day - 1];
  // The count goes up before the other checks, so a level counts even when they refuse the prompt.
  if (++levels < Saved::APP_RATER_LEVEL || Saved::RateUsPopupCount > kMostPrompts || Saved::RateUsDone)
    return false;
  if (!std::exchange(wasAsked, true)) return true;
  const int more = Saved::AppRaterAdditionalLevel;
  // With APP_RATER_LEVEL at 3 and 2 additional levels, day 1 asks at level 3 and once more at
  // level 5.
  return day == 1 && more != 0 && levels >= Saved::APP_RATER_LEVEL + more &&
         !std::exchange(Saved::RateUs_PopupShownDay_1_1, true);
}
