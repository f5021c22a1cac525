#pragma once
// Which items a tray of the running level shows, and what they are to that level.
#include <span>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"
#include "game/styling/tray/tray_order.h"

class EventInfo;
class Table;

// A tray: the items of a canvas that the level offers, or those that the player owns.
struct TrayKey {
  MyGame::Category category = MyGame::Category::None;
  MyGame::SubCategory subCategory = MyGame::SubCategory::Modern;  // the theme
  bool isShop = true;
  bool operator==(const TrayKey&) const = default;
};

struct TrayItems {
  // Whether the tray ends with the card for wearing nothing.
  static bool IsNoneEligibleCategory(const TrayKey& tray);
  // The rows that get a card, in the order of the catalogue.
  static std::vector<const Table*> Gather(const TrayKey& tray);
  // Against the clock no item is marked in any way.
  static TrayOrder::Row Describe(const Table& row);
  static bool IsBlank(const Table& row);
  // The numbers of what she wears of a canvas whose items are worn several at a time, in the order of putting on.
  static std::span<const int> WornTogether(const EventInfo& look, MyGame::Category category);
  // Whether she wears this row's item; of several each one counts.
  static bool IsWorn(const EventInfo& look, const Table& row);
  // How the reports name the choice of nothing: "music_none".
  static std::string NoneId(MyGame::Category category);
};
