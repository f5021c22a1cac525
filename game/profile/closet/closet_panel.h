#pragma once
// The items that the player owns, twelve at a time. While she looks at one page, the bundles of the next are
// fetched. A tab that is left in between goes on where it was.
#include <cstddef>
#include <optional>
#include <string>
#include <vector>

#include "engine/ui/scroll_view.h"
#include "engine/ui/slider.h"

class CardPicture;

class MyClosetThumbUI : public engine::Component {
 public:
  COMPONENT_TYPE(MyClosetThumbUI)
  void InitClosetThumb(const std::string& itemName, engine::Sprite& sprite);

 private:
  engine::Ref<CardPicture> m_thumbImage;
  engine::Ref<engine::Object> catalogFrame, seasionalIcon;
};

class ProfileScreenMyClosetsPanelUI : public engine::Component {
 public:
  COMPONENT_TYPE(ProfileScreenMyClosetsPanelUI)
  void OnClickShowMore();

  // "top_thumb_44" for "top_44"; none for an id without "_".
  static std::optional<std::string> TryGetClosetThumbName(const std::string& itemId);

 private:
  static constexpr std::size_t kPage = 12;

  void OnCreate() override;
  void OnEnable() override;
  engine::Routine InitClosetItems();
  engine::Routine LoadClosetItemsCoroutineV2();
  engine::Routine LoadNextClosetItem();
  void LoadMyClosetThumb(const std::string& itemId, engine::Sprite& sprite);
  std::size_t PageEnd(std::size_t start) const;

  engine::Ref<engine::ScrollView> m_scrollRect;
  engine::Ref<engine::Object> m_closetThumbPrefab, grid, m_showMoreButton, m_noItemAlertPanel;
  engine::Ref<engine::Object> m_loadingYourPanel, m_loadingMorePanel;  // of this page, and of the next
  engine::Ref<engine::Slider> m_loadingYourImage, m_loadingMoreImage;

  std::vector<std::string> m_allItemUnlocked;
  std::size_t closetStartIndex = 0, closetEndIndex = 0;  // the items that are still to be shown
};
