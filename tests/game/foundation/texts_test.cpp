/*
 * Checks the CSV reader, then the text table built on it, and at last how values and word forms
 * are put into a text. Texts keeps its tables and the selected language in static state, so within
 * a test each Load and SelectLanguage acts on what the calls before it left behind. The order of
 * the calls is therefore part of what is tested.
 */
#include <gtest/gtest.h>

#include "game/foundation/texts/csv.h"
#include "game/foundation/texts/text_localization.h"

using Texts = TextLocalization;

namespace {

TEST(Csv, FieldsAndRecords) {
  // A comma in the middle leaves an empty field, but one at the end of a record adds none. Blank
  // lines and the leading tab vanish, a written \n turns into a line break, and \r\n inside quotes
  // shrinks to \n.
  EXPECT_EQ(ReadCsv("a,b,\r\n\n\tc,\"x, \"\"y\"\"\",,d\\ne\n\"two\r\nlines\",z"),
            (std::vector<std::vector<std::string>>{
                {"a", "b"}, {"c", "x, \"y\"", "", "d\ne"}, {"two\nlines", "z"}}));
  EXPECT_EQ(ReadCsv("a\n\"never closed").size(), 1u);
}

TEST(Texts, KeysShowThemselvesWhereATextIsMissing) {
  ASSERT_TRUE(Texts::Load("KEY,English,French\nhello,Hi,Salut\nbye,Bye,\nmore,More,,x\n", "first"));
  EXPECT_EQ(Texts::Get("hello"), "hello") << "no language is selected";
  int changes = 0;
  Texts::LocalizationChanged.Add([&] { ++changes; });
  EXPECT_TRUE(Texts::SelectLanguage("French"));
  EXPECT_EQ(Texts::Get("hello"), "Salut");
  EXPECT_EQ(Texts::GetTextInEnglish("hello"), "Hi");
  // The row of bye ends with its comma and so has no French field, which makes Get show the key.
  // The row of more does have one, though empty: Get returns it as it is, while GetText falls back
  // to the key.
  EXPECT_EQ(Texts::Get("bye"), "bye");
  EXPECT_EQ(Texts::Get("more"), "");
  EXPECT_EQ(Texts::GetText("more"), "more");
  EXPECT_FALSE(Texts::SelectLanguage("German"));
  EXPECT_EQ(Texts::Get("hello"), "hello");
  EXPECT_EQ(Texts::GetTextInEnglish("hello"), "");
  // The refused German counts as a change too, since it leaves no language selected.
  EXPECT_EQ(changes, 2);
}

TEST(Texts, TablesThatDoNotFitAreLeftOut) {
  ASSERT_TRUE(Texts::Load("KEY,English,French\nhello,Hi,Salut\n", "first"));
  EXPECT_FALSE(Texts::Load("KEY,English\nhello,Oh\nnew,New\n", "one language less"));
  // The mark sticks to the first header, which then is no longer KEY.
  EXPECT_FALSE(Texts::Load("\xEF\xBB\xBFKEY,English,French\nnew,New,Neuf\n", "with a byte-order mark"));
  EXPECT_TRUE(Texts::Load("KEY,English,French\nhello,Oh,Oh\nnew,New,Neuf\n", "with a double"));
  // The number becomes a prefix of the key, so this hello is stored as 12_hello and does not meet
  // the first one.
  EXPECT_TRUE(Texts::Load("KEY,English,French\nhello,Event,Event\n", "of an event", 12));
  Texts::SelectLanguage("English");
  EXPECT_EQ(Texts::Get("hello"), "Hi") << "the first text stays";
  EXPECT_EQ(Texts::Get("new"), "New");
  EXPECT_EQ(Texts::Get("12_hello"), "Event");
}

TEST(Texts, PlacesForValuesAndOtherBraces) {
  EXPECT_EQ(Texts::Format("{0} of {1}, {2} {x} {", {"3", "5"}), "3 of 5, {2} {x} {");
}

TEST(Texts, AWordTakesTheFormThatItsNumberAsksFor) {
  ASSERT_TRUE(Texts::Load("KEY,English,Russian,Polish,Romanian\nnone,,,,\n", "languages"));
  // Each letter is the form chosen for the number above it. For 21, Russian takes a as for 1,
  // while Polish and Romanian take c.
  const std::pair<const char*, std::string> forms[] = {// 0 1 2 5 12 21 22 101 111 120
                                                       {"English", "babbbbbbbb"},
                                                       {"Russian", "cabccabacc"},
                                                       {"Polish", "cabcccbccc"},
                                                       {"Romanian", "babbbccbbc"}};
  for (const auto& [language, expected] : forms) {
    Texts::SelectLanguage(language);
    std::string chosen;
    for (const char* number : {"0", "1", "2", "5", "12", "21", "22", "101", "111", "120"})
      chosen += Texts::Format("{1|a|b|c}", {"1", number});
    EXPECT_EQ(chosen, expected) << language;
  }
  // Romanian is still selected from the loop. The one form given has to serve for 20, and a place
  // whose value is missing stays as written.
  EXPECT_EQ(Texts::Format("{0|a} {1|a|b}", {"20"}), "a {1|a|b}") << "too few forms, and too few values";
}

}  // namespace
