#pragma once
// A remote configuration that is one JSON object of keys and values. It ships with the game; with an address
// it comes from there, and what arrived last is kept for times without a network.
// So a fetch succeeds in any case. A setting "remote.<key>" counts before it, for one device alone.
#include <map>

#include "platform/remote_config/remote_config.h"

namespace platform {

class FileRemoteConfig : public RemoteConfigService {
 public:
  // The shipped object as text, and the address or nothing.
  explicit FileRemoteConfig(const std::string& shipped, std::string address = {});

  engine::Routine Fetch(double cacheSeconds, Outcome& outcome) override;
  void Activate() override { inForce_ = fetched_; }
  std::optional<std::string> Get(const std::string& key) const override;

 private:
  // False for a text that is no JSON object; the values then stay as they are.
  bool Read(const std::string& text);

  std::string address_;
  std::map<std::string, std::string> fetched_, inForce_;
  double fetchedAt_ = -1;  // in real seconds since the start; below 0: not yet
};

}  // namespace platform
