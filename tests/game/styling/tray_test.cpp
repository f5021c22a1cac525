// The tray, played by touch in the levels that ship.
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/render/camera.h"
#include "engine/render/sprite_renderer.h"
#include "engine/ui/rect.h"
#include "game/character/character_model.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/styling/camera/camera_views.h"
#include "game/styling/in_game_script.h"
#include "game/styling/score/fashion_score.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "game/styling/tray/thumbnail_script.h"
#include "tests/support/reports.h"
#include "tests/support/styling.h"

using namespace engine;
using MyGame::Category;
using Ids = std::vector<std::string>;

namespace {

class Tray : public testing::Test {
 protected:
  // Runs after each test, so an error the game reports during play fails a test even when all its
  // own expectations hold.
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }
  // The tests read -1 as nothing worn, the state Clear leaves behind for shoes.
  static int Worn(Category category) { return InGameScript::myEvent().getDressIndex(category); }

  // The items of the cards that are shown, or of those that have the mark.
  static Ids Cards(bool onlyChosen = false) {
    Ids items;
    // The order in which the cards are found is kept, since some tests compare whole lists: equal
    // lists before and after a change of canvas mean that the tray kept its order as well as its
    // items.
    for (const ThumbnailScript* card : Object::FindAll<ThumbnailScript>())
      if (!onlyChosen || card->highLightSelection->IsActive()) items.push_back(card->itemId());
    return items;
  }
  void OpenAt(Category canvas) {
    styling::OpenLevel(game, styling::LevelWith(canvas));
    styling::OpenCanvas(game, canvas);
  }
  // Scrolls to a card first.
  void Tap(const std::string& card) {
    ThumbnailContentHolderHandler::Instance->scroll->Show(*game.Find(card).GetRect());
    // A frame passes between the scroll and the tap, so that the tap meets the card where the
    // scroll has put it.
    game.Frame();
    game.Tap(card);
    game.Wait(0.4);
  }
  // Looks the card up in the category the tray shows at the moment, so the canvas of the item has
  // to be open before the call.
  void TapItem(const std::string& item) {
    const ThumbnailContentHolderHandler& tray = *ThumbnailContentHolderHandler::Instance;
    Tap(tray.GetThumbnailScript(item, tray.Shown().category, true)->GetObject()->Path());
  }
  // One item of the tray for each place on the body.
  static std::map<std::string, std::string> BySlot(Category canvas) {
    // The first card of a place wins, because emplace leaves an entry that is already there. The
    // map is sorted by the name of the place, and tests that take its first or last entry get that
    // order, not the order of the tray.
    std::map<std::string, std::string> items;
    for (const std::string& item : Cards())
      items.emplace(GameDataManager::GetOutfitPlacement(canvas, item), item);
    return items;
  }

  // The framework makes a new fixture for each test, so no test plays on in the game of another.
  Playtest game;
};

}  // namespace

TEST_F(Tray, ACardIsWornAtTheTapAndClearTakesItOff) {
  OpenAt(Category::Shoes);
  const HeardReports reports;
  EXPECT_TRUE(std::ranges::all_of(Object::FindAll<ThumbnailScript>(), &ThumbnailScript::CheckThumbnailImage));
  const Ids cards = Cards();
  // This also guards the line before the last: a check of all cards would pass on an empty tray,
  // while a search for one must-have item fails there.
  EXPECT_TRUE(std::ranges::any_of(cards, [](const std::string& item) { return Level().IsMustHave(item); }));
  EXPECT_FALSE(game.IsShown("NoneThumbnail")) << "shoes are mandatory";
  EXPECT_FALSE(game.IsShown("Tray/Clear"));

  // Another card is worn first, so the checks below show a replacement: the second tap must leave
  // one item on the bride and one mark in the tray, not two.
  styling::TapCard(game, 2);
  const std::string shoes = styling::TapCard(game, 0);
  EXPECT_EQ(Level().m_playerCharacter->GetUsedItem(Category::Shoes), shoes);
  EXPECT_EQ(Cards(true), Ids{shoes});
  EXPECT_TRUE(game.IsShown("DressUpSparkles"));

  game.Tap("Tray/Clear");
  game.Wait(0.4);
  EXPECT_EQ(reports.Count("tap_clear", shoes), 1);
  EXPECT_EQ(Worn(Category::Shoes), -1);
  EXPECT_EQ(Level().m_playerCharacter->GetUsedItem(Category::Shoes), "");
  EXPECT_EQ(Cards(true), Ids{});
  // Shoes are mandatory, so once they are off the button that leads on has to go too, along with
  // the sparkles and Clear itself.
  for (const char* gone : {"Tray/Clear", "DressUpSparkles", "DoneButtons/Next"})
    EXPECT_FALSE(game.IsShown(gone)) << gone;
}

TEST_F(Tray, ATrayComesBackAsItWasLeftAndTheTapeRisesWithTheSecondCanvas) {
  OpenAt(Category::Shoes);
  styling::OpenCanvas(game, Category::Bag);
  const Ids order = Cards();
  const std::string bag = styling::TapCard(game);
  // Held by a Ref and not by a plain pointer, so that the check at the end can tell a card that
  // was destroyed from one that was merely hidden.
  const Ref<ThumbnailScript> card = Object::FindAll<ThumbnailScript>().front();
  const Slider& tape = *FashionScoreUIController::instance->bar;
  // One dressed canvas leaves the tape at 0. The shoes chosen further down are the second, and it
  // is that choice that must raise it.
  EXPECT_EQ(tape.Value(), 0);

  styling::OpenCanvas(game, Category::Shoes);
  // The values are compared exactly, so the camera must have arrived by the time OpenCanvas
  // returns. The expected view is that of brd_a, which has to suit the model of the chosen level.
  EXPECT_EQ(Level().canvasCamera->fieldOfView,
            CameraViews::Loaded().Get(MyGame::CharacterPose::brd_a, Category::Shoes).fieldOfView);
  styling::TapCard(game);
  EXPECT_GT(tape.Value(), 0);

  styling::OpenCanvas(game, Category::Bag);
  EXPECT_EQ(Cards(), order);
  EXPECT_EQ(Cards(true), Ids{bag});
  EXPECT_TRUE(card && card->IsActiveAndEnabled()) << "it was kept, not built again";
  EXPECT_TRUE(game.IsShown("Tray/Clear"));
}

TEST_F(Tray, ASwipeScrollsAndPutsNothingOn) {
  OpenAt(Category::Music);
  const Rect& cards = *ThumbnailContentHolderHandler::Instance->m_parentThumbPanel;
  const float start = cards.AnchoredPosition().x;
  // The finger moves 400 to the left. The cards need to follow by more than 50 only, which leaves
  // room for a scroll that does not keep pace with the finger.
  game.DragAt({900, 400}, {500, 400});
  game.Wait(1);
  EXPECT_LT(cards.AnchoredPosition().x, start - 50);
  // Music stands at 0 without any tap, so 0 and not -1 is what an untouched choice looks like
  // here.
  EXPECT_EQ(Worn(Category::Music), 0);
}

TEST_F(Tray, ClearTakesOffOneJewelAtATimeAndNoneAllOfThem) {
  std::map<std::string, std::string> jewels;
  // Tries levels 0 to 9. The map is filled anew for each level, so both jewels come from the same
  // tray, and the loop ends with that level and its jewellery canvas open, which all the steps
  // below rely on. A tray with one neck_ place, a hand and one other place counts as one jewel
  // after the removal, and the search goes on.
  for (int level = 0; jewels.size() < 2; ++level) {
    ASSERT_LT(level, 10) << "no early level offers two jewels that go together";
    styling::OpenLevel(game, level);
    if (!std::ranges::count(InGameScript::ItemCategory(), Category::Jewellery)) continue;
    styling::OpenCanvas(game, Category::Jewellery);
    jewels = BySlot(Category::Jewellery);
    // Sets and pairs of bracelets take the place of other jewels.
    std::erase_if(
        jewels, [](const auto& jewel) { return jewel.first.starts_with("neck_") || jewel.first == "hand"; });
  }

  // A reference, so every later look at it sees what the taps have changed since.
  const EventInfo& look = InGameScript::myEvent();
  const Camera& camera = *Level().canvasCamera;
  for (const auto& [slot, item] : jewels) {
    TapItem(item);
    const float y =
        GameDataManager::GetOutfitInfo(Category::Jewellery, item)->GetCoordinates("brd_a")->cordinate.y;
    // Screen heights grow upwards, so a greater value is further above the tray. The jewel's own
    // height is used with x and z at 0, since only the height is compared.
    EXPECT_GT(camera.WorldToScreen({0, y, 0}).y, 588) << slot << " is behind the tray";
  }
  const std::size_t worn = look.JewelleryToBeCleared.size();
  // Stops the test if one jewel pushed out another, because the counts below are all taken from
  // this number.
  ASSERT_EQ(worn, jewels.size());
  EXPECT_EQ(Cards(true).size(), worn) << "all that she wears is marked";

  // Read before Clear is tapped, since this is the item that Clear must take off. With two jewels
  // worn, one stays in the list and keeps its mark, so the category still counts as used and Clear
  // stays in sight.
  const std::string last = look.GetOutfitID(Category::Jewellery);
  game.Tap("Tray/Clear");
  EXPECT_EQ(look.JewelleryToBeCleared.size(), worn - 1);
  EXPECT_EQ(Cards(true).size(), worn - 1) << "those that are left keep their marks";
  EXPECT_FALSE(std::ranges::count(Cards(true), last));
  EXPECT_TRUE(Level().IsCategoryUsed(Category::Jewellery));
  EXPECT_TRUE(game.IsShown("Tray/Clear"));

  // The jewel of the last place goes on again, so that None has more than one to take off, where
  // Clear took a single one.
  TapItem(jewels.rbegin()->second);
  Tap("NoneThumbnail");
  EXPECT_TRUE(look.JewelleryToBeCleared.empty());
  EXPECT_NE(Level().currentCategory, Category::Jewellery) << "none leads on by itself";
  styling::OpenCanvas(game, Category::Jewellery);
  EXPECT_TRUE(game.IsShown("NoneThumbnail/Chosen"));

  // A jewel and None exclude each other: wearing one has to withdraw both the stored choice and
  // the mark on the None card.
  TapItem(jewels.begin()->second);
  EXPECT_FALSE(Level().IsNoneChoice(Category::Jewellery));
  EXPECT_FALSE(game.IsShown("NoneThumbnail/Chosen"));
}

TEST_F(Tray, WhatAPlusSizeBrideHoldsIsSeenAboveTheClearButton) {
  styling::Arrive(game);
  const auto& levels = GameDataManager::EventsContest(GameMode::SinglePlayer);
  std::string held;
  for (int position = 0; held.empty(); ++position) {
    ASSERT_LT(position, 78) << "no plus-size bride can hold anything";
    // OpenLevel wants the position in the order of levels, while the tables are asked by id. The
    // model and the canvases are looked up first, so a level that cannot serve is passed over
    // without being opened.
    const int id = GameDataManager::GetLevelOrder(GameMode::SinglePlayer, position);
    if (levels.ModelId(id) != "brdxl_a" || !std::ranges::count(levels.Category(id), Category::Accessory))
      continue;
    styling::OpenLevel(game, position);
    styling::OpenCanvas(game, Category::Accessory);
    // Indexing the map gives an empty string when no item goes into the left hand, and an empty
    // string keeps the search going.
    held = BySlot(Category::Accessory)["left_hand"];
  }
  TapItem(held);
  game.Wait(1);
  const SpriteRenderer& item = *Level().m_playerCharacter->GetRendererForCategory(Category::Accessory, held);
  // The corner lies in the sprite's own space. The fourth component is 1 so that the matrix also
  // moves it to its place, and the camera then turns it into a screen height to compare with the
  // button's corner.
  const glm::vec3 foot =
      item.GetObject()->WorldMatrix() * glm::vec4(SpriteCorners(*item.sprite).place[0], 0, 1);
  EXPECT_GT(Camera::Main()->WorldToScreen(foot).y, game.Find("Tray/Clear").GetRect()->WorldCorners()[1].y);
}

TEST_F(Tray, TheClosetIsEmptyUntilSomethingWasBoughtAndThenIsExplainedOnce) {
  OpenAt(Category::Dress);
  const Ids items = Cards();
  game.Tap("ClosetTab");
  game.Wait(0.3);
  EXPECT_TRUE(game.IsShown("NothingHere"));
  EXPECT_EQ(Cards(), Ids{});

  // No card is locked, so the item is offered as one would offer it.
  game.Tap("ItemsTab");
  // GetItemCost returns a pointer, which serves as the test: the first dress with a price is
  // taken. The level has to offer at least one such dress.
  const std::string item = *std::ranges::find_if(items, Qorv::GameManager::GetItemCost);
  const LockedItemCategory& price = *Qorv::GameManager::GetItemCost(item);
  const Table& row = *QorvPlayerState::GetTable(Category::Dress, item);
  Level().takeActionFromThumbnail(row, {}, true);
  game.Wait(0.3);
  EXPECT_FALSE(game.IsShown("DoneButtons/Next")) << "it is only tried on";
  const HeardReports reports;
  game.Tap("TakeOff");
  EXPECT_EQ(Worn(Category::Dress), -1);
  EXPECT_EQ(reports.Count("assets", item), 1);

  // Read after the first trial is over, so the difference measures the purchase alone.
  const int balance = QorvPlayerState::GetCurrencyBalance(price.currencyType);
  Level().takeActionFromThumbnail(row, {}, true);
  game.Wait(0.3);
  game.Tap("Get");
  EXPECT_EQ(QorvPlayerState::GetCurrencyBalance(price.currencyType), balance - price.currencyValue);
  // Adding both totals makes the check independent of the currency: for a price of 300 coins it
  // reads 300 + 0, for 300 diamonds 0 + 300.
  EXPECT_EQ(Saved::TotalCoinSpent + Saved::TotalDiamondSpent, price.currencyValue);
  EXPECT_EQ(Saved::ItemUnlockCounter, 1);
  EXPECT_TRUE(game.IsShown("DoneButtons/Next"));

  // The bought dress is still worn, so its card is marked on both visits, while the tip may show
  // on the first alone. The tips are dismissed before the other tab is tapped.
  for (bool isFirst : {true, false}) {
    game.Tap("ClosetTab");
    game.Wait(0.3);
    EXPECT_EQ(Cards(true), Ids{item});
    EXPECT_EQ(game.IsShown("ClosetTip"), isFirst);
    styling::DismissTips(game);
    game.Tap("ItemsTab");
  }
}

TEST_F(Tray, WithoutNoneCardsSomeThemesTakeTheirLastItemForNone) {
  styling::Arrive(game);
  // Set after the arrival and before the level opens, so that its trays are built under this
  // setting.
  Tunables::NoneInTraysEnabled = 0;
  styling::OpenLevel(game, 0);
  styling::DismissTips(game);
  Level().eventCategory = "Shesaidyes";  // no level has that theme
  styling::OpenCanvas(game, Category::Hair);
  EXPECT_FALSE(game.IsShown("NoneThumbnail"));
  const Ids hair = Cards();
  // The last hairdo stands in for the None card here: it sets the none choice and leads on to
  // another canvas, as None does. The list was taken earlier because this tray closes with the
  // tap.
  TapItem(hair.back());
  EXPECT_TRUE(Level().IsNoneChoice(Category::Hair));
  EXPECT_NE(Level().currentCategory, Category::Hair);
  styling::DismissTips(game);

  styling::OpenCanvas(game, Category::Hair);
  TapItem(hair.front());
  EXPECT_FALSE(Level().IsNoneChoice(Category::Hair));
}

TEST_F(Tray, AgainstTheClockThereAreNoHintsNoClosetAndNoNone) {
  styling::OpenLevel(game, styling::LevelOf(MyGame::LevelType::RudeDiza));
  game.WaitFor([&] { return game.IsShown("StartToast"); });
  game.Tap("StartToast");
  const Ids dresses = Cards();
  // Leaves the dresses and returns, since a tray that was mixed at every opening would show
  // another order.
  styling::OpenCanvas(game, Category::Shoes);
  styling::OpenCanvas(game, Category::Dress);
  EXPECT_EQ(Cards(), dresses) << "they are mixed once";
  styling::OpenCanvas(game, Category::Shoes);
  for (const char* hint : {"Tags/Perfect", "Tags/Hot", "ClosetTab", "NoneThumbnail"})
    EXPECT_FALSE(game.IsShown(hint)) << hint;
}

TEST_F(Tray, AHijabIsExplainedOnceInARunAndThreeTimesInAll) {
  OpenAt(Category::Jewellery);
  Level().IsHijabApplied = true;
  // The jewellery alert starts with its three showings used up, so it must stay silent. Hair
  // starts fresh and is opened twice, yet its count may reach 1 only.
  Saved::HijabJewelAlertCount = 3;
  for (Category canvas : {Category::Hair, Category::Jewellery, Category::Hair})
    styling::OpenCanvas(game, canvas);
  EXPECT_EQ(Saved::HijabHairAlertCount, 1);
  EXPECT_TRUE(game.HasLogged("activatePanel: HijabAlertHair"));
  EXPECT_FALSE(game.HasLogged("activatePanel: HijabAlertJewellery"));
}

TEST_F(Tray, TheShoesAreSeenAfterTheRing) {
  OpenAt(Category::Ring);
  // The ring canvas comes between the dress and the shoes, so the last step also has to deal with
  // whatever the ring left behind.
  for (Category canvas : {Category::Dress, Category::Ring, Category::Shoes}) {
    styling::OpenCanvas(game, canvas);
    styling::TapCard(game);
  }
  game.Wait(1);
  const SpriteRenderer& dress = *Level().m_playerCharacter->GetRendererForCategory(Category::Dress);
  // Two ways of hiding are accepted, a renderer switched off or one that is fully transparent. The
  // second before it gives a fade time to end.
  EXPECT_TRUE(!dress.IsActiveAndEnabled() || dress.color.a == 0);
}

TEST_F(Tray, ATileOfTheScoreCardLeadsBackToItsCanvas) {
  OpenAt(Category::Jewellery);
  const Rect& cards = *ThumbnailContentHolderHandler::Instance->m_parentThumbPanel;
  const float place = cards.AnchoredPosition().y;
  styling::DressEveryCanvas(game);
  styling::OpenCanvas(game, Category::Jewellery);
  // One canvas is emptied again after all were dressed, so that the score card has a missing tile,
  // which must then come first.
  game.Tap("Tray/Clear");
  Saved::ShowScoreInScoreCard = 1;
  styling::OpenPreview(game);
  EXPECT_EQ(game.Find("Sheet/Tiles").Children().front()->name, "JewelleryScore");
  EXPECT_TRUE(game.IsShown("JewelleryScore/Missing"));
  EXPECT_EQ(game.TextOf("DressScore/Score"), "10/10") << "what she has asked for brings more points";

  game.Tap("ShoesScore");
  game.Wait(0.4);
  EXPECT_FALSE(game.IsShown("Preview"));
  // The tile must open the shoes with the worn pair still marked, and the play must go on as if
  // the canvas had been chosen by hand.
  EXPECT_EQ(Cards(true), Ids{InGameScript::myEvent().GetOutfitID(Category::Shoes)});
  EXPECT_TRUE(Level().IsGamePlayActive());
  EXPECT_EQ(cards.AnchoredPosition().y, place) << "their tags would reach into the tabs";
  styling::OpenPreview(game);
  EXPECT_TRUE(game.IsShown("Preview"));
}

TEST(CameraViews, ACanvasIsFramedByWhatItDresses) {
  using enum Category;
  Playtest game;
  GameDataManager::Init();
  CurrentLevel::mode = GameMode::SinglePlayer;
  using MyGame::LevelType;
  // Each case holds the type of level, the canvas and the view that must frame it. The dress shows
  // the range: in a makeup level it is framed as a face. LevelType keeps its prefix because both
  // enums have a None.
  const std::tuple<MyGame::LevelType, Category, Category> cases[] = {
      {LevelType::None, Jewellery, Face}, {LevelType::None, Accessory, Jewellery},
      {LevelType::None, Skintone, Face},  {LevelType::None, Groom, Dress},
      {LevelType::Makeup, BG, Hair},      {LevelType::Makeup, Dress, Face},
      {LevelType::Makeup, None, Dress},   {LevelType::RudeDiza, Rudedizaface, Hair},
      {LevelType::RudeDiza, Shoes, Dress}};
  for (const auto& [type, canvas, view] : cases) {
    // ViewOf is given the canvas alone and learns the type of level from CurrentLevel, so the id
    // is set here without opening a level.
    CurrentLevel::id = GameDataManager::GetLevelOrder(GameMode::SinglePlayer, styling::LevelOf(type));
    EXPECT_EQ(CameraViews::ViewOf(canvas), view) << NameOf(type) << ", " << NameOf(canvas);
  }
}

TEST(CameraViews, WhatAModelLacksComesFromTheFirstBride) {
  using enum MyGame::CharacterPose;
  const CameraViews views{{{brd_a, {{Category::Dress, {}, 70}, {Category::Face, {1, 2, 3}, 30}}},
                           {grm_a, {{Category::Dress, {}, 72}}}}};
  // The groom has no view of the face and gets the bride's, 30. For shoes neither has one, so he
  // falls back to his own dress view, 72 and not her 70.
  EXPECT_EQ(views.Get(grm_a, Category::Face).fieldOfView, 30);
  EXPECT_EQ(views.Get(grm_a, Category::Shoes).fieldOfView, 72) << "a missing view shows the whole figure";
  // This model has no views at all. The 1 and 3 come from the first bride's face view, while the
  // height is 20 instead of 2 and the field of view 26 instead of 30.
  EXPECT_EQ(views.GetCompareScreenModelPose(mob_a), glm::vec3(1, 20, 3));
  EXPECT_EQ(views.GetCompareScreenModelFOV(mob_a), 26);
}
