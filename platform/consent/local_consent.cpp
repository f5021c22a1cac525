/*
 * Plays the consent platform on this machine. Update works out a status from the settings, the
 * region and the device's locale; ShowFormIfRequired shows a form only while that status is
 * Required. The choice is stored in "consent.answer", from which a later Update derives Obtained
 * without asking again. The status itself is not stored, so each run needs an Update before the
 * form or the ads.
 */
#include "platform/consent/local_consent.h"

#include <algorithm>
#include <string_view>

#include "engine/device/device.h"
#include "engine/layout/layouts.h"
#include "engine/settings/settings.h"
#include "engine/tween/tween.h"
#include "platform/consent/consent_form.h"

using engine::Settings;

namespace platform {

namespace {

constexpr float kAnswerTime = 0.3f;  // seconds; a real service takes its time too

constexpr std::string_view kCountries[] = {"AT", "BE", "BG", "CH", "CY", "CZ", "DE", "DK", "EE", "ES", "FI",
                                           "FR", "GB", "GR", "HR", "HU", "IE", "IS", "IT", "LI", "LT", "LU",
                                           "LV", "MT", "NL", "NO", "PL", "PT", "RO", "SE", "SI", "SK"};

using Region = ConsentService::Region;

// The setting wins over the caller's region, and the locale counts only when neither decides.
// "de_AT" gives "AT", which is listed; "en_US" gives "US", which is not. A locale without an
// underscore needs no consent.
bool NeedsConsent(Region region) {
  const std::string forced = Settings::GetText("consent.region");
  if (!forced.empty()) return forced == "eea";
  if (region != Region::OfTheDevice) return region == Region::WithConsent;
  const std::string& locale = engine::Device::Facts().locale;
  const auto underscore = locale.find('_');
  return underscore != locale.npos && std::ranges::count(kCountries, locale.substr(underscore + 1, 2));
}

void AnswerLater(ConsentService::Answer answer, ConsentService::Fault fault) {
  engine::tween::After(nullptr, kAnswerTime,
                       [answer = std::move(answer), fault = std::move(fault)] { answer(fault); });
}

std::shared_ptr<ConsentService>& Current() {
  static std::shared_ptr<ConsentService> service = std::make_shared<LocalConsent>();
  return service;
}

}  // namespace

ConsentService& Consent() { return *Current(); }
void SetConsent(std::shared_ptr<ConsentService> service) { Current() = std::move(service); }

void LocalConsent::Update(Region region, Answer answer) {
  if (!engine::Device::IsOnline()) return AnswerLater(std::move(answer), {2, "There is no connection"});
  if (Settings::GetText("consent.fault") == "update")
    return AnswerLater(std::move(answer), {1, "The consent service does not answer"});
  // Reached only when nothing failed, so a failed update leaves the earlier status as it was. A
  // stored refusal makes Obtained too: what counts is that there is an answer.
  status_ = !NeedsConsent(region)                         ? ConsentStatus::NotRequired
            : Settings::GetText("consent.answer").empty() ? ConsentStatus::Required
                                                          : ConsentStatus::Obtained;
  AnswerLater(std::move(answer), {});
}

void LocalConsent::ShowFormIfRequired(Answer answer) {
  // Unknown ends here as well, without a fault and without a form.
  if (status_ != ConsentStatus::Required) return answer({});
  if (form_) return answer({3, "The form is shown already"});
  // The fault "form" leaves the reference empty, so it takes the same way out as a template that
  // does not load.
  if (Settings::GetText("consent.fault") != "form") form_ = engine::Layouts::Make("platform/consent-form");
  if (!form_) return AnswerLater(std::move(answer), {4, "The form does not load"});
  form_->SurviveSceneLoads();
  form_->GetInChildren<ConsentForm>()->answered = [this, answer = std::move(answer)](bool agreed) {
    Settings::SetText("consent.answer", agreed ? "given" : "refused");
    Settings::Save();
    // Both members are up to date before the answer is called, so a listener that asks IsFormShown
    // or MayRequestAds sees the form gone.
    form_ = nullptr;
    status_ = ConsentStatus::Obtained;
    answer({});
  };
}

void LocalConsent::Reset() {
  Settings::SetText("consent.answer", "");
  Settings::Save();
  status_ = ConsentStatus::Unknown;
}

bool LocalConsent::MayRequestAds() const {
  return status_ == ConsentStatus::NotRequired || status_ == ConsentStatus::Obtained;
}

std::string LocalConsent::AdditionalConsent() const {
  const std::string answer = Settings::GetText("consent.answer");
  return answer.empty() ? "" : answer == "given" ? "2~2878~dv." : "2~~dv.2878";
}

}  // namespace platform
