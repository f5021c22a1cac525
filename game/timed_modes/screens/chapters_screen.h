#pragma once
// The screen on which a chapter is chosen: open ones first, then those that were played through, in the order
// of their completion. Its scene is the template "timed_modes/chapters-screen",
// its cards "timed_modes/chapter-card".
#include <string>
#include <vector>

#include "engine/tween/tween.h"
#include "engine/ui/label.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/slider.h"
#include "game/timed_modes/screens/chapter_picture.h"
#include "game/timed_modes/screens/level_ring.h"
#include "game/ui/motion/appear_image_effect.h"

namespace TimedModes {

class ChaptersScreen;

class ChapterCard : public engine::Component {
 public:
  COMPONENT_TYPE(ChapterCard)
  engine::Ref<ChapterPicture> art;
  engine::Ref<engine::Label> title, stars;
  engine::Ref<engine::Slider> slider;
  engine::Ref<LevelRing> ring;
  engine::Ref<engine::Object> playButtonTextUI, ReplayButtonTextUI, handClick;

  int selectedIndex = 0;  // in the set
  bool isCompleted = false;

  void setData(ChaptersScreen& screen, int index);
  void inOnClickButton();

 private:
  engine::Ref<ChaptersScreen> screen_;
};

class ChaptersScreen : public engine::Component {
 public:
  COMPONENT_TYPE(ChaptersScreen)
  engine::Ref<engine::ScrollView> scrollRect;  // its content takes the cards
  engine::Ref<AppearImageEffect> moveUpObject;
  engine::Ref<engine::Object> cardPrefab;
  std::vector<engine::Ref<engine::Object>> UIsRequiredForFeatured;

  std::vector<engine::Ref<ChapterCard>> cards;

  virtual ModeHandler& Mode() const = 0;
  void Choose(const ChapterCard& card);
  void MoveUp();
  virtual void OnBackPressed(bool deviceback) = 0;

  void OnCreate() override;
  void OnUpdate() override;

 protected:
  virtual bool IsListed(int /*index*/) const { return true; }
  virtual bool HasFeaturedLayout() const = 0;
  // Where the list was when a chapter was last chosen; it lasts for the run.
  virtual float& ScrolledPostion() const = 0;
  // Before a tap counts. It tells a player without a network so, and answers false.
  virtual bool MayChoose() = 0;
  // The status is "complete" or "incomplete".
  virtual void ReportScreen(const char* status, const char* action, const char* buttonName) const = 0;
  virtual void ReportChoice(int index, const char* status) const = 0;

  // The source of the screen when that was the mega reward, else the other one.
  static std::string BackSource(const std::string& source, const char* otherwise);

 private:
  std::vector<int> Order() const;
  const char* Status() const;
  engine::Routine RestoreScroll();
  void GlideTo(float position, float seconds);

  engine::Tween tween_;
};

}  // namespace TimedModes
