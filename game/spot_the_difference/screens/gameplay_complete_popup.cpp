/*
 * Runs the end of a level, from the animated count of the finds to the choice of what comes next.
 * Reveal() is a routine that brings the parts in one after another and offers only the buttons
 * that fit the result and the prize. Every payment goes through CollectRewards(), whether by a
 * claim, a doubled claim after a video or the closing of the popup, and Prize() decides whether
 * there is still something to pay. When the coins have landed, ShowCollected() either offers the
 * next level or, if the player has asked to leave meanwhile, ends the scene.
 */
#include "game/spot_the_difference/screens/gameplay_complete_popup.h"

#include <ranges>

#include "engine/layout/layouts.h"
#include "engine/tween/objects.h"
#include "game/ads/ad_helper.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/spot_the_difference.h"
#include "game/analytics/shared_values.h"
#include "game/analytics/state.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/placements.h"
#include "game/gamedata/state/game_datas.h"
#include "game/spot_the_difference/bundles/level_bundle_loader.h"
#include "game/spot_the_difference/levels/progression.h"
#include "game/spot_the_difference/play/gameplay_handler.h"
#include "game/spot_the_difference/play/picture_space.h"
#include "game/spot_the_difference/screens/gameplay_canvas_ui.h"

using namespace engine;

namespace QorvPlugin::STD {

COMPONENT(GameplayCompletePopup,
          (controls, wonText, loseText, celebration, counterGroup, pictureGroup, foundCountText,
           plusLivesText, mainImage, foundSpotPrefab, closeBtn, nextBtn, playAgainBtn, claimBtn, claim2XBtn,
           getMoreLivesBtn, claimReward, claim2XReward, rewardEarned, flight, duration),
          (OnClickClaimButton, OnClickClaim2XButton, OnClickMoreLivesButton, OnClickNextButton,
           OnClickPlayAgainButton, OnClickCloseButton, OnClickBackButton))

namespace {

HeldPrize& Prize() { return Game().Prize(); }
const LevelInfo& Tuning() { return LevelsConfig::Get().levelInfo; }

// The configured reward in the form the events take, with neither the number of finds nor the
// doubling multiplied in.
analytics::Money ForEachFind() {
  const Rewards& rewards = LevelsConfig::Get().rewards;
  return {rewards.currencyType, rewards.amount};
}

// Starts at scale 0 so that the element grows from nothing. The caller may await the returned
// tween or let it run beside the next step.
Tween PopUp(const Ref<Object>& element, float seconds) {
  element->SetActive(true);
  element->SetLocalScale(glm::vec3(0));
  return tween::Scale(element.Get(), 1, seconds);
}

// From beyond the edge of the screen: the left one for -1, the right one for 1.
Tween SlideIn(const Ref<Object>& element, float side, float seconds) {
  element->SetActive(true);
  // The place in the layout is taken as the goal, so the element must be at rest when this is
  // called. With side -1 and a rest of 200 it starts at -800 and moves back to 200.
  const glm::vec3 rest = element->LocalPosition();
  element->SetLocalPosition(rest + glm::vec3(side * 1000, 0, 0));
  return tween::MoveX(element.Get(), rest.x, seconds);
}

}  // namespace

GameplayCompletePopup* GameplayCompletePopup::OpenPopup(Object* parent) {
  auto* popup = Layouts::Make("Prefab/GameplayCompletePopup", parent)->Get<GameplayCompletePopup>();
  popup->ShowPopup();
  return popup;
}

void GameplayCompletePopup::ShowPopup() {
  claimReward->Show(Prize().Amounts());
  claim2XReward->Show(Prize().Amounts(2));
  mainImage->SetSprite(Game().imageA->GetSprite());
  plusLivesText->SetText(fmt::format("+{}", Tuning().extraLivesOnRv));
  StartRoutine(Reveal());
  TriggerFirebaseEvent("shown", "");
}

Routine GameplayCompletePopup::Reveal() {
  const bool isWon = Game().IsLevelWon();
  controls->SetBlocksPointer(false);
  co_await PopUp(isWon ? wonText : loseText, duration);
  PlaySFX(isWon ? SFXType::LEVEL_COMPLETE : SFXType::OUT_OF_LIVES);
  celebration->SetActive(isWon);

  int counted = 0;
  // The counter is captured by reference and lives in the routine's frame, so it lasts across the
  // waits below.
  const auto showCount = [&] {
    foundCountText->SetText(fmt::format("{}/{}", counted, Game().GetMaxDifference()));
  };
  showCount();
  // Not awaited: it runs beside the next slide, and as both take the same time, waiting for the
  // second covers the first.
  SlideIn(counterGroup, -1, duration);
  co_await SlideIn(pictureGroup, 1, duration);
  // A list of its own, because the loop is suspended after each marker and its iterators must stay
  // valid. With 5 finds and steps of 0.3 seconds the count takes 1.5 seconds.
  const std::vector<SpotInfo> found = Game().FoundSpots();
  for (auto spot = found.rbegin(); spot != found.rend(); ++spot) {
    Object* marker = Object::Copy(foundSpotPrefab.Get(), mainImage->GetObject());
    Cover(marker, *spot);
    marker->Get<Spot>()->ShowFound();
    PlaySFX(SFXType::SPOT_COLLECT);
    ++counted;
    showCount();
    co_await Seconds(duration);
  }

  if (!isWon) co_await PopUp(getMoreLivesBtn, duration);
  // An open prize brings the two claim buttons in from opposite sides; without one, the button to
  // play again takes the place of the plain claim. The button for the next level waits for
  // ShowCollected().
  if (Prize().IsOpen()) SlideIn(claim2XBtn, 1, duration);
  co_await SlideIn(Prize().IsOpen() ? claimBtn : playAgainBtn, -1, duration);
  co_await PopUp(closeBtn, duration);
  controls->SetBlocksPointer(true);
  // The device's back button does not pass through the controls, so this flag holds it off during
  // the reveal.
  animationStarted = false;
}

// --- The reward ---

bool GameplayCompletePopup::CollectRewards(bool isBonus) {
  // A refusal leaves everything as it was, and the result tells the callers: the claim button logs
  // its tap only on true, and DirectClosePopup() has no flight of its own to wait for on false.
  if (!Prize().Collect(isBonus)) return false;
  isBonusCollected = isBonus;
  // Set before the flight starts. Set afterwards, it would stay true for good if the flight ended
  // at once, since ShowCollected() is what clears it.
  isFlying_ = true;
  controls->SetBlocksPointer(false);
  PlaySFX(SFXType::REWARD_CLAIM);
  StartRoutine(
      Prize().Fly(flight.Get(), (isBonus ? claim2XReward : claimReward).Get(), [this] { ShowCollected(); }));
  return true;
}

void GameplayCompletePopup::ShowCollected() {
  isFlying_ = false;
  // The device's back button still works while the coins fly, so the wish to leave can come during
  // the flight and is carried out here.
  if (isLeaving_) return LeaveGame();
  // More lives go together with the claims: once the prize is collected, this level cannot be
  // continued.
  for (const Ref<Object>& offer : {claimBtn, claim2XBtn, getMoreLivesBtn}) offer->SetActive(false);
  rewardEarned->Show(Prize().Amounts());
  PopUp(rewardEarned->GetObject(), duration);
  nextBtn->SetActive(true);
  controls->SetBlocksPointer(true);
}

void GameplayCompletePopup::OnClickClaimButton() {
  if (CollectRewards(false)) TriggerFirebaseEvent("tap", "claim");
}

// Nothing is paid here: pay runs from the callback of the video, after the events are logged. When
// paysMoney is false they carry an empty amount.
void GameplayCompletePopup::OfferVideo(const char* placement, const char* itemName, bool paysMoney,
                                       std::function<void()> pay) {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  QorvAdHelper::PrepareForMiniGame(GAME_NAME, Game().CurrentLevelForEvents(), placement);
  // The callback outlives this call and so copies what it uses. Of placement and itemName only the
  // pointers are copied, so callers must pass strings that last, such as literals.
  WatchVideo(this, {.placement = placement, .pay = [=] {
                      GameDatas::ManageNoAdByVideo();
                      for (bool isAttempt : {false, true})
                        QorvFireBaseEvents::WatchVideo_STD(isAttempt, Game().CurrentLevelForEvents(),
                                                           placement, itemName, Game().GetFoundCount(),
                                                           paysMoney ? ForEachFind() : analytics::Money());
                      pay();
                    }});
}

void GameplayCompletePopup::OnClickClaim2XButton() {
  // Tested before the video, so that none is watched for a prize already paid. CollectRewards()
  // asks again when it is over.
  if (!Prize().IsOpen()) return;
  TriggerFirebaseEvent("tap", "claim_2x");
  const bool isWon = Game().IsLevelWon();
  OfferVideo(isWon ? Placements::STD_REWARD_MULTIPLY_WIN_RV : Placements::STD_REWARD_MULTIPLY_LOSE_RV,
             isWon ? "claim_2x_won" : "claim_2x_lose", true, [this] { CollectRewards(true); });
}

// --- The ways on ---

void GameplayCompletePopup::OnClickMoreLivesButton() {
  TriggerFirebaseEvent("tap", "get_more_lives");
  OfferVideo(Placements::STD_MORE_LIVES_RV, "get_more_lives", false, [this] {
    // With 0 finds the lives are granted whatever the state of the prize.
    if (Game().GetFoundCount() > 0 && !Prize().IsOpen()) return;  // collected meanwhile: the level is over
    // From here on only free functions are used, nothing of the popup.
    GetObject()->Destroy();
    Game().AddLives(Tuning().extraLivesOnRv);
  });
}

void GameplayCompletePopup::OnClickNextButton() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  // The popup stays as it is until the request answers; all the rest waits in the callback.
  STDLevelBundleLoader::instance->Request(this, CurrentLevel(), [this](int fetched) {
    ResetLevel(fetched);
    // The ad and the event speak of the level just played and its result, so both come before
    // StartNextLevel().
    QorvAdHelper::PrepareForMiniGame(
        GAME_NAME, Game().CurrentLevelForEvents(),
        Game().IsLevelWon() ? "int_win_next_spot_diff" : "int_lose_next_spot_diff");
    QorvAdHelper::CheckForInterstitial({}, "next");
    TriggerFirebaseEvent("tap", "next_level");
    Game().StartNextLevel();
    QorvFireBaseEvents::CacheJustPlayedMiniGameDisplayLevelForAds(CurrentLevel(), GAME_NAME);
    GetObject()->Destroy();
    // By now the next level is the current one, so this asks for the one after it.
    STDLevelBundleLoader::instance->StartDownloadNextLevel(CurrentLevel() + 1);
  });
}

void GameplayCompletePopup::OnClickPlayAgainButton() {
  // Level 1 can be restarted without a network, the others cannot.
  if (Game().CurrentLevelForEvents() != 1 && !NetworkChecks::NetworkAvailable(true)) return;
  QorvAdHelper::PrepareForMiniGame(GAME_NAME, Game().CurrentLevelForEvents(), "int_restart_spot_diff");
  QorvAdHelper::CheckForInterstitial({}, "play");
  TriggerFirebaseEvent("tap", "restart");
  Game().RestartLevel();
  GetObject()->Destroy();
}

void GameplayCompletePopup::OnClickDeviceBackButton() {
  if (!animationStarted) DirectClosePopup("close_device_back_button");
}

// What was earned goes along: the scene stays until it has reached the counter.
void GameplayCompletePopup::DirectClosePopup(const char* button) {
  // Only the first press counts. The flag must be set before the prize is collected, because the
  // end of the flight reads it.
  if (std::exchange(isLeaving_, true)) return;
  TriggerFirebaseEvent("tap", button);
  // Leaves at once only when nothing is in the air. A flight begun here or by an earlier claim
  // ends in ShowCollected(), which then leaves.
  if (!CollectRewards(false) && !isFlying_) LeaveGame();
}

// The lives are reported twice, as left and as used: with maxLives 3 and 1 left, that is 1 and 2.
// The last value is the multiplier, 2 once a doubled prize has been collected.
void GameplayCompletePopup::TriggerFirebaseEvent(const char* action, const char* buttonName) const {
  const GameplayHandler& game = Game();
  QorvFireBaseEvents::LevelCompleteScreen_STD(
      game.IsLevelWon(), buttonName, game.GetMaxDifference(), game.GetFoundCount(), game.GetCurrentLives(),
      game.GetFoundCount(), Tuning().maxLives - game.GetCurrentLives(), game.TotalHintUsed(), ForEachFind(),
      action, game.CurrentLevelForEvents(), isBonusCollected ? 2 : 1);
}

}  // namespace QorvPlugin::STD
