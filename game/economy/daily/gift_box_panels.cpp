/*
 * Presents rewards as a row of closed boxes and pays the entries of an opened one at once, with a
 * video paying the same amounts again. The boxes shake one at a time, the end of one shake
 * starting the next. The opened panel works with two equal payouts, one claimed on opening and one
 * by the video, and the same routine shows both. DailyGiftBoxesShow fills the first panel from the
 * built-in table and hands the chosen box to the second.
 */
#include "game/economy/daily/gift_box_panels.h"

#include <algorithm>
#include <numeric>

#include "engine/core/random.h"
#include "engine/resources/resources.h"
#include "engine/tween/objects.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/video_rewards.h"
#include "game/economy/daily/daily_rewards_manager.h"
#include "game/economy/prizes/prize_view.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/state/game_datas.h"
#include "game/ui/popups/dim.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;
using namespace Qorv::DailyRewards;
using MyGame::CurrencyType;

COMPONENT(DailyRewardGiftBoxUI, (giftBoxId, m_giftImage, m_giftBoxClose, m_giftBoxOpen, m_isCloseBox), ())
COMPONENT(DailyRewardsCollectUI, (dailyRewardGiftBoxes, m_dayText), (OnClickCloseButton))
COMPONENT(DailyRewardsCollectedUI,
          (m_rewardCurrencyPrefab, m_rewardPanel, m_doubleItButton, m_rewardDoubledText,
           m_particleSystemEffect, m_rewardGiftBox, m_currencyTransactionAnim_Coin,
           m_currencyTransactionAnim_Diamond),
          (OnClickDubleItButton, OnClickCloseButton))
COMPONENT(DailyGiftBoxesShow, (collect, collected), (Open))

namespace {

// Closing claims no day.
void Close(Component& panel) {
  Dim::FadeOutIn(*panel.GetObject()->Parent());
  // The scene's name is copied now, so the callback does not need the panel to look it up.
  panel.Get<PopupTransaction>()->DisablePanel([scene = panel.GetObject()->GetScene()->name](bool) {
    if (DailyRewardsManager::Instance) DailyRewardsManager::Instance->DailyRewardCollected(false, "");
    LevelLoader::UnloadAdditive(scene);
  });
}

}  // namespace

// --- One box ---

void DailyRewardGiftBoxUI::Show(const std::vector<Ref<Sprite>>& pictures) {
  // Box ids count from 1 and pictures from 0, so box 3 takes pictures[2]. An id of 0, or one past
  // the list, makes at() throw.
  m_giftImage->SetSprite(pictures.at(static_cast<std::size_t>(giftBoxId - 1)).Get());
}

void DailyRewardGiftBoxUI::OnEnable() {
  // Without m_isCloseBox the picture is left alone, for SetBox to choose.
  if (m_isCloseBox) Show(m_giftBoxClose);
}

void DailyRewardGiftBoxUI::SetBox(int boxId) {
  giftBoxId = boxId;
  Show(m_giftBoxOpen);
}

void DailyRewardGiftBoxUI::ShakeAnimation(std::function<void()> onComplete) {
  constexpr int kVibrato = 5;
  const glm::vec3 degrees(0, 0, Random::Range(10, 20));
  tween::ShakeRotation(GetObject(), degrees, Random::Range(1.f, 1.5f), kVibrato)
      .OnComplete(std::move(onComplete));
}

// --- The boxes of a day ---

void DailyRewardsCollectUI::InitRewardsCollection(const std::string& setKey,
                                                  const std::vector<StoreReward>& groups) {
  // Stops at the shorter list: with 7 boxes and 3 groups the first 3 are switched on and the
  // others stay as they were.
  for (std::size_t i = 0; i < std::min(groups.size(), dailyRewardGiftBoxes.size()); ++i) {
    dailyRewardGiftBoxes[i]->reward_Id = groups[i].Key;
    dailyRewardGiftBoxes[i]->GetObject()->SetActive(true);
  }
  // Counts down until the key matches, so "rewardSet5" stops at 5. A key that matches none of 2 to
  // 7, such as "rewardSet9", ends as day 1.
  int day = 7;
  while (day > 1 && setKey != "rewardSet" + std::to_string(day)) --day;
  m_dayText->SetText("For Debug: DAY " + std::to_string(day));
  // Comes last, because switching the panel on starts the shaking through OnEnable, and the boxes
  // should be ready by then.
  GetObject()->SetActive(true);
}

// Works like a bag: filled with 0 to count - 1, shuffled, then emptied from the back, so a bag of
// 2, 0, 1 gives 1, 0, 2. The count is read only on a refill and must be above 0, as an empty
// vector has no back(). The last draw of one bag and the first of the next can be the same box.
int DailyRewardsCollectUI::GetRandomIndex(int count) {
  if (undrawn_.empty()) {
    undrawn_.resize(static_cast<std::size_t>(count));
    std::iota(undrawn_.begin(), undrawn_.end(), 0);
    Random::Shuffle(undrawn_);
  }
  const int index = undrawn_.back();
  undrawn_.pop_back();
  return index;
}

void DailyRewardsCollectUI::ShakeNext() {
  // Ends the chain of shakes once the panel is hidden; OnEnable starts it again.
  if (dailyRewardGiftBoxes.empty() || !IsActiveAndEnabled()) return;
  dailyRewardGiftBoxes[GetRandomIndex(static_cast<int>(dailyRewardGiftBoxes.size()))]->ShakeAnimation(
      [this] { ShakeNext(); });
}

void DailyRewardsCollectUI::HidePanelTrans(std::function<void(bool)> callback) {
  Get<PopupTransaction>()->DisablePanel(std::move(callback));
}

void DailyRewardsCollectUI::OnClickCloseButton() { Close(*this); }

// --- The opened box ---

void DailyRewardsCollectedUI::RewardCollected(int boxId, const std::vector<RewardType>& rewards) {
  m_doubleItButton->SetActive(false);
  m_rewardGiftBox->SetBox(boxId);
  for (const auto& [type, amount] : rewards)
    Object::Copy(m_rewardCurrencyPrefab.Get(), m_rewardPanel.Get())
        ->Get<RewardCurrencyPrefab>()
        ->InitShowCurrency(type, amount);
  GetObject()->SetActive(true);
  // Two separate payouts of the same amounts: the first is claimed right here, and second_ stays
  // open until a video pays it.
  Payout first = second_ = Payout(AmountsOf(rewards));
  Pay(first);
}

void DailyRewardsCollectedUI::Pay(Payout& payout) {
  if (!payout.Claim()) return;
  const auto [coins, diamonds] = payout.Paid();
  // An earlier run may still be showing. Its payout was claimed before it began, so only the show
  // is cut, and it can no longer switch the video button back on.
  StopRoutines();
  StartRoutine(Collect({CurrencyType::Coin, coins}, {CurrencyType::Diamond, diamonds}));
}

Routine DailyRewardsCollectedUI::Collect(MoneyUnderway coins, MoneyUnderway diamonds) {
  constexpr double kCelebration = 1.5;
  // Tells the two runs apart: second_ is still open while the first payout is shown, and claimed
  // once the video has paid.
  const bool isDoubleIt = !second_.IsOpen();
  co_await UntilTheVideoIsGone();
  m_particleSystemEffect->SetActive(true);
  co_await Seconds(kCelebration);
  m_particleSystemEffect->SetActive(false);
  m_doubleItButton->SetActive(!isDoubleIt);
  for (RewardCurrencyPrefab* row : m_rewardPanel->GetAllInChildren<RewardCurrencyPrefab>()) {
    if (row->GetRewardType == RewardType::Type::NONE) continue;
    if (isDoubleIt) row->UpdateCurrencyValue(2 * row->GetRewardAmount);
    const bool isCoin = row->GetRewardType == RewardType::Type::COIN;
    MoneyUnderway& rest = isCoin ? coins : diamonds;
    // No row carries more than is left of its currency: with 50 coins left, a row of 80 carries
    // 50. A negative amount carries 0.
    const int amount = std::clamp(row->GetRewardAmount, 0, rest.Left());
    rest.Arrive(amount);
    // Shared with the flight's callback, which may still come after this routine has been stopped.
    // Waiting for it makes the rows fly one after another.
    const auto hasArrived = std::make_shared<bool>();
    const auto onEnd = [hasArrived] { *hasArrived = true; };
    if (isCoin)
      m_currencyTransactionAnim_Coin->Carry({CurrencyType::Coin, amount}, row->GetObject(), nullptr, onEnd);
    else m_currencyTransactionAnim_Diamond->Carry({CurrencyType::Diamond, amount}, row->GetObject(), onEnd);
    while (!*hasArrived) co_await NextFrame();
  }
}

void DailyRewardsCollectedUI::OnClickDubleItButton() {
  LogInfo("watch video to double coins");
  WatchVideo(this, {.placement = Placements::DAILY_REWARD_ID, .pay = [this] { GiveDoubleCoins(); }});
}

void DailyRewardsCollectedUI::GiveDoubleCoins() {
  GameDatas::ManageNoAdByVideo();
  Pay(second_);
  m_doubleItButton->SetActive(false);
  m_rewardDoubledText->SetActive(true);
  const auto [coins, diamonds] = second_.Paid();
  // Counts both payments: entries of 50 coins paid 50 on opening and 50 now, so 100 is reported.
  QorvFireBaseEvents::RewardsByWatchVideo(Placements::DAILY_REWARD_ID, 0, 2 * coins, 2 * coins, 2 * diamonds,
                                          2, true);
}

void DailyRewardsCollectedUI::OnClickCloseButton() { Close(*this); }

// --- To look at them ---

void DailyGiftBoxesShow::OnStart() {
  const auto& sets = Resources::Table<RewardCollection>("RewardCollection").RewardSets;
  // One group for each set, so box 3 holds the plain entries of the third day, not another choice
  // for the same day.
  for (const RewardSet& set : sets) groups_.push_back({set.Key, set.Entries(false)});
  if (!sets.empty()) collect->InitRewardsCollection(sets.front().Key, groups_);
}

// The group is looked up only after the first panel has closed. The id must lie between 1 and the
// number of sets, or at() throws.
void DailyGiftBoxesShow::Open(int boxId) {
  collect->HidePanelTrans(
      [this, boxId](bool) { collected->RewardCollected(boxId, groups_.at(boxId - 1).Rewards); });
}
