#pragma once
// The style diary: the list of single-player levels, scene "OfflineEventsLists".
#include "game/levels/list/main_list.h"

class OfflineEventsListsManager : public MainList {
 public:
  COMPONENT_TYPE(OfflineEventsListsManager)
  static inline engine::Ref<OfflineEventsListsManager> instance;

  engine::Ref<engine::Object> backButton;
  engine::Ref<engine::Object> m_TutorualPanel;  // leaves a new player no way but the first level ...
  engine::Ref<engine::Rect> m_Position;         // ... which stands here on it

  void AddButtonToContest() override;
  void OpenLastPlayedLevel() override;
  void OnBackButtonHandler();
  // Lifts a row onto the tutorial panel.
  void TutorialFunc(engine::Object* firstLevel);
  std::string PoolName() const override { return "offline_pool"; }

  void OnCreate() override;
};
