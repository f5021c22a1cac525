#pragma once
// How popups come and go: a panel grows in with a little overshoot, and shrinks and fades away. Its buttons work all
// the while.
#include <functional>
#include <vector>

#include "engine/ui/image.h"

// Only Scale moves anything.
enum class TransactionType { None, Scale, Alpha };
DESCRIBE_ENUM(TransactionType, None, Scale, Alpha)

class PopupTransaction : public engine::Component {
 public:
  COMPONENT_TYPE(PopupTransaction)
  // Hears true when the panel has opened (it may still swing), false when it has closed.
  using Callback = std::function<void(bool isOpen)>;

  // Opens the panel, also in the middle of its closing, whose callback is dropped then.
  void EnablePanel(Callback callback = {});
  // Closes it, also in the middle of its opening. Nothing when it is hidden or closes already; the callback
  // is not called then.
  void DisablePanel(Callback callback = {}, std::vector<engine::Ref<engine::Image>> images = {});
  // Opens it without a callback.
  void StartTransaction();

  bool IsScaling() const { return moving_ != Moving::No; }
  bool IsClosing() const { return moving_ == Moving::Out; }

  TransactionType transactionType = TransactionType::None;
  engine::Ref<engine::Object> mainPanel;  // none: the object itself
  bool startOnEnable = true;
  float minScale = 0.2f;        // at which it disappears
  float effectDuration = 0.3f;  // seconds, of each way
  float waitTime = 0.05f;       // seconds from there until it is hidden
  float delay = 0;              // seconds before each way
  float targetScale = 1;

 private:
  enum class Moving { No, In, Out };
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
  engine::Object* Panel() const { return mainPanel ? mainPanel.Get() : GetObject(); }
  void Move(Moving way);
  engine::Routine Open();
  engine::Routine Close();
  void Finish();
  void ShowWhole();  // it fades while it shrinks
  // Takes a step off the opacity of an image, once a frame.
  static void FadeAlpha(engine::Image& image);

  Moving moving_ = Moving::No;
  Callback callback_;
  std::vector<engine::Ref<engine::Image>> imageForFading_;
};

// Lets the panel of a dialog shrink away, hides the dialog (a dim and a panel, or the panel alone) and then calls
// back; it opens again when it is shown. Nothing happens for one that is hidden or closes already, so what is
// done in the callback is done once, however often the player taps.
void CloseDialog(engine::Object* dialog, std::function<void()> then = {});
