#pragma once
// What lies around the two pictures: lives, the counter, the buttons, and the popups that they open.
#include "engine/ui/drop_down.h"
#include "game/foundation/library/object_pool.h"
#include "game/ui/motion/swinging.h"

class DontGiveUpGenericPopup;
class SkipLevelToastSTDPopup;

namespace QorvPlugin::STD {

class GameplayCompletePopup;
class HowToPlaySTDPopup;

// Takes the scene away.
void LeaveGame();

class GameplayCanvasUI : public engine::Component {
 public:
  COMPONENT_TYPE(GameplayCanvasUI)
  engine::Ref<engine::Object> popupPanel, skipPopupPanel;
  engine::Ref<engine::Label> levelText, livesText, differenceFoundText;
  engine::Ref<HeartPumpTween> heartPumpTween;
  engine::Ref<engine::Image> tickImage;
  engine::Ref<engine::Label> freeHintCount;  // its parent is the badge
  engine::Ref<engine::Object> hintVideoIcon;
  engine::Ref<GameObjectPool> trailEffectPool;
  engine::Length spotFoundEffectDuration = 1400;  // the way of a find to the counter in a second

  // For designers, who switch the panel on in the scene.
  engine::Ref<engine::Object> debugDropDownPanel;
  engine::Ref<engine::DropDown> levelDropDown;

  // A level begins.
  void ShowLevel();
  void UpdateLives(int lives, bool playAnim);
  // A spark flies from there to the counter, which counts when it arrives.
  void OnDifferenceFound(const engine::Object& spotFound);
  void ToggleFreeHintCount(int totalCount, bool active);
  void ShowLevelCompletePopup();
  void ShowHowToPlayPopup(bool autoOpen);
  // One that covers the pictures. The word about skipping does not, and goes with the first tap on them.
  bool HasPopup() const;
  void CloseSkipLevelPopup();

  void OnClickHintButton();
  void OnClickSkipLevelButton();
  void OnClickHowToPlayButton() { ShowHowToPlayPopup(false); }
  void OnClickCloseButton() { CloseGameplay("close"); }
  void OnClickBackButton() { CloseGameplay("back"); }

  void OnClick_DEBUG_ShowAllSpot();
  void OnClickStartDebugLevelButton();
  void OnClickOpenCloseDebugLevel();

 private:
  void OnCreate() override;
  void ShowCount();
  void Count();
  void ShowSkipLevelPopup();
  void CloseGameplay(const char* button);
  void GiveUp();
  void Stay();
  void CheckForDeviceBackButton();

  engine::Ref<GameplayCompletePopup> gameplayCompletePopup;
  engine::Ref<DontGiveUpGenericPopup> dontGiveUpGenericPopup;
  engine::Ref<HowToPlaySTDPopup> howToPlayPopup;
  engine::Ref<SkipLevelToastSTDPopup> skipLevelToastSTDPopup;
  int flying_ = 0;  // finds that have not reached the counter
};

}  // namespace QorvPlugin::STD
