#pragma once
// Messages that the game leaves with the device for later. Here they wait in "notifications.json" of the
// persistent folder and appear as a banner; one that fell due while the game was closed, at its next start.
#include <cstdint>
#include <string>
#include <vector>

#include "engine/object/component.h"

namespace platform {

// The kind of a message, by which the player may switch it off.
struct NotificationChannel {
  std::string id, name, description;
  int importance = 3;  // 0: its messages are not shown
};
DESCRIBE(NotificationChannel, id, name, description, importance)

struct Notification {
  std::string title, text;
  NotificationChannel channel;
  std::int64_t fireTime = 0;  // microseconds since 1970 UTC
  std::string smallIcon, color;
};
DESCRIBE(Notification, title, text, channel, fireTime, smallIcon, color)

class NotificationCentre : public engine::Component {
 public:
  COMPONENT_TYPE(NotificationCentre)
  // The one centre; made when there is none yet.
  static NotificationCentre& Instance();

  void Schedule(Notification notification);
  void RemoveShown();
  // Those that wait, too.
  void CancelAll();

 private:
  void OnCreate() override;
  void ShowDue();
  void Store() const;

  std::vector<Notification> waiting_;
};

}  // namespace platform
