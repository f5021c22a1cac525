#pragma once
// A tile of the popup of recommendations: an event or one of its levels, a chapter of the challenges, a mini-game
// or another game.
//   recommendation_tile.cpp  what it shows        recommendation_taps.cpp  where it leads
#include <glm/vec2.hpp>

#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/home/recommendations/recommendation_manager.h"

namespace TimedModes {
struct ChapterArt;
class ChapterPicture;
class ModeHandler;
}  // namespace TimedModes

namespace Qorv::Recommendations {

class RecommendationThumbnail : public engine::Component {
 public:
  COMPONENT_TYPE(RecommendationThumbnail)
  engine::Ref<engine::Button> playBtn, mainBtn;
  engine::Ref<engine::Label> m_actualTitleText;
  engine::Ref<TimedModes::ChapterPicture> art;  // of an event or a chapter
  engine::Ref<engine::Image> bannerImage;       // of a game
  engine::Ref<engine::Image> bannerTag;
  engine::Ref<engine::Object> adTag;
  bool isCompleted = false;  // for the reports

  // The two places on a tall screen: anchors, and distances from them in interface units.
  glm::vec2 anchorMinItem1{0, 0.4714108f}, anchorMaxItem1{1, 0.8465758f};
  glm::vec2 anchorMinItem2{0, 0.05941078f}, anchorMaxItem2{1, 0.4292862f};
  float leftPadding = -30, rightPadding = -30;
  float topPaddingItem1 = 2.151978f, bottomPaddingItem1 = 0.1519775f;
  float topPaddingItem2 = -6.848022f, bottomPaddingItem2 = 0.1519775f;

  // Positions count from 1. Only mini-games and other games have a look.
  void InitRecommendationLayout(const RecommendationEntry& entry, int buttonPos,
                                const DataRequiredPerMode* look);
  // Takes its place on a tall screen.
  void AdjustUIElement();

 private:
  void HandleSERecommendationLayout();
  void HandleLevelLayout();
  void ManageEventDetails();
  void HandleFFORecommendationLayout();
  void HandleBannerLayout(const DataRequiredPerMode& look);
  void ShowEvent();
  void UpdateRecommendationBanner(const TimedModes::ModeHandler& mode, const TimedModes::ChapterArt& shown);
  void ShowCapitals(const std::string& key);
  void ManageButtonListener();
  void Bind(void (RecommendationThumbnail::*tap)());

  bool IsChapter() const { return entry_.ModeOption == MODEOPTION::SpecialChallenge; }
  void OnClickRecPlayButton();
  void LoadChallenge();
  void OpenSELevelsFromRec();
  // Answers whether its event or chapter is entered.
  bool Enter();
  void OnClickMiniGame();
  void OpenGameLink();

  RecommendationEntry entry_;
  int eventButtonPos = 0;
  EventTriggerSource buttonName{};
};

}  // namespace Qorv::Recommendations
