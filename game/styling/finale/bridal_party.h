#pragma once
// The little ceremony after a level that was played alone: a curtain with a few words, behind which the model's
// party gathers; they take their places, confetti falls, and "Next" takes the picture and hands the look over.
#include <glm/vec3.hpp>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "game/foundation/analytics_names.h"

class ConfettiManager;
class PopupTransaction;
struct Entrance;

class BridalParty : public engine::Component {
 public:
  COMPONENT_TYPE(BridalParty)
  void Begin();
  void OnClickNextFromBridal();

  engine::Ref<engine::Object> bridalPartyFooter;
  engine::Ref<PopupTransaction> nextButton;
  engine::Ref<ConfettiManager> confettiManager;
  std::vector<std::string> wings;  // items that belong behind everybody
  // In seconds: of the curtain; from Begin until the party gathers; ticks after which it goes on by itself.
  float transitionDuration = 4, bridalPartySetupDelay = 2.5f;
  int idleTime = 3;
  // After a make-up level the camera stays near enough to see it.
  glm::vec3 portraitPosition{0, 0, -16};
  float portraitFieldOfView = 50;

 private:
  engine::Routine ShowBridalPartyTransition(float loadDelay);
  engine::Routine ShowTransitionText();
  engine::Routine StartBridalParty();
  // These two answer the seconds until everybody stands.
  float UpdateBridalPartyLayout(const std::vector<std::string>& companions, const std::string& customName);
  float JoinTheCompanion();
  void CloseTheCompanionsHand();
  engine::Routine PrepareThePortrait();
  engine::Object* Spawn(const std::string& model, const std::vector<std::string>& attire, int wingLayer);
  // How far from the middle nobody is seen.
  static float OffStage();
  void IntroduceCharacter(engine::Object& character, const Entrance& entrance);
  // Two who face each other stand hand in hand.
  void TakeHands();
  void CheckForTimer();
  void SwitchScreen();
  engine::Routine TakePictureAndGo();
  void Report(GameAction action) const;

  std::vector<std::string> bridalPartyCompanionNames;
  engine::Ref<engine::Object> partner_;  // the only companion
};
