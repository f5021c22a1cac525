/*
 * Checks that a figure's left hand changes its sprite to suit what it holds. The scene tests dress
 * a figure, let frames pass so that the hand can react, and read the hold back from the sprite's
 * name with HoldOf. The last test builds no figure but checks the Hands table itself, so that a
 * missing picture is found even where no scene shows it.
 */
#include "game/character/hanging_hand.h"

#include <gtest/gtest.h>

#include <set>

#include "engine/resources/resources.h"
#include "engine/testing/playtest.h"
#include "tests/support/figure.h"

namespace {

HangingHand& LeftHandOf(const CharacterModel& figure) { return *figure.GetInChildren<HangingHand>(); }

// "open" of "skintone_4_open_L".
std::string HoldOf(const HangingHand& hand) {
  const auto& sprite = hand.Get<engine::SpriteRenderer>()->sprite;
  if (!sprite) return "none";
  // Two cuts: the first drops the side and leaves "skintone_4_open", the second keeps what follows
  // the last underscore. A name without one comes back whole, since npos + 1 is 0.
  const std::string name = sprite->name.substr(0, sprite->name.rfind('_'));
  return name.substr(name.rfind('_') + 1);
}

}  // namespace

TEST(HangingHand, ClosesAroundWhatSheHolds) {
  constexpr const char *kBouquet = "accessory_4", *kLantern = "accessory_40", *kVeil = "accessory_1";
  engine::Playtest game;
  CharacterModel& bride = DressedFigure("brd_a", {"skintone_4", kVeil});
  const HangingHand& hand = LeftHandOf(bride);
  const auto* shown = hand.Get<engine::SpriteRenderer>();
  game.Frame();
  EXPECT_EQ(HoldOf(hand), "open");
  EXPECT_LT(shown->sortingOrder, 10) << "clothes lie over an open hand";
  PutOn(bride, {kBouquet});
  game.Frame();
  EXPECT_EQ(HoldOf(hand), "grip");
  EXPECT_GT(shown->sortingOrder, bride.acc_lefthand->sortingOrder);
  // Item and skin change before a single frame, so the hold and the skin tone must come right
  // together.
  PutOn(bride, {kLantern, "skintone_1"});
  game.Frame();
  EXPECT_EQ(HoldOf(hand), "hook");
  EXPECT_TRUE(shown->sprite->name.starts_with("skintone_1_"));
  bride.ResetAllAccJwl(MyGame::Category::Accessory);
  game.Frame();
  EXPECT_EQ(HoldOf(hand), "open");
  EXPECT_EQ(game.Errors(), "");
}

TEST(HangingHand, TwoHoldEachOtherUntilOneTakesSomethingElse) {
  engine::Playtest game;
  CharacterModel &bride = DressedFigure("brd_a"), &groom = DressedFigure("grm_a");
  LeftHandOf(bride).Take(&LeftHandOf(groom));
  game.Frame();
  game.Frame();
  EXPECT_EQ(HoldOf(LeftHandOf(bride)), "grip");
  EXPECT_EQ(HoldOf(LeftHandOf(groom)), "taken");
  PutOn(groom, {"accessory_38"});  // a rose
  game.Frame();
  game.Frame();
  EXPECT_EQ(HoldOf(LeftHandOf(bride)), "open");
  EXPECT_EQ(HoldOf(LeftHandOf(groom)), "grip");
}

TEST(HangingHand, EverySkinCanHoldEverything) {
  engine::Playtest game;
  const auto& table = *engine::Resources::Get<Hands>("Hands");
  std::set<std::string> skins, known;
  for (const HandPicture& hand : table.hands) {
    if (hand.side == "L") skins.insert(hand.skin);
    known.insert(hand.skin + hand.side + hand.hold);
    EXPECT_TRUE(engine::Resources::Get<engine::Sprite>(hand.sprite)) << hand.sprite;
  }
  // With no skins collected the loop below would check nothing and pass unnoticed, so their number
  // is tested first.
  EXPECT_GE(skins.size(), 40u);
  for (const HeldPicture& held : table.held)
    for (const std::string& skin : skins)
      if (held.side == "L")
        EXPECT_TRUE(known.contains(skin + "L" + held.hold)) << skin << " " << held.picture;
}
