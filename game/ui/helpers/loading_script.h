#pragma once
#include <vector>

#include "engine/ui/label.h"

// The scene "Loading": lies over a screen that is left while the profile or a list of levels is loaded.
class LoadingScript : public engine::Component {
 public:
  COMPONENT_TYPE(LoadingScript)
  static inline engine::Ref<LoadingScript> Instance;

  engine::Ref<engine::Label> loadingText, voteText, winnerText;  // one of them says what comes
  engine::Ref<engine::Label> loadindTxt;                         // the short text before the profile
  std::vector<engine::Ref<engine::Object>> loadingTextAtr;       // five pictures, of which one is shown

  void OnCreate() override;
  void OnStart() override;
  // Goes back to the home screen's own panel.
  void stopLoading();
  void OnBackButtonHandler();
};
