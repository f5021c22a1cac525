/*
 * Turns the key of a mini-game into an opened scene or popup. StartMiniGame sends two keys down
 * branches of their own and looks the rest up in kStarts. For those it first writes the shared
 * RunState, then reports to analytics, and last loads a scene additively or makes the popup for
 * codes. An unknown key opens nothing.
 */
#include "game/mini_games/hub/starts.h"

#include <algorithm>

#include "engine/layout/layouts.h"
#include "game/ads/ad_helper.h"
#include "game/analytics/events.h"
#include "game/economy/play_and_earn/play_and_earn.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/mini_games/redeem/redeem_popups.h"
#include "game/spot_the_difference/opening.h"

using namespace engine;
using MyGame::CurrentMiniGame;

namespace {

struct Start {
  std::string_view key;
  CurrentMiniGame game;
  const char* scene;  // none: the popup for codes
  bool reportsPlay = true;
  bool hasLock = false;
};
constexpr Start kStarts[] = {
    {"spin_wheel", CurrentMiniGame::spin_wheel, Strings::SCENE_MINI_GAME_SPINWHEEL, true, true},
    {"scratch_card", CurrentMiniGame::scratch_card, Strings::SCENE_MINI_GAME_SCRATCHCARD, true, true},
    {"surprise_gift", CurrentMiniGame::special_gift, Strings::SCENE_REWARDS},
    {"reward_streak", CurrentMiniGame::reward_streak, Strings::SCENE_REWARD_STREAK},
    {"word_connect", CurrentMiniGame::word_connect, Strings::SCENE_MINI_GAME_WORD_CONNECT, false},
    {"redeem_insta", CurrentMiniGame::redeem_insta, nullptr}};

void OpenPlayAndEarn(MiniGameOpener opener, Object* parent) {
  // From the hub the current game is left as it was.
  if (opener == MiniGameOpener::Banner) RunState::currentMiniGame = CurrentMiniGame::play_and_earn;
  RunState::isMiniGame = true;
  QorvFireBaseEvents::LogFreeRewardList(GameAction::tap, "play_and_earn", "play_and_earn");
  // The name set below is what this search finds, so a repeated tap replaces the offer instead of
  // stacking another.
  if (Object* open = parent->Find("PlayAndEarnOffer")) open->Destroy();
  Object* popup = Layouts::Make(PlayAndEarn::RESOURCE_PATH, parent);
  popup->name = "PlayAndEarnOffer";
  popup->Get<PlayAndEarn>()->Show("free_rewards_list");
}

}  // namespace

void StartMiniGame(const std::string& key, MiniGameOpener opener, Object* popupParent) {
  // Asked ahead of the network check, so being offline does not stop this offer here.
  if (key == "play_and_earn") return OpenPlayAndEarn(opener, popupParent);
  if (!NetworkChecks::NetworkAvailable(true)) return;
  if (key == "spot_the_difference") return QorvPlugin::STD::OpenGame(popupParent);
  const Start* start = std::ranges::find(kStarts, key, &Start::key);
  if (start == std::end(kStarts)) return LogError("[MiniGameSlot:] There is no mini-game {}", key);

  RunState::currentMiniGame = start->game;
  RunState::isMiniGame = QorvAdHelper::isIngameTimeStarted = true;
  // Assigned on each start, so an earlier true does not linger. spin_wheel from a banner gives
  // true and loads the level select below; from the hub it gives false and loads its own scene, as
  // reward_streak does from either.
  RunState::OpenMiniGame = start->hasLock && opener == MiniGameOpener::Banner;
  QorvFireBaseEvents::LogDisplayMiniGame(GameAction::shown, key);
  if (start->reportsPlay)
    QorvFireBaseEvents::LogDisplayMiniGameGamePlay(GameAction::tap, key, MiniGameStatus::start, key);
  if (start->hasLock) QorvFireBaseEvents::LogMiniGameStartLevel(key, 1);

  if (RunState::OpenMiniGame) LevelLoader::LoadLevelAdditive(Strings::SCENE_MINI_GAME_LEVELSELECT);
  else if (start->scene) LevelLoader::LoadLevelAdditive(start->scene);
  else if (!RedeemInstaPopup::instance) Layouts::Make(RedeemInstaPopup::RESOURCE_PATH, popupParent);
}
