/*
 * Dresses the outfit tool's figure. An item gets a sprite layer for its category, is placed by its
 * layout for this model and is then handed to the editing panels; skins and rings take their own
 * ways. The figure's own parts are switched off beneath items and on again when these go. Rings
 * have two views, the whole figure and the large hand, and currentRing_ is drawn again whenever
 * the view changes.
 */
#include "game/developer/outfit_tool/character_handler.h"

#include "engine/core/log.h"
#include "engine/object/layers.h"
#include "engine/resources/resources.h"
#include "game/character/sprites.h"
#include "game/developer/outfit_tool/main_ui_handler.h"
#include "game/developer/outfit_tool/tools_manager.h"

using namespace engine;

namespace Qorv::ModelTools {

COMPONENT(CharacterHandler,
          (modelId, m_bodySprite, m_hairSprite, m_eyesSprite, m_lipsSprite, m_faceSprite, m_wheelchairSprite,
           m_shoesSprite, m_undergarmentTopSprite, m_undergarmentBottomSprite, m_ringFullBodyRing,
           m_ringHandSprite, m_ringHandRing, m_ringHandRoot),
          ())

namespace {

// Where an item is shown that has no place on this model yet.
constexpr ItemCoordinate kUnplaced{0.5f, 0.5f, 0.5f};
constexpr int kBehindTheFigure = -5;

void Place(SpriteRenderer& layer, ItemCoordinate place) {
  layer.GetObject()->SetLocalPosition({place.x, place.y, 0});
  layer.GetObject()->SetLocalScale(glm::vec3(place.z));
}

}  // namespace

// Reads back what Place wrote. Place scales all axes alike, so x alone stands for the size.
ItemCoordinate PlaceOf(const SpriteRenderer& layer) {
  const Object& object = *layer.GetObject();
  return {Rounded(object.LocalPosition().x), Rounded(object.LocalPosition().y),
          Rounded(object.LocalScale().x)};
}

void CharacterHandler::OnCreate() {
  // Sprite, position and scale are kept before any skin is shown, since ShowSkin falls back on
  // them for no skin, or for one that has no place on this model.
  defaultSkin_ = m_bodySprite->sprite;
  defaultSkinPlace_ = m_bodySprite->GetObject()->LocalPosition();
  defaultSkinScale_ = m_bodySprite->GetObject()->LocalScale();
}

void CharacterHandler::InitCharacter(Sprite* skin) {
  GetObject()->SetActive(true);
  ResetToDefault();
  ShowSkin(skin);
}

// Skins differ in their frames, so each is placed as an item is.
void CharacterHandler::ShowSkin(Sprite* skin) {
  m_bodySprite->sprite = skin ? skin : defaultSkin_;
  const OutfitInfo* layout =
      skin ? ToolsManager::Instance->GetOutfitInfo(Category::Skintone, skin->name) : nullptr;
  // A layout alone is not enough: when it could not be placed for this model, the default position
  // and scale below apply.
  if (layout && PlaceOnModel(*m_bodySprite, *layout, std::string(NameOf(modelId)))) return;
  m_bodySprite->GetObject()->SetLocalPosition(defaultSkinPlace_);
  m_bodySprite->GetObject()->SetLocalScale(defaultSkinScale_);
}

void CharacterHandler::ResetToDefault() {
  // The exchange empties the member first and the loop runs over the old map, so
  // characterBodyParts_ never holds a layer that is being destroyed.
  for (const auto& [category, layer] : std::exchange(characterBodyParts_, {})) layer->GetObject()->Destroy();
  ShowSkin(nullptr);
  for (const Layer& part : {m_hairSprite, m_eyesSprite, m_lipsSprite, m_shoesSprite, m_undergarmentTopSprite,
                            m_undergarmentBottomSprite})
    Activate(part, true);
  isRingMode_ = isCloseUp_ = false;
  currentRing_ = nullptr;
  // A close-up may have switched the renderers off. With no ring left, the call after this one
  // only clears both ring layers and hides the hand.
  SetModelRenderersEnabled(true);
  ApplyRingItem();
}

// --- Items ---

CharacterHandler::Layer CharacterHandler::HiddenBy(Category category) const {
  // Names the own part that an item covers: hair covers the figure's hair, and both kinds of top
  // cover the upper undergarment. Categories not listed get an empty layer.
  switch (category) {
    case Category::Top:
    case Category::InnerwearTop: return m_undergarmentTopSprite;
    case Category::Bottom:
    case Category::InnerwearBottom: return m_undergarmentBottomSprite;
    case Category::Shoes: return m_shoesSprite;
    case Category::Hair: return m_hairSprite;
    case Category::Eyes: return m_eyesSprite;
    case Category::Lips: return m_lipsSprite;
    case Category::Face: return m_faceSprite;
    default: return {};
  }
}

// The counterpart of HiddenBy for an item that is taken off. Top and bottom each share an
// undergarment with the dress, so these cases look for an entry of the other category before
// showing it.
void CharacterHandler::ShowOwnPartsWithout(Category category) {
  auto unless = [this](Category other, const Layer& part) {
    if (!characterBodyParts_.contains(other)) Activate(part, true);
  };
  switch (category) {
    case Category::Top:
    case Category::Bottom: return unless(Category::Dress, HiddenBy(category));
    case Category::Dress:
      unless(Category::Top, m_undergarmentTopSprite);
      return unless(Category::Bottom, m_undergarmentBottomSprite);
    case Category::Face: Activate(m_eyesSprite, true); return Activate(m_lipsSprite, true);
    case Category::Wheelchair: return Activate(m_wheelchairSprite, true);
    case Category::InnerwearTop:
    case Category::InnerwearBottom: return;
    default: Activate(HiddenBy(category), true);
  }
}

void CharacterHandler::ApplyItem(Category category, Sprite& sprite) {
  if (category == Category::Skintone) return ShowSkin(&sprite);
  // A ring gets no layer in characterBodyParts_. It is remembered, and ApplyRingItem picks the
  // layer and picture that suit the present view.
  if (category == Category::Ring) {
    currentRing_ = &sprite;
    return ApplyRingItem();
  }
  Activate(HiddenBy(category), false);
  // The first item of a category inserts an empty entry, and its layer is made just below. Later
  // items reuse that layer and only change its sprite.
  Layer& layer = characterBodyParts_[category];
  if (!layer) {
    layer = Object::Make(NameOf(category), GetObject())->Add<SpriteRenderer>();
    // A new object does not start on the figure's layer, so it is copied to have both treated
    // alike.
    layer->GetObject()->layer = GetObject()->layer;
  }
  layer->sprite = &sprite;
  InitOutfit(category, sprite.name, *layer);
}

void CharacterHandler::InitOutfit(Category category, const std::string& spriteName, SpriteRenderer& layer) {
  ToolsManager& tool = *ToolsManager::Instance;
  // The layout is found by sprite name, the place in it by model. With a layout but no place for
  // this model, the item appears at kUnplaced, at half its size. Without a layout the error is
  // logged and the layer stays where it was. The editing panels get the item in each case.
  if (const OutfitInfo* layout = tool.GetOutfitInfo(category, spriteName)) {
    const Coordinates* place = layout->GetCoordinates(std::string(NameOf(modelId)));
    layer.sortingOrder = layout->layer;
    Place(layer, place ? place->cordinate : kUnplaced);
    BackPicture::Set(layer, tool.Picture(layout->backItemImage), kBehindTheFigure);
  } else {
    LogError("OutfitInfo not found for category={} spriteName={}. Check ring.txt has this entry.",
             NameOf(category), spriteName);
  }
  MainUIHandler::Instance->Edit(spriteName, category, &layer);
}

void CharacterHandler::RemoveItem(Category category) {
  Ref<Sprite> removed;
  if (category == Category::Ring) {
    removed = std::exchange(currentRing_, nullptr);
    m_ringFullBodyRing->sprite = m_ringHandRing->sprite = nullptr;
  } else if (auto layer = characterBodyParts_.find(category); layer != characterBodyParts_.end()) {
    ShowOwnPartsWithout(category);
    // Only the sprite is taken; the layer stays in the map for the next item of its category.
    removed = std::exchange(layer->second->sprite, nullptr);
  }
  // Raised only if something was really taken off. For a ring the name is the plain id, without
  // the ending for the figure.
  if (removed) MainUIHandler::OnItemRemoved.Raise(category, removed->name);
}

// More than a getter: it also points the editing panels at the item it finds, or at an empty name
// and no layer if nothing is worn.
std::string CharacterHandler::GetItemName(Category category) {
  std::string item;
  Layer layer;
  if (category == Category::Ring && currentRing_) {
    // The name tells which of the two layouts is being edited: a ring "r1" is "r1" on the large
    // hand and "r1_fullmodel" on the figure.
    item = currentRing_->name + (isCloseUp_ ? "" : kOnTheFigure);
    layer = isCloseUp_ ? m_ringHandRing : m_ringFullBodyRing;
  } else if (auto part = characterBodyParts_.find(category); part != characterBodyParts_.end()) {
    item = ItemOn(part->second);
    if (!item.empty()) layer = part->second;
  }
  MainUIHandler::Instance->Edit(item, category, layer.Get());
  return item;
}

// --- Rings ---

void CharacterHandler::EnterRingMode() {
  // Entering again while the mode is on changes nothing, so a close-up stays as it is.
  if (std::exchange(isRingMode_, true)) return;
  isCloseUp_ = false;
  SetModelRenderersEnabled(true);
  ApplyRingItem();
}

void CharacterHandler::ExitRingMode() {
  if (!std::exchange(isRingMode_, false)) return;
  SetModelRenderersEnabled(true);
  // The hand goes, but the ring on the whole figure keeps its sprite and remains worn.
  m_ringHandRoot->SetActive(false);
  m_ringHandRing->sprite = nullptr;
}

void CharacterHandler::ToggleRingViewMode() {
  isCloseUp_ = !isCloseUp_;
  SetModelRenderersEnabled(!isCloseUp_);
  ApplyRingItem();
}

void CharacterHandler::ApplyRingItem() {
  ToolsManager& tool = *ToolsManager::Instance;
  // Both layers are emptied first, since the ring may show in only one of them. The hand itself
  // appears in a close-up even when no ring is chosen.
  m_ringFullBodyRing->sprite = m_ringHandRing->sprite = nullptr;
  m_ringHandRoot->SetActive(isCloseUp_);
  if (isCloseUp_) m_ringHandSprite->sprite = tool.Picture(kHand);
  if (!currentRing_) return;
  const std::string name = currentRing_->name + (isCloseUp_ ? "" : kOnTheFigure);
  SpriteRenderer& layer = isCloseUp_ ? *m_ringHandRing : *m_ringFullBodyRing;
  Sprite* picture = tool.GetSpriteByName(Category::Ring, name);
  // When there is no picture under the view's name, the chosen sprite stands in. The layout is
  // still looked up under the view's name.
  layer.sprite = picture ? picture : currentRing_;
  InitOutfit(Category::Ring, name, layer);
}

void CharacterHandler::SetModelRenderersEnabled(bool enabled) {
  // Switches renderers and not objects, so the parts that items have hidden stay hidden when the
  // figure returns. The ring on the figure and the direct children of the hand's root are left
  // out, as ApplyRingItem governs them.
  for (SpriteRenderer* layer : GetObject()->GetAllInChildren<SpriteRenderer>())
    if (m_ringFullBodyRing != layer && layer->GetObject()->Parent() != m_ringHandRoot.Get())
      layer->SetEnabled(enabled);
}

// --- Innerwear ---

void CharacterHandler::InitializeDefaultInnerwear(const DefaultInnerwearCoordinationConfig& config,
                                                  SubCategory theme) {
  for (bool top : {true, false}) {
    const InnerwearData data = config.GetCoordinate(top, theme, modelId);
    // Top and bottom are handled apart: if one has no data or no picture it is skipped, and the
    // other is still set. The name is stored only once the picture is found.
    if (data.IsEmpty()) continue;
    Sprite* picture =
        Resources::Get<Sprite>((top ? config.TOP_SPRITE_PATH : config.BOTTOM_SPRITE_PATH) + data.name);
    if (!picture) continue;
    (top ? innerwearTop_ : innerwearBottom_) = data.name;
    SpriteRenderer& layer = Undergarment(top);
    layer.sprite = picture;
    const glm::vec3 place = data.coordination;
    // A scale of 0 is taken as not given and becomes 1, or the piece would shrink to nothing.
    Place(layer, {place.x, place.y, place.z == 0 ? 1 : place.z});
  }
}

void CharacterHandler::SelectInnerwear(bool top) {
  // A piece without a name cannot be edited, so the open canvas keeps its item.
  if (InnerwearName(top).empty()) return;
  RemoveItem(MainUIHandler::Instance->CurrentCategory);
  MainUIHandler::Instance->Edit(InnerwearName(top), Category::None, &Undergarment(top));
}

}  // namespace Qorv::ModelTools
