/*
 * Builds the translated texts of rewards, choosing the key by currency or panel name and by the
 * amount.
 */
#include "game/economy/notices/no_internet_alert.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/translated.h"

using MyGame::CurrencyType;

std::string RewardText::OfStore(CurrencyType type, int amount) {
  if (type == CurrencyType::Coin) return Translated("coins_earned", amount);
  // Amounts of 0 and 1 take the singular key, and the plural starts at 2.
  return Translated(amount < 2 ? "you_earned_diamond" : "you_earned_diamonds", amount);
}

std::string RewardText::OfStreak(const std::string& panel, int coins, int diamonds) {
  if (panel == Strings::POPUP_COIN_NEW_ADDED) return Translated("streak_earned_coins", coins);
  if (panel == Strings::POPUP_DIAMOND_NEW_ADDED)
    return Translated(diamonds < 2 ? "streak_earned_diamond" : "streak_earned_diamonds", diamonds);
  // Every other panel name counts as a combo. The diamonds alone decide between singular and
  // plural, so 1 diamond with 50 coins takes the singular key. They also come before the coins in
  // the arguments.
  return Translated(diamonds < 2 ? "streak_earned_combo" : "streak_earned_combos", diamonds, coins);
}

std::string RewardText::OfNextGift(CurrencyType type, int amount, Cooldown::Span left) {
  const char* key = type == CurrencyType::Coin ? "timedrewardscoins" : "timedrewardsdiamonds";
  return Translated(key, amount) + "\n" + CountdownText(left);
}
