// Where the home screen takes part in what other parts of the game begin.
#include "engine/object/object.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/owners.h"
#include "game/services/owners.h"

namespace {

// Asks the home screen, when it is there.
template <class Step>
auto AtHome(Step step) {
  return [step] {
    if (MainMenuScript* home = MainMenuScript::instance.Get()) step(*home);
  };
}

[[maybe_unused]] const bool isConnected = [] {
  persistence::Ask().refreshLocks = AtHome([](MainMenuScript& home) { home.checkForUnlock(); });

  services::Owners& signIn = services::Ask();
  signIn.showNextPopup = AtHome([](MainMenuScript& home) { home.ShowPromotionPopupExplicitly(); });
  signIn.requestAdConsent = AtHome([](MainMenuScript& home) { home.CMPFunction(); });
  signIn.showProgressCheck = [](bool isShown) {
    if (MainMenuScript* home = MainMenuScript::instance.Get())
      home->checkingForProgressObject->SetActive(isShown);
  };

  services::Owners& settings = services::Ask();
  settings.returnHome = AtHome([](MainMenuScript& home) {
    home.IncrementHomePageCount();
    home.ShowPromotionPopupExplicitly();
  });
  return true;
}();

}  // namespace
