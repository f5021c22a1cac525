#pragma once
// The language of the system.
#include <string>
#include <string_view>

namespace engine {

// Language and country as "en_US", which is also the answer of systems that state none.
std::string SystemLocale();
// The English name of a locale's language, "Unknown" for one that is not in the table.
std::string LanguageOf(std::string_view locale);

}  // namespace engine
