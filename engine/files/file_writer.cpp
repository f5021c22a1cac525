#include "engine/files/file_writer.h"

#include <algorithm>
#include <condition_variable>
#include <map>
#include <memory>
#include <mutex>
#include <sstream>
#include <thread>
#include <utility>
#include <vector>

#include "engine/core/log.h"
#include "engine/files/disk.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"

namespace engine {

namespace {

// A new content waits here until it is whole.
std::string Fresh(const std::string& path) { return path + ".new"; }

// While files of a step are moved into place, this one lists them: size and name, one a line.
std::string StepList() { return Places::Persistent() + "/Unfinished.step"; }

// Empty for a file that lies elsewhere.
std::string NameInFolder(const std::string& path) {
  const std::string folder = Places::Persistent() + "/";
  return path.starts_with(folder) ? path.substr(folder.size()) : "";
}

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
    JoinStep(path, file);
    WriteWhatIsUnwritten();
    return file.stage == (file.isOfStep && openSteps_ > 0 ? Stage::Ready : Stage::Written);
  }

  void Withhold(const std::string& path) {
    std::lock_guard lock(mutex_);
    File& file = files_[path];
    file.stage = Stage::Withheld;
    JoinStep(path, file);
  }

  int OpenSteps() {
    std::lock_guard lock(mutex_);
    return openSteps_;
  }
  void BeginStep() {
    std::lock_guard lock(mutex_);
    ++openSteps_;
  }
  void EndStep() {
    std::lock_guard lock(mutex_);
    if (--openSteps_ == 0 && EndTheMove()) MoveTheStep();
    changed_.notify_all();
  }

  void Recover(const std::string& list) {
    std::lock_guard lock(mutex_);
    std::istringstream lines(list);
    std::size_t size = 0;
    for (std::string name; lines >> size && lines.ignore() && std::getline(lines, name);) {
      const std::string path = Files::Inside(Places::Persistent(), name);
      if (path.empty()) continue;
      // What is in its place may have been put there just before the end.
      const bool isOnDisk = Disk::Flush(path);
      auto content = Files::Read(Fresh(path));
      // Only a loss of power leaves fewer bytes; the copy that is there is better then.
      if (!content || content->size() != size) continue;
      files_[path] = {.content = *std::move(content),
                      .stage = Stage::Ready,
                      .turn = ++turns_,
                      .isOnDisk = isOnDisk,
                      .isOfStep = true};
      moving_.push_back(path);
    }
    isListed_ = true;
    EndTheMove();
    changed_.notify_all();
  }

  bool Finish() {
    std::unique_lock lock(mutex_);
    WriteWhatIsUnwritten();
    changed_.wait(lock, [this] {
      return Next(Stage::Written) == files_.end() && Next(Stage::Flushing) == files_.end();
    });
    return files_.empty();
  }

 private:
  // Ready: whole, but not yet in its place.
  enum class Stage { Withheld, Unwritten, Ready, Written, Flushing };
  struct File {
    Bytes content;
    Stage stage = Stage::Unwritten;
    int turn = 0;
    bool isOnDisk = true;   // what stands under its name now
    bool isOfStep = false;  // it moves into its place only together with the others
  };
  using ByPath = std::map<std::string, File>;

  void JoinStep(const std::string& path, File& file) {
    file.turn = ++turns_;
    file.isOfStep |= openSteps_ > 0 && !NameInFolder(path).empty();
  }

  // Of the files at a stage, the one that was replaced first.
  ByPath::iterator Next(Stage stage) {
    auto next = files_.end();
    for (auto entry = files_.begin(); entry != files_.end(); ++entry)
      if (entry->second.stage == stage && (next == files_.end() || entry->second.turn < next->second.turn))
        next = entry;
    return next;
  }

  void WriteWhatIsUnwritten() {
    // As long as the list is there, the next start would take a newer content for one of its step.
    if (EndTheMove()) {
      for (auto& [path, file] : files_) {
        if (file.stage == Stage::Unwritten && Disk::HandOver(Fresh(path), AsText(file.content)))
          file.stage = Stage::Ready;
        if (file.stage == Stage::Ready && !file.isOfStep) MoveIntoPlace(path, file);
      }
      if (openSteps_ == 0) MoveTheStep();
    }
    changed_.notify_all();
  }

  void MoveTheStep() {
    std::vector<std::string> ready;
    std::string list;
    for (const auto& [path, file] : files_) {
      if (!file.isOfStep) continue;
      if (file.stage < Stage::Ready) return;
      if (file.stage != Stage::Ready) continue;
      list += fmt::format("{} {}\n", file.content.size(), NameInFolder(path));
      ready.push_back(path);
    }
    if (ready.size() > 1) {
      isListed_ = Disk::HandOver(Fresh(StepList()), list) && Files::Move(Fresh(StepList()), StepList());
      if (!isListed_) return;
    }
    moving_ = std::move(ready);
    EndTheMove();
  }

  // False while one of them cannot be moved, which leaves it to a later try or to the next start.
  bool EndTheMove() {
    std::erase_if(moving_, [this](const std::string& path) { return MoveIntoPlace(path, files_[path]); });
    if (moving_.empty() && isListed_) isListed_ = !Files::Delete(StepList());
    return moving_.empty() && !isListed_;
  }

  bool MoveIntoPlace(const std::string& path, File& file) {
    // Only what would survive a loss of power may take the place of the previous copy.
    if (file.isOnDisk && Files::Exists(path)) {
      auto replaced = Disk::Hold(FileWriter::Previous(path));
      if (!Files::Move(path, FileWriter::Previous(path))) return false;
      replaced_.push_back(std::move(replaced));
    }
    if (!Files::Move(Fresh(path), path)) return false;
    file.isOnDisk = false;
    if (file.stage != Stage::Ready) return true;  // a newer content has come meanwhile
    file.stage = Stage::Written;
    file.isOfStep = false;
    return true;
  }

  [[noreturn]] void KeepFlushing() {
    std::unique_lock lock(mutex_);
    for (;;) {
      changed_.wait(lock, [this] { return Next(Stage::Written) != files_.end(); });
      auto entry = Next(Stage::Written);
      auto& [path, file] = *entry;
      file.stage = Stage::Flushing;
      auto replaced = std::exchange(replaced_, {});
      lock.unlock();
      replaced.clear();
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
  int turns_ = 0, openSteps_ = 0;
  std::vector<std::string> moving_;  // what is left of a step that is being moved into place
  bool isListed_ = false;
  std::vector<std::shared_ptr<const void>> replaced_;  // earlier contents, which the flushing thread lets go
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

void FileWriter::Withhold(const std::string& path) { ThePending().Withhold(path); }

FileWriter::Step::Step() { ThePending().BeginStep(); }
FileWriter::Step::~Step() {
  if (ThePending().OpenSteps() == 1) ending.Raise();
  ThePending().EndStep();
}
bool FileWriter::Step::IsOpen() { return ThePending().OpenSteps() > 0; }

void FileWriter::Recover() {
  const auto list = Files::ReadText(StepList());
  if (!list) return;
  LogWarning("The last run was cut short while it saved: the step is brought to its end");
  ThePending().Recover(*list);
}

bool FileWriter::Finish() { return ThePending().Finish(); }

}  // namespace engine
