/*
 * Gets the bundle of one level open for an owner that waits, and can copy another level into
 * storage unseen. A request is remembered in retryData; StartDownload then ends the one before it
 * and starts a routine that waits for network or storage, or goes straight to work.
 * LoadLevelBundle tries the held bundle, the stored copy, the shipped file and the server in turn.
 * Succeed calls the owner, while Fail shows the retry panel, whose buttons start again from
 * retryData. Background copies stay out of running_ and currentRequest, so Withdraw does not touch
 * them.
 */
#include "game/spot_the_difference/bundles/level_bundle_loader.h"

#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/time/clock.h"
#include "game/analytics/events/spot_the_difference.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/timing/singleton.h"
#include "game/gamedata/state/game_datas.h"
#include "game/ui/popups/popup.h"

using namespace engine;
using enum STD_DOWNLOAD_UI_STATE;

COMPONENT(STDLevelBundleLoader, (canvas, loadingUI, retryUI, slider),
          (OnCancelDownloadButton, OnClickRetryOk, OnClickRetryClose, OnClickStartOver))

namespace {

constexpr double kLongestStall = 10;  // seconds without progress

bool IsPanelShown(const char* panel) { return PopUp::instance && PopUp::instance->Shows(panel); }
// Exactly MemoryCheckInMb free is still enough.
bool HasStorage() { return Device::FreeStorage() >= STDLevelBundleLoader::MemoryCheckInMb; }

// A copy that is not whole is deleted.
bool HasValidCopy(const LevelBundleEntry& entry) {
  const std::optional<Bytes> copy = Files::Read(entry.StoragePath());
  if (!copy) return false;
  // The whole file is hashed on every call, so damage since the last use is noticed before the
  // bundle is opened.
  if (entry.Matches(*copy)) return true;
  LogWarning("[STDLevelBundleLoader] Hash mismatch for {}, re-downloading...", entry.bundleName);
  Files::Delete(entry.StoragePath());
  return false;
}

// Writes what a request has brought into the storage. Answers what went wrong, or nothing.
std::string_view Keep(const HttpRequest& request, const LevelBundleEntry& entry) {
  if (request.Result() != HttpRequest::State::Success) {
    // Nothing is amiss while the level ships.
    Log::Write(
        entry.isLocal ? LogLevel::Info : LogLevel::Warning,
        fmt::format("[STDLevelBundleLoader] Failed to download {}: {}", request.address, request.Error()));
    return "DownloadFailed";
  }
  // The body is checked while still in memory, so one with the wrong hash is never written to
  // storage.
  if (!entry.Matches(request.Body())) {
    LogWarning("[STDLevelBundleLoader] Hash mismatch for {}", entry.bundleName);
    return "HashMismatch";
  }
  // An empty answer means success. The answers are literals, so the string_view stays valid after
  // the request is gone.
  return Files::Write(entry.StoragePath(), request.Body()) ? "" : "IOError";
}

}  // namespace

void STDLevelBundleLoader::OnCreate() {
  // A second loader stops here and registers no answer to the back button.
  if (!BecomeTheOne(instance, this)) return;
  if (const auto* shipped = Resources::Get<LevelBundleSettings>("LevelBundleSettings")) settings = *shipped;
  // Needs the settings from the line above, which keep their defaults when the asset is absent.
  manifest = LevelBundleManifest::Load(settings.getManifestFileName());
  HandleUI(DISBALE_ALL);
  BackButtonScript::Answer(BackOrder::BundleDownload, this, [this] {
    // False while the overlay is hidden passes the back button on. With the overlay open it acts
    // as the close button of the retry panel, or else as cancel.
    if (!canvas->IsActive()) return false;
    retryUI->IsActive() ? OnClickRetryClose() : OnCancelDownloadButton();
    return true;
  });
}

// --- A level that the player waits for ---

void STDLevelBundleLoader::Request(Referable* owner, int levelId, std::function<void(int)> onSuccess) {
  // Kept beyond the start of the download: the retry buttons reuse the level, the owner and the
  // callback.
  retryData = {levelId, owner, std::move(onSuccess)};
  StartDownload();
}

void STDLevelBundleLoader::Withdraw() {
  // The routine is stopped before its request is aborted, so it cannot go on to treat the abort as
  // a failure. retryData is left alone, because StartDownload calls this and then needs it.
  running_.Stop();
  if (currentRequest) std::exchange(currentRequest, {})->Abort();
  HandleUI(DISBALE_ALL);
}

void STDLevelBundleLoader::StartDownload() {
  Withdraw();
  // The network is checked first, so a player who is offline and short of storage sees only the
  // notice about the connection.
  running_ = StartRoutine(!Device::IsOnline() ? WaitForNetwork()
                          : !HasStorage()     ? WaitForStorage()
                                              : LoadLevelBundle());
}

// Either wait ends with its notice: a player who has closed that is elsewhere by the time it could go on.
Routine STDLevelBundleLoader::WaitForNetwork() {
  constexpr const char* kPanel = Strings::POPUP_NO_INTERNET_DOWNLOAD_CONTENT;
  co_await Seconds(0.5);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, kPanel);
  do {
    co_await Seconds(1);
    // Closing the notice gives up the request without calling the owner or reporting a failure.
    if (!IsPanelShown(kPanel)) co_return;
  } while (!Device::IsOnline());
  LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  co_await LoadLevelBundle();
}

Routine STDLevelBundleLoader::WaitForStorage() {
  GameDatas::ShowStorageFull();
  do {
    co_await Seconds(2);
    if (!IsPanelShown(Strings::POPUP_NOT_ENOUGH_SPACE)) co_return;
  } while (!HasStorage());
  LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  co_await LoadLevelBundle();
}

Routine STDLevelBundleLoader::LoadLevelBundle() {
  const int level = retryData.levelNumber;
  co_await NextFrame();  // of two taps at once, the second takes the place of the first
  // The level is already held, so currentLevelId is right for the owner and nothing is reported.
  if (GetAssetBundle(level)) co_return Succeed();
  const LevelBundleEntry* entry = manifest.Find(level);
  if (!entry) {
    LogError("[STDLevelBundleLoader] No manifest entry for level {}", level);
    co_return Fail("MissingEntry");
  }
  // A copy that matches its hash but does not open is no success: the code goes on to the shipped
  // file or the server.
  if (HasValidCopy(*entry) && Hold(entry->StoragePath(), true)) co_return;
  // Reported only now, so a level opened from its stored copy sends a complete without a start.
  Report(GameAction::start, level, false);
  if (entry->isLocal) {
    // Shipped levels are opened where they lie, without a hash check or a copy in storage. If that
    // fails, the level is downloaded like any other.
    if (Hold(entry->ShippedPath(), true)) co_return;
    LogError("[STDLevelBundleLoader] Failed to read StreamingAssets {}", entry->bundleName);
  }
  co_await Download(*entry);
}

Routine STDLevelBundleLoader::Download(LevelBundleEntry entry) {
  // The local handle keeps the request usable after currentRequest is emptied below; the member is
  // there so that Withdraw can abort it.
  const Http::Request request = currentRequest =
      Http::Get(settings.GetResolvedBaseURL() + entry.bundleName, {.limit = HttpOptions::kBundle});
  HandleUI(DOWNLOADING);
  float reached = 0;
  double reachedAt = Time::RealNow();
  for (; !request->IsDone(); co_await NextFrame()) {
    slider->SetValue(request->Progress());
    // Only a gain of a thousandth of the whole restarts the clock. From 0.400, progress of 0.4005
    // does not count and 0.402 does, so a trickle that gains less in ten seconds is a stall.
    if (request->Progress() >= reached + 0.001f) {
      reached = request->Progress();
      reachedAt = Time::RealNow();
    }
    const bool isStalled = Time::RealNow() - reachedAt > kLongestStall;
    // Being offline ends the download at once, without waiting for the stall limit. When both
    // hold, the stall is the reason reported.
    if (!isStalled && Device::IsOnline()) continue;
    if (isStalled) LogWarning("[STDLevelBundleLoader] Download stalled or too slow. Aborting...");
    request->Abort();
    co_return Fail(isStalled ? "Internet slow" : "Internet not available");
  }
  currentRequest = {};
  // The bundle is opened from the file that Keep has just written, so a failure to write or to
  // open it ends in Fail.
  if (const std::string_view fault = Keep(*request, entry); !fault.empty()) Fail(fault);
  else if (!Hold(entry.StoragePath(), entry.isLocal)) Fail("IOError");
}

bool STDLevelBundleLoader::Hold(const std::string& file, bool isLocal) {
  // An empty path counts as a bundle that cannot be opened.
  std::unique_ptr<Bundle> bundle = file.empty() ? nullptr : Bundle::Open(file);
  if (!bundle) return false;
  // Replaced only after the new bundle has opened, so a failure leaves the former level held. The
  // id must change with it, since GetAssetBundle compares it and Succeed passes it on.
  held_ = std::move(bundle);
  currentLevelId = retryData.levelNumber;
  QorvFireBaseEvents::LogStdLevelContentDownload(
      GameAction::complete, "STD", EntryOf(currentLevelId).bundleName, currentLevelId, isLocal, false, {});
  Succeed();
  return true;
}

void STDLevelBundleLoader::Succeed() {
  HandleUI(DISBALE_ALL);
  // The callback is moved out before it runs: it may call Request, which would otherwise overwrite
  // the function being executed. It also cannot be called twice.
  if (retryData.owner) std::exchange(retryData.onSuccess, {})(currentLevelId);
}

void STDLevelBundleLoader::Fail(std::string_view reason) {
  Report(GameAction::failed, retryData.levelNumber, false, reason);
  HandleUI(FAILED_RETRY);
  ReportRetry(GameAction::shown);
}

// --- The overlay ---

void STDLevelBundleLoader::HandleUI(STD_DOWNLOAD_UI_STATE state) {
  canvas->SetActive(state != DISBALE_ALL);
  loadingUI->SetActive(state == DOWNLOADING);
  retryUI->SetActive(state == FAILED_RETRY);
}

void STDLevelBundleLoader::OnCancelDownloadButton() {
  // Reported before Withdraw, which clears both conditions. Cancelling without a request under way
  // sends no report.
  if (running_.IsRunning() && currentRequest) {
    LogInfo("Download cancelled by user.");
    Report(GameAction::failed, retryData.levelNumber, false, "Canceled");
  }
  Withdraw();
}

void STDLevelBundleLoader::OnClickRetryOk() {
  ReportRetry(GameAction::retry);
  StartDownload();
}

void STDLevelBundleLoader::OnClickRetryClose() {
  ReportRetry(GameAction::close);
  HandleUI(DISBALE_ALL);
}

void STDLevelBundleLoader::OnClickStartOver() {
  // Closing comes first, so that its report names the level that failed. Owner and callback stay,
  // and the owner is then told level 1.
  OnClickRetryClose();
  retryData.levelNumber = 1;
  StartDownload();
}

// --- The next level, unseen ---

void STDLevelBundleLoader::StartDownloadNextLevel(int nextLevelId) {
  // If the maximum were 50, level 50 would stay as it is and 51 would become 1.
  if (nextLevelId > Tunables::STD_MAX_LEVEL) nextLevelId = 1;
  if (!GetAssetBundle(nextLevelId)) StartRoutine(CopySilently(nextLevelId));
}

Routine STDLevelBundleLoader::CopySilently(int levelId) {
  Report(GameAction::start, levelId, true);
  const LevelBundleEntry* entry = manifest.Find(levelId);
  if (!entry) {
    LogWarning("[STDLevelBundleLoader] No manifest entry for next level {}", levelId);
    co_return Report(GameAction::failed, levelId, true, "MissingEntry");
  }
  if (HasValidCopy(*entry)) co_return;
  const Http::Request request =
      Http::Get(settings.GetResolvedBaseURL() + entry->bundleName, {.limit = HttpOptions::kBundle});
  const bool hasArrived = co_await request->End();
  // Called for a failed request too, which it logs without writing anything. The report then gives
  // the request's own error in place of the general "DownloadFailed".
  const std::string_view fault = Keep(*request, *entry);
  if (fault.empty()) Report(GameAction::complete, levelId, true, "Success");
  else Report(GameAction::failed, levelId, true, hasArrived ? fault : request->Error());
}

// --- Reports ---

LevelBundleEntry STDLevelBundleLoader::EntryOf(int levelId) const {
  const LevelBundleEntry* entry = manifest.Find(levelId);
  // A level without an entry gets a blank one, so that its failure can still be reported.
  return entry ? *entry : LevelBundleEntry();
}

void STDLevelBundleLoader::Report(GameAction action, int levelId, bool isBackground,
                                  std::string_view reason) const {
  const LevelBundleEntry entry = EntryOf(levelId);
  QorvFireBaseEvents::LogStdLevelContentDownload(action, "STD", entry.bundleName, levelId, entry.isLocal,
                                                 isBackground, reason);
}

void STDLevelBundleLoader::ReportRetry(GameAction action) const {
  const LevelBundleEntry entry = EntryOf(retryData.levelNumber);
  QorvFireBaseEvents::LogStdLevelContentDownloadRetry(action, "STD", entry.bundleName, retryData.levelNumber,
                                                      entry.isLocal, false);
}
