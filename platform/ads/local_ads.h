#pragma once
// Shows ads of its own, without accounts and without a network to load them from.
// Settings to try other cases:
//
//   "ads.seconds": 5       until an ad can be closed
//   "ads.fault": "start"   the service does not start
//                "load"    there is never an ad
//                "show"    ads are loaded, but do not appear
//                "reward"  the notice about the reward never comes
//                "close"   nor does that about the close
#include "platform/ads/ads.h"

namespace platform {

class LocalAds final : public AdsService {
 public:
  void SetConsent(bool) override {}  // its ads are the same for everybody
  void Start(const std::string& appKey, const std::string& userId) override;
  std::unique_ptr<AdUnit> Make(AdKind kind, const std::string& unitId) override;
  bool IsInOurWindow() const override;
  bool GoBack() override;
};

}  // namespace platform
