#include "engine/files/places.h"

#include <pwd.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <unordered_map>

#include "engine/files/files.h"

namespace engine {

namespace {

// The system may name one that is gone, or never was.
std::string SystemTemporary() {
  std::error_code gone;
  const auto folder = std::filesystem::temp_directory_path(gone);
  return gone ? "/tmp" : folder.string();
}

// A folder that the system names in a variable, or its usual place in the user's home.
std::string SystemFolder(const char* variable, const char* inHome) {
  if (const char* named = std::getenv(variable); named && *named == '/') return named;
  const char* home = std::getenv("HOME");
  if (!home || !*home) {
    const passwd* account = getpwuid(getuid());
    home = account ? account->pw_dir : nullptr;
  }
  return home && *home ? std::string(home) + inHome : SystemTemporary();
}

// An installed game has its files beside the program or in the share folder. A developer's build has none
// there: it knows where they are.
std::string ShippedFolder(const std::string& name, const char* ofBuild) {
  std::error_code unknown;
  auto program = std::filesystem::read_symlink("/proc/self/exe", unknown).parent_path();
  for (const auto& folder : {program, program.parent_path() / "share/prismavow"})
    if (std::filesystem::is_directory(folder / "assets", unknown)) return (folder / name).string();
  return ofBuild;
}

struct Folders {
  std::string persistent = SystemFolder("XDG_DATA_HOME", "/.local/share") + "/prismavow";
  std::string cache = SystemFolder("XDG_CACHE_HOME", "/.cache") + "/prismavow";
  std::string temporary = SystemTemporary() + "/prismavow";
};

Folders& TheFolders() {
  static Folders folders;
  return folders;
}

// What ships may lie in several folders and have several endings, so most files that are looked for are not there.
// Most often their folder is not there either, which is remembered.
bool IsInAFolder(const std::string& path) {
  thread_local std::unordered_map<std::string, bool> known;
  const auto [folder, isNew] = known.try_emplace(path.substr(0, path.rfind('/')));
  if (isNew) folder->second = Files::Exists(folder->first);
  return folder->second;
}

}  // namespace

const std::string& Places::Persistent() { return TheFolders().persistent; }
const std::string& Places::Cache() { return TheFolders().cache; }
const std::string& Places::Temporary() { return TheFolders().temporary; }

void Places::Use(const std::string& folder) {
  TheFolders() = {folder + "/persistent", folder + "/cache", folder + "/temporary"};
}

const std::string& Places::Assets() {
  static const std::string folder = ShippedFolder("assets", PRISMAVOW_ASSETS);
  return folder;
}

const std::string& Places::Content() {
  static const std::string folder = ShippedFolder("content", PRISMAVOW_CONTENT);
  return folder;
}

std::string Places::Shipped(std::string_view name) {
  for (const std::string* folder : {&Assets(), &Content()}) {
    std::string path = Files::Inside(*folder, name);
    if (!path.empty() && IsInAFolder(path) && Files::Exists(path)) return path;
  }
  return {};
}

}  // namespace engine
