// The panels of the preview that are about its pictures, and the ways outside.
#include "game/character/filters/post_effects.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/services/sharing/storage_permission.h"
#include "game/styling/in_game_script.h"
#include "game/styling/preview/look_camera.h"

void InGameScript::gotoNextSharePanel() {
  sharePanel->SetActive(true);
  // Design mode builds no before and after object, hence the test.
  if (beforeAndAfterObject) beforeAndAfterObject->SetActive(false);
  PhotoFilters::PostEffectController::SplitAction.Raise(0);
}

void InGameScript::hideSharePanel() {
  sharePanel->SetActive(false);
  if (beforeAndAfterObject) beforeAndAfterObject->SetActive(true);
}

void InGameScript::Share() {
  // Closes the panel first, which also brings back the before and after object that
  // gotoNextSharePanel hid.
  hideSharePanel();
  StartRoutine(WaitAndNext(Purpose::Share));
}

void InGameScript::onClickPerfectSnapBtn() {
  // The panel goes before the routine starts, so it is not open during the step that follows.
  HidePerfectSnapPopup();
  StartRoutine(WaitAndNext(Purpose::PerfectSnap));
}

void InGameScript::HidePerfectSnapPopup() { perfectSnapPanel->SetActive(false); }

void InGameScript::ShareScreenShotClicked() {
  DismissNPCPopUp();
  // Without storage access the tap ends here and no picture routine starts.
  if (lookCamera->storagePermission->IsAccessGranted()) Share();
}

void InGameScript::showCaseYourBrand() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_SHOWCASE_BRAND);
}
