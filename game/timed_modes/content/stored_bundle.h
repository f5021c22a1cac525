#pragma once
// A bundle of a set, kept in the player's storage with its version in the setting of its name. Only what could
// be read is kept, so nothing that once went wrong stays wrong.
//
//   StoredBundle levels(name, version, [&](auto bundle) { data = Read(std::move(bundle)); });
//   co_await levels.LoadLocal();
//   if (!levels.isLoaded) co_await levels.Download(folder);
#include <functional>
#include <memory>
#include <string>

#include "engine/bundles/bundle.h"
#include "game/content/downloads/bundle_download.h"

namespace TimedModes {

class StoredBundle {
 public:
  // Takes the bundle over, or throws when it does not hold what it should.
  using Reader = std::function<void(std::unique_ptr<engine::Bundle>)>;
  StoredBundle(std::string name, int version, Reader read)
      : name_(std::move(name)), version_(version), read_(std::move(read)) {}

  // The stored copy unless it is outdated, else the one that ships.
  engine::Routine LoadLocal();
  // From a folder of the content server. An older copy stays until the new one has been read.
  engine::Routine Download(std::string folder);
  // The stored copy of any version.
  engine::Routine LoadStored();

  bool isLoaded = false;
  BundleDownload download;

  // Names come from outside and become files and settings, so none may be that of anything else.
  static bool IsPlainName(const std::string& name);
  static bool IsOnDevice(const std::string& name);
  // Deletes the stored copy and its version.
  static void Forget(const std::string& name);

 private:
  bool Read(std::unique_ptr<engine::Bundle> bundle);

  std::string name_;
  int version_;
  Reader read_;
};

}  // namespace TimedModes
