/*
 * Places an item's layer on a model from its layout, and keeps a second picture in step behind a
 * layer. BackPicture::Set makes or reuses the child object and runs one late update itself, so
 * that the back is right at once; later updates copy the layer's state again.
 */
#include "game/character/sprites.h"

#include "engine/core/log.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;

const OutfitInfo* LayoutOf(MyGame::Category category, const std::string& itemId) {
  const OutfitInfo* layout = GameDataManager::GetOutfitInfo(category, itemId);
  if (!layout) LogError("[CharacterModel:] QORV_ERROR: {} has no layout and is not put on", itemId);
  return layout;
}

bool PlaceOnModel(SpriteRenderer& layer, const OutfitInfo& layout, const std::string& modelId) {
  const Coordinates* coordinates = layout.GetCoordinates(modelId);
  if (!coordinates) return false;
  const auto [x, y, scale] = coordinates->cordinate;
  layer.GetObject()->SetLocalPosition({x, y, 0});
  layer.GetObject()->SetLocalScale({scale, scale, 1});
  return true;
}

COMPONENT(BackPicture, (front), ())

void BackPicture::Set(SpriteRenderer& layer, Sprite* back, int order) {
  auto* picture = layer.GetInChildren<BackPicture>();
  if (!picture && !back) return;
  if (!picture) {
    Object* object = Object::Make("Back", layer.GetObject());
    object->layer = layer.GetObject()->layer;
    object->Add<SpriteRenderer>();
    picture = object->Add<BackPicture>();
  }
  picture->front = layer.sprite;
  auto* renderer = picture->Get<SpriteRenderer>();
  renderer->sprite = back;
  // The caller's order is an upper limit: with 5 asked for and the layer at 3, the back gets 2 and
  // stays behind its item.
  renderer->sortingOrder = std::min(order, layer.sortingOrder - 1);
  picture->OnLateUpdate();
}

void BackPicture::OnLateUpdate() {
  const auto* item = GetObject()->Parent()->Get<SpriteRenderer>();
  auto* back = Get<SpriteRenderer>();
  // Once the layer shows another sprite than the one Set remembered, the back hides itself, so a
  // change of item needs no call to remove it.
  back->SetEnabled(item->IsEnabled() && front && item->sprite == front);
  back->color = item->color;
  back->maskInteraction = item->maskInteraction;
}
