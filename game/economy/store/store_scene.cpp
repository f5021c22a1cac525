/*
 * Runs the store's screen from arrival to closing, including the scroll to a wanted section and
 * the pay for watched videos. Open notes the section before it goes to the scene, and OnStart then
 * reports the visit, hides two sections and schedules the scroll. OnBackButtonHandler reports the
 * closing, unloads the scene and sends "StoreClosed". VideoWatched claims the payout, whose
 * callback starts the cooldown in TimedRewardedPerks.
 */
#include "game/economy/store/store_scene.h"

#include <fmt/core.h>

#include <algorithm>

#include "engine/tween/interface.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout.h"
#include "engine/ui/scroll_view.h"
#include "game/analytics/context.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/play_and_earn.h"
#include "game/analytics/events/video_rewards.h"
#include "game/analytics/report.h"
#include "game/catalog_system/scene/scene_handler.h"
#include "game/catalog_system/store/entrance.h"
#include "game/economy/daily/daily_rewards_scene.h"
#include "game/economy/notices/no_internet_alert.h"
#include "game/economy/offers/more_offers_handler.h"
#include "game/economy/perks/timed_rewarded_perks.h"
#include "game/economy/store/swap_currency.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/payout.h"
#include "game/persistence/saved.h"

using namespace engine;
using analytics::Report;
using MyGame::CurrencyType;
using Section = StoreSlot::Type;

COMPONENT(StoreScene, (m_scrollRect, m_swapCurrencyButton, catalogStoreButton, mainPanel),
          (OpenCatalogStore, OnBackButtonHandler))

namespace {

constexpr float kScrollDelay = 0.5f, kScrollTime = 1;  // seconds

// Such a visit is reported under the source of the offers, and closing it does not call the
// styling screen's back handler.
bool IsFromTheTray() {
  return MoreOffersHandler::IsMoreOffersStoreAccess() || MoreOffersHandler::IsExchangeStoreAccess();
}

}  // namespace

// Only "MainMenu" and "Ingame Screen" are refined; another value is reported as it is. From the
// main menu an open popup decides. Inside a level the mode does, and for two modes also the
// companion: SinglePlayer with a companion loaded gives "sd_ingame_companion_store_buttton". Modes
// without a case count as "level_select".
std::string StoreVisit::Source() const {
  if (storeAccessed == "MainMenu") return isOverPopup ? "mp_locked_popup_home" : "home_screen";
  if (storeAccessed != "Ingame Screen") return storeAccessed;
  switch (mode) {
    case GameMode::SinglePlayer:
      return isCompanionLoaded ? "sd_ingame_companion_store_buttton" : "sd_ingame_store_buttton";
    case GameMode::Multiplayer:
      return isCompanionLoaded ? "se_ingame_companion_store_buttton" : "se_ingame_store_buttton";
    case GameMode::SpecialEvents: return "spl_events_ingame_store_buttton";
    case GameMode::SpecialChallenge: return "sc_events_ingame_store_buttton";
    case GameMode::MakeYourDress: return "myd_events_ingame_store_buttton";
    default: return "level_select";
  }
}

// --- Coming and going ---

void StoreScene::Open(const std::string& source, Section scrollPoint) {
  ScrollPoint(scrollPoint);
  GoTo(Place::store, {.from = source});
  // A store that is already there does not run OnStart again, so it is asked directly. If OnStart
  // schedules as well, the later call replaces the earlier and one scroll remains.
  if (Instance) Instance->ScheduleScrollToSlot();
}

void StoreScene::OnCreate() {
  Instance = this;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackButtonHandler();
    return true;
  });
}

// What lies below need not be drawn.
void StoreScene::Cover(bool isCovered) {
  // Only the canvas is switched off; the screen's object stays active.
  if (auto* styling = OpenScreen<StylingScreen>()) styling->Get<Canvas>()->SetEnabled(!isCovered);
  if (DailyRewardsScene::Instance) DailyRewardsScene::Instance->ToggleDailyRewardView(!isCovered);
}

void StoreScene::OnStart() {
  InitFirebaseSource();
  for (Section unsold : {Section::COIN, Section::DIAMOND}) SetActiveHeader(false, unsold);
  InitSwapCurrencySection();
  catalogStoreButton->SetActive(false);
  // The older store uses the same saved value, so whichever store opens first reports the step and
  // the other stays silent.
  if (std::exchange(Saved::FTUEOpenStore, 1) != 1)
    QorvFireBaseEvents::FTUE_Tap("ftue_open_store", CurrentLevel::mode == GameMode::SpecialEvents
                                                        ? "spl_events_levelselect"
                                                        : "store");
  ScheduleScrollToSlot();
}

void StoreScene::InitFirebaseSource() {
  Report report("open_store");
  const StoreVisit visit{RunState::storeAccessed, CurrentLevel::mode, report.now.styling.companion,
                         Scenes::IsOpen(Strings::SCENE_POPUP)};
  report.Level().ContentName().ModeName().OpenCatalogue().ModelType().Add("source", visit.Source()).Send();
  // The report above carries the detailed source. This coarser one is kept for the report on
  // closing, so the two can differ for the same visit.
  m_fireBaseSource = IsFromTheTray() ? NameOf(QorvFireBaseEvents::MoreOfferSource) : "store";
}

void StoreScene::InitSwapCurrencySection() {
  // Both must hold, a level's scene and an exchange on offer; otherwise the swap is booked under
  // "store".
  const bool isForAnItem = Scenes::IsOpen(Strings::SCENE_IN_GAME) && MoreOffersHandler::canShowExchange;
  m_swapCurrencyButton->SetInfo(Tunables::SwapCurrencyReward, Tunables::SwapCurrencyCoinCost,
                                CurrencyType::Diamond, isForAnItem ? "insufficient_diamond_tray" : "store");
}

void StoreScene::OnBackButtonHandler() {
  // An open alert takes the back press for itself. The store stays and isClosing_ is not yet set,
  // so the next press can close it.
  if (SwapCurrencyAlert* alert = m_swapCurrencyButton->swapCurrencyAlert.Get();
      alert && alert->IsAlertActive())
    return alert->ClosePopup();
  // A second press while the scene is being unloaded stops here, so the report and the message go
  // out once.
  if (std::exchange(isClosing_, true)) return;
  if (auto* styling = OpenScreen<StylingScreen>(); styling && !IsFromTheTray())
    styling->OnBackButtonHandler(false);
  if (auto* home = OpenScreen<HomeScreen>()) home->ComeBack();
  Report report("open_store");
  report.Level()
      .ContentName()
      .ModeName()
      .Add("action", "close")
      .ModelType()
      .Add("source", m_fireBaseSource)
      .Send();
  LevelLoader::UnloadAdditive(Strings::SCENE_STORE);
  Messages::Send("StoreClosed");
}

// --- Sections ---

ScrollHeader* StoreScene::HeaderOf(Section slotType) const {
  // The first header of the wanted type wins. Null means there is none, which the callers have to
  // test.
  const auto headers = m_scrollRect->GetObject()->GetAllInChildren<ScrollHeader>();
  auto header = std::ranges::find(headers, slotType, &ScrollHeader::HeaderType);
  return header != headers.end() ? *header : nullptr;
}

void StoreScene::SetActiveHeader(bool active, Section slotType) {
  if (ScrollHeader* header = HeaderOf(slotType)) header->GetObject()->SetActive(active);
}

void StoreScene::ScheduleScrollToSlot() {
  if (scrollPointSlotType == Section::NONE) return;
  // A newer request replaces the one still waiting, so the half second counts from the last call.
  CancelCalls("ScrollToSlot");
  CallLater("ScrollToSlot", kScrollDelay, [this] { ScrollToSlot(); });
}

void StoreScene::ScrollToSlot() {
  // Taking the section also clears it, so that one request scrolls once.
  const Section section = std::exchange(scrollPointSlotType, Section::NONE);
  if (section == Section::NONE) return;
  const Component* target = HeaderOf(section);
  // The swap section can do without a visible header, because its button serves as the target.
  // Other sections have no such substitute, and without a header they end in the warning below.
  if (section == Section::SWAPCURRENCY && !(target && target->IsActiveAndEnabled()))
    target = m_swapCurrencyButton.Get();
  if (!target) return LogWarning("[StoreScene] ScrollToSlot: no scroll target for {}", NameOf(section));

  Rect& content = *m_scrollRect->content;
  // Sections may have been switched on or off since the last layout, and the positions measured
  // below would then be out of date.
  Layout::RebuildNow(content);
  const Object& place = *target->GetObject();
  // The target's rectangle goes from its own space through the world into that of the content, so
  // it does not matter how deeply the target is nested. The upper edge is then comparable with the
  // content's own.
  const float top = place.GetRect()
                        ->Area()
                        .In(glm::inverse(content.GetObject()->WorldMatrix()) * place.WorldMatrix())
                        .max.y;
  // How far the content can move. With a content of 3000 and a view of 1200 it is 1800: a target
  // 700 below the top scrolls to 700, one at 2500 stops at 1800. If the content is shorter than
  // the view this is negative, and the max below keeps the clamp's bounds in order and the scroll
  // at 0.
  const float room = content.Size().y - m_scrollRect->GetObject()->GetRect()->Size().y;
  const float y = std::clamp(content.Area().max.y - top, 0.f, std::max(room, 0.f));
  LogInfo("[StoreScene] ScrollToSlot {} toValue: {}", NameOf(section), y);
  tween::MoveAnchoredY(&content, y, kScrollTime);
}

void StoreScene::OpenCatalogStore() {
  CatalogSceneHandler::CloseIfOpen();
  CatalogEntrance::OpenStore(mainPanel.Get());
  RunState::isCatalogStoreTapped = true;
}

// --- Videos ---

void StoreScene::VideoWatched(CurrencyType currencyType) {
  const Perk& perk = Perk::Of(currencyType);
  GameDatas::ManageNoAdByVideo();
  // The amount may come from a draw, so it is asked for once; the payout and the message at the
  // end must show the same number.
  const auto reward = Payout::Amounts::Of(currencyType, perk.Amount());
  Payout(reward, [currencyType] {
    // Perks that are not timed store no claim time and schedule no notification.
    if (Perk::AreTimed()) TimedRewardedPerks::instance->SetAcceptedTimer(currencyType);
  }).Claim();

  // The reports count the plain amount, whatever was drawn.
  const auto [coins, diamonds] = Payout::Amounts::Of(currencyType, perk.plainAmount);
  Report(fmt::format("watch_a_video_and_get_{}", perk.name))
      .Add(fmt::format("source_store_{}", perk.name), perk.plainAmount)
      .Send();
  QorvFireBaseEvents::RewardsByWatchVideo(perk.placement, 0, coins, coins, diamonds, 0, true);
  const bool isCoin = currencyType == CurrencyType::Coin;
  if (isCoin) {
    QorvFireBaseEvents::TotalCoinsEarned("video", coins);
    QorvFireBaseEvents::CurrencyEarned("video", currencyType, coins);
  }
  NoInternetAlert::ShowReward(isCoin ? Strings::POPUP_COIN_ADDED : Strings::POPUP_DIAMOND_ADDED, reward);
}
