#pragma once
// The companions of the model: where they stand, and the groups of the bridal party's finale.
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <string>
#include <vector>

#include "engine/core/values.h"
#include "engine/tween/ease.h"
#include "game/foundation/vocabulary.h"
#include "game/gamedata/levels/bridal_party.h"

// The place of a companion beside a model, on the styling screen and on the comparison screen.
struct CompanionCoorindateData {
  std::string name;
  MyGame::SubCategory theme{};
  MyGame::CharacterPose model{};
  glm::vec3 coordination{0}, scale{0};
  glm::vec3 coordinationForCompare{0}, scaleForCompare{0};
  bool IsEmpty() const { return name.empty(); }
};
DESCRIBE(CompanionCoorindateData, name, theme, model, coordination, scale, coordinationForCompare,
         scaleForCompare)

struct CompanionCoordinatesConfig {
  std::vector<CompanionCoorindateData> companionCoordinatesData;
  // An empty record when there is none.
  CompanionCoorindateData GetCoordinate(MyGame::SubCategory theme, MyGame::CharacterPose model,
                                        const std::string& companionName) const;
};
DESCRIBE(CompanionCoordinatesConfig, companionCoordinatesData)

// --- The finale ---

DEFINE_ENUM(BridalPartyTransitionTextLayoutType, TwoLine, ThreeLine)

// Where somebody moves to.
struct CharacterTransform {
  glm::vec2 Postition{0}, Scale{1};
  engine::Ease TransformEase = engine::Ease::OutBack;
  float TransformTime = 2, TransformDelay = 3;  // seconds
};
DESCRIBE(CharacterTransform, Postition, Scale, TransformEase, TransformTime, TransformDelay)

// So many texts are there for a form of the transition.
struct TransitionScreenTextLayout {
  BridalPartyTransitionTextLayoutType TextLayoutType{};
  int TotalVariations = 0;
};
DESCRIBE(TransitionScreenTextLayout, TextLayoutType, TotalVariations)

struct BridalPartyLayout {
  BridalPartyLayoutType LayoutPresetType{};
  std::string CustomLayoutName;  // of Custom
  CharacterTransform MainCharacterTransform;
  std::vector<TransitionScreenTextLayout> TransitionScreenTextLayouts;
  std::vector<CharacterTransform> CompanionTransforms;
};
DESCRIBE(BridalPartyLayout, LayoutPresetType, CustomLayoutName, MainCharacterTransform,
         TransitionScreenTextLayouts, CompanionTransforms)

// The resource "BridalPartyLayouts".
struct BridalPartyLayouts {
  std::vector<BridalPartyLayout> layouts;
};
DESCRIBE(BridalPartyLayouts, layouts)
