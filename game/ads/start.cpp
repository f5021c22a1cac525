// The service starts when the player has agreed and the device is online.
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/layout/layouts.h"
#include "engine/object/object.h"
#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "game/ads/ad_helper.h"
#include "game/ads/ads_config.h"
#include "game/ads/revenue/lifetime_revenue.h"
#include "game/ads/revenue/tenjin_manager.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/timing/singleton.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/services/consent/google_cmp_handler.h"
#include "platform/ads/ads.h"

using platform::AdKind;
using Qorv::CMP::ConsentResult;
using Qorv::CMP::GoogleCMPHandler;

COMPONENT(QorvAdHelper, (), ())

namespace {

// Seconds.
constexpr double kBeforeStart = 2, kBetweenTries = 1;

// The consent stage at which the service may start.
constexpr int kAccepted = 1, kMayStart = 2;

// A missing configuration gives an empty id, which Make answers with a null unit.
std::string UnitId(AdsConfig::AdsType type) {
  const AdsConfig* config = engine::Resources::Get<AdsConfig>(AdsConfig::ASSET_PATH);
  return config ? AdsConfig::GetAppKey(config->Of("Android", false), type) : "";
}

}  // namespace

QorvAdHelper::QorvAdHelper() = default;
QorvAdHelper::~QorvAdHelper() = default;

// A surplus instance leaves before it subscribes; otherwise starts and impressions would be
// handled twice.
void QorvAdHelper::OnCreate() {
  if (!BecomeTheOne(instance, this)) return;
  // Subscribed before the delayed InitSDK below, so the start cannot be missed.
  platform::Ads().started.Add(this, [this] { OnInitSDKCallback(); });
  platform::Ads().impression.Add(this, LifetimeRevenue::RecordLTVEvent);
  BackButtonScript::Answer(BackOrder::Ad, this, [] { return platform::Ads().GoBack(); });
  CallLater("InitSDK", kBeforeStart, [this] { InitSDK(); });
#ifndef NDEBUG
  // Debug builds only, and only with the setting at 1.
  if (engine::Settings::GetInt("ads.timer") == 1)
    if (engine::Object* timer = engine::Layouts::Make("ads/debug-timer")) timer->SurviveSceneLoads();
#endif
}

// The first run leaves the question to the home screen.
void QorvAdHelper::InitSDK() {
  // If consent has not been requested yet, or its popup is showing, this returns without
  // scheduling another try.
  engine::LogInfo("[QorvAdHelper:] InitSDK");
  if (!GoogleCMPHandler::CONSENT_REQUESTED() || RunState::CMPPopupIsShowing) return;
  GoogleCMPHandler::Instance().SendRequest([](ConsentResult result) {
    // The answer may come later, so the instance is looked up again. A result other than these two
    // starts nothing.
    if (instance && (result == ConsentResult::NotRequired || result == ConsentResult::Obtained))
      instance->InitializeIronSource();
  });
}

// Checks once a second while the device is offline, then hands over consent and starts the
// service. The work goes on in OnInitSDKCallback when the service reports that it has started.
void QorvAdHelper::InitializeIronSource() {
  // A direct call replaces the waiting one, so two chains of tries cannot run side by side.
  CancelCalls("InitializeIronSource");
  if (isAdSDKInitilized) return;
  if (!engine::Device::IsOnline())
    return CallLater("InitializeIronSource", kBetweenTries, [this] { InitializeIronSource(); });
  engine::LogInfo("CMPHandler InitializeIronSource {}", Saved::QorvConsentShown);
  // A saved 1 becomes 2 and the start goes on; a saved 2 goes straight through; another value,
  // such as 0, ends here.
  if (Saved::QorvConsentShown == kAccepted) Saved::QorvConsentShown = kMayStart;
  if (Saved::QorvConsentShown != kMayStart) return;
  // Raised before the ads start, because the attribution service connects a second later and
  // impressions before that are dropped.
  TenjinManager::CallInitializeTenjin.Raise();
  GAHelper::UserProperty("advertising_id", advertisingID);
  engine::Settings::SetText("adid", advertisingID);
  // Consent has to be set before Start, so that the service begins with it.
  platform::Ads().SetConsent(GoogleCMPHandler::GetConsent());
  platform::Ads().Start(AppConfiguration::IRONSOURCE_CONFIG.AppKey, advertisingID);
}

// Sets the stage that InitializeIronSource asks for, but does not start the service itself.
void QorvAdHelper::SetConsentForAd() {
  GameDataManager::SaveGameData();
  Saved::QorvConsentShown = kMayStart;
}

// Builds both units. Either may be null for want of an id; the other kind still works, and the
// availability checks treat a null unit as not ready.
void QorvAdHelper::OnInitSDKCallback() {
  rewardedAd_ = Make(AdKind::Rewarded);
  interstitialAd_ = Make(AdKind::Interstitial);
  // The flags described an earlier unit; left set, they would keep the new one from loading.
  RunState::isInterstitialRequested = RunState::isInterstitialLoaded = false;
  if (interstitialAd_) ListenToInterstitials();
  if (rewardedAd_) {
    // Listeners go on before the first load, so that its result is not missed.
    ListenToRewardedVideos();
    rewardedAd_->Load();
  }
  engine::LogInfo("[QorvAdHelper:] SdkInitializationCompletedEvent triggered!");
  // CheckForInterstitial below requests nothing until this is set.
  isAdSDKInitilized = true;
  CheckForInterstitial();
}

std::unique_ptr<platform::AdUnit> QorvAdHelper::Make(AdKind kind) {
  const bool isRewarded = kind == AdKind::Rewarded;
  const std::string id =
      UnitId(isRewarded ? AdsConfig::AdsType::REWARDED : AdsConfig::AdsType::INTERSTITIALS);
  if (!id.empty()) return platform::Ads().Make(kind, id);
  engine::LogError("[QorvAdHelper:] There is no id for {} ads", isRewarded ? "rewarded" : "interstitial");
  return nullptr;
}
