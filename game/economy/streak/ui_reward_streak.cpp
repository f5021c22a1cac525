/*
 * Builds the row of streak steps and moves the player through it, one video at a time. OnStart
 * copies a slot for each row of the reward table, and each slot reports its watched video back
 * here. The callback pays the reward, stores the progress, starts the pause after the last step
 * and then redraws the row. Saved::WatchedVideoForCoinsCount is the shared state: the slots' looks
 * are derived from it in ResetRelayVideoStates. The status manager calls that same method when the
 * pause is over.
 */
#include "game/economy/streak/ui_reward_streak.h"

#include <fmt/core.h>

#include "game/analytics/events/mini_games.h"
#include "game/analytics/events/result_screen.h"
#include "game/economy/notices/no_internet_alert.h"
#include "game/economy/prizes/free_rewards.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/reward_tables.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT(UIRewardStreak, (m_relayVideoCoinsParent, m_watchRelayVideoPrefab, rewardStreakStatusManager),
          (OnClickBackButton, OnClickCloseButton))

namespace {

// How a reward is reported, and the notice that tells it.
struct Kind {
  GameItemCategory category;
  const char *word, *panel;
};
Kind KindOf(const Payout::Amounts& paid) {
  using enum GameItemCategory;
  // The pair is tested first, since a combo would also match either of the single cases below. A
  // reward with neither has no panel, and so no notice is shown for it.
  if (paid.coins > 0 && paid.diamonds > 0) return {reward_combo, "combo", Strings::POPUP_COMBO_NEW_ADDED};
  if (paid.diamonds > 0) return {reward_diamonds, "diamonds", Strings::POPUP_DIAMOND_NEW_ADDED};
  if (paid.coins > 0) return {reward_coins, "coins", Strings::POPUP_COIN_NEW_ADDED};
  return {none, "", nullptr};
}

}  // namespace

void UIRewardStreak::OnCreate() {
  instance = this;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnDeviceBack();
    return true;
  });
}

void UIRewardStreak::OnStart() {
  for (const auto& row : Qorv::RewardStreakManager::rewardCollectionData().rewards) {
    auto* slot = Object::Copy(m_watchRelayVideoPrefab.Get(), m_relayVideoCoinsParent.Get())
                     ->Get<WatchRelayVideoSlot>();
    // The size before the slot is added is its place in the row, so the first slot gets 0.
    slot->InitWatchVideoSlot(row.Rewards, static_cast<int>(rewardStreakVideoSlots.size()));
    slot->OnWatchedVideo.Add(this, &UIRewardStreak::OnRealyVideoWatchedCallback);
    rewardStreakVideoSlots.emplace_back(slot);
  }
  rewardStreakStatusManager->onTimerOver.Add(this, &UIRewardStreak::ResetRelayVideoStates);
  ResetRelayVideoStates();
}

void UIRewardStreak::ResetRelayVideoStates() {
  using enum RelayVideoPackState;
  const int count = static_cast<int>(rewardStreakVideoSlots.size());
  // A reference, so the reset below changes the stored progress itself.
  int& watched = Saved::WatchedVideoForCoinsCount;
  // A finished row stays claimed while the pause runs and goes back to the first step after it.
  if (watched < 0 || (watched >= count && !RewardStreakStatusManager::TimerActive())) watched = 0;
  // With 5 slots and 2 watched, slots 0 and 1 are claimed, slot 2 is ready, and 3 and 4 have to
  // wait.
  for (int i = 0; i < count; ++i)
    rewardStreakVideoSlots[i]->SetState(i < watched ? Claimed : i == watched ? ReadyToClaim : CannotClaim);
}

void UIRewardStreak::OnRealyVideoWatchedCallback(int videoSequence, Payout::Amounts rewards) {
  // Slots count from 0 and progress from 1: slot 2 of a row of 3 gives step 3, which is the last.
  const int step = videoSequence + 1;
  const bool isLast = step >= static_cast<int>(rewardStreakVideoSlots.size());
  GameDatas::ManageNoAdByVideo();
  // Progress and the start of the pause are set in the payout's action, together with the reward
  // they belong to.
  Payout(rewards, [step, isLast] {
    Saved::WatchedVideoForCoinsCount = step;
    if (isLast) RewardStreakStatusManager::SetUnlockTimeWithOffset(0);
  }).Claim();
  // After the claim, because UpdateUI needs the new start time to find the pause running. The
  // redraw that follows relies on it too: otherwise it would take the finished row back to its
  // beginning.
  if (isLast) rewardStreakStatusManager->UpdateUI();
  ResetRelayVideoStates();

  const Kind kind = KindOf(rewards);
  RunState::StoreWatchVideoItemName = fmt::format("reward_streak_{}", step);
  for (bool isAttempt : {true, false})
    QorvFireBaseEvents::LogUnlockItemStore(
        "reward_streak", kind.category, fmt::format("rewards_{}_{}", kind.word, step), 1, isAttempt,
        rewards.coins, rewards.diamonds, {{"type", fmt::format("rv_reward_relay_{}", step)}});
  if (kind.panel) NoInternetAlert::ShowReward(kind.panel, rewards);
}

void UIRewardStreak::Leave(MiniGameStatus status, const char* abandonButton, const char* button) {
  QorvFireBaseEvents::LogDisplayMiniGameAbandon(GameAction::tap, "reward_streak", status, abandonButton);
  QorvFireBaseEvents::LogDisplayMiniGame(GameAction::tap, "reward_streak", button);
  LeaveFreeReward(Strings::SCENE_REWARD_STREAK, RunState::OpenMiniGameFromHomeBanner);
}
