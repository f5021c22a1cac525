/*
 * Shared effects for labels, objects and sounds; Tally and PopIn hand back their running tween, so
 * a caller may wait for it or go on.
 */
#include "game/results/show.h"

#include "engine/tween/objects.h"
#include "game/foundation/levels/level_source.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"
#include "game/timed_modes/mode_handler.h"

using namespace engine;

Tween show::Tally(Label* label, int to, float seconds) {
  // A count still running would keep writing its own numbers into the same label.
  Tweens::Kill(label);
  return Tween::To(label, 0, to, seconds, [label](int shown) { label->SetText(std::to_string(shown)); })
      .Ease(Ease::Linear);
}

Tween show::PopIn(Object* object, float seconds) {
  // Shrunk before it is shown, or it could flash at full size.
  object->SetLocalScale(glm::vec3(0));
  object->SetActive(true);
  return tween::Scale(object, 1, seconds).Ease(Ease::OutBack);
}

void show::Replay(Object* effect) {
  effect->SetActive(false);
  effect->SetActive(true);
}

void show::LevelName(Label* label) {
  if (const auto* chapter = TimedModes::ModeHandler::Current())
    return label->SetKey(chapter->LevelNameKey(CurrentLevel::id));
  // Level 12 gives "mp_eventname_12" in multiplayer and "eventname_12" elsewhere.
  const char* prefix = CurrentLevel::mode == GameMode::Multiplayer ? "mp_" : "";
  label->SetKey(fmt::format("{}eventname_{}", prefix, CurrentLevel::id));
}

void show::Sound(SoundClip* clip) {
  if (clip && Saved::IsSoundOn) SoundManager::Instance().PlayOneShot(clip);
}
