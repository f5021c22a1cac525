/*
 * Holds the rules that item cards share: how an item id becomes the key of its thumbnail, how a
 * category is framed, and how a tag gets its colours from configuration data. The card for
 * unlocked outfits uses the first of these, finds the item's bundle in the game tables and sets
 * its image when the thumbnail is delivered.
 */
#include "game/ui/cards/item_card.h"

#include <nlohmann/json.hpp>

#include "engine/core/text.h"
#include "engine/ui/label.h"
#include "game/character/character_model.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;
using MyGame::Category;
using MyGame::GameVariables;

COMPONENT(UnlockOutfitScript, (itemImage), ())

namespace {

CardPicture::Framing DesignFraming(Category category, bool isTall) {
  using enum Category;
  // A tall card cuts the clear sides of the pictures.
  auto between = [scale = isTall ? 1.3f : 1.1f](float top, float bottom) {
    // The picture is fitted, not covering; top and bottom are the space kept free in interface
    // units.
    return CardPicture::Framing{false, scale, top, bottom};
  };
  // A card that is not tall is treated as None whatever its category, and so gets the default:
  // scale 1.1 with 10 free above and below.
  switch (isTall ? category : None) {
    case MYDDress: return {false, 1.5f, 10, 0};
    case MYDSleeve: return between(30, 10);
    case MYDTrail: return between(25, 15);
    case MYDSticker: return between(20, 10);
    case MYDBelt: return between(10, 60);
    default: return between(10, 10);
  }
}

}  // namespace

std::string ItemCard::ThumbnailKey(const std::string& itemId) {
  std::vector<std::string> pieces = Split(Lower(itemId), '_');
  // An empty result compares as less than 0, so a last piece that is no number stays as it is. A
  // number loses its leading zeros: "007" becomes "7".
  if (auto number = ParseNumber<int>(pieces.back()); number >= 0) pieces.back() = std::to_string(*number);
  // The word goes behind the first piece, however many follow: "dress_red_007" gives
  // "dress_thumb_red_7".
  pieces.insert(pieces.begin() + 1, "thumb");
  return Join(pieces, "_");
}

// The pictures of the wardrobe have the shape of the card and bring their own ground; others are shown whole.
CardPicture::Framing ItemCard::FramingOf(Category category, bool isTallDesign) {
  using enum Category;
  if (CharacterModel::IsMYDCategory(category)) return DesignFraming(category, isTallDesign);
  if (category == Music)
    return {.scale = CurrentLevel::Theme() == MyGame::SubCategory::Thefirstdance ? 1 : 1.1f};
  return {.covers = true};
}

void ItemCard::UpdateHPTagColor(Image& tag, const std::string& kind) {
  auto paint = [](Graphic* part, const std::string& key) {
    const auto hex = GameDatas::HPTagColorData.find(key);
    // A missing key or a value that is no string leaves the part in the colour it has.
    if (hex == GameDatas::HPTagColorData.end() || !hex->is_string()) return;
    if (auto colour = Color::Parse("#" + hex->get<std::string>())) part->SetColor(*colour);
  };
  // The kind is the start of both keys: "hot" reads "hot_tag_color" for the tag and
  // "hot_tag_font_color" for its label.
  paint(&tag, kind + "_tag_color");
  paint(tag.GetInChildren<Label>(), kind + "_tag_font_color");
}

void UnlockOutfitScript::initObject(const std::string& itemId) {
  const OutfitInfo* layout =
      GameDataManager::GetOutfitInfo(GameVariables::GetCategoryFromItemName(itemId), itemId);
  // The bundle's name comes from this entry; without one nothing is requested and the image stays
  // unchanged.
  if (!layout) return;
  StartRoutine(AssetBundleAPIBehaviour::Instance().GetThumb(
      ItemCard::ThumbnailKey(itemId), layout->assetBundleName,
      [this](Ref<Sprite> sprite) { itemImage->SetSprite(sprite.Get()); }));
}
