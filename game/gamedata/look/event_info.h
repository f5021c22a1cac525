#pragma once
// A look: what a person wears in one level. The player's, an opponent's, a make-over and a design are all of
// this kind; looks are held by std::shared_ptr, since a saved design
// and the running level may hold the same one.
#include <array>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/json.h"
#include "game/foundation/vocabulary.h"
#include "game/gamedata/look/pieces.h"

class Table;

// Item numbers count from 1; 0 means no item, -1 unset. Accessories, jewellery and face paint take several
// items, one for each placement slot. The pieces of design mode have no numbers here, but lists of their own.
//
// There are two stored forms. The record JSON of the player's state holds the fields of the description
// below; the dictionary of the look file (Serialise) holds the item numbers. Placement slots are in neither:
// after a restart a look is shown by its picture.
class EventInfo {
 public:
  int eventID = 0;  // the level it belongs to
  int multiplayerOfflineID = 0;
  MyGame::EventCategory type = MyGame::EventCategory::StyleDiary;
  MyGame::Category currentCat = MyGame::Category::Dress;  // the canvas that was open last; only stored
  int Model_No = 0;
  bool isCracked = false;  // the level was completed
  float score = 0;         // the best, 0 to 100
  int MYDDress = 0;        // base dress of design mode
  std::vector<std::string> patternItemsInstanceIdsForMYDDressing;
  // Items of the categories that take several, in the order of putting on.
  std::vector<int> AccessoryToBeCleared, RudeDizafaceToBeCleared, JewelleryToBeCleared;
  std::int64_t crackedTime = 0;  // first completion, in seconds since 1970

  EventInfo() = default;
  // From the look dictionary.
  explicit EventInfo(const engine::Json& dictionary) { Deserialise(dictionary); }

  // --- Reading ---
  MyGame::Category SelectedCategory() const { return selectedCategory; }
  int SelectedItemIndex() const { return selectedItemIndex; }
  // Placement slot to item number; -1 where something was taken off.
  using Slots = std::map<std::string, int>;
  const Slots& GetAccList() const { return AccessoryList; }
  const Slots& GetJwlList() const { return JewelleryList; }
  const Slots& GetRudeDizafaceList() const { return RudeDizafaceList; }
  int GetAccListCount() const { return static_cast<int>(AccessoryList.size()); }
  int GetJwlListCount() const { return static_cast<int>(JewelleryList.size()); }
  int GetRudeDizafaceListCount() const { return static_cast<int>(RudeDizafaceList.size()); }

  // The category's item number; of several items or pieces the last.
  int getDressIndex(MyGame::Category category) const;
  // The same as an id: "dress_12", and "dress_0" for no item.
  std::string GetOutfitID(MyGame::Category category) const;
  static std::string GetMultipleItemData(MyGame::Category category, int value);
  // "dress/dress_12"; empty when the category is unset.
  std::string GetPath(MyGame::Category category) const;
  // The number by which the side panel ticks off its required canvases.
  int GetSideTabTickIndex(MyGame::Category category) const;
  // Where the level stands in the order of its mode.
  int GetlevelOrderIndex(GameMode gameMode) const;

  // --- Dressing ---
  // The player's choice; taking hair off gives 0 instead of -1.
  void setValues(const Table& table);
  void setValues(MyGame::Category cat, int ind);
  // An item of a category with slots replaces the one in its slot; -1 changes nothing there.
  void SetCatValue(MyGame::Category category, int value);
  // The same with the slot given; without one the item only counts as the category's last.
  void PutOn(MyGame::Category category, int value, const std::string& slot);
  // Takes off what is in a slot.
  void RemoveSpecificItem(MyGame::Category cat, const std::string& key);
  // Takes off the accessories, jewels or face paint that the player does not own yet.
  void RemoveLockedAsset(MyGame::Category cat);
  // The same for any reason: item number, and the slot that its layout names.
  void RemoveItems(MyGame::Category cat, const std::function<bool(int item)>& isTakenOff,
                   const std::function<std::string(int item)>& slotOf);
  // Undresses for a new try: every number becomes 0, or -1.
  void ResetItemId() { Undress(0); }
  void setBackToDefault() { Undress(-1); }
  // Fills what this look lacks from another one, and takes its slots and pieces.
  void CopyItemsFormOther(const EventInfo* makeOverlook);

  // --- Completion ---
  void levelComplete(float score);
  // Keeps the higher score.
  void SetScore(float sc);

  // --- The look dictionary ---
  engine::Json Serialise() const;
  // Starts from a new look. A missing key or a value of the wrong kind throws JsonError and changes nothing.
  void Deserialise(const engine::Json& dictionary);

  // --- Pieces of design mode ---
  // The pieces by category, as the player works on them. The stored list follows each change of a piece, but
  // not the undressing of a new try: only the next change of a piece replaces what was stored.
  const std::vector<MYDCategoryItems>& mydItems() const { return Working(); }
  const std::vector<MYDCategoryItems>& StoredPieces() const { return mydItemsList; }
  void InitMYD();
  void SyncMYDToList();
  void SyncMYDFromList();
  using Piece = std::shared_ptr<MYDAppliedItem>;
  Piece AddMYDItem(MyGame::Category category, int itemId, PiecePosition position, float rotationZ);
  Piece AddMYDItem(MyGame::Category category, int itemId, PiecePosition position, float rotationZ,
                   const std::string& spriteName);
  // These answer null when there is no such piece.
  Piece UndoLastMYD(MyGame::Category cat);
  Piece GetItem(MyGame::Category cat, int itemId) const;
  Piece GetMYDAppliedItem(MyGame::Category category, const std::string& name, int itemId) const;
  Piece RemoveMYDAppliedItem(MyGame::Category category, const std::string& name, int itemId);
  void RemoveMYDItem(MyGame::Category cat, const Piece& item);
  void ClearMYD(MyGame::Category cat);
  void RemovePatternInstanceIDAppliedForDress(const std::string& instanceId);

 private:
  friend const engine::TypeInfo& DescribeType(const EventInfo*);
  // A category with slots: its slots, and its items in the order of putting on.
  struct Several {
    Slots& slots;
    std::vector<int>& order;
  };
  std::optional<Several> SeveralOf(MyGame::Category category);
  const std::vector<int>* OrderOf(MyGame::Category category) const;
  int* NumberOf(MyGame::Category category);
  void Undress(int value);
  void UndressPieces();
  static std::string NewInstanceId(MyGame::Category category, int itemId);
  void CopyPieces(const EventInfo& other);
  std::vector<MYDCategoryItems>& Working() const;
  MYDCategoryItems* PiecesOf(MyGame::Category category) const;

  std::array<int, 54> numbers{};  // by category
  Slots AccessoryList, RudeDizafaceList, JewelleryList;
  MyGame::Category selectedCategory = MyGame::Category::Dress;  // of the last row that was chosen
  int selectedItemIndex = 0;
  std::vector<MYDCategoryItems> mydItemsList = NoPieces();       // the stored pieces
  mutable std::optional<std::vector<MYDCategoryItems>> working;  // made from them when first asked for
  bool isOneList = true;                                         // undressing empties the stored pieces too
  static std::vector<MYDCategoryItems> NoPieces();
};
DESCRIBE_DECLARED(EventInfo)
