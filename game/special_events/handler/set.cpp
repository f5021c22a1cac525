// The set of events, and what it is made of.
#include <utility>

#include "engine/core/json.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/foundation/timing/singleton.h"
#include "game/special_events/special_event_handler.h"
#include "game/timed_modes/content/levels_data.h"

using namespace engine;
using namespace TimedModes;

COMPONENT_DERIVED(SpecialEventHandler, ModeHandler,
                  (specialEventBanner, specialEventMainBanner, nextEventBanner), ())

SpecialEventHandler::SpecialEventHandler()
    : ModeHandler({.mode = GameMode::SpecialEvents,
                   .looks = MyGame::EventCategory::SpecialEvents,
                   .tag = " :: SpecialEventHandler :: ",
                   .remoteKey = "SpecialEvent_Config",
                   .setIdKey = "specialEventSet",
                   .configFile = "SpecialEventConfigSet.json",
                   .builtInConfig = "SpecialEventConfigSet",
                   .serverPath = "/pvw/13_0/android/special_events/set101/",
                   .titleKey = "specialevents",
                   .textPrefix = "se_",
                   .newStarsKey = "_inGameScoreSE",
                   .chaptersScene = Strings::SCENE_SPECIAL_EVENTS}) {}

// An instance that does not become the one stops here, before the base class sets anything up and
// before it listens for the loaded set.
void SpecialEventHandler::OnCreate() {
  if (!BecomeTheOne(Instance, this)) return;
  ModeHandler::OnCreate();
  OnSetLoadComplete.Add(this, [this] { TellTheHomeScreen(); });
}

// Does nothing when the home screen is not open.
void SpecialEventHandler::TellTheHomeScreen() const {
  if (auto* home = OpenScreen<HomeScreen>()) home->specialEventAssetInitilizeComplete();
}

// Writes over the set that is already held. References and pointers to its events, as Chapter and
// getSpeciEventFromSet give them out, must not be kept across this call.
void SpecialEventHandler::ReadSet(Bundle& bundle) {
  *speicalEventSet_ = FromJson<SpecialEventSet>(NeededText(bundle, "SpecialEventSet"));
}

// For an index known to be good: at() throws for one outside the set, and -1 becomes a huge number
// that fails in the same way. Where the index is in doubt, getSpeciEventFromSet gives null
// instead.
SpecialEvent& SpecialEventHandler::Chapter(int index) const {
  return speicalEventSet_->specialEvents.at(static_cast<std::size_t>(index));
}

const SpecialEvent* SpecialEventHandler::getSpeciEventFromSet(int index) const {
  return ChapterAt(index) ? &Chapter(index) : nullptr;
}

// Takes over the bundle and moves it into the LevelsData, so the caller has none left afterwards.
std::shared_ptr<LevelsData> SpecialEventHandler::ReadLevels(std::unique_ptr<Bundle> bundle,
                                                            const SpecialEventScriptable& config) const {
  return std::make_shared<LevelsData>(std::move(bundle), "SpecialEventLevelData", config.HasOwnLevels(),
                                      LevelsData::Dialect{});
}

// Hands out the setting itself and not a copy, so a value assigned through it holds for the whole
// game.
int& SpecialEventHandler::MaxLevelSetting() const { return Tunables::SPECIAL_EVENT_MAX_LEVEL; }

void SpecialEventHandler::ReportDownload(bool isCancelled, const char* state,
                                         const std::string& bundleName) const {
  // Whatever is not a cancel is logged as shown, so only the state text tells those outcomes
  // apart.
  QorvFireBaseEvents::LogSpecialEventContentDownload(isCancelled ? GameAction::cancel : GameAction::shown,
                                                     state, bundleName,
                                                     QorvFireBaseEvents::GetSpecialEventName());
}

// The last event of the set is never listed, nor is a variant. In a set of five, only the indexes
// 0 to 3 can pass.
bool SpecialEventHandler::IsListed(int index) const {
  return ChapterAt(index) && index < ChapterCount() - 1 && !Chapter(index).IsSpecialTypeEvent();
}

// Gives indexes into the set, not places in the list. With five events and a variant at 1 the
// result is 0, 2, 3, so the second listed event is chapter 2.
std::vector<int> SpecialEventHandler::ListedEvents() const {
  std::vector<int> listed;
  for (int index = 0; index < ChapterCount(); ++index)
    if (IsListed(index)) listed.push_back(index);
  return listed;
}

std::string SpecialEventHandler::HandleFeaturedEventsData(int index, int level) const {
  return LevelNameKey(index, level);
}

// --- Pictures ---

Sprite* SpecialEventHandler::getSpecialEventBanner(int index) const {
  // The index is checked before Chapter is called, which would throw for a bad one. Picture then
  // gets an empty name and the component's own sprite to fall back on; the two getters below work
  // alike.
  return Picture(ChapterAt(index) ? Chapter(index).specialEventBanner : "", specialEventBanner.Get());
}

Sprite* SpecialEventHandler::getSpecialEventMainBanner(int index) const {
  return Picture(ChapterAt(index) ? Chapter(index).specialEventMainBanner : "", specialEventMainBanner.Get());
}

Sprite* SpecialEventHandler::getNextSpecialEventBanner(int index) const {
  return Picture(ChapterAt(index) ? Chapter(index).nextEventBanner : "", nextEventBanner.Get());
}

// Without an event the card has only the general banner, and the model's fields keep their
// defaults.
ChapterArt SpecialEventHandler::CardArt(int index) const {
  const SpecialEvent* event = getSpeciEventFromSet(index);
  if (!event) return {.banner = specialEventMainBanner.Get()};
  // These values are matched by position, so their order has to follow the members of ChapterArt.
  return {getSpecialEventMainBanner(index), Picture(event->specialEventModel), event->specialEventModelPos,
          event->specialEventModelScale};
}
