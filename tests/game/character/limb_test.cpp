/*
 * Checks that hands and feet take the shape that fits what is worn, judged by the limb's sprite
 * and its sorting order. The scene tests share one path: dress a figure, let a frame pass so that
 * the limb can follow, then read the shape out of the sprite's name with ShapeOf. The table test
 * needs no figure and looks for gaps between the shapes that worn items ask for and those drawn
 * for each skin.
 */
#include "game/character/limb.h"

#include <gtest/gtest.h>

#include <set>

#include "engine/resources/resources.h"
#include "engine/testing/playtest.h"
#include "tests/support/figure.h"

namespace {

Limb& LeftHandOf(const CharacterModel& figure) { return *figure.GetInChildren<Limb>(); }

// "open" of "skintone_4_open_L".
std::string ShapeOf(const Limb& limb) {
  const auto& sprite = limb.Get<engine::SpriteRenderer>()->sprite;
  if (!sprite) return "none";
  // Only the last two parts of the name are cut apart, so underscores inside the skin's own name
  // do no harm.
  const std::string name = sprite->name.substr(0, sprite->name.rfind('_'));
  return name.substr(name.rfind('_') + 1);
}

}  // namespace

TEST(Limb, ClosesAroundWhatSheHolds) {
  constexpr const char *kBouquet = "accessory_4", *kLantern = "accessory_40", *kVeil = "accessory_1";
  engine::Playtest game;
  CharacterModel& bride = DressedFigure("brd_a", {"skintone_4", kVeil});
  const Limb& hand = LeftHandOf(bride);
  const auto* shown = hand.Get<engine::SpriteRenderer>();
  game.Frame();
  EXPECT_EQ(ShapeOf(hand), "open");
  EXPECT_LT(shown->sortingOrder, 10) << "clothes lie over an open hand";
  PutOn(bride, {kBouquet});
  game.Frame();
  EXPECT_EQ(ShapeOf(hand), "grip");
  EXPECT_GT(shown->sortingOrder, bride.acc_lefthand->sortingOrder);
  PutOn(bride, {kLantern, "skintone_1"});
  game.Frame();
  EXPECT_EQ(ShapeOf(hand), "hook");
  EXPECT_TRUE(shown->sprite->name.starts_with("skintone_1_"));
  bride.ResetAllAccJwl(MyGame::Category::Accessory);
  game.Frame();
  EXPECT_EQ(ShapeOf(hand), "open");
  EXPECT_EQ(game.Errors(), "");
}

TEST(Limb, TwoHoldEachOtherUntilOneTakesSomethingElse) {
  engine::Playtest game;
  CharacterModel &bride = DressedFigure("brd_a"), &groom = DressedFigure("grm_a");
  LeftHandOf(bride).Take(&LeftHandOf(groom));
  game.Frame();
  game.Frame();
  EXPECT_EQ(ShapeOf(LeftHandOf(bride)), "grip");
  EXPECT_EQ(ShapeOf(LeftHandOf(groom)), "taken");
  PutOn(groom, {"accessory_38"});  // a rose
  game.Frame();
  game.Frame();
  EXPECT_EQ(ShapeOf(LeftHandOf(bride)), "open");
  EXPECT_EQ(ShapeOf(LeftHandOf(groom)), "grip");
}

TEST(Limb, FeetStandInSandalsAndAreRaisedInHeels) {
  constexpr const char *kSandals = "shoes_12", *kPumps = "shoes_1";
  engine::Playtest game;
  CharacterModel& bride = DressedFigure("brd_a", {"skintone_4", kSandals});
  // Found by path, as the child search in LeftHandOf yields just one Limb.
  const Limb& feet = *bride.GetObject()->Find("FullBody/Feet")->Get<Limb>();
  const auto* shown = feet.Get<engine::SpriteRenderer>();
  // Sandals come twice so that the way back from raised to open is tried as well.
  for (const auto& [shoes, shape] : {std::pair(kSandals, "open"), {kPumps, "raised"}, {kSandals, "open"}}) {
    PutOn(bride, {shoes});
    game.Frame();
    EXPECT_EQ(ShapeOf(feet), shape) << shoes;
    EXPECT_LT(shown->sortingOrder, bride.shoes->sortingOrder);
  }
}

TEST(Limb, EverySkinHasEveryShape) {
  engine::Playtest game;
  const auto& table = *engine::Resources::Get<Limbs>("Limbs");
  std::set<std::string> skins, known;
  for (const LimbPicture& limb : table.limbs) {
    for (const std::string& skin : limb.skins) {
      if (limb.limb == "L") skins.insert(skin);
      // One picture can serve several skins, and each gets its own key: skins a and b with limb L
      // and shape open give "aLopen" and "bLopen".
      known.insert(skin + limb.limb + limb.shape);
    }
    EXPECT_TRUE(engine::Resources::Get<engine::Sprite>(limb.sprite)) << limb.sprite;
  }
  EXPECT_GE(skins.size(), 40u);
  // Limbs other than R are all held to the skins gathered from L, so a skin with a left hand must
  // have their shapes too.
  for (const WornPicture& worn : table.worn)
    for (const std::string& skin : skins)
      if (worn.limb != "R")
        EXPECT_TRUE(known.contains(skin + worn.limb + worn.shape)) << skin << " " << worn.picture;
}
