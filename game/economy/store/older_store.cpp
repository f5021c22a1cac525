/*
 * Pays coins for a watched video and puts the video's tile where a configured order wants it.
 * Store hands GiveCoins to WatchVideo as the payment, and sets RunState::isStoreLoaded for as long
 * as it is enabled. StoreShuffle reads the tunables again on every update, so a changed order or
 * switch shows while the store is open.
 */
#include "game/economy/store/older_store.h"

#include <algorithm>

#include "engine/core/event.h"
#include "engine/core/text.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/store.h"
#include "game/analytics/events/video_rewards.h"
#include "game/analytics/report.h"
#include "game/economy/notices/no_internet_alert.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/payout.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT(Store, (reward_coin), (WatchVideoForCoin, closeStore))
COMPONENT(StoreShuffle, (allSlotPositions, slot_watchVideo, MainHolder), ())

void Store::OnEnable() { RunState::isStoreLoaded = true; }
void Store::OnDisable() { RunState::isStoreLoaded = false; }

void Store::OnStart() {
  QorvFireBaseEvents::TriggerOpenEvent("open_store", "shown");
  reward_coin->SetText(Formats::NumericFormat(Tunables::StoreWatchVideoRewardCoin));
  // The exchange returns the old value and leaves 1 behind, so the first step is reported once and
  // later visits pass over it.
  if (std::exchange(Saved::FTUEOpenStore, 1) != 1) QorvFireBaseEvents::FTUE_Tap("ftue_open_store");
}

void Store::WatchVideoForCoin() {
  WatchVideo(this, {.placement = Placements::STORE_EARN_COIN_ID, .pay = [this] { GiveCoins(); }});
}

void Store::GiveCoins() {
  // Read once, so that the payout, the reports and the message name the same amount.
  const int coins = Tunables::StoreWatchVideoRewardCoin;
  GameDatas::ManageNoAdByVideo();
  Payout({.coins = coins}).Claim();
  analytics::Report("watch_a_video_and_get_coins").Add("source_store_coins", coins).Send();
  QorvFireBaseEvents::TotalCoinsEarned("video", coins);
  NoInternetAlert::ShowReward(Strings::POPUP_COIN_ADDED, {.coins = coins});
}

void Store::closeStore() {
  if (auto* styling = OpenScreen<StylingScreen>()) styling->HidePurchaseCoinPopup();
  // The name is taken from the scene that holds this object, so the store does not depend on what
  // that scene is called.
  LevelLoader::UnloadAdditive(GetObject()->GetScene()->name);
  Messages::Send("StoreClosed");
  if (auto* home = OpenScreen<HomeScreen>()) home->OnReturnedToHome();
}

void StoreShuffle::Shuffle() {
  constexpr glm::vec2 kContentSize{-60, 1315};
  const auto order = Split(Tunables::StoreOrderData, ',');
  const auto tile = std::ranges::find(order, "store_watchvideo");
  const bool isShown = Tunables::ShowWatchVideoInStore != 0 && tile != order.end();
  // The place in the order is the index of the slot: in "a,b,store_watchvideo" the tile comes
  // third and gets allSlotPositions[2].
  if (isShown) store_watchVideoPosition = static_cast<std::size_t>(tile - order.begin());
  slot_watchVideo->GetObject()->SetActive(isShown);
  // Until an order names the tile, the index keeps its initial 7. An index beyond the list moves
  // nothing: with 6 slots, 7 leaves the tile where it stands.
  if (store_watchVideoPosition < allSlotPositions.size())
    slot_watchVideo->SetAnchoredPosition(allSlotPositions[store_watchVideoPosition]);
  MainHolder->SetSizeDelta(kContentSize);
}
