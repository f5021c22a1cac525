/*
 * Hands the three kinds of request to the object behind foundation::Ask(), differing only in the
 * way they name, with the caller's source location passed along.
 */
#include "game/foundation/scenes/go.h"

#include "game/foundation/owners.h"

using enum foundation::Owners::Way;

void GoTo(Place place, const Visit& visit, std::source_location by) {
  foundation::Ask().open(place, visit, AsItsButton, by);
}
void GoStraightTo(Place place, const Visit& visit, std::source_location by) {
  foundation::Ask().open(place, visit, Straight, by);
}
void GoSlowlyTo(Place place, const Visit& visit, std::source_location by) {
  foundation::Ask().open(place, visit, Slow, by);
}
