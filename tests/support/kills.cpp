#include "tests/support/kills.h"

#include <fcntl.h>
#include <stdio.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <filesystem>
#include <mutex>

#include "engine/files/places.h"

namespace fs = std::filesystem;

namespace {

std::mutex mutex;  // files are written by several threads
bool isWatching = false;
using Names = std::vector<std::string>;
// Never destroyed: files are still flushed while the program ends.
std::string& player = *new std::string;  // the folder that is watched; a test may use another one afterwards
Names &folders = *new Names, &flushed = *new Names;

// Links will do: a file's content never changes under its name.
void Keep() {
  const std::string folder = engine::Places::Temporary() + "/killed" + std::to_string(getpid()) + "-" +
                             std::to_string(folders.size());
  std::error_code gone = std::make_error_code(std::errc::no_such_file_or_directory);
  // Another thread may delete a file of it meanwhile.
  for (int tries = 0; gone && tries < 9; ++tries) {
    fs::remove_all(folder);
    fs::create_directories(folder);
    gone.clear();
    if (fs::exists(engine::Places::Persistent()))
      fs::copy(engine::Places::Persistent(), folder + "/persistent",
               fs::copy_options::recursive | fs::copy_options::create_hard_links, gone);
  }
  folders.push_back(folder);
}

}  // namespace

// Stands before the system's own in this program.
extern "C" int rename(const char* from, const char* to) noexcept {
  std::lock_guard lock(mutex);
  const int result = ::renameat(AT_FDCWD, from, AT_FDCWD, to);
  if (isWatching && result == 0) Keep();
  return result;
}

extern "C" int fsync(int file) {
  const int result = static_cast<int>(::syscall(SYS_fsync, file));
  std::lock_guard lock(mutex);
  std::error_code gone;
  const std::string path = fs::read_symlink("/proc/self/fd/" + std::to_string(file), gone).string();
  if (result == 0 && !player.empty() && path.starts_with(player))
    flushed.push_back(path.substr(player.size() + 1));
  return result;
}

Kills::Kills() {
  std::lock_guard lock(mutex);
  player = engine::Places::Persistent();
  folders.clear();
  flushed.clear();
  Keep();
  isWatching = true;
}

Kills::~Kills() {
  std::lock_guard lock(mutex);
  isWatching = false;
}

std::vector<std::string> Kills::Folders() {
  std::lock_guard lock(mutex);
  isWatching = false;
  return folders;
}

std::vector<std::string> Kills::Flushed() {
  std::lock_guard lock(mutex);
  return flushed;
}
