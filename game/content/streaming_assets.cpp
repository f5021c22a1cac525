/*
 * Loads a shipped bundle together with the bytes of its file, and writes such bytes into the
 * player's storage. The caller can pass the bytes from Load on to CacheToPersistentData.
 */
#include "game/content/streaming_assets.h"

#include "engine/files/places.h"
#include "engine/scene/background.h"
#include "engine/settings/settings.h"
#include "game/content/local_bundles.h"

using namespace engine;

Routine StreamingAssetsBundleLoader::Load(std::string bundleName, Result& result) {
  result = {};
  // Asks for the path only to have the name checked.
  if (LocalBundles::PathInStorage(bundleName).empty()) co_return;
  std::string path = Places::Shipped("bundles/" + bundleName);
  if (path.empty()) co_return;
  const auto bytes = std::make_shared<Bytes>();
  // Runs beside the loading of the bundle. The bytes are shared, so the job can still write them
  // if the routine returns early for a damaged bundle.
  const auto reading = Background::Run([=] { *bytes = Files::Read(path).value_or(Bytes()); });
  auto load = Bundle::Load(path);
  if (!co_await load) co_return;
  // The bytes may be moved only once the job has finished with them.
  co_await reading;
  result.bytes = std::move(*bytes);
  result.bundle = std::move(load->result);
}

void StreamingAssetsBundleLoader::CacheToPersistentData(const std::string& bundleName, int bundleVersion,
                                                        Bytes bytes) {
  const std::string path = LocalBundles::PathInStorage(bundleName);
  if (bytes.empty() || path.empty()) return;
  const auto isWritten = std::make_shared<bool>();
  // The second function follows the write, so neither the list nor the version names a file that
  // was not written.
  Background::Run([=, bytes = std::move(bytes)] { *isWritten = Files::Write(path, bytes); },
                  [=] {
                    if (!*isWritten) return;
                    LocalBundles::AddBundleInList(bundleName);
                    Settings::SetInt(bundleName, bundleVersion);
                    Settings::Save();
                  });
}
