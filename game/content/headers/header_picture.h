#pragma once
// Shows a level's header in an image. Until the header is on the device, the image keeps the picture that the
// layout gave it. An AspectFitter on the image follows the shape of what is shown.
#include <string>

#include "engine/ui/image.h"
#include "game/content/headers/event_headers.h"

class EventHeaderPicture : public engine::Component {
 public:
  COMPONENT_TYPE(EventHeaderPicture)
  engine::Ref<engine::Image> picture;
  engine::Ref<engine::Object> loadingPatch;  // seen while the header is missing; may be left out

  // By the level's id. A card that is used for another level calls it again.
  void Show(int level, GameMode mode);
  // Another picture in its place.
  void Show(engine::Sprite* other);

  void OnEnable() override;

 private:
  void Begin(EventHeaders::HeaderBundle header);
  void LoadEventHeader();
  engine::Routine ShowShipped();
  void OnBundleDownloadedEvent(const std::string& bundleName);
  void Display(engine::Sprite* header);

  EventHeaders::HeaderBundle header_;
  engine::Ref<engine::Sprite> cachedPlaceHolder_;
  std::string shipped_;  // the header's path, where it ships with the game
  bool wasShown_ = false;
};
