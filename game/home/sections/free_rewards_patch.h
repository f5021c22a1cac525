#pragma once
// A tile that leads to the mini-games, over whichever screen has it (template "HomeScreen/free-rewards").
#include "engine/object/component.h"

class FreeRewardsPatch : public engine::Component {
 public:
  COMPONENT_TYPE(FreeRewardsPatch)
  void OnClickMiniGameButton();
  engine::Ref<engine::Object> m_badge;

 private:
  void OnStart() override { m_badge->SetActive(true); }
};
