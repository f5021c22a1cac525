#pragma once
// Base of the cards in the tray. Those that the look has are marked: one, or each of several that go together.
#include "engine/core/event.h"
#include "engine/object/component.h"

class TrayCard : public engine::Component {
 public:
  COMPONENT_TYPE(TrayCard)
  // Marks or unmarks every card that is shown.
  static inline engine::Event<bool> ToggleThumnailHighlight;
  // Marks what the look still has.
  static void MarkAnew();

  engine::Ref<engine::Object> highLightSelection;

 protected:
  // Whether the look has what the card stands for.
  virtual bool IsChosen() const = 0;
  // After a tap the mark springs into place, and the others lose theirs until they are marked anew.
  void Highlight(bool isTapped);
  void OnEnable() override;
  void OnDisable() override;

 private:
  void ToggleHighlightSelection(bool on) { highLightSelection->SetActive(on); }
};
