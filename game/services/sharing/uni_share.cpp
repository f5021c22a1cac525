/*
 * Gets a picture, shows it in a popup and shares it as a PNG file. Both TakeScreenshot calls run
 * getScreenshot, which takes the prepared picture or captures the screen and hands it to Present;
 * ShareTexture enters at Present with a picture of its own. Present keeps the pixels in
 * createdTexture, which ShareScreenshot later reads, so sharing needs an earlier Present.
 */
#include "game/services/sharing/uni_share.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/app/engine.h"
#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/screen.h"
#include "engine/ui/canvas.h"
#include "engine/ui/fade_group.h"
#include "game/foundation/devices.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/texts/text_localization.h"
#include "game/ui/popups/popup_transaction.h"
#include "platform/share/share_sheet.h"

using namespace engine;

namespace Qorv {

COMPONENT(UniShare,
          (SharePopupImage, SharePopupWindow, SharePopupWatermark, hiddenButtons, ScreenshotName, ShareText,
           BorderTop, BorderBottom, BorderLeft, BorderRight),
          (TakeScreenshot, TakeScreenshotAndShare, ShareScreenshot, ClosePopup))

void UniShare::OnCreate() {
  BackButtonScript::Answer(BackOrder::InfoPopup, this, [this] {
    if (!SharePopupWindow || !SharePopupWindow->IsActive()) return false;
    ClosePopup();
    return true;
  });
}

void UniShare::ClosePopup() { CloseDialog(SharePopupWindow.Get()); }

Routine UniShare::getScreenshot(bool instantShare) {
  co_await EndOfFrame();
  Pixels picture = preparedPicture ? preparedPicture() : CaptureWithoutButtons();
  // An empty picture ends it before Present: no popup opens, and the last picture stays available
  // for sharing.
  if (picture.Empty()) co_return;
  Present(std::move(picture));
  if (instantShare) ShareScreenshot();
}

// They are faded and not switched off, so that nothing in them stops or starts anew.
Pixels UniShare::CaptureWithoutButtons() const {
  // The former alpha is kept for each group, since a button may have been partly transparent
  // before.
  std::vector<std::pair<FadeGroup*, float>> faded;
  for (const Ref<Object>& button : hiddenButtons) {
    if (!button) continue;
    auto* group = button->GetOrAdd<FadeGroup>();
    faded.emplace_back(group, group->Alpha());
    group->SetAlpha(0);
  }
  if (SharePopupWatermark) SharePopupWatermark->SetActive(true);
  Pixels picture = CaptureScreen();
  if (SharePopupWatermark) SharePopupWatermark->SetActive(false);
  for (const auto& [group, alpha] : faded) group->SetAlpha(alpha);
  return picture;
}

Pixels UniShare::CaptureScreen() const {
  constexpr float kTabletBottom = 0.18f;
  // A tablet loses at least 0.18 at the bottom: the default border of 0.1 becomes 0.18, while 0.25
  // would stay.
  const float bottom = Devices::IsTablet() ? std::max(BorderBottom, kTabletBottom) : BorderBottom;
  const auto share = [](float fraction, int whole) {
    return static_cast<int>(std::nearbyint(fraction * whole));
  };
  // The faded buttons and the watermark reach the picture only through a fresh draw, so this comes
  // before TakePicture.
  Interface::Prepare();
  Engine::Draw();  // a frame that the player never sees
  const Pixels screen = Screen::TakePicture();
  const int width = share(1 - BorderLeft - BorderRight, screen.width);
  const int height = share(1 - BorderTop - bottom, screen.height);
  // Borders that add up to the whole side or more leave nothing to cut out.
  if (width < 1 || height < 1) {
    LogError("Invalid bounds!");
    return {};
  }
  // The offset is what remains above the cut. On a tablet 1920 high with default borders, the
  // bottom takes 346 and the height is 1382, so it starts at 192, which is the top border's 0.1.
  return screen.Cropped(share(BorderLeft, screen.width),
                        screen.height - share(bottom, screen.height) - height, width, height);
}

void UniShare::Present(Pixels picture) {
  createdTexture = std::move(picture);
  if (SharePopupWindow) SharePopupWindow->SetActive(true);
  // Without an image in the popup no texture is made, yet createdTexture is set and can be shared.
  if (!SharePopupImage) return;
  texture_ = Texture::Make(createdTexture, ScreenshotName);
  // The sprite is made from texture_, so the texture has to come first; both are members because
  // the image goes on showing them after this returns.
  sprite_ = Sprite::Whole(*texture_, ScreenshotName);
  SharePopupImage->SetSprite(sprite_.get());
}

void UniShare::ShareTexture(Pixels picture) {
  Present(std::move(picture));
  ShareScreenshot();
}

void UniShare::ShareScreenshot() {
  if (!createdTexture.Empty()) ShareNativeImage(TextLocalization::GetText(ShareText));
}

void UniShare::ShareNativeImage(const std::string& text) const {
  LogInfo("UNISHARE: started");
  // The name is the same for each share, so a new picture takes the place of the last file.
  const std::string file = Places::Persistent() + "/" + ScreenshotName;
  const bool isWritten = Files::Write(file, createdTexture.EncodePng());
  LogInfo("UNISHARE: {}", isWritten);
  LogInfo("UNISHARE: file://{}", file);
  if (isWritten) platform::ShowShareSheet({file, text, {}});
}

}  // namespace Qorv
