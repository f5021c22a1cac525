#pragma once
// Signs in to the games service and looks whether another device has left progress in the cloud.
//
// The first time that there is some in an account, the player is asked which progress counts. Until the answer
// nothing is sent to the cloud, in later runs too: a routine save must not replace the better copy.
#include <string>

#include "engine/core/event.h"
#include "engine/object/component.h"

class CloudInitManager : public engine::Component {
 public:
  COMPONENT_TYPE(CloudInitManager)
  // The one manager; made when there is none yet.
  static CloudInitManager& Instance();

  // Signs in and reads the saved game. Both outcomes are events, but a silent try fails silently.
  engine::Routine SignIn(bool isInteractive);
  // There is an answer from the cloud. True: progress is waiting for the player's choice.
  static inline engine::Event<bool> OnCloudDataInited;
  static inline engine::Event<> OnSignInFailed;

  // The saved game that waits for the choice.
  static inline std::string cloudData;
  static bool HasCloudData() { return !cloudData.empty(); }
  // The player has chosen: from now on this device's progress goes to the cloud.
  static void ProgressChosen();
  // She has not, or it did not work: the next start looks anew.
  static void LeaveOpen() { cloudData.clear(); }
  // The setting names the account that the choice was made for.
  static constexpr const char* kChosenFor = "cloud_save_player";

  void OnCreate() override;

 private:
  static inline engine::Ref<CloudInitManager> m_instance;
};
