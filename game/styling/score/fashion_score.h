#pragma once
// The live score beside the model: a tape that rises with the look, under the mentor's face.
#include <string>
#include <vector>

#include "engine/ui/slider.h"
#include "game/gamedata/score/score_calculator.h"

DEFINE_ENUM(FashionExpression, None, Sad, Neutral, Smile, Happy)

struct FashionExpressionRuleSO {
  int minScore = 0, maxScore = 0;  // of 10, both included
  engine::Color color;             // of the tape
  FashionExpression expression = FashionExpression::None;
};
DESCRIBE(FashionExpressionRuleSO, minScore, maxScore, color, expression)

// The resource of this name: how the mentor takes a score.
struct FashionScoreUIConfigSO {
  int maxScore = 10;         // fills the tape
  int minItemsRequired = 2;  // with fewer she has no opinion yet
  std::vector<FashionExpressionRuleSO> expressionRules;

  FashionExpression GetExpression(int score, int equippedItemCount) const;
  // Null when no rule has the expression.
  const FashionExpressionRuleSO* GetExpressionRule(FashionExpression expression) const;
  // From 0 to 1.
  float Fill(int score) const;
};
DESCRIBE(FashionScoreUIConfigSO, maxScore, minItemsRequired, expressionRules)

class FashionScoreUIController : public engine::Component {
 public:
  COMPONENT_TYPE(FashionScoreUIController)
  static inline engine::Ref<FashionScoreUIController> instance;
  // The look has changed: its score of 10, and how many items it has.
  static inline engine::Event<int, int>& UpdateScoreUIAction = ScoreCalculator::mentorScored;
  // The player is done with a step, which is named: the mentor's state is reported.
  static inline engine::Event<const std::string&> TriggerMentorStyleScoreAction;

  // In design mode it stays hidden.
  void EnableScoreUI(bool enable);
  // Goes to the side on which the panel of canvases is not.
  void ShiftPanel();
  void OnClickMentor();

  engine::Ref<engine::Rect> ScoreUI;  // all that is seen
  engine::Ref<engine::Slider> bar;
  engine::Ref<engine::Image> fillImage;
  std::vector<engine::Ref<engine::Object>> faces;  // from Sad to Happy

 private:
  void OnCreate() override;
  void OnStart() override { ShiftPanel(); }
  void OnEnable() override;
  void OnDisable() override;
  void UpdateScoreUI(int score, int equippedItemCount);
  void TriggerMentorStyleScore(const std::string& source);
  void SetScore(float seconds);
  void SetExpression(FashionExpression expression);

  FashionScoreUIConfigSO config;
  int curentScore = 0;
  FashionExpression currentExpression = FashionExpression::None;
};

// The panel of the scene "PopUp" in which the mentor explains herself.
class MentorPopup : public engine::Component {
 public:
  COMPONENT_TYPE(MentorPopup)
  void OnClickOkayButton() { Leave("okay"); }
  void OnClickCloseButton() { Leave("close"); }

 private:
  void OnEnable() override;
  void Leave(const char* button);
};
