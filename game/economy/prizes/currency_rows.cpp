/*
 * Writes an amount beside the icon of its currency: a price swaps the sprite of one image, while a
 * reward entry switches between two icon objects.
 */
#include "game/economy/prizes/currency_rows.h"

#include "game/gamedata/state/game_datas.h"

COMPONENT(CurrencyPackUI, (coinSprite, diamondSprite, iconImage, valueText), ())
COMPONENT(RewardCurrencyPrefab, (m_coinIcon, m_diamondIcon, m_currencyValue), ())

void CurrencyPackUI::SetCurrencyPack(MyGame::CurrencyType currencyType, int amount, bool strikePrice) {
  iconImage->SetSprite((currencyType == MyGame::CurrencyType::Diamond ? diamondSprite : coinSprite).Get());
  const std::string number = std::to_string(amount);
  valueText->SetText(strikePrice ? GameDatas::StrikeThrough(number) : number);
}

void RewardCurrencyPrefab::InitShowCurrency(Type type, int value) {
  GetRewardType = type;
  GetRewardAmount = value;
  // Each icon has its own test, so a type that is neither coin nor diamond leaves the number
  // without an icon.
  m_coinIcon->SetActive(type == Type::COIN);
  m_diamondIcon->SetActive(type == Type::DIAMOND);
  m_currencyValue->SetText(std::to_string(value));
}

void RewardCurrencyPrefab::UpdateCurrencyValue(int value) {
  // The text changes while the row is off, so the entrance starts with the new number.
  GetObject()->SetActive(false);
  m_currencyValue->SetText(std::to_string(value));
  GetObject()->SetActive(true);
}
