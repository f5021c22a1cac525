/*
 * Runs the daily reward popup from offer to payment to closing. OnStart copies the set chosen by
 * the manager, and Offer wraps its plain or bonus entries in a payout whose callback reports the
 * claim to the manager. Both buttons, and closing, claim that one payout, so what it offered last
 * is what gets paid. After a claim by button a routine waits for the video, opens the box, lets
 * the prize fly and swaps the panels; closing cuts that show short.
 */
#include "game/economy/daily/daily_rewards_scene.h"

#include <algorithm>

#include "engine/device/device.h"
#include "engine/settings/settings.h"
#include "engine/ui/canvas.h"
#include "game/ads/ad_helper.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/store.h"
#include "game/analytics/events/video_rewards.h"
#include "game/analytics/state.h"
#include "game/economy/daily/daily_rewards_manager.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/state/whats_new.h"
#include "game/ui/carousels/page_markers.h"
#include "game/ui/popups/dim.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;
using namespace Qorv::DailyRewards;
using MyGame::CurrencyType;

COMPONENT(DailyRewardsScene,
          (m_ThisCanvas, m_popupTransaction, m_collectPanel, m_collectedPanel, m_claimButton, m_bonusButton,
           invitation, dayPrize, bonusPrize, claimedPrize, giftBox, flight, m_coinShowerEffects,
           m_diamondShowerEffects, days, dayMarker),
          (OnClickCollectButton, OnClickCollectDouble, OnClickCloseButton))

namespace {

constexpr float kRattleTime = 0.45f;
constexpr int kMostDays = 7;  // that the row shows at once

// In interface units from the anchors.
constexpr glm::vec2 kLoneButton{0, -155};
constexpr glm::vec2 kCoinsAlone{-41, 9.7f}, kCoinsBeside{6.5f, 9.7f};
constexpr glm::vec2 kDiamondsAlone{-44, 9.4f}, kDiamondsBeside{-107.5f, 9.4f};

}  // namespace

void DailyRewardsScene::OnCreate() {
  Instance = this;
  // Back acts as the close button, so it too takes an unclaimed reward.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnClickCloseButton();
    return true;
  });
}

void DailyRewardsScene::OnStart() {
  if (!DailyRewardsManager::CurrentRewardSet) return;
  // A copy, because the manager's set is shared and may change, while this popup needs its key
  // until it has closed.
  set_ = *DailyRewardsManager::CurrentRewardSet;
  Offer(false);
  ShowDays();
  dayPrize->Show(AmountsOf(set_.Entries(false)));
  claimedPrize->Show(AmountsOf(set_.Entries(false)));
  bonusPrize->Show(AmountsOf(set_.Entries(true)));
  // Either kind of ad is enough, but a set without bonus entries hides the button even so.
  const bool hasVideo = QorvAdHelper::IsRewardedVideoAvailable() || QorvAdHelper::IsInterstitialAvailable();
  m_bonusButton->SetActive(hasVideo && !set_.Entries(true).empty());
  if (!m_bonusButton->IsActive()) m_claimButton->GetRect()->SetAnchoredPosition(kLoneButton);
  Report("shown");
}

void DailyRewardsScene::ShowDays() {
  const auto& sets = DailyRewardsManager::Instance->Chain().RewardSets;
  const int today = static_cast<int>(std::ranges::find(sets, set_.Key, &RewardSet::Key) - sets.begin());
  // The row shows the page of seven that holds today, counted from 0: today 9 gives 9 - 9 % 7 = 7,
  // so days 7 to 13, or 7 to 9 in a chain of ten.
  const int first = today - today % kMostDays;
  for (int day = first; day < std::min(first + kMostDays, static_cast<int>(sets.size())); ++day)
    Object::Copy(dayMarker.Get(), days.Get())->Get<PageUI>()->SetPageState(today, day);
}

// Replaces the whole payout, so it may run only while the old one is unclaimed; the click handlers
// check IsOpen first.
void DailyRewardsScene::Offer(bool bonus) {
  reward_ = Payout(AmountsOf(set_.Entries(bonus)),
                   [this] { DailyRewardsManager::Instance->DailyRewardCollected(true, set_.Key); });
}

// Reads what is offered, not what was paid, since "shown" is reported before any claim.
void DailyRewardsScene::Report(const char* action) const {
  const auto [coins, diamonds] = reward_.Offered();
  std::vector<analytics::Money> money{{CurrencyType::Coin, coins}, {CurrencyType::Diamond, diamonds}};
  std::erase_if(money, [](const analytics::Money& part) { return part.amount == 0; });
  QorvFireBaseEvents::DisplayDailyReward(action, money, OpenedFromSource);
}

// --- Collecting ---

void DailyRewardsScene::OnClickCollectButton() {
  if (!reward_.IsOpen()) return;
  // Takes back a bonus that was asked for earlier but whose video never paid.
  Offer(false);
  Report("collect");
  StartCollecting();
}

void DailyRewardsScene::OnClickCollectDouble() {
  if (!reward_.IsOpen()) return;
  // Made before the video starts, so closing the popup from now on takes the bonus entries.
  Offer(true);
  WatchVideo(this, {.placement = Placements::DAILY_REWARD_ID, .pay = [this] { Collect2XRewards(); }});
}

void DailyRewardsScene::Collect2XRewards() {
  // The popup may have been closed, and the reward taken, before the video pays.
  if (!reward_.IsOpen()) return;
  GameDatas::ManageNoAdByVideo();
  // Comes before the report, which reads what this claim has paid.
  StartCollecting();
  const auto [coins, diamonds] = reward_.Paid();
  QorvFireBaseEvents::RewardsByWatchVideo(Placements::DAILY_REWARD_ID, 0, coins, coins, diamonds, 2, true);
}

void DailyRewardsScene::StartCollecting() {
  reward_.Claim();
  m_claimButton->SetActive(false);
  m_bonusButton->SetActive(false);
  dayPrize->Show(reward_.Paid());
  claimedPrize->Show(reward_.Paid());
  StartRoutine(
      Collect({CurrencyType::Coin, reward_.Paid().coins}, {CurrencyType::Diamond, reward_.Paid().diamonds}));
}

// The counters wait for the box.
Routine DailyRewardsScene::Collect(MoneyUnderway coins, MoneyUnderway diamonds) {
  co_await UntilTheVideoIsGone();
  giftBox->Rattle(kRattleTime);
  co_await Seconds(kRattleTime);
  invitation->SetActive(false);
  giftBox->Open();
  // Letting go of both amounts ends the wait of the counters just as the prize starts to fly.
  coins = {};
  diamonds = {};
  flight->Carry(reward_.Paid(), *dayPrize, [this] { RewardClaimed(); });
}

void DailyRewardsScene::RewardClaimed() {
  const bool hasCoin = reward_.Paid().coins > 0, hasDiamond = reward_.Paid().diamonds > 0;
  // Each row's place depends on the other: coins alone go to x -41, but to 6.5 when diamonds stand
  // at -107.5.
  claimedPrize->CoinRow()->GetRect()->SetAnchoredPosition(hasDiamond ? kCoinsBeside : kCoinsAlone);
  claimedPrize->DiamondRow()->GetRect()->SetAnchoredPosition(hasCoin ? kDiamondsBeside : kDiamondsAlone);
  m_collectPanel->SetActive(false);
  m_collectedPanel->SetActive(true);
  m_coinShowerEffects->SetActive(hasCoin);
  m_diamondShowerEffects->SetActive(hasDiamond);
}

// --- Closing ---

void DailyRewardsScene::OnClickCloseButton() {
  if (m_popupTransaction->IsClosing()) return;
  // True only if the reward was still open. The answer is kept for Closed, since by then the
  // payout is claimed either way.
  const bool isUnclaimed = reward_.Claim();
  StopRoutines();
  Dim::FadeOutIn(*m_popupTransaction->GetObject()->Parent());
  m_popupTransaction->DisablePanel([this, isUnclaimed](bool) { Closed(isUnclaimed); });
  Report(isUnclaimed ? "close_claim" : "close");
}

void DailyRewardsScene::Closed(bool wasUnclaimed) {
  // After a claim the payout's callback has already named this key; by the rules in
  // RewardCollection::Claim, claiming a set again only moves its time forward.
  if (DailyRewardsManager::Instance) DailyRewardsManager::Instance->DailyRewardCollected(true, set_.Key);
  if (wasUnclaimed) DailyRewardsManager::OnDailyRewardsClosed.Raise();
  LevelLoader::UnloadAdditive(Strings::SCENE_DAILY_REWARDS);
  if (auto* home = OpenScreen<HomeScreen>()) home->OnReturnedToHome();
  MarkWhatsNew();
}

void DailyRewardsScene::ToggleDailyRewardView(bool isVisible) { m_ThisCanvas->SetEnabled(isVisible); }
