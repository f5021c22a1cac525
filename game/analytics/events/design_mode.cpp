/*
 * Reports what happens in design mode, where the player makes a dress of their own. The public
 * functions get their Report from Design, directly or through a helper, so that these events share
 * one content name. TapHandle, Confirmation and FinishedDesign each serve a group of events that
 * differ only in their names, and also send the report. Some events take their level from the
 * design's order or from the selected level instead of calling Level, so the source of that number
 * has to be checked for each event.
 */
#include "game/analytics/events/design_mode.h"

#include "game/analytics/context.h"
#include "game/analytics/mini_game_reports.h"
#include "game/analytics/report.h"

using analytics::Report;

namespace {

// Sets the content name to a fixed text, where other events call ContentName. The report comes
// back unsent, so callers go on adding and then send it.
Report Design(std::string_view event) {
  Report report(event);
  report.Add("content_name", "make_your_dress");
  return report;
}

// The item's name is made from its category and number: "shoes" and 12 become "shoes_12".
void TapHandle(std::string_view event, std::string_view category, int item) {
  Design(event)
      .Level()
      .Add("item_category", category)
      .Add("item_name", std::string(category) + "_" + std::to_string(item))
      .Send();
}

void Confirmation(std::string_view event, std::string_view action, std::string_view button) {
  Design(event).Level().AddGiven("button_name", button).Add("action", action).Send();
}

void FinishedDesign(std::string_view event, const analytics::NamedTexts& pieces) {
  // An empty design sends no event at all, so callers need not check for it.
  if (pieces.empty()) return;
  Report report = Design(event);
  // Each category becomes a parameter of its own, with its joined item numbers as the value:
  // "shoes" with "3,7" is one parameter, not two.
  for (const auto& [category, items] : pieces) report.Add(category, items);
  report.Add("skintone", report.now.design.skintone).Level().Send();
}

}  // namespace

void QorvFireBaseEvents::display_ftue_popup_myd(Text source, Text action, Text buttonName) {
  Report report = Design("display_ftue_popup_myd");
  report.Add("source", source)
      .AddGiven("button_name", buttonName)
      .Add("level", report.now.design.order)
      .Add("action", action)
      .Send();
}

// The event is called "tip_level_info", unlike the function. Its level is the selected one,
// whereas the tutorial popup above reports the design's order.
void QorvFireBaseEvents::display_instruction_popup_myd(Text source, Text action, Text buttonName) {
  Report report = Design("tip_level_info");
  report.Add("source", source)
      .AddGiven("button_name", buttonName)
      .Add("level", report.now.level.selected)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::myd_screen(Text currentScreen, Text skintone, Text action, Text buttonName) {
  // The state is fetched before any report exists, because the order decides which event name the
  // report is made with.
  const analytics::State now = analytics::Now();
  const int order = now.design.order;
  // An order of 0 or less counts as the tutorial; from 1 on the ordinary event is sent. For the
  // source, an open result screen wins over styling, and MYD_Source is used when neither is open,
  // so it must be set by then.
  Design(order < 1 ? "myd_screen_ftue" : "myd_screen")
      .Add("source", now.open.result    ? "end_screen"
                     : now.open.styling ? "ingame"
                                        : Text(MYD_Source))
      .Add("skintone", skintone)
      .Add("current_screen", currentScreen)
      .AddGiven("button_name", buttonName)
      .Add("level", order)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::MYD_DisplayToastPopup(Text action, Text popupType, Text source) {
  Design(Events::DISPLAY_TOAST_POPUP_MYD)
      .Level()
      .Add("action", action)
      .Add("source", source)
      .Add("popup_type", popupType)
      .Send();
}

// The four handle events differ only in their names; TapHandle builds and sends them.
void QorvFireBaseEvents::DeleteItem(Text item_category, int item) {
  TapHandle("myd_delete_item", item_category, item);
}
void QorvFireBaseEvents::RotateItem(Text item_category, int item) {
  TapHandle("myd_rotate_item", item_category, item);
}
void QorvFireBaseEvents::ScaleItem(Text item_category, int item) {
  TapHandle("myd_scale_item", item_category, item);
}
void QorvFireBaseEvents::MoveItem(Text item_category, int item) {
  TapHandle("myd_move_item", item_category, item);
}

void QorvFireBaseEvents::undo_item_popup(Text action, Text buttonName) {
  Confirmation("undo_item_popup", action, buttonName);
}
void QorvFireBaseEvents::myd_Quit_Popup(Text action, Text buttonName) {
  Confirmation("myd_quit_popup", action, buttonName);
}

// The order goes up by one for the report, so an order of 4 is sent as level 5. The events above
// that report the order send it unchanged.
void QorvFireBaseEvents::LogMydCreateSelectContent(Text source, Text state) {
  Report report = Design("select_content");
  report.Add("level", report.now.design.order + 1)
      .Add("action", "tap")
      .Add("source", source)
      .Add("state", state)
      .Add("item_name", "Myd_Create")
      .Send();
}

void QorvFireBaseEvents::Select_Content() {
  // The home entry stands in when no entry source has been set. Both branches have to be of one
  // type, hence the conversion to Text. The state passed on is fixed to "unlocked".
  LogMydCreateSelectContent(MYDCreateEntrySource.empty() ? "Myd_Create_home" : Text(MYDCreateEntrySource),
                            "unlocked");
}

void QorvFireBaseEvents::MYDPattern(Text item_category, Text item_name, Text item_pattern, int count) {
  Design("myd_pattern")
      .Level()
      .Add("item_category", item_category)
      .Add("item_pattern", item_pattern)
      .Add("count", count)
      .Add("item_name", item_name)
      .Send();
}

// Free and other pieces go out as separate events with the same structure; FinishedDesign sends
// either one, or nothing when there are no pieces.
void QorvFireBaseEvents::apply_free_assets_myd(const analytics::NamedTexts& keyValuePairs) {
  FinishedDesign("apply_free_assets_myd", keyValuePairs);
}
void QorvFireBaseEvents::apply_assets_myd(const analytics::NamedTexts& keyValuePairs) {
  FinishedDesign("apply_assets_myd", keyValuePairs);
}

void QorvFireBaseEvents::tap_myd_free(Text item_category, Text item_name) {
  Design("tap_myd_free").Level().Add("item_category", item_category).Add("item_name", item_name).Send();
}
