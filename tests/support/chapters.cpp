/*
 * Drives a game through its levels by waiting for something to be shown and then tapping it. The
 * level helpers both end in results::Claim; one plays the styling through, the other hands over
 * the saved look with a given score. The short pauses between the steps count in the game's time.
 */
#include "tests/support/chapters.h"

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/resources/resources.h"
#include "engine/ui/scroll_view.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/start/level_facts.h"
#include "game/results/chapters.h"
#include "game/results/stars.h"
#include "game/styling/submission/hand_over.h"
#include "platform/remote_config/file_remote_config.h"
#include "tests/support/journey.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

using namespace engine;

namespace chapters {

// Each call starts again from the shipped defaults, so a value set by an earlier call is not
// carried over.
void Configure(const std::string& key, const std::string& value) {
  Json values = ParseJson(*Resources::Text("RemoteConfigDefaults"));
  values[key] = value;
  platform::SetRemoteConfig(std::make_shared<platform::FileRemoteConfig>(values.dump()));
}

void Reach(Playtest& game, const std::string& scene) {
  game.WaitFor([&] { return journey::IsAt(scene); });
  game.Wait(0.6);
}

void TapInList(Playtest& game, const std::string& name) {
  ScrollView& list = *game.Find("List").Get<ScrollView>();
  // A list that still glides would carry the row away from where Show puts it.
  list.SetSpeed({0, 0});
  list.Show(*game.Find(name).GetRect());
  // One frame passes between the scroll and the tap, so that the tap meets the row in its new
  // place.
  game.Frame();
  game.Tap(name);
}

void PlayLevel(Playtest& game) {
  if (LevelRules::isMultiPlayerGameplay()) {
    results::PassTheSearch(game);
    styling::PlayToTheEnd(game);
    game.WaitFor([&] { return game.IsShown("Buttons/Next"); }, 30);
    game.Wait(0.5);
    game.Tap("Buttons/Next");
  } else {
    journey::PassTheCard(game);
    results::WaitForTheLevel(game);
    styling::PlayToTheEnd(game);
  }
  results::Claim(game);
}

void FinishLevel(Playtest& game, float score) {
  game.Wait(1);
  // The score has to stand before the look is handed over and the score scene loads.
  GameDatas::myCurrentScore = score;
  HandOver::Complete(*LevelFacts::SavedLook());
  LevelLoader::LoadLevel("ScoreScene", "Ingame");
  game.Wait(0.1);
  results::Claim(game);
}

}  // namespace chapters
