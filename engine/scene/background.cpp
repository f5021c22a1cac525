#include "engine/scene/background.h"

#include <chrono>
#include <condition_variable>
#include <deque>
#include <future>
#include <list>
#include <mutex>
#include <ranges>
#include <thread>

#include "engine/core/log.h"
#include "engine/scene/scenes.h"

namespace engine {

namespace {

struct Job {
  std::future<void> work;
  std::function<void()> then;
  std::shared_ptr<Completion> end;
};

std::list<Job>& Jobs() {
  static auto* jobs = new std::list<Job>;
  return *jobs;
}

// A few threads take the work in turn. Starting one takes so long that a thread for each of ten pictures would cost a
// frame, so they rest a while before they end.
class Workers {
 public:
  std::future<void> Take(std::function<void()> work) {
    const std::lock_guard lock(mutex_);
    std::future<void> end = waiting_.emplace_back(std::move(work)).get_future();
    if (waiting_.size() <= resting_) {
      wake_.notify_one();
    } else if (count_ < Background::threads) {
      std::thread([this] { Work(); }).detach();
      ++count_;
    }
    return end;
  }

 private:
  bool HasWork(std::unique_lock<std::mutex>& lock) {
    ++resting_;
    const bool came = wake_.wait_for(lock, std::chrono::seconds(5), [this] { return !waiting_.empty(); });
    --resting_;
    return came;
  }

  void Work() {
    std::unique_lock lock(mutex_);
    while (HasWork(lock)) {
      std::packaged_task<void()> task = std::move(waiting_.front());
      waiting_.pop_front();
      lock.unlock();
      task();
      lock.lock();
    }
    --count_;
  }

  std::mutex mutex_;
  std::condition_variable wake_;
  std::deque<std::packaged_task<void()>> waiting_;
  std::size_t count_ = 0, resting_ = 0;
};

void Deliver() {
  // Taken out first: what is started from here belongs to a later frame.
  std::list<Job> ended;
  for (auto next = Jobs().begin(); next != Jobs().end();) {
    auto job = next++;
    if (job->work.wait_for(std::chrono::seconds(0)) == std::future_status::ready)
      ended.splice(ended.end(), Jobs(), job);
  }
  for (Job& job : ended) {
    job.end->Finish(Guard("work in the background", [&] {
      job.work.get();
      if (job.then) job.then();
    }));
  }
}

}  // namespace

std::shared_ptr<Completion> Background::Run(std::function<void()> work, std::function<void()> then) {
  [[maybe_unused]] static const int delivering = World::beforeUpdate.Add(Deliver);
  // The libraries that the work uses must outlive it.
  [[maybe_unused]] static const int finishing = std::atexit(Finish);
  static auto* workers = new Workers;
  auto end = std::make_shared<Completion>();
  Jobs().push_back({workers->Take(std::move(work)), std::move(then), end});
  return end;
}

void Background::Finish() {
  // From the last one on: when that has ended, so have most others, and each that has not costs a sleep.
  for (const Job& job : Jobs() | std::views::reverse) job.work.wait();
}

}  // namespace engine
