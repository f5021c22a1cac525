#pragma once
// The result of a level, the scene "ScoreScene". It asks the rules of rewards/, routing/ and unlocks/, and
// conducts the ResultCard and the two pages of EndScreenUIScript. One class, by topic:
//   arrival.cpp     records the level and reveals it       leaving.cpp   home, lists, the back key
//   claim.cpp       pays, multiplied                       prompts.cpp   what the level has unlocked, questions
//   next_level.cpp  Next, with its popups, and Replay      extras.cpp    side screens, gift, promotion
#include <optional>
#include <string>

#include "engine/audio/sound_clip.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/foundation/scenes/screens.h"
#include "game/results/rewards/level_reward.h"
#include "game/results/routing/routes.h"
#include "game/results/unlocks/versus_unlock.h"

class BonusInfoHandler;
class CurrencyTransactionAnimTqx;
class EndScreenUIScript;
class InternalAppRater;
class RateUsPopup;
class ResultCard;

class ScoreHandlerScript : public ResultScreen {
  template <class T>
  using Ref = engine::Ref<T>;
  using Object = engine::Object;
  using Label = engine::Label;

 public:
  COMPONENT_TYPE(ScoreHandlerScript)
  static inline Ref<ScoreHandlerScript> instance;

  // --- The reward. It is paid once, by whichever of these comes first ---
  const LevelReward& Reward() const { return reward_; }
  // Multiplied, for nothing; false when it was paid already.
  bool AutoDoubleCoins();
  // Multiplied, for a video.
  void doubleCoins();
  // Plain, for a player who leaves through the settings.
  void ClaimFromSettings() override;
  bool IsFromAutoDouble() const { return isFromAutoDouble; }
  GameScreen Page() const override;
  void ReportPage(GameScreen page, std::string_view action, std::string_view button) const override;

  // --- On to a level ---
  // Also called by each popup that it has opened, when that closes.
  void OnClickNextButton() override;
  void onClickReplay();
  void LoadStyleDiaryNextLevel() override;
  // Back to the level that was played, after a Next that did not start one.
  void ResetLevelDetails();

  bool hasPopupToShow = false;  // something waits for Next

  // --- Away ---
  void onClickHome();
  void OnClickLevelSelectionButton();
  void OnClickMilestonePlaynow();
  // To the list of versus levels, whatever was played.
  void onClickStyleEvent(bool hasTappedNextLevel);
  void HandleBackButton() override;
  void onBackPressed(bool isButtonPress) override;

  // --- Over it ---
  engine::Object* PopupParent() const override { return popupParent.Get(); }
  void openProfile();
  void onClickSettingBtn();
  void openStore();
  void openEpilogue();
  void ShowCatalogStore();
  // The tile that promotes another game.
  void Vaze();

  // The form for feedback: by its button, every few levels, on the first three days, and in place of a rating.
  void openFeedBack();
  void openFeedBackAfterLevels();
  void ShowFeedbackPopup();
  void onRemindLaterClick();

  // --- Set by the scene ---
  Ref<ResultCard> card;
  Ref<EndScreenUIScript> pages;
  Ref<Object> mainPanel, popupParent;
  Ref<engine::FadeGroup> m_losePanel;
  Ref<Object> revealShield, loadingPatch;  // keep fingers off during the reveal, and on the way into a level

  Ref<engine::Rect> m_rewardsPanel;
  Ref<Label> m_coinRewardText, m_diamondRewardText;
  Ref<Object> bonusMultiplierPanel, m_imageBonusContainer, m_winningBonusClaimedContainer;
  Ref<Label> m_winningBonusText, m_coinWinningBonusText, m_diamondWinningBonusText;
  engine::Color noBonusColor;
  Ref<Label> m_multiplyRewardsText, m_rewardsClaimedText, m_rewardMultiplyText;
  Ref<CurrencyTransactionAnimTqx> m_coinCurrencyTransactionAnim, m_diamondCurrencyTransactionAnim;

  Ref<Object> m_levelSelectButton, m_catalogButton;
  Ref<engine::Image> m_ClaimTag, m_ClaimFreeTag;
  Ref<engine::Image> milestonePanelImage;
  Ref<Label> milestoneText;
  Ref<Object> milestonePlayNowButton, milestoneFtueHandClick;
  Ref<engine::SoundClip> milestoneSound;
  Ref<BonusInfoHandler> bonusInfo;
  Ref<RateUsPopup> appRater;
  Ref<InternalAppRater> internalAppRater;

 private:
  struct Level {
    GameMode mode = GameMode::NONE;
    int position = 0;  // in the order of the mode

    Level Next() const { return {mode, position + 1}; }
    // Points the game's state at it.
    void Select() const;
  };

  void OnCreate() override;
  void OnStart() override;
  engine::Routine BeginAnimation();
  engine::Routine RewardAnimation();
  void AfterReveal();

  void OfferReward();
  void ShowMultiplierTexts();
  // What a multiplied claim pays: a surprise that is due takes the place of base reward and factor.
  std::pair<LevelReward, int> MultipliedOffer() const;
  void HandleDisplayedRewardMultiplier(std::string_view action) const;
  bool RewardMultiplyAnimation(bool isAutomatic);
  void ShowPaid();
  void UpdateRewardPanel();
  void MakePayout(Payout::Amounts amounts);

  RouteFacts Facts() const;
  bool ShowQueuedPopup();
  static bool HasStorage();
  void GoOn(bool isFastTrack);
  void StartUnlockedMode();
  void StartNextLevel(Level level);
  void EnterLevel();

  void ReportLeaving(std::string_view select) const;
  void LeaveByButton();
  void LeaveToList();

  // The level was entered by Replay.
  static bool isFromReplay();
  void InitPNSPopup();
  engine::Routine CheckMPUnlockStatus();
  engine::Routine MilestoneCreativeAnimation();

  void HandleCatalogButtonStatus();
  void UpdateClaimTag();

  Level played_;
  LevelOutcome outcome_;
  LevelReward reward_;
  Payout payout_;
  int rewardSequenceCount = 1;  // the factor of this visit
  PopupQueue popups_;
  std::optional<VersusUnlock> unlock_;
  bool isAnimationPlaying = true, isFromAutoDouble = false;
  bool IsNextTapped = false;  // the game's state points at another level than the one played
  bool fromLevelSelect = false;
};
