/*
 * Loads the home page's assets once in a run and then reads ahead the layouts of some scenes,
 * spread over several frames. BeginWarm starts the Warm routine on the component it is given, and
 * IsWarmed tells whether the assets are in. Both rest on one state for the whole process, which
 * moves from Cold through Warming to Warm and never back, so several screens may call BeginWarm
 * and only the first one starts the work.
 */
#include "game/home/sections/warm_cache.h"

#include "engine/core/log.h"
#include "engine/layout/layouts.h"
#include "engine/object/object.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "game/content/asset_bundle_api.h"
#include "game/content/headers/event_headers.h"
#include "game/home/sections/home_screen_collection.h"

using namespace engine;

namespace Qorv {

namespace {

enum class State { Cold, Warming, Warm } state = State::Cold;

constexpr const char* kKept[] = {"HomeScreen/FeaturedEventsList_DC", "HomeScreen/SpecialRecList",
                                 "HomeScreen/PlayAndWinList",        "HomeScreen/MoreGameList",
                                 "HomeScreen/DynamicInstagram",      "HomeScreen/FeaturedEvent_DC",
                                 "HomeScreen/DynamicSpecialRec",     "HomeScreen/DynamicSpecialRecMain",
                                 "HomeScreen/DynamicMiniGame",       "HomeScreen/DynamicAlsoPlay"};

// Home itself, and the largest of those behind its tiles.
constexpr const char* kScenes[] = {"MainMenu", "SpecialEvents", "specialEventsLists", "VuvudorEdadeEvents",
                                   "WordConnect"};

Routine Warm() {
  int kept = 0;
  auto collection = Resources::Load<HomeScreenCollection>("HomeScreenCollection");
  kept += co_await collection;
  for (const char* path : kKept) kept += co_await Resources::Load<Object>(path);
  // Without a loaded collection only its banners are left out; the steps after it still run.
  if (collection->result)
    for (const DataRequiredPerMode& look : collection->result->GetOtherRecommedationData)
      if (!look.bannerImage.empty()) kept += co_await Resources::Load<Sprite>(look.bannerImage);
  // Set before the scenes are read, so IsWarmed speaks for the assets alone.
  state = State::Warm;
  LogInfo("[HomeScreenWarmCache] Warmed {} home assets during Intro", kept);
  for (const char* scene : kScenes) {
    // Waiting a frame before each scene keeps the reads from piling up in a single one.
    co_await NextFrame();
    Layouts::ReadAhead(scene);
  }
  // What every list of levels asks for.
  co_await NextFrame();
  AssetBundleAPIBehaviour::Instance();
  for (GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer})
    EventHeaders::EventHeadersConfig::Of(mode);
}

}  // namespace

bool HomeScreenWarmCache::IsWarmed() { return state == State::Warm; }

void HomeScreenWarmCache::BeginWarm(Component* host) {
  // A null host leaves the state Cold, so a later call can still start the work. Once it is
  // Warming no call starts it again, even if the host is gone before the routine ends.
  if (state == State::Cold && host) {
    state = State::Warming;
    host->StartRoutine(Warm());
  }
}

}  // namespace Qorv
