/*
 * Keeps the picture of a hand in step with the body's skin and with what the figure holds. Each
 * late update looks for changed pictures among the things, and only then does Choose search the
 * table for a hold. A link made by Take can override that hold. The hand's own picture is looked
 * up again only when skin or hold changes, while colour, mask and order follow the body every
 * time.
 */
#include "game/character/hanging_hand.h"

#include <algorithm>

#include "engine/resources/resources.h"
#include "game/character/sprites.h"

using namespace engine;

COMPONENT(HangingHand, (side, body, things), ())

namespace {

const Hands& All() {
  static const Hands none;
  const auto* hands = Resources::Get<Hands>("Hands");
  return hands ? *hands : none;
}

}  // namespace

void HangingHand::Take(HangingHand* other) {
  takes_ = true;
  taken_ = other;
  if (other) other->taker_ = this;
}

void HangingHand::Choose() {
  hold_ = kOpen;
  held_ = nullptr;
  // The search does not stop at a match, so the last fitting row of the table wins.
  for (const HeldPicture& held : All().held)
    for (std::size_t i = 0; i < seen_.size(); ++i)
      if (seen_[i] && held.side == side && held.picture == seen_[i]->name) {
        hold_ = held.hold;
        held_ = things[i];
      }
}

void HangingHand::OnLateUpdate() {
  auto* hand = Get<SpriteRenderer>();
  seen_.resize(things.size());
  bool isNew = false;
  for (std::size_t i = 0; i < things.size(); ++i)
    if (things[i] && things[i]->sprite != seen_[i]) {
      seen_[i] = things[i]->sprite;
      isNew = true;
    }
  if (isNew) Choose();
  const bool takes = takes_ && IsFree() && (!taken_ || taken_->IsFree());
  const bool isTaken = taker_ && IsFree() && taker_->IsFree();
  // Both flags require that nothing is held, so a hand closed around a thing keeps its own hold.
  const std::string hold = takes ? "grip" : isTaken ? "taken" : hold_;
  if (body->sprite != skin_ || hold != shown_) {
    skin_ = body->sprite;
    shown_ = hold;
    // Cleared first: a skin with no picture for this hold shows no hand, not the previous one.
    hand->sprite = nullptr;
    for (const HandPicture& picture : All().hands)
      if (picture.side == side && picture.hold == hold && skin_ && picture.skin == skin_->name) {
        hand->sprite = Resources::Get<Sprite>(picture.sprite);
        GetObject()->SetLocalPosition({picture.place.x, picture.place.y, 0});
        GetObject()->SetLocalScale(glm::vec3(picture.place.z));
      }
  }
  hand->SetEnabled(body->IsEnabled());
  hand->color = body->color;
  hand->maskInteraction = body->maskInteraction;
  const int order = body->sortingOrder;
  // With the taker's body at 3, the taken hand gets 53 and the taker's grip 54, so the closed
  // fingers lie in front.
  if (isTaken) hand->sortingOrder = taker_->body->sortingOrder + kHeldOrder;
  else if (hold == kOpen) hand->sortingOrder = order;
  else hand->sortingOrder = std::max(order + kHeldOrder, held_ ? held_->sortingOrder : 0) + 1;
}
