/*
 * Checks that SetQuotes curls typed quotes and apostrophes, leaves those inside a tag alone, and
 * in French changes the apostrophe but not the double quotes.
 */
#include "engine/text/quotes.h"

#include <gtest/gtest.h>

TEST(Quotes, AreSetAsInGoodType) {
  const struct {
    const char *language, *typed, *set;
  } cases[] = {{"en", "Forty relatives' hugs. It's fine.", "Forty relatives’ hugs. It’s fine."},
               {"en", "It says \"I can\" ('yes')", "It says “I can” (‘yes’)"},
               {"en", "<color=\"#fff\">\"No\"</color>", "<color=\"#fff\">“No”</color>"},
               {"fr", "l'histoire \"ici\"", "l’histoire \"ici\""}};
  for (const auto& one : cases) EXPECT_EQ(engine::SetQuotes(one.typed, one.language), one.set);
}
