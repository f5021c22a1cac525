// Takes the pictures of the pages anew, so that they show the game as it is:
//
//   UPDATE_PAGES=1 ctest --test-dir build -R PagePictures
#include <gtest/gtest.h>
#include <webp/encode.h>

#include <cstdlib>
#include <cstring>

#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/screen.h"
#include "engine/testing/script.h"
#include "game/ai_stylist/config/ai_stylist_config.h"
#include "game/foundation/scenes/go.h"
#include "tests/game/profile/album.h"
#include "tests/support/design.h"
#include "tests/support/styling.h"

using namespace engine;
using MyGame::Category;

namespace {

constexpr int kWidth = 360, kHeight = 640, kMargin = 6;

// The encoder allocates the bytes itself, so they are given back with WebPFree after the file is
// written. A row of the picture is width * 4 bytes long, one byte for each of red, green, blue and
// alpha.
void Write(const std::string& page, const Pixels& picture) {
  std::uint8_t* bytes = nullptr;
  const std::size_t size =
      WebPEncodeRGBA(picture.rgba.data(), picture.width, picture.height, picture.width * 4, 82, &bytes);
  Files::Write(Places::Assets() + "/../docs/pictures/" + page + ".webp", std::span(bytes, size));
  WebPFree(bytes);
}

// Screens side by side, in rows of so many.
void WriteScreens(const std::string& page, const std::vector<Pixels>& screens, std::size_t columns) {
  // Rounded up, so that a last row that is not full still gets its room: 5 screens in 4 columns
  // take 2 rows. The columns must not be 0.
  const int rows = static_cast<int>((screens.size() + columns - 1) / columns);
  Pixels sheet =
      Pixels::Blank(static_cast<int>(columns) * (kWidth + 2 * kMargin), rows * (kHeight + 2 * kMargin));
  for (std::size_t i = 0; i < screens.size(); ++i) {
    const Pixels small = screens[i].Scaled(kWidth, kHeight);
    // With its margins a screen takes 372 by 652. In 4 columns, screen 5 stands in column 1 of row
    // 1, so its left is 378 and its top 658.
    const int left = static_cast<int>(i % columns) * (kWidth + 2 * kMargin) + kMargin;
    const int top = static_cast<int>(i / columns) * (kHeight + 2 * kMargin) + kMargin;
    // Copied line by line, because a line of the sheet is longer than one of the small picture.
    for (int y = 0; y < kHeight; ++y) std::memcpy(sheet.At(left, top + y), small.At(0, y), 4 * kWidth);
  }
  Write(page, sheet);
}

class PagePictures : public testing::Test {
 protected:
  void SetUp() override {
    // The tests write over the pictures in the docs, so an ordinary run skips them. Any value of
    // the variable turns them on, even 0, since only its presence is looked at.
    if (!std::getenv("UPDATE_PAGES")) GTEST_SKIP() << "only when it is asked for";
  }
};

TEST_F(PagePictures, OfTheGame) {
  Playtest game;
  const std::string folder = Places::Temporary();
  // The tour leaves its pictures as PNG files in this folder. Nearly all the pages below read
  // them, so the test ends here if the tour fails.
  ASSERT_TRUE(PlayScript(Places::Assets() + "/../app/tour.txt", folder));
  // Reads pictures of the tour in the order of the names, which is also their order on the page.
  const auto Tour = [&](std::initializer_list<const char*> names) {
    std::vector<Pixels> screens;
    for (const std::string name : names)
      screens.push_back(Pixels::Decode(*Files::Read(folder + "/" + name + ".png"), name));
    return screens;
  };
  WriteScreens("game", Tour({"07-home", "10-styling", "12-finale", "19-verdict", "24-catalogue"}), 5);
  WriteScreens("styling", Tour({"09-level", "10-styling", "11-preview", "12-finale"}), 4);
  WriteScreens("rewards", Tour({"21-store", "22-gift", "28-streak"}), 3);
  WriteScreens("mini-games", Tour({"25-mini-games", "26-wheel", "27-scratch-card", "30-spot-it"}), 4);

  // The tour ends in an empty design.
  std::vector<Pixels> design = Tour({"38-design"});
  // These steps go on in the design the tour has left open, so nothing that changes the screen may
  // come before them. The tour's picture and three new ones fill the four columns.
  designing::Add(game, Category::MYDSleeve, 3);
  design.push_back(game.Look());
  designing::Add(game, Category::MYDPattern, 1);
  design.push_back(game.Look());
  designing::OpenPreview(game);
  game.Wait(1);
  design.push_back(game.Look());
  WriteScreens("design", design, 4);

  std::vector<Pixels> stylist;
  const auto& duel =
      Qorv::AIStylist::AIStylistConfigManager::Instance().multiPlayerConfig.aiVideoInfos.front();
  styling::OpenLevel(game, duel.level, GameMode::Multiplayer);
  game.Wait(2);
  // The tips would otherwise cover the level in the picture.
  styling::DismissTips(game);
  stylist.push_back(game.Look());
  // The name comes from the same entry as the level, so the page follows the config if the first
  // duel changes.
  game.Tap(duel.aiLevelInfos.front().name);
  game.Wait(3);
  stylist.push_back(game.Look());
  game.Tap("SkipVideo");
  game.Wait(2);
  stylist.push_back(game.Look());
  stylist.push_back(Tour({"37-stylist"}).front());
  WriteScreens("stylist", stylist, 4);

  // The game is still in the duel here and has to be back home before the album is opened.
  GoStraightTo(Place::home);
  game.Wait(2);
  std::vector<Pixels> profile = Tour({"20-album"});
  album::Open(game);
  // The album is asked for its first photo, so the test depends on no fixed name.
  game.Tap("Photos/" + album::Shown("Photos").front());
  game.Wait(1);
  profile.push_back(game.Look());
  WriteScreens("profile", profile, 2);
}

TEST_F(PagePictures, OfPopups) {
  Playtest game("Popups");
  std::vector<Pixels> popups;
  for (const char* popup : {"NotEnoughCoin", "SpecialEventEnter", "PNSAllowPopup", "UnlockStyleEvent",
                            "FeedBack", "Rate", "StayDifference", "Praise"}) {
    // The scene is loaded anew for each popup, so that the one before does not stay in the next
    // picture.
    game.Load("Popups");
    game.Tap(popup);
    game.Wait(1);
    popups.push_back(game.Look());
  }
  WriteScreens("popups", popups, 4);
}

TEST_F(PagePictures, OfTheKit) {
  Playtest game;
  // The size is set before the scene is loaded. The picture is taken at 2080 by 2898 and halved to
  // 1040 by 1449, which smooths its edges.
  Screen::SetSize(2080, 2898);
  game.Load("Kit");
  game.Wait(1);
  Write("kit", game.Look().Halved());
}

}  // namespace
