/*
 * Holds the one service that the game asks. It is made at the first use, from the shipped
 * defaults, or an empty object without them, and the address in the settings.
 */
#include "platform/remote_config/remote_config.h"

#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "platform/remote_config/file_remote_config.h"

namespace platform {

// A reference to the pointer itself, so that SetRemoteConfig can replace the service.
static std::shared_ptr<RemoteConfigService>& Service() {
  static std::shared_ptr<RemoteConfigService> service =
      std::make_shared<FileRemoteConfig>(engine::Resources::Text("RemoteConfigDefaults").value_or("{}"),
                                         engine::Settings::GetText("remote_configuration_address"));
  return service;
}

RemoteConfigService& RemoteConfig() { return *Service(); }
void SetRemoteConfig(std::shared_ptr<RemoteConfigService> service) { Service() = std::move(service); }

}  // namespace platform
