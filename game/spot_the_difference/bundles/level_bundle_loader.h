#pragma once
// Brings the pictures of a level of spot the difference: from a checked copy in the player's storage, from what
// ships, or from the content server. It lives for the whole run and holds one level at a time.
//
//   STDLevelBundleLoader::instance->Request(this, level, [this](int fetched) { Play(fetched); });
#include "engine/bundles/bundle.h"
#include "engine/net/http.h"
#include "engine/ui/slider.h"
#include "game/foundation/analytics_names.h"
#include "game/spot_the_difference/bundles/level_bundle_manifest.h"

enum class STD_DOWNLOAD_UI_STATE { DOWNLOADING, FAILED_RETRY, DISBALE_ALL };

class STDLevelBundleLoader : public engine::Component {
 public:
  COMPONENT_TYPE(STDLevelBundleLoader)
  static inline engine::Ref<STDLevelBundleLoader> instance;
  static constexpr int MemoryCheckInMb = 15;

  engine::Ref<engine::Object> canvas, loadingUI, retryUI;
  engine::Ref<engine::Slider> slider;

  // Takes the place of the last request. The overlay shows a download, and after a failure offers to try again.
  // The level that was held stays until the new one is there; an owner that is gone by then is not told.
  // The owner is told which level it got: a player whom the server fails may start over with the first.
  void Request(engine::Referable* owner, int levelId, std::function<void(int fetched)> onSuccess);
  // Ends the last request; its owner is not told.
  void Withdraw();
  // Copies a level into the storage, unseen. After the last one comes the first.
  void StartDownloadNextLevel(int nextLevelId);
  // Null unless that level is held.
  engine::Bundle* GetAssetBundle(int levelId) const {
    return levelId == currentLevelId ? held_.get() : nullptr;
  }

  void OnCancelDownloadButton();
  void OnClickRetryOk();
  void OnClickRetryClose();
  void OnClickStartOver();

 private:
  struct RetryData {
    int levelNumber = 0;
    engine::Ref<engine::Referable> owner;
    std::function<void(int)> onSuccess;
  };

  void OnCreate() override;
  void StartDownload();
  engine::Routine WaitForNetwork();
  engine::Routine WaitForStorage();
  engine::Routine LoadLevelBundle();
  engine::Routine Download(LevelBundleEntry entry);
  engine::Routine CopySilently(int levelId);
  bool Hold(const std::string& file, bool isLocal);
  void Succeed();
  void Fail(std::string_view reason);
  void HandleUI(STD_DOWNLOAD_UI_STATE state);

  LevelBundleEntry EntryOf(int levelId) const;
  void Report(GameAction action, int levelId, bool isBackground, std::string_view reason = {}) const;
  void ReportRetry(GameAction action) const;

  LevelBundleSettings settings;
  LevelBundleManifest manifest;
  RetryData retryData;
  engine::RoutineHandle running_;
  engine::Http::Request currentRequest;
  std::unique_ptr<engine::Bundle> held_;
  int currentLevelId = -1;
};
