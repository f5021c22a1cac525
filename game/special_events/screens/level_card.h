#pragma once
// A level of an event. On the screen of a variant every card can be played, and wears a tick when it is done.
#include "game/special_events/special_event_set.h"
#include "game/timed_modes/screens/levels_screen.h"

// The ribbon that draws the eye to some levels. Each of them may be left out.
class NewTagHandlerWTEvents final : public engine::Component {
 public:
  COMPONENT_TYPE(NewTagHandlerWTEvents)
  engine::Ref<engine::Object> newTag, withCanvasTag, withCuratedLooksTag;
  void HandleTag(int levelId);

 private:
  void ShowTag(const engine::Object* tag);
};

class SpecialEventLevelUtility final : public TimedModes::ChapterLevelCard {
 public:
  COMPONENT_TYPE(SpecialEventLevelUtility)
  engine::Ref<NewTagHandlerWTEvents> newTagHandler;
  engine::Ref<engine::Object> tickImage, playButton;  // of a variant's level that is done, and that is not

  void initObject(int index, const std::string& tagName) override;
  // The same in a box of a masonry: the template "special_events/level-thumbnail".
  void initThumbnail(int index, SmallBoxVariant variant);
  void PreviewSmallBoxVariant(SmallBoxVariant variant);
  void RestorePatternSmallBoxFraming() { PreviewSmallBoxVariant(smallBoxVariant_); }

 private:
  SmallBoxVariant smallBoxVariant_ = SmallBoxVariant::Short;
};
