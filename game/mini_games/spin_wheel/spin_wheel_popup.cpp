/*
 * Builds the wheel from a remote or built-in table and passes signals between the wheel, its lock
 * and the reward panel. The unlock event readies the wheel and shows the tutorial, the start of a
 * spin hides it, and the selected reward goes to the panel. Meanwhile OnUpdate watches the wheel's
 * angle to move the needle and play the ticks. SpinWheelUIHandler follows the same lock from
 * elsewhere through the EventBroker.
 */
#include "game/mini_games/spin_wheel/spin_wheel_popup.h"

#include <cmath>

#include "engine/resources/resources.h"
#include "engine/tween/objects.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/library/event_broker.h"
#include "game/foundation/scenes/back_button.h"
#include "game/mini_games/game_sound.h"
#include "game/persistence/saved.h"

using namespace engine;
using MyGame::CurrencyType;
using Qorv::Events::EventBroker;
using Qorv::Reward::RewardCollectionSO;

COMPONENT(SpinWheelPopup,
          (wheelController, rewardHandler, tapTutorial, needle, tickSFX, rewardCollection, otherSectorColor),
          ())
COMPONENT(SpinWheelUIHandler, (tapPointer), ())

namespace {

// A remote table replaces the built-in one, unless no wheel can be made of it.
void CreateWheel(Qorv::SpinWheel::SpinWheelController& wheel, const std::string& builtIn) {
  const auto takeRemote = [&] {
    RewardCollectionSO remote;
    remote.Init(Tunables::SpinWheelRewardData);
    // An empty table is treated like one that cannot be used: the throw makes Guard report
    // failure, and the built-in table is taken.
    if (remote.rewards.empty()) throw std::runtime_error("there are no rewards");
    wheel.CreateWheelWithData(remote);
  };
  if (Tunables::SpinWheelRewardData.empty() || !Guard("spin_wheel_reward_data", takeRemote))
    wheel.CreateWheelWithData(Resources::Table<RewardCollectionSO>(builtIn));
}

}  // namespace

void SpinWheelPopup::OnCreate() {
  CreateWheel(*wheelController, rewardCollection);
  for (auto* sector : wheelController->sectorParent->GetAllInChildren<Qorv::SpinWheel::Sector>()) {
    // The sectors have to exist by now, so CreateWheel comes first. Indices 0, 2, 4 keep their
    // colour and 1, 3, 5 get the other; the final count is what OnUpdate divides the circle by.
    if (sectors_++ % 2) sector->normalColor = otherSectorColor;
    sector->Reset();
  }
  // The setting is read once here, so a later change does not reach these two sounds until the
  // popup is created again.
  if (!Saved::IsSoundOn) wheelController->spinSFX = wheelController->winSFX = nullptr;

  wheelController->OnSpinStartedEvent.Add(this, [this] { ShowTutorial(false); });
  wheelController->OnRewardSelectedEvent.Add(this, [this](const std::string&, const auto& reward) {
    // Item 0 pays coins, and every other id pays diamonds.
    rewardHandler->Win(reward.itemId == 0 ? CurrencyType::Coin : CurrencyType::Diamond, reward.count);
    rewardHandler->Show();
  });
  EventBroker::AddListener(SpinWheelStatusHandler::spinWheelUnlockedEvent, this, &SpinWheelPopup::OnUnlocked);
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    rewardHandler->OnDeviceBack();
    return true;
  });
}

void SpinWheelPopup::OnUnlocked() {
  // The last round's reward panel has to go before the wheel is offered again.
  rewardHandler->Hide();
  wheelController->Unlock();
  sectorUnderNeedle_ = 0;
  ShowTutorial(true);
}

void SpinWheelPopup::ShowTutorial(bool isShown) {
  tapTutorial->SetActive(isShown);
  RunState::isMiniGamePlayScreen = isShown;
}

void SpinWheelPopup::OnUpdate() {
  const float turns = wheelController->spinWheel->LocalRotation().z / 360;
  // Rounding puts the change halfway between two sector positions. With 8 sectors of 45 degrees,
  // 22 degrees gives 0.49 and sector 0, while 23 gives 0.51 and sector 1.
  const int sector = static_cast<int>(std::lround(turns * static_cast<float>(sectors_)));
  // Stores the new sector and compares the old one in a single step. A wheel that passes several
  // sectors within one frame ticks once.
  if (std::exchange(sectorUnderNeedle_, sector) == sector) return;
  PlayGameSound(tickSFX.Get());
  // The needle may still be swinging back from the last sector; that tween has to end, or it would
  // go on turning the needle against the new flick.
  Tweens::Kill(needle.Get());
  needle->SetLocalRotation({0, 0, wheelController->isClockwise ? 24 : -24});
  tween::RotateZ(needle.Get(), 0, 0.2f);
}

void SpinWheelUIHandler::OnCreate() {
  // Listening begins in OnCreate because a GameLock first announces its state from OnStart, and a
  // game that is already free is announced there.
  EventBroker::AddListener(SpinWheelStatusHandler::spinWheelUnlockedEvent, this,
                           &SpinWheelUIHandler::OnUnlocked);
  EventBroker::AddListener(SpinWheelStatusHandler::spinWheelRewardedEvent, this,
                           &SpinWheelUIHandler::OnRewarded);
}
