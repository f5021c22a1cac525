#pragma once
// The remote configuration service: values by key that a server can change without a new version of the game.
#include <memory>
#include <optional>
#include <string>

#include "engine/object/routine.h"

namespace platform {

class RemoteConfigService {
 public:
  enum class Outcome { Success, Throttled, Failed };

  virtual ~RemoteConfigService() = default;
  // Fetches the newest values, unless those it has are younger than the cache time.
  virtual engine::Routine Fetch(double cacheSeconds, Outcome& outcome) = 0;
  // Puts the fetched values in force.
  virtual void Activate() = 0;
  // A value in force as text; none for a key that the service does not hold.
  virtual std::optional<std::string> Get(const std::string& key) const = 0;
};

RemoteConfigService& RemoteConfig();
void SetRemoteConfig(std::shared_ptr<RemoteConfigService> service);

}  // namespace platform
