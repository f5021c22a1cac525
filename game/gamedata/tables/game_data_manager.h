#pragma once
// The game's built-in tables, and what they say about a level or an item. The remote configuration may
// replace some of them. Special events, special challenges and the design mode answer for their own levels:
// see LevelSource.
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "game/foundation/vocabulary.h"
#include "game/gamedata/items/outfit_datas.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/levels/bridal_party.h"
#include "game/gamedata/levels/level_table.h"
#include "game/gamedata/look/companion_looks.h"

struct GameDataManager {
  // Reads all tables. Later calls do nothing. Before the first one, questions are answered from empty tables.
  static void Init();

  // Write the saved records; the player's state also goes to the cloud when that is wanted and allowed.
  static void SavePlayerData(bool toCloud);
  static void SaveGameData();

  // --- Tables that the remote configuration replaces, in the form of the built-in ones. A text that is no
  // such table is an error in the log and leaves the old one. ---
  static void OverwriteCoinMultiplierData(const std::string& text, GameMode mode);
  static void OverwriteScoreMultiplierData(const std::string& text, bool isSinglePlayer);
  static void OverwriteOutfitCategory(const std::string& text, bool isSinglePlayer);
  static void OverwriteMultiplayerBotScoreControllerData(const std::string& text);
  static void OverwriteItemCostDataV2(const std::string& text);
  // The text of the opponents' factors that are in force.
  static const std::string& BotScoreData();
  static const LockedItemCurrecyData& ItemCostData();

  // --- Levels. A position is the 0-based place in the order of the mode, a level is its id ---
  static EventsContestScriptableObject& EventsContest(GameMode mode);
  // The order as it is stored: the ids of single-player levels, but ids + 1 of versus levels.
  static std::vector<int> GetLevelOrderList(GameMode mode);
  static std::vector<int> GetLevelOrder(GameMode mode) { return GetLevelOrderList(mode); }
  // The level at a position; past the end the last one.
  static int GetLevelOrder(GameMode mode, int position);
  // The same without a way out: -1 for a position that is not in the order.
  static int GetLevelOrderIndex(GameMode mode, int position);
  // The position of a value as it is stored, or -1.
  static int GetIndexLevelOrder(GameMode mode, int value);

  // By position; past the end the last value.
  static float GetCoinMultiplierForLevel(int position, GameMode mode);
  static float GetScoreMultiplier(int position, GameMode mode);
  // How much of their score opponents get; 0.9 when the table does not say.
  static float GetMultiplayerBotScoreControllerDataForLevel(int level);
  // The number of the level's header picture.
  static int GetMultiplayerEventHeaderDataForLevel(int level);
  static int GetSingleplayerEventHeaderDataForLevel(int level);

  // Item ids that a level favours.
  static std::vector<std::string> GetHotItemsForLevel(int level, GameMode mode);
  static std::vector<std::string> GetPefectItemsForLevel(int level, GameMode mode);
  static std::vector<std::string> getRelevantItemsForLevel(int level, GameMode mode);
  // By "Hot", "Perfect" or "Relevant".
  static std::vector<std::string> GetTaggedItemsForLevel(int level, GameMode mode, const std::string& tag);
  // The ids in a level's entry of such a table.
  static std::vector<std::string> SplitTaggedItems(const std::vector<std::string>& list, int level);

  // --- Items ---
  // The layouts of a category. While an event or a challenge runs, its own table counts.
  static OutfitDatas& GetOutfitData(MyGame::Category category);
  // Null for an item without a layout; the texts are empty then.
  static const OutfitInfo* GetOutfitInfo(MyGame::Category category, const std::string& itemId);
  static std::string GetOutfitPlacement(MyGame::Category category, const std::string& itemId);
  static std::string GetOutfitLayerName(MyGame::Category category, const std::string& itemId);

  // Item id to the kind of mask that a garment needs.
  using MaskLookup = std::map<std::string, std::string>;
  static const MaskLookup& AccessoryMaskLookup();
  static const MaskLookup& BottomMaskLookup();
  static const MaskLookup& DressMaskLookup();
  static const MaskLookup& TopMaskLookup();

  // --- People ---
  static CompanionLooksScriptableObject& CompanionLooks();
  // Choose what the model of the running level wears before the player dresses it: see
  // RunState::CurrentInnerWear and CurrentGroom.
  static void GetRandomSkintoneAndInner(const std::string& model);
  static void GetRandomGroom(const std::string& model);
  static BridalPartyLayoutType GetBridalPartyLayoutType(std::string_view mainModel,
                                                        std::string_view companionModel) {
    return ::GetBridalPartyLayoutType(mainModel, companionModel);
  }
  static BridalPartyLayoutType GetBridalPartyLayoutType(std::string_view mainModel,
                                                        std::string_view firstCompanion,
                                                        std::string_view secondCompanion) {
    return ::GetBridalPartyLayoutType(mainModel, firstCompanion, secondCompanion);
  }

  // Whether versus levels of a milestone wait to be played.
  static bool HasUnplayedMultiplayerMilestones();
  static void SetHasUnplayedMultiplayerMilestones(bool has);
};
