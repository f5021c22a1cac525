// Whole looks: the player's, an opponent's, a make-over, a ready-made one, a companion's.
#include "engine/core/log.h"
#include "game/character/character_model.h"
#include "game/character/model_stage.h"
#include "game/character/rules/categories.h"
#include "game/character/sprites.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/items/table.h"
#include "game/gamedata/look/ai_looks.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;
using enum MyGame::Category;
using MyGame::GameVariables;
using Qorv::GameManager;

namespace {

constexpr float kMakeOverSeconds = 2;

// The numbers of the items that a look has in the slots of a category, in the order of putting on.
std::vector<int> ItemsInSlots(const EventInfo& look, MyGame::Category category) {
  switch (category) {
    case Accessory: return look.AccessoryToBeCleared;
    case Jewellery: return look.JewelleryToBeCleared;
    case Rudedizaface: return look.RudeDizafaceToBeCleared;
    default: return {};
  }
}

}  // namespace

bool CharacterModel::HasMultiItemList(const EventInfo* look, Category category) {
  return look && !ItemsInSlots(*look, category).empty();
}

void CharacterModel::ActualImageLoader() {
  if (const auto look = GameManager::currentPlayerEvent; look && IsPlayer)
    for (Category category : GameManager::ItemCategory) {
      // Design mode puts its pieces on itself.
      if (!IsDesignPiece(category)) LoadSprite(*look, category);
    }
  FinishLook();
}

void CharacterModel::ActualImageLoader(std::span<const BotSpriteHolder> botSpriteHolderList) {
  const auto look = GameManager::currentOpponentEvent;
  for (const BotSpriteHolder& item : botSpriteHolderList) {
    if (item.category == Category::Companion) {
      if (SpriteRenderer* companion = Companion()) companion->sprite = item.sprite;
      else LogWarning("MPCCompanionCompareScreen instance is null, cannot set CompanionSprite.");
    }
    if (look) LoadSprite(*look, item.category, item.sprite.Get());
  }
  if (look) LoadSprite(*look, Category::Filters);  // it is no picture, so none was fetched ahead
  FinishLook();
}

void CharacterModel::FinishLook() {
  ApplyHairRules();
  if (m_isHijabDressApplied) Empty(acc_body.Get());
}

void CharacterModel::LoadSprite(const EventInfo& eventInfo, Category category, Sprite* preloaded) {
  if (eventInfo.getDressIndex(category) < 1) return;
  if (preloaded) {
    // By the picture's own name: it may be another of the category than the look's last one.
    const OutfitInfo* layout = LayoutOf(category, ItemOf(*preloaded));
    if (!layout) return;
    ApplyModelDress(category, layout->id, preloaded, layout);
    CheckAndApplyOutfitLayerItem(category, *layout);
  } else if (HasSlots(category) && Versus()) {
    // A new model: on the styling screen the earlier ones are in their slots already.
    for (int number : ItemsInSlots(eventInfo, category))
      LoadItem(category, EventInfo::GetMultipleItemData(category, number));
  } else {
    LoadItem(category, eventInfo.GetOutfitID(category));
  }
}

void CharacterModel::ApplyTheCharacterMakeOverItems(
    std::span<const BotSpriteHolder> makeOverSpriteHolderList) {
  const auto look = GameManager::currentPlayerEvent;
  if (!look) return;
  for (const BotSpriteHolder& item : makeOverSpriteHolderList) {
    LoadSprite(*look, item.category, item.sprite.Get());
    SpriteRenderer* layer = GetRendererForCategory(item.category, item.fileName);
    // Hair under a hijab stays hidden.
    if (layer && layer->IsEnabled()) FadeSprite(layer, true, kMakeOverSeconds);
  }
  // The innerwear shows through while the clothes fade in. It only goes where they take its place.
  const Beneath staying = WhatShowsBeneath(WornGarments());
  HandleUG(true);
  for (auto [layer, stays] : {std::pair(undergarment, staying.undergarment),
                              {undergarmentBottom, staying.bottom},
                              {undergarmentTop, staying.top}}) {
    SetOrder(layer, 3);
    if (layer && layer->IsEnabled() && !stays) FadeSprite(layer.Get(), false, kMakeOverSeconds);
  }
}

void CharacterModel::ActualAI2DLook(std::span<const Qorv::AIStylist::AIStylist2DLookItem> look) {
  const auto worn = GameManager::currentPlayerEvent;
  if (!worn) return;
  for (Category category : GameManager::ItemCategory)
    if (category != Music) ResetModelDress(category);
  // Music that is to be replaced plays on until the other is there.
  if (std::ranges::count(look, Music, &Qorv::AIStylist::AIStylist2DLookItem::category) == 0)
    ResetModelDress(Music);

  StylingStage* styling = Styling();
  for (const auto& item : look) {
    LogInfo("ActualAI2DLook{} {}", item.fileName, worn->eventID);
    if (styling) styling->SetCategoryForMultipleAsset(item.category);
    const int number = Table::GetIntId(item.fileName);
    if (item.category == Groom) RunState::CurrentGroom = number;
    if (item.category == Groom || HasSlots(item.category)) worn->SetCatValue(item.category, number);
    LoadSprite(*worn, item.category);
  }
  FinishLook();
  if (styling && IsPlayer) styling->OnAiLookApplied();
}

void CharacterModel::DressUp(const std::vector<std::string>& attire) {
  for (const std::string& id : attire)
    LoadItem(GameVariables::GetCategoryFromItemName(id), id, Route::Companion,
             GameVariables::GetCanvasByItemName(id));
}

void CharacterModel::ApplyModelItems(Category category, const std::string& item, ItemCanvas canvas) {
  if (GameDataManager::GetOutfitInfo(category, item)) LoadItem(category, item, Route::Catalogue, canvas);
}

Routine CharacterModel::Wear(std::vector<std::string> items) {
  const Ref<CharacterModel> self = this;
  for (const std::string& id : items) {
    const Category category = GameVariables::GetCategoryByName(Table::GetItemName(id));
    const OutfitInfo* layout = LayoutOf(category, id);
    if (!layout) continue;
    co_await AssetBundleAPIBehaviour::Instance().LoadCatalogBundle(
        GameVariables::GetCanvasByCategory(category), layout->assetBundleName);
    if (!self) co_return;
    LoadItem(category, id, Route::Loose);
  }
  while (self && IsDressing()) co_await NextFrame();
}
