// The model on the real styling screen, played by touch.
#include <gtest/gtest.h>

#include "engine/audio/sound_source.h"
#include "game/character/character_model.h"
#include "game/character/sprites.h"
#include "game/services/sound/sound_manager.h"
#include "game/styling/in_game_script.h"
#include "tests/support/styling.h"

using namespace engine;
using MyGame::Category;

namespace {
// Looked up through the screen's instance on each call, so a level has to be open first.
CharacterModel& Model() { return *InGameScript::instance->m_playerCharacter; }
}  // namespace

TEST(ModelInALevel, TriesARingOnTheLargeHandAndKeepsItOn) {
  Playtest game;
  styling::OpenLevel(game, styling::LevelWith(Category::Ring));
  // Noted before the ring canvas opens, because the close-up puts its own background in place of
  // the level's, and leaving must bring this one back.
  const std::string place = ItemOn(Model().ThisBG());
  styling::OpenCanvas(game, Category::Ring);
  const std::string ring = styling::TapCard(game, 1);
  game.Wait(0.5);
  EXPECT_TRUE(game.IsShown("RingCloseUp"));
  EXPECT_EQ(ItemOn(Model().ringHandRing), ring);
  EXPECT_EQ(ItemOn(Model().ThisBG()), "ring_closeup_bg");

  styling::OpenCanvas(game, Category::Hair);
  EXPECT_FALSE(game.IsShown("RingCloseUp"));
  // The large hand wears the plain item, the figure its "_fullmodel" form: "ring_3" on the hand is
  // "ring_3_fullmodel" on her.
  EXPECT_EQ(Model().GetUsedItem(Category::Ring), ring + "_fullmodel");
  EXPECT_EQ(ItemOn(Model().ThisBG()), place);
  EXPECT_EQ(game.Errors(), "");
}

TEST(ModelInALevel, TheLargeHandTakesHerSkinTone) {
  Playtest game;
  styling::OpenLevel(game, styling::LevelWith(Category::Ring));
  // Goes back to the ring canvas after the skin is tapped, so the colour is read with that canvas
  // open again.
  auto handWith = [&](int skin) {
    styling::OpenCanvas(game, Category::Skintone);
    styling::TapCard(game, skin);
    styling::OpenCanvas(game, Category::Ring);
    return Model().ringHandSprite->color;
  };
  const Color light = handWith(0), dark = handWith(6);
  // The margin rules out a mere rounding difference: if the light hand has 0.8 of green, the dark
  // one must stay under 0.5.
  EXPECT_GT(light.g, dark.g + 0.3f);
}

TEST(ModelInALevel, PlaysTheChosenMusicUntilTheLookIsHandedIn) {
  Playtest game;
  styling::OpenLevel(game, styling::LevelWith(Category::Music));
  styling::OpenCanvas(game, Category::Music);
  styling::TapCard(game, 1);
  game.Wait(0.5);
  EXPECT_TRUE(Model().music->Get<SoundSource>()->IsPlaying());
  EXPECT_TRUE(SoundManager::Instance().isAudioPause());
  EXPECT_TRUE(Model().music->IsEnabled());
  styling::OpenCanvas(game, Category::Hair);
  game.Wait(1);
  EXPECT_FALSE(Model().music->IsEnabled()) << "half of the record is seen beside her head";
  styling::PlayToTheEnd(game);
  EXPECT_FALSE(SoundManager::Instance().isAudioPause());
}
