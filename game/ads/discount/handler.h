#pragma once
// The discount rules that are in force: the built-in ones, until the remote configuration brings others.
#include <string>
#include <vector>

#include "game/ads/discount/discount_info.h"

namespace Qorv::DiscountBonusReward {

struct DefaultValuesConfig {
  std::vector<DiscountInfo> discountInfos;

  // A JSON list of rules. An empty or damaged text keeps those that are there.
  void UpdateDiscountInfoFromRemote(const std::string& value);
  // The first rule that covers the mode; null for none.
  DiscountInfo* GetDiscountInfo(GameMode gameMode);
};
DESCRIBE(DefaultValuesConfig, discountInfos)

class Handler {
 public:
  // Once, with the game manager. Until then no mode has a rule.
  static void Init();

  // Null for a mode without one. Do not keep it: the remote configuration may replace it.
  static DiscountInfo* GetDiscountInfo(GameMode gameMode) {
    return defaultValuesConfig.GetDiscountInfo(gameMode);
  }
  static bool CanShowDiscountVideo(GameMode gameMode) { return GetDiscountInfo(gameMode); }

  // The look is that of the single-player rule, whatever is played.
  static int GetLayoutID() { return Look().LayoutID; }
  static std::string GetBGDeactivateColorCode() { return Look().BGDeactivateColorCode; }
  static std::string GetBGActivateColorCode() { return Look().BGActivateColorCode; }
  static std::string GetTextDeactivateColorCode() { return Look().TextDeactivateColorCode; }
  static std::string GetTextActivateColorCode() { return Look().TextActivateColorCode; }

  // What an item costs after the videos watched for it, in the running mode; -1 where no rule says.
  static int CalculateItemRelayCurrencyValue(const std::string& itemName, int initialItemPrice,
                                             MyGame::CurrencyType currencyType);
  // Different levels played, in all modes that have a rule.
  static int GetTotalLevelPlayedOfAllMode();

 private:
  static const DiscountInfo& Look();
  static inline DefaultValuesConfig defaultValuesConfig;
};

}  // namespace Qorv::DiscountBonusReward
