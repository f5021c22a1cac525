/*
 * Makes a scroll view come to rest on whole pages. CarouselPages holds the arithmetic of positions
 * and drags; Carousel feeds it the sizes and moves the content. Refresh must follow a change of
 * the children, since page count, positions and icons are worked out there. After that, OnUpdate
 * follows a drag or glides to the target, and the end of a drag picks the page to glide to.
 */
#include "game/ui/carousels/carousel.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/time/clock.h"

using namespace engine;

namespace QorvControls {

COMPONENT(Carousel,
          (startPage, fastSwipeThresholdTime, fastSwipeThresholdDistance, decelerationRate, prevButton,
           nextButton, pages, pagination, pagePrefab, unselectedPage, selectedPage, showPagination),
          (NextScreen, PreviousScreen, LerpToPage, Refresh, EnableScroll, DisableScroll))

// ---------------------------------------------------------------------------------------------- rules

CarouselPages::CarouselPages(bool horizontal, float viewSize, int count)
    : horizontal(horizontal), pageSize(static_cast<int>(viewSize)) {
  for (int i = 0; i < count; ++i) {
    // Three pages of 400 give 400, 0 and -400: the content moves right to show the first page and
    // left to show the last. Vertical pages take the opposite sign, so the first one lies on top.
    const int place = pageSize * count / 2 - i * pageSize - pageSize / 2;
    pagePositions.push_back(horizontal ? glm::vec2(place, 0) : glm::vec2(0, -place));
  }
}

glm::vec2 CarouselPages::ContentSize() const {
  const auto size = static_cast<float>(pageSize) * static_cast<float>(pagePositions.size());
  return horizontal ? glm::vec2(size, 0) : glm::vec2(0, size);
}

int CarouselPages::Clamp(int page) const {
  return std::clamp(page, 0, std::max(static_cast<int>(pagePositions.size()) - 1, 0));
}

int CarouselPages::Nearest(glm::vec2 content, int currentPage) const {
  auto nearest = std::ranges::min_element(
      pagePositions, {}, [content](glm::vec2 page) { return glm::dot(page - content, page - content); });
  // Without pages there is nothing to compare, and the current page is handed back.
  return nearest == pagePositions.end() ? currentPage : static_cast<int>(nearest - pagePositions.begin());
}

int CarouselPages::AfterDrag(glm::vec2 from, glm::vec2 to, float seconds, int currentPage,
                             const Swipe& swipe) const {
  // Positive means towards the next page: the content went left, or up when pages lie below each
  // other.
  const float way = horizontal ? from.x - to.x : to.y - from.y, length = std::abs(way);
  const bool isSwipe = seconds < swipe.seconds && length > static_cast<float>(swipe.distance) &&
                       length < static_cast<float>(pageSize);
  // With pages of 400 and the content going from 0 to -150, a drag of 0.2 seconds turns to the
  // next page. The same drag in 0.5 seconds returns to the page at 0, which is nearest. Clamp
  // keeps a swipe beyond the last page on the last page.
  return Clamp(isSwipe ? currentPage + (way > 0 ? 1 : -1) : Nearest(to, currentPage));
}

// ---------------------------------------------------------------------------------------------- pages

void Carousel::OnCreate() {
  scroll_ = Get<ScrollView>();
  scroll_->SetEnabled(false);
  scroll_->inertia = false;
  // Both directions on, or both off, would leave the layout without a single axis.
  if (scroll_->horizontal == scroll_->vertical) {
    LogWarning("Confusing setting of horizontal/vertical direction. Default set to horizontal.");
    scroll_->horizontal = true;
    scroll_->vertical = false;
  }
  scroll_->dragEnded.Add(this, &Carousel::DragEnded);
  if (nextButton) nextButton->clicked.Add(this, &Carousel::NextScreen);
  if (prevButton) prevButton->clicked.Add(this, &Carousel::PreviousScreen);
}

Object* Carousel::AddContent(const Object* page) {
  // Page and icon are added together because InitIcons shows no selection when their numbers
  // differ.
  if (pagePrefab && pages) Object::Copy(pagePrefab.Get(), pages.Get());
  return Object::Copy(page, Content().GetObject());
}

std::vector<Object*> Carousel::AddContents(const std::vector<const Object*>& pages) {
  std::vector<Object*> added;
  for (const Object* page : pages) added.push_back(AddContent(page));
  Refresh();
  return added;
}

void Carousel::Refresh() {
  if (hasInit_) EnableScroll();
  LayOut();
  // The order matters: ShowPage needs the new layout, and SelectIcon needs both the page set here
  // and the icons collected after it. Later calls keep the current page, limited to the pages that
  // are left.
  ShowPage(hasInit_ ? currentPage_ : startPage);
  InitIcons();
  SelectIcon(currentPage_);
  if (pagination) pagination->SetActive(showPagination && PageCount() > 0);
  hasInit_ = true;
}

// Each page is placed at the negative of the content position that shows it. The two cancel out:
// with the content at 400 and its first page at -400, that page is in the middle of the view.
void Carousel::LayOut() {
  const auto children = Content().GetObject()->Children();
  const glm::vec2 view = GetObject()->GetRect()->Size();
  const bool horizontal = scroll_->horizontal;
  layout_ = CarouselPages(horizontal, horizontal ? view.x : view.y, static_cast<int>(children.size()));
  auto center = [](Rect& rect, glm::vec2 size, glm::vec2 position) {
    rect.SetPreset(AnchorPreset::MiddleCenter);
    rect.SetPivot({0.5f, 0.5f});
    rect.SetSizeDelta(size);
    rect.SetAnchoredPosition(position);
  };
  std::vector<glm::vec2> sizes;  // before the content changes: pages may be as large as it is
  for (const Object* page : children) sizes.push_back(page->GetRect()->Size());
  center(Content(), layout_.ContentSize(), Content().AnchoredPosition());
  for (std::size_t i = 0; i < children.size(); ++i)
    center(*children[i]->GetRect(), sizes[i], -layout_.pagePositions[i]);
}

void Carousel::ShowPage(int page) {
  // Unlike LerpToPage this jumps, and it ends a glide that is under way.
  currentPage_ = layout_.Clamp(page);
  gliding_ = false;
  if (PageCount() > 0) Content().SetAnchoredPosition(layout_.pagePositions[currentPage_]);
}

void Carousel::LerpToPage(int page) {
  if (PageCount() == 0) return;
  // The current page changes at once, not on arrival, so two quick calls of NextScreen move two
  // pages on.
  currentPage_ = layout_.Clamp(page);
  lerpTo_ = layout_.pagePositions[currentPage_];
  gliding_ = true;
}

int Carousel::NearestPage() const { return layout_.Nearest(Content().AnchoredPosition(), currentPage_); }

void Carousel::OnUpdate() {
  if (scroll_->IsDragged()) {
    gliding_ = false;
    // The drag began some time after the previous frame, so its start is set back by one frame.
    if (!std::exchange(dragging_, true)) timeStamp_ = Time::RealNow() - Time::RealDelta();
    SelectIcon(NearestPage());
    // Leaving here keeps startPosition_ at the place before the drag, which DragEnded compares
    // with the final one.
    return;
  }
  if (gliding_) {
    // At rate 10 and a frame of 0.02 seconds it covers a fifth of the remaining way. The limit of
    // 1 stops a long frame from overshooting.
    const float share = std::clamp(decelerationRate * Time::Delta(), 0.f, 1.f);
    glm::vec2 place = glm::mix(Content().AnchoredPosition(), lerpTo_, share);
    // Closer than half a unit (0.5 squared is 0.25) it snaps, as steps that take a share of the
    // rest might never quite arrive.
    if (const glm::vec2 left = lerpTo_ - place; glm::dot(left, left) < 0.25f) {
      place = lerpTo_;
      gliding_ = false;
      scroll_->SetSpeed({0, 0});
    }
    Content().SetAnchoredPosition(place);
    SelectIcon(NearestPage());
  }
  startPosition_ = Content().AnchoredPosition();
}

void Carousel::DragEnded() {
  // A drag that began and ended within one frame took no time.
  const double seconds = dragging_ ? Time::RealNow() - timeStamp_ : 0;
  dragging_ = false;
  LerpToPage(layout_.AfterDrag(startPosition_, Content().AnchoredPosition(), static_cast<float>(seconds),
                               currentPage_, {fastSwipeThresholdTime, fastSwipeThresholdDistance}));
}

// ---------------------------------------------------------------------------------------------- icons

void Carousel::InitIcons() {
  // An empty list makes SelectIcon do nothing, so in the early returns below the previous and next
  // buttons stay as they are too.
  icons_.clear();
  selectedIcon_ = -1;
  if (!unselectedPage || !selectedPage) return;
  if (!pages || static_cast<int>(pages->Children().size()) != PageCount()) {
    LogWarning("Different count of pages and selection icons - will not show page selection");
    return;
  }
  for (int i = 0; Object * icon : pages->Children()) {
    // An icon without an image still takes its slot, so that indices of icons and pages agree.
    icons_.push_back(icon->Get<Image>());
    if (!icons_.back()) LogWarning("Page selection icon at position {} is missing Image component", i);
    // Each Refresh comes through here again, so the handler is replaced rather than added once
    // more.
    if (auto* button = icon->Get<Button>())
      button->ReplaceAll([this, i] {
        if (i != currentPage_) LerpToPage(i);
      });
    ++i;
  }
}

void Carousel::SelectIcon(int page) {
  // This is asked in every frame of a drag or glide; sprites are touched only when the nearest
  // page changes.
  if (icons_.empty() || page == selectedIcon_) return;
  auto show = [this](int icon, Sprite* sprite) {
    if (icon < 0 || !icons_[static_cast<std::size_t>(icon)]) return;
    Image& image = *icons_[static_cast<std::size_t>(icon)];
    image.SetSprite(sprite);
    image.SetNativeSize();
  };
  // The exchange stores the new page and yields the old one to be reset. After InitIcons that is
  // -1, which show skips.
  show(std::exchange(selectedIcon_, page), unselectedPage.Get());
  show(page, selectedPage.Get());
  auto showButton = [](const Ref<Button>& button, bool shown) {
    if (button) button->GetObject()->SetActive(shown);
  };
  // With three icons, the previous button is hidden on page 0 and the next button on page 2.
  showButton(prevButton, page > 0);
  showButton(nextButton, page < static_cast<int>(icons_.size()) - 1);
}

}  // namespace QorvControls
