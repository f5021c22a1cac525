#pragma once
// An icon with an amount, in its two uses.
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/foundation/rewards/store_reward.h"
#include "game/foundation/vocabulary.h"

// A price.
class CurrencyPackUI : public engine::Component {
 public:
  COMPONENT_TYPE(CurrencyPackUI)
  engine::Ref<engine::Sprite> coinSprite, diamondSprite;
  engine::Ref<engine::Image> iconImage;
  engine::Ref<engine::Label> valueText;

  void SetCurrencyPack(MyGame::CurrencyType currencyType, int amount, bool strikePrice = false);
};

// An entry of a reward.
class RewardCurrencyPrefab : public engine::Component {
 public:
  COMPONENT_TYPE(RewardCurrencyPrefab)
  using Type = Qorv::DailyRewards::RewardType::Type;
  engine::Ref<engine::Object> m_coinIcon, m_diamondIcon;
  engine::Ref<engine::Label> m_currencyValue;
  Type GetRewardType = Type::NONE;
  int GetRewardAmount = 0;

  void InitShowCurrency(Type type, int value);
  // Shows another number, with the row's entrance once more. The entry stays what it is.
  void UpdateCurrencyValue(int value);
};
