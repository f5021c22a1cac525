/*
 * Copies the video of a look into the gallery. SaveCurrentVideo turns away a second request while
 * one runs, and otherwise starts a routine that gets the permission, finds the video's address,
 * reads or downloads the bytes and hands them to the gallery. A failure in the routine ends it
 * with a log entry, and the notice of success comes at the very end.
 */
#include "game/ai_stylist/video/save_video_handler.h"

#include "engine/core/log.h"
#include "engine/net/http.h"
#include "engine/settings/settings.h"
#include "engine/time/date_time.h"
#include "game/ai_stylist/content/ai_asset_loader.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/services/sharing/storage_permission.h"
#include "platform/gallery/gallery.h"
#include "platform/permissions/permissions.h"

using namespace engine;
using platform::Permissions;

namespace Qorv::AIStylist {

COMPONENT(AIStylistSaveVideoHandler, (), (ShowSettingsDialog))

constexpr const char* kPermission = StoragePermission::WRITE_EXTERNAL_STORAGE;
constexpr const char* kAlbum = "Qorv AI Looks";
constexpr std::string_view kFile = "file://";

void AIStylistSaveVideoHandler::SaveCurrentVideo(const std::string& theme, const std::string& model,
                                                 const std::string& videoName) {
  if (saving_.IsRunning()) return LogInfo("[SaveVideoHandler] Already saving a video, please wait");
  // When the system will not ask again, a request would lead nowhere, so a popup is shown instead
  // and no routine starts.
  if (!Permissions::IsGranted(kPermission) && !Permissions::MayAskAgain(kPermission))
    return AIStylistUIManager::Instance->ShowVideoSavePermissionPopup();
  saving_ = StartRoutine(SaveVideoCoroutine(theme, model, videoName));
}

void AIStylistSaveVideoHandler::ShowSettingsDialog() { Permissions::OpenAppSettings(kPermission); }

// The player takes as long as she likes to read the question.
Routine AIStylistSaveVideoHandler::EnsurePermissions() {
  if (Permissions::IsGranted(kPermission)) co_return;
  // Shared between the routine and the callback, so it lives until both are done with it, whenever
  // the answer comes.
  const auto answer = std::make_shared<Completion>();
  Permissions::Request(kPermission, [answer](bool isGranted) {
    Settings::SetInt("GalleryPermissionRequested", 1);
    // Stores 1 for a refusal and 0 for consent.
    Settings::SetInt("GalleryPermissionDenied", !isGranted);
    Settings::Save();
    answer->Finish();
  });
  co_await Done(answer);
}

// The strings are taken by value: the caller passes references to the video manager's fields,
// which may change while this routine waits.
Routine AIStylistSaveVideoHandler::SaveVideoCoroutine(std::string theme, std::string model,
                                                      std::string videoName) {
  co_await EnsurePermissions();
  // EnsurePermissions returns no answer, so the permission itself is asked once more.
  if (!Permissions::IsGranted(kPermission))
    co_return LogWarning("[SaveVideoHandler] Gallery permission denied");
  co_await Seconds(0.5);

  std::string address;
  // The address stays empty if the loader reports none, and the check for an empty video below
  // then ends the save.
  co_await AIAssetLoader::Instance().LoadVideo(
      theme, model, videoName, [&](const std::string& found) { address = found; }, nullptr);
  Bytes video;
  if (address.starts_with(kFile)) {
    video = Files::Read(address.substr(kFile.size())).value_or(Bytes());
  } else if (!address.empty()) {
    const Http::Request request = Http::Get(address, {.timeout = 120, .limit = HttpOptions::kVideo});
    if (co_await request->End()) video = request->Body();
    else LogError("[SaveVideoHandler] Failed to download video: {}", request->Error());
  }
  // One check for all the ways to have nothing: no address, an unreadable file, a failed download
  // or an empty body.
  if (video.empty()) co_return LogError("[SaveVideoHandler] Failed to find or download video");

  // The time, down to the second, keeps the titles of repeated saves of one video apart.
  const std::string title =
      fmt::format("Qorv_AI_Look_{}_{}_{}_{}", theme, model, videoName, DateTime::Now().Text("%Y%m%d_%H%M%S"));
  if (platform::Gallery::AddVideo(video, kAlbum, title).empty())
    co_return LogError("[SaveVideoHandler] Failed to save video to gallery");
  AIStylistUIManager::Instance->ShowSavedVideoInfoPanel();
}

}  // namespace Qorv::AIStylist
