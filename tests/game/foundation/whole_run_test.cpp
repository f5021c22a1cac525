// What must hold from the real first scene on.
#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/data/one_string.h"
#include "engine/files/places.h"
#include "game/analytics/state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/gameplay_loading.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/foundation/timing/yielder.h"
#include "game/gamedata/items/item_price_config.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved.h"
#include "platform/remote_config/file_remote_config.h"
#include "tests/support/journey.h"

using namespace engine;

namespace {

// The remote values have to be in place before the Preloader starts to fetch them. After the fetch
// has completed, two more seconds pass so that the game can take the values in.
void StartWith(Playtest& game, const Json& remote) {
  platform::SetRemoteConfig(std::make_shared<platform::FileRemoteConfig>(remote.dump(), ""));
  game.Load("Preloader");
  game.WaitFor([] { return RemoteConfigManager::HasFetchCompleted; });
  game.Wait(2);
}

int PriceOfDress() {
  return Qorv::GameManager::itemPriceConfig->GetItemCost(MyGame::Category::Dress, "dress_20")->currencyValue;
}

TEST(WholeRun, EveryLoadEndsTheDelayedCalls) {
  Playtest game;
  journey::PlayFirstRun(game);
  // The call is due after half a second, but the tap loads another scene first. The full second of
  // waiting would let it fail the test if it had outlived the load.
  Yielder::InvokeAfterYield([] { ADD_FAILURE(); }, 0.5f);
  game.Tap("Header/Settings");
  game.Wait(1);
}

TEST(WholeRun, TheLoadingScreenCoversWhatSetsItselfUpBehindIt) {
  Playtest game;
  journey::PlayFirstRun(game);
  GameplayLoading::ComingOutOFGameplay = true;
  GameplayLoading::LoadScene("MainMenu", "Ingame");
  game.Wait(1);
  // One second after the load the screen still catches the tap, which the player reports as an
  // error; after three seconds the same button can be reached.
  EXPECT_THROW(game.Tap("Header/Settings"), PlayerError);
  game.Wait(2);
  EXPECT_NO_THROW(game.Tap("Header/Settings"));
}

TEST(WholeRun, AnEventThatCannotNameItsLevelStopsNoReport) {
  // Declared before the game and so destroyed after it, which keeps the registered pointer valid
  // while the game runs.
  struct : LevelSource {
    int GetActualLevelNumber(int) const override { throw std::out_of_range("no such level"); }
  } events;
  Playtest game;
  LevelSource::Set(GameMode::SpecialEvents, &events);
  analytics::Now();
  EXPECT_EQ(game.Errors(), "") << "it is not asked in other modes";
  // Now the source is asked and throws. The report must still come about, with its event marked as
  // not ready.
  CurrentLevel::mode = GameMode::SpecialEvents;
  EXPECT_FALSE(analytics::Now().specialEvent.ready);
  LevelSource::Set(GameMode::SpecialEvents, nullptr);
}

TEST(WholeRun, RemoteValuesThatMakeNoSenseLeaveTheOldOnes) {
  Playtest game;
  const std::string kept = Places::Persistent() + "/" + ItemPriceConfig::PERSISTENT_FILE_NAME;
  const std::string prices = R"({"datas":[{"item":"dress_20","type":0,"value":-500}]})";
  SaveOneString(kept, prices);
  // Three billion does not fit into a signed 32-bit number, a cost of -1 makes no sense, and the
  // row of open brackets is not complete JSON.
  StartWith(game, {{"multiplayerUnlock", 3'000'000'000},
                   {"votingUnlock", -1},
                   {"updated_locked_item_data", std::string(100'000, '[')}});
  EXPECT_EQ(Saved::MultiplayerUnlockCost, 10'000);
  EXPECT_EQ(Saved::VotingUnlock, 500);
  EXPECT_EQ(LoadOneString(kept), prices);
  // The kept file still says -500, yet the price that the game uses does not go below 0.
  EXPECT_EQ(PriceOfDress(), 0);
}

}  // namespace
