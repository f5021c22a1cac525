#pragma once
// The time that events, offers and daily rewards go by. It comes from a server, so that setting the device's
// clock wins nothing, and runs on with the game's time.
#include <cstdint>
#include <string>

#include "engine/object/component.h"

class ServerTimeManager : public engine::Component {
 public:
  COMPONENT_TYPE(ServerTimeManager)
  static inline engine::Ref<ServerTimeManager> Insance;

  // Milliseconds since 1970 UTC; 0 until the first answer. Without a manager, those of the device.
  static std::int64_t NOW();
  bool isInitialized = false;

  // Answers {"currentDateTime": "<milliseconds since 1970>"}. Without an address the device's clock counts.
  std::string worldClockUrl;
  int m_maxRetries = 3;  // in the whole run

  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnFocus(bool focused) override { Refresh(focused); }
  void OnPause(bool paused) override { Refresh(paused); }

 private:
  engine::Routine Fetch();
  void Refresh(bool isDue);
  void Set(std::int64_t now);

  double m_now = 0;  // a frame is no whole number of milliseconds
  int connectrionRetries = 0;
  bool isActualTimeSet = false;  // for the present stay in front or in the background
};
