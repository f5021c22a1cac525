#pragma once
// The card before a level against an opponent, the scene "OpponentSearch": while the player reads, a rival is
// found. Every way out of it leads into the level.
#include "engine/ui/button.h"
#include "game/levels/info/level_card.h"
#include "game/results/opponent/opponent_roulette.h"

class SearchOpponent : public LevelCard {
 public:
  COMPONENT_TYPE(SearchOpponent)
  static inline engine::Ref<SearchOpponent> Instance;

  // Offline the player is told, and the card stays.
  void CallGameplayScene() { OpenGameplay("start"); }
  // The close button and the back key: without waiting for the search.
  void CancelFindingOpponent();

  engine::Ref<OpponentRoulette> roulette;
  engine::Ref<ContestantView> player;
  engine::Ref<engine::Button> startButton;
  engine::Ref<engine::Label> m_ButtonText;

 protected:
  void OnCreate() override;
  virtual engine::Routine Search();
  void AllowStart();
  // In the reports of a start by the close button.
  virtual const char* CloseButtonName() const { return "start"; }
  virtual std::string CloseSource() const;

 private:
  void OnStart() override;
  void OpenGameplay(const char* buttonName);

  bool isLeaving_ = false;
};
