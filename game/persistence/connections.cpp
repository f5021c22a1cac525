// Where the player's state takes part in what other parts of the game begin.
#include <utility>

#include "game/analytics/ga_helper.h"
#include "game/analytics/state.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/look_port.h"
#include "game/persistence/owners.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"

// A local static is built at the first call, so code that asks while other static objects are
// still being set up finds the answers ready.
persistence::Owners& persistence::Ask() {
  static Owners owners;
  return owners;
}

namespace {

// Registered below as a source for the analytics state. Each call reads the records anew, so a
// change in them needs no message of its own.
void TellAnalytics(analytics::State& now) {
  now.player.boughtCoins = QorvPlayerState::BoughtCoin;
  now.player.boughtDiamonds = QorvPlayerState::BoughtDiamond;
  now.player.sessions = Saved::SessionCount;
  now.player.gamesPlayed = Saved::GamePlayCount;
  now.player.onlineLevelsPlayed = Saved::FBOnlinePlayedLevelCount;
  now.player.lastMode = Saved::GetLastPlayedData.gameMode;
  now.player.lastLevel = Saved::GetLastPlayedData.level;
  now.player.rewardedVideos = Saved::RewardVideoCounter;
  now.player.interstitials = Saved::InterstitialCounter;
  now.player.rewardedInterstitials = Saved::RewardedInterstitialCounter;
  now.player.recommendations = Saved::RecommendationCounter;
  // The record holds the last level completed, the report the one after it: 7 completed is told as
  // 8.
  now.player.wordPuzzleLevel = Saved::LastCompletedWordConnectLevel + 1;
  now.player.spotTheDifferenceLevel = Saved::GetSTDCurrentLevel();
  now.player.language = Saved::CurrentLanguage;
  now.player.sound = Saved::IsSoundOn;
  now.player.playAndEarn = Saved::CanShowIngameAds;
  now.player.surpriseGift = QorvPlayerState::CanShowSurpriseGift();
  now.player.welcomeLogged = Saved::FtueGamestartCurrencyRewardsLogged;
}

void AnswerAnalytics(analytics::Owners& owners) {
  // Spending lowers the earned count of the currency it was paid in; a currency other than these
  // two changes neither.
  owners.spendEarned = [](analytics::Money spent) {
    if (spent.currency == MyGame::CurrencyType::Coin) Saved::EarnedCoin -= spent.amount;
    if (spent.currency == MyGame::CurrencyType::Diamond) Saved::EarnedDiamond -= spent.amount;
  };
  owners.saveWelcomeLogged = [] {
    // The mark is set before the save, so that the saved state already contains it.
    Saved::FtueGamestartCurrencyRewardsLogged = true;
    QorvPlayerState::Save(false);
  };
}

// The reports know what the player has at any moment, however she came by it.
template <class Money>
void ReportChanges(const Money& balance, const char* property) {
  // Each balance has its own handler with its own last reported amount, which is why the lambda is
  // mutable. A balance that is set to its own value, as at the end of a restore, brings no second
  // report: 500, 500, 450 are told as 500 and 450. The start at -1 lets a first amount of 0
  // through as well.
  balance.changed.Add([property, reported = -1](int amount) mutable {
    if (std::exchange(reported, amount) != amount) GAHelper::UserProperty(property, amount);
  });
}

// The connections are made while this constant is initialised, without a call from elsewhere. Its
// value is not read, hence maybe_unused.
[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource(TellAnalytics);
  ReportChanges(Saved::CoinBalance, "total_coins_balance");
  ReportChanges(Saved::DiamondBalance, "total_diamonds_balance");
  AnswerAnalytics(analytics::Ask());
  GameDatas::appUpdated.Add(LookPort::Run);
  GameDatas::appUpdated.Add(QorvPlayerState::UpdateItemJsons);
  // The version of the saved records has risen: kept now, no update runs twice.
  RemoteIntake::remoteConfigTaken.Add([] { GameDataManager::SavePlayerData(false); });
  return true;
}();

}  // namespace
