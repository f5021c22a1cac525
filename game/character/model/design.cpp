// The model in design mode: a base dress, and any number of pieces on it.
#include "game/character/character_model.h"
#include "game/character/design_piece.h"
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
  // Her skin has no face, hair or innerwear painted on: those stay.
  for (const Layer& own : {defaultCrown, defaultHairMakeup, defaultShoe, defaultWheelchair})
    Activate(own, false);
}

// With the base dress goes all that is on it; of a kind of piece the newest.
void CharacterModel::ClearDesign(Category category) {
  auto takeOffLast = [](std::vector<Layer>& pieces) {
    const Layer piece = pieces.back();
    pieces.pop_back();
    if (!piece) return;
    if (auto* control = piece->Get<DesignPiece>()) control->OnDelete();
    else piece->GetObject()->Destroy();
  };
  for (auto& [kind, pieces] : mydRenderers) {
    if (kind == category && !pieces.empty()) takeOffLast(pieces);
    while (category == Category::MYDDress && !pieces.empty()) takeOffLast(pieces);
  }
}
