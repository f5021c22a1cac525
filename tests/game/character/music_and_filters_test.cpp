// Items that are no clothes.
#include "engine/audio/sound_source.h"
#include "engine/render/camera.h"
#include "engine/render/screen.h"
#include "game/character/filters/post_effects.h"
#include "game/foundation/constants/run_state.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"
#include "tests/game/character/stage.h"

using namespace engine;
using enum MyGame::Category;
using PhotoFilters::PostEffectController;

TEST_F(StyledModel, PlaysHerMusicInPlaceOfTheGames) {
  SoundManager& sound = SoundManager::Instance();
  sound.PlayInGameMusic(GameSoundType::MainMusic);
  Choose({"music_1"});
  const SoundSource& record = *model.music->Get<SoundSource>();
  EXPECT_TRUE(record.IsPlaying() && sound.isAudioPause() && IsSeen(model.music));
  game.Wait(2);
  Choose({"dress_1"});
  EXPECT_GT(record.Position(), 2) << "another item does not start it anew";

  // Sound off stops the record; sound on resumes it, with the game's own music still paused in its
  // favour.
  sound.ToggleSound(false, false);
  EXPECT_FALSE(record.IsPlaying());
  sound.ToggleSound(true, false);
  EXPECT_TRUE(record.IsPlaying() && sound.isAudioPause());

  // An index other than -1, the stage's initial value, makes it report music from a ready-made
  // look; the reset must still leave her record running.
  stage.snapshotMusic = 1;
  model.ResetModelDress(Music);
  EXPECT_TRUE(record.IsPlaying()) << "her own choice plays on under a ready-made look";
  stage.snapshotMusic = -1;
  Clear(Music);
  sound.ToggleSound(true, true);
  EXPECT_FALSE(record.IsPlaying() || sound.isAudioPause() || IsSeen(model.music));

  Choose({"music_1"});
  EXPECT_GT(record.Position(), 2) << "it goes on where it was";
  Choose({"music_2"});
  EXPECT_LT(record.Position(), 1);

  // From here on model and record refer to destroyed objects, so the last checks ask only the
  // sound manager and the game.
  model.GetObject()->DestroyNow();
  EXPECT_FALSE(sound.isAudioPause()) << "the record goes with her";
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(StyledModel, KeepsHerMusicSilentWhileSoundIsOff) {
  // Set before the choice, so the record is picked in silence and has to start once sound comes
  // on.
  Saved::IsSoundOn = false;
  Choose({"music_1"});
  EXPECT_FALSE(model.music->Get<SoundSource>()->IsPlaying());
  SoundManager::Instance().ToggleSound(true, true);
  EXPECT_TRUE(model.music->Get<SoundSource>()->IsPlaying());
}

namespace {

class FilteredModel : public StyledModel {
 protected:
  // Sides relies on this setup: the camera's plain ground must fill the upper corners, clear of
  // the figure.
  FilteredModel() {
    Screen::SetSize(270, 585);
    Object* camera = Object::Make("Camera");
    camera->SetLocalPosition({0, 0, -10});
    camera->Add<Camera>()->background = {0.8f, 0.3f, 0.3f, 1};
    camera->Add<PostEffectController>();
    RunState::IsFilterModeGameplay = true;
  }
  // Whether the two upper corners, where only the camera's ground is, have another colour than that.
  static std::string Sides(const Pixels& picture) {
    auto side = [&](int x) {
      const std::uint8_t* pixel = picture.At(x, 4);
      // The ground of 0.8, 0.3, 0.3 is 204, 77, 77 in bytes. The three differences are summed, and
      // up to 6 passes as the same colour: 206, 79, 78 gives 5, so "before"; 210, 80, 77 gives 9,
      // so "after".
      return std::abs(pixel[0] - 204) + std::abs(pixel[1] - 77) + std::abs(pixel[2] - 77) > 6 ? "after"
                                                                                              : "before";
    };
    return std::string(side(4)) + " " + side(picture.width - 4);
  }
  Pixels Capture() {
    Pixels picture;
    // Two requests in a row: the second must take the place of the first, whose callback fails the
    // test if it runs. The wait below keeps picture alive while the second fills it.
    PostEffectController::TakeScreenShotAction.Raise(
        [](const Bytes&) { ADD_FAILURE() << "it was replaced"; });
    PostEffectController::TakeScreenShotAction.Raise(
        [&](const Bytes& png) { picture = Pixels::Decode(png, "look"); });
    game.Wait(0.1);
    return picture;
  }
};

}  // namespace

TEST_F(FilteredModel, IsSeenBeforeAndAfterOnEitherSideOfTheLine) {
  Choose({"filters_1"});
  EXPECT_EQ(Sides(game.Look()), "after after");
  PostEffectController::SplitAction.Raise(0.5f);
  EXPECT_EQ(Sides(game.Look()), "before after");
  PostEffectController::ToggleEffect.Raise(false);
  EXPECT_EQ(Sides(game.Look()), "before before");
  PostEffectController::ToggleEffect.Raise(true);
  // At 0.04 the line would stand at 10.8 of 270 pixels, to the right of the sample at 4, yet both
  // sides read "after": so near the edge there is no split.
  PostEffectController::SplitAction.Raise(0.04f);
  EXPECT_EQ(Sides(game.Look()), "after after");
  Clear(Filters);
  EXPECT_EQ(Sides(game.Look()), "before before");
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(FilteredModel, IsPhotographedWithTheFilterAndWithoutTheLine) {
  Choose({"filters_1"});
  PostEffectController::SplitAction.Raise(0.5f);
  PostEffectController::CaptureAtSourceResolution = true;
  // The first picture after the flag is set still has the screen's height; the second comes at 800
  // by 1420. Dropping this call would therefore change what the next one checks.
  EXPECT_EQ(Capture().height, 585);
  const Pixels picture = Capture();
  ASSERT_EQ(glm::ivec2(picture.width, picture.height), glm::ivec2(800, 1420));
  EXPECT_EQ(Sides(picture), "after after");
  EXPECT_EQ(Sides(game.Look()), "before after");
}
