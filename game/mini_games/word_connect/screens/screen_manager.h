#pragma once
// The screens of the word puzzle, of which one is shown, and the way back through them. The host alone reads
// the back key.
#include "engine/core/event.h"
#include "engine/ui/fade_group.h"

namespace QorvPlugin::WordConnect {

// Beside a fade group.
class Screen : public engine::Component {
 public:
  COMPONENT_TYPE(Screen)
  static constexpr float kTransitionTime = 0.25f;
  std::string id;

  // backFrom: the screen that the player has left by going back; empty on the way forward.
  virtual void OnShowing(const std::string& /*backFrom*/) {}
};

class ScreenManager : public engine::Component {
 public:
  COMPONENT_TYPE(ScreenManager)
  std::vector<engine::Ref<Screen>> screens;
  engine::Event<const std::string&> OnShowingScreen;

  void Show(const std::string& screenId);
  // False when there is no screen to go back to.
  bool Back();
  void ClearBackStack() { backStack_.clear(); }
  Screen* CurrentScreen() const { return current_.Get(); }
  std::string CurrentScreenId() const { return current_ ? current_->id : ""; }

 private:
  void Switch(Screen& to, const std::string& backFrom);

  engine::Ref<Screen> current_;
  std::vector<engine::Ref<Screen>> backStack_;
};

}  // namespace QorvPlugin::WordConnect
