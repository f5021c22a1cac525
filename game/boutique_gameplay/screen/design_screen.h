#pragma once
// The scene "MYDScreen": a studio in which a design is begun, and the gallery of those that were submitted.
#include <vector>

#include "engine/object/component.h"

class MYDMyLooksPreviewPanel;

enum class MYDTab { STUDIO, AVATAR, NONE };
DESCRIBE_ENUM(MYDTab, STUDIO, AVATAR, NONE)

struct TabData {
  MYDTab tab = MYDTab::NONE;
  std::vector<engine::Ref<engine::Object>> objectsToEnable;  // shown on this tab only
};
DESCRIBE(TabData, tab, objectsToEnable)

class MYDScreenManager : public engine::Component {
 public:
  COMPONENT_TYPE(MYDScreenManager)
  // The tab on which the next screen opens, unreported; after that it is the studio.
  static inline MYDTab forceFullTabChange = MYDTab::STUDIO;

  std::vector<TabData> data;
  engine::Ref<engine::Object> TabsUI;
  engine::Ref<MYDMyLooksPreviewPanel> m_myLooksPreviewPanel;

  void ChangeTab(MYDTab tab);
  void OnClickBackButton();
  void OnStart() override;

 private:
  void ChangeTabForcefull(MYDTab tab);
  void Report(const char* action, const char* button = "") const;

  MYDTab currentTab = MYDTab::NONE;
};
