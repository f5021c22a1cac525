/*
 * Reports ratings, feedback, sharing, profile and button taps, and popups about notifications and
 * news. Most functions turn their arguments into one Report and send it at once. FeedbackAction is
 * the largest: it joins the player's answers with the items of the player's look, which it gets
 * from analytics::Ask through AddItems, and shortens the written review with Shortened. Some
 * values are not passed in but read from the game's state or from variables such as
 * MinigamePopupSource, so these must be current at the time of the call.
 */
#include "game/analytics/events/feedback.h"

#include "game/analytics/context.h"
#include "game/analytics/report.h"

using analytics::Kind;
using analytics::Look;
using analytics::Report;
using analytics::Section;

namespace {

// The first characters of a player's text; never a part of one.
std::string_view Shortened(std::string_view text) {
  // Counts UTF-8 characters, not bytes, so 100 two-byte letters are kept whole as 200 bytes.
  constexpr std::size_t characters = 100;
  std::size_t end = 0;
  // Bytes of the form 10xxxxxx continue a character and are not counted. The first 100 leading
  // bytes pass with counts 0 to 99; the next one meets a count of 100 and stops the loop at its
  // own position, which is just behind the last whole character. A shorter text runs to its end.
  for (std::size_t count = 0; end < text.size(); ++end)
    if ((text[end] & 0xC0) != 0x80 && count++ == characters) break;
  // The result is a view into the given text and must not outlive it.
  return text.substr(0, end);
}

// Looks up one kind of item in the general section of the player's look and adds its ids and its
// number under the two given keys.
void AddItems(Report& report, Kind kind, std::string_view ids, std::string_view count) {
  const auto items = analytics::Ask().applied(Look::Player, Section::General, kind);
  report.Add(ids, items.ids).Add(count, items.count);
}

}  // namespace

void QorvFireBaseEvents::DisplayRateUs(bool action) {
  // One call sends two events. In "rateus" the flag changes both the key and the value, in
  // "display_rateus" only the value.
  Report("rateus").Add(action ? "popup" : "action", action ? "shown" : "close").Send();
  Report("display_rateus").Add("popup", action ? "shown" : "close").Send();
}

void QorvFireBaseEvents::RateUsAction(Text actionType) {
  Report("display_rateus").Add("action", actionType).Send();
}

void QorvFireBaseEvents::DisplayCustomRateUsPopup(GameAction action, int count, Text source) {
  Report("display_custom_rateus_popup")
      .ContentName()
      .Level()
      .Add("action", action)
      .Add("count", count)
      .Add("source", source)
      .Send();
}

void QorvFireBaseEvents::TapCustomRateUsPopup(GameAction action, int count, Text source, Text buttonName) {
  Report("tap_custom_rateus_popup")
      .ContentName()
      .Level()
      .Add("action", action)
      .Add("button_name", buttonName)
      .ModeName()
      .Add("count", count)
      .Add("source", source)
      .Send();
}

void QorvFireBaseEvents::FeedBack(Text source, Text action) {
  Report("feedback").Add("source", source).Add("action", action).Send();
}

void QorvFireBaseEvents::FeedbackAction(Text action, int rate_the_language, int rate_the_outfit,
                                        int rate_the_graphics, Text type, std::optional<Text> userReview,
                                        Text userLanguage) {
  Report report("display_feedback");
  // The review's text leaves the game only if one was given and the player consents; in the other
  // cases "none" is reported. The flag also guards the dereference below, since the review may be
  // absent.
  const bool reported = userReview && report.now.player.consents;
  report.Level()
      .ContentName()
      .ModeName()
      .Add("source", report.now.tuning.feedbackSource)
      .Add("action", action)
      .Add("rate_the_language", rate_the_language)
      .Add("rate_the_outfit", rate_the_outfit)
      .Add("rate_the_graphics", rate_the_graphics)
      .Add("type", type)
      .Add("user_review", reported ? Shortened(*userReview) : "none")
      .Add("user_language", userLanguage);
  // Each kind of item gets its own pair of keys for ids and count, so a new kind needs a call of
  // its own here.
  AddItems(report, Kind::Free, "free_item_name", "free_item_count");
  AddItems(report, Kind::Locked, "locked_item_name", "locked_item_count");
  AddItems(report, Kind::Hot, "hot_item_name", "hot_item_count");
  AddItems(report, Kind::Perfect, "perfect_item_name", "perfect_item_count");
  AddItems(report, Kind::Closet, "closet_asset_id", "closet_asset_count");
  // The total further down comes from a query of its own and is not the sum of the five counts
  // above.
  report.Add("closet_asset_type", analytics::Ask().closetTypes())
      .SeasonalTag()
      .Add("total_item_count", analytics::Ask().appliedTotal(Look::Player, Section::General))
      .Send();
}

void QorvFireBaseEvents::DisplayFeedbackThankYouPopupEvent(Text action, Text buttonname) {
  Report("display_feedback_thankyou_popup")
      .ContentName()
      .Level()
      .ModeName()
      .Add("action", action)
      .Add("button_name", buttonname)
      .Send();
}

void QorvFireBaseEvents::ShareEvent(Text source) {
  // Only the multiplayer mode has an event of its own; sharing from every other mode is reported
  // as "share_sp".
  const bool versus = analytics::Now().level.mode == GameMode::Multiplayer;
  Report(versus ? "share_mp" : "share_sp").Add("tap", "tap").Add("source", source).Send();
}

void QorvFireBaseEvents::TapProfile(Text source) { Report("tap_profile").Add("action", source).Send(); }

void QorvFireBaseEvents::TapScreenButton(Text source, Text buttonName) {
  Report("tap_screen_button")
      .ContentName()
      .Level()
      .Add("action", "tap")
      .Add("source", source)
      .Add("button_name", buttonName)
      .Send();
}

// The source is compared by name with MinigamePopupSource, so that variable must be set before the
// call. On a match the mini-game is given as "redeem_insta", otherwise an empty text is passed.
void QorvFireBaseEvents::LogInstagramAction(GameAction action, Text source) {
  Report("display_insta_followus_popup")
      .ContentName()
      .Level()
      .ModeName()
      .LevelName()
      .LevelCategory()
      .Add("action", action)
      .ModelType()
      .AddGiven("minigame", source == engine::NameOf(MinigamePopupSource) ? "redeem_insta" : "")
      .Add("source", source)
      .Send();
}

// SessionCount takes the key from its caller: it is "count_session" here but "session_count" in
// the events below, so the two have to be queried under different names.
void QorvFireBaseEvents::LogCustomPNS(GameAction action) {
  Report report("display_custom_pns_permission");
  report.ContentName()
      .ModeName()
      .Level()
      .Add("action", action)
      .Add("source", Scene(report.now))
      .SessionCount("count_session")
      .Send();
}

void QorvFireBaseEvents::PNSLocalNotification(Text type, Text header, Text message, float seconds) {
  Report("pns_notification")
      .Add("action", "sent")
      .Add("type", type)
      .Add("time", seconds)
      .Add("header", header)
      .Add("message", message)
      .Send();
}

void QorvFireBaseEvents::DisplayWhatsNewPopup(Text action, Text buttonname, Text source, Text txt) {
  Report("display_whats_new_popup")
      .ContentName()
      .Level()
      .Add("action", action)
      .Add("button_name", buttonname)
      .SessionCount("session_count")
      .Add("text", txt)
      .Add("source", source)
      .Send();
}

// The status is fixed to "deny", so this fits only the case of a refusal. The second argument is
// accepted but not reported; the session count comes from the report itself.
void QorvFireBaseEvents::LogAttDeviceSetting(Text source, int) {
  Report("get_device_settings_att")
      .Add("source", source)
      .Add("status", "deny")
      .SessionCount("session_count")
      .Send();
}
