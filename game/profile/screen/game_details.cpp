/*
 * Writes the player's name, picture and figures into the labels. InitProfileScreenGameDetail() is
 * the way in, and ProfileScreen calls it at its start; the labels do not follow later changes by
 * themselves, so it must be called again to refresh them.
 */
#include "game/profile/screen/game_details.h"

#include <fmt/format.h>

#include "engine/tween/interface.h"
#include "game/analytics/report.h"
#include "game/foundation/constants/level_rules.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/profile/statistics.h"
#include "game/profile/visit.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT(ProfileScreenGameDetailsUI,
          (m_playerImage, m_progressSlider, m_playerNameText, progressText, m_levelsPlayed, m_averageScore,
           m_totalWins, m_averageRating, m_coinEarned, m_diamondEarned, m_closetValue, m_diamondClosetValue,
           spAvgRatingText, mpAvgRatingText),
          (OnClickProfileImage))

void ProfileScreenGameDetailsUI::InitProfileScreenGameDetail() {
  SetUserData();
  SetGameDetails();
}

void ProfileScreenGameDetailsUI::SetUserData() {
  m_playerNameText->SetText(profile::PlayerName());
  // Without a picture, the one already in the image stays.
  if (Sprite* picture = Qorv::GameManager::GetProfileSprite()) m_playerImage->SetSprite(picture);
}

void ProfileScreenGameDetailsUI::SetGameDetails() {
  const PlayedLevels diary = PlayedLevels::In(GameMode::SinglePlayer);
  const int levels = LevelRules::GetMaxLevel(GameMode::SinglePlayer);
  // The range comes before the slide, so that the target is measured against the number of levels:
  // 30 of 120 stops at a quarter.
  m_progressSlider->SetRange(0, static_cast<float>(levels));
  tween::Slide(m_progressSlider.Get(), static_cast<float>(diary.count), 0.6f);
  progressText->SetText(fmt::format("{} / {}", diary.count, levels));

  const auto show = [](const Ref<Label>& label, int number) { label->SetText(std::to_string(number)); };
  show(m_levelsPlayed, diary.count);
  // Average() gives a whole number, rounded to the nearest, and 0 when nothing was played.
  show(m_averageScore, diary.Average());
  m_totalWins->SetText(WinsText(Saved::TotalMultiplayerWin, Saved::MultiPlayerLevelsPlayed));
  show(m_averageRating, PlayedLevels::In(GameMode::Multiplayer).Average());
  show(m_coinEarned, Saved::CoinsEarnedOverall);
  show(m_diamondEarned, Saved::DiamondEarnedOverall);
  // Coins and diamonds spent stay apart here, each with its own label.
  show(m_closetValue, QorvPlayerState::GetTotalValueSpent(CurrencyType::Coin));
  show(m_diamondClosetValue, QorvPlayerState::GetTotalValueSpent(CurrencyType::Diamond));

  // Only the captions depend on this setting; the figures above stay the same. With scores the two
  // captions differ, without them both speak of stars.
  const bool showsScore = Saved::EndScreenShowScore != 0;
  spAvgRatingText->SetKey(showsScore ? "averagescore" : "averagestars");
  mpAvgRatingText->SetKey(showsScore ? "averagerate" : "averagestars");
}

void ProfileScreenGameDetailsUI::OnClickProfileImage() {
  analytics::Report("profile_image_tap").Add("tap", "tap").Send();
}
