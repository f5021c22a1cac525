// The model in design mode: a base dress, and any number of pieces on it.
#include "game/character/character_model.h"
#include "game/character/rules/categories.h"
#include "game/character/sprites.h"
#include "game/foundation/levels/level_source.h"

using namespace engine;

bool CharacterModel::IsMYDCategory(Category category) {
  return category == Category::MYDDress || IsDesignPiece(category);
}

CharacterModel::Renderers CharacterModel::PiecesOf(Category category) const {
  Renderers pieces;
  if (auto listed = mydRenderers.find(category); listed != mydRenderers.end())
    for (const Layer& piece : listed->second)
      if (piece) pieces.push_back(piece.Get());
  return pieces;
}

bool CharacterModel::IsAnyMYDItemApplied() const {
  return std::ranges::any_of(mydRenderers, [](const auto& listed) { return !listed.second.empty(); });
}

void CharacterModel::HandleDefaultItemsForMYD() {
  if (CurrentLevel::mode != GameMode::MakeYourDress) return;
  for (const Layer& own : {defaultEyes, defaultCrown, defaultHair, defaultHairMakeup, defaultShoe,
                           defaultWheelchair, defaultLips, undergarmentTop, undergarmentBottom})
    Activate(own, false);
}

void CharacterModel::DisableMYDForDuplicate() { GetObject()->SetActive(false); }

void CharacterModel::ClearDesign(Category category) {
  // open: boutique_gameplay MYDDress: OnMYDItemCleared, its cut-outs, patterns and controls go; a piece: OnDelete of its control
  if (const Renderers pieces = PiecesOf(category); !pieces.empty()) {
    std::erase(mydRenderers[category], pieces.back());
    pieces.back()->GetObject()->Destroy();
  }
}
