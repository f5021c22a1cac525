#pragma once
// Saves the video of a look into the device's gallery, one at a time and with the player's leave.
#include <string>

#include "engine/object/component.h"

namespace Qorv::AIStylist {

class AIStylistSaveVideoHandler : public engine::Component {
 public:
  COMPONENT_TYPE(AIStylistSaveVideoHandler)
  static inline engine::Ref<AIStylistSaveVideoHandler> Instance;

  void SaveCurrentVideo(const std::string& theme, const std::string& model, const std::string& videoName);
  // To where a refusal for good can be taken back.
  void ShowSettingsDialog();

 private:
  void OnCreate() override { Instance = this; }
  engine::Routine SaveVideoCoroutine(std::string theme, std::string model, std::string videoName);
  static engine::Routine EnsurePermissions();

  engine::RoutineHandle saving_;
};

}  // namespace Qorv::AIStylist
