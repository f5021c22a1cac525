#pragma once
// Addresses and ids that differ from build to build, from the resource "QorvServicesConfig". Screens open or
// send them; none is ever logged.
#include <string>
#include <vector>

struct AppConfig {
  std::string AppName;
  float AppVersion = 0;
  std::string FeedbackUrl;    // where the feedback form is sent ...
  std::string GameId;         // ... and the game's name in it
  std::string WorldClockUrl;  // answers the date
  std::string WorldClockUrlJSON;
};

struct DefaultValues {
  std::string InterstitialLink;  // list of promotions
  std::string MoreGameUrl;
  std::string ShowCaseBrandURL;
  std::string AlsoPlayUrl;
  std::string UpdateUrl;
  std::string ExitAdURL;
};

struct PrivacyConfig {
  std::string PrivacyPolicyURL;
  std::string TermsOfServiceURL;
};

struct InstagramConfig {
  std::string PageURL;
};

struct RateUsConfig {
  std::string Android, iOS, iOSPre7;
  const std::string& RateUsLink() const { return Android; }
};

struct PNSConfig {
  std::string Host, PNSId, GCMId;
  std::string Environment = "production";
};

// Ids of advertisements: the phone's first, then the tablet's, without empty ones.
struct MoPubConfig {
  std::vector<std::string> BannerAdIds, InterstitialAdIds, ExitAdIds;
  // By "Banner", "Interstitial" or "Exit"; empty when there is none.
  std::string GetId(const std::string& type, bool isPhone) const;
};

struct IronSourceConfiig {
  std::string AppKey;
};

struct AppConfiguration {
  static inline AppConfig APP_CONFIG;
  static inline DefaultValues DEFAULT_VALUES;
  static inline PrivacyConfig PRIVACY_CONFIG;
  static inline InstagramConfig INSTAGRAM_CONFIG;
  static inline RateUsConfig RATE_US_CONFIG;
  static inline PNSConfig PNS_CONFIG;
  static inline MoPubConfig MOPUB_CONFIG;
  static inline IronSourceConfiig IRONSOURCE_CONFIG;

  // Reads all of them. What is missing is an error in the log and stays empty.
  static void InitAppConfiguration();
  static void ReadAppConfiguration(const std::string& json);
};
