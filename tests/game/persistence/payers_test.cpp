// Whoever takes or gives money saves it in one step with what it was for: a kill at any moment leaves all of it
// or nothing. The test "Structure" finds the sources of payers that are missing here.
//
//   KILLS_SEED   the first seed (1)   KILLS_SEEDS   how many, each with other prizes (1)
//
// With even seeds frames overtake the work in the background, whose files are then written in between.
#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/random.h"
#include "engine/data/one_string.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/redeem_code_config.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/results/screen/score_handler.h"
#include "game/styling/in_game_script.h"
#include "game/ui/popups/popup.h"
#include "tests/game/mini_games/player.h"
#include "tests/game/special_events/road.h"
#include "tests/monkey/settings.h"
#include "tests/support/kills.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

using namespace engine;

namespace {

// What the player meets after a payment, and is not part of it.
constexpr const char* kLater[] = {"GameData.bin FTUE_HOMESCREEN",
                                  "GameData.bin FTUE_TAP_CHAPTER_SP",
                                  "PlayerState.bin FTUEChapterNameSD",
                                  "settings.json UpdateAlertCount",
                                  "settings.json GOOGLE_CMP_REQUESTED",
                                  "settings.json CONTENT_MOVED",
                                  "PromoSeqData.bin"};

// All that a start finds, by file and key. Where a file is missing the save before it counts.
using Found = std::map<std::string, std::string>;

// Flattens the records under the persistent folder into one map from "file key" to the value's
// JSON text, such as "PlayerState.bin CoinBalance". Two moments can then be compared with a plain
// map comparison.
Found FindAll() {
  Found found;
  const auto add = [&](const std::string& path, const std::string& text) {
    const Json record = ParseJson(text);
    // The path is cut to the part below the persistent folder, and the added 1 skips the slash.
    // Without the cut, the same key would differ from one kill's folder to the next.
    for (const auto& [key, value] : record.items())
      found[path.substr(Places::Persistent().size() + 1) + " " + key] = value.dump();
  };
  for (const char* pattern : {"*.bin", "*.bin.previous", "settings.json", "settings.json.previous"})
    for (const std::string& file : Files::List(Places::Persistent(), pattern, Files::Depth::All)) {
      // For a name without ".previous" find gives npos, so path stays equal to file.
      const std::string path = file.substr(0, file.find(".previous"));
      // The copy of the save before counts only while its main file is absent; otherwise its old
      // values would overwrite the current ones under the same keys.
      if (path != file && Files::Exists(path)) continue;
      // This matches entries of kLater that are a bare file name, such as PromoSeqData.bin.
      // Entries with a key after the file name never match here and are erased one by one below.
      if (std::ranges::find(kLater, path.substr(path.rfind('/') + 1)) != std::end(kLater)) continue;
      // The .bin files hold their JSON wrapped as one string, while the settings are plain text. A
      // file that gives no text becomes an empty object and adds no keys.
      add(path, (path.ends_with(".bin") ? LoadOneString(file) : Files::ReadText(file)).value_or("{}"));
    }
  for (const char* key : kLater) found.erase(key);
  return found;
}

// The lookup by [] adds a missing key with empty text, which is why the map is not const. Coins
// and diamonds are joined, so a change of either one changes the result.
std::string MoneyIn(Found& found) {
  return found["PlayerState.bin CoinBalance"] + " " + found["PlayerState.bin DiamondBalance"];
}

// What a kill at each moment of a play would leave, without what repeats.
std::vector<Found> Steps(const std::function<void()>& play) {
  // Whatever the way there left unsaved goes to the disk first. Otherwise the first save of the
  // play would carry it along and it would look like part of the payment.
  QorvPlayerState::Save(false);
  FileWriter::Finish();
  // It must exist before the play starts, and its folders are read only after the play has ended.
  Kills kills;
  play();
  std::vector<Found> steps;
  const std::vector<std::string> folders = kills.Folders();
  fmt::print("{} kills\n", folders.size());
  for (const std::string& folder : folders) {
    // Each folder in turn becomes the persistent place, so that recovery and reading work on that
    // moment as a new start would.
    Places::Use(folder);
    FileWriter::Recover();
    // Only neighbours are compared: the states A, A, B, B give two steps, but A, B, A gives three,
    // since going back is a change as well. The test for empty comes first because back() needs an
    // element.
    if (Found found = FindAll(); steps.empty() || found != steps.back()) steps.push_back(std::move(found));
  }
  return steps;
}

// Lists the keys of the later state that are new or have another value. Both values are cut to 80
// characters, because some keys hold whole lists.
std::string Difference(const Found& before, const Found& after) {
  std::string text;
  for (const auto& [key, value] : after)
    if (const auto old = before.find(key); old == before.end() || old->second != value)
      text += "\n  " + key + ": " + (old == before.end() ? "none" : old->second).substr(0, 80) + " -> " +
              value.substr(0, 80);
  return text;
}

// One way to pay, split in two: reach runs before anything is recorded, and pay is the only part
// that Steps watches. Anything that saves on its own account belongs in reach, or the test would
// count it as a second step. The source names the production file that the entry covers.
struct Payer {
  const char *name, *source;
  void (*reach)(Playtest&);  // from the first scene to the moment before
  void (*pay)(Playtest&);
};
// GoogleTest finds this by its name and prints the payer's name in failures instead of the bytes
// of the struct.
void PrintTo(const Payer& payer, std::ostream* out) { *out << payer.name; }

// --- Ways ---

void Lay(Playtest& game, const char* scene, const char* panel = "") {
  ComeHome(game);
  // The scene is laid over the home scene instead of replacing it. PopUp needs the name of the
  // panel to show, while DailyGiftBoxes and OlderStore are loaded without one.
  LevelLoader::LoadLevelAdditive(scene, panel);
  game.Wait(0.6);
}

void GoTo(Playtest& game, const char* tile) {
  ComeHome(game);
  Open(game, tile);
}

void OpenLevel(Playtest& game) {
  ComeHome(game);
  styling::OpenLevel(game, 0);
  styling::DismissTips(game);
}

// An item that must be bought, as a tray would offer it.
void TryOn(Playtest& game) {
  OpenLevel(game);
  styling::OpenCanvas(game, MyGame::Category::Dress);
  for (const Table& row : *QorvPlayerState::GetSourceTable(MyGame::Category::Dress, true)) {
    // Passes over rows that are already unlocked and rows whose cost is zero, since neither would
    // lead to a purchase.
    if (row.IsUnlocked() || !Qorv::GameManager::GetItemCost(row.label())) continue;
    // Takes the first row that is left, by the call for a tapped thumbnail, and ends the search.
    // The button "Get" is left for pay.
    InGameScript::instance->takeActionFromThumbnail(row, {}, true);
    break;
  }
  game.Wait(0.3);
}

void RunOutOfTime(Playtest& game) {
  ComeHome(game);
  // Set before the level opens, so that the clock begins with almost nothing left and TimeOut
  // comes soon after the tutorial is closed.
  Saved::MultiplayerTimer = 1;
  styling::OpenLevel(game, 0, GameMode::Multiplayer);
  game.Wait(2);
  game.Tap("TimerTutorial/Panel/Ok");
  game.WaitFor([&] { return game.IsShown("TimeOut"); });
  game.Wait(0.4);
}

void ReachAMilestone(Playtest& game) {
  // Ends with the Reached panel open and its Claim untouched, so a caller can claim it in reach or
  // record it in pay.
  styling::Arrive(game);
  road::OpenTheEvents(game);
  road::Enter(game, 1);
  road::FinishAll(game, 90);
  game.WaitFor([&] { return game.IsShown("Reached/Panel/Claim"); });
  game.Wait(0.5);
}

// The milestones before it are claimed first.
void ReachTheMegaReward(Playtest& game) {
  ReachAMilestone(game);
  // Two milestones come first, and each needs a tap on Claim and then on Thanks. Both buttons sit
  // on the same panel, so each one is waited for before it is tapped.
  for (const char* button : {"Claim", "Thanks", "Claim", "Thanks"}) {
    game.WaitFor([&] { return game.IsShown(std::string("Reached/Panel/") + button); });
    game.Wait(0.5);
    game.Tap(std::string("Reached/Panel/") + button);
  }
  game.WaitFor([&] { return game.IsShown("MegaReached"); });
  game.Wait(0.5);
}

// Each entry becomes a test of its own. Its name is part of the test's name and of its folder, so
// it must be unique and consist of letters and digits. Where a prize can be doubled after it was
// paid, the first payment belongs in reach, so that only the doubling is recorded.
const Payer kPayers[] = {
    {"Welcome", "home/screen/welcome",
     [](Playtest& game) {
       // Starts at the Preloader itself instead of coming home first, because this gift belongs to
       // the very first start. The terms have to be accepted before Begin is shown.
       game.Load("Preloader");
       journey::AcceptTheTerms(game);
       game.WaitFor([&] { return game.IsShown("Begin"); }, 5);
     },
     [](Playtest& game) { game.Tap("Begin"); }},
    {"PromisedReward", "home/start/intro",
     [](Playtest& game) {
       // The promised amount is set only after coming home, so that the loading of Intro in pay is
       // what meets it.
       ComeHome(game);
       Saved::PendingReward = 700;
     },
     [](Playtest& game) { game.Load("Intro"); }},
    {"LevelReward", "results/screen/claim",
     [](Playtest& game) {
       OpenLevel(game);
       styling::PlayToTheEnd(game);
       game.WaitFor([&] { return game.IsShown("Take"); });
       game.Wait(1);
     },
     [](Playtest& game) { game.Tap("Take"); }},
    {"DoubledLevelReward", "results/screen/claim",
     [](Playtest& game) {
       OpenLevel(game);
       styling::PlayToTheEnd(game);
       game.WaitFor([&] { return game.IsShown("Take"); });
       game.Wait(1);
     },
     [](Playtest& game) {
       // Take stays untapped, so the recorded steps hold the doubling and its video alone. The
       // doubling is called on the script directly.
       ScoreHandlerScript::instance->doubleCoins();
       journey::WatchTheVideo(game);
     }},
    {"CoinBox", "economy/gifts/prize_panel", [](Playtest& game) { GoTo(game, "Places/Gift"); },
     [](Playtest& game) { game.Tap("CoinBox"); }},
    {"VipBox", "economy/gifts/prize_panel", [](Playtest& game) { GoTo(game, "Places/Gift"); },
     [](Playtest& game) { Watch(game, "VipBox"); }},
    {"DoubledGift", "economy/gifts/prize_panel",
     [](Playtest& game) {
       GoTo(game, "Places/Gift");
       // The plain gift is paid here, outside the recording; pay then adds only the doubling.
       game.Tap("CoinBox");
       game.WaitFor([&] { return game.IsShown("DoubleCoins"); });
       game.Wait(2);
     },
     [](Playtest& game) { Watch(game, "DoubleCoins"); }},
    {"UpdateGift", "economy/gifts/new_update_diamond_panel",
     [](Playtest& game) { Lay(game, "PopUp", "NewDiamondUpdate"); },
     [](Playtest& game) { game.Tap("NewDiamondUpdate/Claim"); }},
    {"Daily", "economy/daily/daily_rewards_scene", [](Playtest& game) { GoTo(game, "Places/Daily"); },
     [](Playtest& game) { game.Tap("Offer/Collect"); }},
    {"DailyBonus", "economy/daily/daily_rewards_scene", [](Playtest& game) { GoTo(game, "Places/Daily"); },
     [](Playtest& game) { Watch(game, "Offer/Bonus"); }},
    {"DailyBox", "economy/daily/gift_box_panels", [](Playtest& game) { Lay(game, "DailyGiftBoxes"); },
     [](Playtest& game) { game.Tap("Box1"); }},
    {"DoubledDailyBox", "economy/daily/gift_box_panels",
     [](Playtest& game) {
       Lay(game, "DailyGiftBoxes");
       // Opening the box pays for the first time, so it has to happen before the recording begins.
       game.Tap("Box1");
       game.WaitFor([&] { return game.IsShown("Opened/Double"); }, 3);
     },
     [](Playtest& game) { Watch(game, "Opened/Double"); }},
    {"StorePerk", "economy/store/store_scene",
     [](Playtest& game) {
       GoTo(game, "Places/Store");
       // One video is watched in advance, which makes the recorded one the second.
       Watch(game, "FreeCoins/Watch");
     },
     [](Playtest& game) { Watch(game, "FreeCoins/Watch"); }},
    {"StoreSwap", "economy/store/swap_currency", [](Playtest& game) { GoTo(game, "Places/Store"); },
     [](Playtest& game) { game.Tap("Swap/Do"); }},
    {"OlderStore", "economy/store/older_store", [](Playtest& game) { Lay(game, "OlderStore"); },
     [](Playtest& game) { Watch(game, "FreeCoins/Watch"); }},
    {"LastOfAStreak", "economy/streak/ui_reward_streak",
     [](Playtest& game) {
       ComeHome(game);
       // Four videos count as watched before the scene loads, so the claim in pay follows on the
       // fourth.
       Saved::WatchedVideoForCoinsCount = 4;
       LevelLoader::LoadLevelAdditive("RewardStreak");
       game.Wait(0.6);
     },
     [](Playtest& game) { Watch(game, "Step/Claim"); }},
    {"Surprise", "economy/surprise/surprise_reward_popup",
     [](Playtest& game) {
       ComeHome(game);
       // Set before the level opens, so that the Surprise panel is already up when pay taps its
       // Claim.
       Saved::GetSurpriseRewardProgress.showPopAt = 0;
       styling::OpenLevel(game, 0);
       game.Wait(0.6);
     },
     [](Playtest& game) { game.Tap("Surprise/Panel/Claim"); }},
    {"SpinWheel", "mini_games/rewards/timed_game_reward",
     [](Playtest& game) {
       ComeHome(game);
       journey::TapTile(game, "tile_lucky_spin");
       game.Wait(0.6);
     },
     [](Playtest& game) { Spin(game); }},
    {"ScratchCard", "mini_games/rewards/timed_game_reward",
     [](Playtest& game) {
       ComeHome(game);
       journey::TapTile(game, "tile_scratch_card");
       game.Wait(0.6);
     },
     [](Playtest& game) { Scratch(game); }},
    {"Differences", "spot_the_difference/play/gameplay_handler",
     [](Playtest& game) {
       ComeHome(game);
       OpenTheDifferences(game);
       // The ranges 0 to 4 and 4 to 5 meet at 4: four differences are found here, and the one that
       // completes the picture is left for pay.
       FindDifferences(game, 0, 4);
     },
     [](Playtest& game) { FindDifferences(game, 4, 5); }},
    {"RedeemedCode", "mini_games/redeem/redeem_popups",
     [](Playtest& game) {
       ComeHome(game);
       // Tests begin at noon of 2 January 2025.
       Qorv::GameManager::redeemCodeConfig->UpdateRewardDataFromRemote(
           R"({"RewardSets": [{"Key": "IDO", "Rewards": [{"Amount": 700}], "Date": "2025-01-02 00:00:00"}]})");
       // By now the config knows the code. The list of games is dragged to bring the redeem card
       // into reach, and the code is typed but not submitted.
       OpenTheHub(game);
       game.Drag("Games/List", {0, 800});
       game.Wait(1.5);
       Open(game, "redeem_insta/Play");
       game.Type("Code", "IDO");
     },
     [](Playtest& game) { game.Tap("Submit"); }},
    {"WordPuzzle", "mini_games/word_connect/host/progress",
     [](Playtest& game) {
       ComeHome(game);
       journey::TapTile(game, "tile_word_thread");
       game.Wait(1);
       Open(game, "Ok");
       // Leaves one word open, the last of the level, which pay then spells to finish the puzzle.
       Solve(game, 1);
     },
     [](Playtest& game) {
       Spell(game, Controller().CurrentActiveLevel()->puzzle.Level().Words.back().Word);
     }},
    {"CoinLetters", "mini_games/word_connect/host/progress",
     [](Playtest& game) {
       ComeHome(game);
       Saved::LastCompletedWordConnectLevel = 7;  // the first levels have no coins
       journey::TapTile(game, "tile_word_thread");
       game.Wait(1);
       Open(game, "Ok");
     },
     [](Playtest& game) {
       // The words are copied, so the iterator found in them stays valid while its word is used.
       // It is dereferenced without a check, so the level must have a word with coins; the saved
       // level 7 sees to that.
       const auto words = Controller().CurrentActiveLevel()->puzzle.Level().Words;
       Spell(game, std::ranges::find_if(words, [](auto& one) { return !one.CoinIndices.empty(); })->Word);
     }},
    {"DoubledPuzzle", "mini_games/word_connect/screens/result_screens",
     [](Playtest& game) {
       ComeHome(game);
       Settings::SetInt("FTUE_HowToPlay", 1);
       game.Load("WordConnectCheats");
       game.Wait(0.5);
       // Called without a number, unlike in WordPuzzle, this solves the whole puzzle. The plain
       // reward is therefore due before ClaimTwice is recorded.
       Solve(game);
       game.WaitFor([&] { return game.IsShown("ClaimTwice"); }, 2);
       game.Wait(0.5);
     },
     [](Playtest& game) { Watch(game, "ClaimTwice"); }},
    {"DoubledSpin", "mini_games/rewards/held_prize",
     [](Playtest& game) {
       ComeHome(game);
       journey::TapTile(game, "tile_lucky_spin");
       game.Wait(0.6);
       // The spin belongs to reach, because SpinWheel already covers its own payment; here only
       // the doubling is recorded.
       Spin(game);
     },
     [](Playtest& game) { Watch(game, "Reward/Double"); }},
    {"Milestone", "timed_modes/screens/progress_block", ReachAMilestone,
     [](Playtest& game) { game.Tap("Reached/Panel/Claim"); }},
    {"DoubledMilestone", "timed_modes/screens/reward_popups",
     [](Playtest& game) {
       ReachAMilestone(game);
       // The milestone itself is claimed before the recording, and the wait gives the Double
       // button time to follow.
       game.Tap("Reached/Panel/Claim");
       game.Wait(1.2);
     },
     [](Playtest& game) { Watch(game, "Reached/Panel/Double"); }},
    {"MegaReward", "timed_modes/screens/progress_block", ReachTheMegaReward,
     [](Playtest& game) { game.Tap("MegaReached/Panel/Claim"); }},
    {"DoubledMegaReward", "timed_modes/screens/reward_popups", ReachTheMegaReward,
     [](Playtest& game) { Watch(game, "MegaReached/Panel/Double"); }},
    {"EventResult", "ui/popups/popup_buttons", [](Playtest& game) { Lay(game, "PopUp", "AdRemoved"); },
     [](Playtest&) {
       // The amount is set and collected by code instead of a tap, and both happen inside the
       // recorded play.
       Qorv::GameManager::totalReward = 50;
       PopUp::instance->getReward();
     }},
    {"CelebratedReward", "results/collect/currency_collect_animation",
     [](Playtest& game) {
       ComeHome(game);
       game.Load("ResultEffects");
     },
     [](Playtest& game) { game.Tap("Play"); }},
    {"StyleEvents", "gamedata/levels/style_event_access",
     [](Playtest& game) { Lay(game, "PopUp", "PopupMultiplayerUnlock"); },
     [](Playtest& game) { game.Tap("Unlock"); }},
    {"StyleEventsByCoins", "ui/popups/coin_panels",
     [](Playtest& game) { Lay(game, "PopUp", "UnlockStyleEvent"); },
     [](Playtest& game) { game.Tap("UnlockMode/Unlock"); }},
    {"StyleDiary", "ui/popups/coin_panels",
     [](Playtest& game) {
       ComeHome(game);
       // The diary is locked again and given a cost of 300 before its panel loads, so that the
       // Unlock button has something to sell.
       Saved::SinglePlayerUnlocked = 0;
       Saved::SinglePlayeUnlockCost = 300;
       LevelLoader::LoadLevelAdditive("PopUp", "UnlockStyleDiary");
       game.Wait(0.6);
     },
     [](Playtest& game) { game.Tap("UnlockMode/Unlock"); }},
    {"Item", "styling/tray/locked_item_panel", TryOn, [](Playtest& game) { game.Tap("Get"); }},
    {"ExtraTime", "styling/clock/time_out", RunOutOfTime, [](Playtest& game) { game.Tap("BuyTime"); }},
};

// Runs one test for each row of kPayers.
class AnyPayer : public testing::TestWithParam<Payer> {};
INSTANTIATE_TEST_SUITE_P(Kill, AnyPayer, testing::ValuesIn(kPayers),
                         [](const auto& test) { return std::string(test.param.name); });

// Covers the two modes in which a submitted look counts as a level played.
class SubmittedLook : public testing::TestWithParam<GameMode> {};
INSTANTIATE_TEST_SUITE_P(Kill, SubmittedLook, testing::Values(GameMode::SinglePlayer, GameMode::Multiplayer),
                         [](const auto& test) { return std::string(NameOf(test.param)); });

}  // namespace

TEST_P(AnyPayer, LeavesAllOrNothing) {
  // The seeds run from first to first + count - 1, so the defaults give a single run with seed 1.
  const int first = monkey::Number("KILLS_SEED", "1"), count = monkey::Number("KILLS_SEEDS", "1");
  for (int seed = first; seed < first + count; ++seed)
    journey::InAnEarlierRun(
        fmt::format("{}/{}{}", Places::Persistent(), GetParam().name, seed), [seed](Playtest& game) {
          // Seeded before reach, so that a failing seed can be repeated with the same prizes on
          // the way as well.
          Random::Seed(seed);
          GetParam().reach(game);
          // Set after reach, right before the recording: seed 1 gives 1 and waits for the
          // background work, while seed 2 gives 0 and lets the frames run ahead.
          Player::waitsForWork = seed % 2;
          std::vector<Found> steps = Steps([&] {
            GetParam().pay(game);
            // Saves that trail behind the payment must still fall into the recording, or a second
            // step would go unnoticed.
            game.Wait(3);
          });
          // Guards against a test that proves nothing: if no money moved, a single unchanged state
          // would pass the loop below.
          EXPECT_NE(MoneyIn(steps.front()), MoneyIn(steps.back()));
          // Two steps are right, the state before and the state after. Each step from the third on
          // means that something was saved apart, and the message shows both neighbouring changes.
          // With four steps there are two failures.
          for (std::size_t step = 2; step < steps.size(); ++step)
            ADD_FAILURE() << "saved apart from each other:" << Difference(steps[step - 2], steps[step - 1])
                          << "\nand" << Difference(steps[step - 1], steps[step]);
        });
}

// The reward is shown and paid only by the result.
TEST_P(SubmittedLook, CountsTogetherWithItsReward) {
  Playtest game;
  styling::OpenLevel(game, 0, GetParam());
  // The tutorial does not appear in both modes, so it is closed only if it is there.
  if (game.IsShown("TimerTutorial")) game.Tap("TimerTutorial/Panel/Ok");
  styling::DressEveryCanvas(game);
  styling::OpenPreview(game);
  std::vector<Found> steps = Steps([&] { styling::Submit(game); });
  // Each mode counts its finished levels under a key of its own.
  const std::string played = GetParam() == GameMode::SinglePlayer ? "PlayerState.bin LevelsPlayed"
                                                                  : "PlayerState.bin MultiPlayerLevelsPlayed";
  // In every step a reward is pending exactly when the count of levels has moved away from the
  // first step. For the first step itself this means that nothing may be pending yet. The values
  // are JSON text, so they are compared with "0" and not with a number.
  for (Found& found : steps)
    EXPECT_EQ(found["GameData.bin PendingReward"] != "0", found[played] != steps[0][played]);
  // Without this the loop would also pass if the submission had saved nothing at all.
  EXPECT_NE(steps.back()["GameData.bin PendingReward"], "0");
}
