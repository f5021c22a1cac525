/*
 * Decides whether a first-time tip is due, dresses it for the running mode and starts the level
 * timer when the player taps okay. IsDue reads two records for each mode, one in Settings and one
 * in Saved; the tap writes both. The tap looks at the mode afresh, so the mode must not change
 * while the tip shows.
 */
#include "game/ui/tips/timer_tutorial.h"

#include "engine/settings/settings.h"
#include "game/analytics/ga_helper.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/screens.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT(FtueMPTutorialPopup, (withTimerTip, noTimerTip, handPointer, bfo_object, mp_object),
          (OnClickOkayButton))

namespace {

constexpr const char* kVersusKey = "FTUE_MULTIPLAYER_TUTORIAL_SHOWN";
constexpr const char* kChallengeKey = "FTUE_BFO_TUTORIAL_SHOWN";

void Report(std::string_view level, const char* action) {
  const char* event = Saved::UseTimer_MP ? "ftue_display_timer_on" : "ftue_display_timer_off";
  GAHelper::LogFireBaseEvent(event, "content_name", level, false);
  GAHelper::LogFireBaseEvent(event, "action", action, true);
}

void SetActive(const Ref<Object>& object, bool active) {
  if (object) object->SetActive(active);
}

}  // namespace

bool FtueMPTutorialPopup::IsDue() {
  // Both records must say that it was seen: with the key present but the saved value still 0, the
  // tip is due again.
  if (CurrentLevel::mode == GameMode::SpecialChallenge)
    return !Settings::Has(kChallengeKey) || Saved::FTUE_BFO_TUTORIAL_SHOWN != 1;
  // Here a player who has already played a versus level is spared the tip, whatever the records
  // say.
  if (CurrentLevel::mode == GameMode::Multiplayer)
    return (!Settings::Has(kVersusKey) || Saved::FTUE_MULTIPLAYER_TUTORIAL_SHOWN != 1) &&
           Saved::MultiPlayerLevelsPlayed == 0;
  return false;
}

void FtueMPTutorialPopup::OnEnable() {
  Report(QorvFireBaseEvents::CurrentMode(), "shown");
  // The duels of a challenge have no clock.
  const bool hasClock = Saved::UseTimer_MP != 0 && CurrentLevel::mode != GameMode::SpecialChallenge;
  // With UseTimer_MP at 1, a versus level shows the hand and withTimerTip; a challenge shows
  // noTimerTip and bfo_object instead.
  SetActive(handPointer, hasClock);
  SetActive(withTimerTip, hasClock);
  SetActive(noTimerTip, !hasClock);
  SetActive(bfo_object, !hasClock && CurrentLevel::mode == GameMode::SpecialChallenge);
  SetActive(mp_object, !hasClock && CurrentLevel::mode == GameMode::Multiplayer);
}

void FtueMPTutorialPopup::OnClickOkayButton() {
  if (CurrentLevel::mode == GameMode::SpecialChallenge) {
    Settings::SetInt(kChallengeKey, 1);
    Saved::FTUE_BFO_TUTORIAL_SHOWN = 1;
  } else {
    Settings::SetInt(kVersusKey, 1);
    Saved::FTUE_MULTIPLAYER_TUTORIAL_SHOWN = 1;
  }
  if (auto* timer = OpenScreen<LevelTimer>()) timer->StartTimer();
  GetObject()->SetActive(false);
  SetActive(handPointer, false);
  Report("multiplayer", "tap");
}
