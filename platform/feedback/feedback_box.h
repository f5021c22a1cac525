#pragma once
// Receives the player's feedback where no server does: one line of JSON each in "feedback.jsonl" of the
// persistent folder.
#include <string>
#include <utility>
#include <vector>

namespace platform {

// False, with an error in the log, when it could not be kept.
bool KeepFeedback(const std::vector<std::pair<std::string, std::string>>& form);

}  // namespace platform
