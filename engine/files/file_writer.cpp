#include "engine/files/file_writer.h"

#include <algorithm>
#include <condition_variable>
#include <map>
#include <mutex>
#include <thread>

#include "engine/files/disk.h"
#include "engine/scene/scenes.h"

namespace engine {

namespace {

// The newest content of each file, until it is on the disk.
class Pending {
 public:
  Pending() {
    std::thread([this] { KeepFlushing(); }).detach();
  }

  bool Replace(const std::string& path, Bytes content) {
    std::lock_guard lock(mutex_);
    File& file = files_[path];
    file.content = std::move(content);
    file.stage = Stage::Unwritten;
    WriteWhatIsUnwritten();
    return file.stage != Stage::Unwritten;
  }

  bool Finish() {
    std::unique_lock lock(mutex_);
    WriteWhatIsUnwritten();
    changed_.wait(
        lock, [this] { return At(Stage::Written) == files_.end() && At(Stage::Flushing) == files_.end(); });
    return files_.empty();
  }

 private:
  enum class Stage { Unwritten, Written, Flushing };
  struct File {
    Bytes content;
    Stage stage = Stage::Unwritten;
    bool isOnDisk = true;  // what stands under its name now
  };
  using ByPath = std::map<std::string, File>;

  ByPath::iterator At(Stage stage) {
    return std::ranges::find(files_, stage, [](const auto& entry) { return entry.second.stage; });
  }

  void WriteWhatIsUnwritten() {
    for (auto& [path, file] : files_) {
      const std::string fresh = path + ".new";
      if (file.stage != Stage::Unwritten || !Disk::HandOver(fresh, AsText(file.content))) continue;
      // Only what would survive a loss of power may take the place of the previous copy.
      if (file.isOnDisk && Files::Exists(path) && !Files::Move(path, FileWriter::Previous(path))) continue;
      if (!Files::Move(fresh, path)) continue;
      file.stage = Stage::Written;
      file.isOnDisk = false;
    }
    changed_.notify_all();
  }

  [[noreturn]] void KeepFlushing() {
    std::unique_lock lock(mutex_);
    for (;;) {
      changed_.wait(lock, [this] { return At(Stage::Written) != files_.end(); });
      auto entry = At(Stage::Written);
      auto& [path, file] = *entry;
      file.stage = Stage::Flushing;
      lock.unlock();
      const bool isFlushed = Disk::Flush(path);
      lock.lock();
      // Otherwise a newer content has come meanwhile.
      if (file.stage == Stage::Flushing) {
        if (isFlushed) files_.erase(entry);
        else file.stage = Stage::Unwritten;
      }
      changed_.notify_all();
    }
  }

  std::mutex mutex_;
  std::condition_variable changed_;
  ByPath files_;
};

// Never destroyed: its thread waits for work until the process ends.
Pending& ThePending() {
  static Pending* pending = [] {
    World::resting.Add([] { FileWriter::Finish(); });
    return new Pending;
  }();
  return *pending;
}

}  // namespace

bool FileWriter::Replace(const std::string& path, Bytes content) {
  return ThePending().Replace(path, std::move(content));
}

bool FileWriter::Finish() { return ThePending().Finish(); }

}  // namespace engine
