// What a server may change of the catalogues: the discount, the store's rows and the prices.
#include <algorithm>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/foundation/services/player_prefs.h"
#include "game/foundation/services/remote_config_manager.h"

using namespace engine;

// The shape of the store table's text: an object with the list inside it. Its rows replace the
// present ones as a whole.
struct CatalogRemoteStoreData {
  std::vector<CatalogDataStore> catalogDataStoreList;
};
DESCRIBE(CatalogRemoteStoreData, catalogDataStoreList)

struct CatalogCurrencyData {
  std::string item;
  MyGame::CurrencyType type = MyGame::CurrencyType::Coin;
  int amount = 0;
};
DESCRIBE(CatalogCurrencyData, item, type, amount)

struct CatalogRemoteData {
  std::vector<CatalogCurrencyData> currencyDatas;
};
DESCRIBE(CatalogRemoteData, currencyDatas)

namespace {

// The key is that of the remote configuration, and of the setting that keeps its last text.
struct RemoteTable {
  const char* key;
  void (*apply)(CatalogConfig& config, const std::string& text);
};
// Applied from top to bottom, both from saved text and from the server. A discount that is not a
// number becomes 0.
constexpr RemoteTable kTables[] = {
    {"catalog_discount",
     [](auto& config, auto& text) { config.catalogData.discount = ParseNumber<float>(text).value_or(0); }},
    {"catalog_store_data", [](auto& config, auto& text) { config.OverrideStoreRemoteData(text); }},
    {"catalog_currency_data", [](auto& config, auto& text) { config.OverrideCurrencyRemoteData(text); }},
};

// Turns unreadable text into an empty table after logging it. The two override methods take an
// empty table as no change, so bad text leaves the current rows alone.
template <class Table>
Table Read(const std::string& text) {
  try {
    return FromJson<Table>(text);
  } catch (const JsonError& error) {
    LogError("[CatalogConfig]: Data = {} Error: {}", text, error.what());
    return {};
  }
}

}  // namespace

// Applies the texts that an earlier run saved. A key with no saved text is skipped, which leaves
// the authored values in force.
void CatalogConfig::LoadCatalogData() {
  for (const RemoteTable& table : kTables)
    if (const std::string text = PlayerPrefsWrapper::GetString(table.key, ""); !text.empty())
      table.apply(*this, text);
}

void CatalogConfig::OnRemoteConfigLoaded() {
  for (const RemoteTable& table : kTables) {
    const std::string text = RemoteConfigManager::FetchString(table.key, "");
    // An empty answer neither changes the data nor overwrites the text saved before.
    if (text.empty()) continue;
    table.apply(*this, text);
    // Kept under the same key, so that LoadCatalogData can apply it at the next start without
    // waiting for the server.
    PlayerPrefsWrapper::SetString(table.key, text);
    PlayerPrefsWrapper::Save();
  }
}

bool CatalogConfig::OverrideStoreRemoteData(const std::string& text) {
  const auto rows = Read<CatalogRemoteStoreData>(text).catalogDataStoreList;
  // Assigning the list ends the life of pointers to the old store rows. The bundle list, once
  // filled, keeps its earlier names.
  if (!rows.empty()) catalogData.catalogDataStoreList = rows;
  return !rows.empty();
}

// Writes prices into the existing rows, so pointers to those rows stay valid and show the new
// price. Items that are not in the table are skipped. The result tells whether the text held any
// prices, not whether one of them matched.
bool CatalogConfig::OverrideCurrencyRemoteData(const std::string& text) {
  const auto prices = Read<CatalogRemoteData>(text).currencyDatas;
  auto& rows = catalogData.catalogDataInfoList;
  for (const CatalogCurrencyData& price : prices) {
    auto row = std::ranges::find(rows, price.item, &CatalogDataInfo::item);
    if (row == rows.end()) continue;
    row->amountType = price.type;
    row->amount = price.amount;
  }
  return !prices.empty();
}
