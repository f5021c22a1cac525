#include "game/catalog_system/data/progression.h"

#include <algorithm>

#include "game/persistence/saved_properties.h"

namespace {

CatalogProgression EntryOf(int catalogId) {
  const auto& entries = CatalogProgress::Data().catalogDatas;
  auto found = std::ranges::find(entries, catalogId, &CatalogProgression::catalogId);
  return found == entries.end() ? CatalogProgression() : *found;
}

}  // namespace

CatalogProgressionData& CatalogProgress::Data() { return SavedProperties::catalogProgressionData; }
bool CatalogProgress::IsCatalogOwned(int catalogId) { return catalogId >= 1 && EntryOf(catalogId).isOwned; }
int CatalogProgress::VideoCount(int catalogId) { return EntryOf(catalogId).videoCount; }

std::vector<CatalogProgression> CatalogProgress::GetOwnedDatas() {
  std::vector<CatalogProgression> owned = Data().catalogDatas;
  std::erase_if(owned, [](const CatalogProgression& entry) { return !entry.isOwned; });
  return owned;
}

bool CatalogProgress::IsIntroduced() {
  return SavedProperties::FTUE_CATALOG_INTRO_SHOWN >= 1 || SavedProperties::FTUE_CATALOG_LEVEL_VISITED == 1;
}
