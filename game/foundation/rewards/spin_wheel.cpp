/*
 * Builds a wheel from a list of rewards and turns it to one that is drawn beforehand, so the
 * motion only shows a result already fixed. CreateWheelWithData and Unlock have to come before
 * Collect, which starts a spin and locks the wheel. OnUpdate then turns it frame by frame until
 * Stop marks the sector and raises OnRewardSelectedEvent. The wheel stays locked and turned until
 * the next Unlock puts it back.
 */
#include "game/foundation/rewards/spin_wheel.h"

#include <algorithm>

#include "engine/audio/sound_source.h"
#include "engine/object/children.h"
#include "engine/resources/resources.h"
#include "engine/time/clock.h"

using namespace engine;

namespace Qorv::SpinWheel {

COMPONENT(Sector, (normalColor, selectedColor, container, icon, count), ())
COMPONENT(SpinWheelController,
          (itemConfig, spinCount, speed, speedCurve, isClockwise, wheelContainer, spinWheel, sectorPrefab,
           sectorParent, dividerPrefab, dividerParent, winVFXParent, spinButton, spinSFX, winSFX),
          (Collect))

// Degrees that count as arrived.
static constexpr float kNear = 0.05f;

// Drops one full turn when the last part is 180 degrees or more, so the whole stays within half a
// turn of fullTurns. With 8 sectors and 3 turns, index 2 gives 1080 + 90 = 1170 anticlockwise, and
// 720 + 270 = 990 clockwise. There must be at least one sector, and fullTurns below 1 can give 0
// or less, which OnUpdate takes for a wheel at rest.
int DegreesToSpin(int index, int sectors, int fullTurns, bool isClockwise) {
  int angle = (isClockwise ? sectors - index : index) * (360 / sectors);
  return (angle < 180 ? fullTurns : fullTurns - 1) * 360 + angle;
}

void Sector::Reset() { Get<Image>()->SetColor(normalColor); }
void Sector::Select() { Get<Image>()->SetColor(selectedColor); }

void Sector::SetSize(int degrees) {
  Get<Image>()->SetFill(static_cast<float>(degrees) / 360);
  float half = static_cast<float>(degrees) / 2;
  // Works from the present rotation, so the slice must be placed first and sized once. At 45
  // degrees it goes back by 22.5, and the container goes forward by as much to stay on its middle.
  GetObject()->SetLocalRotation(GetObject()->LocalRotation() - glm::vec3(0, 0, half));
  container->SetLocalRotation({0, 0, half});
}

const Item::ItemConfigSO& SpinWheelController::Items() const {
  return Resources::Table<Item::ItemConfigSO>(itemConfig);
}

void SpinWheelController::CreateWheelWithData(const Reward::RewardCollectionSO& collection) {
  rewards = collection.rewards;
  sectorAngle = rewards.empty() ? 0 : 360 / static_cast<int>(rewards.size());
  // Clears an earlier wheel. The prefabs must lie elsewhere, or they would go with it.
  for (Object* parent : {sectorParent.Get(), dividerParent.Get()})
    if (parent) DestroyChildren(*parent);
  for (std::size_t i = 0; i < rewards.size(); ++i) {
    float turned = static_cast<float>(sectorAngle) * static_cast<float>(i);
    Object* made = Object::Copy(sectorPrefab.Get(), sectorParent.Get());
    made->SetActive(true);
    made->SetLocalRotation({0, 0, -turned});
    auto* sector = made->Get<Sector>();
    sector->SetSize(sectorAngle);
    sector->icon->SetSprite(Resources::Get<Sprite>(Items().GetIcon(rewards[i].itemId, rewards[i].iconId)));
    sector->count->SetText(std::to_string(rewards[i].count));
    sector->Reset();
    if (!dividerParent) continue;
    Object* divider = Object::Copy(dividerPrefab.Get(), dividerParent.Get());
    divider->SetActive(true);
    // Dividers stand on the edges: with 45 degrees the first sector spans -22.5 to 22.5, and the
    // first two dividers are at just these angles.
    divider->SetLocalRotation({0, 0, turned - static_cast<float>(sectorAngle) / 2});
  }
  wheelContainer->SetActive(true);
}

void SpinWheelController::Lock() {
  if (!std::exchange(spinEnabled, false)) return;
  if (spinButton) spinButton->SetInteractable(false);
}

void SpinWheelController::Unlock() {
  // Unlocking twice does not reset the wheel again.
  if (std::exchange(spinEnabled, true)) return;
  if (spinButton) spinButton->SetInteractable(true);
  Reset();
}

void SpinWheelController::Collect() {
  // An empty list would leave nothing to draw and make DegreesToSpin divide by 0.
  if (spinEnabled && !rewards.empty()) Spin();
}

void SpinWheelController::Play(SoundClip* sound) {
  if (sound) GetObject()->GetOrAdd<SoundSource>()->PlayOnce(sound);
}

void SpinWheelController::Spin() {
  Play(spinSFX.Get());
  rewardIndex = rewardBrain(rewards);
  // A copy, known from the start of the spin. A place outside the list, from a brain of one's own,
  // throws here before anything moves.
  giftedReward = rewards.at(static_cast<std::size_t>(rewardIndex));
  targetRotation = static_cast<float>(
      DegreesToSpin(rewardIndex, static_cast<int>(rewards.size()), spinCount, isClockwise));
  currentRotation = 0;
  // Locked before the event is raised, so a listener cannot start a second spin.
  Lock();
  canReset = true;
  OnSpinStartedEvent.Raise();
}

void SpinWheelController::OnUpdate() {
  if (targetRotation <= 0) return;
  // The curve is read at the share already turned: with the defaults a spin starts at 0.3 * 216 =
  // 64.8 degrees a second.
  float wanted =
      Time::RealDelta() * speedCurve.At(currentRotation / targetRotation) * static_cast<float>(speed);
  // A long frame must not carry the wheel past the sector that it pays.
  float step = std::min(wanted, targetRotation - currentRotation);
  currentRotation += step;
  spinWheel->SetLocalRotation(spinWheel->LocalRotation() + glm::vec3(0, 0, isClockwise ? -step : step));
  if (targetRotation - currentRotation <= kNear) Stop();
}

void SpinWheelController::Stop() {
  // A target of 0 is what ends the turning in OnUpdate.
  targetRotation = currentRotation = 0;
  SectorAt(rewardIndex)->Select();
  Play(winSFX.Get());
  if (winVFXParent) winVFXParent->SetActive(true);
  // Comes last, so a listener may unlock the wheel at once and its reset is not undone here.
  OnRewardSelectedEvent.Raise(FeatureName(), giftedReward);
}

void SpinWheelController::Reset() {
  // Only a wheel that has spun has something to put back; before that there may be no sectors yet.
  if (!std::exchange(canReset, false)) return;
  targetRotation = currentRotation = 0;
  spinWheel->SetLocalRotation({0, 0, 0});
  if (winVFXParent) winVFXParent->SetActive(false);
  SectorAt(rewardIndex)->Reset();
}

// Relies on the sectors being the only children of sectorParent, in the order of the rewards.
Sector* SpinWheelController::SectorAt(int index) const {
  return sectorParent->Children()[static_cast<std::size_t>(index)]->Get<Sector>();
}

const std::string& SpinWheelController::GetRewardIcon() const {
  return Items().GetIcon(giftedReward.itemId, giftedReward.iconId);
}

}  // namespace Qorv::SpinWheel
