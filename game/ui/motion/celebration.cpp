/*
 * Switches on signs of success and feeds a camera's view into a picture of the interface. Apart
 * from the sharing of a header, its four components work independently of each other.
 */
#include "game/ui/motion/celebration.h"

#include "engine/animation/animator.h"
#include "engine/core/random.h"
#include "game/gamedata/state/game_datas.h"

using namespace engine;

COMPONENT(ConfettiManager, (confettiList, godRayList), (PlayRandomConfetti))
COMPONENT(EffectsScript, (confettiAnim, godRaysAnim, nextButton), (turnOnConfettiAnim))
COMPONENT(AnimateClaimButton, (), (Animate))
COMPONENT(RenderParticlesEffect, (particlesCamera, targetImage, width, height), ())

void ConfettiManager::PlayRandomConfetti() {
  if (confettiList.empty()) return;
  const auto chosen = static_cast<std::size_t>(Random::Range(0, static_cast<int>(confettiList.size())));
  confettiList[chosen]->SetActive(true);
  // The list of rays may be shorter than that of confetti; the confetti then comes alone.
  if (chosen < godRayList.size()) godRayList[chosen]->SetActive(true);
}

void EffectsScript::turnOnConfettiAnim() {
  for (const auto& shown : {confettiAnim, godRaysAnim, nextButton}) shown->SetActive(true);
  // A draw is not a loss: at equal scores the rays go to the player's layer.
  const bool isLost = GameDatas::myCurrentScore < GameDatas::botScore;
  godRaysAnim->layer = Layers::Number(isLost ? "OpponenttPlayer" : "MainPlayer");
  nextEnabled.Raise();
}

void AnimateClaimButton::Animate(bool on) { Get<Animator>()->SetSwitch("Animate", on); }

void RenderParticlesEffect::OnCreate() {
  renderTexture_ = std::make_unique<Surface>(width, height, "particles");
  Camera* camera = particlesCamera ? particlesCamera.Get() : Get<Camera>();
  // The surface is held in a member because the camera gets only a bare pointer to it.
  camera->SetTarget(renderTexture_.get());
  targetImage->SetTexture(&renderTexture_->Picture());
}
