/*
 * Checks how text is cut into lines, measured, shrunk, shaped and read from markup. Most tests
 * make a label of a given size and compare its lines as one string with bars at the breaks; a few
 * go below the label and lay out a text block or read markup directly. Several set the text
 * language first, because the rules for breaking and direction depend on it. Expected breaks rest
 * on the widths of the letters in the styles used, so a change of font or style can move them.
 */
#include "engine/ui/label.h"

#include <gtest/gtest.h>

#include "engine/text/markup.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout.h"

using namespace engine;

namespace {

// The object has no parent, so its size delta is its whole size.
Label& Make(std::string_view text, glm::vec2 size, std::string_view style = "body") {
  Object* object = Object::Make("label");
  object->Add<Rect>()->SetSizeDelta(size);
  Label* label = object->Add<Label>();
  label->SetStyle(style);
  label->SetText(text);
  return *label;
}

// The text cut where its lines start.
std::string Lines(const Label& label) {
  std::string lines = label.Text();
  auto starts = label.LineStarts();
  // Goes from the last start to the first, because each bar moves the bytes behind it. Start 0
  // gets no bar: "One\nTwo" with starts 0 and 4 becomes "One\n|Two". Without any starts the loop
  // does not run.
  for (std::size_t i = starts.size(); i-- > 1;) lines.insert(starts[i], "|");
  return lines;
}

TEST(Label, WrapsWhereEachScriptMayBreak) {
  struct Case {
    const char* what;
    const char* text;
    float width;
    const char* lines;
  };
  // A blank or line end stays on the line it closes, so the bar comes after it. The Japanese test
  // below gets four signs into a width of 120; here that would leave the full stop to open a line,
  // so の goes down with it.
  const Case cases[] = {
      {"between words", "Add shoes and she is ready.", 200, "Add shoes and |she is ready."},
      {"at line ends", "One\nTwo", 500, "One\n|Two"},
      {"between most signs, but not before a full stop", "私のもの。", 120, "私のも|の。"},
      {"between the words of a text without blanks", "การเต้นรำครั้งสุดท้าย", 120, "การเต้นรำ|ครั้งสุดท้าย"},
      {"from the right", "الرقصة الأخيرة لي", 170, "الرقصة |الأخيرة لي"},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.what);
    EXPECT_EQ(Lines(Make(one.text, {one.width, 500})), one.lines);
  }
}

// Korean breaks at blanks here, though by the general Unicode rules a line may also break between
// two syllables.
TEST(Label, KeepsKoreanWordsWhole) {
  TextLanguage::Set("ko");
  const Label& label = Make("드레스 만들기, 3개 부족", {115, 500});
  EXPECT_EQ(Lines(label), "드레스 |만들기, 3개 |부족");
}

// U+2060 forbids a break where it stands. With one on either side of อา the break moves forward to
// the word before, and the joiners stay in the text, so the expected string has them too.
TEST(Label, AWordJoinerHoldsThaiWordsTogetherThatTheDictionaryParts) {
  TextLanguage::Set("th");
  EXPECT_EQ(Lines(Make("เล่นไดอารี่", {95, 500})), "เล่นได|อารี่");
  EXPECT_EQ(Lines(Make("เล่นได\u2060อา\u2060รี่", {95, 500})), "เล่น|ได\u2060อา\u2060รี่");
}

TEST(Label, EndsLinesOfJapaneseAfterPhrasesWhereThatTakesNoMoreOfThem) {
  TextLanguage::Set("ja");
  Label& label = Make("最後のダンスは私のもの。", {270, 500});
  EXPECT_EQ(Lines(label), "最後のダンスは|私のもの。");
  // At 120 four signs fit on a line, and the twelve signs fill three lines exactly. Breaking after
  // phrases would need a fourth, since 私のもの。 alone has five signs, so phrases give way.
  label.GetRect().SetWidth(120);
  EXPECT_EQ(Lines(label), "最後のダ|ンスは私|のもの。");
}

TEST(Label, LinesAreOfSimilarLengthWhereTheyAreCentredOrAWordWouldStandAlone) {
  Label& label = Make("A few stars would make the whole atelier blush.", {400, 500});
  EXPECT_EQ(Lines(label), "A few stars would make the whole |atelier blush.");
  label.SetAlign(TextAlign::Center);
  EXPECT_EQ(Lines(label), "A few stars would make |the whole atelier blush.");
  label.SetAlign(TextAlign::Left);
  // At 470 a line filled to its end would leave "blush." alone, so even text aligned to the left
  // is evened out. At 400 two words remained for the last line and it was left as it was.
  label.GetRect().SetWidth(470);
  EXPECT_EQ(Lines(label), "A few stars would make |the whole atelier blush.");
}

TEST(Label, AnswersItsSizeAtOnce) {
  Label& label = Make("Wishes", {500, 100});
  float width = label.PreferredWidth(), height = label.PreferredHeight();
  label.SetText("Wishes Wishes");
  // More than twice, because of the blank between the words. No layout runs in between: the label
  // must measure anew when asked.
  EXPECT_GT(label.PreferredWidth(), 2 * width);
  // Room for one word but not for two, hence two lines.
  label.GetRect().SetWidth(width * 1.1f);
  EXPECT_FLOAT_EQ(label.PreferredHeight(), 2 * height);
  // An element that is as wide as its text keeps it on one line.
  label.GetRect().SetWidth(label.PreferredWidth());
  EXPECT_FLOAT_EQ(label.PreferredHeight(), height);
}

TEST(Label, ShrinksToFitButNotBelowTheLeastSize) {
  Label& title = Make("Choose a runway", {1000, 100}, "title");
  const float full = title.ShownSize(), width = title.PreferredWidth();
  // A title shrinks in step with its width, 0.8 of the room giving 0.8 of the size, until it
  // reaches 0.65 of its full size.
  title.GetRect().SetWidth(width * 0.8f);
  EXPECT_FLOAT_EQ(title.ShownSize(), full * 0.8f);
  title.GetRect().SetWidth(width * 0.2f);
  EXPECT_FLOAT_EQ(title.ShownSize(), full * 0.65f);
  // Dividing by 0.65 gives back the full size as the greatest. With the least lowered to 5, the
  // title can now follow the width down to 0.2.
  title.SetBestFit(5, title.ShownSize() / 0.65f);
  EXPECT_NEAR(title.ShownSize(), full * 0.2f, 0.1f);

  Label& text = Make("The last dance is hers, so the dress has to move.", {200, 200});
  const float plain = text.ShownSize();
  // Here the height is what runs short: the text wraps, and shrinks until its lines fit or the
  // least size is reached.
  text.GetRect().SetSize({200, 75});
  EXPECT_LT(text.ShownSize(), plain);
  EXPECT_GE(text.ShownSize(), plain * 0.8f);
}

// A list of cards, each as high as its wrapped text.
TEST(Label, WrappedTextsMakeTheGroupsAroundThemGrow) {
  Object* list = Object::Make("list");
  list->Add<Rect>()->SetSizeDelta({300, 0});
  auto* column = list->Add<VerticalLayout>();
  column->SetControl(true, true);
  column->SetExpand(true, false);
  column->SetSpacing(10);
  // The width stays at 300 and the height follows the children.
  list->Add<SizeFitter>()->SetFit(Fit::Free, Fit::Preferred);
  Object* card = Object::Make("card", list);
  auto* inside = card->Add<HorizontalLayout>();
  inside->SetControl(true, true);
  inside->SetExpand(true, false);
  // Left, right, top, bottom: the text gets 300 - 40 = 260 of the width, and the card is 10 higher
  // than its text.
  inside->SetPadding({20, 20, 5, 5});
  Label* label = Object::Make("text", card)->Add<Label>();
  label->SetText("Short");
  Object* below = Object::Make("below", list);
  below->Add<LayoutElement>()->SetPreferredHeight(40);
  Layout::RebuildNow(*list->GetRect());
  const float line = label->PreferredHeight();
  // Text, 10 of padding, 10 of spacing, and 40 for the element below.
  EXPECT_FLOAT_EQ(list->GetRect()->Size().y, line + 10 + 10 + 40);

  label->SetText("The last dance is hers, so the dress has to move.");
  Layout::RebuildNow(*list->GetRect());
  EXPECT_FLOAT_EQ(label->GetRect().Size().x, 260);
  EXPECT_GE(label->LineStarts().size(), 2u);
  EXPECT_FLOAT_EQ(list->GetRect()->Size().y, line * label->LineStarts().size() + 60);
  // Measured from the list's top to the middle of the element: the text, 10 of padding, 10 of
  // spacing and half of its own 40.
  EXPECT_FLOAT_EQ(below->GetRect()->AnchoredPosition().y, -(line * label->LineStarts().size() + 20 + 20));
}

TEST(Label, FiguresKeepTheirOrderInArabic) {
  // The language must be set before the layout, which takes its direction from it. The advances
  // show the order: with the numbers swapped, two figures would come before the slash instead of
  // one.
  const auto shape = [](std::string_view language) {
    TextLanguage::Set(std::string(language));
    const auto block = TextBlock::LayOut({"3 / 10", &TextStyle::Find("strong"), 30});
    std::vector<float> advances;
    for (const auto& letter : block.letters) advances.push_back(letter.advance);
    return std::pair(advances, block.lines[0].rightToLeft);
  };
  const auto [english, isEnglishFromTheRight] = shape("en");
  const auto [arabic, isArabicFromTheRight] = shape("ar");
  EXPECT_EQ(english, arabic);
  EXPECT_TRUE(isArabicFromTheRight && !isEnglishFromTheRight);
}

TEST(Label, ArabicStandsAtTheRightAndIsJoined) {
  const TextStyle& style = TextStyle::Find("body");
  auto block = TextBlock::LayOut({"ليل", &style, 30});
  ASSERT_EQ(block.lines.size(), 1u);
  EXPECT_TRUE(block.lines[0].rightToLeft);
  // Each letter has another shape at the start, inside and at the end of a word.
  auto alone = TextBlock::LayOut({"ل", &style, 30});
  // Stops the test here if letters were merged or lost, since the lines below index up to 2. The
  // first and last letters are the same lam as in `alone`, so different glyphs mean that it was
  // joined.
  ASSERT_EQ(block.letters.size(), 3u);
  EXPECT_NE(block.letters[0].glyph, alone.letters[0].glyph);
  EXPECT_NE(block.letters[2].glyph, alone.letters[0].glyph);
  EXPECT_NE(block.letters[2].glyph, block.letters[0].glyph);
}

TEST(Label, ALetterThatTheGamesFontsLackComesFromAnyInstalledOne) {
  for (const char* text : {"Ω", "བོད"})
    EXPECT_FALSE(TextBlock::LayOut({text, &TextStyle::Find("body"), 30}).letters.empty()) << text;
}

TEST(Markup, KnownTagsAreReadAndTheRestIsText) {
  struct Case {
    const char* text;
    const char* plain;
    // Start and end in the plain text, counted in bytes without the tags; the end is the first
    // byte behind the span.
    std::vector<std::pair<std::size_t, std::size_t>> spans;
  };
  // Spans come in the order in which their tags open, the outer before the inner. A tag left open
  // runs to the end of the text. A closing tag that closes nothing stays as text, which is why x
  // starts at 4, behind "</b>".
  const Case cases[] = {
      {"a <b>bold</b> word", "a bold word", {{2, 6}}},
      {"<color=#E73A71>pink <i>and</i></color> <s>old</s>", "pink and old", {{0, 8}, {5, 8}, {9, 12}}},
      {"3 < 4 <unknown> <color=nothing>", "3 < 4 <unknown> <color=nothing>", {}},
      {"<b>open", "open", {{0, 4}}},
      {"</b><size=20>x</size><size=50%>y</size>", "</b>xy", {{4, 5}, {5, 6}}},
      {"<", "<", {}},
  };
  for (const Case& one : cases) {
    MarkedText read = ReadMarkup(one.text);
    EXPECT_EQ(read.plain, one.plain);
    std::vector<std::pair<std::size_t, std::size_t>> spans;
    for (const MarkupSpan& span : read.spans) spans.emplace_back(span.start, span.end);
    EXPECT_EQ(spans, one.spans) << one.text;
  }
}

TEST(Label, BrokenBytesAreShownAsFarAsTheyCanBeRead) {
  // Wider than "caf" alone, so the broken tail adds to the text instead of cutting it off or
  // emptying it.
  EXPECT_GT(Make("caf\xe9 \xff\xfe", {500, 50}).PreferredWidth(), Make("caf", {500, 50}).PreferredWidth());
}

// Markup may come from other players; the sanitizers watch.
TEST(Label, AbsurdSizesDoNoHarm) {
  for (const char* text : {"<size=1e30>x</size>", "<size=1e30%>x</size>"}) {
    float width = Make(text, {500, 50}).PreferredWidth();
    // The two bounds also catch a width that is not a number, as it fails either comparison.
    EXPECT_GT(width, 0) << text;
    EXPECT_LT(width, 10000) << text;
  }
}

}  // namespace
