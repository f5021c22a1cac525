#pragma once
// The story of the selected chapter, in a panel over its levels: the template "timed_modes/info".
#include <string>

#include "engine/ui/label.h"
#include "game/timed_modes/screens/chapter_picture.h"

namespace TimedModes {

class ChapterInfo : public engine::Component {
 public:
  COMPONENT_TYPE(ChapterInfo)
  engine::Ref<ChapterPicture> headerImage;
  engine::Ref<engine::Label> titleText, descriptionText;

  // A chapter without a picture for it has no panel.
  static bool HasPicture(const ModeHandler& mode);
  // isAuto: it opens by itself.
  void OnEnablePanel(bool isAuto);
  void OnClickCloseButton() { Close("close"); }
  void OnClickLetStyleButton() { Close("let's style"); }

 protected:
  virtual void Fill(const ModeHandler& mode);

 private:
  void Close(const char* buttonName);
  std::string source_ = "levelselect";
};

// Shows the button that opens the panel, when there is one.
class InfoButtonHandler final : public engine::Component {
 public:
  COMPONENT_TYPE(InfoButtonHandler)
  engine::Ref<engine::Object> eventInfoBtn;
  void OnStart() override;
};

}  // namespace TimedModes
