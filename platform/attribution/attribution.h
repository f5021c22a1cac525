#pragma once
// The service that learns what the game's advertisements have earned, to tell which campaign brought a player.
#include <memory>
#include <string>

namespace platform {

enum class AppStore { Android, Apple };

class AttributionService {
 public:
  virtual ~AttributionService() = default;
  virtual void Connect(const std::string& appKey, AppStore store) = 0;
  // One impression as a JSON object; only after Connect.
  virtual void ReportImpression(const std::string& json) = 0;
};

AttributionService& Attribution();
void SetAttribution(std::shared_ptr<AttributionService> service);

}  // namespace platform
