#include "game/economy/notices/no_internet_alert.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"

using MyGame::CurrencyType;

static std::string Text(const char* key, const std::vector<std::string>& values) {
  return TextLocalization::Format(TextLocalization::GetText(key), values);
}

std::string RewardText::OfStore(CurrencyType type, int amount) {
  if (type == CurrencyType::Coin) return Text("coins_earned", {std::to_string(amount)});
  return Text(amount < 2 ? "you_earned_diamond" : "you_earned_diamonds", {std::to_string(amount)});
}

std::string RewardText::OfStreak(const std::string& panel, int coins, int diamonds) {
  const std::string coinText = std::to_string(coins), diamondText = std::to_string(diamonds);
  if (panel == Strings::POPUP_COIN_NEW_ADDED) return Text("streak_earned_coins", {coinText});
  if (panel == Strings::POPUP_DIAMOND_NEW_ADDED)
    return Text(diamonds < 2 ? "streak_earned_diamond" : "streak_earned_diamonds", {diamondText});
  return Text(diamonds < 2 ? "streak_earned_combo" : "streak_earned_combos", {diamondText, coinText});
}

std::string RewardText::OfNextGift(CurrencyType type, int amount, Cooldown::Span left) {
  const char* key = type == CurrencyType::Coin ? "timedrewardscoins" : "timedrewardsdiamonds";
  return Text(key, {std::to_string(amount)}) + "\n" + CountdownText(left);
}
