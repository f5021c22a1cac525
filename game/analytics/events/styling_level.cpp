/*
 * Sends the events of a styling level, from its start through the score to the restyle, pause and
 * quit reports. An event is built by chaining fields onto a fresh Report and ends with Send; where
 * a field depends on the mode or the tuning, the Report is kept in a variable so that report.now
 * can be read on the way. Two functions change shared state besides reporting: CompareScreenEvent
 * clears IsTimeOverForMultiplayer, and AbondenLevel raises the call counter.
 */
#include "game/analytics/events/styling_level.h"

#include <array>
#include <cmath>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/analytics/context.h"
#include "game/analytics/report.h"

using analytics::Report;

namespace {

// Both tracking popups send the same fields, so the event name alone separates the custom one from
// the native one.
void TrackingQuestion(std::string_view event, std::string_view action, std::string_view button, int sessions,
                      std::string_view source) {
  Report(event)
      .Add("action", action)
      .AddGiven("button_name", button)
      .ContentName()
      .Level()
      .Add("session_count", sessions)
      .Add("source", source)
      .Send();
}

}  // namespace

// The source itself is not sent. It decides the button name, which is lets_cool for "start" and
// empty for any other source.
void QorvFireBaseEvents::TipLevelInfo(Text action, Text source) {
  Report("tip_level_info")
      .ContentName()
      .ChapterName()
      .ModeName()
      .LevelName()
      .Add("action", action)
      .AddGiven("button_name", source == "start" ? "lets_cool" : "")
      .ModelType()
      .Level()
      .Send();
}

void QorvFireBaseEvents::LevelStart(GameMode gameMode, int level) {
  // Reports one case and drops the rest: single player at level 4. The number is part of the event
  // name as well, so the two have to change together.
  if (gameMode != GameMode::SinglePlayer || level != 4) return;
  Report("start_level_4").ContentName().Add("chapter_name", SINGLEPLAYER_NAME).Send();
}

void QorvFireBaseEvents::Preview() {
  Report report("preview");
  report.ContentName().ChapterName().LevelName();
  // The mode is read from report.now partway through, which is why the Report has a name here and
  // is not one long chain. Only multiplayer adds GetTime.
  if (report.now.level.mode == GameMode::Multiplayer) report.GetTime();
  report.TimeSpent().ModeName().ModelType().Level().Send();
}

void QorvFireBaseEvents::CompareScreenEvent() {
  Report report("compare_screen");
  report.ContentName().ChapterName().LevelName();
  if (report.now.level.mode == GameMode::Multiplayer) report.GetTime();
  // Cleared in every mode, not just multiplayer, and after GetTime has been added; Preview leaves
  // the flag alone.
  IsTimeOverForMultiplayer = false;
  report.TimeSpent().ModeName().Level().Send();
}

void QorvFireBaseEvents::IncorrectItemPopupSeen(Text assetId) {
  Report("incorrect_item_Popup_seen").Level().SeasonalTag().Add("assest_id", assetId).Send();
}

void QorvFireBaseEvents::IncorrectItemPopupAction(bool action, Text assetID) {
  Report("incorrect_item_Popup_action")
      .Add("action", action ? "yes" : "no")
      .Level()
      .Add("assest_id", assetID)
      .Send();
}

void QorvFireBaseEvents::IngameButton(MyGame::Category category) {
  using enum MyGame::Category;
  // Three categories count as makeup and BG has its own word. Any other category, a newly added
  // one included, is reported as trousseau.
  const bool makeup = category == Eyes || category == Lips || category == Face;
  Report("ingame_buttons")
      .Add("tap", makeup           ? "makeup"
                  : category == BG ? "bg"
                                   : "trousseau")
      .ContentName()
      .ModeName()
      .SeasonalTag()
      .Level()
      .Send();
}

// Sends the caller's word unchanged, under the same event name as the category overload.
void QorvFireBaseEvents::IngameButton(Text tapType) {
  Report("ingame_buttons").ContentName().Level().ModeName().SeasonalTag().Add("tap", tapType).Send();
}

void QorvFireBaseEvents::Restyle(Text assests) {
  Report("restyle_se").Level().Add("assest_id", assests).TimeSpent().LevelName().Send();
}

void QorvFireBaseEvents::InitialRestyle(GameMode gameMode, Text assets) {
  // Indexed by the numeric value of GameMode, so the order here has to follow the enum. A mode
  // past the fifth, or a negative one, which turns into a huge index, takes the first name instead
  // of reading outside the array.
  static constexpr std::array<Text, 5> events = {"tap_restyle_ingame_sp", "tap_restyle_ingame_mp",
                                                 "tap_restyle_ingame_se", "tap_restyle_ingame_bfo",
                                                 "tap_restyle_ingame_myd"};
  const auto mode = static_cast<std::size_t>(gameMode);
  Report(mode < events.size() ? events[mode] : events[0])
      .Level()
      .Add("assest_id", assets)
      .TimeSpent()
      .ModeName()
      .LevelName()
      .Send();
}

void QorvFireBaseEvents::InCompleteMandatoryItem(Text selectedItem, Text unselectedItem) {
  Report("display_items_mandatory_popup")
      .ContentName()
      .Level()
      .ModeName()
      .LevelCategory()
      .Add("selected", selectedItem)
      .Add("unselected", unselectedItem)
      .Add("action", "shown")
      .Send();
}

// letStyle sets two fields together: true gives a tap with the button "let's style", false gives
// shown with an empty button name.
void QorvFireBaseEvents::DisplayToastPopup(Text unselectedCanvas, bool letStyle, Text itemcategory) {
  Report("display_toast_popup")
      .ContentName()
      .Level()
      .ModeName()
      .LevelCategory()
      .Add("action", letStyle ? "tap" : "shown")
      .AddGiven("button_name", letStyle ? "let's style" : "")
      .AddGiven("item_category", engine::Lower(itemcategory))
      .Add("unselected", unselectedCanvas)
      .Send();
}

// Same event as DisplayToastPopup, marked by the text undo. The category goes out as given,
// without the change to lower case made there, so callers have to pass it in the form the reports
// expect.
void QorvFireBaseEvents::DisplayToastPopup_Undo(Text unselectedCanvas, Text action, Text itemcategory) {
  Report("display_toast_popup")
      .ContentName()
      .Level()
      .ModeName()
      .LevelCategory()
      .Add("action", action)
      .Add("text", "undo")
      .AddGiven("item_category", itemcategory)
      .Add("unselected", unselectedCanvas)
      .Send();
}

void QorvFireBaseEvents::LogHomeScreen(Text source) {
  Report("tap_screen_button")
      .Add("action", "select_level")
      .Add("source", source)
      .ContentName()
      .Level()
      .LevelName()
      .Send();
}

void QorvFireBaseEvents::DisplayStyleScore(Text action, const analytics::NamedNumbers& scoreBoard,
                                           Text buttonTap, int itemCount, bool ShowTimeSpent) {
  // In tenths of a star, halves to even.
  // Between 8 and 9 stars the face is sad too: the reports know it that way.
  const long tenths = std::lrint(analytics::Ask().lookScore());
  // Rounding comes before the comparison and so decides the edges: 89.5 becomes 90 and gives
  // happy, 80.5 becomes 80 and gives neutral, while 59 gives sad.
  Text expression = tenths >= 90 ? "happy" : tenths >= 60 && tenths <= 80 ? "neutral" : "sad";

  Report report("display_style_score");
  report.ContentName()
      .Level()
      .ModeName()
      .LevelCategory()
      .Add("action", action)
      .Add("total_asset_count", itemCount)
      .Add("expression", expression)
      .Add("dynamic_status", report.now.tuning.scoreInCard ? "on" : "off");
  std::vector<std::string> selected, unselected;
  // Each category becomes a key of its own and also lands in one of two lists, split at a score of
  // 1. A board with dress 2 and shoes 0 adds dress=2 and shoes=0, then lists dress as selected and
  // shoes as unselected. Category names share the event's keys with action, expression and the
  // rest, so they have to stay distinct from those.
  for (const auto& [category, score] : scoreBoard) {
    report.Add(category, score);
    (score < 1 ? unselected : selected).push_back(category);
  }
  report.AddGiven("selected_category_name", engine::Join(selected, ","))
      .AddGiven("unselected_category_name", engine::Join(unselected, ","));
  if (ShowTimeSpent) report.TimeSpent();
  report.ModelType().Add("button_tap", buttonTap).Send();
}

void QorvFireBaseEvents::LogPauseScreenDisplay(GameAction action, Text buttonName) {
  Report report("display_pause_popup");
  report.ContentName().Level().ModeName().LevelName();
  const GameMode mode = report.now.level.mode;
  // Special events and special challenges go out without the level category; the other modes carry
  // it.
  if (mode != GameMode::SpecialEvents && mode != GameMode::SpecialChallenge) report.LevelCategory();
  report.Add("action", action).Add("button_name", buttonName).ModelType().Send();
}

void QorvFireBaseEvents::AbondenLevel(Text action, Text) {
  // Logs the counter as it stood before this call, then raises it.
  engine::LogInfo("CallTime>{}", call++);
  Report("abondon_level")
      .ContentName()
      .ChapterName()
      .ModeName()
      .LevelName()
      .Level()
      .LevelCategory()
      .Add("action", action)
      .Send();
}

// The canvas name is sent in lower case, so "Dress" and "dress" end up as one category in the
// reports.
void QorvFireBaseEvents::SelectCategory(Text canvasName, Text action) {
  Report("select_category")
      .ContentName()
      .Level()
      .CanvasPanel()
      .ModeName()
      .Add("action", action)
      .ModelType()
      .Add("item_category", engine::Lower(canvasName))
      .Send();
}

void QorvFireBaseEvents::DisplayMentorPopup(Text action, Text source, Text txt) {
  Report report("display_mentor_popup");
  // The expression is fixed as happy, not worked out from the look's score as in
  // DisplayStyleScore.
  report.ContentName().Level().Add("action", action).Add("expression", "happy").Add("text", txt).ModeName();
  // Time fields belong to multiplayer alone; in other modes the event has neither of them.
  if (report.now.level.mode == GameMode::Multiplayer) report.TimeSpent().GetTime();
  report.SeasonalTag().Add("source", source).Send();
}

void QorvFireBaseEvents::LogAttPopupDisplay(Text action, Text buttonName, int sessionCount, Text source) {
  TrackingQuestion("display_att_popup_custom", action, buttonName, sessionCount, source);
}
void QorvFireBaseEvents::LogAttPopupNative(Text action, Text buttonName, int sessionCount, Text source) {
  TrackingQuestion("display_att_popup_native", action, buttonName, sessionCount, source);
}
