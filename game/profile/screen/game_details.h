#pragma once
// Who the player is and what she has done: name, picture, the diary's tape and eight figures.
#include "engine/ui/label.h"
#include "engine/ui/slider.h"

class ProfileScreenGameDetailsUI : public engine::Component {
 public:
  COMPONENT_TYPE(ProfileScreenGameDetailsUI)

  void InitProfileScreenGameDetail();
  void OnClickProfileImage();

 private:
  void SetUserData();
  void SetGameDetails();

  engine::Ref<engine::Image> m_playerImage;
  engine::Ref<engine::Slider> m_progressSlider;
  engine::Ref<engine::Label> m_playerNameText, progressText;
  engine::Ref<engine::Label> m_levelsPlayed, m_averageScore, m_totalWins, m_averageRating;
  engine::Ref<engine::Label> m_coinEarned, m_diamondEarned, m_closetValue, m_diamondClosetValue;
  engine::Ref<engine::Label> spAvgRatingText, mpAvgRatingText;  // the captions of the two averages
};
