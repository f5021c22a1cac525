#pragma once
// An earlier store with tiles at fixed places and one free reward, coins for a video. The scene "OlderStore"
// shows it; nothing in the game opens that.
#include <vector>

#include "engine/ui/label.h"

class Store : public engine::Component {
 public:
  COMPONENT_TYPE(Store)
  static inline engine::Ref<Store> instance;
  engine::Ref<engine::Label> reward_coin;

  void WatchVideoForCoin();
  void closeStore();

  void OnCreate() override { instance = this; }
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;

 private:
  void GiveCoins();
};

// Keeps the tile where the order of the tunables wants it.
class StoreShuffle : public engine::Component {
 public:
  COMPONENT_TYPE(StoreShuffle)
  std::vector<glm::vec2> allSlotPositions;  // in interface units from the anchors
  engine::Ref<engine::Rect> slot_watchVideo, MainHolder;

  void Shuffle();
  void OnStart() override { Shuffle(); }
  void OnUpdate() override { Shuffle(); }

 private:
  std::size_t store_watchVideoPosition = 7;
};
