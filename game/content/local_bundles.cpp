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

// The bundles of this version. Nearly all ship with the game, and their folder stays as it is while it runs: to look
// for each by itself would hold up a screen.
struct Listed {
  std::unordered_set<std::string> shipped;
  std::vector<std::string> others;

  Listed() {
    std::unordered_set<std::string> files;
    for (const std::string& path : Files::List(Places::Content() + "/bundles"))
      files.insert(path.substr(path.rfind('/') + 1));
    const AssetPackListClass& pack = AssetPackListClass::Shipped();
    for (const auto* list : {&pack.list_to_stream, &pack.list_to_download})
      for (const std::string& name : *list)
        if (files.contains(name)) shipped.insert(name);
        else others.push_back(name);
  }
  static const Listed& Get() {
    static const Listed listed;
    return listed;
  }
};
}  // namespace

bool AssetPackListClass::ContainsInLocal(const std::string& name) const {
  return Contains(list_to_stream, name);
}
bool AssetPackListClass::ContainsInRemote(const std::string& name) const {
  return Contains(list_to_download, name);
}

const AssetPackListClass& AssetPackListClass::Shipped() {
  return engine::Resources::Table<AssetPackListClass>("AssetPackList");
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
  stored.emplace();
  for (const std::string& name : Listed::Get().others)
    if (!Find(name).empty()) stored->insert(name);
}

bool LocalBundles::IsBundleIsAvailable(const std::string& bundleName) {
  if (!stored) InitLocalBundle();
  return stored->contains(bundleName) || Listed::Get().shipped.contains(bundleName);
}

void LocalBundles::AddBundleInList(const std::string& bundleName) {
  if (!stored) InitLocalBundle();
  stored->insert(bundleName);
}

bool LocalBundles::IsAllBundleDownloaded() {
  return std::ranges::all_of(AssetPackListClass::Shipped().list_to_download, IsBundleIsAvailable);
}

int LocalBundles::GetPackStatus() { return Settings::GetInt(kPackStatus); }
void LocalBundles::SetPackStatus(int status) { Settings::SetInt(kPackStatus, status); }
void LocalBundles::SetPackStatus(const std::string& bundleName, int status) {
  Settings::SetInt(bundleName, status);
}
