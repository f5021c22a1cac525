/*
 * Turns numbers, booleans and lists into texts for the settings store and parses them back on
 * reading. Setters and getters must agree on the form: plain decimal numbers, 1 or 0 for a
 * boolean, commas between list entries. No setter calls Save.
 */
#include "game/foundation/services/player_prefs.h"

#include <fmt/ranges.h>

#include "engine/core/text.h"
#include "engine/settings/settings.h"

using engine::ParseNumber;
using engine::Settings;

int PlayerPrefsWrapper::GetInt(const std::string& key, int defaultValue) {
  return HasKey(key) ? ParseNumber<int>(Settings::GetText(key)).value_or(0) : defaultValue;
}
float PlayerPrefsWrapper::GetFloat(const std::string& key, float defaultValue) {
  return HasKey(key) ? ParseNumber<float>(Settings::GetText(key)).value_or(0.f) : defaultValue;
}
bool PlayerPrefsWrapper::GetBool(const std::string& key, bool defaultValue) {
  // The default passes through int as 1 or 0. Only a stored 1 is true, so a key that holds 2 reads
  // as false, whatever the default.
  return GetInt(key, defaultValue) == 1;
}
std::string PlayerPrefsWrapper::GetString(const std::string& key, const std::string& defaultValue) {
  return Settings::GetText(key, defaultValue);
}

std::vector<int> PlayerPrefsWrapper::GetIntList(const std::string& key,
                                                const std::vector<int>& defaultValue) {
  std::string text = Settings::GetText(key);
  if (text.empty()) return defaultValue;
  std::vector<int> values;
  // A piece that does not parse is dropped: "3,x,7" gives 3 and 7. If no piece parses, the result
  // is an empty list, not the default.
  for (const std::string& piece : engine::Split(text, ','))
    if (auto value = ParseNumber<int>(piece)) values.push_back(*value);
  return values;
}

void PlayerPrefsWrapper::SetInt(const std::string& key, int value) {
  Settings::SetText(key, fmt::format("{}", value));
}
void PlayerPrefsWrapper::SetFloat(const std::string& key, float value) {
  // Without a precision, fmt writes the shortest text that parses back to the same float: 0.1f
  // becomes "0.1".
  Settings::SetText(key, fmt::format("{}", value));
}
void PlayerPrefsWrapper::SetBool(const std::string& key, bool value) { SetInt(key, value); }
void PlayerPrefsWrapper::SetString(const std::string& key, const std::string& value) {
  Settings::SetText(key, value);
}
void PlayerPrefsWrapper::SetIntList(const std::string& key, const std::vector<int>& values) {
  Settings::SetText(key, fmt::format("{}", fmt::join(values, ",")));
}

void PlayerPrefsWrapper::Save() { Settings::Save(); }
bool PlayerPrefsWrapper::HasKey(const std::string& key) { return Settings::Has(key); }
void PlayerPrefsWrapper::DeleteKey(const std::string& key) { Settings::Delete(key); }
void PlayerPrefsWrapper::DeleteAll() { Settings::DeleteAll(); }
