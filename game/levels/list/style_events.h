#pragma once
// The style events: the list of levels against a rival, scene "OnlineEventsLists".
#include "engine/ui/label.h"
#include "game/levels/list/main_list.h"

class OnlineEventsListsManager : public MainList {
 public:
  COMPONENT_TYPE(OnlineEventsListsManager)
  static inline engine::Ref<OnlineEventsListsManager> instance;
  // What the screen is opened for: 1 the levels, 3 the winners. Both show the levels.
  static inline int screenNumber = 1;

  engine::Ref<engine::Object> onlinePlayPanel;
  engine::Ref<engine::Label> headOnlineTxt, headTxtWinner;
  engine::Ref<engine::Object> unlockButton;  // while there are levels left to unlock
  engine::Ref<engine::Object> playSPPanel;   // suggests the style diary

  void DisplayScreen(int num);
  void OnLineEvents();
  void AddButtonToContest() override;
  void OpenLastPlayedLevel() override;
  std::string PoolName() const override { return "online_pool"; }

  // Where all that is open was played, the diary goes first.
  void DisplayOopsPanel() override;
  // Tells how more levels open.
  void DisplayPlaySPLevelPanel();
  void OnClickCloseSPLevelPanel() { playSPPanel->SetActive(false); }
  void OpenSPLevelSelection();
  void Back() override;
  void OnBackButtonHandler();

  void OnCreate() override;

 private:
  void ShowUnlockButton();
};
