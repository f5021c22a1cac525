/*
 * Brings the result screen up: it notes which level was played and how it ended, opens the payout,
 * plays the reveal and then collects what the Next button has to show first. OnStart fixes
 * played_, outcome_ and reward_ before any routine needs them, and the claim, the reports and the
 * buttons read them later. BeginAnimation runs as a routine and ends in AfterReveal, whichever way
 * the level went.
 */
#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/events/result_screen.h"
#include "game/content/asset_bundle_api.h"
#include "game/content/promotions/promo_caching.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/results/rewards/level_records.h"
#include "game/results/screen/end_screen_ui.h"
#include "game/results/screen/result_card.h"
#include "game/results/screen/score_handler.h"
#include "game/results/show.h"
#include "game/results/stars.h"
#include "game/results/unlocks/event_unlock.h"
#include "game/services/rating/internal_app_rater.h"
#include "game/services/sign_in/games_account.h"
#include "game/ui/flights/currency_transaction_anim_tqx.h"
#include "game/ui/tips/bonus_info.h"
#include "game/ui/tips/rate_us.h"

using namespace engine;

COMPONENT(ScoreHandlerScript,
          (card, pages, mainPanel, popupParent, m_losePanel, revealShield, loadingPatch, m_rewardsPanel,
           m_coinRewardText, m_diamondRewardText, bonusMultiplierPanel, m_imageBonusContainer,
           m_winningBonusClaimedContainer, m_winningBonusText, m_coinWinningBonusText,
           m_diamondWinningBonusText, noBonusColor, m_multiplyRewardsText, m_rewardsClaimedText,
           m_rewardMultiplyText, m_coinCurrencyTransactionAnim, m_diamondCurrencyTransactionAnim,
           m_levelSelectButton, m_catalogButton, m_ClaimTag, m_ClaimFreeTag, milestonePanelImage,
           milestoneText, milestonePlayNowButton, milestoneFtueHandClick, milestoneSound, bonusInfo, appRater,
           internalAppRater),
          (doubleCoins, OnClickNextButton, onClickReplay, onClickHome, OnClickLevelSelectionButton,
           OnClickMilestonePlaynow, openProfile, onClickSettingBtn, openStore, openEpilogue, ShowCatalogStore,
           Vaze, openFeedBack, openFeedBackAfterLevels, ShowFeedbackPopup, onRemindLaterClick))

void ScoreHandlerScript::OnCreate() {
  // The claim page finds its way back to this object through instance, so it has to be set before
  // that page can be tapped.
  instance = this;
  RunState::AppRatorShown = RunState::PNSPopupShown = RunState::isMiniGame = false;
  RunState::tutorialVisible = true;
  HandleCatalogButtonStatus();
  // A gift can become ready while the screen is open, so the tags are polled instead of being set
  // once.
  CallRepeating("UpdateClaimTag", 0.1, 0.5, [this] { UpdateClaimTag(); });
  // These texts are put together in code from the factor and the kind of reward, so a change of
  // language has to build them again.
  TextLocalization::LocalizationChanged.Add(this, &ScoreHandlerScript::ShowMultiplierTexts);
  // The answer is true even where HandleBackButton returns without doing anything, as it does
  // during the reveal.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    HandleBackButton();
    return true;
  });
  // The next level lacks content, and the player may refuse to wait for it.
  LevelLoader::OnSceneLoadedAction.Add(this, [this](const std::string& scene) {
    // While the patch is active, Next and the back button ignore the player. Once the downloader
    // is up it must go, or a player who refuses the download would be left with dead buttons.
    if (scene == Strings::SCENE_ASSET_DOWNLOADER) loadingPatch->SetActive(false);
  });
}

void ScoreHandlerScript::OnStart() {
  QorvFireBaseEvents::DisplayEndScreenEvents("none", "shown");
  internalAppRater->InitAppRaterForEverySession();
  // Several sources raise this flag, here the rating and later the event news, so each adds with
  // |= and none may overwrite it. ShowQueuedPopup lowers it.
  hasPopupToShow |= internalAppRater->CanShowPopup();
  ++Saved::SHOW_TAG_COUNT;
  // Moves the first-time tour on from this one state only; a player at any other step keeps it.
  if (Saved::FTUE == MyGame::FTUEStates::GameplayScreen) Saved::FTUE = MyGame::FTUEStates::ResultScreen;

  // A copy, because a tap on Next moves CurrentLevel to another level. ResetLevelDetails restores
  // the current level from it.
  played_ = {CurrentLevel::mode, CurrentLevel::position};
  outcome_ = CurrentOutcome();
  // The order counts: the promise is worked out from the outcome, and OfferReward below opens the
  // payout from reward_.
  reward_ = PromisedReward(outcome_);
  RecordLevel(outcome_);
  StartRoutine(CheckMPUnlockStatus());
  OfferReward();
  QorvPlayerState::Save(true);
  ReportLevel(outcome_, reward_);
  // Lowered only after the outcome has been taken and reported; from here on the screen goes by
  // outcome_.isTimeUp.
  RunState::showTimeUpLoseScreen = false;

  if (Chapter::IsMode(outcome_.mode)) m_levelSelectButton->SetActive(false);
  if (outcome_.mode == GameMode::SpecialChallenge && outcome_.isVersus) m_catalogButton->SetActive(false);
  // Comes last because the routine shows outcome_, reward_ and the factor that OfferReward has
  // taken.
  StartRoutine(BeginAnimation());
}

// A level lost on time shows the lose panel and skips the card, the stars and the offer to
// multiply. Both branches then release the back button and run AfterReveal.
Routine ScoreHandlerScript::BeginAnimation() {
  if (outcome_.isTimeUp) {
    mainPanel->SetActive(false);
    // With the claim page hidden, Page() names the second page from the start, and the back button
    // may leave without a claim.
    pages->interimScreenUIObject->SetActive(false);
    m_losePanel->GetObject()->SetActive(true);
    show::Sound(Resources::Get<SoundClip>("Sounds/lose"));
    co_await tween::Fade(m_losePanel.Get(), 1, 0.5f);
  } else {
    co_await card->PrepareAnimation(LevelStars(outcome_.score));
    co_await card->StarAnimation();
    co_await card->CongratulationEnterAnimation();
    co_await RewardAnimation();
  }
  revealShield->SetActive(false);
  // HandleBackButton drops each press until this is false, so it is cleared only when the last
  // awaited step is over.
  isAnimationPlaying = false;
  AfterReveal();
}

// Slides the panel in while the base reward counts up, then unfolds the bonus, and last opens the
// claim with the multiplied offer. The pauses keep these steps apart, as the tweens themselves are
// not awaited.
Routine ScoreHandlerScript::RewardAnimation() {
  const float rest = m_rewardsPanel->AnchoredPosition().y;
  // Starts 1.3 panel heights below its place: with a rest of 40 and a height of 200 it starts at
  // -220 and moves back to 40. The rest is read first, since this line overwrites it.
  m_rewardsPanel->SetAnchoredY(rest - m_rewardsPanel->Size().y * 1.3f);
  m_rewardsPanel->GetObject()->SetActive(true);
  tween::MoveAnchoredY(m_rewardsPanel.Get(), rest, 0.3f).Ease(Ease::OutCubic);
  show::Tally(m_coinRewardText.Get(), reward_.base.coins, 0.6f);
  show::Tally(m_diamondRewardText.Get(), reward_.base.diamonds, 0.6f);
  // Hides the row two levels above the label, so that no icon stays behind beside a zero.
  if (reward_.base.diamonds == 0) m_diamondRewardText->GetObject()->Parent()->Parent()->SetActive(false);
  co_await card->Pause(0.5f);

  m_coinWinningBonusText->SetText(std::to_string(reward_.bonus.coins));
  m_diamondWinningBonusText->SetText(std::to_string(reward_.bonus.diamonds));
  // Without a bonus both amounts are zero; they stay visible but take the colour for no bonus.
  if (reward_.bonus == Payout::Amounts()) {
    for (const Ref<Label>& label : {m_winningBonusText, m_coinWinningBonusText, m_diamondWinningBonusText})
      label->SetColor(noBonusColor);
    pages->total->SetActive(false);  // it would say the reward again
  }
  // Flattened before it is activated, or it would flash at full width before it unfolds.
  bonusMultiplierPanel->SetLocalScale({0, 1, 1});
  bonusMultiplierPanel->SetActive(true);
  tween::ScaleX(bonusMultiplierPanel.Get(), 1, 0.3f);
  co_await card->Pause(0.3f);

  // The offer comes from the same method that the claim uses, so the amounts shown follow the rule
  // by which they are paid.
  const auto [offer, times] = MultipliedOffer();
  pages->ActivateAutoDoublerButton(reward_.Total(), offer.Total(times));
  // Taps that were meant to skip must not claim.
  co_await Seconds(0.3);
}

// Does what can wait until the reveal is over, so that none of it runs during the animation. The
// news found here joins the queue that the Next button works through.
void ScoreHandlerScript::AfterReveal() {
  const bool isOnline = NetworkChecks::NetworkAvailable(false);
  if (!isOnline) ++Saved::OfflineLevelPlayedCount;

  InitPNSPopup();
  popups_.eventNews = CheckSpecialEventsUnlockStatus(SpecialEventsState::Current(), outcome_.mode);
  // ShowQueuedPopup looks at the flag before it asks popups_, so news stored without raising it
  // might not be shown.
  hasPopupToShow |= popups_.eventNews != EventNews::None;

  if (GameSave::instance) GameSave::instance->SignInSilently();
  if (isOnline && PromoCaching::promoCaching) PromoCaching::promoCaching->LoadAllPromotionData();
  // The save in OnStart is older than the changes made here, such as the count of levels played
  // offline.
  QorvPlayerState::Save(true);
  engine::Settings::Save();
  AssetBundleAPIBehaviour::Instance().UnloadBundles();
  ReportPage(GameScreen::chapter_endscreen_1, "shown", "auto");
}

// Derived from the claim page itself rather than kept in a field, so it follows the turn of the
// page without further care.
GameScreen ScoreHandlerScript::Page() const {
  return pages->interimScreenUIObject->IsActive() ? GameScreen::chapter_endscreen_1
                                                  : GameScreen::chapter_endscreen_2;
}

// Reads reward_ at the moment of the call. After a multiplied claim that is the offer, with its
// amounts still single: the factor is not in them.
void ScoreHandlerScript::ReportPage(GameScreen page, std::string_view action, std::string_view button) const {
  QorvFireBaseEvents::LogChapterEndscreenEvents(
      NameOf(page), action, button, ReportedScore(GameDatas::myCurrentScore),
      ReportedScore(GameDatas::botScore), reward_.base.coins, reward_.base.diamonds, reward_.bonus.coins,
      reward_.bonus.diamonds);
}
