#pragma once
// "My creations" as a page over a design level, which stays as it is below.
#include "engine/object/component.h"

class MYDMyLooksPreviewPanel;

class MYDMyCreationsHost : public engine::Component {
 public:
  COMPONENT_TYPE(MYDMyCreationsHost)
  engine::Ref<MYDMyLooksPreviewPanel> previewPanel;

  void OpenGallery();
  void CloseGallery();
  // Closes what is foremost in it, or else itself. False when it is not open.
  bool HandleBackButton();
};
