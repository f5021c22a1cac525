/*
 * Reports background downloads, common popups, settings, back buttons and the choice of a level.
 * Most functions pass the caller's texts straight into a Report, chain the shared level and mode
 * parameters and call Send. Some derive a value from the game's state instead, such as the open
 * screen, the sound setting or the title of a level. DownloadInBackground is the one that may
 * decide to send nothing.
 */
#include "game/analytics/events/navigation.h"

#include "game/analytics/report.h"
#include "game/analytics/shared_values.h"

using analytics::Report;

// For starts, SinglePlayer reports levels up to 7 and Multiplayer level 1 alone, while the other
// modes report each start.
void QorvFireBaseEvents::DownloadInBackground(int level, GameMode gamemode, bool isStart) {
  using enum GameMode;
  // Only the first levels' starts are of interest; a completion counts when everything is there.
  if (isStart && ((gamemode == SinglePlayer && level >= 8) || (gamemode == Multiplayer && level != 1)))
    return;
  // MakeYourDress is tested first, so its completions are reported without asking whether all
  // content is loaded. In the other modes a completion is dropped while something is still absent.
  if (!isStart && gamemode != MakeYourDress && !analytics::Ask().allContentLoaded()) return;

  Report report("get_asset_bundle");
  const auto& event = report.now.specialEvent;
  // Special events are named by their kind, with frenzy looked at only for treats.
  // SpecialChallenge and NONE match neither branch, so their reports get no content_name; the
  // remaining modes use the name of the mode.
  if (gamemode == SpecialEvents)
    report.Add("content_name", !event.treat   ? "special_events"
                               : event.frenzy ? "zozivud_uruzid"
                                              : "wedding_treats");
  else if (gamemode != SpecialChallenge && gamemode != NONE)
    report.Add("content_name", GameModeEventName(gamemode));
  report.Add("level", level)
      .ModeName()
      .ModelType()
      .Add("action", isStart ? "background_download_start" : "background_download_complete")
      .Send();
}

void QorvFireBaseEvents::DisplayCommonPopup(Text popupType, Text action) {
  Report("display_common_popup")
      .ContentName()
      .Level()
      .ModeName()
      .Add("action", action)
      .Add("popup_condition", popupType)
      .Send();
}

void QorvFireBaseEvents::TriggerDiskSpaceFullEvent(Text action, Text source) {
  Report("display_storage_full_popup")
      .ContentName()
      .Level()
      .ModeName()
      .Add("source", source)
      .Add("action", action)
      .Send();
}

// Any source with "Event" in it is reported as "levelselect", so "SpecialEventList" is folded into
// that value while "home" stays as it is. The search respects case: "event" doesn't match.
void QorvFireBaseEvents::TriggerLoadingScreenEvent(Text source) {
  Report("display_loading_screen")
      .ContentName()
      .Level()
      .Add("source", source.find("Event") != Text::npos ? "levelselect" : source)
      .ModeName()
      .Add("action", "shown")
      .Send();
}

void QorvFireBaseEvents::TriggerBackPopup(Text action) {
  Report("display_back_button_popup")
      .ContentName()
      .Level()
      .Add("action", action)
      .Add("source", "ingame")
      .Send();
}

void QorvFireBaseEvents::TriggerAssetBundleIssue(Text action) {
  Report report("display_assetbundle_issue");
  const auto& open = report.now.open;
  // The order of the tests decides when more than one screen is open: styling wins over the
  // result, the result over home. If none of the three is open, "level_select" is assumed.
  report.ContentName()
      .Level()
      .Add("source", open.styling  ? "ingame"
                     : open.result ? "levelend"
                     : open.home   ? "chapter_select"
                                   : "level_select")
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::DisplayLevelSelect() {
  Report("display_ftue_level_select").Add("action", "shown").Send();
}

void QorvFireBaseEvents::DisplayLanguage(Text action) {
  Report("display_language").Add("action", action).Send();
}

// Only the change_language action is passed on by name; for another action an empty text is handed
// over.
void QorvFireBaseEvents::LogLanguageChange(GameAction action, Text defaultLanguage, Text changedLanguage) {
  Report("language")
      .ContentName()
      .Level()
      .ModeName()
      .AddGiven("action", action == GameAction::change_language ? "change_language" : "")
      .AddGiven("change_language", changedLanguage)
      .Add("default_language", defaultLanguage)
      .Send();
}

// The action next goes out as "continue"; other actions keep their own names.
void QorvFireBaseEvents::LogStoragePermissionRequestAction(GameAction action) {
  Report("display_camera_permission_popup")
      .ContentName()
      .Level()
      .ModeName()
      .ModelType()
      .Add("action", action == GameAction::next ? "continue" : engine::NameOf(action))
      .Send();
}

void QorvFireBaseEvents::LogSettingsAccess(GameScreen source) {
  Report("open_setting")
      .ContentName()
      .Level()
      .Add("action", "shown")
      .ModeName()
      .ModelType()
      .Add("source", source)
      .Send();
}

void QorvFireBaseEvents::TapMusic() {
  Report report("tap_music_gameplay");
  // The action tells the sound setting as the state holds it when the report is made, so calling
  // before or after the switch gives opposite values.
  report.Add("action", report.now.player.sound ? "music_on" : "music_off")
      .ContentName()
      .ModeName()
      .ModelType()
      .Level()
      .Send();
}

void QorvFireBaseEvents::LogAbandonLevelDisplay(GameAction action, GameScreen source, Text buttonName) {
  Report("display_abandon_level_popup")
      .ContentName()
      .Level()
      .ModeName()
      .LevelName()
      .LevelCategory()
      .Add("action", action)
      .Add("button_tap", buttonName)
      .ModelType()
      .Add("source", source)
      .Send();
}

void QorvFireBaseEvents::TriggerLevelSelectBack(Text source) {
  Report("tap_levelselect_back_button")
      .Level()
      .ModeName()
      .Add("action", "tap")
      .ContentName()
      .Add("source", source)
      .Send();
}

void QorvFireBaseEvents::SelectMPSPLevelEvent(Text eventname, int, GameAction action, Text source,
                                              Text state) {
  Report report(eventname);
  const auto& level = report.now.level;
  // The level to look up comes from the state: the versus level in Multiplayer, the selected one
  // in SinglePlayer and a fixed 1 in other modes.
  const int index = level.mode == GameMode::Multiplayer    ? level.versus
                    : level.mode == GameMode::SinglePlayer ? level.selected
                                                           : 1;
  // A title may not be found, so it is tested before use; level_name is then empty and the event
  // still goes out.
  auto title = analytics::Ask().title(level.mode, index);
  report.ContentName()
      .Level()
      .Add("level_name", title ? title->name : "")
      .LevelCategory()
      .Add("source", source)
      .ModelType()
      .Add("action", action)
      .Add("state", state)
      .Send();
}

void QorvFireBaseEvents::LogMultiplayerLevelSelect(GameAction action, int level, Text state) {
  // Levels count from 1 here but titles from 0: level 5 is reported as 5 and looks up title 4. A
  // level below 1 would ask for a negative index.
  auto title = analytics::Ask().title(GameMode::Multiplayer, level - 1);
  Report("select_mp_level")
      .ContentName()
      .Add("level", level)
      .Add("level_name", title ? title->name : "")
      .LevelCategory()
      .Add("action", action)
      .Add("state", state)
      .Send();
}
