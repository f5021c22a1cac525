// A box of the free gift is opened, and perhaps doubled.
#include <fmt/core.h>

#include "engine/core/random.h"
#include "engine/tween/tween.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/store.h"
#include "game/analytics/events/video_rewards.h"
#include "game/analytics/shared_values.h"
#include "game/economy/gifts/reward_interface.h"
#include "game/economy/gifts/reward_system.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/tunables.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"

using namespace engine;
using MyGame::CurrencyType;

namespace {

constexpr float kRattleTime = 0.5f;

// The place after this one, back to 0 past the end. With three entries 0 gives 1, 1 gives 2 and 2
// gives 0; a negative place, one beyond the list or an empty list gives 0 too. The cast keeps the
// subtraction signed: an empty list makes it -1, not a huge number.
int Next(int place, const std::vector<int>& list) {
  return place >= 0 && place < static_cast<int>(list.size()) - 1 ? place + 1 : 0;
}

}  // namespace

// Every claim begins the wait anew; the first one also moves both boxes on to their next amounts.
Payout RewardInterface::Gift(Payout::Amounts amounts, bool isDouble) {
  // Captured by value, because the callback runs at the claim, which can come long after this call
  // has returned.
  return Payout(amounts, [amounts, isDouble] {
    // For a box of 100 coins the first claim counts 100 and its double another 200.
    const int times = isDouble ? 2 : 1;
    Saved::CoinsEarnedForRewards += times * amounts.coins;
    Saved::DiamondsEarnedForRewards += times * amounts.diamonds;
    if (!isDouble) {
      // Only the stored places move here. offer_ keeps the amounts on show until ShowRewardScreen
      // reads the lists again.
      Saved::EndScreenCoinIndex = Next(Saved::EndScreenCoinIndex, Tunables::Rewards);
      Saved::EndScreenDiamondIndex = Next(Saved::EndScreenDiamondIndex, Tunables::VIPRewardDiamonds);
    }
    // ResetTimer ends with a save, so the counters and places are changed before it.
    RewardSystem::instance->ResetTimer();
  });
}

// --- Coins ---

void RewardInterface::FreeBoxOpened() {
  if (!box_.Claim()) return;
  const int coins = box_.Paid().coins;
  // Built from what was paid, and before Celebrate, which shows the button for the double only
  // while double_ is open.
  double_ = Gift(box_.Paid(), true);
  QorvFireBaseEvents::SelectGiftBox(QorvFireBaseEvents::CurrentMode(), "free_gift");
  QorvFireBaseEvents::TotalCoinsEarned("gift_box", coins);
  QorvFireBaseEvents::ClaimFreeGiftBox(QorvFireBaseEvents::CurrentMode(), coins, "claim");
  Celebrate(box_.Paid());
}

void RewardInterface::WatchVideoToDoubleCoins() {
  QorvFireBaseEvents::TapVideoButton(Placements::DOUBLE_BONUS_ID, "");
  QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE = "gift_box_double_coins";
  // The button serves two kinds of box, and which one it was is decided when the video pays, not
  // at the tap: an open double_ belongs to the free gift, a closed one leads to a box with an
  // amount of its own.
  WatchVideo(this, {.placement = Placements::DOUBLE_BONUS_ID,
                    .pay = [this] { double_.IsOpen() ? CoinsDoubled() : GiveDoubleCoins(); }});
}

void RewardInterface::CoinsDoubled() {
  // The factor has to match `times` in Gift: 100 coins are claimed as 200 here and counted as 200
  // there.
  double_.Claim(2);
  const int coins = double_.Paid().coins;
  QorvFireBaseEvents::TotalCoinsEarned("gift_box", coins);
  QorvFireBaseEvents::WatchRewaredVideoEndScreenGift(QorvFireBaseEvents::CurrentMode(), coins,
                                                     Placements::DOUBLE_BONUS_ID, true);
  QorvFireBaseEvents::ClaimFreeGiftBox(QorvFireBaseEvents::CurrentMode(), coins, "collect");
  Celebrate(double_.Paid());
}

// --- Diamonds ---

void RewardInterface::WatchVideoForVIPGift() {
  // The flag tells the two steps apart: box_ until the diamonds are won, double_ after that. If
  // the payout of the step is closed, no video starts and nothing is reported.
  if (!(isVIPButtonTapped ? double_ : box_).IsOpen()) return;
  const char* placement = isVIPButtonTapped ? Placements::VIP_DIAMOND_DOUBLE : Placements::VIP_DIAMOND;
  QorvFireBaseEvents::TapVideoButton(placement, "");
  if (!isVIPButtonTapped) QorvFireBaseEvents::SelectGiftBox(QorvFireBaseEvents::CurrentMode(), "vip_gift");
  QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE =
      isVIPButtonTapped ? "gift_box_double_vip_gift" : "gift_box_vip_gift";
  WatchVideo(this, {.placement = placement, .pay = [this] { VIPBoxOpened(); }});
}

void RewardInterface::VIPBoxOpened() {
  const bool isDouble = isVIPButtonTapped;
  Payout& gift = isDouble ? double_ : box_;
  // Asked again, since the tap lies a whole video back and the payout may have been closed
  // meanwhile.
  if (!gift.IsOpen()) return;
  // The open box_ holds the coins, so it is exchanged for one with diamonds before the claim. One
  // gift thus pays one of the two, not both.
  if (!isDouble) gift = Gift({.diamonds = offer_.diamonds}, false);  // in place of the coins
  gift.Claim(isDouble ? 2 : 1);
  QorvFireBaseEvents::WatchRewaredVideoEndScreenGift(
      QorvFireBaseEvents::CurrentMode(), gift.Paid().diamonds,
      isDouble ? Placements::VIP_DIAMOND_DOUBLE : Placements::VIP_DIAMOND, false);
  if (!isDouble) {
    // Set before Celebrate, which goes by it for the art, the button and the currency. From here
    // on the same video button asks for the double.
    isVIPButtonTapped = true;
    double_ = Gift(gift.Paid(), true);
    QorvFireBaseEvents::DisplayClaimReward("shown", QorvFireBaseEvents::CurrentMode(), gift.Paid().diamonds);
  }
  Celebrate(gift.Paid());
}

// --- The panel ---

void RewardInterface::ShowPrize(const Payout::Amounts& prize) {
  BoxWon->art = isVIPButtonTapped ? vipBox : coinBox;
  CoinsWonPanel->SetActive(true);
  BoxWon->Close();
  won->Show(prize);
  // The balance starts out blank. OpenAndTally fills it for a gift that was paid; a box with an
  // amount of its own leaves it so.
  total->Show({});
  // 2LL makes the product 64 bits wide: a prize of 1,500,000,000 shows 3,000,000,000 instead of
  // overflowing an int.
  m_DoublecoinText->SetText(std::to_string(2LL * prize.coins));
  m_VIP_DiamondDoubleText->SetText(std::to_string(2LL * prize.diamonds));
}

void RewardInterface::Celebrate(const Payout::Amounts& paid) {
  ShowPrize(paid);
  titleText->SetKey("wowtext");
  // Once the double itself is claimed, double_ is no longer open and neither button comes back, so
  // a gift is doubled at most once.
  m_doublecoinclaim->SetActive(double_.IsOpen() && !isVIPButtonTapped);
  m_vip_doublediamondclaim->SetActive(double_.IsOpen() && isVIPButtonTapped);
  // The tally of the box may still be running when its double is celebrated. Routine and tween
  // both end first, or a late step would move the new tally.
  celebration_.Stop();
  Tweens::Kill(this);
  // Filled before the routine starts, because OpenAndTally takes its currency and its sum from
  // here.
  tally_ = isVIPButtonTapped ? MoneyUnderway(CurrencyType::Diamond, paid.diamonds)
                             : MoneyUnderway(CurrencyType::Coin, paid.coins);
  celebration_ = StartRoutine(OpenAndTally());
}

// Holds the prize back from the balance on show until the box is open, then lets it land in steps.
// The tween runs the sum still underway down to 0, and each step lands the difference: with 100
// left, a step to 60 lands 40.
Routine RewardInterface::OpenAndTally() {
  const CurrencyType currency = tally_.Currency();
  const auto showLeft = [this, currency](int left) {
    tally_.Arrive(tally_.Left() - left);
    total->Show(Payout::Amounts::Of(currency, MoneyUnderway::Shown(currency)));
  };
  // The difference is 0 here, so nothing lands; this only draws the balance as it stands before
  // the prize.
  showLeft(tally_.Left());
  // The gift may come from a video, and the rattle should not play behind it.
  co_await UntilTheVideoIsGone();
  BoxWon->Rattle(kRattleTime);
  co_await Seconds(kRattleTime);
  BoxWon->Open();
  co_await Tween::To(this, tally_.Left(), 0,
                     currency == CurrencyType::Coin ? coinTallyTime : diamondTallyTime, showLeft);
  SoundManager::Instance().PlayOneShotSound(GameSoundType::CollectCoin);
}

void RewardInterface::CloseCoinsWonPanel() {
  celebration_.Stop();
  Tweens::Kill(this);
  tally_ = {};
  double_ = {};
  // The exchange clears the flag, so the next gift starts with box_ again and OnDisable does not
  // report the same closing twice.
  if (std::exchange(isVIPButtonTapped, false))
    QorvFireBaseEvents::DisplayClaimReward("close", QorvFireBaseEvents::CurrentMode(), 0);
  CoinsWonPanel->SetActive(false);
  ShowRewardScreen();
}

// --- Boxes with an amount of their own ---

void RewardInterface::RewardBoxOpened(int coins) {
  // Kept for GiveDoubleCoins, which has no payout to ask for the amount.
  _coinsWon = coins;
  ShowPrize({.coins = coins});
  titleText->SetKey(fmt::format("giftbox_header_{}", Random::Range(1, 4)));
  // Unlike in Celebrate, double_ has no say here: these boxes never fill it.
  m_doublecoinclaim->SetActive(true);
  m_vip_doublediamondclaim->SetActive(false);
}

void RewardInterface::GiveDoubleCoins() {
  GameDatas::ManageNoAdByVideo();
  QorvFireBaseEvents::TotalCoinsEarned("gift_box_double", 2 * _coinsWon);
}
