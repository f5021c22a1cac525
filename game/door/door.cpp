// The door: what happens on the way to a place.
#include "game/door/door.h"

#include <stdexcept>

#include "engine/core/log.h"
#include "engine/core/nearest.h"
#include "engine/core/text.h"
#include "engine/layout/shared_actions.h"
#include "engine/scene/scenes.h"
#include "game/analytics/context.h"
#include "game/door/games.h"
#include "game/door/places.h"
#include "game/economy/header/header_coin_handler.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/owners.h"
#include "game/foundation/scenes/gameplay_loading.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/home/screen/main_menu.h"
#include "game/levels/list/style_events.h"
#include "game/levels/unlock/unlock_multiplayer_popup.h"

using namespace engine;
using Qorv::GameManager;
using Way = foundation::Owners::Way;

namespace {

// Flags of the table belong to several classes, Asked in places.cpp among them, so the two resets
// alone would leave some set; the rows are walked as well.
void ClearMarks() {
  GameManager::ResetAllDoOpenValue(false);
  RunState::ResetAllClickedOnValue(false);
  for (const PlaceRow& row : PlaceRow::All())
    for (bool* mark : row.marks)
      if (mark) *mark = false;
}

// Adds to what is set already, which is why Mark clears first. The two numbers are written even
// for a row without marks: home gets 1 and 1, winners 4 and 3.
void SetMarks(const PlaceRow& row) {
  for (bool* mark : row.marks)
    if (mark) *mark = true;
  GameManager::MainMenuScreenNum = row.page;
  OnlineEventsListsManager::screenNumber = row.place == Place::winners ? 3 : 1;
}

// For what replaces the open screens.
void Mark(const PlaceRow& row, const Visit& visit) {
  ClearMarks();
  // The flags are those of the next stop, not of this row: home with then = style_diary sets the
  // two flags of style_diary. Without then the home row is used, which has no flags.
  SetMarks(PlaceRow::Of(visit.then.value_or(Place::home)));
  GameManager::fromIngame = visit.isFromLevel;
  GameManager::EnteredFromFeaturedCarousel = false;
  RunState::DontTriggerEvent = visit.isReported;
  RunState::FromMainMenu = row.place == Place::intro && MainMenuScript::instance;
  RunState::LEVELSTARTSOURCE = "level_select";  // until a level is chosen
  QorvFireBaseEvents::SECarouselSource = GameScreen::none;
}

void NoteSource(const PlaceRow& row, const Visit& visit) {
  const std::string from(visit.from.empty() ? StoreSource::Here() : visit.from);
  for (std::string* source : row.sources)
    if (source && !from.empty()) *source = from;
}

// A level asks first, and the player goes on when she says yes. A result pays what she has not claimed.
void Leave(std::function<void()> goOn) {
  if (auto* styling = OpenScreen<StylingScreen>()) {
    door::Uncover(*styling);
    return styling->AskToLeaveLevel(std::move(goOn));
  }
  if (auto* result = OpenScreen<ResultScreen>()) result->ClaimFromSettings();
  goOn();
}

void GoIn(const PlaceRow& row, const Visit& visit, bool isSlow, std::source_location by) {
  if (row.game.id != MyGame::CurrentMiniGame::None) return door::StartGame(row, visit, by);
  // On from a level or a list, a mode keeps the source that was noted when the player chose it.
  if (row.over || !visit.from.empty()) NoteSource(row, visit);
  if (row.over) {
    // Only the first slot is tested, so the row of an overlay must fill its marks from the front.
    if (row.marks[0]) SetMarks(row);
    return LevelLoader::LoadLevelAdditive(row.over, row.panel, by);
  }
  if (!row.screen) return row.open(visit);
  if (!visit.isOnward) Mark(row, visit);
  // The mode is that of the last stop: home with then = special_events enters SpecialEvents before
  // the home scene loads. NONE leaves the current mode as it is.
  const GameMode mode = PlaceRow::Of(visit.then.value_or(row.place)).mode;
  if (mode != GameMode::NONE) CurrentLevel::Enter(mode);
  const std::string left = LevelLoader::GetActiveSceneName();
  if (!isSlow) return LevelLoader::LoadLevel(row.screen, left, LoadMode::Single, by);
  GameplayLoading::ComingOutOFGameplay = true;
  GameplayLoading::LoadScene(row.screen, left, visit.onceThere);
}

void GoAsItsButton(const PlaceRow& row, const Visit& visit, std::source_location by) {
  if (row.needsNetwork && !NetworkChecks::NetworkAvailable(true)) return;
  MainMenuScript* home = MainMenuScript::instance.Get();
  if (row.atHome && home) {
    NoteSource(row, visit);
    door::Uncover(*home);
    // A start from the featured row may have been given up.
    GameManager::EnteredFromFeaturedCarousel = false;
    GameManager::SetVuvudorEdade(false, SE_EVENT_TYPE::None);
    UnlockMultiplayerPopup::FromMuliplayerLocked = visit.from == "multiplayer_locked_popup";
    UnlockMultiplayerPopup::Select_Content_Set = visit.isReported;
    return row.atHome(*home);
  }
  if (row.place == Place::home && home) {
    door::Uncover(*home);
    return home->ComeBack();
  }
  // Without an open home screen a mode is reached through home: the place travels in then, Mark
  // sets its flags, and AskedFor hands it out afterwards. isFromLevel is read before Leave, while
  // the styling screen is still there to be found.
  if (row.place == Place::home || row.atHome) {
    Visit home{.isFromLevel = OpenScreen<StylingScreen>() != nullptr, .isReported = visit.isReported};
    if (row.atHome) home.then = row.place;
    return Leave([home, by] { GoStraightTo(Place::home, home, by); });
  }
  // Such a row is spot_the_difference: its button fetches the content first, while the straight
  // way runs StartGame, which loads row.over.
  if (row.over && row.open) return row.open(visit);
  // The row may be held by reference because the table is static. The visit is copied, since the
  // answer to the leave question can come after this call has returned.
  if (row.screen) return Leave([&row, visit, by] { GoIn(row, visit, false, by); });
  GoIn(row, visit, false, by);
}

void Open(Place place, const Visit& visit, Way way, std::source_location by) {
  const std::string_view file = by.file_name();
  LogInfo("[Go:] {}{}{}, asked for by {}:{}", NameOf(place), visit.from.empty() ? "" : " from ", visit.from,
          file.substr(file.rfind('/') + 1), by.line());
  const PlaceRow& row = PlaceRow::Of(place);
  // daily_reward has none of the three, so it takes the button's way even when asked for straight;
  // GoIn would find nothing to load or call.
  const bool hasScene = row.screen || row.over || row.open;
  if (way == Way::AsItsButton || !hasScene) GoAsItsButton(row, visit, by);
  else GoIn(row, visit, way == Way::Slow, by);
}

// What layouts call.
class Go : public Component {
 public:
  COMPONENT_TYPE(Go)
  void To(Place place) {
    // The dialog on which the button stands would cover the place.
    for (const char* dialog : {Strings::SCENE_SETTINGS, Strings::SCENE_POPUP})
      if (Scenes::IsOpen(dialog)) LevelLoader::UnloadAdditive(dialog);
    GoTo(place);
  }
};
COMPONENT(Go, (), (To))

void Check(std::string_view place) {
  if (ValueOf<Place>(place)) return;
  std::vector<std::string> known;
  for (const EnumName& name : TypeOf<Place>().names) known.emplace_back(name.name);
  std::string help = DidYouMean(place, known);
  if (help.empty()) help = "; the places are " + Join(known, ", ");
  throw std::invalid_argument(place.empty() ? "Go.To lacks its place, as in Go.To(store)" + help
                                            : fmt::format("there is no place {}{}", place, help));
}

// The constant exists for its initialiser, which gives foundation's hook the function Open, so
// that code there can open places without including the door.
[[maybe_unused]] const bool isConnected = [] {
  foundation::Ask().open = Open;
  return SharedActions::Add("Go", Check);
}();

}  // namespace

// Relies on Scenes::Open() listing from the bottom up: with home, store and settings open,
// uncovering home unloads the other two. The list is a copy, so unloading cannot disturb the loop.
// A screen whose scene is not listed changes nothing.
void door::Uncover(const Component& screen) {
  const std::vector<Scene*> open = Scenes::Open();
  const auto own = std::ranges::find(open, screen.GetObject()->GetScene());
  if (own == open.end()) return;
  for (const Scene* above : std::ranges::subrange(own + 1, open.end()))
    LevelLoader::UnloadAdditive(above->name);
}

// Rows without atHome or open are passed over, so the profile's flag stays set. The first match in
// table order wins: special_events and special_event_levels share a flag, and the answer is
// special_events for both. Clearing every flag on a match is what makes the answer come once.
std::optional<Place> door::AskedFor() {
  for (const PlaceRow& row : PlaceRow::All())
    if ((row.atHome || row.open) &&
        std::ranges::any_of(row.marks, [](bool* mark) { return mark && *mark; })) {
      ClearMarks();
      return row.place;
    }
  return {};
}
