#pragma once
#include "game/ui/flights/icon_burst.h"

// Lets icons of any kind burst out of one place and fly to another.
class ItemCollector : public engine::Component {
 public:
  COMPONENT_TYPE(ItemCollector)
  engine::Ref<engine::Object> itemPrefab;
  bool isRandomSpawn = true;  // each wave has from spawnRate to less than spawnRateMax icons
  int spawnRate = 6, spawnRateMax = 6;
  float duration = 0.5f;  // seconds in which an icon fades; a new wave comes for each one that has begun
  float burstSpeed = 8, speed = 8;  // ways a second, into the ring and to the end
  engine::Length burstDistance = 210;

  // World positions. Without a callback that of the last time is called again when all icons have vanished.
  void Collect(glm::vec3 start, glm::vec3 end, std::function<void()> completed = {});
  // From where and to where it was the last time.
  void Collect();

 private:
  IconBurst burst_{this};
  glm::vec3 startPosition_{0}, endPosition_{0};
  std::function<void()> OnCollectionCompleted_;
};
