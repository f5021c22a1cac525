#pragma once
// One look in large, to share and to style again.
#include "game/profile/looks/look_photo.h"

class MyLooksPreviewPanel : public engine::Component {
 public:
  COMPONENT_TYPE(MyLooksPreviewPanel)

  void PreviewLooks(const SavedLook& look);
  bool IsOpen() const { return GetObject()->IsActive(); }

  void OnClickCloseButton();
  void OnClickShareButton();
  void OnClickReplayButton();

 private:
  void ClosePanel();

  engine::Ref<LookPhoto> photo;
  engine::Ref<engine::Object> m_replayButton;
};
