/*
 * Keeps one flag per currency that says whether its perk can be taken, derived from a stored claim
 * time. Tick has Check refresh both flags, and IsOffered reads them. SetAcceptedTimer stores a new
 * claim time, after which Check finds the cooldown running; once it is over, Check tells the
 * header and forgets the stored time.
 */
#include "game/economy/perks/timed_rewarded_perks.h"

#include "engine/core/random.h"
#include "engine/device/device.h"
#include "game/analytics/events/feedback.h"
#include "game/economy/header/header_coin_handler.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/timing/singleton.h"
#include "game/services/notifications/local_notification_manager.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT_DERIVED(TimedRewardedPerks, WorldTime, (), ())

void TimedRewardedPerks::OnCreate() { BecomeTheOne(instance, this); }

bool TimedRewardedPerks::MayRun() const {
  constexpr int kStorageNeeded = 20;  // megabytes
  return Device::FreeStorage() > kStorageNeeded;
}

bool& TimedRewardedPerks::IsAvailable(CurrencyType currency) {
  return currency == CurrencyType::Diamond ? diamondTimedRewardAvail : coinTimedRewardAvail;
}

bool TimedRewardedPerks::IsOffered(CurrencyType currency) {
  // While the perks are timed, a missing instance means that nothing is offered.
  return !Perk::AreTimed() || (instance && instance->IsAvailable(currency));
}

Cooldown::Span TimedRewardedPerks::GetRemainingTime(CurrencyType currency) {
  return Perk::Of(currency).Wait().Remaining(DateTime::Now());
}

void TimedRewardedPerks::Tick() {
  Check(Perk::Of(CurrencyType::Coin));
  Check(Perk::Of(CurrencyType::Diamond));
}

void TimedRewardedPerks::Check(Perk& perk) {
  const Cooldown wait = perk.Wait();
  // IsAvailable returns a reference, so this stores the result in the perk's flag and keeps it for
  // the tests below.
  const bool isOver = IsAvailable(perk.currency) = wait.IsOver(DateTime::Now());
  if (!isOver) perk.isAnnouncementDue = true;
  // Only a claimed cooldown that has run out gets past this. Forgetting the claim time at the end
  // makes the next check stop here, so each ending is handled once.
  if (!isOver || !wait.claimed) return;
  // A call that returns false leaves the earlier answer standing.
  if (HeaderCoinHandler::OnShowClaimNow(perk.currency))
    isDiamondAvailRecently = perk.currency == CurrencyType::Diamond;
  if (const auto& reminders = LocalNotificationManager::Instance) reminders->CancelAllNotifications();
  Cooldown::Forget(perk.claimTimeKey);
}

void TimedRewardedPerks::SetAcceptedTimer(CurrencyType currency) {
  const Perk& perk = Perk::Of(currency);
  // One draw picks both keys, so that heading and line belong together: a 7 takes the fourth of
  // each, a 2 the third.
  const bool isSecondWording = Random::Range(0, 9) > 4;
  const std::string title = TextLocalization::Get(isSecondWording ? "pnsheading4" : "pnsheading3");
  const std::string text = TextLocalization::Get(isSecondWording ? "pnsline4" : "pnsline3");
  // With an interval of 3600 seconds, a perk taken at 12:00:00 is announced at 13:00:02, two
  // seconds after its cooldown ends.
  if (const auto& reminders = LocalNotificationManager::Instance)
    reminders->ScheduleNotification(
        title, text, DateTime::Now() + perk.Wait().interval + std::chrono::seconds(2), "ChannelID");
  Cooldown::Store(perk.claimTimeKey, DateTime::Now());
  // Cleared here because the next check may be a second away, and IsOffered would say yes until
  // then.
  IsAvailable(currency) = false;
  QorvFireBaseEvents::PNSLocalNotification(perk.name, title, text, perk.intervalSeconds);
}
