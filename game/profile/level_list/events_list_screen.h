#pragma once
// The levels of the running mode as a list to read, the scene "EventsList". Nothing in the game opens it. Like the
// diary it has 15 cards, and fills them a page at a time.
#include <vector>

#include "engine/ui/label.h"
#include "engine/ui/scroll_view.h"
#include "game/levels/list/paging.h"

class EventHeaderPicture;

class EventsLevelUIPrefab : public engine::Component {
 public:
  COMPONENT_TYPE(EventsLevelUIPrefab)
  // By the level's position.
  void InitLevelDetails(int level);

 private:
  engine::Ref<engine::Label> m_levelNoText, m_eventNameText, m_eventDescriptionText, m_scoreText;
  engine::Ref<engine::Object> m_lockedPanel, m_tickImage;
  engine::Ref<EventHeaderPicture> m_eventHeaderImage;
  int id = 0, levelId = 0;
};

// Places the cards in the content of its scroll view.
class ScrollContentHandler : public engine::Component {
 public:
  COMPONENT_TYPE(ScrollContentHandler)

  void InitPoolObject(const engine::Object& spawnPrefab);
  void ExpandContainer(int levels);
  // Level i takes the card i mod 15; all other cards stay where they are.
  void LoadEventsLevels(LevelWindow window);
  // As near to the top as the list's end allows.
  void AutoScrollToItem(int itemIndex);
  // The level at the top of the view, with fractions.
  float ScrolledItems() const;

 private:
  engine::Ref<engine::ScrollView> m_scrollRect;
  int m_columnCount = 1;
  std::vector<engine::Ref<engine::Object>> m_poolObjects;
  float itemHeight = 0;
};

class EventsListScreen : public engine::Component {
 public:
  COMPONENT_TYPE(EventsListScreen)

  void LoadNext() { TurnTo(1); }
  void LoadPrev() { TurnTo(-1); }
  void OnClickBack();

 private:
  void OnCreate() override;
  void OnStart() override;
  void Load(LevelWindow window, int pageSize);
  // 1: the next page; -1: the one before.
  void LoadEventDetails(int direction);
  void TurnTo(int direction);
  void FollowScroll();

  engine::Ref<engine::Object> m_eventsLevelUIPrefab;
  engine::Ref<ScrollContentHandler> m_scrollContentHandler;
  LevelWindow window_;
  float scrolled_ = 0;
};
