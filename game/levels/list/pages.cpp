// Filling the list, and turning its pages as the player scrolls.
#include <algorithm>
#include <utility>

#include "engine/scene/scenes.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/devices.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/strings.h"
#include "game/levels/list/events_lists_manager.h"
#include "game/levels/list/pooled_button.h"
#include "game/persistence/saved.h"

using namespace engine;

void OEventsListsManager::FillPool() {
  for (Ref<Object>& slot : PrefabPool) {
    slot = Object::Copy(eventPrefab.Get(), contentHolderForEvents.Get());
    slot->SetActive(false);
    if (auto* button = slot->Get<PooledButton>()) button->list = this;
  }
}

void OEventsListsManager::AddButtonToContest() {
  if (!IsLevelsDataReady()) return;
  SizeForAllLevels();
  LoadEventDetails(0);
}

void OEventsListsManager::Scroll() {
  SizeForAllLevels();
  LoadEventDetails(0);
  StartRoutine(scrollToPos(0.3f));
}

void OEventsListsManager::SizeForAllLevels() { scroll->expandContainer(*this, Progress().levels); }

float OEventsListsManager::TopOfRow(int row, float roomBelow) const {
  // The content itself has far more room there.
  const float end =
      RowHeight() * static_cast<float>(Progress().levels) + roomBelow - scrollContent->Parent()->Size().y;
  return std::max(std::min(RowHeight() * static_cast<float>(row), end), 0.f);
}

void OEventsListsManager::ScrollTo(float y) {
  scrollContent->SetAnchoredY(y);
  View().SetSpeed({0, 0});
  swipe_ = 0;
}

bool OEventsListsManager::OpensAtTop() const {
  // The first visit of the diary leads a new player to the first level.
  if (CurrentLevel::mode != GameMode::Multiplayer) return Saved::IsFirstStyleDiary;
  // "Next" may have led through many duels before: then the list opens at the player's own.
  return Saved::IsFirstStyleEvent && Progress().played == 0;
}

LevelWindow OEventsListsManager::PageAt(int direction) const {
  const ListProgress progress = Progress();
  if (IsOnePage()) return {0, progress.levels};
  if (direction != 0) return window_.Turned(direction, LevelWindow::kPage, progress.levels);
  return LevelWindow::Opening(progress, OpensAtTop());
}

void OEventsListsManager::LoadEventDetails(int direction) {
  Tunables::SinglePlayerLevelPool = IsOnePage()      ? Progress().levels
                                    : direction == 0 ? LevelWindow::kFirstPage
                                                     : LevelWindow::kPage;
  window_ = PageAt(direction);
  scroll->handleStyleDiaryPage(*this, window_);
}

void OEventsListsManager::TurnPage(int direction) {
  if (pauseScroll) return;
  // The page that was loaded last may lie ahead of what the player sees.
  const int top = std::max(static_cast<int>(scrollContent->AnchoredPosition().y / RowHeight() + 0.5f), 0);
  window_ = {top, top + LevelWindow::kPage};
  LoadEventDetails(direction);
  const float end = std::max(scrollContent->Size().y - scrollContent->Parent()->Size().y, 0.f);
  ScrollTo(std::min(static_cast<float>(window_.start) * RowHeight(), end));
}

void OEventsListsManager::DoUpdate() {
  // The album above may be scrolled too, and may have chosen a level of another mode.
  if (pauseScroll || IsOnePage() || Scenes::IsOpen(Strings::SCENE_PROFILE)) return;
  if (const Pointer* finger = Pointer::Find(); finger && finger->down)
    swipe_ = finger->pressedAt.y - finger->position.y;
  const bool isMoving = std::exchange(previousYPos_, currentYPos_) != currentYPos_;

  constexpr float kGap = 10;
  int direction = TowardsEmptyRows();
  if (direction == 0 && !isMoving)
    direction = window_.Swiped(swipe_, scrollContent->AnchoredPosition().y / (RowHeight() + kGap));
  // At the ends of the list the same page is asked for in every frame.
  if (direction != 0 && PageAt(direction) != window_) LoadEventDetails(direction);
}

// A list that is flung again and again never rests, and a wheel makes no swipe: neither may show a gap.
int OEventsListsManager::TowardsEmptyRows() const {
  const float top = scrollContent->AnchoredPosition().y, height = scrollContent->Parent()->Size().y;
  const int first = std::max(static_cast<int>(top / RowHeight()) - 1, 0);
  const int last = std::min(static_cast<int>((top + height) / RowHeight()) + 1, Progress().levels - 1);
  for (int row = first; row <= last; ++row)
    if (!scroll->IsFilled(row)) return row < window_.start ? -1 : row >= window_.end ? 1 : 0;
  return 0;
}

void OEventsListsManager::FTUEScrollView() {
  FTUE_ScrollView->SetActive(true);
  ScrollerClass::OnContentLoaded.Remove(this, &OEventsListsManager::FTUEScrollView);
  contentHolderForEventsFTUE->SetAnchors(scrollContent->AnchorMin(), scrollContent->AnchorMax());
  contentHolderForEventsFTUE->SetAnchoredPosition(scrollContent->AnchoredPosition());
  contentHolderForEventsFTUE->SetSizeDelta(scrollContent->SizeDelta());
  blackPatch->SetAnchoredY(Devices::IsIPhoneX() ? -971 : Devices::IsPhone() ? -951 : -960);

  Object* first = contentHolderForEvents->Children().front();
  auto* copy = Object::Copy(first, contentHolderForEventsFTUE->GetObject())->Get<PooledButton>();
  copy->list = this;
  copy->initObject(0, ScrollerClass::ThemeOf(0).value_or(""));
  first->SetActive(false);
}
