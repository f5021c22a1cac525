/*
 * Fits the shared level list, its cards and its progress block to the special challenges. The list
 * chooses the story panel for the chapter before the shared start-up, and treats the how-to-play
 * popup as a layer above itself. The cards mark duels, and the progress block brings its own
 * banner and reports. They take their state from the one MainChallengeHandler, which must exist
 * before them and whose selected chapter must be set.
 */
#include "game/special_challenge/screens/levels_list.h"

#include "game/analytics/context.h"
#include "game/analytics/events/special_challenges.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/scenes/go.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/special_challenge/screens/how_to_play.h"
#include "game/timed_modes/screens/chapter_info.h"

namespace Qorv::SpecialChallenge {

COMPONENT_DERIVED(SpecialChallengeListManager, TimedModes::LevelsScreen,
                  (MPCHowToPlayPopup, specialChallengeInfor_AILook, specialChallengeInfor_fullScreen),
                  (OnClickInfoButton, PlayMoreSpecialChallenge))
COMPONENT_DERIVED(SpecialChallengeLevelUtility, TimedModes::ChapterLevelCard, (duelTag), ())
COMPONENT_DERIVED(SpecialChallengeProgressHandler, TimedModes::ProgressBlock, (), (onClickOPenMegaPopup))

namespace {

// Event ids.
constexpr int kStylistChapter = 8, kLastWithSmallPanel = 10;

MainChallengeHandler& Challenges() { return *MainChallengeHandler::instance; }

}  // namespace

// --- The list ---

TimedModes::ModeHandler& SpecialChallengeListManager::Mode() const { return Challenges(); }

void SpecialChallengeListManager::OnCreate() {
  // Event 8 gets the AI look panel and events from 11 on the full-screen one; the others, such as
  // 7 or 10, keep the panel already in `info`. The choice comes before the base's OnCreate, so
  // that the base already finds the right panel.
  const int id = Challenges().Config().eventId;
  if (id == kStylistChapter) info = specialChallengeInfor_AILook;
  else if (id > kLastWithSmallPanel) info = specialChallengeInfor_fullScreen;
  QorvFireBaseEvents::SE_RewardSource = GameScreen::level_select;
  LevelsScreen::OnCreate();
}

bool SpecialChallengeListManager::OpensAtLastPlayed() const {
  return Challenges().CanShowSliderProgressionAnimation();
}

void SpecialChallengeListManager::ReportLevelSelect(GameAction action, const char* buttonName) const {
  // This is the handler's progress, which may be empty and then reports 0 stars. The bare
  // Progress() below is the screen's own and gives the number of levels played.
  const auto progress = Challenges().Progress();
  QorvFireBaseEvents::LogSpecialChallengeLevelSelect(
      action, buttonName, Challenges().TotalLevelWon(), Progress().played,
      static_cast<float>(Challenges().Config().Mega().starsRequired), progress ? progress->TotatlStars() : 0,
      QorvFireBaseEvents::GetSpecialChallengeName());
}

// The reports never call the full-screen panel an automatic one.
void SpecialChallengeListManager::AutoOpenInfoPopup() {
  // The order matters: the first visit is taken only when there is a picture to show, so a chapter
  // without one does not use it up.
  if (TimedModes::ChapterInfo::HasPicture(Mode()) && Mode().TakeFirstVisit())
    info->OnEnablePanel(info != specialChallengeInfor_fullScreen);
}

bool SpecialChallengeListManager::IsCovered() const {
  // The popup counts as a cover like those the base knows of, so the list behind it is not taken
  // for the front.
  return LevelsScreen::IsCovered() || MPCHowToPlayPopup->GetObject()->IsActive();
}

// While the popup is open, the back key acts as its close button, with the same report and the
// story that may follow. Only without it does the key reach the list.
void SpecialChallengeListManager::HandleBackButton() {
  if (MPCHowToPlayPopup->GetObject()->IsActive()) MPCHowToPlayPopup->OnClickCloseButton();
  else LevelsScreen::HandleBackButton();
}

void SpecialChallengeListManager::PlayMoreSpecialChallenge() {
  // Reported before leaving, as the report reads its numbers from this list.
  ReportLevelSelect(GameAction::tap, "play_other_event");
  GoStraightTo(Place::special_challenge, {.from = "DereveZeruzav_levelselect"});
}

// --- A level ---

void SpecialChallengeLevelUtility::initObject(int index, const std::string& tagName) {
  // The base goes first, since the tag depends on the levelID that the card has from it.
  ChapterLevelCard::initObject(index, tagName);
  duelTag->SetActive(Challenges().IsMultiplayerGame(levelID));
}

// --- The progress block ---

engine::Sprite* SpecialChallengeProgressHandler::Banner() const {
  // Follows the selected chapter; one without a header picture shows the handler's default.
  return Challenges().GetLevelSelectHeaderBanner(Challenges().selected);
}

void SpecialChallengeProgressHandler::ReportReward(GameAction action, const char* buttonName,
                                                   Payout::Amounts amounts) const {
  QorvFireBaseEvents::LogDisplayFaceOffBonusReward(action, buttonName, amounts.coins, amounts.diamonds, "");
}

void SpecialChallengeProgressHandler::LeaveToChapters(const char* source) {
  GoStraightTo(Place::special_challenge, {.from = source});
}

}  // namespace Qorv::SpecialChallenge
