#pragma once
// The service that brings advertisements.
//
//   auto ad = Ads().Make(AdKind::Rewarded, "unit id");
//   ad->rewarded.Add(this, &Store::PayCoins);
//   ad->Load();
//   ...
//   if (ad->IsReady()) ad->Show("get_free_coins_video_store");
#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/event.h"

namespace platform {

enum class AdKind { Banner, Interstitial, Rewarded };

struct AdFault {
  int code = 0;
  std::string message;
};

// An ad was seen: what it has earned, and from whom.
struct AdImpression {
  std::optional<double> revenue;  // US dollars
  std::string format;             // such as "banner", "interstitial" or "rewarded_video"
  std::string network, instanceName, instanceId, placement, precision;
  std::string auctionId, segmentName, ab, encryptedCpm, country;
};

// Brings one ad after another from one ad unit. Nothing is heard of it any more once it is destroyed.
class AdUnit {
 public:
  virtual ~AdUnit() = default;
  // Gets the next ad; it ends in `loaded` or `loadFailed`.
  virtual void Load() = 0;
  virtual bool IsReady() const = 0;
  // Fills the screen until the player closes it. The placement names the reason, for the service's reports.
  virtual void Show(const std::string& placement) = 0;

  engine::Event<> loaded, displayed, clicked, closed;
  // The player has watched enough for the reward. It may come after the close, or not at all.
  engine::Event<> rewarded;
  engine::Event<const AdFault&> loadFailed, displayFailed;
};

class AdsService {
 public:
  virtual ~AdsService() = default;
  // Whether ads may use the player's data; to be told before the start.
  virtual void SetConsent(bool hasConsent) = 0;
  // Ends in `started`, or in nothing when the service cannot be reached.
  virtual void Start(const std::string& appKey, const std::string& userId) = 0;
  engine::Event<> started;
  engine::Event<const AdImpression&> impression;
  // For the reports.
  virtual std::string Name() const { return "local"; }

  // Ads of a unit; only after the start.
  virtual std::unique_ptr<AdUnit> Make(AdKind kind, const std::string& unitId) = 0;

  // Whether an ad lies in the game's own window. Any other has the focus for as long as it is seen.
  virtual bool IsInOurWindow() const { return false; }
  // The back key, which is meant for an ad while one covers the game. False when there is none.
  virtual bool GoBack() = 0;
};

AdsService& Ads();
void SetAds(std::shared_ptr<AdsService> service);

}  // namespace platform
