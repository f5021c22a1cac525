#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/object/object.h"

namespace engine {
class Pager;
}

namespace QorvControls {

// A row of pages that a pager on the same object turns, shown and hidden as a whole by a UITransition there.
class InfiniteCarousel : public engine::Component {
 public:
  COMPONENT_TYPE(InfiniteCarousel)
  std::function<void()> OnPageChangeStart;
  std::function<void(int page)> OnPageChangeEnd, OnPageChanged;

  // At once, whether it is to be animated or not. Without a transition nothing happens.
  void Show(bool animate, std::function<void()> onShown);
  void Hide(bool animate, std::function<void()> onHidden);

  int CurrentPage() const;
  void AddPage(engine::Object* page);
  void AddPages(const std::vector<engine::Object*>& pages);
  // The callback gets what was removed, which its receiver may still read in this frame.
  void RemovePage(int index, const std::function<void(engine::Object*)>& onPageRemoved);
  void RemovePage(const std::string& objectName, const std::function<void(engine::Object*)>& onPageRemoved);
  void RemoveAllPages(const std::function<void(const std::vector<engine::Object*>&)>& onAllPagesRemoved);
  void JumpToPage(int page);

  void OnStart() override;

 private:
  engine::Pager& Pages() const;
  engine::Object& Content() const;
};

}  // namespace QorvControls
