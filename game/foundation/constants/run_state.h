#pragma once
// Small facts that one screen leaves for another. They live for one run and have no behaviour of their own.
#include <string>

#include "engine/time/date_time.h"
#include "game/foundation/vocabulary.h"

struct RunState {
  // --- The level and its model ---
  static inline std::string CurrentModelName = "brd_c";
  static inline int CurrentSkintone = 4;
  static inline int CurrentInnerWear = 4;
  static inline int CurrentGroom = 4;  // -1: none
  static inline std::string outfitID;
  static inline engine::DateTime levelStartTime;
  static inline bool isGamePaused = false;
  static inline bool showTimeUpLoseScreen = false;
  static inline int purchasedTime = 0;  // extra seconds bought in the running level; only noted
  static inline int LevelsPlayedPerSession = 0;
  // Which panel last asked for a video: 1 when the currency is short, 2 when it is there, else the tray.
  static inline int InGameVideoFrom = 0;
  static inline bool goAloneCompanion = false;  // the player chose no companion, no music
  static inline bool goWithoutMusic = false;
  static inline bool IsCompanionGameplay = false;
  static inline bool IsFilterModeGameplay = false;
  static inline bool hasUsedAILook = false;
  static inline bool isAiLevel = false;
  static inline bool aiLookSelected = false;

  // --- Where the player comes from and goes to ---
  static inline bool clickedOnStyleEvent = false;
  static inline bool clickedOnStyleDiary = false;
  static inline bool clickedOnSpecialEvent = false;
  static inline bool clickedOnSpecialChallenge = false;
  static inline bool openProfile = false;
  static inline int FromMainMenu = 0;  // 1: the home screen's back key opened the intro
  static inline int nextLevelToStart = 0;
  static inline int MultiplayerLevelIdToUnlock = 0;
  static inline bool DontTriggerEvent = false;
  static inline std::string LEVELSTARTSOURCE;
  static inline bool isLoading = false;  // a scene load is on its way
  static inline bool isStoreLoaded = false;
  static inline int lastPlayedMusicIndex = 0;

  // --- First-time flow ---
  static inline bool canShowFtueStartLevel1_sp = false;
  static inline bool canShowFtueStartLevel1_mp = false;
  static inline bool canShowFtueEndLevel1_sp = false;
  static inline bool canShowFtueEndLevel1_mp = false;
  static inline bool isFirstLevelFtue = false;
  static inline bool FTUESpecialChallenge = false;
  static inline bool tutorialVisible = false;  // something covers the screen; only noted

  // --- Mini-games ---
  static inline bool isMiniGame = false;
  static inline bool isMiniGamePlayScreen = false;
  static inline int MiniGamePopUpShown = 0;
  static inline MyGame::CurrentMiniGame currentMiniGame = MyGame::CurrentMiniGame::None;
  static inline bool OpenMiniGame = false;
  static inline bool OpenMiniGameFromEndBanner = false;
  static inline bool OpenMiniGameFromHomeBanner = false;
  static inline bool accessedMiniGameFromStore = false;

  // --- Advertisements and consent ---
  static inline bool isFromMiniGameForInterstitial = false;
  static inline bool isInterstitialRequested = false;
  static inline bool isInterstitialLoaded = false;
  static inline bool CMPPopupIsShowing = false;

  // --- Popups that were shown in this run ---
  static inline bool AppRatorShown = false;
  static inline bool PNSPopupShown = false;
  static inline bool RateUsShownInSession = false;
  static inline bool SignInPopupShown = false;
  static inline bool ShowInstaPopup = true;
  static inline bool isShowingLocationPermission = false;
  static inline bool askStoragePermission = false;

  // --- Catalogues ---
  static inline bool CatalogThumbClicked = false;
  static inline bool isCatalogStoreTapped = false;
  static inline bool sourceIsMoreCatalogs = false;
  static inline bool enteredCatalogThroughButton = true;

  // --- Home screen ---
  static inline bool isNewVersion = false;
  static inline bool HasPlayerUpdatedVersion = false;
  static inline bool AppHasBeenMinimized = false;
  static inline int ChapterSelectVisitCount = 0;  // arrivals at the home screen
  static inline bool fromHomeScreenButton = false;

  // --- Rewards on the screen ---
  static inline bool canShowCoinRewardAnim = false;
  static inline bool canShowDiamondRewardAnim = false;
  static inline int MilestoneRewardCount = 0;
  static inline int RewardDoubleSequenceCount = 0;
  static inline int currentBonusMultiplierHeaderIndex = 0;
  static inline int currentBonusMultiplierDescriptionIndex = 0;
  static inline int VideoVaZeCount = 0;

  // --- Sources for the reports ---
  static inline std::string storeAccessed = "MainMenu";
  static inline std::string BotLookAccessed = "sd_end";
  static inline std::string SettingSource;
  static inline std::string FeedbackSource;
  static inline std::string VideoSource;  // tray that showed the last locked item
  static inline std::string StoreWatchVideoItemName;
  static inline std::string Firebase_Event_No_Internet_Source;
  static inline std::string Firebase_Event_OpenEventSource;
  static inline std::string FirebaseItemName;  // category of that item
  static inline std::string FirebaseUserID;    // id of the installation

  // Sets the four clickedOn... marks at once.
  static void ResetAllClickedOnValue(bool value) {
    clickedOnStyleEvent = clickedOnStyleDiary = clickedOnSpecialEvent = clickedOnSpecialChallenge = value;
  }
};
