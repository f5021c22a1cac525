#pragma once
// How the game is played, in pictures: the scene "Tutorial" over the settings. A tap leads to the next one.
#include "engine/object/component.h"

class TutorialHandler : public engine::Component {
 public:
  COMPONENT_TYPE(TutorialHandler)
  static inline engine::Ref<TutorialHandler> instance;

  void Tapped();
  void finalPressed();
  // The back key does the same.
  void skipPressed();

  void OnCreate() override;
  void OnEnable() override;

 private:
  void Show(int step);
  void removeTutorialScreen();

  engine::Ref<engine::Object> steps;  // its children are shown one at a time
  engine::Ref<engine::Object> finalScreen;
  int step_ = 0;
};
