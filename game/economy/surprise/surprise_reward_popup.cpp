/*
 * Offers the surprise gift over a level: the basic set for a tap, or the bonus set for a video.
 * ShowPopup makes the popup, keeps the caller's callback and dresses it in the next of its looks.
 * Both ways of taking the gift meet in CollectRewards, where isCollected_ lets one of them
 * through. The reward is claimed before its flight begins; the flight's end closes the popup, and
 * the callback runs once the panel has been put away.
 */
#include "game/economy/surprise/surprise_reward_popup.h"

#include <fmt/core.h>

#include "engine/layout/layouts.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/play_and_earn.h"
#include "game/analytics/state.h"
#include "game/economy/surprise/surprise_reward_config.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/ui/popups/dim.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;

namespace Qorv::SupriseReward {

COMPONENT(SurpriseRewardPopup,
          (modelImage, headerText, descriptionText1, descriptionText2, headerKeys, description1Keys,
           description2Keys, claimPrize, bonusPrize, flight, transition),
          (OnClickClaimButton, OnClickCloseButton, OnClickBonusButton))

namespace {

constexpr int kLooks = 3;

// The configuration has to be loaded before a popup is made, as the pointer is followed without a
// check.
const SurpriseRewardConfig& Config() { return *GameManager::surpriseRewardConfig; }

std::string Placement() {
  // Read from the current level at each call, so the report after the video asks again and doesn't
  // keep the earlier answer.
  switch (CurrentLevel::mode) {
    case GameMode::SinglePlayer: return Placements::SURPRISE_REWARD_RV_SP;
    case GameMode::Multiplayer: return Placements::SURPRISE_REWARD_RV_MP;
    case GameMode::SpecialEvents:
      return GameManager::IsVuvudorEdadeEvent
                 ? Formats::FormatTextWithSEEventShortName(Placements::SURPRISE_REWARD_RV_FT)
                 : Placements::SURPRISE_REWARD_RV_SE;
    case GameMode::SpecialChallenge: return Placements::SURPRISE_REWARD_RV_SC;
    case GameMode::MakeYourDress: return Placements::SURPRISE_REWARD_RV_MYD;
    default: return Placements::SURPRISE_REWARD_RV;
  }
}

}  // namespace

SurpriseRewardPopup* SurpriseRewardPopup::ShowPopup(Object* parent, std::function<void()> callback) {
  auto* popup = Layouts::Make("Prefab/UI/SurpriseRewardPopup", parent)->Get<SurpriseRewardPopup>();
  popup->OnPopupCloseEvent = std::move(callback);
  int& look = SurpriseRewardConfig::surprisePopupCount;
  // Uses the present look and stores the next: 1 leads to 2, 2 to 3, and 3 back to 1, because 3 %
  // 3 + 1 is 1. The counter is static, so the turn goes on from one popup to the next.
  popup->Dress(std::exchange(look, look % kLooks + 1));
  if (analytics::Now().styling.locked) QorvFireBaseEvents::SurpriseRewardPopup("shown", "", "");
  return popup;
}

void SurpriseRewardPopup::OnCreate() {
  auto claim = [this] {
    OnDeviceBackButton();
    return true;
  };
  // A store that closes over the level passes the press on, and the player has not chosen yet.
  BackButtonScript::Answer(BackOrder::Surprise, this, claim,
                           [] { return !Scenes::IsOpen(Strings::SCENE_STORE); });
}

void SurpriseRewardPopup::Dress(int look) {
  modelImage->SetSprite(Resources::Get<Sprite>(fmt::format("Sprites/Surprize_Reward_Model_{}", look)));
  // Looks count from 1 and the lists from 0. Each of the three lists needs an entry for each look,
  // or at() throws.
  headerText->SetKey(headerKeys.at(look - 1));
  descriptionText1->SetKey(description1Keys.at(look - 1));
  descriptionText2->SetKey(description2Keys.at(look - 1));
  claimPrize->Show(Config().Amounts(false));
  bonusPrize->Show(Config().Amounts(true));
}

void SurpriseRewardPopup::Claim(const char* button) {
  // Checked before the report, so that taps during the flight are not reported as further claims.
  if (isCollected_) return;
  QorvFireBaseEvents::SurpriseRewardPopup("tap", button, "");
  CollectRewards(false);
}

void SurpriseRewardPopup::OnClickBonusButton() {
  if (isCollected_) return;
  QorvFireBaseEvents::SurpriseRewardPopup("tap", "bonus_reward", "");
  // Without a network nothing has been collected yet, so the basic gift can still be claimed.
  if (!NetworkChecks::NetworkAvailable(true)) return;
  WatchVideo(this, {.placement = Placement(), .pay = [this] {
                      GameDatas::ManageNoAdByVideo();
                      for (bool isAttempt : {false, true})
                        QorvFireBaseEvents::SurpriseRewardBonusRewardVideo(Placement(), "", isAttempt);
                      // Reached from the video's callback, so leaving the video unpaid keeps both
                      // choices open.
                      CollectRewards(true);
                    }});
}

void SurpriseRewardPopup::CollectRewards(bool isBonus) {
  // Tested again here because the video pays later than its tap, and the basic gift may have been
  // taken in between. The flag is set in the same step, before anything is paid.
  if (std::exchange(isCollected_, true)) return;
  // The next due level is noted in the payout's action, so it goes with the gift. Without it the
  // popup would be due again at once.
  Payout gift(Config().Amounts(isBonus), [] { Config().UpdatePopupShown(); });
  gift.Claim();
  // The flight shows what was paid and starts from the prize that the player chose.
  flight->Carry(gift.Paid(), isBonus ? *bonusPrize : *claimPrize, [this] { ClosePopup(); });
}

void SurpriseRewardPopup::ClosePopup() {
  Dim::FadeOutIn(*transition->GetObject()->Parent());
  transition->DisablePanel([this](bool) {
    // The callback may be empty. It runs before the destruction, since it is kept in the popup
    // itself.
    if (OnPopupCloseEvent) OnPopupCloseEvent();
    GetObject()->Destroy();
  });
}

}  // namespace Qorv::SupriseReward
