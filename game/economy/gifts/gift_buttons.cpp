/*
 * Shows the state of the free gift on two kinds of button, both fed by the one RewardSystem. On
 * being enabled, and every half second after, each asks ShowCountdown for the state, which also
 * updates the timer, and switches its own pictures or buttons to match. A watched video can end
 * the wait early.
 */
#include "game/economy/gifts/gift_buttons.h"

#include "engine/animation/animator.h"
#include "engine/scene/scenes.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/mini_games.h"
#include "game/economy/gifts/reward_system.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/scenes/go.h"

COMPONENT(RewardButton, (timerPatch, timer, m_giftBoxAnimation, m_availableImage), (OpenRewardScreen))
COMPONENT(MiniGameRewardPatch, (timerPatch, m_playButton, m_collectNowText, m_skipButton, timer),
          (OnClickSkipTimer))

namespace {

constexpr double kRefresh = 0.5;  // seconds

enum class Gift { Unknown, Awaited, Ready };

// Unknown means there is no RewardSystem or no network; the countdown is then hidden and its text
// left as it was.
Gift ShowCountdown(engine::Object& patch, engine::Label& timer) {
  RewardSystem* clock = RewardSystem::instance.Get();
  Gift gift = Gift::Unknown;
  if (clock && NetworkChecks::NetworkAvailable(false)) {
    // Comes first, so the time and the readiness are both read after the check.
    clock->CheckifRewardsAvailable();
    timer.SetText(CountdownText(clock->GetRemainingTime()));
    gift = clock->IsGiftReady() ? Gift::Ready : Gift::Awaited;
  }
  patch.SetActive(gift == Gift::Awaited);
  return gift;
}

}  // namespace

void RewardButton::OnEnable() {
  UpdateRewardButton();
  CallRepeating("UpdateRewardButton", kRefresh, kRefresh, [this] { UpdateRewardButton(); });
}

void RewardButton::UpdateRewardButton() {
  const Gift gift = ShowCountdown(*timerPatch, *timer);
  // Keeps the pictures of the last known state.
  if (gift == Gift::Unknown) return;
  m_availableImage->SetActive(gift == Gift::Awaited);
  m_giftBoxAnimation->SetActive(gift == Gift::Ready);
  // Under another scene it would keep a still screen busy.
  if (auto* fidget = m_giftBoxAnimation->Get<engine::Animator>())
    fidget->SetEnabled(GetObject()->GetScene() == engine::Scenes::Open().back());
}

void RewardButton::OpenRewardScreen() { GoTo(Place::gifts); }

void MiniGameRewardPatch::OnEnable() {
  UpdateRewardButton();
  CallRepeating("UpdateRewardButton", kRefresh, kRefresh, [this] { UpdateRewardButton(); });
}

void MiniGameRewardPatch::UpdateRewardButton() {
  // Unknown counts as not awaited here, so the play button shows without a network too.
  const bool isAwaited = ShowCountdown(*timerPatch, *timer) == Gift::Awaited;
  m_skipButton->SetActive(isAwaited);
  m_playButton->SetActive(!isAwaited);
  m_collectNowText->SetActive(!isAwaited);
}

void MiniGameRewardPatch::OnClickSkipTimer() {
  QorvFireBaseEvents::LogFreeRewardList(GameAction::tap, "special_gift", "play_again_timer_reset_video");
  WatchVideo(this, {.placement = Placements::SKIP_TIMER_MINIGAME_SPECIALGIFT,
                    .pay = [this] { ResetSpecialGift(); }});
}

void MiniGameRewardPatch::ResetSpecialGift() {
  // The buttons are not touched here; they follow at the next refresh.
  RewardSystem::instance->ResetGiftTimer();
  // Logs two events for one skip, first the attempt and then the unlock itself.
  for (bool isAttempt : {true, false})
    QorvFireBaseEvents::LogUnlockItemMiniGame("special_gift", Placements::SKIP_TIMER_MINIGAME_SPECIALGIFT,
                                              isAttempt, 0, 0);
}
