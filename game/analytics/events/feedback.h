/*
 * Declares the analytics calls for rating prompts, player feedback, sharing and notifications,
 * free functions that take what they report as arguments.
 */
#pragma once
// Rating, feedback, sharing, notifications.
#include <optional>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// The only call here with a bare bool, so a string literal passed by mistake converts silently to
// true.
void DisplayRateUs(bool action);
void RateUsAction(Text actionType);
void DisplayCustomRateUsPopup(GameAction action, int count, Text source);
void TapCustomRateUsPopup(GameAction action, int count, Text source, Text buttonName);
void FeedBack(Text source, Text action);
// The player's own words are reported only with consent, and only their first 100 characters.
void FeedbackAction(Text action, int rate_the_language, int rate_the_outfit, int rate_the_graphics, Text type,
                    std::optional<Text> userReview, Text userLanguage);
// Action comes before button here, the reverse of DisplayEndScreenEvents, and swapped Text
// arguments still compile.
void DisplayFeedbackThankYouPopupEvent(Text action, Text buttonname);
void ShareEvent(Text source);
void TapProfile(Text source);
void TapScreenButton(Text source, Text buttonName);
void LogInstagramAction(GameAction action, Text source);
void LogCustomPNS(GameAction action);
void PNSLocalNotification(Text type, Text header, Text message, float seconds);
void DisplayWhatsNewPopup(Text action, Text buttonname, Text source, Text txt);
void LogAttDeviceSetting(Text source, int sessionCount);

}  // namespace QorvFireBaseEvents
