#pragma once
#include <string>
#include <string_view>

namespace engine {

// A text as a printer would set it: what a keyboard writes as ' and " becomes the marks of good type.
// Apostrophes are the same in all languages; quotation marks become the English ones, in English only.
std::string SetQuotes(std::string_view text, std::string_view language);

}  // namespace engine
