// The rail of canvases, its notch, and the button that leads through them.
#include <gtest/gtest.h>

#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/ui/rect.h"
#include "game/foundation/constants/tunables.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/tray/canvas_options.h"
#include "tests/support/journey.h"
#include "tests/support/styling.h"

using namespace engine;
using namespace styling;
using enum MyGame::Category;
using Canvases = std::vector<MyGame::Category>;

namespace {

// Lists the canvases in the order in which they stand on the rail, so the tests check the order as
// well as the choice.
Canvases ShownTabs() {
  Canvases tabs;
  for (auto* tab : Playtest::Find("Rails").GetAllInChildren<CanvasOptions>(false)) tabs.push_back(tab->myCat);
  return tabs;
}

// In pixels from the left.
float RailsAt() {
  const auto corners = Playtest::Find("Rails").GetRect()->WorldCorners();
  return (corners[0].x + corners[2].x) / 2;
}

}  // namespace

TEST(SidePanel, SlidesAwayForAnItemAndComesBackOnTheSideThatWasChosenMeanwhile) {
  Playtest game;
  OpenLevel(game, 0);
  DismissTips(game);
  EXPECT_EQ(ShownTabs(), (Canvases{Dress, Shoes, Jewellery, Bag, BG, Hair, Lips, Skintone}));
  EXPECT_NEAR(RailsAt(), 990, 20);
  TapCard(game);
  // The screen is 1080 wide. The middle of the rail has to be a further 64 beyond the edge, so
  // that no strip of it is left in view.
  EXPECT_GT(RailsAt(), 1080 + 64);

  game.Tap("Shift");  // the first time it asks
  game.Wait(0.5);
  game.PressBack();
  game.Wait(0.5);
  game.Tap("Shift");
  // The side changes while the panel is away. It must wait beyond the left edge now, or the notch
  // would bring it in from the wrong side.
  EXPECT_LT(RailsAt(), -64);
  game.Tap("Notch");
  game.Wait(0.4);
  EXPECT_NEAR(RailsAt(), 90, 20);
  EXPECT_FALSE(game.IsShown("Notch"));
  EXPECT_EQ(game.Errors(), "");
}

TEST(SidePanel, StaysWhereThePlayerHasPutIt) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    OpenLevel(game, 0);
    DismissTips(game);
    game.Tap("Shift");
    game.Wait(0.5);
    // The first tap only asks; this one, inside the question, moves the panel.
    game.Tap("CanvasShiftPopup/Shift");
    game.Wait(0.5);
    // Files may still be on their way to the disk when the run ends. Without this the second run
    // could find no choice to restore.
    FileWriter::Finish();
  });
  Playtest game;
  // The folder has to be named before the game starts again, because the restart is what reads the
  // saved choice.
  Places::Use(folder);
  journey::StartAgain(game);
  OpenLevel(game, 0);
  EXPECT_NEAR(RailsAt(), 90, 20);
}

TEST(SidePanel, ALongRailScrollsByItsArrowsAndFollowsTheCycle) {
  Playtest game;
  OpenLevel(game, LevelWith(Pet));
  DismissTips(game);
  // A tap on what the player cannot reach throws. At the top of the rail there is nothing further
  // up, and the last tab lies below the visible part.
  EXPECT_THROW(game.Tap("DressUp/TopButton"), PlayerError);
  EXPECT_THROW(game.Tap("Tabs/Skintone"), PlayerError);
  game.Tap("DressUp/BottomButton");
  game.Wait(0.3);
  game.Tap("Tabs/Skintone");
  EXPECT_THROW(game.Tap("DressUp/BottomButton"), PlayerError);

  DressEveryCanvas(game);
  // The rail was scrolled to its end above, so this tab can be reached only if the rail has
  // followed the cycle back up.
  EXPECT_NO_THROW(game.Tap("Tabs/Dress")) << "the cycle has ended where it began";
}

TEST(SidePanel, TwoRailsAreSwitchedByTheirToggleAndByTheCycle) {
  Playtest game;
  Arrive(game);
  // Set after Arrive and before OpenLevel, so that the level already opens with two rails.
  Tunables::SideCanvasScrollEnabled = 0;
  OpenLevel(game, 0);
  DismissTips(game);
  OpenCanvas(game, Shoes);
  game.Tap("OtherRail");
  EXPECT_EQ(ShownTabs(), (Canvases{Hair, Lips, Skintone}));
  EXPECT_TRUE(game.IsShown("OtherRail/Glow")) << "dress and shoes are mandatory, and out of sight";
  OpenCanvas(game, Lips);
  TapCard(game);
  DismissTips(game);
  // Lips are followed by nothing more in their section, as skin tone is not part of the cycle. So
  // the next canvas is dress, on the other rail, and the rails have to change places for it.
  game.Tap("DoneButtons/Next");
  EXPECT_EQ(ShownTabs(), (Canvases{Dress, Shoes, Jewellery, Bag, BG}));
  EXPECT_EQ(Level().m_openCanvas, Dress);

  DismissTips(game);
  game.Tap("OtherRail");
  EXPECT_EQ(Level().m_openCanvas, Lips) << "where she was there";
  EXPECT_EQ(game.Errors(), "");
}

TEST(DoneButton, GreyItExplainsItself) {
  Playtest game;
  OpenLevel(game, 0);
  DismissTips(game);
  game.Tap("NotYet");
  game.Wait(0.5);
  EXPECT_EQ(game.TextOf("MessageWithButton/Ok"), "Let's style!");
  game.Tap("MessageWithButton/Ok");
  DismissTips(game);

  // After the cycle it marks what was taken off again.
  DressEveryCanvas(game);
  game.Tap("Tray/Clear");
  game.Wait(0.5);
  // Taking the dress off marks nothing yet. The mark appears only when the grey button is tapped,
  // here from another canvas.
  EXPECT_FALSE(game.IsShown("Tabs/Dress/Missing"));
  OpenCanvas(game, Shoes);
  game.Tap("NotYet");
  game.Wait(0.5);
  EXPECT_TRUE(game.IsShown("Tabs/Dress/Missing"));
  game.Tap("MessageWithButton/Ok");
  game.Wait(0.5);
  EXPECT_EQ(Level().m_openCanvas, Dress) << "the button leads to what is missing";

  // With the panel away, "Next" only brings it back.
  TapCard(game);
  EXPECT_FALSE(game.IsShown("DoneButtons/Next"));
  game.Tap("BackToCanvases");
  // The dress was the only thing missing. With it back on, the same button ends the level instead
  // of leading on.
  EXPECT_EQ(game.TextOf("DoneButtons/Next"), "Done");
  EXPECT_EQ(game.Errors(), "");
}

TEST(DoneButton, NoneMovesOnByItself) {
  Playtest game;
  OpenLevel(game, 0);
  DismissTips(game);
  OpenCanvas(game, Jewellery);
  game.Tap("NoneThumbnail");
  // No "Next" is tapped: choosing none is enough to open the canvas that follows.
  EXPECT_EQ(Level().m_openCanvas, Bag);
}
