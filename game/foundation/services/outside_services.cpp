/*
 * Installs the analytics and remote configuration implementations behind the platform's accessors,
 * then gives the reports their lookup for English texts.
 */
#include "game/foundation/services/outside_services.h"

#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "game/analytics/state.h"
#include "game/foundation/texts/text_localization.h"
#include "platform/analytics/local_analytics.h"
#include "platform/remote_config/file_remote_config.h"

void ChooseOutsideServices() {
  using namespace platform;
  SetAnalytics(std::make_shared<LocalAnalytics>(engine::Places::Persistent() + "/analytics.jsonl"));
  // Without the defaults resource an empty JSON object is passed, so the service still gets a
  // valid document.
  SetRemoteConfig(
      std::make_shared<FileRemoteConfig>(engine::Resources::Text("RemoteConfigDefaults").value_or("{}"),
                                         engine::Settings::GetText("remote_configuration_address")));
  analytics::Ask().english = TextLocalization::GetTextInEnglish;
}
