/*
 * Builds the managers once, under a root that outlives scene changes, and implements three of
 * them: the network watch, the legal pages and push messages. Each of these three registers its
 * instance in OnCreate. The network watch and the push messages begin their work in OnStart, the
 * first by checking every second, the second after a delay of two seconds.
 */
#include "game/foundation/services/core_services.h"

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/services/player_prefs.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/foundation/services/service_shells.h"
#include "game/foundation/timing/singleton.h"
#include "game/persistence/saved.h"
#include "platform/permissions/permissions.h"

using namespace engine;

COMPONENT(NetworkManager, (), ())
COMPONENT(PermissionsManager, (), ())
COMPONENT(PNSManager, (), ())

namespace {

template <class Manager>
void Make(Object* root, const char* name) {
  Object::Make(name, root)->Add<Manager>();
}

void OpenPage(const std::string& address) {
  // Offline the request is dropped without a word to the player.
  if (Device::IsOnline()) Device::OpenAddress(address);
}

}  // namespace

void QorvCoreServicesMain::Initialize() {
  static bool hasInitied = false;
  // The exchange sets the mark and returns its old value, so a second call leaves before it can
  // build another set of managers.
  if (std::exchange(hasInitied, true)) return;
  Object* root = Object::Make("QorvCoreServiceManagers");
  root->SurviveSceneLoads();
  Make<AnalyticsManager>(root, "AnalyticsManager");
  Make<CloudSaveManager>(root, "CloudSaveManager");
  Make<GameServicesManager>(root, "GameServicesManager");
  Make<LevelLoader>(root, "LevelLoader");
  Make<NetworkManager>(root, "NetworkManager");
  Make<PermissionsManager>(root, "PermissionsManager");
  Make<PNSManager>(root, "PNSManager");
  Make<RemoteConfigManager>(root, "RemoteConfigManager");
}

void NetworkManager::OnCreate() { BecomeTheOne(instance, this); }

void NetworkManager::OnStart() {
  // Gives the first check something to compare with, so that the event is raised for a real change
  // and not for the start.
  networkReachability = Device::Facts().network;
  CallRepeating("CheckInternetConnection", 1, 1, [this] {
    Reachability now = Device::Facts().network;
    // The new state is stored before the event is raised, so listeners that read
    // networkReachability see it already. A break that begins and ends between two checks goes
    // unnoticed.
    if (std::exchange(networkReachability, now) != now) OnInternetStatusChangedEvent.Raise(now);
  });
}

bool NetworkManager::IsInGracePlayLimit() {
  // Levels below the limit need no network: with a limit of 5, level 4 can be played offline and
  // level 5 cannot.
  return CurrentLevel::id < Saved::GracePlay || IsNetworkAvailable();
}

void PermissionsManager::OnCreate() { BecomeTheOne(instance, this); }
void PermissionsManager::ShowTermsOfService() {
  OpenPage(AppConfiguration::PRIVACY_CONFIG.TermsOfServiceURL);
}
void PermissionsManager::ShowPrivacyPolicy() { OpenPage(AppConfiguration::PRIVACY_CONFIG.PrivacyPolicyURL); }

bool PNSManager::PNSActivated() { return PlayerPrefsWrapper::GetBool("PNSActivated", false); }
int PNSManager::PNSPopUpCounter() { return PlayerPrefsWrapper::GetInt("PNSPopUpCounter", 0); }
void PNSManager::SetPNSPopUpCounter(int count) { PlayerPrefsWrapper::SetInt("PNSPopUpCounter", count); }

void PNSManager::OnCreate() { BecomeTheOne(instance, this); }
void PNSManager::OnStart() {
  CallLater("TryInitiatingPNS", 2, [this] { TryInitiatingPNS(); });
}

void PNSManager::TryInitiatingPNS() {
  constexpr const char* permission = "android.permission.POST_NOTIFICATIONS";
  // Set before the permission is even asked for, so it says that the set-up has been tried, not
  // that the player agreed.
  PlayerPrefsWrapper::SetBool("PNSActivated", true);
  if (!platform::Permissions::IsGranted(permission)) platform::Permissions::Request(permission);
  platform::PushService& push = platform::Push();
  // Both listeners are added before Start, so that nothing delivered while it runs is missed.
  push.tokenReceived.Add(this, [this](const std::string& token) { pnsToken = token; });
  push.messageReceived.Add(this, &PNSManager::MessageReceived);
  push.Start();
}

void PNSManager::MessageReceived(const platform::PushMessage& message) {
  LogInfo("[PNS:] Received a new message from: {}", message.from);
  auto address = message.data.find("open_url");
  // Goes on only for a message that the player has opened and that brings an address.
  if (address == message.data.end() || address->second.empty() || !message.notificationOpened) return;
  // Once an address has been opened, later messages open no more in this object's life; a failed
  // attempt leaves the mark false, so the next message may try.
  if (!isPNSURLOpened) isPNSURLOpened = Device::OpenAddress(address->second);
}
