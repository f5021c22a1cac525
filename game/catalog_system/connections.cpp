// What the lower floors ask about catalogues.
#include "game/analytics/state.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/catalog_system/data/progression.h"
#include "game/content/owners.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/owners.h"
#include "game/gamedata/manager/start_assets.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/owners.h"

using Qorv::GameManager;

namespace {

// Copies the selected row and its catalogue's figures into the analytics state. Without a selected
// row or a loaded configuration it returns at once, and the state keeps what it had. The cost is
// the sum cached by InitCatalogDataInfo, whereas the discount is the value of this moment.
void TellAnalytics(analytics::State& now) {
  const CatalogDataInfo* row = GameManager::CurrentSelectedCatalog_Analytics;
  if (!row || !GameManager::catalogConfig) return;
  const CatalogData& data = GameManager::catalogConfig->catalogData;
  now.catalogue.selected =
      analytics::CatalogueItem{row->catalogid, row->localizationkey, row->theme,
                               row->item,      row->Category(),      {row->amountType, row->amount}};
  now.catalogue.ownership = CatalogProgress::GetCatalogAnalyticsState(row->catalogid);
  now.catalogue.cost = data.GetActualCatalogCost(row->catalogid);
  now.catalogue.discount = data.discount;
  now.catalogue.videos = CatalogProgress::VideoCount(row->catalogid);
  // Every item is open: nothing is ever offered, alone or with its catalogue.
  now.catalogue.whole = false;
  now.catalogue.locked = std::nullopt;
}

// Installs the look-ups that other parts of the game ask through. The lambdas hold references to
// the configuration and its data, so that object must stay alive for as long as they can be
// called.
void Answer(CatalogConfig& config) {
  CatalogData& data = config.catalogData;
  content::Ask().catalogueBundles = [&data] { return data.GetCatalogBundleList(); };
  content::Ask().catalogueBackground = [&config] { return config.bgBundleName; };
  Qorv::Ask().catalogueEntry = CatalogConfig::EntryOf;
  Qorv::Ask().catalogueEntries = [&data](int catalogue) {
    std::vector<Qorv::Owners::CatalogueEntry> entries;
    for (const CatalogDataInfo* row : data.GetCatalogDataInfoList(catalogue))
      entries.push_back({row, row->defaultGroupId, row->Category()});
    return entries;
  };
  persistence::Ask().catalogueBundle = CatalogConfig::BundleOf;
  analytics::Ask().appliedCatalogue = [] {
    const auto& worn = GameManager::catalogDataApplied;
    // front() needs at least one worn row, hence the test for empty first.
    return worn.empty() ? std::string() : worn.front()->localizationkey;
  };
}

// Initialised for its side effects alone: the lambda registers the analytics source and the update
// handler during static initialisation. The handler merely raises a flag, which InitConfig reads
// once, so the signal has to come before the configuration is loaded to count in that run.
[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource(TellAnalytics);
  GameDatas::appUpdated.Add([] { CatalogConfig::UseUpdateScenario = true; });
  return true;
}();

}  // namespace

// The order matters. The pointer is set first because static look-ups such as EntryOf go through
// it. Answer comes last, since an earlier question about bundles would fix their list before the
// saved store rows were applied.
START_ASSET(CatalogConfig::ASSET_PATH, CatalogConfig, [](CatalogConfig* config) {
  GameManager::catalogConfig = config;
  config->InitConfig();
  Answer(*config);
})
