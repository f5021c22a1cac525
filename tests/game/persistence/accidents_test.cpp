// What may happen to the player's files between two runs and in the middle of one, met by the real start.
#include <gtest/gtest.h>

#include "engine/data/one_string.h"
#include "engine/device/device.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/ui/label.h"
#include "game/foundation/constants/built_in_tables.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/levels/multiplayer_unlock.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/record_file.h"
#include "game/persistence/scriptable_object_holder.h"
#include "tests/support/journey.h"

using namespace engine;
using MyGame::Category;

namespace {

std::string InFolder(const std::string& name) { return Places::Persistent() + "/" + name; }
std::string PlayerFile() { return InFolder("PlayerState.bin"); }

// Reads the file and not the running game, to tell what has been saved from what is only in
// memory. A file that is missing or cannot be read gives the balance of a new record.
int CoinsOnDisk() {
  return FromJson<PlayerStateScriptObj>(LoadOneString(PlayerFile()).value_or("{}")).CoinBalance;
}

// A player with 50,000 coins, as a file.
std::string Rich() {
  PlayerStateScriptObj state;
  state.CoinBalance = 50'000;
  state.IsFirstRun = false;
  return ToJson(state);
}

// A folder in the place of a file: nobody can read or write it, whatever their rights.
void Block(const std::string& path) { Files::MakeFolder(path); }

// A test first puts files, settings or facts of the device in place and then starts the game,
// because the start is what reads them.
struct Accidents : testing::Test {
  void StartToIntro() {
    game.Load("Preloader");
    game.WaitFor([] { return journey::IsAt("Intro"); }, 5);
  }
  // The progress in the cloud is offered to a player who is signed in.
  void StartToTheOffer(const std::string& inTheCloud) {
    // Both the setting and the copy in the cloud have to be there before the Preloader runs. The
    // offer to restore comes after the terms are accepted.
    Settings::SetInt("games.signedIn", 1);
    Files::Write(InFolder("cloud/PVWSaveGame"), inTheCloud);
    game.Load("Preloader");
    game.WaitFor([&] { return game.IsShown("Terms/Accept"); }, 15);
    game.Wait(1);
    game.Tap("Terms/Accept");
    game.WaitFor([&] { return game.IsShown("Restore"); });
    game.Wait(1);
  }
  Playtest game;
};

TEST_F(Accidents, AFailedWriteIsToldAndTriedAgainAtTheEnd) {
  journey::PlayFirstRun(game);
  // A record is first written beside the old one under this name. With a folder in its place the
  // write fails, and the old file keeps its 18,000.
  Block(PlayerFile() + ".new");
  Saved::CoinBalance = 123;
  QorvPlayerState::Save(false);
  game.Wait(1);
  game.Tap("NotSaved/Ok");
  EXPECT_EQ(CoinsOnDisk(), 18'000);

  // With the way free again, quitting must write the 123 that is still in memory, without another
  // call of Save.
  Files::DeleteFolder(PlayerFile() + ".new");
  World::Quit();
  EXPECT_EQ(CoinsOnDisk(), 123);
}

TEST_F(Accidents, WhatIsEarnedWithoutRoomIsSavedWhenThePlayerComesBackFromMakingSome) {
  journey::PlayFirstRun(game);
  Device::Facts().freeStorage = 20;
  Saved::CoinBalance = 123;
  QorvPlayerState::Save(false);
  // Coming back is what tries the save again. The storage is still at 20 here, so the file must
  // stay as it was; at 500 the same call writes it.
  World::SetFocus(true);
  EXPECT_EQ(CoinsOnDisk(), 18'000);

  Device::Facts().freeStorage = 500;
  World::SetFocus(true);
  EXPECT_EQ(CoinsOnDisk(), 123);
}

TEST_F(Accidents, ARecordThatCannotBeOpenedStopsTheStart) {
  Block(PlayerFile());
  // A good older copy is there, yet the start must not go on with it: the newer record exists and
  // may be readable next time. The copy must also be unchanged after the player has quit.
  SaveOneString(FileWriter::Previous(PlayerFile()), Rich());
  game.Load("Preloader");
  game.Wait(5);
  EXPECT_TRUE(journey::IsAt("Preloader"));
  game.Tap("NotLoaded/Ok");
  EXPECT_TRUE(Device::IsQuitting());
  EXPECT_EQ(LoadOneString(FileWriter::Previous(PlayerFile())), Rich());
}

TEST_F(Accidents, SettingsThatCannotBeOpenedStopTheStart) {
  Block(InFolder("settings.json"));
  game.Load("Preloader");
  game.Wait(5);
  EXPECT_TRUE(journey::IsAt("Preloader"));
  EXPECT_TRUE(game.IsShown("NotLoaded/Ok"));
  // The start must stop before it makes a record, or a new player would take the place of the old
  // one.
  EXPECT_FALSE(Files::Exists(PlayerFile()));
}

// The version of the saved data rises in each run. Saved by this one, the next would take no step of the update.
TEST_F(Accidents, AStartWithoutRoomSavesNothingEvenWhenThereIsRoomLater) {
  SaveOneString(PlayerFile(), R"({"IsFirstRun":false,"INSTALLED_VERSION":7})");
  // The file is compared as bytes, so that even a change of the version alone would be noticed.
  const auto before = Files::Read(PlayerFile());
  Device::Facts().freeStorage = 20;
  game.Load("Preloader");
  game.Wait(5);
  // Room comes back while the same run goes on. Neither a forced save nor quitting may write now,
  // as this run began without being able to save its update.
  Device::Facts().freeStorage = 500;
  QorvPlayerState::Save(true);
  World::Quit();
  EXPECT_EQ(Files::Read(PlayerFile()), before);
  EXPECT_FALSE(Files::Exists(InFolder("GameData.bin")));
}

TEST_F(Accidents, ATextWithoutAKnownKeyIsNoRecord) {
  // This is good JSON, but no key in it is known. It must count as lost, so that the previous copy
  // with 50,000 is taken instead of an empty player.
  SaveOneString(PlayerFile(), "{}");
  SaveOneString(FileWriter::Previous(PlayerFile()), Rich());
  StartToIntro();
  EXPECT_EQ(Saved::CoinBalance, 50'000);
  // The last text opens 100,000 lists inside each other, to see that deep nesting is refused and
  // does not use up the stack. The message shows its first nine characters.
  for (const std::string& copy : {std::string("null"), std::string("{}"), std::string(100'000, '[')})
    EXPECT_FALSE(ScriptableObjectHolder::TakeCloudCopy(copy)) << copy.substr(0, 9);
}

TEST_F(Accidents, ALostRecordDoesNotReplaceTheOneInTheCloud) {
  // The cloud has been loaded once before. The offer must still come when the record on the device
  // is lost.
  ScriptableObjectHolder::SetHasLoadedCloudSave(true);
  Files::Write(PlayerFile(), "damaged");
  StartToTheOffer(Rich());
  // There is no previous copy, so the device has nothing to show against the cloud. Restoring must
  // bring the 50,000 to the disk and not only into memory.
  EXPECT_EQ(game.TextOf("Device/LevelCount"), "0");
  game.Tap("Restore");
  game.Wait(0.5);
  EXPECT_EQ(CoinsOnDisk(), 50'000);
}

TEST_F(Accidents, ARestoredProgressIsThereAtOnce) {
  PlayerStateScriptObj state;
  state.IsFirstRun = false;
  state.LevelsPlayed = 9;
  state.FTUE = MyGame::FTUEStates::FTUEFinished;
  state.CurrentLanguage = MyGame::Languages::German;
  state.ChangedLanguage = true;
  StartToTheOffer(ToJson(state));
  game.Tap("Restore");
  game.Wait(1);
  game.Tap("Ok");
  game.Wait(2);
  EXPECT_EQ(TextLocalization::CurrentLanguage(), "German");
  // Nine levels are played, so the tenth is next. The text is made after the restore, when the
  // language is German, and so a label left in the old language does not match.
  const std::string next = Translated("level_x_of_y", 10, LevelRules::GetMaxLevel(GameMode::SinglePlayer));
  EXPECT_TRUE(std::ranges::any_of(Object::FindAll<Label>(), [&](Label* it) { return it->Text() == next; }))
      << next;
}

TEST_F(Accidents, ARestoreThatCannotBeWrittenLeavesThisDevicesProgress) {
  journey::PlayFirstRun(game);
  // A picture that belongs to the progress on this device. It may go only when that progress has
  // really been replaced.
  const std::string picture = InFolder("Profile/SinglePlayer/MVLB_0_9.png.bytes");
  Files::Write(picture, std::string_view("picture"));
  const std::string ofAnOlderVersion = R"({"CoinBalance":50000,"INSTALLED_VERSION":10})";
  Block(PlayerFile() + ".new");
  EXPECT_FALSE(ScriptableObjectHolder::TakeCloudCopy(ofAnOlderVersion));
  EXPECT_EQ(Saved::CoinBalance, 18'000);
  EXPECT_TRUE(Files::Exists(picture));
  Files::DeleteFolder(PlayerFile() + ".new");
  // Nothing of the refused copy may wait to be written: once the way is free, the file must still
  // hold 18,000.
  EXPECT_TRUE(FileWriter::Finish());
  EXPECT_EQ(CoinsOnDisk(), 18'000);

  // The same copy is taken now that it can be written, and the picture of the replaced progress
  // goes with it.
  EXPECT_TRUE(ScriptableObjectHolder::TakeCloudCopy(ofAnOlderVersion));
  EXPECT_FALSE(Files::Exists(picture));
}

TEST_F(Accidents, WhatWasBoughtNeedsNoInventoryFile) {
  // The list in the player's record is enough to unlock the dress, as no inventory file is written
  // here.
  SaveOneString(PlayerFile(), R"({"IsFirstRun":false,"itemsUnlocked":["dress_20"]})");
  StartToIntro();
  EXPECT_TRUE(QorvPlayerState::GetTable(Category::Dress, "dress_20")->IsUnlocked());

  Table& hair = QorvPlayerState::GetSourceTable(Category::Hair, false)->back();
  // Locked first, so that the unlocking can come only from the copy. It must reach the items of
  // the running game without a new start.
  hair.UpdateStatus(false);
  EXPECT_TRUE(ScriptableObjectHolder::TakeCloudCopy(R"({"itemsUnlocked":[")" + hair.label() + R"("]})"));
  EXPECT_TRUE(hair.IsUnlocked());
}

TEST_F(Accidents, LostSettingsDoNotSkipAnUpdate) {
  // The version is given in the record alone and no setting is written. The start must go by this
  // 7 and bring the unlocked mode through the update.
  SaveOneString(PlayerFile(), R"({"IsFirstRun":false,"INSTALLED_VERSION":7,"MultiPlayerUnlocked":1})");
  StartToIntro();
  EXPECT_EQ(Saved::MultiPlayerUnlocked, 1);
}

TEST_F(Accidents, LostSettingsBuyNoStyleEvents) {
  MultiplayerUnlockConfiguration rule;
  rule.Load(BuiltInTables::LoadTextAssets("MultiplayerUnlockByMilestonesData"), false);
  // The game's own rule tells how many events 20 levels reach, so the test holds for other tables
  // too.
  const int reached = rule.GetUnlockedMilestoneLevels(20);
  SaveOneString(PlayerFile(), R"({"IsFirstRun":false,"LevelsPlayed":20,"INSTALLED_VERSION":13})");
  SaveOneString(InFolder("GameData.bin"),
                fmt::format(R"({{"MultiPlayerUnlocked":1,"NoOfMPLevelsUnlocked":{}}})", reached));
  StartToIntro();
  // Exactly what was reached by playing is open, and it must not be taken for a purchase.
  EXPECT_EQ(StyleEventAccess::Now().unlocked, reached);
  EXPECT_FALSE(Saved::AreStyleEventsBought);
}

TEST_F(Accidents, NumbersOutOfRangeAreBroughtIntoIt) {
  // Coins below zero become 0, and 3,000,000,000 diamonds become 2,147,483,647, the most an int
  // can hold. The levels and sessions already stand at that limit, where adding one would
  // overflow, and the start has to get through without an error.
  SaveOneString(PlayerFile(), R"({"CoinBalance":-5,"DiamondBalance":3000000000,"LevelsPlayed":2147483647,
      "LastCompletedWordConnectLevel":2147483647,"IsFirstRun":false,"SessionCount":4,"INSTALLED_VERSION":13,"QorvConsentShown":2})");
  SaveOneString(InFolder("GameData.bin"), R"({"PopupSessionCount":2147483647})");
  journey::StartAgain(game);
  EXPECT_EQ(Saved::CoinBalance, 0);
  EXPECT_EQ(Saved::DiamondBalance, INT_MAX);
  EXPECT_EQ(game.Errors(), "");
}

}  // namespace
