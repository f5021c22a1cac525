// Pictures that are read and decoded beside the frames, and go when nobody holds them.
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <future>
#include <mutex>
#include <thread>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"

namespace engine {

namespace {

// One picture after the other, in the order of the requests.
class Decoder {
 public:
  static Decoder& Get() {
    static auto* decoder = new Decoder;  // its thread outlives the statics
    return *decoder;
  }

  std::shared_future<std::shared_ptr<Pixels>> Decode(std::string file) {
    std::lock_guard lock(mutex_);
    auto& job = waiting_.emplace_back([file = std::move(file)] {
      return std::make_shared<Pixels>(Pixels::Decode(Files::Read(file).value_or(Bytes()), file));
    });
    changed_.notify_one();
    return job.get_future();
  }

 private:
  Decoder() {
    std::thread([this] { Work(); }).detach();
  }

  [[noreturn]] void Work() {
    for (;;) {
      std::unique_lock lock(mutex_);
      changed_.wait(lock, [this] { return !waiting_.empty(); });
      auto job = std::move(waiting_.front());
      waiting_.pop_front();
      lock.unlock();
      job();
    }
  }

  std::mutex mutex_;
  std::condition_variable changed_;
  std::deque<std::packaged_task<std::shared_ptr<Pixels>()>> waiting_;
};

// A sprite that keeps its texture alive.
std::shared_ptr<Sprite> OwnSprite(Pixels pixels, const std::string& name) {
  std::shared_ptr<Texture> texture = Texture::Make(std::move(pixels), name);
  return {Sprite::Whole(*texture, name).release(), [texture](Sprite* sprite) { delete sprite; }};
}

}  // namespace

std::shared_ptr<PictureLoan> Resources::Borrow(const std::string& path) {
  auto loan = std::make_shared<PictureLoan>();
  const std::string file = Find(path, {".webp", ".png", ".jpg"});
  if (file.empty()) {
    LogError("{}", ResourceError::Missing("picture", path).what());
    loan->Finish(false);
    return loan;
  }
  // Without a limit, tests, whose time runs faster than the thread's, would see different pictures each time.
  const double due = Time::RealNow() + 1;
  auto handler = std::make_shared<int>();
  *handler = World::beforeUpdate.Add(
      [wanted = std::weak_ptr(loan), decoded = Decoder::Get().Decode(file), file, due, handler] {
        const auto loan = wanted.lock();
        const bool isReady = decoded.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
        if (loan && !isReady && Time::RealNow() < due) return;
        World::beforeUpdate.Remove(*handler);
        if (!loan) return;
        if (Pixels& pixels = *decoded.get(); !pixels.Empty())
          loan->sprite = OwnSprite(std::move(pixels), std::filesystem::path(file).stem().generic_string());
        loan->Finish(loan->sprite != nullptr);
      });
  return loan;
}

}  // namespace engine
