/*
 * Signs the player in at the platform's games service and holds who she is. Login moves the shared
 * state from INITIALIZING to INITIALIZED or FAILED, and copies the account's details before it
 * loads the picture. IsLoggedIn turns true only after the picture has come or been given up, so
 * listeners of loggedIn find everything in place.
 */
#include "game/persistence/cloud/social.h"

#include "engine/core/log.h"
#include "engine/net/http.h"
#include "engine/render/pixels.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "platform/games/games.h"

using platform::GamesService;

namespace QorvPlugin {

engine::Routine Social::Login(bool isInteractive) {
  // A second caller waits for the running sign-in and then goes by its result: after a success it
  // is done, after a failure it makes a try of its own.
  if (state == State::INITIALIZING) co_await engine::Until([] { return state != State::INITIALIZING; });
  if (IsLoggedIn()) co_return;
  state = State::INITIALIZING;
  // Stands for a sign-in that throws: without an answer from the service the state ends as FAILED
  // and not as INITIALIZING, on which later callers would wait forever.
  auto status = GamesService::SignInStatus::InternalError;
  // Whatever goes wrong on the way, the sign-in ends.
  try {
    co_await platform::Games().SignIn(isInteractive, status);
  } catch (const std::exception& error) {
    engine::LogError("[SOCIAL]: {}", error.what());
  }
  isCanceled = status == GamesService::SignInStatus::Canceled;
  if (status != GamesService::SignInStatus::Success) {
    state = State::FAILED;
    co_return;
  }
  platform::GamesPlayer player = platform::Games().Player();
  PlayerId = player.id;
  FirstName = player.name;
  UserImageUrl = player.picture;
  co_await LoadPicture();
  state = State::INITIALIZED;
  loggedIn.Raise();
}

void Social::Logout() { state = State::NONE; }

// A player without a picture is signed in all the same.
engine::Routine Social::LoadPicture() {
  constexpr std::size_t kLimit = 4 << 20;
  // Cleared first, so that no early return below leaves the picture of the player before.
  DisplayPicture = nullptr;
  if (UserImageUrl.empty()) co_return;
  if (!UserImageUrl.starts_with("https://")) {
    DisplayPicture = engine::Resources::Get<engine::Sprite>(UserImageUrl);
    co_return;
  }
  auto request = engine::Http::Get(UserImageUrl, {.timeout = 10, .limit = kLimit});
  if (!co_await request->End()) co_return;
  engine::Pixels pixels = engine::Pixels::Decode(request->Body(), UserImageUrl);
  if (pixels.Empty()) co_return;
  static std::unique_ptr<engine::Texture> texture;
  static std::unique_ptr<engine::Sprite> sprite;
  texture = engine::Texture::Make(std::move(pixels), "player");
  sprite = engine::Sprite::Whole(*texture, "player");
  DisplayPicture = sprite.get();
}

}  // namespace QorvPlugin
