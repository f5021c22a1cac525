/*
 * Lets the remote configuration replace the key of the video text, through a handler that is
 * registered while the program starts.
 */
#include "game/ui/helpers/dynamic_localization.h"

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "game/foundation/constants/remote_intake.h"

namespace {
struct Keys {
  std::string wvt;
};
DESCRIBE(Keys, wvt)
}  // namespace

void DynamicLocalization::UpdateKeyValues(const std::string& json) {
  engine::Guard("DynamicLocalization", [&] {
    // An empty "wvt" counts as a missing one, and the former key stays.
    if (auto keys = engine::FromJson<Keys>(json); !keys.wvt.empty()) Watch_Video_Key = keys.wvt;
  });
}

[[maybe_unused]] static const bool isOwned = [] {
  RemoteIntake::OwnRemoteKey("localization_text_key", &DynamicLocalization::UpdateKeyValues);
  return true;
}();
