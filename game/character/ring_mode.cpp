/*
 * Finds the ring finger's place by skin tone, in a map that is filled on first use and kept until
 * Reload.
 */
#include "game/character/ring_mode.h"

#include "engine/core/log.h"
#include "engine/resources/resources.h"

using namespace engine;

const RingFingerCoordinate* RingFingerCoordinates::Get(const std::string& skintoneId) {
  EnsureLoaded();
  auto found = skintoneId.empty() ? map->end() : map->find(skintoneId);
  if (found == map->end()) found = map->find("default");
  return found == map->end() ? nullptr : &found->second;
}

void RingFingerCoordinates::EnsureLoaded() {
  if (map) return;
  // Created before reading: without the resource the map stays empty and is not asked for again.
  map.emplace();
  if (auto text = Resources::Text(ResourcePath))
    Guard(ResourcePath, [&] {
      for (const auto& entry : FromJson<RingFingerCoordinateData>(*text).coordinates)
        (*map)[entry.modelId] = entry;
    });
}

void RingFingerCoordinates::Reload() {
  map.reset();
  EnsureLoaded();
}
