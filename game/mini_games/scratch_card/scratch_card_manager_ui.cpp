/*
 * Runs a round of the scratch card from the lock's signal to the reward. When the lock reports the
 * game free, CreateCard replaces the card and listens to its foil; each stroke then comes in
 * through OnErased, which decides when the round is over and starts AwardPrize. The flag
 * isProgressDone ties these together: a new card clears it, and the deciding stroke sets it.
 */
#include "game/mini_games/scratch_card/scratch_card_manager_ui.h"

#include <algorithm>
#include <climits>
#include <cmath>

#include "engine/time/clock.h"
#include "engine/tween/interface.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/mini_games/game_sound.h"

using namespace engine;

COMPONENT(ScratchCardManagerUI,
          (ScratchCardSetup, scratchCardRoot, rewardsPanel, scratchTextPanel, m_swipeHandTutorial,
           celebration, scratchSFX, match3SFX),
          ())

namespace {
constexpr float kEnough = 90;           // percent of the foil
constexpr double kScratchSound = 0.16;  // seconds between two of them
}  // namespace

void ScratchCardManagerUI::OnCreate() {
  // The lock raises this with true on each tick of the countdown, so a card may be made on false
  // alone.
  rewardsPanel->statusHandler->onTimerUpdateUI.Add(this, [this](bool isLocked) {
    if (!isLocked) CreateCard();
  });
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    rewardsPanel->OnDeviceBack();
    return true;
  });
}

void ScratchCardManagerUI::CreateCard() {
  if (probabilityManager) probabilityManager->GetObject()->Destroy();
  probabilityManager = Object::Copy(scratchCardRoot.Get(), ScratchCardSetup.Get())->Get<ProbabilityManager>();
  // The foil belongs to the card, so each new card has to be listened to afresh.
  probabilityManager->scratchPad->OnProgress.Add(this, &ScratchCardManagerUI::OnErased);
  isProgressDone = false;
  rewardsPanel->Hide();
  celebration->SetActive(false);
  ShowHints(true);
}

void ScratchCardManagerUI::ShowHints(bool areShown) {
  scratchTextPanel->SetActive(areShown);
  m_swipeHandTutorial->SetActive(areShown);
  RunState::isMiniGamePlayScreen = areShown;
}

void ScratchCardManagerUI::OnErased(float progress) {
  // The foil can still be scratched after the round is decided; without this check a further
  // stroke would award the prize again.
  if (isProgressDone) return;
  ShowHints(false);
  if (Time::RealNow() >= nextScratchSound_) {
    nextScratchSound_ = Time::RealNow() + kScratchSound;
    PlayGameSound(scratchSFX.Get());
  }
  // The share is rounded to whole percent: 0.896 becomes 90 and ends the round, 0.894 becomes 89
  // and leaves it to the winning cells.
  isProgressDone = std::nearbyint(progress * 100) >= kEnough || probabilityManager->AreWinningCellsRevealed();
  if (isProgressDone) StartRoutine(AwardPrize());
}

Routine ScratchCardManagerUI::AwardPrize() {
  tween::Fade(probabilityManager->scratchPad->Get<Picture>(), 0, 0.35f);
  // A copy, so the prize itself does not depend on the card during the waits below.
  const std::optional<PrizeItem> prize = probabilityManager->PrizeWon();
  if (!prize || prize->IsVoid()) co_return rewardsPanel->WinNothing();

  // The cap keeps the product within an int: with three winning cells, 715827882 * 3 = 2147483646.
  // Its divisor has to follow kWinningCells. Win comes before the first wait, so it does not hinge
  // on the animation reaching its end.
  rewardsPanel->Win(prize->Currency(), PrizeTable::kWinningCells * std::min(prize->value, INT_MAX / 3));
  PlayGameSound(match3SFX.Get());
  for (const Ref<PrizeObject>& cell : probabilityManager->WinningCells()) {
    cell->Select();
    // As long as the punch in PrizeObject::Select, so the cells light up one after another.
    co_await Seconds(0.4);
  }
  celebration->SetActive(true);
  rewardsPanel->Show();
}
