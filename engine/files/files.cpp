#include "engine/files/files.h"

#include <fcntl.h>
#include <fnmatch.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <sys/statvfs.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <filesystem>
#include <map>
#include <mutex>
#include <utility>

#include "engine/core/log.h"
#include "engine/files/disk.h"
#include "engine/files/places.h"

namespace engine {

namespace fs = std::filesystem;

namespace {

// An open file of the system; closed when it goes.
class Descriptor {
 public:
  // The rights are those of a file that this makes.
  Descriptor(const std::string& path, int flags, mode_t rights = 0)
      : number_(::open(path.c_str(), flags | O_CLOEXEC, rights)) {}
  ~Descriptor() {
    if (number_ >= 0) ::close(number_);
  }
  Descriptor(const Descriptor&) = delete;
  explicit operator bool() const { return number_ >= 0; }
  int Number() const { return number_; }

  bool Write(std::string_view content) const {
    while (!content.empty()) {
      ssize_t written = ::write(number_, content.data(), content.size());
      if (written < 0 && errno == EINTR) continue;
      if (written <= 0) return false;
      content.remove_prefix(static_cast<std::size_t>(written));
    }
    return true;
  }

 private:
  int number_;
};

// False with the system's reason in the log.
bool Failed(std::string_view what, const std::string& path) {
  LogError("{} {}: {}", what, path, std::strerror(errno));
  return false;
}

template <class Content>
std::optional<Content> ReadAll(const std::string& path) {
  Descriptor file(path, O_RDONLY);
  if (!file) {
    if (errno != ENOENT && errno != ENOTDIR) Failed("Cannot open", path);
    return {};
  }
  struct stat info {};
  Content content;
  // With room for the read that finds the end: growing for it would double the memory.
  if (::fstat(file.Number(), &info) == 0 && info.st_size > 0)
    content.resize(static_cast<std::size_t>(info.st_size) + 1);
  std::size_t filled = 0;
  // Reads on to the end: some files are longer than their stated size.
  for (;;) {
    if (filled == content.size()) content.resize(filled + 4096);
    ssize_t got = ::read(file.Number(), content.data() + filled, content.size() - filled);
    if (got < 0 && errno == EINTR) continue;
    if (got < 0) {
      Failed("Cannot read", path);
      return {};
    }
    if (got == 0) break;
    filled += static_cast<std::size_t>(got);
  }
  content.resize(filled);
  return content;
}

std::string Parent(const std::string& path) { return fs::path(path).parent_path().string(); }

// What is made in the player's folder is for him alone.
mode_t RightsOfNew(const std::string& path) {
  const std::string& folder = Places::Persistent();
  return path.starts_with(folder) && path[folder.size()] == '/' ? 0600 : 0644;
}

constexpr std::int64_t kLongestJournal = 4 << 20;

// Its size is asked for once, and counted from then on.
bool BecomesLong(const std::string& journal, std::size_t added) {
  static std::mutex mutex;
  static std::map<std::string, std::int64_t> sizes;
  const std::unique_lock lock(mutex, std::try_to_lock);
  if (!lock) return false;  // the report of a crash waits for nobody
  const auto [known, isFirst] = sizes.try_emplace(journal);
  if (isFirst || known->second > kLongestJournal) known->second = Files::Size(journal);
  known->second += static_cast<std::int64_t>(added);
  return known->second > kLongestJournal;
}

// Of a journal that has become long, the later half stays.
void Shorten(const std::string& journal) {
  const std::string text = Files::ReadText(journal).value_or("");
  const std::string_view later = std::string_view(text).substr(text.size() / 2);
  const std::string fresh = journal + ".new";
  if (Disk::HandOver(fresh, later.substr(later.find('\n') + 1))) Files::Move(fresh, journal);
}

}  // namespace

std::optional<Bytes> Files::Read(const std::string& path) { return ReadAll<Bytes>(path); }
std::optional<std::string> Files::ReadText(const std::string& path) { return ReadAll<std::string>(path); }

bool Files::Write(const std::string& path, std::span<const std::uint8_t> content) {
  return Write(path, AsText(content));
}

bool Files::Write(const std::string& path, std::string_view content) {
  const std::string fresh = path + ".new";
  if (Disk::HandOver(fresh, content) && Disk::Flush(fresh) && Move(fresh, path)) return true;
  ::unlink(fresh.c_str());
  return false;
}

bool Disk::HandOver(const std::string& path, std::string_view content) {
  if (!Files::MakeFolder(Parent(path))) return false;
  Descriptor file(path, O_WRONLY | O_CREAT | O_TRUNC, RightsOfNew(path));
  if (file && file.Write(content)) return true;
  Failed("Cannot write", path);
  ::unlink(path.c_str());
  return false;
}

std::shared_ptr<const void> Disk::Hold(const std::string& path) {
  return std::make_shared<const Descriptor>(path, O_RDONLY);
}

bool Disk::Flush(const std::string& path) {
  Descriptor file(path, O_RDONLY);
  if (!file && errno == ENOENT) return true;  // nothing is left to keep
  return (file && ::fsync(file.Number()) == 0) || Failed("Cannot flush", path);
}

bool Files::Append(const std::string& path, std::string_view text) {
  if (!MakeFolder(Parent(path))) return false;
  if (BecomesLong(path, text.size())) Shorten(path);
  Descriptor file(path, O_WRONLY | O_CREAT | O_APPEND, RightsOfNew(path));
  return (file && file.Write(text)) || Failed("Cannot add to", path);
}

std::string Files::Inside(const std::string& folder, std::string_view name) {
  fs::path relative(name);
  bool leaves = name.empty() || relative.is_absolute() || name.find('\0') != name.npos ||
                std::ranges::any_of(relative, [](const fs::path& step) { return step == ".."; });
  if (!leaves) return folder + "/" + std::string(name);
  LogError("\"{}\" is no name of a file in {}", name.substr(0, name.find('\0')), folder);
  return {};
}

bool Files::SetAside(const std::string& path, std::string_view reason) {
  LogError("{} is damaged and was set aside: {}", path, reason);
  return Move(path, path + ".damaged");
}

bool Files::Exists(const std::string& path) {
  std::error_code error;
  return fs::exists(path, error);
}

bool Files::Delete(const std::string& path) {
  return ::unlink(path.c_str()) == 0 || errno == ENOENT || errno == ENOTDIR || Failed("Cannot delete", path);
}

bool Files::DeleteFolder(const std::string& path) {
  std::error_code error;
  fs::remove_all(path, error);
  if (!error) return true;
  LogError("Cannot delete {}: {}", path, error.message());
  return false;
}

bool Files::Move(const std::string& from, const std::string& to) {
  return MakeFolder(Parent(to)) && (::rename(from.c_str(), to.c_str()) == 0 || Failed("Cannot move", from));
}

bool Disk::Link(const std::string& from, const std::string& to) {
  // Not ".new", the name under which files are written: one left by a kill would lead to the shipped file.
  const std::string link = to + ".link";
  std::error_code error;
  fs::remove(link, error);
  fs::create_symlink(from, link, error);
  if (error) {
    auto content = Files::ReadText(from);
    if (!content || !HandOver(link, *content)) return false;
  }
  return Files::Move(link, to);
}

bool Files::MakeFolder(const std::string& path) {
  std::error_code error;
  if (path.empty() || fs::is_directory(path, error)) return true;
  fs::create_directories(path, error);
  if (!error) return true;
  static thread_local std::string reported;  // a home that cannot be written is tried again at every save
  if (std::exchange(reported, path) != path) LogError("Cannot make the folder {}: {}", path, error.message());
  return false;
}

std::vector<std::string> Files::List(const std::string& folder, const std::string& pattern, Depth depth) {
  std::vector<std::string> paths;
  auto add = [&](auto entries) {
    std::error_code error;
    for (auto entry = begin(entries); entry != end(entries); entry.increment(error)) {
      if (error) break;
      if (entry->is_regular_file(error) &&
          ::fnmatch(pattern.c_str(), entry->path().filename().c_str(), 0) == 0)
        paths.push_back(entry->path().string());
    }
  };
  std::error_code error;
  if (depth == Depth::All) add(fs::recursive_directory_iterator(folder, error));
  else add(fs::directory_iterator(folder, error));
  std::ranges::sort(paths);
  return paths;
}

std::int64_t Files::Size(const std::string& path) {
  struct stat info {};
  return ::stat(path.c_str(), &info) == 0 ? info.st_size : 0;
}

std::int64_t Files::WrittenAt(const std::string& path) {
  struct stat info {};
  if (::stat(path.c_str(), &info) != 0) return 0;
  return info.st_mtim.tv_sec * std::int64_t{1'000'000} + info.st_mtim.tv_nsec / 1000;
}

bool Disk::Claim(const std::string& folder) {
  // Stays open: the system takes the lock back when the process ends, however it does.
  const int held = ::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (held < 0 || ::flock(held, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return true;
  ::close(held);
  return false;
}

int Files::FreeMegabytes() {
  // The folder may not exist yet: the nearest one above it lies on the same disk.
  struct statvfs info {};
  for (std::string folder = Places::Persistent(); ::statvfs(folder.c_str(), &info) != 0;
       folder = Parent(folder))
    if (folder.size() <= 1) return 0;
  auto free = static_cast<std::uint64_t>(info.f_bavail) * info.f_frsize / (1024 * 1024);
  return static_cast<int>(std::min<std::uint64_t>(free, 0x7fffffff));
}

}  // namespace engine
