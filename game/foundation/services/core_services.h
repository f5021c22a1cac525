#pragma once
// The small service managers, and the start of all of them.
#include <string>

#include "engine/core/event.h"
#include "engine/device/device.h"
#include "game/foundation/services/base_manager.h"
#include "platform/push/push.h"

struct QorvCoreServicesMain {
  // Makes one object for each service manager, below "QorvCoreServiceManagers". Later calls do nothing.
  static void Initialize();
};

// Tells when the network comes and goes.
class NetworkManager : public BaseManager {
 public:
  COMPONENT_TYPE(NetworkManager)
  static inline engine::Ref<NetworkManager> instance;
  static inline engine::Event<engine::Reachability> OnInternetStatusChangedEvent;

  static bool IsNetworkAvailable() { return engine::Device::IsOnline(); }
  // The first levels may be played without a network.
  static bool IsInGracePlayLimit();

  void OnCreate() override;
  void OnStart() override;

 private:
  engine::Reachability networkReachability{};
};

// Opens the legal pages.
class PermissionsManager : public BaseManager {
 public:
  COMPONENT_TYPE(PermissionsManager)
  static inline engine::Ref<PermissionsManager> instance;
  void ShowTermsOfService();
  void ShowPrivacyPolicy();
  void OnCreate() override;
};

// Push notifications. One that the player opened may show a page, at most once in a run.
class PNSManager : public BaseManager {
 public:
  COMPONENT_TYPE(PNSManager)
  static inline engine::Ref<PNSManager> instance;

  static bool PNSActivated();
  // How often the end screen has asked for the permission.
  static int PNSPopUpCounter();
  static void SetPNSPopUpCounter(int count);
  std::string pnsToken;  // the device's address for messages; never logged

  void OnCreate() override;
  void OnStart() override;

 private:
  void TryInitiatingPNS();
  void MessageReceived(const platform::PushMessage& message);
  bool isPNSURLOpened = false;
};
