/*
 * Turns a score into a volume of stars and pours it into the images in order, each waiting for the
 * one before.
 */
#include "game/results/collect/end_screen_star_animation.h"

#include "engine/tween/interface.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/state/game_datas.h"
#include "game/results/stars.h"

using namespace engine;

COMPONENT(EndScreenStarAnimation, (m_starFill, m_fillSpeed), (ShowStartAnimation))

float EndScreenStarAnimation::StarVolume(float score, GameMode mode) {
  return mode == GameMode::Multiplayer ? static_cast<float>(ExactStars(score)) : std::ceil(score / 10);
}

void EndScreenStarAnimation::ShowStartAnimation() {
  StopRoutines();
  for (const Ref<Image>& star : m_starFill) {
    Tweens::Kill(star.Get());
    star->SetFill(0);
  }
  StartRoutine(Fill(StarVolume(GameDatas::myCurrentScore, CurrentLevel::mode)));
}

Routine EndScreenStarAnimation::Fill(float volume) {
  for (const Ref<Image>& star : m_starFill) {
    // A volume of 2.5 gives 1, 1, 0.5 and then 0. The duration grows with the target, so at a
    // speed of 0.2 a full star takes 5 seconds and a half one 2.5.
    const float target = std::clamp(volume--, 0.f, 1.f);
    if (target > 0) co_await tween::Fill(star.Get(), target, target / m_fillSpeed).Ease(Ease::Linear);
  }
}
