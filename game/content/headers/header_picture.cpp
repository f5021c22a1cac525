/*
 * Shows a level's header picture in an image, with the layout's own picture standing in until it
 * comes. Both forms of Show go through Begin, which clears what the last one left. A picture that
 * ships is then read by a routine, while one from a bundle is asked for through
 * EventHeadersHandler, and once more when its download is reported. All ways end in Display.
 */
#include "game/content/headers/header_picture.h"

#include <cmath>

#include "engine/render/screen.h"
#include "engine/resources/resources.h"
#include "engine/ui/canvas.h"

using namespace engine;
using namespace EventHeaders;

COMPONENT(EventHeaderPicture, (picture, loadingPatch), ())

namespace {

// Not more than the screen's height above or below it.
bool IsNearTheScreen(const Image& image) {
  const Canvas* canvas = image.GetRect().GetCanvas();
  const auto height = static_cast<float>(Screen::Size().y);
  // With a height of 2000, y may lie between -2000 and 4000. An image without a canvas counts as
  // near, so that the wait in ShowShipped ends.
  return !canvas ||
         std::abs(canvas->ToScreen(image.GetObject()->WorldPosition()).y - height / 2) < 1.5f * height;
}

}  // namespace

void EventHeaderPicture::Show(int level, GameMode mode) {
  HeaderBundle header = HeaderBundle::Of(level, mode);
  // The picture is already shown or on its way; starting over would flash the placeholder.
  if (!shipped_.empty() && header.name == header_.name) return;
  Begin(std::move(header));
  shipped_ = header_.ShippedPicture();
  if (shipped_.empty()) return LoadEventHeader();
  // On an inactive card OnEnable starts the routine instead, because shipped_ is set by then.
  if (IsActiveAndEnabled()) StartRoutine(ShowShipped());
}

void EventHeaderPicture::Show(Sprite* other) {
  Begin({});
  Display(other);
}

void EventHeaderPicture::Begin(HeaderBundle header) {
  // Only the first time: Display has not yet replaced the layout's picture, and the event must be
  // joined just once.
  if (!std::exchange(wasShown_, true)) {
    cachedPlaceHolder_ = picture->GetSprite();
    EventHeadersDownloader::OnBundleDownloaded.Add(this, &EventHeaderPicture::OnBundleDownloadedEvent);
  }
  header_ = std::move(header);
  Display(nullptr);
  StopRoutines();
  shipped_.clear();
}

void EventHeaderPicture::OnEnable() {
  if (!shipped_.empty()) StartRoutine(ShowShipped());
}

Routine EventHeaderPicture::ShowShipped() {
  // A list fills a page of cards in one frame: their pictures are read one by one, as they come near.
  while (!IsNearTheScreen(*picture)) co_await NextFrame();
  const Ref<Sprite> header = Resources::Get<Sprite>(shipped_);
  if (!header) co_return;
  co_await header->texture->Unpack();
  Display(header.Get());
}

void EventHeaderPicture::LoadEventHeader() {
  EventHeadersHandler::LoadEventHeader(header_.name, header_.mode,
                                       [self = Ref(this)](const std::string& name, Sprite* header) {
                                         // The answer may come after the card is gone or was given
                                         // another level, so both are checked.
                                         if (self && name == self->header_.name) self->Display(header);
                                       });
}

void EventHeaderPicture::OnBundleDownloadedEvent(const std::string& bundleName) {
  if (bundleName == header_.File()) LoadEventHeader();
}

void EventHeaderPicture::Display(Sprite* header) {
  picture->SetSprite(header ? header : cachedPlaceHolder_.Get());
  if (auto* fitter = picture->Get<AspectFitter>(); fitter && picture->GetSprite()) {
    const glm::vec2 size = picture->NativeSize();
    fitter->SetRatio(size.x / size.y);
  }
  if (loadingPatch) loadingPatch->SetActive(!header);
}
