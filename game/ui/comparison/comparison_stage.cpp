/*
 * Chooses the mask and the camera of the comparison by the type of the current level, anew at each
 * call, and brings the mask into view once its pictures are ready.
 */
#include "game/ui/comparison/comparison_stage.h"

#include <memory>
#include <vector>

#include "engine/render/sprite_renderer.h"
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

Routine ComparisonStage::ShowMask() {
  const Ref<Object> mask = Mask();
  std::vector<std::shared_ptr<Completion>> pictures;
  // Unpacking is requested for all pictures before the first wait, so they need not queue behind
  // one another. The list holds the completions themselves, so no renderer is touched after this
  // loop.
  for (const auto* renderer : Object::FindAll<SpriteRenderer>())
    if (renderer->sprite && renderer->maskInteraction == MaskInteraction::VisibleInside)
      pictures.push_back(renderer->sprite->texture->Unpack());
  for (const auto& picture : pictures) co_await picture;
  if (mask) mask->SetActive(true);
}
