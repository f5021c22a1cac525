#pragma once
// What a scored look was made of, for the reports at the end of a level: which items were free or priced,
// favoured by the level, owned before it or unlocked in it. It has no effect on the score.
#include <array>
#include <string>
#include <vector>

#include "game/analytics/item_groups.h"
#include "game/foundation/vocabulary.h"

// An item with everything that decides where it is counted.
struct AppliedItem {
  std::string id;
  MyGame::Category category = MyGame::Category::None;
  std::string placement;
  bool isPriced = false;
  bool isHot = false, isPerfect = false, isRelevant = false;  // to the level
  bool isInCatalogue = false;
  bool isInAiLook = false;  // part of a ready-made look: such items are counted apart
};

class AppliedItems {
 public:
  using Look = analytics::Look;
  using Section = analytics::Section;
  using Kind = analytics::Kind;

  // Items of one kind. The lists may hold fewer than were counted: see Add.
  struct Group {
    std::vector<std::string> ids, places;
    std::vector<std::string> types;  // of Closet: "locked", "hot" or "perfect"
    int count = 0;
  };
  const Group& Of(Look look, Section section, Kind kind) const;

  void Add(const AppliedItem& item);
  // An item that the player has just unlocked with coins or diamonds.
  void AddPurchase(const AppliedItem& item);
  const std::vector<std::string>& Purchases(Look look, Section section) const;

  // For a new look. The unlocks of the level stay until they are forgotten too.
  void Reset();
  void ResetPurchases();

  // The items of a section over all kinds.
  int Total(Look look, Section section) const;
  // Ids joined with ",", or "none".
  static std::string Joined(const std::vector<std::string>& ids, bool eachOnce = false);

 private:
  Group& At(Look look, Section section, Kind kind);
  void AddRelevance(const AppliedItem& item);
  void AddFree(const AppliedItem& item);
  void AddPriced(const AppliedItem& item, Kind kind, const char* word);
  void AddToCloset(const AppliedItem& item, Section section, const char* word);

  std::array<std::array<std::array<Group, 9>, 6>, 2> groups_;
  std::array<std::array<std::vector<std::string>, 6>, 2> purchases_;
};
