#include "game/foundation/constants/app_configuration.h"

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/resources/resources.h"

using engine::Json;
using engine::LogError;

namespace {

constexpr const char* kResource = "QorvServicesConfig";

// A part of the configuration, with its path for the log.
struct Section {
  const Json* node;
  std::string path;

  Section operator[](const char* key) const {
    std::string inside = path.empty() ? key : path + "/" + key;
    if (node && node->is_object() && node->contains(key)) return {&(*node)[key], inside};
    if (node) LogError("{} lacks {}", kResource, inside);
    return {nullptr, inside};
  }
  // Texts only: another value counts as none.
  void Read(std::initializer_list<std::pair<const char*, std::string*>> texts) const {
    for (auto [key, text] : texts)
      if (Section value = (*this)[key]; value.node && value.node->is_string())
        *text = value.node->get<std::string>();
  }
  std::string Optional(const char* key) const {
    return node && node->is_object() ? node->value(key, std::string()) : std::string();
  }
};

void AddAdIds(MoPubConfig& config, const Section& device) {
  for (auto [key, ids] : {std::pair{"Banner", &config.BannerAdIds},
                          {"Interstitial", &config.InterstitialAdIds},
                          {"ExitAd", &config.ExitAdIds}})
    if (std::string id = device.Optional(key); !id.empty()) ids->push_back(id);
}

}  // namespace

std::string MoPubConfig::GetId(const std::string& type, bool isPhone) const {
  const auto& ids = type == "Interstitial" ? InterstitialAdIds : type == "Exit" ? ExitAdIds : BannerAdIds;
  std::size_t index = isPhone ? 0 : 1;
  return index < ids.size() ? ids[index] : "";
}

void AppConfiguration::InitAppConfiguration() {
  if (auto text = engine::Resources::Text(kResource)) ReadAppConfiguration(*text);
  else LogError("The resource {} is missing", kResource);
}

void AppConfiguration::ReadAppConfiguration(const std::string& json) {
  Json tree;
  if (!engine::Guard(kResource, [&] { tree = engine::ParseJson(json); })) return;
  const Section root{&tree, ""};

  Section app = root["App"];
  app.Read({{"Name", &APP_CONFIG.AppName},
            {"FeedbackUrl", &APP_CONFIG.FeedbackUrl},
            {"WorldClockUrl", &APP_CONFIG.WorldClockUrl},
            {"WorldClockUrlJSON", &APP_CONFIG.WorldClockUrlJSON},
            {"GameIdAndroid", &APP_CONFIG.GameId}});
  if (Section version = app["Android"]; version.node && version.node->is_number())
    APP_CONFIG.AppVersion = version.node->get<float>();

  root["DefaultValues"]["Android"].Read({{"InterstitialLink", &DEFAULT_VALUES.InterstitialLink},
                                         {"MoreGamesUrl", &DEFAULT_VALUES.MoreGameUrl},
                                         {"ShowCaseBrandURL", &DEFAULT_VALUES.ShowCaseBrandURL},
                                         {"AlsoPlayUrl", &DEFAULT_VALUES.AlsoPlayUrl},
                                         {"UpdateUrl", &DEFAULT_VALUES.UpdateUrl},
                                         {"ExitAdURL", &DEFAULT_VALUES.ExitAdURL}});
  root["PermissionLinks"].Read(
      {{"PrivacyLink", &PRIVACY_CONFIG.PrivacyPolicyURL}, {"ToSLink", &PRIVACY_CONFIG.TermsOfServiceURL}});
  root["InstagramLinks"].Read({{"PageLink", &INSTAGRAM_CONFIG.PageURL}});
  root["RateUsLinks"].Read({{"Android", &RATE_US_CONFIG.Android},
                            {"iOS", &RATE_US_CONFIG.iOS},
                            {"iOSPre7", &RATE_US_CONFIG.iOSPre7}});

  Section push = root["PNS"]["Android"];
  push.Read({{"Host", &PNS_CONFIG.Host}, {"Id", &PNS_CONFIG.PNSId}});
  PNS_CONFIG.GCMId = push.Optional("GCMId");

  MOPUB_CONFIG = {};
  Section ads = root["Ads"];
  AddAdIds(MOPUB_CONFIG, ads["MoPub"]["Android"]["Phone"]);
  AddAdIds(MOPUB_CONFIG, ads["MoPub"]["Android"]["Tab"]);
  ads["IronSource"]["Android"].Read({{"AppKey", &IRONSOURCE_CONFIG.AppKey}});
}
