#pragma once
// Asks the consent platform whether ads may use the player's data, and keeps the answer for the run.
#include <functional>
#include <string>
#include <string_view>

#include "engine/object/component.h"

namespace Qorv::CMP {

// The numbers are those of the platform.
enum class ConsentResult {
  Unknown,
  NotRequired,  // also after an error, and when the time is up
  Required,     // the form is open; the final result follows
  Obtained
};

class GoogleCMPHandler : public engine::Component {
 public:
  COMPONENT_TYPE(GoogleCMPHandler)
  using Callback = std::function<void(ConsentResult)>;
  // Made when it is first asked for, and there for the rest of the run.
  static GoogleCMPHandler& Instance();

  // Shows the platform's form where one is needed. The callback comes once or twice: with Unknown or Required
  // at first, and with the final result. It takes the place of that of an earlier request.
  void SendRequest(Callback callback);
  static ConsentResult GetConsentResult();

  // Whether ads may use personal data. True until there is an answer; an error counts as no.
  static inline bool cmpConsent = true;
  static bool GetConsent() { return cmpConsent; }
  static void ForceSetConsent(bool consent) { cmpConsent = consent; }

  // Whether a request was ever answered on this installation.
  static bool CONSENT_REQUESTED();

  // To try the form in another country.
  static bool USE_DEBUG_MODE();
  static void SetUSE_DEBUG_MODE(bool use);
  static bool IS_DEBUG_GEGOGRAPHY_EEA_ON();
  static void SetIS_DEBUG_GEGOGRAPHY_EEA_ON(bool on);

  // Ends a request without consent when so many seconds, REQUEST_TIMEOUT, pass without an answer.
  void StartTimeoutCheck();
  void StopTimer();
  void PauseTimer(bool pause) { pauseTimer_ = pause; }
  static int REQUEST_TIMEOUT();

  // Whether the company that brings the ads has consent: see platform::ConsentService::AdditionalConsent.
  static bool ContainAddtlConsentString(std::string_view consent);

  void OnCreate() override;

 private:
  void OnConsentInfoUpdated();
  void Settle();
  void Fail(std::string_view step, int code, std::string_view message);
  void Report(ConsentResult result);
  engine::Routine Timeout();

  Callback onConsentCallbackEvent_;
  engine::RoutineHandle timer_;
  bool pauseTimer_ = false;
};

}  // namespace Qorv::CMP
