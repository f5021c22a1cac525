/*
 * Describes the wheel and the scratch card as two constant records, so that the lock code can
 * handle both alike. The records hold keys and small functions that reach into the saved progress;
 * the methods combine these with the settings and the clock. A wait is not counted down anywhere
 * here: it follows from the stored start, the current interval and the saved state each time it is
 * asked for.
 */
#include "game/mini_games/timers/timed_game.h"

#include "engine/settings/settings.h"
#include "game/analytics/events/mini_games.h"
#include "game/economy/gifts/reward_system.h"
#include "game/economy/gifts/timer.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/strings.h"
#include "game/persistence/saved.h"

using std::chrono::seconds;

// The casts between State and the saved enum go by number, so both must keep the same values in
// the same order. PlayAgainClicked returns a reference because GameLock assigns through it.
const TimedGame TimedGame::spinWheel{
    .key = "spin_wheel",
    .scene = Strings::SCENE_MINI_GAME_SPINWHEEL,
    .unlockKey = "spinWheel_last_unlock",
    .intervalKey = "spin_wheel_unlock_interval",
    .skipVideo = Placements::SKIP_TIMER_MINIGAME_SPINWHEEL,
    .againVideo = Placements::PLAYAGAIN_MINIGAME_SPINWHEEL,
    .doubleVideo = Placements::DOUBLE_REWARD_MINIGAME_SPINWHEEL,
    .GetState = [] { return State(Saved::SpinWheelProgression.spinWheelRewardState); },
    .SetState = [](State to) { Saved::SpinWheelProgression.spinWheelRewardState = SpinWheelRewardState(to); },
    .PlayAgainClicked = []() -> bool& { return Saved::SpinWheelProgression.PlayAgainClicked; }};

// The two setting keys are where a player's wait is stored and looked up; under a changed
// unlockKey a running wait would no longer be found.
const TimedGame TimedGame::scratchCard{
    .key = "scratch_card",
    .scene = Strings::SCENE_MINI_GAME_SCRATCHCARD,
    .unlockKey = "scratch_u_key",
    .intervalKey = "scratch_unlock_interval",
    .skipVideo = Placements::SKIP_TIMER_MINIGAME_SCRATCHCARD,
    .againVideo = Placements::PLAYAGAIN_MINIGAME_SCRATCHCARD,
    .doubleVideo = Placements::DOUBLE_REWARD_MINIGAME_SCRATCHCARD,
    .GetState = [] { return State(Saved::ScratchCardProgression.scratchCardRewardState); },
    .SetState =
        [](State to) { Saved::ScratchCardProgression.scratchCardRewardState = ScratchCardRewardState(to); },
    .PlayAgainClicked = []() -> bool& { return Saved::ScratchCardProgression.PlayAgainClicked; }};

// Ten minutes, as long as no interval has been stored.
int TimedGame::Interval() const { return engine::Settings::GetInt(intervalKey, 600); }

// The end is worked out anew on each call, which lets a changed interval move it in the middle of
// a wait.
engine::DateTime TimedGame::WaitEnds() const { return MiniGameTimeManager::WaitEnds(unlockKey, Interval()); }

// The end itself is already free: with a wait ending at 12:10:00 the game is locked at 12:09:59
// and open a second later.
bool TimedGame::IsLocked() const { return GetState() != State::None && RewardSystem::Now() < WaitEnds(); }

bool TimedGame::IsLocked(std::string_view key) {
  return (key == spinWheel.key && spinWheel.IsLocked()) || (key == scratchCard.key && scratchCard.IsLocked());
}

void TimedGame::SetUnlockTimeWithOffset(int offset) const {
  // An offset of 0 starts a full wait now. GameLock::CallOff passes the interval plus 1: with 600
  // seconds the start lies 601 seconds back, so the wait is already over.
  MiniGameTimeManager::SetLastUnlock(unlockKey, RewardSystem::Now() + seconds(-offset));
}

void TimedGame::ReportVideo(const char* placement, int coins, int diamonds) const {
  // The attempt and its success are logged together, in this order, once the video has paid.
  for (bool isAttempt : {true, false})
    QorvFireBaseEvents::LogUnlockItemMiniGame(key, placement, isAttempt, coins, diamonds);
}
