/*
 * Shows a shared thing on a sheet and carries out what is chosen there. A PNG is decoded first,
 * and its pixels, texture and sprite stay together in a Preview that the sheet's answer shares.
 * The choice then reaches HandOver, which fills the clipboard or adds the picture to the gallery.
 */
#include "platform/share/share_sheet.h"

#include <memory>

#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/render/texture.h"
#include "engine/time/date_time.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "platform/gallery/gallery.h"
#include "platform/overlay/system_sheet.h"

using namespace engine;

namespace platform {

namespace {

// The sheet's answer owns it, so it lives as long as it is shown.
struct Preview {
  // Members are destroyed in reverse order, so the sprite goes before the texture it was made
  // from.
  Pixels pixels;
  std::unique_ptr<Texture> texture;
  std::unique_ptr<Sprite> sprite;
};

// A choice other than "copy" and "keep" does nothing.
void HandOver(const SharedThing& thing, const Pixels& picture, const std::string& choice) {
  if (choice == "copy") {
    Device::SetClipboard(thing.text + "\n" + thing.file);
    SystemBanner::Show("check", Label::translate("sheet_copied"), thing.text);
  } else if (choice == "keep") {
    const std::string file = Gallery::Add(picture, "Shared_" + DateTime::Now().Text("%Y-%m-%d_%H-%M-%S"));
    // An empty file name means that the picture was not stored, and the banner's title then says
    // so.
    SystemBanner::Show("save", Label::translate(file.empty() ? "not_saved_title" : "sheet_kept"), file);
  }
}

}  // namespace

std::function<void(const SharedThing&)> ShowShareSheet = [](const SharedThing& thing) {
  const auto preview = std::make_shared<Preview>();
  if (thing.file.find(".png") != std::string::npos)
    if (const auto bytes = Files::Read(thing.file)) preview->pixels = Pixels::Decode(*bytes, thing.file);

  Object& sheet = SystemSheet::Open("platform/share-sheet", [thing, preview](const std::string& choice) {
    HandOver(thing, preview->pixels, choice);
  });
  sheet.FindDeep("SharedText")->Get<Label>()->SetText(thing.text);
  // Without pixels there is nothing for the gallery, so its button goes and the text alone is
  // shown.
  if (preview->pixels.Empty()) return sheet.FindDeep("KeepIt")->SetActive(false);
  preview->texture = Texture::Make(preview->pixels, "shared");
  preview->sprite = Sprite::Whole(*preview->texture, "shared");
  sheet.FindDeep("SharedPicture")->Get<Image>()->SetSprite(preview->sprite.get());
};

}  // namespace platform
