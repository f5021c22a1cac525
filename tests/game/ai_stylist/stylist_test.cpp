// The stylist in a duel, played by touch.
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/audio/sound_source.h"
#include "engine/files/places.h"
#include "engine/render/screen.h"
#include "engine/settings/settings.h"
#include "engine/video/video_player.h"
#include "game/ai_stylist/content/video_cache.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/ai_stylist/level/look_handler.h"
#include "game/ai_stylist/video/video_manager.h"
#include "game/character/character_model.h"
#include "game/character/sprites.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/items/table.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"
#include "platform/gallery/gallery.h"
#include "tests/support/reports.h"
#include "tests/support/styling.h"

using namespace engine;
using namespace Qorv::AIStylist;
using MyGame::Category;

namespace {

// Plays a duel by touch and looks for the result in two places: the level's record and what the
// model wears. A test begins with Open, or with Enter when it wants to meet the tips; both set the
// level that Look, Watch and Missing depend on.
class Stylist : public testing::Test {
 protected:
  // The first of her duels that has a canvas.
  void Enter(Category canvas) {
    platform::Gallery::folder = Places::Persistent() + "/Pictures";
    styling::Arrive(game);
    auto& entries = AIStylistConfigManager::Instance().multiPlayerConfig.aiVideoInfos;
    // The pointer leads into the live table, which must not grow during the test. One of her duels
    // has to have the canvas, because the result of the search is used without a check.
    level = &*std::ranges::find_if(entries, [&](const AIVideoInfos& entry) {
      const auto canvases = GameDataManager::EventsContest(GameMode::Multiplayer).Category(entry.level);
      return std::ranges::count(canvases, canvas) > 0;
    });
    styling::OpenLevel(game, level->level, GameMode::Multiplayer);
    game.Wait(2);  // the tip about the clock
  }
  void Open(Category canvas = Category::Dress) {
    Enter(canvas);
    styling::DismissTips(game);
  }
  // The name of what plays in the place of the game's music.
  static std::string Tune() {
    const auto* source = InGameScript::instance->m_playerCharacter->music->Get<SoundSource>();
    return source && source->clip && source->IsPlaying() ? source->clip->name : "";
  }
  static bool IsOnStage(std::string_view item) {
    return std::ranges::any_of(Object::FindAll<SpriteRenderer>(),
                               [&](SpriteRenderer* layer) { return ItemOn(layer) == item; });
  }
  const AILevelInfos& Look(int number) const { return level->aiLevelInfos[number]; }
  void Watch(int number) {
    game.Tap(Look(number).name);
    // The film may need loading first, so this waits until it plays, up to 3 seconds, and not for
    // a fixed time.
    game.WaitFor([&] { return game.Find("Film").Get<VideoPlayer>()->IsPlaying(); }, 3);
  }
  void Skip() {
    game.Tap("SkipVideo");
    game.Wait(0.5);
  }
  // Those items of a look that the level's record or the model lacks.
  std::string Missing(int number) {
    CharacterModel& model = *InGameScript::instance->m_playerCharacter;
    // Dressing takes some frames; looked at sooner, the model would lack pieces that are still on
    // their way.
    game.WaitFor([&] { return !model.IsDressing(); });
    const EventInfo& record = InGameScript::myEvent();
    std::string missing;
    for (const std::string& id : Look(number).items) {
      const Category category = AIStylist2DLookHandler::GetCategoryFromFileName(id);
      // Jewellery and accessories can hold several pieces and are noted as lists of numbers; the
      // other categories hold one, noted by its id. For those the list picked here is not read.
      const auto& several =
          category == Category::Jewellery ? record.JewelleryToBeCleared : record.AccessoryToBeCleared;
      const bool hasSlots = category == Category::Jewellery || category == Category::Accessory;
      const bool isNoted =
          hasSlots ? std::ranges::count(several, Table::GetIntId(id)) : record.GetOutfitID(category) == id;
      // Music is heard and not seen, so the playing tune is compared instead of a sprite; its name
      // begins with the item's id. For the skin tone the record alone decides.
      const bool isWorn = category == Category::Music ? Tune().starts_with(id) : IsOnStage(id);
      if (!isNoted || (!isWorn && category != Category::Skintone)) missing += id + " ";
    }
    return missing;
  }
  void Submit() {
    if (game.IsShown("BackToCanvases")) game.Tap("BackToCanvases");
    game.Wait(0.4);
    styling::OpenPreview(game);
    EXPECT_FALSE(game.IsShown("SomeMissing")) << "whatever she has left out";
    styling::Submit(game);
  }
  // Shares its name with the class of saved values. Before :: the language passes over functions,
  // so Saved::MultiplayerTimer still finds the class.
  static std::vector<std::string> Saved() {
    return Files::List(platform::Gallery::folder + "/Qorv AI Looks");
  }

  Playtest game;
  AIVideoInfos* level = nullptr;
};

TEST_F(Stylist, IsIntroducedOnceInHerFirstDuel) {
  Enter(Category::Dress);
  game.Tap("TimerTutorial/Panel/Ok");
  // Five seconds go by with the introduction open, and the clock must still show its full time.
  game.Wait(5);
  EXPECT_TRUE(game.IsShown("FirstDanceIntroduction"));
  EXPECT_EQ(TimeKeeper::instance->timeTick, Saved::MultiplayerTimer) << "the clock waits for her";
  game.Tap("Yes");
  game.Wait(0.5);
  EXPECT_FALSE(game.IsShown("FirstDanceIntroduction"));
  EXPECT_FALSE(RunState::tutorialVisible);
  styling::OpenLevel(game, level->level, GameMode::Multiplayer);
  EXPECT_FALSE(game.IsShown("FirstDanceIntroduction"));
}

TEST_F(Stylist, ALookLeadsOnToTheCompanion) {
  Open(Category::Companion);
  Watch(0);
  Skip();
  EXPECT_TRUE(game.IsShown("CompanionNotice"));
  game.Wait(3);
  // The notice belongs to the first look; a second one must not bring it back.
  Watch(1);
  Skip();
  EXPECT_FALSE(game.IsShown("CompanionNotice"));
  Submit();
  EXPECT_GE(GameDatas::myCurrentScore, 90) << "with a companion of her own choice it counts like any look";
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Stylist, AVideoDressesTheModelIsSavedAndWinsTheDuel) {
  Open();
  // Made once the duel is open, so it counts what is reported from here on.
  const HeardReports reports;
  Watch(0);
  EXPECT_EQ(game.TextOf("LookLine"), "Not a stitch out of place");
  game.WaitFor([] { return !AIStylistVideoManager::IsVideoPlaying(); }, 6);
  game.Wait(0.5);
  EXPECT_EQ(Missing(0), "");
  EXPECT_FALSE(RunState::tutorialVisible);

  game.Tap("SaveVideo");
  // The second tap in a row must not leave a second file.
  game.Tap("SaveVideo");
  game.Wait(1);
  EXPECT_TRUE(game.IsShown("SavedNotice"));
  ASSERT_EQ(Saved().size(), 1u);
  EXPECT_EQ(reports.Count("ai_stylist_looks_tray", "looks_video_watch"), 1);
  // A player apart from the game opens the file, which shows that it holds a video of the full
  // length and is not just a name in the folder.
  auto* player = Object::Make("Another program")->Add<VideoPlayer>();
  player->source = Saved()[0];
  player->Prepare();
  game.Wait(0.1);
  EXPECT_NEAR(player->Length(), 5, 0.2);

  Submit();
  EXPECT_EQ(GameDatas::myCurrentScore, 100);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Stylist, MakeUpGoesStraightOn) {
  Open(Category::Blush);
  // No film comes between tap and dressing here, so 0.3 seconds are enough. The second look has to
  // replace the first in the record, on the model and in the row's mark.
  for (int number : {0, 1}) {
    game.Tap(Look(number).name);
    game.Wait(0.3);
    EXPECT_EQ(Missing(number), "");
  }
  EXPECT_FALSE(game.IsShown(Look(0).name + "/Chosen"));
  EXPECT_TRUE(game.IsShown(Look(1).name + "/Chosen"));
  EXPECT_FALSE(game.IsShown("SaveVideo"));
  Submit();
  EXPECT_EQ(GameDatas::myCurrentScore, 100);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Stylist, ClearTakesTheLookOffAndThePlayerGoesOnByHerself) {
  Open(Category::Bag);  // there the looks have a nose stud, too
  for (int number : {1, 2}) {
    Watch(number);
    game.PressBack();
    game.Wait(0.5);
    EXPECT_TRUE(RunState::hasUsedAILook);
    game.Tap("Clear");
    game.Wait(0.5);
    EXPECT_FALSE(RunState::hasUsedAILook);
    EXPECT_LT(InGameScript::myEvent().getDressIndex(Category::Dress), 1);
    // Skin tone and background are let off: those of the look may stay on the stage after
    // clearing.
    for (const std::string& item : Look(number).items)
      EXPECT_TRUE(item.starts_with("skintone") || item.starts_with("bg") || !IsOnStage(item)) << item;
    EXPECT_EQ(Tune(), "");
  }
  for (const char* gone : {"SaveVideo", "AIButton/Filled", "BottomHolder", "Clear"})
    EXPECT_FALSE(game.IsShown(gone)) << gone;
  styling::PlayToTheEnd(game);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Stylist, TakeOffGivesBackWhatSheWoreBeforeHerLooks) {
  Open(Category::Accessory);
  // A snapshot to compare as a whole: outfit, accessories in two forms, skin tone and whether the
  // canvases are done. Equal snapshots mean that a look has left no trace in these.
  const auto wears = [] {
    const EventInfo& look = InGameScript::myEvent();
    const CharacterModel& model = *InGameScript::instance->m_playerCharacter;
    return std::tuple(InGameScript::GetOutFitIds(), look.GetAccList(), look.AccessoryToBeCleared,
                      model.GetUsedItem(Category::Skintone), InGameScript::instance->AllCanvasesVisited());
  };
  styling::OpenCanvas(game, Category::Dress);
  const std::string dress = styling::TapCard(game);
  styling::OpenCanvas(game, Category::Accessory);
  std::vector<std::string> accessories;
  // Goes by what is noted and not by the number of taps, as a card may add no further piece.
  for (int card = 0; InGameScript::myEvent().AccessoryToBeCleared.size() < 2; ++card)
    accessories.push_back(styling::TapCard(game, card));
  const auto own = wears();

  const auto openHerCanvas = [&] {
    if (styling::TapAny(game, {"Notch"})) game.Wait(0.4);
    game.Tap("AIButton");
    game.Wait(0.4);
  };
  openHerCanvas();
  // Puts two looks on in turn and clears accessories in their own tray in between. What is given
  // back later must still be the outfit from before the first look.
  for (int look : {0, 1}) {
    Watch(look);
    Skip();
    styling::OpenCanvas(game, Category::Accessory);
    game.Tap("Clear");
    openHerCanvas();
  }
  game.Tap("ReplayVideo");
  game.Wait(1);
  Skip();
  EXPECT_NE(wears(), own);
  game.Tap("Clear");
  game.Wait(0.5);
  EXPECT_EQ(wears(), own);
  EXPECT_TRUE(IsOnStage(dress) && IsOnStage(accessories.front()) && IsOnStage(accessories.back()));
  EXPECT_FALSE(game.IsShown("Clear")) << "her own pieces come off in their trays";

  Watch(0);
  Skip();
  styling::OpenCanvas(game, Category::Shoes);
  std::string shoes;
  // Goes on to the first card that is no piece of the look; shoes of the look itself would prove
  // nothing when it is cleared.
  for (int card = 0; shoes.empty() || std::ranges::count(Look(0).items, shoes); ++card)
    shoes = styling::TapCard(game, card);
  openHerCanvas();
  game.Tap("Clear");
  game.Wait(0.5);
  EXPECT_TRUE(IsOnStage(dress) && IsOnStage(shoes)) << "what she has put on over a look is her own";
  EXPECT_TRUE(InGameScript::instance->IsCategoryUsed(Category::Shoes));
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Stylist, HerVideosCostNoTime) {
  Open();
  game.Wait(2);
  game.Tap("DuelClock");  // folds its digits away
  Watch(0);
  // Read while the film plays and again 3 seconds later, within its five; after the skip the time
  // has to fall.
  const int left = TimeKeeper::instance->timeTick;
  EXPECT_THROW(game.Tap("DuelClock"), PlayerError) << "the video covers it";
  game.Wait(3);
  EXPECT_EQ(TimeKeeper::instance->timeTick, left);
  Skip();
  game.Wait(3);
  EXPECT_LT(TimeKeeper::instance->timeTick, left);
}

TEST_F(Stylist, APieceLessLeavesTheLookDone) {
  Open();
  Watch(0);
  Skip();
  styling::OpenCanvas(game, Category::Accessory);
  // Clear takes one accessory at a time here. With one left the canvas still counts as done, with
  // none it does not.
  for (bool isDone : {true, false}) {  // the look has two accessories
    game.Tap("Clear");
    game.Wait(0.3);
    EXPECT_EQ(InGameScript::instance->AllCanvasesVisited(), isDone);
  }
}

TEST_F(Stylist, ALookCanBeChangedInTheTraysAndIsWholeAgainAfterItsReplay) {
  Open();
  Watch(0);
  Skip();
  styling::OpenCanvas(game, Category::Dress);
  EXPECT_FALSE(game.IsShown("Looks"));
  // The first card may be the look's own dress, which changes nothing, so a second one is tried.
  for (int card = 0; card < 2 && Missing(0).empty(); ++card) styling::TapCard(game, card);
  EXPECT_NE(Missing(0), "");

  game.Tap("Notch");
  game.Wait(0.4);
  game.Tap("AIButton");
  EXPECT_TRUE(game.IsShown(Look(0).name + "/Chosen"));
  game.Tap("ReplayVideo");
  game.Wait(1);
  Skip();
  EXPECT_EQ(Missing(0), "");
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Stylist, InANarrowerWindowHerRowBeginsWithTheFirstLook) {
  Screen::SetSize(1920, 1080);
  Open();
  // Shrunk after the row was laid out in the wide window, so the row has to move; opening it
  // narrow would not show that.
  Screen::SetSize(540, 1080);
  game.Wait(0.1);
  EXPECT_GT(game.Find(Look(0).name).GetRect()->WorldCorners()[0].x, 0);
}

TEST_F(Stylist, LookingAroundUsesNoLook) {
  Open(Category::Pet);
  const AIVideoInfos& later = *AIStylistManager::CurrentConfig().GetSameThemeLevels(level->level).front();
  game.Tap(fmt::format("{}_{}", later.aiLevelInfos[0].name, later.level));
  EXPECT_EQ(game.TextOf("OtherLevelNotice"), "That look is waiting for you in a later duel.");
  game.Wait(3.1);
  EXPECT_FALSE(game.IsShown("OtherLevelNotice"));

  QorvPlayerState::SetAiLookUnlocked(Look(2).name);
  game.Tap("ClosetTab");
  EXPECT_TRUE(game.IsShown("PurchasedContentHolder/" + Look(2).name));
  EXPECT_FALSE(game.IsShown(Look(0).name));

  // Makes the introduction due again. The tap on a look then has to open it and put nothing on,
  // even though the look is unlocked.
  Saved::FTUE_AI_MENTOR_SHOWN = 0;
  game.Frame();
  game.Tap(Look(2).name);
  game.Wait(0.5);
  EXPECT_TRUE(game.IsShown("StylistIntroduction"));
  game.PressBack();
  game.Wait(0.5);
  EXPECT_FALSE(game.IsShown("StylistIntroduction"));
  EXPECT_FALSE(InGameScript::HasAnyAiLookApplied());
}

TEST_F(Stylist, ADamagedVideoIsFetchedAnewAndTheLookIsWornAllTheSame) {
  Open();
  const std::string cached = VideoCache::PathOf(level->theme, level->model, Look(0).videoName());
  Files::Write(cached, std::string(20000, 'x'));
  // The film must still play within the time that Watch allows, and the bad file must be gone by
  // then.
  Watch(0);
  EXPECT_FALSE(Files::Exists(cached));
  Skip();
  EXPECT_EQ(Missing(0), "");
}

TEST_F(Stylist, NothingIsSavedWithoutLeave) {
  Settings::SetInt("permission.android.permission.WRITE_EXTERNAL_STORAGE", 2);
  Open();
  Watch(0);
  Skip();
  auto answer = [&](const char* button, const char* choice) {
    game.Tap(button);
    game.Wait(4);  // she reads slowly
    game.Tap(choice);
    game.Wait(1.2);
  };
  // A refusal is noted, the next try leads to the panel about the permission, and neither saves a
  // file. With the setting put back, Allow saves one.
  answer("SaveVideo", "Never");
  EXPECT_EQ(Settings::GetInt("GalleryPermissionDenied"), 1);
  answer("SaveVideo", "GalleryPermission/Panel/Close");
  EXPECT_TRUE(Saved().empty());
  Settings::SetInt("permission.android.permission.WRITE_EXTERNAL_STORAGE", 2);
  answer("SaveVideo", "Allow");
  EXPECT_EQ(Saved().size(), 1u);
}

TEST_F(Stylist, IsOnlyInHerDuels) {
  Open();
  styling::OpenLevel(game, level->level, GameMode::SinglePlayer);
  EXPECT_FALSE(RunState::isAiLevel);
  // The same number in another mode came first, now the next number in the same mode: both have to
  // match. This relies on her table having no duel under that next number.
  styling::OpenLevel(game, level->level + 1, GameMode::Multiplayer);
  EXPECT_FALSE(RunState::isAiLevel);
  EXPECT_FALSE(game.IsShown("Looks"));
}

}  // namespace
