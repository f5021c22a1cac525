#pragma once
// The pages of the album: looks as photographs, four at a time.
#include <cstddef>
#include <utility>
#include <vector>

#include "engine/ui/scroll_view.h"
#include "game/profile/looks/look_photo.h"

// One photograph on a page.
class MyLooksStylePrefab : public engine::Component {
 public:
  COMPONENT_TYPE(MyLooksStylePrefab)
  engine::Ref<LookPhoto> photo;

  void InitMyLookStyle(const SavedLook& look);
  // Lays it on the page, a little askew.
  void Appear(float delay);
  void OnClickLooksButton();
};

class StylePanelBase : public engine::Component {
 public:
  COMPONENT_TYPE(StylePanelBase)
  void OnClickShowModeButton();

 protected:
  // The parameter by which "profile_more" names the page; null for one that does not report.
  StylePanelBase(std::vector<GameMode> modes, const char* reportedAs)
      : modes_(std::move(modes)), reportedAs_(reportedAs) {}
  virtual void ReportShown() const {}

 private:
  static constexpr std::size_t kPage = 4;

  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
  engine::Routine LoadLooksScreenshot();
  void KeepNearPictures();

  engine::Ref<engine::Object> myLooksStylePrefab, grid, m_showMoreButton, m_noLooksAlertPanel;
  engine::Ref<engine::ScrollView> m_scrollRect;

  const std::vector<GameMode> modes_;
  const char* const reportedAs_;
  std::vector<SavedLook> profileFiles;
  std::size_t m_startIndex = 0, m_endIndex = kPage;  // so many are shown, and so many are wanted
};

class MyLooksStyleDiaryPanel final : public StylePanelBase {
 public:
  COMPONENT_TYPE(MyLooksStyleDiaryPanel)
  MyLooksStyleDiaryPanel() : StylePanelBase({GameMode::SinglePlayer}, "style_diary") {}

 private:
  void ReportShown() const override;
};

class MyLooksStyleEventPanel final : public StylePanelBase {
 public:
  COMPONENT_TYPE(MyLooksStyleEventPanel)
  MyLooksStyleEventPanel() : StylePanelBase({GameMode::Multiplayer}, "style_events") {}

 private:
  void ReportShown() const override;
};

// And those of special challenges.
class MyLooksSpecialEvents final : public StylePanelBase {
 public:
  COMPONENT_TYPE(MyLooksSpecialEvents)
  MyLooksSpecialEvents() : StylePanelBase({GameMode::SpecialEvents, GameMode::SpecialChallenge}, nullptr) {}
};
