#pragma once
// Tells a player who has not met a catalogue yet where to find one, and leads there.
#include <string>

#include "engine/object/object.h"

class CatalogFTUEPopup final : public engine::Component {
 public:
  COMPONENT_TYPE(CatalogFTUEPopup)
  engine::Ref<engine::Object> parentPopup;  // holds the panel, and is smaller on tablets

  void ShowMainPopup();
  // "letsgo" leads to the versus levels; any other name only closes it.
  void CloseMainPopup(const std::string& buttonname);
  void HandleBackButton() { CloseMainPopup(""); }

 private:
  static void LoadMPLevel();
};
