#include "platform/push/push.h"

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"

using namespace engine;

namespace platform {

DESCRIBE(PushMessage, from, data, notificationOpened)

namespace {

// An inbox for one machine: whoever puts a message as "<name>.json" into the folder "push" of the persistent
// folder finds it delivered at the next start of the game:
//   {"from": "shop", "data": {"open_url": "https://example.org"}, "notificationOpened": true}
class LocalPush : public PushService {
 public:
  void Start() override {
    tokenReceived.Raise("local");
    for (const std::string& file : Files::List(Places::Persistent() + "/push", "*.json")) {
      PushMessage message;
      bool isWhole = Guard(file, [&] { ReadJson(message, Files::ReadText(file).value_or("")); });
      Files::Delete(file);
      if (isWhole) messageReceived.Raise(message);
    }
  }
};

std::shared_ptr<PushService>& Service() {
  static std::shared_ptr<PushService> service = std::make_shared<LocalPush>();
  return service;
}

}  // namespace

PushService& Push() { return *Service(); }
void SetPush(std::shared_ptr<PushService> service) { Service() = std::move(service); }

}  // namespace platform
