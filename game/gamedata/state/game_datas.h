#pragma once
// The running game's shared state: which level is chosen, how it went, and what screens leave for each other
// about it. Nothing of it is saved. The fields are there without the component; that one is the data layer's
// start in the first scene, and lives for the whole run.
#include <array>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/core/json.h"
#include "engine/object/component.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/levels/multiplayer_unlock.h"
#include "game/gamedata/items/table.h"

namespace engine {
class Sprite;
}

// A canvas button of the styling screen or a tab of its tray, as the game's state knows it.
class CanvasButton : public engine::Component {
 public:
  MyGame::Category myCat = MyGame::Category::None;
};

class GameDatas : public engine::Component {
 public:
  COMPONENT_TYPE(GameDatas)
  static inline engine::Ref<GameDatas> instance;

  // --- The level that is being opened or played; each start of a level overwrites these ---
  static inline ::GameMode& GameMode = CurrentLevel::mode;
  static inline int& contestId = CurrentLevel::position;
  static std::string EventCount() { return std::to_string(contestId); }
  // Levels started last, by mode.
  static inline int SinglePlayerEventID = 0;
  static inline int MultiPlayerEventID = 0;
  static inline int SpecialEventID = 0;
  static inline int SpecialChallengeID = 0;
  static inline std::string eventName;
  static inline std::string ThemeTagName;  // of special events and challenges
  static std::string& startSource;         // that of RunState
  static inline int timeSpent = 0;         // seconds in the level
  static inline std::string defaultSkintone;
  static inline engine::Ref<engine::Sprite> mainEventHeaderSprite;
  // The level's tag for the reports, "default" when it has none.
  static const std::string& tagText();
  static void SetTagText(std::string tag);

  // --- How it went ---
  static inline float myCurrentScore = 0, botScore = 0;  // 0 to 100
  // The opponent's look as rows, and the make-over look.
  static inline std::array<std::vector<Table>, 1> BotLook;
  static inline std::vector<Table> MakeoverLook;
  // Items that a screen offers to unlock together.
  static inline std::vector<std::vector<Table>> purchasableItems;

  // --- Screens ---
  static inline engine::Ref<CanvasButton> sideCanvasSelected, lowerCanvasSelected;
  static inline int LoadingTextID = 0;
  // The screen that was being opened has set itself up; the loading screen waits for it.
  static inline bool isLoadingDone = false;
  static inline bool m_IsFirstTimeMultiplayer = false;
  static inline bool isFromInGameCatalog = false;
  static inline bool isSetting = false;  // the languages were opened from the settings; only noted
  static inline bool HasShownUpdatePopup = false;
  static inline bool isStoragePopupActive = false;  // "storage full" was shown and not closed yet
  static inline std::map<int, std::string> playedEventSort;
  // What to do when the rewarded video has been watched.
  static inline std::function<void()> OnRewardVideoWatched;

  // --- Switches that the remote configuration may replace, as free JSON. An empty text leaves one as it is;
  // one that is no JSON is an error in the log and leaves it too ---
  static engine::Json DynamicClearButtonData, DynamicVAZEVisibilityData, DynamicInstaButtonVisibilityData,
      DynamicPlayAndEarnToggleData, HPTagColorData, DynamicItemReductionData;
  static engine::Json AlsoPlayData;  // promotions of other games
  static void UpdateVazeVisibleValues(const std::string& text);
  static void UpdateInstaButtonVisibleValues(const std::string& text);
  static void UpdateClearButtonData(const std::string& text);
  static void UpdatePlayAndEarnValues(const std::string& text);
  static void UpdateHotPerfectColorValues(const std::string& text);
  static void UpdateItemReductionValues(const std::string& text);
  // Takes the built-in ones.
  static void LoadSwitches();

  // The rule that unlocks versus levels.
  static inline MultiplayerUnlockConfiguration MPUnlockConfig;

  // --- Places in the rotations of the end screen, kept over restarts. Negative numbers are not stored ---
  static int CurrentEndScreenPromoIndex();
  static void SetCurrentEndScreenPromoIndex(int index);
  static int CurrentEndScreenMiniGamePromoIndex();
  static void SetCurrentEndScreenMiniGamePromoIndex(int index);
  static int CurrentEndScreenAlsoPlayPromoIndex();
  static void SetCurrentEndScreenAlsoPlayPromoIndex(int index);

  // Whether files may be written: more than 20 MB are free.
  static bool DiskSpaceAvailable();
  // Shows that the storage is full, unless that is on the screen already.
  static void ShowStorageFull();

  // Finds the header picture of a level.
  static void AssignEventHeaderSprite(int level, ::GameMode mode);
  // The level of the system's interface by Android's count; other systems count as the latest one known.
  static int GetSDKLevel();
  // The text with a line through it.
  static std::string StrikeThrough(std::string_view text);
  // Counts a watched video toward those that make the player a patron.
  static void ManageNoAdByVideo();

  // What has to happen once after an installation or an update. The preloader calls it when the saved records
  // are loaded. Until remote configuration has come once, every start counts as an update.
  static void HandleUpdateScenario();
  // Raised in an update: other parts take their own steps. The looks are put into the new order of levels
  // after that.
  static inline engine::Event<> appUpdated;
  static void UpdateMultiplayerUnlock();

  void OnCreate() override;
  void OnStart() override;
  // Behind the holder of the saved records, before everything that asks for data.
  int StartOrder() const override { return -900; }

 private:
  engine::Routine StorageFullAtStart();
};
