/*
 * Shows the rules with the mega reward of the chapter behind the screen, and on closing reports
 * the button and lets the screen open the chapter's story. Opening is reported as coming from the
 * level list; closing tells the first time from later ones by FTUESpecialChallenge.
 */
#include "game/special_challenge/screens/how_to_play.h"

#include <utility>

#include "game/analytics/events/special_challenges.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/run_state.h"
#include "game/ui/popups/popup_transaction.h"

namespace Qorv::SpecialChallenge {

COMPONENT(HowToPlayPopup, (screen, rewards), (Open, OnClickCloseButton, OnClickLetsGoButton))

void HowToPlayPopup::Open() {
  QorvFireBaseEvents::LogHowToPlay_MPC(false, GameAction::shown, "",
                                       QorvFireBaseEvents::GetSpecialChallengeName(), "levelselect");
  GetObject()->SetActive(true);
  rewards->Show(screen->Mode().Config().Mega().Amounts());
  RunState::tutorialVisible = true;
}

void HowToPlayPopup::ClosePopup(const char* buttonName) {
  // The name is captured as a bare pointer, so it must outlive the callback; the two buttons pass
  // literals.
  CloseDialog(GetObject(), [this, buttonName] {
    // Read and cleared in one step, so the next close reports "levelselect" unless the flag is set
    // again.
    const bool isFirstTime = std::exchange(RunState::FTUESpecialChallenge, false);
    QorvFireBaseEvents::LogHowToPlay_MPC(isFirstTime, GameAction::tap, buttonName,
                                         QorvFireBaseEvents::GetSpecialChallengeName(),
                                         isFirstTime ? "auto" : "levelselect");
    screen->AutoOpenInfoPopup();
  });
}

}  // namespace Qorv::SpecialChallenge
