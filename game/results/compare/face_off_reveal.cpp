/*
 * Plays the reveal as one routine, Sequence, through four phases: the face-off, the player's look,
 * the opponent's look and both together. Init must come first, since it sets the scores, the
 * winner and the first window. Sequence keeps phase_ in step, and a tap reads it to choose between
 * a new Sequence that begins at the opponent and a jump to DisplayFinalScore. Either way Interrupt
 * first stops the running one. The played and the skipped ending meet in ShowScores, Crown and
 * Finish.
 */
#include "game/results/compare/face_off_reveal.h"

#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/special_challenges.h"
#include "game/character/character_model.h"
#include "game/results/compare/item_stars.h"
#include "game/results/show.h"
#include "game/results/stars.h"
#include "game/services/sound/sound_manager.h"

using namespace engine;

COMPONENT(FaceOffReveal,
          (player, bot, tweenDuration, winColor, loseColor, tapToSkip, skipsAll, animationPanel1, versusIcon,
           versusLine, animationPanel2, revealWindow, commonScoreSlider, commonScoretext, commonStar,
           starTarget, flyingStar, starBurstEffect, scorePanelParent, winEffectMain, finalButtons, titleText,
           starSounds, swishSound, loseSound),
          (OnClickTapToSkipButton))

namespace {

constexpr int kNoScore = -1;
constexpr float kBestScore = 10;

// A beat is 0.2 seconds, so Beats(5) waits one second.
Wait Beats(int count) { return Seconds(0.2 * count); }

}  // namespace

void FaceOffReveal::Init(float playerScore, float botScore) {
  player.score = LevelStars(playerScore);
  // A tie is broken at the opponent's cost, also at the very bottom.
  bot.score = std::max(LevelStars(botScore), 0);
  // The test is strict and the other side gets the opposite, so there is exactly one winner; 70 to
  // 70 goes to the opponent.
  player.hasWon = playerScore > botScore;
  bot.hasWon = !player.hasWon;
  player.stage->ShowIn(revealWindow.Get());
  bot.stage->ShowIn(nullptr);
}

void FaceOffReveal::StartAnimation() { StartRoutine(Sequence(Phase::FaceOff)); }

Routine FaceOffReveal::Sequence(Phase from) {
  if (from == Phase::FaceOff) {
    tapToSkip->SetActive(skipsAll);
    co_await StartFirstPanelAnimation();
    tapToSkip->SetActive(true);
    // Set before the wait, because a tap during Present is judged by it.
    phase_ = Phase::Player;
    co_await Present(player);
  }
  phase_ = Phase::Opponent;
  co_await Present(bot);
  phase_ = Phase::Final;
  co_await StartBothModelAnimation();
}

void FaceOffReveal::SlideIn(Rect& panel, const FaceOffSide& side) {
  // The place of rest is wherever the panel stands now, so a slide must not begin while an earlier
  // one still moves the panel. With a rest of 40 and a width of 1000 the player's panel starts at
  // -960 and the opponent's at 1040.
  const float rest = panel.AnchoredPosition().x, away = animationPanel1->GetRect()->Size().x;
  panel.SetAnchoredX(rest + (&side == &player ? -away : away));
  // Switched on after the shift, or the panel could flash up at its place of rest.
  panel.GetObject()->SetActive(true);
  tween::MoveAnchoredX(&panel, rest, tweenDuration).Ease(Ease::OutCubic);
}

// --- The face-off ---

Routine FaceOffReveal::StartFirstPanelAnimation() {
  for (FaceOffSide* side : {&player, &bot}) {
    SlideIn(*side->profileBig, *side);
    show::Sound(swishSound.Get());
    co_await Beats(1);
  }
  show::PopIn(versusIcon.Get(), tweenDuration);
  co_await Beats(1);
  co_await show::PopIn(versusLine.Get(), tweenDuration);
  co_await Beats(3);
  animationPanel1->SetActive(false);
}

// --- One look ---

Routine FaceOffReveal::Present(FaceOffSide& side) {
  // Both sides are set on each turn, so a start at the opponent after a skip also puts the
  // player's look away.
  for (FaceOffSide* each : {&player, &bot}) {
    const bool isHerTurn = each == &side;
    each->stage->ShowIn(isHerTurn ? revealWindow.Get() : nullptr);
    each->band->SetActive(isHerTurn);
    each->revealCard->Get<Image>()->SetColor(isHerTurn ? winColor : loseColor);
    tween::Scale(each->revealCard->GetObject(), isHerTurn ? 1 : 0.86f, tweenDuration / 2);
  }
  commonScoreSlider->SetValue(0);
  commonStar->SetActive(false);
  side.stage->MoveModelIn(tweenDuration * 1.5f);
  show::Sound(swishSound.Get());
  ReportSide("shown", side);

  // The panel is still up when the opponent's turn follows the player's, so the cards do not slide
  // in again.
  if (!animationPanel2->GetObject()->IsActive()) {
    animationPanel2->GetObject()->SetActive(true);
    tween::Fade(animationPanel2.Get(), 1, tweenDuration);
    SlideIn(*player.revealCard, player);
    SlideIn(*bot.revealCard, bot);
  }
  co_await Beats(5);
  co_await MoveStarFromModel(side);

  show::PopIn(commonStar.Get(), tweenDuration);
  SoundManager::Instance().PlayOneShotSound(GameSoundType::CollectStar);
  co_await show::Tally(commonScoretext.Get(), side.score, tweenDuration);
  tween::PunchScale(commonStar.Get(), glm::vec3(0.4f), tweenDuration, 1, 0);
  co_await Beats(5);
}

// Each star brings the same share, whatever its item is worth.
Routine FaceOffReveal::MoveStarFromModel(const FaceOffSide& side) {
  // Sides are told apart by address, here as in SlideIn and ReportSide, so the argument must be
  // the member player or bot itself and not a copy.
  const std::vector<MyGame::Category> categories = StarringCategories(&side == &bot);
  const int count = static_cast<int>(categories.size());
  const float pathDuration = StarPathDuration(tweenDuration, count);
  int arrived = 0;
  for (MyGame::Category category : categories) {
    // The place is read before the item is animated, so that its animation cannot shift the start.
    const glm::vec3 start = side.stage->ScreenPlaceOf(category);
    side.stage->Model().AnimateCategoryItem(category);
    flyingStar->SetWorldPosition(start);
    show::PopIn(flyingStar.Get(), pathDuration / 2);
    co_await tween::MoveWorldPath(flyingStar.Get(), GetCurve(start, starTarget->WorldPosition()),
                                  1.5f * pathDuration)
        .Ease(Ease::InQuad);

    flyingStar->SetActive(false);
    starBurstEffect->SetWorldPosition(starTarget->WorldPosition());
    show::Replay(starBurstEffect.Get());
    // arrived is still below count here, so the index stays in range as long as starSounds is not
    // empty. Six stars over three sounds play 0, 0, 1, 1, 2, 2.
    show::Sound(starSounds.at(arrived * starSounds.size() / count).Get());
    // With a score of 8 and four stars the gauge goes to 0.2, 0.4, 0.6 and 0.8. Without categories
    // it stays at 0.
    const float filled = side.score / kBestScore * ++arrived / count;
    co_await tween::Slide(commonScoreSlider.Get(), filled, pathDuration / 2).Ease(Ease::Linear);
  }
}

// --- Both looks ---

void FaceOffReveal::ShowSideBySide() {
  for (FaceOffSide* side : {&player, &bot}) {
    side->band->SetActive(false);
    side->stage->ShowIn(side->finalWindow.Get());
  }
  animationPanel1->SetActive(false);
  animationPanel2->GetObject()->SetActive(false);
  scorePanelParent->SetActive(true);
}

Routine FaceOffReveal::StartBothModelAnimation() {
  ShowSideBySide();
  for (FaceOffSide* side : {&player, &bot}) {
    side->stage->HideModelFromScreen();
    side->stage->MoveModelIn(tweenDuration * 1.5f);
  }
  show::Sound(swishSound.Get());
  co_await Beats(2);
  for (FaceOffSide* side : {&player, &bot}) SlideIn(*side->scorePanel, *side);
  co_await Beats(3);
  ShowScores(tweenDuration * 2);
  co_await Seconds(tweenDuration * 2);
  Crown();
  co_await Beats(5);
  Finish();
}

void FaceOffReveal::ShowScores(float seconds) {
  for (const FaceOffSide* side : {&player, &bot}) {
    show::Tally(side->scoreText.Get(), side->score, seconds);
    // The tween is tied to this object, which lets Interrupt stop it with Kill(this). It copies
    // the pointer, as the loop variable is gone when later steps run. A score of 5 ends at half a
    // ring and -180 degrees.
    Tween::To(this, 0.f, side->score / kBestScore, seconds, [side](float share) {
      side->scoreRing->SetFill(share);
      side->starParent->SetLocalRotation({0, 0, -360 * share});
    }).Ease(Ease::Linear);
  }
}

void FaceOffReveal::Crown() {
  tapToSkip->SetActive(false);
  for (const FaceOffSide* side : {&player, &bot}) {
    side->stage->ShowVerdict(side->hasWon);
    side->verdictText->SetKey(side->hasWon ? "winner_text" : "runner_up_text");
    if (side->hasWon) show::PopIn(side->crown.Get(), tweenDuration * 1.5f);
  }
  // The stars decide the wording, not the full scores: 7 against 8 is you_lose, 6 against 8 is
  // you_lose_clearly.
  const bool isClose = bot.score - player.score <= 1;
  titleText->SetKey(player.hasWon ? "you_win" : isClose ? "you_lose" : "you_lose_clearly");
  show::PopIn(titleText->GetObject(), tweenDuration);
  winEffectMain->SetActive(player.hasWon);
  if (player.hasWon) SoundManager::Instance().PlayOneShotSound(GameSoundType::BridalPartyHighScore);
  else show::Sound(loseSound.Get());
}

void FaceOffReveal::Finish() {
  finalButtons->SetActive(true);
  QorvFireBaseEvents::MPCCompareScreen("shown", "final screen", "", kNoScore, "", "", player.score,
                                       bot.score);
}

void FaceOffReveal::DisplayFinalScore() {
  Interrupt();
  ShowSideBySide();
  // The compare screen can call this with no animation before it, so the score panels that would
  // have slid in are switched on here.
  for (FaceOffSide* side : {&player, &bot}) {
    side->stage->MoveModelIn(0);
    side->scorePanel->GetObject()->SetActive(true);
  }
  ShowScores(0);
  Crown();
  Finish();
}

// --- Skipping ---

void FaceOffReveal::OnClickTapToSkipButton() {
  // Reported first, because the new Sequence changes phase_ and the report names the phase that
  // was cut short.
  TriggerSkipEvent();
  // This relies on the order of Phase: Opponent and Final both lead to the end.
  if (skipsAll || phase_ >= Phase::Opponent) return DisplayFinalScore();
  Interrupt();
  StartRoutine(Sequence(Phase::Opponent));
}

// Nothing of the old phase moves on into the new one.
void FaceOffReveal::Interrupt() {
  StopRoutines();
  Tweens::Kill(this);
  Tweens::KillBelow(animationPanel2->GetObject(), true);
  Tweens::KillBelow(scorePanelParent.Get(), true);
  // The star may have been cut off in mid-flight, and the routine that would have hidden it is
  // gone.
  flyingStar->SetActive(false);
}

void FaceOffReveal::ReportSide(std::string_view action, const FaceOffSide& side, std::string_view source,
                               std::string_view button) const {
  const char* who = &side == &player ? "player 1" : "player 2";
  QorvFireBaseEvents::MPCCompareScreen(action, who, who, side.score, source, button, kNoScore, kNoScore);
}

void FaceOffReveal::TriggerSkipEvent() const {
  constexpr const char* kButton = "tap_to_skip";
  auto report = [](const char* screen, const char* source) {
    QorvFireBaseEvents::MPCCompareScreen("tap", screen, "", kNoScore, source, kButton, kNoScore, kNoScore);
  };
  QorvFireBaseEvents::FaceOffScreen("tap", kButton);
  switch (phase_) {
    case Phase::FaceOff: return report("faceoff", "faceoffscreen_skip");
    case Phase::Player: return ReportSide("tap", player, "player1_skip", kButton);
    case Phase::Opponent: return ReportSide("tap", bot, "player2_skip", kButton);
    case Phase::Final: return report("final screen", "final_screen_skip");
  }
}
