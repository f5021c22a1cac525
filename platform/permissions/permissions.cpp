#include "platform/permissions/permissions.h"

#include "engine/settings/settings.h"

namespace platform {

bool Permissions::IsGranted(const std::string& name) {
  return engine::Settings::GetInt("permission." + name, 1) == 1;
}

void Permissions::Request(const std::string& name, std::function<void(bool)> answer) {
  if (answer) answer(IsGranted(name));
}

}  // namespace platform
