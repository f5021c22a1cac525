/*
 * Shows the levels of the variant that GameManager::sE_EVENT_TYPE names, on top of the list for
 * ordinary events. The type decides the title, where the cards come from and whether an
 * introduction may open. The handler's selection is brought in line with the variant before the
 * inherited code runs, since that code works on the selected event. Levels are put in order before
 * the cards are made, because cards go by position. The samples of the info panel go by position
 * too.
 */
#include "game/special_events/screens/variant_list.h"

#include "engine/core/log.h"
#include "engine/ui/layout.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/special_events/special_event_handler.h"
#include "game/timed_modes/screens/titles.h"
#include "game/ui/helpers/move_up_scroll_helper.h"

using namespace engine;
using namespace TimedModes;

COMPONENT_DERIVED(VuvudorEdadeEventsListManager, SpecialEventsListManager, (titleText, moveUpObject),
                  (MoveUp))
COMPONENT(VuvudorEdadeFTUELayout, (mySprite, txtEvent, txtDescription), ())
COMPONENT_DERIVED(VuvudorEdadeInfo, ChapterInfo, (ftueLayouts), ())

namespace {
bool IsAgainstTheClock() { return Qorv::GameManager::sE_EVENT_TYPE == SE_EVENT_TYPE::ZozivudUruzid; }
}  // namespace

// --- The screen ---

void VuvudorEdadeEventsListManager::OnCreate() {
  titleText->SetKey(IsAgainstTheClock() ? "zozivud_uruzid_aka_caps" : "wedding_treats_aka_caps");
  Saved::SpecialEventSetProgression.helpShown = true;
  // Must precede the inherited OnCreate, which works on whichever event is selected.
  SpecialEvents().EnsureFashionEventSelection();
  SpecialEventsListManager::OnCreate();
  RunState::tutorialVisible = false;
  // The saved flag is set before the popup loads, so the introduction opens on the first visit
  // only.
  if (IsAgainstTheClock() && !Saved::IsRudeDizaFtueShown) {
    Saved::IsRudeDizaFtueShown = true;
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, "RudeDizaFtuePopup");
  }
}

// The selection is ensured here as well, so that filling the list does not depend on what OnCreate
// found.
void VuvudorEdadeEventsListManager::TryInitLevelSelectContent() {
  SpecialEvents().EnsureFashionEventSelection();
  SpecialEventsListManager::TryInitLevelSelectContent();
}

bool VuvudorEdadeEventsListManager::UsesPrefabPool() const { return IsAgainstTheClock(); }

void VuvudorEdadeEventsListManager::AddButtonToContest() {
  // Comes before either way of making cards: a later reordering would leave them showing levels of
  // the old order.
  SpecialEvents().ReorderLevelsForVuvudorEdade();
  if (UsesPrefabPool()) OEventsListsManager::AddButtonToContest();
  else SpawnWeddingTreatMasonry();
  for (Object* patch : {replayLevelsPatch.Get(), promptReplayMessage.Get()}) patch->SetSiblingIndex(-1);
  // The layout is brought up to date at once, so that the scroll to the top works with the size of
  // the new content.
  Layout::RebuildNow(*scrollContent);
  ScrollTo(0);
}

void VuvudorEdadeEventsListManager::SpawnWeddingTreatMasonry() {
  const int levels = Progress().levels;
  // Cards get positions from 0 to levels - 1, not level ids. With no levels none are made.
  for (int index = 0; index < levels; ++index) {
    auto* card = Object::Copy(eventPrefab.Get(), contentHolderForEvents.Get())->Get<PooledButton>();
    card->list = this;
    card->initObject(index, "");
  }
  // Here each level has a full card and a row to itself, so 12 levels log featured=12, thumbs=0,
  // totalLevels=12 and rows=12.
  LogInfo("[VuvudorEdade] Spawned featured={0} thumbs=0 totalLevels={0} rows={0}", levels);
}

void VuvudorEdadeEventsListManager::OnUpdate() {
  MoveUpScrollHelper::UpdateVisibility(&View(), moveUpObject.Get());
}

void VuvudorEdadeEventsListManager::MoveUp() {
  // A tween still running from an earlier tap is ended first, or both would set the scroll
  // position.
  moveUpTween_.Kill();
  moveUpTween_ =
      Tween::To(this, scrollContent->AnchoredPosition().y, 0.f, 0.3f, [this](float y) { ScrollTo(y); });
  ReportLevelSelect(GameAction::tap, "move_up");
}

// --- Its info panel ---

void VuvudorEdadeFTUELayout::initObject(int indexNum) {
  // indexNum is a position in the current order; the texts and pictures below need the level id
  // found there.
  const int level = GameDataManager::GetLevelOrder(GameMode::SpecialEvents, indexNum);
  SpecialEvents().HandleEventsData(level, *txtEvent, *txtDescription);
  ShowTitle(*txtEvent, SpecialEvents().LevelNameKey(level), Letters::Capitals);
  // A header of the event's own goes first; without one the picture is looked up by level and
  // mode.
  if (Sprite* own = SpecialEvents().GetEventHeader(level)) mySprite->Show(own);
  else mySprite->Show(level, GameMode::SpecialEvents);
}

void VuvudorEdadeInfo::Fill(const ModeHandler& mode) {
  // Samples take positions in the order of the vector: three of them show positions 0, 1 and 2.
  for (int index = 0; const auto& sample : ftueLayouts) sample->initObject(index++);
  titleText->SetKey(mode.TitleKey(mode.selected));
  descriptionText->SetKey("fashion_treats_ftue_message");
}
