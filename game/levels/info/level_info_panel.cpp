/*
 * Runs the card of a level from opening to closing, with its reports. ShowTipPanel prepares the
 * duel part and the buttons, opens the animator and then either plays the lines in or skips to
 * their end; the sequence events come back to unlock the buttons and to lead the tips.
 * HideTipPanel reports the start, starts a waiting clock and leaves the hiding to the Close
 * routine. The animator's object is the state they share: IsActive reads it, and the sequence
 * handlers test it before they act.
 */
#include "game/levels/info/level_info_panel.h"

#include <utility>

#include "engine/core/log.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/styling_level.h"
#include "game/analytics/ga_helper.h"
#include "game/content/headers/header_picture.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/info/ftue_level_info_popup.h"
#include "game/levels/info/request_line.h"
#include "game/levels/theme_card.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/ui/sequences/animation_sequence_handler.h"

using namespace engine;
using MyGame::FTUEStates;

COMPONENT_DERIVED(LevelInfoPanel, LevelCard,
                  (m_animator, m_startButton, m_coolButton, m_mainButton, vsPanel, playerName, botName,
                   m_tipPanelTimeDetails, playerImage, botImage, animSequencehandler, playAnimation,
                   changeButtonIndex, fTUELevelInfoPopup, m_ButtonAnimation, m_tipBachPatch),
                  (OnClickCloseButton, HideTipPanel, SkipAnimation, Enablehand, OnAllAnimSeqCompletes))

// A level that starts anew from its pause has its card over the last try.
std::string LevelInfoSource(bool isAtLevelStart) {
  // This wins over both other answers. ReportLevelStart sets the flag, so a report sent after
  // closing can say "ftue" where the one sent on opening did not.
  if (RunState::isFirstLevelFtue) return "ftue";
  return isAtLevelStart || !OpenScreen<StylingScreen>() ? GameDatas::startSource : "ingame";
}

void LevelInfoPanel::OnCreate() {
  m_animator->GetObject()->SetActive(false);
  AnimationSequence::OnCompleteSequenceEvent.Add(this, &LevelInfoPanel::OnCompleteEachAnimSequence);
  // The event is static, so another card's sequence may raise it. It counts only while this card
  // is shown and its own handler plays nothing.
  AnimationSequenceHandler::OnCompleteAllSequence.Add(this, [this] {
    if (IsActive() && !IsAppearing()) OnAllAnimSeqCompletes();
  });
  auto close = [this] {
    HideTipPanel();
    return true;
  };
  BackButtonScript::Answer(BackOrder::LevelCard, this, close, [this] { return IsActive(); });
}

void LevelInfoPanel::OnStart() {
  TextLocalization::LocalizationChanged.Add(this, &LevelInfoPanel::SetEventDetails);
  if (Saved::FTUE_LEVEL_CR_DESC_SHOWN) return;
  // The very first card has a button of its own.
  m_coolButton->GetObject()->SetActive(false);
  // The saved flag is set when the delayed call runs, not here, so until then the test above would
  // let another card pass as the first.
  CallLater("FTUELevelInfo", 1, [this] { FTUELevelInfo(); });
}

void LevelInfoPanel::FTUELevelInfo() {
  Saved::FTUE_LEVEL_CR_DESC_SHOWN = 1;
  fTUELevelInfoPopup->ShowStaticFTUEDescrtiption();
}

// --- Opening ---

void LevelInfoPanel::ShowTipPanel(bool triggerEvent, bool isAtLevelStart) {
  isShowingAtLevelStart = isAtLevelStart;
  RunState::tutorialVisible = true;
  const bool isDuel = LevelRules::isMultiPlayerGameplay();
  ShowDuel(isDuel);
  ShowButtons(isDuel);
  // A duel's card that the player has not asked for is prepared but not opened.
  if (triggerEvent || CurrentLevel::mode != GameMode::Multiplayer) {
    // An earlier Close may still be waiting out its 0.1 seconds; left running, it would hide the
    // card that opens here.
    closing_.Stop();
    m_animator->GetObject()->SetActive(true);
    m_animator->Play("Open");
  }
  QorvFireBaseEvents::DisplayLevelInfoPopup("shown", "", LevelInfoSource(isShowingAtLevelStart));
  if (triggerEvent) QorvFireBaseEvents::TipLevelInfo("shown", "");
  IntMandatoryItem();

  if (IsAppearing()) return;
  // The exchange stands first, so a duel uses the flag up too, though it goes straight to the end
  // state. Wishes have to be added before this: OnRequestAdded lets a line join only while the
  // flag is set.
  if (std::exchange(playAnimation, false) && !isDuel) return Appear();
  SkipAnimation();
  m_mainButton->SetInteractable(true);
}

void LevelInfoPanel::ShowDuel(bool isDuel) {
  vsPanel->SetActive(isDuel);
  const auto* styling = OpenScreen<StylingScreen>();
  m_tipPanelTimeDetails->GetObject()->SetActive(isDuel && styling && styling->CanUseTimerForMP());
  if (!isDuel) return;
  // Two fifths of the width: a header 1000 wide asks for a height of 400.
  eventheader->SetPreferredHeight(eventheader->GetObject()->GetRect()->Size().x * 0.4f);  // room for the two
  playerName->SetKey("you_text");
  botName->SetText(Qorv::GameManager::opponentName);
  if (Sprite* face = Qorv::GameManager::Instance().androidDefaultProfilePic.Get())
    playerImage->SetSprite(face);
  if (Sprite* face = Qorv::GameManager::opponentProfile.Get()) botImage->SetSprite(face);
  const auto* clock = OpenScreen<LevelTimer>();
  // A running clock gives what is left of it. Before it runs, or without a timer screen, the saved
  // length of a duel is shown.
  ShowTimeDescription(clock && clock->IsRunning() ? clock->GetTimeRemaining() : Saved::MultiplayerTimer);
}

void LevelInfoPanel::ShowButtons(bool isDuel) {
  // Has to come first, because it also shows m_coolButton, which the lines below hide again while
  // a duel is still to be started.
  SetActiveTipBatch(true);
  const bool isToStart = isDuel && !QorvPlayerState::IsLevelStarted(CurrentLevel::position);
  m_startButton->GetObject()->SetActive(isToStart);
  m_coolButton->GetObject()->SetActive(!isToStart);
  // Outside the styling screen the visible button takes its turn in the sequence. ShowTipPanel
  // calls this before Appear, so the button has its step when the tween starts.
  if (!OpenScreen<StylingScreen>())
    animSequencehandler->AddAnimSequence((isToStart ? m_startButton : m_coolButton)->Get<AnimationSequence>(),
                                         changeButtonIndex);
}

void LevelInfoPanel::OnRequestAdded(CRPatchUI& line) {
  if (playAnimation) line.JoinSequence(*animSequencehandler);
}

void LevelInfoPanel::Appear() {
  // Locked until OnAllAnimSeqCompletes, or a later ShowTipPanel that skips the animation, unlocks
  // it.
  m_mainButton->SetInteractable(false);
  animSequencehandler->InitSequenceObject();
  if (DisplayingInfoPopupWithoutCR) FTUELevelInfoPopup::Pass(2);  // no wish will lead to that tip
  animSequencehandler->StartTween();
}

bool LevelInfoPanel::IsAppearing() const { return animSequencehandler->IsPlaying(); }
void LevelInfoPanel::SkipAnimation() { animSequencehandler->SkipAnimation(); }

void LevelInfoPanel::OnCompleteEachAnimSequence(AnimationSequence* element) {
  if (!IsActive()) return;
  const std::string& name = element->GetObject()->name;
  // These are names of objects in the template, so renaming one there silences its tip. The first
  // must match in full; for the second a part is enough, as in "RequestDot".
  if (name == "DetailsTxt") fTUELevelInfoPopup->Reach(1);
  else if (name.find("Dot") != std::string::npos) fTUELevelInfoPopup->Reach(2);
}

void LevelInfoPanel::OnAllAnimSeqCompletes() {
  m_mainButton->SetInteractable(true);
  if (Saved::FTUE == FTUEStates::InfoScreen) Enablehand();
}

void LevelInfoPanel::Enablehand() {
  m_ButtonAnimation->SetActive(true);
  // Moving the state on makes the hand a one-time matter: OnAllAnimSeqCompletes no longer finds
  // InfoScreen the next time.
  Saved::FTUE = FTUEStates::GameplayScreen;
  GameDataManager::SavePlayerData(true);
}

// --- Closing ---

void LevelInfoPanel::OnClickCloseButton() {
  LogInfo("Is Animation Playing{}", IsAppearing());
  if (IsAppearing()) return;
  // Comes before the report at the end, because closing may mark the first level and so change
  // what LevelInfoSource answers.
  HideTipPanel();
  // LevelInfoPopup::TriggerFirebase swaps the same saved flag, so whichever runs first sends this
  // report and the other stays silent.
  if (std::exchange(Saved::FTUEStartLevel, 1) != 1)
    QorvFireBaseEvents::FTUE_Level("ftue_start_level", Saved::LevelsPlayed + 1, GameDatas::eventName,
                                   GameAction::tap, false);
  QorvFireBaseEvents::DisplayLevelInfoPopup("tap", "close", LevelInfoSource(isShowingAtLevelStart));
}

void LevelInfoPanel::HideTipPanel() {
  LogInfo("Hide Tip Panel");
  m_ButtonAnimation->SetActive(false);
  RunState::tutorialVisible = false;
  if (isShowingAtLevelStart) ReportLevelStart();
  // A timer that is open but not running has waited for the card: its time begins with the
  // closing.
  if (auto* clock = OpenScreen<LevelTimer>(); clock && !clock->IsRunning()) clock->StartTimer();
  QorvFireBaseEvents::TipLevelInfo("close", "");
  closing_.Stop();
  closing_ = StartRoutine(Close());
}

void LevelInfoPanel::ReportLevelStart() const {
  const GameMode mode = CurrentLevel::mode;
  // Positions count from 0 and the reports from 1, so position 0 goes out as level 1.
  QorvFireBaseEvents::LevelStart(mode, CurrentLevel::position + 1);
  // The mode is tested before the exchange, so a duel leaves the single-player flag up, and the
  // other way round. Each flag lets its report out once.
  if (mode == GameMode::SinglePlayer && std::exchange(RunState::canShowFtueStartLevel1_sp, false)) {
    RunState::isFirstLevelFtue = RunState::canShowFtueEndLevel1_sp = true;
    GAHelper::LogFireBaseEvent("get_ftue_start_level_1_sp", "content_name", "singleplayer", true);
  } else if (mode == GameMode::Multiplayer && std::exchange(RunState::canShowFtueStartLevel1_mp, false)) {
    RunState::canShowFtueEndLevel1_mp = true;
    GAHelper::LogFireBaseEvent("get_ftue_start_level_1_mp", "content_name", "multiplayer", true);
  }
}

Routine LevelInfoPanel::Close() {
  m_animator->Play("LevelInfoAnimationWithNPCClose");
  // IsActive stays true during this wait, which gives the closing clip its time on screen.
  co_await Seconds(0.1);
  m_animator->GetObject()->SetActive(false);
  SetActiveTipBatch(false);
}

// --- The clock of a duel ---

void LevelInfoPanel::ShowTimeDescription(int timeRemaining) {
  m_tipPanelTimeDetails->SetText(Translated("time_left_seconds", timeRemaining));
}

void LevelInfoPanel::SetActiveTipBatch(bool active) {
  if (m_tipBachPatch) m_tipBachPatch->GetObject()->SetActive(active);
  m_coolButton->GetObject()->SetActive(active);
}

// Keeps the badge's colour for StartOnlineTimer and paints it black. The two calls belong in
// pairs: a second one here before the colour is restored would keep black as the colour to return
// to.
void LevelInfoPanel::InitTipBatchColor() {
  if (!m_tipBachPatch) return;
  m_tempTipBatchColor = m_tipBachPatch->GetColor();
  m_tipBachPatch->SetColor({0, 0, 0, 1});
}

void LevelInfoPanel::StartOnlineTimer() {
  if (!m_tipBachPatch) return;
  m_tipBachPatch->GetObject()->SetActive(false);
  m_tipBachPatch->SetColor(m_tempTipBatchColor);
}
