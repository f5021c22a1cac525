#pragma once
// What the style diary and the style events have in common beyond all other lists.
#include "engine/ui/drop_down.h"
#include "game/levels/list/events_lists_manager.h"

class MainList : public OEventsListsManager {
 public:
  COMPONENT_TYPE(MainList)
  // A way to any level for developers; players never see it.
  engine::Ref<engine::DropDown> levelDropDown;
  engine::Ref<engine::Object> startButton;
  int GetLevel() const { return levelDropDown->Value(); }

 protected:
  // Fills the list and puts the player's level at its top. It takes the saved values of its mode.
  void OpenAtCurrentLevel(int& lastPlayed, bool& isFirstVisit);
  // The end of a list's creation.
  void ShowHead();
  // Names the theme of the player's next level for the reports and the level's card.
  void TagNextLevel();
};
