/*
 * Runs the popup that opens when the level's seconds are gone. TimeUp offers extra time the first
 * time only, and starts a second countdown in which the player buys, submits or loses. Coins and
 * videos both end in GrantExtraTime, which closes the popup but leaves the clock standing;
 * removePurchaseSuccess starts it again. timePurchaseCount is never set back here, so the next
 * TimeUp is the final one.
 */
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/store.h"
#include "game/analytics/events/unlocks.h"
#include "game/analytics/events/video_unlock.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/persistence/spending.h"
#include "game/styling/clock/clock_face.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"
#include "game/styling/prompts/canvas_prompts.h"
#include "game/ui/helpers/dynamic_localization.h"

using namespace engine;

void TimeKeeper::TimeUp() {
  // The first call raises the count to 1 and makes the offer; the second raises it to 2 and leaves
  // only submitting or losing.
  const bool isFinal = ++timePurchaseCount > 1;
  isFinal ? QorvFireBaseEvents::TimeUpPopup() : QorvFireBaseEvents::BuyTimePopup();
  CancelCalls(kLevelTicks);
  // From here OnPause no longer takes background time off timeTick.
  isTimerOn = false;
  leaveState = EventLeavingState::Abandon;
  QorvFireBaseEvents::IsTimeOverForMultiplayer = true;

  timeUpGOB->SetActive(!isFinal);
  submitText->SetActive(isFinal);
  if (!isFinal) OfferExtraTime();
  checkForSubmission();
  responseTime = Saved::ResponseTimeForMultiplayer;
  // Filled in before the popup appears, as the first tick comes only after 1.1 seconds.
  ShowResponseTime();
  timeOutPopup->SetActive(true);
  InGameScript::instance->DismissNPCPopUp();
  InGameScript::instance->timeRestylePanel->SetActive(false);
  EverySecond(kResponseTicks, &TimeKeeper::StartResponseTimer);
}

void TimeKeeper::checkForSubmission() {
  // Has to come first, since submitCreation is read right after it to decide whether the look can
  // be submitted.
  InGameScript::instance->CheckForMissingOutfit();
  const bool isComplete = InGameScript::instance->submitCreation;
  submitButton->SetInteractable(isComplete);
  submitText2->SetActive(isComplete);
  missingOutfitText->SetActive(!isComplete);
  orText->SetActive(isComplete);
}

void TimeKeeper::OfferExtraTime() {
  const bool hasVideo = Tunables::ShowWatchVideoTimeup == 1;
  const std::string seconds = std::to_string(Saved::AdditionalMultiplayerSeconds);
  const std::string cost = std::to_string(Saved::AdditionalMultiplayerTimeCost);
  timeUpText->SetText(Translated(hasVideo ? "timepurchasenew" : "timepurchase", seconds, cost, seconds));
  m_CoinAmmount->SetText(cost);
  WatchVideoButton->GetObject()->SetActive(hasVideo);
  WatchVideoButton->GetObject()->SetSiblingIndex(Saved::WatchVideoButtonPos ? -1 : 0);
  watchVideoText->SetKey(DynamicLocalization::Watch_Video_Key);
  // The full number is right here: the offer is made once, before any video for it has been
  // watched.
  videoCountText->SetText(std::to_string(Tunables::TimePurchaseVideoCount));
}

// --- The time to decide ---

void TimeKeeper::StartResponseTimer() {
  // Zero is still shown for a second, as on the level's clock: from 1 the ticks give 0 and then
  // -1, which loses the level.
  if (--responseTime >= 0) return ShowResponseTime();
  CancelCalls(kResponseTicks);
  RunState::showTimeUpLoseScreen = true;
  ShowEndScreen();
}

void TimeKeeper::ShowResponseTime() {
  responseTimer->SetText(ClockText(responseTime));
  // ClockFace gives the share that is gone, so the ring shows the rest: with 4 of 10 seconds left
  // it is 1 - 0.6 = 0.4. A saved time of zero gives an empty ring.
  responseRing->SetFill(1 - ClockFace::At(responseTime, Saved::ResponseTimeForMultiplayer).fill);
}

void TimeKeeper::OnClickSubmit() { InGameScript::instance->onClickSendToClient(); }

// --- Extra time ---

void TimeKeeper::BuyTime() {
  // Stops the time to decide before the balance is checked, so the level is not lost while the
  // popup for buying coins is open. CancelBuyCoin starts it again.
  CancelCalls(kResponseTicks);
  const int cost = Saved::AdditionalMultiplayerTimeCost;
  // A balance equal to the price is enough.
  if (Saved::CoinBalance < cost) {
    Qorv::GameManager::coinAmount = cost;
    LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
    return InGameScript::instance->prompts->showPurchaseCoinPopup();
  }
  QorvFireBaseEvents::BuyTime();
  GAHelper::spendVirtualCurrency(cost, MyGame::CurrencyType::Coin, "buy_time");
  // Kept in a variable so that it lives until the method returns; GrantExtraTime thus runs within
  // the step.
  const SavedStep purchase = Spend(MyGame::CurrencyType::Coin, cost);
  GrantExtraTime();
}

// responseTime is not refilled, so the player goes on with the seconds that were left.
void TimeKeeper::CancelBuyCoin() {
  if (timeOutPopup->IsActive()) EverySecond(kResponseTicks, &TimeKeeper::StartResponseTimer);
}

// The countdown is not cancelled for the video; IsHeld keeps it still while one is on.
void TimeKeeper::OnWatchVideoButton() {
  QorvFireBaseEvents::TapVideoButton(Placements::INGAME_TIMER_ID, true, "mp_timer");
  WatchVideo(this, {.placement = Placements::INGAME_TIMER_ID, .pay = [this] { BuyTimeByWatchingVideo(); }});
}

void TimeKeeper::BuyTimeByWatchingVideo() {
  // With a price of 2 videos, the first leaves 1 and returns, with the time to decide running on;
  // the second leaves 0 and grants the time. The last video is therefore reported twice, once with
  // each flag.
  const int videosLeft = Tunables::TimePurchaseVideoCount - ++video_ForTimer;
  videoCountText->SetText(std::to_string(std::max(videosLeft, 0)));
  QorvFireBaseEvents::BuyTimeViaVideo(video_ForTimer, true);
  if (videosLeft > 0) return;
  QorvFireBaseEvents::BuyTimeViaVideo(video_ForTimer, false);
  GrantExtraTime();
}

void TimeKeeper::GrantExtraTime() {
  CancelCalls(kResponseTicks);
  timeOutPopup->SetActive(false);
  QorvFireBaseEvents::IsTimeOverForMultiplayer = false;
  extraTimeText->SetText(Translated("extra_time", Saved::AdditionalMultiplayerSeconds));
  purchaseSuccessPopup->SetActive(true);
}

void TimeKeeper::removePurchaseSuccess() {
  // Replaces the full time of the start, so startTimeInSeconds now means the extra seconds.
  RunState::purchasedTime = startTimeInSeconds = Saved::AdditionalMultiplayerSeconds;
  CallTimer(startTimeInSeconds);
  // Shows the new time at once instead of after the first tick. CallTimer must come before it,
  // because it sets timeTick.
  ShowTime();
  purchaseSuccessPopup->SetActive(false);
}
