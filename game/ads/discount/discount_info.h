#pragma once
// The price of a locked item falls step by step, one rewarded video a step. These are the rules for that: which
// share of a price is taken off, in how many steps, and the colours in which it is shown.
#include <string>
#include <vector>

#include "engine/core/describe.h"
#include "game/foundation/vocabulary.h"

namespace Qorv::DiscountBonusReward {

// The steps of one price. Coins are shown in fifties.
struct DiscountSteps {
  std::vector<int> displayAmountList;    // what each takes off
  std::vector<int> StrikeOutAmountList;  // the price before it
  std::vector<int> DiscountAmountList;   // and after it

  static DiscountSteps Of(int price, MyGame::CurrencyType currencyType, float percent);
  bool IsEmpty() const { return displayAmountList.empty(); }

  // 0 for a single step, which is no relay.
  int GetVideoCount() const;
  // The last one for an index that is none. Without steps they throw std::out_of_range.
  int GetDiscountPrice(int index) const;
  int GetStrikeOutPrice(int index) const;
};

// The prices above MinRange, up to and including MaxRange.
struct Discount {
  int MinRange = 0, MaxRange = 0;
  MyGame::CurrencyType CurrencyType = MyGame::CurrencyType::Coin;
  float Value = 0;  // percent, of all steps together
  std::string TagColorCode, TopColorCode, BottomColorCode;
};
DESCRIBE(Discount, MinRange, MaxRange, CurrencyType, Value, TagColorCode, TopColorCode, BottomColorCode)

// Flags.
struct DiscountInfoMode {
  enum { NONE = 0, SinglePlayer = 1, Multiplayer = 2, SpecialEvents = 4, SpecialChallenge = 8, All = 15 };
  static int Of(GameMode gameMode);
};

// The rule of some modes. As steps it answers for the price that it was asked about last.
struct DiscountInfo : DiscountSteps {
  static constexpr int VideoCount = 5;  // the most steps

  int Mode = DiscountInfoMode::NONE;
  int LayoutID = 0;  // of the tray's button: 0, 1 or 2
  std::string BGDeactivateColorCode = "#AAAAAA", BGActivateColorCode = "#50AB22";
  std::string TextDeactivateColorCode = "#E6E6E6", TextActivateColorCode = "#FFFFFF";
  std::vector<Discount> DiscountRange;

  bool Covers(GameMode gameMode) const { return (DiscountInfoMode::Of(gameMode) & ~Mode) == 0; }
  // The first range with this price; null, 0 and no steps where there is none.
  const Discount* GetDiscount(int value, MyGame::CurrencyType currencyType) const;
  float GetDiscountPercentage(int value, MyGame::CurrencyType currencyType) const;
  DiscountSteps StepsOf(int value, MyGame::CurrencyType currencyType) const;

  // Both take the steps of a price; the second answers whether there are several.
  void InitData(int value, MyGame::CurrencyType currencyType);
  bool CanShowRVDRelay(int value, MyGame::CurrencyType currencyType);
};
DESCRIBE(DiscountInfo, Mode, LayoutID, BGDeactivateColorCode, BGActivateColorCode, TextDeactivateColorCode,
         TextActivateColorCode, DiscountRange)

}  // namespace Qorv::DiscountBonusReward
