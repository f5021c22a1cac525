/*
 * Removes the form first and then passes its answer on, at most once.
 */
#include "platform/consent/consent_form.h"

#include <utility>

namespace platform {

COMPONENT(ConsentForm, (), (Accept, Refuse))

void ConsentForm::Close(bool agreed) {
  GetObject()->Destroy();
  if (auto answer = std::exchange(answered, nullptr)) answer(agreed);
}

}  // namespace platform
