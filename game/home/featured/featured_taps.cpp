// From a featured tile straight into a level.
#include <algorithm>
#include <utility>

#include "game/analytics/context.h"
#include "game/analytics/events/ad_search.h"
#include "game/analytics/events/home.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/home/featured/featured_tile.h"
#include "game/home/screen/main_menu.h"
#include "game/levels/level_choice.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/special_events/special_event_handler.h"

using TimedModes::ModeHandler;

namespace Qorv {

using SpecialChallenge::MainChallengeHandler;

namespace {

const std::string kSource(QorvFireBaseEvents::FeaturedEventCarouselSource);

// One mark for all three kinds of tile.
void ReportFirstTap(const std::string& event) {
  // The flag becomes 1 on the first call, which finds another value and reports; later calls find
  // 1 and stay silent. The source is read here, so a caller that names the carousel does so
  // before.
  if (std::exchange(Saved::FTUE_TAP_CHAPTER_SE, 1) != 1)
    GAHelper::LogFireBaseEvent(event, "source", engine::NameOf(QorvFireBaseEvents::SECarouselSource), true);
}

}  // namespace

// Before its set has come, and for an event that the set lacks, a tile does what the mode's own tile does: wait for it,
// open the list, or say that nothing is on.
void FeaturedEventsItem::OpenLevel() {
  switch (kind_) {
    case Kind::SpecialEvent: return OpenSpecialEvent();
    case Kind::Variant: return OpenFashionFromFeatured();
    case Kind::Challenge: return OpenSpecialChallenge();
    case Kind::Design: return OpenMakeYourDressFromFeatured();
    case Kind::Nothing: return;
  }
}

void FeaturedEventsItem::OpenSpecialEvent() {
  // Comes before the source is set, so a tap that goes to the mode's own tile is not counted for
  // the carousel.
  if (!HasEvent()) return MainMenuScript::instance->onClickSpecialEvent();
  QorvFireBaseEvents::SECarouselSource = GameScreen::featured_event_carousel;
  if (!NetworkChecks::NetworkAvailable(true)) return;
  StartNextLevel(*SpecialEventHandler::Instance);
  ReportFirstTap("tap_ftue_chapter_se");
}

void FeaturedEventsItem::OpenSpecialChallenge() {
  if (!MainChallengeHandler::IsSpecialChallengeAvailable())
    return MainMenuScript::instance->OpenSpecialChallenge();
  if (!NetworkChecks::NetworkAvailable(true)) return;
  ReportFirstTap("tap_ftue_chapter_se");
  StartNextLevel(*MainChallengeHandler::instance);
}

void FeaturedEventsItem::OpenFashionFromFeatured() {
  // This first question only adds the report of a missing connection. The second one, below,
  // decides whether the tap goes on.
  if (!NetworkChecks::NetworkAvailable(false)) {
    RunState::Firebase_Event_No_Internet_Source = kSource;
    QorvFireBaseEvents::TriggerNoInternetEvents(GameScreen::home, kSource);
  }
  if (!NetworkChecks::NetworkAvailable(true)) return;
  if (!SpecialEventHandler::isSpecialEventAvailable())
    return MainMenuScript::instance->EnterFashionMode(Variant());
  SpecialEventHandler& events = *SpecialEventHandler::Instance;
  // While a chapter is being entered, a further tap must not change the selection or the level
  // under it.
  if (events.IsEntering()) return;
  const int index = events.GetVuvudorEdadeEventIndex(Variant());
  if (index < 0) return MainMenuScript::instance->EnterFashionMode(Variant());
  GameManager::SetVuvudorEdade(true, Variant());
  events.selected = index;  // for the reports
  QorvFireBaseEvents::SECarouselSource = GameScreen::featured_event_carousel;
  // Unlike the other events, a variant's level comes from the entry and not from the player's
  // progress. Its position is looked up in the order of play, with the configured contestId as the
  // fallback.
  StartLevel(events, index, ResolveVuvudorEdadeContestId(VariantLevel(), entry_.contestId), VariantLevel());
  ReportFirstTap(Formats::FormatTextWithSEEventShortName("tap_ftue_chapter_{0}"));
}

void FeaturedEventsItem::OpenMakeYourDressFromFeatured() {
  if (!NetworkChecks::NetworkAvailable(false)) return;
  QorvFireBaseEvents::SECarouselSource = GameScreen::featured_event_carousel;
  // Reported here, because design mode has no chapter and does not pass through StartLevel.
  ReportTap(GameMode::MakeYourDress);
  GoTo(Place::make_your_dress, {.from = kSource});
}

// A chapter that is played through begins anew.
void FeaturedEventsItem::StartNextLevel(ModeHandler& mode) {
  // Finds the chapter, takes the first level not yet played and turns that position into a level
  // id. Without progress for the index, or while the mode is entering, it leaves before any shared
  // state is touched.
  const int index = IndexIn(mode);
  const auto progress = mode.ProgressAt(index);
  if (mode.IsEntering() || !progress) return;
  // Takes back what a tap on a variant's tile may have set.
  GameManager::SetVuvudorEdade(false, SE_EVENT_TYPE::None);
  mode.selected = index;  // whose levels are asked for here
  // Of ten levels with four played this is 4, the fifth; with all ten played it is 0. Selected()
  // answers for the index set just above, so that line must come first.
  const int next = progress->levelsPlayed < mode.Selected()->LevelCount() ? progress->levelsPlayed : 0;
  const std::vector<int> order = mode.IsLevelsDataReady() ? mode.GetLevelOrder() : std::vector<int>();
  // With the order 7, 3, 9 position 1 is level 3. If the order is not loaded or too short, the
  // position itself serves as the id.
  StartLevel(mode, index, next,
             next >= 0 && next < std::ssize(order) ? order[static_cast<std::size_t>(next)] : next);
}

// CurrentLevel and the source are shared by the whole game. They are complete before EnterChapter
// is called, so that nothing it begins can meet the level of an earlier choice.
void FeaturedEventsItem::StartLevel(ModeHandler& mode, int chapter, int position, int levelId) {
  CurrentLevel::mode = mode.names.mode;
  CurrentLevel::position = position;
  CurrentLevel::id = levelId;
  LevelChoice::SetSource(kSource);
  ReportTap(mode.names.mode);
  mode.EnterChapter(chapter, true);
}

void FeaturedEventsItem::ReportTap(GameMode mode) const {
  QorvFireBaseEvents::TriggerFeaturedEventCarouselEvent(GameAction::tap, entry_.Sequence);
  // Tiles are numbered from 0 but reported from 1, so the first one counts as 1.
  QorvFireBaseEvents::LogSelectContent("unlocked", QorvFireBaseEvents::ChapterEventName(mode), kSource,
                                       uiPosition + 1, "tap");
}

int FeaturedEventsItem::ResolveVuvudorEdadeContestId(int levelId, int configuredContestId) {
  const SpecialEventHandler* events = SpecialEventHandler::Instance.Get();
  if (!events || !events->IsLevelsDataReady()) return configuredContestId;
  const std::vector<int> order = events->GetLevelOrder();
  const auto place = std::ranges::find(order, levelId);
  // In the order 5, 9, 12 level 12 gives 2. A level that is not in the order keeps the configured
  // place.
  return place != order.end() ? static_cast<int>(place - order.begin()) : configuredContestId;
}

}  // namespace Qorv
