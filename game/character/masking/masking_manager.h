#pragma once
// Stands beside a model, and gives it the mask that fits whenever its clothes change.
#include <string>

#include "engine/object/component.h"
#include "game/character/masking/mask_configuration.h"

class IMaskableCharacter;

class MaskingManager : public engine::Component {
 public:
  COMPONENT_TYPE(MaskingManager)
  std::string maskConfiguration = "MaskConfiguration";  // the path of the resource

  // "none" for nothing; "accessory", "dress", "top" or "bottom" for an item of no special kind.
  std::string GetAppliedAccessoryType() const;
  std::string GetAppliedDressType() const;
  std::string GetAppliedTopType() const;
  std::string GetAppliedBottomType() const;
  void ApplyMask(MaskConfigKey key);

  void OnCreate() override;

 private:
  void OnCharacterModelAccessoryChanged();
  void OnCharacterModelHairChanged();
  void OnGarmentChanged(const char* garment, const std::string& id);
  void RenewMask();

  IMaskableCharacter* characterModel = nullptr;  // on the same object
};
