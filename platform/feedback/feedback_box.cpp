/*
 * Appends a form to a file as one JSON object; of two equal fields the later value stays.
 */
#include "platform/feedback/feedback_box.h"

#include <nlohmann/json.hpp>

#include "engine/files/files.h"
#include "engine/files/places.h"

namespace platform {

bool KeepFeedback(const std::vector<std::pair<std::string, std::string>>& form) {
  nlohmann::json line;
  for (const auto& [field, value] : form) line[field] = value;
  // Broken UTF-8 is replaced because dump would throw on it otherwise.
  return engine::Files::Append(engine::Places::Persistent() + "/feedback.jsonl",
                               line.dump(-1, ' ', false, nlohmann::json::error_handler_t::replace) + "\n");
}

}  // namespace platform
