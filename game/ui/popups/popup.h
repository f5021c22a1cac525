#pragma once
// The controller of the scene "PopUp", which lies over a screen and shows one of its panels:
//
//   LevelLoader::LoadLevelAdditive("PopUp", "NotEnoughCoin");   // opens it
//   LevelLoader::UnloadAdditive("PopUp");                       // closes it at once
//
// A popup that opens takes the place of one that is still there. panels.h lists the names.
#include <functional>
#include <string>

#include "engine/core/event.h"
#include "engine/ui/image.h"
#include "game/ui/popups/panels.h"

class PopUp : public engine::Component {
 public:
  COMPONENT_TYPE(PopUp)
  // The popup that is open, or none.
  static inline engine::Ref<PopUp> instance;
  // What a confirmation does, added by whoever opens it.
  static inline engine::Event<> OnClickYesEvent;

  // The object of the panel that shows; null when the scene was opened with an unknown name.
  engine::Object* Shown() const { return shown_.Get(); }
  bool Shows(std::string_view object) const { return shown_ && shown_->name == object; }
  // Shows another panel of the scene instead.
  void SetActivePanel(engine::Object* panel);

  // The device's back key. The callback runs when the panel has closed and the scene is about to go.
  void OnBackButtonHandler(std::function<void()> callback = {});
  // Takes the scene away at once, for buttons that lead to another screen.
  void Unload();
  // Lets the panel shrink away before.
  void CloseWithTransition(std::function<void()> callback = {});

  // --- Buttons ---
  void Close();
  void feedbackCloseClick();
  void notEnoughSpaceOkCLick();
  void onGracePlayPanelClick() { CloseWithTransition(); }
  void closeMultiPlayerUnlockedPopup() { CloseWithTransition(); }
  void closeMultiplayerPopup();
  void openStore();
  void onClickSTYLEDIARY();
  void onClickSTYLEEVENT();
  void closeUnlockPopup();  // only brings the home screen back
  void getReward();
  void goBack();
  void onContinueClick() { goBack(); }
  void onLeaveClick();
  void ShowMainmenu();
  void HIDELOADING();
  void onDownloadYesClick();

  engine::Ref<engine::Object> dim;     // behind the panel
  engine::Ref<engine::Object> panels;  // their parent
  engine::Ref<engine::Object> shield;  // keeps fingers off while the panel shrinks away

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;
  void activatePanel();
  // Another popup opens.
  void GiveWay();
  bool IsClosing() const;
  // The game cannot start while the storage is full, or its saved records are out of reach.
  static void QuitWithoutStorage();

  PanelBack back_ = PanelBack::Closes;
  engine::Ref<engine::Object> shown_;
  std::function<void()> afterClosing_;
  bool isLeaving_ = false;
};
