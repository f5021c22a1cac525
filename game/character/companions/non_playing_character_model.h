#pragma once
// A man of the bridal party. He is dressed once: each item becomes a child object, named by its id.
#include <string>
#include <vector>

#include "engine/render/sprite_renderer.h"
#include "game/character/character.h"
#include "game/foundation/vocabulary.h"

struct OutfitInfo;

class NonPlayingCharacterModel : public engine::Component, public ICharacter {
 public:
  COMPONENT_TYPE(NonPlayingCharacterModel)
  std::string modelId;  // "grm_a": items have their coordinates by it
  engine::Ref<engine::SpriteRenderer> body;
  // His own parts; each gives way to an item that covers it.
  engine::Ref<engine::SpriteRenderer> eyes, lips, hair, shoes, innerwearTop, innerwearBottom;

  // From the level's bundles, each item when its art has come.
  void DressUp(const std::vector<std::string>& attire);
  void ApplyDress(MyGame::Category category, engine::Sprite& sprite, const OutfitInfo& layout,
                  engine::Sprite* back = nullptr);
  // His scale, by the class of the screen.
  void SetPosition();
  bool HasDressUpItem(const std::string& itemId) const;
  void SetDressUpItemLayer(const std::string& itemId, int order);

 private:
  engine::SpriteRenderer* OwnPartUnder(MyGame::Category category) const;
};
