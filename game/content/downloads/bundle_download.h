#pragma once
// Brings bundles from the content server into the player's storage, one at a time.
//
//   BundleDownload download;
//   co_await download.Fetch("encore_dress");
//   if (download.result == BundleDownload::Result::Saved) ...
//
// A routine that is stopped takes its download with it.
#include <cstddef>
#include <functional>
#include <memory>
#include <string>

#include "engine/core/event.h"
#include "engine/object/routine.h"

namespace engine {
class Bundle;
class HttpRequest;
}  // namespace engine

class BundleDownload {
 public:
  enum class Result {
    Saved,    // it is in the player's storage, and it opens
    Failed,   // no answer, or not a sound bundle
    Stalled,  // nothing came for a long time
    Full      // the device has no room for it
  };
  Result result = Result::Failed;

  // Asks once.
  engine::Routine Fetch(std::string bundleName);
  // The same from any address. The bundle is shown to the caller before it is kept: false refuses it.
  using Judge = std::function<bool(std::unique_ptr<engine::Bundle>)>;
  engine::Routine FetchFrom(std::string address, std::string bundleName, Judge accepts);
  // Of what is on its way, from 0 to 1.
  float Progress() const;
  // Waits for a connection, and asks some more times, with growing pauses, when there is no sound answer.
  engine::Routine FetchPatiently(std::string bundleName);
  // Holds the next requests back. What is on its way goes on, and does not count as stalled.
  static inline bool isPaused = false;

  // With the name of each bundle that has come, such as "encore_dress" or "eventheaders/event_header_7".
  static inline engine::Event<const std::string&> OnBundleDownloaded;
  // Half as much again as the bundle must be free, beside what the game keeps for itself.
  static bool Fits(std::size_t bytes, int freeMegabytes);

  BundleDownload() = default;
  BundleDownload(const BundleDownload&) = delete;
  ~BundleDownload() { Abort(); }

 private:
  void Abort();
  std::shared_ptr<engine::HttpRequest> request_;
};
