#pragma once
// The end of every level against an opponent, the scene "MPCCompanionCompareScreen": a CountDown, the
// FaceOffReveal of two LookStages, and then time to look at both. It pays nothing; the result screen follows.
#include "engine/ui/label.h"
#include "game/character/model_stage.h"

class CountDown;
class FaceOffReveal;
class LookStage;

namespace Qorv::SpecialChallenge {

class MPCCompanionCompareScreen : public engine::Component, public VersusStage {
 public:
  COMPONENT_TYPE(MPCCompanionCompareScreen)
  static inline engine::Ref<MPCCompanionCompareScreen> instance;

  static bool IsPlayerWin();

  // In a make-up level the make-over comes first.
  void OnClickNextButton();
  // Records the duel and leaves.
  void SwitchToEndScreen();

  // One look on the whole screen.
  void OpenFullViewOfModel(bool isPlayer);
  void CloseFullView();
  // Lists what the opponent wears.
  void OnClickBotItemsButton();

  engine::SpriteRenderer* BackgroundOf(bool isPlayer) const override;
  engine::SpriteRenderer* CompanionOf(bool isPlayer) const override;
  void PlaceCompanion(engine::SpriteRenderer& companion) override;

  engine::Ref<CountDown> countDown;
  engine::Ref<FaceOffReveal> reveal;
  bool canPlayAnimation = true;  // no: the countdown leads straight to the end
  engine::Ref<engine::Label> levelText;
  engine::Ref<engine::Object> mainPanel, fullViewCloseBtn, tapToContinue;
  engine::Ref<engine::Rect> fullViewWindow;

 protected:
  LookStage& Stage(bool isPlayer) const;
  virtual bool HasMakeOver() const;
  virtual void ReportFullScreen(bool isOpen) const;

 private:
  void OnCreate() override;
  void OnStart() override;
  engine::Routine Run();
  engine::Routine AnimatemakeOver();
  void ShowAlone(bool isPlayer);
  void ReportFullView(bool isOpen) const;

  bool isPlayerZoomed = false;
  bool hasEnded_ = false;
};

}  // namespace Qorv::SpecialChallenge
