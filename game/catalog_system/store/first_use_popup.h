#pragma once
// Tells a player who has not met a catalogue yet where to find one, and leads there.
#include <string>

#include "engine/object/object.h"
#include "engine/ui/label.h"
#include "game/ui/cards/card_picture.h"

class CatalogFTUEPopup final : public engine::Component {
 public:
  COMPONENT_TYPE(CatalogFTUEPopup)
  engine::Ref<engine::Object> parentPopup;     // holds the panel, and is smaller on tablets
  engine::Ref<engine::Label> descriptionText;  // in which mode the first one waits
  engine::Ref<CardPicture> thumbnailIcon;      // on a card that shows once it has a picture

  void ShowMainPopup();
  // "letsgo" leads to the style events or, while they are locked, to the diary; any other name only closes it.
  void CloseMainPopup(const std::string& buttonname);
  void HandleBackButton() { CloseMainPopup(""); }

 private:
  void OnCreate() override;
  engine::Routine InitThumbnailIcon();
  static void LoadLevels();
};
