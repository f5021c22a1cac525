// Where the content takes part in what other parts of the game begin.
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "game/analytics/state.h"
#include "game/content/asset_bundle_api.h"
#include "game/content/content_server.h"
#include "game/content/headers/event_headers.h"
#include "game/content/local_bundles.h"
#include "game/content/owners.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/gamedata/look/default_looks.h"
#include "game/gamedata/manager/owners.h"

// The object is made at the first call, so it is ready even for code that asks while static
// objects are still being set up.
content::Owners& content::Ask() {
  static Owners owners;
  return owners;
}

namespace {

// The lambda runs once, during static initialization, and its value serves only to make that
// happen. It fills the hooks through which other parts reach the content.
[[maybe_unused]] const bool isConnected = [] {
  Qorv::Ask().hasContent = AssetBundleAPIBehaviour::CheckAssetBundleContent;
  Qorv::Ask().loadBackground = [](const BGData& background, std::function<void(engine::Sprite*)> callback) {
    auto& content = AssetBundleAPIBehaviour::Instance();
    // The manager runs the routine, so the load does not depend on whoever asked for the
    // background. The callback gets a null pointer when there is no picture.
    content.StartRoutine(
        content.LoadDefaultBG(background.bundleName, background.fileName,
                              [callback](engine::Ref<engine::Sprite> sprite) { callback(sprite.Get()); }));
  };
  Qorv::Ask().loadLevelHeader = [](int level, GameMode mode, std::function<void(engine::Sprite*)> callback) {
    auto header = EventHeaders::HeaderBundle::Of(level, mode);
    // A header that ships with the game is answered inside this call, before it returns. Otherwise
    // the request goes on to the header handler.
    if (const std::string shipped = header.ShippedPicture(); !shipped.empty())
      return callback(engine::Resources::Get<engine::Sprite>(shipped));
    EventHeaders::EventHeadersHandler::LoadEventHeader(
        header.name, header.mode,
        [callback](const std::string&, engine::Sprite* picture) { callback(picture); });
  };
  analytics::Ask().allContentLoaded = LocalBundles::IsAllBundleDownloaded;
  RemoteIntake::remoteConfigTaken.Add(ContentServer::TakeRemoteAddress);
  return true;
}();

}  // namespace
