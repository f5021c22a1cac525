/*
 * Listens to a figure's change events and works out its mask from nothing each time. The ids of
 * the four garments become type words, ChooseMask picks at most one key for them, and the settings
 * of that key go back to the model, which does the hiding. No mask is remembered here, so the
 * result depends on what is worn now and not on what was worn before. OnCreate has to find the
 * model first, as the other methods rely on its pointer.
 */
#include "game/character/masking/masking_manager.h"

#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "game/character/masking/maskable_character.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;

COMPONENT(MaskingManager, (maskConfiguration), ())

static std::string TypeIn(const GameDataManager::MaskLookup& lookup, const std::string& id,
                          const char* plain) {
  // An id that is not in the table gets the plain word. For a bottom that is "bottom", which
  // ChooseMask takes for neither "midi" nor "none", so a belt or jacket over it gets no mask
  // unless a sleeved dress calls for one.
  if (id.empty()) return "none";
  auto found = lookup.find(id);
  return found == lookup.end() ? plain : found->second;
}

std::string MaskingManager::GetAppliedAccessoryType() const {
  return TypeIn(GameDataManager::AccessoryMaskLookup(), characterModel->AppliedAccessoryID(), "accessory");
}
std::string MaskingManager::GetAppliedDressType() const {
  return TypeIn(GameDataManager::DressMaskLookup(), characterModel->AppliedDressID(), "dress");
}
std::string MaskingManager::GetAppliedTopType() const {
  return TypeIn(GameDataManager::TopMaskLookup(), characterModel->AppliedTopID(), "top");
}
std::string MaskingManager::GetAppliedBottomType() const {
  return TypeIn(GameDataManager::BottomMaskLookup(), characterModel->AppliedBottomID(), "bottom");
}

// Not at the start: a model may be dressed in the frame in which it is made.
void MaskingManager::OnCreate() {
  characterModel = Get<IMaskableCharacter>();
  if (!characterModel) return LogError("[MASKING] : {} is no model", GetObject()->Path());
  IMaskableCharacter& model = *characterModel;
  model.OnAccessoryChanged.Add(this, &MaskingManager::OnCharacterModelAccessoryChanged);
  // The ids are read when the event comes, not now; model refers to the figure itself, so it still
  // holds after this method has returned.
  model.OnDressChanged.Add(this, [&] { OnGarmentChanged("Dress", model.AppliedDressID()); });
  model.OnTopChanged.Add(this, [&] { OnGarmentChanged("Top", model.AppliedTopID()); });
  model.OnBottomChanged.Add(this, [&] { OnGarmentChanged("Bottom", model.AppliedBottomID()); });
  model.OnHairChanged.Add(this, &MaskingManager::OnCharacterModelHairChanged);
}

void MaskingManager::OnCharacterModelAccessoryChanged() {
  RenewMask();
  const std::string id = characterModel->AppliedAccessoryID();
  LogInfo(
      "[MASKING] : {} Current Dress is {}, Top is {}, Bottom is {}",
      id.empty() ? "Accessory removed."
                 : fmt::format("Accessory changed to {} which is of type {}", id, GetAppliedAccessoryType()),
      characterModel->AppliedDressID(), characterModel->AppliedTopID(), characterModel->AppliedBottomID());
}

void MaskingManager::OnGarmentChanged(const char* garment, const std::string& id) {
  RenewMask();
  LogInfo("[MASKING] : {} Changed to {}. Current Accessory fitted is {} which is of type {}", garment, id,
          characterModel->AppliedAccessoryID(), GetAppliedAccessoryType());
}

// Hair has no say in ChooseMask, but a bandana's mask lies on the hair, and has to be given to the
// new one.
void MaskingManager::OnCharacterModelHairChanged() {
  RenewMask();
  LogInfo("[MASKING] : Hair Changed. Current Accessory fitted is {}", characterModel->AppliedAccessoryID());
}

void MaskingManager::RenewMask() {
  // Has to come first: when ChooseMask finds no key, as after a belt is taken off, nothing else
  // would remove the old mask.
  characterModel->ClearAllMasks();
  if (auto key = ChooseMask(
          {GetAppliedAccessoryType(), GetAppliedDressType(), GetAppliedTopType(), GetAppliedBottomType()}))
    ApplyMask(*key);
}

void MaskingManager::ApplyMask(MaskConfigKey key) {
  const auto* configuration = Resources::Get<MaskConfiguration>(maskConfiguration);
  const MaskSettings* settings = configuration ? configuration->GetMaskSettings(key) : nullptr;
  // Without the resource or an entry for the key the model stays unmasked, as RenewMask has
  // already cleared it.
  if (!settings) return;
  // Without a default label the compiler can warn about a key that has no case.
  switch (key) {
    case MaskConfigKey::Bandana: return characterModel->ApplyHairMask(*settings);
    // Both belts are applied alike and differ only in their settings.
    case MaskConfigKey::BeltOnFullSleeveFrock:
    case MaskConfigKey::BeltOnHalfSleeveFrock: return characterModel->ApplyBeltMask(*settings);
    case MaskConfigKey::CoverUp: return characterModel->ApplyCoverUpMask(*settings);
    case MaskConfigKey::Jacket: return characterModel->ApplyJacketMask(*settings);
    case MaskConfigKey::Sash: return characterModel->ApplySashMask(*settings);
  }
}
