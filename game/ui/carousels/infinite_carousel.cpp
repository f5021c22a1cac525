/*
 * Puts a small interface in front of a pager, a scroll view and an optional transition on the same
 * object, which it looks up at each call. Pages are the direct children of the scroll view's
 * content, so adding and removing them works on that list, while turning them is left to the
 * pager.
 */
#include "game/ui/carousels/infinite_carousel.h"

#include "engine/ui/scroll_view.h"
#include "game/ui/carousels/ui_transition.h"

using namespace engine;

namespace QorvControls {

COMPONENT(InfiniteCarousel, (), (JumpToPage))

Pager& InfiniteCarousel::Pages() const { return *Ref<Pager>(Get<Pager>()); }
Object& InfiniteCarousel::Content() const { return *Get<ScrollView>()->content->GetObject(); }

void InfiniteCarousel::OnStart() {
  // The three callbacks run one after another within a single event of the pager, so start and end
  // do not enclose an animation. They are tested at each event and may be set or changed later.
  Pages().pageChanged.Add(this, [this](int page) {
    if (OnPageChangeStart) OnPageChangeStart();
    if (OnPageChanged) OnPageChanged(page);
    if (OnPageChangeEnd) OnPageChangeEnd(page);
  });
}

void InfiniteCarousel::Show(bool, std::function<void()> onShown) {
  // Without a transition the callback is dropped as well, so nobody is told that the carousel is
  // shown.
  if (auto* transition = Get<UITransition>()) transition->Show(false, std::move(onShown));
}
void InfiniteCarousel::Hide(bool, std::function<void()> onHidden) {
  if (auto* transition = Get<UITransition>()) transition->Hide(false, std::move(onHidden));
}

int InfiniteCarousel::CurrentPage() const { return Pages().Page(); }
void InfiniteCarousel::JumpToPage(int page) { Pages().SetPage(page); }
// The page itself is moved into the content; no copy is made.
void InfiniteCarousel::AddPage(Object* page) { page->SetParent(&Content(), false); }
void InfiniteCarousel::AddPages(const std::vector<Object*>& pages) {
  for (Object* page : pages) AddPage(page);
}

void InfiniteCarousel::RemovePage(int index, const std::function<void(Object*)>& onPageRemoved) {
  const auto pages = Content().Children();
  // An index outside the list removes nothing and does not run the callback.
  if (index < 0 || index >= static_cast<int>(pages.size())) return;
  Object* page = pages[static_cast<std::size_t>(index)];
  page->Destroy();
  if (onPageRemoved) onPageRemoved(page);
}

void InfiniteCarousel::RemovePage(const std::string& objectName,
                                  const std::function<void(Object*)>& onPageRemoved) {
  // The name is turned into an index, so both overloads share one way of removing. An unknown name
  // does nothing.
  if (const Object* page = Content().Find(objectName)) RemovePage(page->SiblingIndex(), onPageRemoved);
}

void InfiniteCarousel::RemoveAllPages(
    const std::function<void(const std::vector<Object*>&)>& onAllPagesRemoved) {
  const auto children = Content().Children();
  // The list is copied before the first page is destroyed, so the loop and the callback do not
  // depend on the content's own list. With no pages the callback still runs and gets an empty
  // list.
  const std::vector<Object*> pages(children.begin(), children.end());
  for (Object* page : pages) page->Destroy();
  if (onAllPagesRemoved) onAllPagesRemoved(pages);
}

}  // namespace QorvControls
