#pragma once
// A message of the gallery: it grows in, stays four seconds and shrinks away, a little quicker each time.
#include <functional>
#include <string>

#include "engine/ui/label.h"

class MYDScreenToastHandler : public engine::Component {
 public:
  COMPONENT_TYPE(MYDScreenToastHandler)
  engine::Ref<engine::Label> descriptionText;
  float autoHideDuration = 0.3f;  // seconds, of growing and of shrinking

  void ShowToast(const std::string& key, std::string messageSource, std::function<void()> onComplete = {});
  // Whether it was shown.
  bool Hide();

 private:
  engine::Routine Scale();

  std::string messageSournce;
  std::function<void()> onCompleteAction;
};
