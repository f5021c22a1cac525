/*
 * Follows the manager's music source through pauses and changes of the sound setting. The name of
 * the playing clip shows whether a song went on, changed or stayed silent.
 */
#include <gtest/gtest.h>

#include "engine/audio/audio.h"
#include "engine/audio/sound_source.h"
#include "engine/testing/playtest.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"

using namespace engine;

namespace {

// The music source is the manager's first.
SoundSource& Music() { return *SoundManager::Instance().Get<SoundSource>(); }
// The clip is read only while something plays, so silence gives "none" and no stale name.
std::string Song() { return Music().IsPlaying() ? Music().clip->name : "none"; }

TEST(Music, PlaysItsGroupInTurnAndGoesOnWhereItWasPaused) {
  Playtest game;
  SoundManager& sound = SoundManager::Instance();
  sound.PlayInGameMusic(GameSoundType::MainMusic);
  game.Wait(0.2);
  const std::string first = Song();
  EXPECT_NE(first, "none");

  // One second remains, so a song that ran on during the pause of 5 seconds would be over. It
  // resumes as the first song instead, and 2 seconds later the next one plays.
  Music().SetPosition(Music().Length() - 1);
  sound.ToggleSound(false, true);
  game.Wait(5);
  EXPECT_EQ(Song(), "none");
  EXPECT_FALSE(Saved::IsSoundOn);

  sound.ToggleSound(true, true);
  game.Wait(0.2);
  EXPECT_EQ(Song(), first);
  game.Wait(2);
  EXPECT_NE(Song(), "none");
  EXPECT_NE(Song(), first);

  // A request for what plays already changes nothing.
  const std::string second = Song();
  sound.PlayInGameMusic(GameSoundType::MainMusic);
  EXPECT_EQ(Song(), second);
  EXPECT_EQ(game.Errors(), "");
}

TEST(Music, StaysSilentWhileThePlayerWantsNone) {
  Playtest game;
  Saved::IsSoundOn = false;
  SoundManager& sound = SoundManager::Instance();
  bool told = false;
  SoundManager::OnSoundToggled.Add([&](bool on) { told = on; });
  sound.PlayInGameMusic(GameSoundType::MainMusic);
  sound.PlayTitleSong(GameSoundType::TitleMusic);
  // Listeners hear of the change, but with false as the second argument no song may start.
  sound.ToggleSound(true, false);
  game.Wait(1);
  EXPECT_EQ(Song(), "none");
  EXPECT_TRUE(told);
}

}  // namespace
