/*
 * Defines small scenes and templates as XML text, loads them through Playtest and examines the
 * objects that come out. Header and Travel are components made known to the layouts by macros, so
 * that attributes can fill their fields and clicks can call their actions. Definitions have to be
 * in place before Load, which resolves names and logs mistakes with their line. Lengths in a
 * layout shrink by 1080 / 768 = 1.40625 on the way to the canvas, unless the canvas is given units
 * of its own.
 */
#include "engine/layout/layouts.h"

#include <fmt/core.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <glm/geometric.hpp>
#include <stdexcept>

#include "engine/core/text.h"
#include "engine/files/places.h"
#include "engine/layout/placement.h"
#include "engine/layout/shared_actions.h"
#include "engine/render/screen.h"
#include "engine/testing/playtest.h"
#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"

using namespace engine;

namespace {

// One entry of Header's list, filled from one <steps> element. An attribute that is left out keeps
// the default, as in the second entry of the test.
struct Step {
  std::string name;
  float seconds = 0;
  Ref<Object> shows;
};
DESCRIBE(Step, name, seconds, shows)

class Header : public Component {
 public:
  COMPONENT_TYPE(Header)
  Ref<Label> coins;
  // Named by a template instead of an @ reference, so loading makes a new object for it.
  Ref<Object> card;
  Length width = 0;
  Edges margins;
  std::vector<Step> steps;
  std::vector<Ref<Image>> stars;
  std::string opened;
  void Open(std::string what) { opened = what; }
  // The list of names is static and outlives scenes, so the order of creation can be read across
  // loads. An inactive object adds nothing until it is shown.
  void OnCreate() override { created += GetObject()->name + " "; }
  static inline std::string created;
};
// The first list holds the fields that attributes may fill, the second the actions that on-click
// may call.
COMPONENT(Header, (coins, card, width, margins, steps, stars), (Open))

DEFINE_ENUM(Town, Aachen, Bonn)
class Travel : public Component {
 public:
  COMPONENT_TYPE(Travel)
  void To(Town town) { reached = town; }
  // Static, so that a test can read it without finding the component on which the action ran.
  static inline Town reached = Town::Aachen;
};
COMPONENT(Travel, (), (To))
const bool isShared = SharedActions::Add("Travel", [](std::string_view town) {
  // Runs while a layout is read, before a click: the message becomes the end of the logged
  // mistake, as for Travel.To(Bon) below.
  if (!ValueOf<Town>(town)) throw std::invalid_argument(fmt::format("there is no town {}", town));
});

TEST(Placement, HoldsOnToTheParentAsItIsPinned) {
  const glm::vec2 drawn{1000, 2000}, larger{1100, 2400};
  struct Case {
    const char* pin;
    glm::vec2 corner, size;  // in the larger parent, from its upper left
  };
  // The parent grows by 100 and 400. Pinned right and bottom, the box moves by all of it, to 200
  // and 600; centred, by half, to 150 and 400; stretched, it keeps its corner and grows to 400 by
  // 800.
  for (auto [pin, corner, size] : {Case{"lt", {100, 200}, {300, 400}}, Case{"rb", {200, 600}, {300, 400}},
                                   Case{"cm", {150, 400}, {300, 400}}, Case{"ss", {100, 200}, {400, 800}}}) {
    auto placement = Pin({{100, 200}, {300, 400}}, pin, drawn);
    ASSERT_TRUE(placement) << pin;
    // Anchors are fractions of the parent and offsets are added to them, counted from the lower
    // left. The corner in the table is counted from the upper left, hence the turned y below.
    glm::vec2 low = placement->anchorMin * larger + placement->offsetMin;
    glm::vec2 high = placement->anchorMax * larger + placement->offsetMax;
    EXPECT_EQ(glm::vec2(low.x, larger.y - high.y), corner) << pin;
    EXPECT_EQ(high - low, size) << pin;
  }
  // This pin keeps the shape of the box as a ratio: 300 / 400 = 0.75.
  EXPECT_FLOAT_EQ(Pin({{0, 0}, {300, 400}}, "cg", drawn)->ratio, 0.75f);
  // The horizontal letter comes first, so "lt" is a pin and "tl" is not.
  EXPECT_FALSE(Pin({}, "tl", drawn));
}

TEST(Layouts, FillComponentsFromTheirAttributes) {
  Playtest game;
  Layouts::Define("scenes/Test", R"xml(<scene gap="45">
    <canvas name="Canvas">
      <box name="Header" at="0 0 1080 200">
        <Header coins="@Coins" card="cards/small" width="135" margins="{gap} {gap} 0 0" stars="@Star1, @Star2">
          <steps name="first" seconds="0.5" shows="@Star2"/>
          <steps name="second"/>
        </Header>
        <image name="Star1"/> <image name="Star2" color="#FF0000/50"/>
        <image name="Purse"><text name="Coins" text="{0} of 12"/></image>
      </box>
      <button name="Store" at="90 900 540 180" on-click="Header.Open(store)"/>
    </canvas>
  </scene>)xml");
  // Defined after the scene that uses it, which works because the name is looked up at loading.
  Layouts::Define("templates/cards/small", "<template><box name='Card'/></template>");
  game.Load("Test");
  EXPECT_EQ(game.Errors(), "");
  auto* header = game.Find("Header").Get<Header>();
  // Braces around a number are left for the code to fill, while {gap} was replaced by the scene's
  // value.
  EXPECT_EQ(header->coins->Text(), "{0} of 12");
  EXPECT_EQ(header->card->name, "Card");
  // 135 / 1.40625 = 96, and by the same measure the gap of 45 becomes 32.
  EXPECT_FLOAT_EQ(header->width, 96);
  EXPECT_EQ(header->margins, (Edges{32, 32, 0, 0}));
  ASSERT_EQ(header->steps.size(), 2u);
  EXPECT_FLOAT_EQ(header->steps[0].seconds, 0.5f);
  EXPECT_EQ(header->steps[0].shows, &game.Find("Star2"));
  EXPECT_EQ(header->stars.size(), 2u);
  // What follows the slash in the colour is its opacity in percent.
  EXPECT_FLOAT_EQ(game.Find("Star2").Get<Image>()->GetColor().a, 0.5f);
  EXPECT_NEAR(game.Find("Store").GetRect()->Size().x, 384, 0.01);
  game.Tap("Store");
  EXPECT_EQ(header->opened, "store");
}

TEST(Layouts, PlaceByAnchorsAsTheyWereDrawn) {
  Playtest game;
  Screen::SetSize(1080, 2400);
  Layouts::Define("scenes/Test", R"xml(<scene><canvas units="768">
    <box name="Fills" anchors="0 0 1 1"/>
    <box name="Strip" anchors="0 0 1 0" pivot="0 0" height="50" position="10 20"/>
    <box name="Corner" anchors="1 1" pivot="1 1" width="60" height="40" position="-5 -5"/>
  </canvas></scene>)xml");
  game.Load("Test");
  // The canvas has no name in the layout and is found as "Canvas".
  const Rect& canvas = *game.Find("Canvas").GetRect();
  struct Case {
    const char* name;
    glm::vec2 low, high;  // from the canvas's lower left
  };
  glm::vec2 whole = canvas.Size();
  // The strip is as wide as the canvas and shifted by 10, so it sticks out on the right; its
  // height runs from 20 to 20 + 50. The corner box ends 5 inside the upper right and begins a
  // further 60 and 40 before that.
  for (auto [name, low, high] : {Case{"Fills", {0, 0}, whole}, Case{"Strip", {10, 20}, {whole.x + 10, 70}},
                                 Case{"Corner", whole - glm::vec2(65, 45), whole - glm::vec2(5, 5)}}) {
    // The canvas's own coordinates need not start at its lower left, so that corner is subtracted
    // before comparing.
    Box box = game.Find(name).GetRect()->BoundsIn(canvas);
    EXPECT_NEAR(glm::distance(box.min - canvas.Area().min, low), 0, 0.01) << name;
    EXPECT_NEAR(glm::distance(box.max - canvas.Area().min, high), 0, 0.01) << name;
  }
}

TEST(Layouts, TemplatesTakeValuesAndChanges) {
  Playtest game;
  // The attributes of <template> are its values with their defaults. The empty icon makes the if
  // fail, so the Icon is left out unless a use supplies one.
  Layouts::Define("templates/plate", R"(<template text="nobody" icon="">
    <image name="Plate" at="0 0 300 100">
      <text name="Name" text="{text}" at="0 0 300 100" pin="ss"/>
      <image name="Icon" if="{icon}"/>
      <Header coins="@Name"/>
    </image>
  </template>)");
  // The first use replaces the root's place, changes a colour on the part called Name and adds a
  // child. The second keeps the default text but asks for the icon.
  Layouts::Define("scenes/Test", R"xml(<scene><canvas>
    <use template="plate" name="First" text="Anna" at="0 0 600 100" Name.color="#00FF00"><image name="Own"/></use>
    <use template="plate" name="Second" active="no" icon="yes"/>
  </canvas></scene>)xml");
  game.Load("Test");
  EXPECT_EQ(game.Errors(), "");
  EXPECT_EQ(game.TextOf("First"), "Anna");
  // The text is pinned to both sides, so it follows the plate from 300 to 600 before the scaling.
  EXPECT_NEAR(game.Find("First/Name").GetRect()->Size().x, 600 / 1.40625, 0.01);
  EXPECT_EQ(game.Find("First/Name").Get<Label>()->GetColor(), (Color{0, 1, 0}));
  EXPECT_FALSE(game.Find("First").Find("Icon"));
  EXPECT_TRUE(game.Find("First").Find("Own"));
  EXPECT_TRUE(game.Find("Second").Find("Icon"));
  // The second plate is inactive, so its Header has not been created.
  EXPECT_EQ(Header::created, "First ");

  // A copy made by code lives at once, and its references are its own.
  Object* made = Layouts::Make("plate", &game.Find("Canvas"));
  // Without a name of its own, the copy is called after the template's root.
  EXPECT_EQ(Header::created, "First Plate ");
  EXPECT_EQ(made->Get<Header>()->coins->GetObject(), made->Find("Name"));
  EXPECT_EQ(made->Get<Label>(), nullptr);
}

TEST(Layouts, SomeActionsAreThereForEveryFile) {
  Playtest game;
  Layouts::Define("scenes/Test", R"xml(<scene><canvas>
    <button name="Go" at="0 0 300 100" on-click="Travel.To(Bonn)"/>
  </canvas></scene>)xml");
  // No Travel stands in the scene. The second visit shows that the action outlasts the scene in
  // which it was first used.
  for (int visit = 0; visit < 2; ++visit) {
    game.Load("Test");
    // Set back, so that the tap of this visit has to bring the change.
    Travel::reached = Town::Aachen;
    game.Tap("Go");
    EXPECT_EQ(Travel::reached, Town::Bonn);
  }
  EXPECT_EQ(game.Errors(), "");
}

TEST(Layouts, ASceneThatIsReadAheadDoesNotBeginToLive) {
  Playtest game;
  Layouts::Define("scenes/Test", "<scene><canvas><box name=\"Top\"><Header/></box></canvas></scene>");
  // Other scenes may have left names in the shared list.
  Header::created.clear();
  Layouts::ReadAhead("Test");
  // A frame passes, so creation that was merely postponed would show here.
  game.Frame();
  EXPECT_EQ(Header::created, "");
  EXPECT_FALSE(Object::FindAny<Header>());
  game.Load("Test");
  EXPECT_EQ(Header::created, "Top ");
  EXPECT_EQ(game.Errors(), "");
}

TEST(Layouts, MistakesNameTheirLineAndTheNearestName) {
  Playtest game;
  Layouts::Define("scenes/Test", R"xml(<scene>
    <canvas>
      <imagge/>
      <image colour="#FFFFFF"
             sprite="kit/coim"/>
      <text name="Coins" align="Centre"/>
      <box><Headr/></box>
      <box>
        <Header coins="@Coin" width="wide"/>
        <button on-click="Header.Opn"/>
        <button on-click="Header.Open" at="1 2 3"/>
        <button on-click="Travel.To(Bon)"/>
      </box>
      <use template="kit/buton"/>
    </canvas>
  </scene>)xml");
  game.Load("Test");
  const char* expected[] = {":3: there is no element <imagge>; did you mean image?",
                            ":4: Image has no colour; did you mean color?",
                            ":5: sprite: There is no picture kit/coim; did you mean kit/coin?",
                            ":6: align: \"Centre\" is no",
                            ":7: there is no component Headr; did you mean Header?",
                            ":9: coins: there is no object Coin; did you mean Coins?",
                            ":9: width: \"wide\" is no length",
                            ":10: on-click: Header has no action Opn; did you mean Open?",
                            ":11: \"1 2 3\" is not 2 or 4 numbers",
                            ":12: on-click: there is no town Bon",
                            ":14: there is no template \"kit/buton\"; did you mean kit/button?"};
  for (const char* line : expected)
    EXPECT_TRUE(game.HasLogged(std::string("scenes/Test.xml") + line)) << line;
  // The number of lines has to match as well, so a mistake that is reported twice or a follow-up
  // error fails the test.
  EXPECT_EQ(std::ranges::count(game.Errors(), '\n'), std::ssize(expected)) << game.Errors();
}

TEST(Layouts, AllFilesAreRight) {
  Playtest game;
  std::vector<std::string> mistakes = Layouts::Check();
  // The wardrobe's pictures and the tunes are there only after the content was built; the kit always is.
  if (Places::Shipped("resources/AssetPackList.json").empty())
    std::erase_if(mistakes, [](const std::string& mistake) {
      auto has = [&](const char* part) { return mistake.find(part) != mistake.npos; };
      // A missing picture from the kit remains a mistake, even without the built content.
      return (has("There is no picture ") && !has(" kit/")) || has("There is no sound ");
    });
  EXPECT_EQ(Join(mistakes, "\n"), "");
}

}  // namespace
