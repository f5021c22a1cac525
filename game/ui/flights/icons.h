#pragma once
// Icons that fly over the screen, and what they are kept in between.
#include <vector>

#include "engine/core/event.h"
#include "engine/object/object.h"
#include "engine/tween/tween.h"
#include "engine/ui/image.h"
#include "game/foundation/vocabulary.h"

// On every icon that fades at the end of its way, so that it can be shown anew.
class ItemHandler : public engine::Component {
 public:
  COMPONENT_TYPE(ItemHandler)
  engine::Ref<engine::Image> img;
  engine::Color normalColor{}, fadeColor{1, 1, 1, 0};

  void resetColor(engine::Image* image);
  void resetColor() { resetColor(img.Get()); }
  engine::Tween Fade(float time);
};

// Copies of one icon; those that are back from their flight are used again.
class IconPool {
 public:
  // Shows one below an object, at a world position.
  engine::Object* Take(const engine::Object& icon, engine::Object* below, glm::vec3 position);
  void GiveBack(engine::Object* icon);

 private:
  std::vector<engine::Ref<engine::Object>> idle_;
};

// What flying coins and diamonds tell the counters that are shown, and whoever plays the sounds. Without a
// listener nothing happens.
struct CurrencyHooks {
  // A burst begins: it sounds like falling coins.
  static inline engine::Event<> splash;
  // An icon has reached the counter, which pulses.
  static inline engine::Event<MyGame::CurrencyType> highlight;
  // All icons are on their way. In so many seconds the sound of the splash ends with that of the collection;
  // in so many the counter sparkles.
  static inline engine::Event<MyGame::CurrencyType, float /*soundAfter*/, float /*sparkleAfter*/> blast;
};

// World units for one interface unit on the canvas around an object. Distances that are given in interface
// units follow the size of the screen.
float UnitSize(const engine::Object& object);
