#pragma once
// Brings up the back end and fetches the remote configuration, once in a run and again on request.
//
// Who wants a value as soon as it is there:
//   RemoteConfigManager::WhenLoaded(this, [this] { Apply(); });
#include <string>

#include "engine/core/event.h"
#include "game/foundation/services/base_manager.h"

class RemoteConfigManager : public BaseManager {
 public:
  COMPONENT_TYPE(RemoteConfigManager)
  static inline engine::Ref<RemoteConfigManager> instance;

  // The configuration has arrived. Raised once; who comes later finds HasFetchCompleted.
  static inline engine::Event<> OnRemoteConfigLoadedAction;
  static inline bool HasFetchCompleted = false;
  // Now or then. Not for an owner that is gone by then; it may be null.
  static void WhenLoaded(engine::Referable* owner, std::function<void()> apply);
  // The back end is ready and takes reports.
  static inline engine::Event<> OnFirebaseInitedAction;
  static inline bool IsFirebaseInitialized = false;

  // Values in force. The default counts while the back end is not ready and for what is no number of the kind; a text
  // that the service does not hold is empty.
  static int FetchInt(const std::string& paramName, int defaultValue);
  static float FetchFloat(const std::string& paramName, float defaultValue);
  static std::string FetchString(const std::string& paramName, const std::string& defaultValue);

  // Fetches once more, after a first try without success.
  void fetchAgain();

  void OnCreate() override;
  void OnStart() override;

 private:
  engine::Routine BringUp();
  engine::Routine Identify();
  engine::Routine Fetch();
  void TryFireCompletionAction();
};
