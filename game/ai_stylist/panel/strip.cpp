// The row of looks.
#include <algorithm>

#include "engine/object/children.h"
#include "engine/ui/label.h"
#include "engine/ui/layout.h"
#include "engine/ui/scroll_view.h"
#include "game/ai_stylist/content/ai_asset_loader.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/ai_stylist/level/look_handler.h"
#include "game/ai_stylist/panel/ftue_popup.h"
#include "game/ai_stylist/panel/thumbnail.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/foundation/devices.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;

namespace Qorv::AIStylist {

COMPONENT(AIStylistUIManager,
          (aiBottomPanel, aiThumbnailPrefab, aiBuyThumbnailContentHolder, aiPurchasedThumbnailContentHolder,
           nothingKept, aiThumbnailParent, buyContentHolderMask, aiBottomPanelScrollRect, replayButton,
           globalSaveVideoButton, nextLevelAIInfoPanel, savedVideoInfoPanel, companionPurchasedPanel,
           lookLoadingPanel, aiOverlayTextObject, placeOverTray, placeOverVideo, nextLevelAIInfoText,
           aiOverlayText, ftueMentorInfo, ftueMentorInfo_SE, ftueMentorInfo_SENew, videoSavePermissionPopup),
          (OnReplayClicked, OnSaveVideoClicked, OnCloseVideoClicked, HideNextLevelAIInfoPanel,
           HideSavedVideoInfoPanel, CloseVideoSavePermissionPopup))

StripShape StripShape::Of(int cards, float viewWidth) {
  // A gap stands between cards but not after the last: 5 cards take 5 * 154 - 14 = 756. For no
  // cards the sum would be -14, so it is held at 0.
  const float width = std::max(0.f, static_cast<float>(cards) * (kCardWidth + kGap) - kGap);
  const bool isMeasured = viewWidth > 1;
  // 756 in a view of 700 scrolls, in one of 800 it does not; the half unit absorbs rounding. A
  // view of 1 or less counts as not measured yet, and then more than 4 cards scroll.
  return {width, isMeasured ? width > viewWidth + 0.5f : cards > 4};
}

void AIStylistUIManager::OnMentorClicked() {
  AIStylist2DLookHandler::Instance->Initialize();
  aiBottomPanel->SetActive(true);

  const AIVideoInfos& level = *AIStylistManager::CurrentEntry();
  // Centring needs both the level's wish and at most 3 looks of its own; the cards of other levels
  // are not counted here.
  SetUpHolder(*aiBuyThumbnailContentHolder, level.isCenterAligned && level.aiLevelInfos.size() <= 3);
  auto levels = AIStylistManager::CurrentConfig().GetSameThemeLevels(level.level);
  // The current level goes to the front so that its looks come first. The list holds pointers to
  // the levels; each card copies what it needs in Show.
  levels.insert(levels.begin(), &level);
  for (const AIVideoInfos* each : levels)
    for (const AILevelInfos& look : each->aiLevelInfos)
      AddThumbnail(*aiBuyThumbnailContentHolder, *each, look);
  ShowBuyContent();
}

void AIStylistUIManager::Close() {
  // Without this, closing a panel that is not open would still restore the groom.
  if (!IsOpen()) return;
  aiBottomPanel->SetActive(false);
  HideAiOverlayText();
  AIStylist2DLookHandler::Instance->RestoreGroomAfterAI();
}

// Builds no cards: it shows again those that OnMentorClicked made. The other tab is built anew
// each time it is opened, so it follows the saved list of unlocked looks.
void AIStylistUIManager::ShowBuyContent() { LayOut(*aiBuyThumbnailContentHolder); }

void AIStylistUIManager::ShowPurchasedContent() {
  const AIVideoInfos& level = *AIStylistManager::CurrentEntry();
  SetUpHolder(*aiPurchasedThumbnailContentHolder, false);
  for (const AILevelInfos& look : level.aiLevelInfos)
    if (std::ranges::count(Saved::aiLooksUnlocked, look.name))
      AddThumbnail(*aiPurchasedThumbnailContentHolder, level, look);
  LayOut(*aiPurchasedThumbnailContentHolder);
}

void AIStylistUIManager::SetUpHolder(Object& holder, bool isCentred) {
  // The old cards go first, or each opening would add the same looks once more.
  DestroyChildren(holder);
  auto& grid = *holder.Get<GridLayout>();
  grid.SetCellSize({StripShape::kCardWidth, StripShape::kCardHeight});
  grid.SetSpacing({StripShape::kGap, 0});
  Edges padding;
  padding.left = isCentred ? 0 : Devices::IsTablet() ? 9 : 11;
  padding.top = Devices::IsTablet() ? 12 : 14;
  grid.SetPadding(padding);
}

void AIStylistUIManager::AddThumbnail(Object& holder, const AIVideoInfos& level, const AILevelInfos& look) {
  // The loader's callback holds this reference and tests it, because SetUpHolder may have
  // destroyed the card before its picture arrives.
  const Ref<AIItemThumbnailScript> card =
      Object::Copy(aiThumbnailPrefab.Get(), &holder)->Get<AIItemThumbnailScript>();
  card->Show(level, look);
  card->OnThumbnailSelected.Add(this, &AIStylistUIManager::HandleThumbnailSelected);
  // Not on the card: other cards may wait for the same bundle when this one is gone.
  StartRoutine(AIAssetLoader::Instance().LoadThumbnail(level.theme, level.model, look.thumbnailName(),
                                                       [card](Sprite* picture) {
                                                         if (card) card->SetThumbnailLoaded(picture);
                                                       }));
}

void AIStylistUIManager::LayOut(Object& holder) {
  for (const auto& each : {aiBuyThumbnailContentHolder, aiPurchasedThumbnailContentHolder})
    each->SetActive(each == &holder);
  nothingKept->SetActive(holder.Children().empty());

  // The width is remembered for OnUpdate. If the view is not measured yet, the guess in
  // StripShape::Of holds until the real width differs from this one and the row is laid out again.
  room_ = buyContentHolderMask->Size().x;
  const auto shape = StripShape::Of(static_cast<int>(holder.Children().size()), room_);
  // Anchor and pivot are the same point, so an x of 0 puts a scrolling row at the left edge and a
  // short one in the middle.
  const glm::vec2 anchor{shape.scrolls ? 0 : 0.5f, 1};
  aiThumbnailParent->SetAnchors(anchor, anchor);
  aiThumbnailParent->SetPivot(anchor);
  aiThumbnailParent->SetWidth(shape.width);
  aiThumbnailParent->SetAnchoredX(0);
  // Stops a swipe still rolling from the other tab, which would carry the new row away from its
  // first card.
  aiBottomPanelScrollRect->SetSpeed({0, 0});
  aiBottomPanelScrollRect->SetEnabled(shape.scrolls);
}

// In a window of another width the row begins with its first card again.
void AIStylistUIManager::OnUpdate() {
  // Compares with the very value LayOut stored, so the row is left where the player scrolled it as
  // long as the width stays the same.
  if (!IsOpen() || room_ == buyContentHolderMask->Size().x) return;
  LayOut(aiBuyThumbnailContentHolder->IsActive() ? *aiBuyThumbnailContentHolder
                                                 : *aiPurchasedThumbnailContentHolder);
}

// A look may have a card on both tabs.
void AIStylistUIManager::HandleThumbnailSelected(AIItemThumbnailScript& tapped) {
  // Matching goes by name, not by card. A card of another level may have the same name, but its
  // SetSelected keeps it unmarked.
  for (auto* card : aiBottomPanel->GetAllInChildren<AIItemThumbnailScript>())
    card->SetSelected(card->aiLookName == tapped.aiLookName);
}

void AIStylistUIManager::ClearLastSelection() {
  // Both names are emptied, so neither the current look nor the one before is left behind.
  AIStylistManager::Instance->currentAiLookName = AIStylistManager::Instance->previousAiLookName = "";
  for (auto* card : aiBottomPanel->GetAllInChildren<AIItemThumbnailScript>()) card->SetSelected(false);
  // The video manager still holds the last video's name, so hiding the buttons is what takes
  // replay and save out of reach.
  ShowVideoButtons(false);
  HideAiOverlayText();
}

}  // namespace Qorv::AIStylist
