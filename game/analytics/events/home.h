#pragma once
// Home screen: featured events and recommendations.
#include <string>
#include <vector>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void TriggerHomeScreen();
void TriggerFeaturedEventCarouselEvent(GameAction action, int index);
// position: 1-based place on the screen.
void LogSelectContent(Text state, Text itemName, Text source, int position, Text action);
// buttonPos: 1-based slab of the tapped button, 0 for the close button.
void TriggerModeUpsellPopup(GameAction action, const std::vector<analytics::Recommendation>& data,
                            int buttonPos, Text buttonName);
void EventInfoPopup(Text source, Text action, Text buttonname);
void LogMiniGameStartLevel(Text minigameName, int level);
std::string ChapterEventName(GameMode gameMode);
// mode: the home screen's name of a mode, such as "SpecialEvents".
std::string MapSpecialRecommendationAnalytics(Text mode, SE_EVENT_TYPE seEventType);
std::string MapFeaturedEventAnalytics(bool isVuvudorEdadeEvent, SE_EVENT_TYPE seEventType, Text mode);
inline std::string_view GetWhatsNewTextType(bool isMiniGame) {
  return isMiniGame ? "the_piscean_wedding" : "womens_day_special";
}

}  // namespace QorvFireBaseEvents
