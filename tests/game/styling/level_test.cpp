// Whole levels, from their card to the hand-over.
#include <gtest/gtest.h>

#include <set>

#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/render/sprite_renderer.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "engine/ui/pointer.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/character/character_model.h"
#include "game/character/filters/post_effects.h"
#include "game/character/limb.h"
#include "game/character/ring_mode.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/styling/companions.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/start/pre_game.h"
#include "game/persistence/saved.h"
#include "game/results/pictures/picture_files.h"
#include "game/results/stars.h"
#include "game/services/sound/sound_manager.h"
#include "game/styling/finale/arrangement.h"
#include "game/styling/in_game_script.h"
#include "game/styling/preview/look_camera.h"
#include "game/styling/views/full_screen.h"
#include "tests/support/design.h"
#include "tests/support/journey.h"
#include "tests/support/styling.h"

using namespace engine;
using namespace styling;
using MyGame::Category;
using MyGame::LevelType;

namespace {

// Levels are played here through the same buttons a player uses and judged by what they leave
// behind: the scene reached, the picture on disk, the stars and the outfit code. Tests that run to
// the end share this check, which reads the current event and the picture file and so must come
// after the score scene has opened. The others stop on the way, at a duel without network, an
// incomplete look or a preparation that is cut off, and check that the game can still go on.
void ExpectHandedOver() {
  EXPECT_TRUE(journey::IsAt("ScoreScene"));
  const auto picture = Files::Read(LookPictures::creationName());
  // The assertion leaves this helper before an absent picture is dereferenced. It does not end the
  // calling test, which goes on with its next line.
  ASSERT_TRUE(picture) << "the look has no picture";
  EXPECT_EQ(Pixels::Decode(*picture, "look").height, 1420);
  EXPECT_TRUE(InGameScript::myEvent().isCracked);
  // The event keeps stars, not points, so the current score is converted before the two are
  // compared.
  EXPECT_EQ(InGameScript::myEvent().score, LevelStars(GameDatas::myCurrentScore));
  EXPECT_EQ(Playtest::Errors(), "");
}

}  // namespace

TEST(StylingLevel, LeadsFromTheFirstDressToTheResult) {
  Playtest game;
  journey::PlayFirstRun(game);
  journey::EnterLevel(game);
  DismissTips(game);
  // The button has two forms. Before a dress is chosen it is NotYet, afterwards DoneButtons/Next,
  // and its word changes from Next to Done when the canvases are dressed.
  EXPECT_EQ(game.TextOf("NotYet"), "Next");
  const std::string dress = TapCard(game);
  // TapCard returns the id of the card it tapped, which must be the id the model reports as worn.
  EXPECT_EQ(Level().m_playerCharacter->AppliedDressID(), dress);
  EXPECT_EQ(game.TextOf("DoneButtons/Next"), "Next");

  DressEveryCanvas(game);
  EXPECT_EQ(Level().m_openCanvas, Category::Dress);
  EXPECT_EQ(game.TextOf("DoneButtons/Next"), "Done");
  OpenPreview(game);
  game.Tap("Choices/Submit");
  game.Wait(2);
  EXPECT_TRUE(game.IsShown("FinaleTransition"));
  game.WaitFor([&] { return game.IsShown("Onwards"); });
  const auto guests = game.Find("Figures").Children();
  // Figures may hold inactive guests too, so the groom has to be active as well as named with the
  // right beginning. The assertion after the search keeps the end iterator from being
  // dereferenced.
  const auto groom = std::ranges::find_if(
      guests, [](const Object* guest) { return guest->IsActive() && guest->name.starts_with("grm_"); });
  ASSERT_NE(groom, guests.end()) << "her groom stands beside her";
  game.Frame();
  const auto& hand = (*groom)->GetInChildren<Limb>()->Get<SpriteRenderer>()->sprite;
  // Both sides are truth values and must agree: a sprite with "_taken_" in its name goes with a
  // free limb, and one without it goes with a limb that is busy.
  EXPECT_EQ(hand->name.find("_taken_") != std::string::npos,
            Level().m_playerCharacter->GetInChildren<Limb>()->IsFree())
      << "she takes his hand if hers is free";

  // Without a tap it goes on by itself.
  game.Wait(3.5);
  EXPECT_TRUE(game.IsShown("Onwards"));
  // Onwards was still up after 3.5 seconds, so the finale does not rush past. The limit of 3 given
  // here then fails the test if it waits for a tap forever.
  game.WaitFor([] { return journey::IsAt("ScoreScene"); }, 3);
  ExpectHandedOver();
  EXPECT_EQ(Saved::LevelsPlayed, 1);
  EXPECT_TRUE(RunState::outfitID.starts_with("DRES_")) << RunState::outfitID;
}

TEST(StylingLevel, AMakeUpLevelBeginsWithTheSkinAndHasOnlyMakeUp) {
  Playtest game;
  OpenLevel(game, LevelOf(LevelType::Makeup));
  EXPECT_EQ(Level().m_openCanvas, Category::Skintone);
  EXPECT_FALSE(game.IsShown("Tabs/BG"));
  PlayToTheEnd(game);
  ExpectHandedOver();
}

TEST(StylingLevel, APhotoAfterAMakeUpDuelShowsHerInTheGownOfTheMakeOver) {
  Playtest game;
  Arrive(game);
  Saved::MultiPlayerLevelsPlayed = 1;  // she knows the clock
  OpenLevel(game, LevelOf(LevelType::Makeup, GameMode::Multiplayer), GameMode::Multiplayer);
  DressEveryCanvas(game);
  OpenPreview(game);
  // Capture fills the bytes from a routine over later frames. They are held by reference, so the
  // wait below has to see them filled before the test goes on to submit.
  Bytes bare;
  Level().StartRoutine(Level().lookCamera->Capture(bare));
  game.WaitFor([&] { return !bare.empty(); });
  Submit(game);
  ASSERT_TRUE(LookPictures::submitted);
  // The first picture shows the look before submission and the second the one handed over, so what
  // differs between them was changed by submitting.
  const Pixels before = Pixels::Decode(bare, "before"),
               after = Pixels::Decode(*LookPictures::submitted, "after");
  // Pixels in the lower half count as changed when one of their first three channels differs. For
  // a picture of 100 by 200, 10000 pixels are compared and more than 1000 must differ, a tenth of
  // that half. The loops use the size of the second picture for both, so the two must be equally
  // large.
  int changed = 0;
  for (int x = 0; x < after.width; ++x)
    for (int y = after.height / 2; y < after.height; ++y)
      changed += !std::equal(after.At(x, y), after.At(x, y) + 3, before.At(x, y));
  EXPECT_GT(changed, after.width * after.height / 20);
}

TEST(StylingLevel, CompanionMusicAndFilterComeAfterTheLook) {
  Playtest game;
  OpenLevel(game, LevelWith(Category::Companion));
  DressEveryCanvas(game);
  EXPECT_FALSE(game.IsShown("DoneButtons/Next")) << "the companion comes first";
  OpenPreview(game);
  EXPECT_TRUE(Object::FindAny<PhotoFilters::PostEffectController>()->IsFiltered());
  EXPECT_TRUE(Level().companionUGRenderer->sprite);
  Submit(game);
  ExpectHandedOver();
  // The companion, the music and the filter must each have left their code somewhere in the outfit
  // id; their order is not checked.
  for (const char* code : {"COMP", "MUSI", "FILT"})
    EXPECT_NE(RunState::outfitID.find(code), std::string::npos) << code;
}

TEST(StylingLevel, TheRingHasItsCloseUpAndThePreviewTheWholeFigure) {
  Playtest game;
  OpenLevel(game, LevelWith(Category::Ring));
  DressEveryCanvas(game);
  OpenCanvas(game, Category::Ring);
  // The flag has to follow the view: on at the ring's canvas, off in full screen, on again after
  // leaving it, and off in the preview.
  EXPECT_TRUE(MyGame::RingMode::canShowRingMode);
  game.Tap("Enlarge");
  EXPECT_FALSE(MyGame::RingMode::canShowRingMode) << "a hand alone would float on the full screen";
  game.Tap("LeaveFullScreen");
  EXPECT_TRUE(MyGame::RingMode::canShowRingMode);
  OpenPreview(game);
  EXPECT_FALSE(MyGame::RingMode::canShowRingMode);
  Submit(game);
  ExpectHandedOver();
}

// Three levels run in one game because the flags checked here are static and outlive a scene. Each
// level is left in an awkward state, and the next one must begin without it.
TEST(StylingLevel, ALevelLeavesNothingToTheNext) {
  Playtest game;
  OpenLevel(game, LevelWith(Category::Companion));
  DressEveryCanvas(game);
  game.Tap("ToCompanion");
  game.Wait(1);
  DismissTips(game);
  // Dragging the cards to the left brings the one for going alone into reach.
  game.Drag("Cards", {-700, 0});
  game.Wait(1);
  game.Tap("GoAloneThumbnail");
  game.Tap("Enlarge");
  game.Wait(0.5);
  // The flags must really be set before the level is left. Otherwise the checks in the next level
  // would pass without showing anything.
  ASSERT_TRUE(RunState::goAloneCompanion && FullScreenHandler::IsFullScreen);
  game.Load("MainMenu");

  OpenLevel(game, LevelWith(Category::Ring));
  EXPECT_FALSE(RunState::goAloneCompanion || RunState::IsCompanionGameplay || RunState::IsFilterModeGameplay);
  EXPECT_FALSE(FullScreenHandler::IsFullScreen);
  DismissTips(game);
  OpenCanvas(game, Category::Ring);
  // The level is left with the ring's canvas open, so its close-up is still on when the third
  // level starts.
  game.Load("MainMenu");

  OpenLevel(game, 0);
  EXPECT_FALSE(MyGame::RingMode::canShowRingMode);
  EXPECT_EQ(InGameScript::GetOutFitIds(), "");
  PlayToTheEnd(game);
  ExpectHandedOver();
}

TEST(StylingLevel, TheFinaleGoesOnWithoutAPartyAndWithoutAPicture) {
  Playtest game;
  OpenLevel(game, 0);
  // With no layouts the finale finds no party to arrange, and with the action cleared below nobody
  // answers its request for a picture.
  Resources::Get<BridalPartyLayouts>("BridalPartyLayouts")->layouts.clear();
  PhotoFilters::PostEffectController::TakeScreenShotAction.Clear();
  PlayToTheEnd(game);
  // ExpectHandedOver would not fit here: it demands a picture and a game without errors, and this
  // run has neither.
  EXPECT_TRUE(journey::IsAt("ScoreScene"));
  EXPECT_TRUE(game.HasLogged("Incorrect bridal party layout preset"));
  EXPECT_TRUE(game.HasLogged("[SCREEN_CAPTURE] ERROR"));
}

TEST(StylingLevel, EveryPartyOfTheGameHasItsWords) {
  Playtest game;
  // No level is opened in this test, so the texts are loaded by hand before their keys are looked
  // up.
  TextLocalization::Init();
  for (const BridalPartyLayout& layout : Resources::Get<BridalPartyLayouts>("BridalPartyLayouts")->layouts) {
    std::size_t texts = 0;
    // Picking as many times as there are variations must bring up every one of them. Forms with 2
    // and 3 variations make 5 picks, and a repeat would leave the set with fewer than 5 entries.
    for (const auto& form : layout.TransitionScreenTextLayouts) texts += form.TotalVariations;
    std::set<std::vector<std::string>> read;
    // insert returns the position of the entry even when it was already there, so the keys of a
    // repeated pick are still checked. The reference points into the set and stays valid for the
    // loop.
    for (std::size_t finale = 0; finale < texts; ++finale)
      for (const std::string& key : *read.insert(PickTransitionTexts(layout)).first)
        ASSERT_TRUE(TextLocalization::Exists(key)) << key;
    EXPECT_EQ(read.size(), texts) << "one comes again before the others";
  }
}

TEST(StylingLevel, AnIncompleteLookIsStoppedBeforeTheFinale) {
  Playtest game;
  Arrive(game);
  Saved::PreviewGreyButtonActive = Tunables::DoneAfterAllCanvasesEnabled = 0;  // "Done" is always green
  OpenLevel(game, 0);
  DismissTips(game);
  OpenPreview(game);
  // With both settings at 0 an undressed model can get as far as Submit, so the check behind that
  // button has to stop her.
  game.Tap("Choices/Submit");
  game.Wait(1);
  EXPECT_FALSE(game.IsShown("FinaleTransition"));
  EXPECT_TRUE(game.HasLogged("AllOutfitApplied: Dress not applied"));
  EXPECT_TRUE(Level().isGamePlayActive);
}

TEST(StylingLevel, ADuelWaitsForTheNetworkAndAsksWhileMuchTimeIsLeft) {
  Playtest game;
  Arrive(game);
  Saved::UseTimer_MP = 1;
  OpenLevel(game, LevelWith(Category::Music, GameMode::Multiplayer), GameMode::Multiplayer);
  DressEveryCanvas(game);
  OpenPreview(game);
  game.Tap("Choices/Submit");
  game.Wait(1);
  EXPECT_TRUE(SoundManager::figureMusic.isPlaying()) << "she wears her record again";
  // The network goes while the question about the remaining time is open, so the loss is met on
  // the way out of the level.
  Device::Facts().network = Reachability::None;
  game.Tap("SubmitNow");
  game.Wait(1);
  game.PressBack();
  game.Wait(1);
  // A duel that could not be handed over must not count as played. The same counter reads 1 once
  // the second attempt succeeds.
  EXPECT_EQ(Saved::MultiPlayerLevelsPlayed, 0);

  Device::Facts().network = Reachability::Mobile;
  Submit(game);
  EXPECT_TRUE(journey::IsAt("MPCCompanionCompareScreen"));
  EXPECT_FALSE(SoundManager::Instance().isAudioPause());
  EXPECT_EQ(Saved::MultiPlayerLevelsPlayed, 1);
  // The two sides may not finish with equal stars, so the comparison always has a winner.
  EXPECT_NE(LevelStars(GameDatas::myCurrentScore), LevelStars(GameDatas::botScore));
  EXPECT_GT(InGameScript::myEvent().getDressIndex(Category::Shoes), 0) << "the comparison wears the look";
  EXPECT_TRUE(Files::Exists(LookPictures::creationName()));
}

TEST(StylingLevel, TheScreenTakesNoInputWhileALevelIsPrepared) {
  Playtest game;
  journey::PlayFirstRun(game);
  MYDManager::ProgressData().FtueDone = true;
  journey::TapTile(game, "tile_make_your_dress");
  // The preparation must still be running, or the blocked tap and the unanswered back key below
  // would prove nothing.
  ASSERT_TRUE(PreGameScript::IsPreparing());
  // Tap throws when a player could not press the button, which is how the blocked screen shows
  // itself.
  EXPECT_THROW(game.Tap("Places/Store"), PlayerError);
  game.PressBack();
  EXPECT_FALSE(Scenes::IsOpen("PopUp"));
  designing::AwaitLevel(game);
  // Input has to come back once the level is there, since a block left on would make the game
  // unusable.
  EXPECT_TRUE(Pointer::IsEnabled());
  EXPECT_EQ(game.Errors(), "");
}

TEST(StylingLevel, APreparationThatLosesItsCallerBlocksNoLaterLevel) {
  Playtest game;
  Arrive(game);
  CurrentLevel::mode = GameMode::SinglePlayer;
  auto* caller = Object::Make("Caller")->Add<Component>();
  // A bare component runs the preparation in place of the usual caller. It must not have finished
  // at once, because its object is destroyed next and the routine is meant to be lost halfway.
  ASSERT_TRUE(caller->StartRoutine(PreGameScript::DoPrecaching()).IsRunning());
  caller->GetObject()->DestroyNow();
  game.Frame();
  OpenLevel(game, 0);
  EXPECT_EQ(game.Errors(), "");
}
