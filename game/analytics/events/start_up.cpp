/*
 * Reports start-up and account events: network, consent, sign-in, restored progress and
 * promotions. Most functions only build and send one Report. TriggerInternetConnected also changes
 * shared state: EventforNetConnected remembers the last network reading, and the preloader scene
 * resets the game mode. It has to be called again and again, because a return of the network is
 * noticed only by comparing two readings.
 */
#include "game/analytics/events/start_up.h"

#include "engine/device/device.h"
#include "game/analytics/context.h"
#include "game/analytics/report.h"
#include "game/foundation/strings.h"

using analytics::Report;

void QorvFireBaseEvents::TriggerInternetConnected(Text scene) {
  // Read once, so that the test and the stored value agree even if the network changes in between.
  const bool online = engine::Device::IsOnline();
  // Fires only on the step from offline to online: after an offline reading, two online readings
  // in a row send one event, at the first.
  if (online && !EventforNetConnected) Report("internet_on").ContentName().Level().Send();
  // Stored when offline too; without that, a later return would go unreported.
  EventforNetConnected = online;
  if (scene == Strings::SCENE_PRELOADER) analytics::Ask().setMode(GameMode::NONE);
}

void QorvFireBaseEvents::Display_No_Internet_Start(Text source, Text action, int status, Text buttonName) {
  Report report("display_no_internet");
  const auto& tuning = report.now.tuning;
  // Only an installed version lower than the current one counts as Updated; an equal one counts as
  // New.
  report.Add("source", source)
      .Add("status", status)
      .Add("user", tuning.installedVersion < tuning.version ? "Updated" : "New")
      .ModeName()
      .AddGiven("buttonName", buttonName)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::GoogleCMPNativePopup(bool newUser) {
  Report report("cmp_flag");
  // The consent is read from the state, so the player's answer must be stored there before this
  // call.
  report.SessionCount("session_count")
      .Add("user_type", newUser ? "new" : "updated")
      .Add("status", report.now.player.consents ? "yes" : "no")
      .Send();
}

void QorvFireBaseEvents::GoogleCMPPleaseWaitPopup(Text action) {
  // A button is named only for a tap; other actions pass an empty name.
  Report("please_wait_popup")
      .AddGiven("button_name", action == "tap" ? "close" : "")
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::LogNativePNS(GameAction action) {
  Report("display_native_pns_permission").ModeName().Add("action", action).Send();
}

void QorvFireBaseEvents::SignInPopupEvent(Text action, Text buttonname, Text usertype) {
  Report report("sign_in_popup");
  // The caller's usertype counts only for a returned player; otherwise it is replaced by "new".
  report.Add("action", action)
      .Add("platform", "android")
      .Add("button_name", buttonname)
      .Add("user_type", report.now.player.returned ? usertype : "new")
      .SessionCount("session_count")
      .Send();
}

void QorvFireBaseEvents::ProgressFoundEvent(Text action, Text buttonname, int levelsplayed, Text source) {
  Report report("progress_found_popup");
  report.Add("action", action).Add("platform", "android");
  // The if covers the whole chain of three fields, so a popup that is merely shown sends no
  // balances or level count. The source and button follow in either case.
  if (action != "shown")
    report.Add("diamond_balance", report.now.player.diamonds)
        .Add("coin_balance", report.now.player.coins)
        .Add("levels_played", levelsplayed);
  report.Add("source", source).Add("button_name", buttonname).Send();
}

void QorvFireBaseEvents::ProgressRestoredEvent(Text action, Text buttonname, Text restoretype, Text source) {
  Report("progress_restore_popup")
      .Add("action", action)
      .Add("button_name", buttonname)
      .Add("restore_type", restoretype)
      .ContentName()
      .Add("source", source)
      .Level()
      .Send();
}

void QorvFireBaseEvents::SignInEvent(Text status) {
  Report("sign_in").Add("platform", "google").Add("status", status).SessionCount("session").Send();
}

void QorvFireBaseEvents::DisplayMoreGames(GameAction action, Text buttonName,
                                          const std::vector<std::string>& campaign, Text source) {
  Report report("display_more_games");
  report.ContentName().ModeName().NewTheme().Level().Add("action", action).AddGiven("buttonName", buttonName);
  // Keys count from 1: two campaigns give campaign1 and campaign2, and an empty list adds none.
  for (std::size_t i = 0; i < campaign.size(); ++i)
    report.Add("campaign" + std::to_string(i + 1), campaign[i]);
  report.Add("source", source).Add("internet", engine::Device::IsOnline() ? 1 : 0).Send();
}

void QorvFireBaseEvents::DisplayPromotions(Text action, Text campaign, Text source) {
  Report("display_promotions")
      .Add("action", action)
      .Add("campaign_type", "vaze")
      .Add("campaign", campaign)
      .ContentName()
      .ModeName()
      .NewTheme()
      .Level()
      .Add("source", source)
      .LevelName()
      .Send();
}

void QorvFireBaseEvents::TapPromotions(GameAction action, Text campaign, Text source) {
  // Uses SpecialEventNameInMode where DisplayPromotions uses ModeName, so the two chains are not
  // interchangeable.
  Report("tap_promotions")
      .ContentName()
      .Level()
      .SpecialEventNameInMode()
      .Add("source", source)
      .Add("action", action)
      .Add("campaign", campaign)
      .Add("campaign_type", "moregames")
      .Send();
}
