/*
 * Converts prices into numbers of rewarded videos, and videos back into lower prices, at the rate
 * one video is worth in the given currency. Rates, cap and coin threshold are read at each call,
 * so a remote value taken meanwhile counts from the next call on. The relay variants first ask the
 * functions held in foundation::Owners and fall back on a default when these give no answer.
 * Choosing a placement by level mode and counting the items of a category are plain lookups beside
 * that.
 */
#include "game/foundation/constants/price_rules.h"

#include <algorithm>
#include <cmath>

#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/stored_settings.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/owners.h"

using MyGame::Category;
using MyGame::CurrencyType;

namespace {

// A remote value of 0 or less would divide by zero or make prices grow.
int CoinsPerVideo() { return Tunables::OneVideoEquivalentCoin > 0 ? Tunables::OneVideoEquivalentCoin : 1000; }
// The remote intake accepts 0 for both rates, so these two guards are what keeps the divisor at 1
// or more.
int DiamondsPerVideo() {
  return Tunables::OneVideoEquivalentDiamond > 0 ? Tunables::OneVideoEquivalentDiamond : 1;
}

// A row with 0 differs from a missing row: it makes GetOutFitCount return 0, where a named
// category without a row gets 100.
constexpr std::pair<Category, int> kOutfitCounts[] = {{Category::Dress, 615},
                                                      {Category::Top, 447},
                                                      {Category::Bottom, 399},
                                                      {Category::Shoes, 383},
                                                      {Category::Bag, 358},
                                                      {Category::Hair, 97},
                                                      {Category::Accessory, 401},
                                                      {Category::Beach, 49},
                                                      {Category::Jewellery, 454},
                                                      {Category::Prop, 150},
                                                      {Category::Eyes, 118},
                                                      {Category::Lips, 116},
                                                      {Category::BG, 148},
                                                      {Category::Skintone, 96},
                                                      {Category::Face, 447},
                                                      {Category::Handbag, 358},
                                                      {Category::Rudedizaface, 402},
                                                      {Category::InnerwearTop, 0},
                                                      {Category::InnerwearBottom, 0},
                                                      {Category::None, 0},
                                                      {Category::AI2DStylist, 0}};

}  // namespace

// One instance for the whole program, built at the first call. It is returned by reference, so
// functions set by one caller are found by the others.
foundation::Owners& foundation::Ask() {
  static Owners owners;
  return owners;
}

int PriceRules::GetOneVideoEquivalent(CurrencyType currencyType) {
  return currencyType == CurrencyType::Coin ? CoinsPerVideo() : DiamondsPerVideo();
}

int PriceRules::CalculateVideoCount(int currencyValue, CurrencyType currencyType, bool ignoreVideoCap) {
  // Leaves before the division, because GetOneVideoEquivalent would count a price without currency
  // as diamonds.
  if (currencyType == CurrencyType::None) return 0;
  // At 1000 coins a video, 2500 coins give 2.5 + 0.1 = 2.6 and so 3 videos, while 2300 give 2.4
  // and so 2. Without the tenth, 2.5 would be a tie, which nearbyint by default settles to the
  // even 2.
  float videos = static_cast<float>(currencyValue) / GetOneVideoEquivalent(currencyType) + 0.1f;
  if (videos > Tunables::RewardedVideoCountCap && !ignoreVideoCap) return Tunables::RewardedVideoCountCap;
  return static_cast<int>(std::nearbyint(static_cast<double>(videos)));
}

int PriceRules::CalculateVideoCount(int currencyValue, CurrencyType currencyType) {
  float videos = currencyType == CurrencyType::None
                     ? DiamondsPerVideo()
                     : static_cast<float>(currencyValue) / GetOneVideoEquivalent(currencyType);
  // Any started video counts in full: 2100 coins at 1000 a video are 2.1 and become 3, where the
  // overload above gives 2.
  return std::min(static_cast<int>(std::ceil(videos)), Tunables::RewardedVideoCountCap);
}

int PriceRules::GetItemPrice(int initialItemPrice, CurrencyType currencyType, int videoCount) {
  // With 2500 coins and 1000 a video, two videos leave 500; a third would give -500, which is
  // raised to 0.
  return std::max(initialItemPrice - videoCount * GetOneVideoEquivalent(currencyType), 0);
}

int PriceRules::CalculateItemCurrencyValue(int initialCurrencyValue, CurrencyType currencyType,
                                           int videoCount) {
  int video = currencyType == CurrencyType::Diamond ? DiamondsPerVideo() : CoinsPerVideo();
  return std::max(initialCurrencyValue - videoCount * video, 0);
}

int PriceRules::CalculateRelayVideoCount(int currencyValue, CurrencyType currencyType) {
  return std::min(foundation::Ask().relayVideoCount(currencyValue, currencyType).value_or(1),
                  Tunables::RewardedVideoCountCap);
}

int PriceRules::GetItemPriceInRelay(int initialItemPrice, const std::string& itemName,
                                    CurrencyType currencyType, int videoCount) {
  // The owner is not told videoCount; it matters only for the fallback, which is worked out in
  // either case and has no side effects.
  return foundation::Ask()
      .relayPrice(itemName, initialItemPrice, currencyType)
      .value_or(CalculateItemCurrencyValue(initialItemPrice, currencyType, videoCount));
}

// The limits differ at their edge: a diamond price of exactly 999 still qualifies, a coin price
// equal to the stored threshold does not.
bool PriceRules::UnlockItemVideoThreshold(int cost, CurrencyType currencyType) {
  switch (currencyType) {
    case CurrencyType::None: return true;
    case CurrencyType::Diamond: return cost <= 999;
    case CurrencyType::Coin: return cost < StoredSettings::item_unlock_options_threshold_coins();
  }
  return false;
}

const char* PriceRules::GetFreeRelevantPlacement() {
  switch (CurrentLevel::mode) {
    case GameMode::Multiplayer: return Placements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_MP;
    case GameMode::SpecialEvents: return Placements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_SE;
    case GameMode::SpecialChallenge: return Placements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_SC;
    case GameMode::MakeYourDress: return Placements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_MYD;
    default: return Placements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_SP;
  }
}

int PriceRules::GetOutFitCount(Category category) {
  for (auto [counted, count] : kOutfitCounts)
    if (counted == category) return count;
  // Reached only by categories without a row in the table: a value that has no name counts 0, a
  // named one gets the round figure 100.
  return engine::NameOf(category).empty() ? 0 : 100;
}
int PriceRules::GetOutFitCount(std::string_view category) {
  return GetOutFitCount(MyGame::GameVariables::GetCategoryByName(category));
}
