/*
 * Works out how a price falls from step to step. A DiscountInfo finds the range that a price lies
 * in and passes its percentage to DiscountSteps::Of, which fills three lists of equal length.
 * InitData and CanShowRVDRelay store them in the rule itself, where the getters read them, so
 * asking about another price replaces them.
 */
#include "game/ads/discount/discount_info.h"

#include <algorithm>
#include <climits>
#include <cmath>

using MyGame::CurrencyType;

namespace Qorv::DiscountBonusReward {

namespace {

// From each of these prices on, coins take one step more.
constexpr int kCoinSteps[] = {1500, 3000, 4000, 5000};
constexpr int kCoinUnit = 50;

// Coins take 1 to 5 steps: 2999 takes two, 3000 takes three. Another currency takes a step for
// each unit, up to VideoCount, and none for a price of 0.
int StepCount(int price, CurrencyType currencyType) {
  if (currencyType != CurrencyType::Coin) return std::min(price, DiscountInfo::VideoCount);
  return 1 + static_cast<int>(std::ranges::count_if(kCoinSteps, [&](int from) { return price >= from; }));
}

// To whole units, halves to the even one, and not below 0.
int Shown(float amount, int unit) {
  const double rounded = unit * std::nearbyint(static_cast<double>(amount / static_cast<float>(unit)));
  return static_cast<int>(std::clamp<double>(rounded, 0, INT_MAX));
}

// A negative index becomes huge in the cast and so also gives the last entry. For an empty list
// at() throws.
int EntryOrLast(const std::vector<int>& list, int index) {
  return list.at(std::min(static_cast<std::size_t>(index), list.size() - 1));
}

}  // namespace

// 1500 coins at 25 percent take two steps of 187.5, each shown as 200. The prices after them,
// 1312.5 and 1125, are shown as 1300 and 1100. Only the shown values are rounded, so rounding
// errors do not add up over the steps.
DiscountSteps DiscountSteps::Of(int price, CurrencyType currencyType, float percent) {
  const int count = StepCount(price, currencyType), unit = currencyType == CurrencyType::Coin ? kCoinUnit : 1;
  DiscountSteps steps;
  float left = static_cast<float>(price);
  for (int i = 0; i < count; ++i) {
    const float off = percent / 100 * static_cast<float>(price) / static_cast<float>(count);
    steps.StrikeOutAmountList.push_back(Shown(left, unit));
    steps.displayAmountList.push_back(Shown(off, unit));
    steps.DiscountAmountList.push_back(Shown(left -= off, unit));
  }
  return steps;
}

int DiscountSteps::GetVideoCount() const {
  return displayAmountList.size() > 1 ? static_cast<int>(displayAmountList.size()) : 0;
}
int DiscountSteps::GetDiscountPrice(int index) const { return EntryOrLast(DiscountAmountList, index); }
int DiscountSteps::GetStrikeOutPrice(int index) const { return EntryOrLast(StrikeOutAmountList, index); }

// NONE has no flag, so every rule covers it. A mode without a case needs a rule with all four
// flags.
int DiscountInfoMode::Of(GameMode gameMode) {
  switch (gameMode) {
    case GameMode::NONE: return NONE;
    case GameMode::SinglePlayer: return SinglePlayer;
    case GameMode::Multiplayer: return Multiplayer;
    case GameMode::SpecialEvents: return SpecialEvents;
    case GameMode::SpecialChallenge: return SpecialChallenge;
    default: return All;
  }
}

const Discount* DiscountInfo::GetDiscount(int value, CurrencyType currencyType) const {
  // MinRange itself lies outside its range, so 0 coins count as 1 to fall into a range that starts
  // at 0.
  const int price = currencyType == CurrencyType::Coin ? std::max(value, 1) : value;
  auto range = std::ranges::find_if(DiscountRange, [&](const Discount& range) {
    return range.CurrencyType == currencyType && range.MinRange < price && price <= range.MaxRange;
  });
  return range != DiscountRange.end() ? &*range : nullptr;
}

float DiscountInfo::GetDiscountPercentage(int value, CurrencyType currencyType) const {
  const Discount* range = GetDiscount(value, currencyType);
  return range ? range->Value : 0;
}

DiscountSteps DiscountInfo::StepsOf(int value, CurrencyType currencyType) const {
  const Discount* range = GetDiscount(value, currencyType);
  return range ? DiscountSteps::Of(value, currencyType, range->Value) : DiscountSteps();
}

void DiscountInfo::InitData(int value, CurrencyType currencyType) {
  // Assigns only the three lists of the base; the mode, colours and ranges stay. A price without a
  // range empties the lists.
  DiscountSteps::operator=(StepsOf(value, currencyType));
}

bool DiscountInfo::CanShowRVDRelay(int value, CurrencyType currencyType) {
  InitData(value, currencyType);
  return GetVideoCount() > 0;
}

}  // namespace Qorv::DiscountBonusReward
