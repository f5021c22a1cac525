// Putting on and taking off, as the styling screen does it.
#include "game/character/ring_mode.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/look/ai_looks.h"
#include "tests/game/character/stage.h"

using namespace engine;
using enum MyGame::Category;

namespace {

constexpr const char *kVeil = "accessory_1", *kHijab = "accessory_23", *kBelt = "accessory_59",
                     *kBrooch = "accessory_72", *kNecklace = "jewellery_1", *kEarrings = "jewellery_4";

// The picture that is seen behind a layer's item.
std::string BackOf(const Ref<SpriteRenderer>& layer) {
  // An empty answer covers both cases: the layer has no picture behind it, or that picture is
  // switched off.
  const auto* back = layer->GetInChildren<BackPicture>();
  return back && back->Get<SpriteRenderer>()->IsEnabled() ? ItemOn(back->Get<SpriteRenderer>()) : "";
}
// Only for layers that have a picture behind them, as the pointers are used without a check.
int OrderBehind(const Ref<SpriteRenderer>& layer) {
  return layer->GetInChildren<BackPicture>()->Get<SpriteRenderer>()->sortingOrder;
}

// The first item for the bride that has something behind her, or that has not.
std::string FirstOf(MyGame::Category category, bool withBack) {
  // The comparison works as an exclusive or: with withBack set, layouts whose back image is not
  // empty pass; without it, those where it is empty. Layouts with no place for the pose brd_a are
  // skipped.
  for (const OutfitInfo& layout : GameDataManager::GetOutfitData(category).outfitLayerDatas)
    if (layout.GetCoordinates("brd_a") && layout.backItemImage.empty() != withBack) return layout.id;
  return {};
}

}  // namespace

TEST_F(StyledModel, CoversHerOwnPartsAndShowsThemAgain) {
  // Each row pairs a layer with her own part that it covers. They are pointers to members, so one
  // loop can read any layer of the model.
  const struct {
    const char* item;
    LayerName layer, covered;
  } cases[] = {{"dress_1", &ModelLayers::dress, &ModelLayers::undergarmentTop},
               {"bottom_1", &ModelLayers::bottom, &ModelLayers::undergarmentBottom},
               {"undergarment_1", &ModelLayers::undergarment, &ModelLayers::undergarmentTop},
               {"hair_3", &ModelLayers::hair, &ModelLayers::defaultHair},
               {"lips_2", &ModelLayers::lips, &ModelLayers::defaultLips},
               {"face_1", &ModelLayers::face, &ModelLayers::defaultEyes},
               {"shoes_2", &ModelLayers::shoes, &ModelLayers::defaultShoe}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.item);
    Choose({c.item});
    EXPECT_EQ(ItemOn(model.*c.layer), c.item);
    EXPECT_TRUE(IsSeen(model.*c.layer));
    EXPECT_FALSE(IsSeen(model.*c.covered));
    // Clearing brings the covered part back and also leaves the figure bare of this item for the
    // next row.
    Clear(CategoryOf(c.item));
    EXPECT_FALSE(IsSeen(model.*c.layer));
    EXPECT_TRUE(IsSeen(model.*c.covered));
  }
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(StyledModel, HasAPictureBehindHerForEachItemWhileSheWearsIt) {
  const std::string train = FirstOf(Dress, true), longHair = FirstOf(Hair, true);
  Choose({longHair.c_str(), kVeil, train.c_str()});
  EXPECT_EQ(BackOf(model.hair), longHair + "_back");
  EXPECT_EQ(BackOf(model.acc_head), "accessory_1_back");
  EXPECT_EQ(BackOf(model.defaultHair), "");
  // From back to front: the train, then the veil, then the hair.
  EXPECT_LT(OrderBehind(model.dress), OrderBehind(model.acc_head));
  EXPECT_LT(OrderBehind(model.acc_head), OrderBehind(model.hair));

  // The string made here lives until the end of the statement, so its pointer holds for the whole
  // call.
  Choose({FirstOf(Dress, false).c_str(), kHijab});
  for (const auto& layer : {model.dress, model.acc_head, model.hair}) EXPECT_EQ(BackOf(layer), "");
  Clear(Accessory);
  // The hair was hidden and not taken off, so its picture behind her returns with it.
  EXPECT_EQ(BackOf(model.hair), longHair + "_back");
}

TEST_F(StyledModel, HidesHerHairAndJewelsUnderAHijab) {
  Choose({"dress_1", "hair_3", kNecklace, kEarrings});
  // Tap only starts the change, while Settle lets the art arrive. Between the two the look must
  // not yet list jewels to be cleared.
  Tap(kHijab);
  EXPECT_TRUE(look->JewelleryToBeCleared.empty()) << "before the art is there: the look is scored at once";
  Settle();
  EXPECT_TRUE(stage.hijab);
  // Her default hair has to go as well, or it would show in place of the hidden hair.
  for (const auto& layer : {model.hair, model.defaultHair, model.jewl_neck, model.jewl_ears})
    EXPECT_FALSE(IsSeen(layer));
  // Taking off a garment refreshes her layers, and this must not bring the hair back while the
  // hijab is on.
  Clear(Dress);
  EXPECT_FALSE(IsSeen(model.hair));

  Choose({kVeil});
  EXPECT_FALSE(stage.hijab || HasSprite(model.acc_headneck));
  EXPECT_TRUE(IsSeen(model.hair));
  Choose({kHijab});
  // Resetting all accessories is another way to lose the hijab, and it must show the hair again
  // just as a change to the veil does.
  model.ResetAllAccJwl(Accessory);
  EXPECT_TRUE(IsSeen(model.hair));
}

TEST_F(StyledModel, WearsWhicheverOfTwoThatHideEachOtherCameLast) {
  constexpr const char *kTurban = "accessory_25", *kParure = "jewellery_21";
  const struct {
    const char *first, *second;
    bool bothStay;
  } cases[] = {{kHijab, kNecklace, false}, {kHijab, kEarrings, false}, {kHijab, kParure, false},
               {kParure, kHijab, false},   {kTurban, kNecklace, true}, {kHijab, "jewellery_27", true}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.first << " " << c.second);
    Choose({c.first, c.second});
    // Asks the look and the layer separately and expects them to agree, so that no item scores
    // without being seen or is seen without scoring.
    const auto isWorn = [&](const std::string& item) {
      const SpriteRenderer* layer = model.GetRendererForCategory(CategoryOf(item), item);
      const bool isOnHer = layer->sprite && layer->sprite->name == item;
      EXPECT_EQ(look->GetOutfitID(CategoryOf(item)) == item, isOnHer) << item << " scores, or is seen, alone";
      return isOnHer;
    };
    EXPECT_TRUE(isWorn(c.second));
    EXPECT_EQ(isWorn(c.first), c.bothStay);
    // The comparison with kHijab is one of addresses. It works because the table holds kHijab
    // itself; the same text written out as a literal in a row need not be equal.
    EXPECT_EQ(stage.hijab, c.bothStay || c.second == kHijab) << "a turban covers all hair, too";
    for (const char* item : {c.first, c.second}) Clear(CategoryOf(item));
  }
}

TEST_F(StyledModel, TakesAccessoriesOffLastFirstAndPutsThemOnOnlyOnTheirCanvas) {
  Choose({kBrooch, kVeil});
  // The veil came last and goes first, while the brooch beneath it stays on its own layer.
  Clear(Accessory);
  EXPECT_FALSE(HasSprite(model.acc_head));
  EXPECT_EQ(model.GetRendererForCategory(Accessory, kBrooch), model.acc_brooch.Get());
  // The necklace is entered in the look only. Choosing a dress then loads art on the dress canvas
  // and must not put the necklace on as well.
  Record(*look, kNecklace);
  Choose({"dress_1"});
  EXPECT_FALSE(HasSprite(model.jewl_neck));

  Tap(kEarrings);
  stage.open = Hair;  // the cycle has gone on before the art came
  Settle();
  EXPECT_EQ(ItemOn(model.jewl_ears), kEarrings);
}

TEST_F(StyledModel, WearsTheLastChoiceWhateverOrderTheArtComesIn) {
  Choose({"dress_1"});
  // With the art offered but not yet arrived, the test can look at the moment between the tap and
  // the change.
  Offer("dress_2");
  Tap("dress_2");
  EXPECT_EQ(ItemOn(model.dress), "dress_1") << "until the other is there";
  // Goes back to dress_1 while dress_2 is still on its way. When that art comes it is out of date
  // and must be dropped.
  Tap("dress_1");
  game.Wait(0.2);
  EXPECT_EQ(ItemOn(model.dress), "dress_1");

  Tap("dress_3");
  // Clearing overtakes a pending choice in the same way: the late dress_3 must not appear on her.
  Clear(Dress);
  game.Wait(0.2);
  EXPECT_EQ(ItemOn(model.dress), "");

  Tap("dress_4");
  model.GetObject()->SetActive(false);
  Settle();
  EXPECT_EQ(ItemOn(model.dress), "dress_4") << "hidden figures are dressed too";
  Tap("dress_5");
  // The art for dress_5 is still due when the figure is destroyed, so its arrival must not touch
  // her any more.
  model.GetObject()->Destroy();
  game.Wait(0.2);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(StyledModel, KeepsWhatSheWearsWhenArtOrALayoutIsMissing) {
  Choose({"dress_1"});
  // Number 9000 gets a layout but has no art, and 9001 has not even a layout. In both cases she
  // keeps dress_1 on.
  GameDataManager::GetOutfitData(Dress).outfitLayerDatas.push_back({.id = "dress_9000"});
  for (int number : {9000, 9001}) {
    look->setValues(Dress, number);
    model.ActualImageLoader();
    Settle();
    EXPECT_EQ(ItemOn(model.dress), "dress_1");
  }
  EXPECT_TRUE(game.HasLogged("dress_9001 has no layout"));

  int answers = 0;
  // Both calls must answer, even the one for a skin without art, or a caller that waits for the
  // pose would wait for ever.
  for (const char* skin : {"skintone_4", "skintone_9000"}) model.LoadModelPose(skin, [&] { ++answers; });
  game.Wait(6);
  EXPECT_EQ(answers, 2);
  EXPECT_TRUE(IsSeen(model.body));
}

TEST_F(StyledModel, HasAMaskOnlyWhileBeltAndGarmentAreWorn) {
  auto isMasked = [&] { return model.beltMask->IsActiveAndEnabled(); };
  Choose({"dress_1", kBelt, "hair_3"});
  EXPECT_TRUE(isMasked());
  EXPECT_TRUE(model.beltMask->Covers(*model.dress));
  EXPECT_FALSE(model.beltMask->Covers(*model.body));
  // Another figure in the same dress: the mask goes by her own layers and not by the item.
  EXPECT_FALSE(model.beltMask->Covers(*DressedFigure("bms_a", {"dress_1"}).dress)) << "her neighbour's dress";
  model.DisableMasking();
  EXPECT_FALSE(isMasked());
  model.EnableMasking();
  // Raising changes the layers' orders, so the mask has to move with them to go on covering the
  // dress.
  model.RaiseLayers(100);
  EXPECT_TRUE(isMasked() && model.beltMask->Covers(*model.dress));

  Clear(Dress);
  EXPECT_FALSE(isMasked());
  // Top and bottom together take the place of the dress, and the mask must cover both.
  Choose({"top_3", "bottom_9"});
  EXPECT_TRUE(isMasked() && model.beltMask->Covers(*model.top) && model.beltMask->Covers(*model.bottom));
  Clear(Accessory);
  EXPECT_FALSE(isMasked());
}

TEST_F(StyledModel, StepsInFrontOfAGroupWithoutHerVehicleAndHerFurniture) {
  Choose({"dress_1", "vehicle_1", "furniture_1"});
  model.RaiseLayers(100);
  EXPECT_GT(model.dress->sortingOrder, 100);
  // Orders below 0 keep both of them behind the whole group, even though the rest of her is raised
  // by 100.
  for (const auto& behind : {model.vehicle, model.furniture}) EXPECT_LT(behind->sortingOrder, 0);
}

TEST_F(StyledModel, ShowsHerShoesWithoutTheDress) {
  Choose({"dress_1", "trail_1", "groom_1"});
  // Two rules work side by side: the shoe canvas hides the dress and its trail, and the hair
  // canvas hides the groom.
  model.ManageOutfitVisibilityForShoes(Shoes, true);
  model.ManageGroomVisibilityForHairAndMakeup(Hair, true);
  Choose({"shoes_2"});
  game.Wait(0.35);
  EXPECT_FALSE(IsSeen(model.dress) || IsSeen(model.trail) || IsSeen(model.groom));
  EXPECT_TRUE(IsSeen(model.undergarmentTop));

  model.ManageGroomVisibilityForHairAndMakeup(Eyes, true);
  // Three calls follow each other before a fade can end. The last one, for hair, decides: the
  // dress has to come back fully, with an alpha of 1 and not stuck halfway.
  model.ManageOutfitVisibilityForShoes(Shoes, false);
  model.ManageOutfitVisibilityForShoes(Shoes, true);
  model.ManageOutfitVisibilityForShoes(Hair, true);  // in the middle of the fade
  game.Wait(0.5);
  EXPECT_TRUE(IsSeen(model.dress) && IsSeen(model.trail) && IsSeen(model.groom));
  EXPECT_EQ(model.dress->color.a, 1);
  EXPECT_FALSE(IsSeen(model.undergarmentTop));

  model.ManageOutfitVisibilityForShoes(Shoes, true);
  game.Wait(0.5);
  // The dress is hidden for the shoes when it is replaced; the new one must not inherit that and
  // has to be visible.
  Clear(Dress);
  Choose({"dress_2"});
  EXPECT_TRUE(IsSeen(model.dress));
}

TEST_F(StyledModel, GetsTheLevelsGroomBackWhenHersIsCleared) {
  Offer("groom_2");
  // With groom 2 set for the level, clearing hers brings groom_2 back; with -1 there is none, and
  // the layer is left empty.
  for (int groom : {2, -1}) {
    RunState::CurrentGroom = groom;
    Choose({"groom_1"});
    Clear(Groom);
    EXPECT_EQ(ItemOn(model.groom), groom == 2 ? "groom_2" : "");
  }
}

TEST_F(StyledModel, ShowsARingOnALargeHandAndThenOnHerFinger) {
  Choose({"bg_1"});
  Offer("ring_1");
  model.EnterRingMode();
  Settle();
  // Entering twice must not matter. If the second call took the close-up for her own background,
  // leaving would not bring bg_1 back.
  model.EnterRingMode();
  Choose({"ring_1"});
  EXPECT_EQ(ItemOn(model.ThisBG()), "ring_closeup_bg");
  EXPECT_TRUE(IsSeen(model.ringHandSprite) && IsSeen(model.ringHandRing));
  EXPECT_FALSE(IsSeen(model.body));

  model.ExitRingMode();
  EXPECT_EQ(ItemOn(model.ThisBG()), "bg_1");
  // On the whole figure the ring has a picture of its own, named with the ending _fullmodel.
  EXPECT_EQ(model.GetUsedItem(Ring), "ring_1_fullmodel");
  EXPECT_TRUE(IsSeen(model.body) && IsSeen(model.fullBodyRing));

  // The flag is static and outlives the figure, so destroying her in the middle of ring mode has
  // to reset it.
  model.EnterRingMode();
  model.GetObject()->DestroyNow();
  EXPECT_FALSE(MyGame::RingMode::canShowRingMode) << "the next level begins with the whole figure";
}

TEST_F(StyledModel, HasABareCopyForBeforeAndAfter) {
  Choose({"skintone_6", "dress_1", "hair_3", "lips_2", kBelt, kHijab});
  const CharacterModel& before = *model.CopyBare(nullptr);
  game.Frame();
  std::set<std::string> seen;
  // Collects the names of the visible layers and leaves out the pictures behind her. The set must
  // match exactly, so a forgotten garment shows up as well as a missing part of the body.
  for (SpriteRenderer* layer : before.GetObject()->GetAllInChildren<SpriteRenderer>())
    if (IsSeen(layer) && !layer->Get<BackPicture>()) seen.insert(layer->GetObject()->name);
  EXPECT_EQ(seen,
            (std::set<std::string>{"Body", "DefaultEyes", "DefaultHair", "DefaultLips", "DefaultShoe", "Feet",
                                   "LeftHand", "Shadow", "UndergarmentBottom", "UndergarmentTop"}));
  EXPECT_EQ(ItemOn(before.body), "skintone_6");
  // The copy must leave the original dressed and her belt mask working.
  EXPECT_TRUE(IsSeen(model.dress) && model.beltMask->IsActiveAndEnabled());
}

TEST_F(StyledModel, ChangesIntoAReadyMadeLook) {
  Choose({"dress_1", "shoes_2", kBrooch});
  // The look already names dress_2 while she still wears dress_1. A change judged by the look
  // alone would skip the dress, so this shows that it is really drawn.
  Record(*look, "dress_2");
  for (const char* item : {kVeil, kNecklace, "groom_2"}) Offer(item);
  const Qorv::AIStylist::AIStylist2DLookItem readyMade[] = {
      {kVeil, Accessory}, {kNecklace, Jewellery}, {"groom_2", Groom}, {"dress_2", Dress}};
  model.ActualAI2DLook(readyMade);
  Settle();
  EXPECT_EQ(ItemOn(model.acc_head) + ItemOn(model.jewl_neck) + ItemOn(model.groom) + ItemOn(model.dress),
            "accessory_1jewellery_1groom_2dress_2");
  // What the ready-made look does not contain is taken off, here the shoes and the brooch.
  EXPECT_FALSE(HasSprite(model.shoes) || HasSprite(model.acc_brooch));
  EXPECT_EQ(look->AccessoryToBeCleared, std::vector{1});
  // The groom of the new look also becomes the level's current one.
  EXPECT_EQ(RunState::CurrentGroom, 2);
}

TEST_F(StyledModel, FadesTintsAndBounces) {
  Choose({"dress_1", "hair_3"});
  bool faded = false;
  // The two times add up to 0.3 seconds, so the fade has ended when the test looks at 0.35.
  model.FadeOutfit(0, 0.2f, 0.1f, [&] { faded = true; });
  // She wears no separate top, so this call must not run its callback, which would fail the test.
  model.FadeOutfit(Top, 1, 0, 0, [] { ADD_FAILURE() << "a top fades only with the dress"; });
  game.Wait(0.35);
  EXPECT_TRUE(faded && !IsSeen(model.dress) && IsSeen(model.hair));
  model.TweenOutfit(Color{}, 0, true);
  game.Frame();
  EXPECT_TRUE(IsSeen(model.dress));

  const glm::vec3 rest = model.dress->GetObject()->LocalScale();
  model.AnimateCategoryItem(Dress);
  game.Wait(0.3);
  EXPECT_GT(model.dress->GetObject()->LocalScale().x, rest.x);
  game.Wait(0.5);
  // The comparison is exact: the bounce has to end on the very scale it began with, or repeated
  // bounces would slowly change her size.
  EXPECT_EQ(model.dress->GetObject()->LocalScale(), rest);
}
