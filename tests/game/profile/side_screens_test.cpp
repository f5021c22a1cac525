// The screens of the profile that nothing in the game opens.
#include <gtest/gtest.h>

#include "engine/ui/image.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/levels/level_access.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "tests/game/profile/album.h"
#include "tests/support/journey.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

using namespace engine;
using Names = std::vector<std::string>;

namespace {

// Enters a result straight into the player's record, so that the statistics have something to
// count without a level being played.
void Score(int levelId, float score) {
  QorvPlayerState::GetEventInfo(MyGame::EventCategory::StyleDiary, levelId, false)->levelComplete(score);
}

// Laid over the screen that is open, so that back has somewhere to return to.
void OpenThePage(Playtest& game) {
  LevelLoader::LoadLevelAdditive("ProfilePage");
  game.Wait(1);
}

}  // namespace

TEST(ProfilePage, ListsLooksBackwardsSharesThemAndShowsTheCloset) {
  Playtest game;
  journey::PlayFirstRun(game);
  album::ShareSheet sheet;
  for (int id = 0; id < 6; ++id) album::Keep(GameMode::SinglePlayer, id);
  album::Keep(GameMode::Multiplayer, 2);
  // The mean of 7.2 and 7.4 is 7.3. This page shows 8, where rounding to the nearest would give 7.
  Score(0, 7.2f);
  Score(1, 7.4f);
  Saved::itemsUnlocked = {"dress_1", "shoes_2"};
  OpenThePage(game);
  EXPECT_EQ(game.TextOf("Played"), "2");
  EXPECT_EQ(game.TextOf("Average"), "8") << "rounded up";
  // Of the ids 0 to 5 the highest come first, four to begin with. The duel's look has its own grid
  // and must not appear here.
  EXPECT_EQ(album::Shown("DiaryLooks/Photos"), (Names{"5", "4", "3", "2"}));

  game.Tap("ClosetTab");
  EXPECT_EQ(album::Shown("MyCloset/Items").size(), 2u);
  game.Tap("LooksTab");
  game.Tap("DuelTab");
  game.Wait(1);
  game.Tap("DuelLooks/Photos/2");
  game.Wait(0.5);
  EXPECT_FALSE(game.IsShown("Actions/Replay"));
  game.Tap("Actions/Share");
  game.Tap("Story");
  game.Wait(0.5);
  // Share and Story each hand over the photograph once.
  EXPECT_EQ(sheet.shared.size(), 2u);
  // Goes back to the page itself, as its tabs are used next.
  for (int open = 2; open > 0; --open) {
    game.PressBack();
    game.Wait(0.5);
  }

  game.Tap("DiaryTab");
  album::TapShowMore(game);
  // The first four and the remaining two, after which there is nothing more to ask for.
  EXPECT_EQ(album::Shown("DiaryLooks/Photos").size(), 6u);
  EXPECT_FALSE(game.IsShown("ShowMore"));
  game.PressBack();
  game.Wait(0.2);
  EXPECT_FALSE(Scenes::IsOpen("ProfilePage"));
  EXPECT_EQ(game.Errors(), "");
}

// The page, the designs, and the items of a design lie on top of one another. Closing them has to
// lead back to the look that was opened first, whose Replay must still work.
TEST(ProfilePage, MoreDesignsPagesThroughTheLevelsLooksAndReplayStartsIt) {
  Playtest game;
  styling::Arrive(game);
  album::Keep(GameMode::SinglePlayer, 3);
  OpenThePage(game);
  game.Tap("Photos/3");
  game.Wait(0.5);
  game.Tap("MoreDesigns");
  game.Wait(0.2);
  // Answers the pixels of the design on show, after time for it to load. Two designs can be told
  // apart this way even if one image object shows both.
  const auto photo = [&] {
    game.Wait(1.5);
    return game.Find("Design").Get<Image>()->GetSprite()->texture->Read().rgba;
  };
  EXPECT_FALSE(game.IsShown("Previous"));
  const auto first = photo();
  game.Tap("Next");
  EXPECT_TRUE(photo() != first);
  game.Tap("Next");
  // Two steps lead from the first design to the last, so Next disappears just as Previous was
  // missing at the start.
  EXPECT_FALSE(game.IsShown("Next"));
  game.Tap("Items");
  game.Wait(0.5);
  // The items were opened from the designs, so they have to close first.
  for (const char* scene : {"AssetPurchase", "MoreDesigns"}) {
    ASSERT_TRUE(Scenes::IsOpen(scene));
    game.PressBack();
    game.Wait(0.5);
    EXPECT_FALSE(Scenes::IsOpen(scene));
  }

  game.Tap("Actions/Replay");
  journey::PassTheCard(game);
  results::WaitForTheLevel(game);
  EXPECT_EQ(CurrentLevel::id, 3);
  EXPECT_EQ(game.Errors(), "");
}

// Rows are named by position from zero while their cards count from one. With 12 levels played,
// position 12 is the next to play: it reads 13 and is open, and the one after it is locked.
TEST(ProfileLevelList, OpensAtThePlayersLevelAndFillsItselfAsItIsScrolled) {
  Playtest game;
  journey::PlayFirstRun(game);
  Saved::IsFirstStyleDiary = false;
  Saved::LevelsPlayed = 12;
  Score(GameDataManager::GetLevelOrder(GameMode::SinglePlayer, 11), 7.5f);
  CurrentLevel::mode = GameMode::SinglePlayer;
  game.Load("EventsList");
  game.Wait(0.5);
  Names rows = album::Shown("List/Levels");
  // The order of the children needn't be the order on the screen. Sorting them as text is enough,
  // since these names have two digits each.
  std::ranges::sort(rows);
  EXPECT_EQ(rows, (Names{"11", "12", "13", "14", "15"}));
  EXPECT_EQ(game.TextOf("11/Card/Played"), "7.5");
  EXPECT_EQ(game.TextOf("12/Card/Number"), "13");
  EXPECT_FALSE(game.IsShown("12/Card/Locked"));
  EXPECT_TRUE(game.IsShown("13/Card/Locked"));

  // Swipes back to the start, where rows have to be filled that were not made when the list
  // opened.
  for (int swipes = 0; swipes < 8; ++swipes) game.DragAt({540, 1500}, {540, 300});
  game.Wait(1);
  for (const char* row : {"Levels/0", "Levels/1", "Levels/2"}) EXPECT_TRUE(game.IsShown(row));
  game.Tap("PageOn");
  game.Tap("PageOn");
  EXPECT_TRUE(game.IsShown("Levels/20"));
  game.Tap("Back");
  game.WaitFor([] { return journey::IsAt("MainMenu"); });
  EXPECT_EQ(game.Errors(), "");
}

TEST(ProfileLevelList, InVersusItListsTheDuels) {
  Playtest game;
  journey::PlayFirstRun(game);
  Saved::IsFirstStyleEvent = false;
  Saved::MultiPlayerLevelsPlayed = 7;
  CurrentLevel::mode = GameMode::Multiplayer;
  // Six is the last of the seven duels played, so its card must show the score entered for this
  // id.
  const int id = GameDataManager::GetLevelOrder(GameMode::Multiplayer, 6);
  QorvPlayerState::GetEventInfo(MyGame::EventCategory::OnlineContest, id, false)->levelComplete(9);
  game.Load("EventsList");
  game.Wait(0.5);
  EXPECT_EQ(game.TextOf("6/Card/Played"), "9");
  EXPECT_EQ(game.TextOf("6/Card/Title"), TextLocalization::Get(fmt::format("mp_eventname_{}", id)));
  for (int pages = 0; pages < 20; ++pages) game.Tap("PageOn");
  // Row 173 is card 174, as positions start at zero.
  EXPECT_EQ(game.TextOf("173/Card/Number"), "174");
  EXPECT_EQ(game.Errors(), "");
}

// Levels that are open from the start have to be counted as played when the list is visited, and a
// second visit must not count them again.
TEST(ProfileLevelList, LevelsThatAreOpenFromTheStartCountAsPlayedOnce) {
  Playtest game;
  journey::PlayFirstRun(game);
  Saved::DefaultLevelsUnlocked = 3;
  LevelAccess::PassOver(GameMode::SpecialEvents, 0);
  EXPECT_EQ(Saved::LevelsPlayed, 0) << "that was no level of the diary";
  CurrentLevel::mode = GameMode::SinglePlayer;
  for (int visits = 0; visits < 2; ++visits) {
    game.Load("EventsList");
    game.Wait(0.2);
    // With three levels open, the two before the third count as played.
    EXPECT_EQ(Saved::LevelsPlayed, 2);
  }
}
