#pragma once
// Small steps with a layer that every kind of figure takes. All of them bear a layer that is absent.
#include <string>

#include "engine/render/sprite_renderer.h"
#include "game/foundation/vocabulary.h"

struct OutfitInfo;

inline bool HasSprite(const engine::Ref<engine::SpriteRenderer>& layer) { return layer && layer->sprite; }
// The id of the item that a picture shows, in whatever pose.
inline std::string ItemOf(const engine::Sprite& picture) {
  return picture.name.substr(0, picture.name.find('@'));
}
// The id of the item that a layer shows; empty for none.
inline std::string ItemOn(const engine::Ref<engine::SpriteRenderer>& layer) {
  return HasSprite(layer) ? ItemOf(*layer->sprite) : std::string();
}
// A hidden layer keeps its sprite.
inline void Show(const engine::Ref<engine::SpriteRenderer>& layer, bool shown) {
  if (layer) layer->SetEnabled(shown);
}
inline void SetOrder(const engine::Ref<engine::SpriteRenderer>& layer, int order) {
  if (layer) layer->sortingOrder = order;
}
inline void Activate(const engine::Ref<engine::SpriteRenderer>& layer, bool active) {
  if (layer) layer->GetObject()->SetActive(active);
}

// An item's layout; null, with an error in the log, when it has none.
const OutfitInfo* LayoutOf(MyGame::Category category, const std::string& itemId);
// Gives a layer the place and scale that an item has on a model. False when it has none there.
bool PlaceOnModel(engine::SpriteRenderer& layer, const OutfitInfo& layout, const std::string& modelId);

// What hangs behind the figure, such as a veil or a train. It is a child of its item's layer, and is shown,
// tinted and masked as that is, for as long as the item is there.
class BackPicture : public engine::Component {
 public:
  COMPONENT_TYPE(BackPicture)
  engine::Ref<engine::Sprite> front;  // the picture to which it belongs

  // Gives the item that the layer shows its back; null takes it away.
  static void Set(engine::SpriteRenderer& layer, engine::Sprite* back, int order = 0);
  void OnLateUpdate() override;
};
