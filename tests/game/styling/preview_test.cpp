// The preview, its pictures, and the other ways to look at the model.
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/camera.h"
#include "engine/render/screen.h"
#include "engine/settings/settings.h"
#include "game/persistence/saved.h"
#include "game/services/sharing/storage_permission.h"
#include "game/styling/in_game_script.h"
#include "game/styling/score/score_report.h"
#include "game/styling/tray/thumbnail_script.h"
#include "game/styling/views/zoom_controller.h"
#include "platform/gallery/gallery.h"
#include "tests/support/styling.h"

using namespace engine;
using namespace styling;
using MyGame::Category;

namespace {

// The tests below look at the model in the preview, in full screen and through the zoom, and
// measure the result in pixels, world heights and saved files. Many begin here, with a level
// freshly opened, the canvases dressed and the preview on screen. Pictures are compared with
// Difference and camera distances with SeenHeight, each against a value taken earlier in the same
// test. Where pictures are saved, the gallery is pointed to a folder of the game's own storage, so
// that its files can be counted.
void ReachThePreview(Playtest& game) {
  OpenLevel(game, 0);
  DressEveryCanvas(game);
  OpenPreview(game);
}

// The share of pixels that differ, in the part of the screen where the model stands.
float Difference(const Pixels& a, const Pixels& b) {
  // Every fourth pixel is sampled in both directions, and one counts when its second channel
  // differs by more than 12: 100 against 112 is equal, 113 is not. A picture of 100 by 200 gives
  // 10 columns and 13 rows, 130 samples. The bounds come from the first picture, so the second
  // must be at least as large.
  int differing = 0, all = 0;
  for (int y = a.height * 3 / 10; y < a.height * 55 / 100; y += 4)
    for (int x = a.width * 3 / 10; x < a.width * 7 / 10; x += 4, ++all)
      differing += std::abs(a.At(x, y)[1] - b.At(x, y)[1]) > 12;
  // Without the casts whole numbers would be divided, and 13 of 130 would give 0 instead of 0.1.
  return static_cast<float>(differing) / static_cast<float>(all);
}

// Doubling the half height gives the full height the camera sees. The argument is the same in each
// call, so the results can be compared with each other.
float SeenHeight() { return 2 * Camera::Main()->HalfHeightAt(16); }

}  // namespace

TEST(Preview, ItsLineShowsTheModelAsSheCame) {
  Playtest game;
  OpenLevel(game, 0);
  DismissTips(game);
  // The tips are dismissed first, or they would be in the picture that the preview is compared
  // with later.
  const Pixels bare = game.Look();
  DressEveryCanvas(game);
  OpenPreview(game);
  EXPECT_TRUE(game.IsShown("ComparisonHint"));
  // Moving the knob 300 to the right uncovers her as she came, and a difference below 2 percent is
  // tolerated. Dragging 600 back puts it 300 to the left of its start, where the new look must
  // show.
  game.Drag("Handle/Knob", {300, 0});
  EXPECT_LT(Difference(game.Look(), bare), 0.02);
  game.Drag("Handle/Knob", {-600, 0});
  EXPECT_GT(Difference(game.Look(), bare), 0.1);

  game.Tap("Choices/Restyle");
  game.Wait(0.5);
  OpenPreview(game);
  EXPECT_FALSE(game.IsShown("ComparisonHint")) << "it is explained once";
  EXPECT_EQ(game.Errors(), "");
}

TEST(Preview, NobodyIsSentBackFromAFullTape) {
  Playtest game;
  OpenLevel(game, 0);
  DressEveryCanvas(game);
  OpenCanvas(game, Category::Hair);
  // The hair is taken off after everything was put on, so one piece is missing although the score
  // no longer needs it. The preview may say so, but must not point to Restyle.
  Level().OnNoneSelected(Category::Hair);
  OpenPreview(game);
  EXPECT_TRUE(game.IsShown("SomeMissing"));
  EXPECT_FALSE(game.IsShown("Choices/Restyle/Pointer"));
  EXPECT_EQ(Saved::FTUE_INCOMPLETE_CANVAS_SHOWN, 0) << "the hint is kept for a look that needs it";
}

TEST(Preview, ANarrowerWindowShowsEveryChoiceAndTheFirstCard) {
  Playtest game;
  // The wide size is set before the preview is built, so the change to the narrow one has to be
  // handled by a layout that already stands.
  Screen::SetSize(1920, 1080);
  ReachThePreview(game);
  Screen::SetSize(540, 1080);
  game.Wait(0.1);
  const auto tiles = game.Find("Tiles").GetAllInChildren<ScoreReportPrefab>();
  // Each tile must end above the upper edge of the Submit button, so that none is hidden behind it
  // in the narrow window.
  for (const ScoreReportPrefab* tile : tiles)
    EXPECT_GT(tile->GetObject()->GetRect()->WorldCorners()[0].y,
              game.Find("Choices/Submit").GetRect()->WorldCorners()[1].y);

  Screen::SetSize(1920, 1080);
  game.Tap("Choices/Restyle");
  game.Wait(1);
  Screen::SetSize(540, 1080);
  game.Wait(0.1);
  // A positive left edge means that the first card was not pushed out of the window when it became
  // narrower.
  EXPECT_GT(Object::FindAll<ThumbnailScript>().front()->GetObject()->GetRect()->WorldCorners()[0].x, 0);
}

TEST(Preview, TheCameraFillsTheGalleryAndSurvivesAFullStorage) {
  Playtest game;
  ReachThePreview(game);
  platform::Gallery::folder = Places::Persistent() + "/Pictures";
  // With so little storage free the tap must save nothing, and the back key clears what it brought
  // up, so the camera can be used again below.
  Device::Facts().freeStorage = 10;
  game.Tap("Preview/Camera");
  game.Wait(1);
  game.PressBack();
  game.Wait(1);
  EXPECT_TRUE(Files::List(platform::Gallery::folder).empty());

  Device::Facts().freeStorage = 500;
  game.Tap("Preview/Camera");
  // The second tap comes while the first picture is still being taken and must be refused. That is
  // why one file, not two, is expected afterwards.
  EXPECT_THROW(game.Tap("Preview/Camera"), PlayerError);
  game.Wait(1.2);
  game.Tap("Lovely");
  EXPECT_EQ(Files::List(platform::Gallery::folder, "PrismaVow_*").size(), 1u);
  // The game keeps a copy in its own folder besides the one in the gallery.
  EXPECT_EQ(Files::List(Places::Persistent() + "/PVW_Gallery").size(), 1u);
  EXPECT_TRUE(game.IsShown("Handle"));
}

TEST(Preview, AnOldSystemIsAskedBeforeAPictureIsSaved) {
  Playtest game;
  ReachThePreview(game);
  platform::Gallery::folder = Places::Persistent() + "/Pictures";
  // Up to this level Android asks at run time before an app may write to shared storage, so the
  // permission matters here.
  Settings::SetInt("device.api_level", 28);
  Settings::SetInt(std::string("permission.") + StoragePermission::WRITE_EXTERNAL_STORAGE, 2);
  const auto tap = [&](std::initializer_list<const char*> buttons) {
    for (const char* button : buttons) {
      game.Tap(button);
      game.Wait(1.2);
    }
  };
  tap({"Preview/Camera"});
  game.PressBack();
  game.Wait(0.6);
  EXPECT_FALSE(game.IsShown("StoragePrompt"));

  // After Deny the system can still be asked, and the prompt offers AskMe a second time. After
  // Never it cannot, so the third try shows the prompt without that button.
  tap({"Preview/Camera", "AskMe", "Deny", "Preview/Camera", "AskMe", "Never", "Preview/Camera"});
  EXPECT_FALSE(game.IsShown("AskMe")) << "the system will not ask again";
  EXPECT_TRUE(Files::List(platform::Gallery::folder).empty());
  // The way through the system's settings is the one left, and once access is allowed the same
  // camera button saves a picture.
  tap({"ToSettings", "Allow", "Preview/Camera", "Lovely"});
  EXPECT_EQ(Files::List(platform::Gallery::folder).size(), 1u);
  EXPECT_EQ(game.Errors(), "");
}

TEST(Preview, ASubmittedLookCannotBeOpenedAgain) {
  Playtest game;
  ReachThePreview(game);
  game.Tap("Choices/Submit");
  // Both inputs follow Submit without a wait, before the finale has covered the preview. Neither
  // may open a tray or the pause, and the finale must still arrive.
  game.Tap("ShoesScore");
  game.PressBack();
  game.WaitFor([&] { return game.IsShown("Onwards"); });
  EXPECT_FALSE(game.IsShown("Tray") || game.IsShown("Paused"));
}

TEST(Preview, SharesAPictureOfTheLook) {
  Playtest game;
  ReachThePreview(game);
  game.Tap("Preview/Share");
  game.Wait(0.5);
  game.Tap("ShareIt");
  game.Wait(1);
  // The folder is set before KeepIt, the button that writes the picture there.
  platform::Gallery::folder = Places::Persistent() + "/Pictures";
  game.Tap("KeepIt");
  game.Wait(0.5);
  const auto shared = Files::List(platform::Gallery::folder);
  ASSERT_EQ(shared.size(), 1u);
  EXPECT_EQ(Pixels::Decode(Files::Read(shared[0]).value(), "shared").width, 800);
  // The preview has to take taps again once the picture is kept.
  EXPECT_NO_THROW(game.Tap("Choices/Restyle"));
}

TEST(Preview, NothingIsSharedOverTheFinale) {
  Playtest game;
  ReachThePreview(game);
  game.Tap("Preview/Share");
  game.Wait(0.5);
  game.Tap("ShareIt");
  // Submit is tapped while the shared picture is still being made. Its panel must not open late,
  // on top of the finale.
  game.Tap("Choices/Submit");
  game.Wait(2);
  EXPECT_FALSE(game.IsShown("KeepIt"));
}

TEST(FullScreen, ShowsTheWholeFigureAndReturnsToWhereItWasOpened) {
  Playtest game;
  OpenLevel(game, 0);
  DismissTips(game);
  OpenCanvas(game, Category::Hair);
  // The height seen at the hair is kept, so the return from full screen can be checked against it
  // and not against a fixed number.
  const float closeUp = SeenHeight();
  game.Tap("Enlarge");
  game.Wait(1.5);
  EXPECT_FALSE(game.IsShown("Controls"));
  EXPECT_GT(SeenHeight(), 14);
  game.PressBack();
  game.Wait(1.5);
  EXPECT_NEAR(SeenHeight(), closeUp, 0.05);
  // The key was used up by leaving full screen and must not pause the level as well.
  EXPECT_FALSE(game.IsShown("Paused"));

  DressEveryCanvas(game);
  OpenPreview(game);
  game.Tap("Enlarge");
  EXPECT_FALSE(game.IsShown("Preview"));
  game.Tap("LeaveFullScreen");
  EXPECT_TRUE(game.IsShown("Handle"));
  // Full screen was opened from the preview this time, so leaving it brings back the preview's
  // handle and not the controls of the trays.
  EXPECT_FALSE(game.IsShown("Controls"));
}

TEST(Zoom, WhereItIsOfferedItGoesThereAndBack) {
  Playtest game;
  OpenLevel(game, 0);
  DismissTips(game);
  // The level begins at the dress, where no zoom is offered; it appears at the shoes further down.
  EXPECT_FALSE(game.IsShown("Zoom"));
  auto& zoom = *InGameScript::instance->zoomController;
  zoom.CanHideMenuCanvasEvent = false;
  OpenCanvas(game, Category::Shoes);
  const float feet = SeenHeight();
  EXPECT_TRUE(zoom.IsOutfitHiddenForCanvas());
  EXPECT_TRUE(game.IsShown("Zoom/New"));

  game.Tap("Zoom");
  EXPECT_THROW(game.Tap("Zoom"), PlayerError) << "not while the camera moves";
  game.Wait(1.5);
  // The view must widen by more than half: from a close-up of 6 to over 9. The clothes hidden for
  // the close-up have to be back by then.
  EXPECT_GT(SeenHeight(), feet * 1.5);
  EXPECT_FALSE(zoom.IsOutfitHiddenForCanvas());
  EXPECT_FALSE(game.IsShown("Zoom/New"));
  game.Tap("Zoom");
  game.Wait(1.5);
  // The second tap returns to the same close-up, within 0.05 of the height noted before.
  EXPECT_NEAR(SeenHeight(), feet, 0.05);
}
