#pragma once
// Two pages about what is new: the first shows the new items and leads to a timed mode, the second to the mini-games.
#include "engine/object/object.h"
#include "game/foundation/vocabulary.h"

class FreshArrivalPopup final : public engine::Component {
 public:
  COMPONENT_TYPE(FreshArrivalPopup)
  // On the home screen for a player who had the game before; otherwise in a level.
  static void Show(engine::Object* parent, bool isExistingUser);

  engine::Ref<engine::Object> resolutionHandler_Panel, resolutionHandler_Panel_MiniGame;
  GameMode popupMode = GameMode::SpecialEvents;  // where the first page leads

  void OnClickCloseBtn();
  void OnClickAwesomeBtn();
  void OpenMiniGameScreen();
  void HandleBackButton();

 private:
  void OnCreate() override;
  void InitFreshArrivalPopup(bool existingUser);
  void ClosePopup();
  void OpenMode();
  void Report(const char* action, const char* button) const;

  bool isExistingUser = false, currentlyShowingFirstPopup = true;
};
