#pragma once
// The one way to report: events, built parameter by parameter, and properties of the user. Nothing reaches
// the analytics service before it is ready; until then every call waits in its order.
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "game/foundation/vocabulary.h"
#include "platform/analytics/analytics.h"

struct GAHelper {
  // Adds one parameter to an event; the last call of an event has sendTrigger set. Parameters keep the order
  // of the calls, and a name may come twice. A run without an end is sent, as far as it got, when the next
  // event begins.
  static void LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction,
                               std::string_view eventLabel, bool sendTrigger);
  static void LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction, int eventLabel,
                               bool sendTrigger);
  static void LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction, float eventLabel,
                               bool sendTrigger);
  static void LogFireBaseEventV2(std::string_view eventCategory, platform::AnalyticsParameter parameter,
                                 bool sendTrigger);

  // The service counts sessions by itself.
  static void StartSession() {}
  // A switch for those who look for errors in reports, kept between runs.
  static bool TEST_DEBUG_EVENTS();

  static void UserProperty(std::string_view name, std::string_view property);
  // Does nothing while less than 20 MB of storage are free.
  static void UserProperty(std::string_view name, int property);

  // An item, an unlock or extra time was paid with coins or diamonds.
  static void spendVirtualCurrency(int amountToUnlock, MyGame::CurrencyType currencyType,
                                   std::string_view itemName);

 private:
  static void WhenReady(std::function<void()> step);
  static void Gather(const std::string& event, platform::AnalyticsParameter parameter, bool send);
  static void Send();

  static inline std::string currentEvent;  // empty while none is open
  static inline std::vector<platform::AnalyticsParameter> listOfParams;
};
