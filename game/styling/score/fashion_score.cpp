/*
 * Keeps the live display in step with the look. A score and an item count arrive through an event,
 * the rules of the config turn them into an expression, and this picks the face and the bar's
 * colour while the score sets its fill. The controller listens only while it is enabled. While the
 * display is hidden, score and expression are still stored, and the bar catches up when it is
 * shown again. A tap on the mentor opens a popup, whose own component reports its showing and its
 * closing.
 */
#include "game/styling/score/fashion_score.h"

#include <algorithm>

#include "engine/resources/resources.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/styling_extras.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/ui/popups/popup.h"

using namespace engine;

COMPONENT(FashionScoreUIController, (ScoreUI, bar, fillImage, faces), (OnClickMentor))
COMPONENT(MentorPopup, (), (OnClickOkayButton, OnClickCloseButton))

// --- Rules ---

FashionExpression FashionScoreUIConfigSO::GetExpression(int score, int equippedItemCount) const {
  // Too few items outweigh the score: with a minimum of 2, a single item that scores 9 still gives
  // Neutral.
  if (equippedItemCount < minItemsRequired) return FashionExpression::Neutral;
  // The first rule that fits wins, so the order of the rules matters where ranges overlap. A score
  // in no range falls through to Sad.
  for (const FashionExpressionRuleSO& rule : expressionRules)
    if (rule.minScore <= score && score <= rule.maxScore) return rule.expression;
  return FashionExpression::Sad;
}

const FashionExpressionRuleSO* FashionScoreUIConfigSO::GetExpressionRule(FashionExpression expression) const {
  auto rule = std::ranges::find(expressionRules, expression, &FashionExpressionRuleSO::expression);
  // The pointer leads into expressionRules and holds only as long as that vector is not changed.
  return rule == expressionRules.end() ? nullptr : &*rule;
}

float FashionScoreUIConfigSO::Fill(int score) const {
  // Scores below 2 leave the bar empty. With a maxScore of 10, 7 gives 0.7 and 12 is held at 1.
  // The inner max keeps a maxScore of 0 from dividing by zero.
  return score < 2 ? 0 : std::min(static_cast<float>(score) / static_cast<float>(std::max(maxScore, 1)), 1.f);
}

// --- The display ---

void FashionScoreUIController::OnCreate() {
  instance = this;
  if (auto* rules = Resources::Get<FashionScoreUIConfigSO>("FashionScoreUIConfigSO")) config = *rules;
}

void FashionScoreUIController::OnEnable() {
  UpdateScoreUIAction.Add(this, &FashionScoreUIController::UpdateScoreUI);
  TriggerMentorStyleScoreAction.Add(this, &FashionScoreUIController::TriggerMentorStyleScore);
}

void FashionScoreUIController::OnDisable() {
  UpdateScoreUIAction.RemoveAll(this);
  TriggerMentorStyleScoreAction.RemoveAll(this);
}

void FashionScoreUIController::EnableScoreUI(bool enable) {
  // Read before SetActive, which would overwrite the answer.
  const bool wasShown = ScoreUI->GetObject()->IsActive();
  ScoreUI->GetObject()->SetActive(enable && CurrentLevel::mode != GameMode::MakeYourDress);
  if (enable && !wasShown) SetScore(0);  // the look may have changed meanwhile
}

void FashionScoreUIController::ShiftPanel() {
  const bool isLeft = Saved::ToggleCanvasPanelShift;
  const glm::vec2 corner{isLeft ? 0 : 1, ScoreUI->AnchorMin().y};
  ScoreUI->SetAnchors(corner, corner);
  // Only the sign of the offset is set, never flipped: -30 becomes 30 on the left and stays -30 on
  // the right, so a repeated call does no harm.
  ScoreUI->SetAnchoredX(std::copysign(ScoreUI->AnchoredPosition().x, isLeft ? 1.f : -1.f));
}

void FashionScoreUIController::UpdateScoreUI(int score, int equippedItemCount) {
  curentScore = score;
  // The expression comes first, because SetScore takes the bar's colour from it.
  SetExpression(config.GetExpression(score, equippedItemCount));
  if (ScoreUI->GetObject()->IsActive()) SetScore(0.1f);
}

void FashionScoreUIController::SetScore(float seconds) {
  // Without a rule for the expression the colours stay as they were, but the bar still moves.
  if (const FashionExpressionRuleSO* rule = config.GetExpressionRule(currentExpression)) {
    fillImage->SetColor(Blend(rule->color, Color{}, 0.3f));
    fillImage->SetGradient(rule->color);
  }
  Tweens::Kill(bar.Get());
  tween::Slide(bar.Get(), config.Fill(curentScore), seconds).Ease(Ease::Linear);
}

void FashionScoreUIController::SetExpression(FashionExpression expression) {
  // An unchanged expression ends here, so the face does not pop again with each new score.
  if (std::exchange(currentExpression, expression) == expression) return;
  // Counting starts at 1 because None, the first expression, has no face: faces[0] belongs to Sad.
  for (int mood = 1; const Ref<Object>& face : faces) {
    face->SetActive(mood++ == static_cast<int>(expression));
    if (!face->IsActive()) continue;
    Tweens::Kill(face.Get());
    face->SetLocalScale(glm::vec3(0.8f));
    tween::Scale(face.Get(), 1, 0.25f).Ease(Ease::OutBack);
  }
}

void FashionScoreUIController::TriggerMentorStyleScore(const std::string& source) {
  QorvFireBaseEvents::Log_mentor_progress_bar(curentScore, NameOf(currentExpression), source);
}

void FashionScoreUIController::OnClickMentor() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POUP_Mentor_Ftue);
  Saved::IsMentorStylistScoreFtueShown = true;
  GameDataManager::SavePlayerData(false);
}

// --- Her explanation ---

void MentorPopup::OnEnable() {
  QorvFireBaseEvents::Log_ftue_mentor_style_score("shown", "", "mentor_progress_bar");
}

void MentorPopup::Leave(const char* button) {
  PopUp::instance->CloseWithTransition();
  QorvFireBaseEvents::Log_ftue_mentor_style_score("tap", button, "mentor_progress_bar");
}
