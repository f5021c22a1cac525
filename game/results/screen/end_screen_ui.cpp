/*
 * Runs the claim page and the page behind it. ActivateAutoDoublerButton shows the offer; a tap
 * goes to ScoreHandlerScript, which pays and, once its button has shrunk, calls
 * ActivateEndScreenUI. That turns the page and starts two routines side by side: one unfolds the
 * buttons and then fades the promotion in, the other wakes the promotion and reports it.
 */
#include "game/results/screen/end_screen_ui.h"

#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/ads/ad_helper.h"
#include "game/analytics/context.h"
#include "game/results/screen/score_handler.h"
#include "game/results/show.h"

using namespace engine;

COMPONENT(EndScreenUIScript,
          (interimScreenUIObject, endScreenUIObject, total, claimAutoDoubleObject, claimAutoDoubleButton,
           closeButtonAutoDouble, multiplierTag, claimAutoDoubleCoinsText, claimAutoDoubleDiamondsText,
           claimAutoDoubleDefaultCoinsText, claimAutoDoubleDefaultDiamondsText, m_rewardsTextObject,
           m_rewardsClaimedTextObject, navigationButtons, m_giftBoxCanvasGroup, m_promoCanvasGroup),
          (autoDoubleClaimButtonHandler))

void EndScreenUIScript::ActivateAutoDoublerButton(Payout::Amounts plain, Payout::Amounts multiplied) {
  claimAutoDoubleDefaultCoinsText->SetText(std::to_string(plain.coins));
  claimAutoDoubleDefaultDiamondsText->SetText(std::to_string(plain.diamonds));
  // A look that has earned no diamonds is not offered "0" of them.
  claimAutoDoubleDefaultDiamondsText->GetObject()->Parent()->SetActive(plain.diamonds > 0);
  claimAutoDoubleDiamondsText->GetObject()->Parent()->SetActive(multiplied.diamonds > 0);
  // Made transparent before it is activated, so that it fades in over a second instead of
  // appearing at full strength.
  closeButtonAutoDouble->SetAlpha(0);
  closeButtonAutoDouble->GetObject()->SetActive(true);
  tween::Fade(closeButtonAutoDouble.Get(), 1, 1);
  StartRoutine(RewardMultiplierAnimation(multiplied));
}

// Only the coins are awaited: their tally takes 0.6 seconds against 0.35 for the diamonds, so both
// numbers stand when the tag pops in.
Routine EndScreenUIScript::RewardMultiplierAnimation(Payout::Amounts multiplied) {
  show::PopIn(claimAutoDoubleObject.Get(), 0.3f);
  show::Tally(claimAutoDoubleDiamondsText.Get(), multiplied.diamonds, 0.35f);
  co_await show::Tally(claimAutoDoubleCoinsText.Get(), multiplied.coins, 0.6f);
  show::PopIn(multiplierTag.Get(), 0.25f);
  // Shines for as long as the button can be tapped. A round takes 2.2 seconds, of which the shine
  // fills 0.7.
  while (claimAutoDoubleButton->IsInteractable()) {
    tween::Shine(claimAutoDoubleButton->GetImage(), 0.7f);
    co_await Seconds(2.2);
  }
}

void EndScreenUIScript::autoDoubleClaimButtonHandler() {
  ScoreHandlerScript& result = *ScoreHandlerScript::instance;
  // A second tap finds the payout closed, gets false and is not reported. The page is named
  // outright, since the tap belongs to the claim whatever is shown by then.
  if (result.AutoDoubleCoins()) result.ReportPage(GameScreen::chapter_endscreen_1, "tap", "autodoubleclaim");
}

void EndScreenUIScript::ActivateEndScreenUI() {
  // The active claim page is the mark that the page has not turned yet. It is also missing after a
  // level lost on time, so such a call ends here too.
  if (!interimScreenUIObject->IsActive()) return;
  interimScreenUIObject->SetActive(false);
  endScreenUIObject->SetActive(true);
  QorvAdHelper::CheckForInterstitial({}, "autodoubleclaim");
  m_rewardsTextObject->SetActive(false);
  m_rewardsClaimedTextObject->SetActive(true);
  StartRoutine(OpenEndPage());
  // Runs beside OpenEndPage, so the promotion can start up while the buttons unfold; its group
  // fades in only after them.
  StartRoutine(ChoosePromotion());
}

// Its place chooses one when it starts, in a frame of its own; the report names it.
Routine EndScreenUIScript::ChoosePromotion() {
  co_await NextFrame();
  m_promoCanvasGroup->GetObject()->SetActive(true);
  co_await NextFrame();
  ScoreHandlerScript::instance->ReportPage(GameScreen::chapter_endscreen_2, "shown",
                                           QorvFireBaseEvents::EndScreenPromotionType);
}

Routine EndScreenUIScript::OpenEndPage() {
  // They take no taps before they are seen: the second tap of a hasty claim would start the next level.
  FadeGroup* page = endScreenUIObject->Get<FadeGroup>();
  page->SetBlocksPointer(false);
  co_await NavigationButtonsAnimation();
  // Opened before the promotion fades in, so that the player need not wait for it to go on.
  page->SetBlocksPointer(true);
  co_await PromotionAnimation();
}

Routine EndScreenUIScript::NavigationButtonsAnimation() {
  tween::Fade(m_giftBoxCanvasGroup.Get(), 1, 0.4f);
  Tween last;
  float delay = 0;
  // Hidden buttons are passed over before the delay grows and so leave no gap. The visible ones
  // start after 0.08, 0.16 and 0.24 seconds, and so on; the third is done after 0.49.
  for (const Ref<Button>& button : navigationButtons) {
    Object* object = button->GetObject();
    if (!object->IsActive()) continue;
    object->SetLocalScale({1, 0, 1});
    last = tween::ScaleY(object, 1, 0.25f).Ease(Ease::OutBack).Delay(delay += 0.08f);
  }
  // The tweens are equally long and the last has the longest delay, so waiting for it covers the
  // others.
  co_await last;
}

Routine EndScreenUIScript::PromotionAnimation() {
  co_await tween::Fade(m_promoCanvasGroup.Get(), 1, 0.4f);
  // Taps on the promotion count only once it is fully visible.
  m_promoCanvasGroup->SetInteractable(true);
}
