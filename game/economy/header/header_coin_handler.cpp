/*
 * Shows the coins and diamonds in the header and leads to the store. While enabled, it follows
 * changes of both values and the hooks for currency that lands, which pulse a counter or set off
 * its sound and sparkle; disabling takes the same listeners off again. A tap on a counter
 * refreshes the store's source, reports and opens the store. A flag in RunState can also bring up
 * a notice that a gift is due, and its button goes to the store as well.
 */
#include "game/economy/header/header_coin_handler.h"

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/scene/scenes.h"
#include "engine/tween/objects.h"
#include "engine/tween/sequence.h"
#include "game/analytics/events/store.h"
#include "game/analytics/ga_helper.h"
#include "game/economy/perks/timed_rewarded_perks.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"
#include "game/ui/flights/icons.h"
#include "game/ui/flights/money_underway.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT(HeaderCoinHandler,
          (m_coinValueText, m_coinNewValueText, m_diamondValueText, m_diamondNewValueText, m_storeButtonCoin,
           m_storeButtonDiamond, m_plusObjectCoin, m_plusObjectDiamond, m_coinsEffect, m_dimondsEffect,
           m_claimNow, m_blackHUDPanel, m_whiteHUDPanel, m_hudStyle, m_blackHUDTextColor,
           m_whiteHUDTextColor),
          (OnClickCoinButton, OnClickDiamondButton, OnClickClaimButton))

namespace {

constexpr float kPulse = 1.05f, kPulseTime = 0.05f;
constexpr float kSparkleTime = 2, kClaimTime = 8;
constexpr int kLongestInFull = 99'999;

void CloseLockedItem() {
  // Does nothing when the styling screen is not open.
  if (auto* styling = OpenScreen<StylingScreen>()) styling->CloseLockedItem();
}

void Show(Object* object, bool isShown) {
  // Null is allowed, so a header may lack some of these parts.
  if (object) object->SetActive(isShown);
}
// Of two labels the one that has room for the number is seen.
void ShowValue(Label* whole, Label* compact, int value) {
  // Both labels get the value, and where both exist exactly one stays visible: 99,999 is written
  // in full, 100,000 in the compact form. A header with a single label shows every value in that
  // one, and its visibility is left alone.
  if (whole) whole->SetText(std::to_string(value));
  if (compact) compact->SetText(Formats::FormatCompactNumber(value));
  if (!whole || !compact) return;
  Show(whole->GetObject(), value <= kLongestInFull);
  Show(compact->GetObject(), value > kLongestInFull);
}
const char* GiftOf(CurrencyType type) {
  return type == CurrencyType::Diamond ? "get_free_diamonds_video_store" : "get_free_coins_video_store";
}

}  // namespace

void HeaderCoinHandler::OnStart() {
  // Over the store, the counters only show.
  const bool isStoreOpen = Scenes::IsOpen(Strings::SCENE_STORE);
  // Decided once, at the start: these buttons lead to the store, so they are dead in a header that
  // starts while it is open.
  for (Button* button : {m_storeButtonCoin.Get(), m_storeButtonDiamond.Get()}) {
    if (!button || !isStoreOpen) continue;
    button->SetDisabledSprite(nullptr);
    button->SetInteractable(false);
  }
  Show(m_plusObjectCoin.Get(), !isStoreOpen);
  Show(m_plusObjectDiamond.Get(), !isStoreOpen);
  if (!isStoreOpen) return;
  constexpr float kMargin = 12;  // the numbers take the room of the plus
  for (Label* value : {m_coinValueText.Get(), m_coinNewValueText.Get(), m_diamondValueText.Get(),
                       m_diamondNewValueText.Get()})
    if (value) value->GetRect().SetOffsetMax({-kMargin, 0});
}

void HeaderCoinHandler::OnEnable() {
  // Changes made while the header was disabled were not heard, so both values are fetched anew.
  // Shown() gives the amount to display while money is still on its way.
  CoinValueChanged(MoneyUnderway::Shown(CurrencyType::Coin));
  DiamondValueChanged(MoneyUnderway::Shown(CurrencyType::Diamond));
  coinValueChanged.Add(this, &HeaderCoinHandler::CoinValueChanged);
  diamondValueChanged.Add(this, &HeaderCoinHandler::DiamondValueChanged);
  CurrencyHooks::highlight.Add(this, &HeaderCoinHandler::Highlight);
  CurrencyHooks::blast.Add(this, &HeaderCoinHandler::Blast);
  SetHUDStyle(m_hudStyle == HUDStyle::Black);
}

void HeaderCoinHandler::OnDisable() {
  // Has to mirror OnEnable line by line: a listener left behind would still be called while
  // disabled, and be added a second time at the next enabling.
  coinValueChanged.Remove(this, &HeaderCoinHandler::CoinValueChanged);
  diamondValueChanged.Remove(this, &HeaderCoinHandler::DiamondValueChanged);
  CurrencyHooks::highlight.Remove(this, &HeaderCoinHandler::Highlight);
  CurrencyHooks::blast.Remove(this, &HeaderCoinHandler::Blast);
  coinHighlight_.Kill();
  diamondHighlight_.Kill();
}

void HeaderCoinHandler::CoinValueChanged(int value) {
  ShowValue(m_coinValueText.Get(), m_coinNewValueText.Get(), value);
}
void HeaderCoinHandler::DiamondValueChanged(int value) {
  ShowValue(m_diamondValueText.Get(), m_diamondNewValueText.Get(), value);
}

void HeaderCoinHandler::SetHUDStyle(bool useBlack) {
  Show(m_blackHUDPanel.Get(), useBlack);
  Show(m_whiteHUDPanel.Get(), !useBlack);
  for (Label* label : {m_coinNewValueText.Get(), m_diamondNewValueText.Get()})
    if (label) label->SetColor(useBlack ? m_blackHUDTextColor : m_whiteHUDTextColor);
}

// --- Coins that land ---

void HeaderCoinHandler::Highlight(CurrencyType type) {
  const bool isCoin = type == CurrencyType::Coin;
  Button* button = isCoin ? m_storeButtonCoin.Get() : m_storeButtonDiamond.Get();
  if (!button) return;
  Object* pill = button->GetObject();
  Tween& highlight = isCoin ? coinHighlight_ : diamondHighlight_;
  // Coins can land faster than a pulse of 0.1 seconds ends, and two pulses would fight over one
  // scale. Since the targets are fixed, 1.05 and then 1, interrupted pulses do not add up. Each
  // currency has its own tween, so coins do not cut off the pulse of the diamonds.
  highlight.Kill();
  highlight =
      Sequence(pill).Append(tween::Scale(pill, kPulse, kPulseTime)).Append(tween::Scale(pill, 1, kPulseTime));
}

void HeaderCoinHandler::Blast(CurrencyType type, float soundAfter, float sparkleAfter) {
  tween::After(this, soundAfter, [] {
    // The setting is read when the sound is due, not when the blast is called. The splash sound
    // stops either way.
    if (Saved::IsSoundOn) SoundManager::Instance().PlayCoinCollectCompletion();
    SoundManager::Instance().StopSplashSound();
  });
  Object* effect = type == CurrencyType::Coin ? m_coinsEffect.Get() : m_dimondsEffect.Get();
  // The sound is already under way by now, so a header without the effect still plays it.
  if (!effect) return;
  tween::After(effect, sparkleAfter, [effect] {
    effect->SetActive(true);
    // Counted from the moment the effect appears: with sparkleAfter at 0.5 it is seen from 0.5 to
    // 2.5 seconds.
    tween::After(effect, kSparkleTime, [effect] { effect->SetActive(false); });
  });
}

// --- The store ---

void HeaderCoinHandler::OpenStore() {
  GoTo(Place::store);
  RunState::sourceIsMoreCatalogs = false;
}

void HeaderCoinHandler::OnClickCoinButton() {
  // A locked item must not stay open on the styling screen while the player is in the store.
  CloseLockedItem();
  StoreSource::Refresh();
  // The exchange returns the old value and stores 1 in one step, so the report for the first tap
  // is sent once and later taps find the 1.
  if (std::exchange(Saved::FTUECoinStore, 1) != 1) QorvFireBaseEvents::FtueTapStore(CurrencyType::Coin);
  QorvFireBaseEvents::TapStore(CurrencyType::Coin);
  LogInfo("HeaderCoinHandler: OnClickCoinButton {}", RunState::storeAccessed);
  OpenStore();
}

void HeaderCoinHandler::OnClickDiamondButton() {
  CloseLockedItem();
  // The first one is reported with the source of the visit before.
  if (std::exchange(Saved::FTUEDiamondStore, 1) != 1) QorvFireBaseEvents::FtueTapStore(CurrencyType::Diamond);
  StoreSource::Refresh();
  QorvFireBaseEvents::TapStore(CurrencyType::Diamond);
  LogInfo("HeaderCoinHandler: OnClickDiamondButton {}", RunState::storeAccessed);
  OpenStore();
}

// --- Gifts of the store ---

bool HeaderCoinHandler::OnShowClaimNow(CurrencyType type) {
  bool isTold = false;
  for (HeaderCoinHandler* header : Object::FindAll<HeaderCoinHandler>()) isTold = header->ShowClaimNow(type);
  return isTold;
}

bool HeaderCoinHandler::ShowClaimNow(CurrencyType type) {
  // A reference, so that the exchange below clears the flag in RunState itself. A notice is thus
  // used up when it is shown, and with nothing due the method ends before any report.
  bool& isDue =
      type == CurrencyType::Diamond ? RunState::canShowDiamondRewardAnim : RunState::canShowCoinRewardAnim;
  if (!std::exchange(isDue, false)) return false;
  GAHelper::LogFireBaseEvent("display_timed_toast_popup", "action", "shown", false);
  GAHelper::LogFireBaseEvent("display_timed_toast_popup", "type", GiftOf(type), true);
  Show(m_claimNow.Get(), true);
  // It lies over the screen below the header, so it does not stay.
  CancelCalls("claim");
  // The earlier call is cancelled first. Otherwise a notice renewed 5 seconds after the first
  // would vanish 3 seconds later instead of after its full 8.
  CallLater("claim", kClaimTime, [this] { Show(m_claimNow.Get(), false); });
  return true;
}

void HeaderCoinHandler::OnClickClaimButton() {
  // Comes first, because the source reported below is worked out from RunState::storeAccessed.
  StoreSource::Refresh();
  const std::string source = StoreSource::ForClaim(RunState::storeAccessed, CurrentLevel::mode);
  GAHelper::LogFireBaseEvent("display_timed_toast_popup", "action", "tap", false);
  GAHelper::LogFireBaseEvent("display_timed_toast_popup", "source", source, false);
  // Where there are no timed perks at all, the gift is reported as coins.
  const bool isDiamond = TimedRewardedPerks::instance && TimedRewardedPerks::instance->isDiamondAvailRecently;
  GAHelper::LogFireBaseEvent("display_timed_toast_popup", "type",
                             GiftOf(isDiamond ? CurrencyType::Diamond : CurrencyType::Coin), true);
  // Hidden at once rather than after its time. The call from ShowClaimNow may still come, and then
  // hides what is hidden already.
  Show(m_claimNow.Get(), false);
  GoTo(Place::store);
}
