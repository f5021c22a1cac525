/*
 * Sorts the items of a look into groups by look, section and kind, from which counts and id lists
 * for reports are read. Add picks the path: free items go to AddFree, priced ones to AddPriced or
 * straight to the closet, and all of these fill groups_. Unlocked ids are kept apart in
 * purchases_, which decides between locked and closet, so AddPurchase has to come before Add. One
 * item can land in several groups, and Total chooses its kinds so that none is counted twice in a
 * section.
 */
#include "game/gamedata/manager/applied_items.h"

#include <algorithm>

#include "engine/core/text.h"
#include "game/foundation/library/lists.h"

using Look = AppliedItems::Look;
using Section = AppliedItems::Section;
using Kind = AppliedItems::Kind;
using MyGame::Category;

namespace {

// The kinds by relevance are left out, because AddRelevance already counts the same items as
// Locked or Free.
constexpr Kind kWorn[] = {Kind::Free, Kind::Locked, Kind::Hot, Kind::Perfect};

Look LookOf(const AppliedItem& item) { return item.isInAiLook ? Look::Ai : Look::Player; }

// Accessories, jewels and face paint are reported apart.
Section SectionOf(Category category) {
  switch (category) {
    case Category::Accessory: return Section::Accessories;
    case Category::Jewellery: return Section::Jewelleries;
    case Category::Rudedizaface: return Section::FacePaint;
    default: return Section::General;
  }
}
bool HasPlacesAndPrices(Section section) {
  return section == Section::Accessories || section == Section::Jewelleries;
}

// Check HasPlacesAndPrices first: every section other than Accessories comes out as
// CatalogueJewelleries.
Section CatalogueOf(Section section) {
  return section == Section::Accessories ? Section::CatalogueAccessories : Section::CatalogueJewelleries;
}
// Of the player's own accessories and jewels, those of the catalogues are counted apart once more.
Section PricedSectionOf(const AppliedItem& item) {
  Section section = SectionOf(item.category);
  return item.isInCatalogue && !item.isInAiLook ? CatalogueOf(section) : section;
}

}  // namespace

// The enum values serve as indices, so a new look, section or kind needs the arrays in the header
// to be large enough.
AppliedItems::Group& AppliedItems::At(Look look, Section section, Kind kind) {
  return groups_[static_cast<int>(look)][static_cast<int>(section)][static_cast<int>(kind)];
}
const AppliedItems::Group& AppliedItems::Of(Look look, Section section, Kind kind) const {
  return const_cast<AppliedItems*>(this)->At(look, section, kind);
}
const std::vector<std::string>& AppliedItems::Purchases(Look look, Section section) const {
  return purchases_[static_cast<int>(look)][static_cast<int>(section)];
}

void AppliedItems::Add(const AppliedItem& item) {
  // The order of the tests matters: an item that is both hot and perfect counts as hot. A priced
  // accessory or jewel that is neither goes to the closet alone, unless it was unlocked in this
  // level; then it counts as locked.
  Section section = SectionOf(item.category);
  if (!item.isPriced) AddFree(item);
  else if (item.isHot) AddPriced(item, Kind::Hot, "hot");
  else if (item.isPerfect) AddPriced(item, Kind::Perfect, "perfect");
  else if (HasPlacesAndPrices(section) && !Contains(Purchases(LookOf(item), section), item.id))
    AddToCloset(item, PricedSectionOf(item), "locked");
  else AddPriced(item, Kind::Locked, "locked");
}

// Free and priced items are also counted by whether they suit the level, each once.
void AppliedItems::AddRelevance(const AppliedItem& item) {
  Kind relevance = item.isPriced     ? item.isRelevant ? Kind::Relevant : Kind::Irrelevant
                   : item.isRelevant ? Kind::RelevantFree
                                     : Kind::IrrelevantFree;
  // Files under General whatever the category, so an accessory shows up here besides its own
  // section.
  Group& byRelevance = At(LookOf(item), Section::General, relevance);
  if (!AddOnce(byRelevance.ids, item.id)) return;
  ++byRelevance.count;
  Group& byKind = At(LookOf(item), Section::General, item.isPriced ? Kind::Locked : Kind::Free);
  // The second check keeps the count right when an id comes once as relevant and once as
  // irrelevant: both of those groups get it, but Locked or Free counts it once.
  if (AddOnce(byKind.ids, item.id)) ++byKind.count;
}

void AppliedItems::AddFree(const AppliedItem& item) {
  AddRelevance(item);
  Section section = SectionOf(item.category);
  if (section == Section::General) return;  // counted with its relevance
  Look look = section == Section::FacePaint ? Look::Player : LookOf(item);
  Group& group = At(look, section, Kind::Free);
  // The count rises with every call, while the lists below may skip repeats. The same accessory
  // added twice to the player's look gives a count of 2 and one id. Ids and places are then
  // filtered separately, so they need not match by position.
  ++group.count;
  if (section == Section::Jewelleries || look == Look::Ai) {
    group.ids.push_back(item.id);
    group.places.push_back(item.placement);
  } else {
    AddOnce(group.ids, item.id);
    AddOnce(group.places, item.placement);
  }
}

void AppliedItems::AddPriced(const AppliedItem& item, Kind kind, const char* word) {
  if (kind == Kind::Locked) AddRelevance(item);
  Section section = SectionOf(item.category);
  if (HasPlacesAndPrices(section)) {
    Group& group = At(LookOf(item), PricedSectionOf(item), kind);
    group.ids.push_back(item.id);
    group.places.push_back(item.placement);
    ++group.count;
    return;
  }
  // Locked ones were counted with their relevance.
  if (kind != Kind::Locked) {
    Group& group = At(LookOf(item), Section::General, kind);
    group.ids.push_back(item.id);
    ++group.count;
  }
  // Outside accessories and jewels an item not unlocked in this level goes to the closet in
  // addition to its kind: a hot dress counts under both Hot and Closet.
  if (!Contains(Purchases(LookOf(item), Section::General), item.id))
    AddToCloset(item, Section::General, word);
}

// The closet holds what the player owned before the level.
void AppliedItems::AddToCloset(const AppliedItem& item, Section section, const char* word) {
  Group& closet = At(LookOf(item), section, Kind::Closet);
  closet.ids.push_back(item.id);
  if (section != Section::General) closet.places.push_back(item.placement);
  // Each entry adds one id and one word, so the two lists match by position.
  closet.types.push_back(word);
  ++closet.count;
}

void AppliedItems::AddPurchase(const AppliedItem& item) {
  Section section = SectionOf(item.category);
  // Face paint has no purchase list of its own; AddPriced looks for it under General, so it must
  // be noted there.
  if (!HasPlacesAndPrices(section)) section = Section::General;
  AddOnce(purchases_[static_cast<int>(LookOf(item))][static_cast<int>(section)], item.id);
}

void AppliedItems::Reset() { groups_ = {}; }

void AppliedItems::ResetPurchases() {
  purchases_ = {};
  for (Look look : {Look::Player, Look::Ai}) At(look, Section::General, Kind::Closet).ids.clear();
}

int AppliedItems::Total(Look look, Section section) const {
  int total = 0;
  for (Kind kind : kWorn) total += Of(look, section, kind).count;
  // The closet of General repeats items that are already counted as locked, hot or perfect, so it
  // is left out. For accessories and jewels Add puts an item in either the closet or a worn kind,
  // so there it is added.
  if (section == Section::General) return total;
  total += Of(look, section, Kind::Closet).count;
  // Priced catalogue items of the player are filed only in the catalogue sections, so they are
  // added here. Free is not in the list, because AddFree files catalogue items under their
  // ordinary section.
  if (look == Look::Player && HasPlacesAndPrices(section))
    for (Kind kind : {Kind::Locked, Kind::Hot, Kind::Perfect, Kind::Closet})
      total += Of(look, CatalogueOf(section), kind).count;
  return total;
}

// With eachOnce the first occurrence decides the position: a, b, a becomes "a,b".
std::string AppliedItems::Joined(const std::vector<std::string>& ids, bool eachOnce) {
  if (ids.empty()) return "none";
  if (!eachOnce) return engine::Join(ids, ",");
  std::vector<std::string> distinct;
  for (const std::string& id : ids) AddOnce(distinct, id);
  return engine::Join(distinct, ",");
}
