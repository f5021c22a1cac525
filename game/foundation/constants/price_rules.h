#pragma once
// What items cost, and what rewarded videos take off a price.
#include <string>
#include <string_view>

#include "game/foundation/vocabulary.h"

// The discount that grows with each video watched for an item.
struct VideoRelay {
  // Texts on the tags of discounts: "more" and "off".
  static constexpr const char* DEFAULT_MORE_KEY = "more_text";
  static constexpr const char* DEFAULT_OFF_KEY = "off_text";
};

struct PriceRules {
  // What one video is worth, at least 1. Anything but coins counts as diamonds.
  static int GetOneVideoEquivalent(MyGame::CurrencyType currencyType);

  // Videos that a price is worth: to the nearest number, with a tenth in favour of one more. At most the cap,
  // unless it is ignored.
  static int CalculateVideoCount(int currencyValue, MyGame::CurrencyType currencyType, bool ignoreVideoCap);
  // The same rounded up, at most the cap.
  static int CalculateVideoCount(int currencyValue, MyGame::CurrencyType currencyType);

  // A price after so many videos, at least 0. The two differ in what a price without currency is counted as:
  // GetItemPrice takes diamonds, CalculateItemCurrencyValue takes coins.
  static int GetItemPrice(int initialItemPrice, MyGame::CurrencyType currencyType, int videoCount);
  static int CalculateItemCurrencyValue(int initialCurrencyValue, MyGame::CurrencyType currencyType,
                                        int videoCount);

  // The same two with the discount for successive videos: 1 video and the plain price where there is none.
  static int CalculateRelayVideoCount(int currencyValue, MyGame::CurrencyType currencyType);
  static int GetItemPriceInRelay(int initialItemPrice, const std::string& itemName,
                                 MyGame::CurrencyType currencyType, int videoCount);

  // Whether videos are offered for an item of this price.
  static bool UnlockItemVideoThreshold(int cost, MyGame::CurrencyType currencyType);

  // The name of the video that unlocks a relevant item for free in the present mode.
  static const char* GetFreeRelevantPlacement();

  // Number of items that a category has in the whole game.
  static int GetOutFitCount(MyGame::Category category);
  static int GetOutFitCount(std::string_view category);
};
