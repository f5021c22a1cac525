/*
 * Plays an ad service on this machine: a unit loads after a short wait, shows an AdScreen and
 * turns its callbacks into the unit's events. A Load must have succeeded before Show has anything
 * to show, and each Show uses the loaded ad up. The fault setting is compared with one step's name
 * at a time, so it suppresses a single step, and the waits run in real time.
 */
#include "platform/ads/local_ads.h"

#include "engine/device/device.h"
#include "engine/layout/layouts.h"
#include "engine/settings/settings.h"
#include "engine/tween/tween.h"
#include "platform/ads/ad_screen.h"

using engine::Settings;

namespace platform {

namespace {

constexpr float kAnswerTime = 0.5f;  // seconds; a real service takes its time too

bool Fails(const char* step) { return Settings::GetText("ads.fault") == step; }

class LocalAd final : public AdUnit, public engine::Referable {
 public:
  explicit LocalAd(AdKind kind) : kind_(kind) {}

  void Load() override {
    // A Load during a running one is dropped, so the two share one answer.
    if (std::exchange(isLoading_, true)) return;
    engine::tween::After(this, kAnswerTime, [this] { Loaded(); }).RealTime();
  }
  bool IsReady() const override { return isReady_; }

  void Show(const std::string& placement) override {
    engine::Object* screen = isReady_ && !Fails("show") ? engine::Layouts::Make("platform/ad") : nullptr;
    // Cleared even when the screen fails, so after displayFailed too a new Load is needed.
    isReady_ = false;
    if (!screen) return displayFailed.Raise({2, "The ad does not appear"});
    screen->SurviveSceneLoads();
    auto& ad = *screen->GetInChildren<AdScreen>();
    // The unit may be gone before its ad.
    const engine::Ref<LocalAd> unit(this);
    ad.watched = [unit] {
      // Comes when the countdown ends, so before the close; other kinds never raise it.
      if (unit && unit->kind_ == AdKind::Rewarded && !Fails("reward")) unit->rewarded();
    };
    ad.clicked = [unit] {
      if (unit) unit->clicked();
    };
    ad.closed = [unit] {
      if (unit && !Fails("close")) unit->closed();
    };
    ad.Begin(Settings::GetInt("ads.seconds", 5));
    displayed();
    const bool isRewarded = kind_ == AdKind::Rewarded;
    Ads().impression.Raise({.revenue = isRewarded ? 0.012 : 0.006,
                            .format = isRewarded ? "rewarded_video" : "interstitial",
                            .network = "house",
                            .instanceName = "house_ads",
                            .placement = placement,
                            .precision = "estimated"});
  }

 private:
  void Loaded() {
    isLoading_ = false;
    // Asked when the wait is over, not when Load is called: a connection lost in between gives
    // loadFailed.
    isReady_ = engine::Device::IsOnline() && !Fails("load");
    if (isReady_) loaded();
    else loadFailed.Raise({1, "There is no ad to show"});
  }

  const AdKind kind_;
  bool isLoading_ = false, isReady_ = false;
};

std::shared_ptr<AdsService>& Current() {
  static std::shared_ptr<AdsService> service = std::make_shared<LocalAds>();
  return service;
}

}  // namespace

AdsService& Ads() { return *Current(); }
void SetAds(std::shared_ptr<AdsService> service) { Current() = std::move(service); }

void LocalAds::Start(const std::string&, const std::string&) {
  if (!Fails("start")) engine::tween::After(nullptr, kAnswerTime, [this] { started(); }).RealTime();
}

std::unique_ptr<AdUnit> LocalAds::Make(AdKind kind, const std::string&) {
  return std::make_unique<LocalAd>(kind);
}

bool LocalAds::IsInOurWindow() const { return static_cast<bool>(AdScreen::open); }

bool LocalAds::GoBack() {
  if (!AdScreen::open) return false;
  // Close does nothing while the countdown runs, yet the result is true: the ad takes the key
  // either way.
  AdScreen::open->Close();
  return true;
}

}  // namespace platform
