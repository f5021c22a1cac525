/*
 * Starts mini-games and opens their hub and the popups that are no scenes. StartGame notes the
 * player's way and the chosen game in RunState, reports the start, and then loads the hub, the
 * game's overlay or whatever the row's opener brings. The way has to be noted before anything
 * loads, because it is worked out from the scenes open at that moment. The door::Open functions
 * and FetchTheDifferences stand in the table of places as its openers, and they share the helpers
 * for the report source and the popup parent.
 */
#include "game/door/games.h"

#include <algorithm>
#include <ranges>

#include "engine/layout/layouts.h"
#include "engine/scene/scenes.h"
#include "engine/ui/canvas.h"
#include "game/ads/ad_helper.h"
#include "game/analytics/context.h"
#include "game/analytics/events/home.h"
#include "game/analytics/events/mini_games.h"
#include "game/catalog_system/store/entrance.h"
#include "game/door/door.h"
#include "game/economy/header/header_coin_handler.h"
#include "game/economy/play_and_earn/play_and_earn.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/home/screen/main_menu.h"
#include "game/mini_games/hub/mini_game_level_select.h"
#include "game/mini_games/redeem/redeem_popups.h"
#include "game/spot_the_difference/opening.h"

using namespace engine;
using MyGame::CurrentMiniGame;

namespace {

constexpr const char* kHub = Strings::SCENE_MINI_GAME_LEVELSELECT;

// What the store may lie over.
bool IsAmongTheGames() {
  // The store is not listed: OpenTheHub unloads it first and then, if one of these is there, loads
  // no second hub.
  return std::ranges::any_of(
      std::array{kHub, Strings::SCENE_MINI_GAME_STD, Strings::SCENE_MINI_GAME_WORD_CONNECT,
                 Strings::SCENE_REWARDS, Strings::SCENE_REWARD_STREAK},
      Scenes::WillBeOpen);
}

// Under the topmost screen: for popups that are no scenes of their own.
Object* PopupParent() {
  // The hub comes first, then the result screen, and after them the topmost scene with a canvas
  // among its roots. Null when no open scene has one.
  if (const auto& hub = MiniGameLevelSelect::Instance) return hub->popupParent.Get();
  if (const auto* result = OpenScreen<ResultScreen>()) return result->PopupParent();
  for (Scene* scene : Scenes::Open() | std::views::reverse)
    for (Object* top : scene->Roots())
      if (auto* canvas = top->GetInChildren<Canvas>(false)) return canvas->GetObject();
  return nullptr;
}

// A from that names a GameScreen wins. Otherwise the open screen decides, with ingame as the last
// resort.
GameScreen SourceOf(const Visit& visit) {
  if (auto given = ValueOf<GameScreen>(visit.from)) return *given;
  if (MainMenuScript::instance) return GameScreen::home_banner;
  return OpenScreen<ResultScreen>() ? GameScreen::chapter_endscreen_2 : GameScreen::ingame;
}

// Where the player is after the game: back in the hub, or on the screen from which she went straight to it.
void NoteTheWay(const Visit& visit) {
  // An onward visit keeps the flags of the step before it, because the screens open now no longer
  // tell where the player began.
  if (visit.isOnward) return;
  const bool isInHub = Scenes::IsOpen(kHub);
  RunState::OpenMiniGameFromHomeBanner = !isInHub && MainMenuScript::instance;
  RunState::OpenMiniGameFromEndBanner = !isInHub && OpenScreen<ResultScreen>();
  if (!isInHub) QorvFireBaseEvents::MinigamePopupSource = SourceOf(visit);
}

}  // namespace

void door::StartGame(const PlaceRow& row, const Visit& visit, std::source_location by) {
  const std::string name(NameOf(row.place));
  const auto& [id, hasLock, reportsPlay, reportsPlayAtHome] = row.game;
  NoteTheWay(visit);
  RunState::currentMiniGame = id;
  QorvAdHelper::MiniGameName = NameOf(id);
  RunState::isMiniGame = QorvAdHelper::isIngameTimeStarted = true;
  QorvFireBaseEvents::LogDisplayMiniGame(GameAction::shown, name);
  // Reads the flag that NoteTheWay has just settled. reward_streak, with true and false, reports
  // its play from the hub or the result screen, but not from the home banner.
  if (RunState::OpenMiniGameFromHomeBanner ? reportsPlayAtHome : reportsPlay)
    QorvFireBaseEvents::LogDisplayMiniGameGamePlay(GameAction::tap, name, MiniGameStatus::start, name);
  if (hasLock) QorvFireBaseEvents::LogMiniGameStartLevel(name, 1);

  // spin_wheel with the hub closed loads the hub, which finds the game in currentMiniGame; with
  // the hub open its own overlay loads. redeem_insta has neither lock nor overlay and falls
  // through to row.open.
  RunState::OpenMiniGame = hasLock && !Scenes::IsOpen(kHub);
  if (RunState::OpenMiniGame) LevelLoader::LoadLevelAdditive(kHub, {}, by);
  else if (row.over) LevelLoader::LoadLevelAdditive(row.over, {}, by);
  else row.open(visit);
}

void door::OpenTheHub(const Visit& visit) {
  // Has to be asked before the next line unloads the store.
  const bool isInStore = Scenes::IsOpen(Strings::SCENE_STORE);
  LevelLoader::UnloadAdditive(Strings::SCENE_STORE);
  if (IsAmongTheGames()) return;
  QorvFireBaseEvents::MinigamePopupSource = SourceOf(visit);
  // Games lead back to the hub, also one that it opens by itself.
  RunState::OpenMiniGameFromHomeBanner = RunState::OpenMiniGameFromEndBanner = false;
  RunState::accessedMiniGameFromStore = isInStore;
  // With then = spin_wheel the hub is told to open that game. Without then, currentMiniGame keeps
  // its old value and OpenMiniGame is false.
  RunState::OpenMiniGame = visit.then.has_value();
  if (visit.then) RunState::currentMiniGame = PlaceRow::Of(*visit.then).game.id;
  LevelLoader::LoadLevelAdditive(kHub);
}

void door::FetchTheDifferences(const Visit& visit) {
  NoteTheWay(visit);
  QorvPlugin::STD::OpenGame(PopupParent());
}

void door::OpenRedeemCodes(const Visit&) {
  if (!RedeemInstaPopup::instance) Layouts::Make(RedeemInstaPopup::RESOURCE_PATH, PopupParent());
}

void door::OpenPlayAndEarn(const Visit& visit) {
  NoteTheWay(visit);
  // This row has no game entry, so StartGame never handles it and the state is set here.
  if (!Scenes::IsOpen(kHub)) RunState::currentMiniGame = CurrentMiniGame::play_and_earn;
  RunState::isMiniGame = true;
  QorvFireBaseEvents::LogFreeRewardList(GameAction::tap, "play_and_earn", "play_and_earn");
  Object* parent = PopupParent();
  if (Object* open = parent->Find("PlayAndEarnOffer")) open->Destroy();
  Object* popup = Layouts::Make(PlayAndEarn::RESOURCE_PATH, parent);
  // The next call finds the popup by this name and destroys it before making another.
  popup->name = "PlayAndEarnOffer";
  popup->Get<PlayAndEarn>()->Show("free_rewards_list");
}

// It leads on to levels, so a running one is left first.
void door::OpenTheCatalogue(const Visit&) {
  // From a level the way leads home with then = catalogue, whose flag lets AskedFor name it there.
  // The level is checked first, as it needs the player's consent.
  if (auto* styling = OpenScreen<StylingScreen>()) {
    Uncover(*styling);
    return styling->AskToLeaveLevel(
        [] { GoStraightTo(Place::home, {.then = Place::catalogue, .isFromLevel = true}); });
  }
  if (MainMenuScript* home = MainMenuScript::instance.Get()) {
    Uncover(*home);
    return home->ShowCatalog();
  }
  CatalogEntrance::Open(PopupParent(), nullptr);
}
