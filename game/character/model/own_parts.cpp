// When the model's own hair, face and innerwear are seen.
#include "game/character/character_model.h"
#include "game/character/model_stage.h"
#include "game/character/rules/categories.h"
#include "game/character/sprites.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;
using MyGame::LevelType;

// --- Hair and face ---

SpriteRenderer* CharacterModel::getDefaultHairSpriteRenderer() const {
  // The makeup hair counts only at a makeup level and only on a figure that has that layer.
  // Otherwise the ordinary default hair is used.
  const bool hasOwn = defaultHairMakeup && QorvPlayerState::GetLevelType() == LevelType::Makeup;
  return (hasOwn ? defaultHairMakeup : defaultHair).Get();
}

void CharacterModel::HandleDefaultHairVisibility() {
  const SpriteRenderer* inForce = getDefaultHairSpriteRenderer();
  // The layer not in force is hidden, so the two default hairs are not drawn over each other.
  for (const Layer& own : {defaultHair, defaultHairMakeup}) Show(own, own == inForce);
}

// The default hair stands in only while the hair layer has no picture. Passing false hides both.
void CharacterModel::ShowHair(bool shown) {
  Show(hair, shown);
  Show(getDefaultHairSpriteRenderer(), shown && !HasSprite(hair));
}

// The order matters, as later steps override earlier ones: first the hood, then the hat, and at a
// RudeDiza level the pieces worn on the face.
void CharacterModel::ApplyHairRules() {
  ShowHair(!IsHooded());
  HideHairForAccessory();
  HideDefaultHairEyesAndLipsForRudediza();
}

void CharacterModel::HideHairForAccessory() {
  const Layer hat = At(HatSlotOf(modelId));
  // The hood is tested again, or a hat that leaves the hair visible would bring it back under the
  // hood.
  if (HasSprite(hat)) ShowHair(!IsHooded() && !HidesHair(modelId, ItemOn(hat)));
}

void CharacterModel::HideDefaultHairEyesAndLipsForRudediza() {
  if (QorvPlayerState::GetLevelType() != LevelType::RudeDiza) return;
  if (rudedizaface_hair) {
    Show(rudedizaface_hair, HasSprite(rudedizaface_hair));
    // The default hair needs all three to be absent: this hair piece, worn hair and a hood.
    Show(getDefaultHairSpriteRenderer(), !HasSprite(rudedizaface_hair) && !HasSprite(hair) && !IsHooded());
  }
  // A figure without this slot keeps its default eyes as they are. The lips below follow the same
  // rule.
  if (rudedizaface_eyes) Show(defaultEyes, !HasSprite(rudedizaface_eyes) && !HasSprite(eyes));
  if (rudedizaface_lips) Show(defaultLips, !HasSprite(rudedizaface_lips) && !HasSprite(lips));
}

void CharacterModel::SetIsHijabApplied(bool applied) {
  m_isHijabApplied = applied;
  if (StylingStage* styling = Styling(); styling && IsPlayer) styling->SetHijabApplied(applied);
}

void CharacterModel::SetIsHijabDressApplied(bool applied) {
  m_isHijabDressApplied = applied;
  if (StylingStage* styling = Styling()) styling->SetHijabDressApplied(applied);
}

void CharacterModel::TakeOffHijab() {
  SetIsHijabApplied(false);
  ApplyHairRules();
}

// --- Innerwear ---

void CharacterModel::HandleUG(bool enableUg) {
  // A one-piece undergarment stands in for the pair, which is then left untouched.
  if (HasSprite(undergarment)) return Show(undergarment, enableUg);
  Show(undergarmentTop, enableUg);
  Show(undergarmentBottom, enableUg);
}

void CharacterModel::HideAllUndergarments() {
  for (const Layer& layer : {undergarment, undergarmentTop, undergarmentBottom}) Show(layer, false);
}

Garments CharacterModel::WornGarments() const {
  // Any one of these four layers counts as a full garment, so a swimsuit is treated like a dress.
  return {.full = HasSprite(dress) || HasSprite(swimSuit) || HasSprite(jumpsuit) || HasSprite(mydDress),
          .upper = HasSprite(top),
          .lower = HasSprite(bottom),
          .undergarment = HasSprite(undergarment)};
}

void CharacterModel::ShowUncoveredUndergarments() {
  // All three layers are set on each call, so this can be called after putting on a garment as
  // well as after taking one off.
  const Beneath shown = WhatShowsBeneath(WornGarments());
  Show(undergarmentTop, shown.top);
  Show(undergarmentBottom, shown.bottom);
  Show(undergarment, shown.undergarment);
}
