#pragma once
#include <string>
#include <vector>

#include "game/ui/ticker/ticker_item.h"

// A strip through which messages pass, one after the other, or in which one stands. The items hang at its
// right edge: their pivot is their left end.
class Ticker : public engine::Component {
 public:
  COMPONENT_TYPE(Ticker)
  bool useAnimation = true, autoStart = true;
  float itemDuration = 8;                // seconds in which a message crosses the strip
  float reachPointOffset = 1.2f;         // the next one comes when the last has covered 1 / 1.2 of its way
  std::vector<std::string> fillerItems;  // keys of the messages; the first comes first, then any
  engine::Ease moveEaseType = engine::Ease::Linear;
  engine::Ref<engine::Object> tickerItemPrefab;  // has a TickerItem

  void Initialize();
  // For the messages that come from now on.
  void UpdateText(std::vector<std::string> keys) { fillerItems = std::move(keys); }

  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  TickerItem& TakeItem();
  void StartItem(const std::string& key);
  void OnMoveComplete(TickerItem& item);
  void PutAway(TickerItem& item);

  bool isRunning_ = false;
  engine::Ref<TickerItem> currentItem_;
  std::vector<engine::Ref<TickerItem>> active_, idle_;
};
