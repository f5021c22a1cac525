#pragma once
// Plays sounds in the game.
#include <memory>
#include <vector>

#include "engine/audio/sound_clip.h"
#include "engine/object/component.h"

namespace engine {

class Voice;

// Plays one clip at a time, and any number of short sounds beside it.
// Everything ends when the object is hidden.
//
//   music->clip = Resources::Get<SoundClip>("sounds/waltz");
//   music->loop = true;
//   music->Play();
//   music->PlayOnce(click);
class SoundSource : public Component {
 public:
  COMPONENT_TYPE(SoundSource)
  SoundSource();
  ~SoundSource() override;

  // Another clip ends the one that plays.
  Ref<SoundClip> clip;
  float volume = 1;  // 0 to 1; a change is heard from this frame on
  bool loop = false;
  // Plays by itself whenever the object appears.
  bool playOnStart = false;

  // Goes on from its position, or starts anew when it is playing already.
  void Play();
  // Keeps the position.
  void Pause();
  void Stop();
  bool IsPlaying() const;
  // In seconds; 0 after the end.
  float Position() const;
  void SetPosition(float seconds);
  // Of the clip, in seconds.
  float Length() const { return clip ? clip->length : 0; }

  // Another clip takes over: it comes in while the present one fades out.
  void CrossFade(SoundClip* next, float seconds);

  // A short sound that neither disturbs the clip nor stops with it. The source's volume counts too.
  void PlayOnce(SoundClip* sound, float itsVolume = 1);

  void OnEnable() override;
  void OnLateUpdate() override;
  void OnDisable() override;

 private:
  struct Short {
    std::unique_ptr<Voice> voice;
    Ref<SoundClip> clip;
    float volume;
  };
  bool MayPlay() const;
  // The voice of the present clip; null before its first use.
  Voice* Playing() const { return clip && clip == voiceClip_ ? voice_.get() : nullptr; }
  Voice* MakeVoice();

  // What takes over from another clip comes in, and that one goes.
  void StepFade();
  void EndFade();

  std::unique_ptr<Voice> voice_, leaving_;
  Ref<SoundClip> voiceClip_, leavingClip_;
  float faded_ = 1, fadeSeconds_ = 0;  // how much of a cross-fade is over
  std::vector<Short> shorts_;
};

}  // namespace engine
