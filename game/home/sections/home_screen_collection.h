#pragma once
// What the home page shows: its sections and their tiles from "homescreen_config",
// and how a tile looks from "HomeScreenCollection".
#include <glm/vec3.hpp>
#include <string>
#include <vector>

#include "engine/core/values.h"
#include "game/foundation/vocabulary.h"

namespace Qorv {

enum class SectionType {
  FeaturedEvents = 0,
  PlayAndWin = 1,
  SpecialRecommendations = 2,
  ContinuePlaying = 3,
  MoreOfOurGames = 5,
  InstagramButton = 6
};
DESCRIBE_ENUM(SectionType, FeaturedEvents, PlayAndWin, SpecialRecommendations, ContinuePlaying,
              MoreOfOurGames, InstagramButton)

// What a tile opens.
enum class MODEOPTION {
  SpecialEvents = 0,
  SpecialChallenge = 1,
  Voting = 2,
  VotingEvent = 3,
  MiniGame = 4,
  AlsoPlay = 5,
  StyleChallenge = 7,
  StyleDiary = 8,
  VuvudorEdade = 9,
  Avatar = 10,
  ViveRaviv = 11,
  StyleShowDown = 13,
  MakeYourDress = 14,
  None = 15
};
DESCRIBE_ENUM(MODEOPTION, SpecialEvents, SpecialChallenge, Voting, VotingEvent, MiniGame, AlsoPlay,
              StyleChallenge, StyleDiary, VuvudorEdade, Avatar, ViveRaviv, StyleShowDown, MakeYourDress, None)

enum class REDIRECTION { ModeSelect, LevelSelect, GamePlay };
DESCRIBE_ENUM(REDIRECTION, ModeSelect, LevelSelect, GamePlay)

// The mini-game or feature that a tile opens.
enum class ButtonName {
  none = 0,
  spin_wheel = 43,
  scratch_card = 44,
  special_gift = 45,
  spot_the_difference = 68,
  quillmark = 69,
  pvw = 70,
  word_connect = 78,
  free_rewards = 83,
  daily_reward = 84,
  reward_streak = 85,
  vote_n_win = 93
};
DESCRIBE_ENUM(ButtonName, none, spin_wheel, scratch_card, special_gift, spot_the_difference, quillmark, pvw,
              word_connect, free_rewards, daily_reward, reward_streak, vote_n_win)

// One tile.
struct HomeScreenList {
  MODEOPTION ModeOption{};
  REDIRECTION Redirection{};
  int Sequence = 0;  // with the mode, it selects the look
  int EventLevelNumber = 0;
  int contestId = 0;
  bool IsVuvudorEdadeEvent = false;
  SE_EVENT_TYPE sE_EVENT_TYPE = SE_EVENT_TYPE::None;
  std::string tagText;   // empty: no tag
  std::string TagColor;  // empty: that of the template
  float bgScale = 1;
};
DESCRIBE(HomeScreenList, ModeOption, Redirection, Sequence, EventLevelNumber, contestId, IsVuvudorEdadeEvent,
         sE_EVENT_TYPE, tagText, TagColor, bgScale)

struct HomeScreenConfig {
  SectionType sectionType{};
  std::vector<HomeScreenList> HomeScreensList;
};
DESCRIBE(HomeScreenConfig, sectionType, HomeScreensList)

// The look of a tile.
struct DataRequiredPerMode {
  int index = 0;
  std::string bannerTextKey;
  std::string bannerColor;
  std::string bannerImage;  // path of the picture
  glm::vec3 bannerPosition{0};
  ButtonName buttonName{};
  MODEOPTION modeOption{};
};
DESCRIBE(DataRequiredPerMode, index, bannerTextKey, bannerColor, bannerImage, bannerPosition, buttonName,
         modeOption)

struct HomeScreenCollection {
  std::vector<HomeScreenConfig> m_HomeScreenConfig;
  std::vector<DataRequiredPerMode> GetOtherRecommedationData;

  // Takes the sections of a configuration text: {"list": [...]}. One that is no JSON throws JsonError.
  void TakeSections(const std::string& json);
  // Null when there is none.
  const DataRequiredPerMode* LookOf(MODEOPTION mode, int index) const;
};
DESCRIBE(HomeScreenCollection, m_HomeScreenConfig, GetOtherRecommedationData)

}  // namespace Qorv
