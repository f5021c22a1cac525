#include "game/content/headers/header_picture.h"

#include "engine/resources/resources.h"

using namespace engine;
using namespace EventHeaders;

COMPONENT(EventHeaderPicture, (picture, loadingPatch), ())

void EventHeaderPicture::Show(int level, GameMode mode) {
  HeaderBundle header = HeaderBundle::Of(level, mode);
  if (shipped_ && header.name == header_.name) return;
  Begin(std::move(header));
  const std::string shipped = header_.ShippedPicture();
  if (shipped.empty()) return LoadEventHeader();
  shipped_ = Resources::Get<Sprite>(shipped);
  if (shipped_ && IsActiveAndEnabled()) StartRoutine(ShowShipped());
}

void EventHeaderPicture::Show(Sprite* other) {
  Begin({});
  Display(other);
}

void EventHeaderPicture::Begin(HeaderBundle header) {
  if (!std::exchange(wasShown_, true)) {
    cachedPlaceHolder_ = picture->GetSprite();
    EventHeadersDownloader::OnBundleDownloaded.Add(this, &EventHeaderPicture::OnBundleDownloadedEvent);
  }
  header_ = std::move(header);
  Display(nullptr);
  StopRoutines();
  shipped_ = nullptr;
}

void EventHeaderPicture::OnEnable() {
  if (shipped_) StartRoutine(ShowShipped());
}

Routine EventHeaderPicture::ShowShipped() {
  co_await shipped_->texture->Unpack();
  Display(shipped_.Get());
}

void EventHeaderPicture::LoadEventHeader() {
  EventHeadersHandler::LoadEventHeader(header_.name, header_.mode,
                                       [self = Ref(this)](const std::string& name, Sprite* header) {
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
