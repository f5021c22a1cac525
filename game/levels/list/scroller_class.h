#pragma once
// The grid of a list of levels: it sizes the scrolling content, and fills rows with the pooled buttons of its
// screen. The content hangs from its upper edge; rows are measured from its middle.
#include <array>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/event.h"
#include "engine/ui/rect.h"
#include "game/levels/list/paging.h"

class OEventsListsManager;

class ScrollerClass : public engine::Component {
 public:
  COMPONENT_TYPE(ScrollerClass)
  static constexpr float CONTENT_HEIGHT = 710;  // of a row of the style diary and the style events
  static constexpr int kPoolSize = 15;
  // A frame after rows were filled.
  static inline engine::Event<> OnContentLoaded;

  int columnCount = 1;

  void expandContainer(const OEventsListsManager& list, int levels);
  // Row i takes the button i mod 15 from wherever that stood; all others stay where they are.
  void handleStyleDiaryPage(OEventsListsManager& list, LevelWindow window);
  // Whether a row has its button now.
  bool IsFilled(int row) const { return rowOfSlot_[row % kPoolSize] == row; }
  // The translated theme of the level in a row; none when the mode has no such level.
  static std::optional<std::string> ThemeOf(int row);
  // Gives an element the place of a row.
  static void Place(engine::Rect& element, const engine::Box& cell);

 private:
  engine::Routine loadStyleDiaryLevel(OEventsListsManager& list, LevelWindow window);
  void FillRows(OEventsListsManager& list);
  engine::Box CellOf(const OEventsListsManager& list, int index) const;
  engine::Object* TryActivatePooledButton(OEventsListsManager& list, int index);
  std::string GetEventTypeLabel(int index);
  // Only the first of a page is logged.
  void LogStyleDiaryLevelSkip(int index, std::string_view reason);

  std::array<int, kPoolSize> rowOfSlot_{-1};
  LevelWindow filling_;
  bool loggedSkip_ = false;
};
