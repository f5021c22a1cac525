#pragma once
// The grid of submitted designs, newest first, and the large view of one of them.
#include <memory>
#include <string>
#include <vector>

#include "engine/ui/image.h"
#include "game/boutique_gameplay/gallery/screen_toast.h"
#include "game/boutique_gameplay/session/creations.h"

class MYDMyLooksPreviewPanel : public engine::Component {
 public:
  COMPONENT_TYPE(MYDMyLooksPreviewPanel)
  engine::Ref<engine::Image> m_looksImage;
  engine::Ref<MYDScreenToastHandler> lookSavedToast, mydEditToast, mydDownloadToast;

  void PreviewLooks(const creations::SearchedFile& look);
  void OnClickCloseButton();
  void OnClickEditButton();
  // Into the device's gallery.
  void OnClickDownloadButton();
  // Closes its message, or else itself. False when it is not open.
  bool HandleBackButton();

 private:
  // The first preview explains its two buttons, one after the other.
  void ShowPreviewToastsIfNeeded();
  void Clear();

  int m_level = 0;
  std::string filePath_;
  std::unique_ptr<engine::Sprite> sprite_;
  bool isSaving_ = false;  // into the gallery
};

// One cell.
class MyLooksMYDPrefab : public engine::Component {
 public:
  COMPONENT_TYPE(MyLooksMYDPrefab)
  engine::Ref<engine::Image> m_looksImage;

  void InitMyLookStyle(const creations::SearchedFile& look);
  void OnClickLooksButton();

 private:
  creations::SearchedFile look_;
  std::unique_ptr<engine::Sprite> sprite_;
};

class MyLooksMYDPanel : public engine::Component {
 public:
  COMPONENT_TYPE(MyLooksMYDPanel)
  engine::Ref<engine::Object> myLooksStylePrefab, grid;
  engine::Ref<engine::Object> m_showMoreButton, m_noLooksAlertPanel;
  engine::Ref<MYDMyLooksPreviewPanel> previewPanel;

  void OnClickShowModeButton();
  void OnEnable() override;

 private:
  void PutThreeInARow();
  engine::Routine LoadLooksScreenshot();

  std::vector<creations::SearchedFile> profileFiles;
  std::size_t m_endIndex = 0;  // so many cells are wanted
};
