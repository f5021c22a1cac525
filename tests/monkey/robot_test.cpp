// A robot plays the game through, from the icon on, by touch and in one process: the stories of the diary with the
// duels that they open, every special event and every challenge. It fails on an error in the log, a dead end, a level
// out of turn, and memory that grows.
//
//   ROBOT_CAREER   results of stories and duels, from level to level by "Next" (6)
//   ROBOT_LEVELS   at most so many levels of each event and challenge (1)
//   ROBOT_DRAW     1 draws after every step, as a window would; otherwise twice a level (0)
//   ROBOT_SHOTS    a folder for a picture of each look, and of the failure
#include <fmt/format.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <fstream>
#include <functional>
#include <set>
#include <vector>

#include "engine/app/engine.h"
#include "engine/render/atlas.h"
#include "engine/render/packed_texture.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "game/door/places.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/special_events/special_event_handler.h"
#include "tests/monkey/reach.h"
#include "tests/monkey/settings.h"
#include "tests/support/chapters.h"
#include "tests/support/journey.h"
#include "tests/support/styling.h"

using namespace engine;
using namespace monkey;

namespace {

constexpr int kOpensAllModes = 10;  // levels of the diary

// What the process holds: "VmRSS" now, "VmHWM" at its most.
int Megabytes(const std::string& figure = "VmRSS") {
  std::ifstream status("/proc/self/status");
  int kilobytes = 0;
  for (std::string word; status >> word;)
    if (word == figure + ":") status >> kilobytes;
  return kilobytes / 1024;
}

class Robot : public testing::Test {
 protected:
  using Names = std::initializer_list<const char*>;

  // Takes a gift, or sends a popup away.
  void ClearTheWay() {
    // By reach, not by name: of two popups, one over the other, both have a "Close".
    const std::vector<Control> controls = Reachable(PointerTarget::Clicks);
    for (const char* name :
         {"Ad/Close", "Reached/Panel/Claim", "Thanks", "Go", "Later", "NotNow", "Close", "Ok"})
      for (const Control& control : controls)
        if (IsNamed(control, name)) return game.TapAt(control.place);
  }
  // Taps the first of these that can be tapped, again and again.
  void Until(const std::function<bool()>& isThere, Names buttons = {}) {
    for (int tries = 0; !isThere(); ++tries) {
      if (tries == 300) throw PlayerError("a dead end; a finger reaches:" + Controls());
      if (!styling::TapAny(game, buttons) && tries % 5 == 4) ClearTheWay();
      game.Wait(0.3);
      if (drawsAlways && Screen::DrawChanges(&Engine::Draw)) Screen::TakePicture();  // which waits for it
    }
  }
  static std::string Controls() {
    std::string all;
    for (const Control& one : Reachable(PointerTarget::Clicks)) all += "\n  " + one.path;
    return all;
  }
  static bool IsNamed(const Control& control, const std::string& name) {
    return (control.path + "/").find("/" + name + "/") != std::string::npos;
  }
  static bool CanTap(const std::string& name) {
    return std::ranges::any_of(Reachable(PointerTarget::Clicks),
                               [&](const Control& one) { return IsNamed(one, name); });
  }
  // Until nothing has lain over the scene for a while.
  void Reach(const std::string& scene, const std::string& control, Names buttons = {}) {
    int calm = 0;
    Until([&] { return (calm = journey::IsAt(scene) && CanTap(control) ? calm + 1 : 0) == 5; }, buttons);
  }

  // From the tap on its row to the end page of its result.
  void PlayLevel(const std::string& list, int position) {
    Until([] { return Scenes::IsOpen("Ingame") && !Scenes::IsOpen("GameplayLoading"); },
          {"Tips/Continue", "FirstCard/First", "Main/Cool", "Main/Start"});
    const std::string card = std::to_string(played % 3);
    Until(
        [] { return CanTap("Choices/Submit"); },
        {"Tips/Continue", "Main/Cool", "StartToast", "ToastBack", "ClosetTip", "CompanionWord", "FilterHelp",
         "Ok", "ToCompanion", "ToFilter", "DoneButtons/Next", "BackToCanvases", card.c_str(), "0"});
    game.Wait(1);
    Look(fmt::format("{:03}-{}-{}", played + 1, list, position));
    Until([] { return journey::IsAt("ScoreScene") && CanTap("Take"); },
          {"SubmitNow", "Choices/Submit", "Onwards", "Buttons/Next", "Canvas/Continue"});
    game.Look();
    Until([] { return CanTap("Navigation/Next"); }, {"Take"});
    if (!game.Errors().empty()) throw PlayerError(game.Errors());
    game.ForgetLog();
    const int pictures = static_cast<int>(PackedTexture::UnpackedBytes() >> 20);
    memory = Megabytes() - pictures;
    if (++played == 10) memoryAfterTen = memory;
    if (played % 10 != 0) return;
    fmt::print("{} levels, {} MB ({} of large pictures, {} pages of small ones), at most {} MB\n", played,
               memory + pictures, pictures, Atlas::Pages(), Megabytes("VmHWM"));
    std::fflush(stdout);
  }

  void TapNext() {
    Until([] { return !CanTap("Navigation/Next"); }, {"Navigation/Next"});
  }

  void Choose(const std::string& list, int position) {
    // Where the result has no way to the list, "Next" leads to the level.
    if (position > 0 && !game.IsShown("Navigation/Levels")) return TapNext();
    Reach(list, "List", {"Navigation/Levels"});
    if (list == "VuvudorEdadeEvents") return chapters::TapInList(game, "Featured_0/Card");
    journey::ScrollToLevel(game, position);
    game.Tap(std::to_string(position));
  }

  void PlayList(const std::string& list, int levels, int wanted) {
    std::set<int> met;
    for (int position = 0; position < std::min(levels, wanted); ++position) {
      where = fmt::format("level {} of {}", position, list);
      if (!Scenes::IsOpen("Ingame")) Choose(list, position);  // a featured tile starts its level itself
      PlayLevel(list, position);
      EXPECT_TRUE(met.insert(CurrentLevel::position).second) << where << " was played before";
    }
    fmt::print("{}: {} of {} levels\n", list, met.size(), levels);
    // The rewards for a whole chapter wait in its list.
    if (wanted >= levels)
      Until([] { return !journey::IsAt("ScoreScene"); }, {"Navigation/Levels", "Navigation/Next"});
    GoHome();
  }

  // Stories, and after each milestone the duels that it has opened.
  void PlayCareer(int results) {
    const auto& rule = GameDatas::MPUnlockConfig;
    const int allStories = LevelRules::GetMaxLevel(GameMode::SinglePlayer);
    const int allDuels = LevelRules::GetMaxLevel(GameMode::Multiplayer);
    int stories = 0, duels = 0;
    journey::OpenTheDiary(game);
    Choose("OfflineEventsLists", 0);
    while (stories + duels < std::min(results, allStories + allDuels)) {
      const bool isDuel = duels < rule.GetUnlockedMilestoneLevels(stories);
      const int position = isDuel ? duels++ : stories++;
      where = fmt::format("{} {}", isDuel ? "duel" : "story", position);
      PlayLevel(isDuel ? "duel" : "story", position);
      EXPECT_EQ(CurrentLevel::mode, isDuel ? GameMode::Multiplayer : GameMode::SinglePlayer) << where;
      EXPECT_EQ(CurrentLevel::position, position) << where;
      if (stories + duels < results) TapNext();
    }
    fmt::print("{} stories and {} duels\n", stories, duels);
    GoHome();
  }

  void GoHome() {
    for (int calm = 0; calm < 10; ++calm, game.Wait(1)) ClearTheWay();
    Until([this] {
      if (!journey::IsAt("MainMenu") && !styling::TapAny(game, {"Navigation/Home"})) game.PressBack();
      game.Wait(1);
      return journey::IsAt("MainMenu");
    });
    Reach("MainMenu", "Store");
  }

  void PlayChapters(TimedModes::ModeHandler& mode, const char* tile, const char* scene) {
    for (int index = 0; index < mode.ChapterCount(); ++index) {
      where = fmt::format("chapter {} of {}", index, scene);
      if (!journey::IsAt(scene)) journey::TapTile(game, tile);
      Reach(scene, "List");
      const std::string card = fmt::format("Chapter_{}", index);
      if (!game.IsShown(card)) continue;  // the variants, and the last of a set of events
      chapters::TapInList(game, card);
      game.WaitFor([&] { return journey::IsAt(PlaceRow::Of(mode.LevelsPlace()).screen); });
      PlayList(PlaceRow::Of(mode.LevelsPlace()).screen, mode.MaxLevels(), most);
    }
    if (journey::IsAt(scene)) game.PressBack();
    Reach("MainMenu", "Store");
  }

  // A short run is spared the levels that open the other modes.
  void LeapAhead() {
    Saved::LevelsPlayed = kOpensAllModes;
    Saved::MultiPlayerUnlocked = 1;
    MultiplayerUnlockConfiguration::SetUnlockedMPLevels(
        GameDatas::MPUnlockConfig.GetUnlockedMilestoneLevels(kOpensAllModes));
    game.Load("MainMenu");
    Reach("MainMenu", "Store");
  }

  void PlayEverything() {
    journey::PlayFirstRun(game);
    Saved::GetSurpriseRewardProgress = {};
    PlayCareer(career);
    if (Saved::LevelsPlayed < kOpensAllModes) LeapAhead();
    PlayChapters(*SpecialEventHandler::Instance, "tile_special_events", "SpecialEvents");
    for (const char* tile : {"tile_wedding_treats", "zozivud_uruzid_aka"}) {
      where = tile;
      journey::TapTile(game, tile);
      Until([] { return !journey::IsAt("MainMenu") && (CanTap("List") || Scenes::IsOpen("Ingame")); },
            {"Main/Cool"});
      PlayList("VuvudorEdadeEvents", SpecialEventHandler::Instance->MaxLevels(), most);
    }
    PlayChapters(*Qorv::SpecialChallenge::MainChallengeHandler::instance, "tile_special_challenge",
                 "SpecialChallenge");
  }

  // Drawing is what gives pictures to the graphics device, so it is done also when nobody looks.
  void Look(const std::string& name) {
    if (shots.empty()) game.Look();
    else game.SaveLook(fmt::format("{}/{}.png", shots, name));
  }

  const int career = Number("ROBOT_CAREER", "6"), most = Number("ROBOT_LEVELS", "1");
  const bool drawsAlways = Number("ROBOT_DRAW", "0") != 0;
  const std::string shots = Text("ROBOT_SHOTS", "");
  Playtest game;
  std::string where;
  int played = 0;
  // MB at the end of a level, without its large pictures: one level shows more of them than another.
  int memory = 0, memoryAfterTen = 0;
};

}  // namespace

TEST_F(Robot, PlaysTheGameThrough) {
  Screen::SetSize(540, 960);
  try {
    PlayEverything();
  } catch (const PlayerError& fault) {
    Look("failed");
    FAIL() << where << ": " << fault.what();
  }
  EXPECT_EQ(game.Errors(), "");
  fmt::print("{} levels; {} MB after the tenth, {} MB after the last, at most {} MB\n", played,
             memoryAfterTen, memory, Megabytes("VmHWM"));
#if !__has_feature(address_sanitizer)                 // which keeps what is given back
  if (most == 1) return;                              // memory is judged in the long runs
  constexpr int kMostMemory = 350, kMostGrowth = 20;  // MB
  EXPECT_LE(memory, memoryAfterTen + kMostGrowth);
  EXPECT_LE(Megabytes("VmHWM"), kMostMemory);
#endif
}
