/*
 * Fetches the pictures of promoted games and keeps each in a file named by the game's number. The
 * saved list is parsed into GameDatas::AlsoPlayData, and one routine goes through its games in
 * turn. Settings remember the address that each file came from, which decides in the next run
 * whether it is fetched again. alsoplayLoaded turns true with the first picture that can be used.
 */
#include "game/content/promotions/promo_caching.h"

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/render/pixels.h"
#include "engine/settings/settings.h"
#include "game/content/content_server.h"
#include "game/foundation/timing/singleton.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT(PromoCaching, (), ())

std::string PromoCaching::PictureFile(int number) {
  return Places::Persistent() + "/alsoplay_" + std::to_string(number) + ".alsoplay";
}

void PromoCaching::OnCreate() { BecomeTheOne(promoCaching, this); }

void PromoCaching::LoadAllPromotionData() {
  if (!std::exchange(wasStarted, true)) fetching = StartRoutine(FetchAlsoPlay());
}

Routine PromoCaching::FetchAlsoPlay() {
  const std::string list = Saved::EndScreenAlsoPlay;
  if (list.empty() || !Guard("alsoplay_data", [&] { GameDatas::AlsoPlayData = ParseJson(list); })) co_return;
  // A copy, so that the loop keeps its list across the waits even if the shared one is replaced.
  const Json games = GameDatas::AlsoPlayData;
  if (!games.is_object() || !Device::IsOnline()) co_return;
  const int count = static_cast<int>(games.size());
  // Relies on keys that run from "1" without a gap: with "1" and "3" the count is 2, and "3" is
  // not reached.
  for (int number = 1; number <= count; ++number) {
    const std::string key = std::to_string(number);
    const Json game = games.value(key, Json());
    const std::string address = game.is_object() ? game.value("image_url", std::string()) : "";
    if (address.empty()) {
      alsoplayLoaded |= game.is_object();  // its picture ships with the game
      continue;
    }
    // Settings hold the addresses as JSON, in quotes.
    const std::string fetched = Json(address).dump();
    // Both must hold: a new address under the same number, or a deleted file, leads to a new
    // download.
    if (Settings::GetText("_image_url" + key) == fetched && Files::Exists(PictureFile(number))) {
      alsoplayLoaded = true;
      continue;
    }
    auto request = Http::Get(ContentServer::SanitizeBundleUrl(address), {.timeout = 20, .limit = 8u << 20});
    // In two steps: the compiler would decode before it waits.
    bool hasArrived = co_await request->End();
    // Decoding only tests that the answer is a picture; the file gets the bytes as they came.
    // After a failure the settings stay untouched, so the next run tries again.
    if (!hasArrived || Pixels::Decode(request->Body(), address).Empty()) continue;
    // The address last: a picture that was not written is fetched again.
    if (!Files::Write(PictureFile(number), request->Body())) continue;
    Settings::SetText("_image_url" + key, fetched);
    // Kept as JSON like the address; a game without a link gets a quoted empty string.
    Settings::SetText("_click_url" + key, game.contains("click_url") ? game["click_url"].dump() : "\"\"");
    alsoplayLoaded = true;
  }
}
