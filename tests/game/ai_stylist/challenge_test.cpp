// The stylist in a level of a challenge that is made of one of her duels.
#include <algorithm>

#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "tests/game/special_challenge/challenger.h"

using Qorv::AIStylist::AIStylistManager;

class StylistInAChallenge : public Challenger {};

TEST_F(StylistInAChallenge, WritesHerLookIntoTheRecordOfThatLevel) {
  styling::Arrive(game);
  OpenTheChapters();
  game.Drag("List", {0, 700});
  game.Wait(1);
  OpenChapter(2);
  // Set by hand in place of playing the level before the one that is opened.
  Handler().GetChallengeProgression(2)->levelWons[0] = true;
  styling::OpenLevel(game, 1, GameMode::SpecialChallenge);
  game.Wait(2);
  styling::DismissTips(game);

  ASSERT_TRUE(RunState::isAiLevel);
  const auto& look = AIStylistManager::CurrentEntry()->aiLevelInfos.front();
  TapAndWait(look.name);
  const auto record = LevelSource::Of(GameMode::SpecialChallenge)->GetEventInfo(1, true);
  ASSERT_TRUE(record);
  // The look is a list of item names. Finding the recorded lips in it exactly once shows that the
  // tap on her look reached the record of level 1 in the challenge.
  EXPECT_EQ(std::ranges::count(look.items, record->GetOutfitID(MyGame::Category::Lips)), 1);
  EXPECT_EQ(game.Errors(), "");
}
