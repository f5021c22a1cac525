/*
 * Checks that Capitals obeys the language set before it: Turkish i becomes İ and ı becomes I,
 * while kana and a cut-off UTF-8 byte stay as they are.
 */
#include "engine/text/capitals.h"

#include <gtest/gtest.h>

#include "engine/text/text_style.h"

TEST(Capitals, FollowTheLanguage) {
  const struct {
    const char *language, *text, *capitals;
  } cases[] = {{"fr", "Série gratuite", "SÉRIE GRATUITE"},
               {"ru", "Награды", "НАГРАДЫ"},
               {"tr", "Kazı hediye", "KAZI HEDİYE"},
               {"ja", "ギフト", "ギフト"},
               {"en", "cut \xc3", "CUT \xc3"}};
  for (const auto& one : cases) {
    engine::TextLanguage::Set(one.language);
    EXPECT_EQ(engine::Capitals(one.text), one.capitals);
  }
}
