// The two panels of the preview that are about its pictures.
#include "game/character/filters/post_effects.h"
#include "game/styling/in_game_script.h"

void InGameScript::gotoNextSharePanel() {
  sharePanel->SetActive(true);
  if (beforeAndAfterObject) beforeAndAfterObject->SetActive(false);
  PhotoFilters::PostEffectController::SplitAction.Raise(0);
}

void InGameScript::hideSharePanel() {
  sharePanel->SetActive(false);
  if (beforeAndAfterObject) beforeAndAfterObject->SetActive(true);
}

void InGameScript::Share() {
  hideSharePanel();
  StartRoutine(WaitAndNext(Purpose::Share));
}

void InGameScript::onClickPerfectSnapBtn() {
  HidePerfectSnapPopup();
  StartRoutine(WaitAndNext(Purpose::PerfectSnap));
}

void InGameScript::HidePerfectSnapPopup() { perfectSnapPanel->SetActive(false); }
