/*
 * Carries the position of an interface handle over to a mask in the world, in two ways. The exact
 * follower is told a canvas position, turns it into a share of the visible width and moves the
 * mask by that share. The other one reads the handle itself in each late update and multiplies its
 * way by a factor. Both take their mask from the comparison stage when enabled and hide it when
 * disabled, so the stage has to exist before them.
 */
#include "game/ui/comparison/mask_followers.h"

#include "engine/core/log.h"
#include "engine/ui/canvas.h"
#include "game/character/filters/post_effects.h"
#include "game/foundation/constants/run_state.h"
#include "game/ui/fitting/extensions.h"

using namespace engine;

COMPONENT(SyncTransformWithRectTransformV2, (sourceRectTransform, targetTransformForBG), (SyncXPosition))
COMPONENT(SyncTransformWithRectTransformVisual, (sourceRectTransform, MovementScale, initialTransformX), ())

namespace {

// The handle stands beside the middle when a companion does.
bool Prepare(const Component& follower, const Ref<Rect>& source, const Ref<Object>& target, float aside) {
  if (!source || !target) {
    LogError("{}: the handle or the mask is not assigned", follower.GetObject()->Path());
    return false;
  }
  if (ComparisonStage::HasCompanion()) source->SetAnchoredX(source->AnchoredPosition().x + aside);
  return true;
}

}  // namespace

// ---------------------------------------------------------------------------------------------- exact

void SyncTransformWithRectTransformV2::OnCreate() {
  ResetDragPos.Add(this, [this] {
    // Minus one half is the left edge, as shares count from the middle.
    if (target_) Place(-0.5f);
  });
}

void SyncTransformWithRectTransformV2::OnEnable() {
  if (!ComparisonStage::instance) return;
  target_ = ComparisonStage::instance->Mask();
  // The mask appears when this routine ends, after the pictures are unpacked, but it can already
  // be moved before that.
  StartRoutine(ComparisonStage::instance->ShowMask());
}

void SyncTransformWithRectTransformV2::OnStart() { Prepare(*this, sourceRectTransform, target_, 280); }

void SyncTransformWithRectTransformV2::OnDisable() {
  if (target_) target_->SetActive(false);
  if (targetTransformForBG) targetTransformForBG->SetActive(false);
}

// Needs a stage and a mask. Only the difference in depth counts, so moving the mask sideways does
// not change the result. A half height of 5 and an aspect of 0.5 give a width of 5.
float SyncTransformWithRectTransformV2::GetWorldWidthAtModel() const {
  const Camera& camera = *ComparisonStage::instance->GetCamera();
  const float distance = std::abs(camera.GetObject()->WorldPosition().z - target_->WorldPosition().z);
  return 2 * camera.HalfHeightAt(distance) * camera.Aspect();
}

void SyncTransformWithRectTransformV2::SyncXPosition(float uiX) {
  const Canvas* canvas = GetObject()->GetRect()->GetCanvas();
  // On a canvas 1000 wide, x 250 is a share of 0.25; with 8 world units in view the mask goes to
  // local x 2.
  if (canvas && target_) Place(uiX / canvas->Root().GetObject()->GetRect()->Size().x);
}

void SyncTransformWithRectTransformV2::Place(float share) {
  ExtensionsUtility::LocalPositionX(*target_, share * GetWorldWidthAtModel());
  // The split counts from the left edge, the share from the middle, hence the added half: 0.25
  // becomes 0.75. Outside of the filter mode the split is 0.
  PhotoFilters::PostEffectController::SplitAction.Raise(RunState::IsFilterModeGameplay ? share + 0.5f : 0);
}

// ---------------------------------------------------------------------------------------------- by a factor

void SyncTransformWithRectTransformVisual::OnEnable() {
  if (!ComparisonStage::instance) return;
  target_ = ComparisonStage::instance->beforeAndAfterSpriteMask;
  if (target_) target_->SetActive(true);
}

void SyncTransformWithRectTransformVisual::OnStart() {
  // Read after Prepare has shifted the handle for a companion, so that the shift does not count as
  // a movement.
  if (Prepare(*this, sourceRectTransform, target_, 270))
    initialRectX_ = sourceRectTransform->AnchoredPosition().x;
}

void SyncTransformWithRectTransformVisual::OnLateUpdate() {
  if (!sourceRectTransform || !target_) return;
  glm::vec3 place = target_->WorldPosition();
  // Worked out from the resting place each time, not added up, so a new scale applies to the whole
  // way at once. A handle 50 units from rest at 0.02 puts the mask 1 unit from initialTransformX.
  place.x = (sourceRectTransform->AnchoredPosition().x - initialRectX_) * MovementScale + initialTransformX;
  target_->SetWorldPosition(place);
}

void SyncTransformWithRectTransformVisual::OnDisable() {
  if (target_) target_->SetActive(false);
}
