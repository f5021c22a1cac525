/*
 * Shows what a finished level earned and leads on to the next level or the categories. Present
 * stores the data and fills the texts, then shows the screen; the buttons and events read that
 * stored data. LevelCompleteScreen carries the coins away when the player leaves, and its buttons
 * act once they have arrived. ChapterCompleteScreen carries them on a claim, and offers the way on
 * only after that.
 */
#include "game/mini_games/word_connect/screens/result_screens.h"

#include "engine/tween/interface.h"
#include "game/ads/ad_helper.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/word_puzzle.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/payout.h"

using namespace engine;
using MyGame::CurrencyType;

namespace QorvPlugin::WordConnect {

COMPONENT_DERIVED(LevelCompleteScreen, Screen,
                  (gameController, screenManager, categoryText, extraWordsText, rewardEarnedText,
                   extraWordsContainer, extraWordsCoinMarker, categoryCoinPrizeIcon, categoryProgressSlider,
                   m_CoinAnimation),
                  (OnClickNextLevelButton, OnClickShowCategoriesButton))
COMPONENT_DERIVED(ChapterCompleteScreen, LevelCompleteScreen,
                  (nextBtn, youWonPanel, claimBtn, claim2XBtn, claimRewardText, claim2XRewardText),
                  (OnClickClaimButton, OnClickClaim2XButton))

analytics::CustomParameters Summary(const ActiveLevel& level, bool withWrongWords) {
  const LevelSaveData& progress = level.puzzle.Progress();
  auto yes = [](int count) { return std::string(count > 0 ? "yes" : "no"); };
  analytics::CustomParameters summary{{"total_words", static_cast<int>(level.puzzle.Level().Words.size())},
                                      {"correct_words", static_cast<int>(progress.foundWords.size())},
                                      {"hints_used", yes(progress.hintsUsed)},
                                      {"shuffle_used", yes(progress.shuffleUsed)},
                                      {"hint_number", progress.hintsUsed},
                                      {"extrawords_count", progress.extraWords}};
  // Goes in third place, right behind correct_words, so the first two entries must stay where they
  // are.
  if (withWrongWords) summary.emplace(summary.begin() + 2, "wrong_words", progress.wrongWords);
  return summary;
}

// --- Pays on leaving ---

void LevelCompleteScreen::Present(const LevelCompleteData& data) {
  // Stored before the screen is shown, because OnShowing sends an event that reads it.
  data_ = data;
  // Kept apart from the extra words' coins, because the two fly from different places on the
  // screen.
  levelCoins_ = {CurrencyType::Coin, data.categoryCoinsAwarded};
  extraCoins_ = {CurrencyType::Coin, data.extraWordsCoins};

  const LevelPlace& place = data.level.place;
  const int extra = data.level.puzzle.Progress().extraWords;
  categoryText->SetText(fmt::format("{} {} / {}", TextLocalization::Get(place.categoryInfo->displayName),
                                    place.CategoryLevelNumber(), place.categoryInfo->Count()));
  extraWordsContainer->SetActive(extra > 0);
  extraWordsText->SetText(fmt::format("+ {} {}", extra, TextLocalization::Get(ExtraWords::KeyFor(extra))));
  rewardEarnedText->SetText(std::to_string(data.Coins()));

  screenManager->Show(id);
  screenManager->ClearBackStack();
  // A replayed level adds nothing to the category, so the bar stands still at the given value.
  if (data.wasCompletedBefore) return categoryProgressSlider->SetValue(data.categoryProgress);
  // The bar starts at the share before this level and slides to the share with it: level 15 in a
  // category of 11 to 20 moves it from 0.4 to 0.5.
  categoryProgressSlider->SetValue(place.categoryInfo->Progress(Level() - 1));
  tween::Slide(categoryProgressSlider.Get(), place.categoryInfo->Progress(Level()), 0.5f)
      .Delay(kTransitionTime + 0.25f);
}

void LevelCompleteScreen::OnShowing(const std::string& backFrom) {
  // Coming back from the pack screen is reported under a name of its own; otherwise the button
  // name is empty.
  TriggerFirebaseEvent("shown", backFrom == "pack" ? "category_back" : "");
}

void LevelCompleteScreen::CollectRewardAnimation(std::function<void()> callback) {
  // While coins are flying, a further call is dropped together with its callback, so a double tap
  // does not act twice.
  if (std::exchange(isCollecting_, true)) return;
  m_CoinAnimation->Carry(std::move(extraCoins_), extraWordsCoinMarker.Get());
  // The callback hangs on this flight alone; the extra words' coins, started just before, are not
  // waited for.
  m_CoinAnimation->Carry(std::move(levelCoins_), categoryCoinPrizeIcon.Get(), nullptr, [this, callback] {
    // Cleared first, so that the callback itself may start another collection.
    isCollecting_ = false;
    callback();
  });
}

void LevelCompleteScreen::NextLevel() {
  // Coins take a while to fly, and the player may be on another screen when they land. Then no
  // level is started.
  if (screenManager->CurrentScreen() != this) return;
  screenManager->Show("game");
  screenManager->ClearBackStack();
  gameController->StartNextLevel(Level());
}

// The network is checked after the coins have landed. Without one, the coins are collected all the
// same and the player stays on the screen.
void LevelCompleteScreen::OnClickNextLevelButton() {
  CollectRewardAnimation([this] {
    if (!NetworkChecks::NetworkAvailableMiniGames(true)) return;
    QorvAdHelper::PrepareForMiniGame("word_connect", Level(), "int_word_connect_play");
    QorvAdHelper::CheckForInterstitial({}, "play_level");
    NextLevel();
    // Sent after the next level was started, yet it tells of the cleared one, which data_ holds
    // until the next Present.
    TriggerFirebaseEvent("tap", "play_level");
  });
}

// Like OnClickNextLevelButton, but leads to the pack screen; a return from there is what OnShowing
// reports as category_back.
void LevelCompleteScreen::OnClickShowCategoriesButton() {
  CollectRewardAnimation([this] {
    if (!NetworkChecks::NetworkAvailableMiniGames(true)) return;
    QorvAdHelper::PrepareForMiniGame("word_connect", Level(), "int_word_connect_play");
    QorvAdHelper::CheckForInterstitial({}, "all_categories");
    screenManager->Show("pack");
    TriggerFirebaseEvent("tap", "all_categories");
  });
}

// The way on without a network check, an ad or a tap event.
void LevelCompleteScreen::PlayNextLevelSilently() {
  CollectRewardAnimation([this] { NextLevel(); });
}

void LevelCompleteScreen::TriggerFirebaseEvent(std::string_view action, std::string_view buttonName) {
  auto summary = Summary(data_->level);
  summary.emplace_back("count_coins", data_->Coins());
  QorvFireBaseEvents::LevelClearedScreen(Level(), action, buttonName, summary);
}

// --- Pays on a claim ---

void ChapterCompleteScreen::Present(const LevelCompleteData& data) {
  // Reset before the screen is shown, so that a claim on an earlier level neither blocks this one
  // nor adds its coins to the first event.
  isClaimed_ = false;
  claimRewardText->SetText(std::to_string(data.Coins()));
  claim2XRewardText->SetText(std::to_string(2 * data.Coins()));
  // Hides the way on until Claim has carried the coins.
  SetActiveNextLevelButton(false);
  LevelCompleteScreen::Present(data);
}

void ChapterCompleteScreen::Claim(const char* buttonName) {
  // The first claim wins, plain or doubled. The flag is set before the event is sent, so that the
  // event includes count_coins.
  if (std::exchange(isClaimed_, true)) return;
  // The next button appears when the coins have landed, not at the tap.
  CollectRewardAnimation([this] { SetActiveNextLevelButton(true); });
  TriggerFirebaseEvent("tap", buttonName);
}

void ChapterCompleteScreen::OnClickClaim2XButton() {
  constexpr const char* kPlacement = "rv_multiplier_word_connect_win";
  if (isClaimed_ || !NetworkChecks::NetworkAvailable(true)) return;
  QorvAdHelper::PrepareForMiniGame("word_connect", Level(), kPlacement);
  // The reward is given inside pay, so nothing is paid or marked as claimed by starting a video.
  WatchVideo(this, {.placement = kPlacement, .pay = [this] {
                      // Asked again, because a plain claim may have been made since the video was
                      // requested; the doubled one then pays nothing.
                      if (isClaimed_) return;
                      const int coins = data_->Coins();
                      GameDatas::ManageNoAdByVideo();
                      // Both events are sent at the time of paying, first with isAttempt false and
                      // then true.
                      for (bool isAttempt : {false, true})
                        QorvFireBaseEvents::WatchVideo(isAttempt, Level(), kPlacement, coins,
                                                       "word_connect_chapter_complete");
                      // Pays the single sum while the text shows the double: at 40 coins, 40 are
                      // paid here and 80 are shown. The other 40 are those that Claim carries
                      // below.
                      Payout({.coins = coins}).Claim();
                      m_CoinAnimation->Carry({CurrencyType::Coin, coins}, claim2XBtn.Get());
                      rewardEarnedText->SetText(std::to_string(2 * coins));
                      // Comes last, since it sets isClaimed_ and then brings up the next button
                      // through the collection.
                      Claim("claim_2x");
                    }});
}

void ChapterCompleteScreen::SetActiveNextLevelButton(bool isWon) {
  // The two pairs exclude each other: either the claim buttons are seen, or the won panel with the
  // next button.
  for (const auto& part : {youWonPanel, nextBtn}) part->SetActive(isWon);
  for (const auto& part : {claimBtn, claim2XBtn}) part->SetActive(!isWon);
}

// Claim has already carried the coins, so this goes on directly, and the network is checked before
// anything else happens.
void ChapterCompleteScreen::OnClickNextLevelButton() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  QorvAdHelper::PrepareForMiniGame("word_connect", Level(), "int_win_next_word_connect");
  QorvAdHelper::CheckForInterstitial({}, "next");
  NextLevel();
  TriggerFirebaseEvent("tap", "next");
}

void ChapterCompleteScreen::TriggerFirebaseEvent(std::string_view action, std::string_view buttonName) {
  auto summary = Summary(data_->level);
  // Left out before a claim and when there are no coins, so the entry stands for coins that were
  // really claimed.
  if (isClaimed_ && data_->Coins() > 0) summary.emplace_back("count_coins", data_->Coins());
  QorvFireBaseEvents::LevelInterimScreen(buttonName, Level(), action, summary);
}

}  // namespace QorvPlugin::WordConnect
