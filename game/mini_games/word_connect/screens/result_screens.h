#pragma once
// What a completed level has earned. The coins are the player's when the screen appears; the counter waits with
// them until they have flown.
#include "engine/ui/slider.h"
#include "game/analytics/event_types.h"
#include "game/mini_games/word_connect/game_controller.h"
#include "game/mini_games/word_connect/screens/screen_manager.h"
#include "game/ui/flights/currency_transaction_anim_tqx.h"

namespace QorvPlugin::WordConnect {

// How a level went, for the reports.
analytics::CustomParameters Summary(const ActiveLevel& level, bool withWrongWords = false);

// Its coins fly when the player leaves it.
class LevelCompleteScreen : public Screen {
 public:
  COMPONENT_TYPE(LevelCompleteScreen)

  // --- Set by the scene ---
  engine::Ref<GameController> gameController;
  engine::Ref<ScreenManager> screenManager;
  engine::Ref<engine::Label> categoryText, extraWordsText, rewardEarnedText;
  engine::Ref<engine::Object> extraWordsContainer, extraWordsCoinMarker, categoryCoinPrizeIcon;
  engine::Ref<engine::Slider> categoryProgressSlider;
  engine::Ref<CurrencyTransactionAnimTqx> m_CoinAnimation;

  // Shows a level whose coins were just paid.
  virtual void Present(const LevelCompleteData& data);

  // Of those that lead away, only the first counts until its coins have arrived.
  virtual void OnClickNextLevelButton();
  void OnClickShowCategoriesButton();
  void PlayNextLevelSilently();
  void OnClickCloseSilently(std::function<void()> callback) { CollectRewardAnimation(std::move(callback)); }
  virtual void TriggerFirebaseEvent(std::string_view action, std::string_view buttonName);

  void OnShowing(const std::string& backFrom) override;

 protected:
  void CollectRewardAnimation(std::function<void()> callback);
  void NextLevel();
  int Level() const { return data_->level.place.GameLevelNumber; }

  std::optional<LevelCompleteData> data_;
  MoneyUnderway levelCoins_, extraCoins_;
  bool isCollecting_ = false;
};

// The other kind: the player claims the coins, or twice as many for a video, before the next level is offered.
class ChapterCompleteScreen : public LevelCompleteScreen {
 public:
  COMPONENT_TYPE(ChapterCompleteScreen)
  engine::Ref<engine::Object> nextBtn, youWonPanel, claimBtn, claim2XBtn;
  engine::Ref<engine::Label> claimRewardText, claim2XRewardText;

  void Present(const LevelCompleteData& data) override;
  void OnClickClaimButton() { Claim("claim"); }
  void OnClickClaim2XButton();
  void OnClickNextLevelButton() override;
  void TriggerFirebaseEvent(std::string_view action, std::string_view buttonName) override;

 private:
  void Claim(const char* buttonName);
  void SetActiveNextLevelButton(bool isWon);

  bool isClaimed_ = false;
};

}  // namespace QorvPlugin::WordConnect
