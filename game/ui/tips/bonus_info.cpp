/*
 * Shows a panel with a header and a description, each drawn in turn from its own list. The indexes
 * live in RunState, so the turn passes from panel to panel, while a panel keeps the texts it first
 * drew.
 */
#include "game/ui/tips/bonus_info.h"

#include <array>

#include "game/analytics/events/result_screen.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/texts/text_localization.h"

COMPONENT(BonusInfoHandler, (bonusInfoPanel, bonusHeaderText, bonusDescriptionText),
          (ShowInfo, HideInfo, OnBackButtonClicked))

namespace {

constexpr std::array kHeaders{"bonus_info_h1", "bonus_info_h2", "bonus_info_h3"};
constexpr std::array kDescriptions{"bonus_info_desc1", "bonus_info_desc2"};

// The text that is next in turn, unless there is one already.
template <class Keys>
const std::string& TakeTurn(std::string& text, const Keys& keys, int& next) {
  if (!text.empty()) return text;
  text = TextLocalization::GetText(keys[static_cast<std::size_t>(next)]);
  // With three headers 2 leads back to 0, with two descriptions 1 does. From 0 and 0 the pairs run
  // 1-1, 2-2, 3-1, 1-2, 2-1, 3-2 and then repeat.
  next = (next + 1) % static_cast<int>(keys.size());
  return text;
}

}  // namespace

const std::string& BonusInfoHandler::GetHeaderText() {
  return TakeTurn(headerText_, kHeaders, RunState::currentBonusMultiplierHeaderIndex);
}
const std::string& BonusInfoHandler::GetDescriptionText() {
  return TakeTurn(descriptionText_, kDescriptions, RunState::currentBonusMultiplierDescriptionIndex);
}

void BonusInfoHandler::ShowInfo() {
  bonusInfoPanel->SetActive(true);
  bonusHeaderText->SetText(GetHeaderText());
  bonusDescriptionText->SetText(GetDescriptionText());
  // Opening sends two reports: the panel is shown, and its button was tapped.
  QorvFireBaseEvents::WinnerBountyInfoPopup("shown", "i_button");
  QorvFireBaseEvents::WinnerBountyInfoPopup("tap", "i_button");
}

void BonusInfoHandler::HideInfo(std::string buttonName) {
  bonusInfoPanel->SetActive(false);
  QorvFireBaseEvents::WinnerBountyInfoPopup("tap", buttonName);
}
