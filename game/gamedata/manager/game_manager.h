#pragma once
// The one manager of the running game: the looks of the running level, the configurations that load at the
// start, and the way into a level. Like the rest of the game's state, its fields are there without the
// component; that one loads what they hold and keeps routines alive over scene loads.
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/object/component.h"
#include "game/foundation/vocabulary.h"
#include "game/gamedata/manager/applied_items.h"

class CatalogConfig;
class CustomerRequestConfig;
class DefaultSkintoneConfig;
class EventInfo;
class FreshArrivalConfig;
class ItemPriceConfig;
class LevelCardsSO;
class NewThemeLevelsSO;
struct CatalogDataInfo;
struct LockedItemCategory;
namespace engine {
class Sprite;
}
namespace QorvPlugin {
class Scoring;
class ItemReduction;
}  // namespace QorvPlugin
namespace Qorv::SupriseReward {
class SurpriseRewardConfig;
}
namespace MiniGames::RedeemInstaCode {
class RedeemCodeConfig;
}

namespace Qorv {

class GameManager : public engine::Component {
 public:
  COMPONENT_TYPE(GameManager)
  // The one manager; made, and its start begun, when there is none yet.
  static GameManager& Instance();

  // --- The running level ---
  static inline std::shared_ptr<EventInfo> currentPlayerEvent;    // the player's look
  static inline std::shared_ptr<EventInfo> currentOpponentEvent;  // of versus levels
  static inline std::shared_ptr<EventInfo> aiPlayerEvent;         // since a ready-made one; only noted
  static inline std::shared_ptr<EventInfo> makeOverlook;
  static inline std::vector<MyGame::Category> ItemCategory;  // its canvases in order
  static inline int totalReward = 0;                         // coins won on the comparison screen
  static inline std::string opponentName;
  static inline engine::Ref<engine::Sprite> opponentProfile;
  static inline int currentRewardedVideoCount = 0;
  static inline int CLOSET_ITEM = 0;  // 1 once a scored look held an item that was unlocked with coins
  // The 1-based number of the level in its mode.
  static int GetCurrentLevel();
  static bool IsSinglePlayer();

  // Starts the level that the game's state points at, or shows what is in the way:
  // missing content or a full storage.
  static void StartLevel();
  // Resets what the game's state holds about the level before. The styling screen calls it first of all, so
  // that it holds for every way into a level. What was chosen on that way stays: level, model and opponent.
  static void ForgetLastLevel();

  // --- Configurations; null until they are loaded ---
  static inline QorvPlugin::Scoring *scoringSP = nullptr, *scoringMP = nullptr, *scoringSE = nullptr;
  static inline QorvPlugin::ItemReduction* itemReduction = nullptr;
  static inline ::CustomerRequestConfig* customerRequestConfig = nullptr;
  static inline ItemPriceConfig* itemPriceConfig = nullptr;
  static inline CatalogConfig* catalogConfig = nullptr;
  static inline FreshArrivalConfig* freshArrivalConfig = nullptr;
  static inline DefaultSkintoneConfig* defaultSkintoneConfig = nullptr;
  static inline NewThemeLevelsSO* m_newThemeLevelsSO = nullptr;
  static inline LevelCardsSO* levelCardsSO = nullptr;
  static inline SupriseReward::SurpriseRewardConfig* surpriseRewardConfig = nullptr;
  static inline MiniGames::RedeemInstaCode::RedeemCodeConfig* redeemCodeConfig = nullptr;
  // True once all of them are there. Screens that ask for prices wait for it.
  static inline bool isLoaded = false;
  static inline engine::Event<> loaded;
  // How a look is scored in a mode; null while nothing is loaded.
  static QorvPlugin::Scoring* GetScoring(GameMode gameMode);

  // --- Opponents ---
  // Picks the opponent's look and the make-over look of the running level into GameDatas. Three plays of a
  // level meet three looks.
  static void InitBotBestScores(int level);
  // The scores by category of the look that was scored last.
  static inline std::map<MyGame::Category, int> GetAllCanvasScore;
  static void InitUpdateCanvasScore() { GetAllCanvasScore.clear(); }
  static void UpdateCanvasScore(MyGame::Category category, int score) { GetAllCanvasScore[category] = score; }

  // --- Items of the running level, by their ids. Bots own nothing: for them every price counts ---
  static bool IsItemHot(const std::string& itemId);
  static bool IsItemPerfect(const std::string& itemId);
  static bool IsItemLocked(const std::string& itemId, bool isBot);
  static bool IsItemRelevantLocked(const std::string& itemId, bool isBot);
  static bool IsItemRelevantUnLocked(const std::string& itemId, bool isBot);
  // The price of an item; null when it has none, or before prices are loaded.
  static const LockedItemCategory* GetItemCost(const std::string& itemId);
  static bool CanShowClearButton(MyGame::Category currentCat);

  // --- What the player's look is made of, for the reports at the end of a level ---
  static inline AppliedItems appliedItems;
  // Counts an item of a look. An empty id is the bare head or the first skin tone.
  static void InitModelAppliedItem(const std::string& applied_Item, MyGame::Category category);
  static void ResetModelAppliedItem();
  // Notes an item that the player has just unlocked with coins or diamonds.
  static void UpdatePurchasedItem(MyGame::Category category, const std::string& applied_Item);
  static void ResetPurchaseList() { appliedItems.ResetPurchases(); }
  static inline std::vector<std::string> seasonalAssets;  // ids of worn items that are new for the season
  static inline std::vector<const CatalogDataInfo*> catalogDataApplied;  // entries of the worn items
  // Categories that were left at their "wear nothing" card: the cards' ids, and how many.
  static inline std::string noneAssetIds;
  static inline int noneAssetCount = 0;
  static void SetNoneSelectionsForAnalytics(const std::string& assetIds, int count);
  // Items that showed a "new" tag in the level.
  static inline std::vector<std::string> newTagItemsForEvents;
  static void ReseteNewTagitem() { newTagItemsForEvents.clear(); }
  static void UpdateNewTagitem(const std::string& itemId);
  // Splits the worn seasonal items into those seen before and those that were new, as lists joined with ",".
  static void GetSeenUnseenTag(std::string& seenTag, std::string& unseenTag);
  static bool IsItemPartOfAiLook(const std::string& itemId);

  // --- The catalogue's screen ---
  // Selects the entry of a catalogue that is shown first:
  // the first of all, or the first dress or top of a group.
  static void InitCurrentSelectedCatalogItem(int catalogId, const std::string& defaultId);
  static inline const CatalogDataInfo* CurrentSelectedCatalogItem = nullptr;  // shown first, or selected
  static inline const CatalogDataInfo* CurrentSelectedCatalog_Analytics = nullptr;  // reported

  // --- Where the home screen and the level lists open next ---
  static inline int MainMenuScreenNum = 1;
  static inline bool doOpenStyleDiary = false, doOpenStyleEvent = false;
  static inline bool doOpenVoting = false, doOpenWinner = false;
  static inline bool doOpenSpecialEvents = false, doEnterSpecialEvent = false;
  static inline bool doOpenSpecialChallenge = false, doEnterSpecialChallenge = false;
  static inline bool fromIngame = false;
  static inline bool styleDiaryClicked = false, styleEventClicked = false;
  static inline bool FromContinuPlaying = false;
  static inline bool EnteredFromFeaturedCarousel = false;
  static inline int coinAmount = 0;  // the price that the player could not pay
  static void ResetAllDoOpenValue(bool value);
  static inline bool IsVuvudorEdadeEvent = false;                   // a treat event is running
  static inline SE_EVENT_TYPE sE_EVENT_TYPE = SE_EVENT_TYPE::None;  // the variant chosen last
  static void SetVuvudorEdade(bool value, SE_EVENT_TYPE type);

  // --- Pictures ---
  // The player's picture of the games service; screens show the default one all the same.
  static inline engine::Ref<engine::Sprite> m_profilePic;
  static void SetProfileImage(engine::Ref<engine::Sprite> sprite);
  static engine::Sprite* GetProfileSprite();
  static inline engine::Event<> OnProfileImageChanged;
  // Finds the default background of a level's theme and hands it over once; null when there is none.
  static void GetBGSprite(GameMode gameMode, int level, std::function<void(engine::Sprite*)> callback);

  // Moves a panel to the other side of its parent.
  static void ShiftPanel(engine::Object* panel);

  // Shown for every player; set in the scene.
  engine::Ref<engine::Sprite> androidDefaultProfilePic;

  void OnCreate() override;

 private:
  engine::Routine DelayedLoad();
  engine::Routine LoadResourceData();
  static inline engine::Ref<GameManager> m_instance;
};

}  // namespace Qorv
