/*
 * Lets the player tint the garments of a model and lay patterns on them. On start a coroutine
 * dresses the model and gives each category option the renderer of its garment, with a mask made
 * from the garment's sprite. Buttons then choose a category and a mode, and colours or patterns go
 * to the option of the current category. A laid pattern becomes that option's latest one, which
 * the pattern colours change.
 */
#include "game/boutique_gameplay/boutique/boutique_manager.h"

#include <algorithm>

#include "engine/object/object.h"
#include "game/boutique_gameplay/pieces/selection_manager.h"
#include "game/character/character_model.h"
#include "game/character/sprites.h"
#include "game/content/asset_bundle_api.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;
using MyGame::Category;

COMPONENT(BoutiqueManager, (modelId, categoryOptions, boutiqueModes, currentCategory, bottomPanel),
          (CategorySelected, ModeSelected, ApplyItem))
COMPONENT(ColorOptionThumbnail, (color, isForPattern), (OnClicked))

namespace {

// Every category but Top shares the order of Bottom.
int GetSpriteSortingOrderForPatter(Category garment) {
  return garment == Category::Top ? BoutiqueManager::SpriteSortingOrderForPattern_Top
                                  : BoutiqueManager::SpriteSortingOrderForPattern_Bottom;
}

}  // namespace

void BoutiqueManager::OnStart() {
  GameDataManager::Init();
  // This ends with mode NONE, so the colour mode has to be chosen after it, or the panel would
  // start hidden.
  CategorySelected(currentCategory);
  ModeSelected(BoutiqueMode::COLOR);
  StartRoutine(Dress());
}

Routine BoutiqueManager::Dress() {
  CharacterModel* model = CharacterModel::Make(modelId, GetObject());
  std::vector<std::string> items;
  for (const auto& option : categoryOptions) items.push_back(option.item);
  // The masks below copy each garment's sprite once, so the model has to be dressed first.
  co_await model->Wear(items);
  for (auto& option : categoryOptions) {
    SpriteRenderer* garment = model->GetRendererForCategory(option.cat);
    const int patterns = GetSpriteSortingOrderForPatter(option.cat);
    // The garment lies one below its patterns: a top at 10 under 11, any other at 14 under 15.
    garment->sortingOrder = patterns - 1;
    auto* mask = garment->GetObject()->Add<SpriteMask>();
    mask->sprite = garment->sprite;
    mask->customRange = true;
    mask->backOrder = mask->frontOrder = patterns;
    option.outfitObjectl = garment;
  }
}

// --- Choices ---

CategoryOptionBoutiqueMode* BoutiqueManager::GetCurrentCategoryOptionBoutiqueMode() {
  // A category without an option and one whose garment is not there yet both give null, so callers
  // need one check.
  const auto found = std::ranges::find(categoryOptions, currentCategory, &CategoryOptionBoutiqueMode::cat);
  return found != categoryOptions.end() && found->outfitObjectl ? &*found : nullptr;
}

void BoutiqueManager::CategorySelected(Category category) {
  SelectionManager::Instance->DeselectCurrent();
  currentCategory = category;
  for (const auto& option : categoryOptions) option.selected->SetActive(option.cat == category);
  ModeSelected(BoutiqueMode::NONE);
}

void BoutiqueManager::ModeSelected(BoutiqueMode mode) {
  for (const auto& option : boutiqueModes)
    for (const auto& part : {option.selected, option.thumbnails}) part->SetActive(option.cat == mode);
  bottomPanel->SetActive(mode != BoutiqueMode::NONE);
}

// --- Colours and patterns ---

void BoutiqueManager::ApplyThisColor(Color color) {
  if (const auto* garment = GetCurrentCategoryOptionBoutiqueMode()) garment->outfitObjectl->color = color;
}

void BoutiqueManager::ApplyColorToPatter(Color color) {
  const auto* garment = GetCurrentCategoryOptionBoutiqueMode();
  // Replaces the whole colour, so the opacity now comes from the given colour and no longer from
  // the 0.4 set in Lay.
  if (garment && garment->latest) garment->latest->spriteRenderer->color = color;
}

void BoutiqueManager::ApplyItem(const std::string& pattern) {
  if (auto* garment = GetCurrentCategoryOptionBoutiqueMode()) StartRoutine(Lay(pattern, *garment));
}

// The name is a copy because the load outlasts the call. The garment is a reference into
// categoryOptions, which must not be resized meanwhile; a change of category during the load does
// not redirect the pattern.
Routine BoutiqueManager::Lay(std::string pattern, CategoryOptionBoutiqueMode& garment) {
  const OutfitInfo* layout = LayoutOf(Category::MYDPattern, pattern);
  if (!layout) co_return;
  auto& content = AssetBundleAPIBehaviour::Instance();
  Ref<Sprite> art;
  co_await content.LoadCatalogBundle(ItemCanvas::MYDPattern, layout->assetBundleName);
  co_await content.GetContentPiece(ItemCanvas::MYDPattern, pattern, [&art](Ref<Sprite> it) { art = it; });
  if (!art) co_return;

  Object* object = Object::Make("pattern_0", garment.outfitObjectl->GetObject());
  auto* renderer = object->Add<SpriteRenderer>();
  renderer->sprite = art;
  renderer->color.a = 0.4f;
  renderer->sortingOrder = GetSpriteSortingOrderForPatter(garment.cat);
  renderer->maskInteraction = MaskInteraction::VisibleInside;
  garment.latest = object->Add<Pattern>();
  garment.latest->SetData(garment.cat, {});
  SelectionManager::Instance->Select(*garment.latest);
}

void ColorOptionThumbnail::OnClicked() {
  auto* boutique = Object::FindAny<BoutiqueManager>();
  if (isForPattern) boutique->ApplyColorToPatter(color);
  else boutique->ApplyThisColor(color);
}
