#pragma once
// What events all over the catalogue report: mode, level, names of special events and challenges.
#include <string>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

std::string CurrentMode();         // such as "singleplayer"
std::string CurrentChapterName();  // the same, but "style_diary" and "style_events"
std::string_view GameModeEventName(GameMode gameMode);
int CurrentLevel();  // 1-based
std::string GetLevelID();
inline std::string_view GetMYDEventName() { return "make_your_dress"; }
inline std::string_view GetModelType(int) { return "female"; }
bool IsVuvudorEdadeEventForAnalytics();
// English names of the running special event and challenge, or of those at a place in their set.
std::string GetSpecialEventName();
std::string GetSpecialEventName(int index);
std::string GetSpecialChallengeName();
std::string GetSpecialChallengeName(int index);
std::string GetLevelTypeTag();          // "solo" or "none"
std::string GetSeasonalTag(int level);  // "seasonal_summer" or "none"
std::string GetSceneForAnalytics();

// These add to an event that the caller sends.
void GetSpecialModeName(Text eventName);
void DivideEventParamInParts(Text eventName, Text paramNamebase, Text data);
void AppendMiniGameParamsForAds(Text eventName, Text placementId);

void CacheJustPlayedMiniGameDisplayLevelForAds(int displayLevel, Text minigameType);
bool IsMiniGameAdContext(Text placementId);

}  // namespace QorvFireBaseEvents
