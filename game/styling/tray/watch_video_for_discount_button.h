#pragma once
// Offers videos that lower the price of the styling screen's locked item. In the item's panel it shows the
// whole discount; in the relay there is one for each step. The progress is that of the item's row.
#include <optional>
#include <string>
#include <vector>

#include "engine/ui/button.h"
#include "game/economy/prizes/currency_rows.h"
#include "game/foundation/analytics_names.h"

struct LockedItemCategory;

// One of the looks that a rule may choose. Without the last two, the first label says it all.
struct DiscountLayout {
  engine::Ref<engine::Button> videoButton;
  engine::Ref<engine::Image> tag;
  engine::Ref<engine::Label> discountText, offText, saleText;
};
DESCRIBE(DiscountLayout, videoButton, tag, discountText, offText, saleText)

class WatchVideoForDiscountButton : public engine::Component {
 public:
  COMPONENT_TYPE(WatchVideoForDiscountButton)
  // For the reports: the percentage shown last, the button used last, and the item that a video has paid for.
  static inline float discountForEvent = 0;
  static inline std::string buttonNameForEvent, onVideoWatchedForItem;
  static std::string GetPlacementId(const LockedItemCategory* itemCategory);

  std::vector<DiscountLayout> layouts;  // the last serves for those that are missing
  engine::Ref<engine::Image> gradientBG, videoCountBackImage;
  engine::Ref<engine::Label> m_videoCount;
  engine::Ref<CurrencyPackUI> originalPrice, discountPrice;
  engine::Ref<engine::Object> face;  // all that shows the offer
  // Only in the panel.
  engine::Ref<engine::Object> rewardButton, getDiscountImage, paginationPanel, pagination;
  // Only in a step.
  engine::Ref<engine::Object> claimedPanel;

  void InitDiscountVideoButton();
  void InitDiscountRelayVideoButton(int currentIndex);
  void SetActive(bool value) { GetObject()->SetActive(value); }

  void OnClickDiscountVideoButton();
  void OnClickDiscountRelayVideoButton();
  void OnClickOpenRewardsButton();

 private:
  // Of one step, or of all. Null when there is nothing to offer.
  const DiscountLayout* ShowOffer(std::optional<int> step);
  static void ShowTag(const DiscountLayout& layout, bool isSale);
  static void Watch(bool isStep);
  static void Watched(bool isStep, const std::string& button);
};

// The steps of a price, side by side.
class InGameRVRelayPanel : public engine::Component {
 public:
  COMPONENT_TYPE(InGameRVRelayPanel)
  engine::Ref<engine::Object> steps, stepPrefab;

  // Builds them anew for the locked item, and shows them.
  void Display();
  // Tells the reports about a button of the relay.
  static void Report(GameAction action);
};
