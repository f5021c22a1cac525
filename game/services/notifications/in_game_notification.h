#pragma once
// Marks a panel of the game as a kind of notice.
#include "engine/object/object.h"

namespace MyGame {
enum class NotificationType { MilestoneUnlocked };
DESCRIBE_ENUM(NotificationType, MilestoneUnlocked)
}  // namespace MyGame

class InGameNotification : public engine::Component {
 public:
  COMPONENT_TYPE(InGameNotification)
  MyGame::NotificationType notificationType{};
  engine::Ref<engine::Object> notificationPanel;
};
