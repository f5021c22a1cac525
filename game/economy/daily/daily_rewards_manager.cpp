/*
 * Decides when a daily reward is due, opens its popup over the home screen and records the claim.
 * CheckRewards waits for the remote config, then the check either answers its callers and opens
 * the popup, or plans itself again through CheckLater, so that it runs as a slow loop on the
 * server's clock. The reward collection holds the chain and its times, and a separate setting
 * remembers that the popup was shown, which holds it back until a claim or the next reminder.
 * Changes to the collection are written at once, or at the end of an open file step.
 */
#include "game/economy/daily/daily_rewards_manager.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"
#include "game/economy/daily/daily_rewards_scene.h"
#include "game/foundation/clock/server_time_manager.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/foundation/strings.h"
#include "game/foundation/timing/singleton.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/info/level_info_popup.h"
#include "game/persistence/record_file.h"

using namespace engine;

namespace Qorv::DailyRewards {

COMPONENT(DailyRewardsManager, (), ())

namespace {

constexpr const char* kFile = "/RewardsCollactionDataNew.bin";
constexpr const char* kShown = "Daily_Reward_Shown";

// Seconds.
constexpr double kSoon = 1, kLater = 2, kLongestNap = 10;

// Before these the popup gives up. For whatever else lies over the home screen, it waits.
constexpr const char* kInTheWay[] = {Strings::SCENE_POPUP, Strings::SCENE_NO_INTERNET, Strings::SCENE_STORE,
                                     Strings::SCENE_MINI_GAME_LEVELSELECT, Strings::SCENE_DAILY_REWARDS};

void SetShown(bool isShown) {
  // Decide comes here on many checks, so the settings are written only when the flag really
  // changes.
  if (DailyRewardsManager::IsDailyRewardShown() == isShown) return;
  Settings::SetInt(kShown, isShown);
  Settings::Save();
}

}  // namespace

bool DailyRewardsManager::IsDailyRewardShown() { return Settings::GetInt(kShown) != 0; }

void DailyRewardsManager::OnCreate() {
  // A second manager stops here, before it loads the file or registers for events.
  if (!BecomeTheOne(Instance, this)) return;
  LoadData();
  if (m_rewardCollection.InitClaimTimeStamp(ServerTimeManager::NOW())) Changed();
  // After the money: a loss of power may pay a day twice, but uses none up unpaid.
  FileWriter::Step::ending.Add(this, &DailyRewardsManager::SaveData);
  LevelLoader::OnSceneLoadedAction.Add(this, &DailyRewardsManager::SceneLoaded);
}

void DailyRewardsManager::OnStart() {
  // The install time moves on to now at each start while either condition holds.
  if (Settings::GetInt("Daily_Reward_New_User") == 0 || CanShowDailyRewardRemote == 0)
    Settings::SetText("NewUserInstallTime", std::to_string(ServerTimeManager::NOW()));
}

// --- The chain ---

void DailyRewardsManager::LoadData() {
  RewardCollection builtIn;
  if (const auto* shipped = Resources::Get<RewardCollection>("RewardCollection")) builtIn = *shipped;
  m_rewardCollection = builtIn;
  // The shipped chain is the starting value over which the record is read. When that fails,
  // isLocked_ stops SaveData from writing over the file.
  isLocked_ = !RecordFile::Load(Places::Persistent() + kFile, m_rewardCollection);
  if (m_rewardCollection.RewardSets.empty()) m_rewardCollection.RewardSets = builtIn.RewardSets;
  m_rewardCollection.Repair();
}

void DailyRewardsManager::Changed() {
  isSaved_ = false;
  if (!FileWriter::Step::IsOpen()) SaveData();
}

void DailyRewardsManager::SaveData() {
  // On a full disk a claim waits with its money.
  if (isSaved_ || isLocked_ || !(FileWriter::Step::IsOpen() || GameDatas::DiskSpaceAvailable())) return;
  // After a failed write isSaved_ stays false, so the next change or step end tries again.
  isSaved_ = RecordFile::Save(Places::Persistent() + kFile, m_rewardCollection);
}

void DailyRewardsManager::OnRemoteConfigLoaded() {
  // The present value is the fallback, so a missing key changes nothing. The merge below is not
  // saved by itself; it reaches the file with the next change.
  CanShowDailyRewardRemote = RemoteConfigManager::FetchInt("show_daily_reward", CanShowDailyRewardRemote);
  if (const std::string chain = RemoteConfigManager::FetchString("daily_rewards_collection", "");
      !chain.empty())
    Guard("[DailyRewardsManager:] daily_rewards_collection",
          [&] { m_rewardCollection.Merge(FromJson<RewardCollection>(chain)); });
  IsRemoteDataFetched = true;
}

void DailyRewardsManager::DailyRewardCollected(bool collected, const std::string& rewardSetKey) {
  if (!collected) return CheckForDailyRewards();
  // Only the set with which the popup was opened can be claimed; any other key leaves the chain as
  // it is.
  if (CurrentRewardSet && CurrentRewardSet->Key == rewardSetKey) {
    m_rewardCollection.Claim(rewardSetKey, ServerTimeManager::NOW());
    IsRewardAvailable = false;
    Changed();
  }
  SetShown(false);
  CheckLater(kLater);
}

// --- Is a reward due? ---

void DailyRewardsManager::CheckRewards(std::function<void(bool)> onCheckRewardsComplete) {
  LogInfo("********** CheckRewards **********");
  // The callback is stored before the config is awaited, so it is in place however soon the check
  // runs.
  OnDailyRewardsCheckComplete.Add(std::move(onCheckRewardsComplete));
  RemoteConfigManager::WhenLoaded(this, [this] {
    OnRemoteConfigLoaded();
    CheckInit();
  });
}

void DailyRewardsManager::Answer(bool hasRewards) {
  // The list is emptied before it is raised: each callback hears one answer, and one that asks
  // again from inside lands in the new list.
  std::exchange(OnDailyRewardsCheckComplete, {}).Raise(hasRewards);
}

void DailyRewardsManager::CheckInit() {
  if (CanShowDailyRewardRemote != 0 && IsRemoteDataFetched) InvokeCheckForDailyRewards();
  else Answer(false);
}

// One call waits at most: a later plan replaces the earlier one.
void DailyRewardsManager::CheckLater(double seconds) {
  CancelCalls();
  CallLater("Check", seconds, [this] { InvokeCheckForDailyRewards(); });
}

void DailyRewardsManager::InvokeCheckForDailyRewards() {
  // Offline, the check is tried again every two seconds, and callers stay unanswered until it gets
  // through.
  if (NetworkChecks::NetworkAvailable(false)) CheckForDailyRewards();
  else CheckLater(kLater);
}

RewardCollection::Verdict DailyRewardsManager::Decide() {
  const auto times = [this] {
    return std::pair(m_rewardCollection.PopupShownTimeStamp, m_rewardCollection.ClaimTimeStamp);
  };
  const auto before = times();
  const auto verdict = m_rewardCollection.Check(ServerTimeManager::NOW());
  // Check may move either time, and the file is written only if one did.
  if (times() != before) Changed();
  if (verdict.untilReminder <= 0) SetShown(false);
  IsRewardAvailable = verdict.isAvailable;
  return verdict;
}

void DailyRewardsManager::CheckForDailyRewards() {
  if (ServerTimeManager::NOW() < 1) return CheckLater(kSoon);
  const auto [isAvailable, untilReminder] = Decide();
  // The reminder time is in milliseconds: 90000 left gives a wait of 90 seconds, 400 gives the
  // minimum of 1. Waiting callers get no answer on this path.
  if (isAvailable && IsDailyRewardShown()) return CheckLater(std::max(untilReminder / 1000.0, kSoon));
  Answer(isAvailable);
  if (!isAvailable) return UpdateTimerInvoke();
  DailyRewardsScene::OpenedFromSource = "auto";
  OpenDailyRewardPopUp();
}

// The server's time may leap, so no nap is long.
void DailyRewardsManager::UpdateTimerInvoke() {
  const double left = static_cast<double>(m_rewardCollection.UnlocksAfter - ServerTimeManager::NOW()) / 1000;
  // With an hour left the wait is 10 seconds, with 4500 ms it is 4.5, and once the time has passed
  // it is 1.
  CheckLater(std::clamp(left, kSoon, kLongestNap));
}

// --- The popup ---

bool DailyRewardsManager::OpenOnRequest() {
  if (RemoteConfigManager::HasFetchCompleted) OnRemoteConfigLoaded();
  // The remaining time is not used; the test only rules out a switched-off feature and a missing
  // server time. True means that a reward is due, even if the popup is put off or gives up.
  if (!TimeToNextReward() || !Decide().isAvailable) return false;
  OpenDailyRewardPopUp();
  return true;
}

std::optional<Cooldown::Span> DailyRewardsManager::TimeToNextReward() const {
  const std::int64_t now = ServerTimeManager::NOW();
  if (CanShowDailyRewardRemote == 0 || now < 1) return std::nullopt;
  // Zero or negative once the reward has unlocked.
  return std::chrono::milliseconds(m_rewardCollection.UnlocksAfter - now);
}

void DailyRewardsManager::OpenDailyRewardPopUp() {
  const auto* home = OpenScreen<HomeScreen>();
  if (!IsRewardAvailable || !home) return;
  if (Scenes::IsOpen(Strings::SCENE_CONSENT) || home->IsUpdatePanelActive()) return CheckLater(kSoon);
  if (std::ranges::any_of(kInTheWay, Scenes::IsOpen)) return;
  if (LevelInfoPopup::Instance || home->IsCovered()) return CheckLater(kLater);
  const RewardSet* set = m_rewardCollection.GetCurrentRewardSet();
  if (!set) return LogError("[DailyRewardsManager:]  SOMETHING WENT WRONG.....");
  // Kept as a copy, so a later merge cannot change the key against which the claim is compared.
  CurrentRewardSet = *set;
  SetShown(true);
  // No planned check may run while the popup is open; DailyRewardCollected starts them again.
  CancelCalls();
  LogInfo("Daily Reward Load 1 {}", Time::RealNow());
  LevelLoader::LoadLevelAdditive(Strings::SCENE_DAILY_REWARDS);
}

void DailyRewardsManager::SceneLoaded(const std::string& scene) {
  const bool isList =
      scene == Strings::SCENE_OFFLINE_EVENTS_LISTS || scene == Strings::SCENE_ONLINE_EVENTS_LISTS;
  // A plan made on the previous screen is dropped. The lists check anew at once, while the main
  // menu only cancels here.
  if (isList || scene == Strings::SCENE_MAIN_MENU) CancelCalls();
  if (isList) CheckInit();
}

}  // namespace Qorv::DailyRewards
