#pragma once
// A word from the mentor, or the customer's thanks, about the level that has just ended: the scene "EpilogScene".
// Over the styling screen or a comparison its Next goes on to the result; over the result it only closes.
#include <vector>

#include "game/ui/epilogue/epilogue_popups.h"

class EpilogueManager : public engine::Component {
 public:
  COMPONENT_TYPE(EpilogueManager)
  void OnNextButtonTapped();

  std::string singlePlayerEpilogueData, multiPlayerEpilogueData;  // resources
  engine::Ref<EpiloguePopupWithMentor> popupWithMentor;
  engine::Ref<EpiloguePopupWithoutMentor> popupWithoutMentor;
  std::vector<engine::Ref<engine::Object>> vfxList;  // one of them shows

 private:
  void OnCreate() override;
  void OnStart() override;
  void ShowEpilogue();
};
