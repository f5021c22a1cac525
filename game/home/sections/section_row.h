#pragma once
// Rows of tiles on the home page: modes, mini-games, other games.
#include <string>
#include <vector>

#include "engine/tween/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "engine/ui/scroll_view.h"
#include "game/home/sections/home_screen_collection.h"

namespace Qorv {

class SectionUIHandler : public engine::Component {
 public:
  COMPONENT_TYPE(SectionUIHandler)

  engine::Ref<engine::Object> contentParent;  // receives the tiles
  // Templates of the tiles. The first tile, and on large screens every one, may look different.
  engine::Ref<engine::Object> itemPrefab, mainItemPrefab;
  engine::Ref<engine::ScrollView> scroll;  // none: the row does not scroll

  // Makes the tiles anew.
  void Setup(const HomeScreenConfig& config);
  void ResetToNextItem();
  const HomeScreenConfig& CurrentConfig() const { return currentConfig_; }

  void SetGridConstraintCount(int count);
  void SetSectionHeight(float height);

  void OnDisable() override { StopScrollHint(); }

 private:
  void Arrange();
  void Spawn(const HomeScreenList& entry, int position);
  engine::Routine AfterLayout();
  // Shows once in a run that there is more beside what is seen.
  void PlayScrollHint();
  void StopScrollHint() { scrollHint_.Kill(); }

  HomeScreenConfig currentConfig_;
  bool hasConfig_ = false;
  engine::Tween scrollHint_;
};

// The colours of a tile: its ground from above to below, and its letters.
struct TileColours {
  engine::Color upper, lower, ink;
};
DESCRIBE(TileColours, upper, lower, ink)

class SectionItemUI : public engine::Component {
 public:
  COMPONENT_TYPE(SectionItemUI)

  engine::Ref<engine::Label> titleText;
  engine::Ref<engine::Label> lineText;  // a second line, for modes that have one
  engine::Ref<engine::Image> thumbnailImage;
  engine::Ref<engine::Object> m_newTag;  // a label on a coloured ground
  engine::Ref<engine::Image> ground;
  engine::Ref<engine::Object> lock;  // with a label that says what opens it
  std::vector<TileColours> colours;  // one tile after the other takes the next

  void Init(const HomeScreenList& data, int position);
  // Only the versus levels have one.
  void ShowLock();

  // What a tap does, by the kind of row.
  void OnClickSpecialRecommendation();
  void OnClickMiniGame();
  void OnClickMoreGame();

 private:
  void ShowColours();
  void ShowPicture(engine::Sprite& picture);
  void ShowLine(const std::string& titleKey);
  void ShowTag();

  HomeScreenList currentData_;
  ButtonName buttonName_ = ButtonName::none;
  int uiPosition_ = 0;
};

}  // namespace Qorv
