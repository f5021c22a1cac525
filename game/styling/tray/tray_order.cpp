/*
 * Sorts row positions into groups by their flags and joins the groups into one list. Of puts each
 * row into the first group whose test it meets, arranges the favourites by pattern or by chance,
 * and appends the others. The places are indexes into the given rows, so they hold only while the
 * caller keeps those rows in the same order.
 */
#include "game/styling/tray/tray_order.h"

#include <algorithm>

#include "engine/core/text.h"
#include "game/foundation/library/better_list.h"

namespace {

using Places = std::vector<std::size_t>;

// Each slot pulls the next fitting item forward and leaves the others in order. With 4 and 1
// perfect, 2 hot and the pattern "P,H", the places 4 1 2 become 4 2 1. A slot without a fitting
// item takes up no place.
Places ByPattern(Places favourites, std::span<const TrayOrder::Row> rows, std::string_view pattern) {
  auto next = favourites.begin();
  for (const std::string& slot : engine::Split(pattern, ',')) {
    if (slot != "P" && slot != "H") continue;
    auto found = std::find_if(next, favourites.end(),
                              [&](std::size_t at) { return rows[at].isPerfect == (slot == "P"); });
    if (found != favourites.end()) std::rotate(next++, found, found + 1);
  }
  return favourites;
}

}  // namespace

TrayOrder TrayOrder::Of(std::span<const Row> rows, const Rules& rules) {
  Places favourites, catalogue, seasonal, fresh, rest;
  for (std::size_t at = 0; at < rows.size(); ++at) {
    const Row& row = rows[at];
    // Inserting at the front reverses these rows, so the later of two perfect items comes first.
    if (row.isPerfect) favourites.insert(favourites.begin(), at);
    else if (row.isHot) favourites.push_back(at);
    else if (row.isInCatalogue) catalogue.insert(catalogue.begin(), at);
    else if (row.isFresh && row.isSeasonal) seasonal.push_back(at);
    else if (row.isFresh) fresh.insert(fresh.begin(), at);
    else rest.push_back(at);
  }

  TrayOrder order;
  order.places =
      rules.shufflesFavourites ? BetterList::Shuffle(favourites) : ByPattern(favourites, rows, rules.pattern);
  // Taken out before the shuffle, which could move it, and put back at the very end.
  if (rules.pinsLast && !rest.empty()) {
    order.pinned = rest.back();
    rest.pop_back();
  }
  if (rules.shufflesRest) BetterList::Shuffle(rest);
  for (const Places* group : {&catalogue, &seasonal, &fresh, &rest})
    order.places.insert(order.places.end(), group->begin(), group->end());
  if (order.pinned) order.places.push_back(*order.pinned);
  return order;
}

bool TrayOrder::PinLastItemConfig(MyGame::SubCategory theme, MyGame::Category category) {
  using enum MyGame::Category;
  using MyGame::SubCategory;
  auto among = [category](std::initializer_list<MyGame::Category> canvases) {
    return std::ranges::count(canvases, category) > 0;
  };
  switch (theme) {
    case SubCategory::Shesaidyes: return among({BG, Face, Groom, Hair, Jewellery, Prop, Ring});
    case SubCategory::Thefirstdance: return among({BG, Face, Groom, Hair, Jewellery, Furniture});
    case SubCategory::Princessweddings:
      return among({BG, Accessory, Eyes, Prop, Lips, Hair, Jewellery, Furniture});
    default: return false;
  }
}
