#pragma once
// The analytics service: named events with ordered parameters, properties of the user, and the user's id.
#include <cstdint>
#include <memory>
#include <string>
#include <variant>
#include <vector>

namespace platform {

using AnalyticsValue = std::variant<std::int64_t, double, std::string>;

struct AnalyticsParameter {
  std::string name;
  AnalyticsValue value;
  bool operator==(const AnalyticsParameter&) const = default;
};

class AnalyticsService {
 public:
  virtual ~AnalyticsService() = default;
  // Parameters arrive in their order; a name may occur more than once.
  virtual void SendEvent(const std::string& name, const std::vector<AnalyticsParameter>& parameters) = 0;
  virtual void SetUserProperty(const std::string& name, const std::string& value) = 0;
  virtual void SetUserId(const std::string& id) = 0;
};

// The service that the game reports to: a file in the persistent folder, unless another one is set.
AnalyticsService& Analytics();
void SetAnalytics(std::shared_ptr<AnalyticsService> service);

}  // namespace platform
