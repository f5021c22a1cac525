/*
 * Lets the player switch the ads inside levels on or off, and keeps the answer in
 * Saved::CanShowIngameAds. Show resets the popup, fills in the amounts and reports it. The two
 * answers go through Choose, which saves before it leaves, while the close button and the device's
 * back button call Leave directly and keep the saved value. Leave lets one call through per
 * showing, until Show clears isLeaving_.
 */
#include "game/economy/play_and_earn/play_and_earn.h"

#include "engine/scene/scenes.h"
#include "engine/tween/objects.h"
#include "game/analytics/context.h"
#include "game/analytics/events/mini_games.h"
#include "game/analytics/events/play_and_earn.h"
#include "game/economy/play_and_earn/play_and_earn_thumbnail.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/tables/reward_tables.h"
#include "game/persistence/saved.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT(PlayAndEarn,
          (popup, descriptionText, rewards, onButtonIcon, offButtonIcon, grey, orange, green,
           animationDuration, animationEase),
          (OnClickLetsTry, OnClickNotInterested, OnClickClose))

void PlayAndEarn::OnCreate() {
  BackButtonScript::Answer(BackOrder::OnItsScreen, this, [this] {
    OnDeviceBack();
    return true;
  });
}

void PlayAndEarn::Show(const std::string& source) {
  const bool isByItself = source == "auto";
  // The exchange runs only for "auto", so opening the popup by hand does not use up the first
  // time. That first showing turns the ads on before any answer, and closing without a choice
  // leaves them on.
  if (isByItself && !std::exchange(Saved::PlayAndEarnPopupShown, true)) {
    Saved::CanShowIngameAds = true;
    QorvFireBaseEvents::SetPlayAndEarnPopupCount(QorvFireBaseEvents::PlayAndEarnPopupCount() + 1);
  }
  // Only "auto" is reported as it came; an empty source or "ingame" is replaced by the current
  // MinigamePopupSource.
  sourceForEvent = isByItself ? source : NameOf(QorvFireBaseEvents::MinigamePopupSource);
  instance = this;
  isLeaving_ = false;
  ToggleTickIcon();
  // A shrink left over from Leave would go on scaling the popup and end in DestroyObject, which
  // would hide what is being shown here.
  Tweens::Kill(popup.Get());
  popup->SetLocalScale(glm::vec3(1));
  GetObject()->SetActive(true);
  QorvFireBaseEvents::PlayAndEarnPopup(sourceForEvent, "shown", "");
  ManageText();
}

void PlayAndEarn::ToggleTickIcon() {
  onButtonIcon->SetColor(Saved::CanShowIngameAds ? green : grey);
  offButtonIcon->SetColor(Saved::CanShowIngameAds ? grey : orange);
  OnPopupClose.Raise();
}

// Of each currency, the last break that pays it.
void PlayAndEarn::ManageText() {
  Payout::Amounts each;
  // Only the first entry of a row counts, and later rows overwrite earlier ones: rows that begin
  // with 10 coins, 2 diamonds and 15 coins give 15 coins and 2 diamonds. An empty row changes
  // nothing.
  for (const auto& row : Qorv::IngameInterstitialRewardManager::rewardCollectionData().rewards) {
    const auto [coins, diamonds] = row.Rewards.empty() ? Payout::Amounts() : AmountsOf({row.Rewards.front()});
    if (coins > 0) each.coins = coins;
    if (diamonds > 0) each.diamonds = diamonds;
  }
  rewards->Show(each);
  if (each.coins == 0) return;
  const char* key = each.diamonds > 0 ? "getCoins_Diamonds_EachAds" : "getCoinsEachAds";
  descriptionText->SetText(Translated(key, each.coins, each.diamonds));
  QorvFireBaseEvents::TriggerAdStartingSoon(CurrencyType::Coin, each.coins, GameAction::none);
}

void PlayAndEarn::OnClickLetsTry() { Choose(true, "letstry"); }
void PlayAndEarn::OnClickNotInterested() { Choose(false, "later"); }

void PlayAndEarn::Choose(bool wantsAds, const char* button) {
  // The same test in Leave would come too late: a second tap during the shrinking would already
  // have overwritten the saved answer.
  if (isLeaving_) return;
  // Saved first, because ToggleTickIcon colours the icons by the saved value and then raises
  // OnPopupClose.
  Saved::CanShowIngameAds = wantsAds;
  ToggleTickIcon();
  Leave(button);
}

void PlayAndEarn::Leave(const char* button) {
  if (std::exchange(isLeaving_, true)) return;
  if (auto* thumbnail = Object::FindAny<PlayAndEarnThumbnail>(true)) thumbnail->ActivateButton(true, false);
  QorvFireBaseEvents::PlayAndEarnPopup(sourceForEvent, "tap", button);
  tween::Scale(popup.Get(), 0, animationDuration).Ease(animationEase).OnComplete([this] { DestroyObject(); });
}

void PlayAndEarn::DestroyObject() {
  // The object is only switched off, so the same popup can be shown again.
  GetObject()->SetActive(false);
  if (Scenes::IsOpen(Strings::SCENE_MINI_GAME_LEVELSELECT))
    QorvFireBaseEvents::LogFreeRewardList(GameAction::shown, "minigame");
}
