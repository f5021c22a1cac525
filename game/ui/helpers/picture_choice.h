#pragma once
// Components that choose one of several pictures.
#include <string>
#include <vector>

#include "engine/render/sprite_renderer.h"
#include "engine/ui/image.h"
#include "game/foundation/vocabulary.h"

// The picture of the intro, in the shape of the screen.
class IOSIntroScreenManager : public engine::Component {
 public:
  COMPONENT_TYPE(IOSIntroScreenManager)
  engine::Ref<engine::Image> introImage;
  // Paths: they are large, and only one is wanted.
  std::vector<std::string> introSprites, ratio2IntroSprites, tabletSprite;
  engine::Ref<engine::Rect> tapToContinue, progressBar;  // stand higher on phones

  void OnCreate() override;
};

// The header pictures of levels, by their numbers in the game's tables.
class EventsHeaderReference : public engine::Component {
 public:
  COMPONENT_TYPE(EventsHeaderReference)
  std::vector<engine::Ref<engine::Sprite>> eventHeaderSprites;
  // Null when there is none. Levels of events have the first.
  engine::Sprite* GetSprite(int levelId, GameMode mode) const;
};

// Shows a model's body in one of several materials.
class SkintoneDemo : public engine::Component {
 public:
  COMPONENT_TYPE(SkintoneDemo)
  std::vector<engine::Ref<engine::Material>> materials;
  engine::Ref<engine::Sprite> sprite;
  engine::Ref<engine::SpriteRenderer> body;
  void AssignMaterial(int index);
};
