/*
 * Reports the use of zoom and full view, together with the mode and what the model wears. The
 * longer zoom overload and the full screen report share AddMode and AddItem, so a change in either
 * helper alters both events.
 */
#include "game/analytics/events/zoom.h"

#include "game/analytics/report.h"
#include "game/analytics/shared_values.h"

using analytics::Report;

namespace {

// The mode's own name; challenges have another key here than everywhere else.
void AddMode(Report& report) {
  if (report.now.level.mode == GameMode::MakeYourDress)
    report.Add("myd_event_name", QorvFireBaseEvents::GetMYDEventName());
  if (report.now.level.mode == GameMode::SpecialChallenge)
    report.Add("ffo_event_name", SpecialChallengeName(report.now));
  report.SpecialEventNameInMode();
}

// What the model wears in the category that is chosen in the side panel.
void AddItem(Report& report) {
  const auto& now = report.now;
  // The AI panel has no worn item to look up: its look is the item, "none" if empty, and no
  // item_type is added.
  if (now.level.ai && now.styling.aiPanel) {
    report.Add("item_name", now.styling.aiLook.empty() ? "none" : now.styling.aiLook)
        .Add("category", "ai_canvas");
    return;
  }
  // Nothing worn in this category gives "none" for both item and tag.
  auto worn = analytics::Ask().worn(now.level.canvas);
  report.Add("item_name", worn ? worn->item : "none")
      .Add("item_type", worn ? worn->tag : "none")
      .Add("category", now.level.canvas);
}

}  // namespace

// Sends the same event as the overload with a source, but with the canvas as category and no item.
void QorvFireBaseEvents::LogZoomFeatureAccess(GameAction action) {
  Report report("tap_zoom_button");
  report.ContentName()
      .Level()
      .ModeName()
      .Add("category", report.now.level.canvas)
      .ModelType()
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::LogZoomFeatureAccess(GameAction action, Text source) {
  Report report("tap_zoom_button");
  report.Add("content_name", ChapterName(report.now)).LevelNameGiven();
  AddMode(report);
  report.NewTheme();
  AddItem(report);
  report.Level().Add("source", source).Add("action", action).Send();
}

void QorvFireBaseEvents::LogFullScreenEvent(GameAction action, Text source) {
  Report report("tap_fullscreen");
  report.ContentName().LevelNameGiven();
  AddMode(report);
  report.NewTheme();
  // Full view can also be opened outside styling, and then the item fields are left out.
  if (report.now.open.styling) AddItem(report);
  report.Level().Add("source", source).Add("action", action).Send();
}
