#pragma once
// The free gift's screen, the scene "Rewards": a box of coins, or for a video one of diamonds, and another video
// to double it. Between two gifts it counts down, and one video may cut that short.
#include <vector>

#include "engine/ui/label.h"
#include "game/economy/prizes/gift_opening.h"
#include "game/economy/prizes/prize_view.h"
#include "game/ui/flights/money_underway.h"

class RewardInterface : public engine::Component {
 public:
  COMPONENT_TYPE(RewardInterface)
  static inline engine::Ref<RewardInterface> instance;

  // --- The offer ---
  engine::Ref<engine::Object> RewardScreenPanel, BoxesPanel, deactiveBoxPanel, TimeRemainingPanel;
  engine::Ref<engine::Object> Title, Title_2, CollectNowButton;
  engine::Ref<engine::Label> TimerText, m_CoinText, m_VIP_DiamondText;
  void FreeBoxOpened();
  // For the box, and then for its double.
  void WatchVideoForVIPGift();
  void WatchVideoToResetRewardTimer();
  void openStore();
  void CloseRewardInterface();

  // --- The prize ---
  GiftBoxArt coinBox, vipBox;
  engine::Ref<engine::Object> CoinsWonPanel, m_doublecoinclaim, m_vip_doublediamondclaim;
  engine::Ref<GiftOpening> BoxWon;
  engine::Ref<PrizeView> won, total;
  engine::Ref<engine::Label> titleText, m_DoublecoinText, m_VIP_DiamondDoubleText;
  float coinTallyTime = 3, diamondTallyTime = 0.3f;  // seconds in which the balance counts up
  void WatchVideoToDoubleCoins();
  void CloseCoinsWonPanel();

  // --- Boxes with an amount of their own: they show it, and pay nothing ---
  void RewardBoxOpened(int coins);

  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  engine::Routine WaitForTheClock();
  void ShowRewardScreen();
  void handleRewardScreen();
  void ReportBoxes(const char* action) const;
  void Goback();

  Payout Gift(Payout::Amounts amounts, bool isDouble);
  void CoinsDoubled();
  void GiveDoubleCoins();
  void VIPBoxOpened();
  void ShowPrize(const Payout::Amounts& prize);
  void Celebrate(const Payout::Amounts& paid);
  engine::Routine OpenAndTally();

  Payout::Amounts offer_;  // of the two boxes
  Payout box_, double_;    // open while they can be taken
  bool isVIPButtonTapped = false;
  int _coinsWon = 0;
  MoneyUnderway tally_;
  engine::RoutineHandle celebration_;
};

// The button of a box with an amount of its own.
class RewardBox : public engine::Component {
 public:
  COMPONENT_TYPE(RewardBox)
  int coins = 0;
  void OnStart() override;
};

// The amount that a list offers at a stored place, whatever has become of the list since.
int GiftAmount(const std::vector<int>& list, int place, int withoutList);
