#pragma once
#include <string>

#include "engine/core/event.h"

struct MaskSettings;

// What the MaskingManager needs of a figure.
class IMaskableCharacter {
 public:
  // The ids of what is worn; empty for nothing. The accessory is the one on the body.
  virtual std::string AppliedAccessoryID() const = 0;
  virtual std::string AppliedBottomID() const = 0;
  virtual std::string AppliedDressID() const = 0;
  virtual std::string AppliedTopID() const = 0;
  engine::Event<> OnAccessoryChanged, OnBottomChanged, OnDressChanged, OnHairChanged, OnTopChanged;

  // Each hides its garments where the mask lies; without such a garment it does nothing.
  virtual void ApplyBeltMask(const MaskSettings& settings) = 0;
  virtual void ApplyCoverUpMask(const MaskSettings& settings) = 0;
  virtual void ApplyHairMask(const MaskSettings& settings) = 0;
  virtual void ApplyJacketMask(const MaskSettings& settings) = 0;
  virtual void ApplySashMask(const MaskSettings& settings) = 0;
  virtual void ClearAllMasks() = 0;

 protected:
  ~IMaskableCharacter() = default;
};
