// The outfit tool, used by touch.
#include <gtest/gtest.h>

#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "engine/testing/playtest.h"
#include "game/developer/outfit_tool/main_ui_handler.h"
#include "game/developer/outfit_tool/tools_manager.h"

using namespace engine;
using namespace Qorv::ModelTools;

namespace {

// Opens the tool's scene for each test. The helpers work by touch like a user, so an element in a
// list has to be scrolled into view before it can be tapped.
struct OutfitTool : testing::Test {
  Playtest game{"OutfitTool"};

  // The frame at the start gives newly opened lists their layout, and the wait lets the scrolling
  // settle, because the tap goes to the position that the element has at that moment. The element
  // must lie within a ScrollView.
  void ScrollToAndTap(Object& element) {
    game.Frame();
    element.GetInParents<ScrollView>()->Show(*element.GetRect());
    game.Wait(0.2);
    game.TapAt(element.WorldPosition());
    game.Frame();
  }
  void Choose(const std::string& list, const std::string& name) {
    game.Tap(list);
    // Compares the whole text, so "bms_a" does not match a longer name. The label's parent is
    // tapped, as that is the entry itself.
    for (Label* word : game.Find(list + "/Names").GetAllInChildren<Label>(false))
      if (word->Text() == name) return ScrollToAndTap(*word->GetObject()->Parent());
    FAIL() << name;
  }
  void Load(const std::string& theme, const std::string& model) {
    Choose("Theme", theme);
    Choose("Model", model);
    game.Tap("Load");
    game.Wait(0.5);
  }
  void Wear(const std::string& canvas, const std::string& item) {
    ScrollToAndTap(game.Find("Canvases/" + canvas));
    ScrollToAndTap(game.Find("Cards/" + item));
  }
  // The value() call throws if the tool has not written the file, so a missing export fails the
  // test at once.
  static OutfitDatas Exported(const std::string& word) {
    return FromJson<OutfitDatas>(Files::ReadText(Places::Persistent() + "/Outfit/" + word + ".txt").value());
  }
};

TEST_F(OutfitTool, ExportsItsCorrectionsAndAllElseUnchanged) {
  // With neither theme nor model chosen, Load cannot be tapped.
  EXPECT_THROW(game.Tap("Load"), PlayerError);
  Load("Modern", "bms_a");
  Wear("Dress", "dress_1");
  // This copy of the shipped data gets the same corrections by hand as the taps make in the tool,
  // and serves as the expected export.
  OutfitDatas dresses = *Resources::Get<OutfitDatas>("Outfit/dress");
  OutfitInfo& dress = *dresses.GetOutfitInfo("dress_1");
  game.Tap("Before");
  // The increment raises the layer in the expected data as well as in the text, matching the one
  // tap on Before.
  EXPECT_EQ(game.TextOf("Layering/Values"), "Layer: " + std::to_string(++dress.layer));

  game.Tap("Switch");
  game.Tap("Right");
  game.Tap("Larger");
  game.Tap("Placing/Save");
  game.Tap("Up");  // is not saved
  const ItemCoordinate was = dress.GetCoordinates("bms_a")->cordinate;
  // Right adds 0.001 to x and Larger adds 0.001 to z. The tap on Up came after Save, so y must
  // keep its old value in the export.
  dress.AddorUpdateCordinates("bms_a", {Rounded(was.x + 0.001f), was.y, Rounded(was.z + 0.001f)});
  game.Tap("SaveAll");

  EXPECT_EQ(ToJson(Exported("dress")), ToJson(dresses));
  EXPECT_EQ(ToJson(Exported("swim")), ToJson(*Resources::Get<OutfitDatas>("Outfit/swim")));
  // All lists are exported, not just the changed one, and swim stands for those that must come out
  // as they went in.
  EXPECT_EQ(Files::List(Places::Persistent() + "/Outfit").size(), 52u);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(OutfitTool, AnItemTakesThePlaceOfTheFiguresOwnAndGivesItBack) {
  Load("Modern", "brd_a");
  Wear("Hair", "hair_1");
  // The figure's own hair is hidden while the item is worn, or both would show. Removing the item
  // has to bring it back.
  EXPECT_FALSE(game.Find("brd_a/OwnHair").IsActive());
  game.Tap("Layering/Remove");
  EXPECT_TRUE(game.Find("brd_a/OwnHair").IsActive());
  EXPECT_FALSE(game.IsShown("hair_1/Worn"));
  // Nothing is selected after the removal, so this tap must have no effect, and the values stay
  // empty.
  game.Tap("Before");
  EXPECT_EQ(game.TextOf("Layering/Values"), "");
  game.Tap("Cards/hair_1");
  EXPECT_EQ(game.TextOf("Layering/Item"), "hair_1");
}

TEST_F(OutfitTool, ARingIsEditedOnTheFigureAndOnTheLargeHand) {
  Load("Modern", "brd_a");
  Wear("BG", "bg_1");
  Wear("Ring", "ring_1");
  // A ring has two entries with places of their own: ring_1_fullmodel on the figure and ring_1 on
  // the large hand. RingView switches which of them is edited.
  EXPECT_EQ(game.TextOf("Layering/Item"), "ring_1_fullmodel");
  // A reference, so the checks below see the sprite that is set at that time and not the one from
  // here.
  const auto& background = MainUIHandler::Instance->m_backgroundImage->sprite;
  game.Tap("RingView");
  EXPECT_EQ(game.TextOf("Layering/Item"), "ring_1");
  EXPECT_EQ(background->name, "ring_closeup_bg");
  // Choosing another canvas has to end the close-up: the chosen background returns, the body shows
  // again and the RingView button goes.
  ScrollToAndTap(game.Find("Canvases/Dress"));
  EXPECT_EQ(background->name, "bg_1");
  EXPECT_TRUE(game.Find("brd_a/Body").Get<SpriteRenderer>()->IsEnabled());
  EXPECT_FALSE(game.IsShown("RingView"));
}

TEST_F(OutfitTool, TheDefaultInnerwearKeepsItsNewPlace) {
  Load("Modern", "brd_a");
  game.Tap("Switch");
  game.Tap("InnerTop");
  const std::string before = game.TextOf("Placing/Values");
  game.Tap("Right");
  const std::string moved = game.TextOf("Placing/Values");
  EXPECT_NE(moved, before);
  game.Tap("SaveAll");
  // Loading another model in between makes sure that the place read at the end comes from what was
  // saved, and not from the figure that was moved.
  for (const char* model : {"bms_a", "brd_a"}) {
    game.Tap("Open");
    Load("Modern", model);
  }
  game.Tap("InnerTop");
  EXPECT_EQ(game.TextOf("Placing/Values"), moved);
}

TEST_F(OutfitTool, DressesTheModelOfTheDesignMode) {
  Load("Modern", "bms_d");
  Wear("MYDDress", "myddress_1");
  EXPECT_TRUE(game.IsShown("bms_d/Body"));
  EXPECT_EQ(game.TextOf("Layering/Item"), "myddress_1");
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(OutfitTool, AModelWithoutAFigureIsRefused) {
  Load("Modern", "brd_b");
  EXPECT_EQ(game.TextOf("Notice"), "There is no figure of brd_b");
  // With no figure loaded these buttons must do nothing. The exact text below has the one error
  // from Load, so none of the taps may add another.
  for (const char* button : {"Reset", "Camera", "InnerTop", "Before"}) game.Tap(button);
  EXPECT_EQ(game.Errors(), "The outfit tool has no figure of the model brd_b\n");
}

// A path names theme, model, category and item. Vintage bms_c has only swim of its own, and the
// rest is borrowed: skintone from Modern bms_c, hair from Modern bms_a, eyes from Vintage bms_a
// and the background from Vintage brd_a. The dress of Modern bms_a is not borrowed.
TEST(ToolsContent, AModelBorrowsFromItsFamily) {
  ToolsContent content;
  for (const char* path :
       {"/Vintage/bms_c/swim/swim_1", "/Modern/bms_c/skintone/skintone_14",
        "/Modern/bms_c/skintone/skintone_18", "/Modern/bms_a/hair/hair_1", "/Modern/bms_a/dress/dress_1",
        "/Vintage/bms_a/eyes/eyes_1", "/Vintage/brd_a/bg/bg_1"})
    content.AddItems(path);
  const auto details = content.WithBorrowed(SubCategory::Vintage, CharacterPose::bms_c);
  std::vector<Category> categories;
  for (const CategoryDetails& detail : details) categories.push_back(detail.category);
  using enum Category;
  EXPECT_EQ(categories, (std::vector{Beach, Skintone, Hair, Eyes, BG}));
  // Of the two skintones 18 is the default, although 14 was added first.
  EXPECT_EQ(GetDefaultSkintone(details), "skintone_18");
}

}  // namespace
