#pragma once
// Steps that the player takes one after the other, and the row of markers that shows them.
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/ui/label.h"

class PaginationManager {
 public:
  enum class State { Locked, Active, Unlocked };
  struct Page {
    int Index = 0;
    State PageState = State::Locked;
    std::string DisplayNumber() const { return std::to_string(Index + 1); }
  };

  // All locked.
  explicit PaginationManager(int totalPages);

  engine::Event<int /*page*/, State> OnPageStateChanged;
  // These throw std::out_of_range for a page that there is not.
  void SetPageState(int pageIndex, State newState);
  State GetPageState(int pageIndex) const;
  const std::vector<Page>& GetAllPages() const { return pages_; }

 private:
  std::size_t Place(int pageIndex) const;
  std::vector<Page> pages_;
};
DESCRIBE_ENUM(PaginationManager::State, Locked, Active, Unlocked)

// One marker: a picture for each state, its number while the step is ahead, and an arrow to the next marker.
class PageUI : public engine::Component {
 public:
  COMPONENT_TYPE(PageUI)
  engine::Ref<engine::Object> lockedState, activeState, unlockedState, arrow;
  engine::Ref<engine::Label> pageNumberText;

  void SetState(PaginationManager::State state, int pageIndex);
  // By how many steps are done: this one is behind, current or ahead.
  void SetPageState(int videoCount, int currentIndex);
  void CanActivateArrow(bool active);
};
