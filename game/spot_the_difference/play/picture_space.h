#pragma once
// Between the places of a level and an element that shows one of its pictures, in any size.
#include "engine/ui/canvas.h"
#include "game/spot_the_difference/levels/levels_config.h"

namespace QorvPlugin::STD {

// The place under a point of the screen.
inline glm::vec2 PlaceAt(const engine::Rect& picture, glm::vec2 screen) {
  const glm::vec2 local = picture.ToLocal(picture.GetCanvas()->FromScreen(screen));
  return (local - picture.Area().Center()) / picture.Size() * kPictureSize;
}

// Lays a child of the picture over a spot.
inline void Cover(engine::Object* marker, const SpotInfo& spot) {
  engine::Rect& rect = *marker->GetRect();
  rect.SetAnchors((spot.position - spot.scale / 2.f) / kPictureSize + 0.5f,
                  (spot.position + spot.scale / 2.f) / kPictureSize + 0.5f);
  rect.SetOffsetMin({0, 0});
  rect.SetOffsetMax({0, 0});
}

}  // namespace QorvPlugin::STD
