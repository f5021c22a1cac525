#pragma once
// The way to the game's social page, on whichever screen has it. Its blip shows until the player has gone there.
//
//   <use template="HomeScreen/follow-us" screen="settings" at="32 36"/>
#include <string>

#include "engine/ui/button.h"
#include "game/foundation/analytics_names.h"

class InstagramButton : public engine::Component {
 public:
  COMPONENT_TYPE(InstagramButton)
  void Show() { GetObject()->SetActive(true); }
  void Hide() { GetObject()->SetActive(false); }
  // For a player who has followed by another button meanwhile.
  void UpdateUI();
  // Offline it says so, and the blip stays.
  void OnTapFollowUs();

  GameScreen CurrentScreen = GameScreen::home;  // on the result screen it follows the page that shows
  engine::Ref<engine::Object> BlipIcon;
  engine::Ref<engine::Button> InstagramBtn;
  std::string placement;  // of a button on the lists of events, which has a report of its own

 private:
  void OnStart() override;
  void OnEnable() override;
  void OnDisable() override;
  // Names this screen as the source of the reports about following and about a missing network.
  void SetSource();
  void Follow();
};
