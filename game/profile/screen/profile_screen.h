#pragma once
// The player's album, the scene "Profile": her figures, her looks, her catalogues and her closet. It lies over the
// screen that opened it:
//
//   GoTo(Place::profile);
#include <functional>

#include "engine/ui/toggle.h"
#include "game/profile/looks/saved_look.h"

class MyLooksPreviewPanel;
class ProfileScreenGameDetailsUI;
class StoragePermission;
class ToggleButtonHandlerUI;

class ProfileScreen : public engine::Component {
 public:
  COMPONENT_TYPE(ProfileScreen)
  static inline engine::Ref<ProfileScreen> Instance;

  void SetActiveLoading(bool active);
  void PreviewMyLooks(const SavedLook& look);
  // Where the system wants the player's leave it asks for that instead, and she taps again.
  void ShareMyLooks(const SavedLook& look);
  // For looks of single player.
  void ReplayLevel(const SavedLook& look);

  void OnClickBackButton();
  void OnBackButtonHandler();

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnValueChanged_LooksCloset(const engine::Toggle& toggle);

  engine::Ref<ProfileScreenGameDetailsUI> m_gameDetailsUI;
  engine::Ref<ToggleButtonHandlerUI> tabs;
  engine::Ref<engine::Object> m_myLooksPanelUI, m_myCatalogsPanelUI, m_myClosetsPanelUI, m_loadingPanel;
  engine::Ref<MyLooksPreviewPanel> m_myLooksPreviewPanel;
  engine::Ref<StoragePermission> m_storagePermission;

  // Points the game at the level of the screen below again, after a replay that did not start.
  std::function<void()> undoChoice_;
};

// The tab of looks, with a tab for each mode.
class ProfileScreenMyLooksPanelUI : public engine::Component {
 public:
  COMPONENT_TYPE(ProfileScreenMyLooksPanelUI)

 private:
  void OnCreate() override;
  void OnValueChanged_StyleToggle(const engine::Toggle& toggle);

  engine::Ref<ToggleButtonHandlerUI> tabs;
  engine::Ref<engine::Object> m_styleDiaryPanel, m_styleEventPanel, m_specialEventPanel;
};

// A label that says something else each time it is shown.
class ProfileLoadingText : public engine::Component {
 public:
  COMPONENT_TYPE(ProfileLoadingText)

 private:
  void OnEnable() override;
};
