/*
 * Plays a clip through one Voice, with a second one for the clip that fades out and a list of
 * short sounds. Play and SetPosition get their voice from MakeVoice, which replaces it when the
 * clip has changed. OnLateUpdate then carries volume and loop to the voices in each frame, moves
 * the cross-fade on and drops what has ended.
 */
#include "engine/audio/sound_source.h"

#include <cmath>
#include <numbers>

#include "engine/audio/voice.h"
#include "engine/core/log.h"
#include "engine/time/clock.h"

namespace engine {

COMPONENT(SoundSource, (clip, volume, loop, playOnStart), (Play, Pause, Stop))

SoundSource::SoundSource() = default;
// Defined here because the header only declares Voice, and unique_ptr needs the whole class to
// delete it.
SoundSource::~SoundSource() = default;

bool SoundSource::MayPlay() const {
  if (IsActiveAndEnabled()) return true;
  LogWarning("{} is hidden and cannot play", GetObject()->Path());
  return false;
}

// A voice made for a former clip does not count as Playing, so it is replaced here and the new one
// starts at 0.
Voice* SoundSource::MakeVoice() {
  if (!clip) return nullptr;
  if (!Playing()) {
    voice_ = std::make_unique<Voice>(clip->Open());
    voiceClip_ = clip;
  }
  voice_->SetLoop(loop);
  voice_->SetVolume(volume);
  return voice_.get();
}

void SoundSource::Play() {
  if (!clip || !MayPlay()) return;
  Voice* voice = MakeVoice();
  if (voice->IsPlaying()) voice->SetPosition(0);
  voice->Play();
}

void SoundSource::CrossFade(SoundClip* next, float seconds) {
  if (!next || !MayPlay()) return;
  // Taken out before Stop, which would destroy it. When nothing plays, the next clip starts at
  // full volume without a fade.
  std::unique_ptr<Voice> last = IsPlaying() ? std::move(voice_) : nullptr;
  const Ref<SoundClip> lastClip = clip;
  Stop();
  clip = next;
  Play();
  if (!last) return;
  leaving_ = std::move(last);
  leavingClip_ = lastClip;
  faded_ = 0;
  fadeSeconds_ = seconds;
  // Silences the newcomer at once; otherwise it would be heard at full volume until the next
  // update.
  StepFade();
}

void SoundSource::StepFade() {
  if (!leaving_) return;
  if (!leavingClip_ || !leaving_->IsPlaying()) return EndFade();
  // As loud together as each alone.
  const float angle = faded_ * std::numbers::pi_v<float> / 2;
  // Halfway both factors are about 0.71, and their squares add up to 1.
  leaving_->SetVolume(volume * std::cos(angle));
  if (voice_) voice_->SetVolume(volume * std::sin(angle));
}

void SoundSource::EndFade() {
  leaving_.reset();
  leavingClip_ = nullptr;
  faded_ = 1;
}

void SoundSource::Pause() {
  EndFade();
  if (Voice* voice = Playing()) voice->Pause();
}

void SoundSource::Stop() {
  EndFade();
  voice_.reset();
  voiceClip_ = nullptr;
}

bool SoundSource::IsPlaying() const { return Playing() && Playing()->IsPlaying(); }
float SoundSource::Position() const { return Playing() ? static_cast<float>(Playing()->Position()) : 0; }
void SoundSource::SetPosition(float seconds) {
  if (Voice* voice = MakeVoice()) voice->SetPosition(seconds);
}

void SoundSource::PlayOnce(SoundClip* sound, float itsVolume) {
  if (!sound || !MayPlay()) return;
  Short& made = shorts_.emplace_back(std::make_unique<Voice>(sound->Open()), sound, itsVolume);
  made.voice->SetVolume(volume * itsVolume);
  made.voice->Play();
}

void SoundSource::OnEnable() {
  if (playOnStart) Play();
}

void SoundSource::OnLateUpdate() {
  if (voice_ && !Playing()) Stop();  // another clip was set, or this one was unloaded
  if (voice_) {
    // Must come before StepFade, which lowers it again during a fade. When the fade ends, this
    // full volume simply stays.
    voice_->SetVolume(volume);
    voice_->SetLoop(loop);
  }
  if (leaving_ && (faded_ += Time::Delta() / fadeSeconds_) >= 1) EndFade();
  StepFade();
  std::erase_if(shorts_, [](const Short& one) { return !one.clip || !one.voice->IsPlaying(); });
  for (Short& one : shorts_) one.voice->SetVolume(volume * one.volume);
}

// Stop leaves the short sounds alone, so they are cleared separately.
void SoundSource::OnDisable() {
  Stop();
  shorts_.clear();
}

}  // namespace engine
