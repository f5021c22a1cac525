/*
 * Draws a camera's picture through a filter material and, while comparing, joins it with the
 * unfiltered one in a second pass. Events and setters only change the material, the split and the
 * flags; OnPicture reads them when the camera draws. A photo takes the same path: the camera
 * renders once more into a surface of its own with the comparison off. The styling screen's
 * controller does this in a routine that waits for the end of the frame and packs the PNG in the
 * background.
 */
#include "game/character/filters/post_effects.h"

#include "engine/core/log.h"
#include "engine/files/places.h"
#include "engine/render/camera.h"
#include "engine/render/read_back.h"
#include "engine/scene/background.h"
#include "engine/ui/label.h"

using namespace engine;

COMPONENT(PlayerCompareScreenPostEffectController, (), ())
COMPONENT(OpponentCompareScreenPostEffectController, (), ())

namespace PhotoFilters {

namespace {
constexpr glm::ivec2 kLookPicture{800, 1420};
// Nearer to the left edge than this there is nothing to compare.
constexpr float kLeastSplit = 0.05f;
}  // namespace

// --- What all have in common ---

void FilterEffect::SetMaterial(Filter material) {
  postProcessMaterial = std::move(material);
  // A new filter also switches the comparison on, at whatever split was set last; null marks the
  // picture as original, so ChangesPicture turns false.
  ShowOriginal(!postProcessMaterial);
}

void FilterEffect::ShowOriginal(bool original) {
  isOriginal = original;
  ShowComprasion(!original);
}

void FilterEffect::SetSplit(float split) {
  combineMaterial.Set("_Split", split);
  // A split of 0.5 compares; 0.05 or less switches the second pass off, and the filter then covers
  // the whole picture.
  ShowComprasion(split > kLeastSplit);
}

void FilterEffect::ShowComprasion(bool show) { combineMaterial.Set("_EnableComparison", show ? 1.0f : 0.0f); }
bool FilterEffect::IsComparing() const { return combineMaterial.GetFloat("_EnableComparison") > 0; }

void FilterEffect::OnPicture(Texture& picture, Surface& result) {
  if (!IsComparing()) return DrawPicture(picture, result, postProcessMaterial.get());
  // The surface for the filtered picture is kept between frames and made anew only when the size
  // of the result changes.
  if (!tempTexture || tempTexture->Size() != result.Size())
    tempTexture = std::make_unique<Surface>(result.Size().x, result.Size().y, "filtered picture");
  DrawPicture(picture, *tempTexture, postProcessMaterial.get());
  combineMaterial.Set("_OriginalTexture", &picture);
  DrawPicture(tempTexture->Picture(), result, &combineMaterial);
}

// Drawn anew rather than cut out of the screen, which may be narrower than the picture.
std::unique_ptr<Surface> FilterEffect::Capture(glm::ivec2 size) {
  Camera& camera = *Get<Camera>();
  const bool wasComparing = IsComparing();
  // The camera must fill the whole photo, even if it draws only a part of the screen. View, target
  // and comparison are all put back below, because the same camera goes on drawing the screen.
  const glm::vec2 position = std::exchange(camera.viewPosition, {0, 0}),
                  part = std::exchange(camera.viewSize, {1, 1});
  ShowComprasion(false);
  auto picture = std::make_unique<Surface>(size.x, size.y, "photo");
  Surface* const target = camera.Target();
  camera.SetTarget(picture.get());
  camera.Render();
  camera.SetTarget(target);
  ShowComprasion(wasComparing);
  camera.viewPosition = position;
  camera.viewSize = part;
  return picture;
}

void FilterEffect::TakeScreenshot() {
  if (!postProcessMaterial) return;
  const std::string file = Files::Inside(Places::Persistent(), postProcessMaterial->name + ".png");
  if (!file.empty()) Files::Write(file, Capture(Get<Camera>()->SizeInPixels())->Read().EncodePng());
}

// --- The styling screen's ---

COMPONENT(PostEffectController, (text), ())

void PostEffectController::OnCreate() {
  FilterEntries::OnCreate();
  TakeScreenShotAction.Add(this, &PostEffectController::TakeScreenshot);
}

void PostEffectController::SetSplit(float split) {
  FilterEffect::SetSplit(split);
  // For -1 the base has just switched the comparison off; it goes on again here with the line
  // beyond the left edge.
  if (split < 0) ShowComprasion(true);
}

void PostEffectController::OnUpdate() {
  if (text) text->SetText(IsFiltered() ? postProcessMaterial->name : "orginal");
}

void PostEffectController::TakeScreenshot(OnScreenshot callback) {
  screeenshotAction = std::move(callback);
  // The flag is tested and set in one step: a second request before the picture is taken replaces
  // the callback but starts no second routine.
  if (IsActiveAndEnabled() && !std::exchange(shouldTakeScreenshot, true)) StartRoutine(SaveTexture());
}

Routine PostEffectController::SaveTexture() {
  co_await EndOfFrame();
  LogInfo("PostEffectController split :: {} _EnableComparison :: {} ShowOriginal :: {}",
          combineMaterial.GetFloat("_Split"), combineMaterial.GetFloat("_EnableComparison"), isOriginal);
  // Flag, size option and callback are all taken over before the first wait on the background, so
  // a request that comes during the packing starts a routine of its own and cannot change this
  // one.
  shouldTakeScreenshot = false;
  const bool asScreen = std::exchange(CaptureAtSourceResolution, false);
  const OnScreenshot callback = std::exchange(screeenshotAction, {});
  const glm::ivec2 size = asScreen ? glm::ivec2(Get<Camera>()->SizeInPixels()) : kLookPicture;
  std::unique_ptr<Surface> photo = Capture(size);
  // Memory for it takes a frame's time to come; meanwhile the graphics device finishes the drawing.
  auto picture = std::make_shared<Pixels>();
  co_await Background::Run([picture, size] { *picture = Pixels::Blank(size.x, size.y); });
  ReadBack(*photo, *picture);
  // The pixels are in memory now, so the surface need not last through the packing.
  photo.reset();
  // Packing takes many frames' time.
  auto png = std::make_shared<Bytes>();
  co_await Background::Run([png, picture] { *png = std::exchange(*picture, {}).EncodePng(); });
  if (callback) callback(*png);
}

}  // namespace PhotoFilters
