#pragma once
// Which items of a category a tray shows. Plain rows go in, their places come out; nothing else is asked.
#include <map>
#include <span>
#include <string>
#include <string_view>
#include <unordered_set>
#include <vector>

#include "game/persistence/tray/item_reduction.h"

struct TrayFilter {
  // One item. The texts belong to whoever asks.
  struct Row {
    std::string_view label;  // its id
    std::string_view theme;
    std::string_view character;  // models that it is drawn for: "brd_a", or "none" for all
    std::string_view bundleTag;
    std::string catalogueBundle;  // of its catalogue, when that may be shown
    int price = 0;                // 0: free
    bool isUnlocked = false;
    bool hasLayout = true;  // it can be drawn
  };

  // A set of item ids that belong to whoever asks.
  using Ids = std::unordered_set<std::string_view>;

  struct Request {
    MyGame::Category category = MyGame::Category::Dress;
    bool isShop = true;          // all that the level offers; otherwise what the player owns
    bool showsOwned = true;      // the shop shows owned items too
    std::string_view model;      // code of the customer
    Ids bundles;                 // content that is loaded
    Ids hot, perfect, relevant;  // items that the level favours
    const std::vector<std::string>* only =
        nullptr;  // a special event lets the player choose from these alone
    QorvPlugin::RelvantIrrelevantItemData reduction;
    // Keeps one free item in a shop, that which the model wears or the last relevant one.
    bool isFreeTrimmed = false;
    std::string_view worn;  // id of the worn item
  };

  // The ids that the trays of a level leave out, by category. The first tray of a category decides
  // for the others; clear it when a level starts.
  using LeftOut = std::map<MyGame::Category, std::vector<std::string>>;

  // The places of the shown rows, in their order.
  static std::vector<std::size_t> Choose(std::span<const Row> rows, const Request& request, LeftOut& leftOut);
};
