/*
 * Adapts a figure's template to the theme of the running level, which ThemeOfLevel gives as text.
 * Both components compare that text with the names of their entries and ask for it themselves only
 * while the styling stage is open. One copies pictures between renderers and turns objects on or
 * off; the other gives two innerwear layers a new picture and placement.
 */
#include "game/character/theme_swaps.h"

#include "game/character/model_stage.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/screens.h"

using namespace engine;

COMPONENT(CharacterDefaultChange, (themeDataList, themeChangeDataList), ())
COMPONENT(CharacterUGChange, (innerwearTop, innerwearBottom, themeDataList), (ZZStart))

static std::string ThemeOfLevel() {
  const LevelSource* source = LevelSource::Of(CurrentLevel::mode);
  return source ? source->EventType(CurrentLevel::id) : std::string();
}

void CharacterDefaultChange::OnStart() {
  if (OpenScreen<StylingStage>()) UpdateItem(ThemeOfLevel());
}

void CharacterDefaultChange::UpdateItem(const std::string& theme) {
  for (const ThemeChangeData& changes : themeChangeDataList) {
    if (NameOf(changes.subCategory) != theme) continue;
    for (const auto& [pair] : changes.itemChangeDataList) {
      // The size is tested first, since the two entries may only be read when both exist. An
      // incomplete pair is passed over and the rest still apply.
      if (pair.size() < 2 || !pair[0] || !pair[1]) continue;
      pair[0]->sprite = pair[1]->sprite;
      pair[0]->GetObject()->SetWorldPosition(pair[1]->GetObject()->WorldPosition());
      pair[0]->GetObject()->SetLocalScale(pair[1]->GetObject()->LocalScale());
    }
  }
  // Walks the entries of other themes too, because their objects must be turned off. A theme that
  // matches no entry turns the listed objects off.
  for (const ThemeData& shown : themeDataList)
    for (const auto& [item] : shown.itemDataList)
      if (item) item->SetActive(NameOf(shown.subCategory) == theme);
}

void CharacterUGChange::ZZStart() {
  if (OpenScreen<StylingStage>()) UpdateUG(ThemeOfLevel());
}

void CharacterUGChange::UpdateUG(const std::string& theme) {
  for (const ThemeData& changes : themeDataList) {
    if (NameOf(changes.subCategory) != theme) continue;
    for (const ItemCoordinateData& piece : changes.itemCoordinateDataList) {
      SpriteRenderer* layer = piece.itemName == "InnerwearTop"      ? innerwearTop.Get()
                              : piece.itemName == "InnerwearBottom" ? innerwearBottom.Get()
                                                                    : nullptr;
      // Any other item name ends up here with no layer and is skipped, as is a layer that was not
      // assigned.
      if (!layer) continue;
      layer->sprite = piece.itemImage;
      layer->GetObject()->SetLocalPosition(piece.itemPosition);
      layer->GetObject()->SetLocalRotation(piece.itemRotation);
      layer->GetObject()->SetLocalScale(piece.itemScale);
    }
  }
}
