#pragma once
// Lets a developer choose one of some keys, over any screen.
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/drop_down.h"

class DropDownCheat : public engine::Component {
 public:
  COMPONENT_TYPE(DropDownCheat)
  static inline engine::Ref<DropDownCheat> Instance;

  // There is one popup: a second call gives it other keys and another listener.
  static void CreateDropDown(std::vector<std::string> keys, std::function<void(int index)> callback);
  static void DestroyCheat();

 private:
  engine::Ref<engine::DropDown> m_Dropdown;
};
