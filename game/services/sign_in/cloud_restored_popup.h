#pragma once
// Tells which progress counts now: the template "CloudRestorePopup".
#include <functional>
#include <string>

#include "engine/object/component.h"

namespace engine {
class Label;
class Object;
}  // namespace engine

class CloudRestoredPopup : public engine::Component {
 public:
  COMPONENT_TYPE(CloudRestoredPopup)
  engine::Ref<engine::Object> cloudMessage, deviceMessage;

  // The type is "cloud" when the cloud's progress was restored, and "device" when that failed.
  static void Open(engine::Object* screen, const std::string& restoreType, const std::string& source,
                   std::function<void()> onClosed);
  // With the name of the button, for the reports.
  void ClosePopup(std::string button);

 private:
  void OnCreate() override;
  std::string restoreType_, source_;
  std::function<void()> onClosed_;
};
