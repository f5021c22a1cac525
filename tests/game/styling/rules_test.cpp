// The rules of the styling level that need no scene.
#include <gtest/gtest.h>

#include "engine/testing/playtest.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/character/rules/categories.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/styling/cycle/canvas_cycle.h"
#include "game/styling/finale/arrangement.h"
#include "game/styling/finale/belongings.h"
#include "game/styling/in_game_script.h"
#include "game/styling/submission/hand_over.h"
#include "tests/support/figure.h"

using enum MyGame::Category;
using Canvases = std::vector<MyGame::Category>;

namespace {

// The rules read static state, so mode, canvases and look are set before the cycle is made. The
// look is new at each call, and what an earlier test wore cannot count. Some tests call this only
// for that state and drop the cycle it returns.
CanvasCycle CycleOf(Canvases canvases) {
  CurrentLevel::mode = GameMode::SinglePlayer;
  Qorv::GameManager::ItemCategory = std::move(canvases);
  Qorv::GameManager::currentPlayerEvent = std::make_shared<EventInfo>();
  CanvasCycle cycle;
  cycle.CaptureFirstEligibleCanvas();
  return cycle;
}

// The player stands at x = -1 and each companion at height 0, so only the sign of x tells from
// which side somebody comes in.
BridalPartyLayout Layout(BridalPartyLayoutType type, std::vector<float> companions, std::string name = {}) {
  BridalPartyLayout layout{type, std::move(name), {{-1, 0}}};
  for (float x : companions) layout.CompanionTransforms.push_back({{x, 0}});
  return layout;
}

}  // namespace

TEST(CanvasCycle, OffersTheRestOfASectionThenTheOtherThenItsStart) {
  CanvasCycle cycle = CycleOf({Skintone, Dress, Hair, Shoes, Companion, Eyes, Bag, Filters});
  EXPECT_EQ(cycle.CycleAnchorCanvas(), Dress);
  // Dress, shoes and bag form one section, hair and eyes the other; skin tone, companion and
  // filters are never offered. After shoes come the rest of the section (bag), the other section
  // (hair, eyes), and last the start that was passed over (dress). After eyes nothing is left of
  // the section, so the other one leads and hair closes the list.
  EXPECT_EQ(cycle.CandidatesAfter(Shoes), (Canvases{Bag, Hair, Eyes, Dress}));
  EXPECT_EQ(cycle.CandidatesAfter(Eyes), (Canvases{Dress, Shoes, Bag, Hair}));
  cycle.RegisterNoneSelection(Bag, "bag_none");
  cycle.MarkCanvasUsedByPlayer(Hair);
  // A canvas drops out once it is used, whether by an item or by choosing none: bag and hair are
  // gone. From a canvas in neither section the list starts at the anchor.
  EXPECT_EQ(cycle.CandidatesAfter(AI2DStylist), (Canvases{Dress, Shoes, Eyes}));
}

TEST(CanvasCycle, ClosesOnItsAnchorTheFirstTimeAndAnywhereLater) {
  CanvasCycle cycle = CycleOf({Dress, Shoes});
  cycle.MarkCanvasUsedByPlayer(cycle.m_openCanvas = Dress);
  cycle.MarkCanvasUsedByPlayer(cycle.m_openCanvas = Shoes);
  // Both canvases are used, but shoes are open and the anchor is dress. The first cycle closes
  // only when the player is back at the anchor and completion is checked again.
  EXPECT_FALSE(cycle.AllCanvasesVisited());
  cycle.m_openCanvas = Dress;
  cycle.UpdateCycleCompletion();
  EXPECT_TRUE(cycle.AllCanvasesVisited());

  cycle.ClearCanvasUsedByPlayer(Shoes);
  // Taking back the flag alone does not make this a first cycle again. Filling the shoes now
  // closes it at once, although the anchor is not open.
  cycle.m_cycleCompleted = false;
  cycle.MarkCanvasUsedByPlayer(cycle.m_openCanvas = Shoes);
  EXPECT_TRUE(cycle.AllCanvasesVisited());
}

TEST(CanvasCycle, AReadyMadeLookClosesItUnlessThePlayerHasBegunHerOwn) {
  engine::Playtest game;
  engine::Object::Make("Stylist")->Add<Qorv::AIStylist::AIStylistManager>()->Choose("ailook1");
  RunState::hasUsedAILook = true;
  EXPECT_TRUE(CycleOf({Dress, Shoes}).AllCanvasesVisited());
  CanvasCycle begun = CycleOf({Dress, Shoes});
  // One canvas filled by the player's own hand is enough to keep the ready-made look from closing
  // the cycle.
  begun.MarkCanvasUsedByPlayer(Shoes);
  EXPECT_FALSE(begun.AllCanvasesVisited());
}

TEST(CanvasCycle, NoneUsesACanvasButDoesNotFillAMandatoryOne) {
  CanvasCycle cycle = CycleOf({Dress, Shoes, Bag});
  InGameScript::myEvent().SetCatValue(Dress, 12);
  cycle.RegisterNoneSelection(Shoes, "shoes_none");
  // What is filled is noted only when this is called, so it has to follow each change of the look
  // before the mandatory items are asked about. The bag is empty too but is not listed as missing,
  // since it is not mandatory.
  cycle.NoteMandatoryItems();
  EXPECT_TRUE(cycle.IsCategoryUsed(Shoes));
  EXPECT_FALSE(cycle.AllMandatoryItemApplied());
  EXPECT_EQ(cycle.MissingMandatoryItems(), Canvases{Shoes});
  InGameScript::myEvent().SetCatValue(Shoes, 1);
  cycle.NoteMandatoryItems();
  EXPECT_TRUE(cycle.AllMandatoryItemApplied());
}

TEST(HandOver, TellsTheLookByItsIds) {
  CycleOf({Dress, Shoes, Hair, Music});
  InGameScript::myEvent().SetCatValue(Dress, 12);
  InGameScript::myEvent().SetCatValue(Shoes, -1);
  InGameScript::myEvent().SetCatValue(Hair, 3);
  RunState::goWithoutMusic = true;
  // The two texts treat an empty canvas differently. Shoes at -1 are left out of the ids but
  // appear as shoes_0 in the other text. The ids are padded to three digits, so 12 becomes 012,
  // while going without music is told as 0 in both.
  EXPECT_EQ(InGameScript::GetOutFitIds(), "DRES_012,HAIR_003,MUSIC_0");
  EXPECT_EQ(InGameScript::GetOutFit(), "dress_12,shoes_0,hair_3,music_0");
}

TEST(HandOver, ADuelNeverShowsEqualStarsNorLessThanNothing) {
  // When both would show the same stars, the opponent loses ten points at a time until they
  // differ. 75 and 85 both round to 8 stars, as halves go to the even number; ten less gives 75
  // against 75, and ten more gives 65. The ten comes off before the cut at 100, so 104 becomes 94.
  // 3 against 3 stops at 0, not at -7, and 60.2 is rounded up to 61.
  const std::pair<DuelScores, DuelScores> cases[] = {
      {{70, 70}, {70, 60}}, {{72, 68}, {72, 58}},    {{50, 115}, {50, 100}}, {{104, 60.2f}, {100, 61}},
      {{75, 85}, {75, 65}}, {{100, 104}, {100, 94}}, {{3, 3}, {3, 0}},       {{40, 90}, {40, 90}}};
  for (auto [drawn, settled] : cases)
    EXPECT_EQ(HandOver::Settle(drawn), settled) << drawn.player << " against " << drawn.opponent;
}

TEST(HandOver, ALevelCountsOnceAndKeepsItsBestStars) {
  engine::Playtest game;
  CurrentLevel::mode = GameMode::SinglePlayer;
  Saved::LevelsPlayed = 4;
  EventInfo record;
  HandOver::CountPlayed(record, 8);
  // The same record again neither raises the count, which went from 4 to 5 with the first call,
  // nor lowers the 8 stars to 6.
  HandOver::CountPlayed(record, 6);
  EXPECT_EQ(Saved::LevelsPlayed, 5);
  EXPECT_EQ(Saved::CurrentPageNum, 2) << "the sixth level is on the second page";
  EXPECT_EQ(Saved::DefaultUnlockledLevelsPlayed, 1);
  EXPECT_EQ(record.score, 8);

  // Four calls leave two entries: the second "Dunes" is a duplicate, and "Modern" does not belong
  // to this list.
  for (const char* name : {"Dunes", "Dunes", "Pier"}) HandOver::CheckForAchievement("Prewedding", name);
  HandOver::CheckForAchievement("Modern", "Loft");
  EXPECT_EQ(Saved::PreweddingAchievemntList.size(), 2u);
}

TEST(HandOver, ADuelThatWasLostCanStillBeWonAndEachIsWonOnce) {
  engine::Playtest game;
  CurrentLevel::mode = GameMode::Multiplayer;
  EventInfo first, second;
  auto winsAfter = [](EventInfo& record, float score) {
    GameDatas::myCurrentScore = score;
    GameDatas::botScore = 50;
    HandOver::CountPlayed(record, 0);
    // The plus yields the number itself, so that the vector below is one of int and can be
    // compared with the expected one.
    return +Saved::TotalMultiplayerWin;
  };
  // A braced list is evaluated from left to right, so each entry is the total after that duel.
  // Against 50 the first record loses with 40, wins with 60 and adds nothing with 70; the second
  // then brings the total to 2.
  const std::vector wins{winsAfter(first, 40), winsAfter(first, 60), winsAfter(first, 70),
                         winsAfter(second, 40), winsAfter(second, 60)};
  EXPECT_EQ(wins, (std::vector{0, 1, 1, 1, 2}));
}

TEST(Finale, PeopleComeInFromTheirOwnSides) {
  engine::Playtest game;
  using enum BridalPartyLayoutType;
  using enum CharacterIntroAnimation;
  const std::vector layouts{Layout(BrideWithGroom, {2}), Layout(BrideWithTwoBridesmaids, {-2, 2}),
                            Layout(Custom, {-2, 2}, "dance")};

  // With no name given, the layout is chosen by who comes along: one groom gets the first. The
  // companion's place at x = 2 makes him slide in from the right.
  auto pair = Arrange(layouts, "brd_e", {"grm_c"}, "").value();
  EXPECT_EQ(pair.player.introAnimation, SlideFromLeft);
  EXPECT_EQ(pair.companions[0].introAnimation, SlideFromRight);
  EXPECT_EQ(pair.companions[0].to.Postition, glm::vec2(2, 0)) << "people have no places of their own";
  EXPECT_EQ(pair.Seconds(), 5);

  EXPECT_EQ(Arrange(layouts, "brd_a", {"bms_a", "bms_a"}, "")->companions[1].introAnimation, SlideFromRight);
  // The same people as above, but the name picks the custom layout, in which they pop in instead
  // of sliding.
  EXPECT_EQ(Arrange(layouts, "brd_a", {"bms_a", "bms_a"}, "dance")->companions[1].introAnimation, PopIn);
  EXPECT_EQ(game.Errors(), "");

  // No layout is an ordinary answer here and not an error: nobody fits this companion, no layout
  // has that name, and "dance" has two places for three people.
  EXPECT_FALSE(Arrange(layouts, "brd_a", {"mob_a"}, ""));
  EXPECT_FALSE(Arrange(layouts, "brd_a", {"grm_a"}, "unknown"));
  EXPECT_FALSE(Arrange(layouts, "brd_a", {"bms_a", "bms_a", "bms_a"}, "dance"));
}

TEST(Finale, WhatSheHasWithHerHidesNobody) {
  engine::Playtest game;
  constexpr const char *kLuggage = "prop_1", *kBalloons = "accessory_41", *kBouquet = "accessory_4";
  CharacterModel& model = DressedFigure("brd_a", {kLuggage, kBalloons, "wheelchair_1"});
  // Read before MakeRoom, which moves the luggage. Its sign tells on which side the luggage stood,
  // and the later checks expect either this place or its mirror image.
  const float place = model.prop->GetObject()->LocalPosition().x;
  EXPECT_EQ(MakeRoom(model, false), 0) << "in a group of three both sides are taken";
  EXPECT_EQ(model.prop->GetObject()->LocalPosition().x, place);
  EXPECT_LT(model.acc_lefthand->sortingOrder, kWingsOrder);
  // Now a side is free. The luggage goes to the mirrored place, and the result above 0 tells that
  // room was needed.
  EXPECT_GT(MakeRoom(model, true), 0);
  EXPECT_EQ(model.prop->GetObject()->LocalPosition().x, -place);
  EXPECT_LT(model.prop->sortingOrder, model.wheelchair->sortingOrder) << "which stands on that side";

  CharacterModel& owner = DressedFigure("brd_a", {kLuggage, "pet_5"});
  MakeRoom(owner, true);
  EXPECT_GT(owner.prop->GetObject()->LocalPosition().x, owner.pet->GetObject()->LocalPosition().x + 1)
      << "her dog sits beside it";

  CharacterModel& other = DressedFigure("brd_a", {kBouquet});
  // A bouquet needs no room and stays in front of her, unlike the balloons, which went behind the
  // wings.
  EXPECT_EQ(MakeRoom(other, true), 0);
  EXPECT_GT(other.acc_lefthand->sortingOrder, 0) << "flowers hide no face";
}
