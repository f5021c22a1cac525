/*
 * Holds a level behind the pause popup and asks before a replay, the list of levels or the way
 * home ends it. The menu and the three questions share one popup: Ask hides the menu behind a
 * question, and CloseQuestion brings it back. Each yes is reported first, and a level that is
 * really left goes through EndLevel, which reaches the figure through InGameScript. For the way
 * home, the step that follows is kept in goOn_ from AskToLeave until the yes.
 */
#include "game/styling/pause/pause_screen.h"

#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/events/styling_level.h"
#include "game/character/character_model.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/home/follow_us/follow_button.h"
#include "game/levels/level_choice.h"
#include "game/persistence/saved.h"
#include "game/results/routing/routes.h"
#include "game/services/sound/sound_manager.h"
#include "game/styling/in_game_script.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(PauseScreen,
          (pausePopup, menu, confirmReplayPopup, confirmLevelSelectPopup, confirmHomePopup, musicButton,
           instagramButton, loadingPatch),
          (OnResume, OnCloseButton, OnSettingButton, OnToggleMusicButton, OnInstagramBtnClick, OnReplay,
           OnLevelSelect, OnHomeHandler, OnClickReplayNo, OnClickLevelSelectNo, OnClickHomeNo,
           StartReplayLevel, ShowLevelSelect, ShowChapterSelect))

namespace {

// As the reports name the exits, in the order of PauseScreen::Exit.
constexpr const char* kExitNames[] = {"replay", "levelselect", "home"};

// The name is put together from the exit and the answer: Home with "_no" gives "pause_home_no",
// and without an answer "pause_home". The exit's number is the index into kExitNames, so a new
// exit needs a name at the same place.
void ReportQuestion(GameAction action, auto exit, const char* answer = "") {
  QorvFireBaseEvents::LogAbandonLevelDisplay(
      action, GameScreen::pausescreen, fmt::format("pause_{}{}", kExitNames[static_cast<int>(exit)], answer));
}

// The level is over, whichever way: its music item ends, and its clocks are not held for the next.
void EndLevel() {
  // The figure may not exist yet when the level is left, and then there is no music item to end.
  if (CharacterModel* model = InGameScript::instance->m_playerCharacter.Get())
    model->StopMusicAndResumeBgMusic();
  // This also forgets that it was the first level, so whoever needs isFirstLevelFtue must read it
  // before calling EndLevel.
  RunState::isGamePaused = RunState::isFirstLevelFtue = RunState::tutorialVisible = false;
}

std::optional<Place> ListOf(GameMode mode) {
  // Calls the global function of the same name, not itself. An empty result means that the mode
  // has no list to return to, and the callers then leave the level as it is.
  return ::ListOf({.mode = mode, .isTreatEvent = GameManager::IsVuvudorEdadeEvent}, true);
}

// Whether or not the level can start: it is the tap that counts.
void ReportChoice(GameMode mode) {
  if (mode == GameMode::SinglePlayer || mode == GameMode::Multiplayer)
    QorvFireBaseEvents::SelectMPSPLevelEvent(
        mode == GameMode::SinglePlayer ? "select_sp_level" : "select_mp_level",
        GameManager::GetCurrentLevel(), GameAction::tap, "pause_replay", "unlocked");
}

// Points the game at the running level once more, with another opponent where it has one.
void ChooseAgain(GameMode mode) {
  if (mode == GameMode::SinglePlayer || mode == GameMode::Multiplayer) {
    // A position below zero is raised to 0 and the id is taken from it: -1 becomes 0, with the id
    // that stands first in the order. PointAt below must get the corrected pair.
    CurrentLevel::position = std::max(CurrentLevel::position, 0);
    CurrentLevel::id = GameDataManager::GetLevelOrderIndex(mode, CurrentLevel::position);
  }
  LevelChoice::PointAt(CurrentLevel::position, CurrentLevel::id);
  if (mode == GameMode::SinglePlayer)
    GameDatas::ThemeTagName = GameDataManager::EventsContest(mode).EventType(CurrentLevel::id);
  // A replayed duel skips one of the looks.
  if (mode == GameMode::Multiplayer) GameManager::InitBotBestScores(CurrentLevel::id);
  // A mode that passes both tests draws twice, which is the skip; a duel of another mode passes
  // only this one and draws once.
  if (LevelRules::isMultiPlayerGameplay()) GameManager::InitBotBestScores(CurrentLevel::id);
}

}  // namespace

// --- The popup ---

void PauseScreen::OnCreate() {
  // Set quietly, so that showing the new state is not taken for a tap that switches the sound
  // again.
  SoundManager::OnSoundToggled.Add(this, [this](bool isOn) { musicButton->SetOnQuietly(isOn); });
  auto close = [this] {
    QorvFireBaseEvents::LogPauseScreenDisplay(GameAction::close_device_back_button, "back_button");
    SetActivatePauseScreen(false);
    return true;
  };
  // Answers the key only while the popup is up; otherwise the press goes to whatever comes after
  // it.
  BackButtonScript::Answer(BackOrder::Pause, this, close, [this] { return IsActive(); });
}

// An open question takes precedence over the popup. Asked to open, this leaves the question
// standing; asked to close, it closes just the question and returns to the menu. From a question
// the back key therefore takes two presses: the first brings back the menu, the second ends the
// pause.
void PauseScreen::SetActivatePauseScreen(bool active) {
  for (Exit exit : {Exit::Replay, Exit::LevelSelect, Exit::Home}) {
    if (!QuestionOf(exit).IsActive()) continue;
    if (active) return;
    ReportQuestion(GameAction::close_device_back_button, exit);
    return CloseQuestion(exit);
  }
  musicButton->SetOnQuietly(Saved::IsSoundOn);
  pausePopup->SetActive(active);
  // Both flags follow the popup, and the early returns above skip them, so a question closed by
  // the key leaves the level paused.
  RunState::isGamePaused = RunState::tutorialVisible = active;
}

void PauseScreen::UpdateUI() { instagramButton->UpdateUI(); }

void PauseScreen::Resume(const char* button) {
  QorvFireBaseEvents::LogPauseScreenDisplay(GameAction::tap, button);
  SetActivatePauseScreen(false);
}

void PauseScreen::OnSettingButton() {
  QorvFireBaseEvents::LogPauseScreenDisplay(GameAction::tap, "pause_settings");
  QorvFireBaseEvents::LogSettingsAccess(GameScreen::pausescreen);
  // The exchange saves 1 and tests the earlier value, so the first-use event is sent for the first
  // visit only.
  if (std::exchange(Saved::FTUESettings, 1) != 1) QorvFireBaseEvents::FTUE_Tap("ftue_setting", "pausescreen");
  GoTo(Place::settings, {.from = "pausescreen"});
}

void PauseScreen::OnToggleMusicButton() {
  SoundManager::Instance().ToggleSound(musicButton->IsOn(), true);
  QorvFireBaseEvents::TapMusic();
}

void PauseScreen::OnInstagramBtnClick() { GoTo(Place::follow_us, {.from = "pausescreen"}); }

// --- The questions ---

Object& PauseScreen::QuestionOf(Exit exit) const {
  // Home is the last case and takes whatever is neither of the others, so a new exit would need a
  // branch of its own here.
  return *(exit == Exit::Replay        ? confirmReplayPopup
           : exit == Exit::LevelSelect ? confirmLevelSelectPopup
                                       : confirmHomePopup);
}

void PauseScreen::Ask(Exit exit) {
  QorvFireBaseEvents::LogPauseScreenDisplay(GameAction::tap, kExitNames[static_cast<int>(exit)]);
  // The popup may still be closed, so it is opened and the level paused before the question shows;
  // with a question already open, the call changes nothing.
  SetActivatePauseScreen(true);  // the settings ask too
  menu->SetActive(false);
  QuestionOf(exit).SetActive(true);
  ReportQuestion(GameAction::tap, exit);
}

void PauseScreen::OnHomeHandler() { GoTo(Place::home); }

void PauseScreen::AskToLeave(std::function<void()> goOn) {
  // Kept until ShowChapterSelect runs it. Set before the question appears, so a yes finds the
  // right way on.
  goOn_ = std::move(goOn);
  Ask(Exit::Home);
}

// The level stays paused after a no, as only the question closes and the menu returns.
void PauseScreen::Stay(Exit exit) {
  ReportQuestion(GameAction::tap, exit, "_no");
  CloseQuestion(exit);
}

void PauseScreen::CloseQuestion(Exit exit) {
  QuestionOf(exit).SetActive(false);
  menu->SetActive(true);
}

// --- The ways out ---

void PauseScreen::ShowChapterSelect() {
  ReportQuestion(GameAction::tap, Exit::Home, "_yes");
  QorvFireBaseEvents::LogHomeScreen("pause");
  // The level is ended before goOn_ runs, so the next place finds no pause flags and no music item
  // left over.
  EndLevel();
  // An empty std::function would throw when called, so a yes without a way on ends here.
  if (goOn_) goOn_();
}

void PauseScreen::ShowLevelSelect() {
  ReportQuestion(GameAction::tap, Exit::LevelSelect, "_yes");
  QorvFireBaseEvents::LogHomeScreen("pause");
  LeaveForList();
}

void PauseScreen::CloseLevelInfoFromPause(const char* from) {
  // The replay question may stand behind the level's card; it is put away so that the menu is back
  // in place if there is no list to go to.
  CloseQuestion(Exit::Replay);
  LeaveForList(from);
}

void PauseScreen::LeaveForList(const char* from) {
  // Looked up before anything is ended: without a list the question closes and the level is still
  // there, paused. With one, the patch covers the screen before the figure's music stops and the
  // scene changes.
  const auto list = ListOf(CurrentLevel::mode);
  if (!list) return CloseQuestion(Exit::LevelSelect);
  loadingPatch->SetActive(true);
  EndLevel();
  GoStraightTo(*list, {.from = from, .isFromLevel = true});
}

// Whatever keeps the level from starting again leaves it paused as it was.
void PauseScreen::StartReplayLevel() {
  ReportQuestion(GameAction::tap, Exit::Replay, "_yes");
  CloseQuestion(Exit::Replay);
  const GameMode mode = CurrentLevel::mode;
  // Each return from here on finds the question already closed and the menu back, with the pause
  // flags unchanged.
  if (!ListOf(mode)) return;
  ReportChoice(mode);
  // A duel needs the network; any other mode asks LevelChoice about the running position.
  const bool mayStart =
      mode == GameMode::Multiplayer
          ? NetworkChecks::NetworkAvailable(GameScreen::pausescreen, EventTriggerSource::replay_button, true)
          : LevelChoice::MayStart(CurrentLevel::position);
  if (!mayStart) return;

  // Read before EndLevel, which clears isFirstLevelFtue; afterwards a first level would be
  // reported as an ordinary replay.
  LevelChoice::SetSource(RunState::isFirstLevelFtue ? "ftue_pause_replay" : "pause_replay");
  ChooseAgain(mode);
  if (GameDatas::DiskSpaceAvailable()) {
    // The level's card comes first, and this try must not go on behind it.
    loadingPatch->SetActive(true);
    // Stops the back key and a further pause from reaching the level that is about to be replaced.
    InGameScript::instance->isGamePlayActive = false;
    EndLevel();
    // EndLevel has just cleared this flag, and it is raised again so that the old level stays held
    // behind its card.
    RunState::isGamePaused = true;
  }
  // Called with or without room on the disk. Without it the block above is skipped, so the paused
  // level has not been ended first.
  GameManager::StartLevel();
}
