#pragma once
// Takes a picture of the screen without its borders, shows it in a popup and hands it to the system's share
// sheet: the template "popups/share".
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/render/texture.h"
#include "engine/ui/image.h"

namespace Qorv {

class UniShare : public engine::Component {
 public:
  COMPONENT_TYPE(UniShare)

  // The popup shows the picture, and its button shares it.
  void TakeScreenshot() { StartRoutine(getScreenshot(false)); }
  void TakeScreenshotAndShare() { StartRoutine(getScreenshot(true)); }
  void ShareTexture(engine::Pixels picture);
  // The last picture.
  void ShareScreenshot();
  void ClosePopup();

  // A screen that has a picture ready sets this; the screen itself is not captured then.
  std::function<engine::Pixels()> preparedPicture;

  // Each may be absent.
  engine::Ref<engine::Image> SharePopupImage;
  engine::Ref<engine::Object> SharePopupWindow, SharePopupWatermark;
  std::vector<engine::Ref<engine::Object>> hiddenButtons;  // they stay out of the picture
  std::string ScreenshotName = "screenshot.png";
  std::string ShareText = "UniShare just works! #unishare";  // or the key of a text
  // Fractions of the screen that are left out.
  float BorderTop = 0.1f, BorderBottom = 0.1f, BorderLeft = 0.1f, BorderRight = 0.1f;

 private:
  void OnCreate() override;
  engine::Routine getScreenshot(bool instantShare);
  engine::Pixels CaptureWithoutButtons() const;
  engine::Pixels CaptureScreen() const;
  void Present(engine::Pixels picture);
  void ShareNativeImage(const std::string& text) const;

  engine::Pixels createdTexture;
  std::unique_ptr<engine::Texture> texture_;
  std::unique_ptr<engine::Sprite> sprite_;
};

}  // namespace Qorv
