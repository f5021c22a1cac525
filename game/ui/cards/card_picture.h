#pragma once
// The thumbnail on a card, in a window with round corners. It cuts its own triangles, so that a tray full of
// them needs no masks and is drawn at once.
#include "engine/ui/graphic.h"

class CardPicture final : public engine::Graphic {
 public:
  COMPONENT_TYPE(CardPicture)
  struct Framing {
    bool covers = false;  // the window is filled and the picture cut; otherwise all of it is seen
    float scale = 1;
    float top = 0, bottom = 0;  // room that it leaves free, in interface units
  };

  engine::Sprite* GetSprite() const { return sprite_.Get(); }
  void SetSprite(engine::Sprite* sprite);
  void SetFraming(const Framing& framing);

 private:
  void Build(engine::Mesh& mesh) override;
  engine::Box PlaceOf(const engine::Sprite& sprite) const;

  engine::Ref<engine::Sprite> sprite_;
  engine::Length radius_ = 0;
  Framing framing_;
};
