/*
 * Plays the catalogue screens as a player does: the store is opened from the dock, a level, the
 * diary or a result screen, and items are tried on a figure there. The fixture's helpers drive one
 * Playtest and read what the open scene shows. Arrive marks the player as introduced, and tests
 * about newcomers use another start. Catalogue rows live in the shared config and ownership in
 * CatalogProgress, so tests that need special data change it before they open the store. The
 * download tests swap in a short store list and fake the network's answers.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/scene/scenes.h"
#include "engine/ui/button.h"
#include "engine/ui/scroll_view.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/catalog_system/data/progression.h"
#include "game/catalog_system/scene/panel.h"
#include "game/catalog_system/scene/scene_handler.h"
#include "game/catalog_system/store/tiles.h"
#include "game/character/character_model.h"
#include "game/character/sprites.h"
#include "game/economy/store/store_scene.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "game/styling/tray/thumbnail_script.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

using namespace engine;
using MyGame::Category;
using Qorv::GameManager;

namespace {

class Catalogues : public testing::Test {
 protected:
  // At home, as a player who has met a catalogue in a level.
  void Arrive() {
    // The order matters: the flags are set once the game is at home. Without them the dock's
    // catalogue button brings up the popup for newcomers, and the tips inside a catalogue would
    // hold up taps and the back key.
    styling::Arrive(game);
    Saved::FTUE_CATALOG_LEVEL_VISITED = 1;
    CatalogProgress::Data().firstTimeFtueShown = true;
  }
  void Tap(const std::string& name, double wait = 1) {
    Object& target = game.Find(name);
    // A target inside a scrolling list may lie outside the visible part, where a tap would not
    // reach it. The list is moved first and a frame passes so that the new position counts.
    if (auto* list = target.GetInParents<ScrollView>()) list->Show(*target.GetRect());
    game.Frame();
    game.Tap(name);
    game.Wait(wait);
  }
  void Back() {
    game.PressBack();
    game.Wait(0.6);
  }
  static CatalogSceneHandler& Scene() { return *CatalogSceneHandler::Instance; }
  static CatalogData& Data() { return GameManager::catalogConfig->catalogData; }
  static bool Wears(const std::string& item) {
    // A layer counts only while it is enabled, so a picture left on a switched-off renderer is not
    // taken for something she wears.
    return std::ranges::any_of(Scene().Model()->GetObject()->GetAllInChildren<SpriteRenderer>(false),
                               [&](auto* layer) { return layer->IsEnabled() && ItemOn(layer) == item; });
  }

  // GoogleTest makes a new fixture object for each test, so each one starts its own game.
  Playtest game;
};

TEST_F(Catalogues, WhatIsTriedOnThereIsFoundInALevelWithItsFrame) {
  Arrive();
  // Arrive has marked the tips as seen; taking that back makes them appear in this test.
  CatalogProgress::Data().firstTimeFtueShown = false;
  Tap("Dock/Places/Catalogue");
  Tap("Tiles/orangery");
  EXPECT_EQ(game.TextOf("Plate/Title"), "The Orangery");
  EXPECT_TRUE(Wears("dress_2") && Wears("hair_13") && Wears("skintone_4"));

  // The back key stops at each tip.
  Back();
  EXPECT_EQ(game.TextOf("Words/Toast/Label"), "Tap the other pieces to try them on.");
  Tap("Catalog/Tip");
  EXPECT_TRUE(game.IsShown("Rail/Hand"));
  // Trying on another piece is what ends the tip with the hand.
  Tap("Items/dress_6");
  EXPECT_FALSE(game.IsShown("Rail/Hand"));
  EXPECT_TRUE(Wears("dress_6") && !Wears("dress_2"));
  EXPECT_TRUE(game.IsShown("dress_6/Chosen") && !game.IsShown("dress_2/Chosen"));
  Tap("Items/bg_4");
  EXPECT_EQ(Scene().catalogInterface->catalogBgImage->GetSprite()->name, "bg_4");

  // One press leaves the catalogue and the next one the store beneath it, which ends at the main
  // menu.
  Back();
  EXPECT_FALSE(Scenes::IsOpen("CatalogScene"));
  Back();
  EXPECT_TRUE(journey::IsAt("MainMenu") && !game.IsShown("CatalogStore"));

  // A level in which a dress of a catalogue is among the best always offers it.
  auto wantedDress = [&](int level) {
    // The perfect items are searched before the relevant ones. An empty string means that the
    // level wants no dress from a catalogue.
    for (const auto& items : {GameDataManager::GetPefectItemsForLevel(level, GameMode::SinglePlayer),
                              GameDataManager::getRelevantItemsForLevel(level, GameMode::SinglePlayer)})
      for (const std::string& item : items)
        if (item.starts_with("dress") && Data().IsCatalogItem(item)) return item;
    return std::string();
  };
  // Takes the first level from 1 on that wants such a dress. The bound of 40 ends the search if
  // there is none.
  int level = 1;
  while (level < 40 && wantedDress(level).empty()) ++level;
  styling::OpenLevel(game, level);
  styling::OpenCanvas(game, Category::Dress);
  game.Wait(0.5);
  int found = 0;
  for (const ThumbnailScript* card : Object::FindAll<ThumbnailScript>()) {
    // The sum tells a missing card (0) from a doubled one (2); just one card may show the wanted
    // dress.
    found += card->itemId() == wantedDress(level);
    // Comparing two truths checks both directions: catalogue items have the frame, and other items
    // do not.
    EXPECT_EQ(card->thumbnailBorder->GetSprite() == card->thumbnailCatalog.Get(),
              Data().IsCatalogItem(card->itemId()));
  }
  EXPECT_EQ(found, 1);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Catalogues, TheStripLeadsThroughAllAndEveryItemCanBeWorn) {
  Arrive();
  Tap("Dock/Places/Catalogue");
  // The walk must not start in catalogue 1, since the strip leaves out the open catalogue and the
  // loop's first tap needs that tile.
  Tap("blossom_time/ShopNow");
  for (int id = 1; id <= 15; ++id) {
    const std::string key = Data().GetCatalogKey(id);
    SCOPED_TRACE(key);
    Tap("Strip/Tiles/" + key);
    // Of the 15 catalogues the strip shows the other 14.
    EXPECT_EQ(Object::FindAll<MoreCatalogThumb>().size(), 14u);
    EXPECT_FALSE(game.IsShown("Strip/Tiles/" + key));
    for (const CatalogDataInfo* row : Data().GetCatalogDataInfoList(id)) {
      Tap("Items/" + row->item, 0.05);
      // A background goes to the image behind the figure and not onto one of her layers, so Wears
      // cannot find it.
      EXPECT_TRUE(row->Category() == Category::BG || Wears(row->item)) << row->item;
    }
  }
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Catalogues, ASecondTapOnThePlaceBringsBackTheirOwn) {
  Arrive();
  Tap("Dock/Places/Catalogue");
  Tap("Tiles/orangery");
  const Image& place = *Scene().catalogInterface->catalogBgImage;
  const Sprite* own = place.GetSprite();
  // The dress is tapped after the background, so the next tap on bg_4 shows that switching it off
  // works even when it was not the latest choice.
  for (const char* card : {"bg_4", "dress_6"}) Tap(std::string("Items/") + card);
  EXPECT_NE(place.GetSprite(), own);
  Tap("Items/bg_4");
  EXPECT_EQ(place.GetSprite(), own);
  EXPECT_TRUE(game.IsShown("dress_6/Chosen") && !game.IsShown("bg_4/Chosen"));
  // Once off, the background can be chosen again and taken off again; the card's mark follows the
  // picture each time.
  for (bool isShown : {true, false}) {
    Tap("Items/bg_4");
    EXPECT_EQ(place.GetSprite() != own, isShown);
    EXPECT_EQ(game.IsShown("bg_4/Chosen"), isShown);
  }
}

TEST_F(Catalogues, TheStripOfTheOthersStandsWhereItWasLeft) {
  Arrive();
  Tap("Dock/Places/Catalogue");
  Tap("Tiles/orangery");
  std::vector<float> places;
  // Reaching catalogue 12 scrolls the strip, which gives a negative x. Opening 11 from there must
  // leave the strip at the same x instead of starting it from the left again.
  for (int id : {12, 11}) {
    Tap("Strip/Tiles/" + Data().GetCatalogKey(id));
    places.push_back(game.Find("Strip/Tiles").GetRect()->AnchoredPosition().x);
  }
  EXPECT_LT(places[0], 0);
  EXPECT_EQ(places[0], places[1]);
}

TEST_F(Catalogues, ANewPlayerIsSentToALevelFirst) {
  // The fixture's own Arrive is passed over here, because it would mark the player as introduced.
  styling::Arrive(game);
  HeardReports heard;
  Tap("Dock/Places/Catalogue");
  EXPECT_FALSE(Saved::CATALOG_BLIP_SHOWN);
  Back();
  EXPECT_TRUE(journey::IsAt("MainMenu") && !game.IsShown("CatalogFTUEPopup"));
  Tap("Dock/Places/Catalogue");
  Tap("LetsGo");
  EXPECT_TRUE(journey::IsAt("OnlineEventsLists"));
  // The popup was opened twice, but closing it with the back key is not reported as a choice; only
  // "LetsGo" counts.
  EXPECT_EQ(heard.Count("select_content", "catalog_ftue_popup"), 1);

  // The first level does not introduce the catalogues yet; the second one does.
  styling::OpenLevel(game, 0);
  EXPECT_FALSE(CatalogProgress::IsIntroduced());
  styling::OpenLevel(game, 1);
  EXPECT_TRUE(CatalogProgress::IsIntroduced());
}

TEST_F(Catalogues, WhileTheDuelsAreLockedThePopupNamesTheDiaryAndOpensIt) {
  // After the first run alone the duels are still locked, so "LetsGo" leads to the offline list
  // and not to the online one as in the test above.
  journey::PlayFirstRun(game);
  journey::OpenTheDiary(game);
  Tap("Head/Catalogue");
  EXPECT_TRUE(game.IsShown("Sample"));
  Back();
  Back();
  game.Wait(1);
  Tap("Dock/Places/Catalogue");
  EXPECT_EQ(game.TextOf("Holder/Panel/Text"), "You'll find your first catalogue in the style diary.");
  Tap("LetsGo", 1.5);
  EXPECT_TRUE(journey::IsAt("OfflineEventsLists"));
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Catalogues, TryingOnInTheMiddleOfALevelLeavesItsLookAlone) {
  Arrive();
  styling::OpenLevel(game, 3);
  styling::OpenCanvas(game, Category::Dress);
  styling::TapCard(game);
  game.Wait(1);
  // Kept for comparison: the catalogue dresses a figure of its own, and dress_6 there must not
  // find its way into the level's look.
  const int dress = InGameScript::myEvent().getDressIndex(Category::Dress);
  Tap("Currency/Coins");
  StoreScene::Instance->OpenCatalogStore();  // its button is hidden
  game.Wait(0.5);
  Tap("Tiles/orangery");
  for (const char* item : {"dress_6", "hair_13", "bg_4"}) Tap(std::string("Rack/Items/") + item, 0.3);
  EXPECT_TRUE(Wears("dress_6"));
  // Three steps back, one for each layer opened above the level: the catalogue, its store and the
  // shop.
  Tap("Side/Back");
  Back();
  Back();
  EXPECT_FALSE(Scenes::IsOpen("CatalogScene") || game.IsShown("Shop"));
  EXPECT_EQ(InGameScript::myEvent().getDressIndex(Category::Dress), dress);
  // Dressing the remaining canvases shows that the level can still be played on after the visit.
  styling::DressEveryCanvas(game);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Catalogues, TheResultScreenOpensThemAndIsThereAgainAfterwards) {
  Arrive();
  styling::OpenLevel(game, 1);
  styling::PlayToTheEnd(game);
  results::Claim(game);
  // The blip marks a button not yet used; after the visit it has to be gone.
  ASSERT_TRUE(game.IsShown("Catalogue/Blip"));
  Tap("Catalogue");
  Tap("Tiles/orangery");
  EXPECT_TRUE(Wears("dress_2"));
  Back();
  Back();
  EXPECT_TRUE(journey::IsAt("ScoreScene"));
  EXPECT_FALSE(game.IsShown("CatalogStore") || game.IsShown("Catalogue/Blip"));
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Catalogues, TheBackKeyClosesOneScreenAtATime) {
  Arrive();
  journey::OpenTheDiary(game);
  Tap("Head/Catalogue");
  // The wait is kept short so that the back key comes while the catalogue is still opening. That
  // press must do nothing, as the loop below still finds the catalogue beneath the shop.
  Tap("Tiles/shoreline", 0.2);
  Back();  // while it opens
  Tap("Side/Currency/Coins");
  for (const char* top : {"Shop", "Catalog", "CatalogStore"}) {
    ASSERT_TRUE(game.IsShown(top)) << top;
    Back();
    EXPECT_FALSE(game.IsShown(top)) << top;
  }
  EXPECT_TRUE(journey::IsAt("OfflineEventsLists"));
}

TEST_F(Catalogues, OwnedOnesEndTheListAndStandInTheAlbum) {
  Arrive();
  // Catalogue 3 is entered before 2, yet the list ends with 2, 3: owned ones keep the store's
  // order among themselves, not the order of this data.
  CatalogProgress::Data().catalogDatas = {{.catalogId = 3, .isOwned = true},
                                          {.catalogId = 2, .isOwned = true}};
  Tap("Dock/Places/Catalogue");
  std::vector<int> order;
  for (auto* tile : Object::FindAll<CatalogStoreThumbData>()) order.push_back(tile->CatalogId());
  EXPECT_EQ(order, (std::vector{1, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 2, 3}));
  EXPECT_TRUE(game.IsShown("shoreline/Owned") && !game.IsShown("shoreline/ShopNow"));
  Back();

  game.Tap("Dock/Places/Looks");
  // The profile is another scene, so the test waits until it is open and the loading screen has
  // gone; a fixed wait could end too early.
  game.WaitFor([] { return Scenes::IsOpen("Profile") && !Scenes::IsOpen("Loading"); });
  game.Wait(1);
  Tap("MyCatalog_Toggle");
  Tap("OwnedCatalogues/shoreline");
  EXPECT_EQ(game.TextOf("Plate/Title"), "Shoreline");
}

// Two catalogues have bundles that do not ship.
class CatalogDownloads : public Catalogues {
 protected:
  void SetUp() override {
    Arrive();
    // The bytes of a bundle that does ship serve as a good answer for the two that do not.
    sound = *Files::ReadText(Places::Shipped("downloads/encore_shoes"));
    CatalogData data;
    // The item rows are kept, but the store offers just these two catalogues, so opening it
    // depends on both downloads.
    data.catalogDataInfoList = Data().catalogDataInfoList;
    data.catalogDataStoreList = {{"catalog_late_a", 1, 0}, {"catalog_late_b", 2, 1}};
    Data() = data;
    Device::Facts().network = Reachability::Mobile;
  }
  std::string sound;
};

TEST_F(CatalogDownloads, TheListOpensWhenAllHasComeThroughALostConnection) {
  Http::Fake("*catalog_late_*", {.body = sound, .delay = 2});
  // Each answer takes 2 seconds and the bundles come one after the other: after 2.5 seconds the
  // first is there and the second on its way, hence 1/2.
  Tap("Dock/Places/Catalogue", 2.5);
  EXPECT_TRUE(game.TextOf("Download/What").ends_with(" 1/2"));
  Device::Facts().network = Reachability::None;
  game.Wait(1);
  EXPECT_TRUE(game.IsShown("CatalogDownload/NoInternet"));
  Device::Facts().network = Reachability::Mobile;
  game.Wait(1);
  Back();  // asks
  Back();  // "No"
  // The store opens by itself once the second bundle has arrived; no further tap is needed.
  game.WaitFor([&] { return game.IsShown("CatalogStore"); });
  EXPECT_FALSE(game.IsShown("CatalogDownload"));
}

TEST_F(CatalogDownloads, WhatIsNoBundleIsNotKeptAndNotAskedForWithoutEnd) {
  int requests = 0;
  // The comma counts the request before the answer is given. The text is no bundle, so it is
  // refused each time it comes.
  Http::Fake("*catalog_late_*", [&](const HttpRequest&) { return ++requests, HttpAnswer{"<html>"}; });
  Tap("Dock/Places/Catalogue", 20);
  // The repeats end after five requests; an endless retry would give a higher count within the 20
  // seconds.
  EXPECT_EQ(requests, 5);
  Tap("TimeOut/Ok");
  EXPECT_FALSE(game.IsShown("CatalogDownload") || game.IsShown("CatalogStore"));

  Http::Fake("*catalog_late_*", {.body = sound, .delay = 5});
  Tap("Dock/Places/Catalogue");
  Tap("Download/Close");
  // The wait of 6 seconds outlasts the answer's delay of 5, so the answer comes due after the
  // player has cancelled. It must neither open the store nor leave the bundle of catalogue 1
  // available.
  Tap("Cancel/Yes", 6);
  EXPECT_FALSE(game.IsShown("CatalogDownload") || game.IsShown("CatalogStore"));
  EXPECT_FALSE(GameManager::catalogConfig->CheckAssetBundleContent(1));
}

}  // namespace
