#pragma once
// The short message after a level, in a frame that fits its theme. There are two views: one with the mentor,
// one that only says thank you. Both stay until their owner moves on,
// which it does when it hears of the Next button.
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/foundation/vocabulary.h"

struct EpilogueTheme {
  MyGame::SubCategory Theme{};
  engine::Ref<engine::Sprite> PopUpBGImage;      // the frame
  engine::Ref<engine::Sprite> PopUpThanksImage;  // the banner that says thank you
};
DESCRIBE(EpilogueTheme, Theme, PopUpBGImage, PopUpThanksImage)

struct EpilogueMentorInfo {
  MyGame::EpilogueContext Context{};
  engine::Ref<engine::Sprite> MentorImage;
};
DESCRIBE(EpilogueMentorInfo, Context, MentorImage)

class EpiloguePopup : public engine::Component {
 public:
  COMPONENT_TYPE(EpiloguePopup)
  void OnClickNext();

  // What Next does; forgotten when the view is hidden.
  std::function<void()> OnCloseCallback;

  std::vector<EpilogueTheme> epilogueThemes;  // the first one stands in for themes that are not listed
  engine::Ref<engine::Object> popup;
  engine::Ref<engine::Image> popupBgImage, popupThankYouImage;
  engine::Ref<engine::Label> messageText;

 protected:
  void Dress(MyGame::SubCategory theme, bool saysThanks, const std::string& message);

 private:
  void OnDisable() override { OnCloseCallback = {}; }
};

class EpiloguePopupWithMentor final : public EpiloguePopup {
 public:
  COMPONENT_TYPE(EpiloguePopupWithMentor)
  void Show(MyGame::SubCategory theme, MyGame::EpilogueContext context, const std::string& message,
            std::function<void()> onClosed);
  // Keeps the callback.
  void Show(MyGame::SubCategory theme, MyGame::EpilogueContext context, const std::string& message);

  std::vector<EpilogueMentorInfo> mentorInfoList;
  engine::Ref<engine::Image> mentorImage;

 private:
  void OnCreate() override;
};

class EpiloguePopupWithoutMentor final : public EpiloguePopup {
 public:
  COMPONENT_TYPE(EpiloguePopupWithoutMentor)
  void Show(MyGame::SubCategory theme, const std::string& message, std::function<void()> onClosed);
  void Show(MyGame::SubCategory theme, const std::string& message);
  // Whoever says thank you, in the look that she was given; without one there are flowers. The sprite has to stay.
  void ShowPhoto(const engine::Sprite& look);

  engine::Ref<engine::Object> photo;
  engine::Ref<engine::Picture> photoPicture;
};
