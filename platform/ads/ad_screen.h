#pragma once
// A local ad on the screen, the template "platform/ad": a picture, the seconds that are left, then a button
// that closes it.
#include <functional>

#include "engine/object/object.h"

namespace engine {
class Label;
}

namespace platform {

class AdScreen : public engine::Component {
 public:
  COMPONENT_TYPE(AdScreen)
  static inline engine::Ref<AdScreen> open;

  engine::Ref<engine::Label> countdown;
  engine::Ref<engine::Object> closeButton;
  engine::Ref<engine::Object> pages;  // one of them is shown

  std::function<void()> watched, clicked, closed;
  void Begin(int seconds);

  void Click();
  // Only when it was watched.
  void Close();

 private:
  engine::Routine Run(int seconds);
};

}  // namespace platform
