#include "game/content/headers/header_picture.h"

using namespace engine;
using namespace EventHeaders;

COMPONENT(EventHeaderPicture, (picture, loadingPatch), ())

void EventHeaderPicture::Show(int level, GameMode mode) {
  if (!std::exchange(wasShown_, true)) {
    cachedPlaceHolder_ = picture->GetSprite();
    EventHeadersDownloader::OnBundleDownloaded.Add(this, &EventHeaderPicture::OnBundleDownloadedEvent);
  }
  header_ = HeaderBundle::Of(level, mode);
  Display(nullptr);
  LoadEventHeader();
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
  if (loadingPatch) loadingPatch->SetActive(!header);
}
