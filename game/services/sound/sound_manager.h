#pragma once
// Music and sounds of the whole run, and the switch for them.
//
//   SoundManager::Instance().PlayOneShotSound(GameSoundType::CameraClick);
//
// The music is a list of clips played one after another, or one clip that repeats. Which clips belong to
// which group stands in the resource "GameSounds".
#include <functional>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/object/component.h"

namespace engine {
class SoundClip;
class SoundSource;
}  // namespace engine

DEFINE_ENUM(GameSoundType, TitleMusic, GameMusic, CameraClick, BridalPartyHighScore, BridalPartyAverageScore,
            TapButton, CollectCoin, CollectStar, MiniGame, MainMusic, Beep)

// A music item that the figure of the styling screen wears plays its own track in place of the music. That
// screen answers for it while it is open.
struct FigureMusic {
  std::function<bool()> isWorn = [] { return false; };
  std::function<bool()> isPlaying = [] { return false; };
  std::function<void(bool play)> play = [](bool) {};
};

class SoundManager : public engine::Component {
 public:
  COMPONENT_TYPE(SoundManager)
  using Clips = std::vector<engine::Ref<engine::SoundClip>>;
  // Made when it is first asked for, and there for the rest of the run.
  static SoundManager& Instance();

  // --- The switch, which is saved in Saved::IsSoundOn ---
  // After each change, with the new state.
  static inline engine::Event<bool> OnSoundToggled;
  // The music goes on or pauses, or that of the figure in its place. Without saving, the player's choice stays
  // as it is: that is for the time of a screen or an ad.
  void ToggleSound(bool turnOn, bool saveState);

  // --- Music ---
  // Plays a group from its first clip on, again and again. Nothing happens when it plays already.
  void PlayInGameMusic(GameSoundType type);
  // Repeats one clip of a group: a random one, or that of RunState::lastPlayedMusicIndex.
  void PlayLoopSound(GameSoundType type);
  void PlayTitleSong(GameSoundType type);
  // Goes on from where it was paused, if sound is on.
  void ResumeMusic();
  void PauseMusic();
  bool isAudioPause() const;

  // --- Short sounds. For those of coins and clips of one's own, the caller asks the switch ---
  void PlayOneShotSound(GameSoundType type);
  void PlayOneShot(engine::SoundClip* clip);
  void PlayCoinSplash();
  void StopSplashSound();
  void PlayCoinCollectCompletion();
  void StopCoinCollectCompletion();
  void PlayBeep();

  // Whether something is silent that should be heard after an ad.
  bool NeedsAdAudioResume() const;

  static inline FigureMusic figureMusic;

  void OnCreate() override;

 private:
  Clips Group(GameSoundType type) const;
  void Repeat(engine::Ref<engine::SoundClip> clip);
  engine::Routine PlayMusicSequentially(Clips clips);

  engine::Ref<engine::SoundSource> audioSource, coinCollection, coinCollectCompletion, beep;
  engine::RoutineHandle currentMusicCoroutine;
  int currentClipIndex = -1;
  float pauseTime = 0;                 // where the music was paused, in seconds
  bool isPaused_ = false;              // it waits for ResumeMusic
  bool isIngameMusicPlaying = false;   // a list was started in this run
  bool isToogleSoundProgress = false;  // the switch was used in this run
};
