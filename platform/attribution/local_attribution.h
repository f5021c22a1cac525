#pragma once
// Attribution on this machine: the impressions of the present run, one line each, in "attribution.jsonl" in the
// player's folder.
#include "platform/attribution/attribution.h"

namespace platform {

class LocalAttribution final : public AttributionService {
 public:
  void Connect(const std::string& appKey, AppStore store) override;
  void ReportImpression(const std::string& json) override;
  static std::string Path();
};

}  // namespace platform
