#include "game/services/notifications/local_notification_manager.h"

#include <chrono>

#include "engine/core/log.h"
#include "game/foundation/timing/singleton.h"
#include "platform/notifications/notifications.h"

using engine::DateTime;
using platform::NotificationCentre;

COMPONENT(LocalNotificationManager, (), ())

namespace {

struct AndroidGameNotification : IGameNotification {
  void Initialize() override { NotificationCentre::Instance().RemoveShown(); }
  void ScheduleNotification(const std::string& title, const std::string& description, DateTime fireTime,
                            const std::string& channelId) override {
    const auto due = std::chrono::duration_cast<std::chrono::microseconds>(fireTime.ToUtc().SinceEpoch());
    NotificationCentre::Instance().Schedule({title, description, channelId, due.count()});
  }
  void CancelAllNotifications() override { NotificationCentre::Instance().CancelAll(); }
};

}  // namespace

void LocalNotificationManager::OnCreate() { BecomeTheOne(Instance, this); }

void LocalNotificationManager::InitializeLocalPNS() {
  gameNotification = std::make_unique<AndroidGameNotification>();
  gameNotification->Initialize();
}

void LocalNotificationManager::ScheduleNotification(const std::string& title, const std::string& description,
                                                    DateTime fireTime, const std::string& channelId) {
  for (const std::string& line : {title, description, fireTime.IsoText()})
    engine::LogInfo("ScheduleNotification {}", line);
  if (gameNotification) gameNotification->ScheduleNotification(title, description, fireTime, channelId);
}
