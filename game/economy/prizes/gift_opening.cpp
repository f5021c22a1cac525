/*
 * Puts a box into its closed, rattling or open state. Each state begins with Settle, so one may
 * interrupt another, and the caller decides when Open follows Rattle.
 */
#include "game/economy/prizes/gift_opening.h"

#include "engine/tween/objects.h"
#include "game/services/sound/sound_manager.h"

using namespace engine;

COMPONENT(GiftOpening, (art, box, lid, opened), ())

void GiftOpening::Settle() {
  // Killed first, or a running tween would overwrite the rotation and scale set below.
  Tweens::Kill(box->GetObject());
  box->GetObject()->SetLocalRotation({0, 0, 0});
  box->GetObject()->SetLocalScale(glm::vec3(1));
  opened->SetActive(false);
}

void GiftOpening::Close() {
  Settle();
  box->SetSprite(art.closed.Get());
}

void GiftOpening::Rattle(float seconds) {
  Close();
  tween::PunchRotation(box->GetObject(), {0, 0, 12}, seconds, 16);
  tween::Scale(box->GetObject(), {1.12f, 0.88f, 1}, seconds).Ease(Ease::InQuad);  // it gathers its strength
}

void GiftOpening::Open() {
  // This hides the opened part, so that showing it below starts its effects again even on a box
  // already open.
  Settle();
  box->SetSprite(art.open.Get());
  lid->SetSprite(art.lid.Get());
  opened->SetActive(true);
  tween::PunchScale(box->GetObject(), {-0.1f, 0.16f, 0}, 0.5f, 6);
  SoundManager::Instance().PlayOneShotSound(GameSoundType::CollectStar);
}
