// The game is silent while an ad plays, and comes back whatever the ad or the system did to its sound.
#include "engine/audio/audio.h"

#include <algorithm>

#include "engine/time/clock.h"
#include "game/ads/ad_helper.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"
#include "platform/ads/ads.h"

using engine::Time;

namespace {

// Seconds of real time.
constexpr double kWindow = 5;    // for which the sound is watched after each change
constexpr double kLongest = 60;  // for which it is watched at all
constexpr double kOftenFor = 2;  // at the start of it, every ...
constexpr double kOften = 0.1, kSeldom = 0.5;
constexpr double kSecondKick = 0.25;

// The game may have the focus under an ad that lies in its own window.
bool IsAnyAdOnScreen() { return QorvAdHelper::isWatchingVideo || platform::Ads().IsInOurWindow(); }

void BringBack() {
  engine::Audio::SetPaused(false);
  SoundManager& sound = SoundManager::Instance();
  if (sound.NeedsAdAudioResume()) sound.ToggleSound(true, false);
}

}  // namespace

void QorvAdHelper::PauseGameAudioForAd() {
  reassert_.Stop();
  wasAudioPausedForAd_ = true;
  adAudioRecoveryDeadline_ = Time::RealNow() + kWindow;
  SoundManager::Instance().ToggleSound(false, false);
}

void QorvAdHelper::ResumeGameAudioAfterAd() {
  engine::Audio::SetPaused(false);
  if (!wasAudioPausedForAd_) return;
  reassert_.Stop();
  wasAudioPausedForAd_ = Saved::IsSoundOn;
  if (!wasAudioPausedForAd_) return;
  adAudioRecoveryDeadline_ = Time::RealNow() + kWindow;
  BringBack();
  reassert_ = StartRoutine(ReassertAudio());
}

engine::Routine QorvAdHelper::ReassertAudio() {
  const double start = Time::RealNow();
  co_await engine::RealSeconds(kOften);
  while (Time::RealNow() < std::min(adAudioRecoveryDeadline_, start + kLongest) && Saved::IsSoundOn) {
    if (IsAnyAdOnScreen()) adAudioRecoveryDeadline_ = Time::RealNow() + kWindow;
    else BringBack();
    co_await engine::RealSeconds(!IsAnyAdOnScreen() && Time::RealNow() < start + kOftenFor ? kOften
                                                                                           : kSeldom);
  }
  wasAudioPausedForAd_ = false;
}

void QorvAdHelper::OnFocus(bool focused) {
  CancelCalls("CloseLostAd");
  if (!focused) return;
  RecoverAudio();
  ExpectTheClose();
}
void QorvAdHelper::OnPause(bool paused) { OnFocus(!paused); }

// Back from elsewhere. An ad may have ended there without a word.
void QorvAdHelper::RecoverAudio() {
  if (!wasAudioPausedForAd_ || !Saved::IsSoundOn || IsAnyAdOnScreen()) return;
  ResumeGameAudioAfterAd();
  StartRoutine(SecondKick());
}

engine::Routine QorvAdHelper::SecondKick() {
  co_await engine::RealSeconds(kSecondKick);
  if (wasAudioPausedForAd_ && Saved::IsSoundOn && !IsAnyAdOnScreen()) BringBack();
}
