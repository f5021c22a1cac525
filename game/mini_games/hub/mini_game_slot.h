#pragma once
// One game in the hub.
#include "engine/ui/button.h"
#include "engine/ui/label.h"
#include "game/mini_games/hub/game_list.h"

class MiniGameSlot : public engine::Component {
 public:
  COMPONENT_TYPE(MiniGameSlot)
  engine::Ref<engine::Image> m_backgroundImage;
  engine::Ref<engine::Label> m_gameName, m_gameDescription;
  engine::Ref<engine::Button> m_PlayButton;

  // Before its start. A game that is asked for opens by itself, unless its lock says otherwise.
  void Setup(const MiniGameSO& game, bool isAskedFor);
  // The streak may have begun its pause on its own screen.
  void Refresh();

 private:
  void UpdateUI(bool canShowTimer);
  // By itself, or at a tap.
  void Open(bool isOnward);

  std::string gameName;
  bool isAskedFor_ = false;
};
