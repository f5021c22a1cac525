/*
 * Draws a chapter's progress as a ring, where the caller's completed flag outranks the counts.
 */
#include "game/timed_modes/screens/level_ring.h"

#include <fmt/format.h>

#include <algorithm>

namespace TimedModes {

COMPONENT(LevelRing, (FillImage, levelNumberText, tickImage, incompleteColor, completeColor), ())

void LevelRing::Show(int played, int levels, bool isCompleted) {
  // With 3 of 5 played the fill is 0.6; a chapter of 0 levels divides by 1 instead of 0.
  FillImage->SetFill(isCompleted ? 1 : static_cast<float>(played) / static_cast<float>(std::max(levels, 1)));
  FillImage->SetColor(isCompleted ? completeColor : incompleteColor);
  tickImage->SetActive(isCompleted);
  levelNumberText->GetObject()->SetActive(!isCompleted);
  levelNumberText->SetText(fmt::format("{}/{}", played, levels));
}

}  // namespace TimedModes
