/*
 * Gathers stars and text, and sends the text to the makers. Every change of a rating passes
 * through OnStarValueChanged, which alone decides whether the submit button can be pressed once
 * the popup is set up. A submit is reported first and then handed to the routine Sendfeedback,
 * which posts it or keeps it on the device and shows the outcome. The star ratings travel only in
 * the reports; the form that is sent holds the text and facts about the game and device.
 */
#include "game/services/feedback/feedback.h"

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/net/http.h"
#include "game/analytics/events/feedback.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/stored_settings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/persistence/saved.h"
#include "game/ui/popups/popup.h"
#include "platform/feedback/feedback_box.h"

using namespace engine;

COMPONENT(Feedback,
          (feedbackText, submitButton, artRating, levelRating, contentRating, alertBox, contactUsText,
           supportAddress),
          (OnClickSubmitButton, OnClickLaterButton, OnClickCloseButton))

namespace {

// Little pictures and what joins and varies them: the makers' list shows only text.
bool IsEmoji(char32_t letter) {
  // Joiners and variation selectors must go as well, or they would stay behind unseen: a red heart
  // is 0x2764 followed by 0xFE0F, and both are dropped.
  return (letter >= 0x2190 && letter <= 0x2BFF) || (letter >= 0xFE00 && letter <= 0xFE0F) ||
         letter == 0x200D || letter >= 0x1F000;
}

}  // namespace

void Feedback::OnCreate() {
  submitButton->SetInteractable(false);
  feedbackText->filter = [](char32_t letter) { return !IsEmoji(letter); };
  for (StarRater* rating : {artRating.Get(), levelRating.Get(), contentRating.Get()})
    rating->changed.Add(this, &Feedback::OnStarValueChanged);
}

void Feedback::OnEnable() {
  contactUsText->SetText(TextLocalization::Get("feedback_queries") + supportAddress);
}

void Feedback::OnStarValueChanged() {
  // One rated aspect is enough: 0 + 0 + 3 turns the button on. StarRater sets its rating before it
  // raises changed, so the sum is up to date here.
  submitButton->SetInteractable(!isSending_ &&
                                artRating->Rating() + levelRating->Rating() + contentRating->Rating() > 0);
}

void Feedback::Report(const char* action) const {
  QorvFireBaseEvents::FeedbackAction(action, levelRating->Rating(), contentRating->Rating(),
                                     artRating->Rating(),
                                     StoredSettings::IsFirstFeedback() ? "new" : "modified",
                                     feedbackText->Text(), NameOf(Saved::CurrentLanguage));
}

void Feedback::OnClickSubmitButton() {
  QorvFireBaseEvents::FeedBack(RunState::FeedbackSource, "submit");
  Report("submit");
  // Set before the outcome is known, so it also holds after an offline or failed attempt.
  Saved::FeedbackShown = true;
  if (Device::IsOnline()) {
    // Once is enough; after an error it can be sent again.
    isSending_ = true;
    // Turns the button off, now that isSending_ is set.
    OnStarValueChanged();
    StartRoutine(Sendfeedback(feedbackText->Text()));
  } else {
    alertBox->Show(TextLocalization::Get("nointernetalert"), TextLocalization::Get("nointernetpopuptext"),
                   TextLocalization::Get("okaybutton"));
  }
}

// Takes the text by value, because the routine goes on after the click has returned and the player
// may edit the field meanwhile.
Routine Feedback::Sendfeedback(std::string text) {
  const AppConfig& app = AppConfiguration::APP_CONFIG;
  const std::vector<std::pair<std::string, std::string>> form{{"game_id", app.GameId},
                                                              {"feedback", text},
                                                              {"v", Device::Facts().appVersion},
                                                              {"device", Device::Facts().model}};
  std::string error;
  // Without an address for feedback the form goes to the platform's own store, and only a refusal
  // there counts as an error.
  if (!app.FeedbackUrl.empty()) {
    const auto request = Http::Post(app.FeedbackUrl, form, {.timeout = 20});
    if (!co_await request->End()) error = request->Error();
  } else if (!platform::KeepFeedback(form)) {
    error = "it cannot be kept on this device";
  }
  // Released before the error is looked at, so the button works again after a failure too.
  isSending_ = false;
  OnStarValueChanged();
  if (!error.empty()) {
    LogError("[Feedback:] QORV_ERROR: startupdating {}", error);
    alertBox->Show(TextLocalization::Get("whoops_text"), TextLocalization::Get("feedback_failed"),
                   TextLocalization::Get("okaybutton"));
    // Leaves the text in the field, ready for another try.
    co_return;
  }
  feedbackText->SetText("");
  // Only a success changes this. The first submit was already reported as "new"; later reports say
  // "modified".
  StoredSettings::SetIsFirstFeedback(false);
  // The popup closes when the player answers the alert, so the thanks can be read first.
  alertBox->Show(TextLocalization::Get("thank_you"), TextLocalization::Get("feedback_valuable"),
                 TextLocalization::Get("cool"), [this](bool) { Close(); });
}

void Feedback::OnClickLaterButton() {
  QorvFireBaseEvents::FeedBack(RunState::FeedbackSource, "later");
  Report("later");
  PopUp::instance->CloseWithTransition();
}

void Feedback::OnClickCloseButton() {
  Close();
  Report("close");
}

void Feedback::Close() { PopUp::instance->Close(); }
