/*
 * Reads the player's stored catalogue record and answers what is owned, how many videos were
 * counted and whether catalogues have been introduced. Each question goes to the record afresh
 * through Data, so nothing here needs updating when the record changes.
 */
#include "game/catalog_system/data/progression.h"

#include <algorithm>

#include "game/persistence/saved.h"

namespace {

// Returns a copy, and a default entry for a catalogue without a record, so callers need no test
// for a missing one. Changes to the copy do not reach the record.
CatalogProgression EntryOf(int catalogId) {
  const auto& entries = CatalogProgress::Data().catalogDatas;
  auto found = std::ranges::find(entries, catalogId, &CatalogProgression::catalogId);
  return found == entries.end() ? CatalogProgression() : *found;
}

}  // namespace

CatalogProgressionData& CatalogProgress::Data() { return Saved::catalogProgressionData; }
// Ids below 1 are refused before the record is searched, so 0, the default id of a row, does not
// count as owned.
bool CatalogProgress::IsCatalogOwned(int catalogId) { return catalogId >= 1 && EntryOf(catalogId).isOwned; }
int CatalogProgress::VideoCount(int catalogId) { return EntryOf(catalogId).videoCount; }

std::vector<CatalogProgression> CatalogProgress::GetOwnedDatas() {
  std::vector<CatalogProgression> owned = Data().catalogDatas;
  std::erase_if(owned, [](const CatalogProgression& entry) { return !entry.isOwned; });
  return owned;
}

bool CatalogProgress::IsIntroduced() {
  return Saved::FTUE_CATALOG_INTRO_SHOWN >= 1 || Saved::FTUE_CATALOG_LEVEL_VISITED == 1;
}
