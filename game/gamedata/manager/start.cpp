// The manager's start: it loads the configurations, one in a frame, and signs in.
#include "engine/render/texture.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/library/trace_logger.h"
#include "game/gamedata/items/item_price_config.h"
#include "game/gamedata/levels/customer_requests.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/levels/new_themes.h"
#include "game/gamedata/look/default_looks.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/owners.h"
#include "game/gamedata/manager/start_assets.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/cloud/cloud_init_manager.h"

namespace Qorv {

COMPONENT(GameManager, (androidDefaultProfilePic), ())

// The price table stands before all that show prices, and the scoring tables before the remote configuration.
static constexpr const char* kConfigurations[] = {
    "Configs/ScoringSE",       "Configs/ScoringSP", "Configs/ScoringMP", "Configs/ItemReduction",
    "CustomerRequestConfigSO", "ItemPriceConfig",   "CatalogConfig",     "FreshArrivalConfig",
    "DefaultSkintoneConfig",   "NewThemeLevelsSO",  "LevelCardsSO",      "SurpriseRewardConfig",
    "RedeemCodeConfig"};

START_ASSET("CustomerRequestConfigSO", CustomerRequestConfig,
            [](CustomerRequestConfig* config) { GameManager::customerRequestConfig = config; })
START_ASSET("ItemPriceConfig", ItemPriceConfig, [](ItemPriceConfig* config) {
  GameManager::itemPriceConfig = config;
  config->InitConfig();
})
START_ASSET("DefaultSkintoneConfig", DefaultSkintoneConfig,
            [](DefaultSkintoneConfig* config) { GameManager::defaultSkintoneConfig = config; })
START_ASSET("NewThemeLevelsSO", NewThemeLevelsSO, [](NewThemeLevelsSO* config) {
  GameManager::m_newThemeLevelsSO = config;
  config->Initalize();
})
START_ASSET("LevelCardsSO", LevelCardsSO, [](LevelCardsSO* config) { GameManager::levelCardsSO = config; })

Owners& Ask() {
  static Owners owners;
  return owners;
}

GameManager& GameManager::Instance() {
  if (!m_instance) m_instance = engine::Object::FindAny<GameManager>(true);
  if (!m_instance) engine::Object::Make("GameManager")->Add<GameManager>();
  return *m_instance;
}

void GameManager::OnCreate() {
  if (m_instance && m_instance != this) {
    GetObject()->Remove(this);
    return;
  }
  m_instance = this;
  GetObject()->SurviveSceneLoads();
#ifdef NDEBUG
  Trace::Logger::DisableLog();  // players have no console; the log file has every line all the same
#endif
  Ask().startDiscounts();
  StartRoutine(DelayedLoad());
}

engine::Routine GameManager::DelayedLoad() {
  co_await LoadResourceData();
  CloudInitManager& cloud = CloudInitManager::Instance();
  cloud.StartRoutine(cloud.SignIn(false));  // the game goes on meanwhile
  co_await engine::NextFrame();
  GAHelper::LogFireBaseEvent("mark_test_user", "is_tester", "no", true);
}

engine::Routine GameManager::LoadResourceData() {
  co_await engine::NextFrame();  // the first scene is on the screen by then
  if (GameDatas::DiskSpaceAvailable()) AssetBundleLevelInfo::Load();
  for (const char* path : kConfigurations) co_await StartAssets::Load(path);
  isLoaded = true;
  loaded.Raise();
  co_await engine::NextFrame();
}

}  // namespace Qorv
