#pragma once
#include "engine/ui/button.h"
#include "engine/ui/label.h"

namespace engine {

// Shows the chosen one of several texts. A tap opens the list of all of them, a tap on one chooses it.
class DropDown final : public Control {
 public:
  COMPONENT_TYPE(DropDown)

  Event<int> changed;
  const std::vector<std::string>& Options() const { return options_; }
  void SetOptions(std::vector<std::string> options);
  int Value() const { return value_; }
  // Tells the listeners when it changes.
  void SetValue(int value);
  void SetValueQuietly(int value);

  bool IsOpen() const;
  void Open();
  void Close();
  void OnClick(const Pointer&) override { IsOpen() ? Close() : Open(); }

 private:
  void OnEnable() override;
  void OnDisable() override;
  void MakeRows();

  std::vector<std::string> options_;
  int value_ = 0;
  Ref<Label> label_;
  Ref<Object> list_;  // hidden until it is opened; its layout, or that of what it scrolls, places the rows
  Ref<Object> row_;   // the template of a row: a button with a label in it
  std::vector<Ref<Object>> rows_;
};

}  // namespace engine
