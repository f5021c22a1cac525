#pragma once
// The mentor says something next to an element of the styling screen. The toast grows in, stays for a while
// and shrinks away.
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/ui/image.h"
#include "engine/ui/label.h"

// The mentor's face.
enum class NPCExpression { Happy, Sad, Neutral };
DESCRIBE_ENUM(NPCExpression, Happy, Sad, Neutral)

class ToastPopup : public engine::Component {
 public:
  COMPONENT_TYPE(ToastPopup)
  using Callback = std::function<void()>;

  // Shows a message beside an element for so many seconds; as a bubble, or as the large popup. Nothing while
  // the toast shows already.
  void Show(NPCExpression npcExpression, engine::Rect* anchor, const std::string& message, bool popupActive,
            float displayDuration, Callback onShowComplete = {}, Callback onAutoHideComplete = {});
  // These change a toast that shows: the message beside a button, with "tap to continue", or in the panel at
  // the lower right, which stays until it is closed.
  void ShowMessageWithButton();
  void ShowMessageWithTapToContinue();
  void EnablePopup2();

  void Hide();
  // By a tap: the second callback is called at once, and again when the toast has gone.
  void OnClickClose();

  engine::Ref<engine::Rect> messageAnchor;  // the bubble: it is placed beside the element
  engine::Ref<engine::Label> messageText, messageTextWithButton;
  engine::Ref<engine::Object> popup1Speech;  // the tail of the bubble

  engine::Ref<engine::Object> PopUp;           // the large popup, ...
  engine::Ref<engine::Object> PopUp1, PopUp2;  // ... its two layouts, ...
  engine::Ref<engine::Rect> PopUpRect2, PopUp2Image;
  std::vector<engine::Ref<engine::Label>> popUpTexts;  // ... and where they show the message
  engine::Ref<engine::Label> TapToContinue;

  std::vector<engine::Ref<engine::Sprite>> npcImages;  // the faces by expression, and where they are shown
  std::vector<engine::Ref<engine::Image>> npcImage;
  float animationDuration = 0.3f;  // seconds; each toast leaves a little faster than the last

 private:
  // What shows of the two: it grows and shrinks.
  engine::Object* Holder() const;
  void EnablePopup1();
  void Grow();
  void Shrink(float delay);
  static float FullScale();

  Callback onShowComplete_, onHideComplete_;
  std::string rawMessage_;
  std::optional<glm::vec3> popUpPlace_;  // where the large popup stands when nothing has raised it
};
