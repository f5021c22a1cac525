// The ring, on the large hand of its close-up and on the figure's finger.
#include <map>

#include "engine/resources/resources.h"
#include "game/character/character_model.h"
#include "game/character/model_stage.h"
#include "game/character/ring_mode.h"
#include "game/character/sprites.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;
using MyGame::RingMode;

struct RingHandTints {
  std::map<std::string, std::string> tints;  // by skin tone
};
DESCRIBE(RingHandTints, tints)

namespace {

// The name of a ring's small picture, and of that one's layout.
std::string FullModelOf(const std::string& ring) {
  return ring.ends_with("_fullmodel") ? ring : ring + "_fullmodel";
}

// The one large hand is pale: it is tinted to each skin tone. `body` is the name of the body's picture.
Color HandTintFor(const std::string& body) {
  const auto* hand = Resources::Get<RingHandTints>("RingMode/hand_tints");
  if (!hand) return {};
  const auto tint = hand->tints.find(body.substr(body.rfind('/') + 1));
  return tint == hand->tints.end() ? Color() : Color::Parse(tint->second).value_or(Color());
}

}  // namespace

void CharacterModel::ShowRingHand(bool shown) {
  if (modelRingRoot) modelRingRoot->SetActive(shown);
  if (modelFullBodyRoot) modelFullBodyRoot->SetActive(!shown);
}

void CharacterModel::EnterRingMode() {
  const bool wasOn = std::exchange(RingMode::canShowRingMode, true);
  isInRingMode_ = true;
  ApplyRingHandSpriteForCurrentSkintone();
  ShowRingHand(true);
  const SpriteRenderer* background = Styling() ? ThisBG() : nullptr;
  if (wasOn || !background) return;
  m_previousBG = background->sprite;
  Fetch(background, ItemCanvas::Ring, {"ring_closeup_bg"}, [this](const Pictures& art) {
    if (StylingStage* styling = Styling()) styling->ShowBackground(art[0].Get());
  });
}

void CharacterModel::ExitRingMode() {
  const bool wasOn = std::exchange(RingMode::canShowRingMode, false);
  isInRingMode_ = false;
  ShowRingHand(false);
  StylingStage* styling = Styling();
  if (!wasOn || !styling) return;
  awaited_.erase(ThisBG());
  if (m_previousBG) styling->ShowBackground(m_previousBG.Get());
}

void CharacterModel::ApplyRingHandSpriteForCurrentSkintone() {
  // Only the bundles of rings bring the hand, and only the close-up shows it.
  if (!ringHandSprite || !RingMode::canShowRingMode) return;
  ringHandSprite->color = HandTintFor(ItemOn(body));
  Fetch(ringHandSprite.Get(), ItemCanvas::Ring, {"default_hand"},
        [this](const Pictures& art) { ringHandSprite->sprite = art[0]; });
}

void CharacterModel::LoadRing(const OutfitInfo& layout, ItemCanvas canvas) {
  Fetch(fullBodyRing.Get(), canvas, {layout.id, FullModelOf(layout.id)}, [this, layout](const Pictures& art) {
    ApplyRingItem(layout.id, art[0].Get(), (art[1] ? art[1] : art[0]).Get(), &layout);
  });
}

void CharacterModel::ApplyRingItem(const std::string& ringLabel, Sprite* closeUpSprite,
                                   Sprite* fullModelSprite, const OutfitInfo* layout) {
  auto putOn = [&](const Layer& layer, Sprite* sprite, const OutfitInfo* place) {
    if (!layer) return;
    layer->sprite = sprite;
    if (sprite && place) PlaceOnModel(*layer, *place, modelId);
  };
  putOn(ringHandRing, closeUpSprite,
        layout ? layout : GameDataManager::GetOutfitInfo(Category::Ring, ringLabel));
  putOn(fullBodyRing, fullModelSprite,
        GameDataManager::GetOutfitInfo(Category::Ring, FullModelOf(ringLabel)));
}

void CharacterModel::ClearRingItem() {
  Empty(ringHandRing.Get());
  Empty(fullBodyRing.Get());
}
