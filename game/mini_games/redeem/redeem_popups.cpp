/*
 * Takes a typed code through its checks to a reward that can be claimed plain or doubled.
 * RedeemInstaPopup refuses the code with a message, or hides its own content and calls Init on
 * RedeemRewardPopup, which pays the coins through HeldPrize and shows the choice. Both claims pass
 * through Collect; when its coins have landed it sends CloseRedeem, which the first popup hears
 * and closes itself. Init must come before a claim, as it fills prize_.
 */
#include "game/mini_games/redeem/redeem_popups.h"

#include "engine/device/device.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/events/mini_games.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/reward_rules.h"
#include "game/foundation/scenes/back_button.h"
#include "game/gamedata/state/game_datas.h"
#include "game/mini_games/hub/mini_game_level_select.h"
#include "game/mini_games/redeem/redeem_codes.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT(RedeemRewardPopup, (claimCoins, claimMultiplierCoins, m_CoinAnimation), (Claim, ClaimMultiplier))
COMPONENT(RedeemInstaPopup, (content, codefield, infoButton, infoButtontText, redeemRewardPopup),
          (OnRedeemClicked, OnClickInstagramButton, HideInfoPopup, ClosePopup))

namespace {

constexpr const char* kGame = "redeem_insta";

void ReportTry(MiniGameStatus status, const char* scenario) {
  QorvFireBaseEvents::LogDisplayMiniGameGamePlay(GameAction::tap, kGame, status, "redeem", scenario);
}

}  // namespace

// --- The code ---

void RedeemInstaPopup::OnCreate() {
  // StartMiniGame looks at this before it makes a popup, so a second is not stacked on the first.
  instance = this;
  Messages::Listen(
      "CloseRedeem", this, [this](const std::string& reason) { ClosePopup(reason); }, true);
  BackButtonScript::Answer(BackOrder::OnItsScreen, this, [this] {
    ClosePopup("device_back");
    return true;
  });
}

void RedeemInstaPopup::OnRedeemClicked() {
  const std::string code = codefield->Text();
  if (code.empty()) return Refuse("redeem_forgot_code", "no_code");
  if (!NetworkChecks::NetworkAvailable(true)) {
    QorvFireBaseEvents::AD_PLACEMENT = "redeem_nointernet";
    return;
  }
  // Asked before the table, so a code that was used and has since run out is still called claimed,
  // not invalid.
  if (QorvPlayerState::isCodeRedeemed(code)) return Refuse("redeem_code_claimed", "redeem_already_claimed");
  const auto coins =
      MiniGames::RedeemInstaCode::CoinsFor(RewardRules::GetRedeemData(), code, DateTime::UtcNow());
  if (!coins) return Refuse("redeem_code_invalid", "wrong_code");

  codefield->SetText("");
  content->SetActive(false);
  redeemRewardPopup->Init(code, *coins);
  ReportTry(MiniGameStatus::complete, "redeem_success");
}

void RedeemInstaPopup::Refuse(const char* message, const char* scenario) {
  infoButtontText->SetKey(message);
  infoButton->SetActive(true);
  // Without this the timer of an earlier refusal would cut the new message short: refused at
  // second 0 and again at 3, it would vanish at 5 instead of 8.
  CancelCalls("HideInfoPopup");
  CallLater("HideInfoPopup", 5, [this] { HideInfoPopup(); });
  QorvFireBaseEvents::DiplayToastPopupForRedeem(GameAction::shown, scenario, kGame);
  ReportTry(MiniGameStatus::playing, scenario);
}

void RedeemInstaPopup::OnClickInstagramButton() {
  QorvFireBaseEvents::LogInstagramAction(GameAction::tap, NameOf(QorvFireBaseEvents::MinigamePopupSource));
  if (NetworkChecks::NetworkAvailable(true)) Device::OpenAddress(AppConfiguration::INSTAGRAM_CONFIG.PageURL);
}

void RedeemInstaPopup::ClosePopup(std::string reason) {
  // The back button, a button of the popup and the message can each ask for the close; a second
  // request must not report again.
  if (GetObject()->IsDestroyed()) return;
  // Init is what activates the reward popup, so while it is inactive no code was accepted and the
  // leave counts as abandoned.
  if (!redeemRewardPopup->GetObject()->IsActive()) {
    QorvFireBaseEvents::LogDisplayMiniGame(GameAction::close, kGame, reason);
    QorvFireBaseEvents::LogDisplayMiniGameAbandon(
        GameAction::tap, kGame,
        reason == "device_back" ? MiniGameStatus::abandon_device_backbutton : MiniGameStatus::abandon,
        reason);
  } else if (reason != "close_reward") {
    redeemRewardPopup->CloseButtonHandler();
  }
  GetObject()->Destroy();
  MiniGameLevelSelect::ReportShownAgain();
}

// --- Its reward ---

void RedeemRewardPopup::Init(const std::string& code, int coins) {
  prize_ = HeldPrize(CurrencyType::Coin, coins, [code] { QorvPlayerState::AddRedeemedCode(code); });
  claimCoins->Show(prize_.Amounts());
  claimMultiplierCoins->Show(prize_.Amounts(2));
  Report(GameAction::shown);
  GetObject()->SetActive(true);
}

void RedeemRewardPopup::Report(GameAction action, std::string_view button) const {
  QorvFireBaseEvents::LogDisplayMiniGameReward(action, kGame, MiniGameStatus::complete, CurrencyType::Coin,
                                               prize_.Total(), button);
}

bool RedeemRewardPopup::Collect(bool isDoubled, const char* button) {
  // HeldPrize lets the first call through, so tapping twice, or a video that ends after a plain
  // claim, neither pays nor flies again.
  if (!prize_.Collect(isDoubled)) return false;
  Report(GameAction::tap, button);
  // After a doubled claim the total itself has doubled, so 100 becomes 200 here.
  claimCoins->Show(prize_.Amounts());
  StartRoutine(prize_.Fly(m_CoinAnimation.Get(), claimCoins.Get(),
                          [] { Messages::Send("CloseRedeem", "close_reward"); }));
  return true;
}

void RedeemRewardPopup::Claim() { Collect(false, "claim"); }

void RedeemRewardPopup::ClaimMultiplier() {
  if (!prize_.IsOpen() || !NetworkChecks::NetworkAvailable(true)) return;
  constexpr const char* kVideo = Placements::REDEEM_CODE_REWARD_DOUBLE;
  WatchVideo(this, {.placement = kVideo, .pay = [this] {
                      GameDatas::ManageNoAdByVideo();
                      Collect(true, "claim_by_video");
                      for (bool isAttempt : {true, false})
                        QorvFireBaseEvents::LogUnlockItemMiniGame(kGame, kVideo, isAttempt, prize_.Total(),
                                                                  0);
                    }});
}

// A report is enough: Init paid the plain coins, and the half that was not claimed is simply
// dropped.
void RedeemRewardPopup::CloseButtonHandler() { Report(GameAction::tap, "close_claim"); }
