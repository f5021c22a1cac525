/*
 * Plays small scenes written as markup inside each test, using taps, drags and keys as a player
 * would, then compares what the controls show and report. Each test starts from `Shown`, which
 * wraps the markup in a canvas, loads it and expects no errors, so a misspelt attribute can fail
 * at once. Controls are then found by name, and the markup joins them to their parts with names
 * that start with @. Where a control needs time to settle, the test lets frames pass before it
 * looks.
 */
#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/testing/playtest.h"
#include "engine/ui/canvas.h"
#include "engine/ui/drop_down.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/keyboard.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text_field.h"

using namespace engine;

namespace {

// A game that shows what a test writes down.
struct Shown : Playtest {
  explicit Shown(const char* canvas) {
    Layouts::Define("scenes/Test", std::string("<scene><canvas>") + canvas + "</canvas></scene>");
    Load("Test");
    EXPECT_EQ(Errors(), "");
  }
};

// The image keeps two answers apart: `GetSprite` is what the game set, `ShownSprite` is what
// stands on the screen. The disabled sprite may change the second but not the first.
TEST(Controls, ADisabledButtonKeepsWhatTheGameSetsMeanwhile) {
  auto texture = Texture::Make(Pixels::Blank(1, 1), "blank");
  auto plain = Sprite::Whole(*texture, "plain"), off = Sprite::Whole(*texture, "off"),
       fresh = Sprite::Whole(*texture, "fresh");
  Shown game(R"(<group name="Panel"><button name="Buy"/></group>)");
  auto* button = game.Find("Buy").Get<Button>();
  Image* image = button->GetImage();
  image->SetSprite(plain.get());
  button->SetDisabledSprite(off.get());
  game.Find("Panel").Get<FadeGroup>()->SetInteractable(false);
  EXPECT_FALSE(button->IsUsable());
  EXPECT_EQ(image->ShownSprite(), off.get());
  image->SetSprite(fresh.get());
  // Copied while disabled, the button must hand on the game's sprite. If the disabled one were
  // written over it, the copy would keep "off" for good.
  EXPECT_EQ(Object::Copy(&game.Find("Buy"))->Get<Image>()->GetSprite(), fresh.get());
  game.Find("Panel").Get<FadeGroup>()->SetInteractable(true);
  EXPECT_EQ(image->ShownSprite(), fresh.get());
}

TEST(Controls, TextFieldsTakeWhatTheirFilterLetsThrough) {
  Shown game(R"(
    <input name="Field" label="@Text" hint="@Hint" most-letters="6" at="100 100 400 100">
      <text name="Text"/><text name="Hint" text="Your name"/>
    </input>
    <button name="Else" at="100 400 100 100"/>
  )");
  auto* field = game.Find("Field").Get<TextField>();
  std::string ended;
  field->ended.Add([&](const std::string& text) { ended = text; });
  Keyboard::Type("nobody listens");
  EXPECT_TRUE(game.Find("Hint").IsActive());
  game.Tap("Field");
  field->filter = [](char32_t letter) { return letter != ' '; };
  // Traced: the broken byte \xff goes, the filter takes the blank, the line break goes too, and
  // the limit of six letters cuts "asz". Letters are counted, not bytes: "ZoëŁuk" is six letters
  // in eight bytes.
  Keyboard::Type("Zoë\xff Ł\nukasz");
  EXPECT_EQ(field->Text(), "ZoëŁuk");
  // Three presses take k, u and Ł. The last is two bytes long and must go in one press.
  Keyboard::Press(Key::Backspace);
  Keyboard::Press(Key::Backspace);
  Keyboard::Press(Key::Backspace);
  EXPECT_EQ(game.TextOf("Text"), "Zoë");
  EXPECT_FALSE(game.Find("Hint").IsActive());
  game.Tap("Else");
  EXPECT_EQ(ended, "Zoë");
  EXPECT_FALSE(Keyboard::IsWanted());
}

TEST(Controls, TheCaretStandsWhereTheNextLetterComes) {
  Shown game(R"(
    <input name="Field" label="@Words" caret="@Caret" at="100 100 600 300">
      <text name="Words" size="40" wrap="Yes" place="Top" at="80 20 400 260"/>
      <image name="Caret" at="80 24 4 44"/>
    </input>
  )");
  const Label& words = *game.Find("Words").Get<Label>();
  const Rect& caret = *game.Find("Caret").GetRect();
  game.Tap("Field");
  struct Case {
    const char* what;
    const char* typed;
    float x;  // from the left end of the words' element
    int line;
  };
  const float width = words.GetRect().Size().x;
  auto widthOf = [&](const char* text) {
    // Measures on a copy, so that the label under test keeps its text and its lines.
    Label& measure = *Object::Copy(words.GetObject(), nullptr)->Get<Label>();
    measure.SetText(text);
    return measure.PreferredWidth();
  };
  // The second text wraps before "evening", so the caret's distance counts from the start of that
  // line, not of the text. Arabic ends at its left, hence the label's width less the text's.
  const Case cases[] = {
      {"nothing yet", "", 0, 0},
      {"behind the text", "HELLO", widthOf("HELLO"), 0},
      {"in the last line", "HELLO and good evening to", widthOf("evening to"), 1},
      {"left of what is read from the right", "مرحبا", width - widthOf("مرحبا"), 0},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.what);
    game.Find("Field").Get<TextField>()->SetText(one.typed);
    const glm::vec2 place = caret.BoundsIn(words.GetRect()).Center();
    const Box area = words.GetRect().Area();
    EXPECT_NEAR(place.x - area.min.x, one.x, 0.5f);
    EXPECT_EQ(std::floor((area.max.y - place.y) /
                         (words.PreferredHeight() / static_cast<float>(words.LineStarts().size()))),
              one.line);
  }
}

TEST(Controls, DropDownsOpenChooseAndClose) {
  Shown game(R"(
    <box name="Size" at="100 100 400 100">
      <DropDown options="Small, Large" label="@Chosen" list="@List" row="@Row"/>
      <text name="Chosen"/>
      <column name="List" at="0 100 400 300"/>
      <button name="Row" active="no" at="0 0 400 100"><text name="Word"/></button>
    </box>
  )");
  EXPECT_EQ(game.TextOf("Chosen"), "Small");
  game.Tap("Size");
  // A frame passes first, so that the rows of the opened list have their places before one is
  // tapped by position.
  game.Frame();
  game.TapAt(game.Find("List").Children()[1]->WorldPosition());
  EXPECT_EQ(game.TextOf("Chosen"), "Large");
  EXPECT_FALSE(game.Find("List").IsActive());
}

TEST(Controls, PagersRestOnWholePages) {
  Shown game(R"(
    <scroll name="Pages" at="0 0 1080 600" vertical="no" content="@Row">
      <row name="Row" at="0 0 3240 600">
        <box width="1080" height="600"/><box width="1080" height="600"/><box width="1080" height="600"/>
      </row>
      <Pager/>
    </scroll>
  )");
  auto* pager = game.Find("Pages").Get<Pager>();
  auto* scroll = game.Find("Pages").Get<ScrollView>();
  // Three pages of 1080 leave 3240 - 1080 = 2160 to scroll, so page 1 rests at 1080 / 2160 = 0.5.
  // A pull of 450 is less than half a page and still turns it.
  game.Drag("Pages", {-450, 0});
  game.Wait(1);
  EXPECT_EQ(pager->Page(), 1);
  EXPECT_NEAR(scroll->Position().x, 0.5f, 0.001f);
  game.Drag("Pages", {60, 0}, 1);
  game.Wait(1);
  EXPECT_EQ(pager->Page(), 1) << "a short, slow drag comes back";
  // From page 1 the second call has nowhere to go: the last page is 2 and the pager stays there.
  pager->Next();
  pager->Next();
  game.Wait(1);
  EXPECT_EQ(pager->Page(), 2);
  EXPECT_NEAR(scroll->Position().x, 1, 0.001f);
  // Three steps come without a frame between them and count as one turn: from 1 back to 0.5, not
  // to 0.
  for (int step = 0; step < 3; ++step) Pointer::Scroll(game.Find("Pages").WorldPosition(), {0, 1});
  game.Wait(1);
  EXPECT_NEAR(scroll->Position().x, 0.5f, 0.001f) << "a turn of the wheel is one page";
}

}  // namespace
