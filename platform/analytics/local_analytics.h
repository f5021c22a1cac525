#pragma once
// Analytics on this machine: one line of JSON for each report, at the end of a file. A line is one of
//   {"event":"preview","parameters":[["content_name","singleplayer"],["level",4]]}
//   {"user_property":"session_count","value":"5"}
//   {"user_id":"f3a9"}
#include <deque>

#include "platform/analytics/analytics.h"

namespace platform {

class LocalAnalytics : public AnalyticsService {
 public:
  // Appends to this journal.
  explicit LocalAnalytics(std::string path) : path_(std::move(path)) {}

  void SendEvent(const std::string& name, const std::vector<AnalyticsParameter>& parameters) override;
  void SetUserProperty(const std::string& name, const std::string& value) override;
  void SetUserId(const std::string& id) override;

  // The latest lines, oldest first.
  static constexpr std::size_t kept = 1000;
  const std::deque<std::string>& Lines() const { return lines_; }

 private:
  void Write(std::string line);

  std::string path_;
  std::deque<std::string> lines_;
};

}  // namespace platform
