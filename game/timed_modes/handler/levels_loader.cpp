/*
 * Serves requests for the levels of a chapter one at a time. The request under way sits in
 * inFlight_ and at most one more in pending_; a routine tries the device first and downloads only
 * for a player who waits. Success, failure and cancelling all pass through Stop, which frees the
 * place, then tell the handler and serve the waiting request. The handler is found among the
 * parents, so this component must sit below it.
 */
#include "game/timed_modes/handler/levels_loader.h"

#include <utility>

#include "engine/core/log.h"
#include "game/analytics/events/navigation.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/timed_modes/mode_handler.h"

using namespace engine;
using Result = BundleDownload::Result;

namespace TimedModes {

COMPONENT(LevelsLoader, (progressUICanvas, progressbar, text), (cancelDownload))

ModeHandler& LevelsLoader::Mode() const { return *GetInParents<ModeHandler>(); }

void LevelsLoader::OnCreate() {
  BackButtonScript::Answer(BackOrder::BundleDownload, this, [this] {
    // While the overlay is hidden the press is not used up here, and false leaves it to others.
    if (!progressUICanvas->IsActive()) return false;
    cancelDownload();
    return true;
  });
}

void LevelsLoader::StartLevelsDataDownload(bool fromChapterSelect) {
  const Request request{Mode().selected, fromChapterSelect};
  if (!inFlight_) {
    inFlight_ = request;
    loading_ = StartRoutine(checkAndDownloadLevelsDataAssetBundle());
  } else if (request.index != inFlight_->index) {
    // A newer request replaces the one that waits: if chapter 1 loads and 2 and then 3 are asked
    // for, 3 follows and 2 is dropped.
    pending_ = request;
  } else if (fromChapterSelect) {
    // The player now waits for the chapter already loading. The routine looks at the flag only
    // after its local try, so a request begun in the background can still go on to download. What
    // waited is dropped, as the player has come back to this chapter.
    inFlight_ = request;
    pending_.reset();
  }
}

Routine LevelsLoader::checkAndDownloadLevelsDataAssetBundle() {
  ModeHandler& mode = Mode();
  ChapterMeta& chapter = *mode.ChapterAt(inFlight_->index);  // a new set abandons this routine first
  const ChapterConfig& config = chapter.config;
  // The reader keeps references to the chapter and its configuration, so both must stay in place
  // until this routine ends or is stopped.
  StoredBundle bundle(config.levelsBundleName, config.levelsBundleVersion,
                      [&](auto loaded) { chapter.levelsData = mode.ReadLevels(std::move(loaded), config); });
  co_await NextFrame();  // whoever has asked hears of the end after the call, never within it
  co_await bundle.LoadLocal();
  // The flag is read from inFlight_ at this point and not copied at the start, so that a player
  // who came in the meantime is counted.
  if (!bundle.isLoaded && !inFlight_->fromChapterSelect) {
    LogWarning("{}{} is not on the device, and nobody waits for it", mode.names.tag, config.levelsBundleName);
    FailLevelsDataLoad({});
    co_return;
  }
  if (!bundle.isLoaded)
    co_await Download(bundle, config.levelsBundleName,
                      config.bundleUrl.empty() ? mode.AssetBundleBaseUrl : config.bundleUrl);
  if (bundle.isLoaded) co_return FinishLevelsBundleLoad();
  // When another chapter is waiting, the player has moved on, and a popup about this one would
  // only be in the way.
  if (!pending_) Explain(bundle.download.result);
  FailLevelsDataLoad("HTTP/network error downloading levels bundle " + config.levelsBundleName);
}

// The name and folder are taken by value, because a routine goes on after the call and a reference
// to a temporary would not last.
Routine LevelsLoader::Download(StoredBundle& bundle, std::string name, std::string folder) {
  progressUICanvas->SetActive(true);
  Mode().ReportDownload(false, "start", name);
  // The display runs beside the download and has no end of its own, so it has to be stopped; Stop
  // does it when the download is cut short.
  showing_ = StartRoutine(progress(bundle.download));
  co_await bundle.Download(folder);
  showing_.Stop();
  // Each outcome is reported once: a full disk as its own event, a stalled download in the same
  // way as a cancelled one, and the rest as finished or failed by whether the bundle could be
  // read.
  if (bundle.download.result == Result::Full)
    QorvFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "SpecialEvents Downloading LevesData");
  else if (bundle.download.result == Result::Stalled) Mode().ReportDownload(true, "start", name);
  else Mode().ReportDownload(false, bundle.isLoaded ? "finish" : "error", name);
}

Routine LevelsLoader::progress(const BundleDownload& download) {
  for (;; co_await NextFrame()) {
    // A progress of 0.456 moves the bar to 45.6 and shows 45%, as the cast drops the fraction.
    const float percent = download.Progress() * 100;
    progressbar->SetValue(percent);
    text->SetText(fmt::format("{} {}%", TextLocalization::GetText("downloading"), static_cast<int>(percent)));
  }
}

void LevelsLoader::Explain(Result result) {
  // A full disk is told whatever the network; a timeout is told only when there is a network.
  if (result == Result::Full)
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_NOT_ENOUGH_SPACE);
  else if (NetworkChecks::NetworkAvailable(true))
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_DOWNLOAD_TIMEOUT);
}

void LevelsLoader::cancelDownload() {
  if (!inFlight_) return;
  // The report needs the request, so it comes before the failure path empties inFlight_. A request
  // that waits is still served afterwards.
  Mode().ReportDownload(true, "start", Mode().ChapterAt(inFlight_->index)->config.levelsBundleName);
  loading_.Stop();
  FailLevelsDataLoad({});
}

void LevelsLoader::Abandon() {
  if (!inFlight_) return;
  // Emptied first, or the failure path below would start the waiting request right away.
  pending_.reset();
  loading_.Stop();
  FailLevelsDataLoad({});
}

// Must be called only while a request is under way, since the empty optional is not checked. It
// leaves inFlight_ empty, so the callbacks that follow can start a new request.
LevelsLoader::Request LevelsLoader::Stop() {
  showing_.Stop();
  progressUICanvas->SetActive(false);
  return *std::exchange(inFlight_, std::nullopt);
}

void LevelsLoader::FinishLevelsBundleLoad() {
  const Request served = Stop();
  ModeHandler& mode = Mode();
  // The progress is fitted to the new levels before the handler goes in or anyone is told.
  mode.SyncProgressionToLoadedLevelsData(served.index);
  // Who has gone into another chapter meanwhile stays there.
  if (served.fromChapterSelect && !pending_ && mode.IsEntering()) {
    mode.selected = served.index;
    mode.GoIn();
  }
  mode.OnLevelDataDownloadComplete();
  RetryPendingEnterIfAny();
}

void LevelsLoader::FailLevelsDataLoad(const std::string& reason) {
  Stop();
  // An empty reason marks an end that is no error, such as a cancelled or abandoned load, and is
  // not logged.
  if (!reason.empty()) LogError("{} loadLevelsData failed: {}", Mode().names.tag, reason);
  Mode().OnLevelDataDownloadComplete();
  // The entry ends only when nothing was waiting; otherwise the retry has already decided about
  // it.
  if (!RetryPendingEnterIfAny()) Mode().EndEntry();
}

bool LevelsLoader::RetryPendingEnterIfAny() {
  // Taken out before it is served, because serving it may place a new request.
  const std::optional<Request> next = std::exchange(pending_, std::nullopt);
  if (!next) return false;
  Mode().selected = next->index;
  if (next->fromChapterSelect) {
    Mode().Enter();
  } else {
    // Nobody waits for a background request, so the old entry is ended first and its result does
    // not lead the player in.
    Mode().EndEntry();
    Mode().EnsureLevelsDataLoaded(false);
  }
  return true;
}

}  // namespace TimedModes
