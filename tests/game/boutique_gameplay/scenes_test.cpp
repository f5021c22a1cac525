// The two scenes of design mode that stand by themselves.
#include <gtest/gtest.h>

#include "engine/files/files.h"
#include "engine/object/object.h"
#include "engine/render/pixels.h"
#include "game/boutique_gameplay/boutique/boutique_manager.h"
#include "game/boutique_gameplay/pieces/sprite_pixel_overlap.h"
#include "game/boutique_gameplay/pieces/sticker_control.h"
#include "game/boutique_gameplay/session/creations.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/character/character_model.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/look/profile_folders.h"
#include "game/styling/in_game_script.h"
#include "tests/support/design.h"
#include "tests/support/styling.h"

using namespace engine;

TEST(DesignScreen, ListsTheDesignsAndBeginsOneInTheChosenTone) {
  Playtest game;
  styling::Arrive(game);
  // Fourteen designs are two more than the list shows at first, so "ShowMore" has something left
  // to add.
  for (int level = 0; level < 14; ++level) {
    const auto path = fmt::format("{0}MVLB_{1}_5_{1}.png.bytes", ProfilePath(GameMode::MakeYourDress), level);
    Files::Write(path, Pixels::Blank(8, 14).EncodePng());
    creations::SubmitMYD(MYDManager::ProgressData(), {.levelID = level, .screenshotUrl = path});
  }
  LevelLoader::LoadLevel("MYDScreen", "MainMenu");
  game.Wait(1);

  game.Tap("AvatarTab");
  game.Wait(0.6);
  EXPECT_EQ(game.Find("Designs").Children().size(), 12u);
  // Level 13 was submitted last and can be tapped among the first twelve, without "ShowMore".
  game.Tap("Designs/13");
  game.Wait(0.5);
  game.PressBack();
  game.Wait(0.5);
  // The drag upwards brings the end of the list, where "ShowMore" stands, into view; the wait lets
  // the scrolling come to rest before the tap.
  game.DragAt({540, 100}, {540, 1500});
  game.Wait(2);
  game.Tap("ShowMore");
  game.Wait(0.2);
  EXPECT_EQ(game.Find("Designs").Children().size(), 14u);
  EXPECT_FALSE(game.IsShown("ShowMore"));

  game.Tap("StudioTab");
  game.Wait(0.1);
  game.Tap("MYDSkintone_2");
  game.Tap("Begin");
  designing::AwaitLevel(game);
  // The designs so far took levels 0 to 13, so the new one begins at 14.
  EXPECT_EQ(CurrentLevel::id, 14);
  EXPECT_EQ(InGameScript::instance->m_playerCharacter->GetUsedItem(MyGame::Category::Skintone),
            "skintone_362");
  EXPECT_EQ(game.Errors(), "");
}

TEST(Boutique, TintsTheChosenGarmentAndOnlyItsLatestPattern) {
  Playtest game("Boutique");
  const auto& options = Object::FindAny<BoutiqueManager>()->categoryOptions;
  // The garment arrives some time after the scene has opened, and a tint needs it to be there.
  game.WaitFor([&] { return static_cast<bool>(options[0].outfitObjectl); });
  game.Tap("Colours/jade-hi");
  EXPECT_NE(options[0].outfitObjectl->color, Color());
  EXPECT_EQ(options[1].outfitObjectl->color, Color());

  game.Tap("Canvas/Bottom");
  EXPECT_FALSE(game.IsShown("Shelf"));
  game.Tap("Modes/Pattern");
  // Waiting for each pattern before tapping the next print keeps them in a known order:
  // patterns[0] is the first laid and patterns[1] the latest.
  for (std::size_t laid : {1, 2}) {
    game.Frame();
    game.Tap("Print" + std::to_string(laid));
    game.WaitFor([&] { return Object::FindAll<Pattern>().size() == laid; });
  }
  game.Wait(0.2);
  game.Tap("PatternColours/peony-hi");
  const auto patterns = Object::FindAll<Pattern>();
  // The earlier pattern still has the default colour at an alpha of 0.4; only the latest has taken
  // the peony tint.
  EXPECT_EQ(patterns[0]->spriteRenderer->color, Color().WithAlpha(0.4f));
  EXPECT_NE(patterns[1]->spriteRenderer->color, Color().WithAlpha(0.4f));

  EXPECT_TRUE(SpritePixelOverlap::Overlap(*patterns[0]->spriteRenderer, *options[1].outfitObjectl, 100));
  EXPECT_FALSE(SpritePixelOverlap::Overlap(*options[0].outfitObjectl, *options[1].outfitObjectl, 255));
  game.Tap("Handles/Bin");
  game.Wait(0.3);
  // One tap on the bin takes away a single pattern, not both.
  EXPECT_EQ(Object::FindAll<Pattern>().size(), 1u);
  EXPECT_EQ(game.Errors(), "");
}
