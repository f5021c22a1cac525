/*
 * Finds the system's locale in the environment and turns a locale into the English name of its
 * language. The two functions share no state. Chinese is told apart by region or script before the
 * table is asked; the other languages depend on the code in front alone.
 */
#include "engine/device/locale.h"

#include <cstdlib>

namespace engine {

namespace {
constexpr struct {
  std::string_view code, name;
} languages[] = {
    {"af", "Afrikaans"}, {"ar", "Arabic"},     {"eu", "Basque"},    {"be", "Belarusian"}, {"bg", "Bulgarian"},
    {"ca", "Catalan"},   {"zh", "Chinese"},    {"cs", "Czech"},     {"da", "Danish"},     {"nl", "Dutch"},
    {"en", "English"},   {"et", "Estonian"},   {"fo", "Faroese"},   {"fi", "Finnish"},    {"fr", "French"},
    {"de", "German"},    {"el", "Greek"},      {"he", "Hebrew"},    {"hi", "Hindi"},      {"hu", "Hungarian"},
    {"is", "Icelandic"}, {"id", "Indonesian"}, {"it", "Italian"},   {"ja", "Japanese"},   {"ko", "Korean"},
    {"lv", "Latvian"},   {"lt", "Lithuanian"}, {"nb", "Norwegian"}, {"nn", "Norwegian"},  {"no", "Norwegian"},
    {"pl", "Polish"},    {"pt", "Portuguese"}, {"ro", "Romanian"},  {"ru", "Russian"},    {"sk", "Slovak"},
    {"sl", "Slovenian"}, {"es", "Spanish"},    {"sv", "Swedish"},   {"th", "Thai"},       {"tr", "Turkish"},
    {"uk", "Ukrainian"}, {"vi", "Vietnamese"}, {"hr", "Croatian"},  {"sr", "Serbian"},
};
}  // namespace

std::string SystemLocale() {
  // The first variable that is set and not empty decides, even if it names no language: LC_ALL=C
  // gives "en_US" although LANG says "de_DE".
  for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
    const char* value = std::getenv(variable);
    if (!value || !*value) continue;
    // "de_AT.UTF-8@euro"; "C" and "POSIX" are no languages.
    std::string_view name = std::string_view(value).substr(0, std::string_view(value).find_first_of(".@"));
    return name == "C" || name == "POSIX" ? "en_US" : std::string(name);
  }
  return "en_US";
}

std::string LanguageOf(std::string_view locale) {
  std::string_view code = locale.substr(0, locale.find_first_of("_-"));
  // Skips "zh" and its separator: "zh_TW" leaves "TW" and is traditional, "zh_CN" is simplified. A
  // bare "zh" has no region to judge by and gets "Chinese" from the table.
  if (code == "zh" && locale.size() > 3) {
    std::string_view region = locale.substr(3);
    bool traditional = region.starts_with("TW") || region.starts_with("HK") || region.starts_with("MO") ||
                       region.starts_with("Hant");
    return traditional ? "ChineseTraditional" : "ChineseSimplified";
  }
  for (const auto& language : languages)
    if (language.code == code) return std::string(language.name);
  return "Unknown";
}

}  // namespace engine
