// Where the content takes part in what other parts of the game begin.
#include "engine/files/files.h"
#include "engine/render/atlas.h"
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

content::Owners& content::Ask() {
  static Owners owners;
  return owners;
}

namespace {

// Hundreds of headers ship with the game, and they are large: each takes the place of the one before.
engine::Sprite* HeaderOfChosenLevel(const std::string& resource) {
  using namespace engine;
  static auto& kept = *new std::unique_ptr<Sprite>;
  if (kept && kept->name == resource) return kept.get();
  const std::string file = Resources::Find(resource, {".webp"});
  const Pixels pixels = Pixels::Decode(Files::Read(file).value_or(Bytes()), resource);
  kept = pixels.Empty() ? nullptr : Atlas::Add(pixels, resource);
  return kept.get();
}

[[maybe_unused]] const bool isConnected = [] {
  Qorv::Ask().hasContent = AssetBundleAPIBehaviour::CheckAssetBundleContent;
  Qorv::Ask().loadBackground = [](const BGData& background, std::function<void(engine::Sprite*)> callback) {
    auto& content = AssetBundleAPIBehaviour::Instance();
    content.StartRoutine(
        content.LoadDefaultBG(background.bundleName, background.fileName,
                              [callback](engine::Ref<engine::Sprite> sprite) { callback(sprite.Get()); }));
  };
  Qorv::Ask().loadLevelHeader = [](int level, GameMode mode, std::function<void(engine::Sprite*)> callback) {
    auto header = EventHeaders::HeaderBundle::Of(level, mode);
    if (const std::string shipped = header.ShippedPicture(); !shipped.empty())
      return callback(HeaderOfChosenLevel(shipped));
    EventHeaders::EventHeadersHandler::LoadEventHeader(
        header.name, header.mode,
        [callback](const std::string&, engine::Sprite* picture) { callback(picture); });
  };
  analytics::Ask().allContentLoaded = LocalBundles::IsAllBundleDownloaded;
  RemoteIntake::remoteConfigTaken.Add(ContentServer::TakeRemoteAddress);
  return true;
}();

}  // namespace
