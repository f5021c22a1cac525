// The player's album, played by touch.
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/settings/settings.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/look/profile_folders.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/info/level_info_popup.h"
#include "game/levels/list/scroller_class.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/profile/looks/look_photo.h"
#include "game/profile/screen/profile_screen.h"
#include "game/results/pictures/picture_files.h"
#include "game/results/screen/score_handler.h"
#include "game/services/sharing/storage_permission.h"
#include "game/special_events/special_event_handler.h"
#include "tests/game/profile/album.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

using namespace engine;
using Names = std::vector<std::string>;

namespace {

// Pictures are kept under level ids while the tests think in places of the playing order, so a
// place has to go through the level order first. IdAt(3) is the id of the fourth level.
int IdAt(int position, GameMode mode = GameMode::SinglePlayer) {
  return GameDataManager::GetLevelOrder(mode, position);
}
// Asks a tile of the grid for its LookPhoto without tapping it, so that checking for a picture
// doesn't open the look.
LookPhoto& PhotoOf(const std::string& name) { return *Player::Find(name).GetInChildren<LookPhoto>(); }

// The half second lets the look open before a test reaches for the buttons under Held.
void Preview(Playtest& game, const std::string& card) {
  game.Tap("Photos/" + card);
  game.Wait(0.5);
}

}  // namespace

// The first result is claimed and the second is left standing, so the replay from the album has a
// reward to settle on its way out. Both levels must be in the album, in the order they were
// played.
TEST(Profile, TwoLooksAreFoundOneIsSharedAndTheOtherStyledAgain) {
  Playtest game;
  journey::PlayFirstRun(game);
  album::ShareSheet sheet;
  journey::EnterLevel(game, 0);
  styling::PlayToTheEnd(game);
  results::Claim(game);
  results::TapNext(game);
  journey::PassTheCard(game);
  results::WaitForTheLevel(game);
  styling::PlayToTheEnd(game);
  // The reward is read once Rewards is up and Skip has gone, when the result has finished playing
  // itself out.
  game.WaitFor([] { return Player::IsShown("Rewards") && !Player::IsShown("Canvas/Skip"); });
  // Both numbers are noted before the album opens, because the replay below pays the reward and
  // the result screen is gone by then.
  const int owed = ScoreHandlerScript::instance->Reward().Total().coins, coins = Saved::CoinBalance;

  album::Open(game);
  ASSERT_EQ(album::Shown("DiaryLooks/Photos"), (Names{"0", "1"}));
  EXPECT_EQ(game.TextOf("Played"), "2");
  EXPECT_TRUE(PhotoOf("Photos/0").HasPicture() && PhotoOf("Photos/1").HasPicture());

  Preview(game, "1");
  game.Tap("Held/Actions/Share");
  ASSERT_EQ(sheet.shared.size(), 1u);
  // Compares the contents and not the paths, so sharing may hand over a copy of the photograph.
  EXPECT_EQ(Files::Read(sheet.shared[0].file), Files::Read(PhotoOf("Photos/1").Look().filePath));
  EXPECT_EQ(sheet.shared[0].text, TextLocalization::Get("share_text"));
  // Closes the look, since the next photograph is tapped in the grid behind it.
  game.PressBack();
  game.Wait(0.5);

  Preview(game, "0");
  game.Tap("Held/Actions/Replay");
  journey::PassTheCard(game);
  results::WaitForTheLevel(game);
  EXPECT_TRUE(journey::IsAt("Ingame"));
  EXPECT_FALSE(Scenes::IsOpen("Profile"));
  EXPECT_EQ(CurrentLevel::id, IdAt(0));
  EXPECT_EQ(GameDatas::startSource, "profile_replay");
  // Leaving for a replay pays out the open result exactly once. With 100 coins and 20 owed the
  // balance must be 120.
  EXPECT_EQ(Saved::CoinBalance, coins + owed) << "the result was left unclaimed";
  EXPECT_EQ(game.Errors(), "");
}

// A replay settles the open result, so it must first be certain that the level can start. Here it
// is refused, and the current level, the coins and the reward must all be as they were.
TEST(Profile, AReplayThatCannotStartLeavesTheResultAsItWas) {
  Playtest game;
  styling::OpenLevel(game, 1);
  styling::PlayToTheEnd(game);
  game.WaitFor([] { return Player::IsShown("Rewards") && !Player::IsShown("Canvas/Skip"); });
  // The level at position 3 was not played here; its picture alone is enough to give the album
  // something to replay.
  album::Keep(GameMode::SinglePlayer, IdAt(3));
  const int coins = Saved::CoinBalance;
  album::Open(game);
  Preview(game, "3");
  // With so little storage the replay is refused with a notice. The value goes back up once that
  // notice has had time to appear, so the rest of the test runs on a normal device.
  Device::Facts().freeStorage = 10;
  game.Tap("Held/Actions/Replay");
  game.Wait(0.6);
  Device::Facts().freeStorage = 500;
  for (int open = 3; open > 0; --open) {  // the notice, the look, the album
    game.PressBack();
    game.Wait(0.6);
  }
  ASSERT_FALSE(Scenes::IsOpen("Profile"));
  // A replay that set the level too early would leave the id of position 3 here, and the result
  // would then be claimed for the wrong level.
  EXPECT_EQ(CurrentLevel::id, IdAt(1));
  EXPECT_EQ(Saved::CoinBalance, coins);
  // The claim must add exactly what it promises: a reward paid by the failed replay would already
  // have shown in the check above.
  const int promised = results::Claim(game);
  EXPECT_EQ(Saved::CoinBalance, coins + promised);
}

// The picture is taken while its folder can't be written to. It has to be held in memory and
// written by a later save, or the look would be lost.
TEST(Profile, APhotographThatCouldNotBeWrittenComesWithTheNextSave) {
  Playtest game;
  styling::OpenLevel(game, 0);
  std::string folder = ProfilePath(GameMode::SinglePlayer);
  // File names are appended to ProfilePath directly, so it ends in a separator. Without that the
  // same path can name a plain file.
  folder.pop_back();
  Files::DeleteFolder(folder);
  // A file that bears the folder's name keeps the folder from being made, so writing the
  // photograph fails.
  Files::Write(folder, std::string_view("in the way"));
  styling::PlayToTheEnd(game);
  // With the obstacle gone the next save can succeed. The check after it proves that nothing had
  // been written until then.
  Files::Delete(folder);
  EXPECT_TRUE(Files::List(folder).empty());
  ++Saved::LevelsPlayed;
  QorvPlayerState::Save(false);
  // Exactly one picture: the one held back is written, and not twice.
  EXPECT_EQ(Files::List(folder, "*.png.bytes").size(), 1u);
}

// Between the tap on Replay and the level's card there is a gap while the level is prepared. A
// second replay and a press of back both fall into it here, and neither may start another play or
// call off the first.
TEST(Profile, NothingComesBetweenAReplayAndItsLevel) {
  Playtest game;
  styling::Arrive(game);
  album::Keep(GameMode::SinglePlayer, IdAt(3));
  journey::OpenTheEvents(game);
  album::Open(game);
  Preview(game, "3");
  // Counted before the tap, so that two starts would show as plays + 2.
  const int plays = Saved::GamePlayCount;
  game.Tap("Held/Actions/Replay");
  ASSERT_FALSE(LevelInfoPopup::Instance) << "the level is still being prepared";
  // A slow device leaves time for both.
  ProfileScreen::Instance->ReplayLevel(PhotoOf("Photos/3").Look());
  // Called directly and not by touch, so that it lands in the same gap, with no frame in between.
  ProfileScreen::Instance->OnClickBackButton();
  journey::PassTheCard(game);
  results::WaitForTheLevel(game);
  // The album was opened over the events, so the replay has to bring the mode of its photograph
  // and can't rely on the one that was set.
  EXPECT_EQ(CurrentLevel::mode, GameMode::SinglePlayer);
  EXPECT_EQ(CurrentLevel::id, IdAt(3));
  EXPECT_EQ(Saved::GamePlayCount, plays + 1);
  EXPECT_EQ(game.Errors(), "");
}

// The album lies over a list that is still loaded. After a refused replay a drag in the album must
// not reach that list, nor may its rows be filled for the photograph's mode.
TEST(Profile, ScrollingItAfterAReplayThatCannotStartLeavesTheListBelowAsItWas) {
  Playtest game;
  styling::Arrive(game);
  album::Keep(GameMode::SinglePlayer, IdAt(3));
  Saved::MultiPlayerLevelsPlayed = 5;
  Saved::IsFirstStyleEvent = false;
  journey::OpenTheEvents(game);
  game.Drag("List", {0, 700});  // so that a drag back would turn the page
  game.Wait(1);
  album::Open(game);
  Preview(game, "3");
  // Stays low to the end of the test, as no level is meant to start any more.
  Device::Facts().freeStorage = 10;
  game.Tap("Held/Actions/Replay");
  for (int open = 2; open > 0; --open) {  // the notice, the look
    game.Wait(0.6);
    game.PressBack();
  }
  game.Wait(0.6);
  // Goes against the earlier drag on the list, so it would turn the page below if the list
  // received it.
  game.DragAt({540, 1500}, {540, 500});
  game.PressBack();
  game.Wait(0.6);
  ASSERT_FALSE(Scenes::IsOpen("Profile"));
  for (const Object* row : Player::Find("List/Levels").Children()) {
    // Rows that are switched off show the player nothing, so their texts don't count.
    if (!row->IsActive()) continue;
    const auto text = [row](const char* label) { return row->FindDeep(label)->Get<Label>()->Text(); };
    // The label counts from one and ThemeOf from zero: the row numbered 6 must carry ThemeOf(5).
    EXPECT_EQ(text("Theme"), ScrollerClass::ThemeOf(std::stoi(text("Number")) - 1)) << text("Number");
  }
}

TEST(Profile, ANewPlayersAlbumIsEmptyAndOpensFromHomeAndFromAList) {
  Playtest game;
  journey::PlayFirstRun(game);
  // Listens from before the first visit to the end, so the counts below cover the opening itself.
  HeardReports heard;
  album::Open(game);
  EXPECT_TRUE(game.IsShown("DiaryLooks/Empty"));
  EXPECT_EQ(game.TextOf("Wins"), "-");
  EXPECT_EQ(game.TextOf("Average"), "0");
  // Statistics are worked out by looking levels up. A lookup that created missing records would
  // fill the player's state just by opening the album.
  EXPECT_TRUE(QorvPlayerState::MultiPlayerEventInfoList.empty()) << "looking makes no records";
  // Each tab must bring up its own notice and put the diary away, as two panels at once would
  // overlap.
  for (const auto& [tab, notice] : {std::pair{"StyleEvent_Toggle", "DuelLooks/Empty"},
                                    {"SpecialEvent_Toggle", "EventLooks/Empty"},
                                    {"MyCatalog_Toggle", "MyCatalogs/Empty"},
                                    {"MyCloset_Toggle", "MyCloset/Empty"}}) {
    game.Tap(tab);
    EXPECT_TRUE(game.IsShown(notice)) << tab;
    EXPECT_FALSE(game.IsShown("DiaryLooks"));
  }
  // Counted before the album is opened again, so the numbers belong to a single visit. The diary's
  // tab was not tapped, so its report comes from the opening.
  for (const char* tab : {"my_looks", "my_looks_sp", "my_looks_mp", "my_catalogs", "my_closet"})
    EXPECT_EQ(heard.Count("tap_profile", tab), 1) << tab;
  EXPECT_EQ(heard.Count("profile_tap_mylooks_sp", "home"), 1);

  // The second visit starts from a list, and back must lead to that list and not home.
  game.Load("OfflineEventsLists");
  game.Wait(1);
  album::Open(game);
  game.PressBack();
  game.Wait(0.2);
  EXPECT_FALSE(Scenes::IsOpen("Profile"));
  EXPECT_TRUE(journey::IsAt("OfflineEventsLists"));
  // Two visits, one report: it belongs to the first time the album is opened.
  EXPECT_EQ(heard.Count("ftue_profile"), 1);
  EXPECT_EQ(game.Errors(), "");
}

// Pictures are large, so the album adds tiles in fours and gives up the pictures of those that are
// scrolled away. The folder also holds a level that doesn't exist, a stray file and a torn
// picture, none of which may upset the count.
TEST(Profile, LooksComeFourAtATimeAndOnlyNearOnesHoldAPicture) {
  Playtest game;
  styling::Arrive(game);
  // Level 1 gets a picture 600 wide where the others have 640; it is the one that must show its
  // Scenery below.
  for (int id = 0; id < 21; ++id) album::Keep(GameMode::SinglePlayer, id, 7, id == 1 ? 600 : 640);
  album::Keep(GameMode::SinglePlayer, 4000);
  Files::Write(ProfilePath(GameMode::SinglePlayer) + "stray.bytes", "");
  // Keep writes the same file a second time and answers its path, and the picture is then
  // overwritten. The look of level 2 is still listed, with its name but without a picture.
  Files::Write(album::Keep(GameMode::SinglePlayer, 2), "torn");
  album::Open(game);
  const Names first = album::Shown("DiaryLooks/Photos");
  ASSERT_EQ(first.size(), 4u);
  EXPECT_FALSE(PhotoOf("Photos/" + first[2]).HasPicture());
  EXPECT_EQ(game.TextOf("Photos/" + first[2]), TextLocalization::Get("eventname_2"));
  EXPECT_TRUE(PhotoOf("Photos/" + first[1]).GetObject()->FindDeep("Scenery")->Get<Picture>()->IsEnabled());

  // Four more with each tap, and one at the last: 4 + 4 + 4 + 4 + 4 + 1 = 21. The look of level
  // 4000 and the stray file would make it more.
  for (const std::size_t shown : {8, 12, 16, 20, 21}) {
    album::TapShowMore(game);
    ASSERT_EQ(album::Shown("DiaryLooks/Photos").size(), shown);
  }
  EXPECT_FALSE(game.IsShown("DiaryLooks/ShowMore"));
  // By now the first tile is far above the visible part and must have let go of its picture.
  EXPECT_FALSE(PhotoOf("Photos/" + first[0]).HasPicture());
  // Drags the other way from TapShowMore, back to the top, where the picture has to be read again.
  for (int swipes = 0; swipes < 9; ++swipes) game.DragAt({540, 1600}, {540, 300});
  game.Wait(1);
  EXPECT_TRUE(PhotoOf("Photos/" + first[0]).HasPicture());
}

// Looks of level 0 are kept for two chapters in each of two modes, so the level id alone can't
// tell them apart. The caption has to come from the name stored with the look, which outlives the
// event.
TEST(Profile, EachSpecialEventAndChallengeKeepsItsLooksAndItsNamesForThem) {
  Playtest game;
  styling::Arrive(game);
  SpecialEventHandler& events = *SpecialEventHandler::Instance;
  CurrentLevel::id = 0;
  Names names, challenges;
  for (auto& [mode, kept] :
       {std::pair(GameMode::SpecialEvents, &names), std::pair(GameMode::SpecialChallenge, &challenges)}) {
    TimedModes::ModeHandler& chapters = *TimedModes::ModeHandler::Of(mode);
    game.WaitFor([&] { return chapters.IsAvailable(); });
    CurrentLevel::mode = mode;
    // The handler's own selection is the counter, because the path and the name of a look follow
    // the chapter that is selected.
    for (chapters.selected = 0; chapters.selected < 2; ++chapters.selected) {
      Files::Write(LookPictures::creationName(), album::Png(640, 16));
      // Must come while this chapter is selected, as the name is kept for the current level.
      LookPictures::KeepNameOfLevel();
      kept->push_back(TextLocalization::Get(chapters.NameOfLevelIn(chapters.Config().eventId, 0)));
    }
    // Chapters with equal names would let a mix-up pass unseen.
    EXPECT_NE(kept->at(0), kept->at(1));
  }
  // A look of an event that has left its set since.
  std::filesystem::copy(
      ProfilePath(GameMode::SpecialEvents) + std::to_string(events.ChapterAt(0)->config.eventId),
      ProfilePath(GameMode::SpecialEvents) + "999");
  // The copied folder belongs to an event without a configuration, yet its caption must still be
  // the first event's. Expected are two events, the copy and two challenges.
  names.push_back(names[0]);
  names.insert(names.end(), challenges.begin(), challenges.end());

  album::Open(game);
  game.Tap("SpecialEvent_Toggle");
  game.Wait(1);
  // Five looks are one more than the first four, so the last has to be asked for.
  album::TapShowMore(game);
  Names captions;
  for (const Object* photo : game.Find("EventLooks/Photos").Children())
    captions.push_back(photo->FindDeep("Caption")->Get<Label>()->Text());
  EXPECT_EQ(captions, names);

  Files::DeleteFolder(ProfilePath(GameMode::SpecialEvents));
  game.Load("Profile");
  game.Wait(1);
  // With the events gone the challenges alone must be enough for the album to open on this tab,
  // which is not tapped here.
  EXPECT_EQ(album::Shown("EventLooks/Photos").size(), 2u)
      << "it opens where there are only looks of challenges";
}

TEST(Profile, LooksOfDuelsAndEventsHaveNamesButNoReplayAndBackClosesOneThingAtATime) {
  Playtest game;
  styling::Arrive(game);
  album::ShareSheet sheet;
  // On this system version and with the permission in this state, sharing first asks for storage.
  Settings::SetInt("device.api_level", 28);
  Settings::SetInt(std::string("permission.") + StoragePermission::WRITE_EXTERNAL_STORAGE, 2);
  album::Keep(GameMode::Multiplayer, IdAt(0, GameMode::Multiplayer), 9);
  album::Keep(GameMode::SpecialEvents, 3);
  album::Open(game);
  EXPECT_EQ(album::Shown("DuelLooks/Photos"), Names{"0"}) << "it opens where there are photographs";
  // Changes tabs again before the first has settled. A grid filled by both visits would show its
  // look twice.
  game.Tap("SpecialEvent_Toggle");
  game.Wait(0.1);
  game.Tap("StyleEvent_Toggle");
  game.Wait(1);
  game.Tap("SpecialEvent_Toggle");
  game.Wait(1);
  EXPECT_EQ(album::Shown("EventLooks/Photos"), Names{"3"});
  // The texts are looked up by keys such as eventname_2, so an underscore in the caption means
  // that the lookup failed.
  EXPECT_EQ(game.TextOf("EventLooks/Photos/3").find('_'), std::string::npos) << "a key is shown";

  game.Tap("StyleEvent_Toggle");
  Preview(game, "0");
  EXPECT_EQ(game.TextOf("Held/Photo/Caption"),
            TextLocalization::Get(fmt::format("mp_eventname_{}", IdAt(0, GameMode::Multiplayer))));
  EXPECT_EQ(game.TextOf("Held/Photo/Stars"), "Score: 9/10");
  EXPECT_FALSE(game.IsShown("Held/Actions/Replay"));
  game.Tap("Held/Actions/Share");
  // Nothing may go out while the question about storage is still open.
  EXPECT_TRUE(sheet.shared.empty());
  // Back takes the topmost thing first: the prompt, then the look, and after the loop the album
  // itself.
  for (const char* closes : {"StoragePrompt", "Preview"}) {
    game.Wait(0.5);
    ASSERT_TRUE(game.IsShown(closes));
    game.PressBack();
    game.Wait(0.5);
    EXPECT_FALSE(game.IsShown(closes));
  }
  game.PressBack();
  game.Wait(0.2);
  EXPECT_FALSE(Scenes::IsOpen("Profile"));
  EXPECT_EQ(game.Errors(), "");
}

// The closet fills over several frames. Leaving it halfway and coming back must go on from there,
// without repeating items or starting a second filling.
TEST(Profile, TheClosetFillsTwelveAtATimeAndGoesOnWhereItWasLeft) {
  Playtest game;
  styling::Arrive(game);
  Names owned;
  // Thirteen dresses are one more than a page holds, so the last waits for ShowMore.
  for (int number = 1; number <= 13; ++number) owned.push_back(fmt::format("dress_{}", number));
  Saved::itemsUnlocked = owned;
  // One item owned twice, one id without an underscore and one without a picture. None of them may
  // take up a place.
  Saved::itemsUnlocked.insert(Saved::itemsUnlocked.end(), {"dress_1", "veil", "dress_9999"});
  album::Open(game);
  game.Tap("MyCloset_Toggle");
  game.WaitFor([] { return !album::Shown("MyCloset/Items").empty(); });
  // Leaves as soon as the first item is there, while the page is most likely still being filled.
  game.Tap("MyLook_Toggle");
  game.Tap("MyCloset_Toggle");
  game.WaitFor([] { return Player::IsShown("MyCloset/ShowMore"); });
  EXPECT_EQ(album::Shown("MyCloset/Items"), Names(owned.begin(), owned.begin() + 12));
  album::TapShowMore(game);
  // Equality with the plain list proves the order too, and that dress_1 comes once.
  EXPECT_EQ(album::Shown("MyCloset/Items"), owned);
  EXPECT_FALSE(game.IsShown("MyCloset/ShowMore"));
  // Items that are left out must be named in the log, so that a wrong id in a saved game can be
  // found.
  EXPECT_TRUE(game.HasLogged("Invalid closet item id (missing '_'): veil"));
  EXPECT_TRUE(game.HasLogged("Sprite is NULL for dress_thumb_9999"));
}
