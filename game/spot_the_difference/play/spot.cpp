/*
 * Swaps a marker's hint for sparks and draws its ring by filling the image from 0 to 1 in 0.3
 * seconds.
 */
#include "game/spot_the_difference/play/spot.h"

#include "engine/tween/interface.h"

namespace QorvPlugin::STD {

COMPONENT(Spot, (circleImage, hintEffectImage, sparkEfffect, area), ())

void Spot::ShowFound() {
  hintEffectImage->SetActive(false);
  sparkEfffect->SetActive(true);
  // IsSpotted() reads this flag, so the spot counts as found before the ring is complete.
  circleImage->GetObject()->SetActive(true);
  circleImage->SetFill(0);
  engine::tween::Fill(circleImage.Get(), 1, 0.3f);
}

}  // namespace QorvPlugin::STD
