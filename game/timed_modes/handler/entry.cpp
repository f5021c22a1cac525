// Into a chapter, and from there into its list or straight into a level.
#include "engine/core/log.h"
#include "game/analytics/context.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/level_choice.h"
#include "game/levels/start/pre_game.h"
#include "game/persistence/saved.h"
#include "game/timed_modes/content/levels_data.h"
#include "game/timed_modes/content/stored_bundle.h"
#include "game/timed_modes/handler/levels_loader.h"
#include "game/timed_modes/mode_handler.h"

using namespace engine;
using Qorv::GameManager;

namespace TimedModes {

int ModeHandler::UnlockLevelRemain() const {
  // With 10 levels needed, 4 single-player and 3 versus levels played leave 3. The result goes
  // below 0 once more have been played than needed.
  return configSet.unlocksAfterLevel - Saved::LevelsPlayed - Saved::MultiPlayerLevelsPlayed;
}

std::string ModeHandler::UnlockText() const {
  const int left = UnlockLevelRemain();
  // With 10 needed: 10 left means none played yet and takes the first text, 9 to 2 take the
  // second, and 1 or less takes the last.
  const char* key = left == configSet.unlocksAfterLevel ? "se_playXlevels"
                    : left >= 2                         ? "se_playXmorelevels"
                                                        : "se_play1morelevel";
  return Translated(key, left);
}

LevelsData* ModeHandler::GetLevelsData() const { return Selected() ? Selected()->levelsData.get() : nullptr; }
int ModeHandler::MaxLevels() const { return IsLevelsDataReady() ? GetLevelsData()->Count() : 0; }
bool ModeHandler::IsLevelBundleLoading() const { return loader_->IsLoading(); }
bool ModeHandler::HasLevelsBundleOnDisk() const {
  return StoredBundle::IsOnDevice(Config().levelsBundleName);
}

// True means the levels are there and the caller may go on at once. False means they are not; if
// the chapter has progress, the loader has been asked, and it calls GoIn itself when a waiting
// player's levels arrive.
bool ModeHandler::EnsureLevelsDataLoaded(bool fromChapterSelect) {
  if (IsLevelsDataReady()) {
    MaxLevelSetting() = MaxLevels();
    return true;
  }
  // Without progress there is no chapter to load for, so nothing is started.
  if (Progress()) loader_->StartLevelsDataDownload(fromChapterSelect);
  return false;
}

void ModeHandler::Enter() {
  if (!Progress()) {
    LogError("{} EnterEvent: no special event at index {}", names.tag, selected);
    return EndEntry();
  }
  // Set before the levels are asked for, because the loader goes in at the end of a download only
  // while this still holds.
  isEntering_ = true;
  if (EnsureLevelsDataLoaded(true)) GoIn();
}

void ModeHandler::EnterChapter(int index, bool startsLevel) {
  // Both flags are set before Enter, since GoIn may run within that call and chooses between the
  // list and a level by the first of them.
  GameManager::FromContinuPlaying = GameManager::EnteredFromFeaturedCarousel = startsLevel;
  selected = index;
  Enter();
}

void ModeHandler::EndEntry() {
  isEntering_ = false;
  // The flag is used up with the entry, so a later one does not start a level by mistake.
  Take(GameManager::FromContinuPlaying);
}

void ModeHandler::GoIn() {
  // Read before EndEntry, which takes the flag away.
  const bool startsLevel = GameManager::FromContinuPlaying;
  EndEntry();
  // Only the way to the list asks for a network; a start straight into a level goes on without
  // one. The entry has already ended here, so nothing has to be undone.
  if (!startsLevel && !NetworkChecks::NetworkAvailable(true))
    return QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "no_internet",
                                                QorvFireBaseEvents::GameModeEventName(names.mode), "home");
  // The stars must fit the loaded count of levels before anything below reads the progress.
  SyncProgressionToLoadedLevelsData(selected);
  // The exchange gives the old value, so the progress is saved only at the first entry into the
  // chapter.
  if (!std::exchange(Progress()->hasUserEntered, true)) ChapterProgress::Save();
  CurrentLevel::Enter(names.mode);
  MaxLevelSetting() = MaxLevels();
  OnEntering();
  if (startsLevel) StartGamePlay();
  else openSpecialEventsList();
}

void ModeHandler::openSpecialEventsList() { GoStraightTo(LevelsPlace()); }

int ModeHandler::PositionToContinue() const {
  // A chapter played through starts again at its first level when it is opened from the carousel;
  // from elsewhere the stored position counts.
  const bool beginsAnew = RunState::LEVELSTARTSOURCE == QorvFireBaseEvents::FeaturedEventCarouselSource &&
                          Progress()->IsPlayedThrough();
  const int position = CurrentLevel::position;
  // A position of -1, or one of 10 in a chapter of 10 levels, also leads back to 0.
  return beginsAnew || position < 0 || position >= MaxLevels() ? 0 : position;
}

void ModeHandler::StartGamePlay() {
  const int position = PositionToContinue();
  // The position is a place in the order, and the value found there is the level: in the order 4,
  // 7, 2, position 1 plays level 7.
  const int level = GetLevelOrder().at(static_cast<std::size_t>(position));
  // The choice has to be made before Cast and StartLevel, which take no level of their own.
  LevelChoice::PointAt(position, level);
  GameDatas::SetTagText(TextLocalization::GetText(EventType(level)));
  LevelChoice::Cast();
  GameManager::StartLevel();
  // Only for a level that comes: after one that lacks room or content nothing would uncover the page.
  if (auto* home = OpenScreen<HomeScreen>()) home->ShowLevelLoading(PreGameScript::IsPreparing());
}

}  // namespace TimedModes
