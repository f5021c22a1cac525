#pragma once
// From the home screen to the chapters, also for a player who is quicker than the set.
#include "engine/object/component.h"

namespace Qorv::SpecialChallenge {

// The tap of every tile. A set that is not there yet is waited for behind the loading popup.
void OpenSpecialChallenge();

// While it shows, the player waits for the set; it can always be closed.
class SpecialChallengeLoadingPopup final : public engine::Component {
 public:
  COMPONENT_TYPE(SpecialChallengeLoadingPopup)
  void OnCreate() override;
  bool IsActive() const;
  void SetActive(bool active);
  void ClosePopup();
};

// A tile that is nothing but buttons.
class ChapterSelectDefaultUI final : public engine::Component {
 public:
  COMPONENT_TYPE(ChapterSelectDefaultUI)
  void OnClickPlayButton();
};

}  // namespace Qorv::SpecialChallenge
