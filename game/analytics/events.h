#pragma once
// The catalogue of analytics events: one method for each thing that a player does or sees. A screen calls the
// method at that moment; the method adds what else is to be reported from the state of the game.
//
// Names of events and parameters, misspelt ones too, are read by running reports: they never change. All
// events with their parameters stand in docs/analytics-events.md, which is made from this catalogue.
//
// The implementation has a file for each family in events/, in the order of this header.
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

#include "game/foundation/analytics_names.h"
#include "game/foundation/vocabulary.h"

namespace analytics {

// Parameters that a caller adds by name, in their order. Only texts, whole numbers and reals are reported;
// empty ones are left out.
using CustomValue = std::variant<std::monostate, std::string, int, float, bool>;
using CustomParameters = std::vector<std::pair<std::string, CustomValue>>;
using NamedTexts = std::vector<std::pair<std::string, std::string>>;
using NamedNumbers = std::vector<std::pair<std::string, int>>;

struct Money;
struct CatalogueItem;

// A slab of the recommendation popup.
struct Recommendation {
  int modeOption = 0;  // 0 special events, 1 special challenge, 2 and 3 voting, 4 mini-games, 5 other apps
  int sequence = 0;    // place in the set of events or challenges
  EventTriggerSource button = EventTriggerSource::back;
  std::string popupType;    // "FTUE" or "RECOMMENDATION"
  std::string redirection;  // "ModeSelect", "LevelSelect" or "GamePlay"
};

}  // namespace analytics

class QorvFireBaseEvents {
 public:
  using Text = std::string_view;

  static constexpr Text SINGLEPLAYER_MODE = "singleplayer";
  static constexpr Text MULTIPLAYER_MODE = "multiplayer";
  static constexpr Text SINGLEPLAYER_NAME = "style_diary";
  static constexpr Text MULTIPLAYER_NAME = "style_events";
  static constexpr Text SPECIAL_CHALLENGE = "bridal_faceoff";
  static constexpr Text AdBadgeSource = "adbadge";
  static constexpr Text FeaturedEventCarouselSource = "featured_event_carousel";

  // Names of events that several mini-games send.
  struct Events {
    static constexpr Text HOW_TO_PLAY = "how_to_play_screen";
    static constexpr Text ABONDON_LEVEL_POPUP = "display_abandon_level_popup";
    static constexpr Text DISPLAY_MINIGAME_ABONDON = "display_minigame_abandon";
    static constexpr Text DISPLAY_MINIGAME_GAMEPLAY = "display_minigame_gameplay";
    static constexpr Text TAP_SCREEN_BUTTON = "tap_screen_button";
    static constexpr Text DISPLAY_TOAST_POPUP = "display_toast_popup";
    static constexpr Text DISPLAY_TOAST_POPUP_MYD = "display_toast_popup_myd";
    static constexpr Text LEVEL_CLEARED_SCREEN = "level_cleared_screen";
    static constexpr Text LEVEL_INTERIM_SCREEN = "level_interim_screen";
    static constexpr Text DISPLAY_COMMON_POPUP = "display_common_popup";
  };
  // What they call themselves.
  struct EventLabels {
    static constexpr Text WORD_CONNECT_GAME = "word_connect";
  };

  // ---- Context: set by the screens before they report, and read by events all over the catalogue.

  // Where a screen or popup was opened from.
  static inline std::string MYD_Source = "home";
  static inline std::string MYDCreateEntrySource;
  static inline std::string SpecialEventLevelSelectSource = "home";
  static inline std::string& SpecialEventUnlockSource = SpecialEventLevelSelectSource;
  static inline std::string DisplaySpecialEventsSource = "home";
  static inline std::string DisplaySpecialChallengeSource = "home";
  static inline std::string selectMpSPSource;
  static inline GameScreen SE_RewardSource = GameScreen::none;
  static inline GameScreen MinigamePopupSource = GameScreen::ingame;
  static inline GameScreen IngameRVDSource = GameScreen::none;
  static inline GameScreen RecommendationSource = GameScreen::none;
  static inline GameScreen SECarouselSource = GameScreen::none;
  static inline GameScreen DiscountRVSource = GameScreen::ingame;
  static inline GameScreen MoreOfferSource = GameScreen::ingame;

  // What the home screen shows.
  static inline std::string SpecialRecommendation = "stylechallenge";
  static inline std::string FeaturedEvent;
  static inline std::string EndScreenPromotionType;

  // The last ad: its placement and source, the currency of the item it was for ("_coin" or "_diamond"), and
  // what started it ("searchingAdsPopup", "retry_yes", "retry_no" or nothing).
  static inline std::string AD_PLACEMENT, AD_SOURCE, AD_FOR;
  static inline std::string adsEventIngameScource;
  static inline std::string CATALOG_TYPE_PLACEMENT;
  static inline std::string SEARCHING_FOR_ADS_SOURCE;
  static inline std::string AdsStatusButtonName, RewardId, catalogButtonType;
  static inline std::string timer;
  static inline int AdTimerValue = 0;
  // A screen has just reported the missing network itself: the panel that it opens does not report it again.
  static inline bool alreadyTriggeredNoInternet = false;
  static inline bool EventforNetConnected = false;

  // How the level reached its end: "tap_to_continue", "auto_time_over",
  // "timer_over_close" or "timer_over_restyle".
  static inline std::string transitionToEndScreen = "tap_to_continue";
  static inline bool IsTimeOverForMultiplayer = false;
  // Levels abandoned in this run.
  static inline int call = 0;

  // The mini-game played last, for the ads that follow it.
  static inline std::string CachedMiniGameType;
  static inline int CachedMiniGameLevel = -1;

  // ---- Shared values

  static std::string CurrentMode();         // such as "singleplayer"
  static std::string CurrentChapterName();  // the same, but "style_diary" and "style_events"
  static std::string_view GameModeEventName(GameMode gameMode);
  static int CurrentLevel();  // 1-based
  static std::string GetLevelID();
  static std::string_view GetMYDEventName() { return "make_your_dress"; }
  static std::string_view GetModelType(int) { return "female"; }
  static bool IsVuvudorEdadeEventForAnalytics();
  // English names of the running special event and challenge, or of those at a place in their set.
  static std::string GetSpecialEventName();
  static std::string GetSpecialEventName(int index);
  static std::string GetSpecialChallengeName();
  static std::string GetSpecialChallengeName(int index);
  static std::string GetLevelTypeTag();          // "solo" or "none"
  static std::string GetSeasonalTag(int level);  // "seasonal_summer" or "none"
  static std::string GetSceneForAnalytics();

  // These add to an event that the caller sends.
  static void GetSpecialModeName(Text eventName);
  static void DivideEventParamInParts(Text eventName, Text paramNamebase, Text data);
  static void AppendMiniGameParamsForAds(Text eventName, Text placementId);

  static void CacheJustPlayedMiniGameDisplayLevelForAds(int displayLevel, Text minigameType);
  static bool IsMiniGameAdContext(Text placementId);
  // The last video was started by the question whether to try again.
  static bool IsRetriedVideo() { return adsEventIngameScource.find("retry") != std::string::npos; }

  // ---- Design mode

  static void display_ftue_popup_myd(Text source, Text action, Text buttonName = {});
  static void display_instruction_popup_myd(Text source, Text action, Text buttonName = {});
  static void myd_screen(Text currentScreen, Text skintone, Text action, Text buttonName = {});
  static void MYD_DisplayToastPopup(Text action, Text popupType, Text source);
  // The player grabs a handle of a placed piece, given by the lower-case name of its category and its number.
  static void DeleteItem(Text item_category, int item);
  static void RotateItem(Text item_category, int item);
  static void ScaleItem(Text item_category, int item);
  static void MoveItem(Text item_category, int item);
  static void undo_item_popup(Text action, Text buttonName = {});
  static void myd_Quit_Popup(Text action, Text buttonName = {});
  static void LogMydCreateSelectContent(Text source, Text state);
  static void Select_Content();
  static void MYDPattern(Text item_category, Text item_name, Text item_pattern, int count);
  // The pieces of a finished design: item numbers joined with "," under the name of their category.
  static void apply_free_assets_myd(const analytics::NamedTexts& keyValuePairs);
  static void apply_assets_myd(const analytics::NamedTexts& keyValuePairs);
  static void tap_myd_free(Text item_category, Text item_name);

  // ---- Word puzzle

  static void HowToPlayScreen(Text source, Text action, int minigameLevel, Text buttonName = {});
  static void LogAbandonLevelPopup(Text action, int minigameLevel, Text buttonName = {});
  static void LogDisplayMiniGameAbandon(Text action, int minigameLevel, Text buttonName = {});
  static void LogDisplayMiniGameGamePlay(Text action, Text status, int minigameLevel, Text buttonName = {},
                                         const analytics::CustomParameters& customParameters = {});
  static void TapScreenButton(Text buttonName, int minigameLevel,
                              const analytics::CustomParameters& customParameters = {});
  static void DisplayToastPopup(Text action, int minigameLevel, Text popupType, Text buttonName);
  static void LevelClearedScreen(int minigameLevel, Text action, Text buttonName,
                                 const analytics::CustomParameters& customParameters = {});
  static void LevelInterimScreen(Text buttonName, int minigameLevel, Text action,
                                 const analytics::CustomParameters& customParameters = {});
  static void WatchVideo(bool isAttempt, int level, Text placement, int coins, Text source);
  static void DisplayCommonPopup(Text popupType, Text action, Text buttonName,
                                 const analytics::CustomParameters& customParameters = {});

  // ---- Styling level

  static void TipLevelInfo(Text action, Text source);
  static void LevelStart(GameMode gameMode, int level);
  static void Preview();
  static void CompareScreenEvent();
  static void IncorrectItemPopupSeen(Text assetId);
  static void IncorrectItemPopupAction(bool action, Text assetID);
  static void IngameButton(MyGame::Category category);
  static void IngameButton(Text tapType);
  static void Restyle(Text assests);
  static void InitialRestyle(GameMode gameMode, Text assets);
  static void InCompleteMandatoryItem(Text selectedItem, Text unselectedItem);
  static void DisplayToastPopup(Text unselectedCanvas, bool letStyle, Text itemcategory);
  static void DisplayToastPopup_Undo(Text unselectedCanvas, Text action, Text itemcategory);
  static void LogHomeScreen(Text source);
  // The board has a score for each category of the level.
  static void DisplayStyleScore(Text action, const analytics::NamedNumbers& scoreBoard, Text buttonTap,
                                int itemCount, bool ShowTimeSpent);
  static void LogPauseScreenDisplay(GameAction action, Text buttonName);
  static void AbondenLevel(Text action, Text a_Assets);
  static void SelectCategory(Text canvasName, Text action);
  static void DisplayMentorPopup(Text action, Text source, Text txt);
  // The explanation before the system's question about tracking, and that question.
  static void LogAttPopupDisplay(Text action, Text buttonName, int sessionCount, Text source);
  static void LogAttPopupNative(Text action, Text buttonName, int sessionCount, Text source);

  // ---- Item tray and prices

  static void TapItemButton(Text buttonName, Text asset_id, Text item_category, bool isLocked, bool isHot,
                            bool isPerfect);
  static void UnlockItemFree(Text itemCategory, Text itemName);
  // coinDifference: the balance less the price.
  static void Assets(Text assetId, Text itemType, int coinDifference, bool close, bool buyCoins);
  static void InSufficentCurrency(GameAction action, GameScreen source, Text buttonName, Text itemType,
                                  Text category, Text itemName, MyGame::CurrencyType currencyType,
                                  int currencyAmount, int videocount);
  static void LogSufficientCurrency(GameAction action, GameScreen source, Text buttonName, Text itemType,
                                    Text category, Text itemName, MyGame::CurrencyType currencyType,
                                    int currencyAmount, int videocount);

  // ---- Search for an ad, missing network

  static void TriggerSearchForAdsEvents(Text action, Text type);
  static void TriggerSearchForAdsTryAgianEvents(Text action, Text type);
  // A screen finds no network and is about to open a panel; then the panel's own report.
  static void TriggerNoInternetEvents(GameScreen source, Text buttonName);
  static void TriggerNoInternetEvents(Text source, Text buttonName, Text action, Text type);

  // ---- End of a level: the submitted look and its items

  static void SubmitLook(int coinsRewarded, int diamondRewarded, float levelTotalSeconds, int coinsBonus,
                         int diamondBonus);
  static void SubmitLevel(int coinsRewarded, int diamondRewarded, float levelTotalSeconds, int coinsBonus,
                          int diamondBonus);
  static std::string GetItemsApplied();
  // Keeps the categories left at "none" for AssetSubmitLevelNone: called before the styling screen closes.
  static void PersistNoneSelectionsForAnalytics();
  static std::string BuildNoneAssetIdsForAnalytics();
  static void AssetSubmitLevelNone();
  static void AssetSubmitLevel_AI();
  static void AssetSubmitLevel_AI_Modify();
  static void AssetSubmitLevel();
  static void FreeAssetSubmit();
  static void AssetAbandonLevel(Text assets);
  static void Screen(Text screen);

  // ---- Items and extra time unlocked by video

  // After each video for a locked item, and again with isUnlockAttempt false when they are enough.
  static void AssetUnlockByVideo(int videoCount, bool isUnlockAttempt, Text itemType, Text itemName);
  static void IngameVideoUnlockItem(int totalCount, Text itemType, Text itemName, int rvCount,
                                    int interstitialCount);
  static void BuyTimeViaVideo(int videoCount, bool isUnlockAttempt);
  static void BuyTimePopup();
  static void TimeUpPopup();

  // ---- Rewards for videos

  // eventType: 0 the video was watched, 1 there was no network, 2 no ad to show.
  static void RewardsByWatchVideo(Text rewardType, int eventType, int reward, int coinsEarned,
                                  int diamondEarned, int multiplier, bool triggerAttemptEvent);
  static void DoubleCoins(Text rewardType, int eventType, int doubleCoinReward);
  static void ResetGiftByVideo(int eventType);
  static void GetVideoWatchedCount(int videoCount);
  // Reported at their milestones only.
  static void WatchRewardsAdsCount(int rewardAdsWatched);
  static void WatchCombinedAdsCount(int rewardAdsWatched, Text action);
  static void TotalCoinsEarned(Text param, int coinsRewarded);
  // Sends nothing: WatchRewardsAdsCount reports the way to a time without ads.
  static void WatchVideoForNoAds(int videoCount, Text source, bool isCompleted);

  // ---- First steps, choice of a mode, level information

  static void FTUE_Tap(Text eventName, Text source = {});
  static void FTUE_AdPermission();
  static void FTUE_ChapterName();
  static void GDPR_Popup(Text eventName, Text eventType);
  static void FTUE_Level(Text eventId, int level, Text eventName);
  static void FTUE_Level(Text eventId, int level, Text eventName, GameAction action, bool needContent);
  static void LogChapterSelect(GameAction action, Text state, Text itemName, Text source);
  // What is reported as the source of a level's start:
  // the given source when there is one, else what the game noted.
  static std::string ResolveLevelStartSource(Text source);
  static void DisplayLevelInfoPopup(Text action, Text buttonName, Text source);
  static void OnTrousseauPopup(Text action);
  static void Tutorial(int number, Text action);
  static void DisplayThemeEndText(Text theme, Text title);

  // ---- Zoom and full view

  static void LogZoomFeatureAccess(GameAction action);
  static void LogZoomFeatureAccess(GameAction action, Text source);
  static void LogFullScreenEvent(GameAction action, Text source);

  // ---- Unlocks and spending

  static void AssetsUnlockSpecific(Text assetId, Text itemName, int unlockAmount,
                                   MyGame::CurrencyType currencyType, Text itemType);
  static void BuyTime();
  static void UnlockChapter(Text chapterName, int nextLevel, Text unlockedchapter);
  static void UnlockChapterPopup(Text chapterName, GameMode gamemode);
  static void LogMultiplayerEarnedUnlock(GameAction action, Text unLockedLevelSplitup);
  static void DisplayMPLockPopup(Text action, Text buttonname);
  static void DisplayCongratulationsPopup(Text source, Text action, Text buttonname);
  static void LogMultiplayerUnlockFTUE(GameAction action, Text source);

  // ---- Screens, popups and the way between them

  static void DownloadInBackground(int level, GameMode gamemode, bool isStart);
  static void DisplayCommonPopup(Text popupType, Text action);
  static void TriggerDiskSpaceFullEvent(Text action, Text source);
  static void TriggerLoadingScreenEvent(Text source);
  static void TriggerBackPopup(Text action);
  static void TriggerAssetBundleIssue(Text action);
  static void DisplayLevelSelect();
  static void DisplayLanguage(Text action);
  static void LogLanguageChange(GameAction action, Text defaultLanguage, Text changedLanguage);
  static void LogStoragePermissionRequestAction(GameAction action);
  static void LogSettingsAccess(GameScreen source);
  static void TapMusic();
  static void LogAbandonLevelDisplay(GameAction action, GameScreen source, Text buttonName);
  static void TriggerLevelSelectBack(Text source);
  static void SelectMPSPLevelEvent(Text eventname, int level, GameAction action, Text source, Text state);
  static void LogMultiplayerLevelSelect(GameAction action, int level, Text state);

  // ---- Rating, feedback, sharing, notifications

  static void DisplayRateUs(bool action);
  static void RateUsAction(Text actionType);
  static void DisplayCustomRateUsPopup(GameAction action, int count, Text source);
  static void TapCustomRateUsPopup(GameAction action, int count, Text source, Text buttonName);
  static void FeedBack(Text source, Text action);
  // The player's own words are reported only with consent, and only their first 100 characters.
  static void FeedbackAction(Text action, int rate_the_language, int rate_the_outfit, int rate_the_graphics,
                             Text type, std::optional<Text> userReview, Text userLanguage);
  static void DisplayFeedbackThankYouPopupEvent(Text action, Text buttonname);
  static void ShareEvent(Text source);
  static void TapProfile(Text source);
  static void TapScreenButton(Text source, Text buttonName);
  static void LogInstagramAction(GameAction action, Text source);
  static void LogCustomPNS(GameAction action);
  static void PNSLocalNotification(Text type, Text header, Text message, float seconds);
  static void DisplayWhatsNewPopup(Text action, Text buttonname, Text source, Text txt);
  static void LogAttDeviceSetting(Text source, int sessionCount);

  // ---- Rewards, store, video buttons

  static void TriggerOpenEvent(Text eventName, Text action);
  static void FtueTapStore(MyGame::CurrencyType type);
  static void TapStore(MyGame::CurrencyType type);
  static void DisplayDailyReward(Text action, const std::vector<analytics::Money>& rewardType, Text source);
  static void DisplayDiamondUpdate(Text action);
  static void OpenGiftBox(Text action, Text contentName, int level, Text state);
  static void SelectGiftBox(Text contentName, Text giftType);
  static void ClaimFreeGiftBox(Text contentName, int coins, Text action);
  static void WatchRewaredVideoEndScreenGift(Text contentName, int itemcounts, Text type, bool freeGift);
  static void DisplayClaimReward(Text action, Text contentName, int diamonds);
  static void RewardMultiplier(Text rewardType, int eventType, int reward, int coinsEarned, int diamondEarned,
                               Text action, int multiplier);
  static void TapVideoButton(Text action, Text buttonName);
  static void TapVideoButton(Text action, bool isCoin, Text buttonName);
  // A template, so that a button's name is never taken for the flag.
  static void TapVideoButton(Text action, bool isCoin, std::same_as<bool> auto isSufficentTray) {
    TapVideoButtonOfTray(action, isCoin, isSufficentTray);
  }
  static void TapVideoButton(Text action, MyGame::CurrencyType type, Text buttonName);
  static void LogRewardedVideo(Text buttonName);

  // ---- Ads, revenue, days played, other apps

  static void TriggerAdsEvents(AdType adType, AdStatus adStatus, Text type);
  static void LogAdClick(AdType adType);
  // Revenue of one ad and of all so far, in dollars.
  static void AdValueEvent(Text ad_unit, float revenue, Text precision, float lifetime_revenue,
                           Text placement_id);
  // The revenue so far passes a step of count cents.
  static void LTVCohortEvents(int count, Text ad_unit, float revenue, Text precision, float lifetime_revenue,
                              Text placement_id, float banner_revenue, float interstitial_revenue,
                              float rewarded_revenue);
  static void LTVEvents(int count, Text ad_unit, float revenue, Text precision, float lifetime_revenue,
                        Text placement_id);
  // Reported at its milestones only.
  static void RetentionEvent(int dayCount);
  // At the end of a level.
  static void DisplayPromotions(Text action, Text campaign);
  static void TapPromotions(Text action, Text campaign);

  // ---- Start and result of a level, first-time flow

  static void LogLevelStart(Text source, Text levelname);
  // Reported at its milestones only.
  static void CheckForGameplayCount();
  static void DisplayEndScreenEvents(Text buttonname, Text action);
  static void DisplayResultScreen_Countdown(GameAction action, Text buttonname);
  static void LogMessageScreenAction(GameScreen screen, GameAction action, int variationIndex,
                                     int messageIndex);
  static void LogBridalParty(GameAction action, Text character, const std::vector<std::string>& companions);
  // An item counts as selected when its number is not 0.
  static void GetItemsAddedScorecardEvent(Text indicator, const analytics::NamedNumbers& itemlist);
  static void TapClearEvent(GameAction action, Text item_category, Text item_name, Text item_type,
                            Text ailookname);
  static void LogFTUEFlow(int state);
  static void LogWelcomeScreenAction(GameAction action, int coins, int diamonds);
  // Reported once for each player.
  static void TryLogFtueGamestartCurrencyRewards();
  static void LogFtueGamestartCurrencyRewards(int coins, int diamonds);
  static void DisplayFTUELevelInfo(int screen, Text action, Text buttonname);

  // ---- Catalogues: sets of items that are opened together

  static void DisplayCatalogStoreEvent(Text action, int pageno, Text buttonname);
  static void GetCatalogNotificationEvents(Text source);
  static void CatalogFTUEPopupEvents(Text eventname, Text action, Text buttonname);
  static void DisplayCatalogLockedPopup(Text action, Text buttonname);
  static void FtueLevelCatalog(bool isStart);
  static void DisplayFtueCatalogTrousseauPopup(const analytics::CatalogueItem& catalogInfo, GameAction action,
                                               Text itemType, Text buttonName);
  static void InSufficentCurrency(const analytics::CatalogueItem& catalogInfo, GameAction action,
                                  GameScreen source, Text itemType, int totalCatalogCost, int videoCount,
                                  int totalVideoCount, int discount, int actualCatalogCost);
  static void LogSufficientCurrency(const analytics::CatalogueItem& catalogInfo, GameAction action,
                                    GameScreen source, Text itemType, int totalCatalogCost, int videoCount,
                                    int totalVideoCount, int discount, int actualCatalogCost);
  static void TapVideoButtonDiamonds(bool isSufficentTray);
  // itemsDict: the short names of the catalogue's items, joined with ",", under the name of their category.
  static void CatalogUnlock(const analytics::CatalogueItem& catalogInfo, int itemActualCost, int itemCost,
                            int totalVideoCount, int rvCount, int interstitialCount, bool isAttempt,
                            Text itemCategories, Text itemType, Text itemNames, bool isSufficentTray,
                            bool byVideo, Text perfectItemNames, Text hotItemNames, Text lockedItemNames,
                            const analytics::NamedTexts& itemsDict, int discount, int actualCatalogCost);
  static void DisplayCatalogPurchaseSuccessPopup(Text eventName, Text catalogname, GameAction action,
                                                 Text buttonname, Text itemname, Text itemtype,
                                                 Text itemcategory, Text catalogtype, GameScreen source);

  // ---- Special events: their button, unlock and prizes

  static void LogDisplaySpecialEvent(Text state, Text status, Text specialEventName, Text action);
  static void LogSpecialEventLockPopup(GameAction action, Text state, Text source, Text buttonName,
                                       Text specialEventName);
  static void SpecialEventUnlock(Text source, Text itemType, Text itemCategory, Text spentType, int counts,
                                 Text currencyType, bool isOffline);
  static void LogDisplaySpecialEventReward(GameAction action, Text buttonName, int coins, int diamonds);
  static void DisplaySuperPrizePopup(GameScreen source, Text buttonName, GameAction action);

  // ---- The way into a mode: banners, level lists, lists of events

  static void LogHomeScreenDisplay(Text eventType, Text specialEventName, Text action);
  static void LogSpecialEventContentDownload(GameAction action, Text contentState, Text bundleId,
                                             Text specialEventName);
  static void LogHowToPlay(bool isFTUE, GameAction action, Text buttonName, Text specialEventName,
                           GameScreen source);
  static void LogSpecialEventLevelSelect(GameAction action, Text buttonName, float totalStar,
                                         float collectedStar, Text specialEventName);
  static void LogDisplayCongratulationPopup(Text action, Text itemType, Text itemName, Text source,
                                            Text buttonName, Text specialEventName);
  static void LogDisplayLevelSelect(GameAction action, Text buttonName, int totalStar, int collectedStar,
                                    Text specialEventName);
  // isButton: false for the device's back key.
  static void TriggerLevelSelectBackSelectSpecialevnt(Text source, bool isButton);
  static void DisplaySpecialEventSelectScreen(const std::vector<std::string>& list, Text status, Text action,
                                              Text buttonName = {});
  static void TapSpecialEventSelectScreen(int index, Text status);
  static void DisplayInstaFollowPopup(Text source, Text placement = {});
  static void TapPlayMoreSpecialEvent();
  static void DisplayFTUESpecialEventSelectScreen(Text source);
  static void DownloadSEBundleEvent(Text action, Text buttonname, Text status);

  // ---- Special challenges

  static void DisplaySpecialChallengeSelectScreen(const std::vector<std::string>& list, Text status,
                                                  Text action, Text buttonname = {});
  static void TriggerLevelSelectBackSelectSpecialChallenge(Text source, bool isButton);
  static void LogSpecialChallengeContentDownload(GameAction action, Text contentState, Text bundleId,
                                                 Text challengeName);
  static void LogSpecialChallengeLevelSelect(GameAction action, Text buttonName, int levelWon,
                                             int levelPlayed, float totalStar, float collectedStar,
                                             Text challengeName);
  static void LogHowToPlay_MPC(bool isFTUE, GameAction action, Text buttonName, Text challengeName,
                               Text source = {});
  static void LogDisplayFaceOffBonusReward(GameAction action, Text buttonName, int coins, int diamonds,
                                           Text prizeName);
  static void FaceOffScreen(Text action, Text buttonName);
  // A score of -1 is left out.
  static void MPCCompareScreen(Text action, Text screen, Text user, int score, Text source, Text buttonName,
                               int playerScore, int botScore);
  static void TapFashionFaceOffSelectScreen(int index, Text status);
  static void TapFashionFaceOffSelectContent(int index, Text status,
                                             const std::vector<analytics::Recommendation>& data);
  static void LogZoomFeatureAccessInCompareScreen(GameAction action, Text buttonname, Text source);

  // ---- Styling screen: side panel, help, closet, levels against the clock

  static void OpenSettings(Text source, Text action);
  static void TriggerTapArrowGameplay(GameScreen source, GameAction action);
  static void DisplayFTUECanvasShiftPopup(GameScreen source, Text buttonName, GameAction action);
  static void DisplayCanvasShiftPopup(GameScreen source, Text buttonName, GameAction action);
  static void ClearButtonStatus(Text item_category, Text item_name, Text item_type, bool dynamic_status);
  static void DisplayMutlipleAccJewToastPopup(Text action, Text buttonname, Text popup);
  static void DisplayToastMessageCompanion(Text action);
  static void DisplayToastMessageFilter(Text action);
  static void TapClosetItem(Text action, Text itemCategory, Text itemType, Text itemName);
  static void DisplayFTUEAssetsCongratsPopup(Text action);
  static void TapViewLook(Text button_name);
  static void LogFreeRelevantUnlockItem(Text type, Text item_name, bool isAttempt);
  static void DisplayToastRudeDiza(Text action, Text source);
  static void Display_Times_up_popup(Text buttonName = {});
  static void WatchVideoRudeDiza(bool isAttempt, Text placement);

  // ---- Accessories, jewellery and face paint of the submitted look

  static void ApplyAssetsAccessories();
  static void ApplyCatalogAssetsAccessories();
  static void ApplyAssetsRudedizaface();
  static void ApplyAssetsAccessoriesModify();
  static void ApplyAssetsAccessories_AI();
  static void ApplyAssetsJewelleries();
  static void ApplyCatalogAssetsJewelleries();
  static void ApplyAssetsJewelleriesModify();
  static void ApplyAssetsJewelleries_AI();

  // ---- The catalogue's screen and download

  static void DisplayCatalogBuyOption(Text eventName, Text catalogname, GameAction action, Text buttonname,
                                      Text itemname, Text itemtype, Text itemcategory, GameScreen source);
  static void TapBackButtonCatalog();
  static void DisplayMoreCatalog(Text source, Text action);
  static void DisplayCatalogAssetDownloadPopup(Text action, Text button_name, Text status);
  static void DisplayCatalogNoInternetDownloadPopup(Text action, Text buttonname);

  // ---- Start of the game, consent, sign-in, other apps

  // Called for every loaded scene: reports the network's return,
  // and leaves the mode when the game starts anew.
  static void TriggerInternetConnected(Text scene);
  static void Display_No_Internet_Start(Text source, Text action, int status, Text buttonName);
  static void GoogleCMPNativePopup(bool newUser);
  static void GoogleCMPPleaseWaitPopup(Text action);
  static void LogNativePNS(GameAction action);
  static void SignInPopupEvent(Text action, Text buttonname, Text usertype);
  static void ProgressFoundEvent(Text action, Text buttonname, int levelsplayed, Text source);
  static void ProgressRestoredEvent(Text action, Text buttonname, Text restoretype, Text source);
  static void SignInEvent(Text status);
  static void DisplayMoreGames(GameAction action, Text buttonName, const std::vector<std::string>& campaign,
                               Text source);
  static void DisplayPromotions(Text action, Text campaign, Text source);
  static void TapPromotions(GameAction action, Text campaign, Text source);

  // ---- Mini-games and their rewards

  static void LogDisplayMiniGame(GameAction action, Text minigame, Text buttonName = {});
  static void LogDisplayMiniGameGamePlay(GameAction action, Text minigame, MiniGameStatus status,
                                         Text buttonName = {}, Text scenario = {});
  static void LogDisplayMiniGameAbandon(GameAction action, Text minigame, MiniGameStatus status,
                                        Text buttonName = {});
  static void LogDisplayMiniGameReward(GameAction action, Text minigame, MiniGameStatus status,
                                       MyGame::CurrencyType currencyType, int amount, Text buttonName = {});
  static void LogUnlockItemMiniGame(Text itemName, Text placement, bool isAttempt, int coins, int diamonds);
  static void LogFreeRewardList(GameAction action, Text minigame, Text buttonName = {});
  static void LogFTUEFreeRewardList(GameAction action, Text minigame);
  static void LogMiniGameRewardButton(Text action, GameScreen source, Text buttonname);
  static void LogMiniGameUpsellPopup(Text action, Text buttonname);
  static void LogNewFeaturePopup(Text action, Text buttonname);
  static void DiplayToastPopupForRedeem(GameAction action, Text scenario, Text minigame);
  // The item tray that the player is looking at, or "none".
  static std::string GetCurrentTray();
  static GameScreen GetTrayMinigamePopupSource();
  static std::string_view GetPlayAndEarnToggleState();  // "on" or "off"

  // ---- Spot the difference

  static void LogStdLevelContentDownload(GameAction action, Text minigame, Text bundleId, int levelNumber,
                                         bool isLocalBundle, bool isBackGround, Text reason);
  static void LogStdLevelContentDownloadRetry(GameAction action, Text minigame, Text bundleId,
                                              int levelNumber, bool isLocalBundle, bool isBackGround);
  static void HowToPlayScreen_STD(Text source, Text action, int level, Text buttonName);
  static void TapScreenButton_STD(Text buttonName, int hintUsed, int level);
  // rewards: for each difference found; none for a level without.
  static void LevelCompleteScreen_STD(bool isWon, Text buttonName, int totalDifferences, int differencesFound,
                                      int livesLeft, int correctSpot, int wrongSpot, int totalHintUsed,
                                      const analytics::Money& rewards, Text action, int level, int multiply);
  static void WatchVideo_STD(bool isAttempt, int level, Text placement, Text itemName, int differenceFound,
                             const analytics::Money& rewards);
  static void LogDisplayMiniGameGamePlay_STD(Text action, Text status, Text livesRestored, int level,
                                             Text buttonName);
  static void LogAbandonLevelDisplay_STD(Text action, int level, Text buttonName);
  static void LogDisplayMiniGameAbandon_STD(Text action, int level, Text buttonName);
  static void SpotDiffCount(int count);
  static void DisplaySTDToastPopup(Text action, int minigameLevel, Text popupType, Text buttonName);
  static void TapSTDScreenButton(Text buttonName, int minigameLevel,
                                 const analytics::CustomParameters& customParameters = {});

  // ---- Play and earn, ad breaks, surprise rewards

  static void TriggerAdStartingSoon(MyGame::CurrencyType rewardType, int amount, GameAction action);
  static void CurrencyEarned(Text param, MyGame::CurrencyType type, int reward);
  static void SurpriseRewardPopup(Text action, Text buttonname, Text source);
  static void SurpriseRewardBonusRewardVideo(Text placement, Text source, bool isAttempt);
  static void PlayAndEarnBadge(Text action, Text state);
  static std::string_view GetPlayAndEarnBadgeFlip() { return "free_rewards"; }
  static void PlayAndEarnPopup(Text source, Text action, Text buttonname);
  // How often the popup has opened by itself; kept in the settings.
  static int PlayAndEarnPopupCount();
  static void SetPlayAndEarnPopupCount(int count);

  // ---- Result screen, reward streak, exchange of currencies

  // Scores are 0 to 100; a level without an opponent has a botscore of 0.
  static void LogChapterEndscreenEvents(Text eventname, Text action, Text buttonname, int score, int botscore,
                                        int countcoins, int countdiamonds, int bonuscoins, int bonusdiamonds);
  static void WinnerBountyInfoPopup(Text action, Text buttonName);
  static void LogRewardStreakPopup(GameAction action, Text itemName, int coins, int diamonds,
                                   Text buttonname);
  static void LogUnlockItemStore(Text source, GameItemCategory category, Text itemName, int count,
                                 bool isAttempt, int coins, int diamonds,
                                 const analytics::NamedTexts& additionalData = {});
  static void DisplayToastMessageSwapCurrency(GameAction action, int coins);
  static void SwapCoinsUnlockItem(GameAction action, int rewardAmount, int coins, Text source,
                                  Text coinsSpent, MyGame::CurrencyType currency);
  static std::string GetSpecialGiftSource();

  // ---- Home screen: featured events and recommendations

  static void TriggerHomeScreen();
  static void TriggerFeaturedEventCarouselEvent(GameAction action, int index);
  // position: 1-based place on the screen.
  static void LogSelectContent(Text state, Text itemName, Text source, int position, Text action);
  // buttonPos: 1-based slab of the tapped button, 0 for the close button.
  static void TriggerModeUpsellPopup(GameAction action, const std::vector<analytics::Recommendation>& data,
                                     int buttonPos, Text buttonName);
  static void EventInfoPopup(Text source, Text action, Text buttonname);
  static void LogMiniGameStartLevel(Text minigameName, int level);
  static std::string ChapterEventName(GameMode gameMode);
  // mode: the home screen's name of a mode, such as "SpecialEvents".
  static std::string MapSpecialRecommendationAnalytics(Text mode, SE_EVENT_TYPE seEventType);
  static std::string MapFeaturedEventAnalytics(bool isVuvudorEdadeEvent, SE_EVENT_TYPE seEventType,
                                               Text mode);
  static std::string_view GetWhatsNewTextType(bool isMiniGame) {
    return isMiniGame ? "the_piscean_wedding" : "womens_day_special";
  }

  // ---- Styling screen: price reduction by video, companions, filters, music, mentor, ready-made looks

  static void LogSufficientCurrencyRVDDisplay(GameAction action, GameScreen source, Text currencyType,
                                              Text eventTitle, Text eventCategory, Text itemType,
                                              Text itemName, Text buttonName);
  static void LogInSufficientCurrencyRVDDisplay(GameAction action, GameScreen source, Text currencyType,
                                                Text eventTitle, Text eventCategory, Text itemType,
                                                Text itemName, Text buttonName);
  static void TriggerIngameGetButton(Text item_type, Text item_category, Text item_name);
  static void LogCompanionSelectionScreen(Text action, Text button_name, Text source, Text companion);
  static void LogfiltersSelectionScreen(Text action, Text button_name, Text source);
  static void LogMusicSelectionScreen(Text action, Text button_name, Text source, Text companion);
  static void Log_ftue_mentor_style_score(Text action, Text button_name, Text source);
  static void Log_mentor_progress_bar(int score, Text currentExpresssion, Text source);
  static void LogUnlockItemForAILooks(Text item_name, int diamondcount);
  static void AIStylistBuyTray(Text itemname, Text action, Text button_name);
  static void AIStylistGetButton(Text itemname);
  static void AIStylistLooksVideo(Text itemname, Text source, Text buttoname);
  static void AIStylistLooksTray(Text itemname, Text action, Text source);
  static void DisplayFTUEAI(Text action, Text button_name, Text itemname);
  static void DisplayToastPopupAI(Text action, Text toast_message, Text itemname);
  static void DownloadBFOBundleEvent(GameAction action, Text status, Text buttonname);
  // "accessory_12" with a length of 3 is "acc_12".
  static std::string ShortItemName(Text itemName, int length);
  static std::vector<std::string> GetShortItemNames(const std::vector<std::string>& itemNames);

 private:
  static void TapVideoButtonOfTray(Text action, bool isCoin, bool isSufficentTray);
};
