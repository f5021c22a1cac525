#pragma once
// A hand that hangs at the side, or both feet. It is a picture of its own, in the tone of the skin, and takes the shape
// that goes with what the figure wears there. A hand is open, or closed around a thing, which then lies between it and
// the palm; two such hands can hold each other. Bare feet stand on the ground, and are raised in heels. A figure's first
// limb is its left hand.
#include <algorithm>
#include <string>
#include <vector>

#include "engine/render/sprite_renderer.h"
#include "game/gamedata/items/outfit_datas.h"

// The resource "Limbs".
struct LimbPicture {
  std::vector<std::string> skins;  // that share it: "skintone_4@open" ...
  std::string limb;                // "L" or "R" of the picture, or "feet"
  std::string shape;               // "open", "grip", "raised" ...
  std::string sprite;
  ItemCoordinate place;

  bool IsOf(const std::string& skin) const { return std::ranges::count(skins, skin) > 0; }
};
DESCRIBE(LimbPicture, skins, limb, shape, sprite, place)

struct WornPicture {
  std::string picture, limb, shape;  // which limb takes which shape for it
};
DESCRIBE(WornPicture, picture, limb, shape)

struct Limbs {
  std::vector<LimbPicture> limbs;
  std::vector<WornPicture> worn;
};
DESCRIBE(Limbs, limbs, worn)

class Limb : public engine::Component {
 public:
  COMPONENT_TYPE(Limb)
  // In front of the palm and of all clothes, and behind the closed fingers: what is held.
  static constexpr int kHeldOrder = 50;

  std::string limb = "L";
  engine::Ref<engine::SpriteRenderer> body;                 // whose skin it has
  std::vector<engine::Ref<engine::SpriteRenderer>> things;  // the layers of what it may hold or wear

  // Begins to decode the limbs of a skin that is on its way: whoever shows it waits for them less.
  static void ReadAhead(const std::string& skin);

  // Closes around the hand of somebody who stands mirrored beside this one, while both hold nothing else; null for a
  // hand that is part of a picture.
  void Take(Limb* other);
  bool IsFree() const { return !worn_; }
  void OnLateUpdate() override;

 private:
  void Choose();

  static constexpr const char *kOpen = "open", *kRaised = "raised", *kFeet = "feet";
  std::string shape_ = kOpen;                      // for what is worn
  engine::Ref<engine::SpriteRenderer> worn_;       // the layer of that
  std::vector<engine::Ref<engine::Sprite>> seen_;  // the pictures of the things for which that was found
  bool takes_ = false;
  engine::Ref<Limb> taken_, taker_;   // the hand that it holds, and the one that holds it
  engine::Ref<engine::Sprite> skin_;  // the skin and the shape that it shows
  std::string shown_;
};
