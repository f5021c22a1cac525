#pragma once
// English titles of chapters and levels are restyled; other languages keep their own rules.
#include <string>
#include <string_view>

#include "engine/ui/label.h"

namespace TimedModes {

// "the bride’s day in the usa!" becomes "The Bride's Day in the USA!".
std::string TitleCase(std::string_view text);

enum class Letters { TitleCase, Capitals };
void ShowTitle(engine::Label& label, const std::string& key, Letters inEnglish);

}  // namespace TimedModes
