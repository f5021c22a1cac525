/*
 * Pays the level's reward, either plain or multiplied. OfferReward opens payout_ for the plain
 * total and fixes the factor; the claim button, a watched video or the settings then claim it. The
 * first two meet in RewardMultiplyAnimation, which swaps the payout for the offered one, shows
 * what was paid and turns the page. A payout that is no longer open turns them away.
 */
#include "engine/tween/objects.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/store.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/reward_tables.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/results/screen/end_screen_ui.h"
#include "game/results/screen/score_handler.h"
#include "game/results/show.h"
#include "game/results/stars.h"
#include "game/ui/flights/currency_transaction_anim_tqx.h"

using namespace engine;
using MyGame::CurrencyType;

// Needs reward_ to be set. The factor is taken once and kept in rewardSequenceCount, so that
// texts, reports and claim agree on it.
void ScoreHandlerScript::OfferReward() {
  MakePayout(reward_.Total());
  rewardSequenceCount = TakeRewardMultiplier();
  ShowMultiplierTexts();
  HandleDisplayedRewardMultiplier("shown");
}

// The pending sums to take off are those of reward_ at the time of the call, not those of the
// argument. If the level brought 50 coins and a surprise pays 200, the callback takes 50 off
// PendingReward.
void ScoreHandlerScript::MakePayout(Payout::Amounts amounts) {
  payout_ = Payout(amounts, [pending = reward_.Total()] {
    Saved::PendingReward += -pending.coins;
    Saved::PendingDiamonds += -pending.diamonds;
  });
}

// Runs again after each change of language, so it works from the present state alone. A factor of
// 2 reads as doubled, one of 3 as tripled.
void ScoreHandlerScript::ShowMultiplierTexts() {
  const bool isSurprise = QorvPlayerState::CanShowSurpriseGift();
  m_multiplyRewardsText->SetText(isSurprise
                                     ? TextLocalization::GetText("special_reward")
                                     : Translated("get_x_rewards", fmt::format("{}x", rewardSequenceCount)));
  m_rewardsClaimedText->SetKey(isSurprise ? "special_reward_claimed" : "rewards_claimed");
  m_rewardMultiplyText->SetKey(rewardSequenceCount > 2 ? "reward_tripled" : "reward_doubled");
}

// A surprise replaces the base with a bounty that depends on the stars and keeps the bonus. Its
// factor is 1, so the surprise is not multiplied on top.
std::pair<LevelReward, int> ScoreHandlerScript::MultipliedOffer() const {
  if (!QorvPlayerState::CanShowSurpriseGift()) return {reward_, rewardSequenceCount};
  const auto& surprises = Qorv::EndScreenSurpriseRewardManager::EndScreenSurpriseRewardCollectionData();
  return {{WinningBounty(surprises.EndScreenSurpriseReward, LevelStars(outcome_.score)), reward_.bonus}, 1};
}

// Counts the base reward without the bonus: 50 coins with a factor of 3 are reported as 150.
void ScoreHandlerScript::HandleDisplayedRewardMultiplier(std::string_view action) const {
  const int coins = reward_.base.coins * rewardSequenceCount;
  QorvFireBaseEvents::RewardMultiplier(MultiplierPlacement(outcome_.mode), 0, coins, coins,
                                       reward_.base.diamonds * rewardSequenceCount, action,
                                       rewardSequenceCount);
}

bool ScoreHandlerScript::AutoDoubleCoins() { return RewardMultiplyAnimation(true); }

void ScoreHandlerScript::doubleCoins() {
  // The payout is asked first, so a reward that is already claimed does not even lead to the
  // network check.
  if (!payout_.IsOpen() ||
      !NetworkChecks::NetworkAvailable(GameScreen::levelend, EventTriggerSource::levelend_freegift, true))
    return;
  HandleDisplayedRewardMultiplier("tap");
  GAHelper::UserProperty("double_coin", ++Saved::DoubleCoinCounter);
  QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE = "endscreen_double_coins";
  // The video pays later, and by then the reward may have been claimed another way; that is why
  // RewardMultiplyAnimation asks for an open payout again.
  WatchVideo(this, {.placement = MultiplierPlacement(outcome_.mode), .pay = [this] {
                      GameDatas::ManageNoAdByVideo();
                      RewardMultiplyAnimation(false);
                    }});
}

// Answers false when there is nothing left to claim, and then changes nothing; the claim button
// goes by this and reports no tap.
bool ScoreHandlerScript::RewardMultiplyAnimation(bool isAutomatic) {
  if (!payout_.IsOpen()) return false;
  const auto [offer, times] = MultipliedOffer();
  MakePayout(offer.Total());
  payout_.Claim(times);
  // Has to wait until MakePayout has read the old reward_ for the pending sums.
  reward_ = offer;
  isFromAutoDouble = isAutomatic;
  pages->isDoubleCoinsActive = true;
  ReportMultipliedReward(reward_.base, times, false);

  ShowPaid();
  // A surprise comes with a factor of 1 and must not be labelled as doubled.
  if (times > 1) m_rewardMultiplyText->GetObject()->Parent()->SetActive(true);
  if (reward_.bonus != Payout::Amounts()) UpdateRewardPanel();
  Object* button = pages->claimAutoDoubleButton->GetObject();
  m_diamondCurrencyTransactionAnim->Carry({CurrencyType::Diamond, payout_.Paid().diamonds}, button);
  m_coinCurrencyTransactionAnim->Carry({CurrencyType::Coin, payout_.Paid().coins}, button);
  // The page turns while the coins fly, and whatever becomes of them.
  tween::Scale(pages->claimAutoDoubleObject.Get(), 0, 0.2f).Delay(0.5f).Ease(Ease::InBack).OnComplete([this] {
    pages->ActivateEndScreenUI();
  });
  return true;
}

// Claims the payout as it stands, without a factor, and does not turn the page.
void ScoreHandlerScript::ClaimFromSettings() {
  if (payout_.Claim()) ShowPaid();
}

void ScoreHandlerScript::ShowPaid() {
  for (auto [label, amount] : {std::pair(m_coinRewardText.Get(), payout_.Paid().coins),
                               std::pair(m_diamondRewardText.Get(), payout_.Paid().diamonds)}) {
    // A tally that is still counting would write its own number over the paid amount.
    Tweens::Kill(label);
    label->SetText(std::to_string(amount));
    tween::PunchScale(label->GetObject(), glm::vec3(0.3f), 0.4f, 4);
  }
}

void ScoreHandlerScript::UpdateRewardPanel() {
  m_imageBonusContainer->SetActive(false);
  m_winningBonusClaimedContainer->SetActive(true);
}
