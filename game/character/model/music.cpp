// A record that is "worn": its tune plays in place of the game's music, and its sleeve stands beside the model.
#include "engine/audio/sound_source.h"
#include "engine/core/log.h"
#include "game/character/character_model.h"
#include "game/character/model_stage.h"
#include "game/character/sprites.h"
#include "game/content/asset_bundle_api.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"

using namespace engine;

namespace {

// Swaps the game's background music for a worn record and back again. LoadMusic finds the clip and
// ApplyModelDress hands it to PlayMusic, which pauses the background music and sets the clip on a
// looping source on the music layer's object; the sleeve is fetched after that. ClearMusic notes
// the name and position of a playing clip before stopping it, so that PlayMusic can later take up
// the same clip where it left off.
void ResumeBackgroundMusic() {
  if (SoundManager& sound = SoundManager::Instance(); sound.isAudioPause()) sound.ResumeMusic();
}

// The switch and the ads silence whichever of the two musics is on.
FigureMusic MusicOf(Ref<SoundSource> source) {
  // These functions are kept beyond this call, so each tests the source anew.
  return {.isWorn = [source] { return source && source->clip; },
          .isPlaying = [source] { return source && source->IsPlaying(); },
          .play =
              [source](bool play) {
                // A request for the state that the source is already in does nothing.
                if (source && play != source->IsPlaying()) play ? source->Play() : source->Pause();
              }};
}

}  // namespace

SoundSource* CharacterModel::MusicSource() const { return music ? music->Get<SoundSource>() : nullptr; }

void CharacterModel::LoadMusic(const std::string& id, ItemCanvas canvas) {
  auto found = std::make_shared<Ref<SoundClip>>();
  Routine lookUp = AssetBundleAPIBehaviour::Instance().GetContentAudioClip(
      canvas, id, [found](Ref<SoundClip> clip) { *found = clip; });
  Await(music.Get(), id, std::move(lookUp), [=, this] {
    ApplyModelDress(Category::Music, id, found->Get(), GameDataManager::GetOutfitInfo(Category::Music, id),
                    canvas);
  });
}

void CharacterModel::ApplyModelDress(Category category, const std::string& fileName, SoundClip* clip,
                                     const OutfitInfo* outfitInfo, ItemCanvas canvas) {
  if (category != Category::Music)
    return LogWarning("ApplyModelDress(AudioClip) called for non-music category.");
  if (!music) return LogWarning("Music SpriteRenderer is null. Cannot play audio.");
  // The tune does not wait for the sleeve, and it is set even if the item has no layout.
  PlayMusic(fileName, clip);
  if (!outfitInfo) return;
  Fetch(music.Get(), canvas, {fileName}, [this, layout = *outfitInfo](const Pictures& art) {
    music->sprite = art[0];
    music->sortingOrder = layout.layer;
    PlaceOnModel(*music, layout, modelId);
  });
}

void CharacterModel::PlayMusic(const std::string& item, SoundClip* clip) {
  SoundSource& source = *music->GetObject()->GetOrAdd<SoundSource>();
  // Without a clip the source is emptied and the background music resumes, so that a failed load
  // does not leave the game silent.
  if (!clip) {
    source.clip = nullptr;
    SoundManager::Instance().ResumeMusic();
    return LogWarning("AudioClip null for item {}", item);
  }
  SoundManager::Instance().PauseMusic();
  // The same tune goes on without starting over. Clips are compared by name, so another object
  // with the same name counts as the same tune.
  if (source.clip && source.clip->name == clip->name && source.IsPlaying()) return;
  source.loop = true;
  source.clip = clip;
  // With 37.5 seconds noted for this clip it continues from there, while another clip starts
  // without that position. The note is dropped in both cases, so it serves once.
  if (clip->name == m_savedMusicClipName && m_savedMusicTime > 0) source.SetPosition(m_savedMusicTime);
  m_savedMusicTime = 0;
  m_savedMusicClipName.clear();
  // An opponent's clip is set on its source but neither played nor registered here.
  if (!IsPlayer) return;
  // Registered even when the sound is off, so that the switch has something to start later.
  SoundManager::figureMusic = MusicOf(&source);
  if (Saved::IsSoundOn) source.Play();
}

void CharacterModel::ClearMusic() {
  if (const SoundSource* source = MusicSource(); source && source->clip && source->IsPlaying()) {
    // The player's own choice plays on while ready-made looks are tried.
    const StylingStage* styling = Styling();
    // Off the styling screen there is no snapshot, so -1 is passed as the index.
    const std::string own =
        EventInfo::GetMultipleItemData(Category::Music, styling ? styling->SnapshotMusicIndex() : -1);
    // A clip may bear the item's id alone or with a suffix: the id "tune" matches both "tune" and
    // "tune_play".
    if (source->clip->name == own || source->clip->name == own + "_play") return;
    m_savedMusicTime = source->Position();
    m_savedMusicClipName = source->clip->name;
  }
  StopMusicAndResumeBgMusic();
}

void CharacterModel::StopMusicAndResumeBgMusic() {
  if (SoundSource* source = MusicSource()) {
    source->Stop();
    source->clip = nullptr;  // or the sound switch would start it again
  }
  Empty(music.Get());
  ResumeBackgroundMusic();
}
