#pragma once
// The jury speaks: the two are introduced, each look sends the stars of its items into a gauge, and at the end
// both stand side by side. A first tap skips to the opponent's look, any later one to the end.
#include <vector>

#include "engine/audio/sound_clip.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "engine/ui/slider.h"
#include "game/results/compare/look_stage.h"

// What the reveal moves of one contestant.
struct FaceOffSide {
  engine::Ref<LookStage> stage;
  engine::Ref<engine::Object> band;        // the colours around her whole-screen view
  engine::Ref<engine::Rect> profileBig;    // in the face-off
  engine::Ref<engine::Rect> revealCard;    // below the gauge
  engine::Ref<engine::Rect> finalWindow;   // her half of the screen
  engine::Ref<engine::Rect> scorePanel;    // at the end, with ...
  engine::Ref<engine::Image> scoreRing;    // ... a gauge,
  engine::Ref<engine::Object> starParent;  // the star that rides on it,
  engine::Ref<engine::Label> scoreText, verdictText;
  engine::Ref<engine::Object> crown;

  int score = 0;  // 0 to 10
  bool hasWon = false;
};
DESCRIBE(FaceOffSide, stage, band, profileBig, revealCard, finalWindow, scorePanel, scoreRing, starParent,
         scoreText, verdictText, crown)

class FaceOffReveal : public engine::Component {
 public:
  COMPONENT_TYPE(FaceOffReveal)

  // Takes the scores, 0 to 100. The player wins with the higher one only.
  void Init(float playerScore, float botScore);
  void StartAnimation();
  // The end, at once.
  void DisplayFinalScore();
  void OnClickTapToSkipButton();
  // Both looks, each in its half.
  void ShowSideBySide();

  FaceOffSide player, bot;
  float tweenDuration = 0.3f;
  engine::Color winColor, loseColor;  // of the card whose turn it is, and of the other
  engine::Ref<engine::Object> tapToSkip;
  bool skipsAll = false;  // the first tap, from the very beginning

  engine::Ref<engine::Object> animationPanel1, versusIcon, versusLine;

  engine::Ref<engine::FadeGroup> animationPanel2;
  engine::Ref<engine::Rect> revealWindow;
  engine::Ref<engine::Slider> commonScoreSlider;
  engine::Ref<engine::Label> commonScoretext;
  engine::Ref<engine::Object> commonStar, starTarget, flyingStar, starBurstEffect;

  engine::Ref<engine::Object> scorePanelParent, winEffectMain, finalButtons;
  engine::Ref<engine::Label> titleText;

  std::vector<engine::Ref<engine::SoundClip>> starSounds;
  engine::Ref<engine::SoundClip> swishSound, loseSound;

 private:
  enum class Phase { FaceOff, Player, Opponent, Final };

  engine::Routine Sequence(Phase from);
  engine::Routine StartFirstPanelAnimation();
  engine::Routine Present(FaceOffSide& side);
  engine::Routine MoveStarFromModel(const FaceOffSide& side);
  engine::Routine StartBothModelAnimation();
  void ShowScores(float seconds);
  void Crown();
  void Finish();
  void Interrupt();
  // From beyond the edge of the screen to where the layout has it.
  void SlideIn(engine::Rect& panel, const FaceOffSide& side);
  void ReportSide(std::string_view action, const FaceOffSide& side, std::string_view source = {},
                  std::string_view button = {}) const;
  void TriggerSkipEvent() const;

  Phase phase_ = Phase::FaceOff;
};
