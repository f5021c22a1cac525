#pragma once
// The puzzle without the game around it, in the scene "WordConnectSample": with a purse of its own, hints that
// cost coins, and a popup for the result. Nothing is stored.
#include "engine/ui/slider.h"
#include "game/mini_games/word_connect/screens/ui_controller.h"

namespace QorvPlugin::WordConnect {

class LevelCompletePopup : public Popup {
 public:
  COMPONENT_TYPE(LevelCompletePopup)
  engine::Ref<engine::Label> packNameText, levelText, categoryText, extraWordsText, nextLevelButtonText,
      gamePointsText;
  engine::Ref<engine::Slider> categoryProgressSlider;

  void Fill(const LevelCompleteData& data);
};

class MiniGameHandlerSample final : public engine::Component, IMiniGameHandler {
 public:
  COMPONENT_TYPE(MiniGameHandlerSample)
  engine::Ref<UIController> uiController;
  engine::Ref<LevelCompletePopup> levelCompletePopup;
  engine::Ref<engine::Label> coinBalanceText;
  engine::Ref<engine::Object> hintSelectOverlay;  // while the player picks a cell
  int coinsToStart = 500;

  void OnStart() override;

 private:
  const RewardConfig& GetRewardConfig() const override { return rewardConfig_; }
  int LastCompletedLevel() const override { return 0; }
  int Coins() const override { return coinBalance_; }
  void OnGameStart(const std::string&) override { Log("OnGameStart"); }
  void OnGameProgress(const ActiveLevel&, bool isReplay) override {
    Log(isReplay ? "OnGameReplay" : "OnGameProgress");
  }
  void OnGameEnd(const LevelCompleteData& data) override;
  void OnExtraWordFound() override { Log("OnExtraWordFound"); }
  void OnCoinedWordFoundCallback(const std::vector<engine::Object*>& markers, int coinsEach) override;
  void OnCategoryButtonClicked(const std::string&, const std::string&) override {
    Log("OnCategoryButtonClicked");
  }
  void OnHintBought(int price) override { Add(-price); }
  void OnNotEnoughCoins(int) override { Log("OnNotEnoughCoins"); }

  static void Log(const char* member);
  void Add(int coins);

  RewardConfig rewardConfig_;
  int coinBalance_ = 0;
};

}  // namespace QorvPlugin::WordConnect
