#pragma once
// The part of the hub's settings that survives restarts: each name stands for one field of the player's saved
// records. Changing one changes memory only; whoever changed it saves.
#include <string>

#include "game/foundation/vocabulary.h"

struct SavedProperties {
  // --- Breaks for advertisements, in seconds ---
  static inline int InterstitialTimer = 120;
  static inline int InterstitialTimerAfterRewardedVideo = 150;
  static inline int Pause_Interstitial_Timer = 120;
  static inline int RudeDizaRestyleTimer = 0;
  static inline int RecInterstitialTimer = 0;
  static inline int IngameInterstitial = 1;
  static inline int IngameInterstitialMP = 1;
  static inline int RewardedInterstitial = 1;
  static inline int AdComingSoonTimer = 3;

  // --- What is open, and what opens the rest ---
  static inline int DefaultLevelsUnlocked = 1;
  static inline int Default_MP_LevelsUnlocked = 1;
  static inline int MultiplayerUnlockCost = 10000;
  static inline int MultiplayerUnlockViaLevel = 35;
  static inline int VotingUnlock = 500;
  static inline int WinnerUnlock = 500;
  static inline int WinnerUnlockViaMultiplayer = 1;
  static inline int SinglePlayeUnlockCost = 0;
  static inline int SinglePlayeUnlockViaLevel = 0;
  static inline int ShowUnlockPopup = 0;
  static inline int PopupSessionCount = 5;
  static inline int GracePlay = 0;

  // --- Rewards ---
  static inline int LevelBonus = 0;
  static inline int BonusIncrement = 50;
  static inline int BonusMultiplier = 1;
  static inline std::string RewardCoinMultiplierList = "1.0,1.0,1.0";
  static inline std::string RewardDiamondPerScore = "0,0,0,0,0,0,0,1,1,1";
  static inline std::string RewardDoubleSequence = "2,2,3,2,2,3,2";
  static inline std::string RewardBoxCoinList = "100,150,200,250,300";
  static inline int DiamondRange = 3000;
  static inline std::string ClaimTagColorCode = "e75480";
  static inline float RewardIntervalTime = 0.117f;  // hours
  static inline int BridalPerksVideoCount = 2;
  static inline float BridalPerksCoinsIntervalTime = 14400;     // seconds
  static inline float BridalPerksDiamondsIntervalTime = 21600;  // seconds
  static inline std::string BridalPerksCoinsRandomValues = "1000,1000,1000";
  static inline std::string BridalPerksDiamondsRandomValues = "2,2,2";
  static inline int ShowWinRewards = 1;
  static inline int InGameCoin = 18000, InGameDiamond = 12;
  static inline int InGameCoin_Base = 18000, InGameDiamond_Base = 12;

  // --- Timed versus levels, in seconds ---
  static inline int UseTimer_MP = 0;
  static inline int MultiplayerTimer = 150;
  static inline int AdditionalMultiplayerTimeCost = 50;  // coins
  static inline int AdditionalMultiplayerSeconds = 60;
  static inline int ResponseTimeForMultiplayer = 20;
  static inline int TotalCountDownTime_MP = 3;
  static inline int IdleFocusTime = 60;

  // --- Trays and screens ---
  static inline int HandleOutfitUnlockByViedo = 1;
  static inline int ShowWatchVideoSD = 1, ShowWatchVideoMP = 1;
  static inline int WatchVideoButtonPos = 1;
  static inline int SufficentTrayTextWVideoType = 1, SufficentTrayTextWOVideoType = 1;
  static inline int EndScreenMPUnlockType = 1, EndScreenMPUnlockToggle = 1;
  static inline int EndScreenShowScore = 1, PreviewScreenShowScore = 1, PreviewScreenToggleScorecard = 1;
  static inline int ShowScoreInScoreCard = 0;
  static inline int PreviewGreyButtonActive = 1;
  static inline int SortHAndP = 0;
  static inline int FastTrackToggle = 1;
  static inline int OwnTagOn = 1, FreeTagOn = 1;
  static inline std::string MandatoryItems = "swim,dress,top,bottom,shoes,jumpsuit,myddress";
  static inline std::string MandatoryItemsForMakeup = "eyes,lips,hair";
  static inline std::string MandatoryItemsForRudeDiza = "dress,accessory,rudedizaface";
  static inline std::string NewCanvases = "filters";
  static inline bool ToggleCanvasPanelShift = false;
  static inline bool ToastGetItemByVideo = false;
  static inline int FeedbackLevel = 5, MPCongratsLevelBuffer = 2;
  static inline int WinningScore = 8, AppreciationScore = 9, MotivationalScore = 6;

  // --- App ---
  static inline int RemoteConfigCacheSeconds = 180;
  static inline float LatestVersion = 3, INSTALLED_VERSION = 3, CURRENT_VERSION = 3;
  static inline float DOWNLOAD_TIMEOUT = 30;
  static inline int APP_RATER_LEVEL = 2, AppRaterAdditionalLevel = 3;
  static inline std::string EndScreenAlsoPlay;
  static inline bool IsOldMPUser = false;

  // --- The player ---
  static inline MyGame::FTUEStates FTUE = MyGame::FTUEStates::FTUE2Start;
  static inline bool IsFirstRun = true;
  static inline int CoinBalance = 6000, DiamondBalance = 4;
  static inline int LevelsPlayed = 0, MultiPlayerLevelsPlayed = 0, OfflineLevelPlayedCount = 0;
  static inline int OverallTotalPlayedSClevels = 0;
  static inline int SkipLevelCounterWC = 0, SkipLevelCounterSTD = 0;
  static inline int LastCompletedWordConnectLevel = 0;
  static inline int TriggeredUnlockSpecialEvent = 0;
  static inline int RateUs_CountDay_1 = 0, RateUs_CountDay_2 = 0, RateUs_CountDay_3 = 0;
  static inline bool RateUs_PopupShownDay_1 = false, RateUs_PopupShownDay_2 = false,
                     RateUs_PopupShownDay_3 = false;
  static inline bool RateUsDone = false;
  static inline int RateUsPopupCount = 0;
};
