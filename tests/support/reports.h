#pragma once
// Listens to what the game reports from now on.
#include <algorithm>
#include <memory>
#include <string>
#include <string_view>

#include "engine/files/places.h"
#include "platform/analytics/local_analytics.h"

class HeardReports {
 public:
  HeardReports() { platform::SetAnalytics(service_); }
  // How often an event was sent; with a value, only those that carry it.
  long Count(const std::string& event, const std::string& value = {}) const {
    return std::ranges::count_if(service_->Lines(), [&](std::string_view line) {
      return line.starts_with("{\"event\":\"" + event + '"') &&
             (value.empty() || line.find('"' + value + '"') != std::string_view::npos);
    });
  }

 private:
  std::shared_ptr<platform::LocalAnalytics> service_ =
      std::make_shared<platform::LocalAnalytics>(engine::Places::Persistent() + "/heard.jsonl");
};
