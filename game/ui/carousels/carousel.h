#pragma once
// Pages beside or below each other, of which one is shown.
#include <vector>

#include "engine/ui/button.h"
#include "engine/ui/scroll_view.h"

namespace QorvControls {

// Where pages of one size stand in their content, and which of them a drag ends on.
// Lengths are interface units.
struct CarouselPages {
  bool horizontal = true;
  int pageSize = 0;                      // the view's width, or its height when pages lie below each other
  std::vector<glm::vec2> pagePositions;  // where the content is when it shows each page

  CarouselPages() = default;
  CarouselPages(bool horizontal, float viewSize, int count);

  glm::vec2 ContentSize() const;
  int Clamp(int page) const;
  // The first of those that are equally near.
  int Nearest(glm::vec2 content, int currentPage) const;

  struct Swipe {
    float seconds = 0.3f;  // quicker drags turn one page ...
    int distance = 100;    // ... when they are longer than this, and no longer than a page
  };
  int AfterDrag(glm::vec2 from, glm::vec2 to, float seconds, int currentPage, const Swipe& swipe) const;
};

// Lets the scroll view on its object rest on whole pages: the children of its content. The first Refresh lays
// them out; the player can drag them after the second, or after EnableScroll.
class Carousel : public engine::Component {
 public:
  COMPONENT_TYPE(Carousel)
  int startPage = 0;
  float fastSwipeThresholdTime = 0.3f;
  int fastSwipeThresholdDistance = 100;
  float decelerationRate = 10;  // it glides so many times the way that is left in a second
  engine::Ref<engine::Button> prevButton, nextButton;

  // Icons of the pages, if there is one for each:
  // the row that holds them, and what is shown or hidden with it.
  engine::Ref<engine::Object> pages, pagination, pagePrefab;
  engine::Ref<engine::Sprite> unselectedPage, selectedPage;
  bool showPagination = false;

  int PageCount() const { return static_cast<int>(layout_.pagePositions.size()); }
  int CurrentPage() const { return currentPage_; }

  // Adds a copy of a page, and an icon for it. Refresh shows it; AddContents does that by itself.
  engine::Object* AddContent(const engine::Object* page);
  std::vector<engine::Object*> AddContents(const std::vector<const engine::Object*>& pages);
  void Refresh();

  void NextScreen() { LerpToPage(currentPage_ + 1); }
  void PreviousScreen() { LerpToPage(currentPage_ - 1); }
  void LerpToPage(int page);
  void EnableScroll() { scroll_->SetEnabled(true); }
  void DisableScroll() { scroll_->SetEnabled(false); }

  void OnCreate() override;
  void OnUpdate() override;

 private:
  void LayOut();
  void ShowPage(int page);
  void InitIcons();
  void SelectIcon(int page);
  void DragEnded();
  int NearestPage() const;
  engine::Rect& Content() const { return *scroll_->content; }

  engine::Ref<engine::ScrollView> scroll_;
  CarouselPages layout_;
  std::vector<engine::Ref<engine::Image>> icons_;  // none: they are not shown
  int currentPage_ = 0, selectedIcon_ = -1;
  bool hasInit_ = false, gliding_ = false, dragging_ = false;
  glm::vec2 lerpTo_{0};
  // Where the content was before the drag, and when it began, in real seconds.
  glm::vec2 startPosition_{0};
  double timeStamp_ = 0;
};

}  // namespace QorvControls
