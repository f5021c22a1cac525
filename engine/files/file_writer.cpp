#include "engine/files/file_writer.h"

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <mutex>
#include <thread>

#include "engine/scene/scenes.h"

namespace engine {

namespace {

struct Job {
  std::string path;
  Bytes content;
};

class Queue {
 public:
  Queue() {
    std::thread([this] { Work(); }).detach();
  }

  void Add(Job job) {
    std::lock_guard lock(mutex_);
    // The failed ones first: the new content may be one of theirs.
    for (Job& failed : failed_) Append(std::move(failed));
    failed_.clear();
    Append(std::move(job));
    changed_.notify_all();
  }

  bool Finish() {
    std::unique_lock lock(mutex_);
    changed_.wait(lock, [this] { return waiting_.empty() && !isWriting_; });
    return failed_.empty();
  }

 private:
  void Append(Job job) {
    std::erase_if(waiting_, [&](const Job& old) { return old.path == job.path; });
    waiting_.push_back(std::move(job));
  }

  [[noreturn]] void Work() {
    std::unique_lock lock(mutex_);
    for (;;) {
      changed_.wait(lock, [this] { return !waiting_.empty(); });
      Job job = std::move(waiting_.front());
      waiting_.pop_front();
      isWriting_ = true;
      lock.unlock();
      bool isWritten = Write(job);
      lock.lock();
      isWriting_ = false;
      bool isNewerWaiting =
          std::ranges::any_of(waiting_, [&](const Job& newer) { return newer.path == job.path; });
      if (!isWritten && !isNewerWaiting) failed_.push_back(std::move(job));
      changed_.notify_all();
    }
  }

  static bool Write(const Job& job) {
    std::error_code missing;  // there is nothing to keep the first time
    std::filesystem::copy_file(job.path, FileWriter::Previous(job.path),
                               std::filesystem::copy_options::overwrite_existing, missing);
    return Files::Write(job.path, job.content);
  }

  std::mutex mutex_;
  std::condition_variable changed_;
  std::deque<Job> waiting_, failed_;
  bool isWriting_ = false;
};

// Never destroyed: its thread waits for work until the process ends.
Queue& TheQueue() {
  static Queue* queue = [] {
    World::resting.Add([] { FileWriter::Finish(); });
    return new Queue;
  }();
  return *queue;
}

}  // namespace

void FileWriter::Replace(const std::string& path, Bytes content) {
  TheQueue().Add({path, std::move(content)});
}

bool FileWriter::Finish() { return TheQueue().Finish(); }

}  // namespace engine
