#pragma once
// A hand that hangs at the side. It is a picture of its own, in the tone of the skin: open, or closed around what the
// figure holds, which then lies between it and the palm. Two such hands can hold each other.
#include <string>
#include <vector>

#include "engine/render/sprite_renderer.h"
#include "game/gamedata/items/outfit_datas.h"

// The resource "Hands".
struct HandPicture {
  std::string skin, side, hold;  // "skintone_4@open"; "L" or "R" of the picture; "open", "grip" ...
  std::string sprite;
  ItemCoordinate place;
};
DESCRIBE(HandPicture, skin, side, hold, sprite, place)

struct HeldPicture {
  std::string picture, side, hold;  // which hand closes around it, and how
};
DESCRIBE(HeldPicture, picture, side, hold)

struct Hands {
  std::vector<HandPicture> hands;
  std::vector<HeldPicture> held;
};
DESCRIBE(Hands, hands, held)

class HangingHand : public engine::Component {
 public:
  COMPONENT_TYPE(HangingHand)
  // In front of the palm and of all clothes, and behind the closed fingers: what is held.
  static constexpr int kHeldOrder = 50;

  std::string side = "L";
  engine::Ref<engine::SpriteRenderer> body;                 // whose skin it has
  std::vector<engine::Ref<engine::SpriteRenderer>> things;  // the layers of what it may hold

  // Closes around the hand of somebody who stands mirrored beside this one, while both hold nothing else; null for a
  // hand that is part of a picture.
  void Take(HangingHand* other);
  bool IsFree() const { return !held_; }
  void OnLateUpdate() override;

 private:
  void Choose();

  static constexpr const char* kOpen = "open";
  std::string hold_ = kOpen;                       // how it holds what is worn
  engine::Ref<engine::SpriteRenderer> held_;       // the layer of that
  std::vector<engine::Ref<engine::Sprite>> seen_;  // the pictures of the things for which that was found
  bool takes_ = false;
  engine::Ref<HangingHand> taken_, taker_;  // the hand that it holds, and the one that holds it
  engine::Ref<engine::Sprite> skin_;        // the skin and the hold that it shows
  std::string shown_;
};
