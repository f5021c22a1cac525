/*
 * Builds styling-screen events by chaining fields onto a Report and sending it once at the end.
 * Three helpers hold what groups of events share: ReductionTray and Stylist hand back an unsent
 * Report that the caller completes and must send, while Selection sends its own. The two currency
 * trays also pass their Report through AddReduction, which reads the locked item and the video
 * count from report.now. ShortItemName and GetShortItemNames stand apart: they work on strings and
 * send nothing.
 */
#include "game/analytics/events/styling_extras.h"

#include "engine/core/text.h"
#include "game/analytics/locked_items.h"

using analytics::Report;

namespace {

// What videos have done to the price of the offered item.
void AddReduction(Report& report, std::string_view currencyType) {
  const auto& now = report.now;
  // With no locked item on offer the tray event still goes out, just without the price, video and
  // item_type fields.
  if (!now.styling.locked) return;
  const analytics::LockedItem& item = *now.styling.locked;
  // A discount price for this video count wins when there is one; PriceNow is the fallback, though
  // value_or has it worked out in both cases. For an item priced 100 with a discount price of 60,
  // the event carries 100 as the total and 60 as the count.
  const int price = analytics::Ask().discountPrice(now.styling.videos).value_or(PriceNow(now, item));
  // Only the exact text "Coin" selects the coin keys; any other spelling is reported as diamonds.
  const bool coins = currencyType == "Coin";
  report.Add(coins ? "count_total_coins" : "count_total_diamonds", item.price)
      .Add(coins ? "count_coins" : "count_diamonds", price)
      .Add("count_total_video", VideosFor(item))
      .Add("count_video", now.styling.videos)
      .Add("item_type", now.styling.itemType);
}

// Returns the Report unsent, because the callers still add the button, the currency, the price
// fields and the source before Send.
Report ReductionTray(std::string_view event, GameAction action, std::string_view level,
                     std::string_view item) {
  Report report(event);
  report.ContentName()
      .Level()
      .ModelType()
      .ModeNameByManager()
      .NewTheme()
      .Add("level_name", level)
      .Add("item_name", item)
      .Add("action", action);
  return report;
}

// Shared body of four selection events that differ in the event name alone, so a field added here
// reaches all four.
void Selection(std::string_view event, std::string_view action, std::string_view button,
               std::string_view source) {
  Report(event)
      .ContentName()
      .Level()
      .Add("action", action)
      .Add("button_name", button)
      .ModeName()
      .Add("source", source)
      .Send();
}

// An event about a ready-made look.
Report Stylist(std::string_view event, std::string_view look) {
  Report report(event);
  report.ContentName().Level().ModeName().AddGiven("item_name", look);
  return report;
}

}  // namespace

void QorvFireBaseEvents::LogSufficientCurrencyRVDDisplay(GameAction action, GameScreen source,
                                                         Text currencyType, Text eventTitle, Text, Text,
                                                         Text itemName, Text buttonName) {
  Report report = ReductionTray("sufficient_currency_rvd_tray", action, eventTitle, itemName);
  report.AddGiven("button_name", buttonName).Add("currency_type", currencyType);
  // Works on the same Report, so the price fields join this event instead of making one of their
  // own. It has to come before Send.
  AddReduction(report, currencyType);
  report.Add("source", source).Send();
}

// Same fields as the sufficient tray; the event name tells the two apart.
void QorvFireBaseEvents::LogInSufficientCurrencyRVDDisplay(GameAction action, GameScreen source,
                                                           Text currencyType, Text eventTitle, Text, Text,
                                                           Text itemName, Text buttonName) {
  Report report = ReductionTray("insufficient_currency_rvd_tray", action, eventTitle, itemName);
  report.Add("currency_type", currencyType).AddGiven("button_name", buttonName);
  AddReduction(report, currencyType);
  report.Add("source", source).Send();
}

void QorvFireBaseEvents::TriggerIngameGetButton(Text item_type, Text item_category, Text item_name) {
  Report("get_button")
      .ContentName()
      .LevelName()
      .Level()
      .ModeName()
      .Add("item_type", item_type)
      .Add("item_category", item_category)
      .Add("item_name", item_name)
      .Send();
}

void QorvFireBaseEvents::LogCompanionSelectionScreen(Text action, Text button_name, Text source, Text) {
  Selection("companion_selection_screen", action, button_name, source);
}
void QorvFireBaseEvents::LogfiltersSelectionScreen(Text action, Text button_name, Text source) {
  Selection("filters_selection_screen", action, button_name, source);
}
void QorvFireBaseEvents::LogMusicSelectionScreen(Text action, Text button_name, Text source, Text) {
  Selection("music_selection_screen", action, button_name, source);
}
void QorvFireBaseEvents::Log_ftue_mentor_style_score(Text action, Text button_name, Text source) {
  Selection("ftue_mentor_style_score", action, button_name, source);
}

void QorvFireBaseEvents::Log_mentor_progress_bar(int score, Text currentExpresssion, Text source) {
  Report("mentor_progress_bar")
      .ContentName()
      .Level()
      .Add("score", score)
      .Add("expression", currentExpresssion)
      .ModeName()
      .Add("current_screen", source)
      .Send();
}

void QorvFireBaseEvents::LogUnlockItemForAILooks(Text item_name, int diamondcount) {
  Report("unlock_item")
      .ContentName()
      .Level()
      .ModeName()
      .Add("item_category", "ai_looks")
      .Add("item_name", item_name)
      .Add("item_type", "ai_looks")
      .Add("count_diamonds", diamondcount)
      .Add("count_diamonds", diamondcount)
      .Add("source", "assets_tray_diamonds_ai")
      .Send();
}

// This tray reports item_type as combination, whereas the three other events of category
// ai_stylist use ai_stylist_combination. A report that filters by type has to know both.
void QorvFireBaseEvents::AIStylistBuyTray(Text itemname, Text action, Text button_name) {
  Stylist("ai_stylist_buy_tray", itemname)
      .Add("item_category", "ai_stylist")
      .Add("item_type", "combination")
      .Add("action", action)
      .Add("button_name", button_name)
      .Send();
}

// Shares the event name with TriggerIngameGetButton; here the category and type are fixed, an
// action is added and LevelName is not.
void QorvFireBaseEvents::AIStylistGetButton(Text itemname) {
  Stylist("get_button", itemname)
      .Add("item_category", "ai_stylist")
      .Add("item_type", "ai_stylist_combination")
      .Add("action", "tap")
      .Send();
}

void QorvFireBaseEvents::AIStylistLooksVideo(Text itemname, Text source, Text buttoname) {
  Stylist("ai_stylist_looks_video", itemname)
      .Add("item_category", "ai_stylist")
      .Add("item_type", "ai_stylist_combination")
      .Add("source", source)
      .AddGiven("button_name", buttoname)
      .Add("action", "tap")
      .Send();
}

// The caller names the action here, unlike AIStylistLooksVideo, where it is a fixed tap.
void QorvFireBaseEvents::AIStylistLooksTray(Text itemname, Text action, Text source) {
  Stylist("ai_stylist_looks_tray", itemname)
      .Add("item_category", "ai_stylist")
      .Add("item_type", "ai_stylist_combination")
      .Add("source", source)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::DisplayFTUEAI(Text action, Text button_name, Text itemname) {
  Stylist("display_ftue_popup_ai", itemname).Add("button_name", button_name).Add("action", action).Send();
}

// The event name is also used by the toasts of the styling level and screen, which send other
// fields with it.
void QorvFireBaseEvents::DisplayToastPopupAI(Text action, Text toast_message, Text itemname) {
  Stylist("display_toast_popup", itemname).Add("toast_message", toast_message).Add("action", action).Send();
}

std::string QorvFireBaseEvents::ShortItemName(Text itemName, int length) {
  const auto parts = engine::Split(itemName, '_');
  // A negative length becomes a huge unsigned number, so the first part is never longer than it
  // and the name comes back whole.
  const auto longest = static_cast<std::size_t>(length);
  // Fewer than two parts, or a first part already within the limit, returns the name as it is:
  // "hat_12" with 3 stays "hat_12". The check on the count also keeps parts[1] valid below.
  if (parts.size() < 2 || parts[0].size() <= longest) return std::string(itemName);
  // Just the first two parts are joined: "accessory_red_12" with 3 gives "acc_red".
  return parts[0].substr(0, longest) + "_" + parts[1];
}

std::vector<std::string> QorvFireBaseEvents::GetShortItemNames(const std::vector<std::string>& itemNames) {
  std::vector<std::string> names;
  for (const auto& name : itemNames) names.push_back(ShortItemName(name, 3));
  return names;
}
