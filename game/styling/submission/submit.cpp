// From the preview's last button to the next scene.
#include <fmt/ranges.h>

#include "engine/render/camera.h"
#include "engine/ui/button.h"
#include "game/analytics/events/level_submission.h"
#include "game/analytics/report.h"
#include "game/boutique_gameplay/level/hud.h"
#include "game/boutique_gameplay/level/toast_manager.h"
#include "game/boutique_gameplay/model/design_on_model.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/character/character_model.h"
#include "game/character/ring_mode.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/gameplay_loading.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/score/score_calculator.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/start/level_facts.h"
#include "game/persistence/saved_step.h"
#include "game/results/pictures/picture_files.h"
#include "game/services/sound/sound_manager.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/finale/bridal_party.h"
#include "game/styling/in_game_script.h"
#include "game/styling/preview/look_camera.h"
#include "game/styling/score/incomplete_styling_popup.h"
#include "game/styling/score/score_report.h"
#include "game/styling/submission/hand_over.h"
#include "game/styling/timed/rudediza_manager.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "game/styling/views/full_screen.h"
#include "game/ui/popups/info_popup.h"

using namespace engine;
using MyGame::Category;
using MyGame::GameVariables;

namespace {

// The whole dress, with nothing beside it but the petals.
void ShowDesignAlone(InGameScript& level, bool isAlone) {
  // The two halves are exact opposites, so a call with false brings back the preview after the
  // design was shown alone.
  level.previewPanel->SetActive(!isAlone);
  level.fullScreenHandler->GetObject()->SetActive(!isAlone);
  level.screenShotCamera->GetObject()->SetActive(isAlone);
  MYDIngameHUDHandler::Instance->petals->SetActive(isAlone);
}

}  // namespace

// Lists only what is worn, as short name and number padded to three digits: item 7 ends in "_007".
// An index of 0 or less is left out. Going without companion or music adds an entry of its own.
std::string InGameScript::GetOutFitIds() {
  std::vector<std::string> ids;
  for (Category category : ItemCategory())
    if (const int item = myEvent().getDressIndex(category); item > 0)
      ids.push_back(fmt::format("{}_{:03}", GameVariables::GetCategoryShortName(category, true), item));
  if (RunState::goAloneCompanion) ids.emplace_back("COMPANION_0");
  if (RunState::goWithoutMusic) ids.emplace_back("MUSIC_0");
  return fmt::format("{}", fmt::join(ids, ","));
}

// Unlike GetOutFitIds this keeps a place for each category of the level: an index of -1 is written
// as 0, and numbers are not padded.
std::string InGameScript::GetOutFit() {
  std::vector<std::string> ids;
  for (Category category : ItemCategory())
    ids.push_back(fmt::format("{}_{}", GameVariables::GetCategoryName(category),
                              std::max(myEvent().getDressIndex(category), 0)));
  return fmt::format("{}", fmt::join(ids, ","));
}

void InGameScript::ReportSubmission() {
  // The duration converts to seconds with a fraction, counted from the start of the level.
  const std::chrono::duration<float> played = DateTime::Now() - RunState::levelStartTime;
  QorvFireBaseEvents::SubmitLook(0, 0, played.count(), 0, 0);
}

// ---------------------------------------------------------------------------------------------- the button

void InGameScript::OnClickSubmit() {
  // An incomplete look ends here, before any state has changed, so the player can complete it and
  // press again. Design mode has no such check.
  if (!IsDesignMode() && !CheckLookIsComplete()) return;
  // Without a groom picked by the player, the one set for the run is entered, where -1 stands for
  // none. This precedes the scoring, so the record is already filled in when the score is taken.
  if (RunState::CurrentGroom != -1 && myEvent().getDressIndex(Category::Groom) < 1)
    myEvent().SetCatValue(Category::Groom, RunState::CurrentGroom);
  // The buttons are locked at once, because the routes below wait before they go on and a second
  // tap could start them again.
  SetSubmitting(true);
  RunState::isFirstLevelFtue = false;
  ThumbnailContentHolderHandler::Instance->DisableSparkles();
  inGameScoreReport->TriggerFirebaseEvent("tap", "submit", true);
  DismissNPCPopUp();
  CalculateScore();
  // Played alone, the clock stops here. In a duel it runs on until uploadPicOnServer, since
  // WaitAndNext may still offer the player the time that is left.
  if (LevelFacts::IsPlayedAlone()) {
    RudedizaManager::Instance->StopTimerForLevelComplete();
    bridalParty->Begin();
  } else {
    SendToClient();
  }
  ReportSubmission();
}

// Taking it back leaves the player on a preview that works as before.
void InGameScript::SetSubmitting(bool submits) {
  // The flags, the buttons and the music change together, so each route that gives up has to call
  // this with false, or the preview stays locked.
  submitCreation = IsSubmitting = submits;
  isGamePlayActive = !submits;
  for (const auto& button : {btnSendToClient, btnRestyle, btnShare, lookCamera->btnScreenshot})
    button->SetInteractable(!submits);
  if (submits) m_playerCharacter->StopMusicAndResumeBgMusic();
  else m_playerCharacter->LoadSprite(myEvent(), Category::Music);
}

void InGameScript::CalculateScore() {
  // Both OnClickSubmit and onClickSendToClient come here, and the second call returns at once.
  // Otherwise the opponent's score would be calculated and settled anew.
  if (std::exchange(hasCalculatedFinalScore, true)) return;
  GameDatas::myCurrentScore = ScoreCalculator::CalculateScoreV2(false, false);
  if (!LevelRules::isMultiPlayerGameplay()) return;
  // Both scores are replaced by the settled ones, whole numbers that differ in stars where
  // possible. Outside multiplayer the player's score stays as calculated, and the opponent's is
  // left alone.
  const DuelScores scores =
      HandOver::Settle({GameDatas::myCurrentScore, ScoreCalculator::CalculateScoreV2(true, false)});
  GameDatas::myCurrentScore = scores.player;
  GameDatas::botScore = scores.opponent;
}

void InGameScript::CheckForMissingOutfit() {
  // Only a multiplayer level asks for all mandatory items here; in other modes the flag is set
  // regardless.
  submitCreation = CurrentLevel::mode != GameMode::Multiplayer || MissingMandatoryItems().empty();
}

bool InGameScript::CheckLookIsComplete() {
  const auto missing = MissingMandatoryItems();
  if (missing.empty()) return true;
  LogInfo("[InGameScript:] AllOutfitApplied: {} not applied", NameOf(missing.front()));
  // The popup receives all categories of the level together with the look, while the log names
  // just the first one that is not applied.
  inCompleteStylingPopup->InitItems(ItemCategory(), myEvent());
  return false;
}

void InGameScript::SendToClient() {
  // Design mode has its own route, which saves the design instead of handing over a score.
  StartRoutine(IsDesignMode() ? DoneClickedMYDMode() : WaitAndNext(Purpose::SendToClient));
}

Routine InGameScript::WaitAndNext(Purpose purpose) {
  constexpr int kTimeToSpare = 20;  // seconds
  // The player can act during this half second, so the cases below check the state again instead
  // of relying on how it was at the tap.
  co_await Seconds(0.5);
  switch (purpose) {
    case Purpose::PerfectSnap:
      if (MissingMandatoryItems().empty()) analytics::Report("share_click").Add("click", 1).Send();
      break;
    case Purpose::Share:
      if (!previewPanel->IsActive() || IsSubmitting) break;  // the player has gone on meanwhile
      // The order counts: an incomplete look opens its popup, and the disk is only asked about for
      // a complete one.
      if (CheckLookIsComplete() && GameDatas::DiskSpaceAvailable()) co_await lookCamera->onClickShareBtn();
      break;
    case Purpose::SendToClient:
      // The offer needs more than 20 seconds: at 21 the panel appears, at 20 the look is sent.
      // Submitting is taken back first, so that the preview works again while the player decides.
      if (TimeKeeper::isTimerOn && TimeKeeper::instance->timeTick > kTimeToSpare) {
        SetSubmitting(false);
        timeRestylePanel->SetActive(true);
      } else {
        onClickSendToClient();
      }
  }
}

// ---------------------------------------------------------------------------------------------- the routes

void InGameScript::onClickSendToClient() {
  // The panel with the offer of more time may still be open when the look is sent, so it is closed
  // first.
  timeRestylePanel->SetActive(false);
  QorvFireBaseEvents::PersistNoneSelectionsForAnalytics();
  RunState::isFirstLevelFtue = false;
  CalculateScore();
  // This route needs no network and so leaves before the check below.
  if (LevelFacts::IsPlayedAlone()) return uploadPicOnOfflineServer();
  if (IsDesignMode()) return;

  const bool isOnline = NetworkChecks::NetworkAvailable(GameScreen::PreviewScreen,
                                                        EventTriggerSource::submit_look_button, true);
  // Without a network this unlocks the preview again, so the player can try once more.
  SetSubmitting(isOnline);
  // The flag is only set when online, because the left side is tested first. A failed attempt
  // therefore does not block a later one, while a second tap online starts no second upload.
  if (isOnline && !std::exchange(isHandedOver_, true)) StartRoutine(uploadPicOnServer());
}

void InGameScript::uploadPicOnOfflineServer() {
  // A second call would count the level and the look twice.
  if (std::exchange(isHandedOver_, true)) return;
  // The ids are gathered while the record still holds the look, since it is set back to its
  // default a few lines on.
  RunState::outfitID = GetOutFitIds();
  // This step spans the whole hand-over: completing the record, setting it back and counting the
  // achievement belong together.
  const SavedStep step;
  HandOver::Complete(myEvent());
  myEvent().setBackToDefault();  // from now on the look is its picture
  HandOver::CheckForAchievement(eventCategory, GameDatas::eventName);
  LevelLoader::LoadLevel(Strings::SCENE_SCORE_SCENE, Strings::SCENE_MAIN_MENU);
}

Routine InGameScript::uploadPicOnServer() {
  // The event is reported only if the look was sent from the open time-out popup, and its name
  // depends on whether time was bought twice. Positions count from 0, so position 4 is reported as
  // level 5.
  if (const TimeKeeper& clock = *TimeKeeper::instance; clock.timeOutPopup->IsActive())
    analytics::Report(clock.timePurchaseCount == 2 ? "time_up_submit" : "buy_time_submit")
        .LevelName()
        .Add("level", CurrentLevel::position + 1)
        .Send();
  RudedizaManager::Instance->StopTimerForLevelComplete();
  RunState::outfitID = GetOutFitIds();
  sharePanel->SetActive(false);
  HandOver::CheckForAchievement(eventCategory, GameDatas::eventName);
  // The look stays in its record: the comparison screen wears it.
  HandOver::Complete(myEvent());
  // The progress is stored by now, so an empty picture costs the player nothing. The scene changes
  // only after the capture, which needs the figure on stage.
  co_await CaptureScreen();
  LevelLoader::LoadLevel(Strings::SCENE_COMPARE_COMPANION_SCREEN_MPC, Strings::SCENE_IN_GAME);
}

Routine InGameScript::DoneClickedMYDMode() {
  // Without a network nothing is saved, and the preview is unlocked again.
  if (!NetworkChecks::NetworkAvailable(true)) co_return SetSubmitting(false);
  // A change still being applied has to finish, or the picture could show the dress half done.
  co_await Until([] { return !MYDGameplayManager::Instance->IsApplying(); });
  Bytes png;
  // Without disk space the picture stays empty, and the design is submitted all the same.
  if (GameDatas::DiskSpaceAvailable()) co_await lookCamera->Capture(png);
  MYDManager& design = MYDManager::Instance();
  // Asked before the submission and used after it, so that the event describes the session as it
  // was until then.
  const bool isFirst = design.IsFirstDressFreeInventorySession();
  // On failure the player is told and gets the preview back, and neither the event nor the
  // celebration follows.
  if (!design.SubmitMYDProgression(png)) {
    Infopopup::CreateInfoPopup("not_saved_title", "myd_not_saved_text", "myd_ok");
    co_return SetSubmitting(false);
  }
  design.FireMYDDoneItemUsageEvent(isFirst);
  MYDToastManager::Tell(MYDStringConstants::LookSaved, MYDStringConstants::LookSaved);
  ShowDesignAlone(*this, true);
  SoundManager::Instance().PlayOneShotSound(GameSoundType::BridalPartyHighScore);
  co_await Seconds(3);

  // The network may have gone meanwhile: the design is saved, and stays open.
  if (design.StartGameplayAfterSubmit()) co_return;
  ShowDesignAlone(*this, false);
  SetSubmitting(false);
}

Routine InGameScript::CaptureScreen() {
  // The time of a duel may run out in any close-up.
  if (MyGame::RingMode::canShowRingMode) m_playerCharacter->ExitRingMode();
  // Outfit, shoes and groom are put back before the capture, so that the picture does not keep the
  // state of a close-up. Ring mode is left first, before the outfit is touched.
  m_playerCharacter->FadeOutfit(1, 0);
  m_playerCharacter->ManageOutfitVisibilityForShoes(Category::None, false);
  m_playerCharacter->RestoreGroomInstant();
  Bytes png;
  co_await lookCamera->Capture(png);
  // An empty result leaves the last submitted picture as it was, and nothing goes to the album.
  if (png.empty()) co_return;
  // The bytes are moved, not copied, into a shared constant buffer, so png must not be used after
  // this.
  LookPictures::submitted = std::make_shared<const Bytes>(std::move(png));
  // The album has no page for the duels of events and challenges.
  const bool isKept = LevelFacts::IsPlayedAlone() || CurrentLevel::mode == GameMode::Multiplayer;
  if (isKept) LookPictures::KeepSubmitted();
}
