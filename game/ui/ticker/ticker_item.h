#pragma once
#include <functional>
#include <string>

#include "engine/tween/tween.h"
#include "engine/ui/label.h"

// One message of a ticker.
class TickerItem : public engine::Component {
 public:
  COMPONENT_TYPE(TickerItem)
  engine::Ref<engine::Label> messageText;
  // Its way, in widths of the strip and the message together: -1 from the right edge out of the left one.
  float offset = -1;

  // Shows a text and lets it cross a strip of this width; the callback is told when it has left.
  void Initialize(float width, float duration, const std::string& key, engine::Ease ease,
                  std::function<void()> onComplete);
  // Shows a text that stands in the middle of the strip.
  void Initialize(float width, const std::string& key);
  void Reset();

  float GetWidth() const { return GetObject()->GetRect()->Size().x; }
  float GetXPosition() const { return GetObject()->GetRect()->AnchoredPosition().x; }
  float EndPosition() const { return (tickerWidth_ + GetWidth()) * offset; }
  // Whether it has covered this share of its way.
  bool HasCovered(float share) const;

  void OnUpdate() override;

 private:
  void ShowText(float width, const std::string& key);
  std::function<void()> onCompleteEvent_;  // while it moves
  float tickerWidth_ = 0;
  engine::Tween tween_;
};
