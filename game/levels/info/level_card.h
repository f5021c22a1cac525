#pragma once
// What is written and shown about the selected level: its story, its picture, its customer's wishes, and what
// has to be dressed. The level's information and the searches for an opponent are such cards.
#include <string>
#include <vector>

#include "engine/render/texture.h"
#include "engine/ui/label.h"
#include "engine/ui/layout.h"
#include "engine/ui/scroll_view.h"

class CRPatchUI;
class EventHeaderPicture;
class ThemeCard;

class LevelCard : public engine::Component {
 public:
  COMPONENT_TYPE(LevelCard)

  // Fills the card.
  void InitCustomerRequest();
  void SetEventDetails();
  // Shows which canvases have to be dressed, and refreshes their ticks.
  void InitMandatoryItems();
  void IntMandatoryItem();

  engine::Ref<engine::Label> txtEventName, txtDetails, m_TagText, m_currentLevelNumber, modeText;
  engine::Ref<EventHeaderPicture> header;
  engine::Ref<ThemeCard> themeCard;
  engine::Ref<engine::Object> customerRequestPanel, customerRequestPrefab;
  engine::Ref<engine::ScrollView> customerRequestScrollRect;
  int minCR_CountInScroll = 3;                                      // more wishes scroll
  engine::Ref<engine::Object> m_mandatoryItemsPanel, m_itemPrefab;  // may be left out
  engine::Ref<engine::GridLayout> m_mandatoryGridLayoutGroup;
  // A level without wishes is a poster.
  engine::Ref<engine::LayoutElement> eventheader;
  std::string InfoSprite, InfoSprite2, MakeUpInfoHeader;  // paths: they are large, and seldom wanted

 protected:
  virtual void OnRequestAdded(CRPatchUI&) {}

  bool DisplayingInfoPopupWithoutCR = false;

 private:
  void ShowLevelTexts();
  void ShowHeader();
  void ShowRequests(const std::vector<std::string>& requests);
  void ResizeAndRepostionUiForWeddingPlannerEvent();
  void ToEventNameTitleCase();
};
