#pragma once
#include "engine/object/component.h"
#include "game/foundation/analytics_names.h"
#include "game/foundation/vocabulary.h"

// Tells about the closet when the first items are shown. It closes by itself after five seconds.
class ToggleClosetPopup : public engine::Component {
 public:
  COMPONENT_TYPE(ToggleClosetPopup)
  bool IsActive() const { return GetObject()->IsActiveInHierarchy(); }
  // Shows it.
  void InitClosetPopup(MyGame::Category category);
  // No: hides it. Yes leaves it as it is.
  void TogglePopup(bool toggle);
  void OnClosePopupButton();

  engine::Ref<engine::Object> blackPatch;         // darkens what is behind
  engine::Ref<engine::Object> PopUp, PopUpSmall;  // two sizes of the box

 private:
  void OnEnable() override;
  void OnDisable() override;
  engine::Routine CloseByItself();
  // About an item of a catalogue, when one leads here.
  static void TriggerFtueCatalogTrousseauPopup(bool shown, std::string_view buttonName);
};
