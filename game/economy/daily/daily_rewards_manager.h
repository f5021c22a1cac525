#pragma once
// Keeps the chain of daily rewards for the whole run, by the server's time, and opens its popup on the home
// screen when a reward is due and nothing else is in the way.
#include <functional>
#include <optional>

#include "engine/core/event.h"
#include "engine/object/component.h"
#include "game/economy/daily/reward_collection.h"
#include "game/foundation/clock/cooldown.h"

namespace Qorv::DailyRewards {

class DailyRewardsManager : public engine::Component {
 public:
  COMPONENT_TYPE(DailyRewardsManager)
  static inline engine::Ref<DailyRewardsManager> Instance;
  static inline int CanShowDailyRewardRemote = 1;
  static inline bool IsRewardAvailable = false;             // as of the last check
  static inline std::optional<RewardSet> CurrentRewardSet;  // that the popup shows
  // The popup was closed before its reward was collected.
  static inline engine::Event<> OnDailyRewardsClosed;

  // The popup has been opened for the open set.
  static bool IsDailyRewardShown();

  // Checks as soon as there are remote values, a network and the time. The callback hears once whether the
  // popup is about to open; nothing while a popup that was shown waits for its reminder.
  void CheckRewards(std::function<void(bool hasRewards)> onCheckRewardsComplete);
  // The player asks for it: it opens whether or not it was shown before. Answers whether a reward is due.
  bool OpenOnRequest();
  // None while the daily reward is switched off, or the time is not known.
  std::optional<Cooldown::Span> TimeToNextReward() const;
  void OpenDailyRewardPopUp();
  // For the popup. Without a claim it only checks again.
  void DailyRewardCollected(bool collected, const std::string& rewardSetKey);

  const RewardCollection& Chain() const { return m_rewardCollection; }

  void OnCreate() override;
  void OnStart() override;

 private:
  void LoadData();
  // Saves, in a step at its end.
  void Changed();
  void SaveData();
  void OnRemoteConfigLoaded();
  void CheckInit();
  void InvokeCheckForDailyRewards();
  RewardCollection::Verdict Decide();
  void CheckForDailyRewards();
  void CheckLater(double seconds);
  void UpdateTimerInvoke();
  void Answer(bool hasRewards);
  void SceneLoaded(const std::string& scene);

  RewardCollection m_rewardCollection;
  engine::Event<bool> OnDailyRewardsCheckComplete;
  bool IsRemoteDataFetched = false;
  bool isSaved_ = true;
  bool isLocked_ = false;  // the file can be neither read nor replaced
};

}  // namespace Qorv::DailyRewards
