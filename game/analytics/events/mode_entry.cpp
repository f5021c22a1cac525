/*
 * Reports how players reach a mode: home screen entries, level lists, special event lists and
 * bundle downloads. The functions fill a Report by chained calls and end with Send. Where the name
 * or the parameters depend on the game, they read the mode, the special event or the player's
 * progress first, either from analytics::Now or from the state that the Report itself holds in
 * now. Two small helpers keep the naming by event kind and the shape of the download reports in
 * one place.
 */
#include "game/analytics/events/mode_entry.h"

#include "game/analytics/context.h"
#include "game/analytics/report.h"
#include "game/analytics/shared_values.h"

using analytics::Report;

namespace {

// Events of the treat kind are reported under names of their own.
std::string ByKind(const analytics::State& now, const std::string& before, const std::string& after) {
  // The frenzy flag matters only when treat is set: no treat gives "spl", treat with frenzy "ff",
  // treat alone "wt". With "get_" and "_event_content_downloading" around it, a plain special
  // event becomes get_spl_event_content_downloading.
  const auto& event = now.specialEvent;
  return before + (!event.treat ? "spl" : event.frenzy ? "ff" : "wt") + after;
}

// Common body of the two bundle downloads, so that their parameters stay alike; the button goes
// out under the key buttoname.
void ReportSetOnItsWay(std::string_view event, std::string_view action, std::string_view button,
                       std::string_view status) {
  Report(event)
      .ContentName()
      .Level()
      .Add("action", action)
      .AddGiven("buttoname", button)
      .Add("status", status)
      .Send();
}

}  // namespace

// The event type becomes part of the event's name, so each distinct text makes a separate event:
// "banner" would give home_screen_banner.
void QorvFireBaseEvents::LogHomeScreenDisplay(Text eventType, Text specialEventName, Text action) {
  Report("home_screen_" + std::string(eventType))
      .AddGiven("spl_event_name", specialEventName)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::LogSpecialEventContentDownload(GameAction action, Text contentState, Text bundleId,
                                                        Text specialEventName) {
  // Only the event's name follows the kind here; the key spl_event_name stays the same for treats
  // too.
  Report(ByKind(analytics::Now(), "get_", "_event_content_downloading"))
      .AddGiven("spl_event_name", specialEventName)
      .Add("action", action)
      .Add("bundle_id", bundleId)
      .Add("content_download", contentState)
      .SessionCount("count_session")
      .Send();
}

void QorvFireBaseEvents::LogHowToPlay(bool isFTUE, GameAction action, Text buttonName, Text specialEventName,
                                      GameScreen source) {
  Report(isFTUE ? "display_ftue_spl_evnt_how_to_play" : "display_spl_evnt_how_to_play")
      .ContentName()
      .Level()
      .AddGiven("spl_event_name", specialEventName)
      .Add("action", action)
      .AddGiven("button_name", buttonName)
      .Add("source", source)
      .SessionCount("count_session")
      .Send();
}

void QorvFireBaseEvents::LogSpecialEventLevelSelect(GameAction action, Text buttonName, float totalStar,
                                                    float collectedStar, Text specialEventName) {
  // One copy of the state serves both ByKind calls, so the event's name and the key of its name
  // parameter agree on the kind: display_levelselect_wt_event goes with wt_event_name.
  const auto now = analytics::Now();
  Report(ByKind(now, "display_levelselect_", "_event"))
      .ContentName()
      .Level()
      .AddGiven(ByKind(now, "", "_event_name"), specialEventName)
      .Add("action", action)
      .AddGiven("button_name", buttonName)
      .Add("source", SpecialEventLevelSelectSource)
      .Add("milestone_star_collected", collectedStar)
      .Add("total_milestone_star", totalStar)
      .SessionCount("count_session")
      .Send();
}

void QorvFireBaseEvents::LogDisplayCongratulationPopup(Text action, Text itemType, Text itemName, Text source,
                                                       Text buttonName, Text specialEventName) {
  Report("display_congratulation_popup")
      .ContentName()
      .Level()
      .Add("item_type", itemType)
      .Add("item_name", itemName)
      .Add("source", source)
      .AddGiven("button_name", buttonName)
      .AddGiven("spl_event_name", specialEventName)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::LogDisplayLevelSelect(GameAction action, Text buttonName, int totalStar,
                                               int collectedStar, Text specialEventName) {
  Report report("display_levelselect");
  report.ContentName().Level();
  // The star counts and the event's name are added in the SpecialEvents mode only; in other modes
  // these three arguments are ignored, so callers may pass anything there. The Report is a named
  // variable because its own state decides this.
  if (report.now.level.mode == GameMode::SpecialEvents)
    report.AddGiven("spl_event_name", specialEventName)
        .Add("milestone_star_collected", collectedStar)
        .Add("total_milestone_star", totalStar);
  report.Add("action", action)
      .AddGiven("button_name", buttonName)
      .Add("source", "home")
      .SessionCount("count_session")
      .Send();
}

void QorvFireBaseEvents::TriggerLevelSelectBackSelectSpecialevnt(Text source, bool isButton) {
  Report report("tap_back_button_spl_events_list");
  const auto& now = report.now;
  // The online count and the "mp" button are the defaults, kept for each mode other than the two
  // tested below.
  int played = now.player.onlineLevelsPlayed;
  std::string button = "back_button_mp";
  // The comma joins two assignments under one condition, so count and button change together. In
  // SinglePlayer with 12 levels played, the device's back key reports level "12" and button_name
  // "device_back_button_sp".
  if (now.level.mode == GameMode::SinglePlayer) played = now.player.levelsPlayed, button = "back_button_sp";
  if (now.level.mode == GameMode::SpecialEvents) played = now.specialEvent.played, button = "back_button_se";
  report.Add("level", std::to_string(played))
      .Add("button_name", (isButton ? "" : "device_") + button)
      .ModeName()
      .Add("action", "tap")
      .Add("content_name", GameModeEventName(now.level.mode))
      .Add("source", source)
      .Send();
}

void QorvFireBaseEvents::DisplaySpecialEventSelectScreen(const std::vector<std::string>&, Text status,
                                                         Text action, Text buttonName) {
  Report("display_special_event_select_screen")
      .LastPlayed()
      .Add("status", status)
      .Add("action", action)
      .AddGiven("buttonName", buttonName)
      .Add("source", DisplaySpecialEventsSource)
      .Send();
}

// The index counts from 0 but the key from 1: index 0 puts its event's name under
// spl_event_name_1. The key thus varies with the position in the list.
void QorvFireBaseEvents::TapSpecialEventSelectScreen(int index, Text status) {
  Report("tap_special_event")
      .LastPlayed()
      .Add("spl_event_name_" + std::to_string(index + 1), GetSpecialEventName(index))
      .Add("status", status)
      .Add("action", "tap")
      .Add("source", DisplaySpecialEventsSource)
      .Send();
}

void QorvFireBaseEvents::DisplayInstaFollowPopup(Text source, Text placement) {
  std::string event = "display_insta_followus_popup_spl_events_list ";  // the blank belongs to the name
  // A placement lengthens the event's name instead of becoming a parameter: "top" adds "_top"
  // after the blank. Without one the name stays as it is, blank included.
  if (!placement.empty()) (event += "_") += placement;
  Report(event).LastPlayed().ModeName().Add("action", "tap").Add("source", source).Send();
}

void QorvFireBaseEvents::TapPlayMoreSpecialEvent() {
  Report report("tap_play_more_special_event");
  // The level is the player's last level, sent as text, and the event's name is taken from the
  // same state as that level.
  report.Add("content_name", "specialevents")
      .Add("level", std::to_string(report.now.player.lastLevel))
      .Add("spl_event_name_", SpecialEventName(report.now))
      .Add("action", "tap")
      .Add("source", DisplaySpecialEventsSource)
      .Send();
}

void QorvFireBaseEvents::DisplayFTUESpecialEventSelectScreen(Text source) {
  Report("display_ftue_special_event_select_screen")
      .LastPlayed()
      .Add("status", "unlock")
      .Add("action", "shown")
      .Add("source", source)
      .Send();
}

void QorvFireBaseEvents::DownloadSEBundleEvent(Text action, Text buttonname, Text status) {
  ReportSetOnItsWay("download_bundle_se", action, buttonname, status);
}
// The action arrives as an enum value and is turned into its name first, since the shared helper
// takes text.
void QorvFireBaseEvents::DownloadBFOBundleEvent(GameAction action, Text status, Text buttonname) {
  ReportSetOnItsWay("download_bundle_bfo", engine::NameOf(action), buttonname, status);
}
