// A monkey plays the game from its first scene, by touch only. It finds what a finger can reach, so it serves
// for whatever is built.
// It fails on an error in the log, a crash, a dead end, a negative balance and money that a restart changes.
//
//   MONKEY_SEED    the first seed (1)           MONKEY_SEEDS   how many, one test each (2)
//   MONKEY_STEPS   steps for each seed (300)    MONKEY_DRAW    draws the screen every so many steps (25; 0: never)
//   MONKEY_SCENE   where it starts (Preloader)  MONKEY_SHOTS   a folder for a picture of each failure
//   MONKEY_TRACE   1: prints every step at once, which a crash needs
//   MONKEY_CONTROLS  1: lists all that it has tapped
//   MONKEY_HURRY  1: frames overtake the work in the background; 0: none does (every second seed)
//
// A seed also chooses the device and the player: odd ones begin as a new player, even ones as one for whom every
// mode is open, and every fourth as a rich veteran. When the game ends itself, or the monkey closes or kills it, it is started anew, in a new
// process, on the same data folder. Spells of mischief take turns with spells in which it explores, and with
// spells in which it plays levels: by chance alone it would never finish one.
#include <fmt/format.h>
#include <gtest/gtest.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <deque>
#include <random>
#include <set>

#include "engine/app/engine.h"
#include "engine/audio/audio.h"
#include "engine/core/random.h"
#include "engine/device/device.h"
#include "engine/files/places.h"
#include "engine/render/screen.h"
#include "engine/scene/background.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/testing/playtest.h"
#include "engine/time/clock.h"
#include "engine/ui/canvas.h"
#include "engine/ui/keyboard.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/payout.h"
#include "game/persistence/saved.h"
#include "game/persistence/saved_records.h"
#include "tests/monkey/memory.h"
#include "tests/monkey/reach.h"
#include "tests/monkey/settings.h"
#include "tests/support/journey.h"

using namespace engine;
using namespace monkey;

namespace {

constexpr int kPatience = 120;  // seconds without a change that make a dead end

enum class Spell { Mischief, Exploring, Playing };

// Parts of the paths of what leads into a level, through it and to the next. The earlier is tapped first.
constexpr const char* kOnward[] = {"Ad/Close",
                                   "Terms/Accept",
                                   "/Begin",
                                   "Tips/Continue",
                                   "FirstCard/First",
                                   "Main/Cool",
                                   "Main/Start",
                                   "StartToast",
                                   "ToastBack",
                                   "ClosetTip",
                                   "CompanionWord",
                                   "FilterHelp",
                                   "/Ok",
                                   "SubmitNow",
                                   "Choices/Submit",
                                   "Onwards",
                                   "ToCompanion",
                                   "ToFilter",
                                   "DoneButtons/Next",
                                   "BackToCanvases",
                                   "THUMBS_CONTAINER",
                                   "Buttons/Next",
                                   "Canvas/Continue",
                                   "/Take",
                                   "Navigation/Next",
                                   "/Onward",
                                   "List/Levels/",
                                   "List/Chapters/",
                                   "Sections/Modes/"};

// One run of the game, from its start to its end.
class Run {
 public:
  Run(int seed, const std::string& folder, Memory& memory)
      : seed_(seed), memory_(memory), dice_(static_cast<unsigned>(seed * 1000 + memory.runs)) {
    Places::Use(folder);
    Player::waitsForWork = Number("MONKEY_HURRY", seed / 2 % 2 ? "1" : "0") == 0;
    Random::Seed(seed * 1000 + memory.runs);
    WallClock::Set(memory.clock);
    const struct {
      int width, height;
      float inches;
    } screens[] = {{540, 960, 5.5f}, {540, 1200, 6.4f}, {768, 1024, 9.7f}};
    const struct {
      const char *language, *locale;
    } homes[] = {{"English", "en_US"}, {"German", "de_DE"}, {"Arabic", "ar_EG"}, {"French", "fr_FR"}};
    Screen::SetSize(screens[seed % 3].width, screens[seed % 3].height);
    Device::Facts().diagonal = screens[seed % 3].inches;
    Device::Facts().language = homes[seed % 4].language;
    Device::Facts().locale = homes[seed % 4].locale;
    Scenes::loaded.Add([this](const std::string& name, LoadMode) { NoteScene(name); });
    Scenes::unloaded.Add([this](const std::string& name) {
      if (name == Strings::SCENE_PRELOADER) CountTheMoney();
    });
  }

  // Empty when all went well.
  std::string Play(int steps) {
    const int draw = Number("MONKEY_DRAW", "25");
    game_.Load(Text("MONKEY_SCENE", "Preloader"));
    while (memory_.steps < steps && !Device::IsQuitting() && !isClosed_ && fault_.empty()) {
      ++memory_.steps;
      Step();
      if (draw > 0 && memory_.steps % draw == 0) Draw();
      Judge();
    }
    if (fault_.empty()) {
      World::Quit();
      Judge();
    }
    if (fault_.empty()) return {};
    if (std::string shots = Text("MONKEY_SHOTS", ""); !shots.empty())
      game_.SaveLook(fmt::format("{}/monkey-{}.png", shots, seed_));
    return fmt::format("{}\nThe last steps:\n{}", fault_, fmt::join(last_, "\n"));
  }

  void TellLastSteps(std::size_t count) const {
    for (std::size_t i = last_.size() - std::min(count, last_.size()); i < last_.size(); ++i)
      std::puts(last_[i].c_str());
  }

 private:
  int Below(int limit) { return static_cast<int>(dice_() % static_cast<unsigned>(limit)); }
  template <class T>
  T OneOf(const std::vector<T>& all) {
    return all[static_cast<std::size_t>(Below(static_cast<int>(all.size())))];
  }
  glm::vec2 Anywhere() { return {Below(Screen::Size().x), Below(Screen::Size().y)}; }
  glm::vec2 Around(glm::vec2 place, int spread) {
    return place + glm::vec2{Below(spread) - spread / 2, Below(spread) - spread / 2};
  }
  Control SomePlace(const std::vector<Control>& all) {
    return all.empty() || Below(4) == 0 ? Control{"anywhere", Anywhere()} : OneOf(all);
  }

  // With its panel or its mode, where it has several.
  void NoteScene(const std::string& name) {
    const bool isLevel = name == Strings::SCENE_IN_GAME || name == Strings::SCENE_SCORE_SCENE;
    memory_.Note("scene", name == Strings::SCENE_POPUP ? name + ":" + Scenes::ArgumentOf(name)
                          : isLevel ? fmt::format("{}:{}", name, NameOf(CurrentLevel::mode))
                                    : name);
    // What only playing leads to gets its share of mischief.
    if (spell_ == Spell::Playing && Below(8) == 0) Begin(Spell::Mischief, 30);
    memory_.results += name == Strings::SCENE_SCORE_SCENE;
  }

  static Purse Money() {
    return {SavedRecords::PlayerState().CoinBalance, SavedRecords::PlayerState().DiamondBalance};
  }
  // However the last run has ended, this one begins with its money.
  void CountTheMoney() {
    isLoaded_ = true;
    if (memory_.purse && memory_.purse != Money())
      fault_ = fmt::format("The last run ended with {} coins and diamonds, this one begins with {}",
                           fmt::join(*memory_.purse, " and "), fmt::join(Money(), " and "));
  }

  // A window draws only what changes from frame to frame. That must give the whole picture.
  void Draw() {
    for (int frame = 0; frame < 2; ++frame) {
      game_.Frame();
      Interface::Prepare();
      Screen::DrawChanges(&Engine::Draw);
    }
    const Pixels patched = Screen::TakePicture();
    if (patched.rgba != game_.Look().rgba) fault_ = "A change of the screen was not drawn";
  }

  void Say(const std::string& what) {
    last_.push_back(fmt::format("  {} [{}] {}", memory_.steps, OpenScenes(), what));
    if (last_.size() > 20) last_.pop_front();
    if (isTraced_) std::puts(last_.back().c_str()), std::fflush(stdout);
  }

  // What was never tapped is preferred: long ways get walked, too.
  Control Choose(const std::vector<Control>& controls) {
    std::vector<Control> fresh;
    std::ranges::copy_if(controls, std::back_inserter(fresh),
                         [&](auto& one) { return !tapped_.contains(one.path); });
    Control chosen = OneOf(!fresh.empty() && Below(2) ? fresh : controls);
    tapped_.insert(chosen.path);
    walked_.insert({std::exchange(lastTap_, chosen.path), chosen.path});
    memory_.Note("control", chosen.path);
    return chosen;
  }

  // Scenes count as deeper the later it first came to them. It remembers the taps that led back out of one.
  void LearnTheWay() {
    if (!Scenes::Active()) return;
    memory_.Note("place", Scenes::Open().front()->name);
    const std::vector<std::string> places = memory_.All("place");
    const auto depth = std::ranges::find(places, Scenes::Open().front()->name) - places.begin();
    if (depth < std::exchange(depth_, depth)) memory_.Note("retreat", lastTap_);
  }

  // Mostly what has only just appeared, in no circle, and seldom what is known to lead back.
  void GetOn(std::vector<Control> controls, const std::vector<Control>& before) {
    auto narrow = [&](auto isUnwanted) {
      if (!std::ranges::all_of(controls, isUnwanted)) std::erase_if(controls, isUnwanted);
    };
    const std::vector<std::string> retreats = memory_.All("retreat");
    if (Below(20)) narrow([&](const Control& one) { return std::ranges::count(retreats, one.path) > 0; });
    narrow([&](const Control& one) { return walked_.contains({lastTap_, one.path}); });
    if (Below(4))
      narrow([&](const Control& one) { return std::ranges::count(before, one.path, &Control::path) > 0; });
    const Control control = Choose(controls);
    if (Below(6) == 0) return Below(3) ? Scribble() : Drum(control);
    Say("go on with " + control.path);
    game_.TapAt(control.place);
    game_.Wait(0.6);
  }

  void PlayOn(const std::vector<Control>& controls, const std::vector<Control>& before) {
    for (const char* name : kOnward) {
      std::vector<Control> found = controls;
      std::erase_if(found, [&](const Control& one) { return one.path.find(name) == std::string::npos; });
      if (found.empty() || Below(10) == 0) continue;
      const Control control = Choose(found);
      Say("play on with " + control.path);
      game_.TapAt(control.place);
      return game_.Wait(0.5);
    }
    if (Below(2)) return GetOn(controls, before);
    if (Scenes::Open().size() == 1) return game_.Wait(0.5);
    Say("back");
    game_.PressBack();
    game_.Wait(0.5);
  }

  // Brings any button of a list that a finger can move into view: blind drags seldom reach a list's end.
  void Scroll() {
    const std::vector<const Object*> buttons = InTheLists();
    if (buttons.empty()) return;
    const Object& button = *OneOf(buttons);
    Say("scroll to " + button.Path());
    game_.ScrollTo(button);
  }

  void Begin(Spell spell, int mostSteps) {
    spell_ = spell;
    spellLeft_ = 5 + Below(mostSteps);
  }

  void Step() {
    if (--spellLeft_ < 0) Begin(OneOf<Spell>({Spell::Mischief, Spell::Exploring, Spell::Playing}), 150);
    if (Below(25) == 0) Scroll();
    const std::vector<Control> controls = Reachable(PointerTarget::Clicks);
    if (!controls.empty()) LearnTheWay();
    const std::vector<Control> before = std::exchange(controls_, controls);
    const std::string view = View();
    sameFor_ = view == std::exchange(view_, view) ? sameFor_ + 1 : 0;
    if (sameFor_ >= 25 || (controls.empty() && Below(4) == 0)) return SeekAWayOn(controls);
    if (spell_ != Spell::Mischief) {
      if (!Device::IsOnline()) SetOnline(true);
      if (controls.empty()) return game_.Wait(0.5);
      return spell_ == Spell::Playing ? PlayOn(controls, before) : GetOn(controls, before);
    }
    if (controls.empty()) return Disturb();
    const int roll = Below(100);
    if (roll >= 66) return Disturb();
    const Control control = Choose(controls);
    if (roll < 3) {
      Drum(control);
    } else if (roll < 52) {
      Say("tap " + control.path);
      game_.TapAt(control.place);
    } else if (roll < 62) {
      Say("tap twice " + control.path);
      game_.TapAt(control.place);
      game_.Wait(Below(3) * 0.06);
      game_.TapAt(control.place);
    } else {
      const Control other = Choose(controls);
      Say("two fingers " + control.path + " and " + other.path);
      Pointer::Press(1, control.place);
      Pointer::Press(2, other.place);
      game_.Frame();
      Pointer::Release(1, control.place);
      game_.Wait(Below(3) / 60.0);
      Pointer::Release(2, other.place);
      game_.Frame();
    }
    if (Keyboard::IsWanted())
      Keyboard::Type(OneOf<std::string>({"Anna", "<b>{0}%s", "عروس 👰", std::string(500, 'W')}));
    game_.Wait(OneOf<double>({0, 0.05, 0.2, 0.5, 0.5, 1}));
  }

  // Uses up hints, and finds differences.
  void Drum(const Control& control) {
    Say("drum on " + control.path);
    const int spread = OneOf<int>({1, Screen::Size().x / 2});
    for (int taps = 0; taps < 12; ++taps) {
      game_.TapAt(Around(control.place, spread));
      game_.Wait(0.15);
    }
  }

  // Scratches a card free, and spells words.
  void Scribble() {
    const Control from = SomePlace(Reachable(PointerTarget::Drags));
    Say("scribble on " + from.path);
    const int spread = OneOf<int>({Screen::Size().x / 2, Screen::Size().x});
    glm::vec2 place = from.place;
    Pointer::Press(0, place);
    for (int strokes = Below(80); strokes >= 0; --strokes) {
      game_.Frame();
      Pointer::Move(0, place = Around(from.place, spread));
    }
    Pointer::Release(0, place);
    game_.Frame();
  }

  // Everything but tapping a control.
  void Disturb() {
    const int roll = Below(100);
    if (roll < 8) {
      Scribble();
    } else if (roll < 28) {
      const Control from = SomePlace(Below(3) ? Reachable(PointerTarget::Drags) : InTheWorld());
      Say("drag " + from.path);
      game_.DragAt(from.place, Anywhere(), OneOf<double>({0.05, 0.3, 0.8}));
    } else if (roll < 50) {
      Say("back");
      lastTap_.clear();
      game_.PressBack();
    } else if (roll < 72) {
      const double seconds = OneOf<double>({0.1, 0.5, 1, 2, 5, 12});
      Say(fmt::format("wait {}", seconds));
      game_.Wait(seconds);
    } else if (roll < 80) {
      const Control thing = SomePlace(InTheWorld());
      Say("tap " + thing.path);
      game_.TapAt(thing.place);
    } else if (roll < 89) {
      const std::int64_t seconds =
          OneOf<int>({1, 1, 60, 60, 3600, 3600, 26 * 3600, 26 * 3600, 9 * 24 * 3600, -2 * 3600});
      Say(fmt::format("background for {} s", seconds));
      SetResting(true);
      WallClock::Set(WallClock::UtcMicroseconds() + seconds * 1'000'000);
      SetResting(false);
      game_.Frame(0.25);
    } else if (roll < 92) {
      const std::string fault = OneOf<std::string>({"", "", "", "", "load", "show", "reward"});
      Say("let ads fail at: " + fault);
      Settings::SetText("ads.fault", fault);
    } else if (roll < 99) {
      SetOnline(!Device::IsOnline() || Below(2));
    } else if (Below(2)) {
      Say("close the game");
      isClosed_ = true;
    } else {
      Say("kill the game");
      std::fflush(stdout);
      _exit(0);
    }
  }

  static void SetResting(bool resting) {
    World::SetFocus(!resting);
    World::SetPaused(resting);
    Audio::SetPaused(resting);
  }

  void SetOnline(bool online) {
    Say(online ? "network on" : "network off");
    Device::Facts().network = online ? Reachability::LocalNetwork : Reachability::None;
    game_.Frame();
  }

  // There is nothing to tap, or nothing has changed for long. Time, a tap, the back key or the network must.
  void SeekAWayOn(const std::vector<Control>& controls) {
    Say("seek a way on");
    sameFor_ = 0;
    for (int turn = 1; turn <= 2 * kPatience; ++turn) {
      if (turn == kPatience) SetOnline(true);
      if (turn % 30 == 0) game_.PressBack();
      else if (!controls.empty()) game_.TapAt(controls[turn % controls.size()].place);
      game_.Wait(0.5);
      if (Device::IsQuitting() || View() != view_) return;
    }
    const Object* above = Pointer::ObjectAt(glm::vec2(Screen::Size()) / 2.f);
    fault_ = fmt::format("Dead end for {} s: neither back nor any of {} controls changes {}. {} takes taps",
                         kPatience, controls.size(), view_.substr(0, 300),
                         !Pointer::IsEnabled() ? "Nothing"
                         : above               ? above->Path()
                                               : "The world");
  }

  void Judge() {
    memory_.clock = WallClock::UtcMicroseconds();
    for (const auto& lines = game_.LogLines(); read_ < lines.size(); ++read_) {
      if (lines[read_].level == LogLevel::Exception) fault_ = "Exception: " + lines[read_].text;
      if (lines[read_].level == LogLevel::Error) memory_.Note("error", lines[read_].text);
      if (lines[read_].level == LogLevel::Warning) memory_.Note("warning", lines[read_].text);
    }
    const auto& state = SavedRecords::PlayerState();
    if (isLoaded_) memory_.purse = Money();
    memory_.mostCoins = std::max(memory_.mostCoins, state.CoinBalance);
    if (state.CoinBalance < 0 || state.DiamondBalance < 0)
      fault_ =
          fmt::format("Negative balance: {} coins, {} diamonds", state.CoinBalance, state.DiamondBalance);
  }

  Playtest game_;
  const int seed_;
  Memory& memory_;
  std::mt19937 dice_;
  const bool isTraced_ = Number("MONKEY_TRACE", "0");
  bool isLoaded_ = false, isClosed_ = false;
  std::size_t read_ = 0;
  Spell spell_ = Spell::Mischief;
  int spellLeft_ = 0, sameFor_ = 0;  // steps
  std::ptrdiff_t depth_ = 0;
  std::string fault_, view_, lastTap_;
  std::vector<Control> controls_;
  std::deque<std::string> last_;
  std::set<std::string> tapped_;
  std::set<std::pair<std::string, std::string>> walked_;  // taps that followed each other
};

// Near the end of both lists, and with money for everything.
void BecomeAVeteran(Playtest& game) {
  journey::StartAgain(game);
  const int duels = LevelRules::GetMaxLevel(GameMode::Multiplayer);
  Saved::LevelsPlayed = LevelRules::GetMaxLevel(GameMode::SinglePlayer) - 1;
  Saved::MultiPlayerLevelsPlayed = duels - 1;
  MultiplayerUnlockConfiguration::SetUnlockedMPLevels(duels);
  Payout({.coins = 500'000, .diamonds = 5000}).Claim();
}

class Monkey : public testing::TestWithParam<int> {};
INSTANTIATE_TEST_SUITE_P(Seeds, Monkey,
                         testing::Range(Number("MONKEY_SEED", "1"),
                                        Number("MONKEY_SEED", "1") + Number("MONKEY_SEEDS", "2")),
                         testing::PrintToStringParamName());

}  // namespace

TEST_P(Monkey, BreaksNothing) {
  const int steps = Number("MONKEY_STEPS", "300");
  const std::string folder = fmt::format("{}/player-{}", Places::Persistent(), GetParam());
  Memory& memory = Memory::MakeShared();
  if (GetParam() % 2 == 0) journey::InAnEarlierRun(folder, journey::BecomeAdvanced);
  if (GetParam() % 4 == 0) journey::InAnEarlierRun(folder, BecomeAVeteran);
  int result = 0;
  while (result == 0 && memory.steps < steps) {
    ++memory.runs;
    std::fflush(stdout);
    if (pid_t game = fork(); game != 0) {
      waitpid(game, &result, 0);
      continue;
    }
    prctl(PR_SET_PDEATHSIG, SIGKILL);  // or it would play on after a test that was ended from outside
    Log::enabled = Number("MONKEY_TRACE", "0");
    std::string fault;
    {
      ::Run run(GetParam(), folder, memory);
      fault = run.Play(steps);
      if (fault.empty() && memory.steps == steps) run.TellLastSteps(5);
    }
    if (!fault.empty()) std::puts(fault.c_str());
    std::exit(!fault.empty());
  }
  fmt::print(
      "Seed {}: {} steps in {} runs, {} different controls, {} results, at most {} coins\nScenes: {}\n",
      GetParam(), memory.steps, memory.runs, memory.All("control").size(), memory.results, memory.mostCoins,
      fmt::join(memory.All("scene"), " "));
  for (const char* kind : {"warning", "error"})
    for (const std::string& line : memory.All(kind)) fmt::print("Logged {}: {}\n", kind, line);
  if (Number("MONKEY_CONTROLS", "0"))
    fmt::print("Tapped: {}\n", fmt::join(memory.All("control"), "\nTapped: "));
  EXPECT_FALSE(WIFSIGNALED(result)) << "crashed with signal " << WTERMSIG(result)
                                    << "; MONKEY_TRACE=1 shows the way";
  EXPECT_EQ(result, 0);
  EXPECT_EQ(memory.All("error"), std::vector<std::string>());
}
