#pragma once
// What the lower floors ask of the large screens. Each of these screens derives from its interface here, so
// that a popup or a service works over any of them and without them.
#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/component.h"
#include "game/foundation/analytics_names.h"

namespace Qorv::AIStylist {
struct AIStylist2DLookItem;
}

// The screen of a kind that is open, or null.
template <class Screen>
Screen* OpenScreen() {
  return engine::Object::FindAny<Screen>(true);
}

class HomeScreen : public engine::Component {
 public:
  virtual void SetActiveMainmenuPanel(bool active) = 0;
  // Shows the locks of the modes anew.
  virtual void checkForUnlock() = 0;
  std::string mpUnlockText;  // what opens the versus levels

  // Something lies over the page, or is about to.
  virtual bool IsCovered() const = 0;
  // The player is told to update the game.
  virtual bool IsUpdatePanelActive() const = 0;
  // Covers the page while a level opens.
  virtual void ShowLevelLoading(bool isShown) = 0;
  // The search for a set of events, or of challenges, has ended.
  virtual void specialEventAssetInitilizeComplete() = 0;
  virtual void SpecialChallengeAssetInitilizeComplete() = 0;

  // Counts an arrival.
  virtual void IncrementHomePageCount() = 0;
  // The featured row goes on to its next tile.
  virtual void OnReturnedToHome() = 0;
  // It shows one popup after another: goes on with the next.
  virtual void ShowPromotionPopupExplicitly() = 0;
  // For a screen that closes over it without loading it anew.
  void ComeBack() {
    IncrementHomePageCount();
    ShowPromotionPopupExplicitly();
  }
  // Asks for consent to advertisements.
  virtual void CMPFunction() = 0;
  // Covers the screen while the cloud is asked.
  virtual void ShowProgressCheck(bool isShown) = 0;
};

class StylingScreen : public engine::Component {
 public:
  // Hides what is played with, when the level is over.
  virtual void DisableGameplayArea() = 0;
  // Closes the mentor's popup.
  virtual void DismissNPCPopUp() = 0;
  // Places the panel of canvases, and what goes with it, on the chosen side.
  virtual void SetCanvasPanelPos() = 0;
  // With a yes the player goes on.
  virtual void AskToLeaveLevel(std::function<void()> goOn) = 0;
  // The player has followed the game's page from the settings over the pause.
  virtual void UpdatePauseUI() = 0;
  // Closes what lies over the tray, or else pauses.
  virtual void OnBackButtonHandler(bool isFromDeviceBackButton) = 0;
  virtual bool IsPreviewShown() const = 0;
  // The finale is over.
  virtual void SendToClient() = 0;

  // --- The tray ---
  // Shows the thumbnails that have arrived.
  virtual void RefreshThumbnails() = 0;
  // So many videos were watched for the offered item; the balance may suffice for it now; the player does not
  // want it.
  virtual void ShowVideoCount(int videos) = 0;
  virtual void RefreshLockedItem() = 0;
  virtual void CloseLockedItem() = 0;
  // Takes off what the open canvas has. It is reported with its item, unless another name is given.
  virtual void ClearButtonAction(std::string reportedItem = {}) = 0;
  // A piece was taken off by itself.
  virtual void HandleClearButtonAfterDelete() = 0;
  // Nothing happens where the panel of canvases may not slide away.
  virtual void HideSideCanvas() = 0;

  // --- Ready-made looks ---
  // Their canvas, whose panel takes the place of the cards.
  virtual void OpenAiCanvas(bool isCloseUp) = 0;
  // The look takes the place of all that is worn, in the level's record and on the model.
  virtual void Load2DCharacter(std::span<const Qorv::AIStylist::AIStylist2DLookItem> look) = 0;
  // From now on it counts.
  virtual void OnAiLookUsed() = 0;
  // Something is still on its way onto the model.
  virtual bool IsDressing() const = 0;

  // --- A duel ---
  // The level is played against the clock too.
  virtual bool CanUseTimerForMP() const = 0;
  // The opponent has been found.
  virtual void StartOnlineTimer() = 0;
  // "You lack coins for more time" is closed, if it is open.
  virtual void HidePurchaseCoinPopup() = 0;

  // --- The level's items ---
  // Those that it asks for, those that it favours, and those that suit it.
  virtual std::vector<std::string> GetMustHave() const = 0;
  virtual std::vector<std::string> GetRecommended() const = 0;
  virtual std::vector<std::string> GetRelevant() const = 0;

  // The tip about the close-up camera is on the screen.
  static inline bool isSHowingFtue = false;
  // 1 when the player has been told that something is missing.
  static inline int mandatoryState = 0;
};

// The clock of a level against an opponent.
class LevelTimer : public engine::Component {
 public:
  // Shows the clock if the level has one. It runs once the player has read the tip about it.
  virtual void StartTimer() = 0;
  virtual bool IsRunning() const = 0;
  virtual int GetTimeRemaining() const = 0;  // in seconds
  // It stands still while a popup has this set.
  bool pauseTimer = false;
};

class ResultScreen : public engine::Component {
 public:
  virtual void OnClickNextButton() = 0;
  // The same without popups or a fast track.
  virtual void LoadStyleDiaryNextLevel() = 0;
  virtual void HandleBackButton() = 0;
  // The same as a press of its back button; an open popup comes first.
  virtual void onBackPressed(bool isButtonPress) = 0;
  // Pays what the level has brought, for a player who leaves without claiming it.
  virtual void ClaimFromSettings() = 0;

  // Which of its two pages is up: chapter_endscreen_1 or chapter_endscreen_2.
  virtual GameScreen Page() const = 0;
  // A report about one of them, with scores and reward.
  virtual void ReportPage(GameScreen page, std::string_view action, std::string_view button) const = 0;
  // Holds popups that are no scenes of their own.
  virtual engine::Object* PopupParent() const = 0;
  std::string vazeClickURL;  // of the tile that promotes another game
};
