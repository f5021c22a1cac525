/*
 * Draws the video discount for the locked item and carries a tap through to the new progress of
 * its row. The panel's button and the steps of the relay share ShowOffer, which picks the layout,
 * colours and prices; each then adds its own labels and markers. A tap ends in Watch, whose
 * callback Watched stores the progress and then tells the panel. The locked item, its price rule
 * and its row are looked up anew rather than kept, so an item must be locked in the styling
 * screen. The names for the reports are statics shared by all these buttons.
 */
#include "game/styling/tray/watch_video_for_discount_button.h"

#include <fmt/core.h>

#include <algorithm>

#include "engine/object/children.h"
#include "game/ads/discount/handler.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/mini_games.h"
#include "game/analytics/events/store.h"
#include "game/analytics/events/styling_extras.h"
#include "game/analytics/state.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/price_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/styling/in_game_script.h"
#include "game/styling/tray/discount_placement.h"
#include "game/styling/tray/locked_item_panel.h"
#include "game/ui/carousels/page_markers.h"
#include "game/ui/fitting/extensions.h"

using namespace engine;
using namespace Qorv::DiscountBonusReward;

COMPONENT(WatchVideoForDiscountButton,
          (layouts, gradientBG, videoCountBackImage, m_videoCount, originalPrice, discountPrice, face,
           rewardButton, getDiscountImage, paginationPanel, pagination, claimedPanel),
          (OnClickDiscountVideoButton, OnClickDiscountRelayVideoButton, OnClickOpenRewardsButton))
COMPONENT(InGameRVRelayPanel, (steps, stepPrefab), ())

namespace {

constexpr int kLayouts = 3;

LockedItemPanel& Panel() { return *InGameScript::instance->lockedPopUpPanel; }
MyGame::Category CategoryOfItem() {
  return MyGame::GameVariables::GetCategoryFromItemName(LockedItem().itemName);
}
const Table& Row() { return *QorvPlayerState::GetTable(CategoryOfItem(), LockedItem().itemName); }

// With the steps of the item's price; null where the mode has no rule or that has no range for the price.
const DiscountInfo* Rule() {
  // The rule is chosen by the mode, not by the item, so its steps are filled in for the present
  // price on each call before they are read.
  DiscountInfo* rule = Handler::GetDiscountInfo(CurrentLevel::mode);
  if (rule) rule->InitData(LockedItem().currencyValue, LockedItem().currencyType);
  return rule && !rule->IsEmpty() ? rule : nullptr;
}
int StepCount() { return Rule() ? Rule()->GetVideoCount() : 0; }

void Paint(Graphic& graphic, const std::string& colour) {
  ExtensionsUtility::ColorFromHexString(graphic, colour);
}

}  // namespace

// --- Showing ---

const DiscountLayout* WatchVideoForDiscountButton::ShowOffer(std::optional<int> step) {
  const DiscountInfo* rule = Rule();
  const int id = Handler::GetLayoutID();
  // An applied discount ends the offer: its face is hidden and the panel shows the reward button
  // instead. A layout id outside 0 to 2 hides the offer as well.
  const bool isApplied = Row().IsDiscountApplied(),
             isOffered = rule && !isApplied && id >= 0 && id < kLayouts;
  face->SetActive(isOffered);
  if (rewardButton) rewardButton->SetActive(isApplied);
  if (!isOffered) return nullptr;

  // With two layouts set up, id 2 falls back to index 1, the last one.
  const DiscountLayout& layout = layouts.at(std::min(static_cast<std::size_t>(id), layouts.size() - 1));
  for (const DiscountLayout& other : layouts) other.videoButton->GetObject()->SetActive(&other == &layout);
  const Discount& range = *rule->GetDiscount(LockedItem().currencyValue, LockedItem().currencyType);
  discountForEvent = range.Value;
  Paint(*layout.tag, range.TagColorCode);
  Paint(*gradientBG, range.TopColorCode);
  if (auto bottom = Color::Parse(range.BottomColorCode)) gradientBG->SetGradient(*bottom);
  originalPrice->SetCurrencyPack(LockedItem().currencyType,
                                 step ? rule->GetStrikeOutPrice(*step) : LockedItem().currencyValue);
  // Without a step this is the price after the last video: of 3 videos, the one at index 2.
  discountPrice->SetCurrencyPack(LockedItem().currencyType,
                                 rule->GetDiscountPrice(step.value_or(rule->GetVideoCount() - 1)));
  return &layout;
}

// Reads the percentage that ShowOffer has just stored, so it must run after it. Layouts with a
// sale label switch between that and the two percentage labels; the others put either text into
// their single label.
void WatchVideoForDiscountButton::ShowTag(const DiscountLayout& layout, bool isSale) {
  const std::string percent = fmt::format("{}%", discountForEvent);
  if (!layout.saleText)
    return layout.discountText->SetText(isSale ? TextLocalization::GetText("saleTextCaps")
                                               : Translated("upto_text", percent));
  layout.discountText->SetText(" " + percent);
  layout.discountText->GetObject()->SetActive(!isSale);
  layout.offText->GetObject()->SetActive(!isSale);
  layout.saleText->GetObject()->SetActive(isSale);
}

void WatchVideoForDiscountButton::InitDiscountVideoButton() {
  const DiscountLayout* layout = ShowOffer(std::nullopt);
  if (!layout) return;
  // The object's name doubles as the button's name in the reports. The first step of the relay has
  // the same one.
  buttonNameForEvent = GetObject()->name = "rvd_1";
  ShowTag(*layout, !LockedItem().IsCoin() && LockedItem().IsSingularDiamond());
  // The old markers go first, or every new setup would add another set of them.
  DestroyChildren(*paginationPanel);
  const int count = StepCount();
  for (int i = 0; i < count; ++i) {
    Object* marker = Object::Copy(pagination.Get(), paginationPanel.Get());
    marker->name = std::to_string(i);
    marker->Get<PageUI>()->SetPageState(Row().VideoCount(), i);
  }
  getDiscountImage->SetActive(count > 0);
  videoCountBackImage->GetObject()->SetActive(count == 0);
}

// Steps count from 0 and are compared with the videos already watched. After 1 video, step 0 is
// claimed, step 1 can be tapped, and step 2 has the inactive colours and cannot be tapped. The
// number shown is the index plus one.
void WatchVideoForDiscountButton::InitDiscountRelayVideoButton(int currentIndex) {
  const DiscountLayout* layout = ShowOffer(currentIndex);
  if (!layout) return;
  const int watched = Row().VideoCount();
  const bool isCurrent = currentIndex == watched;
  ShowTag(*layout, true);
  // Has to follow ShowOffer, which paints the tag in the colour of the price range.
  if (!isCurrent) Paint(*layout->tag, Handler::GetBGDeactivateColorCode());
  Paint(*videoCountBackImage,
        isCurrent ? Handler::GetBGActivateColorCode() : Handler::GetBGDeactivateColorCode());
  Paint(*m_videoCount,
        isCurrent ? Handler::GetTextActivateColorCode() : Handler::GetTextDeactivateColorCode());
  m_videoCount->SetText(std::to_string(currentIndex + 1));
  layout->videoButton->SetInteractable(isCurrent);
  claimedPanel->SetActive(currentIndex < watched);
  videoCountBackImage->GetObject()->SetActive(currentIndex >= watched);
}

// --- Videos ---

std::string WatchVideoForDiscountButton::GetPlacementId(const LockedItemCategory* item) {
  // Without an item the name of a default placement is returned, without the formatting below.
  if (!item) return DiscountPlacement().Name();
  const InGameScript& screen = *InGameScript::instance;
  const DiscountPlacement placement{
      .isDiamond = !item->IsCoin(),
      .isInsufficient = QorvPlayerState::GetCurrencyBalance(item->currencyType) < item->currencyValue,
      .mode = CurrentLevel::mode,
      .isCompanionLoaded = screen.m_isCompanionLoaded,
      .isFilterLoaded = screen.m_isFilterLoaded,
      .isTreatEvent = Qorv::GameManager::IsVuvudorEdadeEvent,
      .isFilterPlay = RunState::IsFilterModeGameplay};
  return Formats::FormatTextWithSEEventShortName(placement.Name());
}

void WatchVideoForDiscountButton::OnClickDiscountVideoButton() {
  // When the price has steps, the first tap only opens the relay. With no steps, or with the relay
  // already open, the button plays a video that counts towards the whole discount instead of a
  // step.
  if (StepCount() == 0 || Panel().IsDiscountRVRelayActive()) Watch(false);
  else Panel().ShowRVDRelayTray();
}

void WatchVideoForDiscountButton::OnClickDiscountRelayVideoButton() {
  // Set before the report, which passes this name on.
  buttonNameForEvent = GetObject()->name;
  InGameRVRelayPanel::Report(GameAction::tap);
  Watch(true);
}

// The video belongs to the panel: the steps are built anew whenever that is.
void WatchVideoForDiscountButton::Watch(bool isStep) {
  // A copy, because the static name can change before the video has paid: setting up the panel
  // again writes "rvd_1" into it. The callback holds this copy, and Watched puts it back.
  const std::string button = buttonNameForEvent;
  if (!WatchVideo(&Panel(),
                  {.placement = GetPlacementId(&LockedItem()), .pay = [=] { Watched(isStep, button); }}))
    return;
  QorvFireBaseEvents::LogRewardedVideo(button);
  QorvFireBaseEvents::TapVideoButton(button, LockedItem().IsCoin(), !Panel().event_notEnoughOpen);
}

void WatchVideoForDiscountButton::Watched(bool isStep, const std::string& button) {
  const LockedItemCategory& item = LockedItem();
  onVideoWatchedForItem = item.itemName;
  GameDatas::ManageNoAdByVideo();
  // The number of videos needed depends on the way taken, and the update below must match it. That
  // of the relay also receives the price worked out for this number.
  const int needed = isStep ? PriceRules::CalculateRelayVideoCount(item.currencyValue, item.currencyType)
                            : PriceRules::CalculateVideoCount(item.currencyValue, item.currencyType);
  if (isStep)
    QorvPlayerState::UpdateRelayVideoCountInTable(
        CategoryOfItem(), item.itemName, needed,
        PriceRules::GetItemPrice(item.currencyValue, item.currencyType, needed));
  else QorvPlayerState::UpdateVideoCountInTable(CategoryOfItem(), item.itemName, needed);
  buttonNameForEvent = button;  // the panel has been set up anew meanwhile
  Panel().OnVideoWatchedCallback(Row());
}

void WatchVideoForDiscountButton::OnClickOpenRewardsButton() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  const GameScreen source = QorvFireBaseEvents::DiscountRVSource =
      QorvFireBaseEvents::GetTrayMinigamePopupSource();
  GoTo(Place::free_rewards, {.from = std::string(NameOf(source))});
  QorvFireBaseEvents::LogMiniGameRewardButton("tap", source, "free_rewards");
}

// --- The relay ---

void InGameRVRelayPanel::Display() {
  // The steps are copies of the prefab, so the old ones are destroyed first. A price without steps
  // hides the relay.
  DestroyChildren(*steps);
  const int count = StepCount();
  GetObject()->SetActive(count > 0);
  for (int i = 0; i < count; ++i) {
    Object* step = Object::Copy(stepPrefab.Get(), steps.Get());
    // The name comes from the position, "rvd_1" for index 0, and is what a tap on this step later
    // reports.
    step->name = fmt::format("rvd_{}", i + 1);
    step->Get<WatchVideoForDiscountButton>()->InitDiscountRelayVideoButton(i);
  }
}

void InGameRVRelayPanel::Report(GameAction action) {
  using enum GameScreen;
  const bool isCoin = LockedItem().IsCoin(), isShort = Panel().event_notEnoughOpen;
  if (isShort)
    QorvFireBaseEvents::IngameRVDSource = isCoin ? insufficient_tray_coins : insufficient_tray_diamonds;
  else QorvFireBaseEvents::IngameRVDSource = isCoin ? sufficient_tray_coins : sufficient_tray_diamonds;
  const auto level = analytics::Now().level;
  // The panel's own flag, not the present balance, decides both the source and the function used.
  // Both functions are called with the same arguments.
  const auto report = isShort ? QorvFireBaseEvents::LogInSufficientCurrencyRVDDisplay
                              : QorvFireBaseEvents::LogSufficientCurrencyRVDDisplay;
  report(action, QorvFireBaseEvents::IngameRVDSource, NameOf(LockedItem().currencyType), level.name,
         level.tag, InGameScript::instance->ItemType, LockedItem().itemName,
         WatchVideoForDiscountButton::buttonNameForEvent);
}
