/*
 * Downloads the icons of a promotion feed into numbered files and later shows them in rotation.
 * Refresh() writes a picture to its file and then its addresses to the settings; ShowNext() works
 * from those files and settings alone. Both derived components share the files, the setting keys
 * and the place in the rotation, while each has its own routine and its own vazeLoaded. VazeTile
 * asks for an icon at its start and passes the link on to the result screen, or hides itself.
 */
#include "game/home/promotions/icon_cache.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/object/object.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/tween/objects.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/timing/singleton.h"

using namespace engine;

COMPONENT_BASE(VazeIconCache, Component, (vazeImage))
COMPONENT_DERIVED(YoYocaching, VazeIconCache, (), ())
COMPONENT_DERIVED(QorvYoYocaching, VazeIconCache, (), (showVaZe))

namespace {

constexpr int kMostIcons = 32;

std::string IconFile(int index) {
  return Places::Persistent() + "/vazeImg_" + std::to_string(index) + ".vaze";
}
std::string ImageKey(int index) { return "vaze_image_url" + std::to_string(index); }
std::string ClickKey(int index) { return "vaze_click_url" + std::to_string(index); }

}  // namespace

void VazeIconCache::OnStart() {
  Scenes::loaded.Add(this, [this](auto&&...) { CheckForVaZe(); });
  CheckForVaZe();
}

void VazeIconCache::CheckForVaZe() {
  // A scene may load while the feed is still awaited; that call is dropped, so that one component
  // never runs two refreshes over the same files.
  if (IsActiveAndEnabled() && !refreshing_.IsRunning()) refreshing_ = StartRoutine(Refresh());
}

Routine VazeIconCache::Refresh() {
  Json icons;
  co_await PromotionFeed::Fetch("ingame_multi_promo", icons);
  const int count = std::min(static_cast<int>(icons.size()), kMostIcons);
  // The feed counts its entries from "1", files and settings count from 0: entry "3" becomes index
  // 2 and the file vazeImg_2.vaze.
  for (int index = 0; index < count; ++index) {
    const Json entry = PromotionFeed::Part(icons, std::to_string(index + 1));
    const std::string address = PromotionFeed::Text(entry, "image_url");
    if (address.empty() ||
        (address == Settings::GetText(ImageKey(index)) && Files::Exists(IconFile(index)))) {
      vazeLoaded = true;
      continue;
    }
    Pixels pixels;
    co_await PromotionFeed::FetchPicture(address, pixels);
    if (pixels.Empty()) continue;
    // The address is stored only after the file is written. A failed write ends the routine before
    // that, so a new picture still differs from the stored address and is fetched again next time.
    if (!Files::Write(IconFile(index), pixels.EncodePng())) co_return;
    vazeLoaded = true;
    Settings::SetInt("vazeCount", count);
    Settings::SetText(ImageKey(index), address);
    Settings::SetText(ClickKey(index), PromotionFeed::Text(entry, "click_url"));
  }
}

std::optional<std::string> VazeIconCache::ShowNext() {
  const int count = std::min(Settings::GetInt("vazeCount"), kMostIcons);
  int index = Settings::GetInt("currentyoyocount");
  // At most one full round, so that missing files cannot keep the loop going. With a count of 3
  // and a stored place of 3 it begins at 0, and if that icon shows, 1 is stored for the next call.
  for (int tries = 0; tries < count; ++tries, ++index) {
    if (index < 0 || index >= count) index = 0;
    if (!icon_.ShowFile(IconFile(index), *vazeImage)) continue;
    Settings::SetInt("currentyoyocount", index + 1);
    return Settings::GetText(ClickKey(index));
  }
  return {};
}

void YoYocaching::OnCreate() { BecomeTheOne(vaze, this); }

std::optional<std::string> YoYocaching::showVaZe(Image& img) {
  vazeImage = &img;
  img.GetObject()->SetLocalScale({1.4f, 1.4f, 1});
  // The icon shrinks from 1.4 times to its normal size.
  tween::Scale(img.GetObject(), 1, 0.6f);
  return ShowNext();
}

void QorvYoYocaching::OnCreate() { BecomeTheOne(vaze, this); }

void QorvYoYocaching::showVaZe() {
  // ShowNext() dereferences vazeImage, so an image that is not set has to be caught here. The link
  // it answers is dropped.
  if (vazeLoaded && vazeImage) ShowNext();
}

// The small tile of another game on the result of a level. It is there only when the feed has brought icons.
class VazeTile : public Component {
 public:
  COMPONENT_TYPE(VazeTile)
  Ref<Image> icon;

 private:
  void OnStart() override {
    // A missing YoYocaching counts the same as having no icon: the tile hides.
    const auto link = YoYocaching::vaze ? YoYocaching::vaze->showVaZe(*icon) : std::nullopt;
    if (link) OpenScreen<ResultScreen>()->vazeClickURL = *link;
    else GetObject()->SetActive(false);
  }
};
COMPONENT(VazeTile, (icon), ())
