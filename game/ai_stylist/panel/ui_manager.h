#pragma once
// The stylist's panel, which takes the place of the tray, and what she shows over the screen. One class, by topic:
//   strip.cpp     the row of looks
//   notices.cpp   the buttons around a video, her words and her popups
#include <string>
#include <vector>

#include "engine/core/values.h"
#include "engine/object/component.h"

namespace engine {
class Label;
class Rect;
class ScrollView;
}  // namespace engine

namespace Qorv::AIStylist {

class AIItemThumbnailScript;
class AIStylistFTUEPopup;
struct AILevelInfos;
struct AIVideoInfos;

// How a row of cards lies in its view, in interface units: in the middle, or from the left edge to be scrolled.
struct StripShape {
  static constexpr float kCardWidth = 140, kCardHeight = 275, kGap = 14;
  static StripShape Of(int cards, float viewWidth);
  float width = 0;
  bool scrolls = false;
};

class AIStylistUIManager : public engine::Component {
  template <class T>
  using Ref = engine::Ref<T>;
  using Object = engine::Object;

 public:
  COMPONENT_TYPE(AIStylistUIManager)
  static inline Ref<AIStylistUIManager> Instance;

  // --- The row of looks ---
  static bool IsOpen() { return Instance && Instance->aiBottomPanel->IsActive(); }
  // Opens the panel with new cards: the level's looks, then those of the other levels of its theme.
  void OnMentorClicked();
  // Another canvas was chosen. The look stays as it is.
  void Close();
  // The two tabs: all cards, or those of the level's looks that the player's state lists as her own.
  void ShowBuyContent();
  void ShowPurchasedContent();
  // After Clear: no look is chosen.
  void ClearLastSelection();

  // --- Around a video ---
  void ShowVideoButtons(bool areShown);
  void OnReplayClicked();
  void OnSaveVideoClicked();
  // By "close", "skip" or "back".
  void OnCloseVideoClicked(const std::string& source);

  // --- Her words; they go by themselves ---
  void ShowNextLevelAIInfoPanel(int otherLevel);
  void HideNextLevelAIInfoPanel() { nextLevelAIInfoPanel->SetActive(false); }
  void ShowSavedVideoInfoPanel();
  void HideSavedVideoInfoPanel() { savedVideoInfoPanel->SetActive(false); }
  void ShowCompanionPurchasedInfo() { ShowNotice(*companionPurchasedPanel); }
  void ShowAiOverlayText(const std::string& text);
  void HideAiOverlayText() { aiOverlayTextObject->SetActive(false); }
  // Until the model has all of her look on.
  void ShowLookLoading();

  // --- Popups ---
  void ShowIntroduction();
  void ShowVideoSavePermissionPopup() { videoSavePermissionPopup->SetActive(true); }
  void CloseVideoSavePermissionPopup(const std::string& source);
  // Her introduction or a video covers the whole screen.
  static bool IsInFront();
  // The back key closes the foremost of them, or the video. False when there is none.
  bool OnBackButton();

  void OnUpdate() override;

 private:
  void OnCreate() override;
  AIStylistFTUEPopup* ShownIntroduction() const;  // null for none
  void SetUpHolder(Object& holder, bool isCentred);
  void AddThumbnail(Object& holder, const AIVideoInfos& level, const AILevelInfos& look);
  void LayOut(Object& holder);
  void HandleThumbnailSelected(AIItemThumbnailScript& tapped);
  void ShowNotice(Object& notice);
  engine::Routine WaitForLook();

  Ref<Object> aiBottomPanel, aiThumbnailPrefab, aiBuyThumbnailContentHolder,
      aiPurchasedThumbnailContentHolder;
  Ref<Object> nothingKept;
  Ref<engine::Rect> aiThumbnailParent, buyContentHolderMask;
  Ref<engine::ScrollView> aiBottomPanelScrollRect;
  float room_ = 0;  // across, as it was when the cards were laid out

  Ref<Object> replayButton, globalSaveVideoButton;
  Ref<Object> nextLevelAIInfoPanel, savedVideoInfoPanel, companionPurchasedPanel, lookLoadingPanel;
  Ref<Object> aiOverlayTextObject, placeOverTray, placeOverVideo;
  Ref<engine::Label> nextLevelAIInfoText, aiOverlayText;
  Ref<AIStylistFTUEPopup> ftueMentorInfo, ftueMentorInfo_SE, ftueMentorInfo_SENew;
  Ref<Object> videoSavePermissionPopup;
  engine::RoutineHandle waitingForLook_;
};

}  // namespace Qorv::AIStylist
