/*
 * Brings one bundle from an address into the player's storage. Fetch finds the address and hands
 * over to FetchFrom, which watches the request frame by frame, checks the room, opens the bundle,
 * and only then writes and announces it. FetchPatiently repeats Fetch after failures. The outcome
 * travels in the member result, which callers read once the routine has ended, so one object
 * serves one download at a time.
 */
#include "game/content/downloads/bundle_download.h"

#include <utility>

#include "engine/bundles/bundle.h"
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/net/http.h"
#include "engine/time/clock.h"
#include "game/content/content_server.h"
#include "game/content/local_bundles.h"

using namespace engine;

namespace {

constexpr int kKeptFree = 20;         // megabytes
constexpr double kStalledAfter = 20;  // seconds without a byte
constexpr double kLongest = 600;      // seconds for a whole bundle
constexpr int kAttempts = 5;          // before a bundle is given up
constexpr double kFirstPause = 0.5;   // seconds; each further one is twice as long

// The screen stays on while something is on its way.
struct Awake {
  Awake() { Device::KeepAwake(true); }
  ~Awake() { Device::KeepAwake(false); }
};

}  // namespace

bool BundleDownload::Fits(std::size_t bytes, int freeMegabytes) {
  // A bundle of 20,000,000 bytes counts as 20 MB and asks for 30; with the 20 kept free, more than
  // 50 MB must be free, and exactly 50 is refused.
  return static_cast<double>(bytes) / 1e6 * 1.5 < freeMegabytes - kKeptFree;
}

void BundleDownload::Abort() {
  // The member is emptied before the request is aborted, so a second call, such as the
  // destructor's after a stall, does nothing.
  if (auto request = std::exchange(request_, {})) request->Abort();
}

float BundleDownload::Progress() const { return request_ ? request_->Progress() : 0; }

Routine BundleDownload::Fetch(std::string bundleName) {
  return FetchFrom(ContentServer::AddressOf(bundleName), bundleName, [](auto) { return true; });
}

Routine BundleDownload::FetchFrom(std::string address, std::string bundleName, Judge accepts) {
  // Set first, so that an early co_return below counts as a failure unless its branch sets
  // something else.
  result = Result::Failed;
  std::string path = LocalBundles::PathInStorage(bundleName);
  if (path.empty()) co_return;

  Awake awake;
  LogInfo("[BundleDownload:] Start Download: {}", bundleName);
  request_ = Http::Get(address, {.timeout = kLongest, .limit = HttpOptions::kBundle});
  double lastNews = Time::RealNow();
  for (std::size_t seen = 0; !request_->IsDone(); co_await NextFrame()) {
    // A pause moves the clock on in each frame, so the 20 seconds start anew when it ends.
    if (isPaused || request_->Body().size() != seen) {
      seen = request_->Body().size();
      lastNews = Time::RealNow();
    } else if (Time::RealNow() - lastNews > kStalledAfter) {
      LogError("[BundleDownload:] QORV_ERROR: Nothing more comes of {}", bundleName);
      result = Result::Stalled;
      Abort();
      co_return;
    }
  }

  auto answer = std::exchange(request_, {});
  if (answer->Result() != HttpRequest::State::Success) {
    LogError("[BundleDownload:] QORV_ERROR: Downloading Error: {} :: {}", bundleName, answer->Error());
    co_return;
  }
  if (!Fits(answer->Body().size(), Device::FreeStorage())) {
    LogError("[BundleDownload:] QORV_ERROR: No room for {} with {} bytes; {} MB are free", bundleName,
             answer->Body().size(), Device::FreeStorage());
    result = Result::Full;
    co_return;
  }
  auto bundle = Bundle::Open(answer->Body(), bundleName);
  // Nothing is written before the bundle has opened and the caller has accepted it; the list and
  // the event follow only a successful write.
  if (!bundle || !accepts(std::move(bundle)) || !Files::Write(path, answer->Body())) co_return;
  LocalBundles::AddBundleInList(bundleName);
  result = Result::Saved;
  OnBundleDownloaded(bundleName);
}

Routine BundleDownload::FetchPatiently(std::string bundleName) {
  auto mayAsk = [] { return !isPaused && Device::IsOnline(); };
  double pause = kFirstPause;
  for (int attempt = 0; attempt < kAttempts;) {
    if (!mayAsk()) co_await Until(mayAsk);
    co_await Fetch(bundleName);
    // Stalled and Full end the attempts just as Saved does; only Failed is tried again.
    if (result != Result::Failed) co_return;
    // A connection that was lost says nothing about the server.
    if (!Device::IsOnline()) continue;
    // Five failures while online give pauses of 0.5, 1, 2 and 4 seconds, and none after the last.
    if (++attempt == kAttempts) co_return;
    co_await RealSeconds(pause);
    pause *= 2;
  }
}
