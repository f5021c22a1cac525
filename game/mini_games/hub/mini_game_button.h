#pragma once
// The way into the hub from another screen. It may leaf through the games, and shakes those that can be had now.
#include "game/foundation/analytics_names.h"
#include "game/ui/carousels/carousel.h"

class MiniGameButton : public engine::Component {
 public:
  COMPONENT_TYPE(MiniGameButton)
  GameScreen gameScreen = GameScreen::store;  // where it stands, for the reports
  bool endScreenHud = false;                  // on a result: at its upper edge
  engine::Ref<QorvControls::Carousel>
      scroll;  // a page for each entry of MiniGameTimersUpdater; may be missing

  void OnMiniGameButtonClick();

 private:
  void OnEnable() override;
  engine::Routine LeafThrough();
  GameScreen Source() const;
};
