// What makes way when the camera comes close: long garments for the shoes, the groom for the head.
#include "game/character/character_model.h"
#include "game/character/rules/categories.h"
#include "game/character/sprites.h"

using namespace engine;
using enum MyGame::Category;
using L = ModelLayers;

namespace {

constexpr float kFadeSeconds = 0.3f;
// Fading and restoring both go through this list, so a layer added here is also brought back.
constexpr LayerName kOuterwear[] = {&L::dress,       &L::swimSuit, &L::top,      &L::bottom,
                                    &L::bottomSkirt, &L::jumpsuit, &L::mydDress, &L::trail};
// Of the delayed changes of the innerwear only the last one counts.
constexpr const char* kInnerwearCall = "Undergarments";

}  // namespace

void CharacterModel::ManageOutfitVisibilityForShoes(Category category, bool closeUp) {
  if (category == Shoes && closeUp) {
    // Garments that are already hidden are not faded a second time.
    for (LayerName name : kOuterwear)
      if (SpriteRenderer* garment = At(name); HasSprite(garment) && garment->IsEnabled())
        FadeSprite(garment, false, kFadeSeconds);
    return EnableUndergarmentsAfterDelay(0);
  }
  // Reached when the camera leaves the shoes, and for every other category, close up or not.
  RestoreOuterwearInstant();
  if (category == Shoes) return ApplyUndergarmentVisibilityAfterDelay(0);
  // A call left over from the shoes could otherwise still bring out the innerwear after the
  // garments are back.
  CancelCalls(kInnerwearCall);
  ShowUncoveredUndergarments();
}

void CharacterModel::RestoreOuterwearInstant() {
  for (LayerName name : kOuterwear) Restore(At(name));
}

void CharacterModel::EnableUndergarmentsAfterDelay(float delay) {
  CancelCalls(kInnerwearCall);
  // Even a delay of 0 goes through the named call, so that a later change can still cancel it.
  CallLater(kInnerwearCall, delay, [this] { HandleUG(true); });
}

void CharacterModel::ApplyUndergarmentVisibilityAfterDelay(float delay) {
  CancelCalls(kInnerwearCall);
  CallLater(kInnerwearCall, delay, [this] { ShowUncoveredUndergarments(); });
}

void CharacterModel::ManageGroomVisibilityForHairAndMakeup(Category category, bool closeUp) {
  if (!HasSprite(groom)) return;
  // The groom makes way for Hair, Jewellery and Face only. Any other category, or a camera that
  // draws back, brings him back at once, without a fade.
  if (!closeUp || !IsAmong(category, {Hair, Jewellery, Face})) RestoreGroomInstant();
  else if (groom->IsEnabled()) FadeSprite(groom.Get(), false, kFadeSeconds);
}

void CharacterModel::RestoreGroomInstant() { Restore(groom.Get()); }
