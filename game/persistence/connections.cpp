// Where the player's state takes part in what other parts of the game begin.
#include "game/analytics/state.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/look_port.h"
#include "game/persistence/owners.h"
#include "game/persistence/player/qorv_player_state.h"

using Player = QorvPlayerState;

persistence::Owners& persistence::Ask() {
  static Owners owners;
  return owners;
}

namespace {

void TellAnalytics(analytics::State& now) {
  now.player.boughtCoins = Player::BoughtCoin;
  now.player.boughtDiamonds = Player::BoughtDiamond;
  now.player.sessions = Player::SessionCount;
  now.player.gamesPlayed = Player::GamePlayCount;
  now.player.onlineLevelsPlayed = Player::FBOnlinePlayedLevelCount;
  now.player.lastMode = Player::GetLastPlayedData.gameMode;
  now.player.lastLevel = Player::GetLastPlayedData.level;
  now.player.rewardedVideos = Player::RewardVideoCounter;
  now.player.interstitials = Player::InterstitialCounter;
  now.player.rewardedInterstitials = Player::RewardedInterstitialCounter;
  now.player.recommendations = Player::RecommendationCounter;
  now.player.wordPuzzleLevel = Player::LastCompletedWordConnectLevel + 1;
  now.player.spotTheDifferenceLevel = Player::GetSTDCurrentLevel();
  now.player.language = Player::CurrentLanguage;
  now.player.sound = Player::IsSoundOn;
  now.player.playAndEarn = Player::CanShowIngameAds;
  now.player.surpriseGift = Player::CanShowSurpriseGift();
  now.player.welcomeLogged = Player::FtueGamestartCurrencyRewardsLogged;
}

void AnswerAnalytics(analytics::Owners& owners) {
  owners.spendEarned = [](analytics::Money spent) {
    if (spent.currency == MyGame::CurrencyType::Coin) Player::EarnedCoin -= spent.amount;
    if (spent.currency == MyGame::CurrencyType::Diamond) Player::EarnedDiamond -= spent.amount;
  };
  owners.saveWelcomeLogged = [] {
    Player::FtueGamestartCurrencyRewardsLogged = true;
    Player::Save(false);
  };
}

[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource(TellAnalytics);
  AnswerAnalytics(analytics::Ask());
  GameDatas::appUpdated.Add(LookPort::Run);
  GameDatas::appUpdated.Add(Player::UpdateItemJsons);
  // The version of the saved records has risen: kept now, no update runs twice.
  RemoteIntake::remoteConfigTaken.Add([] { GameDataManager::SavePlayerData(false); });
  return true;
}();

}  // namespace
