#pragma once
// Asks with a form of its own and keeps the answer in the settings. The country is that of the device's
// language. To try other cases:
//
//   "consent.region": "eea" or "other"     in place of the device's country
//   "consent.fault":  "update" or "form"   what fails
//   "consent.answer": ""                   asks again
#include "engine/core/ref.h"
#include "platform/consent/consent.h"

namespace engine {
class Object;
}

namespace platform {

class LocalConsent final : public ConsentService {
 public:
  void Update(Region region, Answer answer) override;
  void ShowFormIfRequired(Answer answer) override;
  void Reset() override;
  ConsentStatus Status() const override { return status_; }
  bool MayRequestAds() const override;
  std::string AdditionalConsent() const override;
  bool IsFormShown() const override { return static_cast<bool>(form_); }

 private:
  ConsentStatus status_ = ConsentStatus::Unknown;
  engine::Ref<engine::Object> form_;
};

}  // namespace platform
