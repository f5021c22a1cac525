#pragma once
// The scene "AssetPackDownloader": fetches everything that this version leaves to the content server, bundle by
// bundle, and then starts the level. What goes wrong is shown by the scene "PopUp". Levels use the quicker
// "AssetDownloader" instead.
#include <functional>
#include <string>

#include "engine/ui/label.h"
#include "engine/ui/slider.h"

class AssetBundleDownloadHelper : public engine::Component {
 public:
  COMPONENT_TYPE(AssetBundleDownloadHelper)
  static inline engine::Ref<AssetBundleDownloadHelper> Instance;
  // Megabytes that must be free before it begins.
  static constexpr int TOTAL_BUNDLE_SIZE_HARDCODED = 55;

  engine::Ref<engine::Slider> progressBar;
  engine::Ref<engine::Label> percentageText;  // "3/8"

  // Asks whether to stop. The download rests while the question is open.
  void ShowStopDownloading();
  void OnClickCloseButton() { ShowStopDownloading(); }

  // A LocalBundles::Status for each bundle, kept in the settings.
  static int GetStoryPackStatus(const std::string& bundleName);
  static void SetStoryPackStatus(const std::string& bundleName, int status);

  void OnCreate() override;
  void OnStart() override;

 private:
  engine::Routine StartDownload();
  engine::Routine Download(std::string bundleName);
  engine::Routine Await(std::function<bool()> condition, const char* panel);
  void ShowDownloadingText();
  void OnClickYes();
};
