#pragma once
// Photo filters on a camera's finished picture, with a line that divides it into before and after. Put one of
// the three controllers beside a camera; the model and the screens reach it through its class:
//
//   PostEffectController::SplitAction.Raise(0.5f);
//   PostEffectController::TakeScreenShotAction.Raise([](const Bytes& png) { ... });
#include <functional>
#include <memory>
#include <string>

#include "engine/core/event.h"
#include "engine/files/files.h"
#include "engine/render/camera_effect.h"
#include "engine/render/pixels.h"

namespace engine {
class Label;
}

namespace PhotoFilters {

using Filter = std::shared_ptr<engine::Material>;

// What the three have in common.
class FilterEffect : public engine::CameraEffect {
 public:
  // Null takes the filter away.
  void SetMaterial(Filter material);
  void ShowEffect(bool show) { ShowOriginal(!show); }
  void ShowOriginal(bool original);
  // Where the line is: 0 the left edge, 1 the right one. Left of it the picture has no filter.
  virtual void SetSplit(float split);
  void ShowComprasion(bool show);

  // Writes the filtered view into the player's folder, under the filter's name.
  void TakeScreenshot();

  bool IsFiltered() const { return !isOriginal && postProcessMaterial; }
  bool IsComparing() const;

  bool ChangesPicture() const override { return IsFiltered(); }
  void OnPicture(engine::Texture& picture, engine::Surface& result) override;

 protected:
  // The camera's view with the filter and without the line.
  std::unique_ptr<engine::Surface> Capture(glm::ivec2 size);

  engine::Material combineMaterial{"compare"};
  Filter postProcessMaterial;
  bool isOriginal = true;

 private:
  std::unique_ptr<engine::Surface> tempTexture;
};

// The entries through which a controller is reached; each class has its own.
template <class Controller>
class FilterEntries : public FilterEffect {
 public:
  static inline engine::Event<Filter> SetMaterialAction;
  static inline engine::Event<float> SplitAction;
  static inline engine::Event<bool> ToggleEffect;

  void OnCreate() override {
    SetMaterialAction.Add(this, &FilterEffect::SetMaterial);
    SplitAction.Add(this, &FilterEffect::SetSplit);
    ToggleEffect.Add(this, &FilterEffect::ShowEffect);
  }
};

// Of the styling screen. It also takes the pictures of looks.
class PostEffectController : public FilterEntries<PostEffectController> {
 public:
  COMPONENT_TYPE(PostEffectController)
  using OnScreenshot = std::function<void(const engine::Bytes& png)>;
  // The picture is 800 x 1420 and is taken at the end of the frame; it comes when it is packed. Of two requests in a frame the second counts.
  static inline engine::Event<OnScreenshot> TakeScreenShotAction;
  // The next picture is as large as the screen.
  static inline bool CaptureAtSourceResolution = false;

  engine::Ref<engine::Label> text;  // names the filter, where there is one

  void TakeScreenshot(OnScreenshot callback);
  // Below 0 the whole picture is "after".
  void SetSplit(float split) override;

  void OnCreate() override;
  void OnEnable() override { shouldTakeScreenshot = false; }
  void OnUpdate() override;

 private:
  engine::Routine SaveTexture();
  bool shouldTakeScreenshot = false;
  OnScreenshot screeenshotAction;
};

}  // namespace PhotoFilters

// Of the two halves of a comparison screen.
class PlayerCompareScreenPostEffectController
    : public PhotoFilters::FilterEntries<PlayerCompareScreenPostEffectController> {
 public:
  COMPONENT_TYPE(PlayerCompareScreenPostEffectController)
};

class OpponentCompareScreenPostEffectController
    : public PhotoFilters::FilterEntries<OpponentCompareScreenPostEffectController> {
 public:
  COMPONENT_TYPE(OpponentCompareScreenPostEffectController)
};
