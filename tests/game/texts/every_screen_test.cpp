// Every screen is read in English, and in the languages with the longest words and the other scripts; with
// EVERY_LANGUAGE=1 in all of them.
#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>

#include "engine/core/describe.h"
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/ui/canvas.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/vocabulary.h"
#include "game/ui/popups/panels.h"
#include "tests/game/texts/proofreader.h"
#include "tests/support/chapters.h"
#include "tests/support/journey.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

using namespace engine;

namespace {

// Developers' scenes speak English.
constexpr std::string_view kForDevelopers[] = {"ByteBufferTest",   "Effects",
                                               "FittingRoom",      "Kit",
                                               "OutfitTool",       "Popups",
                                               "Promotions",       "ResultEffects",
                                               "STD_LevelEditor",  "WordConnectCheats",
                                               "WordConnectSample"};

// Labels that tell another story in each level, and the keys of all those.
constexpr std::pair<const char*, const char*> kStories[] = {
    {"TwoLines/First", R"(\w+_02_\d+_[ab])"},
    {"ThreeLines/First", R"(\w+_03_\d+_[abc])"},
    {"Result/Card/Middle/Photo/Caption", R"((mp_)?eventname_\d+)"},
    {"Row/Card/Title", R"((mp_)?eventname_\d+)"},
    {"levels/card-head/Head/Title", R"((mp_)?eventname_\d+)"},
    {"Row/Card/Story", R"((mp_)?eventdescription_\d+)"},
    {"/Wish", R"((mp_)?request_\d+_\d)"},
    {"Frame/Message", R"(\w+_(appreciation|encourage|motivation|thankyouNote|variation)_\d+)"},
    // The longest names of catalogues, on their smallest tile.
    {"catalog/small-tile/Tile/Name",
     "midnight_garden|last_dance|orangery|mod_about_you|late_summer|blossom_time"}};

// The proofreader looks on by itself from the moment it is made, so the methods only have to bring
// screens up and leave them there for a while. The waits matter: a fault on a live label counts
// after two looks in a row, and a shorter stay could end before the second.
class EveryScreen : public testing::TestWithParam<std::string> {
 protected:
  void GoHome() {
    LevelLoader::LoadLevel("MainMenu", LevelLoader::GetActiveSceneName());
    game.Wait(1);
  }

  void PlayALevelAndADuel() {
    journey::OpenTheDiary(game);
    journey::ScrollToLevel(game, 3);
    game.Tap("3");
    chapters::PlayLevel(game);
    GoHome();
    styling::OpenLevel(game, 0, GameMode::Multiplayer);
    styling::PlayToTheEnd(game);
    // The end of the duel may take up to 30 seconds to show its button. The second after it leaves
    // the result on screen long enough to be read.
    game.WaitFor([&] { return game.IsShown("Buttons/Next"); }, 30);
    game.Wait(1);
    GoHome();
  }

  void OpenEveryPanel() {
    // The panels are opened one after another without going home in between; a single return at
    // the end is enough.
    for (const PopupPanel& panel : PopupPanel::All()) {
      LevelLoader::LoadLevelAdditive("PopUp", std::string(panel.name));
      game.Wait(0.6);
    }
    GoHome();
  }

  // Without the way that leads there, so some show less than they would; their hidden panels are read all the same.
  void OpenTheOtherScenes() {
    for (const std::string& file : Files::List(Places::Assets() + "/scenes", "*.xml")) {
      const std::string scene = std::filesystem::path(file).stem();
      // Scenes that the proofreader met during play or among the panels are skipped, so this has
      // to run after those steps to save any work.
      if (proofreader.HasRead(scene) || std::ranges::count(kForDevelopers, scene)) continue;
      LevelLoader::LoadLevelAdditive(scene);
      game.Wait(1);
      GoHome();
    }
  }

  // Those that screens make when they need them.
  void MakeThePopups() {
    for (const std::string& path : Layouts::Templates()) {
      if (!path.starts_with("Prefab/") && !path.starts_with("popups/dont-give-up")) continue;
      // The last canvas in order is taken as the parent, so the popup has a canvas to be laid out
      // in. The Ref becomes empty if the popup removes itself during the wait, hence the check
      // before it is destroyed.
      const Ref<Object> popup = Layouts::Make(path, Canvas::InOrder().back()->GetObject());
      game.Wait(0.6);
      if (popup) popup->Destroy();
    }
  }

  // Also those that only a rare moment makes.
  void ReadTheTemplates() {
    for (const std::string& path : Layouts::Templates()) {
      if (path.starts_with("developer/") || path.starts_with("effects/")) continue;
      if (const Object* layout = Layouts::Template(path)) proofreader.ReadLayout(*layout, path);
    }
    // ReadLayout only queues copies, and they are measured at the next update. Without this wait
    // the faults would be gathered before any of the last ones were read.
    game.Wait(0.1);
  }

  // The order of these two counts: the proofreader is made after the game and destroyed before it,
  // so its listener is gone by the time the game ends.
  Playtest game;
  Proofreader proofreader;
};
std::vector<std::string> LanguagesToRead() {
  // Only the presence of the variable is tested, so EVERY_LANGUAGE=0 reads all languages as well.
  if (!std::getenv("EVERY_LANGUAGE")) return {"English", "German", "Swedish", "Arabic", "Japanese", "Thai"};
  std::vector<std::string> all;
  for (const EnumName& one : TypeOf<MyGame::Languages>().names) all.emplace_back(one.name);
  return all;
}
// The language becomes the end of the test's name, so one can be run by itself. Such names must be
// unique and without spaces or dashes.
INSTANTIATE_TEST_SUITE_P(Languages, EveryScreen, testing::ValuesIn(LanguagesToRead()),
                         [](const auto& test) { return test.param; });

}  // namespace

TEST_P(EveryScreen, ShowsNoKeyAndNoTextThatStandsOut) {
  // Set before the arrival, so the game starts in this language. The assertion below stops a run
  // that would otherwise read the wrong one.
  Device::Facts().language = GetParam();
  styling::Arrive(game);
  ASSERT_EQ(TextLocalization::CurrentLanguage(), GetParam());
  // Must come before the screens are visited: a trial is used when a copy with its label is read,
  // and each scene is copied just once.
  for (const auto& [label, keys] : kStories) proofreader.TryWith(label, keys);
  PlayALevelAndADuel();
  OpenEveryPanel();
  OpenTheOtherScenes();
  MakeThePopups();
  ReadTheTemplates();
  EXPECT_TRUE(proofreader.Faults().empty()) << proofreader.Faults();
}

TEST(Proofreader, FindsKeysAndTextsThatStandOutAlsoWhereTheyAreHidden) {
  Playtest game;
  Layouts::Define("scenes/Proofs", R"(<scene><canvas name="Canvas">
    <text name="Sound" key="letsgo" at="0 0 400 100"/>
    <text name="Key" key="no_such_text" at="0 100 800 100"/>
    <text name="Place" text="Level {0}" at="0 200 800 100"/>
    <text name="Long" text="Far too many words for so small a box" at="0 300 100 40"/>
    <box active="no">
      <use template="kit/button" name="Hidden" text="Hochzeitskleiderschneiderei" at="0 400 200 128"/>
    </box>
  </canvas></scene>)");
  // The scene is open before the proofreader exists, and is read all the same, because it looks
  // for open scenes it has not met yet.
  Scenes::Load("Proofs");
  Proofreader proofreader;
  game.Wait(1);
  // The key and the unfilled place can be found only on the live labels, as copies pass over both.
  // The last label lies in an inactive box, and Sound has a real text and must not be reported.
  for (const char* found : {"Key shows a key", "Place has a place", "Long needs", "Hidden/Content/Label"})
    EXPECT_NE(proofreader.Faults().find(found), std::string::npos) << found;
  EXPECT_EQ(proofreader.Faults().find("Sound"), std::string::npos);
}
