#pragma once
// Small notices over any screen, the scene "NoInternet": no network, no video, or what a video has paid. It
// shows the panel that it is loaded with:
//
//   LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_NO_VIDEO);
#include <string>

#include "engine/ui/label.h"
#include "game/economy/prizes/prize_view.h"
#include "game/foundation/clock/cooldown.h"
#include "game/foundation/vocabulary.h"

class NoInternetAlert : public engine::Component {
 public:
  COMPONENT_TYPE(NoInternetAlert)
  static inline engine::Ref<NoInternetAlert> Instance;

  engine::Ref<engine::Object> NoInternetPanel, NoInternetPanelMoreGames, NoInternetPanelMiniGames,
      NoVideoAvailable;
  engine::Ref<engine::Object> VideoAfterTerms;      // in place of the search, until she has accepted them
  engine::Ref<engine::Object> CoinAdded;            // what a video of the store has paid
  engine::Ref<engine::Object> CurrencyRewardPanel;  // what the videos of the reward streak have paid
  engine::Ref<engine::Label> coinsEarnedText, rewardPanelDes;
  engine::Ref<PrizeView> storePrize, streakPrize;

  // Opens one of the panels that tell what was paid.
  static void ShowReward(const std::string& panel, const Payout::Amounts& paid);

  void onOkCLick();
  void OnClickNoButton() { OnBackButtonHandler(); }
  void OnBackButtonHandler();

  void OnCreate() override;
  void OnStart() override;

 private:
  engine::Routine ShowAfterTheVideo();
  void activatePanel();
  void ShowStoreReward(MyGame::CurrencyType type);
  void ShowCountdown(MyGame::CurrencyType type);

  static inline Payout::Amounts paid_;
  std::string panel_;
  engine::Ref<engine::Object> m_currentActivePanel;
};

// The texts of rewards.
struct RewardText {
  static std::string OfStore(MyGame::CurrencyType type, int amount);
  // By the panel's name.
  static std::string OfStreak(const std::string& panel, int coins, int diamonds);
  // What the next gift is, and when it comes: hours, minutes and seconds, without days.
  static std::string OfNextGift(MyGame::CurrencyType type, int amount, Cooldown::Span left);
};
