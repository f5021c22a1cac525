#pragma once
// The form of the local consent platform, the template "platform/consent-form".
#include <functional>

#include "engine/object/object.h"

namespace platform {

class ConsentForm : public engine::Component {
 public:
  COMPONENT_TYPE(ConsentForm)
  std::function<void(bool agreed)> answered;

  void Accept() { Close(true); }
  void Refuse() { Close(false); }

 private:
  void Close(bool agreed);
};

}  // namespace platform
