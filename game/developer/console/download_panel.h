#pragma once
// Shows what the background downloader is at, and collects what the trays of the running level offer.
#include <vector>

#include "engine/ui/label.h"
#include "engine/ui/slider.h"

class Table;

class TestApplyRandomItems : public engine::Component {
 public:
  COMPONENT_TYPE(TestApplyRandomItems)

  void InitShowDownloading() { m_downloadPanel->SetActive(false); }
  // In files of the level.
  void DownloadProgress(int current, int total);

  void ApplyAllFreeItems();
  std::vector<std::vector<Table*>> m_allTableList;  // one list a canvas

 private:
  void OnCreate() override;

  engine::Ref<engine::Object> m_downloadPanel;
  engine::Ref<engine::Slider> m_downloadSlider;
  engine::Ref<engine::Label> m_levelText, m_downloadText, m_eventTypeText;
};
