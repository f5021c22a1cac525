/*
 * Sends messages across a strip with items that are used again. Initialize starts the first
 * message, OnUpdate a random one when the newest item is far enough along, and an item that has
 * arrived goes back from active_ to idle_.
 */
#include "game/ui/ticker/ticker.h"

#include "engine/core/log.h"
#include "engine/core/random.h"

using namespace engine;

COMPONENT(Ticker,
          (useAnimation, autoStart, itemDuration, reachPointOffset, fillerItems, moveEaseType,
           tickerItemPrefab),
          (Initialize))

void Ticker::OnEnable() {
  if (autoStart) Initialize();
}

void Ticker::Initialize() {
  if (fillerItems.empty()) return;
  if (!useAnimation) {
    // isRunning_ is not set on this path, so OnUpdate sends no other message after it.
    currentItem_ = &TakeItem();
    currentItem_->Initialize(GetObject()->GetRect()->Size().x, fillerItems.front());
    return;
  }
  isRunning_ = true;
  if (!currentItem_) StartItem(fillerItems.front());
}

TickerItem& Ticker::TakeItem() {
  if (idle_.empty()) {
    active_.push_back(Object::Copy(tickerItemPrefab.Get(), GetObject())->Get<TickerItem>());
  } else {
    active_.push_back(idle_.front());
    idle_.erase(idle_.begin());
  }
  return *active_.back();
}

void Ticker::StartItem(const std::string& key) {
  TickerItem& item = TakeItem();
  currentItem_ = &item;
  item.Initialize(GetObject()->GetRect()->Size().x, itemDuration, key, moveEaseType,
                  [this, &item] { OnMoveComplete(item); });
}

void Ticker::OnUpdate() {
  if (!isRunning_ || fillerItems.empty()) return;
  // 1 / 1.2 is about 0.83 of the way. The share has to stay below 0.98, where the item is put away
  // and its place goes back to 0.
  if (currentItem_ && !currentItem_->HasCovered(1 / reachPointOffset)) return;
  StartItem(fillerItems[static_cast<std::size_t>(Random::Range(0, static_cast<int>(fillerItems.size())))]);
}

void Ticker::OnMoveComplete(TickerItem& item) {
  LogInfo("OnMoveComplete {}", item.messageText->Text());
  PutAway(item);
}

void Ticker::PutAway(TickerItem& item) {
  item.GetObject()->SetActive(false);
  item.Reset();
  std::erase(active_, &item);
  idle_.push_back(&item);
}

void Ticker::OnDisable() {
  isRunning_ = false;
  // Lets Initialize begin with the first message again.
  currentItem_ = nullptr;
  while (!active_.empty()) PutAway(*active_.front());
}
