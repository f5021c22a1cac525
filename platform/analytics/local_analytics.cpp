/*
 * Turns each report into one line of JSON, appends it to the journal and keeps the latest lines in
 * memory. The three reporting methods differ only in the object they build; all go through Line
 * and Write. SetAnalytics swaps the service, so a reference from Analytics should not be kept
 * across it.
 */
#include "platform/analytics/local_analytics.h"

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/files/files.h"
#include "engine/files/places.h"

namespace platform {
namespace {

// Texts come from players too: bytes that are no UTF-8 must not lose the line.
std::string Line(const engine::Json& json) {
  return json.dump(-1, ' ', false, engine::Json::error_handler_t::replace);
}

std::shared_ptr<AnalyticsService>& Service() {
  static std::shared_ptr<AnalyticsService> service =
      std::make_shared<LocalAnalytics>(engine::Places::Persistent() + "/analytics.jsonl");
  return service;
}

}  // namespace

AnalyticsService& Analytics() { return *Service(); }
void SetAnalytics(std::shared_ptr<AnalyticsService> service) { Service() = std::move(service); }

void LocalAnalytics::SendEvent(const std::string& name, const std::vector<AnalyticsParameter>& parameters) {
  auto list = engine::Json::array();
  for (const auto& parameter : parameters)
    std::visit(
        [&](const auto& value) {
          // Pairs in an array, not keys of an object: those would lose repeated names.
          list.push_back(engine::Json::array({parameter.name, value}));
        },
        parameter.value);
  Write(Line({{"event", name}, {"parameters", std::move(list)}}));
}

void LocalAnalytics::SetUserProperty(const std::string& name, const std::string& value) {
  Write(Line({{"user_property", name}, {"value", value}}));
}

void LocalAnalytics::SetUserId(const std::string& id) { Write(Line({{"user_id", id}})); }

void LocalAnalytics::Write(std::string line) {
  // Must precede the move, after which the line is no longer usable. The file is not trimmed: 1001
  // reports add 1001 lines to it, while lines_ holds 1000.
  engine::Files::Append(path_, line + "\n");
  lines_.push_back(std::move(line));
  if (lines_.size() > kept) lines_.pop_front();
}

}  // namespace platform
