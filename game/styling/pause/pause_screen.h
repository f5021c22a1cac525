#pragma once
// The pause popup of the styling screen (template "styling/pause"), and the three ways out of the level, each
// behind its question. The clocks of the level stand while it shows.
#include <functional>

#include "engine/ui/toggle.h"

class InstagramButton;

class PauseScreen : public engine::Component {
 public:
  COMPONENT_TYPE(PauseScreen)
  bool IsActive() const { return pausePopup->IsActive(); }
  // While a question is open, only that closes.
  void SetActivatePauseScreen(bool active);
  // Shows the blip of the follow-us button anew.
  void UpdateUI();

  void OnResume() { Resume("resume"); }
  void OnCloseButton() { Resume("close"); }
  void OnSettingButton();
  void OnToggleMusicButton();
  void OnInstagramBtnClick();

  // --- The questions, their "no", and their "yes" ---
  void OnReplay() { Ask(Exit::Replay); }
  void OnLevelSelect() { Ask(Exit::LevelSelect); }
  void OnHomeHandler();
  void OnClickReplayNo() { Stay(Exit::Replay); }
  void OnClickLevelSelectNo() { Stay(Exit::LevelSelect); }
  void OnClickHomeNo() { Stay(Exit::Home); }
  void StartReplayLevel();
  void ShowLevelSelect();
  void ShowChapterSelect();
  // Asks whether to leave for another place.
  void AskToLeave(std::function<void()> goOn);
  // To the list of levels without a question, from the level's card.
  void CloseLevelInfoFromPause(const char* from = "");

  engine::Ref<engine::Object> pausePopup, menu;  // the menu makes way for a question
  engine::Ref<engine::Object> confirmReplayPopup, confirmLevelSelectPopup, confirmHomePopup;
  engine::Ref<engine::Toggle> musicButton;
  engine::Ref<InstagramButton> instagramButton;
  engine::Ref<engine::Object> loadingPatch;

 private:
  enum class Exit { Replay, LevelSelect, Home };
  void OnCreate() override;
  void Resume(const char* button);
  void Ask(Exit exit);
  void Stay(Exit exit);
  engine::Object& QuestionOf(Exit exit) const;
  void CloseQuestion(Exit exit);
  void LeaveForList(const char* from = "");
  std::function<void()> goOn_;
};
