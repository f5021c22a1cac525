/*
 * Chooses the picture of one limb to suit the body's skin and what is worn. Each late update notes
 * the pictures on the watched layers, and a change among them makes Choose look up the shape anew.
 * Two limbs linked by Take can override it with a grip and its counterpart. The result is shown
 * with the visibility, colour and mask of the body.
 */
#include "game/character/limb.h"

#include <algorithm>

#include "engine/resources/resources.h"
#include "game/character/sprites.h"

using namespace engine;

COMPONENT(Limb, (limb, body, things), ())

namespace {

const Limbs& All() { return Resources::Table<Limbs>("Limbs"); }

}  // namespace

void Limb::ReadAhead(const std::string& skin) {
  // Called for the loading alone; the picture that comes back is not used here.
  for (const LimbPicture& one : All().limbs)
    if ((one.shape == kOpen || one.shape == kRaised) && one.IsOf(skin)) Resources::Get<Sprite>(one.sprite);
}

void Limb::Take(Limb* other) {
  takes_ = true;
  taken_ = other;
  if (other) other->taker_ = this;
}

void Limb::Choose() {
  shape_ = kOpen;
  worn_ = nullptr;
  // Rows are tried to the end, so where several fit, the last one decides both shape and layer.
  for (const WornPicture& worn : All().worn)
    for (std::size_t i = 0; i < seen_.size(); ++i)
      if (seen_[i] && worn.limb == limb && worn.picture == seen_[i]->name) {
        shape_ = worn.shape;
        worn_ = things[i];
      }
}

void Limb::OnLateUpdate() {
  auto* picture = Get<SpriteRenderer>();
  seen_.resize(things.size());
  bool isNew = false;
  for (std::size_t i = 0; i < things.size(); ++i) {
    // A layer that is switched off counts as empty, so the limb opens again even though the layer
    // still has its picture.
    const Ref<Sprite> seen = things[i] && things[i]->IsActiveAndEnabled() ? things[i]->sprite : nullptr;
    if (seen == seen_[i]) continue;
    seen_[i] = seen;
    isNew = true;
  }
  if (isNew) Choose();
  // Both ends ask whether the two limbs are free, so picking up a thing on either side ends the
  // grip on both. A null partner counts as free.
  const bool takes = takes_ && IsFree() && (!taken_ || taken_->IsFree());
  const bool isTaken = taker_ && IsFree() && taker_->IsFree();
  const std::string shape = takes ? "grip" : isTaken ? "taken" : shape_;
  if (body->sprite != skin_ || shape != shown_) {
    skin_ = body->sprite;
    shown_ = shape;
    picture->sprite = nullptr;
    for (const LimbPicture& one : All().limbs)
      if (one.limb == limb && one.shape == shape && skin_ && one.IsOf(skin_->name)) {
        picture->sprite = Resources::Get<Sprite>(one.sprite);
        GetObject()->SetLocalPosition({one.place.x, one.place.y, 0});
        GetObject()->SetLocalScale(glm::vec3(one.place.z));
      }
  }
  picture->SetEnabled(body->IsEnabled());
  picture->color = body->color;
  picture->maskInteraction = body->maskInteraction;
  const int order = body->sortingOrder;
  // Feet stay at the body's order in any shape unless taken. Another closed limb goes above what
  // it holds: a worn layer at 70, if higher than the body's order plus kHeldOrder, gives 71.
  if (isTaken) picture->sortingOrder = taker_->body->sortingOrder + kHeldOrder;
  else if (shape == kOpen || limb == kFeet) picture->sortingOrder = order;
  else picture->sortingOrder = std::max(order + kHeldOrder, worn_ ? worn_->sortingOrder : 0) + 1;
}
