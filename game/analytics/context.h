#pragma once
// What screens note before they report, and events all over the catalogue read.
#include <string>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

inline constexpr Text SINGLEPLAYER_MODE = "singleplayer";
inline constexpr Text MULTIPLAYER_MODE = "multiplayer";
inline constexpr Text SINGLEPLAYER_NAME = "style_diary";
inline constexpr Text MULTIPLAYER_NAME = "style_events";
inline constexpr Text SPECIAL_CHALLENGE = "bridal_faceoff";
inline constexpr Text AdBadgeSource = "adbadge";
inline constexpr Text FeaturedEventCarouselSource = "featured_event_carousel";

// Where a screen or popup was opened from.
inline std::string MYD_Source = "home";
inline std::string MYDCreateEntrySource;
inline std::string SpecialEventLevelSelectSource = "home";
inline std::string DisplaySpecialEventsSource = "home";
inline std::string DisplaySpecialChallengeSource = "home";
inline GameScreen SE_RewardSource = GameScreen::none;
inline GameScreen MinigamePopupSource = GameScreen::ingame;
inline GameScreen IngameRVDSource = GameScreen::none;
inline GameScreen RecommendationSource = GameScreen::none;
inline GameScreen SECarouselSource = GameScreen::none;
inline GameScreen DiscountRVSource = GameScreen::ingame;
inline GameScreen MoreOfferSource = GameScreen::ingame;

// What the home screen shows.
inline std::string SpecialRecommendation = "stylechallenge";
inline std::string FeaturedEvent;
inline std::string EndScreenPromotionType;

// The last ad: its placement and source, the currency of the item it was for ("_coin" or "_diamond"), and
// what started it ("searchingAdsPopup", "retry_yes", "retry_no" or nothing).
inline std::string AD_PLACEMENT, AD_SOURCE, AD_FOR;
inline std::string adsEventIngameScource;
inline std::string CATALOG_TYPE_PLACEMENT;
inline std::string SEARCHING_FOR_ADS_SOURCE;
inline std::string AdsStatusButtonName, RewardId, catalogButtonType;
inline std::string timer;
inline int AdTimerValue = 0;
// A screen has just reported the missing network itself: the panel that it opens does not report it again.
inline bool alreadyTriggeredNoInternet = false;
inline bool EventforNetConnected = false;

// How the level reached its end: "tap_to_continue", "auto_time_over",
// "timer_over_close" or "timer_over_restyle".
inline std::string transitionToEndScreen = "tap_to_continue";
inline bool IsTimeOverForMultiplayer = false;
// Levels abandoned in this run.
inline int call = 0;

// The mini-game played last, for the ads that follow it.
inline std::string CachedMiniGameType;
inline int CachedMiniGameLevel = -1;
// The last video was started by the question whether to try again.
inline bool IsRetriedVideo() { return adsEventIngameScource.find("retry") != std::string::npos; }

}  // namespace QorvFireBaseEvents
