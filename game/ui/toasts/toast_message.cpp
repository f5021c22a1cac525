/*
 * Closes a toast by shrinking its anchor and hides it at half size; a second tap stops the running
 * shrink and starts again from full size.
 */
#include "game/ui/toasts/toast_message.h"

#include "engine/tween/objects.h"

using namespace engine;

COMPONENT(ToastMessageUI, (messageAnchor, tuneDuration), (OnClickClose, InActive))

void ToastMessageUI::OnClickClose() {
  StopRoutines();
  StartRoutine(Shrink());
}

Routine ToastMessageUI::Shrink() {
  Object* holder = messageAnchor->GetObject();
  Tweens::Kill(holder);
  holder->SetLocalScale(glm::vec3(1));
  // From 0.3 the first close gets 0.2 seconds, the next about 0.13.
  tuneDuration /= 1.5f;
  tween::Scale(holder, 0.1f, tuneDuration);
  co_await Until([holder] { return holder->LocalScale().x <= 0.5f; });
  InActive();
}
