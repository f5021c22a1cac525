/*
 * Plays one message at a time: ShowToast stores its source and callback and starts Scale, whose
 * shrinking ends in Hide, which logs and runs the callback.
 */
#include "game/boutique_gameplay/gallery/screen_toast.h"

#include "engine/object/object.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/design_mode.h"

using namespace engine;

COMPONENT(MYDScreenToastHandler, (descriptionText, autoHideDuration), ())

void MYDScreenToastHandler::ShowToast(const std::string& key, std::string messageSource,
                                      std::function<void()> onComplete) {
  messageSournce = std::move(messageSource);
  onCompleteAction = std::move(onComplete);
  descriptionText->SetKey(key);
  GetObject()->SetActive(true);
  // Ends the wait of a message still on show, which would otherwise shrink this one early.
  StopRoutines();
  StartRoutine(Scale());
  QorvFireBaseEvents::MYD_DisplayToastPopup("shown", messageSournce, messageSournce);
}

Routine MYDScreenToastHandler::Scale() {
  Tweens::Kill(GetObject());
  GetObject()->SetLocalScale(glm::vec3(0.5f));
  tween::Scale(GetObject(), 1, autoHideDuration);
  co_await Seconds(4);
  // The shorter time is kept for the next message too: 0.3, then 0.2, then about 0.13 seconds.
  autoHideDuration /= 1.5f;
  tween::Scale(GetObject(), 0.5f, autoHideDuration).OnComplete([this] { Hide(); });
}

bool MYDScreenToastHandler::Hide() {
  if (!GetObject()->IsActive()) return false;
  GetObject()->SetActive(false);
  QorvFireBaseEvents::MYD_DisplayToastPopup("hide", messageSournce, messageSournce);
  // Emptied before it is called, so the callback can show another message here with a callback of
  // its own.
  if (auto then = std::exchange(onCompleteAction, {})) then();
  return true;
}
