#pragma once
// The player: what they own, have unlocked and have done. Every screen asks and changes it here, and calls
// Save after each change that matters.
//
//   Saved::LevelsPlayed += 1;
//   QorvPlayerState::SetItemUnlockedByCoin("dress_12");
//   QorvPlayerState::Save(true);
//
// Only Payout and Spend change the balances of coins and diamonds.
#include <memory>
#include <string>
#include <vector>

#include "game/foundation/levels/level_source.h"
#include "game/gamedata/items/table.h"
#include "game/persistence/saved.h"

struct InventoryConfig;

struct QorvPlayerState : Saved {
  // Writes everything that has changed. While the storage is full it only tells the player.
  static void Save(bool shouldSaveToCloud);

  // The level that is played, or was chosen last.
  static inline int& SelectedEventID = CurrentLevel::id;

  // 0 for no currency.
  static int GetCurrencyBalance(MyGame::CurrencyType type);
  // Nothing is sold for real money: all that the player has was earned.
  static constexpr int BoughtCoin = 0, BoughtDiamond = 0;

  // --- Looks (looks.cpp) ---
  static inline auto& SinglePlayerEventInfoList = SavedRecords::PlayerState().SinglePlayerEventInfos;
  static inline auto& MultiPlayerEventInfoList = SavedRecords::PlayerState().MultiPlayerEventInfos;
  // Opponents' looks of this run.
  static inline std::vector<std::shared_ptr<EventInfo>> BotEventInfoList;
  // The look of a level. When there is none, null or a new one. Design mode gets a new one each time.
  static std::shared_ptr<EventInfo> GetEventInfo(MyGame::EventCategory type, int eventID, bool returnNull);

  // --- The catalogue (catalogue.cpp) ---
  // The rows of a category. Special events and challenges may have rows of their own, which count in their
  // mode if that is to be considered. Null for a category without items.
  static std::vector<Table>* GetSourceTable(MyGame::Category category, bool considerMode);
  // The row of an item; null when there is none.
  static Table* GetTable(MyGame::Category category, const std::string& label);
  // The inventory that keeps the player's progress with a category, loaded when it is first asked for.
  static InventoryConfig* GetInventoryConfig(MyGame::Category category);
  // Unlocks the rows that the player's record knows as unlocked: of the two files, either may be the older one.
  static void UnlockOwnedRows(std::vector<Table>& rows);
  // Write the inventories that have changed; take the steps after an update of the app.
  static void SaveItemJsons();
  static void UpdateItemJsons();

  // --- Unlocked items (unlocks.cpp). These save nothing, unless they say so ---
  // Paid for with coins or diamonds, or granted. The list of all is itemsUnlocked.
  static bool IsItemUnlockedByCoin(const std::string& itemID);
  static void SetItemUnlockedByCoin(const std::string& itemID);
  // Free items of a level that a video opened.
  static bool IsItemUnlockedByVideo(const std::string& itemID);
  static void SetRelevantFreeunlockedByVideo(const std::string& itemID);
  // Unlocks an item's row and adds its price to the worth of the closet.
  // Whoever took money for it also calls SetItemUnlockedByCoin.
  static void UnlockItem(MyGame::Category category, const std::string& itemId, bool saveData);
  // Grants items of a category, and saves.
  static void UnlockItemPerCanvas(MyGame::Category category, const std::vector<std::string>& itemList,
                                  const std::string& sku);
  // Count a watched video toward an item, unlock it after so many, and save. The second is for items whose
  // price falls with each video: they are unlocked when nothing of it is left.
  static void UpdateVideoCountInTable(MyGame::Category category, const std::string& itemId, int totalCount);
  static void UpdateRelayVideoCountInTable(MyGame::Category category, const std::string& itemId,
                                           int totalCount, int itemCost);
  static int GetVideoCountFromTable(MyGame::Category category, const std::string& itemId);
  // What all paid items cost in a currency.
  static int GetTotalValueSpent(MyGame::CurrencyType currencyType);

  // --- Ready-made looks (ai_looks.cpp) ---
  // All are open to every player; those that were bought are kept all the same.
  static bool IsAiLookUnlocked(const std::string&) { return true; }
  static bool IsAiLookSetUnlocked(const std::string&) { return true; }
  static void SetAiLookUnlocked(const std::string& look);
  static void SetAiLookSetUnlocked(const std::string& set);
  // Grants the items of a look, or of its whole set when the product is one, and saves.
  static void UnlockItemsForAILook(const std::string& ailook, const std::string& sku);

  // --- The running level (levels.cpp) ---
  static MyGame::LevelType GetLevelType();
  static std::string GetModelId();
  // Seconds, in levels against the clock.
  static int GetRudeDizaTimer();
  // Levels whose opponent was found once.
  static bool IsLevelStarted(int level);
  static void SetLevelStarted(int level);

  // --- Offers (levels.cpp) ---
  static bool CanShowFreeCoinsFlow();
  static bool CanShowPlayAndEarnFlow() { return CanShowFreeCoinsFlow(); }
  static bool CanShowSurpriseGift();
  static bool CanShowVideoForFreeRelevant() { return false; }
  static bool CanReduceCurrencyByWatch() { return true; }
  // Codes are exact texts.
  static bool isCodeRedeemed(const std::string& redeemcode);
  static void AddRedeemedCode(const std::string& redeemcode);

  // --- Featured chapters (chapters.cpp) ---
  // Kept in the settings: the home screen features another chapter at each visit.
  static int vuvudorEdadeIndex(), rudeDizaIndex();
  static int SE_ChapterSelect_Index(), FFo_ChapterSelect_Index();
  static void IncrementSE_FFO_FT_ChapterSelectIndex();
  static bool IsDiamondUpdateShown();
  static void SetDiamondUpdateShown(bool isShown);

  // --- The item tray (tray.cpp) ---
  // The rows that the tray of a category shows in the running level: all items that it offers, or those that
  // the player owns. The bundles are the loaded ones.
  static std::vector<Table*> GetTablesV2(MyGame::Category category,
                                         const std::vector<std::string>& bundleIdList, bool isShop,
                                         GameMode gameMode);
  // A new level chooses anew which items its trays leave out.
  static void ClearIrrelevantItemCache();
};
