#pragma once
// The word puzzle as a mini-game, the scene "WordConnect": the player's coins and progress, free hints and
// skips, what is explained once, the way out, and the reports.
//   progress.cpp  what the puzzle tells it        buttons.cpp  what the player taps
#include "game/mini_games/word_connect/screens/result_screens.h"
#include "game/mini_games/word_connect/screens/ui_controller.h"
#include "game/ui/tips/mini_game_popups.h"

namespace QorvPlugin::WordConnect {

class MiniGameHandler final : public engine::Component, IMiniGameHandler {
 public:
  COMPONENT_TYPE(MiniGameHandler)
  static inline engine::Ref<MiniGameHandler> Instance;

  // --- Set by the scene ---
  engine::Ref<GameController> gameController;
  engine::Ref<UIController> uiController;
  engine::Ref<ScreenManager> screenManager;
  engine::Ref<PopupManager> popupManager;
  engine::Ref<LevelCompleteScreen> resultScreen;
  engine::Ref<engine::Object> helpers;     // the buttons that belong to the screen "game"
  engine::Ref<engine::Object> popupPanel;  // for the question whether to leave
  engine::Ref<CurrencyTransactionAnimTqx> m_CoinAnimation;
  engine::Ref<engine::Object> hintRVIcon;  // in place of the counter, when the free hints are used up
  engine::Ref<engine::Label> freeHintCounterText, skipLevelCounterText;  // each in a badge

  // --- Buttons. Each of the first three is explained once, and then does its work ---
  void ShowHint();
  void ShuffleLetters();
  void SkipLevel();
  void WatchVideoForHint();
  void OnClickHowToPlay();
  void OnClickBackButton() { Leave("back"); }
  void OnClickCloseButton() { Leave("close"); }

  void OnCreate() override;
  void OnStart() override;

 private:
  const RewardConfig& GetRewardConfig() const override { return rewardConfig_; }
  int LastCompletedLevel() const override;
  int Coins() const override;
  void OnGameStart(const std::string& reason) override;
  void OnGameProgress(const ActiveLevel& level, bool isReplay) override;
  void OnGameEnd(const LevelCompleteData& data) override;
  void OnExtraWordFound() override;
  void OnCoinedWordFoundCallback(const std::vector<engine::Object*>& markers, int coinsEach) override;
  void OnCategoryButtonClicked(const std::string& packName, const std::string& categoryName) override;

  int Level() const { return gameController->LevelNumber(); }
  bool CanAct() const { return gameController->IsPlaying() && !popupManager->IsActivePopup(); }
  void ReportStart(const std::string& buttonName);
  void ShowCounters();
  // Shows the popup "<type>_toast" if it was never shown, and goes on when it has closed. False otherwise.
  bool ExplainOnce(const std::string& type, std::function<void()> then = {});
  void SkipLevelInternal();
  void HandleDeviceBackButton();
  void Leave(const std::string& button);
  void CloseWithPopup(const std::string& buttonName);
  void CloseQuestion();
  void CloseMiniGame(const std::string& buttonName);

  RewardConfig rewardConfig_;
  int freeHintCount_ = 0;
  bool isFromFtue_ = false;  // the level starts for the reports when the first explanation has been read
  engine::Ref<DontGiveUpGenericPopup> dontGiveUpPopup_;
};

}  // namespace QorvPlugin::WordConnect
