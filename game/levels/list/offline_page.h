#pragma once
// Buttons that turn the pages of the style diary (template "levels/page-buttons").
#include "engine/object/component.h"

class HandleOfflinePage : public engine::Component {
 public:
  COMPONENT_TYPE(HandleOfflinePage)
  // -1 the page before, 1 the next one, 0 that of the player's level.
  void showEvents(int direction);
  void hideOopsPanel();
  // For a page with these levels. The way back is the list's own button, never the page's.
  void HandleButtonVisibility(int StartVal, int EndVal);

  engine::Ref<engine::Object> nextButton, previousButton, m_prevButton;
};
