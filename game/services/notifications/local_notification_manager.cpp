/*
 * Hands reminders to the device through one of two implementations. InitializeLocalPNS, called
 * from OnStart, picks it by a setting; from then on ScheduleNotification logs each request and
 * passes it on. The setting is read only then, so a later change has no effect on this manager.
 */
#include "game/services/notifications/local_notification_manager.h"

#include <chrono>

#include "engine/core/log.h"
#include "engine/settings/settings.h"
#include "game/foundation/timing/singleton.h"
#include "platform/notifications/notifications.h"

using engine::DateTime;
using platform::NotificationCentre;

COMPONENT(LocalNotificationManager, (), ())

namespace {

struct AndroidGameNotification : IGameNotification {
  // Asks only for the notices already shown to be removed; it does not call CancelAll, so this
  // step does not ask for waiting reminders to be dropped.
  void Initialize() override { NotificationCentre::Instance().RemoveShown(); }
  void ScheduleNotification(const std::string& title, const std::string& description, DateTime fireTime,
                            const std::string& channelId) override {
    // The centre is given microseconds since the epoch, in UTC: one second after the epoch becomes
    // 1000000. A local time must be converted first, or the reminder would be off by the time
    // zone.
    const auto due = std::chrono::duration_cast<std::chrono::microseconds>(fireTime.ToUtc().SinceEpoch());
    NotificationCentre::Instance().Schedule(
        {.title = title,
         .text = description,
         .channel = {channelId, "Default Channel", "Generic notifications"},
         .fireTime = due.count(),
         .smallIcon = "gift",
         .color = "#E30048"});
  }
  void CancelAllNotifications() override { NotificationCentre::Instance().CancelAll(); }
};

// For a device without notifications.
struct DefaultGameNotification : IGameNotification {
  void Initialize() override {}
  void ScheduleNotification(const std::string&, const std::string&, DateTime, const std::string&) override {}
  void CancelAllNotifications() override {}
};

}  // namespace

void LocalNotificationManager::OnCreate() { BecomeTheOne(Instance, this); }

void LocalNotificationManager::InitializeLocalPNS() {
  // Without a stored value the default of 1 selects the real notifications.
  if (engine::Settings::GetInt("device.notifications", 1) == 1)
    gameNotification = std::make_unique<AndroidGameNotification>();
  else gameNotification = std::make_unique<DefaultGameNotification>();
  gameNotification->Initialize();
}

void LocalNotificationManager::ScheduleNotification(const std::string& title, const std::string& description,
                                                    DateTime fireTime, const std::string& channelId) {
  for (const std::string& line : {title, description, fireTime.IsoText()})
    engine::LogInfo("ScheduleNotification {}", line);
  // Before OnStart there is no implementation yet: such a request is logged and then dropped, not
  // kept for later.
  if (gameNotification) gameNotification->ScheduleNotification(title, description, fireTime, channelId);
}
