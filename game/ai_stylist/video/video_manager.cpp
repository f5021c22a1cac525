/*
 * Plays a look's video over the styling screen while the look is put on the model behind it.
 * PlayVideo notes the choice and ReplayCurrentVideo starts the routine that fades the container
 * in, fetches and prepares the video, plays it and ends in Load2DObject. StopVideo cuts the
 * routine short and goes to Load2DObject as well, so both ways out share one cleanup.
 * CoverTheScreen dresses the model once per run, guarded by isCovered_, and does so before
 * loading, so a video that fails to load still leaves her dressed.
 */
#include "game/ai_stylist/video/video_manager.h"

#include "engine/core/log.h"
#include "engine/time/clock.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/label.h"
#include "engine/ui/layout.h"
#include "engine/ui/slider.h"
#include "engine/video/video_player.h"
#include "game/ai_stylist/content/ai_asset_loader.h"
#include "game/ai_stylist/content/video_cache.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/ai_stylist/level/look_handler.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/analytics/events/styling_extras.h"
#include "game/character/model_stage.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/persistence/saved.h"

using namespace engine;

namespace Qorv::AIStylist {

COMPONENT(AIStylistVideoManager,
          (videoContainer, aiVideoPlayer, aiVideoRawImage, loadingScreen, loadingSpinner, loadingProgressBar,
           loadingStatusText),
          ())

constexpr float kLeadIn = 0.5f, kFade = 0.3f, kLongestPreparation = 15;  // seconds

std::string AIStylistVideoManager::GetOverlayTextForVideo(const std::string& videoName) {
  for (const AILevelInfos& look : AIStylistManager::CurrentEntry()->aiLevelInfos) {
    if (look.videoName() != videoName) continue;
    const std::string key = look.overlayTextKey(), text = TextLocalization::Get(key);
    // A text equal to its key counts as missing. Then, as for an unknown video, the default text
    // is used.
    if (!text.empty() && text != key) return text;
    LogWarning("[VideoPlayer] No localized text found for key '{}', using default text", key);
  }
  return TextLocalization::Get("ai_default_overlay");
}

void AIStylistVideoManager::PlayVideo(const std::string& theme, const std::string& model,
                                      const std::string& videoName) {
  currentTheme = theme;
  currentModel = model;
  currentVideoName = videoName;
  ReplayCurrentVideo();
}

void AIStylistVideoManager::ReplayCurrentVideo() {
  if (currentVideoName.empty()) return LogWarning("[VideoPlayer] No video to replay");
  // Two routines would drive the same player and container, so the old one is stopped first.
  currentVideoCoroutine.Stop();
  currentVideoCoroutine = StartRoutine(PlayVideoRoutine());
}

void AIStylistVideoManager::StopVideo() {
  currentVideoCoroutine.Stop();
  // A stopped routine does not reach its own last line, so the cleanup is called here.
  Load2DObject();
}

Routine AIStylistVideoManager::PlayVideoRoutine() {
  isVideoPlaying = true;
  // Each run, a replay too, puts the look on again.
  isCovered_ = false;
  aiVideoPlayer->Stop();
  aiVideoRawImage->SetEnabled(false);
  // The fade-out of the run before may still be going. Left alone, it would hide the container at
  // its end, in the middle of this run.
  Tweens::Kill(videoContainer.Get());
  videoContainer->SetAlpha(0);
  videoContainer->GetObject()->SetActive(true);
  co_await tween::Fade(videoContainer.Get(), 1, kLeadIn);
  // Waits for the fade to end, so that the change of clothes happens behind an opaque container.
  CoverTheScreen();

  ShowLoadingScreen();
  co_await GetReady();
  HideLoadingScreen();

  // Without a picture there is nothing to play, and the run goes straight to the cleanup.
  if (const Texture* picture = aiVideoPlayer->Picture()) {
    // The picture keeps its shape in the view: 1080 by 1920 gives a ratio of 0.5625.
    aiVideoRawImage->Get<AspectFitter>()->SetRatio(static_cast<float>(picture->width) /
                                                   static_cast<float>(picture->height));
    aiVideoRawImage->SetEnabled(true);
    aiVideoRawImage->SetAlpha(0);
    tween::Fade(aiVideoRawImage.Get(), 1, kFade);
    aiVideoPlayer->Play();
    while (aiVideoPlayer->IsPlaying()) co_await NextFrame();
  }
  Load2DObject();
}

Routine AIStylistVideoManager::GetReady(bool isSecondTry) {
  std::string address;
  co_await AIAssetLoader::Instance().LoadVideo(
      currentTheme, currentModel, currentVideoName, [&](const std::string& found) { address = found; },
      [this](float progress, const std::string& status) {
        // Loading has the stretch from 0.2 to 0.5 of the bar: half loaded shows 0.35. Prepare goes
        // on from 0.7.
        UpdateLoadingProgress(0.2f + 0.3f * progress, status);
      });
  if (address.empty()) co_return LogError("[VideoPlayer] Video source setup failed");
  co_await Prepare(address);
  if (aiVideoPlayer->IsPrepared()) co_return;
  // A damaged copy would stand in the way of a new download for ever.
  const std::string stored = VideoCache::PathOf(currentTheme, currentModel, currentVideoName);
  Files::Delete(stored);
  // Another try makes sense just when the stored copy was what failed, since it is now deleted and
  // can be fetched anew. The flag keeps it to one, so this cannot call itself without end.
  if (!isSecondTry && address == "file://" + stored) co_await GetReady(true);
}

Routine AIStylistVideoManager::Prepare(std::string address) {
  const bool isFile = address.starts_with("file://");
  UpdateLoadingProgress(0.7f, TextLocalization::Get(isFile ? "ai_video_preparing" : "ai_video_streaming"));
  aiVideoPlayer->source = address;
  const auto preparing = aiVideoPlayer->Prepare();
  const double start = Time::RealNow();
  for (co_await NextFrame(); !preparing->Done(); co_await NextFrame()) {
    // The bar follows the time spent, not real progress: after 7.5 of the 15 seconds the share is
    // 0.5 and the bar stands at about 0.8. It stays below 0.9, as a share of 1 gives up.
    const float share = static_cast<float>(Time::RealNow() - start) / kLongestPreparation;
    if (share >= 1) {
      aiVideoPlayer->Stop();
      co_return LogError("[VideoPlayer] Video preparation timed out");
    }
    const float bar = 0.7f + 0.2f * share;
    UpdateLoadingProgress(bar, Translated("ai_video_preparing_percent", static_cast<int>(bar * 100)));
  }
}

void AIStylistVideoManager::CoverTheScreen() {
  // Called from the routine and again from Load2DObject; the second call of a run does nothing.
  if (std::exchange(isCovered_, true)) return;
  AIStylist2DLookHandler::Instance->Wear(AIStylistManager::CurrentLook());
  AIStylist2DLookHandler::CountAsUsed();
  AIStylistUIManager::Instance->HideNextLevelAIInfoPanel();
  AIStylistUIManager::Instance->ShowAiOverlayText(GetOverlayTextForVideo(currentVideoName));
}

void AIStylistVideoManager::Load2DObject() {
  AIStylistUIManager& panel = *AIStylistUIManager::Instance;
  // If the video is closed during the first fade, the look has not been put on yet, and this makes
  // up for it. It must stand before isVideoPlaying is cleared, because the overlay text picks its
  // place by whether a video plays.
  CoverTheScreen();
  isVideoPlaying = false;
  HideLoadingScreen();
  aiVideoPlayer->Pause();
  Tweens::Kill(videoContainer.Get());
  // The player lets go of its video when it is hidden.
  tween::Fade(videoContainer.Get(), 0, kFade).OnComplete([this] {
    videoContainer->GetObject()->SetActive(false);
  });
  // Comes after CoverTheScreen, which may just have shown the text.
  panel.HideAiOverlayText();
  panel.ShowVideoButtons(true);

  // The exchange stands last in the condition, so the saved flag is used up only when a stage with
  // a companion canvas is open. Otherwise the notice waits for a later video.
  if (const auto* stage = OpenScreen<StylingStage>();
      stage && stage->HasCompanionCanvas() && !std::exchange(Saved::FTUE_AI_COMPANION_POPUP_SHOWN, 1)) {
    panel.ShowCompanionPurchasedInfo();
    QorvFireBaseEvents::DisplayToastPopupAI("shown", "ftue_companion", AIStylistManager::CurrentLook());
  }
}

// --- The loading screen ---

void AIStylistVideoManager::ShowLoadingScreen() {
  // Set at once, before the delayed screen appears, so that it does not open with the values of
  // the run before.
  UpdateLoadingProgress(0, TextLocalization::Get("ai_video_loading"));
  // A video that is on the device is there before the screen could be read.
  CallLater("ShowLoadingScreen", 0.1, [this] {
    loadingScreen->SetActive(true);
    loadingSpinner->SetLocalRotation({0, 0, 0});
    // One full turn takes 1.5 seconds and repeats until HideLoadingScreen kills the tween.
    spinnerTween = Tween::To(loadingSpinner.Get(), 0.f, -360.f, 1.5f,
                             [this](float degrees) {
                               loadingSpinner->SetLocalRotation({0, 0, degrees});
                             })
                       .Ease(Ease::Linear)
                       .Endless();
  });
}

void AIStylistVideoManager::UpdateLoadingProgress(float progress, const std::string& statusMessage) {
  loadingProgressBar->SetValue(progress);
  loadingStatusText->SetText(statusMessage);
}

void AIStylistVideoManager::HideLoadingScreen() {
  // The screen may still be waiting for its 0.1 seconds. Without the cancel, a video ready sooner
  // would start and then be covered by the loading screen.
  CancelCalls("ShowLoadingScreen");
  spinnerTween.Kill();
  loadingScreen->SetActive(false);
}

}  // namespace Qorv::AIStylist
