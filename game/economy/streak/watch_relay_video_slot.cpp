/*
 * Shows one step of the streak and offers its video. InitWatchVideoSlot must come first, as it
 * sets the reward and the place that the pictures, the placement and the event depend on. SetState
 * then picks one of three looks and can be called again at each change. The slot pays nothing
 * itself: a watched video raises OnWatchedVideo with its place and reward, and the listener does
 * the rest.
 */
#include "game/economy/streak/watch_relay_video_slot.h"

#include <algorithm>

#include "engine/tween/objects.h"
#include "engine/ui/button.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/store.h"
#include "game/foundation/constants/placements.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT_DERIVED(WatchRelayVideoSlot, StoreSlot,
                  (sequenceText, claimButtonText, prize, watchButton, claimedIcon, cantClaimedIcon,
                   selectedOutline, transitionGraphic, currencyIcon, coinIcons, diamondIcons,
                   combinationIcons, diamondIcon2, selectionAnimationSpeed, selectionAnimationScale),
                  (OnClickBuyProduct))

void WatchRelayVideoSlot::InitWatchVideoSlot(const std::vector<Qorv::DailyRewards::RewardType>& relayData,
                                             int sequence) {
  reward_ = AmountsOf(relayData);
  _sequence = sequence;
  InitSlot();
}

CurrencyType WatchRelayVideoSlot::Currency() const {
  // No diamonds means coins, even for an empty reward; None stands for a reward that has both.
  if (reward_.diamonds == 0) return CurrencyType::Coin;
  return reward_.coins == 0 ? CurrencyType::Diamond : CurrencyType::None;
}

void WatchRelayVideoSlot::InitSlot() {
  sequenceText->SetText(std::to_string(_sequence + 1));
  prize->Show(reward_);
  const auto& icons = Currency() == CurrencyType::Coin      ? coinIcons
                      : Currency() == CurrencyType::Diamond ? diamondIcons
                                                            : combinationIcons;
  // With 3 pictures, place 1 takes index 1 and place 5 takes index 2, the last. Each list that is
  // used needs at least one picture.
  const auto& icon = icons.at(std::min(static_cast<std::size_t>(_sequence), icons.size() - 1));
  // The whole reward is compared, so one diamond with coins beside it keeps the combination
  // picture.
  currencyIcon->SetSprite((reward_ == Payout::Amounts{.diamonds = 1} ? diamondIcon2 : icon).Get());
}

void WatchRelayVideoSlot::SetState(RelayVideoPackState state) {
  using enum RelayVideoPackState;
  watchButton->GetObject()->SetActive(state != Claimed);
  // A step that cannot be claimed yet still shows its button, but the button takes no taps.
  watchButton->SetInteractable(state == ReadyToClaim);
  claimButtonText->SetKey(state == Claimed ? "claimedbutton" : "CLAIM");
  selectedOutline->SetActive(state == ReadyToClaim);
  claimedIcon->SetActive(state == Claimed);
  transitionGraphic->SetActive(state == Claimed);
  cantClaimedIcon->SetActive(state == CannotClaim);
  // The old pulse is endless and has to stop before the scale is reset, or it would go on changing
  // it. The reset also lets a new pulse start from full size.
  heartbeat_.Kill();
  GetObject()->SetLocalScale(glm::vec3(1));
  if (state == ReadyToClaim)
    heartbeat_ = tween::Scale(GetObject(), selectionAnimationScale, selectionAnimationSpeed)
                     .Ease(Ease::InOutSine)
                     .Endless(Loop::BackAndForth);
}

void WatchRelayVideoSlot::OnClickBuyProduct() {
  // Places count from 0, so 1 and 2 take the second and third placement; the first step and those
  // after the third share the first placement.
  const char* placement = _sequence == 1   ? Placements::RV_REWARD_RELAY_2
                          : _sequence == 2 ? Placements::RV_REWARD_RELAY_3
                                           : Placements::RV_REWARD_RELAY_1;
  if (WatchVideo(this, {.placement = placement, .pay = [this] { OnWatchedVideo.Raise(_sequence, reward_); }}))
    QorvFireBaseEvents::TapVideoButton(placement, Currency(), "reward_streak");
}
