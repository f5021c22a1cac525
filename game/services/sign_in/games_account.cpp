/*
 * Signs the player in to the games service and keeps the resulting profile. A sign-in by hand runs
 * through the cloud manager, and its outcome passes OnLoginProgress before the player is told. A
 * silent one runs in GameSave and tells the player nothing. Success on either way ends in
 * GPGManager_authenticationSucceededEvent, which stores the player and loads the picture. The two
 * settings in GooglePlus connect the parts: they record past successes and failures, and
 * SignInSilently reads them to decide whether it may start.
 */
#include "game/services/sign_in/games_account.h"

#include <fmt/format.h>

#include <utility>

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "game/analytics/events/start_up.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/timing/singleton.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/cloud/cloud_init_manager.h"
#include "game/persistence/cloud/social.h"
#include "game/persistence/saved.h"
#include "game/persistence/scriptable_object_holder.h"
#include "game/ui/popups/info_popup.h"
#include "platform/games/games.h"
#include "platform/overlay/system_sheet.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(GameSave, (), ())

namespace {

// The screen that asked may have closed by the time the answer comes.
Routine SignInAndTell() {
  co_await CloudInitManager::Instance().SignIn(true);
  const bool isSignedIn = GooglePlus::IsSignedIn();
  // The outcome is recorded before any message, so the settings and the profile are up to date
  // whichever way the routine ends below.
  GooglePlus::OnLoginProgress(isSignedIn ? 0 : 1);
  if (!isSignedIn) co_return GooglePlus::TellThatSignInFailed();
  // The home screen asks which progress counts, as soon as it is free.
  if (CloudInitManager::HasCloudData() && OpenScreen<HomeScreen>()) co_return;
  // Being signed in does not mean that progress is kept; the text depends on whether a cloud save
  // has been loaded.
  const bool isKept = ScriptableObjectHolder::hasLoadedCloudSave();
  Infopopup::CreateInfoPopup("signed_in_title", isKept ? "signed_in_text" : "signed_in_not_kept_text",
                             "okaybutton");
}

// The address comes from outside, so no piece of it becomes a file's name.
std::string CacheOf(const std::string& address) {
  // The hash is padded with zeros to 16 hexadecimal digits, so a hash of 0x2a ends up as fourteen
  // zeros and "2a".
  return fmt::format("{}/Avatars/{:016x}", Places::Persistent(), std::hash<std::string>()(address));
}

}  // namespace

// --- The service ---

bool GooglePlus::IsSignedIn() { return !platform::Games().Player().id.empty(); }

void GooglePlus::SignIn() {
  // A second tap during a running sign-in does nothing. The routine is started on the cloud
  // manager and not on the screen that asked.
  if (!signIn_.IsRunning()) signIn_ = CloudInitManager::Instance().StartRoutine(SignInAndTell());
}

void GooglePlus::TellThatSignInFailed() {
  if (!QorvPlugin::Social::isCanceled)
    Infopopup::CreateInfoPopup("whoops_text", "signin_failed_text", "okaybutton");
}

void GooglePlus::OnLoginProgress(int code) { code == 0 ? authenticationSuccess() : authenticationFail(); }

void GooglePlus::authenticationSuccess() {
  LogInfo("GooglePlus: playerAuthenticatedEventSuccess");
  QorvFireBaseEvents::SignInEvent("success");
  // Without a GameSave the success is only logged and reported, as it is GameSave that stores the
  // profile.
  if (GameSave::instance) GameSave::instance->GPGManager_authenticationSucceededEvent();
}

void GooglePlus::authenticationFail() {
  LogInfo("GooglePlus: Sign In Failed: ");
  // From here on SignInSilently stays quiet, until a later success sets the value back to 0.
  if (GameDatas::DiskSpaceAvailable()) engine::Settings::SetInt(kNoAutomaticSignIn, 1);
  QorvFireBaseEvents::SignInEvent("failed");
}

void GooglePlus::Achievement(const std::string& id) {
  if (id.empty() || !IsSignedIn()) return;
  LogInfo("Call Achievement");
  LogInfo("Achievement Call is successful {}", platform::Games().Unlock(id, true));
}

void GooglePlus::AchievementDashboard() {
  // Being offline is checked first, so the player gets the banner and not a sign-in that needs the
  // network. After a sign-in started here the list does not open by itself; she has to ask for it
  // again.
  if (!Device::IsOnline())
    return platform::SystemBanner::Show("cloud", TextLocalization::Get("nointernetalert"),
                                        TextLocalization::Get("nointernetpopuptext"));
  if (!IsSignedIn()) return SignIn();
  LogInfo("GooglePlus: Show Achievements");
  platform::Games().ShowAchievements();
}

// --- The profile ---

void GameSave::OnCreate() {
  // A second GameSave stops here, so it neither listens for logins nor starts a sign-in of its
  // own.
  if (!BecomeTheOne(instance, this)) return;
  LogInfo("GPGManager_SIGNIN: {}", GooglePlus::IsSignedIn());
  QorvPlugin::Social::loggedIn.Add(this, &GameSave::GPGManager_authenticationSucceededEvent);
  BackButtonScript::Answer(BackOrder::SystemForm, this, platform::SystemSheet::Dismiss);
  SignInSilently();
}

void GameSave::SignInSilently() {
  // All three must hold. After one success the values are 1 and 0, and the next start signs in;
  // after a failure by hand they may be 1 and 1, and it does not.
  if (engine::Settings::GetInt(GooglePlus::kHasSignedIn) == 1 &&
      engine::Settings::GetInt(GooglePlus::kNoAutomaticSignIn) != 1 && !GooglePlus::IsSignedIn())
    StartRoutine(Authenticate());
}

Routine GameSave::Authenticate() {
  // Starting from an error means that a sign-in which never sets the status is not taken for a
  // success.
  auto status = platform::GamesService::SignInStatus::InternalError;
  co_await platform::Games().SignIn(false, status);
  // A failed silent attempt changes no setting, so the next start may try again.
  if (status == platform::GamesService::SignInStatus::Success) GPGManager_authenticationSucceededEvent();
}

void GameSave::GPGManager_authenticationSucceededEvent() {
  LogInfo("GPGManager_authenticationSucceededEvent: ");
  engine::Settings::SetInt(GooglePlus::kNoAutomaticSignIn, 0);
  engine::Settings::SetInt(GooglePlus::kHasSignedIn, 1);
  const platform::GamesPlayer player = platform::Games().Player();
  Saved::GooglePlayerId = player.id;
  Saved::GooglePlayerName = player.name;
  Saved::GooglePlayerAvatarUrl = player.picture;
  LoadPlayerImage(player.picture);
}

void GameSave::GPGManager_userSignedOutEvent() {
  // Only the silent sign-in is blocked; kHasSignedIn keeps its value, and a later success lifts
  // the block.
  engine::Settings::SetInt(GooglePlus::kNoAutomaticSignIn, 1);
  GameManager::SetProfileImage(nullptr);
}

void GameSave::LoadPlayerImage(const std::string& address) {
  // Without an address, or while a download runs, the present picture stays as it is.
  if (address.empty() || download_.IsRunning()) return;
  // An address without "://" is taken as the name of a resource in the game, and needs neither
  // cache nor network.
  if (address.find("://") == std::string::npos)
    return GameManager::SetProfileImage(Resources::Get<Sprite>(address));
  if (const auto cached = Files::Read(CacheOf(address))) ShowAvatar(Pixels::Decode(*cached, "avatar"));
  else download_ = StartRoutine(DownloadImage(address));
}

// The address is taken by value because the routine goes on after its caller has returned, when a
// reference could be dangling.
Routine GameSave::DownloadImage(std::string address) {
  // The limit works out as 4 * 1048576 = 4194304.
  const auto request = Http::Get(address, {.timeout = 10, .limit = 4 << 20});
  if (!co_await request->End()) {
    LogError("QORV_ERROR: GameSave.DownloadImage() {}", request->Error());
    co_return;
  }
  Pixels picture = Pixels::Decode(request->Body(), "avatar");
  // What is no picture would be in the way of the real one for ever.
  if (!picture.Empty()) Files::Write(CacheOf(address), request->Body());
  ShowAvatar(std::move(picture));
}

void GameSave::ShowAvatar(Pixels picture) {
  constexpr int kPlaceholderSize = 8;  // services answer with such a one for a player without a picture
  // One short side is enough to refuse a picture: 8 by 96 is dropped, 9 by 9 is shown. The former
  // picture then stays.
  if (picture.width <= kPlaceholderSize || picture.height <= kPlaceholderSize) return;
  // Texture and sprite are held as members because the game manager is given a bare pointer, which
  // has to stay valid after this method returns.
  texture_ = Texture::Make(std::move(picture), "avatar");
  avatar_ = Sprite::Whole(*texture_, "avatar");
  GameManager::SetProfileImage(avatar_.get());
}
