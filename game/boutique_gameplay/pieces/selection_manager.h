#pragma once
// Which piece a finger means. There is one in each scene that holds pieces, and one piece at a time is selected.
#include <functional>

#include "engine/object/component.h"
#include "engine/ui/pointer.h"
#include "game/boutique_gameplay/pieces/controlled_object.h"

class SelectionManager : public engine::Component {
 public:
  COMPONENT_TYPE(SelectionManager)
  static inline engine::Ref<SelectionManager> Instance;

  // Its screen says which pieces may be worked on just now; without it all may.
  std::function<bool(const ControlledObjectBase&)> MatchesCurrentCategory;

  // Null when none is selected.
  ControlledObjectBase* Current() const;
  // False, and nothing is selected, for a piece that may not be worked on.
  bool Select(ControlledObjectBase& piece);
  void DeselectCurrent();

  // Begins an action on the selected piece, which lasts until that finger leaves. Other fingers wait.
  void Press(PatternInput action, const engine::Pointer& finger);

  void OnCreate() override;
  void OnUpdate() override;

 private:
  bool MayBeSelected(const ControlledObjectBase& piece) const;
  bool IsHeld() const { return Current() && current->Input() != PatternInput::None; }
  void OnPressed(const engine::Pointer& finger);

  engine::Ref<ControlledObjectBase> current;
  int finger_ = 0;
  glm::vec2 fingerAt_{0};
};
