#pragma once
// The screen between the start and the home screen: the game's face, while the home screen's pictures load.
// The first time it asks for the player's agreement; it lets nobody past without a network. The home screen's
// back key comes back here.
#include "engine/ui/button.h"
#include "engine/ui/slider.h"

namespace engine {
class Label;
}
class FillProgressBar;

class IntroScript : public engine::Component {
 public:
  COMPONENT_TYPE(IntroScript)
  static inline engine::Ref<IntroScript> instance;
  static inline bool enableCheckInternet = true;

  engine::Ref<engine::Object> exitPanel;           // asks whether to quit
  engine::Ref<engine::Object> NoInternetUI;        // with a button that calls retryClicked
  engine::Ref<engine::Object> CheckingInternetUI;  // while the network is tried again
  engine::Ref<FillProgressBar> fillProgressBar;
  // The whole picture: whoever knows the way need not wait for the bar.
  engine::Ref<engine::Button> tapToContinueButton;

  // Goes home in half a second, or shows that there is no network.
  void checkInternetAndProceed();
  // Looks at once, and three more times a second apart.
  void retryClicked();
  // Goes home now.
  void onTapped();
  // Shows the question whether to quit, or hides it.
  void noExit();
  void yesExit();

  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;

 private:
  void PayPendingCoins();
  void ShowNotice();
  void ShowChecking(int status);
  void LoadMenuScene();

  int retries_ = 0;
  bool isFromMainMenu_ = false, isOffline_ = false, calledTapButton_ = false, isLeaving_ = false;
};

// The bar of that screen, and what comes when it is full.
class FillProgressBar : public engine::Component {
 public:
  COMPONENT_TYPE(FillProgressBar)
  // 1 once the home screen was reached in this run.
  static inline int SessionCounter = 0;

  engine::Ref<engine::Slider> progressBar;  // from 0 to 100
  engine::Ref<engine::Object> tapToContinue, TapToContinueText, ProgressBarText;
  engine::Ref<engine::Object> termsAndConditionsPanel;

  // The buttons of the panel.
  void OnClickStart();
  void OpenPrivayPolicyURL();
  void OpenTermsOfServiceURL();

  void CancelLoadInvoke() { CancelCalls("LoadMainMenu"); }

  void OnStart() override;

 private:
  void WaitToFill();
  void ShowTermsAndConditions();
  void AcceptQorvPrivayPolicy();
  void ShowBar(bool isShown);

  int filled_ = 0;
};

// Tells in turn what is being done meanwhile.
class LoadingAssetsTextDisplay : public engine::Component {
 public:
  COMPONENT_TYPE(LoadingAssetsTextDisplay)
  engine::Ref<engine::Label> textBox;
  void OnStart() override;

 private:
  engine::Routine ShowTexts();
};
