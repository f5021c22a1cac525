/*
 * Sends events for the panels, popups, toasts and unlocks of the styling screen, each built by
 * chaining fields onto a Report and finished by one Send. PanelPopup and HelpToast hold the fields
 * that a pair of events shares, so a change there reaches both callers. The toasts all go out as
 * display_toast_popup, and their popup or toast_message field tells them apart. The two video
 * unlock reports choose between an attempt and a finished unlock by a flag.
 */
#include "game/analytics/events/styling_screen.h"

#include "game/analytics/report.h"

using analytics::Report;

namespace {

// Both canvas shift popups pass their arguments through unchanged; the event name is the one
// difference between them.
void PanelPopup(std::string_view event, GameScreen source, std::string_view button, GameAction action) {
  Report(event)
      .Add("source", source)
      .ContentName()
      .ModeName()
      .Level()
      .AddGiven("button_name", button)
      .Add("action", action)
      .Send();
}

// The message is a fixed English text that identifies the toast in the reports, so rewording it at
// a caller starts a new value there.
void HelpToast(std::string_view action, std::string_view message) {
  Report("display_toast_popup")
      .ContentName()
      .Level()
      .Add("action", action)
      .ModeName()
      .Add("toast_message", message)
      .Send();
}

}  // namespace

void QorvFireBaseEvents::OpenSettings(Text source, Text action) {
  Report("open_setting")
      .Add("source", source)
      .ContentName()
      .ModeName()
      .Level()
      .ModelType()
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::TriggerTapArrowGameplay(GameScreen source, GameAction action) {
  Report("tap_arrow_gameplay")
      .Add("source", source)
      .ContentName()
      .ModeName()
      .Level()
      .CanvasPanel()
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::DisplayFTUECanvasShiftPopup(GameScreen source, Text buttonName, GameAction action) {
  PanelPopup("display_ftue_canvas_shift_popup", source, buttonName, action);
}
void QorvFireBaseEvents::DisplayCanvasShiftPopup(GameScreen source, Text buttonName, GameAction action) {
  PanelPopup("display_canvas_shift_popup", source, buttonName, action);
}

// The flag is sent as the words on and off, the same form DisplayStyleScore uses under the key
// dynamic_status.
void QorvFireBaseEvents::ClearButtonStatus(Text item_category, Text item_name, Text item_type,
                                           bool dynamic_status) {
  Report("tap_clear")
      .ContentName()
      .Level()
      .ModeName()
      .Add("item_category", item_category)
      .Add("item_type", item_type)
      .Add("dynamic_status", dynamic_status ? "on" : "off")
      .ModelType()
      .Add("item_name", item_name)
      .Send();
}

void QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup(Text action, Text buttonname, Text popup) {
  Report("display_toast_popup")
      .ContentName()
      .Level()
      .Add("action", action)
      .ModeName()
      .Add("button_name", buttonname)
      .Add("popup", popup)
      .Send();
}

void QorvFireBaseEvents::DisplayToastMessageCompanion(Text action) {
  HelpToast(action, "select companion your choice");
}
void QorvFireBaseEvents::DisplayToastMessageFilter(Text action) {
  HelpToast(action, "select filter of your choice");
}

void QorvFireBaseEvents::TapClosetItem(Text action, Text itemCategory, Text itemType, Text itemName) {
  Report("tap_closet_item")
      .Level()
      .ContentName()
      .Add("action", action)
      .Add("item_category", itemCategory)
      .Add("item_type", itemType)
      .Add("item_name", itemName)
      .Send();
}

void QorvFireBaseEvents::DisplayFTUEAssetsCongratsPopup(Text action) {
  // Has a name because the item and its category come from report.now. The event describes the
  // item held in the styling state at the time of the call, so that state has to be set before it.
  Report report("display_ftue_assets_congrats_popup");
  report.Level()
      .ContentName()
      .Add("action", action)
      .Add("item_name", report.now.styling.item)
      .Add("item_category", report.now.styling.category)
      .Add("item_type", "locked")
      .Send();
}

void QorvFireBaseEvents::TapViewLook(Text button_name) {
  Report("tap_view_look")
      .ContentName()
      .Level()
      .ModeName()
      .Add("action", "tap")
      .Add("button_name", button_name)
      .Send();
}

// isAttempt changes the event name and nothing else, so attempts and unlocks can be set against
// each other field by field. One call reports one video.
void QorvFireBaseEvents::LogFreeRelevantUnlockItem(Text type, Text item_name, bool isAttempt) {
  Report(isAttempt ? "unlock_item_attempt" : "unlock_item")
      .ContentName()
      .Level()
      .LevelId()
      .LevelName()
      .ModeName()
      .Add("action", "video")
      .Add("count_video", 1)
      .Add("item_type", "relevant_free")
      .Add("type", type)
      .Add("item_name", item_name)
      .Send();
}

// The text goes under popup, where HelpToast uses toast_message, so a search of the toasts by one
// key misses the others.
void QorvFireBaseEvents::DisplayToastRudeDiza(Text action, Text source) {
  Report("display_toast_popup")
      .ContentName()
      .Level()
      .Add("action", action)
      .Add("source", source)
      .ModeName()
      .Add("popup", "tap anywhere to start the timer")
      .Send();
}

// One function serves two moments. Without a button name it sends shown; with one, say "retry", it
// sends tap and that name.
void QorvFireBaseEvents::Display_Times_up_popup(Text buttonName) {
  Report("times_up_popup")
      .ContentName()
      .Level()
      .Add("action", buttonName.empty() ? "shown" : "tap")
      .AddGiven("button_name", buttonName)
      .ModeName()
      .Add("popup", "times_up_popup")
      .Send();
}

// Uses the same two event names as LogFreeRelevantUnlockItem, but the mode comes from
// ModeNameByManager and VideoAction stands where that one adds a fixed action and count. The
// placement goes out as type.
void QorvFireBaseEvents::WatchVideoRudeDiza(bool isAttempt, Text placement) {
  Report(isAttempt ? "unlock_item_attempt" : "unlock_item")
      .ContentName()
      .Level()
      .LevelId()
      .ModeNameByManager()
      .VideoAction()
      .Add("type", placement)
      .Send();
}
