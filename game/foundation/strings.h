/*
 * Collects texts that must be the same wherever they are used: scene names, panel names, the parts
 * of model codes and a few single keys. All but the table of opponent names are compile-time
 * constants in the class, so the sources that include this header share one definition. A panel
 * name goes together with the scene "PopUp" or "NoInternet". The compiler checks the identifiers
 * but not the texts, so a change to a text must be matched by whatever carries that name.
 */
#pragma once
// Names that many screens share.
#include <array>

// The constants are plain character pointers. Using == on two of them compares addresses, not
// letters, so turn one side into a std::string or std::string_view first. Joining two with + needs
// a std::string as well.
struct Strings {
  // Scenes.
  static constexpr const char* SCENE_MYDScreen = "MYDScreen";
  static constexpr const char* SCENE_PRELOADER = "Preloader";
  static constexpr const char* SCENE_INTRO = "Intro";
  static constexpr const char* SCENE_MAIN_MENU = "MainMenu";
  // The text has a lower-case g: "InGame" would not compare equal.
  static constexpr const char* SCENE_IN_GAME = "Ingame";
  static constexpr const char* SCENE_SCORE_SCENE = "ScoreScene";
  static constexpr const char* SCENE_LOADING = "Loading";
  static constexpr const char* SCENE_POPUP = "PopUp";
  static constexpr const char* SCENE_TUTORIAL = "Tutorial";
  static constexpr const char* SCENE_PROFILE = "Profile";
  // Same text as SCENE_MYDScreen, so the two are interchangeable when contents are compared;
  // change both or neither.
  static constexpr const char* MYD_SCREEN = "MYDScreen";
  static constexpr const char* SCENE_STORE = "Store";
  static constexpr const char* SCENE_COMPARE_SCREEN = "CompareScreen";
  static constexpr const char* SCENE_ASSET_PURCHASE = "AssetPurchase";
  static constexpr const char* SCENE_MORE_DESIGNS = "MoreDesigns";
  static constexpr const char* SCENE_SETTINGS = "Settings";
  static constexpr const char* SCENE_ONLINE_EVENTS_LISTS = "OnlineEventsLists";
  static constexpr const char* SCENE_REWARDS = "Rewards";
  static constexpr const char* SCENE_DAILY_REWARDS = "DailyReward";
  static constexpr const char* SCENE_OFFLINE_EVENTS_LISTS = "OfflineEventsLists";
  // Begins with a small s, unlike the online and offline lists above, so a case-sensitive
  // comparison needs this exact form.
  static constexpr const char* SCENE_SPECIAL_EVENTS_LISTS = "specialEventsLists";
  static constexpr const char* SCENE_SPECIAL_EVENTS = "SpecialEvents";
  // The text does not follow from the identifier; use the constant and do not type the name by
  // hand.
  static constexpr const char* SCENE_FASHION_TREAT_EVENTS = "VuvudorEdadeEvents";
  static constexpr const char* SCENE_OPPONENT_SEARCH = "OpponentSearch";
  static constexpr const char* SCENE_NO_INTERNET = "NoInternet";
  static constexpr const char* SCENE_CONSENT = "ConsentPopup";
  static constexpr const char* SCENE_ASSET_DOWNLOADER = "AssetDownloader";
  static constexpr const char* SCENE_GAMEPLAY_LOADER = "GameplayLoading";
  // Some scene texts end in "Scene" and others do not, so a text cannot be derived from its
  // identifier by rule.
  static constexpr const char* SCENE_EPILOG_SCENE = "EpilogScene";
  static constexpr const char* SCENE_CATALOG_SCENE = "CatalogScene";
  static constexpr const char* SCENE_REWARD_STREAK = "RewardStreak";
  // The five mini game texts share no prefix, so code cannot recognize a mini game by the start of
  // the scene name and has to compare with each constant.
  static constexpr const char* SCENE_MINI_GAME_LEVELSELECT = "MiniGameLevelSelect";
  static constexpr const char* SCENE_MINI_GAME_SPINWHEEL = "SpinWheel";
  static constexpr const char* SCENE_MINI_GAME_SCRATCHCARD = "ScratchCard";
  static constexpr const char* SCENE_MINI_GAME_STD = "STD_Gameplay";
  static constexpr const char* SCENE_MINI_GAME_WORD_CONNECT = "WordConnect";
  static constexpr const char* SCENE_SPECIAL_CHALLENGE = "SpecialChallenge";
  static constexpr const char* SCENE_SPECIAL_CHALLENGE_LISTS = "SpecialChallengeLevelSelect";
  // "OpponentSearch", the text of SCENE_OPPONENT_SEARCH, is the beginning of this one, so a prefix
  // test would take one scene for the other.
  static constexpr const char* SCENE_OPPONENT_SEARCH_MPC = "OpponentSearchChallenge";
  static constexpr const char* SCENE_COMPARE_SCREEN_MPC = "SpecialChallengeCompareScreen";
  static constexpr const char* SCENE_COMPARE_COMPANION_SCREEN_MPC = "MPCCompanionCompareScreen";
  static constexpr const char* SCENE_RECOMMENDATION = "RecommendationPopup";

  // Panels of the additive scenes "PopUp" and "NoInternet": the scene shows the one that it is loaded with.
  static constexpr const char* POPUP_DOWNLOAD_TIMEOUT = "DownloadTimeout";
  static constexpr const char* POPUP_ASSIGNMENT_PENDING = "AssignmentPending";
  static constexpr const char* POPUP_NEED_NETWORK = "NeedNetwork";
  static constexpr const char* POPUP_VOTING_TUTORIAL_PANEL = "VotingTutorialPanel";
  static constexpr const char* POPUP_NOT_ENOUGH_SPACE = "NotEnoughSpace";
  static constexpr const char* POPUP_HIJAB_ALERT_ACCESSORY = "HijabAlertAccessory";
  static constexpr const char* POPUP_HIJAB_ALERT_JEWELLERY = "HijabAlertJewellery";
  static constexpr const char* POPUP_HIJAB_ALERT_HAIR = "HijabAlertHair";
  static constexpr const char* POPUP_CANCEL_DOWNLOAD = "CancelDownload";
  static constexpr const char* POPUP_SHOWCASE_BRAND = "ShowCaseBrand";
  static constexpr const char* POPUP_REMOTE_PROMO = "FireabasePromotion";
  static constexpr const char* POPUP_SIGNIN_PANEL = "SignInPanel";
  static constexpr const char* POPUP_GRACEPLAY = "GracePlayPanel";
  static constexpr const char* POPUP_VOTE_ALERT = "VoteAlertPanel";
  static constexpr const char* POPUP_VOTE_ALERT_BACK = "VoteBackAlertPanel";
  static constexpr const char* POPUP_NO_CONTEST = "NoContestPanel";
  static constexpr const char* POPUP_NO_IMAGE_TO_VOTE = "NoImageToVotePanel";
  static constexpr const char* POPUP_NO_IMAGE_TO_WIN = "NoImageToWinPanel";
  static constexpr const char* POPUP_UNLOCK_STYLE_DIARY = "UnlockStyleDiary";
  static constexpr const char* POPUP_UNLOCK_STYLE_EVENT = "UnlockStyleEvent";
  static constexpr const char* POPUP_UNLOCK_VOTE = "UnlockVote";
  static constexpr const char* POPUP_UNLOCK_WINNER = "UnlockWinner";
  // This text is also the start of the next one, so the two panels have to be told apart by the
  // whole text.
  static constexpr const char* POPUP_NOT_ENOUGH_COIN = "NotEnoughCoin";
  static constexpr const char* POPUP_NOT_ENOUGH_COIN_MINIGAME = "NotEnoughCoinMinigame";
  static constexpr const char* POPUP_FEEDBACK = "FeedBack";
  static constexpr const char* POPUP_LEVEL_BONUS = "LevelBonus";
  static constexpr const char* POPUP_WINNERS_LIST = "WinnersList";
  // "NoInternetPanel" begins the MoreGames, MiniGames and WithCallback texts and is also contained
  // in "OtherNoInternetPanel". A search for part of the text would match all five.
  static constexpr const char* POPUP_NO_INTERNET_PANEL = "NoInternetPanel";
  static constexpr const char* POPUP_NO_INTERNET_PANEL_MORE_GAMES = "NoInternetPanelMoreGames";
  static constexpr const char* POPUP_NO_INTERNET_PANEL_MINI_GAMES = "NoInternetPanelMiniGames";
  static constexpr const char* POPUP_OTHER_NO_INTERNET_PANEL = "OtherNoInternetPanel";
  static constexpr const char* POPUP_NO_INTERNET_WITH_CALLBACK = "NoInternetPanelWithCallback";
  static constexpr const char* POPUP_FEATURE_UNAVAILABLE = "FeatureUnavailable";
  static constexpr const char* POPUP_AD_REMOVED = "AdRemoved";
  static constexpr const char* POPUP_ITEM_ADDED = "ItemAdded";
  static constexpr const char* POPUP_COIN_ADDED = "CoinAdded";
  static constexpr const char* POPUP_DIAMOND_ADDED = "DiamondAdded";
  static constexpr const char* POPUP_COMBO_ADDED = "ComboAdded";
  static constexpr const char* POPUP_COIN_NEW_ADDED = "CoinNewAdded";
  static constexpr const char* POPUP_DIAMOND_NEW_ADDED = "DiamondNewAdded";
  static constexpr const char* POPUP_COMBO_NEW_ADDED = "ComboNewAdded";
  static constexpr const char* POPUP_NO_VIDEO = "NoVideoAvailable";
  static constexpr const char* POPUP_NO_INTERNET_DOWNLOAD_CONTENT = "NoInternetDownloadContent";
  static constexpr const char* POPUP_NEW_DIAMOND_UPDATE = "NewDiamondUpdate";
  // This text and the next three start with "Popup", which the panel texts above do not; the
  // prefix is part of the name.
  static constexpr const char* POPUP_MULTIPLAYER_UNLOCK = "PopupMultiplayerUnlock";
  static constexpr const char* POPUP_FTUE_MILESTONE_UNLOCKED = "PopupFtueMilestoneUnlocked";
  static constexpr const char* POPUP_MULTIPLAYER_UNLOCK_MORE = "PopupMultiplayerUnlockMore";
  static constexpr const char* POPUP_MULTIPLAYER_UNLOCK_ENDSCREEN = "PopupMultiplayerUnlockEndscreen";
  static constexpr const char* POPUP_PAUSE_SCREEN = "PauseScreen";
  static constexpr const char* POPUP_INSTAGRAM_SCREEN = "InstagramScreen";
  static constexpr const char* POPUP_SORAGE_FULL = "StorageFull";
  static constexpr const char* POPUP_PNS_ALLOW_POPUP = "PNSAllowPopup";
  static constexpr const char* POPUP_ENTER_SPECIAL_EVENT = "SpecialEventEnter";
  static constexpr const char* POPUP_FTUE_SPECIAL_EVENT = "SpecialEventFTUE";
  static constexpr const char* POPUP_LOCKED_SPECIAL_EVENT = "SpecialEventLocked";
  // Capital L inside "UnLocked", here and in the next text, which begins with the whole of this
  // one.
  static constexpr const char* POPUP_UNLOCKED_SPECIAL_EVENT = "SpecialEventUnLocked";
  static constexpr const char* POPUP_UNLOCKED_COMING_SOON_SPECIAL_EVENT = "SpecialEventUnLockedComingSoon";
  static constexpr const char* POPUP_END_SPECIAL_EVENT = "SpecialEventEnd";
  static constexpr const char* POPUP_CANVAS_SHIFT = "CanvasShiftPopup";
  static constexpr const char* POPUP_CMP_PLEASE_WAIT = "CMP_Please_Wait";
  static constexpr const char* POPUP_FTUE_SPECIAL_CHALLENGE = "SpecialChallengeFTUE";
  // The identifiers of these four begin with POUP_, so a search for POPUP_ does not find them.
  static constexpr const char* POUP_HAIR_MASK = "HairMaskPopup";
  static constexpr const char* POUP_CAM_FTUE = "CAMFtuePopup";
  static constexpr const char* POUP_Mentor_Ftue = "MentorPopup";
  static constexpr const char* POUP_RudeDizaFtuePopup = "RudeDizaFtuePopup";

  // Android's own name for the approximate location permission, which has to match to the letter.
  // The system does not grant a request for a permission that the app's manifest leaves out.
  static constexpr const char* ANDROID_LOCATION_PERMISSION = "android.permission.ACCESS_COARSE_LOCATION";

  // The parts of a model's code: who, "_", and the pose.
  static constexpr const char* INGAME_CHAR_MODEL_BRIDE = "brd";
  // A whole code is a text such as "brd_a", from INGAME_CHAR_MODEL_BRIDE, "_" and
  // INGAME_CHAR_MODEL_POSE_1. The first part is two or three letters long, "fg" against "bms", so
  // split at the "_" and not at a fixed place.
  static constexpr const char* INGAME_CHAR_MODEL_BRIDESMAID = "bms";
  static constexpr const char* INGAME_CHAR_MODEL_MOTHER_OF_BRIDE = "mob";
  static constexpr const char* INGAME_CHAR_MODEL_FLOWER_GIRL = "fg";
  static constexpr const char* INGAME_CHAR_MODEL_POSE_1 = "a";
  static constexpr const char* INGAME_CHAR_MODEL_POSE_2 = "b";
  static constexpr const char* INGAME_CHAR_MODEL_POSE_3 = "c";

  // The file of the saved looks, without its ending ".json".
  static constexpr const char* EVENT_INFO_FILE_NAME = "CurrentEventInfo";
  // A real text, not an empty one: a test for emptiness does not catch it.
  static constexpr const char* NONE = "none";

  // Names for simulated opponents.
  static const std::array<const char*, 100> BOOT_USER_NAMES;
};
