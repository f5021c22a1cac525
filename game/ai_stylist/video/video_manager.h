#pragma once
// Plays the video of a look over the styling screen. The model is dressed behind it, so that she wears the look
// however the video ends: by itself, by a tap, or by a failure.
#include <string>

#include "engine/object/component.h"
#include "engine/tween/tween.h"

namespace engine {
class FadeGroup;
class Label;
class Picture;
class Slider;
class VideoPlayer;
}  // namespace engine

namespace Qorv::AIStylist {

class AIStylistVideoManager : public engine::Component {
 public:
  COMPONENT_TYPE(AIStylistVideoManager)
  static inline engine::Ref<AIStylistVideoManager> Instance;

  // From the tap until the controls are back.
  static bool IsVideoPlaying() { return Instance && Instance->isVideoPlaying; }
  // The line that goes with one of the level's looks, in the player's language.
  static std::string GetOverlayTextForVideo(const std::string& videoName);

  // That of the chosen look.
  void PlayVideo(const std::string& theme, const std::string& model, const std::string& videoName);
  void ReplayCurrentVideo();
  // While one plays: back to the styling, at once.
  void StopVideo();

  std::string currentTheme, currentModel, currentVideoName;  // of the last one

 private:
  void OnCreate() override { Instance = this; }
  engine::Routine PlayVideoRoutine();
  // Fetches the video, if need be, and opens it. A stored one that does not get ready is fetched anew, once.
  engine::Routine GetReady(bool isSecondTry = false);
  engine::Routine Prepare(std::string address);
  void CoverTheScreen();
  void Load2DObject();
  void ShowLoadingScreen();
  void UpdateLoadingProgress(float progress, const std::string& statusMessage);
  void HideLoadingScreen();

  engine::Ref<engine::FadeGroup> videoContainer;
  engine::Ref<engine::VideoPlayer> aiVideoPlayer;
  engine::Ref<engine::Picture> aiVideoRawImage;
  engine::Ref<engine::Object> loadingScreen, loadingSpinner;
  engine::Ref<engine::Slider> loadingProgressBar;
  engine::Ref<engine::Label> loadingStatusText;

  engine::RoutineHandle currentVideoCoroutine;
  engine::Tween spinnerTween;
  bool isVideoPlaying = false, isCovered_ = false;
};

}  // namespace Qorv::AIStylist
