/*
 * Chooses an arrangement by cutting each model code down to the person before the underscore and
 * looking the persons up in a table. Parties of two use kPairs and parties of three use kTrios;
 * whatever has no row becomes Custom.
 */
#include "game/gamedata/levels/bridal_party.h"

namespace {

using Layout = BridalPartyLayoutType;

// The order counts: "brd" with "bms" is a different arrangement from "bms" with "brd".
struct Pair {
  std::string_view main, companion;
  Layout layout;
};
// Codes must match in full, so "brdm" and "brdxl" need rows of their own and never fall back to
// "brd". Companions are looked up as they are, hence the separate row for "bms" with "brdbra".
constexpr Pair kPairs[] = {
    {"brd", "grm", Layout::BrideWithGroom},
    {"brd", "bms", Layout::BrideWithBridesmaid},
    {"brd", "mob", Layout::BrideWithMotherOfBride},
    {"brd", "brd", Layout::BrideWithBride},
    {"brd", "gms", Layout::BrideWithGroomsmen},
    {"brdm", "grm", Layout::BrideWithGroom},
    {"brdm", "bms", Layout::BrideWithBridesmaid},
    {"brdm", "mob", Layout::BrideWithMotherOfBride},
    {"brdm", "brd", Layout::BrideWithBride},
    {"brdm", "gms", Layout::BrideWithGroomsmen},
    {"brdxl", "grm", Layout::PlusSizeBrideWithGroom},
    {"brdxl", "bms", Layout::PlusSizeBrideWithTwoBridesmaids},
    {"brdxl", "mob", Layout::PlusSizeBrideWithMotherOfBride},
    {"brdxl", "gms", Layout::BrideWithGroomsmen},
    {"brdxl", "brd", Layout::BrideWithBride},
    {"bms", "brd", Layout::BridesmaidWithBride},
    {"bms", "brdbra", Layout::BridesmaidWithBride},
    {"bms", "gms", Layout::BridesmaidWithGroomsmen},
    {"bms", "bms", Layout::BridesmaidWithBridesmaid},
    {"bms", "mob", Layout::BridesmaidWithMotherOfBride},
    {"bms", "grm", Layout::BridesmaidWithGroom},
    {"bmsxl", "bms", Layout::PlusSizeBridesmaidwithBridesmaid},
    {"mob", "brd", Layout::MotherOfBrideWithBride},
    {"mobt", "brd", Layout::MotherOfBrideWithBride},
    {"gay", "grm", Layout::GroomWithGroom},
};
// Two companions of the same kind.
constexpr Pair kTrios[] = {
    {"brd", "bms", Layout::BrideWithTwoBridesmaids},
    {"brdxl", "bms", Layout::PlusSizeBrideWithTwoBridesmaids},
    {"mob", "brd", Layout::MotherOfBrideWithTwoBrides},
    {"bms", "bms", Layout::BridesmaidwithTwoBridesmaid},
};

// "brd" of "brd_a"
std::string_view Person(std::string_view model) { return model.substr(0, model.find('_')); }

// In a party of two, brides from other countries stand like any bride.
std::string_view Bride(std::string_view person) {
  // "brdmex" becomes "brd"; codes outside this list, such as "brdxl", pass through unchanged.
  for (std::string_view bride : {"brdind", "brdbra", "brdmex", "brdtur"})
    if (person == bride) return "brd";
  return person;
}

// The size is deduced, so one search serves both tables and rows can be added freely. The first
// match wins.
template <std::size_t size>
Layout Find(const Pair (&table)[size], std::string_view main, std::string_view companion) {
  for (const Pair& pair : table)
    if (pair.main == main && pair.companion == companion) return pair.layout;
  return Layout::Custom;
}

}  // namespace

// "brdind_a" with "grm_b" becomes "brd" with "grm", which is BrideWithGroom. Only the main model
// goes through Bride.
Layout GetBridalPartyLayoutType(std::string_view mainModel, std::string_view companionModel) {
  return Find(kPairs, Bride(Person(mainModel)), Person(companionModel));
}

Layout GetBridalPartyLayoutType(std::string_view mainModel, std::string_view firstCompanion,
                                std::string_view secondCompanion) {
  // Letters after the underscore do not count, so "bms_a" and "bms_b" are of the same kind. The
  // main model is not passed through Bride here, so "brdind_a" with two bridesmaids gives Custom.
  if (Person(firstCompanion) != Person(secondCompanion)) return Layout::Custom;
  return Find(kTrios, Person(mainModel), Person(firstCompanion));
}
