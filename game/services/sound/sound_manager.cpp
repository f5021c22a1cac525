/*
 * Plays the music through one source and the coin sounds and the beep through a source each, made
 * in OnCreate. Music runs either as a routine that steps through a group of clips or as one
 * looping clip set by Repeat; starting one stops the other. Saved::IsSoundOn is the lasting
 * switch, while isPaused_ and pauseTime remember an interruption. The playing routine reads
 * isPaused_ too, so that a pause is not mistaken for the end of a clip.
 */
#include "game/services/sound/sound_manager.h"

#include <algorithm>
#include <utility>

#include "engine/audio/audio.h"
#include "engine/audio/sound_source.h"
#include "engine/core/log.h"
#include "engine/core/random.h"
#include "engine/object/object.h"
#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "engine/tween/scene.h"
#include "engine/ui/button.h"
#include "game/analytics/report.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/timing/singleton.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/services/sound/game_sounds.h"

using namespace engine;

COMPONENT(SoundManager, (), ())

namespace {

constexpr float kFadeSeconds = 0.5f;

Ref<SoundManager>& TheOne() {
  static Ref<SoundManager> manager;
  return manager;
}

const GameSounds& Sounds() { return Resources::Table<GameSounds>(GameSounds::ASSET_PATH); }

void Start(SoundSource& source) {
  // A sound that still plays is left to run on, so quick repeated calls do not restart it.
  if (!source.IsPlaying()) source.Play();
}

}  // namespace

SoundManager& SoundManager::Instance() {
  // Adding the component has to run OnCreate, which enters it in TheOne(); the next line relies on
  // that.
  if (!TheOne()) Object::Make("SoundManager")->Add<SoundManager>();
  return *TheOne();
}

void SoundManager::OnCreate() {
  if (!BecomeTheOne(TheOne(), this)) return;
  auto source = [this](const std::string& clip) {
    SoundSource* made = GetObject()->Add<SoundSource>();
    // The music source starts without a clip, which ResumeMusic later takes as a sign that nothing
    // has been chosen yet.
    if (!clip.empty()) made->clip = Resources::Get<SoundClip>(clip);
    return made;
  };
  audioSource = source({});
  coinCollection = source(Sounds().coinCollection);
  coinCollectCompletion = source(Sounds().coinCollectCompletion);
  beep = source(Sounds().beep);
  Button::anyClicked.Add(this, [this](Button&) { PlayOneShotSound(GameSoundType::TapButton); });
}

// The clips of the first group of a type.
SoundManager::Clips SoundManager::Group(GameSoundType type) const {
  // Later groups of the same type are ignored, and clips that cannot be found are left out. The
  // result may be empty, so callers check it before they pick an index.
  Clips clips;
  for (const GameSound& group : Sounds().sounds) {
    if (group.soundType != type) continue;
    for (const std::string& path : group.soundClips)
      if (SoundClip* clip = Resources::Get<SoundClip>(path)) clips.emplace_back(clip);
    break;
  }
  return clips;
}

// --- The switch ---

void SoundManager::ToggleSound(bool turnOn, bool saveState) {
  LogInfo("SoundManager - Toggle Sound 1{} {}", turnOn, Saved::IsSoundOn);
  // A fade that still runs would go on changing the volume.
  if (std::exchange(isToogleSoundProgress, true)) Tweens::Kill(audioSource.Get(), true);
  // The choice is stored before the music is touched, because ResumeMusic reads it. Turning on
  // without saving therefore stays silent for a player who has sound off.
  if (saveState) Saved::IsSoundOn = turnOn;
  if (figureMusic.isWorn()) figureMusic.play(turnOn && Saved::IsSoundOn);
  else turnOn ? ResumeMusic() : PauseMusic();
  if (saveState) {
    analytics::Report("music").Add(turnOn ? "on" : "off", "1").ModeName().LevelName().Send();
    GameDataManager::SavePlayerData(true);
  }
  OnSoundToggled(turnOn);
}

// --- Music ---

void SoundManager::PlayInGameMusic(GameSoundType type) {
  // With sound off the request is dropped and not kept for later.
  if (!Saved::IsSoundOn) return;
  Clips clips = Group(type);
  if (clips.empty()) return;
  // Any clip of the group counts, so asking again during the third clip does not throw the list
  // back to the first.
  if (audioSource->IsPlaying() && std::ranges::count(clips, audioSource->clip)) {
    LogInfo("The requested music is already playing. No action taken.");
    return;
  }
  // The old routine ends before the source stops; otherwise it could take the silence for the end
  // of its clip and start the next one.
  currentMusicCoroutine.Stop();
  audioSource->Stop();
  Tweens::Kill(audioSource.Get());
  audioSource->volume = 1;
  isPaused_ = false;
  pauseTime = 0;
  isIngameMusicPlaying = true;
  currentClipIndex = 0;
  LogInfo("Starting new music loop...");
  currentMusicCoroutine = StartRoutine(PlayMusicSequentially(std::move(clips)));
}

Routine SoundManager::PlayMusicSequentially(Clips clips) {
  for (;;) {
    // A list that comes to its next clip while sound is off waits here until it is on again.
    co_await Until([] { return Saved::IsSoundOn; });
    audioSource->loop = false;
    // After a fresh start the source is stopped and the clip begins at once. Later rounds usually
    // arrive just before the end of the last clip and blend over.
    if (audioSource->IsPlaying()) {
      audioSource->CrossFade(clips[currentClipIndex].Get(), kFadeSeconds);
    } else {
      audioSource->clip = clips[currentClipIndex];
      audioSource->Play();
    }
    LogInfo("SoundManager Playing clip: {}", audioSource->clip ? audioSource->clip->name : "none");
    // A paused clip is not over. The next one comes in while the last notes fade.
    auto isEnding = [this] { return audioSource->Position() > audioSource->Length() - kFadeSeconds; };
    // Waiting comes before the test, so each round takes at least one frame even if a clip does
    // not play.
    do co_await NextFrame();
    while (isPaused_ || (audioSource->IsPlaying() && !isEnding()));
    // With three clips the index runs 0, 1, 2 and then 0 again.
    currentClipIndex = (currentClipIndex + 1) % static_cast<int>(clips.size());
  }
}

void SoundManager::PlayLoopSound(GameSoundType type) {
  Clips clips = Group(type);
  if (!clips.empty()) Repeat(clips[Random::Range(0, static_cast<int>(clips.size()))]);
}

void SoundManager::PlayTitleSong(GameSoundType type) {
  Clips clips = Group(type);
  if (clips.empty()) return;
  int& index = RunState::lastPlayedMusicIndex;
  // The index is a reference into RunState, so the correction lasts: 3 with a group of three clips
  // becomes 0 there as well.
  if (index >= static_cast<int>(clips.size())) index = 0;
  if (Saved::IsSoundOn) Settings::SetInt("lastplayedTitleSong", index);
  Repeat(clips[index]);
}

void SoundManager::Repeat(Ref<SoundClip> clip) {
  currentMusicCoroutine.Stop();
  Tweens::Kill(audioSource.Get());
  isPaused_ = false;
  pauseTime = 0;
  audioSource->Stop();
  audioSource->volume = 0;
  audioSource->clip = clip;
  audioSource->loop = true;
  // With sound off the clip is still set, so that ResumeMusic can start it later; that also lifts
  // the volume from 0 to 1.
  if (!Saved::IsSoundOn) return;
  audioSource->Play();
  tween::Volume(audioSource.Get(), 1, kFadeSeconds);
}

void SoundManager::ResumeMusic() {
  if (!Saved::IsSoundOn) return;
  Audio::SetPaused(false);
  isPaused_ = false;
  // Music that already plays keeps its place, as setting the position would make it jump.
  if (audioSource->IsPlaying()) return;
  // With no clip and no list started there is nothing to go on with, so the main music begins.
  if (!audioSource->clip && !isIngameMusicPlaying) return PlayInGameMusic(GameSoundType::MainMusic);
  audioSource->volume = 1;
  audioSource->SetPosition(pauseTime);
  audioSource->Play();
}

void SoundManager::PauseMusic() {
  // Only the first of several pauses stores the position, so a second one cannot overwrite it.
  if (!isPaused_) pauseTime = audioSource->Position();
  isPaused_ = true;
  audioSource->Pause();
}

bool SoundManager::isAudioPause() const { return !audioSource->IsPlaying(); }

// --- Short sounds ---

void SoundManager::PlayOneShotSound(GameSoundType type) {
  // The switch is asked here for sounds by type; PlayOneShot itself plays whatever it is given.
  if (!Saved::IsSoundOn) return;
  Clips clips = Group(type);
  if (!clips.empty()) PlayOneShot(clips[Random::Range(0, static_cast<int>(clips.size()))].Get());
}
void SoundManager::PlayOneShot(SoundClip* clip) { audioSource->PlayOnce(clip); }

void SoundManager::PlayCoinSplash() { Start(*coinCollection); }
void SoundManager::StopSplashSound() { coinCollection->Stop(); }
void SoundManager::PlayCoinCollectCompletion() { Start(*coinCollectCompletion); }
void SoundManager::StopCoinCollectCompletion() { coinCollectCompletion->Stop(); }
void SoundManager::PlayBeep() {
  if (Saved::IsSoundOn) Start(*beep);
}

bool SoundManager::NeedsAdAudioResume() const {
  // A pause of all audio settles it at once. Otherwise the figure's track is asked if one is worn,
  // as the normal music is then expected to be silent.
  if (Audio::IsPaused()) return true;
  return figureMusic.isWorn() ? !figureMusic.isPlaying() : isAudioPause();
}
