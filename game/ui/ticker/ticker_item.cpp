/*
 * Moves one message from the right edge of the strip to its end position and tells the ticker
 * once. OnUpdate finds the arrival from the place reached, not from the end of the tween.
 */
#include "game/ui/ticker/ticker_item.h"

#include <utility>

#include "engine/tween/interface.h"

using namespace engine;

COMPONENT(TickerItem, (messageText, offset), ())

void TickerItem::ShowText(float width, const std::string& key) {
  tickerWidth_ = width;
  messageText->SetKey(key);
  GetObject()->SetActive(true);
  // The width decides how far it has to go.
  Layout::RebuildNow(*GetObject()->GetRect());
}

void TickerItem::Initialize(float width, float duration, const std::string& key, Ease ease,
                            std::function<void()> onComplete) {
  ShowText(width, key);
  onCompleteEvent_ = std::move(onComplete);
  tween_ = tween::MoveAnchoredX(GetObject()->GetRect(), EndPosition(), duration).Ease(ease);
}

void TickerItem::Initialize(float width, const std::string& key) {
  ShowText(width, key);
  // With a strip of 400, a message of 100 and offset -1 the end is -500. The left end then stands
  // at -250, which leaves 150 free on both sides.
  GetObject()->GetRect()->SetAnchoredX(EndPosition() / 2);
}

void TickerItem::Reset() {
  tween_.Kill();
  onCompleteEvent_ = {};
  GetObject()->GetRect()->SetAnchoredX(0);
}

bool TickerItem::HasCovered(float share) const {
  const float end = EndPosition();
  return end < 0 ? GetXPosition() <= end * share : GetXPosition() >= end * share;
}

void TickerItem::OnUpdate() {
  if (!onCompleteEvent_ || !HasCovered(0.98f)) return;
  tween_.Kill();
  // Emptied before the call, because the callback leads to Reset, which clears onCompleteEvent_
  // while it would still be running.
  std::exchange(onCompleteEvent_, {})();
}
