#pragma once
// A box that rattles, throws off its lid and lets its prize rise in light and confetti.
#include "engine/ui/image.h"

// The pictures of one kind of box.
struct GiftBoxArt {
  engine::Ref<engine::Sprite> closed, open, lid;
};
DESCRIBE(GiftBoxArt, closed, open, lid)

class GiftOpening : public engine::Component {
 public:
  COMPONENT_TYPE(GiftOpening)
  GiftBoxArt art;
  engine::Ref<engine::Image> box, lid;
  engine::Ref<engine::Object> opened;  // lid, prize and effects: they play whenever it is shown

  void Close();
  void Rattle(float seconds);
  void Open();

  void OnEnable() override { Close(); }

 private:
  void Settle();
};
