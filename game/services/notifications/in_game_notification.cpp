/*
 * Registers the component with its two fields; it has no behaviour.
 */
#include "game/services/notifications/in_game_notification.h"

COMPONENT(InGameNotification, (notificationType, notificationPanel), ())
