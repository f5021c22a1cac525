/*
 * Sends the reports of a player's first steps: tutorial taps, permission popups, the choice of a
 * chapter and the information shown before a level. Each function builds one Report, chains its
 * fields and ends with Send, keeping no state of its own. Game state comes from the report's now,
 * analytics::Now or analytics::Ask. ResolveLevelStartSource decides which source is reported for a
 * level, and the start reports of level_start_end.cpp use it too.
 */
#include "game/analytics/events/first_steps.h"

#include "game/analytics/context.h"
#include "game/analytics/report.h"

using analytics::Report;

void QorvFireBaseEvents::FTUE_Tap(Text eventName, Text source) {
  Report(eventName).AddGiven("source", source).Add("tap", "tap").Send();
}

void QorvFireBaseEvents::FTUE_AdPermission() { Report("ftue_ad_permission").Add("accept", "accept").Send(); }

void QorvFireBaseEvents::FTUE_ChapterName() { Report("ftue_chapter_name").ChapterName().Send(); }

// The type serves as both key and value, so "accept" is sent as accept=accept.
void QorvFireBaseEvents::GDPR_Popup(Text eventName, Text eventType) {
  Report(eventName).Add(eventType, eventType).Send();
}

// No source is passed on, so the start source noted by the game is reported, or an empty one if
// none was noted.
void QorvFireBaseEvents::FTUE_Level(Text eventId, int level, Text eventName) {
  Report(eventId)
      .Add("level", level)
      .ContentName()
      .ModeName()
      .Add("source", ResolveLevelStartSource({}))
      .ModelType()
      .Add("level_name", eventName)
      .Send();
}

// Unlike the shorter overload, this one also reports the action and the level category, and
// includes the content name only on request.
void QorvFireBaseEvents::FTUE_Level(Text eventId, int level, Text eventName, GameAction action,
                                    bool needContent) {
  Report report(eventId);
  report.Add("level", level);
  if (needContent) report.ContentName();
  report.Add("action", action)
      .LevelCategoryIfAny()
      .ModeName()
      .Add("source", ResolveLevelStartSource({}))
      .ModelType()
      .Add("level_name", eventName)
      .Send();
}

void QorvFireBaseEvents::LogChapterSelect(GameAction action, Text state, Text itemName, Text source) {
  Report("select_content")
      .ContentName()
      .Level()
      .ModeName()
      .Add("action", action)
      .AddGiven("source", source)
      .Add("state", state)
      .Add("item_name", itemName)
      .Send();
}

// An empty source, or one equal to FeaturedEventCarouselSource, gives way to the noted start
// source. If nothing was noted, the argument is returned as it came, so the carousel's name can
// still be reported. With "home" noted, an empty source gives "home", while "map" stays "map".
std::string QorvFireBaseEvents::ResolveLevelStartSource(Text source) {
  const std::string start = analytics::Now().level.startSource;
  const bool isGiven = !source.empty() && source != FeaturedEventCarouselSource;
  return isGiven || start.empty() ? std::string(source) : start;
}

void QorvFireBaseEvents::DisplayLevelInfoPopup(Text action, Text buttonName, Text source) {
  Report report("display_level_info_popup");
  report.ContentName().Level().ModeName();
  const auto& now = report.now;
  // A special event takes its level name from the report, and its category only once the event
  // data is ready. Other modes look up the title of the selected level; without one, both fields
  // are left out.
  if (now.level.mode == GameMode::SpecialEvents) {
    report.LevelName();
    if (now.specialEvent.ready) report.Add("level_category", now.specialEvent.levelType);
  } else if (auto title = analytics::Ask().title(now.level.mode, now.level.selected)) {
    report.Add("level_name", title->name).Add("level_category", title->theme);
  }
  report.Add("action", action)
      .AddGiven("button_name", buttonName)
      .ModelType()
      .Add("source", ResolveLevelStartSource(source))
      .Send();
}

void QorvFireBaseEvents::OnTrousseauPopup(Text action) {
  Report("trousseau_popup").ChapterName().Level().ModeName().ModelType().Add("action", action).Send();
}

void QorvFireBaseEvents::Tutorial(int number, Text action) {
  Report("tutorial").Add("tutorial_no", number).Add("tutorial_action", action).Send();
}

void QorvFireBaseEvents::DisplayThemeEndText(Text theme, Text title) {
  Report report("display_theme_endtext");
  report.ChapterName()
      .Level()
      .ModeName()
      .Add("theme_name", theme)
      .Add("theme_text", title)
      .ModelType()
      .Add("language", report.now.player.language)
      .Send();
}
