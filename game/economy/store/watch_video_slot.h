#pragma once
// The store's tile that gives coins or diamonds for videos, and the countdown
// that covers it while it cools down.
#include "engine/ui/image.h"
#include "game/economy/store/store_slot.h"
#include "game/foundation/vocabulary.h"

class WatchVideoSlot : public StoreSlot {
 public:
  COMPONENT_TYPE(WatchVideoSlot)
  MyGame::CurrencyType currencyType = MyGame::CurrencyType::Coin;
  engine::Ref<engine::Label> m_valueText;
  engine::Ref<engine::Label> m_freeText;   // videos still needed, on a tag of its own
  engine::Ref<engine::Label> m_watchText;  // of the button

  // Makes the next reward ready and shows it.
  void GetValueAfterTimerIsOver();
  void InitSlot() override;
  void OnClickBuyProduct() override;

  void OnEnable() override { GetValueAfterTimerIsOver(); }

 private:
  void CheckForCounter();
  void ReportPerk(bool isAttempt) const;
};

class TimerDisplay : public engine::Component {
 public:
  COMPONENT_TYPE(TimerDisplay)
  engine::Ref<WatchVideoSlot> watchvideoSlot;
  engine::Ref<engine::Label> timer;
  engine::Ref<engine::Object> timerPanel, videoPanel;
  engine::Ref<engine::Image> iconImg;
  engine::Ref<engine::Sprite> activeIcon, inactiveIcon;
  engine::Ref<engine::Object> iconGlow;

  void OnStart() override;

 private:
  void UpdateRewardButton();
};
