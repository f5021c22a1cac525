/*
 * Shows the toast that precedes the countdown: ShowToast only displays the full time, and
 * HideToast is what starts RudedizaManager's clock.
 */
#include "game/styling/timed/start_toast.h"

#include "engine/tween/objects.h"
#include "game/analytics/events/styling_screen.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/styling/timed/rudediza_manager.h"

using namespace engine;

COMPONENT(RudeDizaToastManager, (bg, toastUI, text, timerText, timerUI, left, right), (HideToast))

void RudeDizaToastManager::ShowToast(const std::string& key, const std::string& source) {
  // Kept so that hiding reports the same source as showing did.
  source_ = source;
  text->SetKey(key);
  timerText->SetText(std::to_string(QorvPlayerState::GetRudeDizaTimer()));
  bg->SetActive(true);
  toastUI->SetLocalScale(glm::vec3(0));
  tween::Scale(toastUI.Get(), 1, 0.3f).Ease(Ease::OutBack);
  QorvFireBaseEvents::DisplayToastRudeDiza("shown", source);
}

void RudeDizaToastManager::HideToast() {
  bg->SetActive(false);
  RudedizaManager::Instance->StartLevelTimer();
  QorvFireBaseEvents::DisplayToastRudeDiza("hide", source_);
}

void RudeDizaToastManager::ShiftPanel() {
  // The manager's ShiftPanel uses the same function, so badge and timer share side and offset.
  RudedizaManager::PlaceOppositeThePanel(*timerUI->GetRect());
  left->SetActive(Saved::ToggleCanvasPanelShift);
  right->SetActive(!Saved::ToggleCanvasPanelShift);
}
