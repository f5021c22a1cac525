/*
 * Dresses a figure from a list of item ids. For each id the category and layout are looked up
 * first, then the pictures are requested, and the item goes on in a callback once they have come.
 * An item that is put on becomes a child object with its own layer, except a skin tone, which goes
 * onto the body itself. The last two methods find those children again by name.
 */
#include "game/character/companions/non_playing_character_model.h"

#include "game/character/art.h"
#include "game/character/rules/categories.h"
#include "game/character/sprites.h"
#include "game/foundation/devices.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/items/outfit_datas.h"

using namespace engine;
using MyGame::Category;
using MyGame::GameVariables;

COMPONENT(NonPlayingCharacterModel,
          (modelId, DisplayName, body, eyes, lips, hair, shoes, innerwearTop, innerwearBottom), ())

void NonPlayingCharacterModel::DressUp(const std::vector<std::string>& attire) {
  for (const std::string& id : attire) {
    const Category category = GameVariables::GetCategoryFromItemName(id);
    const OutfitInfo* layout = LayoutOf(category, id);
    // An id without a layout is passed over, and the rest of the attire still goes on.
    if (!layout) continue;
    auto art = std::make_shared<Pictures>();
    // The callback keeps its own copy of the layout and a share in the pictures, so it needs none
    // of this loop's locals when it runs.
    AfterLookUp(
        this, FindPictures(GameVariables::GetCanvasByItemName(id), {layout->id, layout->backItemImage}, art),
        [=, this, layout = *layout] {
          // Without a front picture the figure stays as it was, own part included; a missing back
          // picture is passed on as null.
          if (art->front()) ApplyDress(category, *art->front(), layout, art->back().Get());
        });
  }
}

void NonPlayingCharacterModel::ApplyDress(Category category, Sprite& sprite, const OutfitInfo& layout,
                                          Sprite* back) {
  SpriteRenderer* layer = body.Get();
  // A skin tone replaces the body's picture and leaves its sorting order alone, so the layout's
  // layer number is not used for it.
  if (category != Category::Skintone) {
    Object* item = Object::Make(ItemOf(sprite), GetObject());
    item->layer = Layers::Number("MainPlayer");
    layer = item->Add<SpriteRenderer>();
    layer->sortingOrder = layout.layer;
  }
  if (!layer) return;
  layer->sprite = &sprite;
  PlaceOnModel(*layer, layout, modelId);
  BackPicture::Set(*layer, back, BackOrderOf(category));
  // Hidden only after the covering picture is set, so an item whose art never comes does not leave
  // a gap. Category::Skintone has no such part and yields null.
  Show(OwnPartUnder(category), false);
}

SpriteRenderer* NonPlayingCharacterModel::OwnPartUnder(Category category) const {
  switch (category) {
    case Category::Eyes: return eyes.Get();
    case Category::Lips: return lips.Get();
    case Category::Hair: return hair.Get();
    case Category::Shoes: return shoes.Get();
    case Category::Top: return innerwearTop.Get();
    case Category::Bottom: return innerwearBottom.Get();
    default: return nullptr;
  }
}

void NonPlayingCharacterModel::SetPosition() {
  GetObject()->SetLocalScale(glm::vec3(Devices::IsIPhoneX() || Devices::IsPhone() ? 1 : 0.9f));
}

bool NonPlayingCharacterModel::HasDressUpItem(const std::string& itemId) const {
  return GetObject()->Find(itemId);
}

void NonPlayingCharacterModel::SetDressUpItemLayer(const std::string& itemId, int order) {
  if (const Object* item = GetObject()->Find(itemId)) SetOrder(item->Get<SpriteRenderer>(), order);
}
