#pragma once
// A chapter's banner with its model before it, in a place of any shape: the template "timed_modes/art".
#include "engine/ui/image.h"
#include "game/timed_modes/mode_handler.h"

namespace TimedModes {

class ChapterPicture final : public engine::Component {
 public:
  COMPONENT_TYPE(ChapterPicture)
  engine::Ref<engine::Image> banner, model;

  // Without a banner it keeps the one it has.
  void Show(const ChapterArt& art);
};

}  // namespace TimedModes
