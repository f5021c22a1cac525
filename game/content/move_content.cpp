/*
 * Brings the bundles in the player's storage in line with the installed version. At the start it
 * deletes copies whose checksum changed, then those the version lists for an update, and last
 * copies over the shipped bundles that are missing. The deletions come first so that the check of
 * the move status sees the gaps they leave. A file of checksums and two settings carry the state
 * from one start to the next.
 */
#include "game/content/move_content.h"

#include <algorithm>
#include <memory>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/data/one_string.h"
#include "engine/files/disk.h"
#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "engine/scene/background.h"
#include "engine/settings/settings.h"
#include "game/content/local_bundles.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/timing/singleton.h"
#include "game/gamedata/state/game_datas.h"

using namespace engine;

COMPONENT(MoveContent, (), ())

namespace {
constexpr const char* kMoved = "CONTENT_MOVED";
constexpr const char* kCheckedVersion = "version_check";

std::string ChecksumsOfLastStart() { return Places::Persistent() + "/BundleInfoJSON_Android.bin"; }

void DeleteStored(const std::vector<std::string>& bundles) {
  for (const std::string& name : bundles) {
    std::string path = LocalBundles::PathInStorage(name);
    if (!Files::Exists(path)) continue;
    LogInfo("[MoveContent:] {} HAS TO BE DELETED...", name);
    Files::Delete(path);
  }
  // Builds the set of stored bundles anew, so that the deleted ones no longer count as stored.
  LocalBundles::InitLocalBundle();
}
}  // namespace

// Matches by name. With a:1, b:2, d:4 before and a:1, b:3, c:5 now, the result is b and c; d,
// which is gone from the new list, is not reported.
std::vector<std::string> ChangedBundles(const AssetBundleInfoJSON& before, const AssetBundleInfoJSON& now) {
  std::vector<std::string> changed;
  for (const AssetBundleInfo& bundle : now.assetBundleInfoList) {
    auto old = std::ranges::find(before.assetBundleInfoList, bundle.Name, &AssetBundleInfo::Name);
    if (old == before.assetBundleInfoList.end() || old->CRC != bundle.CRC) changed.push_back(bundle.Name);
  }
  return changed;
}

void MoveContent::OnCreate() { BecomeTheOne(instance, this); }

void MoveContent::OnStart() {
  // With too little space the deletions are left out too. The checksums of the last start stay as
  // they were, so a later start still finds the differences.
  if (!GameDatas::DiskSpaceAvailable()) return;
  CheckAssetBundleCRC();
  CheckForUpdatedFiles();
  if (GetAssetBundleMoveStatus() != IS_MOVED) StartRoutine(MoveLocalBundles());
}

void MoveContent::CheckAssetBundleCRC() {
  auto shipped = Resources::Text(AssetBundleInfoJSON::ResourcePath);
  if (!shipped) return LogError("[MoveContent:] There is no list of the bundles' checksums");
  // Stays true when no list was stored, so the first start only saves the shipped one and deletes
  // nothing.
  bool isNew = true;
  if (auto stored = LoadOneString(ChecksumsOfLastStart())) {
    // A list that cannot be read is replaced, as if this were the first start.
    isNew = !Guard("[MoveContent:]", [&] {
      auto changed =
          ChangedBundles(FromJson<AssetBundleInfoJSON>(*stored), FromJson<AssetBundleInfoJSON>(*shipped));
      isNew = !changed.empty();
      DeleteStored(changed);
    }) || isNew;
  }
  // Saved after the deletions: if the game ends in between, the next start compares with the old
  // list again.
  if (isNew) SaveOneString(ChecksumsOfLastStart(), *shipped);
}

void MoveContent::CheckForUpdatedFiles() {
  float now = RemoteIntake::APPLICATION_VERSION();
  // Without a setting the default lies just below the current version, so the first start passes
  // as well: at 1.5 it compares 1.4 with 1.5. Afterwards the same version returns here.
  if (Settings::GetFloat(kCheckedVersion, now - 0.1f) >= now) return;
  Settings::SetFloat(kCheckedVersion, now);
  Settings::Save();
  DeleteStored(AssetPackListClass::Shipped().list_to_update);
}

int MoveContent::GetAssetBundleMoveStatus() {
  // The setting alone is not enough: when one file has been deleted since, the answer is
  // NOT_DOWNLOADED and OnStart copies again.
  bool isComplete = std::ranges::all_of(
      AssetPackListClass::Shipped().list_to_stream,
      [](const std::string& name) { return Files::Exists(LocalBundles::PathInStorage(name)); });
  return isComplete ? Settings::GetInt(kMoved, NOT_DOWNLOADED) : NOT_DOWNLOADED;
}

// One by one beside the frames, so that the first screens do not stutter; until then they are loaded from where they ship.
Routine MoveContent::MoveLocalBundles() {
  for (const std::string& name : AssetPackListClass::Shipped().list_to_stream) {
    std::string target = LocalBundles::PathInStorage(name), source = Places::Shipped("bundles/" + name);
    // Files that are already there are passed over, so a repeated run copies just what is missing.
    if (target.empty() || source.empty() || Files::Exists(target)) continue;
    // Shared with the background job, which can then still write its answer if this routine is
    // stopped while it waits.
    const auto isCopied = std::make_shared<bool>();
    co_await Background::Run([=] { *isCopied = Disk::Link(source, target); });
    if (!*isCopied) {
      // The next start goes on where this one stopped.
      LogError("[MoveContent:] QORV_ERROR: MoveLocalBundles() Exception: {} cannot be copied", name);
      co_return;
    }
    LocalBundles::AddBundleInList(name);
  }
  // Reached only when no copy has failed, since a failure leaves the routine above.
  Settings::SetInt(kMoved, IS_MOVED);
}
