/*
 * Shows one notice chosen by name, reports it, and unloads its scene when it is closed. OnCreate
 * takes the panel's name from the scene, OnStart waits until a video is gone, and activatePanel
 * then looks the name up in kPanels, where the kind decides on texts and reports. What was paid
 * travels through the static paid_, which ShowReward fills before it loads the scene. The okay
 * button, the back button and a finished countdown all close through OnBackButtonHandler.
 */
#include "game/economy/notices/no_internet_alert.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/scene/scenes.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/ad_search.h"
#include "game/analytics/events/result_screen.h"
#include "game/analytics/ga_helper.h"
#include "game/economy/perks/perk.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/persistence/saved.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT(NoInternetAlert,
          (NoInternetPanel, NoInternetPanelMoreGames, NoInternetPanelMiniGames, NoVideoAvailable,
           VideoAfterTerms, CoinAdded, CurrencyRewardPanel, coinsEarnedText, rewardPanelDes, storePrize,
           streakPrize),
          (onOkCLick))

namespace {

enum class Kind { Offline, NoVideo, StoreCoins, StoreDiamonds, Streak };
struct Panel {
  std::string_view name;
  Kind kind;
  // A pointer to the member, not to an object: the table is constant and is applied to the living
  // notice in activatePanel.
  Ref<Object> NoInternetAlert::*object;
};
// Names may share a panel and still differ in kind. Coins and diamonds of the store both open
// CoinAdded, but the kind picks the currency of the text and the type in the report.
constexpr Panel kPanels[] = {
    {Strings::POPUP_NO_INTERNET_PANEL, Kind::Offline, &NoInternetAlert::NoInternetPanel},
    {Strings::POPUP_OTHER_NO_INTERNET_PANEL, Kind::Offline, &NoInternetAlert::NoInternetPanel},
    {Strings::POPUP_NO_INTERNET_PANEL_MORE_GAMES, Kind::Offline, &NoInternetAlert::NoInternetPanelMoreGames},
    {Strings::POPUP_NO_INTERNET_PANEL_MINI_GAMES, Kind::Offline, &NoInternetAlert::NoInternetPanelMiniGames},
    {Strings::POPUP_NO_VIDEO, Kind::NoVideo, &NoInternetAlert::NoVideoAvailable},
    {Strings::POPUP_COIN_ADDED, Kind::StoreCoins, &NoInternetAlert::CoinAdded},
    {Strings::POPUP_DIAMOND_ADDED, Kind::StoreDiamonds, &NoInternetAlert::CoinAdded},
    {Strings::POPUP_COIN_NEW_ADDED, Kind::Streak, &NoInternetAlert::CurrencyRewardPanel},
    {Strings::POPUP_DIAMOND_NEW_ADDED, Kind::Streak, &NoInternetAlert::CurrencyRewardPanel},
    {Strings::POPUP_COMBO_NEW_ADDED, Kind::Streak, &NoInternetAlert::CurrencyRewardPanel}};

// Null for a name that is not in the table, so callers must check. The pointer leads into the
// static table and stays valid.
const Panel* PanelOf(const std::string& name) {
  auto found = std::ranges::find(kPanels, name, &Panel::name);
  return found != std::end(kPanels) ? &*found : nullptr;
}

void ReportStoreReward(const char* action, Kind kind) {
  GAHelper::LogFireBaseEvent("display_rewards_claimed_popUp", "action", action, false);
  GAHelper::LogFireBaseEvent(
      "display_rewards_claimed_popUp", "type",
      kind == Kind::StoreCoins ? "get_free_coins_video_store" : "get_free_diamonds_video_store", true);
}
void ReportStreak(GameAction action, const Payout::Amounts& paid, const char* button) {
  QorvFireBaseEvents::LogRewardStreakPopup(action, RunState::StoreWatchVideoItemName, paid.coins,
                                           paid.diamonds, button);
}

}  // namespace

void NoInternetAlert::ShowReward(const std::string& panel, const Payout::Amounts& paid) {
  // Static because the notice does not exist yet at this point. It must be set before the load,
  // and a later reward overwrites it.
  paid_ = paid;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, panel);
}

void NoInternetAlert::OnCreate() {
  Instance = this;
  panel_ = GetObject()->GetScene()->argument;
  // Back counts as answered even while no panel is up yet, when OnBackButtonHandler itself does
  // nothing.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackButtonHandler();
    return true;
  });
}

void NoInternetAlert::OnStart() { StartRoutine(ShowAfterTheVideo()); }

Routine NoInternetAlert::ShowAfterTheVideo() {
  // Until this wait is over m_currentActivePanel is unset, so the notice can be neither seen nor
  // closed.
  co_await UntilTheVideoIsGone();
  activatePanel();
}

void NoInternetAlert::activatePanel() {
  const Panel* panel = PanelOf(panel_);
  if (!panel) {
    // Nothing to see, so nothing that could be closed.
    LogError("[NOTICE:] There is no panel {}", panel_);
    return LevelLoader::UnloadAdditive(Strings::SCENE_NO_INTERNET);
  }
  // Only a first choice: the case for a missing video may still put the panel about the terms in
  // its place.
  m_currentActivePanel = this->*panel->object;
  switch (panel->kind) {
    case Kind::Offline:
      QorvFireBaseEvents::TriggerNoInternetEvents(QorvFireBaseEvents::AD_SOURCE, "auto", "shown",
                                                  QorvFireBaseEvents::AD_PLACEMENT);
      break;
    case Kind::NoVideo:
      // Without her agreement to the terms there is nothing to search for.
      if (Saved::QorvConsentShown == 0) m_currentActivePanel = VideoAfterTerms;
      else QorvFireBaseEvents::TriggerSearchForAdsEvents("shown", QorvFireBaseEvents::AD_PLACEMENT);
      break;
    case Kind::StoreCoins:
    case Kind::StoreDiamonds:
      ShowStoreReward(panel->kind == Kind::StoreCoins ? CurrencyType::Coin : CurrencyType::Diamond);
      ReportStoreReward("shown", panel->kind);
      break;
    case Kind::Streak:
      rewardPanelDes->SetText(RewardText::OfStreak(panel_, paid_.coins, paid_.diamonds));
      streakPrize->Show(paid_);
      ReportStreak(GameAction::shown, paid_, "");
      break;
  }
  // Comes after the switch, so that the final panel is chosen and its texts are filled before it
  // appears.
  m_currentActivePanel->SetActive(true);
}

void NoInternetAlert::ShowStoreReward(CurrencyType type) {
  storePrize->Show(paid_);
  coinsEarnedText->SetText(
      RewardText::OfStore(type, type == CurrencyType::Coin ? paid_.coins : paid_.diamonds));
  // A plain offer, or a perk without a claim, keeps the text of what was earned. Otherwise the
  // countdown to the next gift replaces that text at once, and the repeating call keeps it
  // current.
  if (!Perk::AreTimed() || !Perk::Of(type).Wait().claimed) return;
  ShowCountdown(type);
  CallRepeating("Countdown", 1, 1, [this, type] { ShowCountdown(type); });
}

void NoInternetAlert::ShowCountdown(CurrencyType type) {
  const Perk& perk = Perk::Of(type);
  const DateTime now = DateTime::Now();
  // The end of the wait closes the notice by itself. This way skips onOkCLick, so no "close" is
  // reported.
  if (perk.Wait().IsOver(now)) return OnBackButtonHandler();
  coinsEarnedText->SetText(RewardText::OfNextGift(type, perk.Amount(), perk.Wait().Remaining(now)));
}

void NoInternetAlert::onOkCLick() {
  // Only the reports depend on the panel. The notice closes below in every case, even for an
  // unknown name.
  if (const Panel* panel = PanelOf(panel_)) switch (panel->kind) {
      case Kind::StoreCoins:
      case Kind::StoreDiamonds: ReportStoreReward("close", panel->kind); break;
      case Kind::NoVideo:
        // The panel about the terms was never reported as a search, so closing it must not report
        // a cancelled one.
        if (m_currentActivePanel != VideoAfterTerms)
          QorvFireBaseEvents::TriggerSearchForAdsEvents("cancel", QorvFireBaseEvents::AD_PLACEMENT);
        break;
      case Kind::Streak: ReportStreak(GameAction::tap, paid_, "okay"); break;
      case Kind::Offline:
        // Of the offline names only this one reports its closing, although another name opens the
        // very same panel.
        if (panel_ != Strings::POPUP_NO_INTERNET_PANEL) break;
        QorvFireBaseEvents::TriggerNoInternetEvents(QorvFireBaseEvents::AD_SOURCE, "close_okay", "tap",
                                                    QorvFireBaseEvents::AD_PLACEMENT);
        // Cleared only after the report above has used it. Other placements stay for later events.
        if (QorvFireBaseEvents::AD_PLACEMENT == "redeem_nointernet") QorvFireBaseEvents::AD_PLACEMENT.clear();
        break;
    }
  OnBackButtonHandler();
}

void NoInternetAlert::OnBackButtonHandler() {
  // The unloading is handed to CloseDialog as a callback instead of being called here, so the
  // scene is not unloaded ahead of the dialog's closing.
  if (m_currentActivePanel)
    CloseDialog(m_currentActivePanel.Get(), [] { LevelLoader::UnloadAdditive(Strings::SCENE_NO_INTERNET); });
}
