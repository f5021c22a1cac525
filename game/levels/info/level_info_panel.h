#pragma once
// The card that introduces a level: its story, its customer and her wishes, and in a duel the rival and the
// time. It is the template "levels/info-panel". LevelInfoPopup shows one before a level, and the styling
// screen opens its own for a second look.
#include <string>
#include <vector>

#include "engine/animation/animator.h"
#include "engine/ui/button.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/label.h"
#include "game/levels/info/level_card.h"

class AnimationSequence;
class AnimationSequenceHandler;
class FTUELevelInfoPopup;

class LevelInfoPanel : public LevelCard {
 public:
  COMPONENT_TYPE(LevelInfoPanel)

  // triggerEvent: the player has asked for it. A duel's card shows only then.
  void ShowTipPanel(bool triggerEvent, bool isAtLevelStart);
  void HideTipPanel();
  void OnClickCloseButton();
  bool IsActive() const { return m_animator->GetObject()->IsActive(); }
  // Its lines are still coming in; it cannot be closed meanwhile.
  bool IsAppearing() const;
  bool isShowingAtLevelStart = false;

  // --- The clock of a duel ---
  void ShowTimeDescription(int timeRemaining);
  void InitTipBatchColor();
  void StartOnlineTimer();
  void SetActiveTipBatch(bool active);

  void SkipAnimation();
  void OnAllAnimSeqCompletes();
  void Enablehand();

  // --- Set by the template ---
  engine::Ref<engine::Animator> m_animator;  // on what is shown and hidden
  engine::Ref<engine::Button> m_startButton, m_coolButton;
  engine::Ref<engine::FadeGroup> m_mainButton;  // around both
  engine::Ref<engine::Object> vsPanel;
  engine::Ref<engine::Label> playerName, botName, m_tipPanelTimeDetails;
  engine::Ref<engine::Image> playerImage, botImage;
  engine::Ref<AnimationSequenceHandler> animSequencehandler;
  bool playAnimation = false;  // the first time it shows
  int changeButtonIndex = 0;   // the step that brings the button
  engine::Ref<FTUELevelInfoPopup> fTUELevelInfoPopup;
  engine::Ref<engine::Object> m_ButtonAnimation;  // a pointing hand
  engine::Ref<engine::Image> m_tipBachPatch;      // the badge on the control that opens it, if there is one

  void OnCreate() override;
  void OnStart() override;

 private:
  void OnRequestAdded(CRPatchUI& line) override;
  void ShowDuel(bool isDuel);
  void ShowButtons(bool isDuel);
  void Appear();
  void FTUELevelInfo();
  void OnCompleteEachAnimSequence(AnimationSequence* element);
  void ReportLevelStart() const;
  engine::Routine Close();

  engine::Color m_tempTipBatchColor;
  engine::RoutineHandle closing_;
};

// From where the level was started, as the reports about its card say it.
std::string LevelInfoSource(bool isAtLevelStart);
