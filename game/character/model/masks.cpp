// Showing the masks that the MaskingManager chooses.
#include <algorithm>

#include "game/character/character_model.h"
#include "game/character/masking/mask_configuration.h"
#include "game/character/sprites.h"

using namespace engine;

// Limits where the figure's sprites are drawn, using sprite masks laid over the garments.
// UpdateMask raises the event of the category that changed. The Apply functions pass their
// settings to ShowMask, which places a mask, fits its sorting range and records its object in
// activeMasks. EnableMasking and DisableMasking switch just the recorded objects.
void CharacterModel::UpdateMask(Category category) {
  switch (category) {
    case Category::Dress: return OnDressChanged.Raise();
    case Category::Top: return OnTopChanged.Raise();
    case Category::Bottom: return OnBottomChanged.Raise();
    case Category::Hair: return OnHairChanged.Raise();
    case Category::Accessory: return OnAccessoryChanged.Raise();
    case Category::Rudedizaface: return OnRudedizaFaceChanged.Raise();
    default: return;
  }
}

void CharacterModel::InitMaskInteraction() {
  // Only the default hair in force at the time of the call is set here.
  for (const Layer& layer : {dress, top, bottom, body, Layer(getDefaultHairSpriteRenderer()), defaultEyes,
                             defaultLips, defaultShoe})
    if (layer) layer->maskInteraction = MaskInteraction::VisibleOutside;
}

// Its range just encloses those of the garments that are worn.
void CharacterModel::ShowMask(const Ref<SpriteMask>& mask, const MaskSettings& settings,
                              std::initializer_list<Layer> garments) {
  std::vector<int> orders;
  for (const Layer& garment : garments)
    if (HasSprite(garment)) orders.push_back(garment->sortingOrder);
  // With none of the garments worn there is no range to fit, so the mask is left as it was.
  if (!mask || orders.empty()) return;
  mask->sprite = settings.GetSprite();
  mask->within = GetObject();
  mask->customRange = true;
  // A top at order 12 and a bottom at order 9 give a range from 8 to 13.
  mask->backOrder = std::ranges::min(orders) - 1;
  mask->frontOrder = std::ranges::max(orders) + 1;
  Object* object = mask->GetObject();
  object->SetLocalPosition(settings.Position);
  object->SetLocalRotation(settings.Rotation);
  object->SetLocalScale(settings.Scale);
  // A mask chosen while masking is off stays inactive but is still recorded, so EnableMasking can
  // show it later.
  object->SetActive(IsMaskingEnabled);
  activeMasks.emplace_back(object);
}

void CharacterModel::ShowMaskOnClothes(const Ref<SpriteMask>& mask, const MaskSettings& settings) {
  // A dress takes the place of the top and bottom, so their orders must not widen the range.
  if (HasSprite(dress)) ShowMask(mask, settings, {dress});
  else ShowMask(mask, settings, {top, bottom});
}

void CharacterModel::ApplyBeltMask(const MaskSettings& settings) { ShowMaskOnClothes(beltMask, settings); }
void CharacterModel::ApplyJacketMask(const MaskSettings& settings) {
  ShowMaskOnClothes(jacketMask, settings);
}
void CharacterModel::ApplySashMask(const MaskSettings& settings) { ShowMaskOnClothes(sashMask, settings); }
void CharacterModel::ApplyHairMask(const MaskSettings& settings) { ShowMask(hairMask, settings, {hair}); }
void CharacterModel::ApplyCoverUpMask(const MaskSettings& settings) {
  ShowMask(coverUpMask, settings, {HasSprite(dress) ? dress : top});
}

void CharacterModel::ClearAllMasks() {
  // IsMaskingEnabled is left alone, so masks shown afterwards still follow the switch.
  for (const auto& mask : {beltMask, coverUpMask, hairMask, jacketMask, sashMask})
    if (mask) mask->GetObject()->SetActive(false);
  activeMasks.clear();
}

void CharacterModel::EnableMasking() {
  IsMaskingEnabled = true;
  for (const Ref<Object>& mask : activeMasks) mask->SetActive(true);
}

void CharacterModel::DisableMasking() {
  IsMaskingEnabled = false;
  for (const Ref<Object>& mask : activeMasks) mask->SetActive(false);
}
