#pragma once
// What all screens share on which the player picks a level: the scrolling list with its pool of buttons, the
// panel that explains a locked level, and the ways out. One class, by topic:
//   events_lists_manager.cpp  how it comes and goes, locked levels     pages.cpp  filling and paging the list
//   side_screens.cpp          home, profile, store, catalogue
//
// A list derives from it, runs OnCreate and then AddButtonToContest. Its scene is the template
// "levels/list-screen", and its rows carry a PooledButton. Lists of events and challenges also override what
// stands under "What a list is made of".
#include <array>
#include <functional>
#include <string>

#include "engine/ui/image.h"
#include "engine/ui/scroll_view.h"
#include "game/levels/list/paging.h"
#include "game/levels/list/scroller_class.h"

class OEventsListsManager : public engine::Component {
 public:
  COMPONENT_TYPE(OEventsListsManager)

  // --- Set by the scene ---
  engine::Ref<ScrollerClass> scroll;
  engine::Ref<engine::Object> contentHolderForEvents;  // the content of a scroll view
  engine::Ref<engine::Object> eventPrefab;             // the template of a row
  engine::Ref<engine::Object> loadingPatchGameObject;  // covers the screen until the next scene is there
  engine::Ref<engine::Object> m_oopsPanel;             // asks to complete the previous level
  // These may be left out.
  engine::Ref<engine::Image> googlePlayerImage;
  engine::Ref<engine::Object> catalogButton, catalogBlip, catalogStoreHolder;
  engine::Ref<engine::Object> FTUE_ScrollView;
  engine::Ref<engine::Rect> blackPatch, contentHolderForEventsFTUE;

  std::array<engine::Ref<engine::Object>, ScrollerClass::kPoolSize> PrefabPool;
  engine::Ref<engine::Rect> scrollContent;

  // --- What a list is made of; the answers here are those of the style diary and the style events ---
  virtual ListProgress Progress() const;
  virtual float RowHeight() const { return ScrollerClass::CONTENT_HEIGHT; }
  virtual bool IsLevelsDataReady() const { return true; }
  virtual bool UsesPrefabPool() const { return true; }
  // For the log.
  virtual std::string PoolName() const { return "pool"; }
  // Events and challenges have all their levels on one page, and a row after the last for a closing word.
  bool IsOnePage() const;
  virtual void PlaceClosingPatch(const engine::Box& /*cell*/) {}
  // Glides to the level to play after so many seconds.
  virtual engine::Routine scrollToPos(float /*delay*/) { co_return; }

  // --- The list ---
  // Fills it anew, unless its levels are still on their way.
  virtual void AddButtonToContest();
  // The same, and glides to the level to play.
  void Scroll();
  // Loads the page after or before the rows in view, and shows its first row.
  void TurnPage(int direction);
  // 0: the first page, at the player's level; 1 the next page; -1 the one before.
  void LoadEventDetails(int direction);
  void showEvents(int direction) { LoadEventDetails(direction); }
  void LoadNext() { LoadEventDetails(1); }
  void LoadPrev() { LoadEventDetails(-1); }
  LevelWindow Window() const { return window_; }
  // Notes where the list has moved to. Swipes turn no page while that changes.
  void onScrollstop() { currentYPos_ = scrollContent->AnchoredPosition().y; }
  // Darkens everything but a copy of the first level.
  void FTUEScrollView();

  // --- Locked levels ---
  virtual void DisplayOopsPanel();
  void HideOopsPanel();
  // Chooses the player's next level; a list's own version also starts it.
  virtual void OpenLastPlayedLevel();

  // --- Other screens ---
  virtual void Back();
  void OpenProfile();
  void OpenStore();
  void ShowCatalog();
  void CloseCatalog();
  void ShowPlayerImage();

  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;

 protected:
  // Each frame: turns the page that the player scrolls towards.
  virtual void DoUpdate();
  // On the first visit.
  bool OpensAtTop() const;
  // Where the list stands to open at a row: no emptiness below its last one, but so much room.
  float TopOfRow(int row, float roomBelow) const;
  // Puts the list at rest at a distance from its top.
  void ScrollTo(float y);
  engine::ScrollView& View() const { return *contentHolderForEvents->GetInParents<engine::ScrollView>(); }
  void HandleCatalogButtonStatus();
  // Takes the loading patch away when the levels have come, or will not come.
  void FinishLevelsDataLoadAttempt(const std::function<bool()>& isDataReady,
                                   const std::function<bool()>& isStillLoading);

  std::string eventName;  // of the level that OpenLastPlayedLevel chose
  bool pauseScroll = false;

 private:
  void FillPool();
  void SizeForAllLevels();
  LevelWindow PageAt(int direction) const;
  int TowardsEmptyRows() const;
  void OnSceneLoaded(const std::string& scene);

  LevelWindow window_;
  float swipe_ = 0;  // how far the finger has gone down since it last touched the screen
  float currentYPos_ = 0, previousYPos_ = 0;
  // The next style event after so many; asked for in every frame.
  mutable int eventsPlayed_ = -1, nextEvent_ = 0;
};
