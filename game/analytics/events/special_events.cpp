/*
 * Reports special events: their button, lock popup, unlock, milestone reward and super prize. Each
 * function hands its arguments to a Report and sends it within the call, so nothing is kept
 * between calls. Unlocking differs from the rest: it sends two events and fills its item fields
 * with fixed texts.
 */
#include "game/analytics/events/special_events.h"

#include "game/analytics/report.h"

using analytics::Report;

void QorvFireBaseEvents::LogDisplaySpecialEvent(Text state, Text status, Text specialEventName, Text action) {
  Report("display_button_special_event")
      .ContentName()
      .Level()
      .AddGiven("spl_event_name", specialEventName)
      .Add("action", action)
      .Add("status", status)
      .Add("state", state)
      .Send();
}

void QorvFireBaseEvents::LogSpecialEventLockPopup(GameAction action, Text state, Text source, Text buttonName,
                                                  Text specialEventName) {
  Report("display_special_events_popup")
      .ContentName()
      .Level()
      .AddGiven("spl_event_name", specialEventName)
      .Add("source", source)
      .Add("state", state)
      .AddGiven("button_name", buttonName)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::SpecialEventUnlock(Text, Text, Text, Text spentType, int counts, Text currencyType,
                                            bool isOffline) {
  // player refers into the state of this report, so the report must stay alive as long as the
  // reference is used.
  Report unlock("unlock_item");
  const auto& player = unlock.now.player;
  // The name, types and category of the item are the same for every unlock; the action is what
  // tells a background unlock from one by levels.
  unlock.ContentName()
      .Level()
      .LevelId()
      .CanvasPanel()
      .SpecialEventName()
      .Add("item_name", "special_event")
      .Add("type", "special_event")
      .Add("item_type", "special_event_level")
      .Add("item_category", "none")
      .Add("action", isOffline ? "background_unlock_by_sp_levels" : "levels")
      .Add("currency_type", currencyType)
      .Add("item_cost", counts)
      .Add("spent_type", spentType)
      .Add("total_level_count_sp", player.levelsPlayed)
      .Add("total_level_count_mp", player.versusLevelsPlayed)
      .Add("source", "levelend")
      .Send();
  // A separate event without content or level fields, sent after unlock_item whatever isOffline
  // says.
  Report("unlock_chapter_se").Add("action", "shown").Send();
}

void QorvFireBaseEvents::LogDisplaySpecialEventReward(GameAction action, Text buttonName, int coins,
                                                      int diamonds) {
  // The milestone number is read from the tuning at the time of the call, so it must already
  // belong to the reward being shown.
  Report report("display_spl_event_bonus_reward");
  report.ContentName()
      .Level()
      .ModeName()
      .Add("action", action)
      .AddGiven("button_name", buttonName)
      .Currencies(coins, diamonds)
      .Add("milestone_reward_no", report.now.tuning.milestoneReward)
      .Send();
}

void QorvFireBaseEvents::DisplaySuperPrizePopup(GameScreen source, Text buttonName, GameAction action) {
  Report("display_super_prize_popup")
      .Add("source", source)
      .ContentName()
      .ModeName()
      .Level()
      .AddGiven("button_name", buttonName)
      .Add("action", action)
      .Send();
}
