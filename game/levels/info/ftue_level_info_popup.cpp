/*
 * Shows the mentor's two tips and lets the card's sequence go on after each. Reach decides whether
 * a tip is due: one that is not is passed at once, while a due tip is saved as shown, slides in
 * after half a second and is passed by the okay button. Meanwhile currentTipNumber remembers the
 * tip, which keeps repeated calls from starting it again.
 */
#include "game/levels/info/ftue_level_info_popup.h"

#include <utility>

#include "engine/settings/settings.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/level_start_end.h"
#include "game/ui/sequences/animation_sequence_handler.h"

using namespace engine;

COMPONENT(FTUELevelInfoPopup,
          (ftueLevelDescription, ftueCustomerRequest, ftueGradientPatch, ftueStaticCRDescription),
          (OnClickOkayButton))

void FTUELevelInfoPopup::Reach(int tip) {
  constexpr const char* kTipsShown = "FtueLevelInfo";
  if (tip == currentTipNumber) return;  // every wish leads here
  // The setting holds the last tip begun, so 0 lets tip 1 through and 1 lets tip 2 through. Tip 2
  // also needs tip 1 to have been shown by this same popup; otherwise it is passed over.
  const bool isDue = Settings::GetInt(kTipsShown) == tip - 1 && (tip == 1 || shownFTUE1inCurrentSession);
  if (!isDue) return Pass(tip);
  Settings::SetInt(kTipsShown, tip);
  tip == 1 ? ShowFTUELevelDescription() : ShowFTUECustomerRequest();
}

void FTUELevelInfoPopup::ShowFTUELevelDescription() {
  shownFTUE1inCurrentSession = true;
  // Set before the delay, so that further calls of Reach for this tip return while it is still on
  // its way.
  currentTipNumber = 1;
  CallLater("ShowFTUE1", 0.5, [this] { Show(1); });
}

void FTUELevelInfoPopup::ShowFTUECustomerRequest() {
  currentTipNumber = 2;
  CallLater("ShowFTUE2", 0.5, [this] { Show(2); });
}

void FTUELevelInfoPopup::Show(int tip) {
  // A fade left from the last tip would go on raising the alpha that is reset here.
  Tweens::Kill(ftueGradientPatch.Get());
  ftueGradientPatch->GetObject()->SetActive(false);
  ftueGradientPatch->SetAlpha(0);

  Object* popup = GetObject();
  // The position read below is where the new slide ends, so an earlier slide has to be over first.
  Tweens::Kill(popup, true);
  popup->SetActive(true);
  const glm::vec3 place = popup->LocalPosition();
  popup->SetLocalPosition({-500, place.y, place.z});
  tween::MoveX(popup, place.x, 0.5f).OnComplete([this] { ActivateGradient(); });

  ftueLevelDescription->SetActive(tip == 1);
  ftueCustomerRequest->SetActive(tip == 2);
  QorvFireBaseEvents::DisplayFTUELevelInfo(tip, "shown", "");
}

void FTUELevelInfoPopup::ActivateGradient() {
  ftueGradientPatch->GetObject()->SetActive(true);
  tween::Fade(ftueGradientPatch.Get(), 1, 1);
}

void FTUELevelInfoPopup::OnClickOkayButton() {
  GetObject()->SetActive(false);
  // Taking the number also clears it, so a second tap finds 0 and neither reports nor passes the
  // tip again.
  const int tip = std::exchange(currentTipNumber, 0);
  if (tip == 0) return;
  QorvFireBaseEvents::DisplayFTUELevelInfo(tip, "tap", "tap_to_continue");
  Pass(tip);
}

void FTUELevelInfoPopup::Pass(int tip) {
  AnimationSequenceHandler::OnTriggerWaitCallback.Raise(tip == 1 ? "Ftue1Seen" : "Ftue2Seen");
}
