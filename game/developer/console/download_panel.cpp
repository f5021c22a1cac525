/*
 * Follows the asset bundle downloader through its progress event and shows the level, mode and
 * file count it reports. Apart from that, it gathers the tables for each item category of the
 * current level into m_allTableList, which the console counts.
 */
#include "game/developer/console/download_panel.h"

#include <fmt/format.h>

#include <utility>

#include "game/content/asset_bundle_api.h"
#include "game/content/downloads/asset_bundle_downloader.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/player/qorv_player_state.h"

COMPONENT(TestApplyRandomItems,
          (m_downloadPanel, m_downloadSlider, m_levelText, m_downloadText, m_eventTypeText), ())

constexpr std::pair<GameMode, const char*> kTags[] = {{GameMode::SinglePlayer, "SP"},
                                                      {GameMode::Multiplayer, "MP"},
                                                      {GameMode::SpecialEvents, "SE"},
                                                      {GameMode::SpecialChallenge, "SC"}};

void TestApplyRandomItems::OnCreate() {
  // Hidden until the first progress event, which switches the panel on.
  InitShowDownloading();
  AssetBundleDownloader::DownloadProgressEvent.Add(this, &TestApplyRandomItems::DownloadProgress);
}

void TestApplyRandomItems::DownloadProgress(int current, int total) {
  const AssetBundleDownloader& downloader = AssetBundleDownloader::Instance();
  m_downloadPanel->SetActive(true);
  // A total of zero shows a full bar and avoids dividing by zero; 3 files of 4 give 0.75.
  m_downloadSlider->SetValue(total > 0 ? static_cast<float>(current) / total : 1);
  m_levelText->SetText(fmt::format("Level: {}", downloader.LevelDownloading()));
  m_downloadText->SetText(fmt::format("{}/{}", current, total));
  // A mode that is not in kTags leaves the previous tag standing.
  for (const auto& [mode, tag] : kTags)
    if (mode == downloader.ModeDownloading()) m_eventTypeText->SetText(tag);
}

void TestApplyRandomItems::ApplyAllFreeItems() {
  const auto& bundles = AssetBundleAPIBehaviour::Instance().currentAssetBundleLevelInfoData.assetBundleList;
  // Cleared first, or a second call would append its lists to the old ones.
  m_allTableList.clear();
  for (MyGame::Category category : Qorv::GameManager::ItemCategory)
    m_allTableList.push_back(QorvPlayerState::GetTablesV2(category, bundles, true, CurrentLevel::mode));
}
