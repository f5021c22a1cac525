/*
 * Collects parameters for one event at a time and hands them to the platform's analytics. The
 * LogFireBaseEvent overloads turn their label into a parameter, LogFireBaseEventV2 passes it
 * through WhenReady, which waits for Firebase, and Gather appends it to the shared listOfParams
 * under currentEvent. Send empties both, triggered by the caller's flag or by the arrival of
 * another event's name. User properties wait for Firebase too but skip the gathering, and
 * spendVirtualCurrency builds its event with a Report.
 */
#include "game/analytics/ga_helper.h"

#include <algorithm>
#include <array>

#include "engine/core/text.h"
#include "engine/device/device.h"
#include "engine/settings/settings.h"
#include "game/analytics/report.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/services/remote_config_manager.h"

namespace {

// These events also say whether the level is played without an opponent.
constexpr std::array<std::string_view, 5> LevelTypeEvents = {"get_ads_status", "start_level", "submit_level",
                                                             "unlock_item_attempt", "unlock_item"};

}  // namespace

void GAHelper::LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction,
                                std::string_view eventLabel, bool sendTrigger) {
  LogFireBaseEventV2(eventCategory, {std::string(eventAction), std::string(eventLabel)}, sendTrigger);
}

void GAHelper::LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction, int eventLabel,
                                bool sendTrigger) {
  // Integers are widened to 64 bits and floats to double, so that numbers stay numbers in the
  // parameter instead of becoming text.
  LogFireBaseEventV2(eventCategory, {std::string(eventAction), std::int64_t{eventLabel}}, sendTrigger);
}

void GAHelper::LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction,
                                float eventLabel, bool sendTrigger) {
  LogFireBaseEventV2(eventCategory, {std::string(eventAction), double{eventLabel}}, sendTrigger);
}

void GAHelper::LogFireBaseEventV2(std::string_view eventCategory, platform::AnalyticsParameter parameter,
                                  bool sendTrigger) {
  // The step may run long after this call returns, so the event name is copied into a string; a
  // captured string_view could point to freed text by then.
  WhenReady([event = std::string(eventCategory), parameter = std::move(parameter), sendTrigger]() mutable {
    Gather(event, std::move(parameter), sendTrigger);
  });
}

bool GAHelper::TEST_DEBUG_EVENTS() { return engine::Settings::GetInt("test_debug_events") == 1; }

void GAHelper::UserProperty(std::string_view name, std::string_view property) {
  WhenReady([name = std::string(name), property = std::string(property)] {
    platform::Analytics().SetUserProperty(name, property);
  });
}

void GAHelper::UserProperty(std::string_view name, int property) {
  // Below this limit the number is dropped, not queued for later. The text overload has no such
  // check.
  if (engine::Device::FreeStorage() < 20) return;
  UserProperty(name, std::to_string(property));
}

void GAHelper::WhenReady(std::function<void()> step) {
  // Runs at once when Firebase is up, otherwise the step is stored until its initialization.
  if (RemoteConfigManager::IsFirebaseInitialized) step();
  else RemoteConfigManager::OnFirebaseInitedAction.Add(std::move(step));
}

void GAHelper::Gather(const std::string& event, platform::AnalyticsParameter parameter, bool send) {
  // A service that fails costs the report, never the player's tap;
  // what was gathered goes out with the next event.
  try {
    // Only one event can be open. If "a" was gathered without the flag and "b" arrives, "a" is
    // sent first, so parameters of two events never mix.
    if (!currentEvent.empty() && currentEvent != event) Send();
    currentEvent = event;
    listOfParams.push_back(std::move(parameter));
    if (send) Send();
  } catch (const std::exception&) {
  }
}

void GAHelper::Send() {
  // A copy, so that level_type is not left in the shared list if sending throws and the parameters
  // are kept.
  auto parameters = listOfParams;
  if (std::ranges::find(LevelTypeEvents, currentEvent) != LevelTypeEvents.end())
    parameters.push_back({"level_type", QorvFireBaseEvents::GetLevelTypeTag()});
  platform::Analytics().SendEvent(currentEvent, parameters);
  // Cleared only after SendEvent has returned; clearing earlier would lose the parameters on an
  // exception.
  listOfParams.clear();
  currentEvent.clear();
}

void GAHelper::spendVirtualCurrency(int amountToUnlock, MyGame::CurrencyType currencyType,
                                    std::string_view itemName) {
  std::string item = engine::Lower(itemName);
  // Compared after lowering, so "Pant" is also reported as "bottom".
  if (item == "pant") item = "bottom";
  if (item == "beach") item = "swim";

  analytics::Report report("spend_virtual_currency");
  report.Add("item_name", item);
  // With None no source key is added and spendEarned is not called, yet the event is still sent.
  // Any other currency that is not Coin counts as diamonds.
  if (currencyType != MyGame::CurrencyType::None) {
    report.Add(currencyType == MyGame::CurrencyType::Coin ? "coin_source" : "diamond_source", "earned");
    analytics::Ask().spendEarned({currencyType, amountToUnlock});
  }

  const auto& level = report.now.level;
  switch (level.mode) {
    case GameMode::SinglePlayer: report.Add("chapter_name", "style_diary"); break;
    case GameMode::Multiplayer: report.Add("chapter_name", "style_events"); break;
    case GameMode::SpecialEvents: report.SpecialEventName(); break;
    case GameMode::SpecialChallenge:
      report.Add("bfo_event_name", QorvFireBaseEvents::GetSpecialChallengeName());
      break;
    case GameMode::MakeYourDress: report.Add("myd_event_name", "make_your_dress"); break;
    case GameMode::NONE: break;
  }
  // Position 0 is sent as level 1; without a mode there is no level to report.
  if (level.mode != GameMode::NONE) report.Add("level", level.position + 1);

  report.Add("virtual_currency_name", engine::Lower(engine::NameOf(currencyType)))
      .Add("value", amountToUnlock)
      .Add("item_name", item)
      .Send();
}
