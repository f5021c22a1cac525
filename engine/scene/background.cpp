#include "engine/scene/background.h"

#include <future>
#include <list>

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
  auto end = std::make_shared<Completion>();
  Jobs().push_back({std::async(std::launch::async, std::move(work)), std::move(then), end});
  return end;
}

void Background::Finish() {
  for (const Job& job : Jobs()) job.work.wait();
}

}  // namespace engine
