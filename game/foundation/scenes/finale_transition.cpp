/*
 * Picks the backdrop for the level's theme once, on creation, and later plays the texts over it.
 * ShowTransitionTexts fills the labels at once but shows, moves and fades them only after the
 * delay. OnCreate also sets Instance, so it has to run before the texts are asked for through it.
 */
#include "game/foundation/scenes/finale_transition.h"

#include <algorithm>

#include "engine/tween/objects.h"
#include "engine/ui/label.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/texts/text_localization.h"

using namespace engine;
using MyGame::SubCategory;

COMPONENT(TransitionScreenController,
          (transitionDuration, slideSpeedTwoLine, slideSpeedThreeLine, twoLines, threeLines, backdrops), ())

void TransitionScreenController::OnCreate() {
  Instance = this;
  constexpr SubCategory themes[] = {SubCategory::Fantasy, SubCategory::Modern, SubCategory::Prewedding,
                                    SubCategory::Bohemian};
  // A theme that is not in the list gives 4, one past the last entry, and so picks the fifth
  // child, the picture for all other themes.
  auto chosen = std::ranges::find(themes, CurrentLevel::Theme()) - std::begin(themes);
  for (Object* backdrop : backdrops->Children()) backdrop->SetActive(backdrop->SiblingIndex() == chosen);
}

void TransitionScreenController::ShowTransitionTexts(const std::vector<std::string>& keys, float delay) {
  const bool isThree = keys.size() == 3;
  Object* lines = isThree ? threeLines.Get() : twoLines.Get();
  const float distance = isThree ? slideSpeedThreeLine : slideSpeedTwoLine;
  auto labels = lines->GetAllInChildren<Label>();
  for (std::size_t i = 0; i < std::min(labels.size(), keys.size()); ++i)
    labels[i]->SetText(TextLocalization::Get(keys[i]));
  CallLater("Show", delay, [this, lines, labels, distance] {
    lines->SetActive(true);
    auto slide = [this](Object* line, float by) {
      tween::MoveX(line, line->LocalPosition().x + by, transitionDuration);
    };
    // The outer lines move in opposite directions, and a middle line stays where it is.
    slide(labels.front()->GetObject(), distance);
    slide(labels.back()->GetObject(), -distance);
    for (Label* label : labels)
      Tween::To(label, 1.f, 0.f, transitionDuration / 2, [label](float alpha) {
        label->SetAlpha(alpha);
      }).Delay(transitionDuration / 2);
  });
}
