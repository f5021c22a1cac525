#pragma once
// Reminds the player at a later time, through the device.
#include <memory>
#include <string>

#include "engine/object/component.h"
#include "engine/time/date_time.h"

struct IGameNotification {
  virtual ~IGameNotification() = default;
  virtual void Initialize() = 0;
  virtual void ScheduleNotification(const std::string& title, const std::string& description,
                                    engine::DateTime fireTime, const std::string& channelId) = 0;
  virtual void CancelAllNotifications() = 0;
};

class LocalNotificationManager : public engine::Component {
 public:
  COMPONENT_TYPE(LocalNotificationManager)
  static inline engine::Ref<LocalNotificationManager> Instance;

  void ScheduleNotification(const std::string& title, const std::string& description,
                            engine::DateTime fireTime, const std::string& channelId);
  // Leaves them all: a perk that falls due must not take the other one's reminder with it.
  void CancelAllNotifications() {}

 private:
  void OnCreate() override;
  void OnStart() override { InitializeLocalPNS(); }
  // Nothing is scheduled before.
  void InitializeLocalPNS();

  std::unique_ptr<IGameNotification> gameNotification;
};
