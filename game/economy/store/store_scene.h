#pragma once
// The store, which lies over any screen: coins and diamonds for videos, and diamonds for coins.
//
//   StoreScene::Open("level_end");
//
// It sends the message "StoreClosed" when the player leaves it.
#include <string>
#include <vector>

#include "game/economy/store/store_slot.h"
#include "game/foundation/vocabulary.h"

namespace engine {
class ScrollView;
}
class SwapCurrency;

class StoreScene : public engine::Component {
 public:
  COMPONENT_TYPE(StoreScene)
  static inline engine::Ref<StoreScene> Instance;

  // Opens the store, or scrolls the one that is open. The source is for the reports.
  static void Open(const std::string& source, StoreSlot::Type scrollPoint = StoreSlot::Type::NONE);
  // The section that the store shows next.
  static inline StoreSlot::Type scrollPointSlotType = StoreSlot::Type::NONE;
  static void ScrollPoint(StoreSlot::Type slotType) { scrollPointSlotType = slotType; }
  void ScheduleScrollToSlot();

  // Pays what a tile's videos have earned, and tells the player.
  static void VideoWatched(MyGame::CurrencyType currencyType);

  // --- Set by the scene ---
  engine::Ref<engine::ScrollView> m_scrollRect;
  engine::Ref<SwapCurrency> m_swapCurrencyButton;
  engine::Ref<engine::Object> catalogStoreButton;
  engine::Ref<engine::Object> mainPanel;  // takes the list of catalogues

  void SetActiveHeader(bool active, StoreSlot::Type slotType);
  void OpenCatalogStore();
  void OnBackButtonHandler();

  void OnCreate() override;
  void OnEnable() override { Cover(true); }
  void OnStart() override;
  void OnDisable() override { Cover(false); }

 private:
  static void Cover(bool isCovered);
  void InitFirebaseSource();
  void InitSwapCurrencySection();
  ScrollHeader* HeaderOf(StoreSlot::Type slotType) const;
  void ScrollToSlot();

  std::string m_fireBaseSource;
  bool isClosing_ = false;
};

// What a visit is reported with, by what its opener called it.
struct StoreVisit {
  std::string storeAccessed;
  GameMode mode = GameMode::NONE;
  bool isCompanionLoaded = false, isOverPopup = false;

  std::string Source() const;
};
