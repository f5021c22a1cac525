// Toasts, tips and the messages after a level, played by touch in their gallery.
#include <gtest/gtest.h>

#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/testing/playtest.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/screens.h"
#include "game/persistence/saved.h"
#include "game/ui/epilogue/epilogue_popups.h"
#include "game/ui/tips/bonus_info.h"
#include "game/ui/tips/closet_tip.h"
#include "game/ui/tips/mini_game_popups.h"
#include "game/ui/tips/timer_tutorial.h"
#include "game/ui/toasts/toast_popup.h"

using namespace engine;

namespace {

// Stands in for the timer of a level and only remembers that it was started.
class Clock final : public LevelTimer {
 public:
  void StartTimer() override { runs = true; }
  bool IsRunning() const override { return runs; }
  int GetTimeRemaining() const override { return 0; }
  bool runs = false;
};

class Tips : public testing::Test {
 protected:
  template <class T>
  T* Get() {
    // The search has to find switched-off objects as well: the timer tutorial, for one, is fetched
    // before it is activated.
    return Object::FindAny<T>(true);
  }
  Object* Stage() { return &game.Find("Stage"); }
  Playtest game{"Popups"};
};

TEST_F(Tips, AToastLeavesByItselfAndFasterEachTime) {
  auto* toast = Get<ToastPopup>();
  std::string calls;
  auto show = [&](const char* message) {
    toast->Show(
        NPCExpression::Sad, Stage()->FindDeep("Anchor")->GetRect(), message, false, 1,
        [&] { calls += "shown "; }, [&] { calls += "hidden "; });
  };
  show("One");
  // The second toast is dropped along with its callbacks, so "shown " and "hidden " are noted once
  // each.
  show("Two");
  game.Wait(0.5);
  EXPECT_EQ(game.TextOf("Bubble/Message"), "One") << "a toast that shows is not disturbed";
  game.Wait(1);
  EXPECT_FALSE(toast->GetObject()->IsActive());
  EXPECT_EQ(calls, "shown hidden ");
  // The duration is divided by 1.5 for each toast that really shows. Here that is once, from 0.3
  // to 0.2 seconds, although two were asked for.
  EXPECT_FLOAT_EQ(toast->animationDuration, 0.3f / 1.5f);
  EXPECT_NO_THROW(game.Tap("German"));
}

TEST_F(Tips, TheToastInTheCornerStaysUntilItIsTapped) {
  auto* toast = Get<ToastPopup>();
  int hidden = 0;
  toast->Show(NPCExpression::Neutral, Stage()->FindDeep("Anchor")->GetRect(), "Locked", true, 1, {},
              [&] { ++hidden; });
  toast->EnablePopup2();
  game.Wait(5);
  EXPECT_EQ(game.TextOf("Corner/Panel/Message"), "Locked");
  game.Tap("Corner/Panel");
  // The callback runs twice for a toast in the corner: at the tap, and again once it has gone.
  EXPECT_EQ(hidden, 1);
  game.Wait(1);
  EXPECT_EQ(hidden, 2);
  EXPECT_FALSE(toast->GetObject()->IsActive());
}

TEST_F(Tips, TheClosetTipWaitsForANoticeOverIt) {
  // An empty scene is enough, since the tip only has to notice that one of this name is open.
  Scenes::Define("NoInternet", [] {});
  auto* tip = Get<ToggleClosetPopup>();
  tip->InitClosetPopup(MyGame::Category::Dress);
  EXPECT_TRUE(RunState::tutorialVisible);
  game.Wait(1);
  Scenes::Load("NoInternet", LoadMode::Additive);
  game.Wait(6);
  // Seven seconds have passed, six of them under the notice. Those do not count: once it is gone
  // the tip lasts another 4.5 seconds at least, and has left by 5.5.
  EXPECT_TRUE(tip->IsActive());
  Scenes::Unload("NoInternet");
  game.Wait(4.5);
  EXPECT_TRUE(tip->IsActive());
  game.Wait(1);
  EXPECT_FALSE(tip->IsActive());
  EXPECT_FALSE(RunState::tutorialVisible);

  tip->InitClosetPopup(MyGame::Category::Dress);
  game.Frame();
  // A tap outside the tip ends it early, without any waiting.
  game.TapAt({100, 100});
  EXPECT_FALSE(tip->IsActive());
}

TEST_F(Tips, AChallengeHasItsOwnTipAndThenAsksForTheClock) {
  auto* clock = Object::Make("Clock")->Add<Clock>();
  CurrentLevel::mode = GameMode::SpecialChallenge;
  Saved::UseTimer_MP = 1;
  EXPECT_TRUE(FtueMPTutorialPopup::IsDue());
  Get<FtueMPTutorialPopup>()->GetObject()->SetActive(true);
  game.Wait(0.6);
  EXPECT_TRUE(game.IsShown("NoTimer"));
  game.Tap("TimerTutorial/Panel/Ok");
  EXPECT_TRUE(clock->runs);
  // The tip for challenges is now marked as seen. The versus mode keeps its own mark, so changing
  // the mode makes a tutorial due again.
  EXPECT_FALSE(FtueMPTutorialPopup::IsDue());
  CurrentLevel::mode = GameMode::Multiplayer;
  EXPECT_TRUE(FtueMPTutorialPopup::IsDue()) << "versus levels have a tutorial of their own";
}

TEST_F(Tips, EachBonusPanelHasTheNextText) {
  std::string shown;
  for (int panel = 0; panel < 4; ++panel) {
    // Each round works on a fresh copy, because a panel keeps its text for as long as it lives.
    // Showing the same panel twice repeats the text, and only a new panel moves on to the next.
    Object* copy = Object::Copy(Get<BonusInfoHandler>()->GetObject(), Stage());
    auto* info = copy->Get<BonusInfoHandler>();
    for (int time = 0; time < 2; ++time) {
      info->ShowInfo();
      // Three letters of the heading and one of the description tell the texts apart, such as
      // "WhyY ". Each therefore appears twice in a row in the expected string.
      shown +=
          info->bonusHeaderText->Text().substr(0, 3) + info->bonusDescriptionText->Text().substr(0, 1) + " ";
      info->HideInfo("close");
    }
    copy->Destroy();
  }
  EXPECT_EQ(shown, "WhaL WhaL WhyY WhyY A wL A wL WhaY WhaY ");
}

TEST_F(Tips, MiniGamePopupsCallTheirOwnOwners) {
  std::string calls;
  auto note = [&](const char* what) { return [&calls, what] { calls += what; }; };
  auto* first = DontGiveUpGenericPopup::ShowPopup(note("leave1 "), note("stay1 "), Stage(), "_STD");
  auto* second = DontGiveUpGenericPopup::ShowPopup(note("leave2 "), note("stay2 "), Stage(), "_WordConnect");
  game.Wait(0.6);
  second->OnClickDevicebackButton();
  // The second popup lies over the first and is switched off, so that the tap reaches the first
  // one.
  second->GetObject()->SetActive(false);
  game.Tap("DontGiveUp/Panel/Yes");
  // Each popup keeps its own pair of callbacks: opening the second must not have replaced those of
  // the first.
  first->OnClickNoButton();
  EXPECT_EQ(calls, "stay2 leave1 stay1 ");

  EXPECT_FALSE(SkipLevelToastSTDPopup::IsPopupShown());
  SkipLevelToastSTDPopup::ShowPopup(note("skip"), Stage());
  // Reading the settings again proves that the mark was stored and does not live in memory alone.
  Settings::Reload();
  EXPECT_TRUE(SkipLevelToastSTDPopup::IsPopupShown());
}

TEST_F(Tips, TheEpilogueGoesOnWithTheLastCallback) {
  auto* view = Get<EpiloguePopupWithMentor>();
  std::string calls;
  using MyGame::EpilogueContext, MyGame::SubCategory;
  view->Show(SubCategory::Modern, EpilogueContext::Motivation, "Nearly there.");
  game.Frame();
  EXPECT_FALSE(game.IsShown("WithMentor/Frame/Thanks"));
  game.Tap("WithMentor/Frame/Next");
  view->Show(SubCategory::Modern, EpilogueContext::Thankful, "Thank you.", [&] { calls += "a"; });
  // The view is filled again before anyone taps, and the newer callback replaces the older one, so
  // "a" is never called.
  view->Show(SubCategory::Modern, EpilogueContext::Thankful, "Thank you.", [&] { calls += "b"; });
  game.Frame();
  EXPECT_TRUE(game.IsShown("WithMentor/Frame/Thanks"));
  game.Tap("WithMentor/Frame/Next");
  EXPECT_EQ(calls, "b");
  view->GetObject()->SetActive(false);
  view->GetObject()->SetActive(true);
  // The callback was used up by the tap. Switching the view off and on does not bring it back, and
  // another click adds nothing.
  view->OnClickNext();
  EXPECT_EQ(calls, "b");
}

}  // namespace
