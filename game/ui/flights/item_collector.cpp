/*
 * Turns the fields of the component into a list of waves and hands it to the burst, together with
 * the positions that the last call with arguments stored.
 */
#include "game/ui/flights/item_collector.h"

#include "engine/core/random.h"

using namespace engine;

COMPONENT(ItemCollector,
          (itemPrefab, isRandomSpawn, spawnRate, spawnRateMax, duration, burstSpeed, speed, burstDistance),
          ())

void ItemCollector::Collect(glm::vec3 start, glm::vec3 end, std::function<void()> completed) {
  burst_.ShowSparkle(start);
  startPosition_ = start;
  endPosition_ = end;
  if (completed) OnCollectionCompleted_ = std::move(completed);
  Collect();
}

void ItemCollector::Collect() {
  std::vector<int> waves;
  // A duration of 0.5 gives one wave, 2.5 gives three and 0 gives none.
  while (static_cast<float>(waves.size()) < duration)
    waves.push_back(isRandomSpawn ? Random::Range(spawnRate, spawnRateMax) : spawnRate);
  burst_.Start({
      .icon = itemPrefab,
      .start = startPosition_,
      .end = endPosition_,
      .motion = {burstSpeed, speed, burstDistance, duration},
      .waves = std::move(waves),
      .finished =
          [this] {
            // The copy keeps the function alive while it runs, even if it calls Collect and so
            // replaces the member.
            if (auto completed = OnCollectionCompleted_) completed();
          },
  });
}
