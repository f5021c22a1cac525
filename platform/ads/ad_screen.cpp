/*
 * Runs one ad: Begin registers it as open and picks a page, then Run counts the seconds down in
 * real time, reveals the close button and calls watched, so watched comes before closed.
 */
#include "platform/ads/ad_screen.h"

#include <utility>

#include "engine/core/random.h"
#include "engine/ui/label.h"

namespace platform {

COMPONENT(AdScreen, (countdown, closeButton, pages), (Click, Close))

void AdScreen::Begin(int seconds) {
  open = this;
  const auto choice = pages->Children();
  const int shown = engine::Random::Range(0, static_cast<int>(choice.size()));
  for (int i = 0; i < static_cast<int>(choice.size()); ++i) choice[i]->SetActive(i == shown);
  StartRoutine(Run(seconds));
}

engine::Routine AdScreen::Run(int seconds) {
  closeButton->SetActive(false);
  for (; seconds > 0; --seconds) {
    countdown->SetText(std::to_string(seconds));
    co_await engine::RealSeconds(1);
  }
  countdown->GetObject()->Parent()->SetActive(false);
  closeButton->SetActive(true);
  if (watched) watched();
}

void AdScreen::Click() {
  if (clicked) clicked();
}

void AdScreen::Close() {
  if (!closeButton->IsActive()) return;
  // Cleared and destroyed before the callback, so that one may open another ad; the exchange lets
  // closed run only once.
  open = nullptr;
  GetObject()->Destroy();
  if (auto call = std::exchange(closed, nullptr)) call();
}

}  // namespace platform
