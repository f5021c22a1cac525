#include "game/content/local_bundles.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "game/foundation/library/lists.h"

using engine::Files;
using engine::LogError;
using engine::Places;
using engine::Settings;

namespace {
constexpr const char* kPackStatus = "CONTENT_DOWNLOADED";

// The game's own folders in the player's storage whose names a bundle could have.
constexpr std::string_view kFolders[] = {"aistylist", "cached_videos", "cloud", "eventheaders", "push"};
}  // namespace

bool AssetPackListClass::ContainsInLocal(const std::string& name) const {
  return Contains(list_to_stream, name);
}
bool AssetPackListClass::ContainsInRemote(const std::string& name) const {
  return Contains(list_to_download, name);
}

const AssetPackListClass& AssetPackListClass::Shipped() {
  static const AssetPackListClass none;
  const auto* list = engine::Resources::Get<AssetPackListClass>("AssetPackList");
  return list ? *list : none;
}

// The player's own files have an extension or capitals, so no bundle can take the place of one.
std::string LocalBundles::PathInStorage(const std::string& bundleName) {
  std::string_view name = bundleName;
  for (std::string_view folder : {"eventheaders/", "aistylist/"})
    if (bundleName.starts_with(folder)) name.remove_prefix(folder.size());
  if (!name.empty() && name.find_first_not_of("abcdefghijklmnopqrstuvwxyz0123456789_-") == name.npos &&
      std::ranges::find(kFolders, bundleName) == std::end(kFolders))
    return Places::Persistent() + "/" + bundleName;
  if (!bundleName.empty()) LogError("\"{}\" is no name of a bundle", bundleName);
  return {};
}

std::string LocalBundles::Find(const std::string& bundleName) {
  std::string stored = PathInStorage(bundleName);
  if (stored.empty() || Files::Exists(stored)) return stored;
  return Places::Shipped("bundles/" + bundleName);
}

void LocalBundles::InitLocalBundle() {
  names.clear();
  // Most ship with the game, and their folder is read at once: to look for each by itself would hold up a screen.
  std::set<std::string> shipped;
  for (const std::string& path : Files::List(Places::Content() + "/bundles"))
    shipped.insert(path.substr(path.rfind('/') + 1));
  const AssetPackListClass& pack = AssetPackListClass::Shipped();
  for (const auto* list : {&pack.list_to_stream, &pack.list_to_download})
    for (const std::string& name : *list)
      if (shipped.contains(name) || !Find(name).empty()) names.insert(name);
}

bool LocalBundles::IsBundleIsAvailable(const std::string& bundleName) {
  if (names.empty()) InitLocalBundle();
  return names.contains(bundleName);
}

void LocalBundles::AddBundleInList(const std::string& bundleName) {
  if (names.empty()) InitLocalBundle();
  names.insert(bundleName);
}

bool LocalBundles::IsAllBundleDownloaded() {
  return std::ranges::all_of(AssetPackListClass::Shipped().list_to_download, IsBundleIsAvailable);
}

int LocalBundles::GetPackStatus() { return Settings::GetInt(kPackStatus); }
void LocalBundles::SetPackStatus(int status) { Settings::SetInt(kPackStatus, status); }
void LocalBundles::SetPackStatus(const std::string& bundleName, int status) {
  Settings::SetInt(bundleName, status);
}
