#pragma once
#include <functional>

#include "engine/ui/button.h"
#include "engine/ui/label.h"

namespace engine {

// One line that the player types. A tap begins it; Enter, Back or a tap elsewhere ends it.
class TextField final : public Control {
 public:
  COMPONENT_TYPE(TextField)

  Event<const std::string&> changed, ended;
  // Whether a letter may be typed; none: every letter.
  std::function<bool(char32_t letter)> filter;

  const std::string& Text() const { return text_; }
  void SetText(std::string_view text);

  void Focus();
  void Leave();
  // The one that hears the keyboard, or null.
  static TextField* Focused();

  void OnClick(const Pointer&) override { Focus(); }

 private:
  friend struct Keyboard;
  void OnEnable() override;
  void OnDisable() override;
  void Type(std::string_view text);
  void DeleteLast();
  void ShowText();

  std::string text_;
  int mostLetters_ = 0;  // 0: no limit
  Ref<Label> label_;
  Ref<Object> hint_;   // shown while it is empty
  Ref<Object> caret_;  // shown behind the text while it is typed
};

}  // namespace engine
