// Models on the comparison screens, in a catalogue and in the finale.
#include "game/character/companions/non_playing_character_model.h"
#include "game/character/ring_mode.h"
#include "game/character/theme_swaps.h"
#include "tests/game/character/stage.h"

using namespace engine;
using enum MyGame::Category;

namespace {

// As the preloader does it.
BotSpriteHolder Preloaded(MyGame::Category category, const std::string& item) {
  auto& content = AssetBundleAPIBehaviour::Instance();
  // The callback writes into this local, so the function must stay here until the sprite has
  // arrived; only then is the holder returned.
  BotSpriteHolder holder{item, nullptr, category};
  content.StartRoutine(content.GetContentPiece(MyGame::GameVariables::GetCanvasByCategory(category), item,
                                               [&](Ref<Sprite> sprite) { holder.sprite = sprite; }));
  Player::WaitFor([&] { return bool(holder.sprite); });
  return holder;
}

}  // namespace

TEST_F(ComparedModel, WearsAllHerAccessoriesAndTheOpponentHerOwnLook) {
  for (const char* item : {"accessory_1", "accessory_72", "accessory_29", "bg_1"}) Record(*look, item);
  model.ActualImageLoader();
  Settle();
  EXPECT_TRUE(IsSeen(model.acc_head) && IsSeen(model.acc_brooch) && IsSeen(model.acc_wings));

  // The static pointer keeps the opponent's look alive, so the reference stays good for the rest
  // of the test.
  auto& theirs = *(Qorv::GameManager::currentOpponentEvent = std::make_shared<EventInfo>());
  // Her sprites are loaded beforehand and handed over, which is why her model is checked below
  // without waiting for it, unlike the player's above.
  std::vector<BotSpriteHolder> art;
  for (const char* item : {"dress_2", "accessory_23", "bg_2", "companion_1"}) {
    Record(theirs, item);
    art.push_back(Preloaded(CategoryOf(item), item));
  }
  CharacterModel& opponent = *CharacterModel::Make("brd_a", nullptr, false);
  opponent.ActualImageLoader(art);
  EXPECT_EQ(opponent.AppliedDressID() + opponent.AppliedAccessoryID(), "dress_2accessory_23");
  EXPECT_FALSE(IsSeen(opponent.defaultHair)) << "under her hijab";
  EXPECT_EQ(Layers::NameOf(opponent.dress->GetObject()->layer), "OpponenttPlayer");
  EXPECT_EQ(ItemOn(stage.background[true]) + ItemOn(stage.background[false]), "bg_1bg_2");
  EXPECT_EQ(ItemOn(stage.companion[true]) + ItemOn(stage.companion[false]), "companion_1");
  // Three accessories went into look and accessory_23 into theirs, so a count of four would mean
  // the opponent's had been taken for the player's.
  EXPECT_EQ(look->AccessoryToBeCleared.size(), 3u);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(ComparedModel, IsMadeOverWithoutEverStandingNaked) {
  Record(*look, "top_1");
  // Offered but not recorded: the new top reaches her only through the holder given to the
  // make-over.
  Offer("top_2");
  const BotSpriteHolder makeOver[] = {Preloaded(Top, "top_2")};
  model.ApplyTheCharacterMakeOverItems(makeOver);
  game.Wait(1);
  // The fade is half done after one second, so the undergarment still has to cover her beneath the
  // top; at 2.1 seconds the fade is over and it must be gone.
  EXPECT_NEAR(model.top->color.a, 0.5, 0.05);
  EXPECT_TRUE(IsSeen(model.undergarmentTop));
  game.Wait(1.1);
  EXPECT_EQ(model.top->GetObject()->LocalPosition().y,
            LayoutOf(Top, "top_2")->GetCoordinates("brd_a")->cordinate.y);
  EXPECT_FALSE(IsSeen(model.undergarmentTop));
  EXPECT_TRUE(IsSeen(model.undergarmentBottom));
}

TEST_F(StyledModel, WearsWhatWasDrawnForHerPose) {
  const CharacterModel& bridesmaid = DressedFigure("bms_a", {"dress_2", "shoes_2"});
  EXPECT_EQ(bridesmaid.dress->sprite->name, "dress_2@open");
  EXPECT_EQ(bridesmaid.dress->GetInChildren<BackPicture>()->Get<SpriteRenderer>()->sprite->name,
            "dress_2_back@open");
  // The sprite's name carries the pose after "@", which ItemOn leaves off, so comparing items does
  // not depend on the pose.
  EXPECT_EQ(ItemOn(bridesmaid.dress), "dress_2");
  EXPECT_EQ(bridesmaid.shoes->sprite->name, "shoes_2") << "she stands like everybody";
  EXPECT_EQ(DressedFigure("brd_a", {"dress_2"}).dress->sprite->name, "dress_2");
  const CharacterModel& otherBride = DressedFigure("brd_b", {"dress_2", "skintone_4"});
  EXPECT_EQ(otherBride.dress->sprite->name + otherBride.body->sprite->name, "dress_2@openskintone_4@open");
}

TEST_F(StyledModel, IsNotUndressedByACompanionOrACatalogue) {
  Choose({"jewellery_1"});
  for (const char* item : {"accessory_26", "top_1", "dress_2"}) Offer(item);
  CharacterModel& other = DressedFigure("bms_a");
  other.DressUp({"accessory_26", "top_1"});
  game.WaitFor([&] { return !other.IsDressing(); });
  EXPECT_EQ(ItemOn(other.acc_waist), "accessory_26");
  // The same item goes elsewhere by the way it is applied: DressUp puts accessory_26 at the waist,
  // ApplyModelItems at the neck. The dress then drives out the top, which adds nothing to the
  // joined names below.
  other.ApplyModelItems(Accessory, "accessory_26", ItemCanvas::Accessory);
  other.ApplyModelItems(Dress, "dress_2");
  game.WaitFor([&] { return !other.IsDressing(); });
  EXPECT_EQ(ItemOn(other.acc_neck) + ItemOn(other.top) + ItemOn(other.dress), "accessory_26dress_2");
  // Still only the player's own jewellery_1: dressing the other figure neither adds to her look
  // nor takes from it.
  EXPECT_EQ(look->JewelleryToBeCleared, std::vector{1});
}

TEST_F(StyledModel, HasAGroomWhoseItemsAreHisChildren) {
  const std::vector<std::string> attire = {"skintone_45", "top_24", "hair_6"};
  for (const std::string& item : attire) Offer(item);
  auto& groom = *CharacterModel::Make("grm_a", nullptr)->Get<NonPlayingCharacterModel>();
  groom.DressUp(attire);
  game.Wait(0.2);
  EXPECT_EQ(ItemOn(groom.body), "skintone_45");
  EXPECT_TRUE(groom.HasDressUpItem("top_24"));
  // The skin tone goes onto his body layer and is not counted among the dress-up items; the hair
  // layer stays unseen although hair_6 was in the attire.
  EXPECT_FALSE(groom.HasDressUpItem("skintone_45") || IsSeen(groom.hair) || IsSeen(groom.innerwearTop));
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(StyledModel, ChangesWithTheTheme) {
  using MyGame::SubCategory;
  auto& change = *model.GetObject()->Add<CharacterDefaultChange>();
  change.themeChangeDataList = {
      {SubCategory::Vintage, {{{model.defaultLips, model.defaultEyes}}, {{model.body}}}}};
  change.themeDataList = {{SubCategory::Vintage, {{model.defaultHair->GetObject()}}}};
  // Theme names are matched by case: "vintage" changes nothing for the lips and eyes and leaves
  // the hair hidden, until the next call uses "Vintage".
  change.UpdateItem("vintage");
  EXPECT_FALSE(IsSeen(model.defaultHair) || model.defaultLips->sprite == model.defaultEyes->sprite);
  change.UpdateItem("Vintage");
  EXPECT_TRUE(IsSeen(model.defaultHair) && model.defaultLips->sprite == model.defaultEyes->sprite);
}

// The template's own parts come by another way than the same items from their bundles.
TEST(Figures, HaveTheirOwnPartsWhereTheSameItemsWouldLie) {
  Playtest game;
  for (const char* name : {"brd_a", "bms_a", "mob_a", "brdxl_a", "grm_a"}) {
    CharacterModel& figure = DressedFigure(name);
    for (auto [own, item] : {std::pair(figure.defaultHair, figure.hair),
                             {figure.defaultEyes, figure.eyes},
                             {figure.body, figure.body}}) {
      // Keeps what follows the last slash, "a/b/hair_3" giving "hair_3"; without a slash npos + 1
      // is 0 and the whole name stays.
      const std::string id = ItemOn(own).substr(ItemOn(own).rfind('/') + 1);
      // Measured before PutOn, because for the body own and item are the same layer and the old
      // bounds would be lost.
      const Bounds before = own->WorldBounds();
      PutOn(figure, {id});
      EXPECT_LT(glm::distance(before.low, item->WorldBounds().low), 0.01f) << name << " " << id;
      EXPECT_LT(glm::distance(before.high, item->WorldBounds().high), 0.01f) << name << " " << id;
    }
  }
  EXPECT_EQ(game.Errors(), "");
}

TEST(RingFinger, HasTheDefaultPlaceForEverySkin) {
  Playtest game;
  // Asserted first, since two lookups that both found nothing would also be equal.
  ASSERT_TRUE(RingFingerCoordinates::Get("skintone_3"));
  EXPECT_EQ(RingFingerCoordinates::Get("skintone_3"), RingFingerCoordinates::Get(""));
}
