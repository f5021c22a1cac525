/*
 * Checks how levels are read from JSON, from the XML of the authoring file and from flat keys, and
 * what the checks say about their contents. The checks repair or report but do not throw, so the
 * tests collect the logged errors through Listen and compare them with Said. The last two tests
 * cover the layout of a bridal party, which follows from the model names, and the list of asset
 * bundles for each level.
 */
#include <gtest/gtest.h>

#include <nlohmann/json.hpp>
#include <pugixml.hpp>
#include <stdexcept>

#include "engine/core/log.h"
#include "game/gamedata/levels/bridal_party.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/levels/level_table.h"

using Texts = std::vector<std::string>;

namespace {

std::string complaints;  // of the checks, a line each
void Listen() {
  engine::Log::Listen([](engine::LogLevel level, std::string_view text) {
    if (level == engine::LogLevel::Error) complaints += std::string(text) + "\n";
  });
}
// Empties the collected text as it returns it, so each expectation sees just the complaints since
// the last call.
std::string Said() { return std::exchange(complaints, ""); }

TEST(Levels, KeysThatAreMissingHaveTheValuesOfANewLevel) {
  auto list = engine::FromJson<EventDataCollection>(
      R"({"eventDataList":[{"id":4,"levelType":"rudediza","canvas":["dress","hair","swim"],
          "bestScoreType":[{"best":["dress_1"]},{"best":[]}]},{"id":2,"RudeDizaTimer":30}]})");
  EventsContestScriptableObject levels;
  levels.InitOutfitInfo(list.eventDataList);
  // Level 4 names no timer and gets 45, while level 2 keeps its own 30.
  EXPECT_EQ(levels.GetRudeDizaTimer(4), 45);
  EXPECT_EQ(levels.GetRudeDizaTimer(2), 30);
  EXPECT_EQ(levels.GetLevelType(4), MyGame::LevelType::RudeDiza);
  EXPECT_EQ(levels.GetAnalyticsLevelTypeString(4), "None");
  // The first number is the level, the second counts the canvas groups from 1. An empty look stays
  // in the list as an empty entry, and a group that does not exist gives an empty list.
  EXPECT_EQ(levels.BestScoreList(4, 1), (std::vector<Texts>{{"dress_1"}, {}}));
  EXPECT_TRUE(levels.BestScoreList(4, 2).empty());
  // The categories passed in are left out, and the canvas name swim becomes Beach.
  EXPECT_EQ(levels.Category(4, {MyGame::Category::Hair}),
            (std::vector{MyGame::Category::Dress, MyGame::Category::Beach}));
  EXPECT_EQ(levels.EventName(77), "");  // no such level
}

TEST(Levels, ChecksOnlyComplain) {
  Listen();
  EventData level;
  // Complaints count levels from 1, so id 6 is reported as level 7.
  level.id = 6;
  level.name = "Garden";
  level.type = "bohemian";
  level.canvas = {"dress", "top", "hair", "hat"};
  // The scores add up to 90 instead of 100, and hair has 30 where the check wants 0, hence two
  // complaints.
  level.scores = {40, 20, 30};
  level.VerifyEventData();
  EXPECT_EQ(Said(),
            "For Level:7 Name:Garden Check Theme: bohemian is not correct name\n"
            "For Level:7 Name:Garden check Canvas hat name.\n");
  level.VerifyScore();
  EXPECT_EQ(Said(),
            "For Level:7 Name:Garden Canvas hair is to be 0.\n"
            "For Level:7 Name:Garden total score is not 100, its 90\n");
  // A part of a name is completed with brd_ if that gives a known model, and an empty name becomes
  // brd_a. The unknown cat stays as it is and is the one that is reported.
  for (auto [part, code] :
       {std::pair{"brd_k", "brd_k"}, {"k_groom", "brd_k_groom"}, {"", "brd_a"}, {"cat", "cat"}}) {
    level.model = part;
    level.VerifyModelName();
    EXPECT_EQ(level.model, code);
  }
  EXPECT_EQ(Said(), "For Level:7 Name:Garden Check Model: cat is not correct name\n");
}

// The blanks around the id, the name and the level type are there to be trimmed, while the one
// inside "bms b" is kept and reported.
constexpr const char* kLevel = R"(<level>
  <id> 12 </id><x/><name> Beach </name><text>Sun</text><x/><x/><x/><theme>Modern</theme>
  <canvas>dress|shoes</canvas><scores>60|40</scores><looks><a>dress_1|shoes_2</a><a>dress_3</a></looks><x/>
  <model>brd_a</model><party><place>bms_a|bms b</place></party>
  <leveltype> makeup </leveltype><MakeOverLook>dress_9</MakeOverLook></level>)";

TEST(Levels, AreReadFromTheAuthoringFile) {
  Listen();
  pugi::xml_document file;
  ASSERT_TRUE(file.load_string(kLevel));
  // With true the bridal party is read and the makeover look is not; with false it is the other
  // way round, as the second level from the same node shows.
  EventData level(file.first_child(), true);
  EXPECT_EQ(level.id, 12);
  EXPECT_EQ(level.name, "Beach");
  EXPECT_EQ(level.scores, (std::vector{60, 40}));
  EXPECT_EQ(level.GetBestScore(1), (std::vector<Texts>{{"dress_1", "shoes_2"}, {"dress_3"}}));
  EXPECT_EQ(level.bridalPartyCompanions.at(0).variations, (Texts{"bms_a", "bms b"}));
  EXPECT_EQ(level.levelType, "makeup");
  EXPECT_TRUE(level.GetMakeOverItems().empty());
  EXPECT_EQ(Said(), "Data contain White space: bms b For Level: 12.\n");

  EventData versus(file.first_child(), false);
  EXPECT_EQ(versus.GetMakeOverItems(), Texts{"dress_9"});
  EXPECT_TRUE(versus.bridalPartyCompanions.empty());

  // The first child of the level is its id, which has to be a number.
  file.first_child().first_child().text().set("twelve");
  EXPECT_THROW(EventData(file.first_child(), true), std::invalid_argument);
}

TEST(Levels, FromKeysEndAtTheFirstBadValue) {
  auto keys = engine::ParseJson(
      R"({"id":"3","TypeOfLevel":"","ThemeType":"Modern","Canvas":"dress","BestScore1":"a|b",
                                    "BestScore2":"c","BestScore3":"d","BestScore4":"e","Name":"never read"})");
  // Reading stops before the name without throwing, and what was read until then stays. BestScore1
  // to BestScore3 each give one look; BestScore4 adds none.
  EventData level(keys);
  EXPECT_EQ(level.id, 3);
  EXPECT_EQ(level.type, "Modern");
  EXPECT_EQ(level.levelType, "None");
  EXPECT_EQ(level.GetBestScore(1), (std::vector<Texts>{{"a", "b"}, {"c"}, {"d"}}));
  EXPECT_EQ(level.name, "");
}

TEST(BridalParty, StandsByWhoIsInIt) {
  using Layout = BridalPartyLayoutType;
  struct Case {
    const char *main, *first, *second;
    Layout layout;
  };
  // The kind of bride counts: brdxl with one bridesmaid gets a plus-size layout, while brdind with
  // two has none of its own and falls to Custom. So do mixed companions such as bms_a with grm_a.
  // An empty second name selects the overload for a single companion.
  for (auto [main, first, second, layout] :
       {Case{"brdtur_a", "grm_b", "", Layout::BrideWithGroom},
        {"brdxl_a", "bms_a", "", Layout::PlusSizeBrideWithTwoBridesmaids},
        {"bms_a", "brdbra_a", "", Layout::BridesmaidWithBride},
        {"brd_a", "fg_a", "", Layout::Custom},
        {"brd_a", "bms_a", "bms_c", Layout::BrideWithTwoBridesmaids},
        {"brdind_a", "bms_a", "bms_c", Layout::Custom},
        {"brd_a", "bms_a", "grm_a", Layout::Custom}})
    EXPECT_EQ(*second ? GetBridalPartyLayoutType(main, first, second) : GetBridalPartyLayoutType(main, first),
              layout)
        << main << " " << first << " " << second;
}

TEST(LevelBundles, TakeLevelsAsNumbersOrTexts) {
  // The level is put in without quotes, so the caller decides between a JSON number and a text.
  // The doubled braces are how fmt writes a single one.
  auto record = [](const char* level, const char* name) {
    return fmt::format(R"({{"level":{},"levelName":"{}","eventType":"Modern","modelID":"brd_a",
                           "assetBundleList":["a","b"]}})",
                       level, name);
  };
  auto levels = AssetBundleLevelInfo::InitLevelInfoData(
      "[" + record("\"7\"", "first") + "," + record("7", "second") + "," + record("8", "third") + "]");
  // "7" and 7 are the same level, and of two records for it the first is found.
  EXPECT_EQ(AssetBundleLevelInfo::Find(levels, 7)->levelName, "first");
  EXPECT_EQ(AssetBundleLevelInfo::Find(levels, 8)->assetBundleList, (Texts{"a", "b"}));
  EXPECT_EQ(AssetBundleLevelInfo::Find(levels, 9), nullptr);
  // JSON of the wrong shape gives no levels, but a record that lacks its keys is an error.
  EXPECT_TRUE(AssetBundleLevelInfo::InitLevelInfoData("{}").empty());
  EXPECT_THROW(AssetBundleLevelInfo::InitLevelInfoData(R"([{"level":1}])"), engine::JsonError);
}

}  // namespace
