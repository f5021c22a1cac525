#pragma once
// Everything that the events report about the game, in one place. Each owner of facts adds a source for its
// own; what no source has filled reads as none. What costs more than a copy is a question, asked when an
// event needs it.
//
//   analytics::AddSource([](analytics::State& now) { now.ads.miniGame = QorvAdHelper::MiniGameName; });
//   analytics::Ask().lookScore = [] { return ScoreCalculator::CalculateScoreV2(false, false); };
#include <functional>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "game/analytics/item_groups.h"
#include "game/foundation/vocabulary.h"

namespace analytics {

// An amount of one currency; None for a reward that is no money.
struct Money {
  MyGame::CurrencyType currency = MyGame::CurrencyType::None;
  int amount = 0;
};

// A priced item that a panel offers to unlock.
struct LockedItem {
  std::string name;
  MyGame::CurrencyType currency = MyGame::CurrencyType::Coin;
  int price = 0;
};

// One item of a catalogue, as the catalogue's screen or the game manager has selected it.
struct CatalogueItem {
  int catalogue = 0;  // id
  std::string key;    // of the catalogue's name
  MyGame::SubCategory theme = MyGame::SubCategory::Modern;
  std::string item;
  MyGame::Category category = MyGame::Category::None;
  Money price;
};

struct State {
  // The level that is running, or was chosen last.
  struct {
    GameMode mode = GameMode::NONE;
    int selected = 0;          // id of the level
    int position = 0;          // 0-based, in the order of its mode
    int versus = 0;            // id of the versus level
    int specialEvent = 0;      // 0-based place inside the special event
    int specialChallenge = 0;  // 0-based place inside the special challenge
    std::string name;
    std::string tag;          // none before there is a game-state record
    std::string newTheme;     // analytics name of the theme; only on levels with a new theme
    std::string startSource;  // where this level was started from
    MyGame::LevelType type = MyGame::LevelType::None;
    MyGame::Category canvas = MyGame::Category::None;  // chosen in the side panel
    int seconds = 0;                                   // spent in the level
    float playerScore = 0, botScore = 0;               // 0 to 100
    bool ai = false;                                   // has ready-made looks
    bool timer = false;                                // versus levels run against the clock
    bool lostOnTime = false;
    bool withoutMusic = false, withoutCompanion = false;
    bool paused = false;
  } level;

  struct {
    int coins = 0, diamonds = 0;
    int boughtCoins = 0, boughtDiamonds = 0;
    int sessions = 0;
    int gamesPlayed = 0;
    int levelsPlayed = 0, versusLevelsPlayed = 0, onlineLevelsPlayed = 0;
    GameMode lastMode = GameMode::NONE;  // of the level played last
    int lastLevel = 0;
    int rewardedVideos = 0, interstitials = 0, rewardedInterstitials = 0;
    int recommendations = 0;  // recommendation popups so far
    int wordPuzzleLevel = 0, spotTheDifferenceLevel = 0;
    MyGame::Languages language = MyGame::Languages::English;
    bool sound = false;
    bool playAndEarn = false;
    bool surpriseGift = false;  // one may be shown
    bool returned = false;      // ran the game before the daily rewards came
    bool consents = false;      // to the use of data beyond what the game needs
    bool welcomeLogged = false;
  } player;

  // Values of the tunables hub.
  struct {
    bool panelRight = false;  // the side panel of the styling screen
    bool fastTrack = false;
    bool scoreInCard = false;
    bool filterMode = false;
    bool moreCatalogues = false;  // the catalogue was opened from the list of more catalogues
    bool fromHomeButton = false;
    int freeLevels = 0;  // last level with free items
    int extraTimeCost = 0;
    int singlePlayerCost = 0, versusCost = 0, votingCost = 0, winnerCost = 0;
    int nextVersusMilestone = 0;  // level that unlocks the next versus levels
    int startCoins = 0, startDiamonds = 0;
    int interstitialSeconds = 0;  // between two interstitials
    int milestoneReward = 0;      // number of the milestone that is paid
    float downloadSeconds = 0;    // until a search gives up
    float installedVersion = 0, version = 0;
    // Which panel last asked for a video: 1 lacks the currency, 2 has it, any other is the tray.
    int videoPanel = 0;
    std::string videoSource;
    std::string itemWord;  // category word of the locked item shown last
    std::string lookSource, feedbackSource, storeSource;
    MyGame::CurrentMiniGame miniGame = MyGame::CurrentMiniGame::None;
    bool inMiniGame = false;
  } tuning;

  // Which screens are open.
  struct {
    bool home = false, store = false, gifts = false, dailyRewards = false, profile = false;
    bool levelList = false, specialEventList = false;
    bool styling = false, comparison = false, result = false;
    bool catalogue = false;
    bool buyItems = false;  // the popup that sells a look's items
    bool miniGameLevels = false;
  } open;

  // The styling screen, and the popup that sells a look's items.
  struct {
    std::optional<LockedItem> locked;
    std::optional<LockedItem> popupLocked;
    int videos = 0;  // watched for the locked item
    std::string itemType, item;
    MyGame::Category category = MyGame::Category::None;
    bool lockedPanel = false, lacksCurrency = false;  // panels that show
    bool companion = false;                           // loaded, and being dressed
    bool filter = false;                              // loaded
    bool aiPanel = false;
    std::string aiLook;
    // Categories left at their "none" card, with the card's id.
    std::vector<std::pair<MyGame::Category, std::string>> noneCards;
  } styling;

  struct {
    bool coinsDoubled = false;
    bool doubledAutomatically = false;
  } result;

  struct {
    std::string lastVideo;  // "video", or "rv_to_Interstitial_video" for an interstitial in its place
    std::string placement, rewardedPlacement;
    std::string miniGame;    // that the ads belong to
    float playSeconds = 0;   // counted towards the next interstitial
    std::string stepButton;  // discount button used last
    bool discount = false;   // paid by video for the locked item
    float discountPercent = 0;
  } ads;

  struct {
    bool ready = false;                 // there is a handler
    std::string id;                     // of the selected event
    std::optional<bool> selectedTreat;  // whether the selected event is of the treat kind
    bool treat = false;                 // what the game manager last noted about it
    std::string treatId;                // event of the active treat kind
    bool frenzy = false;                // the active treat kind is Zozivud Uruzid
    bool versusLevel = false;           // the selected level comes from the versus levels
    int actualLevel = 0;                // level that the event's level reuses
    std::string levelType;              // theme of the selected level
    int played = 0;                     // levels
    float stars = 0;
    int megaStars = 0;  // that the mega reward asks for
  } specialEvent;

  struct {
    bool ready = false;
    std::string id;
    int actualLevel = 0;
    int played = 0;
  } specialChallenge;

  struct {
    bool ready = false;
    int order = 0;  // designs submitted
    std::string skintone;
  } design;

  struct {
    std::optional<CatalogueItem> selected;
    std::string ownership;  // of the selected catalogue
    int cost = 0;           // of the selected catalogue, before its discount
    float discount = 0;     // percent
    bool whole = false;     // the player chose the whole catalogue, not one item
    std::optional<LockedItem> locked;
    int videos = 0;
  } catalogue;

  // The spot-the-difference level that runs.
  struct Differences {
    int total = 0, found = 0;
    int lives = 0, maxLives = 0;
    int hints = 0;
  };
  std::optional<Differences> differences;
};

// The facts of this moment, from every source.
State Now();

// Adds an owner's facts. It is called for every event, with a fresh state, so it only copies what it has.
void AddSource(std::function<void(State&)> fill);

// The items of a scored look by how the player had them.
struct Applied {
  std::string ids = "none", places = "none";  // joined with ","
  int count = 0;
};

// Questions and requests to the owners, each answered as "none" until its owner takes it over.
struct Owners {
  std::function<std::string(const std::string& key)> english = [](auto&) { return std::string(); };

  // Levels. An index is 0-based.
  struct Title {
    std::string name, theme;
  };
  std::function<std::optional<Title>(GameMode, int level)> title = [](auto...) { return std::nullopt; };
  std::function<std::string()> levelType = [] { return std::string(); };
  std::function<std::optional<bool>(int index)> seasonal = [](int) { return std::nullopt; };
  std::function<std::string(int index)> specialEventId = [](int) { return std::string(); };
  std::function<std::string(int index)> specialChallengeId = [](int) { return std::string(); };
  std::function<void(GameMode)> setMode = [](GameMode) {};

  // Prices of an item after so many videos, and how many videos it takes.
  std::function<int(const LockedItem&, int videos)> price = [](auto& item, int) { return item.price; };
  std::function<std::optional<int>(int videos)> discountPrice = [](int) { return std::nullopt; };
  std::function<int(Money)> videosFor = [](Money) { return 0; };
  std::function<void(Money)> spendEarned = [](Money) {};

  // Items.
  struct Arrival {
    bool seen = false, seasonal = false;
  };
  std::function<std::optional<Arrival>(const std::string& item)> arrival = [](auto&) { return std::nullopt; };
  struct Worn {
    std::string item, tag;
  };
  std::function<std::optional<Worn>(MyGame::Category)> worn = [](auto) { return std::nullopt; };
  std::function<std::string(const std::string& item)> place = [](auto&) { return std::string(); };
  std::function<float()> lookScore = [] { return 0.f; };

  // The applied items of the last scored look.
  std::function<Applied(Look, Section, Kind)> applied = [](auto...) { return Applied(); };
  std::function<int(Look, Section)> appliedTotal = [](auto...) { return 0; };
  std::function<std::string()> closetTypes = [] { return std::string("none"); };
  std::function<std::string()> appliedCatalogue = [] { return std::string(); };  // key of the first one used
  std::function<std::vector<std::string>()> outfitIds = [] { return std::vector<std::string>(); };
  std::function<std::vector<MyGame::Category>()> categories = [] { return std::vector<MyGame::Category>(); };
  std::function<void(const std::string& item, MyGame::Category)> apply = [](auto&, auto) {};
  std::function<void()> forgetApplied = [] {}, forgetPurchases = [] {};
  std::function<int()> closetItems = [] { return 0; };
  struct None {
    std::string ids;
    int count = 0;
  };
  std::function<None()> noneItems = [] { return None(); };
  std::function<void(const None&)> setNoneItems = [](auto&) {};

  std::function<std::vector<Money>(bool bonus)> surpriseRewards = [](bool) { return std::vector<Money>(); };
  std::function<bool()> allContentLoaded = [] { return false; };
  std::function<void()> saveWelcomeLogged = [] {};
};
Owners& Ask();

}  // namespace analytics
