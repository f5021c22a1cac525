/*
 * Answers from the settings what the game may do, and lets the player change it in a sheet.
 * Request opens the sheet only in the state ToBeAsked and otherwise answers at once.
 * OpenAppSettings opens the same sheet in any state, so a refusal for good can become a grant
 * there.
 */
#include "platform/permissions/permissions.h"

#include <utility>

#include "engine/settings/settings.h"
#include "platform/overlay/system_sheet.h"

using engine::Settings;

namespace platform {

namespace {

// The settings hold these as 0, 1 and 2, so the order must stay.
enum State { RefusedForGood, Granted, ToBeAsked };

int StateOf(const std::string& name) { return Settings::GetInt("permission." + name, Granted); }

void AskPlayer(const std::string& name, std::function<void(bool)> answer) {
  SystemSheet::Open("platform/permission", [name, answer = std::move(answer)](const std::string& choice) {
    // Closing the sheet without a choice stores nothing, and the listener gets the state as it
    // was.
    if (!choice.empty()) {
      Settings::SetInt("permission." + name, choice == "allow"   ? Granted
                                             : choice == "never" ? RefusedForGood
                                                                 : ToBeAsked);
      Settings::Save();
    }
    if (answer) answer(Permissions::IsGranted(name));
  });
}

}  // namespace

bool Permissions::IsGranted(const std::string& name) { return StateOf(name) == Granted; }
bool Permissions::MayAskAgain(const std::string& name) { return StateOf(name) != RefusedForGood; }

void Permissions::Request(const std::string& name, std::function<void(bool)> answer) {
  if (StateOf(name) == ToBeAsked) AskPlayer(name, std::move(answer));
  else if (answer) answer(IsGranted(name));
}

void Permissions::OpenAppSettings(const std::string& name) { AskPlayer(name, {}); }

int Permissions::ApiLevel() { return Settings::GetInt("device.api_level", 34); }

}  // namespace platform
