#pragma once
// Brings the levels of a chapter for the handler above it, one chapter at a time: from the device or, while
// the player waits behind its overlay, from the content server.
#include <optional>
#include <string>

#include "engine/ui/label.h"
#include "engine/ui/slider.h"
#include "game/timed_modes/content/stored_bundle.h"

namespace TimedModes {

class ModeHandler;

class LevelsLoader final : public engine::Component {
 public:
  COMPONENT_TYPE(LevelsLoader)
  engine::Ref<engine::Object> progressUICanvas;
  engine::Ref<engine::Slider> progressbar;  // from 0 to 100
  engine::Ref<engine::Label> text;

  // For the selected chapter. Of the requests that come while one is served, the last is served next.
  void StartLevelsDataDownload(bool fromChapterSelect);
  bool IsLoading() const { return inFlight_.has_value(); }
  // The player gives up.
  void cancelDownload();
  // Ends whatever is under way or waits, without a word.
  void Abandon();

  void OnCreate() override;

 private:
  struct Request {
    int index;
    bool fromChapterSelect;  // the player waits, and wants to go in
  };
  ModeHandler& Mode() const;
  engine::Routine checkAndDownloadLevelsDataAssetBundle();
  engine::Routine Download(StoredBundle& bundle, std::string name, std::string folder);
  engine::Routine progress(const BundleDownload& download);
  // Answers the request that has ended.
  Request Stop();
  void FinishLevelsBundleLoad();
  void FailLevelsDataLoad(const std::string& reason);
  bool RetryPendingEnterIfAny();
  static void Explain(BundleDownload::Result result);

  std::optional<Request> inFlight_, pending_;
  engine::RoutineHandle loading_, showing_;
};

}  // namespace TimedModes
