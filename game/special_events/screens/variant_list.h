#pragma once
// The scene "VuvudorEdadeEvents": the levels of a variant, in any order. The wedding treats have a card for
// each level; the levels against the clock take theirs from the pool.
#include <vector>

#include "engine/tween/tween.h"
#include "game/special_events/screens/levels_list.h"
#include "game/timed_modes/screens/chapter_info.h"
#include "game/ui/motion/appear_image_effect.h"

class VuvudorEdadeEventsListManager final : public SpecialEventsListManager {
 public:
  COMPONENT_TYPE(VuvudorEdadeEventsListManager)
  engine::Ref<engine::Label> titleText;
  engine::Ref<AppearImageEffect> moveUpObject;

  void MoveUp();
  bool IsPlayedInOrder() const override { return false; }
  bool UsesPrefabPool() const override;
  std::string PoolName() const override { return "frenzy_pool"; }
  void AddButtonToContest() override;
  // The level just played has gone to the end of the list.
  void CelebrateStars(int) override {}
  void AutoOpenInfoPopup() override {}

  void OnCreate() override;
  void OnUpdate() override;

 private:
  void TryInitLevelSelectContent() override;
  void SpawnWeddingTreatMasonry();

  engine::Tween moveUpTween_;
};

// A sample of the levels, in the info panel.
class VuvudorEdadeFTUELayout final : public engine::Component {
 public:
  COMPONENT_TYPE(VuvudorEdadeFTUELayout)
  engine::Ref<EventHeaderPicture> mySprite;
  engine::Ref<engine::Label> txtEvent, txtDescription;
  void initObject(int indexNum);
};

class VuvudorEdadeInfo final : public TimedModes::ChapterInfo {
 public:
  COMPONENT_TYPE(VuvudorEdadeInfo)
  std::vector<engine::Ref<VuvudorEdadeFTUELayout>> ftueLayouts;

 private:
  void Fill(const TimedModes::ModeHandler& mode) override;
};
