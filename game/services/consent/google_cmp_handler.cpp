/*
 * Runs a consent request as a chain: SendRequest updates the platform's information,
 * OnConsentInfoUpdated has the form shown where one is required, and Settle turns the outcome into
 * cmpConsent and reports it. An error at either step goes to Fail instead, which also ends in a
 * report. The static cmpConsent is what GetConsent hands out, so it can be read without an
 * instance. The timer runs apart from the request: the chain does not stop it, so the caller has
 * to call StopTimer once there is an answer, or Timeout sets cmpConsent to false afterwards.
 */
#include "game/services/consent/google_cmp_handler.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/settings/settings.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/timing/singleton.h"
#include "platform/consent/consent.h"

using engine::Settings;
using platform::ConsentService;

namespace Qorv::CMP {

COMPONENT(GoogleCMPHandler, (), ())

namespace {

constexpr const char* kTag = "[GoogleCMPHandler]:";
constexpr std::string_view kProvider = "2878";

engine::Ref<GoogleCMPHandler>& TheOne() {
  static engine::Ref<GoogleCMPHandler> handler;
  return handler;
}

void Keep(const char* setting, int value) {
  Settings::SetInt(setting, value);
  Settings::Save();
}

ConsentService::Region Region() {
  // Outside debug mode the geography setting has no effect, even if it is still stored from an
  // earlier trial.
  if (!GoogleCMPHandler::USE_DEBUG_MODE()) return ConsentService::Region::OfTheDevice;
  return GoogleCMPHandler::IS_DEBUG_GEGOGRAPHY_EEA_ON() ? ConsentService::Region::WithConsent
                                                        : ConsentService::Region::WithoutConsent;
}

}  // namespace

GoogleCMPHandler& GoogleCMPHandler::Instance() {
  // Counts on Add running OnCreate, which registers the component in TheOne, before the next line
  // dereferences it.
  if (!TheOne()) engine::Object::Make("GoogleCMPHandler")->Add<GoogleCMPHandler>();
  return *TheOne();
}

void GoogleCMPHandler::OnCreate() {
  // A second handler stops here, so only the registered one answers the back button.
  if (!BecomeTheOne(TheOne(), this)) return;
  // The form wants an answer.
  BackButtonScript::Answer(BackOrder::SystemForm, this, [] { return platform::Consent().IsFormShown(); });
}

bool GoogleCMPHandler::CONSENT_REQUESTED() { return Settings::GetInt("GOOGLE_CMP_REQUESTED") == 1; }
bool GoogleCMPHandler::USE_DEBUG_MODE() { return Settings::GetInt("USE_DEBUG_MODE_2024") == 1; }
void GoogleCMPHandler::SetUSE_DEBUG_MODE(bool use) { Keep("USE_DEBUG_MODE_2024", use); }
bool GoogleCMPHandler::IS_DEBUG_GEGOGRAPHY_EEA_ON() {
  return Settings::GetInt("GOOGLE_CMP_DEBUG_GEOGRAPHY") == 1;
}
void GoogleCMPHandler::SetIS_DEBUG_GEGOGRAPHY_EEA_ON(bool on) { Keep("GOOGLE_CMP_DEBUG_GEOGRAPHY", on); }
int GoogleCMPHandler::REQUEST_TIMEOUT() { return Settings::GetInt("CMP_REQUEST_TIMEOUT_2024", 10); }

ConsentResult GoogleCMPHandler::GetConsentResult() {
  return static_cast<ConsentResult>(platform::Consent().Status());
}

// --- A request ---

void GoogleCMPHandler::SendRequest(Callback callback) {
  // Stays stored after the final result, until the next request replaces it.
  onConsentCallbackEvent_ = std::move(callback);
  engine::LogInfo("{} SendRequest", kTag);
  // The callback captures nothing and goes through Instance, so it holds no pointer to this
  // handler while the platform works.
  platform::Consent().Update(Region(), [](const ConsentService::Fault& fault) {
    // Written before the fault is looked at: a failed update counts as requested too.
    Keep("GOOGLE_CMP_REQUESTED", 1);
    if (fault) Instance().Fail("OnConsentInfoUpdated", fault.code, fault.message);
    else Instance().OnConsentInfoUpdated();
  });
}

void GoogleCMPHandler::OnConsentInfoUpdated() {
  const ConsentResult result = GetConsentResult();
  // NotRequired and Obtained are left to Settle, so that a final result is not reported here and
  // then once more.
  if (result == ConsentResult::Unknown || result == ConsentResult::Required) Report(result);
  platform::Consent().ShowFormIfRequired([](const ConsentService::Fault& fault) {
    if (fault) Instance().Fail("LoadAndShowConsentFormIfRequired", fault.code, fault.message);
    else Instance().Settle();
  });
}

void GoogleCMPHandler::Settle() {
  const ConsentService& platform = platform::Consent();
  // Both halves are needed. Where consent is not required, the platform's permission alone is
  // enough; with Obtained, the provider must also stand in the additional consent. A player who
  // filled in the form but left the provider out therefore ends with Obtained and cmpConsent
  // false.
  cmpConsent = platform.MayRequestAds() && (GetConsentResult() == ConsentResult::NotRequired ||
                                            ContainAddtlConsentString(platform.AdditionalConsent()));
  Report(GetConsentResult());
}

// Nobody has agreed. The next start of the game asks again.
void GoogleCMPHandler::Fail(std::string_view step, int code, std::string_view message) {
  engine::LogWarning("{} {} :: Error Code = {} :: Message = {}", kTag, step, code, message);
  cmpConsent = false;
  // The result only says that the request is over. Whoever wants to know about personal data must
  // read GetConsent, which is false here although NotRequired can also come with true.
  Report(ConsentResult::NotRequired);
}

void GoogleCMPHandler::Report(ConsentResult result) {
  engine::LogInfo("{} ConsentStatus = {}", kTag, static_cast<int>(result));
  if (onConsentCallbackEvent_) onConsentCallbackEvent_(result);
}

bool GoogleCMPHandler::ContainAddtlConsentString(std::string_view consent) {
  if (consent.starts_with("2~")) {
    // Behind the last mark are companies that the player only heard of.
    consent.remove_prefix(2);
    // Without another mark rfind gives npos and the whole rest is kept.
    consent = consent.substr(0, consent.rfind('~'));
  } else if (!consent.starts_with("1~")) {
    return false;
  }
  // Compares whole entries, so 12878 is no match for 2878. From "2~2878.91~dv.70" the steps above
  // leave "2878.91", and the first entry matches. "1~91.2878" keeps its prefix: the entries are 1,
  // 91 and 2878, and the third matches. The min keeps remove_prefix within the text at the last
  // entry, where no separator follows.
  for (std::size_t end = 0; !consent.empty(); consent.remove_prefix(std::min(end + 1, consent.size()))) {
    end = std::min(consent.find_first_of("~."), consent.size());
    if (consent.substr(0, end) == kProvider) return true;
  }
  return false;
}

// --- The time-out ---

void GoogleCMPHandler::StartTimeoutCheck() {
  // Only one countdown may run; a forgotten older one would end the newer request early.
  StopTimer();
  timer_ = StartRoutine(Timeout());
}
void GoogleCMPHandler::StopTimer() { timer_.Stop(); }

engine::Routine GoogleCMPHandler::Timeout() {
  // Clears a pause left over from an earlier countdown.
  pauseTimer_ = false;
  // The limit is read anew in each round, so a changed setting counts for a wait that is already
  // running. While paused, the routine still wakes each second but does not count it.
  for (int seconds = 0; seconds <= REQUEST_TIMEOUT();) {
    co_await engine::Seconds(1);
    if (!pauseTimer_) ++seconds;
  }
  cmpConsent = false;
  Report(ConsentResult::NotRequired);
}

}  // namespace Qorv::CMP
