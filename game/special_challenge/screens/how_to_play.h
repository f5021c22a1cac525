#pragma once
// The rules of a challenge, and the mega reward of the selected chapter.
#include "game/economy/prizes/prize_view.h"
#include "game/timed_modes/screens/levels_screen.h"

namespace Qorv::SpecialChallenge {

class HowToPlayPopup final : public engine::Component {
 public:
  COMPONENT_TYPE(HowToPlayPopup)
  engine::Ref<TimedModes::LevelsScreen> screen;
  engine::Ref<PrizeView> rewards;

  void Open();
  void OnClickCloseButton() { ClosePopup("close"); }
  void OnClickLetsGoButton() { ClosePopup("got_it"); }

 private:
  // The chapter's story follows, when it has not been told yet.
  void ClosePopup(const char* buttonName);
};

}  // namespace Qorv::SpecialChallenge
