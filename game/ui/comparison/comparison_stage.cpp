#include "game/ui/comparison/comparison_stage.h"

#include "game/foundation/levels/level_source.h"

using namespace engine;

COMPONENT(ComparisonStage,
          (beforeAndAfterSpriteMask, beforeAndAfterSpriteMaskMakeup, zoomCamera, bgUICamera, IsCompanionMode),
          ())

namespace {
bool IsMakeup() { return CurrentLevel::Type() == MyGame::LevelType::Makeup; }
}  // namespace

Object* ComparisonStage::Mask() const {
  return (IsMakeup() ? beforeAndAfterSpriteMaskMakeup : beforeAndAfterSpriteMask).Get();
}
Camera* ComparisonStage::GetCamera() const { return (IsMakeup() ? bgUICamera : zoomCamera).Get(); }
