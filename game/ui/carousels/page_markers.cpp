/*
 * Keeps the state of a row of steps and draws single markers for them. The manager stores one
 * state per page and raises an event on each write. A marker stores no state of its own and
 * switches its pictures when it is told one. The two share the State type but do not call each
 * other.
 */
#include "game/ui/carousels/page_markers.h"

#include <stdexcept>

#include "engine/core/log.h"

using namespace engine;

COMPONENT(PageUI, (lockedState, activeState, unlockedState, arrow, pageNumberText), (CanActivateArrow))

PaginationManager::PaginationManager(int totalPages) {
  for (int i = 0; i < totalPages; ++i) pages_.push_back({i});
}

std::size_t PaginationManager::Place(int pageIndex) const {
  // With 5 pages, 4 is the last valid index; -1 and 5 both throw.
  if (pageIndex < 0 || pageIndex >= static_cast<int>(pages_.size()))
    throw std::out_of_range("pageIndex: Invalid page index");
  return static_cast<std::size_t>(pageIndex);
}

void PaginationManager::SetPageState(int pageIndex, State newState) {
  pages_[Place(pageIndex)].PageState = newState;
  // Raised after the state is stored, so a listener that asks GetPageState gets the new one. It is
  // raised even if the state did not change.
  OnPageStateChanged.Raise(pageIndex, newState);
}

PaginationManager::State PaginationManager::GetPageState(int pageIndex) const {
  return pages_[Place(pageIndex)].PageState;
}

void PageUI::SetState(PaginationManager::State state, int pageIndex) {
  using State = PaginationManager::State;
  LogInfo("state::::{}", NameOf(state));
  if (lockedState) lockedState->SetActive(state == State::Locked);
  if (activeState) activeState->SetActive(state == State::Active);
  if (unlockedState) unlockedState->SetActive(state == State::Unlocked);
  if (!pageNumberText) return;
  pageNumberText->SetText(std::to_string(pageIndex + 1));
  pageNumberText->GetObject()->SetActive(state != State::Unlocked);
}

void PageUI::SetPageState(int videoCount, int currentIndex) {
  using enum PaginationManager::State;
  // With videoCount 2, markers 0 and 1 are unlocked, 2 is active, and 3 and above are locked.
  SetState(currentIndex < videoCount ? Unlocked : currentIndex == videoCount ? Active : Locked, currentIndex);
}

void PageUI::CanActivateArrow(bool active) {
  if (arrow) arrow->SetActive(active);
}
