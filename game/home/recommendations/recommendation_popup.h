#pragma once
// Two or three tiles that lead to other modes and games: the scene "RecommendationPopup", over the home screen.
#include <string>
#include <string_view>
#include <vector>

#include "engine/ui/label.h"
#include "game/analytics/event_types.h"
#include "game/home/recommendations/recommendation_manager.h"

namespace Qorv::Recommendations {

class RecommendationPopup : public engine::Component {
 public:
  COMPONENT_TYPE(RecommendationPopup)
  static inline engine::Ref<RecommendationPopup> instance;

  // --- Set by the scene ---
  // For two tiles on a tall screen, which places them itself; for two on other screens; for three.
  engine::Ref<engine::Object> iPhoneXPanel, iPADPanel, m_FTUEPanel;
  engine::Ref<engine::Object> m_container, m_container_iPAD, m_container_ftue;
  engine::Ref<engine::Label> m_titleText, m_titleText_iPAD;
  // Templates of the tiles: of events and chapters, and of mini-games and other games.
  engine::Ref<engine::Object> recThumbnailRef, recAlsoplaythumbnail;

  void OnClickCloseButton() { Close("close"); }
  void OnClickDeviceBackButton();
  void OnClickNext();

  // --- For its tiles ---
  std::vector<analytics::Recommendation> shownRecommendationListDatas;
  // Position 0: the tap was on none of the tiles.
  void ReportTap(int position, std::string_view button) const;
  void LoadInterstitialAd() const;

 private:
  void OnCreate() override;
  void OnStart() override;
  std::optional<RecommendationSet> ChooseSet();
  void Show(const std::optional<RecommendationSet>& set, bool allowsThreeSlabs);
  // False when a tile cannot be made.
  bool ManageLayout(const RecommendationSet& set, engine::Object& container);
  void ManageTitleText(const std::string& prefix);
  void Close(const char* button);

  bool isFTUE = false, isClosing_ = false;
};

}  // namespace Qorv::Recommendations
