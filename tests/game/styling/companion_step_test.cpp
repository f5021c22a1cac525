// The steps after the look: a companion, then a filter.
#include <gtest/gtest.h>

#include "engine/render/sprite_renderer.h"
#include "game/character/character_model.h"
#include "game/character/limb.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/look/event_info.h"
#include "game/styling/in_game_script.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "tests/support/styling.h"

using namespace engine;
using MyGame::Category;

namespace {

// These tests start at the companion step with a look that is already dressed, then go forward to
// the filter, back to the trays or into the preview, and check what is still worn and seen at each
// stop. SetUp opens a level that has filters, dresses the canvases and taps through to the
// companion. Moves mostly go through GoOn, so the step has settled before the look, the open tray
// and the model's position are read. TearDown fails any test during which the game recorded an
// error.
class CompanionStep : public testing::Test {
 protected:
  void SetUp() override {
    styling::OpenLevel(game, styling::LevelWith(Category::Filters));
    styling::DressEveryCanvas(game);
    GoOn("ToCompanion");
  }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }

  // An index of 0 counts as nothing worn in that category.
  static bool Wears(Category category) { return InGameScript::myEvent().getDressIndex(category) > 0; }
  static Category OpenTray() { return ThumbnailContentHolderHandler::Instance->Shown().category; }
  // Position and renderer are checked together, and the position must be exactly 0. Ask this when
  // the move is over, since a model still sliding back would fail.
  static bool StandsAlone() {
    return Level().m_playerCharacter->GetObject()->LocalPosition().x == 0 &&
           !Level().companionRenderer->IsActiveAndEnabled();
  }
  // The wait lets the slide between two steps finish. A test that wants to interrupt a slide taps
  // for itself and waits less.
  void GoOn(const char* button) {
    game.Tap(button);
    game.Wait(1.5);
  }
  void ChooseBoth() {
    styling::DismissTips(game);
    styling::TapCard(game);
    // exchange hands back the old flag and sets it to true, so the first call expects the New mark
    // and a later call in the same test expects it gone.
    EXPECT_EQ(game.IsShown("ToFilter/New"), !std::exchange(hasSeenFilters_, true));
    GoOn("ToFilter");
    styling::DismissTips(game);
    styling::TapCard(game, 1);
  }

  Playtest game;

 private:
  bool hasSeenFilters_ = false;
};

}  // namespace

TEST_F(CompanionStep, BackTakesOffWhatTheStepsHaveBrought) {
  EXPECT_TRUE(game.IsShown("CompanionWord"));
  EXPECT_TRUE(game.IsShown("NoCompanionYet"));
  EXPECT_FALSE(game.IsShown("LowerPanel/Tabs"));
  ChooseBoth();
  EXPECT_TRUE(Wears(Category::Companion) && Wears(Category::Filters));

  // One step back from the filter drops the companion as well, and the tray lands on Dress, not on
  // the companion's cards.
  GoOn("FilterBack");
  EXPECT_FALSE(Wears(Category::Companion) || Wears(Category::Filters));
  EXPECT_TRUE(StandsAlone());
  EXPECT_EQ(OpenTray(), Category::Dress);
  EXPECT_TRUE(game.IsShown("SidePanel") && game.IsShown("ItemsTab"));

  // Back again while she is still on her way in.
  game.Tap("ToCompanion");
  // 0.7 seconds is less than half of what GoOn allows, so the back button is pressed in the middle
  // of her entrance.
  game.Wait(0.7);
  GoOn("CompanionBack");
  EXPECT_TRUE(StandsAlone());
  styling::TapCard(game, 1);
  GoOn("BackToCanvases");
  GoOn("ToCompanion");
  EXPECT_FALSE(game.IsShown("CompanionWord")) << "it is said once for a level";
  EXPECT_EQ(OpenTray(), Category::Companion);
}

TEST_F(CompanionStep, GoingAloneOutlastsTheChoiceOfAFilter) {
  game.Wait(5);
  EXPECT_FALSE(game.IsShown("CompanionWord")) << "it goes by itself";
  styling::TapCard(game);
  // The card for going alone is reached by scrolling the tray along, and the frame lets the new
  // position take effect before the tap.
  ThumbnailContentHolderHandler::Instance->scroll->SetHorizontal(1);
  game.Frame();
  GoOn("GoAloneThumbnail");
  EXPECT_FALSE(Wears(Category::Companion));

  GoOn("ToFilter");
  EXPECT_TRUE(game.IsShown("FilterHelp"));
  game.PressBack();
  game.Tap("NoFilterYet");
  game.Tap("FilterWord");
  styling::TapCard(game);
  // The flag was set a step earlier, so choosing a filter must not reset it.
  EXPECT_TRUE(RunState::goAloneCompanion);
  GoOn("DoneButtons/Next");
  EXPECT_TRUE(game.IsShown("Preview"));
}

TEST_F(CompanionStep, NoFilterLeadsToNoOtherCanvas) {
  styling::DismissTips(game);
  GoOn("CompanionBack");
  styling::OpenCanvas(game, Category::Jewellery);
  // Clearing the jewellery leaves a gap in the look. Choosing no filter later could lead to that
  // empty canvas, but the tray has to stay at Filters.
  game.Tap("Clear");
  GoOn("ToCompanion");
  styling::DismissTips(game);
  styling::TapCard(game);
  GoOn("ToFilter");
  styling::DismissTips(game);
  ThumbnailContentHolderHandler::Instance->scroll->SetHorizontal(1);
  game.Frame();
  GoOn("NoneThumbnail");
  EXPECT_EQ(OpenTray(), Category::Filters);
  GoOn("DoneButtons/Next");
  EXPECT_TRUE(game.IsShown("Preview"));
}

TEST_F(CompanionStep, EachWayOutOfThePreviewKeepsWhatItShould) {
  ChooseBoth();
  styling::OpenPreview(game);
  game.PressBack();
  game.Wait(0.5);
  EXPECT_EQ(OpenTray(), Category::Filters) << "the key goes back one step";
  EXPECT_TRUE(Wears(Category::Filters));
  EXPECT_TRUE(game.IsShown("Tray/Clear"));

  styling::OpenPreview(game);
  GoOn("FiltersScore");
  EXPECT_EQ(OpenTray(), Category::Filters);
  EXPECT_TRUE(Level().companionRenderer->IsActiveAndEnabled());

  styling::OpenPreview(game);
  // A tile of the report leads back to its canvas. From the shoes the companion is out of sight
  // but still part of the look, while the filter is taken off.
  GoOn("ShoesScore");
  styling::TapCard(game, 1);
  EXPECT_TRUE(StandsAlone());
  EXPECT_TRUE(game.IsShown("Header/Message"));
  EXPECT_TRUE(Wears(Category::Companion)) << "she waits outside";
  EXPECT_FALSE(Wears(Category::Filters));

  GoOn("BackToCanvases");
  styling::OpenPreview(game);
  // Restyle goes further than the tile: the companion leaves the look too, and the tray opens at
  // Shoes, the canvas used last.
  GoOn("Choices/Restyle");
  EXPECT_TRUE(StandsAlone());
  EXPECT_FALSE(Wears(Category::Companion) || Wears(Category::Filters));
  EXPECT_EQ(OpenTray(), Category::Shoes);
  EXPECT_TRUE(game.IsShown("ToCompanion"));
}

TEST_F(CompanionStep, AFriendClosesAHandOnlyWhenItIsTaken) {
  ChooseBoth();
  styling::OpenPreview(game);
  // The name is noted before the finale can swap the sprite. A sprite called "friend" must end as
  // "friend_hand" if the model's limb is free, and otherwise stay "friend".
  const std::string alone = Level().companionRenderer->sprite->name;
  game.Tap("Choices/Submit");
  game.WaitFor([&] { return game.IsShown("Onwards"); });
  const bool isTaken = Level().m_playerCharacter->GetInChildren<Limb>()->IsFree();
  EXPECT_EQ(Level().companionRenderer->sprite->name, alone + (isTaken ? "_hand" : ""));
}
