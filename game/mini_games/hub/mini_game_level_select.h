#pragma once
// The hub of the mini-games, the scene "MiniGameLevelSelect": a slot for each, over whatever screen opened it.
// With RunState::OpenMiniGame set, it goes straight on into RunState::currentMiniGame unless that is locked.
#include <string>
#include <vector>

#include "engine/object/component.h"

class MiniGameSlot;

class MiniGameLevelSelect : public engine::Component {
 public:
  COMPONENT_TYPE(MiniGameLevelSelect)
  static inline engine::Ref<MiniGameLevelSelect> Instance;

  // One template for each game of the list, in its order; games beyond them take the last.
  std::vector<engine::Ref<engine::Object>> miniGameButtonPrefabList;
  engine::Ref<engine::Object> m_moreGameComingSoon;
  engine::Ref<engine::Object> buttonContainer, popupParent;

  // Takes a game and the hub away. The player is back where the game was asked for: at home, on the result of a
  // level, or in a fresh hub.
  static void ExitOpenedMiniGame(const std::string& miniGameScene);
  // Something that lay over the hub has gone; nothing when the hub is not open.
  static void ReportShownAgain();

  // The slots look at their locks anew.
  void UpdateUI();
  void OnBackClick();

 private:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;
  void Leave();

  std::vector<engine::Ref<MiniGameSlot>> miniGameSlots;
  bool isLeaving_ = false;
};
