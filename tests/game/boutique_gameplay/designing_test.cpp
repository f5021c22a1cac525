// Design mode, played by touch from the home screen.
#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/object/object.h"
#include "engine/render/screen.h"
#include "engine/ui/rect.h"
#include "game/boutique_gameplay/model/design_on_model.h"
#include "game/boutique_gameplay/pieces/selection_manager.h"
#include "game/boutique_gameplay/session/creations.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/character/character_model.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/look/profile_folders.h"
#include "game/gamedata/state/game_datas.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "platform/gallery/gallery.h"
#include "tests/support/design.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/styling.h"

using namespace engine;
using namespace designing;
using enum MyGame::Category;

namespace {

// The dress has to come first: without one, asking for sleeves leads back to the dress category,
// so the pieces that the tests add afterwards would not be placed.
void BeginWithADress(Playtest& game) {
  styling::Arrive(game);
  Enter(game);
  Add(game, MYDDress);
}

// Sums the lists of the look's record. Patterns count as pieces here, but the dress itself does
// not, so a design with just a dress gives 0.
std::size_t PiecesInTheLook() {
  std::size_t count = 0;
  for (const MYDCategoryItems& list : InGameScript::myEvent().mydItems()) count += list.items.size();
  return count;
}

// The finger goes down on the piece's own place, and both ends are worked out before the drag
// starts, so the piece should end up displaced by exactly these pixels.
void DragBy(Playtest& game, const ControlledObjectBase& piece, glm::vec2 pixels) {
  game.DragAt(PlaceOf(piece), PlaceOf(piece) + pixels);
  game.Wait(0.1);
}

// Leaves nine pieces beside the dress: five garments, a sticker, a cutout and two patterns. A
// handle works on the piece added last, so the sticker is turned before the cutout is added and
// the cutout is scaled before the patterns come.
void DesignWithEveryKind(Playtest& game) {
  BeginWithADress(game);
  for (MyGame::Category kind : {MYDSleeve, MYDCollar, MYDDraping, MYDBelt, MYDTrail}) Add(game, kind);
  DragBy(game, *Add(game, MYDSticker), {60, -200});
  game.Drag("Handles/Turn", {60, 0});
  DragBy(game, *Add(game, MYDCutout), {-50, -300});
  game.Wait(0.1);
  game.Drag("Handles/UpperRight", {40, 40});
  Add(game, MYDPattern);
  // Picks the sleeve as the garment for the next pattern; without this tap both patterns would go
  // to the same garment.
  game.Tap("On_MYDSleeve_MYD_mydsleeve_1_1");
  Add(game, MYDPattern, 1);
}

}  // namespace

TEST(Designing, APieceFollowsTheFingerAndItsHandles) {
  Playtest game;
  BeginWithADress(game);
  const HeardReports heard;
  const Ref<ControlledObjectBase> sticker = Add(game, MYDSticker);
  const auto record = sticker->mydAppliedItem;

  const glm::vec2 before = PlaceOf(*sticker);
  DragBy(game, *sticker, {80, -240});
  // Less than one pixel of difference is let through, as the place is converted to pixels and back
  // to the piece.
  EXPECT_LT(glm::distance(PlaceOf(*sticker), before + glm::vec2(80, -240)), 1);

  game.Drag("Handles/Turn", {70, 0});
  game.Wait(0.1);
  // The turn is checked as a range, above 20 and below 70, so the exact angle for 70 pixels of
  // finger travel is left open.
  EXPECT_GT(record->rotationZ, 20);
  EXPECT_LT(record->rotationZ, 70);
  game.Drag("Handles/UpperRight", {100, 250});
  game.Wait(0.1);
  // Compared exactly, unlike the angle: after so long a drag the scale stands at precisely 2, as
  // it does when it stops at a limit.
  EXPECT_EQ(record->scale, 2);

  game.TapAt({540, 800});  // elsewhere on the skirt
  game.Frame();
  // A tap beside the sticker drops the selection and hides the handles, so the sticker must be
  // tapped again before its bin can be used.
  EXPECT_FALSE(game.IsShown("Handles/Bin"));
  game.TapAt(PlaceOf(*sticker));
  game.Wait(0.1);
  game.Tap("Handles/Bin");
  game.Wait(0.3);
  // A Ref turns false once its object is destroyed, which is how these tests see that a piece is
  // gone.
  EXPECT_FALSE(sticker);
  EXPECT_EQ(PiecesInTheLook(), 0u);
  for (const char* event : {"myd_move_item", "myd_rotate_item", "myd_scale_item", "myd_delete_item"})
    EXPECT_GE(heard.Count(event), 1) << event;
  EXPECT_EQ(game.Errors(), "");
}

TEST(Designing, PatternsMoveAndGoWithTheirPiece) {
  Playtest game;
  BeginWithADress(game);
  const Ref<ControlledObjectBase> drape = Add(game, MYDDraping);
  const Ref<ControlledObjectBase> onDress = Add(game, MYDPattern);
  // The button's name is "On_" and the name of the garment's object. From here on, both Clear and
  // the next pattern concern the drape and not the dress.
  game.Tap("On_" + drape->GetObject()->name);
  game.Tap("Clear");
  game.Wait(0.3);
  EXPECT_TRUE(onDress) << "the drape has no pattern yet";
  const Ref<ControlledObjectBase> onDrape = Add(game, MYDPattern, 1);
  EXPECT_EQ(onDress->spriteRenderer->sortingOrder, 32);
  // A pattern is sorted two steps above its own garment, so its order depends on what it lies on.
  EXPECT_EQ(onDrape->spriteRenderer->sortingOrder, drape->spriteRenderer->sortingOrder + 2);

  // Going back to the draping category makes the drape the piece that is worked on, so the drag
  // and the next Clear reach it and not its pattern.
  styling::OpenCanvas(game, MYDDraping);
  const glm::vec2 apart = onDrape->Placed().position - drape->Placed().position;
  const glm::vec2 stays = onDress->Placed().position;
  DragBy(game, *drape, {40, 90});
  // The pattern must keep its offset from the drape, with a little room for float rounding; the
  // dress's pattern is compared exactly, since nothing may move it.
  EXPECT_LT(glm::distance(onDrape->Placed().position - drape->Placed().position, apart), 1e-3);
  EXPECT_EQ(onDress->Placed().position, stays);

  game.Tap("Clear");
  game.Wait(0.3);
  EXPECT_FALSE(drape || onDrape);
  // The drape took its own pattern along, so the one piece left is the pattern on the dress.
  EXPECT_EQ(PiecesInTheLook(), 1u);

  styling::OpenCanvas(game, MYDDress);
  game.Tap("Clear");
  game.Wait(0.5);
  // Clearing the dress asks first, so its pattern must still exist until Yes is tapped.
  EXPECT_TRUE(onDress);
  game.Tap("Yes");
  game.Wait(0.8);
  EXPECT_FALSE(onDress);
  // The list of ids is saved with the design, so an id left behind here would name a pattern that
  // is gone.
  EXPECT_TRUE(InGameScript::myEvent().patternItemsInstanceIdsForMYDDressing.empty());
  EXPECT_EQ(game.Errors(), "");
}

TEST(Designing, ANarrowerWindowStillShowsTheGarmentThatGetsPatterns) {
  Playtest game;
  Screen::SetSize(1920, 1080);
  BeginWithADress(game);
  for (MyGame::Category kind : {MYDSleeve, MYDCollar, MYDDraping, MYDBelt, MYDTrail, MYDPattern})
    Add(game, kind);
  // The row was laid out for 1920 pixels and must fit itself anew to 540 while it is open.
  Screen::SetSize(540, 1080);
  game.Wait(0.1);
  const Rect& row = *game.Find("Garments").GetRect();
  // The first child is the dress. Its box is measured in the row's own coordinates, so its left
  // edge can be compared with the row's directly.
  const Box dress = game.Find("GarmentRow").Children().front()->GetRect()->BoundsIn(row);
  EXPECT_GE(dress.min.x, row.Area().min.x - 0.1f);
}

TEST(Designing, WhatIsReopenedAfterARestartIsWhatWasLeft) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    DesignWithEveryKind(game);
    OpenPreview(game);
    Submit(game);
  });

  Playtest game;
  // The folder must be set before the start, so that the second run loads what the first one
  // saved.
  Places::Use(folder);
  journey::StartAgain(game);
  game.Wait(1);
  if (game.IsShown("SignInPopup")) game.PressBack();
  game.Wait(1);
  // A reference to the live list, so the checks after the second Submit see its new state; the
  // record and the picture below are copies from before it.
  const auto& designs = MYDManager::ProgressData().MYDSubmitted;
  ASSERT_EQ(designs.size(), 1u);
  const Json record = ParseJson(ToJson(*designs[0].eventInfo));
  const auto picture = Files::Read(designs[0].screenshotUrl);

  Enter(game);
  Reopen(game, 0);
  // The nine pieces of DesignWithEveryKind; the dress is not among them.
  EXPECT_EQ(MYDGameplayManager::Instance->CurrentItems.size(), 9u);
  OpenPreview(game);
  Submit(game);
  // Submitting a reopened design replaces its entry and does not add a second one.
  ASSERT_EQ(designs.size(), 1u);
  EXPECT_TRUE(designs[0].isUpdated);
  for (const char* field : {"mydItemsList", "patternItemsInstanceIdsForMYDDressing"})
    EXPECT_EQ(ParseJson(ToJson(*designs[0].eventInfo)).at(field), record.at(field));
  // Testing the picture first keeps two failed reads from passing as equal.
  EXPECT_TRUE(picture && Files::Read(designs[0].screenshotUrl) == picture);
  EXPECT_EQ(creations::FindPictures(MYDManager::ProgressData()).size(), 1u);

  // Nothing is lost here, so nothing is asked.
  Reopen(game, 0);
  styling::OpenCanvas(game, Skintone);
  game.Tap("MYDSkintone_0");  // which she has
  Reopen(game, 0);

  // A piece of an item that the design has already is a new one.
  Add(game, MYDSleeve);
  EXPECT_EQ(PiecesInTheLook(), 10u);
  EXPECT_EQ(game.Errors(), "");
}

TEST(Designing, AnotherDesignIsOpenedOnlyWithAYesToTheLossOfThisOne) {
  Playtest game;
  BeginWithADress(game);
  OpenPreview(game);
  Submit(game);
  Reopen(game, 0);
  // A change since the last Submit, which is what makes Edit ask below.
  DragBy(game, *Add(game, MYDSticker), {60, -200});
  for (const char* button : {"MyCreations", "Designs/0", "CreationView/Panel/Edit"}) {
    game.Tap(button);
    game.Wait(0.5);
  }
  EXPECT_EQ(game.TextOf("QuitDesign"), "Leave your design?");
  // Back closes the question alone and counts as no answer: the view of the design stays open
  // beneath it.
  game.PressBack();
  game.Wait(0.5);
  EXPECT_FALSE(game.IsShown("QuitDesign"));
  EXPECT_TRUE(game.IsShown("CreationView"));
  game.Tap("CreationView/Panel/Edit");
  game.Wait(0.5);
  game.Tap("No");
  game.Wait(0.5);
  EXPECT_EQ(PiecesInTheLook(), 1u);
  game.Tap("CreationView/Panel/Edit");
  game.Wait(0.5);
  game.Tap("Yes");
  AwaitLevel(game);
  // Yes brings back the design as submitted, with a dress and no pieces, so the sticker is lost.
  EXPECT_EQ(PiecesInTheLook(), 0u);
  EXPECT_EQ(game.Errors(), "");
}

TEST(Designing, TakeOffTakesThePieceThatIsWorkedOn) {
  Playtest game;
  BeginWithADress(game);
  const Ref<ControlledObjectBase> first = Add(game, MYDSticker);
  DragBy(game, *first, {-120, -240});
  const Ref<ControlledObjectBase> second = Add(game, MYDSticker, 1), third = Add(game, MYDSticker, 2);
  DragBy(game, *third, {120, -240});
  // Put together now, because the first sticker will be gone when the report is checked.
  const std::string item = fmt::format("mydsticker_{}", first->mydAppliedItem->itemId);
  // The third sticker was added and moved last, so the first must be tapped to become the one
  // worked on.
  game.TapAt(PlaceOf(*first));
  game.Wait(0.1);

  const HeardReports heard;
  // After the first is taken off, the next Clear takes the third, the newest, and the second
  // outlives both.
  for (const auto& [taken, stays] : {std::pair(first, second), {third, second}}) {
    game.Tap("Clear");
    game.Wait(0.3);
    EXPECT_FALSE(taken);
    EXPECT_TRUE(stays);
  }
  EXPECT_EQ(heard.Count("tap_clear", item), 1);
  EXPECT_EQ(game.Errors(), "");
}

TEST(Designing, ASubmittedDesignGoesIntoTheDevicesGallery) {
  Playtest game;
  platform::Gallery::folder = Places::Persistent() + "/Pictures";
  BeginWithADress(game);
  OpenPreview(game);
  Submit(game);
  for (const char* button : {"MyCreations", "Designs/0", "CreationView/Panel/Keep"}) {
    game.Tap(button);
    game.Wait(0.5);
  }
  EXPECT_EQ(Files::List(platform::Gallery::folder).size(), 1u);
  EXPECT_EQ(game.Errors(), "");
}

TEST(Designing, ADesignWhosePictureCannotBeWrittenStaysOpen) {
  Playtest game;
  BeginWithADress(game);
  std::string folder = ProfilePath(GameMode::MakeYourDress);
  // Drops the closing slash, so that a plain file can take the folder's name; no picture can then
  // be written below it.
  folder.pop_back();
  Files::Write(folder, "a file is in the way");
  OpenPreview(game);
  game.Tap("Choices/Submit");
  game.Wait(2);
  EXPECT_EQ(MYDManager::SubmittedCount(), 0);

  Files::Delete(folder);
  game.PressBack();
  game.Wait(1);
  // The same design is submitted again without being rebuilt, which shows that the failure has not
  // closed it.
  Submit(game);
  EXPECT_EQ(MYDManager::SubmittedCount(), 1);
  EXPECT_EQ(CurrentLevel::id, 1);
}

TEST(Designing, PiecesWaitForADressAndLeavingAsksFirst) {
  Playtest game;
  styling::Arrive(game);
  Enter(game);
  styling::OpenCanvas(game, MYDSleeve);
  EXPECT_EQ(InGameScript::instance->currentCategory, MYDDress);
  EXPECT_TRUE(game.IsShown("Bubble"));

  styling::OpenCanvas(game, Skintone);
  game.Tap("NotYet");
  game.Wait(0.5);
  EXPECT_EQ(game.TextOf("MessageWithButton"), "Your design needs a dress before it can go on stage.");
  game.Tap("MessageWithButton/Ok");
  game.Wait(0.5);
  EXPECT_EQ(InGameScript::instance->currentCategory, MYDDress);

  styling::OpenCanvas(game, Skintone);
  game.Tap("MYDSkintone_3");
  game.Wait(0.5);
  EXPECT_EQ(InGameScript::instance->m_playerCharacter->GetUsedItem(Skintone), "skintone_363");

  const HeardReports reports;
  // The number of presses must be odd: the question opens, closes and opens again, and so is there
  // for the Yes below.
  for (int press = 0; press < 3; ++press) {
    game.PressBack();
    game.Wait(0.5);
  }
  EXPECT_EQ(reports.Count("display_back_button_popup", "shown"), 2)
      << "the second press has closed the question";
  game.Tap("Yes");
  game.Wait(5);
  EXPECT_FALSE(InGameScript::instance);
  EXPECT_TRUE(MYDManager::ProgressData().FtueDone);
  EXPECT_EQ(game.Errors(), "");
}

TEST(Designing, ThePagesAndTheGalleryOpenOverTheLevelAndLeaveItAsItWas) {
  Playtest game;
  BeginWithADress(game);
  const HeardReports heard;
  EXPECT_FALSE(game.IsShown("MyCreations"));
  OpenPreview(game);
  Submit(game);
  EXPECT_EQ(heard.Count("apply_free_assets_myd"), 1);

  Add(game, MYDDress, 1);
  const int dress = InGameScript::myEvent().MYDDress;
  game.Tap("DesignControls/Music");
  EXPECT_FALSE(Saved::IsSoundOn);
  game.Tap("MYDMessage");
  game.Wait(0.5);
  game.PressBack();
  game.Wait(0.5);
  EXPECT_FALSE(game.IsShown("DesignPages") || game.IsShown("QuitDesign"));

  for (const char* button : {"MyCreations", "Designs/0", "Keep"}) {
    game.Tap(button);
    game.Wait(0.5);
  }
  EXPECT_EQ(game.TextOf("Kept"), "The picture is in your gallery.");
  // Listed from the top layer down, since each press of Back may close just one; another order
  // would fail at the first check.
  for (const char* closed : {"Kept", "CreationView", "MYDMyCreationsGallery"}) {
    EXPECT_TRUE(game.IsShown(closed)) << closed;
    game.PressBack();
    game.Wait(0.5);
    EXPECT_FALSE(game.IsShown(closed)) << closed;
  }
  EXPECT_EQ(InGameScript::myEvent().MYDDress, dress);
  EXPECT_EQ(game.Errors(), "");
}

TEST(Designing, TheBannerOfTheOlderHomeLeadsThroughThePagesIntoADesign) {
  Playtest game;
  styling::Arrive(game);
  MainMenuScript::instance->legacyHomeBannersHolder->Find("myd")->SetParent(&game.Find("Notices"), false);
  game.Wait(0.2);
  game.Tap("Notices/myd");
  game.Wait(0.6);
  // Back out of the pages leads on into the level, not back to the home screen.
  game.PressBack();
  AwaitLevel(game);
  EXPECT_EQ(GameDatas::startSource, "Myd_Create_home");
}
