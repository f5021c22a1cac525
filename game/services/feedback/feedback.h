/*
 * Ties the rating stars, the text field and the buttons to one popup. Each button reports its own
 * action, but only the submit button starts Sendfeedback.
 */
#pragma once
#include <string>

#include "engine/ui/button.h"
#include "engine/ui/label.h"
#include "engine/ui/text_field.h"
#include "game/services/feedback/star_rater.h"
#include "game/ui/popups/alert_box.h"

// The player rates the game and writes to its makers.
class Feedback : public engine::Component {
 public:
  COMPONENT_TYPE(Feedback)
  void OnClickSubmitButton();
  void OnClickLaterButton();
  void OnClickCloseButton();
  void Close();

  engine::Ref<engine::TextField> feedbackText;
  engine::Ref<engine::Button> submitButton;  // once there is a star
  engine::Ref<StarRater> artRating, levelRating, contentRating;
  engine::Ref<AlertBox> alertBox;
  engine::Ref<engine::Label> contactUsText;
  std::string supportAddress;

 private:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override { Report("shown"); }
  void OnStarValueChanged();
  engine::Routine Sendfeedback(std::string text);
  void Report(const char* action) const;

  // True from an online submit until the attempt has ended. Meanwhile a new star cannot turn the
  // submit button on again.
  bool isSending_ = false;
};
