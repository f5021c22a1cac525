/*
 * Covers the start of a level, the choice of opponents, the clear buttons, the side panels and the
 * warning about full storage. GameManager and GameDatas work on static state, so the tests set
 * that state directly and stand in for other parts through the hooks of Qorv::Ask and through
 * LevelSource. Results are read back from the same state: the scene that LevelLoader was sent to,
 * the looks in GameDatas, or a panel's position. Several steps build on what the step before them
 * left.
 */
#include "game/gamedata/manager/game_manager.h"

#include <gtest/gtest.h>

#include <nlohmann/json.hpp>
#include <set>

#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "engine/ui/rect.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/owners.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/static_tables.h"

using Qorv::GameManager;

namespace {

TEST(GameManager, StartsALevelWhenNothingIsInTheWay) {
  // Static, so that the coroutine below can write to it without a capture; a capture would live in
  // the lambda object and not in the coroutine.
  static std::string story;
  StaticTables::Get().versus.order = {9, 5};
  CurrentLevel::mode = GameMode::Multiplayer;
  // Position 1 in the order {9, 5} is level 5, the number that hasContent expects to be asked
  // about.
  CurrentLevel::position = 1;
  // The return type must be written out, since a coroutine cannot have a deduced one.
  Qorv::Ask().prepareLevel = []() -> engine::Routine {
    story += "prepared";
    co_return;
  };
  struct Case {
    int freeStorage;
    bool hasContent;
    const char *story, *scene;
  };
  // 20 is enough storage and 19 is not. Missing content leads to the download instead of the
  // level. The last two cases are alike on purpose: the popup from the third is still open, so the
  // fourth opens no other. Their order matters.
  for (auto [freeStorage, hasContent, expected, scene] : {Case{20, true, "prepared", ""},
                                                          {20, false, "", "AssetDownloader"},
                                                          {19, true, "", "PopUp"},
                                                          {19, true, "", ""}}) {
    engine::Device::Facts().freeStorage = freeStorage;
    Qorv::Ask().hasContent = [hasContent](int level, GameMode) {
      EXPECT_EQ(level, 5);
      return hasContent;
    };
    story.clear();
    LevelLoader::CurrentScene.clear();
    GameManager::StartLevel();
    EXPECT_EQ(story, expected);
    EXPECT_EQ(LevelLoader::CurrentScene, scene);
  }
}

TEST(GameManager, PlaysOfALevelMeetDifferentOpponents) {
  struct Versus : LevelSource {
    // One list for each play. The double dress_1 must end up as one item in the opponent's look.
    std::vector<std::vector<std::string>> GetBotScoresList(int) const override {
      return {{"dress_1", "dress_1"}, {"dress_2"}, {"dress_3"}};
    }
    std::vector<std::string> GetMakeOverLook(int) const override { return {"top_1"}; }
  } versus;
  LevelSource::Set(GameMode::Multiplayer, &versus);
  std::set<std::string> met;
  for (int play = 0; play < 3; ++play) {
    GameManager::InitBotBestScores(0);
    ASSERT_EQ(GameDatas::BotLook[0].size(), 1u);
    met.insert(GameDatas::BotLook[0][0].label());
  }
  // Three plays with three different labels mean that no list came up twice.
  EXPECT_EQ(met.size(), 3u);
  EXPECT_EQ(GameDatas::MakeoverLook.at(0).label(), "top_1");
}

TEST(GameManager, OnlySomeCanvasesCanBeCleared) {
  GameManager::currentPlayerEvent = std::make_shared<EventInfo>();
  GameManager::currentPlayerEvent->SetCatValue(MyGame::Category::Top, 4);
  // Only the number 1 allows clearing; the text "1", true and 2 do not. The empty text and the
  // broken one that follow leave these settings as they are.
  GameDatas::UpdateClearButtonData(R"({"dress":1,"top":1,"bag":"1","shoes":true,"ring":2})");
  GameDatas::UpdateClearButtonData("");
  GameDatas::UpdateClearButtonData("no JSON");
  using MyGame::Category;
  EXPECT_TRUE(GameManager::CanShowClearButton(Category::Dress));
  for (Category category : {Category::Bag, Category::Shoes, Category::Ring, Category::Hair})
    EXPECT_FALSE(GameManager::CanShowClearButton(category)) << engine::NameOf(category);
  EXPECT_TRUE(GameManager::CanShowClearButton(Category::Top));
  // The player wears top 4, and its placement is now blank, so there is nothing on the canvas to
  // clear.
  StaticTables::Get().outfits[Category::Top].outfitLayerDatas = {{.id = "top_4", .placement = "blank"}};
  EXPECT_FALSE(GameManager::CanShowClearButton(Category::Top));
}

TEST(GameManager, PanelsChangeSides) {
  engine::Object* panel = engine::Object::Make("panel");
  auto* rect = panel->Add<engine::Rect>();
  rect->SetPreset(engine::AnchorPreset::TopLeft);
  rect->SetAnchoredX(120);
  GameManager::ShiftPanel(panel);
  EXPECT_EQ(rect->Preset(), engine::AnchorPreset::TopRight);
  EXPECT_EQ(rect->AnchoredPosition().x, -120);
  // A stretched panel belongs to neither side, so it keeps its -120.
  rect->SetPreset(engine::AnchorPreset::TopStretch);
  GameManager::ShiftPanel(panel);
  EXPECT_EQ(rect->AnchoredPosition().x, -120);
}

TEST(GameState, AFullStorageIsShownAtTheStartOnce) {
  // The same 20 that lets a level start above is already too little here.
  engine::Device::Facts().freeStorage = 20;
  engine::Object::Make("Data")->Add<GameDatas>();
  // Of the two, one survives the first frames, as when a second scene brings its own copy.
  engine::Object::Make("Data of another scene")->Add<GameDatas>();
  for (int frame = 0; frame < 3; ++frame) {
    engine::World::Step(0.02);
    engine::World::EndFrame();
    // Without the built content there are no texts to wait for.
    if (TextLocalization::AvailableLanguages.empty()) TextLocalization::AvailableLanguages = {"English"};
  }
  EXPECT_EQ(engine::Object::FindAll<GameDatas>().size(), 1u);
  EXPECT_EQ(LevelLoader::CurrentScene, "PopUp");
  EXPECT_EQ(LevelLoader::activePanel, "NotEnoughSpace");
  // Clearing the name shows whether the next call loads anything. While the popup counts as
  // active, it does not.
  LevelLoader::CurrentScene.clear();
  GameDatas::ShowStorageFull();
  EXPECT_EQ(LevelLoader::CurrentScene, "");
  GameDatas::isStoragePopupActive = false;  // the player closed it
  engine::Scenes::Unload("PopUp");
  GameDatas::ShowStorageFull();
  EXPECT_EQ(LevelLoader::CurrentScene, "PopUp");
}

TEST(GameState, StrikesLettersAndNotBytes) {
  EXPECT_EQ(GameDatas::StrikeThrough(""), "");
  // é takes two bytes in UTF-8. The strike mark has to follow the whole letter, as a mark between
  // the bytes would break the text.
  EXPECT_EQ(GameDatas::StrikeThrough("1é"), "1\u0336é\u0336");
}

}  // namespace
