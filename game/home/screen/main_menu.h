#pragma once
// The home screen. One class, by topic:
//   main_menu.cpp  how it comes and goes, and its back key       arrivals.cpp  what opens at which visit
//   page.cpp       the page with its sections                    modes.cpp     the way into each mode
//   unlocks.cpp    which modes are open                          side_screens.cpp  settings, store, links
//   welcome.cpp    the first coins, saved progress, sign-in      consent.cpp   consent to advertisements
//   queue.cpp      one popup after another
//
// Other screens know by `instance` that they stand over it. A screen that closes over it without loading it
// anew calls ComeBack.
#include <deque>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/object.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/vocabulary.h"
#include "game/persistence/payout.h"

namespace engine {
class FadeGroup;
class Label;
class ScrollView;
}  // namespace engine
class CurrencyTransactionAnimTqx;
namespace Qorv::CMP {
enum class ConsentResult;
}
namespace Qorv::SpecialChallenge {
class SpecialChallengeLoadingPopup;
}
namespace TimedModes {
class ModeHandler;
}

class MainMenuScript : public HomeScreen {
 public:
  COMPONENT_TYPE(MainMenuScript)
  static inline engine::Ref<MainMenuScript> instance;

  // --- Set by the scene ---
  engine::Ref<engine::Object> mainMenuPanel;            // the page with its header and dock
  engine::Ref<engine::ScrollView> homeScroll;           // its content takes the sections
  engine::Ref<engine::Object> legacyHomeBannersHolder;  // plain banners, for a page that cannot be built
  engine::Ref<engine::Object> m_WelcomeScreen;
  engine::Ref<engine::Label> welcomeRewardCoins, welcomeRewardDiamonds;
  engine::Ref<CurrencyTransactionAnimTqx> m_CoinAnimation, m_DiamondAnimation;
  engine::Ref<engine::FadeGroup> cover;  // hides the page from a new player until the welcome
  engine::Ref<engine::Object> updatePanel;
  engine::Ref<engine::Object> specialEventLoadingScreen;
  engine::Ref<Qorv::SpecialChallenge::SpecialChallengeLoadingPopup> specialChallengeLoading;
  engine::Ref<engine::Object> cmpLoadingScreen, cmpLoadingCloseButton;
  engine::Ref<engine::Object> checkingForProgressObject;
  std::vector<engine::Ref<engine::Object>> halloweenDecorGOs;
  engine::Ref<engine::Object> catalogBlip;
  engine::Ref<engine::Object> mentorLine;

  // --- Arrivals ---
  // Whatever opens by itself goes through here: it is shown in its turn, when nothing lies over the page.
  void WhenFree(std::function<void()> show);
  bool IsCovered() const override;
  void IncrementHomePageCount() override;
  void OnReturnedToHome() override;
  void ShowPromotionPopupExplicitly() override;
  void ShowWhatsNewPopupMiniGame();
  void OpenDailyRewards();
  void OnClickDailyRewards();
  // Opens the daily reward, or says when the next one comes.
  void AskForDailyReward();
  void onUpdateButtonClick();
  void CloseUpdatePanel();
  // For scenes to bind; the page itself has no control for them.
  void CheckEventsForRecommendationPopup();
  void CheckForWhatsNewAfterPromotionPopup();
  void CheckIfAppHasBeenMinimized();
  void EnableHalloweenDecor() { ShowDecor(true); }
  void DisableHalloweenDecor() { ShowDecor(false); }

  // --- Modes ---
  void onClickStyleDiary(const std::string& source = {});
  void onClickOnlineEvents(const std::string& source = {});
  void onClickWin();
  void onClickSpecialEvent();
  void OpenSpecialChallenge();
  void EnterFashionMode(SE_EVENT_TYPE type);
  void OpenVuvudorEdade() { EnterFashionMode(SE_EVENT_TYPE::VuvudorEdade); }
  void OpenZozivudUruzid() { EnterFashionMode(SE_EVENT_TYPE::ZozivudUruzid); }
  void OpenMakeYourDress();
  void OpenGame();
  void specialEventAssetInitilizeComplete() override;
  void SpecialChallengeAssetInitilizeComplete() override;
  bool canOpenSpecialChallenge = false;  // the player waits for that

  // --- Side screens ---
  void ShowCatalog();
  // Tells a player who had the game before what this version has brought.
  void ShowFreshArrivalPopup();
  void openProfile();
  void onClickSettingBtn();
  void openStore();
  void openFeedBack();
  void openPrivacy();
  void onMoreGamesClick();
  void onRateUsClick();
  void showAchievements();
  // A line of the mentor, for a moment.
  void Say(const std::string& text);

  // --- Unlock rules ---
  void checkForUnlock() override;

  // --- Welcome, saved progress, sign-in ---
  // Shows the first coins and diamonds, to whoever has not had them.
  void OpenWelcomeScreen();
  void OnClickLetsBegin();
  void CheckForSignIn(bool fromWelcome);
  void ShowProgressCheck(bool isShown) override { checkingForProgressObject->SetActive(isShown); }

  // --- Consent to advertisements ---
  void CMPATTFunction();
  void CMPFunction() override;
  void CloseCMPLoadingScreen();

  void SetActiveMainmenuPanel(bool active) override { mainMenuPanel->SetActive(active); }
  bool IsUpdatePanelActive() const override;
  void ShowLevelLoading(bool isShown) override;
  bool IsShowingWelcomeScreen() const { return m_WelcomeScreen->IsActive(); }
  void OnBackButtonHandler();

  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  engine::Routine DeferredStart();
  void ReportArrival();

  bool InitHomeScreenMashup();
  void RestoreLegacyHomeBanners();

  void CheckUpdateAlert();
  void CheckForWhatsNew();
  void ShowDecor(bool isShown);
  // From the tap on a featured tile until its level is there.
  bool IsEnteringLevel() const;
  void AnswerBackKey();
  void StopWaitingForEvents();
  void StopWaitingForConsent();

  void UnlockWhatIsFree();
  void ShowVersusDistance();
  void ShowCatalogueBlip();
  void OfferVersusUnlock();
  void WaitForEvents(std::function<void()> open);
  void TellNoSet(const TimedModes::ModeHandler& mode);

  void FirstArrival();
  engine::Routine Uncover();
  void CheckForSavedProgress();
  void StartWelcomeScreen();
  void CoinAnimationDone();

  void CMPFunctionUpdateScenario();
  void RequestConsent(const char* userType, std::function<void()> onAnswer = {});
  void ConsentAnswered(Qorv::CMP::ConsentResult result, const char* userType);
  void StartAds();

  std::deque<std::function<void()>> waiting_;
  bool isNoticeDue_ = false;
  Payout startGrant_;
  int checkEventsCount = 0;
  bool hasDailyRewards_ = false, checkDailyRewardCalled_ = false;
  std::function<void()> openEvents_;  // as soon as their data is there
  bool isCMPRequested_ = false, isCMPInitilized_ = false;
};

// Whether the player has still to receive the first coins and diamonds:
// the one rule behind the welcome screen.
bool IsStartGrantOpen();
// Settles the game's own privacy notice with the advertisements, when there is a network.
void PrivacyPopupShown();
