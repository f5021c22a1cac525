/*
 * Runs a panel that invites the player to the game's social page and reports its showing and its
 * taps. On start it wires both buttons and shows itself at once, so the scene need not call Show.
 * The follow button leads to the page or, offline, to the no-internet panel; the close button
 * hands over to the shared PopUp.
 */
#include "engine/device/device.h"
#include "engine/ui/button.h"
#include "game/analytics/events/feedback.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/ui/popups/popup.h"

using namespace engine;

// The panel "InstagramScreen" of the scene "PopUp": says what the game's social page offers, and leads there.
// Only an InstagramButton counts the player as a follower.
class InstagramPopUp : public Component {
 public:
  COMPONENT_TYPE(InstagramPopUp)
  void Show();

  Ref<Object> MainPanel;
  Ref<Button> ShareBtn, CloseBtn;

 private:
  void OnStart() override;
  void Follow();
  void Close();
};
COMPONENT(InstagramPopUp, (MainPanel, ShareBtn, CloseBtn), ())

void InstagramPopUp::OnStart() {
  ShareBtn->clicked.Add(this, &InstagramPopUp::Follow);
  CloseBtn->clicked.Add(this, &InstagramPopUp::Close);
  Show();
}

void InstagramPopUp::Show() {
  QorvFireBaseEvents::LogInstagramAction(GameAction::shown, "shown");
  MainPanel->SetActive(true);
}

void InstagramPopUp::Follow() {
  QorvFireBaseEvents::LogInstagramAction(GameAction::tap, "follow_us");
  // The tap is reported before this check, so an offline tap counts as well.
  if (Device::IsOnline()) Device::OpenAddress(AppConfiguration::INSTAGRAM_CONFIG.PageURL);
  else LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_NO_INTERNET_PANEL);
}

void InstagramPopUp::Close() {
  QorvFireBaseEvents::LogInstagramAction(GameAction::tap, "close");
  PopUp::instance->Close();
}
