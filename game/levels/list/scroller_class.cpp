/*
 * Turns a window of rows into placed and filled buttons. The list first sizes its content through
 * expandContainer, then hands over a window; a routine stores it in filling_, takes a pool slot
 * for each row, places it, lets it show its level, and raises OnContentLoaded a frame later. The
 * current mode and event type decide whether the screen places or makes its cards itself. What is
 * wrong with a row is logged and the other rows go on.
 */
#include "game/levels/list/scroller_class.h"

#include <fmt/format.h>

#include <utility>

#include "engine/core/log.h"
#include "engine/ui/button.h"
#include "game/analytics/crash_logging.h"
#include "game/foundation/devices.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/list/events_lists_manager.h"
#include "game/levels/list/pooled_button.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(ScrollerClass, (columnCount), ())

namespace {

// The wedding treats place their cards themselves, and all but the timed ones also make them.
bool IsPlacedByItsScreen() {
  return CurrentLevel::mode == GameMode::SpecialEvents && GameManager::IsVuvudorEdadeEvent;
}
// With the flag set and the type ZozivudUruzid this is false while IsPlacedByItsScreen is true:
// FillRows then runs but leaves out Place.
bool IsMadeByItsScreen() {
  if (CurrentLevel::mode != GameMode::SpecialEvents) return false;
  return GameManager::sE_EVENT_TYPE == SE_EVENT_TYPE::VuvudorEdade ||
         (GameManager::IsVuvudorEdadeEvent && GameManager::sE_EVENT_TYPE != SE_EVENT_TYPE::ZozivudUruzid);
}

}  // namespace

// Must run before rows are placed, since CellOf measures from the middle of this height. For 40
// rows of 710 on a phone other than the iPhone X it is 28400 + 500 = 28900.
void ScrollerClass::expandContainer(const OEventsListsManager& list, int levels) {
  const float margin = Devices::IsIPhoneX() ? 350 : Devices::IsPhone() ? 500 : 750;
  list.scrollContent->SetHeight(list.RowHeight() * static_cast<float>(levels) + margin);
  list.scrollContent->SetAnchoredY(-739);
}

void ScrollerClass::handleStyleDiaryPage(OEventsListsManager& list, LevelWindow window) {
  StartRoutine(loadStyleDiaryLevel(list, window));
}

Routine ScrollerClass::loadStyleDiaryLevel(OEventsListsManager& list, LevelWindow window) {
  // FillRows and the log read the window from here, so the rows are filled before the wait: a page
  // started meanwhile overwrites it.
  filling_ = window;
  loggedSkip_ = false;
  if (!IsMadeByItsScreen()) FillRows(list);
  co_await NextFrame();
  // Raised even when the screen makes its own cards and no row was filled here.
  OnContentLoaded.Raise();
}

void ScrollerClass::FillRows(OEventsListsManager& list) {
  // Rows of one window get different slots as long as there are no more than kPoolSize of them; a
  // page has 10.
  for (int index = filling_.start; index < filling_.end; ++index) {
    Object* row = TryActivatePooledButton(list, index);
    if (!row) continue;
    if (!IsPlacedByItsScreen()) {
      // The button may have served another row before, so its name is set anew.
      if (auto* control = row->GetInChildren<Button>()) control->GetObject()->name = std::to_string(index);
      else LogStyleDiaryLevelSkip(index, "button_component_null");
      Place(*row->GetRect(), CellOf(list, index));
    }
    if (auto* button = row->Get<PooledButton>())
      Guard("InitObject has something null",
            [&] { button->initObject(index, list.IsOnePage() ? "" : GetEventTypeLabel(index)); });
    else LogStyleDiaryLevelSkip(index, "missing_PooledButton");
  }
  // A one-page window is {0, levels}, so its end is the row below the last level.
  if (list.IsOnePage() && !IsPlacedByItsScreen()) list.PlaceClosingPatch(CellOf(list, filling_.end));
}

Box ScrollerClass::CellOf(const OEventsListsManager& list, int index) const {
  const glm::vec2 container = list.scrollContent->Size();
  const glm::vec2 size{container.x / static_cast<float>(columnCount), list.RowHeight()};
  // The row is found by whole division, and y grows upwards. With one column, rows of 710 and a
  // container of 1000 by 4000, row 1 has its lower left corner at (-500, 580) and its upper right
  // one at (500, 1290).
  const glm::vec2 corner =
      glm::vec2(index % columnCount, -(index / columnCount + 1)) * size + glm::vec2(-0.5f, 0.5f) * container;
  return {corner, corner + size};
}

void ScrollerClass::Place(Rect& element, const Box& cell) {
  // Cells are measured from the middle of the container, so the anchors go there before the
  // offsets are set.
  element.SetPreset(AnchorPreset::MiddleCenter);
  element.SetOffsetMin(cell.min);
  element.SetOffsetMax(cell.max);
}

Object* ScrollerClass::TryActivatePooledButton(OEventsListsManager& list, int index) {
  Object* button = list.PrefabPool[index % kPoolSize].Get();
  if (!button) {
    LogStyleDiaryLevelSkip(index, list.PoolName() + "_slot_null");
    return nullptr;
  }
  // Slot 3 serves rows 3, 18, 33 and so on. Once row 18 takes it, IsFilled(3) is false, and the
  // list can tell that row 3 needs loading again.
  rowOfSlot_[index % kPoolSize] = index;
  button->SetActive(true);
  return button;
}

std::optional<std::string> ScrollerClass::ThemeOf(int row) {
  const GameMode mode = CurrentLevel::mode;
  const EventData* level =
      GameDataManager::EventsContest(mode).Find(GameDataManager::GetLevelOrder(mode, row));
  // Callers decide what a missing level means: GetEventTypeLabel shows an empty label and logs it.
  if (!level) return std::nullopt;
  return TextLocalization::GetText(level->type);
}

std::string ScrollerClass::GetEventTypeLabel(int index) {
  const std::optional<std::string> theme = ThemeOf(index);
  if (!theme) LogStyleDiaryLevelSkip(index, "level_data_missing");
  return theme.value_or("");
}

void ScrollerClass::LogStyleDiaryLevelSkip(int index, std::string_view reason) {
  // The first call finds false and goes on; later ones stop here until loadStyleDiaryLevel resets
  // the flag.
  if (std::exchange(loggedSkip_, true)) return;
  QorvCrashLogging::Log(fmt::format(
      "ScrollerClass.loadStyleDiaryLevel skip reason={} index={} start={} end={} mode={} seType={} isFT={}",
      reason, index, filling_.start, filling_.end, NameOf(CurrentLevel::mode),
      NameOf(GameManager::sE_EVENT_TYPE), GameManager::IsVuvudorEdadeEvent ? "True" : "False"));
}
