// The offer of the two boxes, and the wait between two gifts.
#include "game/economy/gifts/reward_interface.h"

#include <algorithm>

#include "engine/ui/button.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/store.h"
#include "game/analytics/events/video_rewards.h"
#include "game/analytics/shared_values.h"
#include "game/economy/gifts/reward_system.h"
#include "game/economy/prizes/free_rewards.h"
#include "game/economy/store/store_scene.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT(RewardInterface,
          (RewardScreenPanel, BoxesPanel, deactiveBoxPanel, TimeRemainingPanel, Title, Title_2,
           CollectNowButton, TimerText, m_CoinText, m_VIP_DiamondText, coinBox, vipBox, CoinsWonPanel,
           m_doublecoinclaim, m_vip_doublediamondclaim, BoxWon, won, total, titleText, m_DoublecoinText,
           m_VIP_DiamondDoubleText, coinTallyTime, diamondTallyTime),
          (FreeBoxOpened, WatchVideoForVIPGift, WatchVideoToResetRewardTimer, openStore, CloseRewardInterface,
           WatchVideoToDoubleCoins, CloseCoinsWonPanel))
COMPONENT(RewardBox, (coins), ())

int GiftAmount(const std::vector<int>& list, int place, int withoutList) {
  // The place is clamped into the list: with three entries, 7 takes the last and -1 the first. The
  // empty list has to be caught before that, since clamp must not get an upper bound below the
  // lower one.
  return list.empty() ? withoutList : list[std::clamp(place, 0, static_cast<int>(list.size()) - 1)];
}

void RewardBox::OnStart() {
  Get<Button>()->clicked.Add(this, [this] { RewardInterface::instance->RewardBoxOpened(coins); });
}

void RewardInterface::OnCreate() {
  instance = this;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    Goback();
    return true;
  });
}

void RewardInterface::OnStart() {
  // Made only where none exists, so a later visit goes on with the same clock and its time.
  if (!RewardSystem::instance) Object::Make("GiftClock")->Add<RewardSystem>();
  StartRoutine(WaitForTheClock());
}

// Whether a gift is ready depends on the clock, so nothing is offered before its first request for
// the time has ended. The report comes after ShowRewardScreen, because it reads "unlocked" or
// "locked" off BoxesPanel.
Routine RewardInterface::WaitForTheClock() {
  while (!RewardSystem::instance->isInitialized) co_await NextFrame();
  ShowRewardScreen();
  ReportBoxes("shown");
}

void RewardInterface::OnDisable() {
  ReportBoxes("close");
  // The flag is still set only if the screen goes away without CloseCoinsWonPanel, which would
  // have sent this report and cleared it.
  if (isVIPButtonTapped)
    QorvFireBaseEvents::DisplayClaimReward("close", QorvFireBaseEvents::CurrentMode(), 0);
}

void RewardInterface::ReportBoxes(const char* action) const {
  QorvFireBaseEvents::OpenGiftBox(action, QorvFireBaseEvents::CurrentMode(), CurrentLevel::position + 1,
                                  BoxesPanel->IsActive() ? "unlocked" : "locked");
}

// Rebuilds the whole screen in one of three states: a gift is ready, a wait that a video may cut
// short, or a plain wait. It runs at the start, when the countdown ends, after the video for the
// shortcut and when the prize is closed.
void RewardInterface::ShowRewardScreen() {
  constexpr Payout::Amounts kLeast{100, 1};
  RewardSystem& clock = *RewardSystem::instance;
  // A gift unlocked by a video is ready whatever the wait says. Otherwise the check brings up to
  // date what IsGiftReady answers below.
  if (!clock.IsRewardAvailablebyVideo()) clock.CheckifRewardsAvailable();
  const bool isReady = clock.IsGiftReady(), hasShortcut = !isReady && Saved::IsRewardsUnlockablebyVideo;
  // Without lists the offer is 100 coins or 1 diamond.
  offer_ = {GiftAmount(Tunables::Rewards, Saved::EndScreenCoinIndex, kLeast.coins),
            GiftAmount(Tunables::VIPRewardDiamonds, Saved::EndScreenDiamondIndex, kLeast.diamonds)};
  // The box opens with the coins, and VIPBoxOpened puts the diamonds in their place. During a wait
  // it is an empty Payout, so neither way of opening it pays.
  box_ = isReady ? Gift({.coins = offer_.coins}, false) : Payout();
  m_CoinText->SetText(std::to_string(offer_.coins));
  m_VIP_DiamondText->SetText(std::to_string(offer_.diamonds));
  for (Object* part : {BoxesPanel.Get(), Title.Get()}) part->SetActive(isReady);
  for (Object* part : {deactiveBoxPanel.Get(), TimeRemainingPanel.Get()}) part->SetActive(!isReady);
  for (Object* part : {CollectNowButton.Get(), Title_2.Get()}) part->SetActive(hasShortcut);
  RewardScreenPanel->SetActive(true);
}

void RewardInterface::OnUpdate() {
  // The panel is active only during a wait, so this stops by itself as soon as ShowRewardScreen
  // finds a gift.
  if (!TimeRemainingPanel->IsActiveInHierarchy()) return;
  const auto remaining = RewardSystem::instance->GetRemainingTime();
  TimerText->SetText(CountdownText(remaining));
  // The second question catches a gift that is ready while the countdown still has time left, as
  // after a video.
  if (remaining.count() <= 0 || RewardSystem::instance->IsGiftReady()) ShowRewardScreen();
}

void RewardInterface::WatchVideoToResetRewardTimer() {
  QorvFireBaseEvents::TapVideoButton(Placements::COLLECT_NOW_ID, "");
  QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE = "gift_box_timer_reset";
  WatchVideo(this, {.placement = Placements::COLLECT_NOW_ID, .pay = [this] { handleRewardScreen(); }});
}

void RewardInterface::handleRewardScreen() {
  QorvFireBaseEvents::RewardsByWatchVideo(Placements::COLLECT_NOW_ID, 0, 0, 0, 0, 0, true);
  GameDatas::ManageNoAdByVideo();
  // Both flags change before ShowRewardScreen, which reads them, and before the save. The shortcut
  // is spent here and earned again by a gift that was waited for; the unlock lasts until a claim
  // resets the timer.
  Saved::IsRewardsUnlockablebyVideo = false;
  RewardSystem::IsRewardAvailablebyVideo() = true;
  ShowRewardScreen();
  GameDataManager::SavePlayerData(true);
}

void RewardInterface::openStore() { StoreScene::Open("freegift"); }

void RewardInterface::Goback() {
  // From the prize, back leads to the offer first; only the next press leaves the screen.
  if (CoinsWonPanel->IsActive()) CloseCoinsWonPanel();
  else CloseRewardInterface();
}

void RewardInterface::CloseRewardInterface() { LeaveFreeReward(Strings::SCENE_REWARDS, true); }
