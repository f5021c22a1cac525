#pragma once
// The strip of cards at the foot of the styling screen. It builds the tray of a canvas and a tab once, keeps it
// for the level, and shows one tray at a time.
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/ui/label.h"
#include "engine/ui/scroll_view.h"
#include "game/styling/tray/tray_items.h"

class ThumbnailScript;
class ToggleClosetPopup;
struct TrayShape;

class ThumbnailContentHolderHandler : public engine::Component {
 public:
  COMPONENT_TYPE(ThumbnailContentHolderHandler)
  static inline engine::Ref<ThumbnailContentHolderHandler> Instance;

  // Shows a tray from its start. One that was shown before keeps its order, unless it has other items now.
  void CreateThumbnailHolder(const TrayKey& tray);
  const TrayKey& Shown() const { return shown_; }
  // Null when no tray that was built has the item.
  ThumbnailScript* GetThumbnailScript(const std::string& itemId, MyGame::Category category,
                                      bool isShop) const;
  // Whether an item is the theme's own way to wear nothing.
  bool IsPinnedNoneLabel(MyGame::Category category, const std::string& itemId) const;

  // Takes the cards out of sight between two steps, and brings them back.
  void MoveOutOfView();
  void MoveIntoView();

  // The model sparkles while she wears something hot or perfect: all of her, or her face.
  void EnableParticle(MyGame::Category category, bool isDressUp);
  void DisableParticle(MyGame::Category category);
  void ToggleSparkles(bool isDressUp);
  void DisableSparkles();

  void OnUpdate() override;

  engine::Ref<engine::Object> m_lowerContentPanel, m_lowerThumbPrefab;  // templates
  engine::Ref<engine::Object> noneCard, noMusicCard, goAloneCard;
  engine::Ref<engine::ScrollView> scroll;
  engine::Ref<engine::Rect> m_shiftableContainer;  // around the scroll view
  engine::Ref<engine::Rect> m_parentThumbPanel;    // its content
  engine::Ref<engine::Object> scrollTrack;
  engine::Ref<engine::Object> m_noItemParent;
  engine::Ref<engine::Label> m_noItemText;
  engine::Ref<engine::Object> dressUpSparkles, makeUpSparkles;
  engine::Length margin = 0;  // before the first card and after the last

 private:
  using Rows = std::vector<const Table*>;
  struct ThumbnailContentHolder {
    TrayKey key;
    std::vector<engine::Ref<engine::Object>> thumbnailContentPanelList;
    std::vector<engine::Ref<ThumbnailScript>> thumbnailScriptList;  // without the card for nothing
    float width = 0;

    void SetActive(bool active) const;
    void DestroyContent() const;
  };

  void OnCreate() override { Instance = this; }
  const ThumbnailContentHolder* Find(const TrayKey& tray) const;
  void SortThumbnailTable(Rows& rows, const TrayKey& tray, bool isShuffled);
  ThumbnailContentHolder CreateThumbnail(const TrayKey& tray, const Rows& rows) const;
  engine::Object* CreateThumbnailContentPanel(ThumbnailContentHolder& holder, const TrayShape& shape,
                                              int cards) const;
  // Design mode shows the skin tones of its model. False for any other tray.
  bool TryShowMYDSkintoneTray(const TrayKey& tray);
  void InitThumbnailContentParent(float width);
  void ShowClosetPopup(const TrayKey& tray, bool hasItems) const;
  void SlideIn();
  void MoveCards(float y);

  static constexpr float kOutOfView = 800;  // below the screen
  std::vector<ThumbnailContentHolder> m_thumbnailContentHolderList;
  TrayKey shown_;
  std::map<MyGame::Category, std::string> pinnedNoneLabels;
  std::set<MyGame::Category> m_HotAndPerfectSelectedCategory;
  bool isOutOfView_ = false;
  float room_ = 0;  // across, as it was when the cards were laid out
};
