/*
 * Keeps the waiting messages in a list and writes it to a file whenever it changes. Once a second
 * ShowDue passes what has fallen due to the banners and drops it from the list. The file is read
 * when the centre is created, so messages of an earlier run appear only after something has called
 * Instance.
 */
#include "platform/notifications/notifications.h"

#include <utility>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/time/clock.h"
#include "platform/overlay/system_sheet.h"

using namespace engine;

namespace platform {

COMPONENT(NotificationCentre, (), ())

static std::string File() { return Places::Persistent() + "/notifications.json"; }

NotificationCentre& NotificationCentre::Instance() {
  auto* centre = Object::FindAny<NotificationCentre>();
  return centre ? *centre : *Object::Make("NotificationCentre")->Add<NotificationCentre>();
}

void NotificationCentre::OnCreate() {
  GetObject()->SurviveSceneLoads();
  // A file that fails to parse may have filled part of the list, so the list is emptied.
  if (const auto text = Files::ReadText(File()); text && !Guard(File(), [&] { ReadJson(waiting_, *text); }))
    waiting_.clear();
  CallRepeating("ShowDue", 1, 1, [this] { ShowDue(); });
}

void NotificationCentre::Schedule(Notification notification) {
  waiting_.push_back(std::move(notification));
  Store();
}

void NotificationCentre::RemoveShown() { SystemBanner::RemoveAll(); }

void NotificationCentre::CancelAll() {
  RemoveShown();
  waiting_.clear();
  Store();
}

void NotificationCentre::ShowDue() {
  // The time is taken once for both steps below; otherwise a message falling due between them
  // would be dropped without being shown.
  const auto isDue = [now = WallClock::UtcMicroseconds()](const Notification& one) {
    return one.fireTime <= now;
  };
  for (const Notification& one : waiting_)
    if (isDue(one) && one.channel.importance > 0)
      SystemBanner::Show(one.smallIcon, one.title, one.text,
                         Color::Parse(one.color).value_or(Color{1, 1, 1, 1}));
  // Due messages of a channel with importance 0 go too, though they had no banner.
  if (std::erase_if(waiting_, isDue) > 0) Store();
}

void NotificationCentre::Store() const { Files::Write(File(), ToJson(waiting_)); }

}  // namespace platform
