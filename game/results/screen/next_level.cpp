/*
 * Decides what Next and Replay do and starts the level. Next shows a queued popup first, if there
 * is one, then checks the storage and lets RouteOfNext choose between a level, the diary, a list
 * and the grace panel. StartNextLevel moves CurrentLevel to the chosen level while played_ stays
 * behind, and IsNextTapped remembers the move. If the level does not start, ResetLevelDetails uses
 * the two to go back before the next choice.
 */
#include "engine/device/device.h"
#include "game/analytics/context.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/events/navigation.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/level_choice.h"
#include "game/persistence/saved.h"
#include "game/results/screen/score_handler.h"
#include "game/results/unlocks/event_unlock.h"
#include "game/services/rating/internal_app_rater.h"

using namespace engine;
using Qorv::GameManager;

namespace {

// Each serves both as the source of the start and as the source in the report. isFromReplay looks
// for kReplay again, so it must be the same word in both places.
constexpr const char *kNext = "levelend_next", *kReplay = "levelend_replay";

// The number counts from 1. Chapter modes are not reported here, and whatever else is not a duel
// goes out as a single-player level.
void ReportChoice(GameMode mode, int number, const char* source) {
  if (Chapter::IsMode(mode)) return;
  QorvFireBaseEvents::SelectMPSPLevelEvent(
      mode == GameMode::Multiplayer ? "select_mp_level" : "select_sp_level", number, GameAction::tap, source,
      "unlocked");
}

}  // namespace

// Makes this level the current one, together with its event name and tag. It leaves played_ alone,
// so calling it on played_ undoes an earlier move.
void ScoreHandlerScript::Level::Select() const {
  // The position is the place in the mode's order and the id is the level found there; the event's
  // texts are looked up by id.
  const int id = GameDataManager::GetLevelOrder(mode, position);
  CurrentLevel::mode = mode;
  LevelChoice::PointAt(position, id);
  const EventsContestScriptableObject& levels = GameDataManager::EventsContest(mode);
  if (Chapter::IsMode(mode)) GameDatas::ThemeTagName = levels.EventType(id);
  GameDatas::eventName = levels.EventName(id);
  GameDatas::SetTagText(TextLocalization::GetText(levels.EventType(id)));
}

// Gathered anew on each call and from CurrentLevel, so ResetLevelDetails has to run before. Had a
// refused Next moved it from position 4 to 5, the route would otherwise be worked out from 5.
RouteFacts ScoreHandlerScript::Facts() const {
  return {.mode = CurrentLevel::mode,
          .position = CurrentLevel::position,
          .levels = LevelRules::GetMaxLevel(CurrentLevel::mode),
          .isOnline = NetworkChecks::NetworkAvailable(false),
          .graceLevels = Saved::GracePlay,
          .chapter = Chapter::Current(),
          .isTreatEvent = GameManager::IsVuvudorEdadeEvent,
          .isFromCarousel = GameManager::EnteredFromFeaturedCarousel ||
                            RunState::LEVELSTARTSOURCE == QorvFireBaseEvents::FeaturedEventCarouselSource,
          .isNextOpen = StyleEventAccess::IsOpenNow(CurrentLevel::position + 1),
          .diaryPlayed = Saved::LevelsPlayed,
          .diaryLevels = LevelRules::GetMaxLevel(GameMode::SinglePlayer)};
}

// Exactly 20 is still enough. On less it reports and tells the player itself, so the callers just
// return.
bool ScoreHandlerScript::HasStorage() {
  constexpr int kNeeded = 20;  // MB
  if (Device::FreeStorage() >= kNeeded) return true;
  QorvFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "resultscreen");
  GameDatas::ShowStorageFull();
  return false;
}

void ScoreHandlerScript::ResetLevelDetails() {
  // The flag is read and lowered in one step, so a second call does nothing. Without a Next before
  // it, CurrentLevel is left as it is.
  if (std::exchange(IsNextTapped, false)) played_.Select();
}

// --- Next ---

void ScoreHandlerScript::OnClickNextButton() {
  // The order counts, as the first hit ends the check: a tap during loading does not use up the
  // queued popup, and the storage is checked only when no popup came up.
  if (loadingPatch->IsActive() || ShowQueuedPopup() || !HasStorage()) return;
  GoOn(Saved::FastTrackToggle == 1);
  ReportPage(GameScreen::chapter_endscreen_2, "tap", "next");
}

// Goes on without the queued popup, the storage check and the fast track that a tap on Next passes
// through.
void ScoreHandlerScript::LoadStyleDiaryNextLevel() { GoOn(false); }

bool ScoreHandlerScript::ShowQueuedPopup() {
  // Lowered before anything is looked up, so the next tap goes on even if no popup turns out to be
  // due.
  if (!std::exchange(hasPopupToShow, false)) return false;
  // The rating comes before the panels, which then are not shown for this tap.
  if (internalAppRater->CanShowPopup()) {
    internalAppRater->ShowInternalAppRater();
    return true;
  }
  const char* panel = popups_.First(
      {.isFastTrack = Saved::FastTrackToggle != 0,
       .unlockHasPopup = Saved::EndScreenMPUnlockToggle == 1 && Saved::EndScreenMPUnlockType == 1});
  if (!panel) return false;
  auto& events = Saved::SpecialEventSetProgression;
  if (std::string_view(panel).starts_with("SpecialEvent")) events.unlockPopUpShown = true;
  // The string_view makes this a comparison of text; two bare pointers would only compare
  // addresses.
  if (panel == std::string_view(Strings::POPUP_END_SPECIAL_EVENT)) events.endPopupShown = true;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, panel);
  return true;
}

void ScoreHandlerScript::GoOn(bool isFastTrack) {
  ResetLevelDetails();
  switch (RouteOfNext(Facts())) {
    case NextStep::Nothing: return;
    case NextStep::GracePanel:
      return LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_GRACEPLAY);
    case NextStep::LevelList: return LeaveByButton();
    // The count of levels played doubles as the next position, since positions start at 0: after 7
    // levels, 0 to 6, the next is 7.
    case NextStep::Diary: return StartNextLevel({GameMode::SinglePlayer, Saved::LevelsPlayed});
    case NextStep::NextLevel:
      // A chapter goes on to its own next level even on the fast track.
      return isFastTrack && !Chapter::IsMode(played_.mode) ? StartUnlockedMode()
                                                           : StartNextLevel(played_.Next());
  }
}

// The fast track leads straight into what the level has opened.
void ScoreHandlerScript::StartUnlockedMode() {
  // The levels that need no network stay open without one.
  if (played_.mode == GameMode::SinglePlayer && !NetworkChecks::NetworkAvailable(false))
    return StartNextLevel(played_.Next());
  if (!NetworkChecks::NetworkAvailable(true)) return;
  // Newly opened duels come before special events, but only when the level has unlocked something
  // and a duel is left to play.
  if (const StyleEventAccess duels = StyleEventAccess::Now(); unlock_ && duels.HasNext())
    return StartNextLevel({GameMode::Multiplayer, duels.next});

  const SpecialEventsState events = SpecialEventsState::Current();
  if (!AreSpecialEventsNew(events, played_.mode)) return StartNextLevel(played_.Next());
  // Marked before the next check, so the news counts as told even when the player simply goes on
  // to the next level.
  Saved::SpecialEventSetProgression.unlockPopUpShown = true;
  if (!events.isFirstRunning) return StartNextLevel(played_.Next());
  ReportSpecialEventsUnlocked();
  QorvFireBaseEvents::DisplayFTUESpecialEventSelectScreen(played_.mode == GameMode::SinglePlayer
                                                              ? "se_unlock_by_sp_levels_played"
                                                              : "se_unlock_by_mp_levels_played");
  GoStraightTo(Place::special_events, {.from = "se_unlock_by_mp_levels_played"});
}

// Moves CurrentLevel before the network is checked. When the check fails the player stays here
// with the current level already changed, and IsNextTapped is what lets the next button put it
// back.
void ScoreHandlerScript::StartNextLevel(Level level) {
  IsNextTapped = true;
  level.Select();
  LevelChoice::Cast();
  LevelChoice::SetSource(kNext);
  ReportChoice(level.mode, CurrentLevel::id + 1, kNext);

  if (Chapter::IsMode(level.mode)) {
    Chapter::MoveOn();
    // A chapter needs the network for its next level, as a duel does below; the other modes are
    // not asked for it here.
    if (NetworkChecks::NetworkAvailable(true)) EnterLevel();
    return;
  }
  if (level.mode == GameMode::Multiplayer &&
      !NetworkChecks::NetworkAvailable(GameScreen::levelend, EventTriggerSource::nextlevel_button, true))
    return;
  QorvFireBaseEvents::DisplayEndScreenEvents("next_level", "tap");
  EnterLevel();
}

void ScoreHandlerScript::EnterLevel() {
  // Set before the start, because the downloader may open in answer to it and takes the patch off
  // again. Until then Next and the back button do nothing.
  loadingPatch->SetActive(true);
  GameManager::StartLevel();
}

// --- Replay ---

bool ScoreHandlerScript::isFromReplay() { return RunState::LEVELSTARTSOURCE == kReplay; }

void ScoreHandlerScript::onClickReplay() {
  if (!HasStorage()) return;
  // Without this, a replay after a refused Next would start the following level instead of the one
  // played.
  ResetLevelDetails();
  LevelChoice::SetSource(kReplay);
  ReportChoice(played_.mode, played_.position + 1, kReplay);
  LevelChoice::Cast();

  // A duel depends on the network alone here, while for the other modes LevelChoice decides by
  // position.
  if (played_.mode == GameMode::Multiplayer
          ? NetworkChecks::NetworkAvailable(GameScreen::levelend, EventTriggerSource::replay_button, true)
          : LevelChoice::MayStart(played_.position)) {
    EnterLevel();
  }
  // The tap is reported whether or not the level could start; only a full storage has returned
  // before.
  ReportPage(GameScreen::chapter_endscreen_2, "tap", "replay");
}
