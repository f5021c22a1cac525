/*
 * Plays generated tones through sound sources and checks what is heard and where playback stands.
 * Most tests move time by hand with Frame and measure the mixed samples with Loudness, where one
 * tone at full volume reads about 0.5. Others give damaged files to the decoder, and the last
 * takes the device away from the sound library and gives it back, in real time.
 */
#include "engine/audio/sound_source.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "engine/audio/audio.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "tests/support/sounds.h"

using namespace engine;

namespace {

void Frame(double seconds) {
  World::Step(seconds);
  World::EndFrame();
}

// The loudest sample of the last frame's second half, from 0 to 1: a new volume is reached in a few samples.
float Loudness() {
  // A sample of 16384 reads as about 0.5, and a frame without samples as 0.
  int loudest = 0;
  for (int sample : Audio::Heard().subspan(Audio::Heard().size() / 2))
    loudest = std::max(loudest, std::abs(sample));
  return static_cast<float>(loudest) / 32767;
}

// The test owns the clip of two seconds and the source only refers to it, so a test can free the
// clip while it plays.
class SoundSourceTest : public testing::Test {
 protected:
  std::unique_ptr<SoundClip> tone = SoundClip::Decode(MakeTone(2), "tone");
  SoundSource* source = Object::Make("music")->Add<SoundSource>();
  void SetUp() override { source->clip = tone.get(); }
};

TEST_F(SoundSourceTest, FollowsTheClockToItsEnd) {
  EXPECT_EQ(source->Length(), 2);
  EXPECT_FALSE(source->IsPlaying());
  source->Play();
  EXPECT_TRUE(source->IsPlaying());
  Frame(0.5);
  EXPECT_NEAR(source->Position(), 0.5, 0.01);
  source->Pause();
  // The second that passes during the pause adds nothing, and Play then goes on from 0.5.
  Frame(1);
  EXPECT_FALSE(source->IsPlaying());
  EXPECT_NEAR(source->Position(), 0.5, 0.01);
  source->Play();
  // 0.5 + 1.4 = 1.9 is still within the two seconds. The next 0.3 pass the end, which stops the
  // source and puts its place back to 0.
  Frame(1.4);
  EXPECT_NEAR(source->Position(), 1.9, 0.01);
  Frame(0.3);
  EXPECT_FALSE(source->IsPlaying());
  EXPECT_EQ(source->Position(), 0);
  source->Play();
  Frame(0.1);
  EXPECT_TRUE(source->IsPlaying());
  source->Stop();
  EXPECT_EQ(source->Position(), 0);
}

TEST_F(SoundSourceTest, LoopsWithoutAGapUntilToldOtherwise) {
  source->loop = true;
  source->Play();
  // 50 frames of 0.1 are five seconds, two and a half rounds of the clip, so the place is 1
  // afterwards. Loudness is checked in each frame, so that a silent seam would show.
  for (int i = 0; i < 50; ++i) {
    Frame(0.1);
    ASSERT_GT(Loudness(), 0.45) << i;
  }
  EXPECT_NEAR(source->Position(), 1, 0.01);
  // The round that is playing still runs to its end: 1 + 0.8 = 1.8 is heard, and 0.3 more ends it.
  source->loop = false;
  Frame(0.8);
  EXPECT_NEAR(source->Position(), 1.8, 0.01);
  Frame(0.3);
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(SoundSourceTest, ResumesAtASavedPosition) {
  // A place set while nothing plays waits for the next Play and starts nothing by itself.
  source->SetPosition(1.5);
  EXPECT_FALSE(source->IsPlaying());
  source->Play();
  Frame(0.1);
  EXPECT_NEAR(source->Position(), 1.6, 0.01);
  source->SetPosition(0.2f);
  Frame(0.1);
  EXPECT_NEAR(source->Position(), 0.3, 0.01);
  source->Play();
  EXPECT_EQ(source->Position(), 0) << "playing again starts anew";
}

TEST_F(SoundSourceTest, VolumeAndGlobalPauseAreHeard) {
  source->Play();
  Frame(0.1);
  EXPECT_NEAR(Loudness(), 0.5, 0.02);
  source->volume = 0.5f;
  Frame(0.1);
  Frame(0.1);
  // The tone's 0.5 times the volume of 0.5.
  EXPECT_NEAR(Loudness(), 0.25, 0.02);
  const float before = source->Position();
  // The global pause silences the mix and holds the place, but the source still counts as playing,
  // unlike after its own Pause.
  Audio::SetPaused(true);
  Frame(0.5);
  EXPECT_EQ(Loudness(), 0);
  EXPECT_TRUE(source->IsPlaying());
  EXPECT_EQ(source->Position(), before);
  Audio::SetPaused(false);
  Frame(0.1);
  EXPECT_NEAR(source->Position(), before + 0.1, 0.01);
}

TEST_F(SoundSourceTest, ShortSoundsDoNotDisturbTheMusic) {
  auto click = SoundClip::Decode(MakeTone(0.2), "click");
  source->Play();
  Frame(0.5);
  // Tone and clicks each reach about 0.5 at most, so more than 0.7 can only come from their sum.
  // The place follows the source's clip and not the clicks.
  source->PlayOnce(click.get());
  source->PlayOnce(click.get(), 0.5f);
  Frame(0.1);
  EXPECT_GT(Loudness(), 0.7) << "mixed";
  EXPECT_NEAR(source->Position(), 0.6, 0.01);
  // Stop ends the clip alone. The clicks last 0.2 seconds and have played for 0.1, so they are
  // still heard in the next 0.05 and are over in the last frame.
  source->Stop();
  Frame(0.05);
  EXPECT_GT(Loudness(), 0.4) << "still there";
  EXPECT_FALSE(source->IsPlaying());
  Frame(0.2);
  Frame(0.1);
  EXPECT_EQ(Loudness(), 0);
}

TEST_F(SoundSourceTest, AClipTakesOverWithoutAGapOrAJump) {
  auto next = SoundClip::Decode(MakeTone(2), "next");
  source->Play();
  // The tone has 0.4 seconds left, less than the fade of 0.5, so it runs out before the fade is
  // over. The 12 frames of 0.05 make 0.6 seconds, which is then the place in the new clip.
  Frame(1.6);
  source->CrossFade(next.get(), 0.5f);
  for (int i = 0; i < 12; ++i) {
    Frame(0.05);
    EXPECT_GT(Loudness(), 0.2) << i;
    EXPECT_LT(Loudness(), 0.75) << i;
  }
  EXPECT_EQ(source->clip, next.get());
  EXPECT_NEAR(source->Position(), 0.6, 0.01);
  // Whoever pauses in the middle hears nothing of either.
  source->CrossFade(tone.get(), 0.5f);
  Frame(0.1);
  source->Pause();
  Frame(0.1);
  Frame(0.1);
  EXPECT_EQ(Loudness(), 0);
  EXPECT_NEAR(source->Position(), 0.1, 0.01);
}

TEST_F(SoundSourceTest, EndsWithItsObjectAndItsClip) {
  source->playOnStart = true;
  source->Play();
  source->GetObject()->SetActive(false);
  Frame(0.1);
  EXPECT_EQ(Loudness(), 0);
  // Nobody calls Play here: playOnStart does it when the object becomes active again.
  source->GetObject()->SetActive(true);
  EXPECT_TRUE(source->IsPlaying()) << "plays by itself";
  // Freeing the clip ends playback at once, without a frame in between.
  tone.reset();
  EXPECT_FALSE(source->IsPlaying());
  Frame(0.1);
  Frame(0.1);
  EXPECT_EQ(Loudness(), 0);
}

// Only the ends of a file are read when it becomes a clip.
TEST(SoundClip, DamageInsideIsNamedWhenItPlaysAndTheGameGoesOn) {
  Playtest game;
  for (const double seconds : {0.4, 4.0}) {  // one is unpacked whole, one while it plays
    Bytes file = MakeTone(seconds, SoundForm::Ogg);
    // The search begins behind the first page's own mark and so finds the second page.
    const std::size_t tables = AsText(file).find("OggS", 4);  // by which the sound is unpacked
    std::fill_n(file.begin() + static_cast<std::ptrdiff_t>(tables) + 100, 100, std::uint8_t{0});
    const auto clip = SoundClip::Decode(std::move(file), "bell");
    ASSERT_TRUE(clip);
    EXPECT_NEAR(clip->length, seconds, 0.001);
    SoundSource* source = Object::Make("door")->Add<SoundSource>();
    source->clip = clip.get();
    source->Play();
    game.Wait(0.1);
    EXPECT_TRUE(source->IsPlaying());
    EXPECT_TRUE(game.HasLogged("The sound bell is damaged"));
    game.ForgetLog();
    // The long clip has played 1.6 of its 4 seconds by then, so it is the damage that ends it and
    // not its length.
    game.Wait(1.5);
    EXPECT_FALSE(source->IsPlaying()) << "who waits for its end goes on";
    source->Play();
    EXPECT_EQ(game.Errors(), "") << "it is named once";
  }
}

// The library then takes it for endless.
TEST(SoundClip, AShortOneWhoseLastPageIsDamagedTakesNoMemory) {
  Playtest game;
  Bytes file = MakeTone(0.4, SoundForm::Ogg);
  // An Ogg page has its checksum 22 bytes after the start of its mark. One changed bit there
  // spoils the page, though its sound data stays as it was.
  constexpr std::size_t kChecksum = 22;
  file[AsText(file).rfind("OggS") + kChecksum] ^= 1;
  const auto clip = SoundClip::Decode(std::move(file), "bell");
  ASSERT_TRUE(clip);
  EXPECT_EQ(clip->Open()->length, 44100);
  // Each version of the decoder says why in its own way.
  EXPECT_TRUE(game.HasLogged("The sound bell is damaged"));
}

// Damaged files are refused or played as far as they go; the sanitizers watch.
TEST(SoundClip, DamagedFilesDoNoHarm) {
  EXPECT_FALSE(SoundClip::Decode({}, "empty"));
  EXPECT_FALSE(SoundClip::Decode(Bytes(1000, 'x'), "noise"));
  SoundSource* source = Object::Make("music")->Add<SoundSource>();
  // A fixed start gives the same damage in each run, so a failure can be repeated. The lowest
  // eight bits are dropped, since they vary least in such a generator.
  unsigned chance = 1;
  auto next = [&] { return (chance = chance * 1664525 + 1013904223) >> 8; };
  for (SoundForm form : {SoundForm::Wav, SoundForm::Ogg}) {
    const Bytes whole = MakeTone(0.3, form);
    ASSERT_TRUE(SoundClip::Decode(whole, "whole"));
    for (int i = 0; i < 60; ++i) {
      Bytes damaged = whole;
      // Odd rounds cut the file at a random length. Then up to eight bytes are overwritten, in two
      // rounds of three within the first 60, near the headers.
      if (i % 2) damaged.resize(next() % whole.size());
      for (int flips = 0; flips < 8 && !damaged.empty(); ++flips)
        damaged[next() % std::min<std::size_t>(damaged.size(), i % 3 ? 60 : 1 << 20)] =
            static_cast<std::uint8_t>(next());
      auto clip = SoundClip::Decode(std::move(damaged), "damaged");
      // A refused file leaves a null clip, so playing without one is tried as well.
      source->clip = clip.get();
      source->Play();
      Frame(0.5);
    }
  }
}

}  // namespace

// The library's writer of sound files serves as a device: it is lost on a full disk, and there is none as long as
// its file cannot be written.
TEST(SoundDevice, IsUsedAgainWhenItComesBack) {
  Playtest game;
  const std::string file = Places::Temporary() + "/heard.wav", settings = Places::Temporary() + "/sound.conf";
  // The library takes its settings from this file, so it has to exist and be named in the
  // environment before a device is used.
  Files::Write(settings, "[general]\ndrivers = wave\n[wave]\nfile = " + file);
  setenv("ALSOFT_CONF", settings.c_str(), 1);
  Audio::useDevice = true;
  // The frame runs first, so each question lets the game go on; no samples to hear means that a
  // device takes them.
  const auto hasDevice = [&] { return game.Frame(), Audio::Heard().empty(); };
  const auto tone = SoundClip::Decode(MakeTone(2), "tone");
  auto* source = Object::Make("music")->Add<SoundSource>();
  source->clip = tone.get();
  source->loop = true;

  // Writing to /dev/full fails as on a full disk, so the device opens and is then lost. The folder
  // that takes the link's name keeps the file from being opened anew until it is deleted.
  std::filesystem::create_symlink("/dev/full", file);
  source->Play();
  Files::Delete(file);
  Files::MakeFolder(file);
  for (int tries = 0; tries < 5000 && hasDevice(); ++tries) usleep(1000);  // it plays in real time
  EXPECT_FALSE(hasDevice());

  Files::DeleteFolder(file);
  game.WaitFor(hasDevice);
  EXPECT_TRUE(source->IsPlaying());
  EXPECT_EQ(game.Errors(), "");
}
