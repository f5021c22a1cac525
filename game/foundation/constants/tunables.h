#pragma once
// Settings of the game that live for one run: each starts at the value given here and is replaced once, when
// the remote configuration arrives (see remote_intake.cpp for the keys). Switches held as numbers are on
// at 1.
#include <array>
#include <string>
#include <vector>

struct Tunables {
  // --- Breaks for advertisements, in seconds ---
  static inline int InterstitialTimerEndScreen = 60;  // between two on the end screen
  static inline int IngamePostRVIntTimer = 90;        // quiet after a rewarded video in a level
  static inline int EndScreenPostRVIntTimer = 90;     // the same on the end screen
  static inline int MiniGamePostRVIntTimer = 30;      // the same in mini-games
  static inline int MinigameInterstitialTimer = 15;
  static inline int InterstitialTimer_ftue = 90;  // during the first-time flow
  static inline int WordConnectInterstitialTimer = 60;
  static inline int WordConnectPostRVIntTimer = 60;
  static inline int WordConnectSkipLevelIntTimer = 0;
  static inline int STDInterstitialTimer = 60;  // spot the difference
  static inline int STDPostRVIntTimer = 60;
  static inline int STDSkipLevelIntTimer = 0;
  static inline int PlayAndEarnVariant = 1;
  static inline int PlayAndEarnPopupTimer = 100;
  static inline bool EnableRVDAdsPriority = true;

  // --- What videos are worth ---
  static inline int RewardedVideoCountCap = 10;  // most videos that a price is worth
  static inline int OneVideoEquivalentCoin = 1000;
  static inline int OneVideoEquivalentDiamond = 1;
  static inline int OneDiamondEquivalentCoin = 1000;
  static inline int NoAdsVideoCount = 400;       // that make the player a patron
  static inline int TimePurchaseVideoCount = 1;  // to buy extra time in a timed level
  static inline int ShowWatchVideoInStore = 1;
  static inline int ShowWatchVideoTimeup = 1;
  static inline int StoreWatchVideoRewardCoin = 1000;
  static inline int StoreWatchVideoRewardDiamond = 1;
  static inline int BridalPerksOn = 0;   // timed gifts in the store
  static inline int VideoVAZELevel = 5;  // level from which the promotion video may show
  static inline int SHOW_VIDEO_VAZE = 0;

  // --- Styling screen and item tray ---
  static inline bool CanvasShiftButton = true;
  static inline bool CanvasPanelShift =
      true;  // wanted side of the canvas panel, see ApplyCanvasPanelShiftFromRemote
  static inline int ShuffleHotPerfect = 0;
  static inline std::string TumbnailTagOrder = "P,P,H,H";  // perfect and hot thumbnails in their order
  static inline int ToggleIngameGetButton = 1;
  static inline int InsufficientTextOption = 0;  // wording when the balance is short
  static inline bool PromotionDrivenTrayEnabled = true;
  static inline int DoneAfterAllCanvasesEnabled = 1;  // "Done" only after every canvas was visited
  static inline int SideCanvasScrollEnabled = 1;
  static inline int MandatoryFreeItemTrimEnabled = 1;
  static inline bool showSeasonal = true;
  // Cards for "wear nothing": comma lists of modes, themes, level ids ("12" or "Multiplayer:12")
  // and level types.
  static inline int NoneInTraysEnabled = 1;
  static inline std::string NoneInTraysModes = "SinglePlayer,Multiplayer,SpecialEvents,SpecialChallenge";
  static inline std::string NoneInTraysSubcats;  // empty: all
  static inline std::string NoneInTraysExcludeLevels;
  static inline std::string NoneInTraysExcludeLevelTypes = "RudeDiza";

  // --- First steps and home screen ---
  static inline int CurrentFTUEFlow = 1;  // variant of the first-time flow
  static inline int ATTSessionCount = 3;  // most times that the tracking notice is shown
  static inline std::string MainmenuPositionList =
      "specialevents,weddingTreats,multiplayer,singleplayer,myd,zozivudUruzid,specialchallenges,minigame";
  static inline std::vector<std::string> MainmenuPosition{
      "specialevents", "weddingTreats", "multiplayer",       "singleplayer",
      "myd",           "zozivudUruzid", "specialchallenges", "minigame"};
  static inline int SinglePlayerPos = 1;
  static inline int MultiPlayerPos = 2;
  static inline std::string StoreOrderData = "store_watchvideo";  // the store's sections in their order

  // --- Rewards ---
  static inline std::vector<float> RewardCoinMultiplier{1, 1, 1};
  static inline std::vector<int> Rewards{100, 150, 200, 250, 300};  // coins in the gift boxes
  static inline std::vector<int> VIPRewardDiamonds{1, 1, 1, 1, 1};
  static inline std::vector<int> RewardDiamondsPerScores;  // by score, see InitRewardDiamondsPerScores
  static inline int SwapCurrencyReward = 1;                // diamonds given for ...
  static inline int SwapCurrencyCoinCost = 1500;           // ... so many coins

  // --- Levels ---
  static inline int STD_MAX_LEVEL = 50;
  static inline int SPECIAL_EVENT_MAX_LEVEL = 10;
  static inline int SPECIAL_CHALLENGE_MAX_LEVEL = 10;
  static inline int SinglePlayerLevelPool = 5;  // levels on a page of the list

  // --- Mini-games ---
  static inline int DefaultFreeSkipCounter = 1;  // word puzzle
  static inline int DefaultFreeHintCounter = 1;
  static inline std::string DefaultRewards;
  static inline int DefaultSTDFreeSkipCounter = 1;
  static inline std::string SpinWheelRewardData;  // table of rewards as JSON

  // --- Tables that arrived with the remote configuration, as JSON ---
  static inline std::string CoinMultiplierDataURL;
  static inline std::string ScoreMultiplierDataURL;
  static inline std::string OutfitCategoryDataURL;
  static inline std::string MultiplayerCoinMultiplierDataURL;
  static inline std::string MultiplayerScoreMultiplierDataURL;
  static inline std::string MultiplayerOutfitCategoryDataURL;

  // Kinds of promotions that the end screen shows in turn: "alsoplay", "no_ads", "multiplayer".
  static inline std::string m_alsoPlaySeqList = "alsoplay,no_ads,alsoplay,multiplayer,alsoplay";
  static std::vector<std::string> AlsoPlaySeq();
};
