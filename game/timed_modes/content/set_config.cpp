/*
 * Holds the configuration of a set and moves it between its fields, JSON text and a file in
 * persistent storage. Text from outside and the saved copy both enter through setJson, and getJson
 * writes the same keys, so a saved copy can be read back. The setters change one field and save at
 * once, while setJson leaves saving to its caller.
 */
#include "game/timed_modes/content/set_config.h"

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/data/one_string.h"
#include "engine/files/places.h"

using namespace engine;

namespace TimedModes {

namespace {
bool Has(const Json& keys, const std::string& key) { return keys.contains(key) && !keys[key].is_null(); }

// A missing key and a null both give the fallback; a value that ReadJson cannot take is left to
// the catch in setJson.
template <class T>
T Value(const Json& keys, const std::string& key, T otherwise = {}) {
  if (Has(keys, key)) ReadJson(otherwise, keys[key]);
  return otherwise;
}
}  // namespace

void SetConfig::setJson(std::string_view text) {
  if (text.empty()) return;
  try {
    const Json keys = ParseJson(text);
    if (!keys.is_object()) throw JsonError("the configuration of a set is no object");
    // The keys are read into a copy, so an exception at a late key leaves this object as it was
    // and not half changed.
    SetConfig read = *this;
    read.eventSetId = Value<int>(keys, idKey_);
    read.eventSetBundleName = Value<std::string>(keys, "metaBundleName");
    read.eventSetBundleVersion = Value<int>(keys, "metaBundleVersion");
    read.bundleUrl = Value(keys, "bundleUrl", bundleUrl);
    read.unlocksAfterLevel = Value<int>(keys, "unlocksAfterLevel");
    if (Has(keys, "hasNewEvent")) read.hasNewEvent = Value<int>(keys, "hasNewEvent");
    read.coinMultiplier = Value<float>(keys, "coinMultiplier");
    *this = std::move(read);
  } catch (const std::exception& error) {
    LogError("SpecialEventScriptable :: :: {} ({})", error.what(), fileName_);
  }
}

std::string SetConfig::getJson() const {
  Json keys{{idKey_, eventSetId},
            {"metaBundleName", eventSetBundleName},
            {"metaBundleVersion", eventSetBundleVersion},
            {"bundleUrl", bundleUrl},
            {"unlocksAfterLevel", unlocksAfterLevel}};
  // An unset value is left out of the text, so reading the text back does not turn it into 0.
  if (hasNewEvent) keys["hasNewEvent"] = *hasNewEvent;
  keys["coinMultiplier"] = coinMultiplier;
  return keys.dump();
}

std::string SetConfig::Path() const { return Places::Persistent() + "/" + fileName_; }
// Without a file the text is empty, and setJson then keeps the values already there.
void SetConfig::LoadData() { setJson(LoadOneString(Path()).value_or("")); }
void SetConfig::SaveData() const {
  // The same configuration arrives at nearly every start.
  if (const std::string text = getJson(); LoadOneString(Path()) != text) SaveOneString(Path(), text);
}

void SetConfig::SetUnlocksAfterLevel(int levels) {
  unlocksAfterLevel = levels;
  SaveData();
}

void SetConfig::SetCoinMultiplier(float factor) {
  coinMultiplier = factor;
  SaveData();
}

// The other fields are left out on purpose of the comparison: a new multiplier or folder alone
// does not make it another bundle.
bool SetConfig::NamesTheSameBundle(const SetConfig& other) const {
  return eventSetId == other.eventSetId && eventSetBundleName == other.eventSetBundleName &&
         eventSetBundleVersion == other.eventSetBundleVersion;
}

}  // namespace TimedModes
