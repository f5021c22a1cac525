#include "game/levels/list/main_list.h"

#include "engine/core/log.h"
#include "game/analytics/events/mode_entry.h"
#include "game/gamedata/state/game_datas.h"

COMPONENT_DERIVED(MainList, OEventsListsManager, (levelDropDown, startButton), ())

void MainList::OpenAtCurrentLevel(int& lastPlayed, bool& isFirstVisit) {
  if (lastPlayed == Progress().levels) lastPlayed = 0;  // after the last level comes the first
  OEventsListsManager::AddButtonToContest();
  // The first time the list springs up from a little below its place.
  const bool isNew = OpensAtTop();
  isFirstVisit = false;
  constexpr float kPageButtons = 310;  // stand below the last level
  ScrollTo(isNew ? -30 : TopOfRow(Progress().CurrentRow(), kPageButtons));
}

void MainList::ShowHead() {
  QorvFireBaseEvents::LogDisplayLevelSelect(GameAction::shown, "", 0, 0, "");
  HandleCatalogButtonStatus();
  levelDropDown->GetObject()->SetActive(false);
  startButton->SetActive(false);
}

void MainList::TagNextLevel() {
  if (auto theme = ScrollerClass::ThemeOf(Progress().played)) GameDatas::SetTagText(*theme);
  else engine::LogError("Open Last Played Level: there is no level {}", Progress().played + 1);
}
