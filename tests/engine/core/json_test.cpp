/*
 * Writes and reads described records as JSON, and checks the exact text, what partial or bad input
 * leaves untouched, and how very deep or very large input is handled. DESCRIBE names the fields of
 * a type, in the order in which they are written. ReadJson fills a record that exists, while
 * FromJson gives a new one.
 */
#include "engine/core/json.h"

#include <gtest/gtest.h>

#include "engine/core/values.h"

using namespace engine;

namespace {

enum class Metal { None = -1, Gold, Silver };
DESCRIBE_ENUM(Metal, None, Gold, Silver)

struct Ring {
  std::string id;
  Metal metal = Metal::None;
  float weight = 0.1f;
};
DESCRIBE(Ring, id, metal, weight)

struct Box {
  int coins = 7;
  bool open = false;
  std::vector<Ring> rings;
  std::map<std::string, double> sizes;
};
DESCRIBE(Box, coins, open, rings, sizes)

TEST(Json, RecordsKeepTheirOrderAndExactNumbers) {
  Box box{7, true, {{"a\"b\n", Metal::Silver, 3.3f}, {}}, {{"x", 1.5}}};
  std::string text = ToJson(box);
  // The float 3.3f is really about 3.29999995; the short form is written, which reads back as the
  // same float.
  EXPECT_EQ(text, R"({"coins":7,"open":true,"rings":[{"id":"a\"b\n","metal":1,"weight":3.3},)"
                  R"({"id":"","metal":-1,"weight":0.1}],"sizes":{"x":1.5}})");
  EXPECT_EQ(FromJson<Box>(text).rings[0].weight, 3.3f);
}

TEST(Json, ReadingReplacesOnlyWhatIsThere) {
  Box box{7, true, {{"old"}, {"older"}}, {}};
  // The missing coins and the null keep what was there, and the unknown key is passed over. A list
  // that is given replaces the old one whole, so two rings become one.
  ReadJson(box, R"({"unknown":{},"rings":[{"id":"new"}],"open":null})");
  EXPECT_EQ(box.coins, 7);
  EXPECT_TRUE(box.open);
  ASSERT_EQ(box.rings.size(), 1u);
  EXPECT_EQ(box.rings[0].id, "new");
}

TEST(Json, EnumerationsAreReadByNumberAndByName) {
  for (const char* text : {R"({"metal":1})", R"({"metal":"Silver"})"})
    EXPECT_EQ(FromJson<Ring>(text).metal, Metal::Silver) << text;
  EXPECT_THROW(FromJson<Ring>(R"({"metal":"Tin"})"), JsonError);
}

TEST(Json, BadInputIsNamedAndChangesNothing) {
  Box box;
  // In the third text a good coins stands before the bad weight, and 7 must still remain: nothing
  // is taken over until the whole text has been read.
  for (const char* bad : {"", "{", R"({"coins":1,"rings":[{"weight":"heavy"}]})", "[]", R"({"coins":1} x)"}) {
    EXPECT_THROW(ReadJson(box, bad), JsonError) << bad;
    EXPECT_EQ(box.coins, 7);
  }
  try {
    ReadJson(box, R"({"rings":[{"weight":"heavy"}]})");
  } catch (const JsonError& error) {
    EXPECT_STREQ(error.what(), "rings: weight: expected number, found string");
  }
}

TEST(Json, DepthIsLimitedOutsideOfTexts) {
  // A reader that calls itself for each bracket would run out of stack here, so the depth must be
  // refused before.
  EXPECT_THROW(FromJson<Box>(R"({"odd":)" + std::string(100'000, '[') + std::string(100'000, ']') + "}"),
               JsonError);
  // The escaped quote does not end the text, so the brackets after it are mere characters.
  EXPECT_NO_THROW(FromJson<Box>(R"({"odd":"\")" + std::string(1000, '[') + R"("})"));
}

TEST(Json, AnObjectOfVeryManyKeysHoldsUpNobody) {
  std::string text = R"({"sizes":{)";
  // Comparing each new key with those before it would take about 125 billion steps.
  for (int key = 0; key < 500'000; ++key) text += '"' + std::to_string(key) + R"(":1,)";
  const Box box = FromJson<Box>(text + R"("123":2}})");
  EXPECT_EQ(box.sizes.size(), 500'000u);
  EXPECT_EQ(box.sizes.at("123"), 2) << "of equal keys the last one counts";
}

TEST(Json, SmallValuesAsTextOrAsTheirParts) {
  EXPECT_EQ(FromJson<glm::vec3>(R"("1 -2.5 0")"), glm::vec3(1, -2.5f, 0));
  EXPECT_EQ(FromJson<glm::vec3>(R"({"x":1,"y":-2.5,"z":0})"), glm::vec3(1, -2.5f, 0));
  // A vector needs its parts complete, unlike a record, whose missing fields keep their values.
  EXPECT_THROW(FromJson<glm::vec3>(R"({"x":1})"), JsonError);
}

}  // namespace
