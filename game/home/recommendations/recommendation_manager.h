#pragma once
// What the popup of recommendations shows, and when: the resource "RecommendationCollection", whose sets the
// remote value "recommendation_collection" may replace. The first set is for the first time only.
#include <optional>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/object/component.h"
#include "game/foundation/analytics_names.h"

// The home page has types of the same names, with other numbers.
namespace Qorv::Recommendations {

enum class POPUPTYPE { FTUE, RECOMMENDATION };
DESCRIBE_ENUM(POPUPTYPE, FTUE, RECOMMENDATION)
enum class MODEOPTION { SpecialEvents, SpecialChallenge, Voting, VotingEvent, MiniGame, AlsoPlay };
DESCRIBE_ENUM(MODEOPTION, SpecialEvents, SpecialChallenge, Voting, VotingEvent, MiniGame, AlsoPlay)
// Where an event or a chapter leads: to its mode's screen, to its levels, nowhere.
enum class REDIRECTION { ModeSelect, LevelSelect, GamePlay };
DESCRIBE_ENUM(REDIRECTION, ModeSelect, LevelSelect, GamePlay)

// One tile.
struct RecommendationEntry {
  POPUPTYPE PopupType{};
  MODEOPTION ModeOption{};
  REDIRECTION Redirection{};
  int Sequence = 0;          // the place of an event or a chapter in its set; else the index of a look
  int EventLevelNumber = 0;  // the level of an event that is recommended; below 0: the event itself
};
DESCRIBE(RecommendationEntry, PopupType, ModeOption, Redirection, Sequence, EventLevelNumber)

struct RecommendationSet {
  std::vector<RecommendationEntry> RecommendationList;
  int SE_Sequence = 0, FFO_Sequence = 0;
};
DESCRIBE(RecommendationSet, RecommendationList, SE_Sequence, FFO_Sequence)

// The look of a mini-game or of another game.
struct DataRequiredPerMode {
  int index = 0;
  std::string bannerTextKey, bannerColor, bannerImage;
  EventTriggerSource buttonName{};
  MODEOPTION modeOption{};
};
DESCRIBE(DataRequiredPerMode, index, bannerTextKey, bannerColor, bannerImage, buttonName, modeOption)

struct RecommendationCollection {
  std::vector<RecommendationSet> Recommendationset;
  std::vector<DataRequiredPerMode> GetOtherRecommedationData;
};
DESCRIBE(RecommendationCollection, Recommendationset, GetOtherRecommedationData)

class RecommendationManager : public engine::Component {
 public:
  COMPONENT_TYPE(RecommendationManager)
  static inline engine::Ref<RecommendationManager> Instance;
  engine::Event<> OnClose;  // the player has closed the popup

  // The first set, or the next of the others; that is counted and saved. Without one, the set of the last time.
  std::optional<RecommendationSet> GetCurrentRecommendation(bool isFTUE);
  // Null when there is none.
  const DataRequiredPerMode* GetDataPerMode(MODEOPTION modeOption, int index) const;
  // Takes the sets of {"list": [...]}. Any other text leaves them as they are.
  void UpdateRecommendationData(const std::string& text);

 private:
  void OnCreate() override;

  RecommendationCollection m_recommendationCollection;
  std::optional<RecommendationSet> CurrentRecommenedSet;
};

}  // namespace Qorv::Recommendations
