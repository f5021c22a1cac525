/*
 * Passes presses of the page buttons on to the style diary's list through its static instance,
 * which that list sets in OnCreate, so the list must exist first.
 */
#include "game/levels/list/offline_page.h"

#include "game/foundation/constants/level_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/levels/list/style_diary.h"

COMPONENT(HandleOfflinePage, (nextButton, previousButton, m_prevButton), (showEvents, hideOopsPanel))

void HandleOfflinePage::showEvents(int direction) {
  OfflineEventsListsManager::instance->TurnPage(direction);
}

void HandleOfflinePage::hideOopsPanel() {
  OfflineEventsListsManager::instance->HideOopsPanel();
  // Opens the list at the player's level again, wherever it was scrolled.
  OfflineEventsListsManager::instance->AddButtonToContest();
}

void HandleOfflinePage::HandleButtonVisibility(int StartVal, int EndVal) {
  // EndVal is exclusive.
  nextButton->SetActive(EndVal < LevelRules::GetMaxLevel(CurrentLevel::mode));
  m_prevButton->SetActive(StartVal > 0);
  previousButton->SetActive(false);
}
