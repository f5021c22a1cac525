/*
 * Builds the hub's slots from the game list and settles where the player goes on leaving. OnStart
 * makes one slot per game and passes on a request to open one directly; the slots then do the
 * opening. While the hub is enabled, RunState::isMiniGame is set, and OnDisable clears it with the
 * current game. Leave closes the hub itself, while ExitOpenedMiniGame closes a game together with
 * the hub and chooses what comes next.
 */
#include "game/mini_games/hub/mini_game_level_select.h"

#include <algorithm>

#include "engine/resources/resources.h"
#include "game/analytics/events/mini_games.h"
#include "game/catalog_system/scene/scene_handler.h"
#include "game/economy/gifts/reward_system.h"
#include "game/economy/prizes/free_rewards.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/mini_games/hub/mini_game_slot.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT(MiniGameLevelSelect, (miniGameButtonPrefabList, m_moreGameComingSoon, buttonContainer, popupParent),
          (OnBackClick))

namespace {
constexpr const char* kScene = Strings::SCENE_MINI_GAME_LEVELSELECT;
}

void MiniGameLevelSelect::OnCreate() {
  Instance = this;
  CatalogSceneHandler::CloseIfOpen();
  backInHub.Add(this, [this] {
    UpdateUI();
    ReportShownAgain();
  });
  // The back button leaves just as OnBackClick does, but without reporting a tap.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    Leave();
    return true;
  });
}

void MiniGameLevelSelect::OnEnable() { RunState::isMiniGame = true; }

void MiniGameLevelSelect::OnDisable() {
  RunState::isMiniGame = RunState::isMiniGamePlayScreen = false;
  // OnStart reads this value to find the game asked for, so a leftover one must not reach the next
  // visit.
  RunState::currentMiniGame = MyGame::CurrentMiniGame::None;
}

void MiniGameLevelSelect::OnStart() {
  QorvFireBaseEvents::LogFreeRewardList(GameAction::shown, "minigame");
  // The mark is saved at once, so the first-visit report is sent a single time.
  if (Saved::FTUEMiniGame != 1) {
    Saved::FTUEMiniGame = 1;
    QorvFireBaseEvents::LogFTUEFreeRewardList(GameAction::tap, "minigame");
  }
  const bool isGift = RunState::currentMiniGame == MyGame::CurrentMiniGame::special_gift;
  const std::string_view askedFor = isGift ? "surprise_gift" : NameOf(RunState::currentMiniGame);
  // The slot of a gift that is not due shows how long it takes.
  const bool isAskedFor = Take(RunState::OpenMiniGame) && (!isGift || RewardSystem::instance->IsGiftReady());
  for (const MiniGameSO& game : Resources::Table<GameListSO>(GameListSO::ASSET_PATH).miniGames) {
    // The number of slots made so far serves as the index. With 4 templates, slots 0 to 3 get
    // their own, and the fifth game gets min(4, 3) = 3, the last. There must be at least one
    // template, or the subtraction wraps around.
    const std::size_t look = std::min(miniGameSlots.size(), miniGameButtonPrefabList.size() - 1);
    auto* slot =
        Object::Copy(miniGameButtonPrefabList[look].Get(), buttonContainer.Get())->Get<MiniGameSlot>();
    slot->Setup(game, isAskedFor && game.name == askedFor);
    miniGameSlots.emplace_back(slot);
  }
  Object::Copy(m_moreGameComingSoon.Get(), buttonContainer.Get());
}

void MiniGameLevelSelect::UpdateUI() {
  for (const Ref<MiniGameSlot>& slot : miniGameSlots) slot->Refresh();
}

void MiniGameLevelSelect::ReportShownAgain() {
  if (Instance) QorvFireBaseEvents::LogFreeRewardList(GameAction::shown, "minigame");
}

void MiniGameLevelSelect::OnBackClick() {
  QorvFireBaseEvents::LogFreeRewardList(GameAction::tap, "minigame", "back");
  Leave();
}

void MiniGameLevelSelect::Leave() {
  // A second press while the scene is still unloading does nothing, so the store and home are not
  // opened twice.
  if (std::exchange(isLeaving_, true)) return;
  auto* home = OpenScreen<HomeScreen>();
  // Home is told only when it is what the player will see, not when the profile or the store
  // covers it.
  if (home && !Scenes::IsOpen(Strings::SCENE_PROFILE) && !Scenes::IsOpen(Strings::SCENE_STORE))
    home->ComeBack();
  // What was won here may pay for the item that waits in the styling screen.
  if (auto* styling = OpenScreen<StylingScreen>()) styling->RefreshLockedItem();
  // The flag is used up here, so only the visit that began in the store returns there.
  if (Take(RunState::accessedMiniGameFromStore)) LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE);
  LevelLoader::UnloadAdditive(kScene);
}

// An empty name means that only the hub is to go.
void MiniGameLevelSelect::ExitOpenedMiniGame(const std::string& miniGameScene) {
  if (!miniGameScene.empty()) LevelLoader::UnloadAdditive(miniGameScene);
  LevelLoader::UnloadAdditive(kScene);
  const bool isFromHome = RunState::OpenMiniGameFromHomeBanner;
  const bool isFromResult = RunState::OpenMiniGameFromEndBanner || OpenScreen<ResultScreen>();
  if (auto* home = OpenScreen<HomeScreen>(); home && isFromHome) home->OnReturnedToHome();
  else if (!isFromResult) return LevelLoader::LoadLevelAdditive(kScene);
  Take(RunState::accessedMiniGameFromStore);
}
