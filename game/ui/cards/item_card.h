#pragma once
// What the cards of items have in common, in the tray, the catalogues and the closet.
#include <string>

#include "engine/ui/image.h"
#include "game/foundation/vocabulary.h"
#include "game/ui/cards/card_picture.h"

struct ItemCard {
  // "dress_thumb_7" for "dress_007".
  static std::string ThumbnailKey(const std::string& itemId);
  // Pieces of a design are framed on their own ground; a tall picture is cut at its clear sides.
  static CardPicture::Framing FramingOf(MyGame::Category category, bool isTallDesign = false);
  // Gives a "hot" or "perfect" tag the colours of the remote configuration, as far as it has them.
  static void UpdateHPTagColor(engine::Image& tag, const std::string& kind);
};

// A card of the profile's list of unlocked items: only the picture.
class UnlockOutfitScript : public engine::Component {
 public:
  COMPONENT_TYPE(UnlockOutfitScript)
  void initObject(const std::string& itemId);
  engine::Ref<engine::Image> itemImage;
};
