#pragma once
// The banner of a mini-game on the result of a level.
#include "engine/ui/button.h"
#include "engine/ui/label.h"
#include "game/mini_games/hub/game_list.h"

class MiniGameEndscreenUI : public engine::Component {
 public:
  COMPONENT_TYPE(MiniGameEndscreenUI)
  engine::Ref<engine::Image> banner;
  engine::Ref<engine::Label> title_key, description_key, reward_text;
  engine::Ref<engine::Button> bannerButton;

  void Setup(const MiniGameSO& miniGame);
};

class MiniGameEndscreenManager : public engine::Component {
 public:
  COMPONENT_TYPE(MiniGameEndscreenManager)
  static inline engine::Ref<MiniGameEndscreenManager> instance;
  engine::Ref<engine::Object> miniGameEndScreenPrefab, miniGamePromotionParent;

  // In place of the last banner. False, and none, for a game that is in neither list.
  bool ShowMiniGame(const std::string& minigame);
  void HideMiniGame();

 private:
  void OnCreate() override { instance = this; }
  engine::Ref<engine::Object> shown_;
};
