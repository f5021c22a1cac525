#pragma once
// What the styling screen has more in design mode. It is made when such a level starts, so no other level pays
// for it.
#include "engine/object/component.h"
#include "engine/ui/image.h"
#include "game/foundation/vocabulary.h"

class MYDDressUndoPopup;
class MYDMyCreationsHost;
class MYDQuitPopup;
class PatternSwitchHandler;

class MYDIngameHUDHandler : public engine::Component {
 public:
  COMPONENT_TYPE(MYDIngameHUDHandler)
  // None outside of a design level.
  static inline engine::Ref<MYDIngameHUDHandler> Instance;

  // These two move in among the screen's own controls: below them all, and above.
  engine::Ref<engine::Object> handles, controls;
  engine::Ref<engine::Rect> tipsButtonMYD, myCreationsButton;
  engine::Ref<engine::Image> musicIcon;
  engine::Ref<engine::Sprite> soundOn, soundOff;
  engine::Ref<engine::Object> instructions;
  engine::Ref<PatternSwitchHandler> patternSwitchHandler;
  engine::Ref<MYDQuitPopup> quitPopup;
  engine::Ref<MYDDressUndoPopup> dressUndoPopup;
  engine::Ref<MYDMyCreationsHost> creations;
  engine::Ref<engine::Object> petals;  // fall when a design is finished

  // The panel holds the screen's own controls.
  static MYDIngameHUDHandler& AddTo(engine::Object& screen, engine::Object& panel);

  // A canvas was opened: that of the patterns has its switch.
  void HandleBottomUI(MyGame::Category canvas);
  // The button and the key: closes what is open, or else asks whether to leave, and answers true.
  bool OnBack();
  void OnClickTips() { instructions->SetActive(true); }
  void OnClickMusic();
  void OnClickMyCreations();

 private:
  void ShowSound();
  engine::Routine PointAtCreations();
};
