#pragma once
// The look alone, with nothing over it but a button that leads back to where the player was.
#include "engine/object/component.h"

class FullScreenHandler : public engine::Component {
 public:
  COMPONENT_TYPE(FullScreenHandler)
  static inline bool IsFullScreen = false;

  void ToggleFullScreen();
  // Whether the back key was for this view.
  bool OnClickbackButton();
  // The preview is hidden for this view, or is just coming back from it.
  bool IsFromPreview() const { return isPreviewScreenActive; }

  engine::Ref<engine::Object> fullScreenButton, fullScreenCloseButton;

 private:
  void OnCreate() override;
  void OnDestroy() override { IsFullScreen = false; }
  void Open();
  void Close();
  void ReturnToStyling();
  const char* Source() const;

  bool isPreviewScreenActive = false;  // when it was opened
};
