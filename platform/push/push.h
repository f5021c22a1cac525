#pragma once
// Messages that are pushed to the device.
#include <map>
#include <memory>
#include <string>

#include "engine/core/event.h"

namespace platform {

struct PushMessage {
  std::string from;
  std::map<std::string, std::string> data;
  bool notificationOpened = false;  // the player came into the game through it
};

class PushService {
 public:
  virtual ~PushService() = default;
  // Begins to deliver; register handlers before.
  virtual void Start() = 0;

  engine::Event<const std::string&> tokenReceived;  // the device's address for messages
  engine::Event<const PushMessage&> messageReceived;
};

PushService& Push();
void SetPush(std::shared_ptr<PushService> service);

}  // namespace platform
