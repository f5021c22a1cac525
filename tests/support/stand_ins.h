/*
 * Implements two screen interfaces without opening a scene, so that a test can call code that
 * talks to a screen and then look at what reached it. The home screen strings its calls together
 * as words, the styling screen keeps one number, and the remaining requests do nothing. Questions
 * get fixed answers, false or an empty list.
 */
#pragma once
// Screens that only note what the lower floors ask of them.
#include <string>
#include <vector>

#include "game/foundation/scenes/screens.h"

class HomeStandIn final : public HomeScreen {
 public:
  void SetActiveMainmenuPanel(bool active) override { asked += active ? "show " : "hide "; }
  void checkForUnlock() override { asked += "locks "; }
  bool IsCovered() const override { return false; }
  bool IsUpdatePanelActive() const override { return false; }
  void ShowLevelLoading(bool) override {}
  void specialEventAssetInitilizeComplete() override {}
  void SpecialChallengeAssetInitilizeComplete() override {}
  void IncrementHomePageCount() override { asked += "arrival "; }
  void OnReturnedToHome() override {}
  void ShowPromotionPopupExplicitly() override { asked += "popup "; }
  void CMPFunction() override { asked += "consent "; }
  void ShowProgressCheck(bool isShown) override { isChecking = isShown; }

  // Grows in the order of the calls, each word ending in a space: hiding the panel and then
  // checking the locks gives "hide locks ". Nothing here empties it, so a test that wants only
  // later calls has to clear it.
  std::string asked;
  // Holds only the latest call's value.
  bool isChecking = false;
};

class StylingStandIn final : public StylingScreen {
 public:
  void DisableGameplayArea() override {}
  void DismissNPCPopUp() override {}
  void SetCanvasPanelPos() override {}
  void AskToLeaveLevel(std::function<void()>) override {}
  void UpdatePauseUI() override {}
  void OnBackButtonHandler(bool) override {}
  bool IsPreviewShown() const override { return false; }
  void SendToClient() override {}
  void RefreshThumbnails() override {}
  void ShowVideoCount(int videos) override { videosShown = videos; }
  void RefreshLockedItem() override {}
  void CloseLockedItem() override {}
  void ClearButtonAction(std::string) override {}
  void HandleClearButtonAfterDelete() override {}
  void HideSideCanvas() override {}
  void OpenAiCanvas(bool) override {}
  void Load2DCharacter(std::span<const Qorv::AIStylist::AIStylist2DLookItem>) override {}
  void OnAiLookUsed() override {}
  bool IsDressing() const override { return false; }
  bool CanUseTimerForMP() const override { return false; }
  void StartOnlineTimer() override {}
  void HidePurchaseCoinPopup() override {}
  std::vector<std::string> GetMustHave() const override { return {}; }
  std::vector<std::string> GetRecommended() const override { return {}; }
  std::vector<std::string> GetRelevant() const override { return {}; }

  // The last count shown, not a sum; 0 also means that none was shown yet.
  int videosShown = 0;
};
