#pragma once
// Builds the home page: one object for each configured section, below the content of the page's scroll view.
#include <map>
#include <string>

#include "engine/object/object.h"
#include "game/home/sections/home_screen_collection.h"

namespace Qorv {

class FeaturedEventList;
class SectionUIHandler;

// Marks a section, so that the next build finds and removes it.
class HomeMashupSectionRoot : public engine::Component {
 public:
  COMPONENT_TYPE(HomeMashupSectionRoot)
};

class HomeScreenManager : public engine::Component {
 public:
  COMPONENT_TYPE(HomeScreenManager)
  static inline engine::Ref<HomeScreenManager> Instance;

  engine::Ref<engine::Object> loadingPatchGameObject;  // covers the page while a level opens
  // Sections of the present page.
  engine::Ref<FeaturedEventList> featuredEventList;
  engine::Ref<SectionUIHandler> specialRecommendation;

  // Where the sections go, and which there are. Without a text the built-in one counts.
  void InitializeHomeScreen(engine::Object* contentParent, const std::string& configText);
  // Whether there is something to build.
  bool CanBuildMashup();
  // Builds the page, once in each visit, and answers how many sections it has.
  int AdvanceAndRebuildOnHomeVisit();
  int BuildHomeScreenLayout();
  // The featured row begins anew, at most once in a frame.
  void OnReturnedToHome();

  int PrefabCount() const { return static_cast<int>(prefabs_.size()); }
  // The look of a tile; null when there is none.
  static const DataRequiredPerMode* GetDataPerMode(MODEOPTION modeOption, int index);

  void OnCreate() override;

 private:
  static HomeScreenCollection* Collection();
  void LoadPrefabs();
  void ClearPage();
  void BuildSection(const HomeScreenConfig& section, engine::Object* prefab);

  engine::Ref<engine::Object> parentContainer_;
  std::map<SectionType, engine::Ref<engine::Object>> prefabs_;
  bool advancedThisVisit_ = false;
  std::int64_t lastHomeReturnAdvanceFrame_ = -1;
};

}  // namespace Qorv
